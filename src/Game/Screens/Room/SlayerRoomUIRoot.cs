/*
 * Runs the slayer room as a small state machine. DoLoadContent prepares the selection,
 * CheckPrevScene picks the first status from the way in, and EntryEvent connects the buttons and
 * subscribes OnChangeRoomStatus, which starts the first transition. From then on, menu taps, the
 * footer and the back button mostly just set Status, and the transition does the rest.
 * m_InvalidInputCollider blocks input during a transition and also tells the back and footer
 * handlers that one is under way.
 */
using static Common.SlayerRoomDataManager;

namespace Velda;

/// <summary>Where the player chooses a slayer and spends time with them. Each change of its status is one transition.</summary>
public partial class SlayerRoomUIRoot : SceneBase
{
    public enum RoomStatus
    {
        SELECT_SLAYER = 0,
        CHARA_DETAIL = 1,
        ROOM_MAIN = 2,
        SKIN_SHIP = 3,
        PRESENT = 4,
        VOICE = 5,
        TRIAL = 6,
        ALBUM = 7,
        PROFILE = 8,
    }

    const uint TutorialCharaId = 10000002;

    [SceneField] SlayerSelectMain m_SlayerSelect = null!;
    [SceneField] RoomMenuUI m_RoomMenu = null!;
    [SceneField] BackButton m_BackButton = null!;
    [SceneField] UIButtonEvent m_DecideButton = null!;
    [SceneField] BoxArea m_InvalidInputCollider = null!;

    readonly ReactiveProperty<RoomStatus> m_RoomStatus = new(RoomStatus.SELECT_SLAYER);

    /// <summary>The player comes in, rather than back: only then model and talk follow a change of the slayer's health.</summary>
    bool m_IsStepRoomMain = true;
    /// <summary>
    /// The second is set once the server has sent the details, so they are fetched once for the
    /// whole scene.
    /// </summary>
    bool m_IsFirstShow = true, m_IsRecvDetailData;

    [SceneField("puppet2D")] public SlayerRoomPuppet2D Model { get; private set; } = null!;

    /// <summary>Cards of later versions are not out yet.</summary>
    public uint CardVersion { get; private set; }

    /// <summary>
    /// Once EntryEvent has subscribed, setting a different value starts a transition at once, while
    /// setting the same value does nothing. Whatever the transition reads must be set before.
    /// </summary>
    RoomStatus Status { get => m_RoomStatus.Value; set => m_RoomStatus.Value = value; }

    /// <summary>
    /// The collider lies in the way of input, so enabling it means blocking.
    /// </summary>
    public void EnableInput(bool isEnable) => m_InvalidInputCollider.Enabled = !isEnable;

    public void EnableBackButton(bool isEnable) => m_BackButton.Enable = isEnable;

    /// <summary>Input stays blocked until the next transition has ended.</summary>
    public void GoBack()
    {
        EnableInput(false);
        // Passed to Model.Load, where false keeps the condition read earlier. OnDecideSlayer sets
        // it to true again.
        m_IsStepRoomMain = false;
        // From the menu the status can change directly, since HideRoom puts the menu away. An open
        // screen has to be closed first, while Status still names it.
        if (Status == RoomStatus.SELECT_SLAYER) SceneLoader.LoadScene(SceneName.Home);
        else if (Status == RoomStatus.ROOM_MAIN) Status = RoomStatus.SELECT_SLAYER;
        else if (Status == RoomStatus.TRIAL) OnBackFromChallenge();
        else HideScreen(() => Status = RoomStatus.ROOM_MAIN);
    }

    protected override void DoLoadContent(Action onCompleted)
    {
        HeaderFooterManager.Instance.SetActive(true);
        HeaderFooterManager.Instance.SetActiveButtonSprite(SceneName.SlayerRoom);
        // The steps run one after another, each waiting for the one before. CheckPrevScene must
        // precede EntryEvent, so that the status is settled before anyone listens to it.
        new SingleTask
        {
            static ended => Global.InitializeStream.Subscribe(_ => ended()),
            static ended => MngUserData.SynchronizeTime(isProtocolSync: false, ended, ended),
            static ended => NavigationUI.EndMessage(0f, 0f, ended),
            ended => m_SlayerSelect.Setup(SlayerSelectMain.MODE.SlayerSelect, OnDecideSlayer, static id => CurrentCharaID = id, ended),
            () => m_SlayerSelect.SetActive(false),
            CheckPrevScene,
            EntryEvent,
            GuideIntoRoom,
            RoutineUtils.CallWaitForOneFrame,
            static () => SceneLoader.LoadEndScene(),
        }.Play(onCompleted);
    }

    protected override void DoUpdate() => CloseOfferWhenFree();

    /// <summary>
    /// The handler is static and would outlive the scene, calling into a destroyed room.
    /// </summary>
    protected override void DoOnDestroy() => HomeBottomMenuButton.OnClickSlayerRoom = null;

    /// <summary>Decides by the way in what shows first.</summary>
    void CheckPrevScene(Action ended)
    {
        var isGiftTutorial = MngTutorialData.TutorialId == TUTORIAL_ID.GIFT;
        // Comes before the lookup below, which then checks the tutorial's slayer.
        if (isGiftTutorial) CurrentCharaID = TutorialCharaId;

        // If the player doesn't have the current slayer, the way in counts as None and ends in
        // Reset, unless the gift tutorial is on.
        var from = MngCharaData.FindAtCharaId(CurrentCharaID) == null ? PREV_SCENE_TYPE.None : PrevSceneType;
        // Nothing is subscribed yet, so these assignments only choose the first status. Coming
        // from CharaDetail matches no branch: the slayer is kept and the status stays
        // SELECT_SLAYER.
        if (isGiftTutorial || from == PREV_SCENE_TYPE.TouchSkinShip) Status = RoomStatus.ROOM_MAIN;
        else if (from is PREV_SCENE_TYPE.StageSelectTeamView or PREV_SCENE_TYPE.StageSelectChallenge) Status = RoomStatus.TRIAL;
        else if (from != PREV_SCENE_TYPE.CharaDetail) Reset();

        if (Status != RoomStatus.SELECT_SLAYER) BgMovie.SetActive(false);
        // OnBackFromChallenge reads this to return to the map rather than to the room menu.
        if (from == PREV_SCENE_TYPE.StageSelectChallenge) IsBackStageSelectChallenge = true;

        // Who comes back from a course that the search has led to finds the search open again.
        if (from != PREV_SCENE_TYPE.StageSelectTeamView) SlayerRoomChallengeScrollUI.SelectedChallengeIndex = -1;
        // ShowChallenge doesn't fetch the details itself, unlike ShowRoomMenu, so a direct entry
        // into the challenges needs them now.
        if (Status == RoomStatus.TRIAL) FetchDetails(ended);
        else ended();
    }

    void EntryEvent()
    {
        m_BackButton.OnClick(() =>
        {
            // Checked here as well, so going back can't start a second transition during the
            // first.
            if (!m_InvalidInputCollider.Enabled) GoBack();
        });
        m_RoomMenu.OnSelectMenuItem = OnPushRoomMenuItem;
        m_SlayerSelect.OnSelectStatusButton = () => Status = RoomStatus.CHARA_DETAIL;
        HomeBottomMenuButton.OnClickSlayerRoom = OnPushFooterSlayerBtn;
        // Subscribing delivers the present status at once, which starts the first transition. It
        // therefore stands last, after the handlers are set, and AddTo ends it with this object.
        m_RoomStatus.Subscribe(OnChangeRoomStatus).AddTo(this);
    }

    /// <summary>Once in a visit.</summary>
    void FetchDetails(Action ended)
    {
        if (m_IsRecvDetailData)
        {
            ended();
            return;
        }
        Protocol.ClientProtocol.Recv_get_chara_detail_info_r_completed_once(answer =>
        {
            // After a failure this stays false, so the next call asks the server again.
            m_IsRecvDetailData = answer.IsSuccess();
            if (m_IsRecvDetailData) CardVersion = answer.card_version;
            answer.ShowThen(ended);
        }).send_get_chara_detail_info();
    }

    void OnDecideSlayer(uint charaId)
    {
        (CurrentCharaID, m_IsStepRoomMain) = (charaId, true);
        // Set last, because it starts the transition that reads the two values above.
        Status = RoomStatus.ROOM_MAIN;
    }

    void OnPushRoomMenuItem(MenuID item)
    {
        const SUB_TUTORIAL_ID Challenges = SUB_TUTORIAL_ID.CHARA_CHALLENGE;
        switch (item)
        {
            case MenuID.SKIN_SHIP: OnTouchSkinship(); break;
            case MenuID.PRESENT: Status = RoomStatus.PRESENT; break;
            case MenuID.VOICE: Status = RoomStatus.VOICE; break;
            // While the challenges are locked this guard fails, and the next case opens their
            // dialog instead.
            case MenuID.TRIAL when Challenges.IsUnlock(): Status = RoomStatus.TRIAL; break;
            case MenuID.TRIAL: Challenges.OpenDialog(null); break;
            case MenuID.ALBUM: Status = RoomStatus.ALBUM; break;
            case MenuID.PROFILE: Status = RoomStatus.PROFILE; break;
        }
    }

    void OnPushFooterSlayerBtn()
    {
        // Ignores the tap when the selection is already showing or a transition is running.
        if (Status == RoomStatus.SELECT_SLAYER || m_InvalidInputCollider.Enabled) return;

        // Blocked here already, because the transition that would do it begins only after
        // HideScreen has ended.
        EnableInput(false);
        HideScreen(() => Status = RoomStatus.SELECT_SLAYER);
    }

    void GuideIntoRoom()
    {
        // Only the touch tutorial starts at the selection; the gift tutorial goes straight to the
        // room menu.
        if (MngTutorialData.TutorialId == TUTORIAL_ID.TOUCH_SKINSHIP)
            NavigationUI.BeginFocus(m_DecideButton, static () => NavigationUI.EndFocus());
    }

    void PlayRoomMenuTutorial()
    {
        // Called at the end of each showing of the menu and after a refused touch game. Any other
        // tutorial id, or none, does nothing.
        switch (MngTutorialData.TutorialId)
        {
            case TUTORIAL_ID.TOUCH_SKINSHIP:
                Guide(m_RoomMenu.GetButtonForTutorial(MenuID.SKIN_SHIP), delay: 1f, fade: 1f,
                    NaviTextKey.SlayerRoom0001, NaviTextKey.SlayerRoom0002, NaviTextKey.SlayerRoom0003);
                break;
            case TUTORIAL_ID.GIFT:
                Guide(m_RoomMenu.GetButtonForTutorial(MenuID.PRESENT), delay: 0f, fade: 0.2f,
                    NaviTextKey.SlayerRoom0004, NaviTextKey.SlayerRoom0005, NaviTextKey.SlayerRoom0006, NaviTextKey.SlayerRoom0007);
                break;
            case TUTORIAL_ID.GACHA:
                Guide(HeaderFooterManager.Instance.GetButton(FooterMenu.Button.Gacha), delay: 0f, fade: 0.2f,
                    NaviTextKey.SlayerRoom0013, NaviTextKey.SlayerRoom0014, NaviTextKey.SlayerRoom0015);
                break;
        }

        static void Guide(UIButtonEvent? button, float delay, float fade, params NaviTextKey[] words)
        {
            // GetButtonForTutorial gives null when no item has the id, and then the guide is left
            // out.
            if (button != null) NavigationUI.Begin(button, static () => NavigationUI.End(), words, delay, fade, null);
        }
    }
}
