/*
 * Leads the result screen from loading to its exit. DoLoadContent fills QuestResultSceneData and
 * notes in m_hasResult whether there is something to show. DoLateStart then either returns to the
 * stage select or plays one chain: all pages are prepared, each is shown and run in turn, and
 * QuestResultEnding takes over. The pages share the frame, which is resized for each, and the tap
 * hint, which they reach through a callback.
 */
namespace Velda;

/// <summary>What a race has brought: experience, things and rewards, one after another, and then the way on.</summary>
public class QuestResultUIRoot : SceneBase
{
    /// <summary>From the top of the frame to the first panel in it.</summary>
    const float FrameMargin = 32f;

    [SceneField] QuestResultSceneExp m_ExpResultUIRoot = null!;
    [SceneField] QuestResultSceneItem m_ItemResultUIRoot = null!;
    [SceneField] QuestResultSceneReward m_RewardResultUIRoot = null!;
    [SceneField] Label m_LblCourseName = null!;
    [SceneField] QuestResultChallengeClearNotice m_ChallengeClearNotice = null!;
    [SceneField] SpriteWidget m_FrameBack = null!;
    [SceneField] List<FrameSettings> m_FrameSettingsList = [];
    [SceneField] SceneNode m_TapHint = null!;

    /// <summary>
    /// Stays false when no team was selected or Data.Init reports failure; DoLateStart then leaves
    /// for the stage select without touching the pages.
    /// </summary>
    bool m_hasResult;

    public enum SubScene
    {
        None = 0,
        Exp = 1,
        Item = 2,
        Reward = 3,
    }

    /// <summary>The frame behind a sub-scene.</summary>
    public class FrameSettings
    {
        [SceneField] public SubScene SubScene { get; private set; }
        [SceneField] public int FrameBackHeight { get; private set; } = 744;

        /// <summary>Where the panels of the rewards begin.</summary>
        [SceneField] public Vector3 FrameTopPosition { get; private set; }
    }

    static QuestResultSceneData Data => QuestResultSceneData.Instance;

    /// <summary>
    /// Without settings for the rewards, the panels begin 32 below the position of the frame: at a
    /// frame Y of 300, they start at 268.
    /// </summary>
    Vector3 FrameTop => FrameOf(SubScene.Reward)?.FrameTopPosition ?? m_FrameBack.Transform.LocalPosition - Vector3.UnitY * FrameMargin;

    protected override void DoAwake() => m_ExpResultUIRoot.RequestDisplayTapHint =
        m_ItemResultUIRoot.RequestDisplayTapHint = m_RewardResultUIRoot.RequestDisplayTapHint = DisplayTapHint;

    protected override void DoLoadContent(Action onCompleted)
    {
        if (SceneLoader.PrevSceneName == "")
        {
            Data.InitWithDummy();
            m_hasResult = true;
            onCompleted();
        }
        else if (MngQuestData.SelectTeamData == null) onCompleted();
        else Dialog.SendUntilAccepted(MngQuestData.SendGetRaceResult, () =>
        {
            // Runs once the reply has been accepted, so onCompleted, and with it the start of the
            // scene, waits for the server.
            m_hasResult = Data.Init();
            onCompleted();
        });
    }

    protected override void DoLateStart()
    {
        HeaderFooterManager.Instance.SetActive(false);
        if (!m_hasResult)
        {
            SceneLoader.LoadScene(SceneName.StageSelect);
            return;
        }
        if (!Data.CourseData.GrandBoss) SoundDataKey.BGM_RESULT.PlayBgm();
        m_LblCourseName.SetText(Data.CourseData.CourseName);
        // The order matters. The pages are prepared before the first Show, and the first page
        // stands ready before the fade-in reveals it. BeginNotices takes no callback, so the
        // experience page starts without waiting for the notices.
        new SingleTask
        {
            InitSubScenes,
            () => Show(SubScene.Exp),
            static () => SceneLoader.LoadEndScene(),
            static ended => FadeManager.FadeIn(ended),
            BeginNotices,
            m_ExpResultUIRoot.Run,
            () => Show(SubScene.Item),
            // The last sub-scene that has rewards tells of those that found no room.
            ended => m_ItemResultUIRoot.Run(Data.IsRewardOverflow && !m_RewardResultUIRoot.ExistsReward, ended),
            () => Show(SubScene.Reward),
            ended => m_RewardResultUIRoot.Run(Data.IsRewardOverflow && m_RewardResultUIRoot.ExistsReward, ended),
        }.Play(QuestResultEnding.Play);
    }

    protected override void DoOnDestroy() => Global.ResourcesUnload(immediately: false, null);

    /// <summary>
    /// Goes on when all three pages have reported back. The reward page also gets its top position,
    /// from which it works out the PanelsHeight that SetupFrame needs later.
    /// </summary>
    void InitSubScenes(Action onCompleted) => new MultiTask
    {
        m_ExpResultUIRoot.Init,
        m_ItemResultUIRoot.Init,
        ended => m_RewardResultUIRoot.Init(FrameTop, ended),
    }.Play(onCompleted);

    /// <summary>They stand in the place of the course's name, while the rest goes on.</summary>
    void BeginNotices()
    {
        // The parent is hidden rather than the label, so that everything on the plate goes with
        // the name. The callback of the notice brings it back.
        var plate = m_LblCourseName.Transform.Parent!.Node;
        plate.SetActive(false);
        m_ChallengeClearNotice.Begin(() => plate.SetActive(true));
    }

    void Show(SubScene subScene)
    {
        SetupFrame(subScene);
        m_ExpResultUIRoot.SetActive(subScene == SubScene.Exp);
        m_ItemResultUIRoot.SetActive(subScene == SubScene.Item);
        m_RewardResultUIRoot.SetActive(subScene == SubScene.Reward);
    }

    /// <summary>No race has all rewards: their frame ends below the last panel.</summary>
    void SetupFrame(SubScene subScene)
    {
        // A page without settings keeps the height that the frame has now, which may be that of
        // the page before.
        var height = FrameOf(subScene)?.FrameBackHeight ?? m_FrameBack.Height;
        // The rewards take the smaller of the set height and their panels with a margin above and
        // below. With 744 set, panels of 500 give 564, while panels of 700 would need 764 and stay
        // at 744.
        m_FrameBack.Height = subScene == SubScene.Reward
            ? Math.Min(height, m_RewardResultUIRoot.PanelsHeight + 2 * (int)FrameMargin)
            : height;
    }

    /// <summary>
    /// Null when no entry matches, which both callers cover with a fallback. Of two entries for one
    /// page the first counts.
    /// </summary>
    FrameSettings? FrameOf(SubScene subScene) => m_FrameSettingsList.Find(settings => settings.SubScene == subScene);

    void DisplayTapHint(bool displays) => m_TapHint.SetActive(displays);
}
