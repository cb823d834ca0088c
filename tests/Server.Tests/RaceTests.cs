/*
 * Plays races against an in-process server and checks what a start puts on the course and what a
 * result leaves in the saved player. Start asks for a course, Finish reports the result of the
 * race just started, and Stored reads the player back from the database. A result belongs to the
 * start before it, so the tests call the two in that order. The test framework builds a new
 * instance for each test, so each has its own client and database.
 */
using Xunit;

namespace Velda.Server.Tests;

/// <summary>What the server puts on a course, and what a race leaves behind.</summary>
public sealed class RaceTests : IDisposable
{
    const uint FirstCourse = 1010101, TutorialCourse = 1010001, Leader = 10000001;

    readonly TestClient m_client = new TestClient().Enter();

    public void Dispose() => m_client.Dispose();

    Player Stored => m_client.Stored;

    TestAnswer Start(uint course = FirstCourse)
    {
        // Stamina is put back to 50 before each start, so that sixty races in a row don't use it
        // up.
        m_client.Change(player => player.Profile.stamina = 50);
        // The race id is the course id without its last digit: 1010101 / 10 gives 101010.
        return m_client.Ask(FUNCTIONS.GET_START_RACE,
            new RecvGetStartRace { stage_id = 1, race_id = course / 10, course_id = course, chara_team_id = 1 });
    }

    void Finish(uint hp = 800, uint gauge = BurstGauge.Full) => m_client.Ask(FUNCTIONS.SET_RACE_RESULT, new RecvSetRaceResult
    {
        race_run_result_data = new()
        {
            race_course_run_result_data = new() { course_id = FirstCourse, race_result = 1, course_record_time = 60_000 },
            race_chara_run_result_data = [new() { chara_id = Leader, chara_hp = hp }],
            proof_data = [new(BurstGauge.ProofId, gauge, 0)],
        },
    }).Check();

    [Fact]
    public void Rivals_leave_the_player_any_one_of_the_lanes()
    {
        // Except leaves the lanes that no rival runs in, and Single throws unless exactly one of
        // the four is left.
        var free = Enumerable.Range(0, 60).Select(_ => Start().Get<RecvRaceStartNotify>(FUNCTIONS.RACE_START_NOTIFY).race_start_data)
            .Select(race => new uint[] { 1, 2, 3, 4 }.Except(race.course_rival_data.Select(rival => rival.lane_num)).Single());
        Assert.Equal([1u, 2u, 3u, 4u], free.Distinct().Order());
    }

    [Theory]
    [InlineData(TUTORIAL_ID.RACE1, true)]
    [InlineData(TUTORIAL_ID.RACE2, false)]
    [InlineData(TUTORIAL_ID.END, false)]
    public void A_course_of_the_tutorial_is_open_only_at_its_step(TUTORIAL_ID step, bool isOpen)
    {
        m_client.Change(player => player.Profile.tutorial_id = (byte)step);
        // The answer isn't checked with Check, because a refusal is the expected outcome of two of
        // the cases.
        Assert.Equal(isOpen, Start(TutorialCourse).Result == RESULT_CODE.SUCCESS);
    }

    [Fact]
    public void A_spent_burst_gauge_fills_by_time_and_not_by_the_word_of_the_client()
    {
        m_client.Give(REWARD_TYPE.PROOF, BurstGauge.ProofId, 1);
        Start().Check();
        // The first result spends the gauge; the second claims a full one though no time has
        // passed, and the stored counter must stay at 0.
        Finish(gauge: 0);
        Start().Check();
        Finish(gauge: BurstGauge.Full);
        Assert.Equal(0u, Gauge());

        // No result is posted after the clock moves, so the full gauge can't come from a client's
        // report.
        m_client.Clock.Now += TimeSpan.FromHours(8.1);
        m_client.LogIn();
        Assert.True(Start().Has(FUNCTIONS.UPDATE_PROOF_NOTIFY));
        Assert.Equal(BurstGauge.Full, Gauge());

        uint Gauge() => Stored.Proofs.Single(proof => proof.proof_id == BurstGauge.ProofId).gauge_counter;
    }

    [Fact]
    public void A_game_over_does_not_show_the_rewards_of_the_race_before()
    {
        Start().Check();
        Finish();
        Start().Check();
        m_client.Ask(FUNCTIONS.SET_RACE_GAME_OVER, new RecvSetRaceGameOver()).Check();
        var shown = m_client.Ask(FUNCTIONS.GET_RACE_RESULT_VIEW).Get<RecvRaceResultNotify>(FUNCTIONS.RACE_RESULT_NOTIFY);
        Assert.Empty(shown.race_result_data.race_reward_data);
    }

    [Theory]
    [InlineData(9999, false)]
    [InlineData(0, true)]
    public void Only_who_ends_badly_wounded_is_ever_injured(uint hp, bool isInjured)
    {
        // Stops at the first injury. With no health left, one must come within sixty races; with
        // 9999, all sixty must pass without one.
        for (var race = 0; race < 60 && !IsInjured(); race++)
        {
            Start().Check();
            Finish(hp);
        }
        Assert.Equal(isInjured, IsInjured());

        bool IsInjured() => Stored.Characters.Single(character => character.chara_id == Leader).chara_condition != 0;
    }
}
