/*
 * Announces friendship skills with a small fixed stock of balloons. The manager creates them on
 * waking, and its Play hands the text to the first idle one. A balloon is busy as long as its node
 * is active, and it frees itself when its tween completes or Stop is called.
 */
namespace Velda;

/// <summary>The name of a new friendship skill, which appears, rises and fades.</summary>
public class FormationShiftSkillBalloon : SceneComponent
{
    [SceneField] Widget mBase = null!;
    [SceneField] Label mText = null!;

    /// <summary>Runs from 0 to 1.</summary>
    [SceneField] TweenBehaviour mTween = null!;
    [SceneField] float mTranslateY;
    [SceneField] float mFadeInVal = 0.2f;
    [SceneField] float mFadeOutVal = 0.8f;
    Vector3 mStartPosition;

    public bool IsExec => Node.ActiveSelf;

    public void Play(Vector3 position, string text, float delayTimeSec)
    {
        Node.SetActive(true);
        mText.SetText(text);
        Transform.Position = position;
        // The place is given in the world but the rise is added in local space, so the start is
        // read back after setting it.
        mStartPosition = Transform.LocalPosition;
        // Puts the balloon at its start with alpha 0, so it stays unseen during the delay.
        UpdateAnimation(0f);
        (mTween.mOnUpdate, mTween.mOnCompleted) = (UpdateAnimation, Stop);
        mTween.SetDelay(delayTimeSec);
        mTween.Play();
    }

    public void Stop()
    {
        mTween.Stop();
        Node.SetActive(false);
    }

    void UpdateAnimation(float value)
    {
        // The lowest of full, fade-in and fade-out wins. With the defaults, 0.1 gives 0.1 / 0.2 =
        // 0.5, the middle gives 1, and 0.9 gives 0.1 / 0.2 = 0.5 again.
        mBase.Alpha = MathF.Min(1f, MathF.Min(value / mFadeInVal, (1f - value) / (1f - mFadeOutVal)));
        Transform.LocalPosition = mStartPosition + mTranslateY * value * Vector3.UnitY;
    }
}

/// <summary>A few balloons. When all are in the air, there is no further one.</summary>
public class FormationShiftSkillBalloonMgr : SceneComponent
{
    [SceneField] FormationShiftSkillBalloon mBallonItem = null!;
    [SceneField] int ItemNum;
    FormationShiftSkillBalloon[] mItems = [];

    public void Play(Vector3 position, string text, float delayTimeSec) =>
        Array.Find(mItems, static balloon => !balloon.IsExec)?.Play(position, text, delayTimeSec);

    public void Stop() => Array.ForEach(mItems, static balloon => balloon.Stop());

    protected override void OnWake() => mItems = [.. Enumerable.Range(0, ItemNum).Select(_ => Instantiate(mBallonItem, Transform))];
}
