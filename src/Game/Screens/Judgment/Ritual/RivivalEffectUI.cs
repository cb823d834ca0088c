/*
 * Plays a ritual in which holding the finger brings a character back. CreateUI sets the starting
 * look, PlayTap waits for the hold and then runs the revival animation, PlayRevivalEffect runs
 * motion, spoken line and caption in turn, and PlayStatusUpEffect opens the dialog of numbers.
 * During the hold, OnHeld lets Progress drive both the opacity of the second background and the
 * number of hearts.
 */
namespace Velda.Judgment;

/// <summary>A plainer ritual, with hearts and a caption. The game plays <see cref="RevivalEffectRootUI"/>.</summary>
public class RivivalEffectUI : RevivalPresentation
{
    [SceneField] SceneNode mBeforeBg = null!;
    [SceneField] Widget mAfterBg = null!;
    [SceneField] SimpleAnimator mTouchAnimator = null!, mRevivalAnimator = null!, mTelopAnimator = null!;
    [SceneField] TouchSkinshipEffectManager mHearts = null!;
    [SceneField] float mTouchEffectInterval = 0.2f, mTouchEffectMinNum = 1f, mTouchEffectMaxNum = 4f;

    /// <summary>From the finger, in units of the interface: where hearts begin, and between which corners they end.</summary>
    [SceneField] Vector2 mTouchEffectOffsetPos, mTouchEffectMoveMinPos, mTouchEffectMoveMaxPos;

    /// <summary>
    /// Clock.RealNow must reach this before OnHeld makes hearts again; the background follows
    /// Progress on every call regardless.
    /// </summary>
    double mNextHearts;

    public override void CreateUI(uint charaId, string motionName, Vector3 offset, Action onCompleted)
    {
        mBeforeBg.SetActive(true);
        mAfterBg.Alpha = 0f;
        base.CreateUI(charaId, motionName, offset, onCompleted);
    }

    public void PlayTap(Action onCompleted)
    {
        mTouchAnimator.PlayStop(onCompleted: null);
        WaitForHold(() => mRevivalAnimator.PlayStop(onCompleted));
    }

    public void PlayRevivalEffect(Action onCompleted) => new SingleTask
    {
        mPuppet2D.SetMotionAfterRevivalMotion,
        ended => SayLine(() => mPuppet2D.SetLipSync(0), ended),
        ended => mTelopAnimator.PlayStopText(string.Format(SystemTextKey.RevivalRitual_0001.ToText(), CharaName), ended),
    }.Play(onCompleted);

    public void PlayStatusUpEffect(CharaDataWithMst before, CharaDataWithMst after, Action onCompleted) =>
        mStatusUpDialogUI.Open(before, after, onCompleted);

    protected override void OnHeld(Vector3 position, bool isFirstTouch)
    {
        if (isFirstTouch) mTouchAnimator.PlayEnd(null);
        mAfterBg.Alpha = Progress;
        if (Clock.RealNow < mNextHearts) return;
        mNextHearts = Clock.RealNow + mTouchEffectInterval;

        var (min, max) = (mTouchEffectMoveMinPos, mTouchEffectMoveMaxPos);
        // The count is a float, so a fraction adds a heart: 2.3 lets i be 0, 1 and 2. With the
        // default numbers the upper bound is 1 at Progress 0 and 2.5 at 0.5.
        var count = RandomUtils.Range(1f, float.Lerp(mTouchEffectMinNum, mTouchEffectMaxNum, Progress));
        for (var i = 0; i < count; i++)
            mHearts.CreateHeartObjPop(i, TOUCH_SKINSHIP_DECISION_TYPE.CRITICAL, TouchSkinshipEffectObject.HeartType.Circle,
                Beside(mTouchEffectOffsetPos), Beside(new(RandomUtils.Range(min.X, max.X), RandomUtils.Range(min.Y, max.Y))), null);

        // The offset is turned into a world vector first, because the finger's position that it is
        // added to is in world space.
        Vector3 Beside(Vector2 offset) => position + mHearts.Transform.ToWorldVector(new(offset, 0f));
    }
}
