/*
 * Plays races through one client and looks at the judgment that may follow them. Race runs a whole
 * race and returns its judgment data; Fight, Continue and Promised then act on the race played
 * last, so they have to come after it. Stored and Change go round the requests to read or set the
 * player's state, which lets a test force what would otherwise be left to chance.
 */
using Xunit;

namespace Velda.Server.Tests;

/// <summary>When a judgment comes, and what it costs and brings.</summary>
public sealed class JudgmentTests : IDisposable
{
    const uint Corvin = 10000001, Stranger = 10000024, Feather = 4404002, Plain = 1010101, Haunted = 1010303, GrandBoss = 1090201;

    readonly TestClient m_client = new TestClient().Enter();

    public JudgmentTests() => m_client.Change(player =>
    {
        // Clears the courses before Haunted so that it can be entered. The ids run in threes: from
        // 1010103 the step of 98 leads to 1010201, and the loop ends at 1010303 without storing
        // it.
        for (var id = Plain; id < Haunted; id += id % 100 == 3 ? 98u : 1u) player.Courses[id] = new("000", 1, 60_000);
    });

    public void Dispose() => m_client.Dispose();

    Player Stored => m_client.Stored;

    uint Feathers => Stored.Items[TAB_TYPE.ITEM].Find(item => item.item_id == Feather)?.amount ?? 0;

    JudgmentBattleData Race(uint course = Haunted, bool isCalled = false, uint team = 1)
    {
        // Refilled before each race, so that a test can run thirty in a row.
        m_client.Change(player => player.Profile.stamina = 50);
        m_client.Ask(FUNCTIONS.GET_START_RACE, new RecvGetStartRace { course_id = course, chara_team_id = team }).Check();
        // Set while the race is under way, so that the result request finds it.
        m_client.Change(player => player.RaceCallsJudgment = isCalled);
        return m_client.Ask(FUNCTIONS.SET_RACE_RESULT, new RecvSetRaceResult
        {
            race_run_result_data = new() { race_course_run_result_data = new() { course_id = course, race_result = 1 } },
        }).Check().Get<RecvJudgmentBattleNotify>(FUNCTIONS.JUDGMENT_BATTLE_NOTIFY).judgment_battle_data;
    }

    TestAnswer Fight(bool wins, uint charaId = Corvin) => m_client.Ask(
        FUNCTIONS.SET_JUDGMENT_RESULT, new RecvSetJudgmentResult { race_judgment_result = new(charaId, wins ? (byte)1 : (byte)0, []) });

    TestAnswer Continue(FORCE_FLAG means) =>
        m_client.Ask(FUNCTIONS.SET_JUDGMENT_CONTINUE, new RecvSetJudgmentContinue { force_flag = (int)means });

    RewardData[] Promised() => [.. m_client.Ask(FUNCTIONS.GET_RACE_RESULT_VIEW, new RecvGetRaceResultView()).Check()
        .Get<RecvRaceResultNotify>(FUNCTIONS.RACE_RESULT_NOTIFY).race_result_data.race_reward_data
        .Where(kind => kind.race_reward_type == (int)RACE_REWARD_TYPE.JUDGMENT).SelectMany(kind => kind.reward_data)];

    [Fact]
    public void It_comes_only_on_its_courses_never_twice_in_a_row_and_by_the_fifth_race()
    {
        m_client.Change(player => player.RacesSinceJudgment = 9);
        Assert.Equal(0, Race(Plain).judgment_battle_flag);
        // Thirty races make a string of 0 and 1. Without "11" no two judgments are neighbours, and
        // without "00000" at most four races pass between them.
        var flags = string.Concat(Enumerable.Range(0, 30).Select(_ => Race().judgment_battle_flag));
        Assert.DoesNotContain("11", flags);
        Assert.DoesNotContain("00000", flags);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_promised_feathers_are_given_once_and_only_for_a_win(bool wins)
    {
        Assert.Equal(TeamRules.MembersOf(Stored.Teams[0]), Race(isCalled: true).judgment_enemy_data.Select(foe => foe.chara_id));
        // Read before the fight, since after a loss no promise is left to compare with.
        var (before, promised) = (Feathers, Promised()[0]);
        Assert.Equal(Feather, promised.detail_id);
        // A character outside the judgment is turned away without closing it, as the next fight
        // still counts. That one settles it, won or lost, and a later win is refused.
        Assert.NotEqual(RESULT_CODE.SUCCESS, Fight(wins, Stranger).Result);
        Fight(wins).Check();
        Assert.NotEqual(RESULT_CODE.SUCCESS, Fight(wins: true).Result);
        Assert.Equal(wins ? before + promised.amount : before, Feathers);
        Assert.Equal(wins, Promised().Length > 0);
    }

    [Fact]
    public void Going_on_is_paid_for_and_needs_an_open_judgment()
    {
        Assert.NotEqual(RESULT_CODE.SUCCESS, Continue(FORCE_FLAG.BILLING_POINT).Result);
        Race(isCalled: true);
        // Paying with the item fails at first even though a judgment is open. It goes through
        // after a win has brought feathers, and takes one.
        Assert.NotEqual(RESULT_CODE.SUCCESS, Continue(FORCE_FLAG.ITEM).Result);
        Fight(wins: true).Check();
        Race(isCalled: true);
        var before = Feathers;
        Continue(FORCE_FLAG.ITEM).Check();
        Assert.Equal(before - 1, Feathers);

        Race(Plain);
        Assert.NotEqual(RESULT_CODE.SUCCESS, Continue(FORCE_FLAG.ITEM).Result);
    }

    [Fact]
    public void A_victim_grows_with_each_win_and_gets_the_costume_with_the_third()
    {
        // Select is lazy: the four rounds run only when ToArray is called, so the character must
        // be read after that. The lost second round neither counts nor resets the wins, and the
        // costume comes with the third win, in round four.
        var costumes = ((bool[])[true, false, true, true]).Select(wins =>
        {
            Race(isCalled: true);
            m_client.Change(player => player.LastRace!.Judgment!.love_victim_flag = 1);
            Fight(wins).Check();
            return Stored.Details.Single(details => details.chara_id == Corvin).chara_costume_data.Length;
        });
        Assert.Equal([1, 1, 1, 2], costumes.ToArray());
        var corvin = Stored.Characters.Single(character => character.chara_id == Corvin);
        Assert.Equal((3u, 90u), (corvin.love_victim_num, corvin.love_victim_hp));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_game_closed_before_the_judgment_gives_back_the_feathers_that_called_it(bool isCalled, int presents)
    {
        // With 9 races behind it the judgment comes even when not called, so both cases have one
        // to lose. The second login shows that the feathers are given back only once.
        m_client.Change(player => player.RacesSinceJudgment = 9);
        Assert.Equal(1, Race(isCalled: isCalled).judgment_battle_flag);
        m_client.LogIn();
        m_client.LogIn();
        Assert.Equal(presents, Stored.Presents.Count(present => present.detail_id == Feather));
        Assert.NotEqual(RESULT_CODE.SUCCESS, Fight(wins: true).Result);
    }

    [Fact]
    public void The_lesson_comes_until_it_has_been_fought()
    {
        m_client.Change(player => Lessons.Set(player, SUB_TUTORIAL_ID.JUDGMENT, SUB_TUTORIAL_STATUS.LOCK));
        // These are two races, and both bring a judgment: the lesson overrides the rule against
        // two in a row, and on the next line but one also the limit to certain courses.
        Assert.Equal((1, 1), (Race().judgment_battle_flag, Race().love_victim_flag));
        Assert.True(Lessons.IsRunning(Stored, SUB_TUTORIAL_ID.JUDGMENT));
        Assert.Equal(1, Race(Plain).judgment_battle_flag);
        // Title and cleared course are set to let the team into GrandBoss. The team id here is a
        // character's id.
        m_client.Change(player => (player.Characters[0].title_id, player.Courses[1090103]) = (10, new("000", 1, 60_000)));
        Assert.Equal(1, Race(GrandBoss, team: Corvin).judgment_battle_flag);
        Fight(wins: true).Check();
        Assert.True(Lessons.IsOver(Stored, SUB_TUTORIAL_ID.JUDGMENT));
        Assert.Equal(0, Race().judgment_battle_flag);
    }
}
