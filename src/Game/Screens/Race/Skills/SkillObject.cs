/*
 * Couples a recast timer with a flag that says whether it runs: use empties the timer, updates
 * fill it, and its end event clears the flag. The button callback hears of progress only through
 * UpdateRecastUI and Empty.
 */
namespace Velda.Race;

/// <summary>One skill of a fighter: ready, refilling, or held empty.</summary>
public sealed class SkillObject
{
    readonly SkillRecastTimer mRecastTimer;
    bool mIsRecast;
    Action<float>? mUpdateRecastCallback;
    Action? mRecastCompletedCallback;

    public SkillObject(ActiveSkillMst mst)
    {
        Mst = mst;
        mRecastTimer = new SkillRecastTimer(mst.SkillRecastTime);
        mRecastTimer.mEnded += RecastTimeEnd;
    }

    public ActiveSkillMst Mst { get; }
    public uint SkillId => Mst.ActiveSkillId;
    public bool CanExecute => !mIsRecast && mRecastTimer.Amount >= 1f;

    /// <param name="updateFunc">Gets what is still to wait: 1 just after use, 0 when ready.</param>
    public void SetUpdateRecastCallback(Action<float>? updateFunc, Action? onCompleted) =>
        (mUpdateRecastCallback, mRecastCompletedCallback) = (updateFunc, onCompleted);

    public void StartRecastTimer() => Empty(isRecast: true);

    public void StopRecastTimer() => Empty(isRecast: false);

    /// <summary>
    /// A refilling skill is ready only after the next UpdateRecastTimer, which raises the end event
    /// and clears mIsRecast; a held one is ready at once.
    /// </summary>
    public void RecoverTime() => mRecastTimer.FullTime();

    public void RecoverTime(float time)
    {
        if (mIsRecast) mRecastTimer.AddTime(time);
    }

    public void UpdateRecastTimer(float deltaTime)
    {
        if (mIsRecast) mRecastTimer.Update(deltaTime);
    }

    public void UpdateRecastUI() => mUpdateRecastCallback?.Invoke(mRecastTimer.InverseAmount);

    void Empty(bool isRecast)
    {
        mIsRecast = isRecast;
        // Also rearms the end event, which the timer raises once a run.
        mRecastTimer.Init();
        // A held skill reports 0, although its timer is empty.
        mUpdateRecastCallback?.Invoke(isRecast ? 1f : 0f);
    }

    void RecastTimeEnd()
    {
        mIsRecast = false;
        mRecastCompletedCallback.Call();
    }
}
