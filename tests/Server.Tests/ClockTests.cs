/*
 * Lets a player act while the clock is thirty days ahead, sets the clock back, and checks that
 * nothing waits for those future times to arrive. The requests stamp the stored player with times
 * from the future, and a direct change adds those that no request here sets. One real day after
 * the correction, friendship, expedition, condition, stamina, tower runs and gauge must all have
 * moved on.
 */
using Xunit;

namespace Velda.Server.Tests;

/// <summary>The machine's clock was a month ahead for a while, and the player played on.</summary>
public sealed class ClockTests : IDisposable
{
    const uint Corvin = 10000001, Isaura = 10000002, Walls = 11;

    readonly TestClient m_client = new TestClient().Enter();
    readonly ulong m_resident = Residents.NeighbourIds.ElementAt(3);

    public void Dispose() => m_client.Dispose();

    Player Stored => m_client.Stored;

    void StartRace() =>
        m_client.Ask(FUNCTIONS.GET_START_RACE, new RecvGetStartRace { course_id = 1010101, chara_team_id = 1 }).Check();

    /// <summary>
    /// Asking for the list is also what lets a due answer appear. Single demands that the one
    /// requested friend is the only entry.
    /// </summary>
    FRIEND_STATUS Friend() => (FRIEND_STATUS)m_client.Ask(FUNCTIONS.GET_FRIEND_LIST)
        .Get<RecvFriendDataListNotify>(FUNCTIONS.FRIEND_DATA_LIST_NOTIFY).friend_data_list.Single().friend_status;

    [Fact]
    public void Nobody_waits_for_a_time_that_was_only_the_clocks()
    {
        // Puts a course record and unlocked lessons straight into the stored player, so the test
        // needn't play its way there.
        m_client.Change(static player =>
        {
            player.Courses[1010101] = new("100", 1, 60_000);
            player.Profile.sub_tutorial_id = Lessons.All(SUB_TUTORIAL_STATUS.UNLOCK);
        });
        var ahead = TimeSpan.FromDays(30);
        m_client.Clock.Now += ahead;
        StartRace();
        m_client.Ask(FUNCTIONS.START_TOUCH_SKINSHIP, new RecvStartTouchSkinship { chara_id = Corvin }).Check();
        m_client.Ask(FUNCTIONS.REQUEST_FRIEND_USER, new RecvRequestFriendUser { user_id = m_resident }).Check();
        m_client.Ask(FUNCTIONS.SET_START_EXPEDITION,
            new RecvSetStartExpedition { position_id = 1, chara_id = Isaura, expedition_id = Walls }).Check();
        m_client.Change(static player =>
        {
            // The expedition has just begun, so its start time serves as a sample of the wrong
            // clock. Condition and gauge get the same stamp, as though they had last changed in
            // the future.
            var time = player.Expeditions[0].expedition_start_time;
            (player.Characters[0].chara_condition, player.Characters[0].last_condition_time) = (1, time);
            player.Proofs.Add(new(BurstGauge.ProofId, 0, time));
            player.Profile.tower_count = 0;
        });

        // From here on the stored stamps lie thirty days ahead of the clock.
        m_client.Clock.Now -= ahead;
        // Setting the clock back must not by itself settle the request; it is still open at this
        // moment.
        Assert.Equal(FRIEND_STATUS.REQUEST, Friend());
        m_client.Ask(FUNCTIONS.GET_EXPEDITION_INFO).Check();
        // One day on, the stamps still lie 29 days ahead. Plain waiting for them would leave
        // everything below unchanged.
        m_client.Clock.Now += TimeSpan.FromDays(1);
        Assert.Equal(FRIEND_STATUS.FRIEND, Friend());
        m_client.Ask(FUNCTIONS.RESULT_EXPEDITION, new RecvResultExpedition { position_id = 1 }).Check();
        m_client.Ask(FUNCTIONS.START_TOUCH_SKINSHIP, new RecvStartTouchSkinship { chara_id = Corvin }).Check();
        var player = Stored;
        Assert.Equal((player.Profile.stamina_max, EventRules.TowerRunsADay), (player.Profile.stamina, player.Profile.tower_count));
        // The condition was set to 1 above and must have recovered, although its last change is
        // dated in the future.
        Assert.Equal(0, player.Characters[0].chara_condition);
        StartRace();
        // The gauge was added last, hence the last entry. It is read only after the race has
        // started.
        Assert.Equal(BurstGauge.Full, Stored.Proofs[^1].gauge_counter);
    }
}
