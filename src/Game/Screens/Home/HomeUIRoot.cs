namespace Velda;

/// <summary>The home screen: the player's own page, and the way to all others.</summary>
public partial class HomeUIRoot : SceneBase
{
    /// <summary>Greets whoever has no team.</summary>
    const uint DefaultCharaId = 10000001;

    // They wait for the next visit when this one can't show them.
    static uint[] m_GetIconIds = [];
    static uint[] m_GetTitleIds = [];
    static bool m_NewsNotice;
    static bool m_PlayerMissionAddNewNotice;

    [SceneField] BackButton mBackButton = null!;
    [SceneField] UIButtonEvent mRaceEntryButton = null!;
    [SceneField] UIButtonEvent mExpeditionButton = null!;
    [SceneField] SceneNode mExpeditionButtonEffect = null!;
    [SceneField] SpriteWidget mExpeditionCompIcon = null!;
    [SceneField] UIButtonEvent mNoticeButton = null!;
    [SceneField] UIButtonEvent mPresentButton = null!;
    [SceneField] UIButtonEvent mSystemButton = null!;
    [SceneField] UIButtonEvent mItemButton = null!;
    [SceneField] UIButtonEvent mPlayerMissionButton = null!;
    [SceneField] CharaSerifUI mTalk = null!;
    [SceneField] HomeBackUIRoot m_UIBackRoot = null!;
    [SceneField] CharacterUI mCharacterUI = null!;
    [SceneField] HomeNotifyIcon mNoticeIcon = null!;
    [SceneField] HomeNotifyNumberIcon mPresentIcon = null!;
    [SceneField] HomeNotifyIcon mSystemIcon = null!;
    [SceneField] HomeNotifyNumberIcon mPlayerMissionIcon = null!;
    [SceneField] SpriteWidget mPlayerMissionIconNew = null!;

    [SceneField] HomeBanner m_Banner = null!;

    /// <summary>All that can be seen; hidden while another screen lies over this one.</summary>
    [SceneField] SceneNode m_Screen = null!;

    // The way in: the buttons come from the sides, the hall from a little nearer.
    [SceneField] MenuTweenManager m_Menu = null!;
    [SceneField] ScaleTween m_Arrival = null!;

    [SceneField] HomePresentBoxDialog m_PresentBoxDialog = null!;

    uint m_CharaId;
    CardMst? m_CurrentCard;
    NewsData[] m_NewsData = [];
    uint[] m_NewExpeditionFieldList = [];

    /// <summary>Friends have news.</summary>
    public static bool FriendNotice { get; private set; }

    static OptionSaveData Options => SaveDataManager.Instance.OptionSaveData;

    protected override void DoAwake()
    {
        mNoticeIcon.SetIconActive(false);
        mPresentIcon.SetIconActive(false);
        mSystemIcon.SetIconActive(false);
        mPlayerMissionIcon.SetIconActive(false);
        mPlayerMissionIconNew.SetActive(false);
        m_Menu.WaitToShow();
    }

    protected override void DoOnDestroy() => Protocol.ClientProtocol.Clear_Recv_present_box_data_list_notify_completed();

    /// <summary>The events that are shown at present. What the player can't take part in yet is left out.</summary>
    void ShowBanners()
    {
        var events = MngEventData.List
            .Where(static held => !held.IsDispEnd && held.BannerTextureName != "")
            .Where(static held => !SUB_TUTORIAL_ID.EVENT.IsLock() || !NeedsEventTutorial(held.EventType))
            .OrderBy(static held => held.BannerSortPriority).ToArray();
        var isShown = events.Length > 0 && MngTutorialData.IsEnd;
        m_Banner.SetActive(isShown);
        if (isShown) m_Banner.InitBanner(events, m_NewsData);
    }

    static bool NeedsEventTutorial(EVENT_TYPE type) => type is EVENT_TYPE.DAILY_EVENT or EVENT_TYPE.DAILY_ALL_EVENT
        or EVENT_TYPE.GIFT_EVENT or EVENT_TYPE.TOWER_EVENT or EVENT_TYPE.RANKING_EVENT;

    void ShowExpeditions()
    {
        var isBack = MngExpeditionData.List.Any(static slot => slot.expedition_flag == (byte)EXPEDITION_FLAG.RESULT);
        mExpeditionButtonEffect.SetActive(isBack);
        mExpeditionCompIcon.SetActive(isBack);
    }

    /// <summary>Someone of the first team greets, each time another one; or always its leader, as the player likes.</summary>
    static uint ChooseCharacter()
    {
        if (MngTeamData.HeadTeamData is not { } team) return DefaultCharaId;
        if (Options.m_HomeLeaderStable) return team.LeaderCharaId;
        var members = team.CharaPostionDatas.Select(static position => position.chara_id).Where(static id => id != 0).ToArray();
        return members.Length > 0 ? RandomUtils.Random(members) : DefaultCharaId;
    }

    void SetUpCharacter()
    {
        m_CharaId = ChooseCharacter();
        mTalk.SetActive(false);
        if (MngCharaData.FindAtCharaId(m_CharaId)?.ToCardData() is not { } card) return;
        m_CurrentCard = CardMstTable.FindRow(card.ViewEvoCardId) ?? card.CardMst;
        mTalk.Setup(m_CharaId, SCENE_TYPE.HOME, null, isUseBadCdnSerif: true);
        mCharacterUI.mOnTap += mTalk.ForceClickPlay;
    }
}

/// <summary>A mark on a button of the home screen.</summary>
public class HomeNotifyIcon : NotifyIcon;

/// <summary>A mark with a number on a button of the home screen.</summary>
public class HomeNotifyNumberIcon : NotifyNumberIcon;
