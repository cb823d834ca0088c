namespace Velda.Race;

/// <summary>
/// Takes the one tap that the player has against an enemy's charge: in time it breaks it, too early it misses. All enemies share it.
/// </summary>
public sealed class ChargeBreakSystem : SceneComponent
{
    /// <summary>Where the area that takes the tap lies; always over the course.</summary>
    const int BelowButtons = -5, OverButtons = 50;

    /// <summary>Shows while a tap would succeed.</summary>
    [SceneField] Transform mCargeUITrans = null!;
    [SceneField] BarrageEvent mBarrageEvent = null!;
    Action<bool>? mOnBreakFunc;
    bool mIsChargeBreak;
    bool mIsSuccessMode;

    public static void SetChargeBreakSystem(EnemyCharacter enemy, ChargeBreakSystem system) => enemy.SetChargeBreakCallback(
        () => system.mIsChargeBreak,
        isOpen =>
        {
            if (isOpen) system.StartChargeBreak(enemy.OnChargeBreak);
            else system.EndChargeBreak();
        },
        system.EnableSuccess,
        system.SetVisibleUI);

    public void StartChargeBreak(Action<bool> onBreakFunc)
    {
        if (mIsChargeBreak) return;
        (mIsChargeBreak, mOnBreakFunc) = (true, onBreakFunc);
        SetVisibleUI(true);
    }

    public void EnableSuccess(bool isInTime)
    {
        mIsSuccessMode = isInTime;
        mCargeUITrans.SetActive(isInTime);
        // At the right moment a tap counts wherever it falls: a skill that began now would only be cut off.
        mBarrageEvent.GetComponent<Widget>()!.Depth = isInTime ? OverButtons : BelowButtons;
    }

    /// <summary>For the time of a production.</summary>
    public void SetVisibleUI(bool isVisible)
    {
        if (!mIsChargeBreak) return;
        mBarrageEvent.SetActive(isVisible);
        mCargeUITrans.SetActive(isVisible && mIsSuccessMode);
    }

    public void SuccessBreak()
    {
        var onBreak = mOnBreakFunc;
        mOnBreakFunc = null;
        onBreak?.Invoke(mIsSuccessMode);
    }

    public void EndChargeBreak()
    {
        mBarrageEvent.SetActive(false);
        EnableSuccess(false);
        (mIsChargeBreak, mOnBreakFunc) = (false, null);
    }

    protected override void OnWake()
    {
        mBarrageEvent.OnClickEvent += SuccessBreak;
        EnableSuccess(false);
    }
}
