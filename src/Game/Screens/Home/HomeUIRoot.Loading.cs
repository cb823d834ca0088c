namespace Velda;

// What happens from the opening of the screen until its buttons answer.
public partial class HomeUIRoot
{
    protected override void DoLoadContent(Action onCompleted)
    {
        MwSoundManager.RemoveAllCueSheet(ignore_bgm: true);
        (MngTutorialData.TutorialId == TUTORIAL_ID.RACE1 ? SoundDataKey.BGM_MAP_ALT1 : SoundDataKey.BGM_MENU).PlayBgmForce(isForce: true);
        // What was chosen on the way to a room or a race ends at home.
        SlayerRoomDataManager.CurrentCharaID = 0;
        StageSelectSceneData.Instance.Clear();
        SettingButtonUI();
        var tasks = new SingleTask
        {
            () => Protocol.ClientProtocol.mConnectErrorDialog = Dialog.SetConnectErrorRetryDialog,
            Ask(SendGetHomeData),
            Ask(SendGetBillingPoint),
        };
        if (MngCharaData.DetailList.Count == 0) tasks.Add(Ask(SendGetCharaDetail));
        tasks.Add(Ask(MngExpeditionData.SendGetExpeditionInfo));
        if (!MngEpisodeData.LoadEpisodeList || MngTutorialData.IsClear) tasks.Add(MngEpisodeData.SendGetEpisodeList);
        // The menus behind this screen begin with their film at once.
        tasks.Add(BgMovie.Play);
        tasks.Add(ShowExpeditions);
        tasks.Add(LocalNotificationBehaviour.Instance.Init);
        tasks.Add(SetUpCharacter);
        tasks.Add(LoadPictures);
        tasks.Add(ShowBanners);
        tasks.Add(Appear);
        if (MngTutorialData.IsEnd) AddGreetings(tasks);
        else tasks.Add(GuideToRace);
        if (MngTutorialData.IsClear)
        {
            tasks.Add(MngTutorialData.InitClearFlg);
            tasks.Add(AcquireRewardUI.SetTutorialUI);
        }
        if (SUB_TUTORIAL_ID.SUB_TUTORIAL_REWARD.IsDoing()) AddThanks(tasks);
        AddExplanation(tasks, SUB_TUTORIAL_ID.WORK_SHOP);
        AddExplanation(tasks, SUB_TUTORIAL_ID.CHARA_CHALLENGE);
        // The workshop's explanation says what expeditions are.
        if (MngTutorialData.IsEnd) tasks.Add(ExpeditionDialogTask);
        tasks.Play(() =>
        {
            SettingButtonEvents();
            if (MngTutorialData.IsEnd && m_CurrentCard != null) Speak();
            onCompleted();
        });
    }

    void Speak()
    {
        mTalk.SetActive(true);
        mTalk.Show(null);
        mTalk.Play(resetSerifIndex: false, isPlayVoice: true);
    }

    /// <summary>What the player should hear of on arrival, one after another.</summary>
    void AddGreetings(SingleTask tasks)
    {
        tasks.Add(static ended =>
        {
            if (LoginBonusUIRoot.IsLoginBonus) LoginBonusUIRoot.LoadScene(ended);
            else ended();
        });
        tasks.Add(Ask(SendGetPresents));
        tasks.Add(CloudSaveDataManager.SendUpdateCloudData);
        tasks.Add(NewsDialogTask);
        tasks.Add(BillingDialogManager.OpenStatusUp);
        tasks.Add(GetTitleAndIconDialogTask);
        tasks.Add(NewMissionDialogTask);
    }

    /// <summary>In the tutorial the way leads on through the map. Who has strayed home from any other step is taken back there.</summary>
    void GuideToRace()
    {
        NaviTextKey[] welcome = [NaviTextKey.Home0001, NaviTextKey.Home0002];
        if (MngTutorialData.TutorialId == TUTORIAL_ID.RACE1) NavigationUI.Begin(mRaceEntryButton, End, welcome, 1f, 1f, null);
        else if (MngTutorialData.TutorialId == TUTORIAL_ID.TOUCH_SKINSHIP) NavigationUI.BeginFocus(mRaceEntryButton, End);
        else
        {
            // A race has neither, and doesn't expect them.
            HeaderFooterManager.Instance.SetActive(false);
            MngTutorialData.LoadTutorialScene(null);
        }

        static void End() => NavigationUI.SkipEnd();
    }

    /// <summary>For everyone who has followed all guides. What they bring lies in the present box.</summary>
    void AddThanks(SingleTask tasks)
    {
        tasks.Add(static ended => MngSubTutorialData.SendUpdateSubTutorialId(SUB_TUTORIAL_ID.SUB_TUTORIAL_REWARD, ended));
        tasks.Add(static ended =>
        {
            // After a refusal nothing has been given: the thanks come at the next visit.
            if (SUB_TUTORIAL_ID.SUB_TUTORIAL_REWARD.IsDoing()) ended();
            else AcquireRewardUI.SetSubTutorialUI(ended);
        });
        tasks.Add(Ask(SendGetPresents));
    }

    /// <summary>A feature that has just opened is explained once.</summary>
    static void AddExplanation(SingleTask tasks, SUB_TUTORIAL_ID id)
    {
        if (id.IsUnlock()) tasks.Add(ended => id.OpenDialog(ended));
    }

    /// <summary>A request without which the screen is not complete.</summary>
    static Action<Action> Ask(Action<Action<RESULT_CODE>> send) => ended => Dialog.SendUntilAccepted(send, ended);

    void SendGetHomeData(Action<RESULT_CODE> onAnswered) => Protocol.ClientProtocol
        .Recv_get_notification_notify_completed_once(notify => SetNotification(notify.notification_data))
        .Recv_login_bonus_list_notify_completed_once(static notify => LoginBonusUIRoot.SetLoginBonusData(notify.login_bonus_list))
        .Recv_get_news_info_notify_completed_once(notify => m_NewsData = notify.news_data)
        .Recv_get_icon_notify_completed_once(static notify => m_GetIconIds = notify.icon_id)
        .Recv_get_title_notify_completed_once(static notify => m_GetTitleIds = notify.title_id)
        .Recv_get_mypage_scene_data_r_completed_once(answer => onAnswered(answer.ResultCode))
        .send_get_mypage_scene_data();

    static void SendGetBillingPoint(Action<RESULT_CODE> onAnswered) => Protocol.ClientProtocol
        .Recv_get_billing_point_r_completed_once(answer => onAnswered(answer.ResultCode))
        .send_get_billing_point();

    static void SendGetCharaDetail(Action<RESULT_CODE> onAnswered) => Protocol.ClientProtocol
        .Recv_get_chara_detail_info_r_completed_once(answer => onAnswered(answer.ResultCode))
        .send_get_chara_detail_info();

    /// <summary>The mark on the present button follows every list that the server sends from now on.</summary>
    void SendGetPresents(Action<RESULT_CODE> onAnswered)
    {
        Protocol.ClientProtocol.Clear_Recv_present_box_data_list_notify_completed();
        Protocol.ClientProtocol
            .Recv_present_box_data_list_notify_completed(notify => mPresentIcon.SetIconActive(notify.present_data_list.Length))
            .Recv_get_present_box_list_r_completed_once(answer => onAnswered(answer.ResultCode))
            .send_get_present_box_list();
    }

    void SetNotification(NotificationData data)
    {
        FriendNotice = data.new_friend != 0;
        m_NewExpeditionFieldList = data.new_expedition_field_list;
        var options = Options;
        var known = options.m_CloudData!.m_NewExpeditionList;
        known.AddRange(data.new_expedition_field_list.Except(known).ToArray());
        mSystemIcon.SetIconActive(FriendNotice);
        if (data.new_q3id_status_list is [var first, ..])
        {
            // The rewards from this status on are still to be shown.
            SaveDataManager.Instance.UserSaveData.m_GetRewardStatusCode = (int)first - 1;
            SaveDataManager.Instance.UserSaveData.Save();
        }
        if (data.new_mission == 0) mPlayerMissionIcon.SetIconActive(data.clear_mission);
        else options.m_IsNewPlayerMissionFlg = true;
        mPlayerMissionIconNew.SetActive(options.m_IsNewPlayerMissionFlg);
        m_PlayerMissionAddNewNotice |= data.new_mission_flag != 0;
        if (data.news_version != options.m_NewsVersion) (m_NewsNotice, options.m_NewsVersion) = (true, data.news_version);
        options.Save();
    }

    void LoadPictures(Action ended)
    {
        m_UIBackRoot.SetActive(false);
        m_UIBackRoot.SetBg(m_CurrentCard?.ImageBgId, () => LoadCharacter(() =>
        {
            m_UIBackRoot.SetActive(true);
            ended();
        }));
    }

    void LoadCharacter(Action ended) => m_UIBackRoot.SetCharacter(m_CurrentCard?.ImageId, m_CurrentCard?.Rarity ?? RARITY.NONE, ended);

    /// <summary>The change of screens ends: the player sees the home for the first time.</summary>
    void Appear(Action ended)
    {
        m_Arrival.PlayForward();
        SceneLoader.LoadEndScene(onFadeWaitEnd: () => m_Menu.Show(ended));
        HeaderFooterManager.Instance.SetActive(true);
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.None);
        HeaderFooterManager.Instance.SetActiveButtonSprite(SceneName.Home);
        FadeManager.FadeIn();
    }
}
