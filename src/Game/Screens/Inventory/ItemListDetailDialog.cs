/*
 * Shows an item's details and, for items of type TO_PLAYER, takes the player through using one.
 * AskToUse first turns away uses that would bring nothing, namely healing at full stamina or
 * enlarging a box that is at its maximum, and otherwise asks for consent. Use then sends the
 * request, and after success EndUse closes the dialog and calls OnUsed, so that the owner can
 * refresh its list.
 */
namespace Velda;

/// <summary>Explains a thing that the player has, and lets him use it when it is for himself.</summary>
public class ItemListDetailDialog : StandardDialog
{
    [SceneField] ItemIconUI mItemIcon = null!;
    [SceneField] Label mItemName = null!;
    [SceneField] Label mDetailText = null!;
    [SceneField] Label mNumText = null!;

    // For what can be used, else there is only one button, in the middle.
    [SceneField] UIButtonEvent mUseButton = null!;
    [SceneField] UIButtonEvent mCancelButton = null!;
    [SceneField] UIButtonEvent mCloseButton = null!;

    /// <summary>
    /// Set by each Open and read when the use button is tapped, so Open has to come first.
    /// </summary>
    IItemData m_Shown = null!;

    /// <summary>The player has one less now.</summary>
    public Action? OnUsed { get; set; }

    public void Open(IItemData item)
    {
        m_Shown = item;
        mItemIcon.SetUI(item, ItemIconUI.ItemIconDisplay, null);
        mItemName.SetText(item.Name);
        mDetailText.SetText(item.Detail);
        mNumText.SetText(item is ItemDataWithMst { ItemType: ITEM_TYPE.TICKET }
            ? SystemTextKey.Common_TicketNum
            : SystemTextKey.Common_ItemNum, item.Amount);
        // This decides more than the layout: AskToUse casts the shown item to ItemDataWithMst,
        // which holds because the use button is only visible for that type.
        var isUsable = item is ItemDataWithMst { ItemType: ITEM_TYPE.TO_PLAYER };
        mUseButton.SetActive(isUsable);
        mUseButton.SetGrayoutInChildren(item.Amount == 0, isColliderEnable: item.Amount > 0);
        mCancelButton.SetActive(isUsable);
        mCloseButton.SetActive(!isUsable);
        Open();
    }

    protected override void SetUp()
    {
        mCancelButton.OnClick(() => Close());
        mCloseButton.OnClick(() => Close());
        mUseButton.OnClick(AskToUse);
    }

    protected override void DoDestroy() => OnUsed = null;

    void AskToUse()
    {
        var item = (ItemDataWithMst)m_Shown;
        // Only full or overfull stamina is turned away. At 99 of 100 the item can still be used,
        // however much it heals.
        if (item.ItemEffectType == EFFECT_TYPE.HEAL && HeaderFooterManager.Instance.Stamina >= MngUserData.GetPlayerData.stamina_max)
            StaminaMessages.ShowFull(null);
        else if (FindFullBox(item) is { } box) TellBoxIsFull(box);
        else Dialog.Ask(LocalTextKey.Confirm.ToText(), SystemTextKey.Item_Use_Dialog_Message.ToText(item.ItemName), () => Use(item));
    }

    /// <summary>The box that the item would enlarge, if that is as large as it can be.</summary>
    static REWARD_TYPE? FindFullBox(ItemDataWithMst item)
    {
        if (item.ItemEffectType != EFFECT_TYPE.BUFF) return null;
        REWARD_TYPE? box = item.Mst.ItemEffectNum switch
        {
            1 => REWARD_TYPE.CARD,
            2 => REWARD_TYPE.EQUIP,
            _ => null,
        };
        // When the effect number names neither box, both sides are null, and comparing null with
        // >= gives false, so the result is null. A limit of 100 with a maximum of 100 returns the
        // box; 95 of 100 returns null and the use goes ahead.
        return box?.InventoryLimit() >= box?.InventoryMaxLimit() ? box : null;
    }

    static void TellBoxIsFull(REWARD_TYPE box)
    {
        var name = (box == REWARD_TYPE.EQUIP
            ? SystemTextKey.ItemShop_Dialog_InventoryExtendLimit_Type_Equip
            : SystemTextKey.ItemShop_Dialog_InventoryExtendLimit_Type_Spirit).ToText();
        Dialog.Tell(SystemTextKey.ItemShop_Dialog_InventoryExtendLimit_Title.ToText(name),
            SystemTextKey.ItemShop_Dialog_InventoryExtendLimit_Message_Error_NoMore.ToText(name));
    }

    void Use(ItemDataWithMst item)
    {
        // Read before the request goes out, because the player's data may have changed by the time
        // the answer is handled.
        var (stamina, most) = (HeaderFooterManager.Instance.Stamina, MngUserData.GetPlayerData.stamina_max);
        MngInventoryData.SendUseItem(item.ItemUniqueId, 1, answer => Dialog.ResultCodeDialog(answer.ResultCode, () =>
        {
            if (item.ItemEffectType == EFFECT_TYPE.HEAL)
            {
                // The stamina message is handed EndUse to call. The other branch opens its message
                // and runs EndUse right away, without waiting for the player to close it.
                StaminaMessages.ShowRecovered(stamina, most, EndUse, null);
                return;
            }
            var message = SystemTextKey.Item_Use_Dialog_Confirm_Message.ToText(item.ItemName);
            Dialog.CreateDialog(LocalTextKey.Confirm.ToText(), message, LocalTextKey.Ok.ToText(), null, null, null, isFade: true)?.Open();
            EndUse();
        }, null));
    }

    void EndUse()
    {
        Close();
        OnUsed.Call();
    }
}
