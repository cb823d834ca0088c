/*
 * Joins a collection or the parts of an exception into one text and logs it as a single message.
 * The public methods turn their input into entries, Dump joins these, and SwitchLog picks the
 * engine's log call by level. Forms without a separator pass null, for which Dump puts a line
 * break. DebugUtils writes through SwitchLog too, but its SetEnable switch does not silence the
 * methods here. The type hides System.Diagnostics.Debugger within the namespace, so DebugUtils has
 * to name that one in full.
 */
using System.Diagnostics;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>Writes collections and exceptions to the log of debug builds.</summary>
public static class Debugger
{
    /// <summary>
    /// Stands in for null only; an empty separator is kept and joins the entries without a gap.
    /// </summary>
    const string defaultSeparator = "\n";

    /// <summary>The level at which a text is logged.</summary>
    public enum LOG_TYPE
    {
        /// <summary>
        /// The RepeatFor words in DebugUtils spell these member names, so a member renamed here
        /// must be renamed there as well.
        /// </summary>
        NORMAL = 0,
        WARNING = 1,
        ERROR = 2,
    }

    [Conditional("DEBUG")]
    public static void Array<T>(T[] array, SceneObject? context = null, LOG_TYPE type = LOG_TYPE.NORMAL) =>
        List(null, array, context, type);

    [Conditional("DEBUG")]
    public static void Array<T>(string? separator, T[] array, SceneObject? context = null, LOG_TYPE type = LOG_TYPE.NORMAL) =>
        List(separator, array, context, type);

    [Conditional("DEBUG")]
    public static void List<T>(IList<T> list, SceneObject? context = null, LOG_TYPE type = LOG_TYPE.NORMAL) =>
        List(null, list, context, type);

    /// <summary>
    /// Elements become text by interpolation, so a null element gives an empty entry, while a null
    /// list makes Select throw. The Array forms end here too, since an array is an IList.
    /// </summary>
    [Conditional("DEBUG")]
    public static void List<T>(string? separator, IList<T> list, SceneObject? context = null, LOG_TYPE type = LOG_TYPE.NORMAL) =>
        Dump(separator, list.Select(element => $"{element}"), context, type);

    [Conditional("DEBUG")]
    public static void Dictionary<TKey, TValue>(
        IDictionary<TKey, TValue> dictionary, SceneObject? context = null, LOG_TYPE type = LOG_TYPE.NORMAL) =>
        Dictionary(null, dictionary, context, type);

    [Conditional("DEBUG")]
    public static void Dictionary<TKey, TValue>(
        string? separator, IDictionary<TKey, TValue> dictionary, SceneObject? context = null, LOG_TYPE type = LOG_TYPE.NORMAL) =>
        Dump(separator, dictionary.Select(entry => $"{entry.Key}, {entry.Value}"), context, type);

    [Conditional("DEBUG")]
    public static void Array2D<T>(T[,] array, SceneObject? context = null, LOG_TYPE type = LOG_TYPE.NORMAL) =>
        Array2D(null, array, context, type);

    /// <summary>One entry a row.</summary>
    [Conditional("DEBUG")]
    public static void Array2D<T>(string? separator, T[,] array, SceneObject? context = null, LOG_TYPE type = LOG_TYPE.NORMAL) =>
        Dump(separator, array.GetLength(0).ToSequence(row => RowOf(array, row).ConcatWith(", ")), context, type);

    [Conditional("DEBUG")]
    public static void Array3D<T>(T[,,] array, SceneObject? context = null, LOG_TYPE type = LOG_TYPE.NORMAL) =>
        Array3D(null, array, context, type);

    /// <summary>One entry an element, with its indices; the first index changes fastest.</summary>
    [Conditional("DEBUG")]
    public static void Array3D<T>(string? separator, T[,,] array, SceneObject? context = null, LOG_TYPE type = LOG_TYPE.NORMAL)
    {
        // The last from clause runs fastest: a 2×1×2 array gives [0, 0, 0], [1, 0, 0], [0, 0, 1],
        // [1, 0, 1], numbered 1 to 4 below. A dimension of length zero gives no entries.
        var entries =
            from k in Enumerable.Range(0, array.GetLength(2))
            from j in Enumerable.Range(0, array.GetLength(1))
            from i in Enumerable.Range(0, array.GetLength(0))
            select $"[{i}, {j}, {k}] ={array[i, j, k]}";
        Dump(separator, entries.Select((entry, index) => $"{index + 1}. {entry}"), context, type);
    }

    [Conditional("DEBUG")]
    public static void ExceptionDetails(Exception e, SceneObject? context = null, LOG_TYPE type = LOG_TYPE.ERROR) =>
        ExceptionDetails(null, e, context, type);

    /// <summary>
    /// Without an inner exception, the text after that label stays empty.
    /// </summary>
    [Conditional("DEBUG")]
    public static void ExceptionDetails(string? separator, Exception e, SceneObject? context = null, LOG_TYPE type = LOG_TYPE.ERROR) =>
        Dump(
            separator,
            [
                e.ToString(), $"InnerException: {e.InnerException}", $"Message: {e.Message}", $"Source: {e.Source}",
                $"StackTrace: {e.StackTrace}", $"TargetSite: {e.TargetSite}",
            ],
            context,
            type);

    /// <summary>
    /// Has no Conditional of its own; the attribute on the public methods here and in DebugUtils
    /// keeps these lines out of other builds.
    /// </summary>
    internal static void SwitchLog(string text, SceneObject? context, LOG_TYPE type)
    {
        switch (type)
        {
            case LOG_TYPE.WARNING: Log.Warning(text, context); break;
            case LOG_TYPE.ERROR: Log.Error(text, context); break;
            // Takes NORMAL and also a value outside the enumeration.
            default: Log.Info(text, context); break;
        }
    }

    static IEnumerable<string> RowOf<T>(T[,] array, uint row) => array.GetLength(1).ToSequence(column => $"{array[row, column]}");

    static void Dump(string? separator, IEnumerable<string> entries, SceneObject? context, LOG_TYPE type) =>
        SwitchLog(entries.ConcatWith(separator ?? defaultSeparator), context, type);
}
