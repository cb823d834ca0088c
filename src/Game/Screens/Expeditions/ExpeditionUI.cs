/*
 * Leads the player through the choices for an expedition and owns what its screens share.
 * LoadScene or CreateSceneAdditive puts the visit into s_visit before the scene loads, and DoAwake
 * and DoLoadContent read it from there. sFlow holds the order of the screens and mFlowIndex the
 * place in it; LoadSceneNext and LoadScenePrev move the index and hand the screen to Change.
 * GetSceneUI ties each screen to its handler, which for a choice stores it in mData and steps on.
 * Input stays blocked from the start of a change until the next screen shows.
 */
using Common;
using static Velda.ExpeditionUIType;

namespace Velda;

/// <summary>
/// The expeditions: a screen of its own from home, or lying over the workshop. It leads from each of its screens to the next.
/// </summary>
public partial class ExpeditionUI : SceneBase
{
    const string Templates = "UI/Scenens/Expedition";

    /// <summary>How the player has come, and where he goes afterwards.</summary>
    sealed record Visit(ExpeditionUIFlow Flow, ExpeditionMst? Expedition, Action? OnBack, Action? OnFinished, bool IsAdditive);

    /// <summary>
    /// Also the state between visits. It needs no OnFinished, since the NORMAL flow does not leave
    /// through EndForWorkshopFlow.
    /// </summary>
    static readonly Visit s_fromHome = new(ExpeditionUIFlow.NORMAL, null, static () => SceneLoader.LoadScene(SceneName.Home), null, false);

    /// <summary>By <see cref="ExpeditionUIFlow"/>.</summary>
    static readonly ExpeditionUIType[][] sFlow =
        [[TOP, SLAYER, PARTNER, MISSION, CONFIRM], [SLAYER, PARTNER, CONFIRM], [SLAYER, PARTNER, CONFIRM, TOP]];

    /// <summary>
    /// Set from DoAwake to DoOnDestroy; CreateSceneAdditive looks at it to avoid loading the scene
    /// a second time.
    /// </summary>
    static ExpeditionUI? msInstance;
    static Visit s_visit = s_fromHome;
    /// <summary>
    /// Not reset with the scene, unlike s_visit. StartResultUI reads it in the rehearsal.
    /// </summary>
    static uint msTutorialRecipeId;

    [SceneField] SceneNode mCamera = null!;
    [SceneField] Transform mScreens = null!;
    [SceneField] ExpeditionStartUI mStartUI = null!;
    [SceneField] SceneNode mTouchFilter = null!;
    [SceneField] BackButton mBackButton = null!;
    [SceneField] CharacterBustupImageCache mCharaImageCache = null!;

    readonly OnDemand<ExpeditionTopUI> mTopUI = new($"{Templates}/Top/ExpeditionTop.blueprint");
    readonly OnDemand<ExpeditionSlayerSelectUI> mSlayerSelectUI = new($"{Templates}/Slayer/ExpeditionSlayer.blueprint");
    readonly OnDemand<ExpeditionPartnerSelectUI> mPartnerSelectUI = new($"{Templates}/Partner/ExpeditionPartner.blueprint");
    readonly OnDemand<ExpeditionMissionSelectUI> mMissionSelectUI = new($"{Templates}/Mission/ExpeditionMission.blueprint");
    readonly OnDemand<ExpeditionConfirmUI> mConfirmUI = new($"{Templates}/Confirm/ExpeditionConfirm.blueprint");
    readonly OnDemand<ExpeditionResultUI> mResultUI = new($"{Templates}/Result/ExpeditionResult.blueprint");
    /// <summary>
    /// One object for all the screens, so a choice made on one is there when SetUI fills the next.
    /// </summary>
    readonly ExpeditionUIData mData = new();

    ExpeditionScreen? mCurrentScene;
    /// <summary>
    /// -1 stands before the first screen, as LoadSceneNext counts up before it reads.
    /// </summary>
    int mFlowIndex = -1;
    (bool All, bool Header, bool Footer) m_barsBefore;

    /// <summary>
    /// The number of the flow is the row, so the rows of sFlow must keep the order of
    /// ExpeditionUIFlow.
    /// </summary>
    static ExpeditionUIType[] Flow => sFlow[(int)s_visit.Flow];
    static bool IsTutorial => s_visit.Flow == ExpeditionUIFlow.WORKSHOP_TUTORIAL;

    /// <param name="onSceneFinished">Where the way back leads; home, unless it is given.</param>
    public static void LoadScene(Action? onCompleted = null, Action? onSceneFinished = null)
    {
        // The copy leaves the default untouched for later visits.
        s_visit = s_fromHome with { OnBack = onSceneFinished ?? s_fromHome.OnBack };
        SceneLoader.LoadScene(SceneName.Expedition, onCompleted);
    }

    /// <summary>Over the caller's screen, for one expedition. Either way out must end with <see cref="DestroyScene"/>.</summary>
    /// <param name="onSceneFinished">Called when the character has left.</param>
    public static void CreateSceneAdditive(
        ExpeditionUIFlow flow, ExpeditionMst expeditionData, Action<ExpeditionUI>? onAwake, Action? onBack, Action? onSceneFinished)
    {
        // If the scene is already up, the caller is given that one. It keeps the flow, expedition
        // and callbacks it was opened with, and those passed here are dropped.
        if (msInstance != null)
        {
            onAwake.Call(msInstance);
            return;
        }
        // Must be set before loading, as DoAwake reads IsAdditive to decide about the camera.
        s_visit = new(flow, expeditionData, onBack, onSceneFinished, IsAdditive: true);
        SceneLoader.LoadOver(SceneName.Expedition, () => onAwake.Call(msInstance!));
    }

    public static void DestroyScene(Action? onComplete)
    {
        LevelLoader.UnLoad(SceneName.Expedition, null);
        onComplete.Call();
    }

    /// <summary>The recipe whose materials the rehearsal pretends to bring.</summary>
    public static void SetTutorialRecipeId(uint recipeId) => msTutorialRecipeId = recipeId;

    protected override void DoAwake()
    {
        msInstance = this;
        mCamera.SetActive(!s_visit.IsAdditive);
        mBackButton.OnClick(LoadScenePrev);
    }

    protected override void DoLoadContent(Action onCompleted)
    {
        LocalSoundDataKey.BGM_MAP_ALT2.PlayBgm();
        var bars = HeaderFooterManager.Instance;
        // Read before Appear turns the bars on; Leave puts this state back for the screen below.
        m_barsBefore = (bars.IsActive, bars.IsHeaderActive, bars.IsFootetrActive);
        if (SUB_TUTORIAL_ID.WORK_SHOP.IsDoing()) bars.SetTouchEnable(false);
        bars.SetActiveButtonSprite(SceneName.Expedition);
        mData.mExpedition = s_visit.Expedition;
        BlockInput(true);

        // Data and pictures come first, since the screens draw on them. Slots are fetched here for
        // NORMAL alone, which begins on TOP. The first screen is in place before Appear fades in,
        // and its Change lifts the block set above.
        var tasks = new SingleTask();
        if (s_visit.Flow == ExpeditionUIFlow.NORMAL) tasks.Add(FetchSlots);
        tasks.Add(LoadPictures);
        tasks.Add(FetchPartners);
        tasks.Add(ended => LoadSceneNext(ended));
        tasks.Add(Appear);
        tasks.Add(static ended => NavigationUI.PlayFirstNavi(FirstNaviKey.Expedition, ended));
        tasks.Play(onCompleted);
    }

    /// <summary>
    /// Statics outlive the scene. A leftover instance would be handed out by CreateSceneAdditive as
    /// if it were still up, and a leftover visit would shape the next opening.
    /// </summary>
    protected override void DoOnDestroy()
    {
        MwSoundManager.StopAllVoice(fadeout: false);
        (msInstance, s_visit) = (null, s_fromHome);
    }

    void LoadPictures(Action ended) =>
        mCharaImageCache.Create(MngCharaData.CharaList(SortFlag.Favorite, LeaveCharaFlag.WithIn).Select(static row => row.CharaId), ended);

    static void Appear(Action ended)
    {
        if (!s_visit.IsAdditive) SceneLoader.LoadEndScene();
        HeaderFooterManager.Instance.SetActive(true);
        FadeManager.FadeIn(ended);
    }

    /// <summary>After a failure the screens show what the store holds.</summary>
    static void FetchSlots(Action ended) =>
        MngExpeditionData.SendGetExpeditionInfo(result => Dialog.ResultCodeDialog(result, ended, ended));

    void FetchPartners(Action ended) => MngExpeditionData.SendGetExpeditionFriendData(result =>
    {
        // False sorts before true, so friends come first, and OrderBy keeps the order among
        // equals: if B and D of A, B, C, D are friends, the result is B, D, A, C. The list is set
        // before the dialog, which gets ended for both of its callbacks, so that a failure does
        // not stop the sequence.
        mData.mOfferedPartners = result != RESULT_CODE.SUCCESS ? [] : [.. MngExpeditionData.FriendList
            .Where(static partner => partner.user_id != 0).OrderBy(static partner => partner.friend_status != (int)FRIEND_STATUS.FRIEND)];
        Dialog.ResultCodeDialog(result, ended, ended);
    });

    void LoadSceneNext(Action? onCompleted = null)
    {
        // On the last entry nothing happens, and onCompleted is not called. CONFIRM is the last in
        // NORMAL, index 4 of 5, and goes on through OnExpedition instead.
        if (mFlowIndex + 1 < Flow.Length) Change(Flow[++mFlowIndex], onCompleted);
    }

    void LoadScenePrev()
    {
        if (mFlowIndex > 0) Change(Flow[--mFlowIndex], null);
        else Leave(s_visit.OnBack);
    }

    void Change(ExpeditionUIType type, Action? onCompleted)
    {
        BlockInput(true);
        // The next screen is loaded and filled while the old one still shows, and then they are
        // exchanged, so the player does not see it half filled.
        GetSceneUI(type, next => new SingleTask
        {
            ended => next.SetUI(mData, ended),
            HideCurrent,
            () =>
            {
                mCurrentScene = next;
                next.Show();
                BlockInput(false);
            },
        }.Play(onCompleted));
    }

    void HideCurrent(Action ended)
    {
        var current = mCurrentScene;
        // Cleared before the hiding starts, so a later call finds nothing to hide and ends at
        // once, as in the Change that follows a result.
        mCurrentScene = null;
        if (current != null) current.Hide(ended);
        else ended();
    }

    /// <summary>A screen of its own freezes as it is; over another it makes way first.</summary>
    void Leave(Action? onLeft)
    {
        // The block is not lifted again here, for the player is on his way out.
        BlockInput(true);
        if (!s_visit.IsAdditive) onLeft.Call();
        else HideCurrent(() =>
        {
            HeaderFooterManager.Instance.SetActive(m_barsBefore.All, m_barsBefore.Header, m_barsBefore.Footer);
            // DoLoadContent may have turned touch off for the sub-tutorial.
            HeaderFooterManager.Instance.SetTouchEnable(true);
            onLeft.Call();
        });
    }

    void GetSceneUI(ExpeditionUIType type, Action<ExpeditionScreen> onComplete)
    {
        switch (type)
        {
            case TOP: Get(mTopUI, top => top.OnSelected = OnExpeditionSlotSelected); break;
            case SLAYER: Get(mSlayerSelectUI, list => (list.OnSelected, list.CharaImageCache) = (ChooseSlayer, mCharaImageCache)); break;
            case PARTNER: Get(mPartnerSelectUI, partners => partners.OnSelected = ChoosePartner); break;
            case MISSION: Get(mMissionSelectUI, missions => missions.OnSelected = ChooseMission); break;
            default: Get(mConfirmUI, confirm => confirm.OnOK = OnExpedition); break;
        }

        // Binding comes before onComplete, so the handler is there when SetUI begins. It is
        // repeated for each request, but handlers are assigned and not added, so they do not pile
        // up.
        void Get<T>(OnDemand<T> screen, Action<T> bind) where T : ExpeditionScreen => screen.Get(mScreens, loaded =>
        {
            bind(loaded);
            onComplete(loaded);
        });
    }

    void ChooseSlayer(CharaDataWithMst chara)
    {
        mData.mCharaData = chara;
        LoadSceneNext();
    }

    void ChoosePartner(ulong userId)
    {
        mData.mPartner = userId;
        // A given expedition means a flow without MISSION, the screen that otherwise tells whether
        // the choice is recommended, so it is worked out here. The character is known by now, as
        // SLAYER stands before PARTNER in each flow.
        if (s_visit.Expedition is { } given)
            mData.mIsRecommend = ExpeditionDataUtil.IsRecommend(given.ExpeditionId, mData.mCharaData!.CharaId, userId);
        LoadSceneNext();
    }

    void ChooseMission(ExpeditionMst mission, bool isRecommend)
    {
        (mData.mExpedition, mData.mIsRecommend) = (mission, isRecommend);
        LoadSceneNext();
    }

    /// <summary>
    /// A switch and not a counter: one false lifts the block, however many times it was set. A
    /// sequence that goes on after a lift must therefore block again, as StartResultUI does after
    /// SetUI.
    /// </summary>
    void BlockInput(bool value)
    {
        mBackButton.Enable = !value;
        mTouchFilter.SetActive(value);
    }
}
