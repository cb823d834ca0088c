/*
 * Measures the expedition screen with a slayer under way in each slot, so that all countdowns run
 * at once. Prepare fills the slots in the store, and Play reports the time of a frame and the
 * bytes allocated.
 */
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
        // Its result isn't used; it keeps the costs of opening the screen out of the figures
        // below.
        Measure(150);
        var cost = MeasureSeconds(11);
        ReportFrame("expedition slots: a frame", cost, 4);
        Report("expedition slots: bytes allocated in a steady second (the median of 11)", cost.Allocated, 0);
    }
}
