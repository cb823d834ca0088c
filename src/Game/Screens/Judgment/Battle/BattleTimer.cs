namespace Velda.Judgment;

/// <summary>Counts the time of the duel down. Without a time there is no limit.</summary>
public sealed class BattleTimer : CachableSceneComponent
{
    /// <summary>Gets the seconds that are left, every few frames.</summary>
    public Action<float>? mUpdateFrame;
    public Action? mEnded;

    [SceneField] int mSampleFrame = 5;
    Timer? mTimer;
    bool mIsPause;

    public float RemainingTime => mTimer == null ? 0f : mTimer.Duration - mTimer.Time;

    /// <summary>It stands still until it is resumed.</summary>
    public void Init(ConfigKey seconds)
    {
        if (mTimer != null) return;
        (mTimer, mIsPause) = (Timer.Create(), true);
        mTimer.mEnded += () => mEnded.Call();
        Set(seconds);
    }

    public void Set(ConfigKey seconds) => (mTimer!.Time, mTimer.Duration) = (0f, seconds.ToFloatOrDefault(0f));
    public void Pause() => mIsPause = true;
    public void Resume() => mIsPause = false;

    protected override void OnUpdate()
    {
        if (mIsPause || mTimer is not { IsEnd: false }) return;
        mTimer.Update();
        if (!mTimer.IsEnd && Clock.Frame % mSampleFrame == 0) mUpdateFrame?.Invoke(RemainingTime);
    }
}
