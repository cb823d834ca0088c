using System.Collections;

namespace Velda;

/// <summary>Hosts the routines that belong to no other component.</summary>
public class FooBehaviour : SceneComponent;

/// <summary>Defers work: by frames, by scaled seconds, or until something holds. Routines here outlive scene changes.</summary>
public static class RoutineUtils
{
    const float StableTolerance = 0.01f;
    const int StableFrames = 3;

    static FooBehaviour? s_runner;

    /// <summary>Made when it is first needed, and again after a fresh start of the engine.</summary>
    static FooBehaviour Runner
    {
        get
        {
            if (s_runner != null) return s_runner;
            var node = new SceneNode("RoutineUtils");
            node.SurviveSceneChange();
            return s_runner = node.AddComponent<FooBehaviour>();
        }
    }

    public static void CallWaitForOneFrame(Action? act) => StartRoutine(AfterFrames(1, act));

    public static void CallWaitForTwoFrame(Action? act) => StartRoutine(AfterFrames(2, act));

    /// <summary>Never calls back at once, not even after 0 seconds.</summary>
    public static void CallWaitForSeconds(float seconds, Action? act) => StartRoutine(AfterSeconds(seconds, act));

    public static void CallWaitForSecondsSkipZero(float seconds, Action? act)
    {
        if (seconds <= 0f) act.Call();
        else CallWaitForSeconds(seconds, act);
    }

    /// <summary>Forgotten when the component is destroyed.</summary>
    public static void CallWaitForSeconds(SceneComponent component, float seconds, Action? act)
    {
        if (MathF.Abs(seconds) <= 0.001f) act.Call();
        else Observable.Timer(TimeSpan.FromSeconds(seconds)).Subscribe(_ => act.Call()).AddTo(component);
    }

    public static void CallWaitForCondition(Func<bool> condition, Action? act) => StartRoutine(AfterCondition(condition, act));

    /// <summary>Forgotten when the component is destroyed.</summary>
    public static void CallWaitForCondition(SceneComponent owner, Func<bool> condition, Action act)
    {
        if (condition()) act();
        else Observable.EveryUpdate().Where(_ => condition()).Take(1).Subscribe(_ => act()).AddTo(owner);
    }

    /// <summary>Waits until three frames in a row came at the target rate, or until the time is over.</summary>
    public static void CallWaitForStableFps(Action? act) => CallWaitForStableFps(1f, act);

    public static void CallWaitForStableFps(float timeOutSeconds, Action? act) => StartRoutine(AfterStableFrames(timeOutSeconds, act));

    /// <summary>Calls <paramref name="onUpdated"/> in as many frames as given, the first at once, and then the other.</summary>
    public static void CallNumberOfFrames(int frame, Action onCompleted, Action? onUpdated = null) =>
        StartRoutine(ForFrames(frame, onCompleted, onUpdated));

    public static void CallOfSeconds(float sec, Action onCompleted, Action<float>? onUpdated = null) =>
        StartRoutine(ForSeconds(sec, onCompleted, onUpdated));

    /// <summary>A latch: the given number of calls later it calls back, and then never again.</summary>
    public static Action CallOfCountsFromDelegate(int count, Action onCompleted, Action? onUpdated = null)
    {
        var routine = CallOfCounts(count, onCompleted, onUpdated);
        return () => routine.MoveNext();
    }

    public static IEnumerator CallOfCounts(int count, Action onCompleted, Action? onUpdated = null)
    {
        while (true)
        {
            onUpdated.Call();
            if (count-- < 2) break;
            yield return null;
        }
        onCompleted();
    }

    public static void StartRoutine(IEnumerator routine) => Runner.StartRoutine(routine);

    /// <summary>Calls back in every frame for the rest of the process, the first time at once.</summary>
    public static void Update(Action onUpdate) => StartRoutine(EveryFrame(onUpdate));

    public static void SetParent(SceneNode? parent) => Runner.Transform.SetParent(parent?.Transform);

    static IEnumerator AfterFrames(int frames, Action? act)
    {
        for (; frames > 0; frames--) yield return null;
        act.Call();
    }

    static IEnumerator AfterSeconds(float seconds, Action? act)
    {
        yield return Wait.Seconds(seconds);
        act.Call();
    }

    static IEnumerator AfterCondition(Func<bool> condition, Action? act)
    {
        while (!condition()) yield return null;
        act.Call();
    }

    static IEnumerator AfterStableFrames(float timeOutSeconds, Action? act)
    {
        // Real time, so that the wait ends while the game clock stands still too.
        var end = Clock.RealNow + timeOutSeconds;
        for (var stable = 0; stable < StableFrames && Clock.RealNow < end;)
        {
            var isStable = Clock.Delta > 0f && MathF.Abs(Clock.TargetFrameRate * Clock.Delta - 1f) < StableTolerance;
            stable = isStable ? stable + 1 : 0;
            if (stable < StableFrames) yield return null;
        }
        act.Call();
    }

    static IEnumerator ForFrames(int frames, Action onCompleted, Action? onUpdated)
    {
        for (; frames > 0; frames--)
        {
            onUpdated.Call();
            yield return null;
        }
        onCompleted();
    }

    static IEnumerator ForSeconds(float seconds, Action onCompleted, Action<float>? onUpdated)
    {
        for (var elapsed = Clock.Delta; elapsed < seconds; elapsed += Clock.Delta)
        {
            onUpdated.Call(elapsed);
            yield return null;
        }
        onCompleted();
    }

    static IEnumerator EveryFrame(Action onUpdate)
    {
        while (true)
        {
            onUpdate();
            yield return null;
        }
    }
}
