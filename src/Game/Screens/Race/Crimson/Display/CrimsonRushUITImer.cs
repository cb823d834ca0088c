/*
 * Shows the time handed to SetTime; it does not count by itself. SetTimeMax must come first,
 * because the shown time is held between 0 and mTimeMax. Begin and End fade the panel through one
 * tween, whose callback reads IsDisplay to know the direction.
 */
namespace CrimsonRush;

/// <summary>The rush's clock: seconds and hundredths beside a moon that darkens. It throbs towards the end.</summary>
public sealed class CrimsonRushUITImer : CachableSceneComponent
{
    const string NORMAL_ANIM_NAME = "Countdown_Timer_01", HURRY_ANIM_NAME = "Countdown_Timer_00";
    const float LeastFill = 0.005f;

    [SceneField] TweenBehaviour mTween = null!;
    [SceneField] Animator mAnimator = null!;
    [SceneField] SpriteWidget mTimerIcon = null!;
    [SceneField] Label mTimerLabel = null!;
    [SceneField] Panel mPanel = null!;
    [SceneField] float mOffsetY, mChangeAnimTime = 3f;

    float mOrgPositionY, mTimeMax;
    bool mIsHurry;

    public float Time { get; private set; }
    public bool IsDisplay { get; private set; }

    public void SetTimeMax(float time) => mTimeMax = time;
    public void Begin() => Display(true);
    public void End() => Display(false);

    public void SetTime(float time)
    {
        var shown = Math.Clamp(Time = time, 0f, mTimeMax);
        // With a maximum of 30 seconds and 7.5 left, the moon is 0.75 dark and the label reads
        // 07:50. A maximum of 0 counts as all gone.
        var gone = mTimeMax > 0f ? 1f - shown / mTimeMax : 1f;
        mTimerIcon.FillAmount = gone > LeastFill ? gone : 0f;
        mTimerLabel.Text = $"{(int)shown:D2}:{(int)(shown % 1f * 100f):D2}";
        var isHurry = shown <= mChangeAnimTime;
        // The animation is changed only at the crossing, or it would be started anew with each
        // call.
        if (isHurry == mIsHurry) return;
        mIsHurry = isHurry;
        mAnimator.Play(mIsHurry ? HURRY_ANIM_NAME : NORMAL_ANIM_NAME);
    }

    protected override void OnWake()
    {
        mOrgPositionY = Transform.LocalPosition.Y;
        mTween.mOnUpdate = rate =>
        {
            mPanel.Alpha = IsDisplay ? rate : 1f - rate;
            this.SetLocalPositionY(mOrgPositionY + mPanel.Alpha * mOffsetY);
        };
    }

    void Display(bool isShown)
    {
        if (isShown == IsDisplay) return;
        IsDisplay = isShown;
        mTween.Play();
    }
}
