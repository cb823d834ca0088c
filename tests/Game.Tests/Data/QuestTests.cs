/*
 * Checks the store of races and courses: how a race's status follows from its courses, when a race
 * list is fetched, how a race starts and when clearing a stage is saved. The constructor loads the
 * race and course tables that the messages refer to. Races arrive by Push or in the answer to a
 * request, and the tests read MngQuestData and the save file afterwards.
 */
using Common;
using Fibra;
using Xunit;

namespace Velda.Game.Tests;

public class QuestTests : StoreTest
{
    const uint World = 1, Stage = 5;

    public QuestTests()
    {
        LoadTable("Race", "race_id", "1", "2", "3");
        // Course 31 alone has rank 2, which keeps it out of a fetch for the normal rank. Course 32
        // alone has the solo flag.
        LoadTable("Course", "course_id,rank,solo_flag,target_chara_title_id", "11,1,0,0", "12,1,0,0", "21,1,0,0", "31,2,0,0", "32,1,1,10");
    }

    static RaceData Race(uint id, params (uint Id, QUEST_STATUS Status)[] courses) =>
        new(id, [.. courses.Select(course => new CourseData
        {
            world_id = World, stage_id = Stage, race_id = id, course_id = course.Id, quest_status = (byte)course.Status,
        })]);

    /// <summary>
    /// A race is as far as its least finished course: ALL_CLEAR beside ALL_COMPLETE gives
    /// ALL_CLEAR. A new course outweighs a closed one, while closed beside complete fits no other
    /// status and gives OTHER_STATUS.
    /// </summary>
    [Theory]
    [InlineData(QUEST_STATUS.NO_OPEN, QUEST_STATUS.NO_OPEN, QUEST_STATUS.NO_OPEN)]
    [InlineData(QUEST_STATUS.NO_OPEN, QUEST_STATUS.NEW_RACE, QUEST_STATUS.NEW_RACE)]
    [InlineData(QUEST_STATUS.NO_OPEN, QUEST_STATUS.ALL_COMPLETE, QUEST_STATUS.OTHER_STATUS)]
    [InlineData(QUEST_STATUS.ALL_CLEAR, QUEST_STATUS.ALL_COMPLETE, QUEST_STATUS.ALL_CLEAR)]
    [InlineData(QUEST_STATUS.ALL_COMPLETE, QUEST_STATUS.ALL_COMPLETE, QUEST_STATUS.ALL_COMPLETE)]
    public void ARaceSumsUpItsCourses(QUEST_STATUS first, QUEST_STATUS second, QUEST_STATUS race)
    {
        Push(answer => answer.RaceInfoNotify([Race(1, (11, first), (12, second))]));
        Assert.Equal(race, MngQuestData.GetRaceData(1)!.QuestStatus);
    }

    [Fact]
    public void AFetchedRaceListReplacesTheStagesRacesAndARefusedOneIsAskedForAgain()
    {
        LoadScene("ErrorDialogUI");
        Push(static answer => answer.RaceInfoNotify([Race(1, (11, QUEST_STATUS.NEW_RACE)), Race(3, (31, QUEST_STATUS.NEW_RACE))]));

        Refuse();
        var isDone = false;
        MngQuestData.SynchronizeRaceList(World, Stage, QUEST_RANK.NORMAL, forcesSync: false, () => isDone = true);
        Until(ErrorDialogManager.Instance.IsOpened);
        Assert.False(isDone);
        // Until a fetch succeeds the old races stay, so a refusal doesn't empty the stage.
        Assert.Equal([1u, 3], MngQuestData.RaceDataList.Select(static race => race.RaceId));

        // Queued before the retry, since the server takes the next answer as soon as the request
        // arrives.
        Answer(static answer =>
        {
            answer.RaceInfoNotify([Race(2, (21, QUEST_STATUS.NEW_RACE))]);
            answer.GetRaceListR();
        });
        Retry();
        Until(() => isDone);
        // Race 1 is gone because the answer no longer names it. Race 3 stays, as its only course
        // is of another rank than the one fetched.
        Assert.Equal([3u, 2], MngQuestData.RaceDataList.Select(static race => race.RaceId));
        Assert.Equal([31u, 21], MngQuestData.CourseDataList.Select(static course => course.CourseId));

        var count = RequestCount;
        // The list has been fetched by now, so without forcing it the callback runs and no request
        // goes out.
        Await(static done => MngQuestData.SynchronizeRaceList(World, Stage, QUEST_RANK.NORMAL, forcesSync: false, done));
        Assert.Equal(count, RequestCount);
    }

    [Fact]
    public void AFailedRaceStartIsNoStart()
    {
        LoadScene("ErrorDialogUI");
        var heard = new List<string>();
        Refuse();
        MngQuestData.SendRaceStart(World, Stage, 1, 11, 1, null, () => heard.Add("started"), () => heard.Add("failed"));
        ConfirmError();
        Until(() => heard.Count > 0);
        Assert.Equal(["failed"], heard);
        // The race is selected only by a successful start, so after a failure none may be left
        // behind.
        Assert.Null(MngQuestData.GetSelectRaceData());
    }

    [Fact]
    public void AGrandBossMeetsOneCharacterAlone()
    {
        Push(static answer => answer.RaceInfoNotify([Race(3, (32, QUEST_STATUS.ALL_CLEAR))]));
        Answer(static answer =>
        {
            answer.RaceStartNotify(new RaceStartData { course_id = 32 });
            answer.GetStartRaceR();
        });
        Await(static done => MngQuestData.SendRaceStart(World, Stage, 3, 32, 7, null, done));
        // No team is given, and the 7 passed to the start comes back as the leader of the selected
        // team.
        Assert.Equal(7u, MngQuestData.SelectTeamData!.LeaderCharaId);
        Assert.Equal(32u, MngQuestData.RaceStartData!.CourseId);
        // Remembers the status from before the start, here ALL_CLEAR from the pushed message.
        Assert.True(MngQuestData.IsSelectCourseClearBeforePlaying);
        Assert.True(MngTeamData.IsDirty);
    }

    [Fact]
    public void TheQuestFileIsWrittenOnlyWhenAStageIsCleared()
    {
        var file = SaveData.FileOf("QuestData.data");
        // Created before the deletion, so that nothing it writes on creation can be taken for the
        // write under test.
        _ = SaveDataManager.Instance;
        File.Delete(file);
        // Clearing course 31 while course 11 is merely new doesn't write the file.
        Push(static answer => answer.RaceUpdateNotify([Race(1, (11, QUEST_STATUS.NEW_RACE)), Race(3, (31, QUEST_STATUS.ALL_CLEAR))]));
        Assert.False(File.Exists(file));
        Push(static answer => answer.RaceUpdateNotify([Race(1, (11, QUEST_STATUS.ALL_CLEAR))]));
        Assert.True(File.Exists(file));
        Assert.Equal([Stage], SaveDataManager.Instance.QuestSaveData.m_CloudData!.m_StageFirstCourseClearList);
        File.Delete(file);
        // The stage is already in the saved list, so clearing the course again changes nothing and
        // writes nothing.
        Push(static answer => answer.RaceUpdateNotify([Race(1, (11, QUEST_STATUS.ALL_CLEAR))]));
        Assert.False(File.Exists(file));
    }
}
