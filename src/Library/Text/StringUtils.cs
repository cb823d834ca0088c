using System.Text.RegularExpressions;

namespace DvkLibrary;

/// <summary>Character widths, joining and templates of texts.</summary>
public static partial class StringUtils
{
    /// <summary>Whether the character is full-width, counted as Shift_JIS does.</summary>
    public static bool IsChar2Byte(char c) => c is not (<= '\u0080' or >= '\uF8F0' and <= '\uF8F3' or >= '\uFF61' and <= '\uFF9F');

    /// <summary>Whether no character is half-width.</summary>
    public static bool IsString2Byte(string str) => str.All(IsChar2Byte);

    /// <summary>Whether no character is full-width.</summary>
    public static bool IsStringNot2Byte(string str) => !str.Any(IsChar2Byte);

    public static string Join(string separator, IEnumerable<string?> value) => string.Join(separator, value);

    public static string Join(string separator, IEnumerable<string?> value, int startIndex, int count) =>
        string.Join(separator, value.ToArray(), startIndex, count);

    public static bool IsAlphanumeric(string str) => Alphanumeric().IsMatch(str);

    /// <summary>
    /// The format templates behind every two of the texts: icon_001_s and icon_002_s give icon_{0}_s.
    /// </summary>
    public static string[] GetFormattableTexts(string separator, params string[] texts)
    {
        var pieces = texts.Select(text => text.Split(separator)).ToArray();
        var templates =
            from i in Enumerable.Range(0, pieces.Length)
            from j in Enumerable.Range(i + 1, pieces.Length - i - 1)
            select Template(pieces[i], pieces[j]);
        return [.. templates.Distinct()];
    }

    internal static int WidthOf(char c) => IsChar2Byte(c) ? 2 : 1;

    static string Template(string[] first, string[] second)
    {
        var placeholders = 0;
        return string.Join('_', first.Zip(second, (a, b) => a == b ? a : $"{{{placeholders++}}}"));
    }

    [GeneratedRegex("^[0-9a-zA-Z]+$")]
    private static partial Regex Alphanumeric();
}
