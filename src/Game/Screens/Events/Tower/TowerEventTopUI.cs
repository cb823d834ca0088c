/*
 * Runs the tower screen. Fill reads the floors, loads the sky and only then creates the list,
 * whose selection goes straight to the info panel through OnTapCourse. StartRace notes the raced
 * course in MngTowerEventData, and ChooseFloor uses that note to decide where the list stands when
 * the screen is filled again. Buying challenges changes the count alone, so afterwards only the
 * buttons are set up anew.
 */
namespace Velda;

/// <summary>The tower: its floors, what the chosen one holds, and the start of a race on it.</summary>
public class TowerEventTopUI : EventBaseUI
{
    const uint MaxChallengeCount = 3;

    [SceneField] TowerEventCourseInfo mCourseInfo = null!;
    [SceneField] TowerEventCourseList mCourseList = null!;
    [SceneField] TowerEventBgScroll mBgScroll = null!;
    [SceneField] UIButtonEvent mStartRaceButton = null!;
    [SceneField] UIButtonEvent mRecoveryButton = null!;
    [SceneField] UIButtonEvent mHowToButton = null!;
    [SceneField] SceneNode mEventEndTextUI = null!;
    [SceneField] Label mOwnPhantomPoint = null!;
    [SceneField] Label mStartRaceBtnText = null!;
    [SceneField] OrbAndTicketUseConfirmDialog m_UseConfirmDialog = null!;

    protected override void OnWake()
    {
        mStartRaceButton.OnClick(StartRace);
        mRecoveryButton.OnClick(() => m_UseConfirmDialog.Open(BILLING_ACTION_TYPE.ADD_TOWER_COUNT));
        mHowToButton.OnClick(() => Dialog.OpenEventDetail(Event.EventId));
        m_UseConfirmDialog.OnDecide = BuyChallenges;
        // Must be in place before the list is created, because the list calls it without a null
        // check.
        mCourseList.OnTapCourse = mCourseInfo.SetUI;
        HomeBottomMenuButton.OnChangeEvent += ForgetLastRace;
    }

    /// <summary>
    /// The event belongs to the button's type and not to this screen, so the handler would go on
    /// running after the screen is gone.
    /// </summary>
    protected override void OnDestroyed() => HomeBottomMenuButton.OnChangeEvent -= ForgetLastRace;

    protected override void Fill(Action onComp)
    {
        var floors = TowerData.FloorsOf(Event.EventId);
        mOwnPhantomPoint.SetText(SystemTextKey.RankingPoint.ToText(MngTowerEventData.PhantomPoint));
        SetupStartRaceButton();
        mBgScroll.CreateScrollUI(Event.TopTextureName, () => mCourseList.CreateScrollUI(floors, ChooseFloor(floors), onComp));
    }

    static void ForgetLastRace(Action ended)
    {
        MngTowerEventData.InitPrevCourseData();
        ended();
    }

    /// <summary>The one that was raced last, unless the player has just climbed past it; else the highest that is open.</summary>
    TowerData? ChooseFloor(List<TowerData> floors)
    {
        // IsPrevCourseCleared holds the state from before the race. If floor 3 was raced for the
        // first time it is false, and a newly built list opens at the highest open floor: 4 if
        // floor 3 is now completed, else 3. If floor 2 was raced again after being cleared, the
        // list returns to 2.
        var returnsToLast = mCourseList.IsCompCreateCourseList || MngTowerEventData.IsPrevCourseCleared;
        // The floors run from the top down, so the first open one is the highest. If none is open
        // the lowest is taken, and an empty list gives null, which hides the info panel.
        return floors.Find(floor => returnsToLast && floor.CourseData.CourseId == MngTowerEventData.PrevCourseId)
            ?? floors.Find(static floor => floor.IsOpen) ?? floors.LastOrDefault();
    }

    void SetupStartRaceButton()
    {
        var count = MngTowerEventData.ChallengeCount;
        // At most one of the two buttons shows; once the event has ended, the text replaces both.
        mStartRaceButton.SetActive(count > 0 && !Event.IsEnd);
        mRecoveryButton.SetActive(count == 0 && !Event.IsEnd);
        mEventEndTextUI.SetActive(Event.IsEnd);
        mStartRaceBtnText.SetText(SystemTextKey.TowerEvent_RaceStartButtonText.ToText(count, MaxChallengeCount));
    }

    void StartRace()
    {
        if (mCourseList.Selected is not { } floor) return;
        // Closed floors can be selected and looked at, and are refused only here. The message
        // names the floor below, such as 4 for floor 5.
        if (!floor.IsOpen)
        {
            Say(SystemTextKey.TowerEvent_UnLockCourseDialog_Title,
                SystemTextKey.TowerEvent_UnLockCourseDialog_Comment.ToText(floor.Number - 1));
            return;
        }
        // IsClear has to be noted before the race, since ChooseFloor needs to know whether the
        // floor was new to the player.
        StageSelectSceneData.Instance.SetFromCourse(floor.CourseData.CourseId);
        (MngTowerEventData.PrevCourseId, MngTowerEventData.IsPrevCourseCleared) = (floor.CourseData.CourseId, floor.CourseData.IsClear);
        OnStartRace();
    }

    void BuyChallenges()
    {
        // Read before the request, so that the message can show the old count beside the new one.
        var before = MngTowerEventData.ChallengeCount;
        MngTowerEventData.SendRecoveryChallengeCount(() =>
        {
            // The answer comes later, when the screen may already have been destroyed.
            if (this == null) return;
            SetupStartRaceButton();
            Say(SystemTextKey.TowerEvent_AddTowerCountDialog_Title, SystemTextKey.TowerEvent_AddedTowerCountDialog_Comment
                .ToText(before, MaxChallengeCount, MngTowerEventData.ChallengeCount, MaxChallengeCount));
        }, RefreshCount);
    }

    /// <summary>Midnight has brought new challenges, and the screen doesn't know of them.</summary>
    void RefreshCount() => MngTowerEventData.SendGetData(Event.EventId, _ =>
    {
        if (this != null) SetupStartRaceButton();
    });

    static void Say(SystemTextKey title, string message) => Dialog.Tell(title.ToText(), message);
}
