using System.Globalization;

namespace Velda.Engine;

/// <summary>
/// The culture in which the whole program reads and writes numbers and dates and orders texts, whatever the desktop
/// is set to: under some desktops "1.5" would read as 15.
/// </summary>
public static class FixedCulture
{
    public static CultureInfo Value { get; } = CultureInfo.GetCultureInfo("ja-JP");

    /// <summary>Call this first in every program.</summary>
    public static void Use()
    {
        CultureInfo.DefaultThreadCurrentCulture = Value;
        CultureInfo.DefaultThreadCurrentUICulture = Value;
        CultureInfo.CurrentCulture = Value;
        CultureInfo.CurrentUICulture = Value;
    }
}
