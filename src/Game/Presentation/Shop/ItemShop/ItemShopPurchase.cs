/*
 * Shows the line-up of one shop with what the player owns of its currency, and opens the purchase
 * dialog on a touch. Show stores the shop, which decides the list, background and tween set, and
 * fetches the line-up before the panel moves in. Purchases, and status changes in the members'
 * shop, fetch it again through UpdateShopList. OnReceiveShopList then either builds the cells anew
 * or only refills them. A change of the player's data refills the cells without asking the server.
 */
namespace ItemShop;

/// <summary>What one shop offers, and the way to buy it.</summary>
public class ItemShopPurchase : SceneComponent
{
    public class Scroll : MultilineScrollUI<ItemShopPurchaseItem>;

    [SceneField] Scroll m_CommonScroll = new();
    [SceneField] SceneNode m_CommonBack = null!;
    /// <summary>The members' shop has a list of its own, below the player's status.</summary>
    [SceneField] Scroll m_Q3idStatusScroll = new();
    [SceneField] SceneNode m_Q3idStatusBack = null!;
    [SceneField] SpriteWidget m_Q3idStatusTitleBack = null!;
    [SceneField] Label m_Q3idStatusTitleText = null!;
    [SceneField] SceneNode m_TextNoItem = null!;
    [SceneField] SpriteWidget m_PtIcon = null!;
    [SceneField] Label m_PtValue = null!;
    /// <summary>Has a set for each of the two lists.</summary>
    [SceneField] MenuTweenManager m_MenuTweenManager = null!;
    [SceneField] ItemShopPurchaseDialog m_PurchaseDialog = null!;

    /// <summary>
    /// The cells find their entry here by index, so its count must match that of the list on
    /// screen. Show starts with an empty one, to which the first answer is compared.
    /// </summary>
    List<ShopLineupDataWithMst> m_DataList = [];
    Shop m_Shop;

    public bool IsQ3idStatus => m_Shop == Shop.PurchaseSpecial;

    ShopData ShopData => ShopDataDictionary.Get(m_Shop)!;
    Scroll List => IsQ3idStatus ? m_Q3idStatusScroll : m_CommonScroll;
    int MenuTweenIndex => IsQ3idStatus ? 1 : 0;

    static uint Status => MngUserData.GetQ3idStatusData.q3id_status;

    public void Show(Shop shop, Action? onComplete)
    {
        (m_Shop, m_DataList) = (shop, []);
        Node.SetActive(true);
        m_TextNoItem.SetActive(false);
        m_CommonBack.SetActive(!IsQ3idStatus);
        m_Q3idStatusBack.SetActive(IsQ3idStatus);
        // The index depends on m_Shop, so the shop has to be stored before this.
        m_MenuTweenManager.WaitToShow(MenuTweenIndex);
        m_PtIcon.SetShopIcon(ShopData.ConsumptionType);
        ShowPurse();
        SetQ3idStatusUI();
        // Old cells go first, then the line-up is fetched and its cells are made, and the panel
        // slides in once the frame rate has settled. UpdateShopList goes on after a failure too,
        // so the panel still appears, with an empty list.
        new SingleTask
        {
            List.Clear,
            UpdateShopList,
            RoutineUtils.CallWaitForStableFps,
            ended => m_MenuTweenManager.Show(MenuTweenIndex, forwards: true, ended),
        }.Play(onComplete);
    }

    /// <summary>
    /// Uses the tween set of the current shop, so it belongs before a Show for another one.
    /// </summary>
    public void Hide(Action? onComplete) => m_MenuTweenManager.Hide(MenuTweenIndex, forwards: false, () =>
    {
        Node.SetActive(false);
        onComplete.Call();
    });

    /// <summary>After a failure the line-up stays as it was.</summary>
    public void UpdateShopList(Action? onComplete) =>
        MngShopData.SendGetShopList(answer => Dialog.ResultCodeDialog(answer.ResultCode, () => OnReceiveShopList(onComplete), onComplete));

    /// <summary>What a player of this status sees of a shop: what ends soon and what is on sale first, what is sold out last.</summary>
    public static List<ShopLineupDataWithMst> LineupOf(ShopData shop, uint status) =>
    [
        .. from entry in MngShopData.GetShopLineupList(shop.ShopId) ?? []
           where shop.ConsumptionType == CONSUMPTION_TYPE.NONE || entry.ConsumptionType == shop.ConsumptionType
           where entry.Q3idStatus <= status && !(entry.IsSoldOut && entry.HidesOnSoldOut)
           orderby entry.IsSoldOut, entry.IsTimeLimit descending, entry.IsOnSale descending, entry.DisplayOrder descending
           select entry,
    ];

    protected override void OnWake()
    {
        m_CommonScroll.mInitializedItem = m_Q3idStatusScroll.mInitializedItem = cell => Fill(cell.mValue);
        // A failed purchase fetches the line-up as well, so the list follows the server either
        // way.
        m_PurchaseDialog.NotifyPurchaseSuccess = m_PurchaseDialog.NotifyPurchaseFailure = () => UpdateShopList(null);
    }

    protected override void OnEnabled()
    {
        // These events are static and outlive the panel. Each handler added here must be removed
        // in OnDisabled, or a hidden panel would go on answering, and twice after the next
        // enabling.
        MngUserData.UpdateQ3idStatusNotifyEvent += OnStatusChanged;
        MngUserData.UpdatePlayerDataEvent += OnPlayerChanged;
    }

    protected override void OnDisabled()
    {
        MngUserData.UpdateQ3idStatusNotifyEvent -= OnStatusChanged;
        MngUserData.UpdatePlayerDataEvent -= OnPlayerChanged;
    }

    void ShowPurse() => m_PtValue.SetText(ShopData.ConsumptionType.GetOwnAmount());

    /// <summary>Orbs are bought and what heals stamina is used over this screen, too.</summary>
    void OnPlayerChanged(PlayerData _)
    {
        ShowPurse();
        // The entries are the same, so filling the cells again is enough and the scroll position
        // is kept.
        List.Refill();
    }

    void OnStatusChanged(RecvQ3idStatusNotify _)
    {
        // Other shops show no status, and their line-up is read anew at the next Show.
        if (!IsQ3idStatus) return;
        LoadingManager.ActiveSmall();
        SetQ3idStatusUI();
        // UpdateShopList calls this after success and after failure, so the loading sign does not
        // stay.
        UpdateShopList(LoadingManager.DeactiveSmall);
    }

    void SetQ3idStatusUI()
    {
        var row = Q3idStatusMstTable.FindRow(Status);
        m_Q3idStatusTitleBack.SetSpriteName(row?.Q3idSpriteName ?? "");
        m_Q3idStatusTitleText.SetText(row?.Q3idStatusName ?? "");
    }

    void OnReceiveShopList(Action? onComplete)
    {
        // Kept for the comparison below, as the next line replaces the list.
        var shown = m_DataList;
        m_DataList = LineupOf(ShopData, Status);
        m_TextNoItem.SetActive(m_DataList.Count == 0);
        // Only ids and their order count. If entry 3 of 3, 5 sells out, it sorts last, and 5, 3
        // calls for new cells. If some are left, the order stays 3, 5 and a refill shows the new
        // numbers. An empty line-up on the first showing equals the empty start and also takes the
        // refill.
        if (!shown.Select(static entry => entry.LineupId).SequenceEqual(m_DataList.Select(static entry => entry.LineupId)))
        {
            List.ClearAndCreate(m_DataList.Count, onComplete);
            return;
        }

        // The same entries in the same order: the list stays where the player has scrolled it.
        List.Refill();
        onComplete.Call();
    }

    void Fill(ItemShopPurchaseItem cell)
    {
        var entry = m_DataList[cell.Index];
        cell.NotifyClick = OnClickItem;
        cell.Setup(entry, NewLineupMarks.IsNew(entry.LineupId), null);
    }

    void OnClickItem(ItemShopPurchaseItem cell)
    {
        // Comes first, so that an entry that can't be bought keeps its mark as new.
        if (!Util.CheckCanPurchase(cell.Data)) return;
        NewLineupMarks.Clear(cell.Data.LineupId);
        // The stored mark is cleared above, but the cell on screen is not filled again by that, so
        // its icon is hidden by hand.
        cell.HideNewIcon();
        m_PurchaseDialog.Open(cell.Data);
    }
}
