/*
 * Fills one row of the rest dialog, either with a healing item or with orbs. SetItem and SetOrbs
 * both write the labels through Show, set the icon, switch the button and store what a tap does,
 * so a row can be filled again whenever the player's data changes.
 */
using Icon = UI.Icon;

namespace Velda;

/// <summary>A way to rest, with what the player has of it.</summary>
public class StaminaRecoveryDialogItem : SceneComponent
{
    [SceneField] Label m_NameLabel = null!;
    [SceneField] Label m_DetailLabel = null!;
    [SceneField] Label m_HoldCountLabel = null!;
    [SceneField] ItemIconUI m_ItemIcon = null!;
    [SceneField] UIButtonEvent m_Button = null!;

    Action? m_onClick;

    /// <summary>
    /// Reads the field at the time of the tap, so refilling the row replaces the action and adds no
    /// second handler.
    /// </summary>
    protected override void OnWake() => m_Button.OnClick(() => m_onClick.Call());

    /// <summary>Gray when the player has none.</summary>
    public void SetItem(ItemMst item, Action<ItemDataWithMst> onClick)
    {
        var held = MngInventoryData.FindItemData(item.ItemId);
        Show(item.ItemName, item.ItemDetail, held?.Amount ?? 0);
        m_ItemIcon.SetUI(item, 0, ItemIconUI.ItemIconDisplay, null);
        SetEnabled(held is { Amount: > 0 });
        // Here held is null when the player doesn't have the item; the action counts on the button
        // being disabled then.
        m_onClick = () => onClick(held!);
    }

    /// <summary>Whether there are enough is the next dialog's question.</summary>
    public void SetOrbs(Action onClick)
    {
        var way = MngBillingAction.FindMst(BILLING_ACTION_TYPE.HEAL_STAMINA);
        Show(SystemTextKey.Common_BillingPoint.ToText() + SystemTextKey.Common_ItemNum.ToText(way?.BillingCost ?? 0),
            SystemTextKey.RecoveryActionPointDialog_Orb_Detail.ToText(), MngUserData.GetPlayerTotalBillingPoint);
        m_ItemIcon.SetUI(Icon.Type.BillingPoint, 0, 0, ItemIconUI.Display.None, null);
        // Depends only on whether the billing row exists; without one the name shows a cost of 0.
        SetEnabled(way != null);
        m_onClick = onClick;
    }

    void Show(string name, string detail, uint held)
    {
        m_NameLabel.SetText(name);
        m_DetailLabel.SetText(detail);
        m_HoldCountLabel.SetText(SystemTextKey.Common_ItemNum, held);
    }

    void SetEnabled(bool isEnabled) => m_Button.SetGrayoutInChildren(!isEnabled, isEnabled);
}
