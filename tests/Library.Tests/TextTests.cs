/*
 * Checks the string helpers: parsing, formatting, cutting, display width, input patterns, ordering
 * and template search. The tests share no fields and mostly compare one call with its expected
 * result. Only the culture test changes state outside itself, and it puts that back.
 */
using System.Globalization;
using System.Text;
using DvkLibrary;
using Xunit;

namespace Velda.Library.Tests;

public sealed class TextTests
{
    enum Colour { Red, Green }

    [Theory]
    [InlineData(" 42 ", 42)]
    [InlineData("+7", 7)]
    [InlineData("12a", -1)]
    [InlineData("1,000", -1)]
    [InlineData("99999999999", -1)]
    [InlineData("", -1)]
    [InlineData(null, -1)]
    public void Whole_numbers_are_read_or_replaced(string? text, int expected)
    {
        Assert.Equal(expected, text.ToIntOrDefault(-1));
        // -1 doubles as the sign for "not a number", so no row may expect a real -1.
        Assert.Equal(expected != -1, text.IsInt());
    }

    [Fact]
    public void Every_type_has_its_own_range_and_form()
    {
        Assert.True("255".IsByte() && !"256".IsByte());
        // Three failures, three exceptions: out of range, not a number, and null.
        Assert.Throws<OverflowException>(() => "256".ToByte());
        Assert.Throws<FormatException>(() => "abc".ToByte());
        Assert.Throws<ArgumentNullException>(() => ((string?)null).ToByte());
        Assert.Null("-1".ToUIntOrNull());
        // Two characters are no char, so the default comes back; a single space is a valid char
        // and is not trimmed away.
        Assert.Equal('x', "ab".ToCharOrDefault('x'));
        Assert.Equal(' ', " ".ToChar());
        Assert.True("TRUE".ToBooleanOrDefault(false) && !" false ".ToBoolean() && !"1".IsBoolean());
        Assert.Equal(new DateTime(2026, 12, 26, 5, 0, 0), "2026/12/26 5:00".ToDateTime());
        Assert.Equal(1000, "1e3".ToFloat());
        Assert.Equal(Colour.Green, "Green".ToEnum<Colour>());
        // Enum names must match in case, unlike the truth values above.
        Assert.Throws<ArgumentException>(() => "green".ToEnum<Colour>());
    }

    [Fact]
    public void Numbers_do_not_depend_on_the_desktop()
    {
        var before = CultureInfo.CurrentCulture;
        // German swaps point and comma, so a parser that followed the desktop would read "1.5" as
        // 15.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        try
        {
            Assert.Equal(1.5f, "1.5".ToFloat());
            Assert.Equal("1,234.5", "{0:#,##0.0}".FormatWith(1234.5));
            Assert.Equal("5.00", 5.FixedPoint(2));
        }
        finally
        {
            // Restored in finally, so that a failed assertion doesn't leave the German culture to
            // later code.
            CultureInfo.CurrentCulture = before;
        }
    }

    /// <summary>
    /// The zero-width characters U+200B and U+FEFF count as blank, but RemoveSpace leaves them in
    /// place.
    /// </summary>
    [Theory]
    [InlineData("\u3000 \t", true, "")]
    [InlineData("\u200B\uFEFF", true, "\u200B\uFEFF")]
    [InlineData("a b", false, "ab")]
    public void White_space_is_wider_for_tests_than_for_removal(string text, bool blank, string without)
    {
        Assert.Equal(blank, text.IsNullOrWhiteSpace());
        Assert.Equal(without, text.RemoveSpace());
    }

    /// <summary>
    /// The suffix counts towards the limit: 4 leaves two letters and "..". A space at the cut is
    /// dropped, so "ab cdef" ends up shorter than its 5. A text exactly as long as the limit is cut
    /// too.
    /// </summary>
    [Theory]
    [InlineData("abcdef", 4, "..", "ab..")]
    [InlineData("ab cdef", 5, "..", "ab..")]
    [InlineData("abcdefghij", 10, ".", "abcdefghi.")]
    [InlineData("abc", 5, null, "abc")]
    public void A_limited_text_never_exceeds_its_limit(string text, int limit, string? suffix, string expected) =>
        Assert.Equal(expected, text.Limit(limit, suffix));

    [Fact]
    public void Snake_case_becomes_camel_case()
    {
        // Empty parts between underscores vanish. Only the first letter of a part is raised and
        // the rest stays, as WORLD shows.
        Assert.Equal("AB", "__a__b_".SnakeToUpperCamel());
        Assert.Equal("HelloWORLD", "hello_WORLD".SnakeToUpperCamel());
        Assert.Equal("abCd", "_ab_cd".SnakeToLowerCamel());
        Assert.Null(((string?)null).SnakeToUpperCamel());
    }

    [Fact]
    public void Occurrences_are_counted_and_reduced()
    {
        // Matches don't overlap: "aaaa" holds two, not three.
        Assert.Equal(2, "aaaa".CountString("aa"));
        // Reduce removes from the front until one comma is left, LastReduce from the end. In the
        // last case only the final \n goes, so its \r stays.
        Assert.Equal("abc,d", "a,b,c,d".Reduce(",", 1));
        Assert.Equal("a,bcd", "a,b,c,d".LastReduce(",", 1));
        Assert.Equal("a\r\nb\r", "a\r\nb\r\n".LastReduce("\n", 1));
    }

    [Fact]
    public void Typed_in_texts_lose_line_breaks_and_surrogates()
    {
        Assert.Equal("ab", "a\r\nb".RemoveNewLine());
        // Both halves of the emoji go, and so does the lone half at the end.
        Assert.Equal("ab", "a😀b\uD83D".RemoveSurrogate());
        // Each argument must be a single character, and they are stripped in any mixture from both
        // ends; "[]" is two characters and throws.
        Assert.Equal("b", "[(b])".Trim("[", "]", "(", ")"));
        Assert.Throws<FormatException>(() => "b".Trim("[]"));
    }

    [Fact]
    public void Width_and_case_are_ignored_on_request()
    {
        Assert.True("ＡＢＣ".CompareIgnoreWidthAndCase("abc"));
        // The test is for containment, not equality: the longer text holds the full-width 12.
        Assert.True("No. 123".CompareIgnoreWidthAndCase("１２"));
        Assert.False("abc".CompareIgnoreWidthAndCase("x"));
    }

    /// <summary>
    /// Kanji take 2 each and half-width katakana 1. The emoji comes to 4, which is 2 for each of
    /// its UTF-16 units.
    /// </summary>
    [Theory]
    [InlineData("ab", 2)]
    [InlineData("漢字", 4)]
    [InlineData("ｶﾅ", 2)]
    [InlineData("\u0080\u0081", 3)]
    [InlineData("😀", 4)]
    public void Widths_follow_Shift_JIS(string text, int width) => Assert.Equal(width, text.GetByteCount());

    [Fact]
    public void A_cut_by_width_stops_at_the_first_character_that_does_not_fit() =>
        Assert.Equal(["", "a", "a", "aあ", "aあb"], 5.ToSequence(width => "aあb".SubstringInByte((int)width)));

    [Fact]
    public void Input_checks_accept_what_they_name()
    {
        // Full-width digits are refused, although \d in a .NET pattern would match them.
        Assert.True(RegexUtils.IsZipCode("123-4567") && !RegexUtils.IsZipCode("1234567") && !RegexUtils.IsZipCode("１２３-4567"));
        Assert.True(RegexUtils.IsPhoneNumber("03-1234-5678"));
        Assert.False(RegexUtils.IsPhoneNumber("13-1234-5678") || RegexUtils.IsPhoneNumber(null));
        Assert.True(RegexUtils.IsMailAddress("A.b@example.com") && !RegexUtils.IsMailAddress("a@example.world"));
        Assert.True(RegexUtils.IsUrl("https://example.com/?a=1") && !RegexUtils.IsUrl("https://example.com/a b"));
        Assert.True(StringUtils.IsAlphanumeric("aZ9") && !StringUtils.IsAlphanumeric("") && !StringUtils.IsAlphanumeric("a b"));
    }

    [Fact]
    public void Names_order_by_their_first_number()
    {
        string[] names = ["file10", "file2", "b0", "file", "file99999999999999999999", "a1", "a01", "ver1.9", "ver1.10"];
        Array.Sort(names, new NumCheckStringComparer());
        // The text before the first number decides, then its value, even at 20 digits, which no
        // 64-bit integer holds. a01 and a1 tie at 1 and fall back to their characters, as do 1.10
        // and 1.9, where only the leading 1 is read as a number.
        Assert.Equal(["a01", "a1", "b0", "file", "file2", "file10", "file99999999999999999999", "ver1.10", "ver1.9"], names);
    }

    /// <summary>
    /// Each pair of texts gives one template, with a placeholder for each part that differs: the
    /// first and second differ in the number, the first and third in both parts, the second and
    /// third in the ending.
    /// </summary>
    [Fact]
    public void Templates_are_found_behind_texts() => Assert.Equal(
        ["icon_{0}_s", "icon_{0}_{1}", "icon_002_{0}"],
        StringUtils.GetFormattableTexts("_", "icon_001_s", "icon_002_s", "icon_002_l"));

    [Fact]
    public void A_builder_appends_formats_and_summaries()
    {
        var text = new StringBuilder().AppendLine("{0}-{1}", 1, "b").AppendIfTrue(false, "no").AppendSummaryFormat("{0}", "c");
        // Line endings are unified first, since AppendLine writes those of the platform.
        Assert.Equal("1-b\n/// <summary>\n/// c\n/// </summary>\n", text.ToString().ReplaceLineEndings("\n"));
    }
}
