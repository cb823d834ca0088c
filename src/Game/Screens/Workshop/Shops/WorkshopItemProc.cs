/*
 * Wraps an item list that lives in its own additive scene as a step of the workshop. The list is
 * created and closed at once during preparation, then opened over a background movie when the step
 * is shown; hiding undoes this. The selling variant changes only the category, the id and the
 * title.
 */
namespace Workshop;

/// <summary>The player's items, in their own scene before the film.</summary>
public class WorkshopItemProc : WorkshopProc
{
    ItemListUI m_Menu = null!;

    public override Proc.ID ID => Proc.ID.Item;

    protected virtual ItemListUI.ItemCategoryType Category => ItemListUI.ItemCategoryType.USEITEM;

    protected override bool ReturnButton => false;

    /// <summary>
    /// The step counts as prepared only once the scene has delivered its list, as Show relies on
    /// it.
    /// </summary>
    protected override void Prepare(Action ended) => ItemListUI.CreateSceneAdditive(Category, screen =>
    {
        m_Menu = screen;
        screen.Close();
        ended();
    });

    /// <summary>
    /// Takes over the list that was already created, so both instances share one.
    /// </summary>
    protected override void TakeOver(WorkshopProc template) => m_Menu = ((WorkshopItemProc)template).m_Menu;

    protected override void Show(bool isForward, Action onComplete) => BgMovie.Play(() =>
    {
        // The normal background is switched off only when the movie calls back, so it covers the
        // time until then.
        ProcManager.ActivateBackground(false);
        m_Menu.OnBack = GoBack;
        m_Menu.Open(onComplete);
    });

    protected override void Hide(bool isForward, Action onComplete)
    {
        m_Menu.Close();
        ProcManager.ActivateBackground(true);
        BgMovie.SetActive(false);
        onComplete();
    }
}

/// <summary>The same list, for selling.</summary>
public class WorkshopItemShopSellProc : WorkshopItemProc
{
    public override Proc.ID ID => Proc.ID.ItemShop_Sell;

    protected override ItemListUI.ItemCategoryType Category => ItemListUI.ItemCategoryType.SELLITEM;

    protected override PageTitleKey? Title => PageTitleKey.Facility_ItemShop_Sell;
}
