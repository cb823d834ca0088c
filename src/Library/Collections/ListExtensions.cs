/*
 * Convenience operations on List, each changing the given list except OrderByShuffle. The
 * overloads lead to a few that do the work: Set and AddReplace have one basic form, the
 * conditional remove goes through FindIndex with a callback, and sorts by key pass a comparison
 * from KeyComparison to the list's own Sort.
 */
using System.Runtime.InteropServices;

namespace DvkLibrary;

/// <summary>Replaces, adds, sorts and shuffles the elements of a list. Elements that tie in a sort end in any order.</summary>
public static class ListExtensions
{
    /// <summary>Replaces the contents of the list, which must not be what the collection is read from.</summary>
    public static void Set<T>(this List<T> list, IEnumerable<T> collection)
    {
        list.Clear();
        list.AddRange(collection);
    }

    /// <summary>
    /// The cast selects the overload for sequences; an array passed as it is would fit this method
    /// better and make it call itself.
    /// </summary>
    public static void Set<T>(this List<T> list, params T[] collection) => list.Set((IEnumerable<T>)collection);

    public static void AddRange<T>(this List<T> list, params T[] collection) => list.AddRange((IEnumerable<T>)collection);

    /// <summary>
    /// Appends the lists one after the other, in the order given.
    /// </summary>
    public static void AddRange<T>(this List<T> list, params List<T>[] collectionList)
    {
        foreach (var collection in collectionList) list.AddRange((IEnumerable<T>)collection);
    }

    public static void AddIfTrue<T>(this List<T> list, bool condition, T item)
    {
        if (condition) list.Add(item);
    }

    /// <summary>
    /// Only the condition is put off: the item has been computed by the caller even when it is not
    /// added.
    /// </summary>
    public static void AddIfTrue<T>(this List<T> list, Func<bool> condition, T item) => list.AddIfTrue(condition(), item);

    /// <summary>Puts the item in place of the first element with the same keys, or appends it.</summary>
    public static void AddReplace<T>(this List<T> self, T item, params Func<T, ulong>[] selectors)
    {
        // An element matches when all selectors agree: with an id and a level selector, the same
        // id at another level is appended. With no selectors every element matches, so the first
        // is replaced.
        var index = self.FindIndex(element => Array.TrueForAll(selectors, selector => selector(item) == selector(element)));
        if (index < 0) self.Add(item);
        else self[index] = item;
    }

    public static void AddReplace<T>(this List<T> self, T[] items, params Func<T, ulong>[] selectors)
    {
        // Items go in one by one, so of two items with the same keys the later replaces the
        // earlier.
        foreach (var item in items) self.AddReplace(item, selectors);
    }

    /// <summary>
    /// Moves all present elements one place back, so its cost grows with the list.
    /// </summary>
    public static void InsertFirst<T>(this List<T> self, T item) => self.Insert(0, item);

    /// <summary>Removes the first element that matches.</summary>
    public static void Remove<T>(this List<T> self, Predicate<T> match) => self.FindIndex(match, self.RemoveAt);

    /// <summary>
    /// The callback runs once, after the search has ended, so it may change the list, as Remove
    /// does with RemoveAt.
    /// </summary>
    public static void FindIndex<T>(this List<T> self, Predicate<T> match, Action<int> act)
    {
        var index = self.FindIndex(match);
        if (index >= 0) act(index);
    }

    /// <summary>
    /// The keys are computed anew in each comparison, so the selector must give steady results
    /// while the sort runs.
    /// </summary>
    public static void Sort<T, TKey>(this List<T> self, Func<T, TKey> selector) => self.Sort(KeyComparison.By(selector));

    public static void Sort<T, TKey1, TKey2>(this List<T> self, Func<T, TKey1> selector1, Func<T, TKey2> selector2) =>
        self.Sort(KeyComparison.By(selector1).ThenBy(selector2));

    /// <summary>
    /// Each further key decides only where all keys before it tie.
    /// </summary>
    public static void Sort<T, TKey1, TKey2, TKey3>(
        this List<T> self, Func<T, TKey1> selector1, Func<T, TKey2> selector2, Func<T, TKey3> selector3) =>
        self.Sort(KeyComparison.By(selector1).ThenBy(selector2).ThenBy(selector3));

    public static void SortDescending<T, TKey>(this List<T> self, Func<T, TKey> selector) =>
        self.Sort(KeyComparison.By(selector).Descending());

    /// <summary>Descending by every key.</summary>
    public static void SortDescending<T, TKey1, TKey2>(this List<T> self, Func<T, TKey1> selector1, Func<T, TKey2> selector2) =>
        self.Sort(KeyComparison.By(selector1).ThenBy(selector2).Descending());

    /// <summary>Descending by every key.</summary>
    public static void SortDescending<T, TKey1, TKey2, TKey3>(
        this List<T> self, Func<T, TKey1> selector1, Func<T, TKey2> selector2, Func<T, TKey3> selector3) =>
        self.Sort(KeyComparison.By(selector1).ThenBy(selector2).ThenBy(selector3).Descending());

    /// <summary>
    /// The span covers the list's own storage, so the elements are shuffled in place without a
    /// copy.
    /// </summary>
    public static void Shuffle<T>(this List<T> self) => Random.Shared.Shuffle(CollectionsMarshal.AsSpan(self));

    public static List<T> OrderByShuffle<T>(this List<T> self)
    {
        // Only the list is copied: its elements, if objects, are shared with the source, whose
        // order stays the same.
        var copy = new List<T>(self);
        copy.Shuffle();
        return copy;
    }
}
