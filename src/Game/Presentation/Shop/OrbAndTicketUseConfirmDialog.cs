using Common;
using Icon = UI.Icon;

namespace Velda;

/// <summary>Asks before orbs or a ticket are spent, and shows what will be left. Who has too little is led to the shop for orbs.</summary>
public class OrbAndTicketUseConfirmDialog : StandardDialog
{
    public enum ITEM_TYPE
    {
        None = -1,
        Orb = 0,
        Ticket = 1,
    }

    [SceneField] UIButtonEvent mDecideButton = null!;
    [SceneField] UIButtonEvent mCancelButton = null!;
    [SceneField] Label mComment = null!;
    [SceneField] Label mBeforeAmount = null!;
    [SceneField] Label mAfterAmount = null!;
    [SceneField] ItemIconUI mIcon = null!;
    bool mIsEnough;

    /// <summary>Does what the player pays for, when the dialog has closed. Not called when he has too little.</summary>
    public Action? OnDecide { get; set; }

    /// <summary>For stamina, challenges of a tower, and touches. Nothing opens for anything else.</summary>
    public void Open(BILLING_ACTION_TYPE actionType)
    {
        if (MngBillingAction.FindMst(actionType) is not { } row) return;
        switch (actionType)
        {
            case BILLING_ACTION_TYPE.HEAL_STAMINA:
                Open(SystemTextKey.Stamina_Recovery_Title.ToText(), SystemTextKey.Stamina_Recovery_Message_Orb.ToText(row.BillingCost), Orbs(row.BillingCost));
                break;
            case BILLING_ACTION_TYPE.ADD_TOWER_COUNT:
                Open(SystemTextKey.TowerEvent_AddTowerCountDialog_Title.ToText(),
                    SystemTextKey.TowerEvent_AddTowerCountDialog_Comment.ToText(row.BillingCost), Orbs(row.BillingCost));
                break;
            case BILLING_ACTION_TYPE.TOUCH_SKINSHIP when MngBillingAction.CanUseItem(actionType):
                Open(SystemTextKey.TouchSkinship_DialogNoCountTitle.ToText(),
                    SystemTextKey.TouchSkinship_DialogTicketConfirm.ToText(row.ItemCost), Tickets(row.ItemId, row.ItemCost));
                break;
            case BILLING_ACTION_TYPE.TOUCH_SKINSHIP:
                Open(SystemTextKey.TouchSkinship_DialogNoCountTitle.ToText(),
                    SystemTextKey.TouchSkinship_DialogNoCount.ToText(row.BillingCost), Orbs(row.BillingCost));
                break;
        }
    }

    /// <summary>For a draw, which costs one ticket or as many orbs as the gacha says.</summary>
    public void Open(uint gachaId, ITEM_TYPE itemType)
    {
        var gacha = GachaMstTable.Require(gachaId);
        var isTicket = itemType == ITEM_TYPE.Ticket;
        var price = isTicket ? Tickets(gacha.TicketItemId, 1) : Orbs(gacha.Cost);
        var (currency, unit) = isTicket
            ? (ItemMstTable.Require(gacha.TicketItemId).ItemName, SystemTextKey.Common_TicketNum.ToText(""))
            : (CONSUMPTION_TYPE.BILLING_POINT.ToName(), CONSUMPTION_TYPE.BILLING_POINT.ToUnit());
        Open(gacha.GachaName, SystemTextKey.Gacha_ConfirmDialog_Message.ToText(currency, price.Cost, unit, gacha.GachaName), price);
    }

    protected override void SetUp()
    {
        mDecideButton.OnClick(OnPushDecideButton);
        mCancelButton.OnClick(() => Close());
    }

    protected override void DoDestroy() => OnDecide = null;

    void Open(string title, string comment, Price price)
    {
        Title = title;
        mComment.SetText(comment);
        mIsEnough = price.Held >= price.Cost;
        mBeforeAmount.SetText(price.Held);
        mAfterAmount.SetText(SystemTextKey.Color_Minus, mIsEnough ? price.Held - price.Cost : 0);
        mIcon.SetUI(price.Icon, price.IconId, 0, ItemIconUI.Display.None, null);
        Open();
    }

    void OnPushDecideButton() =>
        Close(mIsEnough ? OnDecide : static () => Dialog.CreateNoBillingDialog(null, BillingDialogManager.Open, isFade: true)?.Open());

    static Price Orbs(uint cost) => new(cost, MngUserData.GetPlayerTotalBillingPoint, Icon.Type.BillingPoint, 0);

    static Price Tickets(uint itemId, uint cost) => new(cost, MngInventoryData.FindItemData(itemId)?.Amount ?? 0, Icon.Type.Item, itemId);

    readonly record struct Price(uint Cost, uint Held, Icon.Type Icon, uint IconId);
}
