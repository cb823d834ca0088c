namespace Velda.Walks;

/// <summary>Five slots that count down, while no minute ends.</summary>
sealed class ExpeditionBench : ScreenBench
{
    protected override Who Player => Who.Veteran;

    protected override void Prepare(Player player, Holdings holdings)
    {
        for (var position = 1u; position <= CMaxValue.EXPEDITION_MAX; position++) ExpeditionWalk.Send(
            player, position, 10000001 + position, 13, 0);
    }

    protected override void Play()
    {
        Tap("Expedition");
        UntilScreen(SceneName.Expedition);
        Measure(150);
        var seconds = Enumerable.Range(0, 11).Select(_ => Measure(30)).ToList();
        Report("expedition slots: milliseconds a frame", seconds.Select(cost => cost.Median).Order().ElementAt(5), 4);
        Report("expedition slots: bytes allocated in a steady second (the median of 11)",
            seconds.Select(cost => cost.Allocated).Order().ElementAt(5), 0);
    }
}
