using System.Collections;

namespace Velda.Engine;

/// <summary>A component with a life-cycle, frame updates and routines; the base of widgets and of all game components.</summary>
/// <remarks>
/// Wake runs once, when the node is active for the first time; start runs before the first update.
/// Only the steps that a class overrides cost anything.
/// </remarks>
public abstract class SceneComponent : Component
{
    // The steps are protected: the loop reaches them through these.
    internal static readonly Action<SceneComponent> StartStep = static c => c.OnStart();
    internal static readonly Action<SceneComponent> UpdateStep = static c => c.OnUpdate();
    internal static readonly Action<SceneComponent> LateUpdateStep = static c => c.OnLateUpdate();
    internal static readonly Action<SceneComponent, bool> PauseStep = static (c, isPaused) => c.OnPause(isPaused);
    internal static readonly Action<SceneComponent> QuitStep = static c => c.OnQuit();

    bool m_enabled = true;
    bool m_running;
    List<Routine>? m_routines;

    internal LifeCycle Steps { get; }
    internal bool HasWoken { get; private set; }
    internal bool HasStarted { get; set; }
    internal int UpdateSlot = -1;
    internal int LateUpdateSlot = -1;

    protected SceneComponent() => Steps = LifeCycle.Of(GetType());

    [SceneField]
    public bool Enabled
    {
        get => m_enabled;
        set
        {
            if (m_enabled == value || IsDestroyed) return;
            m_enabled = value;
            if (!HasWoken || !Node.ActiveInHierarchy) return;
            if (value) Run();
            else Halt();
        }
    }

    /// <summary>Enabled, on an active node, and past its wake-up.</summary>
    public bool IsRunning => m_running;

    protected virtual void OnWake() { }
    protected virtual void OnEnabled() { }
    protected virtual void OnStart() { }
    protected virtual void OnUpdate() { }
    protected virtual void OnLateUpdate() { }
    protected virtual void OnDisabled() { }
    protected virtual void OnPause(bool isPaused) { }
    protected virtual void OnQuit() { }
    protected virtual void OnDestroyed() { }

    /// <summary>Runs the routine's first step at once and one step a frame from then on, until it or its node ends.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        var routine = new Routine(this, steps);
        if (!Node.ActiveInHierarchy || IsDestroyed)
        {
            Log.Warning($"A routine was started on the inactive node {Node.Name}", this);
            routine.Stop();
            return routine;
        }
        (m_routines ??= []).Add(routine);
        RoutineRunner.Start(routine);
        return routine;
    }

    public void StopRoutines()
    {
        if (m_routines == null) return;
        foreach (var routine in m_routines.ToArray()) routine.Stop();
        m_routines.Clear();
    }

    internal void Forget(Routine routine) => m_routines?.Remove(routine);

    internal override void EnterActive()
    {
        if (!HasWoken)
        {
            HasWoken = true;
            Guard.Call(this, static c => c.OnWake());
            if (IsDestroyed || !Node.ActiveInHierarchy) return;
        }
        if (m_enabled) Run();
    }

    internal override void LeaveActive()
    {
        if (m_running) Halt();
        StopRoutines();
    }

    void Run()
    {
        if (m_running) return;
        m_running = true;
        FrameSteps.Enter(this);
        Guard.Call(this, static c => c.OnEnabled());
    }

    void Halt()
    {
        if (!m_running) return;
        m_running = false;
        FrameSteps.Leave(this);
        Guard.Call(this, static c => c.OnDisabled());
    }

    internal override void Release()
    {
        StopRoutines();
        if (HasWoken) Guard.Call(this, static c => c.OnDestroyed());
        Lifetimes.End(this);
    }
}
