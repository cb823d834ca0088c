namespace Velda.Walks;

/// <summary>The home screen while nobody touches it: it breathes, drifts and snows petals, all without a single allocation.</summary>
sealed class HomeBench : ScreenBench
{
    protected override void Play()
    {
        Measure(20 * Second);
        var cost = MeasureSeconds(31);
        ReportFrame("home: a frame", cost, 4);
        Report("home: bytes allocated in a steady second (the median of 31)", cost.Allocated, 0);
    }
}
