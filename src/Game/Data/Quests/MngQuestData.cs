/*
 * Keeps the player's worlds, stages, races and courses in four flat lists, looked up by id. Data
 * from the server enters through SetWorldData, SetRaceData and SetCourseData, which pass nested
 * records on to the level below: worlds bring stages, races bring courses. The Send methods ask
 * the server and note what was fetched, and the Synchronize methods consult these notes to spare a
 * request. Init empties lists and notes together, and RegisterNotify connects the handlers that
 * keep the lists up to date.
 */
namespace Common;

/// <summary>The worlds, stages, races and courses that the player knows.</summary>
public static partial class MngQuestData
{
    const uint EventWorldId = 100;

    static readonly JoinedList<uint, WorldData, WorldDataWithMst> mWorldDataList =
        new(static data => data.world_id, static data => new(data));
    /// <summary>
    /// Stages and races need more than their own record to be joined, namely the parent's id and
    /// for stages the event flag. So SetStageData and SetRaceData find or add them by hand instead
    /// of using Merge.
    /// </summary>
    static readonly RecordList<uint, StageDataWithMst> mStageDataList = new(static stage => stage.StageId);
    static readonly RecordList<uint, RaceDataWithMst> mRaceDataList = new(static race => race.RaceId);
    /// <summary>
    /// A course that came with a race is held twice, here and in its RaceDataWithMst, as separate
    /// objects. SetRaceData feeds both, SetCourseData only this list.
    /// </summary>
    static readonly JoinedList<uint, CourseData, CourseDataWithMst> mCourseDataList =
        new(static data => data.course_id, static data => new(data));

    // What was fetched since the last load and needn't be asked for again.
    static readonly HashSet<uint> s_fetchedWorlds = [];
    /// <summary>
    /// The rank is part of the key because a request brings the races of a single rank.
    /// </summary>
    static readonly HashSet<(uint WorldId, uint StageId, QUEST_RANK)> s_fetchedStages = [];

    /// <summary>
    /// Stands in as the parent stage for races that arrive without courses.
    /// </summary>
    static uint mLastSelectStageId;

    public static IReadOnlyList<WorldDataWithMst> WorldDataList => mWorldDataList;
    public static IReadOnlyList<StageDataWithMst> StageDataList => mStageDataList;
    public static IReadOnlyList<RaceDataWithMst> RaceDataList => mRaceDataList;
    public static IReadOnlyList<CourseDataWithMst> CourseDataList => mCourseDataList;

    public static void Init()
    {
        mWorldDataList.Clear();
        mStageDataList.Clear();
        mRaceDataList.Clear();
        mCourseDataList.Clear();
        // Must go along with the lists: if the notes stayed, the Synchronize methods would skip
        // the request and the lists would remain empty.
        ClearSyncCheckData();
        mLastSelectStageId = 0;
        InitRace();
    }

    /// <summary>
    /// Forgets only what was fetched. The lists stay usable, and the next Synchronize call asks the
    /// server again.
    /// </summary>
    public static void ClearSyncCheckData()
    {
        s_fetchedWorlds.Clear();
        s_fetchedStages.Clear();
    }

    public static void RegisterNotify()
    {
        // Full lists and updates are handled alike: they add and overwrite but remove nothing.
        // Only SendGetRaceList removes entries, with a handler of its own.
        Protocol.ClientProtocol
            .Recv_stage_info_notify_completed(static notify => SetWorldData(notify.world_data))
            .Recv_stage_update_notify_completed(static notify => SetWorldData(notify.world_data))
            .Recv_race_info_notify_completed(static notify => SetRaceData(notify.race_data))
            .Recv_race_update_notify_completed(static notify => SetRaceData(notify.race_data))
            .Recv_race_notify_completed(static notify => SetCourseData(notify.course_data));
        RegisterRaceNotify();
    }

    /// <param name="worldId">0 for the world of the race that is played.</param>
    public static WorldDataWithMst? GetWorldData(uint worldId) => mWorldDataList.Find(worldId == 0 ? mSelectWorldId : worldId);
    public static StageDataWithMst? GetStageData(uint stageId) => mStageDataList.Find(stageId);
    public static RaceDataWithMst? GetRaceData(uint raceId) => mRaceDataList.Find(raceId);
    public static CourseDataWithMst? GetCourseData(uint courseId) => mCourseDataList.Find(courseId);
    /// <summary>
    /// Several races can share an event; the first in list order is taken, null if there is none.
    /// </summary>
    public static RaceDataWithMst? GetEventRaceData(uint eventId) => mRaceDataList.FirstOrDefault(race => race.EventId == eventId);
    public static RaceDataWithMst? GetEventRaceData(EventDataWithMst eventData) => GetEventRaceData(eventData.EventId);

    /// <summary>The world that the world map shows.</summary>
    public static uint GetQuestWorldId() => SaveDataManager.Instance.QuestSaveData.m_SelectWorldMapWorldId;

    public static uint GetEventWorldId() => EventWorldId;

    /// <summary>The first stage of the event world; 0 while there is none.</summary>
    public static uint GetEventStageId() => mWorldDataList.FirstOrDefault(static world => world.IsEvent) is { } events
        ? mStageDataList.FirstOrDefault(stage => stage.ParentWorldId == events.WorldId)?.StageId ?? 0
        : 0;

    // Without stages or races there is no way on, least of all in the tutorial.
    public static void SendGetStageList(uint worldId, Action? onComplete) => Dialog.SendUntilAccepted(
        onAnswer => Protocol.ClientProtocol
            .Recv_get_stage_list_r_completed_once(answer => onAnswer(answer.ResultCode))
            .send_get_stage_list(worldId),
        () =>
        {
            // Noted only once the server has accepted, and before the callback, so that a
            // SynchronizeStageList for the same world from within onComplete doesn't ask again.
            s_fetchedWorlds.Add(worldId);
            onComplete.Call();
        });

    /// <summary>Asks the server only while the world's stages weren't fetched.</summary>
    public static void SynchronizeStageList(uint worldId, bool forcesSync, Action? onComplete)
    {
        // For a known world onComplete runs at once, before this method returns.
        if (s_fetchedWorlds.Contains(worldId) && !forcesSync) onComplete.Call();
        else SendGetStageList(worldId, onComplete);
    }

    /// <summary>The answer brings all races of the stage: those from before that it doesn't name are gone.</summary>
    public static void SendGetRaceList(uint worldId, uint stageId, QUEST_RANK questRank, Action? onComplete)
    {
        // Set before sending, because the notify with the races is handled through SetRaceData,
        // which may need it.
        mLastSelectStageId = stageId;
        Dialog.SendUntilAccepted(Send, () =>
        {
            s_fetchedStages.Add((worldId, stageId, questRank));
            onComplete.Call();
        });

        // QUEST_RANK counts from one lower than the request does, hence the + 1 on sending.
        // CourseDataWithMst makes the reverse step with the master's rank.
        void Send(Action<RESULT_CODE> onAnswer) => Protocol.ClientProtocol
            .Recv_race_info_notify_completed_once(notify =>
            {
                // The old entries go only when the new ones are at hand, so the lists stay filled
                // while the request is under way. Objects removed here are no longer updated;
                // whoever keeps one has to look it up again by id.
                mCourseDataList.RemoveAll(course =>
                    course.WorldId == worldId && course.StageId == stageId && course.QuestRank == questRank);
                // A race knows no world, so stage and rank must do. Its rank is that of its first
                // course, and a race without courses counts as NORMAL.
                mRaceDataList.RemoveAll(race => race.ParentStageId == stageId && race.QuestRank == questRank);
                // The lasting handler listens to this notify too. Setting the races again makes
                // sure that they are in the lists even if that handler ran before the removal.
                SetRaceData(notify.race_data);
            })
            .Recv_get_race_list_r_completed_once(answer => onAnswer(answer.ResultCode))
            .send_get_race_list(worldId, stageId, (uint)questRank + 1);
    }

    /// <summary>Asks the server only while the stage's races weren't fetched.</summary>
    public static void SynchronizeRaceList(uint worldId, uint stageId, QUEST_RANK questRank, bool forcesSync, Action? onComplete)
    {
        // All three parts must match: a stage fetched at one rank is still asked for at another.
        if (s_fetchedStages.Contains((worldId, stageId, questRank)) && !forcesSync) onComplete.Call();
        else SendGetRaceList(worldId, stageId, questRank, onComplete);
    }

    public static void SendGetCourseData(uint[]? courseIds, Action? onComplete)
    {
        // Null or empty means there is nothing to ask for, and the caller goes on at once without
        // a request.
        if (courseIds is not { Length: > 0 })
        {
            onComplete.Call();
            return;
        }
        Protocol.ClientProtocol
            .Recv_get_course_data_r_completed_once(answer => answer.ShowThen(onComplete))
            .send_get_course_data(courseIds);
    }

    static void SetWorldData(WorldData[] worlds)
    {
        mWorldDataList.Merge(worlds);
        foreach (var world in worlds) SetStageData(world);
    }

    static void SetStageData(WorldData world)
    {
        // Captures the world, since a stage's record doesn't supply the parent id and the event
        // flag used here.
        StageDataWithMst Join(StageData data) => new(data, world.world_id, world.event_flag != 0);
        foreach (var stage in world.stage_data)
        {
            // A held stage gets only its new record, so references to it stay valid. One that
            // can't be joined is left out.
            if (mStageDataList.Find(stage.stage_id) is { } held) held.Set(stage);
            else if (JoinedRecords.Join(stage, Join) is { } joined) mStageDataList.Add(joined);
        }
    }

    /// <summary>A race without courses belongs to the stage that was last asked for.</summary>
    static void SetRaceData(RaceData[] races)
    {
        foreach (var race in races)
        {
            // If the first course names stage 12, the parent is 12; without courses, after a
            // request for stage 7, it is 7. The result matters only for a race that is new here,
            // as a held one keeps its parent.
            var stageId = race.course_data.FirstOrDefault()?.stage_id ?? mLastSelectStageId;
            if (mRaceDataList.Find(race.race_id) is { } held) held.Set(race);
            else if (JoinedRecords.Join(race, data => new RaceDataWithMst(data, stageId)) is { } joined) mRaceDataList.Add(joined);
        }
        // Passed on in one go after the loop, so the cleared stages are checked, and saved if need
        // be, once and not per race.
        SetCourseData(races.SelectMany(static race => race.course_data));
    }

    static void SetCourseData(IEnumerable<CourseData> courses)
    {
        // Merged first, because the check of cleared stages reads the list and not the courses
        // passed in.
        mCourseDataList.Merge(courses);
        RememberClearedStages();
    }

    /// <summary>The stage selection knows for good in which stages a course was cleared.</summary>
    static void RememberClearedStages()
    {
        var quest = SaveDataManager.Instance.QuestSaveData;
        // This is the save data's own list, so adding to it below changes what Save writes.
        var known = quest.m_CloudData!.m_StageFirstCourseClearList;
        // Except also drops duplicates: cleared courses in stages 3, 3 and 5 with 5 known leave
        // just 3. Other ranks than NORMAL don't count.
        var cleared = mCourseDataList.Where(static course => course.QuestRank == QUEST_RANK.NORMAL && course.IsClear)
            .Select(static course => course.StageId).Except(known).ToList();
        // Runs with each batch of courses, so it writes the save only when a stage is new.
        if (cleared.Count == 0) return;
        known.AddRange(cleared);
        quest.Save();
    }
}
