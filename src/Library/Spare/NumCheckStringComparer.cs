using System.Text.RegularExpressions;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>
/// Orders texts by what stands before their first number, then by that number: file2 comes before file10.
/// </summary>
public partial class NumCheckStringComparer : IComparer<string>
{
    public int Compare(string? x, string? y)
    {
        if (x == y) return 0;
        var (xKey, xNumber) = Split(x!);
        var (yKey, yNumber) = Split(y!);

        var order = CompareTexts(xKey, yKey);
        if (order == 0) order = CompareNumbers(xNumber, yNumber);
        return order != 0 ? order : CompareTexts(x!, y!);
    }

    static (string Key, string? Number) Split(string text)
    {
        var match = FirstNumber().Match(text);
        return match.Success ? (match.Groups[1].Value, match.Groups[2].Value.TrimStart('0')) : (text, null);
    }

    /// <summary>Digits without leading zeros, of any length; no number comes before every number.</summary>
    static int CompareNumbers(string? x, string? y)
    {
        var order = (x?.Length ?? -1).CompareTo(y?.Length ?? -1);
        return order != 0 ? order : string.CompareOrdinal(x, y);
    }

    static int CompareTexts(string x, string y) => FixedCulture.Value.CompareInfo.Compare(x, y);

    [GeneratedRegex("^(.*?)([0-9]+).*?$")]
    private static partial Regex FirstNumber();
}
