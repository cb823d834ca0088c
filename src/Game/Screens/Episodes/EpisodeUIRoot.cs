/*
 * Switches between the top view and the story views, and runs the episode that a view chooses.
 * DoAwake wires the handlers, and DoLoadContent brings the episode list up to date before the
 * first view is filled. After that, views change through MoveNextView: the old one hides, then
 * InitView makes the next one current. m_view is the shared state that decides what going back
 * means. An episode runs as a chain of steps with input blocked, followed by the read report and
 * the rewards.
 */
namespace Velda;

/// <summary>The library, in which stories are found and read again. It shows one view at a time, and plays what the view chooses.</summary>
public class EpisodeUIRoot : SceneBase
{
    [SceneField] SceneNode mInvalidInputObj = null!;
    [SceneField] BackButton mBackButton = null!;
    [SceneField] ViewEpisodeTop mViewEpisodeTop = null!;
    [SceneField] ViewMainEpisode mViewMainEpisode = null!;
    [SceneField] ViewSubEpisode mViewSubEpisode = null!;
    [SceneField] ViewKingdomEpisode mViewKingdomEpisode = null!;
    [SceneField] ViewEventEpisode mViewEventEpisode = null!;
    [SceneField] ViewSlayerEpisode mViewSlayerEpisode = null!;
    [SceneField] EpisodeReadRewardDialog mReadRewardDialog = null!;

    EpisodeView m_view = null!;

    bool IsAtTop => m_view == mViewEpisodeTop;

    EpisodeView[] Views => [mViewEpisodeTop, mViewMainEpisode, mViewSubEpisode, mViewKingdomEpisode, mViewEventEpisode, mViewSlayerEpisode];

    public void SetActiveView(bool isActive) => Array.ForEach(Views, view => view.Node.SetActive(isActive));

    /// <summary>Plays the staff roll over the library, after a story, when the id is that of one.</summary>
    public void PlayStaffRoll(uint epilogueId, Action onComp)
    {
        // An id without a row, or with a row of another type, goes straight on to onComp, so
        // callers needn't check it first.
        if (EpilogueMstTable.FindRow(epilogueId) is not { EpilogueType: EPILOGUE_TYPE.STAFF_ROLL })
        {
            onComp();
            return;
        }
        FadeManager.CompleteFadeOut();
        StaffRollRoot.LoadScene(StaffRollRoot.TYPE.Episode, () =>
        {
            // The story's scene and the library are put away only in this callback; the second one
            // brings the library back, and onComp waits for the fade-in.
            if (AdvManager.IsPlaying) LevelLoader.UnLoad(SceneName.AdvMain, null);
            SetActiveWithHeaderFooter(false);
        }, () =>
        {
            StaffRollRoot.DestroyScene();
            SetActiveWithHeaderFooter(true);
            FadeManager.FadeIn(onComp);
        });
    }

    protected override void DoAwake()
    {
        m_view = mViewEpisodeTop;
        // A static handler that outlives this scene, which is why DoOnDestroy clears it.
        HomeBottomMenuButton.OnClickEpisode = ReturnToTop;
        mBackButton.OnClick(OnPushBackButton);
        mViewEpisodeTop.OnSelectView = OnSelectView;
        foreach (var view in Views) view.OnSelectEpisode = OnPlayEpisode;
    }

    /// <summary>
    /// The order matters: the list is synchronized before InitView reads it, and a frame passes
    /// before the fade-in. Steps that take ended hold the chain until they call it.
    /// </summary>
    protected override void DoLoadContent(Action onCompleted) => new SingleTask
    {
        static () => HeaderFooterManager.Instance.SetActiveButtonSprite(SceneName.Episode),
        static ended => MngEpisodeData.SynchronizeEpisodeList(forcesSync: false, ended),
        () => InitView(mViewEpisodeTop),
        static ended => RoutineUtils.CallWaitForOneFrame(ended),
        static () => FadeManager.FadeIn(),
        static () => SceneLoader.LoadEndScene(),
    }.Play(onCompleted);

    protected override void DoOnDestroy() => HomeBottomMenuButton.OnClickEpisode = null;

    void OnSelectView(EPISODE_TYPE type, SlayerSelectData? slayer)
    {
        // Must be set before MoveNextView, which leads to the view's Init.
        if (slayer != null) mViewSlayerEpisode.Slayer = slayer;
        // The counterpart of AddDeepScene in ReturnToTop: one call on leaving the top, one on
        // coming back.
        SceneLoader.SubDeepScene();
        MoveNextView(type switch
        {
            EPISODE_TYPE.MAIN => mViewMainEpisode,
            EPISODE_TYPE.SUB => mViewSubEpisode,
            EPISODE_TYPE.KINGDOM => mViewKingdomEpisode,
            EPISODE_TYPE.EVENT => mViewEventEpisode,
            _ => mViewSlayerEpisode,
        });
    }

    void OnPushBackButton()
    {
        // Below the top, the view may first go back within itself; only when BackView returns
        // false does the library return to the top.
        if (IsAtTop) SceneLoader.LoadScene(SceneName.Home);
        else if (!m_view.BackView()) ReturnToTop();
    }

    void ReturnToTop()
    {
        // The menu button can also be pressed at the top. Without this check AddDeepScene would
        // then be called with no SubDeepScene to match.
        if (IsAtTop) return;
        SceneLoader.AddDeepScene();
        MoveNextView(mViewEpisodeTop);
    }

    /// <summary>
    /// m_view stays the old view until its hiding has ended, so IsAtTop still answers for that one
    /// in the meantime.
    /// </summary>
    void MoveNextView(EpisodeView next) => m_view.Hide(() => InitView(next));

    void InitView(EpisodeView view)
    {
        m_view = view;
        view.Init();
        HeaderFooterManager.Instance.SetPageTitle(view.PageTitle);
    }

    /// <summary>
    /// The rewards follow only after the chain, when Guard(false) has given the input back. An
    /// episode without an epilogue passes the id 0 to PlayEpilogue.
    /// </summary>
    void OnPlayEpisode(EpisodeDetailDataWithMst episode, Action? onHideNewIcon) => new SingleTask
    {
        () => Guard(true),
        // What was earned on other screens is no news here.
        MngEpisodeData.ClearReadRewardData,
        ended => PlayEpilogue(episode.Mst.EpilogueId.FirstOrDefault(), ended),
        ended => AdvManager.PlayOver([episode.ScriptName], Node.SetActive, ended),
        () => onHideNewIcon.Call(),
        static () => SoundDataKey.BGM_MENU.PlayBgm(),
        () => Guard(false),
    }.Play(() =>
    {
        // Only a first reading is reported to the server, whose answer then tells whether rewards
        // go to the present box. The list was cleared at the start, so a second reading shows only
        // what has arrived since.
        if (episode.IsReaded) ShowRewards(isGotoPresentBox: false);
        else MngEpisodeData.SendUpdateReadEpisode(episode.Data, ShowRewards);
    });

    /// <summary>
    /// Blocks touches and the back button together. Each Guard(true) needs its Guard(false), or the
    /// library stays locked.
    /// </summary>
    void Guard(bool isOn)
    {
        mInvalidInputObj.SetActive(isOn);
        mBackButton.Enable = !isOn;
    }

    /// <summary>
    /// Passes a copy, because the dialog clears the store's list when it closes.
    /// </summary>
    void ShowRewards(bool isGotoPresentBox) => mReadRewardDialog.Open([.. MngEpisodeData.ReadRewardDataList], isGotoPresentBox, null);

    /// <summary>It ends in the dark, out of which the story comes.</summary>
    void PlayEpilogue(uint epilogueId, Action onComp)
    {
        // Staff rolls share this table but are passed over here; PlayStaffRoll handles them after
        // a story.
        if (EpilogueMstTable.FindRow(epilogueId) is not { EpilogueType: EPILOGUE_TYPE.EPILOGUE }) onComp();
        else FadeManager.FadeOut(() => EpilogueRootUI.LoadScene(EpilogueRootUI.TYPE.Episode, () => SetActiveWithHeaderFooter(false), () =>
        {
            EpilogueRootUI.DestroyScene();
            SetActiveWithHeaderFooter(true);
            onComp();
        }));
    }

    /// <summary>
    /// The library's node, the background film and the header and footer have to change together,
    /// or parts of the menu would remain over the full-screen scene.
    /// </summary>
    void SetActiveWithHeaderFooter(bool isActive)
    {
        Node.SetActive(isActive);
        BgMovie.SetActive(isActive);
        HeaderFooterManager.Instance.SetActive(isActive);
    }
}
