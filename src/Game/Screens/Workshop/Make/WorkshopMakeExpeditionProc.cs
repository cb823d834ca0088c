/*
 * Opens the expedition scene on top of the workshop and puts the workshop back in order when it is
 * left. Setup or TakeOver has to provide the order before Show runs. Whatever Show switches, Hide
 * has to switch back.
 */
namespace Workshop;

/// <summary>Lays the expeditions over the workshop. Who backs out is at the search list again; who departs, at the recipe.</summary>
public class WorkshopMakeExpeditionProc : WorkshopProc
{
    (ExpeditionMst Expedition, uint RecipeId) m_order;

    public override Proc.ID ID => Proc.ID.EquipMake_Expedition;

    protected override bool ReturnButton => false;

    public void Setup(ExpeditionMst expeditionMst, uint recipeId) => m_order = (expeditionMst, recipeId);

    protected override void TakeOver(WorkshopProc template) => m_order = ((WorkshopMakeExpeditionProc)template).m_order;

    protected override void Show(bool isForward, Action onComplete) => BgMovie.Play(() =>
    {
        ExpeditionUI.SetTutorialRecipeId(m_order.RecipeId);
        ExpeditionUI.CreateSceneAdditive(ExpeditionUIFlow.WORKSHOP, m_order.Expedition, _ =>
        {
            // Runs in the scene's callback, so the workshop's background stays on until then. Only
            // after that is the launch reported complete.
            ProcManager.ActivateBackground(false);
            onComplete();
        }, GoBack, () => ProcManager.SwitchBackwardLatest(Proc.ID.EquipMake_Detail));
    });

    protected override void Hide(bool isForward, Action onComplete)
    {
        // Undoes Show: the background returns, the movie stops showing, and the workshop's music
        // and footer button are set again before the scene is destroyed.
        ProcManager.ActivateBackground(true);
        BgMovie.SetActive(false);
        SoundDataKey.BGM_MENU02.PlayBgm();
        HeaderFooterManager.Instance.SetActiveButtonSprite(SceneName.Workshop);
        ExpeditionUI.DestroyScene(onComplete);
    }
}
