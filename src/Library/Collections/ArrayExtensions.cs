/*
 * Lets the static methods of Array be called on the array itself, and adds callbacks, shuffles and
 * sorts by key. Most methods pass straight on, so ranges, failures and results are those of Array:
 * a search without a match gives -1 or the default value. Sorts by key take their comparisons from
 * KeyComparison. Sorting, shuffling, clearing and reversing change the given array, while
 * OrderByShuffle and FindAll return a new one.
 */
using System.Collections.ObjectModel;

namespace DvkLibrary;

/// <summary>The platform's array operations with the array in front, and a few more.</summary>
public static class ArrayExtensions
{
    /// <summary>
    /// Reads each place only when its turn comes, so the action sees what earlier calls wrote
    /// further on.
    /// </summary>
    public static void ForEach<T>(this T[] array, Action<T> action)
    {
        for (var i = 0; i < array.Length; i++) action(array[i]);
    }

    public static void ForEach<T>(this T[] array, Action<T, int> action)
    {
        for (var i = 0; i < array.Length; i++) action(array[i], i);
    }

    /// <summary>
    /// Needs at least one element; an empty array fails with an IndexOutOfRangeException.
    /// </summary>
    public static T First<T>(this T[] array) => array[0];

    public static T Last<T>(this T[] array) => array[^1];

    public static void Shuffle<T>(this T[] array) => Random.Shared.Shuffle(array);

    /// <summary>
    /// The shuffle works in place, so it is done on a copy and the caller's order stays as it was.
    /// </summary>
    public static T[] OrderByShuffle<T>(this T[] array)
    {
        var copy = new T[array.Length];
        array.CopyTo(copy, 0);
        copy.Shuffle();
        return copy;
    }

    public static bool Exists<T>(this T[] array, Predicate<T> match) => Array.Exists(array, match);

    public static bool TrueForAll<T>(this T[] array, Predicate<T> match) => Array.TrueForAll(array, match);

    /// <summary>
    /// For value types the default can also be a genuine match, such as 0 among ints; FindIndex
    /// tells the two apart.
    /// </summary>
    public static T? Find<T>(this T[] array, Predicate<T> match) => Array.Find(array, match);

    public static T? FindLast<T>(this T[] array, Predicate<T> match) => Array.FindLast(array, match);

    public static T[] FindAll<T>(this T[] array, Predicate<T> match) => Array.FindAll(array, match);

    public static int FindIndex<T>(this T[] array, Predicate<T> match) => Array.FindIndex(array, match);

    public static int FindIndex<T>(this T[] array, int startIndex, Predicate<T> match) => Array.FindIndex(array, startIndex, match);

    /// <summary>
    /// Looks at count places from startIndex on, but the index it gives still counts from the start
    /// of the array.
    /// </summary>
    public static int FindIndex<T>(this T[] array, int startIndex, int count, Predicate<T> match) =>
        Array.FindIndex(array, startIndex, count, match);

    /// <summary>
    /// Calls act with the index of the first match and does nothing when there is none, so act
    /// never receives -1.
    /// </summary>
    public static void FindIndex<T>(this T[] array, Predicate<T> match, Action<int> act)
    {
        var index = Array.FindIndex(array, match);
        if (index >= 0) act(index);
    }

    public static int FindLastIndex<T>(this T[] array, Predicate<T> match) => Array.FindLastIndex(array, match);

    public static int FindLastIndex<T>(this T[] array, int startIndex, Predicate<T> match) =>
        Array.FindLastIndex(array, startIndex, match);

    /// <summary>
    /// Walks backwards: startIndex 4 with count 3 looks at places 4, 3 and 2.
    /// </summary>
    public static int FindLastIndex<T>(this T[] array, int startIndex, int count, Predicate<T> match) =>
        Array.FindLastIndex(array, startIndex, count, match);

    public static int IndexOf<T>(this T[] array, T value) => Array.IndexOf(array, value);

    public static int IndexOf<T>(this T[] array, T value, int startIndex) => Array.IndexOf(array, value, startIndex);

    public static int IndexOf<T>(this T[] array, T value, int startIndex, int count) => Array.IndexOf(array, value, startIndex, count);

    /// <summary>
    /// For arrays whose element type is not known at compile time; values are compared as objects
    /// by Equals.
    /// </summary>
    public static int IndexOf(this Array array, object? value) => Array.IndexOf(array, value);

    public static int IndexOf(this Array array, object? value, int startIndex) => Array.IndexOf(array, value, startIndex);

    public static int IndexOf(this Array array, object? value, int startIndex, int count) =>
        Array.IndexOf(array, value, startIndex, count);

    public static int LastIndexOf<T>(this T[] array, T value) => Array.LastIndexOf(array, value);

    public static int LastIndexOf<T>(this T[] array, T value, int startIndex) => Array.LastIndexOf(array, value, startIndex);

    /// <summary>
    /// Here too startIndex is the last place looked at and count runs towards the front.
    /// </summary>
    public static int LastIndexOf<T>(this T[] array, T value, int startIndex, int count) =>
        Array.LastIndexOf(array, value, startIndex, count);

    public static int LastIndexOf(this Array array, object? value) => Array.LastIndexOf(array, value);

    public static int LastIndexOf(this Array array, object? value, int startIndex) => Array.LastIndexOf(array, value, startIndex);

    public static int LastIndexOf(this Array array, object? value, int startIndex, int count) =>
        Array.LastIndexOf(array, value, startIndex, count);

    /// <summary>
    /// A view, not a copy: later writes to the array show through it.
    /// </summary>
    public static ReadOnlyCollection<T> AsReadOnly<T>(this T[] array) => Array.AsReadOnly(array);

    /// <summary>
    /// Elements that compare equal may change their order, in this and the other sorts.
    /// </summary>
    public static void Sort<T>(this T[] array) => Array.Sort(array);

    public static void Sort<T>(this T[] array, Comparison<T> comparison) => Array.Sort(array, comparison);

    /// <summary>
    /// The selector runs twice in every comparison, so it should be cheap and give the same key
    /// each time.
    /// </summary>
    public static void Sort<T, TKey>(this T[] array, Func<T, TKey> selector) => Array.Sort(array, KeyComparison.By(selector));

    /// <summary>
    /// The second key decides only where the first keys are equal.
    /// </summary>
    public static void Sort<T, TKey1, TKey2>(this T[] array, Func<T, TKey1> selector1, Func<T, TKey2> selector2) =>
        Array.Sort(array, KeyComparison.By(selector1).ThenBy(selector2));

    public static void SortDescending<T, TKey>(this T[] array, Func<T, TKey> selector) =>
        Array.Sort(array, KeyComparison.By(selector).Descending());

    /// <summary>In place. Not an extension, since <c>array.Reverse()</c> is the platform's own, which gives a sequence.</summary>
    public static void Reverse<T>(T[] array) => Array.Reverse(array);

    public static void Reverse<T>(this T[] array, int index, int length) => Array.Reverse(array, index, length);

    public static void Clear(this Array array) => Array.Clear(array);

    /// <summary>
    /// Clears from index to the end: with 5 elements and index 2, the last 3. An index equal to the
    /// length clears nothing.
    /// </summary>
    public static void Clear(this Array array, int index) => Array.Clear(array, index, array.Length - index);

    /// <summary>
    /// Sets the places to the default value; the array keeps its length.
    /// </summary>
    public static void Clear(this Array array, int index, int length) => Array.Clear(array, index, length);
}
