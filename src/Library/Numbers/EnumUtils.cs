/*
 * Wraps the platform's enum parsing and answers every counting, listing and drawing query from one
 * array per enumeration type, cached in the nested generic class.
 */
namespace DvkLibrary;

/// <summary>Parses, counts, lists and draws the members of an enumeration.</summary>
public static class EnumUtils
{
    static readonly Random mRandom = new();

    public static T Parse<T>(string value) where T : struct, Enum => Enum.Parse<T>(value);

    public static T Parse<T>(string value, bool ignoreCase) where T : struct, Enum => Enum.Parse<T>(value, ignoreCase);

    public static bool TryParse<T>(string? value, bool ignoreCase, out T result) where T : struct, Enum =>
        Enum.TryParse(value, ignoreCase, out result);

    /// <summary>
    /// Ignores case by default, unlike the one-argument Parse, which needs the exact case and
    /// throws on failure.
    /// </summary>
    public static bool TryParse<T>(string? value, out T result) where T : struct, Enum => TryParse(value, ignoreCase: true, out result);

    /// <summary>
    /// Also true for numeric text: "42" parses even when no member has that value.
    /// </summary>
    public static bool IsEnum<T>(string? value) where T : struct, Enum => TryParse<T>(value, out _);

    public static int GetLength<T>() where T : struct, Enum => Members<T>.All.Length;

    /// <summary>
    /// Copies the array, so callers may change theirs without altering the shared cache.
    /// </summary>
    public static T[] GetValues<T>() where T : struct, Enum => [.. Members<T>.All];

    public static IEnumerable<T> GetValuesWhere<T>(Func<T, bool> predicate) where T : struct, Enum => Members<T>.All.Where(predicate);

    public static IEnumerable<TResult> GetValuesSelect<T, TResult>(Func<T, TResult> selector) where T : struct, Enum =>
        Members<T>.All.Select(selector);

    /// <summary>The zero value when the enumeration has no members.</summary>
    public static T Random<T>() where T : struct, Enum
    {
        var members = Members<T>.All;
        return members.Length == 0 ? default : members[mRandom.Next(members.Length)];
    }

    static class Members<T> where T : struct, Enum
    {
        /// <summary>
        /// Filled once per T; names that share a value each take an entry, so they raise GetLength
        /// and the odds in Random.
        /// </summary>
        public static readonly T[] All = Enum.GetValues<T>();
    }
}
