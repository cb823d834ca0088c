namespace Velda.Race;

/// <summary>Counts up to the moment at which a skill may be used again, and tells of it once a run.</summary>
public sealed class SkillRecastTimer(float duration)
{
    bool mIsTimeOver;

    public event Action? mEnded;

    public float Time { get; private set; }
    public float Duration { get; private set; } = duration;
    public float Amount => Duration > 0f ? Math.Clamp(Time / Duration, 0f, 1f) : 0f;
    public float InverseAmount => 1f - Amount;
    public bool IsEnd => Time >= Duration;

    public void Init() => (Time, mIsTimeOver) = (0f, false);

    public void AddTime(float add) => Time = Math.Clamp(Time + add, 0f, Duration);

    public void FullTime() => Time = Duration;

    public void InverseTime() => Time = Duration * InverseAmount;

    /// <summary>Keeps the share that has passed.</summary>
    public void SetDuraion(float duration) => (Time, Duration) = (Amount * duration, duration);

    public void Update(float deltaTime)
    {
        AddTime(deltaTime);
        if (!IsEnd || mIsTimeOver) return;
        mIsTimeOver = true;
        mEnded.Call();
    }
}
