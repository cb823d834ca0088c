namespace Velda.Judgment;

/// <summary>What every form of the ritual has: the sleeping slayer, the hold that wakes them, and their first words.</summary>
public abstract class RevivalPresentation : SceneComponent
{
    [SceneField] protected Puppet2DRootUI mPuppet2D = null!;
    [SceneField] protected MessageUI mMessageUI = null!;
    [SceneField] protected StatusUpDialogUI mStatusUpDialogUI = null!;

    [SceneField] int mTextId;

    /// <summary>Seconds of holding, all holds together.</summary>
    [SceneField] float mTouchEndTime = 3f;

    int mTouchFrameCount, mTouchEndFrameCount;
    uint mCharaId;

    protected float Progress => Math.Min(1f, (float)mTouchFrameCount / mTouchEndFrameCount);

    public virtual void CreateUI(uint charaId, string motionName, Vector3 offset, Action onCompleted)
    {
        mCharaId = charaId;
        mMessageUI.SetActive(false);
        mPuppet2D.CreateUI(charaId, offset.AsVector2(), () => RoutineUtils.CallWaitForTwoFrame(() =>
        {
            if (this == null) return;
            mPuppet2D.SetMotionBreforeRevivalMotion(motionName);
            onCompleted();
        }));
    }

    protected string CharaName => CharaMstTable.Require(mCharaId).CharaName;

    /// <summary>A frame in which the mouth is held, with the finger's place in the world.</summary>
    protected abstract void OnHeld(Vector3 position, bool isFirstTouch);

    protected void WaitForHold(Action onHeldEnough)
    {
        var rate = Clock.TargetFrameRate > 0 ? Clock.TargetFrameRate : SaveDataManager.GetTargetFrameRate(isDefault: true);
        mTouchEndFrameCount = Math.Max(1, (int)(mTouchEndTime * rate));
        mPuppet2D.mTap = Count;
        mPuppet2D.mLongPress = position =>
        {
            Count(position);
            if (mTouchFrameCount < mTouchEndFrameCount) return;
            mPuppet2D.StopTap();
            onHeldEnough();
        };
        mPuppet2D.PlayTap();

        void Count(Vector3 position) => OnHeld(position, isFirstTouch: ++mTouchFrameCount == 1);
    }

    /// <returns>The line; none for a slayer who has none, whose step is over at once.</returns>
    protected JudgmentTextMst? SayLine(Action? onTyped, Action onReleased)
    {
        if (JudgmentTextMstTable.FirstOrDefault(row => row.CharaId == mCharaId && row.TextId == mTextId) is not { } line)
        {
            onReleased();
            return null;
        }
        mPuppet2D.SetLipSync(line.Text.Length);
        mMessageUI.SetActive(true);
        mMessageUI.SetSlayerText(line, onTyped);
        mMessageUI.mReleased = () =>
        {
            mPuppet2D.SetLipSync(0);
            mMessageUI.SetActive(false);
            onReleased();
        };
        return line;
    }
}
