/*
 * Fills the stack of steps when the scene opens and brings the topmost one in. DoLoadContent shuts
 * the input, lets SetupFlow choose the steps, and then synchronizes data, sets the tutorial,
 * starts the music and loads the top step. LaunchFirst follows: it launches the step, fades in,
 * lets a list show its new entries, opens the input and ends with CheckSubTutorial. The slayer
 * step leaves this path early and gets neither the fade nor the input from here.
 */
namespace Velda;

// On which steps the screen opens, and how.
public partial class StageSelectScene
{
    /// <summary>Seconds for which a list stands before its new entries appear, and before it takes input.</summary>
    const float NewEntriesDelay = 1f;

    protected override void DoLoadContent(Action onCompleted)
    {
        EnableInput(false);
        // Must come before TopProc is read, since the stack may be empty until then.
        var isForward = SetupFlow();
        var top = TopProc!;
        new SingleTask
        {
            // The order matters: PlayBGM looks at the stage list that Synchronize brings and at
            // the tutorial that CheckTutorial sets.
            Synchronize,
            CheckTutorial,
            StageSelectMusic.PlayBGM,
            top.Load,
            () =>
            {
                HeaderFooterManager.Instance.SetActive(true);
                HeaderFooterManager.Instance.SetActiveButtonSprite(SceneName.StageSelect);
                m_Bg.SetActive(!top.HasBg);
                SceneLoader.LoadEndScene();
                onCompleted();
            },
        }.Play(() => LaunchFirst(top, isForward));
    }

    void LaunchFirst(StageSelectProc top, bool isForward)
    {
        // This step may go straight on into the race: it brings the screen in by itself, or never.
        if (top == m_SlayerPorc)
        {
            top.Launch(isForward, null);
            return;
        }
        // Null for a step that is not a list; the waiting and the opening then fall away.
        var list = top as StageSelectListProc;
        // Called before Launch, so that the list already knows to hold its new entries back.
        // PlayOpening shows them after the fade and NewEntriesDelay.
        list?.WaitOpening();
        var tasks = new SingleTask { ended => top.Launch(isForward, ended), FadeManager.FadeIn };
        if (list != null) tasks.Add(ended => RoutineUtils.CallWaitForSeconds(this, NewEntriesDelay, () => list.PlayOpening(ended)));
        tasks.Add(() => EnableInput(true));
        tasks.Play(CheckSubTutorial);
    }

    /// <summary>Fills the stack. False when the player comes back to where he was.</summary>
    bool SetupFlow()
    {
        // Restores the stack that EditTeam saved. If it comes back empty, the steps are chosen as
        // for any other entry.
        if (SceneLoader.PrevSceneName == SceneName.CharaDeck) Selection.LoadProcStack(m_ProcStack);
        if (m_ProcStack.Count > 0) return false;
        // The last name pushed is the step that shows. SetDefaultFlow, which clears the selection,
        // runs only when ChooseSteps gives null.
        foreach (var name in ChooseSteps(SceneLoader.PrevSceneName) ?? SetDefaultFlow()) m_ProcStack.Push(name);
        return true;
    }

    /// <summary>From the bottom to the top; null when nothing has been chosen that leads further than the map.</summary>
    static string[]? ChooseSteps(string from)
    {
        var course = Selection.CourseData;
        if (from == SceneName.SlayerRoom && SlayerRoomDataManager.CurrentCharaID != 0)
        {
            // Without the flag or a course there is nothing to return to, and the default flow
            // takes over.
            if (!Selection.ComesFromSlayerRoom || course == null) return null;
            var isAlone = SlayerRoomDataManager.PrevSceneType == SlayerRoomDataManager.PREV_SCENE_TYPE.StageSelectVsGrandBoss;
            // The step stands alone on the stack, so going back from it leaves the screen for the
            // slayer room.
            return [isAlone ? StageSelectProc.SlayerName : StageSelectProc.TeamName];
        }
        if (from == SceneName.Workshop) return Selection.ComesFromWorkshop && course != null ? [StageSelectProc.TeamName] : null;
        if (IsJumpsToEvent(from)) return [.. EventSteps(Selection.EventData, course)];
        // Jumps to an event were dealt with above; from home, what remains leads to the map alone.
        if (from == SceneName.Home || course == null || WorldMap.ExistsProduction) return null;
        // With a new race not yet seen, the player lands on the list of races, one step before the
        // courses.
        return HasUnseenRace(course)
            ? [StageSelectProc.WorldMapName, StageSelectProc.RaceName]
            : [StageSelectProc.WorldMapName, StageSelectProc.RaceName, StageSelectProc.CourseName];
    }

    static string[] SetDefaultFlow()
    {
        // Drops the old choice, so that the map does not start with a course or event left over.
        Selection.Clear();
        return [StageSelectProc.WorldMapName];
    }

    /// <summary>
    /// From home the flag must ask for the jump; from elsewhere a chosen event is enough.
    /// </summary>
    static bool IsJumpsToEvent(string from) => from == SceneName.Home ? Selection.JumpsToEventTop : Selection.EventData != null;

    static IEnumerable<string> EventSteps(EventDataWithMst? held, CourseDataWithMst? course)
    {
        // For an open event with a top screen, not a tower and with a course chosen, this gives
        // WorldMap, Event, EventContent, Course. Without an event it ends after the first two.
        yield return StageSelectProc.WorldMapName;
        yield return StageSelectProc.EventName;
        if (held == null) yield break;
        if (EventUtils.ExistsTopUI(held.EventType) && !held.IsDispEnd) yield return StageSelectProc.EventContentName;
        if (course != null && held.IsOpen && held.EventType != EVENT_TYPE.TOWER_EVENT) yield return StageSelectProc.CourseName;
    }

    /// <summary>
    /// Looks only at races of the course's own stage and difficulty. A race counts while its status
    /// is new and its id is missing from the saved read list.
    /// </summary>
    static bool HasUnseenRace(CourseDataWithMst course) => MngQuestData.RaceDataList.Any(race =>
        race.ParentStageId == course.StageId && race.QuestRank == course.QuestRank && race.QuestStatus == QUEST_STATUS.NEW_RACE
        && !SaveDataManager.Instance.QuestSaveData.m_CloudData!.m_RaceReadList.Contains(race.RaceId));

    /// <summary>What was fetched on another day may be out of date.</summary>
    static void Synchronize(Action onComplete)
    {
        // Asked before UpdateEntryDateTime, because the answer depends on the entry before this
        // one.
        var isAnotherDay = Selection.IsDateChangedSincePreviusEntry();
        // The tasks below do not force a sync, so the record of earlier ones has to go first.
        if (isAnotherDay) MngQuestData.ClearSyncCheckData();
        Selection.UpdateEntryDateTime();
        var tasks = new MultiTask
        {
            ended => MngQuestData.SynchronizeStageList(MngQuestData.GetQuestWorldId(), forcesSync: false, ended),
            ended => MngCharaRequestData.SynchronizeCharaRequestList(forcesSync: false, ended),
            ended => MngEpisodeData.SynchronizeEpisodeList(forcesSync: false, ended),
        };
        if (isAnotherDay) tasks.Add(MngEventData.SendGetEventLoad);
        tasks.Play(onComplete);
    }

    /// <summary>
    /// NONE once the tutorial is over, so that the steps and the music do not follow an old id.
    /// </summary>
    static void CheckTutorial() => Selection.SetTutorial(MngTutorialData.IsEnd ? TUTORIAL_ID.NONE : MngTutorialData.TutorialId);

    void CheckSubTutorial()
    {
        // At most one of the two runs: the guide to the workshop needs its button in the footer,
        // and the event dialog waits until no other dialog is active.
        if (SUB_TUTORIAL_ID.WORK_SHOP.IsDoing() && HeaderFooterManager.Instance.GetButton(FooterMenu.Button.Workshop) is { } workshop)
            NavigationUI.Begin(workshop, static () => NavigationUI.SkipEnd(), [NaviTextKey.Workshop0001, NaviTextKey.Workshop0002]);
        else if (MngTutorialData.IsEnd && SUB_TUTORIAL_ID.EVENT.IsUnlock())
            RoutineUtils.CallWaitForCondition(this, static () => !DialogBehaviour.ExistsActiveDialog,
                static () => SUB_TUTORIAL_ID.EVENT.OpenDialog(null));
    }
}
