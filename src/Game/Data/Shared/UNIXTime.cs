/*
 * Converts between DateTime and counts since 1970 in UTC; seconds and milliseconds are both cut
 * down from the tick count.
 */
namespace Velda;

/// <summary>Times as the server counts them, from 1970 on, and the game's local dates.</summary>
public static class UNIXTime
{
    public static DateTime NowDateTime => TimeManager.getNowDateTime();
    public static long NowUnixTime => ToUnixTime(NowDateTime);
    public static long NowUnixTime_msec => ToUnixTime_msec(NowDateTime);
    public static long NowUnixTime_ticks => ToUnixTime_ticks(NowDateTime);

    /// <summary>
    /// Whole seconds only: 1.9 s after the epoch gives 1.
    /// </summary>
    public static long ToUnixTime(DateTime time) => ToUnixTime_ticks(time) / TimeSpan.TicksPerSecond;
    public static long ToUnixTime_msec(DateTime time) => ToUnixTime_ticks(time) / TimeSpan.TicksPerMillisecond;
    /// <summary>
    /// ToUniversalTime takes a time of unspecified kind as local, so pass UTC times marked as such.
    /// </summary>
    public static long ToUnixTime_ticks(DateTime time) => (time.ToUniversalTime() - DateTime.UnixEpoch).Ticks;

    public static DateTime ToDateTime(long seconds) => DateTime.UnixEpoch.AddSeconds(seconds).ToLocalTime();
}
