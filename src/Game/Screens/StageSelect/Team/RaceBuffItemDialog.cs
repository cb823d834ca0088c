/*
 * Collects the player's choice of tickets and hands it on when the dialog closes. Open reduces the
 * two given lists to kinds and sets up each slot with them; from then on the slots hold the state,
 * and report clicks and purchase wishes back to the dialog. CloseEvent gathers that state into two
 * new lists for SendSelectList, which has to be set before closing. RaceBuffItemNotice shows such
 * a choice outside the dialog, as icons.
 */
namespace Velda;

/// <summary>
/// Lets the player choose a ticket of each kind for the next race; one that he lacks is reserved. Nothing is bought or used here.
/// </summary>
public class RaceBuffItemDialog : StandardDialog
{
    public const string DefaultBlueprintPath = "UI/Scenens/StageSelect/RaceBuffItemDialog/RaceBuffItemDialog.blueprint";
    public const string NoFeatherBlueprintPath = "UI/Scenens/StageSelect/RaceBuffItemDialog/RaceBuffItemDialogNoFeather.blueprint";

    [SceneField] Label m_ItemDetail = null!;
    [SceneField] UIButtonEvent m_CloseButton = null!;

    RaceBuffItemDialogItem[] m_ItemList = [];

    /// <summary>Told of the tickets to use and of those to buy, when the dialog closes.</summary>
    public Action<List<UseItemData>, List<UseItemData>>? SendSelectList { get; set; }

    public void Open(IEnumerable<UseItemData> useList, IEnumerable<UseItemData> purchaseList, bool canUseJudgementFeather)
    {
        Open();
        // Only the kinds survive. Each slot picks its item anew, so a ticket chosen earlier may
        // return as another variant of its kind.
        var (used, reserved) = (KindsOf(useList), KindsOf(purchaseList));
        foreach (var slot in m_ItemList)
            slot.Setup(used.Contains(slot.RaceBuffItemType), reserved.Contains(slot.RaceBuffItemType), canUseJudgementFeather,
                UpdateItemDetail, OpenReserveDialog);
        // No slot has been clicked yet, so the default text appears even if tickets are already
        // chosen.
        UpdateItemDetail(null);
    }

    protected override void SetUp()
    {
        // Slots without an item switch themselves off, hence the search among inactive nodes too.
        m_ItemList = Node.GetComponentsInChildren<RaceBuffItemDialogItem>(includeInactive: true).ToArray();
        m_CloseButton.OnClick(() => Close());
    }

    protected override void CloseEvent() =>
        SendSelectList?.Invoke(TicketsOf(static slot => slot.Uses), TicketsOf(static slot => slot.Purchases));

    static HashSet<RACE_BUFF_ITEM_TYPE> KindsOf(IEnumerable<UseItemData> tickets) =>
        [.. tickets.Select(static ticket => ItemMstTable.FindRow(ticket.use_item_id)?.RaceBuffItemType ?? RACE_BUFF_ITEM_TYPE.NONE)];

    /// <summary>
    /// A chosen slot has an item, since Setup returns before selecting anything when it finds none.
    /// </summary>
    List<UseItemData> TicketsOf(Func<RaceBuffItemDialogItem, bool> isChosen) =>
        [.. m_ItemList.Where(isChosen).Select(static slot => new UseItemData(slot.ItemMst!.ItemId, slot.UseAmount))];

    /// <summary>
    /// A click that clears a slot also lands here, and brings back the default text.
    /// </summary>
    void UpdateItemDetail(RaceBuffItemDialogItem? slot) => m_ItemDetail.SetText(slot is { IsSelected: true, ItemMst: { } item }
        ? $"{item.ItemName}\n{item.ItemDetail}"
        : SystemTextKey.RaceBuffItem_SelectDialog_ItemDetailDefault.ToText());

    /// <summary>All reserved tickets have to be paid together.</summary>
    void OpenReserveDialog(RaceBuffItemDialogItem slot)
    {
        // The clicked slot isn't marked as a purchase yet, so it is added to those already
        // reserved.
        var lineups = m_ItemList.Where(other => other.Purchases || other == slot).Select(static other => other.ShopLineupData).NotNull();
        // A slot asks for a purchase only when it has a lineup, so this can't be null.
        var currency = slot.ShopLineupData!.ConsumptionType;
        if (ItemShop.Util.CheckCanPurchaseRaceBuffItem(lineups).Count == 0)
        {
            slot.SetPurchase();
            UpdateItemDetail(slot);
        }
        else if (currency == CONSUMPTION_TYPE.BILLING_POINT) ItemShop.Util.OfferOrbs();
        else SayNotEnough(currency);
    }

    static void SayNotEnough(CONSUMPTION_TYPE currency) => Dialog.Tell(SystemTextKey.RaceBuffItem_PurchaseDialog_Title.ToText(),
        SystemTextKey.Gacha_Error_Message_NotEnoughPoints.ToText(currency.ToName()));
}

/// <summary>The icons of the chosen tickets, in a row.</summary>
public class RaceBuffItemNotice : SceneComponent
{
    [SceneField] Grid m_Grid = null!;
    [SceneField] SpriteWidget m_IconCloneBase = null!;

    /// <summary>
    /// Grows to the largest number shown so far and is reused; Show hides the surplus.
    /// </summary>
    readonly List<SpriteWidget> m_Icons = [];

    public void Show(IEnumerable<UseItemData> useItemList)
    {
        var ids = useItemList.Select(static ticket => ticket.use_item_id).ToHashSet();
        // The icons follow the order of the item table, not that of the given tickets, and an item
        // listed twice gets one icon.
        var items =
            ItemMstTable.Instance.Where(item => item.RaceBuffItemType != RACE_BUFF_ITEM_TYPE.NONE && ids.Contains(item.ItemId)).ToList();
        while (m_Icons.Count < items.Count) m_Icons.Add(Instantiate(m_IconCloneBase.Node, m_Grid.Transform).GetComponent<SpriteWidget>()!);
        foreach (var (index, icon) in m_Icons.Index())
        {
            icon.SetActive(index < items.Count);
            if (index < items.Count) RaceBuffItemDialogItem.ShowTicket(icon, items[index]);
        }
        m_Grid.RequestReposition();
    }
}
