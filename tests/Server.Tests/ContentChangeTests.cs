/*
 * Runs the server with content from which some rows were taken out, then with the full content
 * again, and checks that players neither get stuck nor lose what they own. The constructor gives
 * one player something of each affected kind, and s_without is the content that lacks those rows.
 * Return restarts the server on a given content and walks through the requests of a returning
 * player. Tests then compare the client's view with the stored player, which keeps things that the
 * client isn't shown.
 */
using Xunit;

namespace Velda.Server.Tests;

/// <summary>Authors take things out of the content that players have, and put them back.</summary>
public sealed class ContentChangeTests : IDisposable
{
    const uint Leader = 10000001, Away = 10000012, Guest = 10000023, Spirit = 10104011, Necklace = 301003, Sweets = 302009,
        Festival = 100000, FestivalGift = 304001, Journey = 11, OtherJourney = 12, Challenge = 1011, Entry = 1206, DailyVisit = 7;

    /// <summary>
    /// Shared by the tests and only read. Away and OtherJourney are not listed, so they exist in
    /// both contents and can be paired with something that is missing.
    /// </summary>
    static readonly TestContent s_without = new(("Card", Spirit), ("Equip", Necklace), ("Gift", Sweets), ("Event", Festival),
        ("Gift", FestivalGift), ("Expedition", Journey), ("CharaChallenge", Challenge), ("CharaProfile", Entry),
        ("PlayerMission", DailyVisit), ("Chara", Guest));

    readonly TestClient m_client = new TestClient().Enter();

    public ContentChangeTests() => m_client.Change(player =>
    {
        var holdings = new Holdings(player, new TestContent().Tables, 0);
        holdings.AddCharacter(Guest);
        // Away is added by the rules of the reduced content, so she starts without the profile
        // entry that it lacks. The first test expects the full content to supply that entry later.
        new Holdings(player, s_without.Tables, 0).AddCharacter(Away);
        // One copy is worn and another supports, so both uses meet a card that the content no
        // longer has.
        player.Characters[0].card_uniqid = holdings.AddCard(Spirit).card_uniqid;
        player.SupportDeck[0].card_uniqid = holdings.AddCard(Spirit).card_uniqid;
        holdings.AddEquipment(Necklace).chara_id = Leader;
        holdings.Give(REWARD_TYPE.GIFT, FestivalGift, 30);
        // One present can't be handed over while its gift is missing, and the other can, so
        // accepting has to deal with a mixed box.
        holdings.AddPresent(REWARD_TYPE.GIFT, Sweets, 2, "");
        holdings.AddPresent(REWARD_TYPE.MONEY, 0, 5, "");
        // Covers both ways to break an expedition: a known character on a missing journey, and a
        // missing character on a known journey.
        player.Expeditions =
        [
            new() { position_id = 1, chara_id = Away, expedition_id = Journey, expedition_flag = (int)EXPEDITION_FLAG.DOING },
            new() { position_id = 2, chara_id = Guest, expedition_id = OtherJourney, expedition_flag = (int)EXPEDITION_FLAG.DOING },
        ];
        // Some progress on a challenge that will vanish, to see whether the count survives.
        player.Details[0].chara_challenge_group_data.chara_challenge_data.Single(static challenge => challenge.challenge_id == Challenge)
            .now_count = 1;
    });

    public void Dispose() => m_client.Dispose();

    /// <summary>Logs in, goes home and accepts all presents. Gives the whole state that the client got at first.</summary>
    TestAnswer Return(TestContent content)
    {
        m_client.Restart(content);
        // The load comes right after the login, so the returned state is what the client sees
        // before any other request could tidy up.
        var state = m_client.LogIn().Ask(FUNCTIONS.LOAD).Check();
        m_client.Ask(FUNCTIONS.GET_MYPAGE_SCENE_DATA).Check();
        m_client.Ask(FUNCTIONS.EVENT_LOAD).Check();
        var presents = m_client.Ask(FUNCTIONS.GET_PRESENT_BOX_LIST).Check()
            .Get<RecvPresentBoxDataListNotify>(FUNCTIONS.PRESENT_BOX_DATA_LIST_NOTIFY).present_data_list;
        // Accepts just what the server lists at this moment; the request as a whole must succeed.
        m_client.Ask(FUNCTIONS.ACCEPT_PRESENT_LIST, new RecvAcceptPresentList
        {
            present_incid_list = [.. presents.Select(static present => present.present_incid)],
        }).Check();
        return state;
    }

    [Fact]
    public void Who_has_what_the_content_lacks_plays_on_without_it_and_gets_it_back()
    {
        var before = m_client.Stored;
        var state = Return(s_without);
        var cards = state.Get<RecvCardListNotify>(FUNCTIONS.CARD_LIST_NOTIFY).card_data;
        Assert.DoesNotContain(cards, static card => card.card_id == Spirit);
        // The leader wore the missing card, yet each character sent must wear a card that is in
        // the list, or the client would look for one it never got.
        Assert.All(state.Get<RecvCharaListNotify>(FUNCTIONS.CHARA_LIST_NOTIFY).chara_data,
            slayer => Assert.Contains(cards, card => card.card_uniqid == slayer.card_uniqid));
        // Both expeditions were broken, each in its own way, and both places must be free again.
        Assert.All(m_client.Stored.Expeditions, static place => Assert.Equal(0u, place.chara_id));

        Return(new());
        var after = m_client.Stored;
        // Compares by unique id, so a new copy of the same card would not pass for the old one.
        Assert.All(before.Cards, card => Assert.Contains(after.Cards, held => held.card_uniqid == card.card_uniqid));
        Assert.All(before.Equipment, piece => Assert.Contains(after.Equipment, held => held.equip_uniqid == piece.equip_uniqid));
        // The present was not lost while its gift was missing; both pieces arrive once the content
        // has it again.
        Assert.Equal(2u, after.Items[TAB_TYPE.GIFT].Single(static gift => gift.item_id == Sweets).amount);
        Assert.Equal(30u, after.Items[TAB_TYPE.EVENT].Single(static gift => gift.item_id == FestivalGift).amount);
        Assert.Contains(after.Details[0].chara_challenge_group_data.chara_challenge_data,
            static challenge => challenge is { challenge_id: Challenge, now_count: 1 });
        // Away was added last, so her details are the last ones. The entry arrives closed, as for
        // a character who never opened it.
        Assert.Contains(after.Details[^1].chara_profile_data, static entry => entry is { profile_id: Entry, is_open_flag: 0 });
    }

    [Fact]
    public void A_slayer_whose_challenges_were_all_moved_elsewhere_gets_those_that_took_their_place()
    {
        const uint OfTheNextGroup = 1021;
        // Leaves the leader with a single challenge, 1021, and none of those that the content puts
        // first.
        m_client.Change(static player => player.Details[0].chara_challenge_group_data.chara_challenge_data =
            [new CharaChallengeData { chara_id = Leader, challenge_id = OfTheNextGroup, goal_count = 3 }]);
        Return(new());
        Assert.Equal([1011u, 1012u, 1013u, 1014u], m_client.Stored.Details[0].chara_challenge_group_data.chara_challenge_data
            .Select(static challenge => challenge.challenge_id));
    }

    [Fact]
    public void A_team_races_without_the_slayer_whom_the_content_lacks_and_keeps_his_place()
    {
        m_client.Change(static player => TeamRules.SetMembers(player.Teams[0], [Guest, Leader]));
        Return(s_without);
        m_client.Ask(FUNCTIONS.GET_START_RACE, new RecvGetStartRace { course_id = 1010101, chara_team_id = 1 }).Check();
        // The race goes on with the leader alone, while the stored team keeps both members in
        // their order, so Guest is back in place when the content is.
        Assert.Equal([Leader], m_client.Stored.RaceTeam);
        Assert.Equal([Guest, Leader], TeamRules.MembersOf(m_client.Stored.Teams[0]));
    }

    [Fact]
    public void Gifts_of_a_festival_that_was_taken_out_keep_nobody_from_the_next_month()
    {
        m_client.Change(static player =>
        {
            // Moves each run of an event far into the past, so the festival is over by the time
            // the content returns.
            foreach (var run in player.EventRuns.Values) (run.Start, run.End) = (1, 2);
        });
        Return(s_without);
        Return(new());
        // The entry remains but its 30 pieces are gone. In the first test, where the run isn't
        // moved, the same 30 are kept.
        Assert.Equal(0u, m_client.Stored.Items[TAB_TYPE.EVENT].Single(static gift => gift.item_id == FestivalGift).amount);
    }

    [Fact]
    public void Others_find_who_wears_what_the_content_lacks_before_he_returns()
    {
        // Read before Enter puts another player in its place.
        var him = m_client.User.user_id;
        // He doesn't log in after this restart, so nothing has yet replaced the missing card that
        // he wears.
        m_client.Restart(s_without);
        m_client.Enter().Ask(FUNCTIONS.REQUEST_FRIEND_USER, new RecvRequestFriendUser { user_id = him }).Check();
        var friend = m_client.Ask(FUNCTIONS.GET_FRIEND_LIST).Check()
            .Get<RecvFriendDataListNotify>(FUNCTIONS.FRIEND_DATA_LIST_NOTIFY).friend_data_list.Single();
        // The card shown to others must exist in the reduced content, whatever his stored data
        // names.
        Assert.True(s_without.Tables.Cards.ContainsKey(friend.card_id));
    }
}
