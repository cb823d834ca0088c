/*
 * Moves two fill bars towards a target share of health. SetGauge compares the new share with the
 * last target and starts a trail or a rise, or without animation sets both bars at once; OnUpdate
 * then steps whichever runs. A trail and a rise do not run together, and the speed they share goes
 * back to zero when either ends. The emptied and filled callbacks come last, after the flags are
 * cleared, so a handler can start the next animation from them.
 */
namespace Velda.Race;

/// <summary>A bar of health. A loss shows at once, and a second bar behind it trails after; a gain rises.</summary>
public sealed class HpGaugeUI : CachableSceneComponent
{
    [SceneField] SpriteWidget? mIconUI;
    [SceneField] SpriteWidget mCurrentGaugeUI = null!;
    [SceneField] SpriteWidget mReduceGaugeUI = null!;
    /// <summary>
    /// Frames from one step to the next. It divides the frame number, so it must not be 0.
    /// </summary>
    [SceneField] int mSampleFrameCount = 2;

    /// <summary>Shares of the bar, each step.</summary>
    [SceneField] float mAcceleration = 0.002f;
    float mTargetAmount = 1f;
    float mVelocity;

    /// <summary>Gets the share at which the trail came to rest.</summary>
    public Action<float>? OnEndReduce { get; set; }
    public Action<float>? OnEndGain { get; set; }
    public Action? OnGaugeEmptied { get; set; }
    public Action? OnGaugeFilled { get; set; }
    public bool IsReduce { get; private set; }
    public bool IsGain { get; private set; }
    public SpriteWidget CurrentGauge { get => mCurrentGaugeUI; set => mCurrentGaugeUI = value; }
    public float CurrentAmount { get => mCurrentGaugeUI.FillAmount; set => mCurrentGaugeUI.FillAmount = value; }
    public float ReduceAmount { get => mReduceGaugeUI.FillAmount; set => mReduceGaugeUI.FillAmount = value; }

    /// <summary>
    /// Zero health gives 0 before any division, so 0 of 0 does not become NaN.
    /// </summary>
    public void SetGauge(int current, int max, bool isAnimated) => SetGauge(current == 0 ? 0f : (float)current / max, isAnimated);

    public void SetGauge(float amount, bool isAnimated)
    {
        if (isAnimated && amount == mTargetAmount) return;
        var isLoss = isAnimated && amount < mTargetAmount;
        var isRise = isAnimated && !isLoss;
        // A move that the new one does not continue is closed first, while mTargetAmount still
        // holds the old target that its callback reports. A loss on top of a loss keeps its speed.
        if (IsGain && !isRise) StopGain();
        if (IsReduce && !isLoss) StopReduce();

        (mTargetAmount, IsReduce, IsGain) = (amount, isLoss, isRise);
        if (isLoss) CurrentAmount = amount;
        else if (!isRise) SetGaugeAmountCurrentAndReduce(amount);
    }

    public void SetGaugeAmountCurrentAndReduce(float amount) => CurrentAmount = ReduceAmount = amount;

    public void SetGaugeSpriteName(string spriteName) => mCurrentGaugeUI.SetSpriteName(spriteName);

    public void SetAttributeIcon(ATTRIBUTE_TYPE attribute, WEAPON_TYPE weapon = WEAPON_TYPE.NONE) =>
        mIconUI.SetSpriteName(attribute.ToWeaponMarkSpriteName(weapon));

    public void SetJudgmentIcon() => SetAttributeIcon(ATTRIBUTE_TYPE.LIGHT);

    public void StopReduce()
    {
        (mVelocity, ReduceAmount, IsReduce) = (0f, mTargetAmount, false);
        OnEndReduce?.Invoke(mTargetAmount);
    }

    public void StopGain()
    {
        (mVelocity, ReduceAmount, IsGain) = (0f, mTargetAmount, false);
        OnEndGain?.Invoke(mTargetAmount);
    }

    public void UpdateGauge()
    {
        if (IsReduce) Trail();
        else if (IsGain) Rise();
    }

    protected override void OnUpdate()
    {
        if (Clock.Frame % mSampleFrameCount == 0) UpdateGauge();
    }

    void Trail()
    {
        if (ReduceAmount > mTargetAmount)
        {
            // The speed grows with each step: at 0.002 the trail falls by 0.002, 0.004, 0.006 and
            // so on, so a loss of 0.2 takes 14 steps.
            ReduceAmount = Math.Max(ReduceAmount - (mVelocity += mAcceleration), mTargetAmount);
            return;
        }
        StopReduce();
        if (mTargetAmount <= 0f) OnGaugeEmptied.Call();
    }

    void Rise()
    {
        // A target above 1 counts as reached once the bar is full.
        if (CurrentAmount < Math.Min(mTargetAmount, 1f))
        {
            SetGaugeAmountCurrentAndReduce(Math.Min(CurrentAmount + (mVelocity += mAcceleration), mTargetAmount));
            return;
        }
        StopGain();
        if (mTargetAmount >= 1f) OnGaugeFilled.Call();
    }
}
