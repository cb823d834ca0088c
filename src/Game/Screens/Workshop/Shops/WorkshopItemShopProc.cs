/*
 * Shows the shop's counters with a keeper whose greeting depends on the goods, and leads on to
 * buying or selling. The keeper is chosen when the step is entered forward and kept when the
 * player comes back. The counter picked in the menu comes back through OpenShop, which opens the
 * matching step.
 */
using ItemShop;
using TalkType = Workshop.WorkshopPuppet2D.TalkType;

namespace Workshop;

/// <summary>The counters of the item shop, and their keeper.</summary>
public class WorkshopItemShopProc() : WorkshopProc<ItemShopMenu>("UI/Scenens/Workshop/ItemShop/ItemShopTopMenu.blueprint")
{
    /// <summary>
    /// Only these two are searched for the greeting.
    /// </summary>
    static readonly uint[] s_shops = [CShopId.SHOP, CShopId.SPECIAL_SHOP];

    [SceneField] WorkshopPuppet2D m_Puppet2D = null!;
    [SceneField] WorkshopItemShopPurchaseProc m_PurchaseProc = null!;
    [SceneField] WorkshopItemShopSellProc m_SellProc = null!;

    uint m_CharaId;

    public override Proc.ID ID => Proc.ID.ItemShop;

    protected override PageTitleKey? Title => PageTitleKey.Facility_ItemShop;

    /// <summary>
    /// The first match wins: with both limited and new goods, the limited ones are announced.
    /// </summary>
    static TalkType Greeting =>
        ItemShop.Util.ExistsTimeLimit(s_shops) ? TalkType.ItemShop_Limited
        : ItemShop.Util.ExistsOnSale(s_shops) ? TalkType.ItemShop_OnSale
        : ItemShop.Util.ExistsNew(s_shops) ? TalkType.ItemShop_New
        : TalkType.ItemShop_Normal;

    protected override void Show(bool isForward, Action onComplete)
    {
        Menu.RequestOpenShop = OpenShop;
        Menu.Show(onComplete);
        // Must precede Appear, which needs the id. On the way back the stored keeper is used and
        // the speech is not reset.
        if (isForward) m_CharaId = ChooseKeeper();
        m_Puppet2D.Appear(m_CharaId, Greeting, enableSerif: true, resetSerif: isForward);
    }

    protected override void Hide(bool isForward, Action onComplete) => new MultiTask { m_Puppet2D.Hide, Menu.Hide }.Play(onComplete);

    /// <summary>Now and then the second one stands in for the first.</summary>
    static uint ChooseKeeper()
    {
        var keepers = CharaMstTable.Instance.Where(static row => row.CharaType == CHARA_TYPE.EXTRA)
            .Select(static row => row.CharaId).ToList();
        // With a ratio of 0.2, a roll of 0.15 brings the second keeper and 0.5 the first. A ratio
        // that is missing or unreadable counts as 0.
        var isSecond = keepers.Count > 1 && RandomUtils.Range(0f, 1f) <= ConfigKey.ITEMSHOP_SALESPERSON_KING_RATIO.ToFloatOrDefault(0f);
        // Without any keeper in the table the id is 0.
        return keepers.ElementAtOrDefault(isSecond ? 1 : 0);
    }

    void OpenShop(Shop shop)
    {
        if (shop == Shop.Sell)
        {
            Open(m_SellProc);
            return;
        }
        // The purchase step serves several counters, so it must be told which one before it opens;
        // selling needs no such setup.
        m_PurchaseProc.Setup(shop);
        Open(m_PurchaseProc);
    }
}
