/*
 * Searches, folds, fills and edits anything that is an IList, by index and without an enumerator.
 * The methods are stateless and build on each other: FindMin and FindMax first get the extreme key
 * from Min or Max and then look for its element, and the overloads for small number types widen
 * their keys to int. Searches that find nothing give -1, the default value or an empty list.
 * Methods that add or remove need a list that can change its size, which an array cannot.
 */
using System.Diagnostics.CodeAnalysis;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>
/// Operations on lists and arrays by counted loops. A forward walk sees what its callback appends; a backward walk may
/// remove the element it is given.
/// </summary>
public static partial class IListExtensions
{
    /// <summary>
    /// If the callback removes the current element, the next one moves into its place and is
    /// skipped; ForEachReverse avoids that.
    /// </summary>
    public static void ForEach<T>(this IList<T> self, Action<T, int> act)
    {
        for (var i = 0; i < self.Count; i++) act(self[i], i);
    }

    public static void ForEachReverse<T>(this IList<T> self, Action<T> act)
    {
        // Removing place i moves only the elements behind it, which have been visited already.
        for (var i = self.Count - 1; i >= 0; i--) act(self[i]);
    }

    public static void ForEachReverse<T>(this IList<T> self, Action<T, int> act)
    {
        for (var i = self.Count - 1; i >= 0; i--) act(self[i], i);
    }

    public static void Apply<T>(this IList<T> list, Func<T, T> func)
    {
        // Each result is written back before the next element is read, so func can see the new
        // values of earlier places.
        for (var i = 0; i < list.Count; i++) list[i] = func(list[i]);
    }

    public static void Apply<T>(this IList<T> list, Func<T, int, T> func)
    {
        for (var i = 0; i < list.Count; i++) list[i] = func(list[i], i);
    }

    /// <summary>Writes the value to the first count places, appending what the list lacks.</summary>
    public static void FillBy<T>(this IList<T> list, T value, int count) => list.FillBy(_ => value, count);

    public static void FillBy<T>(this IList<T> list, Func<int, T> func, int count)
    {
        // With 2 elements and a count of 5, places 0 and 1 are overwritten and 3 values appended.
        // With a count of 1 the second element stays. On an array, a count above its length fails
        // in Add.
        var present = list.Count;
        for (var i = 0; i < count; i++)
        {
            var value = func(i);
            if (i < present) list[i] = value;
            else list.Add(value);
        }
    }

    /// <summary>
    /// Stops at the first match; false for an empty list.
    /// </summary>
    public static bool Any<T>(this IList<T> self, Func<T, bool> predicate)
    {
        for (var i = 0; i < self.Count; i++)
            if (predicate(self[i])) return true;
        return false;
    }

    /// <summary>
    /// Stops at the first failure; true for an empty list.
    /// </summary>
    public static bool All<T>(this IList<T> self, Func<T, bool> predicate)
    {
        for (var i = 0; i < self.Count; i++)
            if (!predicate(self[i])) return false;
        return true;
    }

    public static int Count<T>(this IList<T> self, Func<T, bool> predicate)
    {
        var count = 0;
        for (var i = 0; i < self.Count; i++)
            if (predicate(self[i])) count++;
        return count;
    }

    public static bool Contains<T>(this IList<T> self, T value)
    {
        // Default equality copes with null on either side and uses the type's own IEquatable where
        // there is one.
        for (var i = 0; i < self.Count; i++)
            if (EqualityComparer<T>.Default.Equals(self[i], value)) return true;
        return false;
    }

    public static bool IsDefinedAt<T>(this IList<T> self, int index) => index >= 0 && index < self.Count;

    /// <summary>
    /// A default result can mean no match or a match that is itself the default; FindIndex tells
    /// them apart.
    /// </summary>
    public static T? Find<T>(this IList<T> self, Predicate<T> match)
    {
        for (var i = 0; i < self.Count; i++)
            if (match(self[i])) return self[i];
        return default;
    }

    public static T? FindLast<T>(this IList<T> self, Predicate<T> match)
    {
        for (var i = self.Count - 1; i >= 0; i--)
            if (match(self[i])) return self[i];
        return default;
    }

    public static int FindIndex<T>(this IList<T> self, Predicate<T> match)
    {
        for (var i = 0; i < self.Count; i++)
            if (match(self[i])) return i;
        return -1;
    }

    public static int FindLastIndex<T>(this IList<T> self, Predicate<T> match)
    {
        for (var i = self.Count - 1; i >= 0; i--)
            if (match(self[i])) return i;
        return -1;
    }

    /// <summary>
    /// Gives a new list in the same order, empty when nothing matches.
    /// </summary>
    public static List<T> FindAll<T>(this IList<T> self, Predicate<T> match)
    {
        var found = new List<T>();
        for (var i = 0; i < self.Count; i++)
            if (match(self[i])) found.Add(self[i]);
        return found;
    }

    /// <summary>The smallest key; the largest number there is when the list is empty.</summary>
    [RepeatFor("int", "uint")]
    public static int Min<T>(this IList<T> self, Func<T, int> selector)
    {
        // No key is larger than this start value, so the first key replaces it or equals it.
        var min = int.MaxValue;
        for (var i = 0; i < self.Count; i++) min = Math.Min(min, selector(self[i]));
        return min;
    }

    /// <summary>The largest key; the smallest number there is when the list is empty.</summary>
    [RepeatFor("int", "uint")]
    public static int Max<T>(this IList<T> self, Func<T, int> selector)
    {
        var max = int.MinValue;
        for (var i = 0; i < self.Count; i++) max = Math.Max(max, selector(self[i]));
        return max;
    }

    // Without these, a call with small numbers could mean the platform's operation as well.
    [RepeatFor("byte", "sbyte", "short", "ushort")]
    public static int Min<T>(this IList<T> self, Func<T, byte> selector) => self.Min(element => (int)selector(element));

    /// <summary>
    /// The cast to int chooses the overload above; without it the lambda would fit this very
    /// method, which would then call itself without end. An empty list therefore gives
    /// int.MinValue, not the smallest byte.
    /// </summary>
    [RepeatFor("byte", "sbyte", "short", "ushort")]
    public static int Max<T>(this IList<T> self, Func<T, byte> selector) => self.Max(element => (int)selector(element));

    /// <summary>The sum of the keys; it wraps around.</summary>
    public static int Sum<T>(this IList<T> self, Func<T, int> selector)
    {
        var sum = 0;
        // Stated as unchecked so that it wraps even in a build that checks arithmetic.
        for (var i = 0; i < self.Count; i++) sum = unchecked(sum + selector(self[i]));
        return sum;
    }

    /// <summary>The first element with the smallest key.</summary>
    [RepeatFor("int", "uint")]
    public static T? FindMin<T>(this IList<T> self, Func<T, int> selector)
    {
        // Takes two passes, so the selector must give the same key for an element both times. For
        // an empty list the start value of Min comes back, but Find has nothing to compare and
        // returns the default.
        var min = self.Min(selector);
        return self.Find(element => selector(element) == min);
    }

    /// <summary>The first element with the largest key.</summary>
    [RepeatFor("int", "uint")]
    public static T? FindMax<T>(this IList<T> self, Func<T, int> selector)
    {
        // For keys 3, 9, 9 the maximum is 9 and the element at index 1 is returned.
        var max = self.Max(selector);
        return self.Find(element => selector(element) == max);
    }

    /// <summary>
    /// A negative index also gives the default instead of an exception.
    /// </summary>
    public static T? ElementAtOrDefault<T>(this IList<T> self, int index) => index >= 0 && index < self.Count ? self[index] : default;

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static T? ElementAtOrDefault<T>(this IList<T> self, int index, T? defaultValue) =>
        index >= 0 && index < self.Count ? self[index] : defaultValue;

    /// <summary>
    /// The list must not be empty, since no index is valid in an empty one.
    /// </summary>
    public static T ElementAtRandom<T>(this IList<T> self) => self[Chance.Range(0, self.Count)];

    /// <summary>Removes the first element and returns it.</summary>
    public static T Dequeue<T>(this IList<T> self)
    {
        // Read before the removal, which moves every later element one place forward; on a long
        // List that makes each call costly. An empty list fails here.
        var first = self[0];
        self.RemoveAt(0);
        return first;
    }
}
