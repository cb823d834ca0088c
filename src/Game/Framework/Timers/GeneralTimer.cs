namespace Velda;

/// <summary>A timer that advances by itself, in real time. Its end is told one frame after the duration was reached.</summary>
public class GeneralTimer : IDisposable
{
    IDisposable? mUpdateDisposer;

    public GeneralTimer(float duration, Action? onEnded)
    {
        Duration = duration;
        mOnEnded = onEnded;
    }

    public event Action? mOnEnded;

    /// <summary>Applies to every timer of this kind.</summary>
    public static float SharedTimeScale { get; set; } = 1f;

    public float TimeScale { get; set; } = 1f;
    public float ElapsedTime { get; set; }
    public float Duration { get; set; }
    public bool IsAutoRestart { get; set; }
    public bool IsStopping { get; set; }

    public float NomalizedElapsedTime => Progress.Of(ElapsedTime, Duration);

    /// <summary>True, despite its name, for as long as the duration has not been reached.</summary>
    public bool IsElapsedDuration => ElapsedTime < Duration;

    public void Start()
    {
        if (ElapsedTime < Duration) IsStopping = false;
        CreateUpdateStream();
    }

    public void Stop() => IsStopping = true;

    public void Reset(bool isStop)
    {
        ElapsedTime = 0f;
        if (isStop) IsStopping = true;
    }

    public void Restart(float? duration = null, Action? onEnded = null)
    {
        Duration = duration ?? Duration;
        if (onEnded != null) mOnEnded = onEnded;
        ElapsedTime = 0f;
        if (Duration > 0f) IsStopping = false;
        CreateUpdateStream();
    }

    public void EmptyOnEnded() => mOnEnded = null;

    public void CreateUpdateStream() => mUpdateDisposer ??= Observable.EveryUpdate().Subscribe(_ => OnUpdate());

    void OnUpdate()
    {
        if (IsStopping) return;
        if (ElapsedTime < Duration)
        {
            ElapsedTime += Clock.RealDelta * TimeScale * SharedTimeScale;
            return;
        }
        mOnEnded.Call();
        if (IsAutoRestart) ElapsedTime = 0f;
        else IsStopping = true;
    }

    public void Dispose()
    {
        mUpdateDisposer?.Dispose();
        GC.SuppressFinalize(this);
    }
}
