namespace Velda.Walks;

/// <summary>The room while the slayer breathes and nobody touches anything.</summary>
sealed class RoomBench : ScreenBench
{
    const int Second = 30;

    protected override void Play()
    {
        Tap("Footer/Slayer");
        Tap("SlayerSelect/Foot/Decide");
        Until("Menu/Touch");
        Measure(10 * Second);

        // A new line of talk is no steady frame: most seconds have none.
        var seconds = Enumerable.Range(0, 21).Select(_ => Measure(Second)).ToList();
        Report("room: milliseconds a frame", seconds.Select(cost => cost.Median).Order().ElementAt(10), 4);
        Report("room: bytes allocated in a steady second (the median of 21)",
            seconds.Select(cost => cost.Allocated).Order().ElementAt(10), 0);
    }
}
