/*
 * Answers whether a priced action can be paid for, and sends the requests that pay for it. Prices
 * come from BillingActionMstTable through FindMst; the checks compare them with the inventory and
 * with the balance in MngUserData. Stamina, tower counts, card and equipment space and expeditions
 * go through Buy as shop purchases, while continues and touching have requests of their own. The
 * caller hears the outcome as a RESULT_CODE.
 */
namespace Common;

/// <summary>What the player can do for orbs, or for an item in their place. The design table tells the prices.</summary>
public static class MngBillingAction
{
    /// <summary>
    /// The first row of the type wins; null means that the design table has no price for it.
    /// </summary>
    public static BillingActionMst? FindMst(BILLING_ACTION_TYPE type) =>
        BillingActionMstTable.FirstOrDefault(row => row.BillingActionType == type);

    /// <summary>
    /// False without a row, with an item id of 0, or when the player holds no such item. With an
    /// ItemCost of 3, holding 3 is enough and holding 2 isn't.
    /// </summary>
    public static bool CanUseItem(BILLING_ACTION_TYPE type) =>
        FindMst(type) is { ItemId: not 0 } row && MngInventoryData.FindItemData(row.ItemId) is { } item && item.Amount >= row.ItemCost;

    /// <summary>
    /// A BillingCost of 0 means that orbs can't pay for the action, not that it is free.
    /// </summary>
    public static bool CanUseBillingPoint(BILLING_ACTION_TYPE type) =>
        FindMst(type) is { BillingCost: not 0 } row && MngUserData.GetPlayerTotalBillingPoint >= row.BillingCost;

    public static void SendSetRaceContinue(Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_set_race_continue_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_set_race_continue((int)FORCE_FLAG.BILLING_POINT);

    /// <summary>
    /// Here the caller chooses the means of payment, whereas the race continue is always paid in
    /// orbs.
    /// </summary>
    public static void SendSetJudgmentContinue(FORCE_FLAG forceFlg, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_set_judgment_continue_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_set_judgment_continue((int)forceFlg);

    /// <summary>
    /// An item is spent before orbs: orbs are named only if CanUseItem fails.
    /// </summary>
    public static void SendStartTouchSkinShip(uint charaId, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_start_touch_skinship_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_start_touch_skinship(
            charaId, (int)(CanUseItem(BILLING_ACTION_TYPE.TOUCH_SKINSHIP) ? FORCE_FLAG.ITEM : FORCE_FLAG.BILLING_POINT));

    public static void SendStaminaHeal(Action<RESULT_CODE>? onCompleted) => Buy(BILLING_ACTION_TYPE.HEAL_STAMINA, 1, onCompleted);

    public static void SendTowerEventCountHeal(Action<RESULT_CODE>? onCompleted) =>
        Buy(BILLING_ACTION_TYPE.ADD_TOWER_COUNT, 1, onCompleted);

    public static void SendCardExtension(uint num, Action<RESULT_CODE>? onCompleted) =>
        Buy(BILLING_ACTION_TYPE.ADD_INVENTORY_CARD, num, onCompleted);

    public static void SendEquipExtension(uint num, Action<RESULT_CODE>? onCompleted) =>
        Buy(BILLING_ACTION_TYPE.ADD_INVENTORY_EQUIP, num, onCompleted);

    public static void SendAddExpedition(uint num, Action<RESULT_CODE>? onCompleted) =>
        Buy(BILLING_ACTION_TYPE.ADD_EXPEDITION, num, onCompleted);

    static void Buy(BILLING_ACTION_TYPE type, uint amount, Action<RESULT_CODE>? onCompleted)
    {
        // Without a price row there is no lineup id to buy. The callback then runs before Buy
        // returns, and nothing is sent.
        if (FindMst(type) is not { } row)
        {
            Log.Warning($"Nothing is on sale for {type}.");
            onCompleted.Call(RESULT_CODE.ERROR_GENERIC);
            return;
        }
        Protocol.ClientProtocol
            .Recv_shop_buy_none_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
            .send_shop_buy_none(row.ShopLineupId, amount);
    }
}
