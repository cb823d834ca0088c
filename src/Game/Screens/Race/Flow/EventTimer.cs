namespace Velda.Race;

/// <summary>A countdown on the race clock, which its owner advances.</summary>
public sealed class EventTimer : IDisposable
{
    readonly Timer mTimer;

    public EventTimer(float duration, Action? onEnded = null)
    {
        mTimer = Timer.CreateAtDuration(duration);
        mTimer.mEnded += onEnded;
    }

    public bool IsEnd => mTimer.IsEnd;
    public float TimerRate => mTimer.Amount;
    public float InverseTimerRate => mTimer.InverseAmount;
    public float TimerDuration => mTimer.Duration;
    public float TimerElapsed => mTimer.Time;

    public void Update()
    {
        if (RaceTimeManager.Exists) mTimer.Update(RaceTimeManager.Delta);
    }

    public void ReStart() => mTimer.Init();

    public void ReStart(float duration)
    {
        mTimer.Duration = duration;
        mTimer.Init();
    }

    /// <summary>Keeps the share of the way that is done.</summary>
    public void ReSetDuration(float duration) => mTimer.SetDuraion(duration);

    /// <summary>Ignored while the race stands still.</summary>
    public void AddElapsedTime(float seconds)
    {
        if (IsEnd || RaceTimeManager.Delta <= 0f) return;
        mTimer.Time = Math.Clamp(mTimer.Time + seconds, 0f, mTimer.Duration);
        if (IsEnd) End();
    }

    public void SetFrameCountMode(bool flg) => mTimer.IsFrameCount = flg;
    public void End() => mTimer.End();
    public void Dispose() => mTimer.Dispose();
}
