/*
 * Looks at what the server adds to its answers by itself: lesson states, presents, opened episodes
 * and team gains. A test first sets the player's state through Change, then sends an ordinary
 * request and reads the notices in the answer. Told reads a lesson's state from such an answer,
 * and Start and Finish send the two halves of a race. The last test needs no request and checks
 * the residents directly.
 */
using Xunit;

namespace Velda.Server.Tests;

/// <summary>What follows from a request without being asked for.</summary>
public sealed class OpeningTests : IDisposable
{
    const uint Leader = 10000001, Friend = 10000002;

    readonly TestClient m_client = new TestClient().Enter();

    public void Dispose() => m_client.Dispose();

    /// <summary>
    /// The lessons are one string with a digit for each, placed by lesson id, so subtracting '0'
    /// turns the digit into the status. The last notice is taken because an answer may hold
    /// several, and the latest one shows the final state.
    /// </summary>
    static SUB_TUTORIAL_STATUS Told(TestAnswer answer, SUB_TUTORIAL_ID lesson) => (SUB_TUTORIAL_STATUS)(
        answer.Check().Last<RecvPlayerInfoNotify>(FUNCTIONS.PLAYER_INFO_NOTIFY).player_data.sub_tutorial_id[(int)lesson] - '0');

    TestAnswer Start(uint course) => m_client.Ask(FUNCTIONS.GET_START_RACE, new RecvGetStartRace { course_id = course, chara_team_id = 1 });

    TestAnswer Finish(uint course) => m_client.Ask(FUNCTIONS.SET_RACE_RESULT, new RecvSetRaceResult
    {
        race_run_result_data = new() { race_course_run_result_data = new() { course_id = course, race_result = 1 } },
    });

    [Fact]
    public void ARaceTeachesItsLessonUntilItIsFinished()
    {
        m_client.Change(player =>
        {
            player.Profile.sub_tutorial_id = Lessons.All(SUB_TUTORIAL_STATUS.LOCK);
            // The first two courses count as cleared, so that the third can be started.
            player.Courses[1010101] = player.Courses[1010102] = new("000", 1, 1);
        });
        Assert.Equal(SUB_TUTORIAL_STATUS.DOING, Told(Start(1010103), SUB_TUTORIAL_ID.RACE_ITEM));
        // Setting out on another course puts the unfinished lesson back from DOING to LOCK. Only a
        // finished race makes it UNLOCK, and then a new start no longer changes it.
        Assert.Equal(SUB_TUTORIAL_STATUS.LOCK, Told(Start(1010101), SUB_TUTORIAL_ID.RACE_ITEM));
        Start(1010103).Check();
        Assert.Equal(SUB_TUTORIAL_STATUS.UNLOCK, Told(Finish(1010103), SUB_TUTORIAL_ID.RACE_ITEM));
        Assert.Equal(SUB_TUTORIAL_STATUS.UNLOCK, Told(Start(1010103), SUB_TUTORIAL_ID.RACE_ITEM));
    }

    /// <summary>The first group asks for a first place: who never won one has to read that somewhere.</summary>
    [Fact]
    public void ChallengesOpenOnTheWayAlsoToWhoHasClearedNone()
    {
        m_client.Change(player =>
        {
            player.Profile.sub_tutorial_id = Lessons.All(SUB_TUTORIAL_STATUS.LOCK);
            // The stored result is 2, where the other tests put 1 for a win, so this course gives
            // no first place.
            player.Courses[1020203] = new("000", 2, 1);
        });
        Assert.Equal(SUB_TUTORIAL_STATUS.UNLOCK, Told(m_client.Ask(FUNCTIONS.GET_CHARA_TEAM), SUB_TUTORIAL_ID.CHARA_CHALLENGE));
    }

    [Fact]
    public void TheLastLessonBringsTheThanksOnce()
    {
        m_client.Change(player => player.Profile.sub_tutorial_id = "00000001000020");
        TestAnswer Report(SUB_TUTORIAL_ID lesson) =>
            m_client.Ask(FUNCTIONS.UPDATE_SUB_TUTORIAL, new RecvUpdateSubTutorial { sub_tutorial_id = (byte)lesson });
        int Presents()
        {
            var count = 0;
            // Change serves for reading here: the count is carried out through the captured
            // variable.
            m_client.Change(player => count = player.Presents.Count);
            return count;
        }

        var before = Presents();
        Assert.Equal(SUB_TUTORIAL_STATUS.DOING, Told(Report(SUB_TUTORIAL_ID.WORK_SHOP), SUB_TUTORIAL_ID.SUB_TUTORIAL_REWARD));
        Report(SUB_TUTORIAL_ID.SUB_TUTORIAL_REWARD).Check();
        Report(SUB_TUTORIAL_ID.SUB_TUTORIAL_REWARD).Check();
        // The three reports together bring two presents, so repeating the last one adds nothing.
        Assert.Equal(before + 2, Presents());
    }

    [Fact]
    public void AnEpisodeThatOpensIsToldOnce()
    {
        var closed = 0u;
        m_client.Change(player =>
        {
            var tables = new TestContent().Tables;
            // Takes the first episode still closed to this very player, so that the gift surely
            // opens something.
            closed = tables.Episodes.First(row => !EpisodeRules.IsOpen(player, row)).EpisodeId;
        });
        m_client.Give(REWARD_TYPE.EPISODE, closed, 1);
        var told = m_client.Ask(FUNCTIONS.GET_CHARA_TEAM).Get<RecvEpisodeDataUpdateNotify>(FUNCTIONS.EPISODE_DATA_UPDATE_NOTIFY);
        Assert.Equal(closed, Assert.Single(Assert.Single(told.episode_data).episode_detail_data).episode_id);
        // Once told, the notice is missing altogether. A race start differs: it still carries the
        // notice, but with an empty list.
        Assert.False(m_client.Ask(FUNCTIONS.GET_CHARA_TEAM).Has(FUNCTIONS.EPISODE_DATA_UPDATE_NOTIFY));
    }

    [Fact]
    public void AStoryOpensWhenItsCourseIsFirstSetOutOn()
    {
        const uint Forest = 1020101, Voices = 10100004;
        m_client.Change(player =>
        {
            player.Courses[1010303] = new("000", 1, 1);
            // Forgets what has been opened, so that the story can count as new when the course is
            // started.
            player.Opened.Clear();
        });
        var told = Start(Forest).Get<RecvEpisodeDataUpdateNotify>(FUNCTIONS.EPISODE_DATA_UPDATE_NOTIFY);
        Assert.Equal(Voices, Assert.Single(Assert.Single(told.episode_data).episode_detail_data).episode_id);
        // The same course is started again without being finished, and nothing new is told.
        Assert.Empty(Start(Forest).Get<RecvEpisodeDataUpdateNotify>(FUNCTIONS.EPISODE_DATA_UPDATE_NOTIFY).episode_data);
    }

    [Fact]
    public void FriendsInATeamGrowStrongerAndNoTeamIsEmpty()
    {
        TestAnswer Form(params CharaPostionData[] members) =>
            m_client.Ask(FUNCTIONS.UPDATE_CHARA_TEAM, new RecvUpdateCharaTeam { chara_team_data = [new(2, 0, members)] });

        // Only team 2 is sent, yet the answer covers five teams; the gain shows at index 1, which
        // is team 2.
        var gains = Form(new(1, Leader), new(3, Friend)).Get<RecvTeamUpStatusUpdateNotify>(FUNCTIONS.TEAM_UP_STATUS_UPDATE_NOTIFY);
        Assert.Equal([false, true, false, false, false],
            gains.chara_team_friendship_up_data.Select(team => team.position_2_friendship_auto_skill_attack > 0));
        // A team without members is refused.
        Assert.Equal(RESULT_CODE.ERROR_SETTING_TEAM, Form().Result);
    }

    [Fact]
    public void ResidentsAreAllDifferentAndAlwaysTheSame()
    {
        var residents = new Residents(new TestContent().Tables, now: 2_000_000_000);
        var all = residents.All.ToList();
        // Distinct names must add up to the full number, so one shared name would fail the test.
        Assert.Equal(Residents.Count, all.DistinctBy(resident => resident.Profile.user_name).Count());
        Assert.All(all, resident =>
        {
            Assert.Equal(RESULT_CODE.SUCCESS, NameRules.CheckUserName(resident.Profile.user_name));
            // Finding a resident by its code ignores case and gives the same resident again,
            // compared by its text form. A real player's id finds none.
            Assert.Equal($"{resident.ToPartner(0)}", $"{residents.Find(resident.Code.ToLowerInvariant())!.ToPartner(0)}");
        });
        Assert.Null(residents.Find(m_client.User.user_id));
    }
}
