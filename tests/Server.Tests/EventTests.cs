/*
 * Plays events on a clock that the tests move, and checks joining, points, rewards, tower floors
 * and the bonuses an event gives to ordinary play. A race is Start followed by Finish; they are
 * separate so that time can pass between them. Pass moves the clock by days and sends a request,
 * after which Stored shows what the server has kept. As the clock begins on 10 January, the runs
 * end before the 30th and the next ones are under way by 9 February, and the day counts in the
 * tests rely on that.
 */
using Xunit;

namespace Velda.Server.Tests;

/// <summary>Joining, points, rewards and floors, within a run of an event and from one to the next.</summary>
public sealed class EventTests : IDisposable
{
    const uint Festival = 100000, Ranking = 108, Garden = 100500301, FirstFloor = 100500401, Heat = 100500501, Wildflower = 304001;

    readonly TestClient m_client = new TestClient().Enter();

    /// <summary>
    /// A fixed day of the month keeps the tests independent of the day they are run on. Next year's
    /// date also keeps the clock ahead of the real time.
    /// </summary>
    public EventTests() => m_client.Clock.Now = new(DateTime.UtcNow.Year + 1, 1, 10, 12, 0, 0, TimeSpan.FromHours(9));

    public void Dispose() => m_client.Dispose();

    Player Stored => m_client.Stored;

    /// <summary>
    /// Returns the answer unchecked, as several tests expect a refusal here.
    /// </summary>
    TestAnswer Start(uint course) =>
        m_client.Ask(FUNCTIONS.GET_START_RACE, new RecvGetStartRace { course_id = course, chara_team_id = 1, use_item_data = [] });

    void Finish(uint course, byte place = 1) => m_client.Ask(FUNCTIONS.SET_RACE_RESULT, new RecvSetRaceResult
    {
        race_run_result_data = new()
        {
            race_course_run_result_data = new() { course_id = course, race_result = place, course_record_time = 60_000 },
        },
    }).Check();

    void Race(uint course, byte place = 1)
    {
        Start(course).Check();
        Finish(course, place);
    }

    RESULT_CODE Join(uint team) =>
        m_client.Ask(FUNCTIONS.START_JOIN_GIFT_EVENT, new RecvStartJoinGiftEvent { event_id = Festival, team_id = team }).Result;

    /// <summary>
    /// A step is named by the points it asks for, so 300 means the step at 300 points and not an
    /// amount to be paid out.
    /// </summary>
    RESULT_CODE Receive(uint points) => m_client.Ask(FUNCTIONS.UPDATE_EVENT_REWARD_RECEIPT, new RecvUpdateEventRewardReceipt
    {
        event_id = Ranking,
        achieve_type = (uint)EVENT_REWARD_ACHIEVE_TYPE.PERSON,
        achieve_point = points,
    }).Result;

    /// <summary>
    /// The request after the move gives the server an occasion to notice the new time, since moving
    /// the clock does nothing by itself. A negative number of days takes the clock back.
    /// </summary>
    void Pass(int days)
    {
        m_client.Clock.Now += TimeSpan.FromDays(days);
        m_client.Ask(FUNCTIONS.GET_EVENT_REWARD_RECEIPT, new RecvGetEventRewardReceipt { event_id = Ranking }).Check();
    }

    /// <summary>The sprint lasts three days: the map tells of it.</summary>
    [Fact]
    public void Within_three_days_the_five_places_at_home_show_every_banner()
    {
        var events = new TestContent().Tables.Events;
        var seen = new HashSet<uint>();
        // The first five banners of three days in a row are put together, and the clock moves on
        // after each. An event that is never among the first five would be missing from the set.
        for (var day = 0; day < 3; day++, m_client.Clock.Now += TimeSpan.FromDays(1))
            seen.UnionWith(Banners().Take(5));
        Assert.Equal(events.Where(static row => row.EventId != EventRules.Sprint).Select(static row => row.EventId).Order(), seen.Order());

        const uint workshop = 110;
        // Locking the lesson on events must not hide the workshop, but locking its own lesson
        // must.
        m_client.Change(static player => Lessons.Set(player, SUB_TUTORIAL_ID.EVENT, SUB_TUTORIAL_STATUS.LOCK));
        Assert.Contains(workshop, Banners());
        m_client.Change(static player => Lessons.Set(player, SUB_TUTORIAL_ID.WORK_SHOP, SUB_TUTORIAL_STATUS.LOCK));
        Assert.DoesNotContain(workshop, Banners());

        // Leaves out events whose time of display is over, then sorts by rank, so that the first
        // five are those that home has places for.
        IEnumerable<uint> Banners() => m_client.Ask(FUNCTIONS.GET_MYPAGE_SCENE_DATA)
            .Get<RecvEventInfoNotify>(FUNCTIONS.EVENT_INFO_NOTIFY).event_data
            .Where(held => held.disp_end_time > m_client.Clock.Now.ToUnixTimeSeconds())
            .OrderBy(held => events[held.event_id].BannerDispRank).Select(static held => held.event_id);
    }

    [Fact]
    public void Gifts_are_collected_for_one_team_which_is_joined_once()
    {
        Assert.Equal(RESULT_CODE.ERROR_NOT_FOUND_EVENT_PLAYER, Start(Garden).Result);
        // The three attempts run in this order on one player: team 9 is refused, team 2 accepted,
        // and team 3 refused because a team has been joined by then.
        Assert.Equal([false, true, false], new uint[] { 9, 2, 3 }.Select(team => Join(team) == RESULT_CODE.SUCCESS));

        Race(Garden);

        // What is collected for the event must go to the event tab and not among the ordinary
        // gifts, which could be given to characters.
        Assert.Contains(Stored.Items[TAB_TYPE.EVENT], item => item is { item_id: Wildflower, amount: > 0 });
        Assert.DoesNotContain(Stored.Items[TAB_TYPE.GIFT], item => item.item_id == Wildflower);
    }

    /// <summary>
    /// Before the race the step at 300 is not reached. Afterwards it can be received once, even on
    /// 30 January when the run is over, while the second try and the step at 1000 fail. The money
    /// therefore rises by 3000 a single time.
    /// </summary>
    [Fact]
    public void A_step_is_given_once_when_it_is_reached_and_also_after_the_end()
    {
        Assert.NotEqual(RESULT_CODE.SUCCESS, Receive(300));
        Race(Heat);
        Pass(20);
        var money = Stored.Profile.money;

        Assert.Equal([true, false, false], new uint[] { 300, 300, 1000 }.Select(points => Receive(points) == RESULT_CODE.SUCCESS));
        Assert.Equal(money + 3000, Stored.Profile.money);
    }

    [Fact]
    public void The_list_of_events_hears_of_each_that_has_a_reward_waiting()
    {
        Race(Heat);
        // Several steps of one event may be waiting, so the ids are reduced to distinct ones
        // before they are compared.
        Assert.Equal([Ranking], m_client.Ask(FUNCTIONS.EVENT_LOAD)
            .Get<RecvEventRewardReceiptNotify>(FUNCTIONS.EVENT_REWARD_RECEIPT_NOTIFY).event_reward_receipt_data
            .Where(static step => step.receipt_flag == (uint)EVENT_REWARD_RECEIPT_FLAG.ACHIEVE)
            .Select(static step => step.event_id).Distinct());
    }

    [Theory]
    [InlineData(Festival, EVENT_REWARD_ACHIEVE_TYPE.PERSON)]
    [InlineData(Festival, EVENT_REWARD_ACHIEVE_TYPE.TEAM)]
    [InlineData(Ranking, EVENT_REWARD_ACHIEVE_TYPE.PERSON)]
    public void All_steps_of_one_kind_can_be_received_at_once(uint eventId, EVENT_REWARD_ACHIEVE_TYPE type)
    {
        Join(1);
        // A million points and 999 of each of the three flowers put the steps of both kinds within
        // reach, so a step left unreceived is not one that was missed.
        m_client.Change(player => player.EventRuns[eventId].Points = 1_000_000);
        for (var gift = Wildflower; gift < Wildflower + 3; gift++) m_client.Give(REWARD_TYPE.GIFT, gift, 999);

        m_client.Ask(FUNCTIONS.UPDATE_EVENT_REWARD_RECEIPT_BULK,
            new RecvUpdateEventRewardReceiptBulk { event_id = eventId, achieve_type = (uint)type }).Check();

        var steps = m_client.Ask(FUNCTIONS.GET_EVENT_REWARD_RECEIPT, new RecvGetEventRewardReceipt { event_id = eventId })
            .Get<RecvEventRewardReceiptNotify>(FUNCTIONS.EVENT_REWARD_RECEIPT_NOTIFY).event_reward_receipt_data;
        // Works both ways: steps of the requested kind must be marked as received, and those of
        // another kind must not be.
        Assert.All(steps,
            step => Assert.Equal(step.achieve_type == (uint)type, step.receipt_flag == (uint)EVENT_REWARD_RECEIPT_FLAG.RECEIPT));
    }

    [Fact]
    public void A_card_of_the_event_adds_its_share_of_the_points()
    {
        // Swaps the card of one character in place, so the rest of the team stays as it was.
        m_client.Change(player => player.Cards.ForEach(card => card.card_id = card.chara_id == 10000001 ? 10101011 : card.card_id));

        Race(Heat);

        // The first three parts make 200 + 120 + 90 = 410, and the card adds 20 percent of that,
        // 82.
        Assert.Equal([200u, 120u, 90u, 82u], Stored.LastRace!.Event!.event_point_detail_list);
    }

    /// <summary>
    /// The first two cards raise attack by half and the third raises health by a fifth. The fourth
    /// changes nothing, which shows that not just any card counts.
    /// </summary>
    [Theory]
    [InlineData(10101011u, 150u, 100u)]
    [InlineData(10101012u, 150u, 100u)]
    [InlineData(10201011u, 100u, 120u)]
    [InlineData(10102011u, 100u, 100u)]
    public void A_card_of_the_event_strengthens_its_runner_in_that_event_alone(uint cardId, uint attackPercent, uint hpPercent)
    {
        const uint Banquet = 100500101, Leader = 10000001;
        m_client.Change(player => player.Cards.ForEach(card => card.card_id = card.chara_id == Leader ? cardId : card.card_id));

        // The same runner with the same card starts on both courses. The floor gives the plain
        // values and the other course the raised ones, so a bonus that applied everywhere would
        // show no difference.
        var (plain, strong) = (RunnerIn(FirstFloor), RunnerIn(Banquet));

        Assert.Equal(plain.chara_attack * attackPercent / 100, strong.chara_attack);
        Assert.Equal(plain.chara_hp_max * hpPercent / 100, strong.chara_hp_max);
        Assert.Equal(plain.chara_defense, strong.chara_defense);

        CharaData RunnerIn(uint course) => Start(course).Get<RecvRaceCharaUpdateNotify>(FUNCTIONS.RACE_CHARA_UPDATE_NOTIFY)
            .race_chara_data.Single(runner => runner.chara_id == Leader);
    }

    [Fact]
    public void A_teams_own_ranking_holds_its_members_alone()
    {
        Join(2);

        Assert.Contains(Ranks(2), row => row.user_id == Stored.Profile.user_id);
        // Compares user ids, so nobody may stand in the rankings of both teams.
        Assert.Empty(Ranks(2).Select(row => row.user_id).Intersect(Ranks(3).Select(row => row.user_id)));

        PersonRankingData[] Ranks(uint team) => m_client.Ask(FUNCTIONS.GET_GIFT_EVENT_PERSON_RANKING,
                new RecvGetGiftEventPersonRanking { event_id = Festival, event_person_rank_get_type = 1, team_id = team })
            .Get<RecvPersonRankingNotify>(FUNCTIONS.PERSON_RANKING_NOTIFY).person_ranking_data;
    }

    [Fact]
    public void All_twelve_floors_open_in_turn_and_a_race_into_the_next_month_clears_none()
    {
        const uint Top = FirstFloor + 11;
        Race(FirstFloor);
        m_client.Change(player =>
        {
            // Writes the first nine floors as won. Top is the twelfth, so Top - 2 is the tenth,
            // which is still open, and Top - 1 the eleventh, which must be refused until the tenth
            // is won.
            for (var floor = FirstFloor; floor < Top - 2; floor++) player.Courses[floor] = new("11", 1, 60_000);
        });
        Assert.NotEqual(RESULT_CODE.SUCCESS, Start(Top - 1).Result);
        Race(Top - 2);
        // This is the third run of the day after the first and the tenth floor; the refused start
        // before has not used one up.
        Start(Top - 1).Check();

        // The race begins on 10 January and ends on 9 February. Its result is accepted, but
        // neither it nor the floors won earlier may remain in the new month.
        Pass(30);
        Finish(Top - 1);

        Assert.DoesNotContain(Stored.Courses.Keys, course => course is >= FirstFloor and <= Top);
    }

    [Fact]
    public void The_golden_dawn_adds_half_to_the_gold_of_every_race()
    {
        const uint Gate = 1010101;
        Start(Gate).Check();
        // The race under way is read between start and finish, because the expected gold is worked
        // out from it.
        var race = Stored.Race!;
        Finish(Gate);
        // Whole-number arithmetic multiplies first: 1001 gives 3003 / 2 = 1501.
        Assert.Equal(RaceRewards.Money(new TestContent().Tables.Courses[Gate], race, 1) * 3 / 2,
            Stored.LastRace!.Result.player_update_data.money);
    }

    [Fact]
    public void The_green_prayer_doubles_the_thanks_for_a_visit()
    {
        const uint Corvin = 10000001;
        m_client.Ask(FUNCTIONS.START_TOUCH_SKINSHIP, new RecvStartTouchSkinship { chara_id = Corvin }).Check();
        var before = Stored.Profile.money;
        m_client.Ask(FUNCTIONS.UPDATE_TOUCH_SKINSHIP, new RecvUpdateTouchSkinship { chara_id = Corvin, dokidoki_exp = 1 }).Check();
        // A visit brings 500 and the event doubles it, so 1000 is expected.
        Assert.Equal(before + 2 * 500, Stored.Profile.money);
    }

    [Fact]
    public void A_race_that_outlasts_its_event_brings_no_points()
    {
        // One minute before the end of the 29th. Two minutes later it is the 30th, so the race
        // starts within the run and finishes outside it; the finish decides, and no points are
        // given.
        m_client.Clock.Now = new(m_client.Clock.Now.Year, 1, 29, 23, 59, 0, TimeSpan.FromHours(9));
        Start(Heat).Check();
        m_client.Clock.Now += TimeSpan.FromMinutes(2);

        Finish(Heat);

        Assert.Equal(0u, Stored.EventRuns[Ranking].Points);
        Assert.Equal(RESULT_CODE.ERROR_OUT_OF_PERIOD_EVENT, Start(Heat).Result);
    }

    [Fact]
    public void A_rank_is_paid_once_and_the_next_run_begins_with_nothing()
    {
        Join(1);
        Array.ForEach([Garden, Heat, FirstFloor], course => Race(course));

        // Day 30 lies after the end, so the reward for the rank has arrived. Ten days more lead
        // into the next run, where the same reward must not come again.
        Pass(20);
        var paid = Stored.Presents.Count(IsOfRank);
        Pass(10);

        Assert.True(paid > 0);
        Assert.Equal(paid, Stored.Presents.Count(IsOfRank));
        Assert.Empty(Stored.EventTeams);
        Assert.All(Stored.EventRuns.Values, run => Assert.Equal(0u, run.Points));
        // The items of the event may stay in the list, but with nothing left of them.
        Assert.All(Stored.Items[TAB_TYPE.EVENT], item => Assert.Equal(0u, item.amount));
        Assert.DoesNotContain(FirstFloor, Stored.Courses.Keys);

        // Recognises the presents by a piece of their message, so a change of that wording has to
        // be made here too.
        static bool IsOfRank(PresentBox present) => present.message.Contains("位の報酬");
    }

    [Theory]
    [InlineData(Garden, 1, true)]
    [InlineData(FirstFloor, 0, false)]
    public void A_floor_has_no_rush_and_brings_only_what_its_result_shows(uint course, int rush, bool hasFirstClear)
    {
        Join(1);
        // With nine races counted since the last rush, the next one is due: the garden then starts
        // with a rush, a floor does not.
        m_client.Change(player => player.RacesSinceRush = 9);
        Race(course);
        var shown = Stored.LastRace!.Result.race_reward_data.Select(kind => (RACE_REWARD_TYPE)kind.race_reward_type);
        Assert.Equal(hasFirstClear, shown.Contains(RACE_REWARD_TYPE.FIRST_FIX));

        // Set once more, because the race just run may have changed the count.
        m_client.Change(player => player.RacesSinceRush = 9);
        Assert.Equal(rush, Start(course).Get<RecvRaceStartNotify>(FUNCTIONS.RACE_START_NOTIFY).race_start_data.is_crimson_flag);
    }

    [Fact]
    public void A_floor_is_cleared_by_one_run_that_meets_all_and_then_has_challenges()
    {
        // Third place does not clear the floor, so the one above stays closed. The first win
        // clears it and has no challenges yet; those are judged from the next run on, which meets
        // both.
        Race(FirstFloor, place: 3);
        Assert.Equal(RESULT_CODE.ERROR_NOT_SAME_COURSE_DATA, Start(FirstFloor + 1).Result);
        Race(FirstFloor);
        Assert.Equal("", Stored.LastRace!.Event!.challenge_bonus);
        Race(FirstFloor);

        Assert.Equal("11", Stored.LastRace!.Event!.challenge_bonus);
        // The total after all three runs, so a bonus paid twice or too early would show here.
        Assert.Equal(30u, Stored.Profile.phantom_point);
    }

    /// <summary>On the month's sixth day one has to win.</summary>
    [Fact]
    public void After_a_clock_that_was_ahead_a_floor_still_asks_for_the_challenge_of_the_day()
    {
        // Goes from the 10th to the 6th of January, then to 6 February and back again, so the
        // server has seen a later month before the floor is played.
        m_client.Clock.Now -= TimeSpan.FromDays(4);
        Pass(days: 31);
        Pass(days: -31);
        Race(FirstFloor);
        // The win before has cleared the floor, so this run is judged by its challenges. Second
        // place misses the win, and the second mark is 0 where a first place would have made it 1.
        Race(FirstFloor, place: 2);
        Assert.Equal("10", Stored.LastRace!.Event!.challenge_bonus);
    }
}
