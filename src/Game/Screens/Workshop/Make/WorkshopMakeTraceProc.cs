/*
 * Looks up which courses and expeditions yield the material, refreshes what is known of them, and
 * fills a search list with those that can be visited. Setup has to supply the material before the
 * step is shown, because the title and the search both read it. Picking an entry passes its target
 * to the race or expedition step and opens that. The tab in use is written back to the template on
 * leaving, and read from there when the list is next filled for an ordinary material.
 */
namespace Workshop;

/// <summary>The courses and expeditions that yield a material, and the way to each of them.</summary>
public class WorkshopMakeTraceProc() : WorkshopProc<SearchListUI>(SearchListUI.DefaultBlueprintPath)
{
    [SceneField] WorkshopMakeRaceProc m_RaceProc = null!;
    [SceneField] WorkshopMakeExpeditionProc m_ExpeditionProc = null!;

    RecipeMaterialMst m_RecipeMaterialMst = null!;

    /// <summary>The template's is the tab that the player saw last.</summary>
    SearchListUI.TabType m_TraceTabType = SearchListUI.TabType.Expedition;

    /// <summary>The list stays until the screen changes.</summary>
    bool m_leavesForRace;

    public override Proc.ID ID => Proc.ID.EquipMake_Trace;

    /// <summary>
    /// An unknown recipe or one without equipment passes null to TitleOf instead of throwing.
    /// </summary>
    protected override PageTitleKey? Title => Recipes.TitleOf(RecipeMstTable.FindRow(m_RecipeMaterialMst.RecipeId)?.EquipMst?.EquipType);

    /// <summary>
    /// The remembered tab is kept on this one, so it outlasts the single instance that shows the
    /// list.
    /// </summary>
    WorkshopMakeTraceProc Original => (WorkshopMakeTraceProc)Template;

    /// <param name="traceTabType">The last one when not given.</param>
    public void Setup(RecipeMaterialMst recipeMaterialMst, SearchListUI.TabType? traceTabType = null) =>
        (m_RecipeMaterialMst, m_TraceTabType) = (recipeMaterialMst, traceTabType ?? m_TraceTabType);

    /// <summary>
    /// Only the material is copied; Fill reads the tab from the template directly.
    /// </summary>
    protected override void TakeOver(WorkshopProc template) => Setup(Original.m_RecipeMaterialMst);

    protected override void Show(bool isForward, Action onComplete)
    {
        // A material that is itself equipment is searched for by the recipe that makes it, as a
        // drop of that recipe is what the player needs.
        var type = m_RecipeMaterialMst.IsEquip() ? REWARD_TYPE.RECIPE : REWARD_TYPE.MATERIAL;
        var courses = TransitionSearch.SearchCourseFromItem(type, m_RecipeMaterialMst.MaterialId);
        // The order matters: courses that are unknown or closed are requested again, then
        // expeditions are synchronized, and only then is the list filled. The filter by IsOpen
        // sits inside its own step, so it judges the refreshed data and not the state from before
        // the request. The loading indicator goes once the list is filled and before it appears.
        new SingleTask
        {
            static () => LoadingManager.ActiveSmall(),
            // Those that were closed may have opened meanwhile.
            ended => MngQuestData.SendGetCourseData(
                Array.FindAll(courses, static id => MngQuestData.GetCourseData(id) is not { IsOpen: true }), ended),
            SynchronizeExpeditions,
            ended => Fill(type, Array.FindAll(courses, IsOpen), ended),
            static () => LoadingManager.DeactiveSmall(),
            ended => Menu.Show(isForward, ended),
        }.Play(onComplete);
    }

    protected override void Hide(bool isForward, Action onComplete)
    {
        // Read before the menu is hidden, and stored where a later visit will find it.
        Original.m_TraceTabType = Menu.CurrentTabType;
        if (m_leavesForRace) onComplete();
        else Menu.Hide(isForward, onComplete);
    }

    /// <summary>
    /// A course without data counts as closed, and those of the event world are left out even when
    /// open.
    /// </summary>
    static bool IsOpen(uint courseId) =>
        MngQuestData.GetCourseData(courseId) is { IsOpen: true } course && course.WorldId != MngQuestData.GetEventWorldId();

    /// <summary>Once in a visit; after a failure the list shows what is known.</summary>
    static void SynchronizeExpeditions(Action ended)
    {
        // Later visits go on at once. The flag is set whatever the answer says, so a failed
        // request is not repeated while the flag stands.
        if (Setting.IsExpeditionInfoSynchronized) ended();
        else MngExpeditionData.SendGetExpeditionInfo(_ =>
        {
            Setting.IsExpeditionInfoSynchronized = true;
            ended();
        });
    }

    void Fill(REWARD_TYPE type, uint[] courses, Action ended)
    {
        var material = m_RecipeMaterialMst;
        // Expeditions found in the tables are dropped when the player's expedition data does not
        // contain them.
        var expeditions =
            Array.FindAll(TransitionSearch.SearchExpeditionFromItem(type, material.MaterialId), MngExpeditionData.ContainsField);
        // Equipment is titled by the recipe that makes it, or by an empty text if there is none,
        // with a held count of 0 and the course tab in front. Other materials show their own name,
        // the count held and the remembered tab.
        var (title, held, tab) = material.IsEquip()
            ? (RecipeMstTable.Instance.FirstOrDefault(row => row.EquipId == material.MaterialId)?.RecipeName
                ?? "", 0, SearchListUI.TabType.Cource)
            : (material.ToName(), material.CountHeld(), Original.m_TraceTabType);
        Menu.SetSearchList(SearchListUI.SearchType.EquipMaterial, type, material.MaterialId, title, held, material.MaterialNum,
            courses, expeditions, tab, OnReceiveCourseId, OnReceiveExpeditionId, ended);
    }

    void OnReceiveCourseId(uint courseId)
    {
        // Has to be set before Open, since Hide reads it to decide whether the list is hidden or
        // left standing.
        m_leavesForRace = true;
        m_RaceProc.Setup(courseId, m_RecipeMaterialMst);
        Open(m_RaceProc);
    }

    void OnReceiveExpeditionId(uint expeditionId)
    {
        // An id without a row is ignored, and the list stays open.
        if (ExpeditionMstTable.FindRow(expeditionId) is not { } expedition) return;
        m_ExpeditionProc.Setup(expedition, m_RecipeMaterialMst.RecipeId);
        Open(m_ExpeditionProc);
    }
}
