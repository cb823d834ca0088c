namespace Velda.Engine;

/// <summary>Objects that go at the end of the frame, or later.</summary>
static class DestroyQueue
{
    static readonly List<(SceneObject Target, double Time)> s_waiting = [];

    public static void Add(SceneObject target, float delay) => s_waiting.Add((target, delay <= 0f ? 0d : Clock.Now + delay));

    public static void Run()
    {
        if (s_waiting.Count == 0) return;
        // Destroying may add more: those go in this same frame.
        for (var i = 0; i < s_waiting.Count; i++)
        {
            if (s_waiting[i].Time > Clock.Now) continue;
            SceneObject.DestroyNow(s_waiting[i].Target);
        }
        s_waiting.RemoveAll(static entry => entry.Target == null);
    }

    public static void Clear() => s_waiting.Clear();
}
