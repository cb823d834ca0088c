/*
 * Builds a payment question for several purposes and hands the player's consent to OnDecide. Each
 * public Open turns its purpose into a title, a question and a Price, then calls the private Open,
 * which picks the layout, compares what is held with the cost and shows the window. The decide
 * button acts on that comparison once the window closes. Ending an expedition early also sets
 * m_countdown, with which DoUpdate keeps the question current and closes the window when time is
 * up; ClosedEvent drops it again.
 */
using Common;
using Icon = UI.Icon;

namespace Velda;

/// <summary>Asks before orbs or a ticket are spent, and shows what will be left. Who has too little is led to the shop for orbs.</summary>
public class OrbAndTicketUseConfirmDialog : StandardDialog
{
    /// <summary>
    /// Inside this class the name hides the ITEM_TYPE that other classes use. Open tests for Ticket
    /// only, so None is paid in orbs.
    /// </summary>
    public enum ITEM_TYPE
    {
        None = -1,
        Orb = 0,
        Ticket = 1,
    }

    /// <summary>Where things stand in a window of one size.</summary>
    public class DialogAdjust
    {
        /// <summary>
        /// The private Open searches by this value, so mDialogAdjust needs a layout for true and
        /// one for false.
        /// </summary>
        [SceneField] public bool IsLarge;
        [SceneField] public int BgHeight;
        [SceneField] public int CommentHeight;
        [SceneField] public float ItemPosY;
        [SceneField] public float AmountPosY;
    }

    [SceneField] UIButtonEvent mDecideButton = null!;
    [SceneField] UIButtonEvent mCancelButton = null!;
    [SceneField] Label mComment = null!;
    [SceneField] Label mBeforeAmount = null!;
    [SceneField] Label mAfterAmount = null!;
    [SceneField] ItemIconUI mIcon = null!;
    [SceneField] Widget mBg = null!;
    [SceneField] Transform mAmounts = null!;
    [SceneField] DialogAdjust[] mDialogAdjust = [];
    /// <summary>
    /// Worked out when the window opens and not refreshed while it stands open.
    /// </summary>
    bool mIsEnough;
    /// <summary>Of the expedition that is to be ended.</summary>
    ExpeditionCountdown? m_countdown;

    /// <summary>Does what the player pays for, when the dialog has closed. Not called when he has too little.</summary>
    public Action? OnDecide { get; set; }

    /// <summary>For stamina, challenges of a tower, and touches. Nothing opens for anything else.</summary>
    public void Open(BILLING_ACTION_TYPE actionType)
    {
        // An action without a row has no price, so nothing opens.
        if (MngBillingAction.FindMst(actionType) is not { } row) return;
        switch (actionType)
        {
            case BILLING_ACTION_TYPE.HEAL_STAMINA:
                Open(SystemTextKey.Stamina_Recovery_Title.ToText(),
                    SystemTextKey.Stamina_Recovery_Message_Orb.ToText(row.BillingCost), Orbs(row.BillingCost));
                break;
            case BILLING_ACTION_TYPE.ADD_TOWER_COUNT:
                Open(SystemTextKey.TowerEvent_AddTowerCountDialog_Title.ToText(),
                    SystemTextKey.TowerEvent_AddTowerCountDialog_Comment.ToText(row.BillingCost), Orbs(row.BillingCost));
                break;
            // Tickets come before orbs: the next case is reached only when CanUseItem says no.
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

    /// <summary>For a draw, which costs a ticket for each run or as many orbs as the gacha says.</summary>
    public void Open(uint gachaId, ITEM_TYPE itemType, uint runCount = 1)
    {
        var gacha = GachaMstTable.Require(gachaId);
        var isTicket = itemType == ITEM_TYPE.Ticket;
        // Ten runs cost 10 tickets, but in orbs gacha.Cost is the whole price, whatever runCount
        // is.
        var price = isTicket ? Tickets(gacha.TicketItemId, runCount) : Orbs(gacha.Cost);
        // The empty argument leaves the ticket's unit without a number, since the question gets
        // the number separately.
        var (currency, unit) = isTicket
            ? (ItemMstTable.Require(gacha.TicketItemId).ItemName, SystemTextKey.Common_TicketNum.ToText(""))
            : (CONSUMPTION_TYPE.BILLING_POINT.ToName(), CONSUMPTION_TYPE.BILLING_POINT.ToUnit());
        var question = runCount > 1 ? SystemTextKey.Gacha_ConfirmDialog_Message_MultipleRun : SystemTextKey.Gacha_ConfirmDialog_Message;
        Open(gacha.GachaName, question.ToText(currency, price.Cost, unit, gacha.GachaName), price);
    }

    /// <summary>For opening a slot, and for ending its expedition early. Nothing opens for anything else.</summary>
    public void Open(BILLING_ACTION_TYPE actionType, ExpeditionSlotUIData expeditionData)
    {
        var cost = CostOf(actionType);
        if (actionType == BILLING_ACTION_TYPE.ADD_EXPEDITION)
        {
            var offer = SystemTextKey.Expedition_Dialog_Open_Comment.ToText(expeditionData.mReleaseRank, cost, expeditionData.mPosition);
            Open(SystemTextKey.Expedition_Dialog_Open_Title.ToText(), offer, Orbs(cost), isLarge: true);
        }
        else if (actionType == BILLING_ACTION_TYPE.FORCE_EXPEDITION)
        {
            // Set before DoUpdate, which does nothing without it. The window opens with an empty
            // question, and the direct call spares it the wait for the next update; it also closes
            // the window at once if the expedition is already over.
            m_countdown = new(expeditionData);
            Open(SystemTextKey.Expedition_Dialog_CompleteNow_Title.ToText(), "", Orbs(cost));
            DoUpdate();
        }
    }

    protected override void SetUp()
    {
        mDecideButton.OnClick(OnPushDecideButton);
        mCancelButton.OnClick(() => Close());
    }

    protected override void DoUpdate()
    {
        if (m_countdown == null) return;
        // The text is rebuilt only when Advance reports true, not on every update.
        if (m_countdown.Advance())
            mComment.SetText(m_countdown.ToText(SystemTextKey.Expedition_Dialog_CompleteNow_Confirm_mm,
                SystemTextKey.Expedition_Dialog_CompleteNow_Confirm_hhmm, CostOf(BILLING_ACTION_TYPE.FORCE_EXPEDITION)));
        // Nobody pays for what is over.
        if (m_countdown.IsOver) Close();
    }

    /// <summary>
    /// Otherwise the next question asked with this dialog would be overwritten, or closed, by the
    /// old countdown.
    /// </summary>
    protected override void ClosedEvent() => m_countdown = null;

    protected override void DoDestroy() => OnDecide = null;

    void Open(string title, string comment, Price price, bool isLarge = false)
    {
        AdjustDialogObj(Array.Find(mDialogAdjust, layout => layout.IsLarge == isLarge)!);
        Title = title;
        mComment.SetText(comment);
        // Holding exactly the cost is enough and leaves 0.
        mIsEnough = price.Held >= price.Cost;
        mBeforeAmount.SetText(price.Held);
        // Both amounts are unsigned, so 3 - 5 would wrap round to a huge number; too little shows
        // 0 instead. With 50 held and a cost of 5 it shows 45.
        mAfterAmount.SetText(SystemTextKey.Color_Minus, mIsEnough ? price.Held - price.Cost : 0);
        mIcon.SetUI(price.Icon, price.IconId, 0, ItemIconUI.Display.None, null);
        Open();
    }

    void AdjustDialogObj(DialogAdjust layout)
    {
        (mBg.Height, mComment.Height) = (layout.BgHeight, layout.CommentHeight);
        mIcon.Transform.LocalPosition = new Vector3(0f, layout.ItemPosY, 0f);
        mAmounts.LocalPosition = new Vector3(0f, layout.AmountPosY, 0f);
    }

    /// <summary>
    /// The choice falls at the press, so Close receives the handler that OnDecide holds at that
    /// moment. Too few tickets lead to the orb shop as well.
    /// </summary>
    void OnPushDecideButton() =>
        Close(mIsEnough ? OnDecide : static () => Dialog.CreateNoBillingDialog(null, BillingDialogManager.Open, isFade: true)?.Open());

    /// <summary>
    /// Gives 0 for an action without a row.
    /// </summary>
    static uint CostOf(BILLING_ACTION_TYPE action) => MngBillingAction.FindMst(action)?.BillingCost ?? 0;

    static Price Orbs(uint cost) => new(cost, MngUserData.GetPlayerTotalBillingPoint, Icon.Type.BillingPoint, 0);

    /// <summary>
    /// A ticket that the inventory doesn't list counts as 0 held.
    /// </summary>
    static Price Tickets(uint itemId, uint cost) => new(cost, MngInventoryData.FindItemData(itemId)?.Amount ?? 0, Icon.Type.Item, itemId);

    /// <summary>
    /// Held is a snapshot from when the question is built; IconId is 0 for orbs and the item's id
    /// for tickets.
    /// </summary>
    readonly record struct Price(uint Cost, uint Held, Icon.Type Icon, uint IconId);
}
