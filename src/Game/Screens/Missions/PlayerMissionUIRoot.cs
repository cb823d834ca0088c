/*
 * Fetches the player's missions, sorts them into one list per category and shows one category at a
 * time behind tabs. DoLoadContent drives the start: request the lists, choose the first category
 * shown, reveal the view, then open any notice dialog. The category's number is the index into the
 * tabs, icons, texts and mission lists alike, so these must keep the same order and length.
 * UpdateListData only refills the lists and icons; ChangeCategory must follow it before the scroll
 * list matches them again.
 */
namespace Velda;

/// <summary>The player's missions, how far they are, and the rewards for what is done. Lies over the home screen.</summary>
public partial class PlayerMissionUIRoot : SceneBase
{
    public class ScrollUI : MultilineScrollUI<PlayerMissionListItem>;

    /// <summary>
    /// Set in DoAwake and cleared in DoOnDestroy, so it is non-null just while the scene is alive;
    /// LoadScene uses that to tell whether it must load.
    /// </summary>
    static PlayerMissionUIRoot? mInstance;

    /// <summary>What each category is about, and what it says while there is nothing in it.</summary>
    static readonly (SystemTextKey Note, SystemTextKey Empty)[] s_texts =
    [
        (SystemTextKey.PlayerMission_Main_Nonte, SystemTextKey.PlayerMission_Main_Empty),
        (SystemTextKey.PlayerMission_Daily_Nonte, SystemTextKey.PlayerMission_Daily_Empty),
        (SystemTextKey.PlayerMission_Event_Nonte, SystemTextKey.PlayerMission_Event_Empty),
    ];

    // By category.
    [SceneField] UITabButton[] m_Tabs = [];
    [SceneField] NotifyNumberIcon[] m_NotifyIcons = [];
    /// <summary>
    /// Its three slots also set how many categories UpdateListData asks for. Each inner array is
    /// replaced as a whole, not edited in place.
    /// </summary>
    readonly PlayerMissionDataWithMst[][] m_Missions = [[], [], []];

    [SceneField] BackButton m_BackButton = null!;
    [SceneField] UIButtonEvent m_AcceptAllBtn = null!;
    [SceneField] Label m_EmptyLabel = null!;
    [SceneField] Label m_MessageLabel = null!;
    [SceneField] ScrollUI m_ScrollUI = new();
    [SceneField] PlayerMissionDialog m_Dialog = null!;

    /// <summary>Hidden until the missions are there.</summary>
    [SceneField] SceneNode m_ViewRoot = null!;
    [SceneField] MenuTweenManager m_MenuTweenManager = null!;

    MISSION_CATEGORY m_CurrentCategory;

    /// <summary>Where the player goes from here; called when the screen has left.</summary>
    public Action? mOnBack;

    /// <summary>
    /// Looked up afresh at each use, so callbacks made once in DoAwake still see the category and
    /// list of the moment.
    /// </summary>
    PlayerMissionDataWithMst[] Shown => m_Missions[(int)m_CurrentCategory];

    /// <summary>
    /// Calls back at once if the scene is already there. Otherwise it waits for the load, by whose
    /// end DoAwake must have set the instance.
    /// </summary>
    public static void LoadScene(Action<PlayerMissionUIRoot> onCompleted)
    {
        if (mInstance != null) onCompleted(mInstance);
        else SceneLoader.LoadOver(SceneName.PlayerMission, () => onCompleted(mInstance!));
    }

    public static void DestroyScene() => LevelLoader.UnLoad(SceneName.PlayerMission, null);

    protected override void DoAwake()
    {
        mInstance = this;
        m_ViewRoot.SetActive(false);
        // This hook is static and outlives the screen, which is why DoOnDestroy has to take it
        // back.
        HomeBottomMenuButton.OnClickHome = GoBack;
        m_BackButton.OnClick(GoBack);
        m_AcceptAllBtn.OnClick(GetAcceptAll);
        for (var i = 0; i < m_Tabs.Length; i++)
        {
            // The copy belongs to one turn of the loop. Had the lambda captured i itself, every
            // tab would pass the value i has after the loop, 3 for three tabs.
            var category = (MISSION_CATEGORY)i;
            m_Tabs[i].OnClickEvent(() => ChangeCategory(category, null));
        }
        // The index counts within Shown, so the scroll list must have been created with the length
        // of the list now shown.
        m_ScrollUI.mInitializedItem = data => data.mValue.SetItem(Shown[data.mIndex], Choose);
    }

    protected override void DoLoadContent(Action onCompleted)
    {
        HeaderFooterManager.Instance.SetActive(true);
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.PlayerMission);
        // Each step starts when the one before reports its end. If the request fails, its step
        // never does so: the view stays hidden and onCompleted is not called from here.
        new SingleTask
        {
            GetMissionList,
            ended => ChangeCategory(MISSION_CATEGORY.NONE, ended),
            Show,
            DispOpenNotifyDialog,
        }.Play(onCompleted);
    }

    protected override void DoOnDestroy()
    {
        HomeBottomMenuButton.OnClickHome = null;
        (mInstance, mOnBack) = (null, null);
    }

    /// <summary>Without the missions there is nothing to see: the player goes back.</summary>
    void GetMissionList(Action ended) =>
        MngPlayerMissionData.SendGetPlayerMissionList(answer => Dialog.ResultCodeDialog(answer.ResultCode, () =>
    {
        // Must come before ended, because the next step reads the lists to build the scroll view.
        UpdateListData();
        ended();
    }, () => mOnBack.Call()));

    void UpdateListData()
    {
        for (var i = 0; i < m_Missions.Length; i++)
        {
            // For example, cleared missions with reward limits 200 and 100, cleared ones without a
            // limit dated 5 and 9, and an unread one come out as limit 100, limit 200, date 9,
            // date 5, unread. SortId and then MissionId settle ties. The icon gets the number of
            // cleared missions, which may be 0.
            m_Missions[i] = SortedList(MngPlayerMissionData.GetPlayerMissionList((MISSION_CATEGORY)i));
            m_NotifyIcons[i].SetIconActive(m_Missions[i].Count(static mission => mission.IsClear));
        }
    }

    /// <summary>Rewards first, those that can be lost before all others; then what is new, and then the rest.</summary>
    static PlayerMissionDataWithMst[] SortedList(IEnumerable<PlayerMissionDataWithMst> missions) => [.. missions
        .OrderBy(static mission => mission switch
        {
            { IsClear: true, MissionRewardLimitDate: > 0 } => 0,
            { IsClear: true } => 1,
            { IsRead: false } => 2,
            _ => 3,
        })
        .ThenBy(static mission => mission.IsClear ? mission.MissionRewardLimitDate : 0)
        .ThenByDescending(static mission => mission is { IsClear: true, MissionRewardLimitDate: 0 } ? mission.MissionDate : 0)
        .ThenBy(static mission => mission.SortId)
        .ThenBy(static mission => mission.MissionId)];

    void ChangeCategory(MISSION_CATEGORY category, Action? onComplete)
    {
        // Has to be first, since Shown below depends on it.
        m_CurrentCategory = category;
        for (var i = 0; i < m_Tabs.Length; i++) m_Tabs[i].SetTab(i == (int)category);
        var (note, empty) = s_texts[(int)category];
        m_MessageLabel.SetText(note);
        m_EmptyLabel.SetText(empty);
        m_EmptyLabel.SetActive(Shown.Length == 0);
        // Asked without a category, unlike the rest of this method, so the button does not go by
        // the list of the chosen tab.
        var hasRewards = MngPlayerMissionData.GetClearCount() > 0;
        m_AcceptAllBtn.SetGrayoutInChildren(!hasRewards, isColliderEnable: hasRewards);
        // Rebuilds the list from nothing even if the category is the same. Unloading waits until
        // the new items have been created, and only then is the caller told; a tab passes no
        // callback.
        m_ScrollUI.ClearAndCreate(Shown.Length, () =>
        {
            Global.ResourcesUnload(immediately: false, null);
            onComplete.Call();
        });
    }

    void Choose(PlayerMissionDataWithMst mission)
    {
        if (mission.IsClear) Accept(mission);
        else m_Dialog.OpenDetail(mission);
    }

    void Show(Action onComplete)
    {
        m_ViewRoot.SetActive(true);
        m_MenuTweenManager.ShowUndisturbed(onComplete);
    }

    /// <summary>
    /// Hands over mOnBack as it is at this moment, so it must be set before the player can leave. A
    /// failed request calls mOnBack directly instead, as there is no visible menu to move out.
    /// </summary>
    void GoBack() => m_MenuTweenManager.HideUndisturbed(mOnBack);
}
