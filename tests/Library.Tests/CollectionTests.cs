/*
 * Checks the collection helpers by running them on small, hand-made data and comparing whole
 * results, so order and duplicates count as much as the values. Each test builds its own lists or
 * dictionaries, and the tests need no order among themselves. Where the platform has an operation
 * of the same name, some calls go through the class name to settle which one is meant. Random
 * helpers are tested by many draws or by a fixed seed.
 */
using System.Collections;
using DvkLibrary;
using Velda.Engine;
using Xunit;

namespace Velda.Library.Tests;

public sealed class CollectionTests
{
    /// <summary>
    /// The defaults let a test name just the key it is about. As a class record it can be null,
    /// which the Find helpers need for "nothing found".
    /// </summary>
    record Card(int Id, string Name = "", uint Power = 0);

    [Fact]
    public void Lists_answer_with_the_extremes_of_numbers_when_they_are_empty()
    {
        // An empty list gives the start value of the search: the largest number of the type for
        // Min and the smallest for Max, so 0 for a uint. The platform's own Min and Max throw
        // here, so these lines also show which overload the compiler picks. FindMin returns an
        // element and has null for this case.
        var cards = new List<Card>();
        Assert.Equal(int.MaxValue, cards.Min(card => card.Id));
        Assert.Equal(int.MinValue, cards.Max(card => card.Id));
        Assert.Equal(uint.MaxValue, cards.Min(card => card.Power));
        Assert.Equal(0u, cards.Max(card => card.Power));
        Assert.Null(cards.FindMin(card => card.Id));
    }

    [Fact]
    public void The_first_element_with_the_extreme_key_is_found_with_one_pass_for_the_key()
    {
        List<Card> cards = [new(3), new(7, "first"), new(7, "second")];
        // Three cards allow six key calls: one pass to find the highest key and one to find its
        // first owner. Calculating the highest key anew for every card would go over that limit.
        var calls = 0;
        Assert.Equal("first", cards.FindMax(card => { calls++; return card.Id; })!.Name);
        Assert.True(calls <= 2 * cards.Count);
        // Going through the class name keeps Enumerable.MaxBy out. That one returns null for an
        // empty sequence of a reference type, while this one has to throw, as the last assertion
        // expects.
        Assert.Equal("first", IEnumerableExtensions.MaxBy(cards, card => card.Id).Name);
        Assert.Equal(["first", "second"], cards.MaxElementsBy(card => card.Id).Select(card => card.Name));
        Assert.Throws<InvalidOperationException>(() => IEnumerableExtensions.MaxBy(Array.Empty<Card>(), card => card.Id));
    }

    [Fact]
    public void A_backward_walk_may_remove_what_it_is_given()
    {
        List<int> numbers = [1, 2, 3, 4];
        // Removing 4 at index 3 leaves indexes 0 to 2 where they were, so the walk can go on. A
        // foreach over the same list would throw after the first removal.
        numbers.ForEachReverse(number => numbers.Remove(number));
        Assert.Empty(numbers);
    }

    [Fact]
    public void FillBy_overwrites_what_is_there_and_appends_the_rest()
    {
        List<int> numbers = [9, 9, 9];
        // The count is the number of places to write from index 0. With 2, the third 9 stays; with
        // 4 on a list of three, three places are overwritten and one is appended.
        numbers.FillBy(i => i, 2);
        Assert.Equal([0, 1, 9], numbers);
        numbers.FillBy(5, 4);
        Assert.Equal([5, 5, 5, 5], numbers);
    }

    [Fact]
    public void Sorts_take_up_to_three_keys_each_in_the_same_direction()
    {
        List<(int, int, char)> rows = [(2, 5, 'b'), (2, 5, 'a'), (1, 9, 'z'), (2, 1, 'c')];
        // The first key puts z in front, the second puts c before the two rows with 5, and the
        // third orders a before b. Descending turns all three keys round, which gives the exact
        // reverse, bacz.
        rows.Sort(row => row.Item1, row => row.Item2, row => row.Item3);
        Assert.Equal("zcab", string.Concat(rows.Select(row => row.Item3)));
        rows.SortDescending(row => row.Item1, row => row.Item2, row => row.Item3);
        Assert.Equal("bacz", string.Concat(rows.Select(row => row.Item3)));

        // NaN compares as less than every number in .NET, so a descending sort has to put it last.
        float[] numbers = [-1, float.NaN, 1];
        numbers.SortDescending(number => number);
        Assert.Equal([1, -1, float.NaN], numbers);
    }

    [Fact]
    public void AddReplace_puts_an_item_in_the_place_of_the_one_with_its_keys()
    {
        List<Card> cards = [new(1, "a"), new(2, "b")];
        // Key 2 is already there, so c takes the place of b at index 1. In the next call d is
        // appended and e then replaces it, so the items of one call are also matched against each
        // other.
        cards.AddReplace(new Card(2, "c"), card => (ulong)card.Id);
        cards.AddReplace([new Card(3, "d"), new Card(3, "e")], card => (ulong)card.Id);
        Assert.Equal("ace", cards.Select(card => card.Name).ConcatWith(""));
    }

    [Fact]
    public void Lists_are_refilled_extended_and_cut_at_the_first_match()
    {
        List<int> numbers = [1];
        // Set leaves 7, 8, 9 and AddRange makes it 7, 8, 9, 8, 1. Remove takes the first 8 and
        // leaves the second; 0 then goes to the front, and the false condition keeps 5 out.
        numbers.Set(7, 8, 9);
        numbers.AddRange(8, 1);
        numbers.Remove(number => number == 8);
        numbers.InsertFirst(0);
        numbers.AddIfTrue(false, 5);
        Assert.Equal([0, 7, 9, 8, 1], numbers);
        // The cast selects the overload that takes a sequence. The list is already cleared when
        // the exception comes, so a caller who catches it has lost the old elements.
        Assert.Throws<ArgumentNullException>(() => numbers.Set((IEnumerable<int>)null!));
        Assert.Empty(numbers);
    }

    [Fact]
    public void Shuffles_keep_the_elements_and_reach_every_order()
    {
        int[] numbers = [1, 2, 3];
        // Three elements have 3! = 6 orders. With a fair shuffle, 500 draws miss one of them with
        // a chance far below one in a billion billion, so a failure here means a bias.
        var orders = Enumerable.Range(0, 500).Select(_ => string.Concat(numbers.OrderByShuffle())).ToHashSet();
        Assert.Equal(6, orders.Count);
        Assert.Equal([1, 2, 3], numbers);
    }

    [Fact]
    public void A_weighted_draw_never_takes_weight_0()
    {
        (string, int)[] options = [("never", 0), ("rare", 1), ("often", 3)];
        // The weights add up to 4, so about 1000 draws should be rare and 3000 often, a ratio of
        // 3; the range leaves room for chance. CountBy has no entry for a name that was not drawn,
        // hence the test for the key.
        var draws = 4000.ToSequence(() => options.WeightedRandom(option => option.Item2).Item1).CountBy(name => name).ToDictionary();
        Assert.False(draws.ContainsKey("never"));
        Assert.InRange(draws["often"] / (double)draws["rare"], 2.4, 3.7);
        // Weights that add up to 0 leave nothing to draw, which gives null for a reference type.
        // Two weights of int.MaxValue do not fit into an int sum, and that must throw rather than
        // wrap to a negative total.
        Assert.Null(new[] { "a" }.WeightedRandom(_ => 0));
        Assert.Throws<OverflowException>(() => new[] { 1, 2 }.WeightedRandom(_ => int.MaxValue));
    }

    [Fact]
    public void Sequences_are_paged_joined_and_made_distinct_lazily()
    {
        var numbers = Enumerable.Range(0, 10);
        // Pages count from 0: page 2 of size 3 skips six numbers. The last page may be short.
        Assert.Equal([6, 7, 8], numbers.Pager(2, 3));
        Assert.Equal([9], numbers.Pager(3, 3));
        Assert.Equal([0, 1, 2], numbers.Distinct(number => number % 3));
        Assert.Equal([1, 2, 3], IEnumerableExtensions.Concat<int>([1], [], [2, 3]));
        Assert.Equal([1, 2, 3, 4], new[] { 3, 4 }.StartWith(1, 2));
        // The remainder 0 has the largest group: 0, 3, 6 and 9.
        Assert.Equal(4, numbers.MaxCountWithGroupBy(number => number % 3));
        Assert.Equal(0, Enumerable.Empty<int>().MaxCountWithGroupBy(number => number));

        // The second step of this sequence throws, so the check passes only if it stops after the
        // first element instead of counting them.
        static IEnumerable<int> Failing() { yield return 1; throw new InvalidOperationException(); }
        Assert.True(Failing().IsNotNullOrEmpty());
        Assert.True(((int[]?)null).IsNullOrEmpty());
    }

    [Fact]
    public void Dictionaries_keep_the_first_value_and_hand_over_what_they_remove()
    {
        // The key exists with a null value. SafeAdd and GetOrDefault both go by the key, so null
        // is neither replaced by "late" nor by the fallback.
        var names = new Dictionary<int, string?> { [1] = null };
        names.SafeAdd(1, "late");
        names.SafeAdd(2, "two");
        Assert.Null(names.GetOrDefault(1, "default"));
        Assert.Equal("default", names.GetOrDefault(3, "default"));

        var removed = new List<string?>();
        // The callback sees a count of 2, so it runs while the entry is still in the dictionary.
        // For the absent key 3 it is not called at all.
        names.Remove(2, name => removed.Add(name + names.Count));
        names.Remove(3, removed.Add);
        Assert.Equal(["two2"], removed);
        Assert.Single(names);
    }

    [Fact]
    public void A_multi_dictionary_counts_keys_and_keeps_double_values()
    {
        // Single values and whole lists go in through different Add overloads, and the empty list
        // creates no key, so "k" is the one entry.
        var values = new MultiDictionary<string, int> { { "k", 1 }, { "k", 1 }, { "k", [2] }, { "none", [] } };
        Assert.Equal([1, 1, 2], values["k"]);
        Assert.Single(values);
        // The pair carries an empty list while 1, 1, 2 is stored, and the removal still succeeds:
        // the key alone decides.
        Assert.True(values.Remove(new KeyValuePair<string, List<int>>("k", [])));
        Assert.Empty(values);
    }

    [Fact]
    public void Hash_tables_become_texts()
    {
        var table = new Hashtable();
        table.AddIfNotNull("Length", 12);
        table.AddIfNotNull("Absent", null);
        Assert.Equal(new Dictionary<string, string> { ["Length"] = "12" }, table.ToDictionary());
    }

    [Fact]
    public void Random_picks_repeat_with_the_same_seed()
    {
        int[] Draw()
        {
            // Seeding inside the function restarts the sequence for each run. The check below for
            // all four values rests on this seed: with a random one, 20 draws would miss a value
            // about once in 80 runs.
            Chance.Seed(5);
            return [.. 20.ToSequence(() => new[] { 1, 2, 3, 4 }.ElementAtRandom())];
        }
        Assert.Equal(Draw(), Draw());
        Assert.Equal([1, 2, 3, 4], Draw().Distinct().Order());
    }

    /// <summary>What callers write most must not be ambiguous with the platform's own operations.</summary>
    [Fact]
    public void Calls_next_to_the_platforms_own_operations_resolve()
    {
        // Overloads are chosen by the declared type, so the same numbers are held as an array, a
        // List and an IList.
        int[] array = [3, 1, 2];
        List<int> list = [3, 1, 2];
        IList<int> interfaced = list;
        Assert.True(array.Contains(1) && list.Contains(1) && interfaced.Contains(1));
        Assert.True(array.Any(x => x == 1) && list.Any(x => x == 1) && interfaced.Any() && array.All(x => x > 0));
        Assert.Equal(3, array.First() + array.ElementAtOrDefault(9));
        Assert.Equal(2, array.Last());
        Assert.Equal(6, array.Sum(x => x) + list.Count(x => x > 9) + array.IndexOf(3));
        Assert.Equal(3f, list.Max(x => (float)x));
        Assert.Equal(3, list.MaxBy(x => x));
        Assert.Equal(3, list.Max(x => (byte)x));
        array.Sort();
        // Enumerable.Reverse would return a new sequence and leave the array alone; this one must
        // turn the sorted array round in place.
        ArrayExtensions.Reverse(array);
        Assert.Equal([3, 2, 1], array);
        // The argument is the first index to clear, and everything from there to the end becomes
        // 0.
        array.Clear(1);
        Assert.Equal([3, 0, 0], array);
        Assert.Equal("a", "a|b".Split("|").First());
        Assert.Equal(["a", "b", "c"], "a|b/c".Split("|", "/"));
    }
}
