/*
 * Shows the world map as a step of the stage selection and turns the player's choices there into
 * the next step. Load builds the map once, Launch shows it and Terminate only hides it, so that a
 * way back finds it as it was left. A tapped stage or event is written into Selection before
 * RequestForward leads on, since the next step works from there. During two parts of the tutorial,
 * Launch adds a guided sequence before it completes.
 */
namespace Velda;

/// <summary>The first step: the world map. Its markers lead to races, its tower and its button to events.</summary>
public class StageSelectWorldMapProc : StageSelectProc
{
    [SceneField] WorldMap m_WorldMap = null!;

    bool m_IsLoaded;
    /// <summary>
    /// The map has to be shown in full once even if the player first arrives by going back.
    /// </summary>
    bool m_IsFirstLaunch = true;

    /// <summary>
    /// Has to be set before Load, which hands the current value to the view; a later one would not
    /// reach it.
    /// </summary>
    public Action<QUEST_RANK> RequestOpenCharaRequestDialog { get; set; } = null!;
    public Action RequestOpenChallengeDialog { get; set; } = null!;

    public override string Name => WorldMapName;
    public override bool HasBg => true;

    static QuestSaveData Saved => SaveDataManager.Instance.QuestSaveData;

    public override void Load(Action onComplete)
    {
        if (m_IsLoaded)
        {
            onComplete();
            return;
        }
        // Also guards the callbacks below, which are wired just once.
        m_IsLoaded = true;
        var view = m_WorldMap.UIMap;
        (view.NotifySelectStage, view.NotifySelectEvent) = (OnSelectStage, OnSelectEvent);
        (view.NotifySelectCharReq, view.NotifySelectChallenge) = (RequestOpenCharaRequestDialog, RequestOpenChallengeDialog);
        view.RequestActivateExternalUI = ActivateExternalUI;
        m_WorldMap.Create(Saved.m_SelectWorldMapWorldId, Saved.m_SelectWorldMapQuestRank,
            () => RoutineUtils.CallWaitForOneFrame(onComplete));
    }

    public override void Launch(bool isForward, Action? onComplete)
    {
        ShowFrame(PageTitleKey.None);
        if (Selection.EventData != null) LeaveEvent();
        // Read before the flag is cleared. Going forward plays scripts, notices and productions;
        // coming back skips them.
        var showsAllAnew = isForward || m_IsFirstLaunch;
        m_IsFirstLaunch = false;
        if (showsAllAnew)
        {
            // The tutorial waits until the notices and productions are through, so that its
            // pointer doesn't lie over them.
            m_WorldMap.Show(Saved.m_SelectWorldMapStageId, () => StartTutorial(onComplete));
            return;
        }
        m_WorldMap.Show();
        StartTutorial(onComplete);
    }

    public override void Terminate(bool isForward, Action onComplete)
    {
        m_WorldMap.Hide();
        onComplete();
    }

    /// <summary>An event that was entered from the map is left without passing the list of events.</summary>
    void LeaveEvent()
    {
        (Selection.RaceId, Selection.EventId) = (0, 0);
        RequestPlayBGM();
    }

    /// <summary>
    /// Called by the view's ActivateUI, so that the header, footer and back button come and go with
    /// the map's own buttons.
    /// </summary>
    void ActivateExternalUI(bool activates)
    {
        RequestDisplayBackButton(activates);
        RequestDisplaySpiritBust(activates);
        HeaderFooterManager.Instance.SetActive(activates);
    }

    /// <summary>
    /// The choice goes to two places: the save data, from which Load and Launch find world, rank
    /// and stage again, and Selection for the race step.
    /// </summary>
    void OnSelectStage(uint worldId, uint stageId, QUEST_RANK questRank)
    {
        (Saved.m_SelectWorldMapWorldId, Saved.m_SelectWorldMapStageId, Saved.m_SelectWorldMapQuestRank) = (worldId, stageId, questRank);
        (Selection.WorldId, Selection.StageId, Selection.QuestRank) = (worldId, stageId, questRank);
        // A race of an event that was looked at before would lend the stage its picture.
        Selection.RaceId = 0;
        RequestForward(RaceName);
    }

    /// <param name="eventId">0 for the list of all.</param>
    void OnSelectEvent(uint eventId)
    {
        if (SUB_TUTORIAL_ID.EVENT.IsLock()) SUB_TUTORIAL_ID.EVENT.OpenDialog(null);
        else if (MngEventData.GetEventData(eventId) is not { } held) RequestForward(EventName);
        else
        {
            // Loading may take a while, and a second tap must not start another move meanwhile.
            RequestEnableInput(false);
            var tasks = new SingleTask();
            // The next run may have begun while the map was open.
            if (held.IsDispEnd) tasks.Add(MngEventData.SendGetEventLoad);
            // Comes after the reload, so that the event is set up from the data just fetched.
            tasks.Add(ended => Selection.SetupEvent(eventId, ended));
            tasks.Play(() => RequestForward(EventContentName));
        }
    }

    /// <summary>
    /// Each way calls onComplete in the end. A missing race or marker for the first race leads
    /// straight to it.
    /// </summary>
    void StartTutorial(Action? onComplete)
    {
        if (Selection.TutorialId == TUTORIAL_ID.TOUCH_SKINSHIP) ShowTheCountry(onComplete);
        else if (Selection is { TutorialId: TUTORIAL_ID.RACE1, TutorialRaceMst: { } race }
            && m_WorldMap.GetStageButtonForTutorial(race.StageId) is { } marker)
            PointAtFirstStage(marker, onComplete);
        else onComplete.Call();
    }

    /// <summary>
    /// WorldMap.Show fades in only when the tutorial is over, so the sequence does it here, before
    /// it points at the marker.
    /// </summary>
    static void PointAtFirstStage(UIButtonEvent marker, Action? onComplete) => new SingleTask
    {
        ended => NavigationUI.SkipEnd(ended),
        FadeManager.FadeIn,
        ended => NavigationUI.Begin(marker, static () => NavigationUI.End(0f, 0.2f, null),
            [NaviTextKey.Quest0001, NaviTextKey.Quest0002], ended),
    }.Play(onComplete);

    /// <summary>A flight over the map, a story, and the way to the slayer room.</summary>
    void ShowTheCountry(Action? onComplete)
    {
        var view = m_WorldMap.UIMap;
        // The buttons go before the fade, so that the flight is seen without them from its first
        // frame.
        var tasks = new SingleTask { () => view.ActivateUI(false), FadeManager.FadeIn, view.PlayTutorialOverview };
        if (TutorialAdvMstTable.FindRow(TUTORIAL_ID.TOUCH_SKINSHIP) is { } story)
            tasks.Add(ended => PlayStoryOver(this, story.ScriptName2, ended, keepsMusic: true));
        // Has to come before the navigation, which points at a button of the footer, and the
        // footer was hidden along with the map's buttons.
        tasks.Add(() => view.ActivateUI(true));
        tasks.Add(FadeManager.FadeIn);
        tasks.Add(ended => NavigationUI.Begin(
            HeaderFooterManager.Instance.GetButton(FooterMenu.Button.SlayerRoom)!, static () => NavigationUI.SkipEnd(),
            [NaviTextKey.Quest0003, NaviTextKey.Quest0004], fadeStartDelay: 1f, fadeDuration: 1f, ended));
        tasks.Play(onComplete);
    }
}
