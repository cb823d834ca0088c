/*
 * Tests typed-in texts against patterns that are generated at build time. Each public check hands
 * its pattern to one shared helper, which turns away null and empty input before the pattern runs.
 */
using System.Text.RegularExpressions;

namespace DvkLibrary;

/// <summary>Checks of typed-in texts; an absent or empty text passes none.</summary>
public static partial class RegexUtils
{
    public static bool IsZipCode(string? input) => Matches(input, ZipCode());

    public static bool ContainsHalfWidthKana(string? input) => Matches(input, HalfWidthKana());

    public static bool IsMailAddress(string? input) => Matches(input, MailAddress());

    public static bool IsUrl(string? input) => Matches(input, Url());

    public static bool IsPhoneNumber(string? input) => Matches(input, PhoneNumber());

    static bool Matches(string? input, Regex pattern) => !string.IsNullOrEmpty(input) && pattern.IsMatch(input);

    /// <summary>
    /// ECMAScript mode limits \d to 0 to 9; without it, digits of other scripts would pass too.
    /// 123-4567 passes, 1234567 does not.
    /// </summary>
    [GeneratedRegex(@"^\d\d\d-\d\d\d\d$", RegexOptions.ECMAScript)]
    private static partial Regex ZipCode();

    [GeneratedRegex(@"[\uFF61-\uFF9F]")]
    private static partial Regex HalfWidthKana();

    [GeneratedRegex(@"^[A-Z0-9._%+-]+@[A-Z0-9.-]+\.[A-Z]{2,4}$", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex MailAddress();

    [GeneratedRegex(@"^s?https?://[-_.!~*'()a-zA-Z0-9;/?:@&=+$,%#]+$")]
    private static partial Regex Url();

    /// <summary>
    /// Both hyphens are required: 03-1234-5678 passes, 0312345678 does not.
    /// </summary>
    [GeneratedRegex(@"^0\d{1,4}-\d{1,4}-\d{4}$")]
    private static partial Regex PhoneNumber();
}
