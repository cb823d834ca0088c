namespace Velda.Race;

/// <summary>Base of what plays by itself: it decides at intervals, and may rest between. Disabled, it decides nothing.</summary>
public abstract class AutoSystem : CachableSceneComponent
{
    [SceneField] float mUpdateSpanTime = 0.2f;
    [SceneField] float mWaitTime = 1f;

    readonly EventTimer mEventTimer = new(0f);
    float mUntilDecision;
    bool mIsOn;

    public void PlayAutoSystem() => Enabled = true;
    public void PauseAutoSystem() => Enabled = false;

    public virtual void ChangeAuto(bool enable, PlayerCharacter? chara)
    {
        (mIsOn, mUntilDecision) = (enable, mUpdateSpanTime);
        mEventTimer.End();
    }

    protected virtual bool IsWaitTimeUpdate() => true;

    /// <summary>True when it is to rest before it decides again.</summary>
    protected abstract bool UpdateAuto();

    protected override void OnUpdate()
    {
        if (!mIsOn) return;
        if (!mEventTimer.IsEnd)
        {
            if (IsWaitTimeUpdate()) mEventTimer.Update();
            return;
        }
        mUntilDecision -= Clock.Delta;
        if (mUntilDecision > 0f) return;
        mUntilDecision = mUpdateSpanTime;
        if (UpdateAuto()) mEventTimer.ReStart(mWaitTime);
    }
}
