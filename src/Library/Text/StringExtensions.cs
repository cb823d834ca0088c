/*
 * Gathers the general string helpers that other text code builds on: tests for emptiness,
 * formatting, joining, trimming, cutting, counting, case conversion and regular expressions. Most
 * are thin layers over the platform that fix the culture or the treatment of null and empty input.
 * The less simple ones share private helpers: one filters characters, one turns texts into
 * characters for trimming, and one removes surplus occurrences. The methods keep no state and
 * return strings instead of changing them.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>
/// Operations on texts. Lengths and positions are in UTF-16 code units; searches compare code units unless said
/// otherwise. Splitting at one character or text is the platform's own <c>Split</c>.
/// </summary>
public static partial class StringExtensions
{
    // What trimming takes for white space; the platform's own set lacks the last two.
    const string WhiteSpace =
        "\u0009\u000A\u000B\u000C\u000D\u0020\u0085\u00A0\u1680\u2000\u2001\u2002\u2003\u2004\u2005\u2006\u2007\u2008\u2009\u200A" +
        "\u2028\u2029\u202F\u205F\u3000\u200B\uFEFF";

    /// <summary>
    /// Used where linguistic comparison is wanted; being fixed, it gives the same answer under any
    /// regional setting.
    /// </summary>
    static CompareInfo Culture => FixedCulture.Value.CompareInfo;

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? value) => string.IsNullOrEmpty(value);

    /// <summary>
    /// Uses the wider set above, so a text of nothing but zero-width spaces counts as blank, which
    /// the platform's own test would deny.
    /// </summary>
    public static bool IsNullOrWhiteSpace([NotNullWhen(false)] this string? value) =>
        value is null || value.AsSpan().Trim(WhiteSpace).IsEmpty;

    public static bool IsNotNullOrEmpty([NotNullWhen(true)] this string? self) => !self.IsNullOrEmpty();

    public static bool IsNotNullOrWhiteSpace([NotNullWhen(true)] this string? self) => !self.IsNullOrWhiteSpace();

    public static string DefaultIfEmpty(this string? self, string defaultValue = "") => self.IsNullOrEmpty() ? defaultValue : self;

    public static string DefaultIfWhiteSpace(this string? self, string defaultValue = "") =>
        self.IsNullOrWhiteSpace() ? defaultValue : self;

    /// <summary>
    /// The fixed culture keeps decimal and group separators the same on every machine. A null
    /// argument is written as nothing; a placeholder without an argument throws.
    /// </summary>
    public static string FormatWith(
        [StringSyntax(StringSyntaxAttribute.CompositeFormat)] this string format, params ReadOnlySpan<object?> args) =>
        string.Format(FixedCulture.Value, format, args);

    /// <summary>
    /// The cast makes the call bind to the generic overload below instead of to this one again.
    /// </summary>
    public static string ConcatWith(this IEnumerable self, string separator) => self.Cast<object>().ConcatWith(separator);

    /// <summary>
    /// Elements must not be null references, because ToString is called on each; an empty sequence
    /// gives an empty text.
    /// </summary>
    public static string ConcatWith<T>(this IEnumerable<T> self, string separator) =>
        string.Join(separator, self.Select(element => element!.ToString()));

    /// <summary>Fails for an empty sequence.</summary>
    public static string ConcatWith<T>(this IEnumerable<T> self, string separator, string? format, IFormatProvider? provider)
        where T : IFormattable
    {
        // Made into an array so that the sequence runs only once, for both the check for emptiness
        // and the joining.
        var texts = self.Select(element => element.ToString(format, provider)).ToArray();
        return texts.Length > 0 ? string.Join(separator, texts) : throw new InvalidOperationException("The sequence has no elements.");
    }

    /// <summary>
    /// Cuts at any of the separators and keeps empty pieces: "a,;b" at "," and ";" gives "a", ""
    /// and "b". An empty array makes the platform split at white space.
    /// </summary>
    public static string[] Split(this string self, params string[] separator) => self.Split(separator, StringSplitOptions.None);

    public static string ReplaceEmpty(this string self, string oldValue) => self.Replace(oldValue, "");

    /// <summary>
    /// Without a new value the old one stays in the text; it is not deleted.
    /// </summary>
    public static string ReplaceIfNotNullOrEmpty(this string self, string oldValue, string? newValue) =>
        newValue.IsNullOrEmpty() ? self : self.Replace(oldValue, newValue);

    public static string ReplaceIfNotNullOrWhiteSpace(this string self, string oldValue, string? newValue) =>
        newValue.IsNullOrWhiteSpace() ? self : self.Replace(oldValue, newValue);

    public static string AddFront(this string self, string value) => value + self;

    /// <summary>
    /// The extension must bring its own dot. The comparison heeds case, so "a.PNG" with ".png"
    /// becomes "a.PNG.png".
    /// </summary>
    public static string SafeAddExtension(this string self, string extension) =>
        Culture.IsSuffix(self, extension) ? self : self + extension;

    /// <summary>Each text to trim is one character.</summary>
    public static string Trim(this string self, params string[] trimChars) => self.Trim(ToChars(trimChars));

    /// <inheritdoc cref="Trim"/>
    public static string TrimEnd(this string self, params string[] trimChars) => self.TrimEnd(ToChars(trimChars));

    /// <inheritdoc cref="Trim"/>
    public static string TrimStart(this string self, params string[] trimChars) => self.TrimStart(ToChars(trimChars));

    /// <summary>
    /// Removes both characters wherever they stand, so Windows line ends go too; the lines are
    /// joined without a space.
    /// </summary>
    public static string RemoveNewLine(this string self) => self.ReplaceEmpty("\n").ReplaceEmpty("\r");

    /// <summary>Removes what the regular expressions take for white space.</summary>
    public static string RemoveSpace(this string self) => Without(self, char.IsWhiteSpace);

    /// <summary>Removes every surrogate, and with them all characters outside the basic plane.</summary>
    public static string RemoveSurrogate(this string self) => Without(self, char.IsSurrogate);

    /// <summary>A text of at most so many code units; one that is cut ends with the suffix.</summary>
    public static string Limit(this string self, int maxLength, string? suffix = null)
    {
        // Room for the suffix is set aside first: with a maximum of 10 and "...", up to 7 units
        // pass unchanged and longer texts are cut at 7. The suffix must not be longer than the
        // maximum.
        var length = maxLength - (suffix?.Length ?? 0);
        // Trimming the cut part keeps a space from standing before the suffix, so the result can
        // be shorter than the maximum.
        return self.Length <= length ? self : string.Concat(self.AsSpan(0, length).Trim(WhiteSpace), suffix);
    }

    /// <summary>
    /// A null text gives an empty one, as does a count of zero or less.
    /// </summary>
    public static string Repeat(this string? self, int repeatCount) =>
        repeatCount <= 0 ? "" : new StringBuilder().Insert(0, self, repeatCount).ToString();

    public static int CountString(this string self, string str)
    {
        ArgumentException.ThrowIfNullOrEmpty(str);
        // Occurrences do not overlap: "aa" is found once in "aaa".
        return self.AsSpan().Count(str);
    }

    /// <summary>
    /// Counts line breaks, not lines: a text without any gives 0, and \r\n counts once.
    /// </summary>
    public static int ToLineFeedCount(this string self) => self.CountString("\n");

    /// <summary>Removes the first occurrences until at most so many remain.</summary>
    public static string Reduce(this string self, string str, int remainCount) =>
        Reduce(self, str, remainCount, (text, part) => text.IndexOf(part, StringComparison.Ordinal));

    /// <summary>Removes the last occurrences until at most so many remain.</summary>
    public static string LastReduce(this string self, string str, int remainCount) =>
        Reduce(self, str, remainCount, (text, part) => text.LastIndexOf(part, StringComparison.Ordinal));

    /// <summary>
    /// Words entirely in capitals are taken for acronyms and stay as they are.
    /// </summary>
    public static string ToTitleCase(this string self) => FixedCulture.Value.TextInfo.ToTitleCase(self);

    /// <summary>abc_def becomes AbcDef.</summary>
    [return: NotNullIfNotNull(nameof(self))]
    public static string? SnakeToUpperCamel(this string? self)
    {
        if (self.IsNullOrEmpty()) return self;
        var camel = new StringBuilder(self.Length);
        // Dropping empty words guarantees that word[0] exists, and makes "_abc__def" into
        // "AbcDef". Only first letters change, so "ABC_DEF" gives "ABCDEF".
        foreach (var word in self.Split('_', StringSplitOptions.RemoveEmptyEntries))
            camel.Append(char.ToUpperInvariant(word[0])).Append(word, 1, word.Length - 1);
        return camel.ToString();
    }

    /// <summary>abc_def becomes abcDef.</summary>
    [return: NotNullIfNotNull(nameof(self))]
    public static string? SnakeToLowerCamel(this string? self)
    {
        if (self.IsNullOrEmpty()) return self;
        var camel = self.SnakeToUpperCamel();
        // Only the first letter is lowered again: abc_def goes through AbcDef to abcDef.
        return char.ToLowerInvariant(camel[0]) + camel[1..];
    }

    public static string ToWindowsPath(this string self) => self.Replace('/', '\\');

    public static string ToMacPath(this string self) => self.Replace('\\', '/');

    /// <summary>
    /// A match anywhere in the text is enough, unless the pattern has anchors.
    /// </summary>
    public static bool IsMatch(this string str, [StringSyntax(StringSyntaxAttribute.Regex)] string pattern) => Regex.IsMatch(str, pattern);

    public static Match Match(this string str, [StringSyntax(StringSyntaxAttribute.Regex)] string pattern) => Regex.Match(str, pattern);

    public static MatchCollection Matches(this string str, [StringSyntax(StringSyntaxAttribute.Regex)] string pattern) =>
        Regex.Matches(str, pattern);

    /// <summary>
    /// In the replacement, $1 and the like stand for captured groups; a literal dollar sign is
    /// written $$.
    /// </summary>
    public static string ReplaceRegex(this string str, [StringSyntax(StringSyntaxAttribute.Regex)] string pattern, string replacement) =>
        Regex.Replace(str, pattern, replacement);

    public static string Escape(this string self) => Regex.Escape(self);

    public static string Unescape(this string self) => Regex.Unescape(self);

    /// <summary>Whether the value occurs in the text, full-width and half-width letters being the same.</summary>
    public static bool CompareIgnoreWidthAndCase(this string self, string value) =>
        Culture.IndexOf(self, value, CompareOptions.IgnoreCase | CompareOptions.IgnoreWidth) >= 0;

    /// <summary>
    /// An empty list gives false; an empty text in the list is contained in every text.
    /// </summary>
    public static bool IncludeAny(this string self, IList<string> list) => list.Any(text => self.Contains(text, StringComparison.Ordinal));

    /// <summary>Gives the text itself: consoles that needed another encoding are gone.</summary>
    [return: NotNullIfNotNull(nameof(unicodeStrings))]
    public static string? ToShiftJis(this string? unicodeStrings) => unicodeStrings;

    /// <summary>
    /// Throws unless each text is exactly one UTF-16 unit long, so an emoji cannot be trimmed this
    /// way.
    /// </summary>
    static char[] ToChars(string[] texts) => Array.ConvertAll(texts, char.Parse);

    static string Without(string text, Func<char, bool> unwanted)
    {
        // The usual case, with nothing to remove, returns the same string without building a new
        // one.
        if (!Enumerable.Any(text, unwanted)) return text;
        var kept = new StringBuilder(text.Length);
        foreach (var character in text)
            if (!unwanted(character)) kept.Append(character);
        return kept.ToString();
    }

    /// <summary>
    /// The search function decides which end loses its occurrences. Counting starts afresh after
    /// every removal because the remains can join into a new occurrence: taking "ab" out of "aabb"
    /// leaves "ab", which goes as well if none may remain.
    /// </summary>
    static string Reduce(string text, string str, int remainCount, Func<string, string, int> search)
    {
        // The count never falls below zero, so a negative limit could not be reached and the
        // search would run out of matches.
        ArgumentOutOfRangeException.ThrowIfNegative(remainCount);
        while (text.CountString(str) > remainCount) text = text.Remove(search(text, str), str.Length);
        return text;
    }
}
