/*
 * Shows the buttons of the facilities and tells the process which one was chosen. On waking, the
 * menu binds the buttons and, while the phantom exchange is closed, hides that entry and moves the
 * ones before it. Each Show then renews the campaign and lock marks. Choices leave through
 * SendSelectProcInfo, except those that are answered here with a dialog.
 */
namespace Workshop;

/// <summary>The six facilities, with marks on those that have something to offer.</summary>
public class WorkshopFacilityMenu : WorkshopMenu
{
    /// <summary>
    /// The values are indices into m_Items, so the order must match the array in the scene. OnWake
    /// also depends on it: the entries before PhantomPointExchange are the ones that it moves.
    /// </summary>
    public enum Item
    {
        Workshop,
        PurchaseBillingPoint,
        ItemShop,
        OrbPiecesExchange,
        PhantomPointExchange,
        Item,
    }

    /// <summary>By <see cref="Item"/>. Each stands in a node that moves it.</summary>
    [SceneField] WorkshopFacilityMenuItem[] m_Items = [];

    // Where the entries above the phantom exchange stand while that is closed.
    [SceneField] float m_FirstItemPosY;
    [SceneField] float m_ItemInterval;

    public Action<Proc.ID>? SendSelectProcInfo { get; set; }

    /// <summary>
    /// Needs two things: the event feature unlocked, and at least one tower event open for display.
    /// </summary>
    public static bool OpensPhantomPointExchange => SUB_TUTORIAL_ID.EVENT.IsUnlock()
        && MngEventData.List.Any(static data => data is { EventType: EVENT_TYPE.TOWER_EVENT, IsDispOpen: true });

    WorkshopFacilityMenuItem EntryOf(Item item) => m_Items[(int)item];

    public UIButtonEvent GetButtonForTutorial(Item item) => EntryOf(item).Button;

    /// <param name="forwards">The menu comes with its screen, and stands there at once.</param>
    public void Show(bool forwards, Action onComplete)
    {
        if (!forwards)
        {
            Appear(isForward: false, ShowMarks, onComplete);
            return;
        }
        // This way doesn't go through Appear, so waking the node, setting the marks and reporting
        // the end are done by hand.
        Node.SetActive(true);
        ShowMarks();
        Motion.ShowImmediately();
        onComplete();
    }

    protected override void OnWake()
    {
        foreach (var item in Enum.GetValues<Item>()) EntryOf(item).Button.OnClick(() => Choose(item));
        // Decided once, on waking. ShowMarks later changes the marks of the entry, not whether it
        // is there or where the others stand.
        if (OpensPhantomPointExchange) return;
        EntryOf(Item.PhantomPointExchange).SetActive(false);
        // Places entries 0 to 3 downwards from the first: with a first position of 200 and an
        // interval of 100 they stand at 200, 100, 0 and -100. The entry after the hidden one keeps
        // its place.
        for (var i = 0; i < (int)Item.PhantomPointExchange; i++)
            m_Items[i].Transform.LocalPosition = new(0f, m_FirstItemPosY - i * m_ItemInterval, 0f);
    }

    void ShowMarks()
    {
        EntryOf(Item.Workshop).Setup(isCampaign: false, SUB_TUTORIAL_ID.WORK_SHOP.IsLock());
        // The billing shop is marked for a time limit, the other shops for a sale.
        EntryOf(Item.PurchaseBillingPoint).Setup(ItemShop.Util.IsTimeLimit(CShopId.SHOP_BILLING), isLocked: false);
        EntryOf(Item.ItemShop).Setup(IsOnSale(CShopId.SHOP), isLocked: false);
        EntryOf(Item.OrbPiecesExchange).Setup(IsOnSale(CShopId.TRADE_ORB_PIECES), isLocked: false);
        EntryOf(Item.PhantomPointExchange).Setup(IsOnSale(CShopId.PHANTOM_POINT_SHOP), isLocked: false);
        EntryOf(Item.Item).Setup(isCampaign: false, isLocked: false);

        static bool IsOnSale(uint shopId) => ItemShop.Util.IsOnSale(shopId, CONSUMPTION_TYPE.NONE);
    }

    void Choose(Item item)
    {
        switch (item)
        {
            // The guarded case must stand before the plain one. A locked workshop explains itself
            // in a dialog and the process hears nothing.
            case Item.Workshop when SUB_TUTORIAL_ID.WORK_SHOP.IsLock(): SUB_TUTORIAL_ID.WORK_SHOP.OpenDialog(null); break;
            case Item.Workshop: SendSelectProcInfo.Call(Proc.ID.Workshop); break;
            // Opens over the menu as a dialog, so no process is asked for.
            case Item.PurchaseBillingPoint: BillingDialogManager.Open(); break;
            case Item.ItemShop: SendSelectProcInfo.Call(Proc.ID.ItemShop); break;
            case Item.OrbPiecesExchange: SendSelectProcInfo.Call(Proc.ID.OrbPiecesExchange); break;
            case Item.PhantomPointExchange: SendSelectProcInfo.Call(Proc.ID.PhantomPointExchange); break;
            case Item.Item: SendSelectProcInfo.Call(Proc.ID.Item); break;
        }
    }
}

/// <summary>The button of a facility. A locked one is grey, and still answers.</summary>
public class WorkshopFacilityMenuItem : SceneComponent
{
    [SceneField] SceneNode m_CampaignMark = null!;
    [SceneField] SceneNode m_LockMark = null!;

    public UIButtonEvent Button => GetComponent<UIButtonEvent>()!;

    public void Setup(bool isCampaign, bool isLocked)
    {
        m_CampaignMark.SetActive(isCampaign);
        m_LockMark.SetActive(isLocked);
        Button.SetGrayoutInChildren(isLocked);
    }
}
