namespace Velda.Walks;

/// <summary>The reveal at its brightest: a card of four stars in all its light.</summary>
sealed class GachaBench : ScreenBench
{
    protected override string FirstScene => SceneName.GachaProductionCheck;

    protected override void Play()
    {
        TapText("精霊 4→4");
        Until("Front/Again", 60);
        // By then the light has been at its fullest: its buffers grow no more.
        Measure(900);
        var cost = Measure(300);
        ReportFrame("gacha: a frame of a rare card", cost, 4);
        Report("gacha: bytes allocated in five seconds of it", cost.Allocated, 0);
    }
}
