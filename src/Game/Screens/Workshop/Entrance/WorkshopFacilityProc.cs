/*
 * Shows the facility menu and opens the process that belongs to the player's choice. Show fetches
 * the shop list, brings in the menu, reports completion and then starts the guide, in that order.
 * The menu answers with a process id, which is turned here into one of the linked processes.
 */
using ItemShop;

namespace Workshop;

/// <summary>The first step of every visit: the choice between the workshop and the shops.</summary>
public class WorkshopFacilityProc : WorkshopProc
{
    [SceneField] WorkshopFacilityMenu m_Menu = null!;
    [SceneField] WorkshopTopProc m_WorkshopProc = null!;
    [SceneField] WorkshopItemShopProc m_ItemShopProc = null!;
    [SceneField] WorkshopItemShopPurchaseProc m_ExchangeProc = null!;
    [SceneField] WorkshopItemProc m_ItemProc = null!;

    public override Proc.ID ID => Proc.ID.Facility;

    protected override PageTitleKey? Title => PageTitleKey.Facility;

    protected override void Show(bool isForward, Action onComplete)
    {
        m_Menu.SendSelectProcInfo = OnReceiveSelectProcInfo;
        new SingleTask
        {
            // The menu waits for this answer, so its sale marks are worked out after the shop list
            // has been received.
            ended => MngShopData.SendGetShopList(answer => answer.ShowThen(ended)),
            ended => m_Menu.Show(isForward, ended),
            onComplete,
        }.Play(Guide);
    }

    protected override void Hide(bool isForward, Action onComplete) => m_Menu.Hide(isForward, onComplete);

    void Guide()
    {
        // During the tutorial the workshop button is put in focus, in place of the guide for a
        // first visit.
        if (!Setting.IsTutorial) NavigationUI.PlayFirstNavi(FirstNaviKey.Facility, null);
        else NavigationUI.BeginFocus(m_Menu.GetButtonForTutorial(WorkshopFacilityMenu.Item.Workshop), static () => NavigationUI.SkipEnd());
    }

    void OnReceiveSelectProcInfo(Proc.ID id)
    {
        // The billing shop has no case, because the menu opens its dialog itself.
        switch (id)
        {
            case Proc.ID.Workshop: Open(m_WorkshopProc); break;
            case Proc.ID.ItemShop: Open(m_ItemShopProc); break;
            case Proc.ID.OrbPiecesExchange: OpenExchange(Shop.PurchaseByOrbPieces); break;
            case Proc.ID.PhantomPointExchange: OpenExchange(Shop.PurchaseByPhantomPoint); break;
            case Proc.ID.Item: Open(m_ItemProc); break;
        }
    }

    void OpenExchange(Shop shop)
    {
        // One process serves both exchanges, so it must be told which shop it is before it is
        // opened.
        m_ExchangeProc.Setup(shop);
        Open(m_ExchangeProc);
    }
}
