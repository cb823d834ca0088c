/*
 * Tests expeditions, on which a slayer is sent away for a time and comes back with rewards. Some
 * tests call the rules for chance and result directly, with a fixed seed where luck is involved;
 * the rest go through a TestClient, where Start fills position 1, the test moves the client's
 * clock and Return collects. xUnit builds the class anew for each test, so the client, its player
 * and its clock are not shared. Time passes only when a test moves the clock, so that has to
 * happen before a return can succeed.
 */
using Xunit;

namespace Velda.Server.Tests;

public sealed class ExpeditionTests : IDisposable
{
    const uint Leader = 10000001, Isaura = 10000002, Walls = 11;

    readonly TestClient m_client = new TestClient().Enter();

    /// <summary>
    /// The walls are open only while these lessons are unlocked; with them locked, Start answers
    /// ERROR_NOT_OPEN_EXPEDITION, as the test of refusals shows.
    /// </summary>
    public ExpeditionTests() => m_client.Change(static player =>
    {
        player.Courses[1010101] = new("100", 1, 60_000);
        player.Profile.sub_tutorial_id = Lessons.All(SUB_TUTORIAL_STATUS.UNLOCK);
    });

    public void Dispose() => m_client.Dispose();

    RESULT_CODE Start(uint chara = Isaura, ulong partner = 0, uint mission = Walls) => m_client.Ask(FUNCTIONS.SET_START_EXPEDITION,
        new RecvSetStartExpedition { position_id = 1, chara_id = chara, expedition_id = mission, friend_user_id = partner }).Result;

    /// <summary>
    /// Hands back the whole answer and not just its code, because the reward and the new list come
    /// as notifies inside it.
    /// </summary>
    TestAnswer Return(FORCE_FLAG means = FORCE_FLAG.NONE) =>
        m_client.Ask(FUNCTIONS.RESULT_EXPEDITION, new RecvResultExpedition { position_id = 1, force_flag = (int)means });

    /// <summary>The walls need rank 5 and power 500 alone, 3 and 300 with a partner; the pilgrimage 70 and 6400.</summary>
    [Theory]
    [InlineData(Walls, 1, 180, false, 64)]
    [InlineData(Walls, 3, 200, true, 83)]
    [InlineData(Walls, 99, 3000, false, 100)]
    [InlineData(Walls, 1, 0, false, 46)]
    [InlineData(45, 1, 3200, false, 25)]
    public void Half_of_the_chance_is_rank_and_half_is_power(uint mission, uint rank, uint power, bool hasPartner, int chance) =>
        Assert.Equal(chance, ExpeditionChance.Of(new TestContent().Tables.Expeditions[mission], rank, power, hasPartner));

    /// <summary>
    /// A miss comes in 100 minus chance percent of the runs: at 64 that is about 360 of 1000, hence
    /// 310 to 410. Both ends are exact, and even a miss has to bring something.
    /// </summary>
    [Theory]
    [InlineData(0, 1000, 1000)]
    [InlineData(64, 310, 410)]
    [InlineData(100, 0, 0)]
    public void The_chance_decides_how_often_it_misses(int chance, int fewest, int most)
    {
        var (tables, random) = (new TestContent().Tables, new Random(1));
        var results = Enumerable.Range(0, 1000)
            .Select(_ => ExpeditionRules.Result(tables, new() { expedition_id = Walls }, chance, random)).ToList();
        Assert.InRange(results.Count(result => result.expedition_result == (int)EXPEDITION_RESULT.MISS), fewest, most);
        Assert.All(results, result => Assert.NotEmpty(result.reward_data));
    }

    /// <summary>
    /// At a chance of 100 no run misses, so luck alone decides between a plain and a great success.
    /// </summary>
    [Fact]
    public void Luck_makes_great_successes()
    {
        Assert.InRange(Great(luck: 1), 120, 180);
        Assert.InRange(Great(luck: 99), 350, 450);

        static int Great(uint luck)
        {
            var (tables, random, place) =
                (new TestContent().Tables, new Random(1), new ExpeditionData { expedition_id = Walls, luck = luck });
            return Enumerable.Range(0, 1000)
                .Count(_ => ExpeditionRules.Result(tables, place, 100, random).expedition_result == (int)EXPEDITION_RESULT.GREAT);
        }
    }

    [Theory]
    [InlineData(300003, 53)]
    [InlineData(100003, 60)]
    public void Speed_brings_a_slayer_home_sooner(uint piece, int minutes)
    {
        // Isaura has to be the one who wears the piece, since she is the one whom Start sends by
        // default.
        m_client.Change(player => new Holdings(player, new TestContent().Tables, 0).AddEquipment(piece).chara_id = Isaura);
        Start();
        // One minute before the end is still too early, which pins 53 and 60 to the minute; 60 is
        // the full time of the walls.
        m_client.Clock.Now += TimeSpan.FromMinutes(minutes - 1);
        Assert.Equal(RESULT_CODE.ERROR_NOT_END_EXPEDITION, Return().Result);
        m_client.Clock.Now += TimeSpan.FromMinutes(1);
        Assert.Equal(RESULT_CODE.SUCCESS, Return().Result);
    }

    [Fact]
    public void An_expedition_takes_its_time_and_is_collected_once()
    {
        Assert.Equal((RESULT_CODE.SUCCESS, RESULT_CODE.ERROR_NOT_EMPTY_EXPEDITION), (Start(), Start()));
        // Rank 1 is four short of the needed 5 and leaves 46 of 50 points; power 180 of 500 adds
        // 18, which makes 64. The chance is kept under the number of the position.
        m_client.Change(static player => Assert.Equal(64, player.ExpeditionChances[1]));
        Assert.Equal(RESULT_CODE.ERROR_NOT_END_EXPEDITION, Return().Result);
        m_client.Clock.Now += TimeSpan.FromHours(1);
        // Collecting empties the position, and an empty one answers with the same code as one
        // whose slayer is still away.
        Assert.Equal((RESULT_CODE.SUCCESS, RESULT_CODE.ERROR_NOT_END_EXPEDITION), (Return().Result, Return().Result));
    }

    [Fact]
    public void Who_was_back_only_by_a_clock_that_was_ahead_is_still_away()
    {
        Start();
        // Select is lazy, so the clock moves while the values are compared: two hours on, the hour
        // is over; two hours back, it is the time of the start again. The flag must follow from
        // the time of the request, not from what was reported before.
        Assert.Equal([EXPEDITION_FLAG.RESULT, EXPEDITION_FLAG.DOING], ((int[])[2, -2]).Select(hours =>
        {
            m_client.Clock.Now += TimeSpan.FromHours(hours);
            return (EXPEDITION_FLAG)m_client.Ask(FUNCTIONS.GET_EXPEDITION_INFO)
                .Get<RecvExpeditionListNotify>(FUNCTIONS.EXPEDITION_LIST_NOTIFY).expedition_data[0].expedition_flag;
        }));
    }

    [Fact]
    public void A_courier_ends_one_early()
    {
        // The refused return must leave the expedition in place, or the courier would have nothing
        // to end afterwards.
        Assert.Equal((RESULT_CODE.SUCCESS, RESULT_CODE.ERROR_SHORTAGE_ITEM), (Start(), Return(FORCE_FLAG.ITEM).Result));
        m_client.Give(REWARD_TYPE.ITEM, 4404005, 1);
        Return(FORCE_FLAG.ITEM).Check();
    }

    [Fact]
    public void Members_of_teams_strangers_from_nowhere_and_closed_missions_are_refused()
    {
        Assert.Equal(RESULT_CODE.ERROR_CHARA_BUSY, Start(Leader));
        Assert.Equal(RESULT_CODE.ERROR_FRIEND_NOT_FOUND, Start(partner: 9_000_100));
        Assert.Equal(RESULT_CODE.ERROR_NOT_OPEN_EXPEDITION, Start(mission: 21));
        // Locking comes last because it closes even the walls, which the first two refusals use as
        // an open mission.
        m_client.Change(static player => player.Profile.sub_tutorial_id = Lessons.All(SUB_TUTORIAL_STATUS.LOCK));
        Assert.Equal(RESULT_CODE.ERROR_NOT_OPEN_EXPEDITION, Start());
    }

    [Fact]
    public void A_partner_who_has_become_a_friend_on_the_way_brings_the_bonus()
    {
        var partner = Residents.NeighbourIds.ElementAt(3);
        Assert.Equal(RESULT_CODE.SUCCESS, Start(partner: partner));
        // The partner is not yet a friend at the start, so the bonus cannot hang on the relation
        // at that moment.
        m_client.Ask(FUNCTIONS.REQUEST_FRIEND_USER, new RecvRequestFriendUser { user_id = partner }).Check();
        m_client.Clock.Now += TimeSpan.FromHours(1);
        m_client.Ask(FUNCTIONS.GET_EXPEDITION_FRIEND_LIST).Check();
        // The answer is kept because a second return would be refused; both the bonus and the
        // emptied partner list are read from it.
        var answer = Return();
        Assert.Equal(500u,
            answer.Get<RecvExpeditionResultNotify>(FUNCTIONS.EXPEDITION_RESULT_NOTIFY).expedition_result.reward_friend_bonus_money);
        Assert.Empty(answer.Get<RecvExpeditionListNotify>(FUNCTIONS.EXPEDITION_LIST_NOTIFY).expedition_data[0].friend_expedition_data);
    }
}
