/*
 * Wraps texts in rich-text tags for colour, size, weight and slant. The named colours and sizes go
 * through the two general methods, and since each result is a plain string, calls can be chained
 * to nest tags.
 */
namespace DvkLibrary;

/// <summary>Markup that labels understand.</summary>
public static partial class StringExtensions
{
    /// <summary>
    /// The colour goes into the tag unchecked, so it must be a form that the label accepts.
    /// </summary>
    public static string Coloring(this string str, string color) => $"<color={color}>{str}</color>";

    public static string Red(this string str) => str.Coloring("red");

    public static string Green(this string str) => str.Coloring("green");

    public static string Blue(this string str) => str.Coloring("blue");

    public static string Resize(this string str, int size) => $"<size={size}>{str}</size>";

    public static string Small(this string str) => str.Resize(9);

    public static string Medium(this string str) => str.Resize(11);

    public static string Large(this string str) => str.Resize(16);

    public static string Bold(this string str) => $"<b>{str}</b>";

    public static string Italic(this string str) => $"<i>{str}</i>";
}
