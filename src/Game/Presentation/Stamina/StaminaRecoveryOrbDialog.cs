/*
 * Shows what healing stamina costs in orbs and how many the player holds, then leaves the payment
 * to the caller. Open stores the caller's function and fills the labels before it shows the
 * dialog, and the use button set up in SetUp runs that function.
 */
using Icon = UI.Icon;

namespace Velda;

/// <summary>Asks whether to rest for orbs, where items are no choice.</summary>
public class StaminaRecoveryOrbDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_CloseButton = null!;
    [SceneField] UIButtonEvent m_UseButton = null!;
    [SceneField] Label m_UseButtonLabel = null!;
    [SceneField] Label m_Description = null!;
    [SceneField] Label m_Cost = null!;
    [SceneField] Label m_Hold = null!;
    [SceneField] ItemIconUI m_ItemIcon = null!;

    Action<Action>? m_UseFunc;

    /// <param name="useFunc">Pays, and closes the dialog with the action that it is given.</param>
    public void Open(Action<Action> useFunc)
    {
        m_UseFunc = useFunc;
        Title = SystemTextKey.Stamina_Recovery_Title.ToText();
        m_Description.SetText(SystemTextKey.RecoveryActionPointDialog_Orb_Detail.ToText());
        m_Cost.SetText(SystemTextKey.Quest_RecoveryStamina_OrbCost,
            MngBillingAction.FindMst(BILLING_ACTION_TYPE.HEAL_STAMINA)?.BillingCost ?? 0);
        m_Hold.SetText(MngUserData.GetPlayerTotalBillingPoint);
        m_UseButtonLabel.SetText(SystemTextKey.Quest_StaminaLow_Label_R.ToText());
        m_ItemIcon.SetUI(Icon.Type.BillingPoint, 0, 0, ItemIconUI.Display.None, null);
        Open();
    }

    protected override void SetUp()
    {
        m_CloseButton.OnClick(() => Close());
        // The dialog doesn't close itself here: it hands over its own closing, so it stays open
        // until the caller's function invokes that action.
        m_UseButton.OnClick(() => m_UseFunc!(() => Close()));
    }
}
