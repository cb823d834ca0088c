/*
 * Checks the rules of the slayers' room: when a touch game is free, which mode may follow, who
 * takes a birthday gift and when the last private chapter opens. The first three go through the
 * server as requests, with Start to begin a game and Orbs to read the balance. The last calls the
 * episode rules directly on a new player, without a server.
 */
using Xunit;

namespace Velda.Server.Tests;

public sealed class RoomTests : IDisposable
{
    const uint Corvin = 10000001, Isaura = 10000002, CorvinsBirthday = 303001;

    static readonly GameTables Tables = new TestContent().Tables;

    readonly TestClient m_client = new TestClient().Enter();

    public void Dispose() => m_client.Dispose();

    /// <summary>
    /// Asks the server anew at each use, so a value that is to be compared later must be kept in a
    /// variable.
    /// </summary>
    uint Orbs =>
        m_client.Ask(FUNCTIONS.LOAD).Get<RecvPlayerInfoNotify>(FUNCTIONS.PLAYER_INFO_NOTIFY).player_data.billing_data.free_billing_point;

    void Start(uint slayer) => m_client.Ask(FUNCTIONS.START_TOUCH_SKINSHIP,
        new RecvStartTouchSkinship { chara_id = slayer, force_flag = (int)FORCE_FLAG.BILLING_POINT }).Check();

    [Fact]
    public void One_game_in_four_hours_is_free_whomever_it_is_with()
    {
        var (orbs, cycle) = (Orbs, TimeSpan.FromHours(4));
        Start(Corvin);
        m_client.Clock.Now += cycle / 2;
        // Two hours after the free game, another slayer's game costs 5, so the wait is shared by
        // all of them.
        Start(Isaura);
        Assert.Equal(orbs - 5, Orbs);

        // The menu unlocks a second early.
        m_client.Clock.Now += cycle / 2 - TimeSpan.FromSeconds(1);
        // This is 3:59:59 after the free game but only 1:59:59 after the paid one. That it is free
        // shows that a paid game doesn't start the wait again.
        Start(Isaura);
        Assert.Equal(orbs - 5, Orbs);
    }

    /// <summary>
    /// Mode 2 opens at exactly 200 and not at 199. Modes 3 and -1 are refused even with 300.
    /// </summary>
    [Theory]
    [InlineData(2, 200u, RESULT_CODE.SUCCESS)]
    [InlineData(2, 199u, RESULT_CODE.ERROR_DATA_MISMATCH)]
    [InlineData(1, 0u, RESULT_CODE.ERROR_DATA_MISMATCH)]
    [InlineData(3, 300u, RESULT_CODE.ERROR_DATA_MISMATCH)]
    [InlineData(-1, 300u, RESULT_CODE.ERROR_DATA_MISMATCH)]
    public void A_mode_needs_the_gauges_before_it(int mode, uint experience, RESULT_CODE expected)
    {
        Start(Isaura);
        Assert.Equal(expected, m_client.Ask(FUNCTIONS.UPDATE_TOUCH_SKINSHIP,
            new RecvUpdateTouchSkinship { chara_id = Isaura, touch_skinship_mode = mode, dokidoki_exp = experience }).Result);
    }

    [Theory]
    [InlineData(Corvin, RESULT_CODE.SUCCESS)]
    [InlineData(Isaura, RESULT_CODE.ERROR_DATA_MISMATCH)]
    public void A_birthday_gift_is_for_one_slayer_only(uint slayer, RESULT_CODE expected)
    {
        // The player owns the gift in both cases, so Isaura's refusal can't come from an empty
        // bag.
        m_client.Give(REWARD_TYPE.GIFT, CorvinsBirthday, 1);
        Assert.Equal(expected, m_client.Ask(FUNCTIONS.UPDATE_GIFT_CHARA,
            new RecvUpdateGiftChara { chara_id = slayer, item_id = CorvinsBirthday, amount = 1 }).Result);
    }

    [Theory]
    [InlineData(9u, false)]
    [InlineData(10u, true)]
    public void The_last_chapter_opens_with_the_highest_title(uint title, bool opens)
    {
        var (player, corvin) = (new Player(), CharacterRules.Create(Corvin, costume: 0));
        corvin.title_id = title;
        // The group passed is one below the title: 9 for title 10, which opens the chapter, and 8
        // for title 9, which opens nothing.
        EpisodeRules.OpenPrivate(Tables, player, corvin, challengeGroup: title - 1);
        Assert.Equal(opens ? [10201121u] : [], player.Episodes.Keys);
    }
}
