namespace Common;

/// <summary>
/// What the player has chosen on the way into a race. Other screens fill it to send the player to a course; the race and its result
/// read it afterwards. The ids are plain keys: nothing checks that they belong together.
/// </summary>
public sealed class StageSelectSceneData
{
    readonly Stack<string> m_ProcStack = [];
    DateTime m_EntryDateTime;

    public static StageSelectSceneData Instance { get; } = new();

    public uint WorldId { get; set; }
    public uint StageId { get; set; }
    public uint RaceId { get; set; }
    public QUEST_RANK QuestRank { get; set; }

    /// <summary>Tickets are chosen for one course: another begins without.</summary>
    public uint CourseId
    {
        get;
        set
        {
            if (value != field) ClearTickets();
            field = value;
        }
    }

    /// <summary>The team, or on a grand boss's course the character that goes alone.</summary>
    public uint TeamId { get; set; }

    /// <summary>The chosen race knows best. What is written counts only on the stage of the events.</summary>
    public uint EventId
    {
        get => RaceData?.EventId ?? (StageData is { IsEvent: true } ? field : 0);
        set;
    }

    public WorldDataWithMst? WorldData => MngQuestData.GetWorldData(WorldId);
    public StageDataWithMst? StageData => MngQuestData.GetStageData(StageId);
    public RaceDataWithMst? RaceData => MngQuestData.GetRaceData(RaceId);
    public CourseDataWithMst? CourseData => MngQuestData.GetCourseData(CourseId);
    public EventDataWithMst? EventData => MngEventData.GetEventData(EventId);

    /// <summary>The tickets to use in the next race.</summary>
    public List<UseItemData> RaceBuffItemList { get; } = [];

    /// <summary>The tickets to buy first.</summary>
    public List<UseItemData> RaceBuffItemPurchaseList { get; } = [];

    public bool ComesFromSlayerRoom { get; private set; }
    public bool ComesFromWorkshop { get; private set; }
    public bool JumpsToEventTop { get; private set; }

    public TUTORIAL_ID TutorialId { get; private set; }
    public TutorialRaceMst? TutorialRaceMst { get; private set; }

    public void UpdateEntryDateTime() => m_EntryDateTime = TimeManager.getServerDateTime();

    /// <summary>By the server's date, with which courses and events change.</summary>
    public bool IsDateChangedSincePreviusEntry() => TimeManager.getServerDateTime().Date != m_EntryDateTime.Date;

    public void Save()
    {
        var quest = SaveDataManager.Instance.QuestSaveData;
        (quest.m_SelectWorldId, quest.m_SelectStageId, quest.m_SelectQuestRank) = (WorldId, StageId, QuestRank);
        quest.Save();
    }

    /// <summary>The time of the last entry and the kept steps stay.</summary>
    public void Clear()
    {
        (TutorialId, TutorialRaceMst) = (TUTORIAL_ID.NONE, null);
        (WorldId, StageId, RaceId, EventId, CourseId, TeamId, QuestRank) = (0, 0, 0, 0, 0, 0, QUEST_RANK.NORMAL);
        ClearTickets();
        ClearFlowFlags();
    }

    public void ClearFlowFlags() => (ComesFromSlayerRoom, ComesFromWorkshop, JumpsToEventTop) = (false, false, false);

    /// <summary>A course that the store doesn't know changes nothing.</summary>
    public void SetFromCourse(uint courseId)
    {
        if (MngQuestData.GetCourseData(courseId) is not { } course) return;
        (WorldId, StageId, RaceId, CourseId) = (course.WorldId, course.StageId, course.RaceId, course.CourseId);
        (QuestRank, EventId) = (course.QuestRank, 0);
    }

    public void SetComesFromSlayerRoom(uint courseId)
    {
        Clear();
        SetFromCourse(courseId);
        ComesFromSlayerRoom = true;
    }

    public void SetComesFromWorkshop(uint courseId)
    {
        Clear();
        SetFromCourse(courseId);
        ComesFromWorkshop = true;
    }

    /// <summary>An event without a screen of its own stays unchosen: the player finds it in the list of events.</summary>
    public void SetJumpsToEventTop(EventDataWithMst? eventData, Action? onComplete)
    {
        Clear();
        JumpsToEventTop = true;
        if (eventData != null && EventUtils.ExistsTopUI(eventData.EventType)) SetupEvent(eventData.EventId, onComplete);
        else onComplete.Call();
    }

    /// <summary>Chooses the world and the stage of the events, and the race of this one if it has any.</summary>
    public void SetupEvent(uint eventId, Action? onComplete) => new SingleTask
    {
        LoadingManager.ActiveSmall,
        // Only who comes from a race finds the tower at its floor.
        MngTowerEventData.InitPrevCourseData,
        () => (WorldId, QuestRank) = (MngQuestData.GetEventWorldId(), QUEST_RANK.NORMAL),
        ended => MngQuestData.SynchronizeStageList(WorldId, forcesSync: false, ended),
        () => StageId = MngQuestData.GetEventStageId(),
        ended => MngQuestData.SynchronizeRaceList(WorldId, StageId, QuestRank, forcesSync: true, ended),
        () => (RaceId, EventId) = (MngQuestData.GetEventRaceData(eventId)?.RaceId ?? 0, eventId),
        LoadingManager.DeactiveSmall,
    }.Play(onComplete);

    public void SetTutorial(TUTORIAL_ID tutorialId) =>
        (TutorialId, TutorialRaceMst) = (tutorialId, TutorialRaceMstTable.FindRow(tutorialId));

    /// <summary>Keeps the steps of the screen while the player edits a team, and leaves their stack empty.</summary>
    public void SaveProcStack(Stack<string>? srcStack) => Move(srcStack, m_ProcStack);

    public void LoadProcStack(Stack<string>? dstStack) => Move(m_ProcStack, dstStack);

    void ClearTickets()
    {
        RaceBuffItemList.Clear();
        RaceBuffItemPurchaseList.Clear();
    }

    /// <summary>Turns the order round, so that two moves restore it.</summary>
    static void Move(Stack<string>? from, Stack<string>? to)
    {
        if (from == null || to == null) return;
        to.Clear();
        while (from.TryPop(out var name)) to.Push(name);
    }
}
