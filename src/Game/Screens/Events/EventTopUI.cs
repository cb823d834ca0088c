/*
 * Frames an event's top: the shared picture, name, dates and buttons lie around an EventBaseUI
 * that is loaded for the event's kind and fills the rest. Create runs its tasks in order and loads
 * only when the event differs from the last one; Show comes after it, since it reads the event
 * that Create has set. The loaded top calls back through the delegates given to it in LoadEventUI.
 * Race, details, rewards and stories all pass through Unless, which checks the period at the
 * moment of the press.
 */
namespace Velda;

/// <summary>What all events show around their own top: picture, name, dates, and the ways to their page and their stories.</summary>
public class EventTopUI : CachableSceneComponent
{
    [SceneField] SceneNode mCommonUI = null!;

    /// <summary>What the tower does without.</summary>
    [SceneField] SceneNode mPosterUI = null!;
    [SceneField] PictureWidget mBackgroundUI = null!;
    [SceneField] BackButton mBackButtonUI = null!;
    [SceneField] UIButtonEvent mDetailButtonUI = null!;
    [SceneField] UIButtonEvent mEpisodeButtonUI = null!;
    [SceneField] Label mTitleNameUI = null!;
    [SceneField] Label mScheduleUI = null!;

    EventScene.Settings mSettings = null!;
    EventBaseUI mOtherEventUI = null!;
    uint mEventId;

    /// <summary>
    /// Looked up on each access, so newer data in the store is used at once; the copy in the
    /// settings serves while the store has none.
    /// </summary>
    EventDataWithMst Event => MngEventData.GetEventData(mEventId) ?? mSettings.EventData;
    bool IsTower => Event.EventType == EVENT_TYPE.TOWER_EVENT;

    public void EnableBackButton(bool isEnable) => mBackButtonUI.Enable = isEnable;

    public void Create(EventScene.Settings settings, Action onComplete)
    {
        EnableBackButton(false);
        // Has to be compared before the next line overwrites mEventId. Opening event 7 and then 7
        // again skips both loads and only runs SetUI.
        var isOther = settings.EventData.EventId != mEventId;
        (mSettings, mEventId) = (settings, settings.EventData.EventId);
        var tasks = new SingleTask { LoadingManager.ActiveSmall };
        if (isOther) tasks.Add(LoadEventUI);
        if (isOther && !IsTower) tasks.Add(LoadBackground);
        tasks.Add(SetUI);
        tasks.Add(LoadingManager.DeactiveSmall);
        tasks.Play(onComplete);
    }

    public void Show()
    {
        HeaderFooterManager.Instance.SetPageTitle(IsTower ? PageTitleKey.Event_Tower : PageTitleKey.None);
        var options = SaveDataManager.Instance.OptionSaveData;
        if (!IsTower || options.m_IsPlayTowerEvent) return;
        // Who may take part since today hears of that first.
        SUB_TUTORIAL_ID.EVENT.OpenDialog(() => Dialog.OpenEventDetail(mEventId));
        options.m_IsPlayTowerEvent = true;
        options.Save();
    }

    protected override void OnWake()
    {
        mBackButtonUI.OnClick(() =>
        {
            mOtherEventUI.BackToEventSelect();
            mSettings.RequestClose(false);
        });
        mDetailButtonUI.OnClick(OnPushEventDetailBtn);
        mEpisodeButtonUI.OnClick(OnPushEventEpisodeBtn);
    }

    void LoadEventUI(Action onComplete)
    {
        // A top of another event goes first, so that two of them do not lie under the same node.
        if (mOtherEventUI != null) mOtherEventUI.Node.Destroy();
        GoLoader.Load<EventBaseUI>(EventUtils.GetEventUIAssetPath(Event.EventType), Node, top =>
        {
            mOtherEventUI = top!;
            // The delegates are set before the node goes active, since the tops call them without
            // a null check.
            mOtherEventUI.OnSetActiveCommonUI = mCommonUI.SetActive;
            mOtherEventUI.OnSetActiveBackBtn = mBackButtonUI.SetActive;
            mOtherEventUI.OnStartRace = OnRequestStartRace;
            mOtherEventUI.OnRewardButton = OnPushRewardBtn;
            mOtherEventUI.Node.SetActive(true);
            onComplete();
        });
    }

    void LoadBackground(Action onComplete) => TextureLoader.LoadTexture(TextureLoader.PATH_EVENT_TOP, Event.TopTextureName, texture =>
    {
        mBackgroundUI.Texture = texture;
        onComplete();
    }).AddTo(this);

    void SetUI(Action onComplete)
    {
        mPosterUI.SetActive(!IsTower);
        mEpisodeButtonUI.SetActive(MngEpisodeData.GetEventEpisodeData(mEventId) != null && !IsTower);
        mDetailButtonUI.SetActive(!IsTower);
        mTitleNameUI.SetText(Event.EventName);
        mScheduleUI.SetText(SystemTextKey.GiftEvent_0002.ToText(Event.StartTime.ToShortDatePattern(), Event.EndTime.ToShortDatePattern()));
        mOtherEventUI.SetUI(Event, onComplete);
    }

    /// <summary>
    /// Refills the texts and the top in place, without the loads and the loading sign of Create.
    /// </summary>
    void ResetUI() => SetUI(static () => { });

    /// <summary>
    /// A race depends on IsEnd, but details, rewards and stories on IsDispEnd, so one may be
    /// refused while the others still open.
    /// </summary>
    void OnRequestStartRace() => Unless(Event.IsEnd, () => mSettings.RequestClose(true));

    void OnPushEventDetailBtn() => Unless(Event.IsDispEnd, () => Dialog.OpenEventDetail(mEventId));

    /// <summary>
    /// The combined delegate runs onBack first, which brings the top back, and then ResetUI, so
    /// that the reward notice and the counts match what was received.
    /// </summary>
    void OnPushRewardBtn() => OpenPage(PageTitleKey.Event_EventReward, onBack => mOtherEventUI.SetDispRewardUI(onBack + ResetUI));

    void OnPushEventEpisodeBtn() =>
        OpenPage(PageTitleKey.Episode_Event, onBack => EventEpisodeMain.CreateInstance(Node, mSettings.Camera, mEventId, onBack, null));

    void OpenPage(PageTitleKey title, Action<Action> show) => Unless(Event.IsDispEnd, () => mOtherEventUI.OpenPage(title, show));

    /// <summary>The event may have ended while its screen was open.</summary>
    void Unless(bool isOver, Action action)
    {
        if (isOver) Dialog.ResultCodeDialog(RESULT_CODE.ERROR_OUT_OF_PERIOD_EVENT, null, ResetUI);
        else action();
    }
}
