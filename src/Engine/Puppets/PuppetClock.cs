namespace Velda.Engine;

/// <summary>The time by which all models live. It is the engine's own until somebody sets it.</summary>
public static class PuppetClock
{
    static long? s_userTime;

    public static long Milliseconds => s_userTime ?? (long)(Clock.Now * 1000);

    public static void Set(long milliseconds) => s_userTime = milliseconds;

    public static void Reset() => s_userTime = null;
}
