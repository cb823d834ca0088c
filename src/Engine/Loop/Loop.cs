namespace Velda.Engine;

/// <summary>The parts of a frame at which engine services step, in this order.</summary>
public enum FramePhase
{
    /// <summary>Work posted by other threads, then pointer and keys.</summary>
    Input,
    Pointer,
    Triggers,
    /// <summary>Components: start, then update.</summary>
    Update,
    /// <summary>Routines, reactive streams and timers.</summary>
    Routines,
    Animation,
    LateUpdate,
    Layout,
    Draw,
}

/// <summary>The one loop that drives everything. The window steps it with real time, tests with steps of their own.</summary>
public static class Loop
{
    static readonly Lock s_gate = new();

    /// <summary>By phase. An array never changes, it is exchanged: threads that prepare something add to them while others step.</summary>
    static readonly Action[][] s_services = [.. Enum.GetValues<FramePhase>().Select(static _ => Array.Empty<Action>())];

    static Loop()
    {
        FrameStreams.Install();
        On(FramePhase.Input, MainThread.RunPosted);
        On(FramePhase.Update, FrameSteps.StartNew);
        On(FramePhase.Update, FrameSteps.Update);
        On(FramePhase.Routines, RoutineRunner.Step);
        On(FramePhase.Routines, FrameStreams.Step);
        On(FramePhase.LateUpdate, FrameSteps.LateUpdate);
    }

    public static bool IsQuitting { get; private set; }
    public static bool IsPaused { get; private set; }

    /// <summary>Adds an engine service to a phase of every frame.</summary>
    public static void On(FramePhase phase, Action step)
    {
        lock (s_gate) s_services[(int)phase] = [.. s_services[(int)phase], step];
    }

    public static void Step(float realSeconds)
    {
        Clock.Advance(realSeconds, IsPaused);
        for (var phase = 0; phase < s_services.Length; phase++)
            for (var i = 0; i < s_services[phase].Length; i++) Guard.Call(s_services[phase][i]);
        DestroyQueue.Run();
    }

    /// <summary>Steps whole frames until a time has passed; for tests.</summary>
    public static void Run(float seconds, float frame = 1f / 30f)
    {
        for (var passed = 0f; passed < seconds - 1e-4f; passed += frame) Step(frame);
    }

    /// <summary>Steps until a condition holds; false when it doesn't within the given time.</summary>
    public static bool RunUntil(Func<bool> condition, float seconds = 10f, float frame = 1f / 30f)
    {
        for (var passed = 0f; passed < seconds; passed += frame)
        {
            if (condition()) return true;
            Step(frame);
            // Leaves other threads the time to finish what the condition waits for.
            Thread.Sleep(1);
        }
        return condition();
    }

    public static void SetPaused(bool isPaused)
    {
        if (IsPaused == isPaused) return;
        IsPaused = isPaused;
        foreach (var component in Scene.FindComponents<SceneComponent>())
            if (component.HasWoken) Guard.Call(component, isPaused, SceneComponent.PauseStep);
    }

    public static void Quit()
    {
        if (IsQuitting) return;
        IsQuitting = true;
        foreach (var component in Scene.FindComponents<SceneComponent>())
            if (component.HasWoken) Guard.Call(component, SceneComponent.QuitStep);
    }

    /// <summary>Back to the state of a fresh process; for tests.</summary>
    public static void Reset()
    {
        Scenes.Reset();
        Scene.ClearAll();
        DestroyQueue.Clear();
        RoutineRunner.Clear();
        FrameStreams.Clear();
        MainThread.Reset();
        Clock.Reset();
        Input.Reset();
        Pointer.Reset();
        (IsQuitting, IsPaused) = (false, false);
    }
}
