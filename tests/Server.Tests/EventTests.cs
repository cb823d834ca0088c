using Xunit;

namespace Velda.Server.Tests;

/// <summary>Joining, points, rewards and floors, within a run of an event and from one to the next.</summary>
public sealed class EventTests : IDisposable
{
    const uint Festival = 106, Ranking = 108, Garden = 100500301, FirstFloor = 100500401, Heat = 100500501, Wildflower = 304001;

    readonly TestClient m_client = new TestClient().Enter();

    public EventTests() => m_client.Clock.Now = new(DateTime.UtcNow.Year + 1, 1, 10, 12, 0, 0, TimeSpan.FromHours(9));

    public void Dispose() => m_client.Dispose();

    Player Stored
    {
        get
        {
            Player stored = null!;
            m_client.Change(player => stored = player);
            return stored;
        }
    }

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

    RESULT_CODE Receive(uint points) => m_client.Ask(FUNCTIONS.UPDATE_EVENT_REWARD_RECEIPT, new RecvUpdateEventRewardReceipt
    {
        event_id = Ranking,
        achieve_type = (uint)EVENT_REWARD_ACHIEVE_TYPE.PERSON,
        achieve_point = points,
    }).Result;

    void Pass(int days)
    {
        m_client.Clock.Now += TimeSpan.FromDays(days);
        m_client.Ask(FUNCTIONS.GET_EVENT_REWARD_RECEIPT, new RecvGetEventRewardReceipt { event_id = Ranking }).Check();
    }

    [Fact]
    public void Gifts_are_collected_for_one_team_which_is_joined_once()
    {
        Assert.Equal(RESULT_CODE.ERROR_NOT_FOUND_EVENT_PLAYER, Start(Garden).Result);
        Assert.Equal([false, true, false], new uint[] { 9, 2, 3 }.Select(team => Join(team) == RESULT_CODE.SUCCESS));

        Race(Garden);

        Assert.Contains(Stored.Items[TAB_TYPE.EVENT], item => item is { item_id: Wildflower, amount: > 0 });
        Assert.DoesNotContain(Stored.Items[TAB_TYPE.GIFT], item => item.item_id == Wildflower);
    }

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

    [Theory]
    [InlineData(Festival, EVENT_REWARD_ACHIEVE_TYPE.PERSON)]
    [InlineData(Festival, EVENT_REWARD_ACHIEVE_TYPE.TEAM)]
    [InlineData(Ranking, EVENT_REWARD_ACHIEVE_TYPE.PERSON)]
    public void All_steps_of_one_kind_can_be_received_at_once(uint eventId, EVENT_REWARD_ACHIEVE_TYPE type)
    {
        Join(1);
        m_client.Change(player => player.EventRuns[eventId].Points = 1_000_000);
        for (var gift = Wildflower; gift < Wildflower + 3; gift++) m_client.Give(REWARD_TYPE.GIFT, gift, 999);

        m_client.Ask(FUNCTIONS.UPDATE_EVENT_REWARD_RECEIPT_BULK,
            new RecvUpdateEventRewardReceiptBulk { event_id = eventId, achieve_type = (uint)type }).Check();

        var steps = m_client.Ask(FUNCTIONS.GET_EVENT_REWARD_RECEIPT, new RecvGetEventRewardReceipt { event_id = eventId })
            .Get<RecvEventRewardReceiptNotify>(FUNCTIONS.EVENT_REWARD_RECEIPT_NOTIFY).event_reward_receipt_data;
        Assert.All(steps,
            step => Assert.Equal(step.achieve_type == (uint)type, step.receipt_flag == (uint)EVENT_REWARD_RECEIPT_FLAG.RECEIPT));
    }

    [Fact]
    public void A_card_of_the_event_adds_its_share_of_the_points()
    {
        m_client.Change(player => player.Cards.ForEach(card => card.card_id = card.chara_id == 10000001 ? 10101011 : card.card_id));

        Race(Heat);

        Assert.Equal([200u, 120u, 90u, 82u], Stored.LastRace!.Event!.event_point_detail_list);
    }

    [Fact]
    public void A_race_that_outlasts_its_event_brings_no_points()
    {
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

        Pass(20);
        var paid = Stored.Presents.Count(IsOfRank);
        Pass(10);

        Assert.True(paid > 0);
        Assert.Equal(paid, Stored.Presents.Count(IsOfRank));
        Assert.Empty(Stored.EventTeams);
        Assert.All(Stored.EventRuns.Values, run => Assert.Equal(0u, run.Points));
        Assert.All(Stored.Items[TAB_TYPE.EVENT], item => Assert.Equal(0u, item.amount));
        Assert.DoesNotContain(FirstFloor, Stored.Courses.Keys);

        static bool IsOfRank(PresentBox present) => present.message.Contains("位の報酬");
    }

    [Fact]
    public void A_floor_is_cleared_by_one_run_that_meets_all_and_then_has_challenges()
    {
        Race(FirstFloor, place: 2);
        Assert.Equal(RESULT_CODE.ERROR_NOT_SAME_COURSE_DATA, Start(FirstFloor + 1).Result);
        Race(FirstFloor);
        Assert.Equal("", Stored.LastRace!.Event!.challenge_bonus);
        Race(FirstFloor);

        Assert.Equal("11", Stored.LastRace!.Event!.challenge_bonus);
        Assert.Equal(30u, Stored.Profile.phantom_point);
    }
}
