/*
 * Sends start requests for races and checks which are accepted and with what strength the team
 * sets out. Win writes won courses straight into the player, which is how the tests open later
 * ones, and Start returns the answer unchecked so that refusals can be examined. The tickets, the
 * daily runs of the tower and the solo race build on these two.
 */
using Xunit;

namespace Velda.Server.Tests;

/// <summary>Which courses open when, and what the start of a race takes and gives.</summary>
public sealed class DepartureTests : IDisposable
{
    const uint FirstCourse = 1010101, FirstFloor = 100500401, GrandBoss = 1090201, Leader = 10000001;
    const uint Meal = 4405002, Banquet = 4405004, Feather = 4404002, Potion = 4201001;

    readonly TestClient m_client = new TestClient().Enter();

    public void Dispose() => m_client.Dispose();

    TestAnswer Start(uint course, uint team = 1, params UseItemData[] items) =>
        m_client.Ask(FUNCTIONS.GET_START_RACE, new RecvGetStartRace { course_id = course, chara_team_id = team, use_item_data = items });

    void Win(params uint[] courses) =>
        m_client.Change(player => Array.ForEach(courses, course => player.Courses[course] = new("000", 1, 60_000)));

    /// <summary>
    /// The second and third rows belong together: 1080101 stays closed after two of the courses
    /// before it and opens once 1060103 is won as well.
    /// </summary>
    [Theory]
    [InlineData(new uint[] { 1040303 }, new uint[] { 1050101, 1060101, 1070101, 1040111 }, new uint[] { 1080101, 1050102 })]
    [InlineData(new uint[] { 1050103, 1070103 }, new uint[] { 1050111 }, new uint[] { 1080101 })]
    [InlineData(new uint[] { 1050103, 1060103, 1070103 }, new uint[] { 1080101 }, new uint[] { 1090101 })]
    [InlineData(new uint[] { 1090103 }, new uint[] { GrandBoss, 1090111 }, new uint[0])]
    [InlineData(new uint[0], new uint[] { 100500101, 100500201, FirstFloor }, new uint[] { 100500102, 1010111 })]
    public void Courses_open_after_all_that_they_follow(uint[] won, uint[] open, uint[] closed)
    {
        Win(won);

        var courses = m_client.Ask(FUNCTIONS.GET_COURSE_DATA, new RecvGetCourseData { course_id_list = [.. open, .. closed] }).Check()
            .Get<RecvRaceNotify>(FUNCTIONS.RACE_NOTIFY).course_data;

        // The closed courses were asked for too, so one that counts as new would break the match,
        // and so would a different order.
        Assert.Equal(open, courses.Where(course => course.quest_status == (byte)QUEST_STATUS.NEW_RACE).Select(course => course.course_id));
    }

    [Fact]
    public void A_ticket_strengthens_the_team_for_one_race()
    {
        m_client.Give(REWARD_TYPE.ITEM, Banquet, 1);
        var usual = Health(Start(FirstCourse));

        var fed = Start(FirstCourse, 1, new UseItemData(Banquet, 1));

        // The bonus is 30 percent in whole numbers: 1000 becomes 1300.
        Assert.Equal(usual + usual * 30 / 100, Health(fed));
        Assert.Equal([251u], fed.Get<RecvRaceStartNotify>(FUNCTIONS.RACE_START_NOTIFY).race_start_data.buff_event_id_list);
        Assert.Equal(usual, Health(Start(FirstCourse)));

        static uint Health(TestAnswer start) =>
            start.Check().Get<RecvRaceCharaUpdateNotify>(FUNCTIONS.RACE_CHARA_UPDATE_NOTIFY).race_chara_data[0].chara_hp_max;
    }

    /// <summary>
    /// The player holds five of each item, so a shortage is not what causes the refusal. The rows
    /// try two tickets together, an amount of zero, a potion, and three of one item.
    /// </summary>
    [Theory]
    [InlineData(new[] { Meal, Banquet }, 1)]
    [InlineData(new[] { Meal }, 0)]
    [InlineData(new[] { Potion }, 1)]
    [InlineData(new[] { Feather }, 3)]
    public void What_is_no_ticket_for_this_course_is_refused(uint[] items, uint amount)
    {
        foreach (var item in items) m_client.Give(REWARD_TYPE.ITEM, item, 5);

        Assert.Equal(RESULT_CODE.ERROR_DATA_MISMATCH,
            Start(FirstCourse, 1, [.. items.Select(item => new UseItemData(item, amount))]).Result);
    }

    [Fact]
    public void The_tower_has_three_runs_a_day()
    {
        // A start alone uses up a run; no result has to follow.
        for (var run = 0; run < 3; run++) Start(FirstFloor).Check();
        Assert.Equal(RESULT_CODE.ERROR_SHORTAGE_TOWER_COUNTER, Start(FirstFloor).Result);

        m_client.Clock.Now += TimeSpan.FromDays(1);

        m_client.LogIn();
        Start(FirstFloor).Check();
    }

    /// <summary>
    /// Passing a character's id in place of a team number sends that character alone. The course is
    /// already open through 1090103, so the title is what decides.
    /// </summary>
    [Fact]
    public void Only_a_grand_slayer_goes_alone()
    {
        Win(1090103);
        Assert.Equal(RESULT_CODE.ERROR_SETTING_TEAM, Start(GrandBoss, Leader).Result);

        m_client.Change(player => player.Characters[0].title_id = 10);

        Start(GrandBoss, Leader).Check();
    }
}
