/*
 * Keeps the running components in lists, one for updates and one for late updates, plus a queue of
 * those not yet started. Enter and Leave keep the lists current, and each component stores its
 * slot in them, so leaving needs no search. StartNew sets HasStarted, without which a list's Run
 * passes a component over.
 */
namespace Velda.Engine;

/// <summary>Calls start, update and late update of the running components that have them.</summary>
static class FrameSteps
{
    static readonly StepList s_updates = new(
        SceneComponent.UpdateStep, static (c, slot) => c.UpdateSlot = slot);
    static readonly StepList s_lateUpdates = new(
        SceneComponent.LateUpdateStep, static (c, slot) => c.LateUpdateSlot = slot);
    static readonly List<SceneComponent> s_new = [];

    public static void Enter(SceneComponent component)
    {
        // A component with only an update step queues as well, since it too needs HasStarted
        // before it can run.
        if (!component.HasStarted && component.Steps is not { Starts: false, Updates: false, LateUpdates: false }) s_new.Add(component);
        if (component.Steps.Updates) s_updates.Add(component);
        if (component.Steps.LateUpdates) s_lateUpdates.Add(component);
    }

    public static void Leave(SceneComponent component)
    {
        if (component.UpdateSlot >= 0) s_updates.Remove(component.UpdateSlot);
        if (component.LateUpdateSlot >= 0) s_lateUpdates.Remove(component.LateUpdateSlot);
    }

    /// <summary>A component that was switched off before its start comes again when it is switched on.</summary>
    public static void StartNew()
    {
        // The count is read anew on each pass, so components that enter during a start are started
        // in this same call.
        for (var i = 0; i < s_new.Count; i++)
        {
            var component = s_new[i];
            // Switching off and on before the start queues a component twice; HasStarted skips the
            // second entry.
            if (component.HasStarted || !component.IsRunning) continue;
            component.HasStarted = true;
            Guard.Call(component, SceneComponent.StartStep);
        }
        s_new.Clear();
    }

    public static void Update() => s_updates.Run();

    public static void LateUpdate() => s_lateUpdates.Run();

    sealed class StepList(Action<SceneComponent> step, Action<SceneComponent, int> place)
    {
        readonly List<SceneComponent?> m_components = [];
        int m_gaps;

        public void Add(SceneComponent component)
        {
            place(component, m_components.Count);
            m_components.Add(component);
        }

        public void Remove(int slot)
        {
            place(m_components[slot]!, -1);
            // A gap keeps the other slots valid, even in the middle of Run. Removing slot 1 of 3
            // leaves the last at 2 until Close moves it to 1.
            m_components[slot] = null;
            m_gaps++;
        }

        public void Run()
        {
            if (m_gaps > 0) Close();
            // What joins now has its start, and so its first step, in the next frame.
            var count = m_components.Count;
            for (var i = 0; i < count; i++)
                if (m_components[i] is { HasStarted: true } component) Guard.Call(component, step);
        }

        void Close()
        {
            m_components.RemoveAll(static component => component is null);
            for (var i = 0; i < m_components.Count; i++) place(m_components[i]!, i);
            m_gaps = 0;
        }
    }
}
