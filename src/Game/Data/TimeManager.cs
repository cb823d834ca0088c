using System.Globalization;

namespace Velda;

/// <summary>The game's clock: the server's time as last heard, carried on by the time that has passed since.</summary>
public static class TimeManager
{
    const string Format = "yyyy/MM/dd HH:mm:ss";

    /// <summary>What requests carry while the server's time is unknown.</summary>
    const string Unknown = " ";

    /// <summary>The server writes its times in Japan's.</summary>
    static readonly TimeSpan s_serverZone = TimeSpan.FromHours(9);

    /// <summary>In UTC: local times repeat themselves, or leap, in the nights in which clocks change.</summary>
    static DateTime mAppStartTime;
    static DateTime mAppNowTime;
    static float mStartTime;
    static float mSendTime;

    /// <summary>The server has told its time.</summary>
    public static bool IsRecv { get; private set; }

    public static float deltaTime => Clock.Delta;

    static float RealTime => (float)Clock.RealNow;

    /// <summary>Begins with the device's own time.</summary>
    public static void init()
    {
        mAppStartTime = DateTime.UtcNow;
        mStartTime = RealTime;
        IsRecv = false;
    }

    /// <summary>The device's time as the server would write it.</summary>
    public static string getTerminalDateTime() => (DateTime.UtcNow + s_serverZone).ToString(Format, CultureInfo.InvariantCulture);

    /// <summary>Called whenever a request goes out: its answer may bring the server's time.</summary>
    public static void setSendTime() => mSendTime = RealTime;

    public static string getSendServerTime() => IsRecv ? getNowDateTime().ToString(Format, CultureInfo.InvariantCulture) : Unknown;

    /// <param name="serverTime">Empty for the device's own time.</param>
    public static void setServerTime(string? serverTime)
    {
        var written = Parse(string.IsNullOrWhiteSpace(serverTime) ? getTerminalDateTime() : serverTime);
        mAppStartTime = DateTime.SpecifyKind(written - s_serverZone, DateTimeKind.Utc).AddSeconds(RealTime - mSendTime);
        mStartTime = RealTime;
        process();
        IsRecv = true;
    }

    /// <summary>Once a frame.</summary>
    public static void process() => mAppNowTime = mAppStartTime.AddSeconds(RealTime - mStartTime);

    /// <summary>In the device's time zone, as all dates of the game are.</summary>
    public static DateTime getNowDateTime() => mAppNowTime.ToLocalTime();

    /// <summary>The same moment as the server writes it: dates in tables are compared with this one.</summary>
    public static DateTime getServerDateTime() => mAppNowTime + s_serverZone;

    /// <summary>Negative once it has passed.</summary>
    public static TimeSpan GetTimeUntil(DateTime targetTime) => targetTime.ToUniversalTime() - mAppNowTime;

    public static bool IsOver(DateTime targetTime) => GetTimeUntil(targetTime) <= TimeSpan.Zero;

    static DateTime Parse(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);
}
