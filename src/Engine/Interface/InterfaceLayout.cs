namespace Velda.Engine;

/// <summary>Refreshes the elements that changed in this frame, and only those.</summary>
static class InterfaceLayout
{
    static List<InterfaceElement> s_waiting = [];
    static List<InterfaceElement> s_later = [];

    static InterfaceLayout() => Loop.On(FramePhase.Layout, Run);

    public static void Add(InterfaceElement element)
    {
        if (element.IsWaiting) return;
        element.IsWaiting = true;
        s_waiting.Add(element);
    }

    /// <summary>For what could not be finished in this frame.</summary>
    public static void AddForNextFrame(InterfaceElement element)
    {
        if (element.IsWaiting) return;
        element.IsWaiting = true;
        s_later.Add(element);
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
        (s_waiting, s_later) = (s_later, s_waiting);
    }
}
