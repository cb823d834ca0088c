/*
 * Offers the player a way to continue a lost judgment, priced in an item or in billing points. The
 * owner sets the callbacks before opening a dialog, and the subclass fills in the price as it
 * opens. The yes button only raises a flag and closes. ClosedEvent then chooses between the
 * subclass's OnAgreed and mOnCancel, so the outcome follows the close and not the tap.
 */
namespace Velda.Judgment;

/// <summary>Base of the offers to fight on. However it closes, the player has either agreed or declined.</summary>
public abstract class ContinueDialogUI : StandardDialog
{
    protected const BILLING_ACTION_TYPE Paid = BILLING_ACTION_TYPE.CONTINUE_JUDGMENT;

    public Action? mOnCancel;

    [SceneField] protected UIButtonEvent mYesButton = null!, mCancelButton = null!;
    [SceneField] protected Label m_descriptionUI = null!;
    [SceneField] RewardIcon mItemIcon = null!;
    [SceneField] Label mHaveCountUI = null!, mResultCountUI = null!;

    bool mIsAgreed;

    protected abstract Action? OnAgreed { get; }

    protected void ShowPrice(REWARD_TYPE type, uint id, uint cost, uint held)
    {
        mItemIcon.SetIcon(type, id, cost, null, null, null);
        mHaveCountUI.SetText(held);
        // Both numbers are unsigned, so the cost is capped at what is held: 0 held against a cost
        // of 1 shows 0, where a bare subtraction would wrap round to 4294967295.
        mResultCountUI.SetText(held - Math.Min(cost, held));
    }

    protected override void SetUp()
    {
        mCancelButton.OnClick(() => Close());
        mYesButton.OnClick(() =>
        {
            mIsAgreed = true;
            Close();
        });
    }

    protected override void ClosedEvent()
    {
        var outcome = mIsAgreed ? OnAgreed : mOnCancel;
        // Cleared before the callback runs, because a dialog opened again with the flag still up
        // would take a later decline for a yes.
        mIsAgreed = false;
        outcome.Call();
    }
}

/// <summary>Offers to fight on for a feather.</summary>
public sealed class ContinueItemDialogUI : ContinueDialogUI
{
    public Action? mOnUsed;

    protected override Action? OnAgreed => mOnUsed;

    public void Open(ItemDataWithMst? held)
    {
        Open();
        var price = MngBillingAction.FindMst(Paid)!;
        m_descriptionUI.SetText(SystemTextKey.JudgmentItemContinue_0001);
        // No item data counts as none held.
        ShowPrice(REWARD_TYPE.ITEM, price.ItemId, price.ItemCost, held?.Amount ?? 0);
        // The lesson's feather cannot be declined.
        var isLesson = SUB_TUTORIAL_ID.JUDGMENT.IsDoing();
        mCancelButton.SetGrayoutInChildren(isLesson, isColliderEnable: !isLesson);
    }

    public void SetDialogBackKey(bool enable) => CannotCloseByAndroidBackKey = !enable;
}

/// <summary>Offers to fight on for orbs.</summary>
public sealed class ContinueBillingDialogUI : ContinueDialogUI
{
    public Action? mOnBuy;

    protected override Action? OnAgreed => mOnBuy;

    protected override void OpenEvent()
    {
        var (cost, canBuy) = ((uint)(MngBillingAction.FindMst(Paid)?.BillingCost ?? 0), MngBillingAction.CanUseBillingPoint(Paid));
        m_descriptionUI.SetText(SystemTextKey.JudgmentOrbContinue_0002, cost);
        ShowPrice(REWARD_TYPE.BILLING_POINT, 0, cost, MngUserData.GetPlayerTotalBillingPoint);
        mYesButton.SetGrayoutInChildren(!canBuy, isColliderEnable: canBuy);
    }
}
