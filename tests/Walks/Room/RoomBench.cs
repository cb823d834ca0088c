namespace Velda.Walks;

/// <summary>The room while the slayer breathes and nobody touches anything.</summary>
sealed class RoomBench : ScreenBench
{
    protected override void Play()
    {
        Tap("Footer/Slayer");
        Tap("SlayerSelect/Foot/Decide");
        Until("Menu/Touch");
        Measure(10 * Second);
        var cost = MeasureSeconds(21);
        ReportFrame("room: a frame", cost, 4);
        Report("room: bytes allocated in a steady second (the median of 21)", cost.Allocated, 0);
    }
}
