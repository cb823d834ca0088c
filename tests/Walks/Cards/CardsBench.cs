/*
 * Measures what scrolling 300 cards costs per frame and in allocated bytes. Play runs the list one
 * way and back through Scroll, which moves it by a fixed step in each frame, and reports only the
 * way back.
 */
namespace Velda.Walks;

/// <summary>A list of 300 cards that is scrolled from end to end, once all of its pictures have been seen.</summary>
sealed class CardsBench : ScreenBench
{
    const float UnitsPerFrame = 20f;

    protected override string FirstScene => "Checks/Cards";

    protected override void Play()
    {
        TapText("精霊 300");
        Wait(1);
        var grid = Find<CardGrid>();
        var view = grid.Node.GetComponentInChildren<ScrollView>()!;
        // This cost is dropped, since it includes the first showing of the pictures.
        Scroll(view, 1);
        var cost = Scroll(view, -1);
        ReportFrame("scrolling: a frame", cost, 4);
        ReportFrame("scrolling: the 99th of 100 frames", cost, 16, share: 0.99);
        Report("scrolling: allocated (bytes)", cost.Allocated, 0);
    }

    static Cost Scroll(ScrollView view, int direction)
    {
        // A hidden height of 9,000 units gives 450 frames; the cast drops a last partial step.
        var frames = (int)((view.Bounds.Height - view.Panel.ViewSize.Y) / UnitsPerFrame);
        var mover = view.Node.AddComponent<Mover>();
        mover.Step = () => view.MoveRelative(new(0f, direction * UnitsPerFrame, 0f));
        var cost = Measure(frames);
        // Left enabled, it would push against the mover of the next run.
        mover.Enabled = false;
        return cost;
    }

    sealed class Mover : SceneComponent
    {
        public Action? Step { get; set; }

        protected override void OnUpdate() => Step!();
    }
}
