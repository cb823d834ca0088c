/*
 * Measures a race before and after a change to the team and compares the two. Start sets the
 * shared dice to a given seed each time, so that only the change can make a difference. RunnerIn
 * reads the leader's values from the start of a race, while Measure runs a whole race where the
 * value shows only in its result. Change and Wear alter the stored player between the two
 * measurements. Chances are compared over two hundred seeds and within a range, the rest exactly.
 */
using Xunit;

namespace Velda.Server.Tests;

/// <summary>What a team wears, and who runs in it, changes its races by as much as the texts say.</summary>
public sealed class TeamStrengthTests : IDisposable
{
    const uint Leader = 10000001, Course = 1010101, Banquet = 100500101;

    readonly TestClient m_client = new TestClient().Enter();

    public void Dispose() => m_client.Dispose();

    /// <summary>The same race, with the same chance.</summary>
    TestAnswer Start(uint course = Course, int seed = 3, params UseItemData[] tickets)
    {
        // Has to come before the request. Without it the second race would go on with other
        // numbers than the first.
        Dice.Shared = new Random(seed);
        m_client.Change(player => player.Profile.stamina = 50);
        return m_client
            .Ask(FUNCTIONS.GET_START_RACE, new RecvGetStartRace { course_id = course, chara_team_id = 1, use_item_data = tickets }).Check();
    }

    CharaData RunnerIn(uint course) =>
        Start(course).Get<RecvRaceCharaUpdateNotify>(FUNCTIONS.RACE_CHARA_UPDATE_NOTIFY).race_chara_data[0];

    /// <summary>
    /// A critical value is known at the start, so no race is finished for it. Money, love and
    /// friendship are read from the result view, friendship as the sum over the leader's friends.
    /// </summary>
    uint Measure(TARGET_STATUS_TYPE type)
    {
        if (type == TARGET_STATUS_TYPE.CRITICAL) return RunnerIn(Course).chara_critical;
        Start();
        m_client.Ask(FUNCTIONS.SET_RACE_RESULT, new RecvSetRaceResult
        {
            race_run_result_data = new() { race_course_run_result_data = new() { course_id = Course, race_result = 1 } },
        }).Check();
        var result = m_client.Ask(FUNCTIONS.GET_RACE_RESULT_VIEW).Get<RecvRaceResultNotify>(FUNCTIONS.RACE_RESULT_NOTIFY).race_result_data;
        return type switch
        {
            TARGET_STATUS_TYPE.MONEY => result.player_update_data.money,
            TARGET_STATUS_TYPE.LOVE_EXP => result.chara_update_data[0].love_exp,
            _ => (uint)result.chara_update_data[0].chara_friendship_data.Sum(friend => friend.friendship_exp),
        };
    }

    /// <summary>
    /// Wraps the stored player in Holdings, with the time of the test clock. What the action
    /// changes is saved when it returns, so objects kept from it don't affect later races.
    /// </summary>
    void Change(Action<Player, Holdings> change) =>
        m_client.Change(player => change(player, new(player, new TestContent().Tables, (uint)m_client.Clock.Now.ToUnixTimeSeconds())));

    /// <summary>A piece of equipment, or a card of any slayer.</summary>
    void Wear(uint id) => Change((player, holdings) =>
    {
        // The equipment table decides: an id found there becomes a piece worn by the leader, and
        // any other id is added as a card and put on him.
        if (new TestContent().Tables.Equipment.ContainsKey(id)) holdings.AddEquipment(id).chara_id = Leader;
        else player.Characters.Single(character => character.chara_id == Leader).card_uniqid = holdings.AddCard(id).card_uniqid;
    });

    /// <summary>
    /// The last two numbers are a percentage and plain points. Critical skills add points, the
    /// others a percentage.
    /// </summary>
    [Theory]
    [InlineData(300001, TARGET_STATUS_TYPE.MONEY, 10, 0)]
    [InlineData(300003, TARGET_STATUS_TYPE.CRITICAL, 0, 5)]
    [InlineData(100003, TARGET_STATUS_TYPE.CRITICAL, 0, 10)]
    [InlineData(11403011, TARGET_STATUS_TYPE.LOVE_EXP, 10, 0)]
    public void What_the_leader_wears_adds_what_its_skill_says(uint worn, TARGET_STATUS_TYPE type, uint percent, uint points)
    {
        var without = Measure(type);
        Wear(worn);
        // Percentages are worked out in whole numbers and rounded down: 125 with 10 % gives 137.
        Assert.Equal(without * (100 + percent) / 100 + points, Measure(type));
    }

    [Fact]
    public void A_better_chance_of_drops_brings_more_of_them()
    {
        var without = Drops();
        Wear(300002);
        // The higher chance changes single rolls, so the sum may lie between 3 and 7 % above the
        // first: 1030 to 1070 for 1000.
        Assert.InRange(Drops(), without * 103 / 100, without * 107 / 100);

        // Both calls go through the seeds 0 to 199, so each race is compared with its twin. An
        // enemy with drop id 0 brings nothing.
        int Drops() => Enumerable.Range(0, 200).Sum(seed => Start(seed: seed)
            .Get<RecvRaceStartNotify>(FUNCTIONS.RACE_START_NOTIFY).race_start_data.course_enemy_data
            .Count(enemy => enemy.drop_item_data.drop_id != 0));
    }

    [Fact]
    public void Feathers_also_call_the_rarest_drops()
    {
        const uint Boss = 1010303, Feather = 4404002, Count = 3;
        // The courses before the boss get a record so that the boss can be entered, and 600
        // feathers are enough for three in each of the 200 starts.
        Change((player, holdings) =>
        {
            foreach (var course in new TestContent().Tables.Courses.Where(course => course.CourseId < Boss))
                player.Courses[course.CourseId] = new("000", 1, 60_000);
            holdings.Give(REWARD_TYPE.ITEM, Feather, 200 * Count);
        });
        var without = Rarest();
        // The first count is made without feathers, on the same seeds.
        Assert.InRange(Rarest(new UseItemData(Feather, Count)), without * 130 / 100, without * 170 / 100);

        // Counts the drops whose id ends in 3, which are the rarest here.
        int Rarest(params UseItemData[] tickets) => Enumerable.Range(0, 200).Sum(seed => Start(Boss, seed, tickets)
            .Get<RecvRaceStartNotify>(FUNCTIONS.RACE_START_NOTIFY).race_start_data.course_enemy_data
            .Count(enemy => enemy.drop_item_data.drop_id % 10 == 3));
    }

    [Theory]
    [InlineData(TARGET_STATUS_TYPE.FRIENDSHIP_EXP, 20, 0, 10000003, 10000005)]
    [InlineData(TARGET_STATUS_TYPE.CRITICAL, 0, 10, 10000009, 10000022)]
    public void Friends_who_run_together_add_what_their_skill_says(
        TARGET_STATUS_TYPE type, uint percent, uint points, uint leader, uint friend)
    {
        // The two must share a team and be acquainted before the first measurement, so that their
        // bond exists in both and only its rank differs.
        Change((player, holdings) =>
        {
            foreach (var id in (uint[])[leader, friend]) holdings.AddCharacter(id);
            TeamRules.SetMembers(player.Teams[0], [leader, friend]);
            TeamRules.Acquaint(player);
        });
        var without = Measure(type);
        Change((player, _) =>
        {
            // Raises each bond of the leader to rank 3. The change is made on his side only.
            foreach (var bond in player.Characters.Single(one => one.chara_id == leader).chara_friendship_data) bond.friendship_rank = 3;
        });
        Assert.Equal(without * (100 + percent) / 100 + points, Measure(type));
    }

    /// <summary>
    /// Condition 3 costs nothing at the start, so its expected share is 100 %.
    /// </summary>
    [Theory]
    [InlineData(1, 90)]
    [InlineData(2, 75)]
    [InlineData(3, 100)]
    public void An_injury_costs_health_until_it_has_healed(byte condition, uint percent)
    {
        // The time is set along with the condition, so that healing counts from now.
        Change((player, _) => (player.Characters[0].chara_condition, player.Characters[0].last_condition_time) =
            (condition, (uint)m_client.Clock.Now.ToUnixTimeSeconds()));
        var runner = RunnerIn(Course);
        Assert.Equal(runner.chara_hp_max * percent / 100, runner.chara_hp);
        // Three hours are enough for each of the conditions; the login comes before the health is
        // read again.
        m_client.Clock.Now += TimeSpan.FromHours(3);
        m_client.LogIn();
        runner = RunnerIn(Course);
        Assert.Equal(runner.chara_hp_max, runner.chara_hp);
    }

    /// <summary>The first place counts whole, the second 70 %; two lend 7 % to who has their weapon, and 3 % to others.</summary>
    [Theory]
    [InlineData(10101011, 119)]
    [InlineData(10303011, 51)]
    public void Support_cards_lend_a_share_of_their_strength(uint card, uint lent)
    {
        // With 1000 attack and 1000 defense per card, a matching weapon lends 70 from the first
        // place and 70 % of that, 49, from the second: 119. Otherwise it is 30 and 21, so 51.
        var without = RunnerIn(Course);
        Change((player, holdings) =>
        {
            // Each place gets a card of its own, as AddCard is called anew for it.
            foreach (var place in player.SupportDeck.Take(2))
            {
                var support = holdings.AddCard(card);
                (support.card_attack, support.card_defense, place.card_uniqid) = (1000, 1000, support.card_uniqid);
            }
        });
        var with = RunnerIn(Course);
        Assert.Equal((without.chara_attack + lent, without.chara_defense + lent), (with.chara_attack, with.chara_defense));
    }

    /// <summary>Awakening a card doesn't end its bonus, and two of a kind don't double it.</summary>
    [Theory]
    [InlineData(10201011)]
    [InlineData(10201012)]
    public void A_card_of_the_event_also_strengthens_the_team_as_support(uint card)
    {
        var without = RunnerIn(Banquet).chara_hp_max;
        Change((player, holdings) =>
        {
            // The other characters' cards are taken off, so that the bonus has to come from the
            // support places.
            foreach (var other in player.Characters.Where(one => one.chara_id != Leader)) other.card_uniqid = 0;
            foreach (var place in player.SupportDeck.Take(2)) place.card_uniqid = holdings.AddCard(card).card_uniqid;
        });
        // Two equal cards are in place, yet the health rises by 20 % once and not by 40.
        Assert.Equal(without * 120 / 100, RunnerIn(Banquet).chara_hp_max);
    }
}
