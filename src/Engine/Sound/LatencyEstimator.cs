namespace Velda.Engine;

/// <summary>Estimates how long a sound takes from its start until it is heard. Always finishes.</summary>
public static class LatencyEstimator
{
    const double MeasuringSeconds = 0.25;
    const uint LongestLatency = 1000;

    static double s_remaining;

    public static LatencyStatus Status { get; private set; }

    /// <summary>Valid when <see cref="Status"/> is done.</summary>
    public static uint Milliseconds { get; private set; }

    public static void Start()
    {
        Milliseconds = 0;
        s_remaining = MeasuringSeconds;
        Status = SoundDevice.IsOpen ? LatencyStatus.Processing : LatencyStatus.Done;
    }

    public static void Stop() => Status = LatencyStatus.Stopped;

    internal static void Step(double seconds)
    {
        if (Status != LatencyStatus.Processing || (s_remaining -= seconds) > 0) return;
        Milliseconds = (uint)(SoundDevice.Lead * 1000);
        Status = Milliseconds is > 0 and < LongestLatency ? LatencyStatus.Done : LatencyStatus.Error;
    }
}

public enum LatencyStatus
{
    Stopped,
    Processing,
    Done,
    Error,
}
