namespace Velda.Engine;

/// <summary>Refreshes the elements that changed in this frame, and only those.</summary>
static class InterfaceLayout
{
    static readonly List<InterfaceElement> s_waiting = [];

    static InterfaceLayout() => Loop.On(FramePhase.Layout, Run);

    public static void Add(InterfaceElement element)
    {
        if (element.IsWaiting) return;
        element.IsWaiting = true;
        s_waiting.Add(element);
    }

    static void Run()
    {
        // Refreshing an element may change others: they follow in the same pass.
        for (var i = 0; i < s_waiting.Count; i++)
        {
            var element = s_waiting[i];
            element.IsWaiting = false;
            if (element.IsRunning) Guard.Call(element, static e => e.Refresh());
        }
        s_waiting.Clear();
    }
}
