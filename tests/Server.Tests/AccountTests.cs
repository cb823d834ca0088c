/*
 * Plays a newcomer's whole account life through one TestClient: entering, loading, naming, linking
 * devices, switching sessions and deleting. Each test sends requests and compares result codes,
 * notifications or the raw answer text. The client object carries the state between requests:
 * Cookie is the session, User and Keys say who logs in, Id holds the device's keys, and Clock is
 * the time. Many steps therefore depend on their order, and a test sets Cookie to null when the
 * next request must come without a session.
 */
using Xunit;

namespace Velda.Server.Tests;

public sealed class AccountTests : IDisposable
{
    readonly TestClient m_client = new();

    public void Dispose() => m_client.Dispose();

    [Fact]
    public void A_new_player_gets_everything_in_the_order_in_which_the_client_needs_it()
    {
        // The comparison covers the whole sequence, so an added, missing or moved notification
        // fails it, and LOAD_R has to come last.
        var answer = m_client.Enter().Ask(FUNCTIONS.LOAD).Check();
        Assert.Equal(
            [
                FUNCTIONS.GET_SERVER_INFO_NOTIFY, FUNCTIONS.PLAYER_INFO_NOTIFY, FUNCTIONS.BILLING_NOTIFY, FUNCTIONS.Q3ID_STATUS_NOTIFY,
                FUNCTIONS.USER_CODE_NOTIFY, FUNCTIONS.INVENTORY_NOTIFY, FUNCTIONS.CHARA_LIST_NOTIFY, FUNCTIONS.CHARA_DETAIL_LIST_NOTIFY,
                FUNCTIONS.CHARA_UP_STATUS_LIST_NOTIFY, FUNCTIONS.CARD_LIST_NOTIFY, FUNCTIONS.SUPPORT_CARD_DECK_NOTIFY,
                FUNCTIONS.EQUIP_LIST_NOTIFY,
                FUNCTIONS.CHARA_TEAM_NOTIFY, FUNCTIONS.TEAM_UP_STATUS_LIST_NOTIFY, FUNCTIONS.ITEM_LIST_NOTIFY,
                FUNCTIONS.VOICE_QUARTZ_LIST_NOTIFY,
                FUNCTIONS.GET_PROOF_NOTIFY, FUNCTIONS.EVENT_INFO_NOTIFY, FUNCTIONS.LOAD_R,
            ],
            answer.Functions);

        var characters = answer.Get<RecvCharaListNotify>(FUNCTIONS.CHARA_LIST_NOTIFY).chara_data;
        var cards = answer.Get<RecvCardListNotify>(FUNCTIONS.CARD_LIST_NOTIFY).card_data;
        Assert.Equal([10000001u, 10000002u], characters.Select(character => character.chara_id));
        // Single throws when the worn card is missing from the list or is there twice, so this
        // also proves that the link by card_uniqid is unique. The card must name the same
        // character in return.
        Assert.All(characters,
            character => Assert.Equal(character.chara_id, cards.Single(card => card.card_uniqid == character.card_uniqid).chara_id));
        Assert.Equal(10000001u, answer
            .Get<RecvCharaTeamNotify>(FUNCTIONS.CHARA_TEAM_NOTIFY).chara_team_data[0].chara_postion_data[0].chara_id);
        // The server reports its time nine hours ahead of the test clock: 20:00 on the clock is
        // sent as 05:00 of the next day.
        Assert.Equal(m_client.Clock.Now.AddHours(9).ToString("yyyy/MM/dd HH:mm:ss"), answer
            .Get<RecvGetServerInfoNotify>(FUNCTIONS.GET_SERVER_INFO_NOTIFY).server_time);
    }

    [Fact]
    public void A_player_finds_everything_again_after_a_restart()
    {
        // The raw text is compared, and it includes the server time, so the clock must stand still
        // throughout this test.
        var before = m_client.Enter().Ask(FUNCTIONS.LOAD);
        m_client.Restart();
        // The cookie is kept across the restart, so this passes only if the session outlives the
        // server as well as the player's data.
        Assert.Equal(before.Text, m_client.Ask(FUNCTIONS.LOAD).Text);
        m_client.Cookie = null;
        Assert.Equal(RESULT_CODE.ERROR_SESSION, m_client.Ask(FUNCTIONS.LOAD).Result);
        Assert.Equal(before.Text, m_client.LogIn().Ask(FUNCTIONS.LOAD).Text);
    }

    /// <summary>
    /// Each row has one bad text and one good one. The first and third names fail as empty and as
    /// too long with 11 characters; the long nickname has 9. A lone full-width space counts as
    /// empty. Latin letters are refused in the nickname.
    /// </summary>
    [Theory]
    [InlineData("", "ミラ", RESULT_CODE.ERROR_TEXT_EMPTY)]
    [InlineData("ミラ", "　", RESULT_CODE.ERROR_TEXT_EMPTY)]
    [InlineData("12345678901", "ミラ", RESULT_CODE.ERROR_TEXT_OVER)]
    [InlineData("ミラ", "あいうえおかきくけ", RESULT_CODE.ERROR_TEXT_OVER)]
    [InlineData("公式ミラ", "ミラ", RESULT_CODE.ERROR_TEXT_NG_WORD)]
    [InlineData("ミラ😀", "ミラ", RESULT_CODE.ERROR_TEXT_EMOJI)]
    [InlineData("ミラ", "Mira", RESULT_CODE.ERROR_TEXT_USE_ALPHANUMERIC)]
    public void A_name_is_checked_before_and_when_the_player_is_made(string name, string nickname, RESULT_CODE fault)
    {
        var name_check = m_client.Ask(FUNCTIONS.CHECK_USER_NAME, new RecvCheckUserName { user_name = name }).Result;
        var nickname_check = m_client.Ask(FUNCTIONS.CHECK_USER_NICKNAME, new RecvCheckUserNickname { user_nickname = nickname }).Result;
        // Sorting puts the error code before SUCCESS, so one assertion serves both kinds of row.
        // With an empty name the checks give the fault and then SUCCESS; with "Mira" as nickname
        // they give SUCCESS and then the fault, and both end up in the same order.
        Assert.Equal([fault, RESULT_CODE.SUCCESS], new[] { name_check, nickname_check }.OrderDescending());
        m_client.Id.Login();
        // The same texts are sent again to create the player, since the checks beforehand bind
        // nobody. A refusal consists of the reply alone, without notifications.
        Assert.Equal([FUNCTIONS.CREATE_SAVE_DATA_R], m_client.Create(name, nickname).Functions);
    }

    [Fact]
    public void The_keys_of_others_open_nothing()
    {
        m_client.Enter();
        var owner = m_client.Keys;
        // Without this the requests below would still carry the owner's session.
        m_client.Cookie = null;
        RESULT_CODE LogIn(AuthQ3id keys) => m_client.Ask(FUNCTIONS.LOGIN, new RecvLogin { auth_q3id = keys }).Result;
        Assert.Equal(RESULT_CODE.ERROR_API_MISMATCH_SIGN, LogIn(new(owner) { signature = "" }));
        // Only the timestamp moves, by one, while the signature stays. The mismatch shows that the
        // signature covers the time.
        Assert.Equal(RESULT_CODE.ERROR_API_MISMATCH_SIGN, LogIn(new(owner) { sign_timestamp = owner.sign_timestamp + 1 }));
        m_client.LogInDevice("");
        // These are another device's own valid keys with just the gdkey exchanged, so the answer
        // is about the pairing of keys and not about the signature.
        Assert.Equal(RESULT_CODE.ERROR_API_UNKNOWN_UDKEY, LogIn(new(m_client.Keys) { gdkey = owner.gdkey }));
        // The owner's keys are unchanged here; two days of age alone make the server refuse them.
        m_client.Clock.Now += TimeSpan.FromDays(2);
        Assert.Equal(RESULT_CODE.ERROR_API_DISABLED_SIGN, LogIn(owner));
        // None of the refused logins may have left a session behind.
        Assert.Equal(RESULT_CODE.ERROR_SESSION, m_client.Ask(FUNCTIONS.LOAD).Result);
    }

    [Fact]
    public void Linked_devices_choose_among_the_players_of_both()
    {
        // The tuple is evaluated from left to right, and each User is read before the next Enter
        // replaces it.
        var (first, second) = (m_client.Enter().User, m_client.Enter().User);
        RESULT_CODE Link(string key) =>
            m_client.Ask(FUNCTIONS.LINK_ACCOUNT, new RecvLinkAccount { udkey = second.udkey, gdkey = key }).Result;
        // Logs in as the given device and reads its list by index. This changes whom m_client.Id
        // stands for, so later steps must not count on the earlier device.
        string[] KeysOf(string device)
        {
            m_client.LogInDevice(device);
            return [.. Enumerable.Range(0, m_client.Id.GetGdkeysCount(-1)).Select(index => m_client.Id.GetGdkey(index, -1))];
        }

        // Before the devices are linked, the second one can't pick the first one's player.
        Assert.Equal(RESULT_CODE.ERROR_API_UNKNOWN_GDKEY, Link(first.gdkey));
        // Both devices have to start linking before either can find the other's player.
        foreach (var device in (string[])[first.udkey, second.udkey])
        {
            m_client.LogInDevice(device);
            m_client.Id.StartAutoLinkDevice();
        }
        var found = m_client.Ask(FUNCTIONS.CHECK_LINK_ACCOUNT, new RecvCheckLinkAccount { udkey = second.udkey }).Check()
            .Get<RecvUserPlayerListNotify>(FUNCTIONS.USER_PLAYER_LIST_NOTIFY);
        // The asking device's own player comes first, then the one from the linked device.
        Assert.Equal([second.gdkey, first.gdkey], found.user_data_list.Select(user => user.gdkey));

        Assert.Equal(RESULT_CODE.SUCCESS, Link(first.gdkey));
        // The choice holds for both devices: each is left with the chosen key only, and the second
        // player's key is gone from both lists.
        Assert.Equal([first.gdkey], KeysOf(first.udkey));
        Assert.Equal([first.gdkey], KeysOf(second.udkey));
        m_client.User = second;
        m_client.LogIn();
    }

    [Fact]
    public void A_player_is_played_on_one_device_at_a_time()
    {
        var first = m_client.Enter().Cookie;
        m_client.Cookie = null;
        var second = m_client.LogIn().Cookie;
        // Replaces the client's cookie, so whichever device was asked last stays the current one.
        RESULT_CODE LoadOn(string? device)
        {
            m_client.Cookie = device;
            return m_client.Ask(FUNCTIONS.LOAD).Result;
        }

        Assert.Equal((RESULT_CODE.ERROR_SESSION, RESULT_CODE.SUCCESS), (LoadOn(first), LoadOn(second)));
        // Logging in with the old cookie brings that same session back to life: the unchanged
        // string in first works again below, and the second device is now the one shut out.
        m_client.Cookie = first;
        m_client.LogIn();
        Assert.Equal((RESULT_CODE.SUCCESS, RESULT_CODE.ERROR_SESSION), (LoadOn(first), LoadOn(second)));
    }

    [Fact]
    public void Two_players_have_two_names()
    {
        var name = m_client.Enter().Ask(FUNCTIONS.LOAD).Get<RecvPlayerInfoNotify>(FUNCTIONS.PLAYER_INFO_NOTIFY).player_data.user_name;
        RESULT_CODE Rename(string to) => m_client.Ask(FUNCTIONS.UPDATE_PLAYER_NAME, new RecvUpdatePlayerName { user_name = to }).Result;
        // A player's own name doesn't count as taken, so renaming to it succeeds.
        Assert.Equal(RESULT_CODE.SUCCESS, Rename(name));
        m_client.Enter();
        Assert.Equal(RESULT_CODE.ERROR_ALREADY_USER, Rename(name));
        Assert.Equal(RESULT_CODE.ERROR_ALREADY_USER,
            m_client.Ask(FUNCTIONS.CHECK_USER_NAME, new RecvCheckUserName { user_name = name }).Result);
    }

    [Fact]
    public void Only_who_knows_the_code_deletes_a_player()
    {
        m_client.Enter();
        var code = m_client.Ask(FUNCTIONS.LOAD).Get<RecvUserCodeNotify>(FUNCTIONS.USER_CODE_NOTIFY).user_code;
        RESULT_CODE Delete(string text) =>
            m_client.Ask(FUNCTIONS.DELETE_SAVE_DATA,
                new RecvDeleteSaveData { udkey = m_client.User.udkey, gdkey = m_client.User.gdkey, user_code = text }).Result;
        // The wrong code goes first, because the right one removes the player. Its failure must
        // leave him whole for the second attempt.
        Assert.Equal((RESULT_CODE.ERROR_MISMATCH_USER_CODE, RESULT_CODE.SUCCESS), (Delete("wrong"), Delete(code)));
        var session = m_client.Cookie;
        Assert.Equal(RESULT_CODE.ERROR_SESSION, m_client.Ask(FUNCTIONS.LOAD).Result);
        var deleted = m_client.User.user_id;
        m_client.Cookie = null;
        // Ids are not handed out again: the next player's id must be higher than the deleted one.
        Assert.True(m_client.Enter().User.user_id > deleted);
        // The cookie of the deleted player must not open the player who came after him.
        m_client.Cookie = session;
        Assert.Equal(RESULT_CODE.ERROR_SESSION, m_client.Ask(FUNCTIONS.LOAD).Result);
    }
}
