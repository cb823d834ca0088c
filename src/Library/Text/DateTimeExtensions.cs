/*
 * Turns dates and times into texts through one private helper, which applies a fixed culture to a
 * custom pattern. Each public method only chooses the pattern, so the user's regional settings do
 * not affect the result.
 */
using Velda.Engine;

namespace DvkLibrary;

/// <summary>The ways in which the game writes dates and times.</summary>
public static class DateTimeExtensions
{
    public static string ToPattern(this DateTime self) => self.Format("yyyy/MM/dd HH:mm:ss");

    public static string ToPattern2(this DateTime self) => self.Format("yyyy/MM/dd HH:mm");

    public static string ToShortDatePattern(this DateTime self) => self.Format("yyyy/MM/dd");

    /// <summary>
    /// Single M and d write no leading zero: the fifth of March ends in 3月5日.
    /// </summary>
    public static string ToLongDatePattern(this DateTime self) => self.Format("yyyy年M月d日");

    public static string ToFullDateTimePattern(this DateTime self) => self.Format("yyyy年M月d日 HH:mm:ss");

    public static string ToFullDateTimePattern2(this DateTime self) => self.Format("yyyy年M月d日 HH:mm");

    public static string ToMiddleDateTimePattern(this DateTime self) => self.Format("MM/dd HH:mm");

    public static string ToShortTimePattern(this DateTime self) => self.Format("HH:mm");

    public static string ToLongTimePattern(this DateTime self) => self.Format("HH:mm:ss");

    /// <summary>
    /// In a custom pattern, / and : stand for the culture's own separators, so the culture must be
    /// given.
    /// </summary>
    static string Format(this DateTime self, string pattern) => self.ToString(pattern, FixedCulture.Value);
}
