using System.Globalization;

namespace Velda;

/// <summary>Turns times and results into what is shown.</summary>
public static class ConvertUtils
{
    public static uint GetUnixTime(DateTime time) => (uint)UNIXTime.ToUnixTime(time);

    public static DateTime FromUnixTime(long seconds) => UNIXTime.ToDateTime(seconds);

    public static string CnvRaceResultToString(uint race_result) => SystemTextKey.Common_RaceResult.ToText(race_result);

    /// <summary>Minutes, seconds and hundredths; hours are left out.</summary>
    /// <param name="redode_time">In milliseconds.</param>
    public static string CnvRecodeToString(uint redode_time)
    {
        var rest = (redode_time % 1000 / 10).ToString("00", CultureInfo.InvariantCulture);
        return SystemTextKey.Common_TimeFormat.ToText(redode_time / 60_000 % 60, redode_time / 1000 % 60, rest);
    }

    /// <summary>Switches a sprite between two names that differ in their ending.</summary>
    public static void ChangeSuffixName(SpriteWidget sprite, string target1, string target2, bool firstTarget) =>
        ChangeSuffixName(sprite, [target1, target2], firstTarget ? 0u : 1u);

    /// <summary>A name with none of the endings stays.</summary>
    public static void ChangeSuffixName(SpriteWidget sprite, string[]? targets, uint index)
    {
        if (targets == null || index >= targets.Length) return;
        var name = sprite.SpriteName;
        if (Array.Find(targets, name.EndsWith) is { } ending) sprite.SpriteName = name[..^ending.Length] + targets[index];
    }

    public static void ChangeOnOffName(SpriteWidget sprite, bool on) => ChangeSuffixName(sprite, "on", "off", on);

    /// <param name="val">A byte each for red, green, blue and alpha.</param>
    public static Color ToRGBA(uint val) => new((val >> 24) / 255f, (val >> 16 & 255) / 255f, (val >> 8 & 255) / 255f, (val & 255) / 255f);
}
