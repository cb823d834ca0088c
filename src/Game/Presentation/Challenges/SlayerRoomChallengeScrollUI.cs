/*
 * Holds the single challenge panel and leads from a tapped challenge to its courses. The host
 * calls CreateInstance, then Setup to build the pages, then Show, which brings in either the pages
 * or the search list left open earlier. Wire connects each page to this panel, and a tap ends in
 * OnTransition: an enemy challenge opens the search list, any other loads the stage selection.
 * Static fields carry the choice beyond the life of the panel. Input is turned off while something
 * moves or loads, so a path that stays here has to turn it on again.
 */
namespace Velda;

/// <summary>The challenges of one character, or of all who are at home, and the way from a challenge to where it is met.</summary>
public class SlayerRoomChallengeScrollUI : SceneComponent
{
    const string CHALLENGE_UI_PATH = "UI/Scenens/Slayer/Challenge/Challenge.blueprint";
    /// <summary>
    /// Not 0, which is the index of the first row.
    /// </summary>
    const int NoChallenge = -1;

    /// <summary>
    /// Set when the panel has loaded and cleared in OnDestroyed, so that the next CreateInstance
    /// loads a new one.
    /// </summary>
    static SlayerRoomChallengeScrollUI? s_instance;

    /// <summary>The challenge whose search list was opened last.</summary>
    static uint s_searchedChallengeId;

    [SceneField] CharaTitleDialog m_TitleDialog = null!;
    [SceneField] ChallengePager m_Pager = null!;
    [SceneField] MenuTweenManager m_MenuTween = null!;
    [SceneField] SearchListUI m_SearchList = null!;

    /// <summary>
    /// True from the opening of the search list until SearchListHide or the next Setup.
    /// </summary>
    public static bool IsSearchList { get; set; }

    /// <summary>Outlives the room: unless it is -1, the panel comes up with the search list that the player left.</summary>
    public static int SelectedChallengeIndex { get; set; } = NoChallenge;

    public Action? OnShowSearchList { get; set; }

    /// <summary>Lets the host take touches, or not.</summary>
    public Action<bool>? OnEnableInput { get; set; }

    public static void CreateInstance(SceneNode parentObj, Action<SlayerRoomChallengeScrollUI> onComp)
    {
        if (s_instance != null) onComp(s_instance);
        else GoLoader.Load<SlayerRoomChallengeScrollUI>(CHALLENGE_UI_PATH, parentObj, panel =>
        {
            s_instance = panel!;
            s_instance.Node.SetActive(false);
            onComp(s_instance);
        }, usesLoadingMark: true);
    }

    /// <summary>Builds the pages, which wait unseen for <see cref="Show"/>.</summary>
    public void Setup(uint charaId, Action? onComp)
    {
        IsSearchList = false;
        // Pages that are already there stay as they are, and charaId is then ignored. Hide clears
        // them, so the next Setup builds new ones.
        if (m_Pager.HasPages)
        {
            onComp.Call();
            return;
        }
        var isAll = SlayerRoomDataManager.ChallengeUIType == ChallengeListType.All;
        Node.SetActive(true);
        // When nobody is at home the list falls back to charaId alone, because the pager needs at
        // least one id.
        m_Pager.Create(isAll && CharactersAtHome() is [_, ..] all ? all : [charaId], charaId, isAll, Wire, onComp);
        m_MenuTween.WaitToShow();
    }

    public void Show(Action? onComp)
    {
        EnableInput(false);
        // The index only tells that a search list was left open. The challenge is found by its id,
        // since a row changes place in the sorted list once it is cleared.
        if (SelectedChallengeIndex != NoChallenge && FindSearchedChallenge() is { } data)
        {
            m_Pager.Clear();
            ShowSearchList(CharaChallengeMstTable.Require(data.challenge_id), data, isHideChallengeUI: false, onComp);
            return;
        }
        SelectedChallengeIndex = NoChallenge;
        m_MenuTween.Show(() =>
        {
            EnableInput(true);
            NavigationUI.PlayFirstNavi(FirstNaviKey.CharaChallenge, onComp);
        });
    }

    /// <summary>It is for the host to take touches again.</summary>
    public void Hide(Action? onComp, bool isInactive = true)
    {
        EnableInput(false);
        m_MenuTween.Hide(() =>
        {
            m_Pager.Clear();
            // ShowSearchList passes false, which keeps the panel active for the list that follows.
            Node.SetActive(!isInactive);
            onComp.Call();
        });
    }

    /// <summary>
    /// The pages were cleared when the search list opened, so Setup has to run again before Show
    /// can bring them in.
    /// </summary>
    public void SearchListHide(Action? onComp)
    {
        (SelectedChallengeIndex, IsSearchList) = (NoChallenge, false);
        EnableInput(false);
        m_SearchList.Hide(isForward: false, () =>
        {
            EnableInput(true);
            onComp.Call();
        });
    }

    /// <summary>
    /// The title button turns input off when pressed, and closing the dialog turns it back on.
    /// </summary>
    protected override void OnWake() => m_TitleDialog.mOnClosed += () => EnableInput(true);

    protected override void OnDestroyed() => s_instance = null;

    static uint[] CharactersAtHome() =>
    [
        .. MngCharaData.CharaList(SortFlag.Favorite, LeaveCharaFlag.WithOut)
            .Where(static chara => !chara.IsExpedition).Select(static chara => chara.CharaId),
    ];

    /// <summary>As it stands now; none when a race has taken the character on to the next group.</summary>
    CharaChallengeData? FindSearchedChallenge() =>
        Array.Find(SlayerRoomChallengeUI.ChallengesOf(m_Pager.CurrentCharaId), static data => data.challenge_id == s_searchedChallengeId);

    void EnableInput(bool isEnabled) => OnEnableInput?.Invoke(isEnabled);

    void Wire(SlayerRoomChallengeUI page)
    {
        page.OnEnableInput = EnableInput;
        page.OnOpenCharaTitleDlg = charaId => m_TitleDialog.CreateScrollUI(charaId, m_TitleDialog.Open);
        // The page calls this before OnTransition, which resets the index again for a course.
        page.OnSetSelectedChallengeIdx = static index => SelectedChallengeIndex = index;
        page.OnTransition = OnTransition;
    }

    void OnTransition(CharaChallengeData data, CharaChallengeMst mst)
    {
        // Condition1 depends on the type: an enemy to search for with ATTACK_ENEMY, otherwise the
        // id of a course. CanSelect lets only these two types of challenge be tapped.
        SlayerRoomDataManager.CurrentCharaID = m_Pager.CurrentCharaId;
        if (mst.ChallengeType == CHALLENGE_TYPE.ATTACK_ENEMY)
        {
            ShowSearchList(mst, data, isHideChallengeUI: true, null);
            return;
        }
        SelectedChallengeIndex = NoChallenge;
        Protocol.ClientProtocol
            .Recv_get_course_data_r_completed_once(answer =>
                Dialog.ResultCodeDialog(answer.ResultCode, () => GotoCourse(mst.Condition1), () => EnableInput(true)))
            .send_get_course_data([mst.Condition1]);
    }

    void GotoCourse(uint courseId)
    {
        // A course that is unknown counts as not open: the player gets a message and stays on the
        // panel.
        if (MngQuestData.GetCourseData(courseId) is null or { QuestStatus: QUEST_STATUS.NO_OPEN })
        {
            Dialog.CreateConfirmDialog("", SystemTextKey.SlayerRoom_ChallengeNotOpenCourse.ToText(), null, isFade: true)?.Open();
            EnableInput(true);
            return;
        }
        SlayerRoomDataManager.PrevSceneType = SlayerRoomDataManager.PREV_SCENE_TYPE.StageSelectTeamView;
        StageSelectSceneData.Instance.SetComesFromSlayerRoom(courseId);
        SceneLoader.LoadScene(SceneName.StageSelect);
    }

    /// <summary>
    /// Runs strictly in order, with input coming back only after the list is shown. From a tap the
    /// pages are hidden first; from Show they were never brought in, so that step is left out.
    /// </summary>
    void ShowSearchList(CharaChallengeMst mst, CharaChallengeData data, bool isHideChallengeUI, Action? onComp)
    {
        (s_searchedChallengeId, IsSearchList) = (data.challenge_id, true);
        uint[] courseIds = [.. TransitionSearch.SearchCourseFromEnemy(mst.Condition1).Distinct()];
        var steps = new SingleTask { () => OnShowSearchList.Call() };
        if (isHideChallengeUI) steps.Add(ended => Hide(ended, isInactive: false));
        steps.Add(ended => MngQuestData.SendGetCourseData(courseIds, ended));
        // CanRace filters inside this step, not when the steps are put together, because it reads
        // the course data that the step before has requested.
        steps.Add(ended => m_SearchList.SetSearchList(SearchListUI.SearchType.Enemy, REWARD_TYPE.NONE, mst.Condition1, mst.Title,
            data.now_count, data.goal_count, [.. courseIds.Where(CanRace)], [], SearchListUI.TabType.Cource, null, null, ended));
        steps.Add(ended => m_SearchList.Show(isForward: true, ended));
        steps.Add(() => EnableInput(true));
        steps.Play(onComp);
    }

    /// <summary>
    /// A course without data fails the pattern and is left out. One with SoloFlag 1 counts only at
    /// NORMAL rank.
    /// </summary>
    static bool CanRace(uint courseId) =>
        MngQuestData.GetCourseData(courseId) is { IsOpen: true } course
            && (course.Mst.SoloFlag != 1 || course.QuestRank == QUEST_RANK.NORMAL);
}
