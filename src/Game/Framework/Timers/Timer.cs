namespace Velda;

/// <summary>Counts up to a duration while its owner advances it, and says once when it gets there.</summary>
public class Timer : IDisposable
{
    const float Frame = 1f / 60f;

    public event Func<bool>? mCanUpdate;
    public event Action? mEnded;

    public float Time { get; set; }
    public float Duration { get; set; }

    /// <summary>Every advance counts as a sixtieth of a second, however long the frame was.</summary>
    public bool IsFrameCount { get; set; }

    public bool IsEnd => Time >= Duration;
    public float Amount => Progress.Of(Time, Duration);
    public float InverseAmount => 1f - Amount;
    public bool CanUpdate => mCanUpdate?.Invoke() ?? true;

    public static Timer Create() => new();
    public static Timer CreateAtDuration(float duration) => new() { Duration = duration };
    public static Timer CreateAtFrameCount(float duration) => new() { Duration = duration, IsFrameCount = true };

    public void Init() => Time = 0f;

    public void InverseTime() => Time = Duration * (1f - Amount);

    /// <summary>Keeps the share of the way that is done.</summary>
    public void SetDuraion(float duration)
    {
        Time = duration == 0f || Duration == 0f ? 0f : Time * (duration / Duration);
        Duration = duration;
    }

    public void Update() => Update(Clock.Delta);

    public void Update(float deltaTime)
    {
        if (!CanUpdate || Time >= Duration) return;
        Time += IsFrameCount ? Frame : deltaTime;
        if (Duration <= Time) End();
    }

    public void End()
    {
        Time = Duration;
        mEnded.Call();
    }

    public void Dispose()
    {
        mEnded = null;
        GC.SuppressFinalize(this);
    }
}

static class Progress
{
    /// <summary>The share of a duration that has passed, 0 to 1; 0 when there is no duration.</summary>
    public static float Of(float time, float duration) => duration == 0f ? 0f : Math.Clamp(time / duration, 0f, 1f);
}
