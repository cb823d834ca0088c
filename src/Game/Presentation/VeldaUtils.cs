namespace Velda;

/// <summary>Texts that depend on the player or on the clock.</summary>
public static class VeldaUtils
{
    public const string PlayerName = "%PlayerName%";

    static bool HasPlayer => MngUserData.GetPlayerData.user_id != 0;

    /// <summary>Before the log-in the text stays as it is.</summary>
    public static string ReplacePlayerName(string text) =>
        HasPlayer ? text.Replace(PlayerName, MngUserData.GetPlayerData.user_nickname) : text;

    public static bool IsPlayerName(string text) => HasPlayer && text.Contains(PlayerName);

    /// <summary>The time until a date, in its largest unit.</summary>
    public static string ToRemainingText(DateTime date)
    {
        if (!MngLoadInfo.IsLoaded) return "";
        var left = TimeManager.GetTimeUntil(date);
        if (left.Days >= 1) return SystemTextKey.Days.ToText(left.Days);
        if (left.Hours >= 1) return SystemTextKey.Hours.ToText(left.Hours);
        return left.Minutes >= 1 ? SystemTextKey.Minutes.ToText(left.Minutes) : SystemTextKey.Seconds.ToText(left.Seconds);
    }
}
