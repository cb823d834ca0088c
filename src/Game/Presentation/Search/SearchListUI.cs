/*
 * Fills a panel with one enemy or thing and with two lists, courses and expeditions, that take
 * turns as tabs. SetSearchList does the filling while the tween holds the panel back, and Show and
 * Hide then bring it in and take it away. A touch on a row goes to the callbacks that
 * SetSearchList was given. Without one for courses GotoRace changes the scene itself, while an
 * expedition then leads nowhere.
 */
using static Common.SlayerRoomDataManager;

namespace Velda;

/// <summary>Shows an enemy or a thing, and the courses and expeditions on which it is found. Its opener finds those.</summary>
public class SearchListUI : SceneComponent
{
    public const string DefaultBlueprintPath = "UI/Scenens/Common/SearchList/SearchList.blueprint";

    public enum SearchType
    {
        Enemy = 0,
        Item = 1,
        EquipMaterial = 2,
        EvoMaterial = 3,
    }

    public enum TabType
    {
        Cource = 0,
        Expedition = 1,
    }

    [SceneField] Label m_TitleName = null!;
    [SceneField] Label m_NowName = null!;
    [SceneField] Label m_NowNumName = null!;
    [SceneField] SceneNode m_Target = null!;
    [SceneField] Label m_TargetName = null!;
    [SceneField] Label m_TargetNumName = null!;
    [SceneField] RewardIcon m_Icon = null!;
    [SceneField] SpriteWidget m_EnemyImag = null!;
    [SceneField] SearchListCourseScroll m_CourseScroll = null!;
    [SceneField] SearchListExpeditionScroll m_ExpeditionScroll = null!;
    [SceneField] UITabButton m_CourseTabBtn = null!;
    [SceneField] UITabButton m_ExpeditionTabBtn = null!;
    [SceneField] MenuTweenManager m_MenuTween = null!;

    readonly LazyDialog<CourseDetailDialog> m_CourseDetailDialog = new(CourseDetailDialog.DefaultBlueprintPath);
    readonly LazyDialog<ExpeditionRewardDetailDialog> m_ExpeditionRewardDetailDialog =
        new(ExpeditionRewardDetailDialog.DefaultBlueprintPath);
    /// <summary>
    /// Replaced by each SetSearchList, with null too, so that a callback of an earlier opener does
    /// not linger.
    /// </summary>
    Action<uint>? m_NotifySelectCourseId, m_NotifySelectExpeditionId;

    public TabType CurrentTabType { get; private set; }

    static bool IsInRoom => SceneLoader.CurrentScenePath == SceneName.SlayerRoom;

    /// <summary>Fills the panel, which waits unseen for <see cref="Show"/>.</summary>
    /// <param name="nowNum">Counts for enemies only, as does <paramref name="targetNum"/>.</param>
    /// <param name="notifySelectCourseId">Without it, a course leads to the stage selection.</param>
    public void SetSearchList(
        SearchType searchType, REWARD_TYPE rewardType, uint detailId, string titleName, uint nowNum, uint targetNum, uint[] courseIds,
        uint[] expeditionIds, TabType tabType, Action<uint>? notifySelectCourseId,
        Action<uint>? notifySelectExpeditionId, Action? onComplete)
    {
        (m_NotifySelectCourseId, m_NotifySelectExpeditionId) = (notifySelectCourseId, notifySelectExpeditionId);
        Node.SetActive(true);
        m_MenuTween.WaitToShow();
        m_TitleName.SetText(titleName);
        var isEnemy = searchType == SearchType.Enemy;
        m_EnemyImag.SetActive(isEnemy);
        m_Icon.Node.SetActive(!isEnemy);
        m_ExpeditionTabBtn.Node.SetActive(!isEnemy);
        // For an item this node is hidden, though ShowThing sets the target labels all the same.
        m_Target.SetActive(searchType != SearchType.Item);
        // For Item the caller's reward type is ignored and ITEM is used; the two material types
        // pass theirs on, which may be RECIPE.
        if (isEnemy) ShowEnemy(detailId, nowNum, targetNum);
        else ShowThing(searchType, searchType == SearchType.Item ? REWARD_TYPE.ITEM : rewardType, detailId);

        // Both lists are active while they are being filled. SetTab hides one of them only after
        // both have been created.
        m_CourseScroll.Node.SetActive(true);
        m_ExpeditionScroll.Node.SetActive(true);
        // The steps run one after another: courses, expeditions, the tab, then a wait of one
        // frame. Only after that does the caller hear that the panel is ready to be shown.
        new SingleTask
        {
            ended => m_CourseScroll.CreateScrollItem(searchType, courseIds, ended, GotoRace, OpenCourseDetailDialog),
            ended => m_ExpeditionScroll.CreateScrollItem(expeditionIds, ended, GotoExpedition, OpenExpeditionRewardDetailDialog),
            () => SetTab(tabType),
            static ended => RoutineUtils.CallWaitForOneFrame(ended),
        }.Play(onComplete);
    }

    public void Show(bool isForward, Action? onComplete)
    {
        Node.SetActive(true);
        m_MenuTween.ShowUndisturbed(onComplete);
    }

    /// <summary>
    /// The node is switched off when the tween has ended, not before, or the movement would not be
    /// seen.
    /// </summary>
    public void Hide(bool isForward, Action? onComplete) => m_MenuTween.HideUndisturbed(() =>
    {
        Node.SetActive(false);
        onComplete.Call();
    });

    /// <summary>
    /// Only switches what is visible. The lists are not filled again, so the tab buttons may call
    /// this as often as they like.
    /// </summary>
    public void SetTab(TabType tabType)
    {
        CurrentTabType = tabType;
        m_CourseTabBtn.SetTab(tabType == TabType.Cource);
        m_CourseScroll.Node.SetActive(tabType == TabType.Cource);
        m_ExpeditionTabBtn.SetTab(tabType == TabType.Expedition);
        m_ExpeditionScroll.Node.SetActive(tabType == TabType.Expedition);
    }

    public void GotoRace(uint courseId)
    {
        // Noted before the branches below, so in the room the course is recorded even when a
        // callback takes over.
        if (IsInRoom) StageSelectSceneData.Instance.SetComesFromSlayerRoom(courseId);
        // The callback goes before the other ways. Without it a course whose SoloFlag is 1 asks
        // for confirmation first, and any other goes straight to the stage selection. An id
        // without a row fails the pattern and so counts as an ordinary course. Outside the room
        // PrevSceneType is passed to itself and keeps its value.
        if (m_NotifySelectCourseId != null) m_NotifySelectCourseId(courseId);
        else if (CourseMstTable.FindRow(courseId) is { SoloFlag: 1 }) GotoGrandBoss();
        else GotoStageSelect(IsInRoom ? PREV_SCENE_TYPE.StageSelectTeamView : PrevSceneType);
    }

    public void GotoExpedition(uint expeditionId) => m_NotifySelectExpeditionId?.Invoke(expeditionId);

    public void OpenCourseDetailDialog(CourseDataWithMst? courseData)
    {
        if (courseData != null) m_CourseDetailDialog.Use(this, dialog => dialog.Open(courseData));
    }

    public void OpenExpeditionRewardDetailDialog(uint expeditionId)
    {
        // Zero opens nothing, just as null does for a course.
        if (expeditionId != 0) m_ExpeditionRewardDetailDialog.Use(this, dialog => dialog.Open(expeditionId));
    }

    protected override void OnWake()
    {
        m_CourseTabBtn.OnClickEvent(() => SetTab(TabType.Cource));
        m_ExpeditionTabBtn.OnClickEvent(() => SetTab(TabType.Expedition));
        m_MenuTween.WaitToShow();
    }

    /// <summary>
    /// Must run after SetSearchList has switched the picture on, since an enemy without a row
    /// switches it off again. The counts are shown in either case.
    /// </summary>
    void ShowEnemy(uint enemyId, uint nowNum, uint targetNum)
    {
        m_NowName.SetText(SystemTextKey.SearchUI_EnemyNow);
        m_NowNumName.SetText(SystemTextKey.Common_EnemyNum, nowNum);
        m_TargetName.SetText(SystemTextKey.SearchUI_EnemyTargetNow);
        m_TargetNumName.SetText(SystemTextKey.Common_EnemyNum, targetNum);
        if (EnemyMstTable.FindRow(enemyId) is { } enemy)
            m_EnemyImag.SetAtlasSprite(enemy.IconAtlasName, enemy.IconSpriteName, snap: true, null);
        else m_EnemyImag.SetActive(false);
    }

    void ShowThing(SearchType searchType, REWARD_TYPE rewardType, uint detailId)
    {
        var isRecipe = rewardType == REWARD_TYPE.RECIPE;
        // Null means that the player owns none or that the thing is not counted, and shows as 0
        // below. A recipe is never looked up: EquipMaterial with RECIPE gives null, while
        // EquipMaterial with another type asks the inventory for the equipment material.
        var amount = searchType switch
        {
            SearchType.Item => MngInventoryData.FindItemData(detailId)?.Amount,
            SearchType.EvoMaterial => MngInventoryData.FindEvolveMaterialData(detailId)?.Amount,
            _ => isRecipe ? null : MngInventoryData.FindEquipMaterialData(detailId)?.Amount,
        };
        m_NowName.SetText(SystemTextKey.SearchUI_MaterialNow);
        m_NowNumName.SetText(amount ?? 0);
        m_TargetName.SetText(SystemTextKey.SearchUI_MaterialSell);
        // The price is that of the material's row. A recipe, or an id without a row there, shows
        // 0.
        m_TargetNumName.SetText(SystemTextKey.Common_MoneyNum, isRecipe ? 0 : MaterialMstTable.FindRow(detailId)?.SellPrice ?? 0);
        m_Icon.SetIcon(rewardType, detailId, 0, null, null, null);
    }

    static void GotoGrandBoss() =>
        GrandBoss.Confirm(StageSelectSceneData.Instance.CourseData, static () => GotoStageSelect(PREV_SCENE_TYPE.StageSelectVsGrandBoss));

    static void GotoStageSelect(PREV_SCENE_TYPE wayBack)
    {
        // Set before the load, so that the way back is already in place when the next scene
        // starts.
        PrevSceneType = wayBack;
        SceneLoader.LoadScene(SceneName.StageSelect);
    }
}
