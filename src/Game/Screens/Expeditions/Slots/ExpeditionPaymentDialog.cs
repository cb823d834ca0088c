/*
 * Fills the payment question for opening a slot or for ending an expedition at once. Both entry
 * points start with SetOrb, which finds the price, fills the orb labels and locks the OK button if
 * the player cannot pay, and they end in Watch. Given a slot, the base class rewrites the comment
 * as the countdown moves and closes the dialog at its end; given null, the comment stays as
 * written.
 */
using Common;

namespace Velda;

/// <summary>A plainer question before orbs are paid for a slot or an early return. Who has too few cannot agree.</summary>
public class ExpeditionPaymentDialog : ExpeditionTimedDialog
{
    [SceneField] Label mCaution = null!;
    [SceneField] Label mUseOrb = null!;
    [SceneField] Label mOwnOrb = null!;
    [SceneField] string mUseOrbFormat = "{0}";
    [SceneField] string mOwnOrbFormat = "{0}";

    /// <summary>
    /// Set by SetOrb before the texts are made, because the info text and each countdown text carry
    /// it.
    /// </summary>
    uint m_price;

    public void InitAddExpedition(ExpeditionSlotUIData uiData)
    {
        SetOrb(BILLING_ACTION_TYPE.ADD_EXPEDITION);
        Title = SystemTextKey.Expedition_Dialog_Open_Title.ToText();
        mCaution.SetText(SystemTextKey.Expedition_Dialog_Open_Confirm);
        mComment.SetText(SystemTextKey.Expedition_Dialog_Open_Info, uiData.mReleaseRank, m_price, uiData.mPosition);
        Watch(null);
    }

    public void InitForceComplete(ExpeditionSlotUIData uiData)
    {
        SetOrb(BILLING_ACTION_TYPE.FORCE_EXPEDITION);
        Title = SystemTextKey.Expedition_Dialog_CompleteNow_Title.ToText();
        mCaution.SetEmpty();
        Watch(uiData);
    }

    protected override string RemainTimeText(ExpeditionCountdown countdown) =>
        countdown.ToText(
            SystemTextKey.Expedition_Dialog_CompleteNow_Confirm_mm, SystemTextKey.Expedition_Dialog_CompleteNow_Confirm_hhmm, m_price);

    void SetOrb(BILLING_ACTION_TYPE action)
    {
        // No row for the action gives a price of 0.
        m_price = MngBillingAction.FindMst(action)?.BillingCost ?? 0;
        mUseOrb.SetText(mUseOrbFormat, m_price);
        mOwnOrb.SetText(mOwnOrbFormat, MngUserData.GetPlayerTotalBillingPoint);
        var canPay = MngBillingAction.CanUseBillingPoint(action);
        mOKButton.SetGrayoutInChildren(!canPay, isColliderEnable: canPay);
    }
}
