/*
 * Shows the goods menu for one shop, which also decides the page title. The opener calls Setup on
 * the template before the stack copies it, and TakeOver carries the shop into the copy.
 */
using ItemShop;

namespace Workshop;

/// <summary>The goods of one shop or exchange.</summary>
public class WorkshopItemShopPurchaseProc() : WorkshopProc<ItemShopPurchase>("UI/Scenens/Workshop/ItemShop/ItemShopPurchaseMenu.blueprint")
{
    Shop m_Shop;

    public override Proc.ID ID => Proc.ID.ItemShop_Purchase;

    protected override PageTitleKey? Title => m_Shop switch
    {
        Shop.PurchaseByOrbPieces => PageTitleKey.Facility_SpiritGemExchange,
        Shop.PurchaseByPhantomPoint => PageTitleKey.Facility_PhantomPointExchange,
        _ => PageTitleKey.Facility_ItemShop_Purchase,
    };

    public void Setup(Shop shop) => m_Shop = shop;

    protected override void TakeOver(WorkshopProc template) => Setup(((WorkshopItemShopPurchaseProc)template).m_Shop);

    /// <summary>
    /// All copies share one menu, so the shop is passed at each showing, on the way back too.
    /// </summary>
    protected override void Show(bool isForward, Action onComplete) => Menu.Show(m_Shop, () =>
    {
        onComplete();
        if (m_Shop == Shop.PurchaseByOrbPieces) NavigationUI.PlayFirstNavi(FirstNaviKey.OrbPiece, null);
    });

    protected override void Hide(bool isForward, Action onComplete) => Menu.Hide(onComplete);
}
