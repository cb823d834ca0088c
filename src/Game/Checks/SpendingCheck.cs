/*
 * Sets a fixed player and two kinds of item, then adds a button for each case of the dialogs. The
 * data comes first because what the buttons open depends on it, as when ShowItem looks up the
 * ticket. The confirmation, split and payment dialogs share one handler, which only shows a
 * message.
 */
using Common;
using Fibra;

namespace Velda;

/// <summary>A screen for developers, which opens the dialogs that come before orbs, tickets and items are used or sold.</summary>
public class SpendingCheck : CheckScene
{
    const uint Gacha = 1001, Ticket = 4404001, Invitation = 4404004;

    [SceneField] CheckButtons m_buttons = null!;
    [SceneField] OrbAndTicketUseConfirmDialog m_confirm = null!;
    [SceneField] ExpeditionPaymentDialog m_payment = null!;
    [SceneField] OrbUseDialog m_split = null!;
    [SceneField] ItemUseDialog m_item = null!;
    [SceneField] ItemListDetailDialog m_detail = null!;
    [SceneField] ItemListSellDialog m_sale = null!;

    protected override void Show(Action onCompleted)
    {
        ForgetPlayer();
        MngUserData.SetPlayerData(new PlayerData { billing_data = new BillingData(20, 10) });
        MngInventoryData.SetItemData([new ItemData { item_uniqid = 1, item_id = Ticket, amount = 3 },
            new ItemData { item_uniqid = 2, item_id = Invitation, amount = 1 }]);
        m_confirm.OnDecide = static () => Dialog.Tell("", "使いました。");
        // The delegate is copied here, so m_confirm.OnDecide has to be assigned before this line;
        // a later change to it would not reach m_split.
        m_split.NotifyOk = m_confirm.OnDecide;
        m_item.SetUseEvent(static (_, close) => close());

        m_buttons.Add("スタミナ", () => m_confirm.Open(BILLING_ACTION_TYPE.HEAL_STAMINA));
        m_buttons.Add("挑戦回数", () => m_confirm.Open(BILLING_ACTION_TYPE.ADD_TOWER_COUNT));
        m_buttons.Add("ふれあい", () => m_confirm.Open(BILLING_ACTION_TYPE.TOUCH_SKINSHIP));
        m_buttons.Add("召喚", () => m_confirm.Open(Gacha, OrbAndTicketUseConfirmDialog.ITEM_TYPE.Orb));
        m_buttons.Add("召喚符", () => m_confirm.Open(Gacha, OrbAndTicketUseConfirmDialog.ITEM_TYPE.Ticket));
        m_buttons.Add("足りない", () => m_confirm.Open(Gacha + 1, OrbAndTicketUseConfirmDialog.ITEM_TYPE.Orb));
        m_buttons.Add("遠征枠", () => m_confirm.Open(BILLING_ACTION_TYPE.ADD_EXPEDITION, new() { mPosition = 3, mReleaseRank = 25 }));
        m_buttons.Add("遠征を終える", () => m_confirm.Open(BILLING_ACTION_TYPE.FORCE_EXPEDITION, Expedition(secondsLeft: 3605)));
        m_buttons.Add("遠征枠（簡易）", () => AskToPay(() => m_payment.InitAddExpedition(new() { mPosition = 3, mReleaseRank = 25 })));
        m_buttons.Add("遠征（簡易）", () => AskToPay(() => m_payment.InitForceComplete(Expedition(secondsLeft: 3905))));
        m_buttons.Add("内訳", () => m_split.Open("召喚", "オーブを25個使って、\n「紅蓮召喚」を行いますか？", 20, 0, 10, 5));
        m_buttons.Add("アイテム", () => ShowItem(isUsable: true));
        m_buttons.Add("使えない", () => ShowItem(isUsable: false));
        m_buttons.Add("持ち物", () => m_detail.Open(new MaterialDataWithMst(new ItemData { item_id = 201007, amount = 999 })));
        m_buttons.Add("売却", () => m_sale.Open(new GiftDataWithMst(new ItemData { item_id = 301005, amount = 999 })));
        m_buttons.Add("一つだけ売却", () => m_sale.Open(new MaterialDataWithMst(new ItemData { item_id = 201004, amount = 1 })));
        onCompleted();
    }

    /// <summary>
    /// Two buttons share the one payment dialog, so each press fills it anew before it opens;
    /// otherwise it could show what the other button put there.
    /// </summary>
    void AskToPay(Action fill)
    {
        fill();
        m_payment.Open(null, m_confirm.OnDecide);
    }

    static ExpeditionSlotUIData Expedition(uint secondsLeft)
    {
        var row = ExpeditionMstTable.Instance.First();
        // Counts the start back from the wanted end, so that start plus ExpeditionTime lies
        // secondsLeft ahead of now. For a row of 7200 seconds with 3605 left, the start is 3595
        // seconds ago.
        var start = (uint)UNIXTime.NowUnixTime + secondsLeft - row.ExpeditionTime;
        return new() { mData = new() { expedition_id = row.ExpeditionId, expedition_start_time = start } };
    }

    void ShowItem(bool isUsable)
    {
        // One dialog serves both the usable and the unusable case, so the button is set at each
        // opening. The ticket is found because Show has put three of them into the inventory.
        m_item.ChangeUseButton(isUsable);
        m_item.Open(MngInventoryData.FindItemData(Ticket)!, null, null);
    }
}
