/*
 * Loads the shops' menu and the purchase screen, then lets the developer go from one to the other.
 * ShowMenu and Open are the two ways across, and each sets the back button and the exchange
 * buttons to suit the screen it leads to.
 */
using ItemShop;

namespace Velda;

/// <summary>A screen for developers, which shows the item shops without the workshop. It needs a player who has logged in.</summary>
public class ItemShopsCheck : SceneBase
{
    const string Folder = "UI/Scenens/Workshop/ItemShop/";

    [SceneField] SceneNode m_screen = null!;
    [SceneField] BackButton m_back = null!;
    [SceneField] CheckButtons m_exchanges = null!;

    ItemShopMenu m_menu = null!;
    ItemShopPurchase m_purchase = null!;

    /// <summary>
    /// The order matters: Bind and ShowMenu use m_menu, which the first step sets, and the shop
    /// list is asked for before the menu is shown.
    /// </summary>
    protected override void DoLoadContent(Action onCompleted) => new SingleTask
    {
        ended => Load<ItemShopMenu>("ItemShopTopMenu", menu => m_menu = menu, ended),
        ended => Load<ItemShopPurchase>("ItemShopPurchaseMenu", purchase => m_purchase = purchase, ended),
        ended => MngShopData.SendGetShopList(answer => answer.ShowThen(ended)),
        Bind,
        () => SceneLoader.LoadEndScene(),
        ShowMenu,
    }.Play(onCompleted);

    void Load<T>(string name, Action<T> keep, Action ended) where T : class => GoLoader.Load<T>(Folder + name, m_screen, loaded =>
    {
        keep(loaded!);
        ended();
    });

    void Bind()
    {
        m_menu.RequestOpenShop = Open;
        m_exchanges.Add("精霊石の交換所", () => Open(Shop.PurchaseByOrbPieces));
        m_exchanges.Add("幻影の交換所", () => Open(Shop.PurchaseByPhantomPoint));
        m_back.OnClick(() => m_purchase.Hide(ShowMenu));
    }

    void ShowMenu()
    {
        m_back.SetActive(false);
        m_exchanges.SetActive(true);
        m_menu.Show(null);
    }

    void Open(Shop shop)
    {
        // Selling has no screen here, so the menu simply stays.
        if (shop == Shop.Sell) return;
        m_exchanges.SetActive(false);
        // The back button is shown by the callback of the purchase screen's Show, as pressing it
        // hides that screen.
        m_menu.Hide(() => m_purchase.Show(shop, () => m_back.SetActive(true)));
    }
}
