/*
 * Finishes races through the server and checks what they bring: missions, fame, challenges, and
 * the worth of hard courses. Race starts a course, optionally continues after a fall, and posts
 * the result; View then asks for the summary of that last race. Some tests first write a starting
 * state into the stored player with Change. Only the test of hard courses goes without the
 * server's answers and calls the rules directly with the content tables.
 */
using Xunit;

namespace Velda.Server.Tests;

/// <summary>What finished races bring.</summary>
public sealed class ResultTests : IDisposable
{
    const uint Corvin = 10000001, Course = 1010101;

    readonly TestClient m_client = new TestClient().Enter();

    public void Dispose() => m_client.Dispose();

    /// <summary>
    /// Returns the answer to the result, which carries the notifies that the tests read. Each
    /// request is checked, so a refused start throws here instead of showing up later as a wrong
    /// number.
    /// </summary>
    TestAnswer Race(byte place = 1, uint course = Course, bool isContinued = false)
    {
        m_client.Change(player => player.Profile.stamina = 50);
        m_client.Ask(FUNCTIONS.GET_START_RACE, new RecvGetStartRace { course_id = course, chara_team_id = 1 }).Check();
        // The continue has to come between start and result, as it belongs to the race that is
        // under way.
        if (isContinued) m_client.Ask(FUNCTIONS.SET_RACE_CONTINUE, new RecvSetRaceContinue()).Check();
        return m_client.Ask(FUNCTIONS.SET_RACE_RESULT, new RecvSetRaceResult
        {
            race_run_result_data = new() { race_course_run_result_data = new() { course_id = course, race_result = place } },
        }).Check();
    }

    RaceResultData View() => m_client.Ask(FUNCTIONS.GET_RACE_RESULT_VIEW, new RecvGetRaceResultView()).Check()
        .Get<RecvRaceResultNotify>(FUNCTIONS.RACE_RESULT_NOTIFY).race_result_data;

    [Fact]
    public void A_mission_is_told_by_the_race_that_achieves_it_first()
    {
        // Each digit stands for one mission, and only new ones are told. Fourth place gives "001",
        // second adds "010", first adds "100", and a second win brings nothing new: "000".
        Assert.Equal(["001", "010", "100", "000"], ((byte[])[4, 2, 1, 1]).Select(place =>
        {
            Race(place);
            return View().course_update_data.race_mission;
        }));
    }

    [Fact]
    public void A_team_that_fell_and_went_on_has_been_felled()
    {
        Race(isContinued: true);
        Assert.Equal("110", View().course_update_data.race_mission);
        // The continued win left the last digit at 0, so a win without a fall now tells just that
        // one.
        Race();
        Assert.Equal("001", View().course_update_data.race_mission);
    }

    /// <summary>
    /// Each row holds the fame before, the gain, the levels gained and the episodes told. From 25 a
    /// win gives 15 and passes a level at or below 40. From 590 only 10 of the 15 fit under the
    /// limit of 600, and at 600 nothing is added.
    /// </summary>
    [Theory]
    [InlineData(0, 15, 0, 0)]
    [InlineData(25, 15, 1, 1)]
    [InlineData(590, 10, 0, 1)]
    [InlineData(600, 0, 0, 0)]
    public void Fame_grows_until_its_last_level_is_full(uint before, uint gain, uint levels, int episodes)
    {
        m_client.Change(player =>
        {
            player.Fame[1] = before;
            player.Opened.Clear();
        });
        var kingdom = Race().Get<RecvEpisodeDataUpdateNotify>(FUNCTIONS.EPISODE_DATA_UPDATE_NOTIFY).episode_data
            .Single(group => group.getEpisodeType() == EPISODE_TYPE.KINGDOM);
        var update = View().course_update_data;
        // The gain comes from the result view and the new total from the notify of the race, so
        // the two lines also check that both agree.
        Assert.Equal((gain, levels), (update.kingdom_episode_exp, update.kingdom_episode_level));
        Assert.Equal((before + gain, episodes), (kingdom.episode_exp, kingdom.episode_detail_data.Length));
    }

    [Fact]
    public void A_hard_course_is_worth_its_stamina()
    {
        var tables = new TestContent().Tables;
        Assert.All(tables.Courses.Where(row => row.Rank == 2), hard =>
        {
            // Integer division clears the last two digits of the id, and 1 is added: 1010303
            // becomes 1010301, the course that the hard one is compared with.
            var (most, normal) = (Worth(hard), Worth(tables.Courses[hard.CourseId / 100 * 100 + 1]));
            Assert.True(most.Gold > normal.Gold && most.Experience > normal.Experience, $"{hard.CourseName}: {most} after {normal}");
        });

        (float Gold, float Experience) Worth(CourseMst course)
        {
            // A float, so that the divisions below keep their fractions and small differences
            // between courses still count.
            float stamina = RaceRules.StaminaCost(course);
            // A fresh Random with the same seed for each course makes the race, and so the money,
            // the same on every run.
            var race = RaceRules.Start(tables, course, [Corvin], new(0, 0), new Random(1));
            return (RaceRewards.Money(course, race, 1) / stamina, RaceRules.Experience(course) / stamina);
        }
    }

    /// <summary>The bats beyond the gate are one on the road, and two behind the boss.</summary>
    [Theory]
    [InlineData(1080203, 8, 1082, 1)]
    [InlineData(100500101, 1, 1012, 2)]
    public void Enemies_count_for_a_challenge_where_they_are_met_and_beaten(uint course, uint group, uint challenge, uint beaten)
    {
        // Each course gets a record first, as if it had been run, so that the wanted one isn't
        // closed for want of those before it. Then the first character begins the group that holds
        // the challenge.
        m_client.Change(player =>
        {
            var tables = new TestContent().Tables;
            foreach (var row in tables.Courses) player.Courses[row.CourseId] = new("000", 1, 60_000);
            player.Details[0].chara_challenge_group_data = ChallengeRules.Begin(tables, player.Characters[0], group);
        });
        var told = Race(course: course).Get<RecvCharaChallengeGroupUpdateNotify>(FUNCTIONS.CHARA_CHALLENGE_GROUP_UPDATE_NOTIFY);
        // The group has only just begun, so the count after this one race is the number of enemies
        // beaten in it.
        Assert.Equal(beaten,
            told.chara_challenge_group_data[0].chara_challenge_data.Single(one => one.challenge_id == challenge).now_count);
    }

    [Fact]
    public void The_first_group_of_challenges_falls_in_a_few_races_and_each_is_announced_once()
    {
        var announced = new List<uint>();
        CharaChallengeGroupData group;
        var races = 0;
        do
        {
            // Also bounds the loop: a sixth race fails the test, so a group that never clears
            // can't keep it running.
            Assert.InRange(++races, 1, 5);
            group = Race().Get<RecvCharaChallengeGroupUpdateNotify>(FUNCTIONS.CHARA_CHALLENGE_GROUP_UPDATE_NOTIFY)
                .chara_challenge_group_data[0];
            // Takes the challenges that are cleared but not yet read. One that was announced in
            // two races would be in the list twice.
            announced.AddRange(group.chara_challenge_data.Where(one => one is { is_clear_flag: 1, is_read_flag: 0 })
                .Select(one => one.challenge_id));
        } while (group.is_clear_flag == 0);

        // The ids must match one for one, so both a missing and a repeated announcement fail.
        Assert.Equal(group.chara_challenge_data.Select(one => one.challenge_id), announced.Order());
        // Change serves here to look at the stored player: the assertion runs inside it and alters
        // nothing. Clearing the first group has to leave Corvin with title 2 and group 2.
        m_client.Change(player => Assert.Equal((Corvin, 2u, 2u),
            (player.Characters[0].chara_id, player.Characters[0].title_id, player.Characters[0].challenge_group_id)));
    }
}
