/*
 * Tests how two players ask, approve, reject and release each other, and what a friendship brings
 * on an expedition. The helpers take the acting user first and go through As, which puts that user
 * on the shared client and logs in before the request is sent. The client then stays with that
 * user, so the order of the helper calls decides for whom a bare m_client call speaks. Time passes
 * only through the client's clock.
 */
using Xunit;

namespace Velda.Server.Tests;

/// <summary>Two real players on one server, who take turns at the one client.</summary>
public sealed class FriendTests : IDisposable
{
    readonly TestClient m_client = new();
    readonly UserData m_mira, m_noa;

    /// <summary>
    /// The tuple is evaluated from left to right, so the first User is read before the second Enter
    /// replaces it. Noa is the one on the client afterwards.
    /// </summary>
    public FriendTests() => (m_mira, m_noa) = (m_client.Enter().User, m_client.Enter().User);

    public void Dispose() => m_client.Dispose();

    TestClient As(UserData user)
    {
        m_client.User = user;
        return m_client.LogIn();
    }

    RESULT_CODE Ask(UserData user, ulong other) =>
        As(user).Ask(FUNCTIONS.REQUEST_FRIEND_USER, new RecvRequestFriendUser { user_id = other }).Result;
    RESULT_CODE Approve(UserData user, ulong other) =>
        As(user).Ask(FUNCTIONS.ENTRY_FRIEND_USER, new RecvEntryFriendUser { user_id = other }).Result;
    RESULT_CODE Reject(UserData user, ulong other) =>
        As(user).Ask(FUNCTIONS.REJECT_FRIEND_USER, new RecvRejectFriendUser { user_id = other }).Result;
    RESULT_CODE Release(UserData user, ulong other) =>
        As(user).Ask(FUNCTIONS.RELEASE_FRIEND_USER, new RecvReleaseFriendUser { user_id = other }).Result;

    /// <summary>
    /// Reading the list also marks its entries as read, and StatusOf does the same because it reads
    /// through here.
    /// </summary>
    FriendData[] ListOf(UserData user) =>
        As(user).Ask(FUNCTIONS.GET_FRIEND_LIST).Get<RecvFriendDataListNotify>(FUNCTIONS.FRIEND_DATA_LIST_NOTIFY).friend_data_list;

    /// <summary>
    /// Gives 0 for an empty list and throws when there are several entries, so it suits only
    /// players with at most one relation.
    /// </summary>
    FRIEND_STATUS StatusOf(UserData user) => (FRIEND_STATUS)(ListOf(user).SingleOrDefault()?.friend_status ?? 0);

    TestAnswer Home(UserData user) => As(user).Ask(FUNCTIONS.GET_MYPAGE_SCENE_DATA).Check();

    bool HasNews(UserData user) =>
        Home(user).Get<RecvGetNotificationNotify>(FUNCTIONS.GET_NOTIFICATION_NOTIFY).notification_data.new_friend == 1;

    /// <summary>
    /// The code comes in a notify that answers LOGIN, so one more login is sent after the one in
    /// As.
    /// </summary>
    string CodeOf(UserData user) =>
        As(user).Ask(FUNCTIONS.LOGIN, new RecvLogin { auth_q3id = m_client.Keys }).Get<RecvUserCodeNotify>(
            FUNCTIONS.USER_CODE_NOTIFY).user_code;

    [Fact]
    public void Who_is_found_asked_and_approves_is_a_friend_on_both_sides_and_after_a_restart()
    {
        // The code is sent in lower case, so the search has to find the player whatever the case
        // of the letters.
        var search = new RecvSeachFriendUser { user_code = CodeOf(m_noa).ToLowerInvariant() };
        var found = As(m_mira).Ask(FUNCTIONS.SEACH_FRIEND_USER, search).Get<RecvSearchFriendDataListNotify>(
            FUNCTIONS.SEARCH_FRIEND_DATA_LIST_NOTIFY);
        Assert.Equal(RESULT_CODE.SUCCESS, Ask(m_mira, found.friend_data_list.Single().user_id));
        Assert.Equal((false, true), (HasNews(m_mira), HasNews(m_noa)));
        // StatusOf opens both lists here, and that is why noa has no more news right after.
        Assert.Equal((FRIEND_STATUS.REQUEST, FRIEND_STATUS.PENDING), (StatusOf(m_mira), StatusOf(m_noa)));
        Assert.False(HasNews(m_noa));

        Assert.Equal(RESULT_CODE.SUCCESS, Approve(m_noa, m_mira.user_id));
        m_client.Restart();
        // Mira had opened the list while the request was pending, yet the approval makes the entry
        // unread again: the first reading gives NONE, the second READ. After Restart this has to
        // come from what was stored.
        Assert.Equal(((byte)IS_READ_FLAG.NONE, (byte)IS_READ_FLAG.READ), (ListOf(m_mira)[0].is_read_flag, ListOf(m_mira)[0].is_read_flag));
        Assert.Equal((FRIEND_STATUS.FRIEND, FRIEND_STATUS.FRIEND), (StatusOf(m_mira), StatusOf(m_noa)));
        Assert.Equal(RESULT_CODE.ERROR_ALREADY_FRIEND, Ask(m_noa, m_mira.user_id));

        Assert.Equal(RESULT_CODE.SUCCESS, Release(m_mira, m_noa.user_id));
        // Mira's release has to take the entry out of noa's list as well.
        Assert.Empty(ListOf(m_noa));
    }

    [Fact]
    public void Nobody_answers_for_another()
    {
        var (mira, noa) = (m_mira.user_id, m_noa.user_id);
        // Asking oneself gets the same answer as asking an id that belongs to nobody.
        Assert.Equal((RESULT_CODE.ERROR_FRIEND_NOT_FOUND, RESULT_CODE.ERROR_FRIEND_NOT_FOUND), (Ask(m_mira, mira), Ask(m_mira, 5)));
        Assert.Equal((RESULT_CODE.SUCCESS, RESULT_CODE.ERROR_ALREADY_FRIEND_REQUEST), (Ask(m_mira, noa), Ask(m_mira, noa)));
        // Mira sent the request and cannot answer it, and there is no friendship yet that either
        // could release. The four refusals must leave the request pending, or noa could not reject
        // it next.
        Assert.All([Approve(m_mira, noa), Reject(m_mira, noa), Release(m_mira, noa), Release(m_noa, mira)],
            result => Assert.Equal(RESULT_CODE.ERROR_FRIEND_NOT_FOUND, result));
        Assert.Equal(RESULT_CODE.SUCCESS, Reject(m_noa, mira));
        Assert.Empty(ListOf(m_mira));
    }

    [Fact]
    public void Both_need_room_and_asking_back_makes_friends()
    {
        Ask(m_mira, m_noa.user_id);
        As(m_mira).Change(static player => player.Profile.friend_max = 0);
        // The missing room is mira's in both cases: noa hears that the other one is full, mira
        // gets the code that ends in ME.
        Assert.Equal((RESULT_CODE.ERROR_OVER_FRIEND, RESULT_CODE.ERROR_OVER_FRIEND_ME),
            (Approve(m_noa, m_mira.user_id), Ask(m_mira, Residents.NeighbourIds.First())));
        As(m_mira).Change(static player => player.Profile.friend_max = 1);
        // Mira's request has outlived the refused approval, so noa's own request meets it and
        // makes them friends without an approval.
        Assert.Equal((RESULT_CODE.SUCCESS, FRIEND_STATUS.FRIEND), (Ask(m_noa, m_mira.user_id), StatusOf(m_mira)));
    }

    [Fact]
    public void A_request_without_an_answer_lapses_after_a_week()
    {
        Ask(m_mira, m_noa.user_id);
        // The steps add up: after 6 days the request is still listed, after 6 + 1 = 7 it is gone.
        // The client still speaks for mira, whom the Ask before has logged in.
        Assert.Equal([1, 0], ((int[])[6, 1]).Select(days =>
        {
            m_client.Clock.Now += TimeSpan.FromDays(days);
            return m_client.Ask(FUNCTIONS.GET_FRIEND_LIST).Get<RecvFriendDataListNotify>(FUNCTIONS.FRIEND_DATA_LIST_NOTIFY)
                .friend_data_list.Length;
        }));
    }

    [Fact]
    public void A_deleted_player_leaves_no_relation()
    {
        Ask(m_noa, m_mira.user_id);
        // CodeOf also leaves noa on the client, so the deletion that follows goes out for the
        // right player.
        var farewell = new RecvDeleteSaveData { udkey = m_noa.udkey, gdkey = m_noa.gdkey, user_code = CodeOf(m_noa) };
        m_client.Ask(FUNCTIONS.DELETE_SAVE_DATA, farewell).Check();
        Assert.Empty(ListOf(m_mira));
    }

    [Fact]
    public void A_friend_who_was_taken_along_is_paid_once()
    {
        Ask(m_mira, m_noa.user_id);
        Approve(m_noa, m_mira.user_id);
        // Approve has left noa on the client, so mira has to be put back before her progress is
        // set and the expedition starts.
        As(m_mira).Change(static player =>
            (player.Courses[1010101], player.Profile.sub_tutorial_id) = (new("100", 1, 1), Lessons.All(SUB_TUTORIAL_STATUS.UNLOCK)));
        m_client.Ask(FUNCTIONS.SET_START_EXPEDITION,
            new RecvSetStartExpedition
            {
                position_id = 1,
                chara_id = 10000002,
                expedition_id = 10,
                friend_user_id = m_noa.user_id
            }).Check();
        // Two minutes are enough for expedition 10 to be over.
        m_client.Clock.Now += TimeSpan.FromMinutes(2);
        m_client.Ask(FUNCTIONS.RESULT_EXPEDITION, new RecvResultExpedition { position_id = 1 }).Check();

        // Showing the bonus on the home page uses it up, so a second visit has to come without the
        // notify.
        Assert.Equal(1u, Home(m_noa).Get<RecvExpeditionBonusNotify>(FUNCTIONS.EXPEDITION_BONUS_NOTIFY).expedition_bonus_num);
        Assert.False(Home(m_noa).Has(FUNCTIONS.EXPEDITION_BONUS_NOTIFY));
    }
}
