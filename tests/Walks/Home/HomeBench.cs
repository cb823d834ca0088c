namespace Velda.Walks;

/// <summary>The home screen while nobody touches it: it breathes, drifts and snows petals, all without a single allocation.</summary>
sealed class HomeBench : ScreenBench
{
    const int Second = 30;

    protected override void Play()
    {
        Measure(20 * Second);
        // A new line of talk, or the next banner, is no steady frame: most seconds have neither.
        var seconds = Enumerable.Range(0, 31).Select(_ => Measure(Second)).ToList();
        Report("home: milliseconds a frame", seconds.Select(cost => cost.Median).Order().ElementAt(15), 4);
        Report("home: bytes allocated in a steady second (the median of 31)",
            seconds.Select(cost => cost.Allocated).Order().ElementAt(15), 0);
    }
}
