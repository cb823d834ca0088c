/*
 * Plays through the requests a player sends and compares the state before and after them. One
 * client with a new player serves each test, and its clock is moved by hand to let time pass.
 * Profile, Cards and Characters ask the server anew at each use, so a test keeps the earlier state
 * in a local before it acts. Many tests repeat a request to show that it has its effect once.
 */
using Xunit;

namespace Velda.Server.Tests;

/// <summary>What players do, one thing after the other, and what they have then.</summary>
public sealed class PlayTests : IDisposable
{
    const uint FirstCourse = 1010101;

    readonly TestClient m_client = new TestClient().Enter();

    public void Dispose() => m_client.Dispose();

    TestAnswer Load() => m_client.Ask(FUNCTIONS.LOAD).Check();
    PlayerData Profile => Load().Get<RecvPlayerInfoNotify>(FUNCTIONS.PLAYER_INFO_NOTIFY).player_data;
    CardData[] Cards => Load().Get<RecvCardListNotify>(FUNCTIONS.CARD_LIST_NOTIFY).card_data;
    CharaData[] Characters => Load().Get<RecvCharaListNotify>(FUNCTIONS.CHARA_LIST_NOTIFY).chara_data;
    /// <summary>
    /// Free and paid orbs are added, because a price may be taken from either.
    /// </summary>
    static uint Orbs(PlayerData profile) => profile.billing_data.free_billing_point + profile.billing_data.paid_billing_point;

    TestAnswer StartRace(uint course, uint team = 1) =>
        m_client.Ask(FUNCTIONS.GET_START_RACE,
            new RecvGetStartRace { stage_id = 1, race_id = 101010, course_id = course, chara_team_id = team });

    /// <summary>
    /// Reports a win on the course. The guard cut-in names two characters, and it is what their
    /// friendship is later read from.
    /// </summary>
    TestAnswer EndRace(uint course) => m_client.Ask(FUNCTIONS.SET_RACE_RESULT, new RecvSetRaceResult
    {
        race_run_result_data = new()
        {
            race_course_run_result_data = new()
            {
                stage_id = 1,
                race_id = 101010,
                course_id = course,
                race_result = 1,
                course_record_time = 80_000
            },
            race_chara_run_result_data = [new() { chara_id = 10000001, chara_hp = 10 }],
            cutin_data = [new((int)CUTIN_TYPE.PARTY_GUARD, [10000001, 10000002])],
        },
    });

    /// <summary>
    /// Flattens the races into one list of courses, so the first two entries are the first course
    /// and the one after it.
    /// </summary>
    CourseData[] Courses() =>
        [.. m_client.Ask(FUNCTIONS.GET_RACE_LIST, new RecvGetRaceList { world_id = 1, stage_id = 1, rank = 1 }).Check()
        .Get<RecvRaceInfoNotify>(FUNCTIONS.RACE_INFO_NOTIFY).race_data.SelectMany(race => race.course_data)];

    [Fact]
    public void A_race_costs_stamina_and_opens_the_next_course()
    {
        var before = Profile;
        // The second course is closed until the first is won, and starting it too early is
        // refused.
        Assert.Equal([QUEST_STATUS.NEW_RACE, QUEST_STATUS.NO_OPEN], Courses().Take(2).Select(course => (QUEST_STATUS)course.quest_status));
        Assert.NotEqual(RESULT_CODE.SUCCESS, StartRace(FirstCourse + 1).Result);

        var start = StartRace(FirstCourse).Check();
        Assert.Equal(10000001u,
            Assert.Single(start.Get<RecvRaceCharaUpdateNotify>(FUNCTIONS.RACE_CHARA_UPDATE_NOTIFY).race_chara_data).chara_id);
        Assert.NotEmpty(start.Get<RecvRaceStartNotify>(FUNCTIONS.RACE_START_NOTIFY).race_start_data.course_enemy_data);
        Assert.Equal(before.stamina - 5, Profile.stamina);

        var end = EndRace(FirstCourse).Check();
        Assert.Equal(0, end.Get<RecvJudgmentBattleNotify>(FUNCTIONS.JUDGMENT_BATTLE_NOTIFY).judgment_battle_data.judgment_battle_flag);
        // The result is asked for before the profile is loaded, so that the later profile holds
        // all that the race brought.
        var result = m_client.Ask(FUNCTIONS.GET_RACE_RESULT_VIEW).Check()
            .Get<RecvRaceResultNotify>(FUNCTIONS.RACE_RESULT_NOTIFY).race_result_data;
        var after = Profile;
        // Money in reward boxes is listed apart from the race's own money, and mission money is in
        // neither. The gain is the sum of the three: race money, boxes and 1500 from missions.
        var inBoxes = result.race_reward_data.SelectMany(kind => kind.reward_data)
            .Where(reward => reward.reward_type == (byte)REWARD_TYPE.MONEY).Sum(reward => reward.amount);
        const uint OfMissions = 500 + 1000;
        Assert.Equal(after.exp - before.exp, result.player_update_data.exp);
        Assert.Equal(after.money - before.money, result.player_update_data.money + inBoxes + OfMissions);
        // All three race missions are met, one digit for each.
        Assert.Equal("111", result.course_update_data.race_mission);
        Assert.Equal([QUEST_STATUS.ALL_COMPLETE, QUEST_STATUS.NEW_RACE], Courses().Take(2)
            .Select(course => (QUEST_STATUS)course.quest_status));
        Assert.Equal(10000002u, Characters[0].chara_friendship_data.Single().friend_chara_id);

        // The same report once more is no second race.
        Assert.NotEqual(RESULT_CODE.SUCCESS, EndRace(FirstCourse).Result);
        Assert.Equal(after.exp, Profile.exp);
    }

    [Fact]
    public void Stamina_comes_back_with_time()
    {
        StartRace(FirstCourse).Check();
        var spent = Profile;
        // 610 seconds hold two full steps of 300, and the 10 left over bring nothing, so stamina
        // rises by 2.
        m_client.Clock.Now += TimeSpan.FromSeconds(2 * 300 + 10);
        Assert.Equal(spent.stamina + 2, Profile.stamina);
        // A day would be worth 288 points, but stamina stops at its maximum.
        m_client.Clock.Now += TimeSpan.FromDays(1);
        Assert.Equal(spent.stamina_max, Profile.stamina);
    }

    [Fact]
    public void A_summons_is_paid_and_brings_spirits_with_their_characters()
    {
        var before = Profile;
        var answer = m_client.Ask(FUNCTIONS.RUN_GACHA, new RecvRunGacha { gacha_id = 1002, count = 1 }).Check();
        var results = answer.Get<RecvGachaResultListNotify>(FUNCTIONS.GACHA_RESULT_LIST_NOTIFY).gacha_result_data;
        // One summons with count 1 gives eleven results, the last of which is a card of rarity
        // RARE4. The price is 50 orbs for all of them.
        Assert.Equal(11, results.Length);
        Assert.Equal(RARITY.RARE4, new TestContent().Tables.Cards[results[^1].detail_id].Rarity);
        Assert.Equal(Orbs(before) - 50, Orbs(Profile));
        var cards = Cards;
        // Results other than cards are left out, since they have no place in the card list. Each
        // card result must be owned under the same unique id.
        Assert.All(results.Where(result => result.reward_type == (byte)REWARD_TYPE.CARD),
            result => Assert.Contains(cards, card => card.card_uniqid == result.uniqid && card.card_id == result.detail_id));
        // Each character wears a card that is owned and that belongs to that same character.
        Assert.All(Characters,
            character => Assert.Contains(cards, card => card.card_uniqid == character.card_uniqid && card.chara_id == character.chara_id));

        // The orbs left do not pay for a second summons, and the refusal must leave the cards as
        // they were.
        Assert.Equal(RESULT_CODE.ERROR_SHORTAGE_BILLING_POINT,
            m_client.Ask(FUNCTIONS.RUN_GACHA, new RecvRunGacha { gacha_id = 1002, count = 1 }).Result);
        Assert.Equal(cards.Length, Cards.Length);
        var again = m_client.Ask(FUNCTIONS.RUN_GACHA, new RecvRunGacha { gacha_id = 1001, count = 1, ticket_id = 4404001 }).Check();
        // Sending the last form again gives the very same answer instead of a new draw. The count
        // below proves it: one more card at most, and none if the ticket drew something else.
        Assert.Equal(again.Text, m_client.AskAgain(m_client.LastForm).Text);
        var drawn = Assert.Single(again.Get<RecvGachaResultListNotify>(FUNCTIONS.GACHA_RESULT_LIST_NOTIFY).gacha_result_data);
        Assert.Equal(cards.Length + (drawn.reward_type == (byte)REWARD_TYPE.CARD ? 1 : 0), Cards.Length);
    }

    [Fact]
    public void Spirits_grow_by_others_that_are_free()
    {
        m_client.Ask(FUNCTIONS.RUN_GACHA, new RecvRunGacha { gacha_id = 1002, count = 1 }).Check();
        var (characters, cards) = (Characters, Cards);
        // The card that the first character wears is the one to grow.
        var main = cards.Single(card => card.card_uniqid == characters[0].card_uniqid);
        // A card worn by any character cannot be used up, so only the others are free as material.
        var free = cards.Where(card => characters.All(character => character.card_uniqid != card.card_uniqid)).ToArray();
        var worn = characters[1].card_uniqid;
        // The second character's card is offered as material and refused.
        Assert.Equal(RESULT_CODE.ERROR_SETTING_MAIN_CARD,
            m_client.Ask(FUNCTIONS.COMBINE_CARD,
            new RecvCombineCard { base_card_uniqid = main.card_uniqid, material_card_uniqid_list = [worn] }).Result);
        // The draw is random and may leave no free card; then there is nothing to combine and the
        // test ends here.
        if (free.Length == 0) return;

        m_client.Ask(FUNCTIONS.COMBINE_CARD,
            new RecvCombineCard { base_card_uniqid = main.card_uniqid, material_card_uniqid_list = [free[0].card_uniqid] }).Check();
        var grown = Cards.Single(card => card.card_uniqid == main.card_uniqid);
        // Growing must show in experience, level and attack alike, and the material card must be
        // gone.
        Assert.True(grown.card_exp > 0 && grown.card_level > 1 && grown.card_attack > main.card_attack);
        Assert.DoesNotContain(Cards, card => card.card_uniqid == free[0].card_uniqid);
    }

    [Fact]
    public void A_receipt_brings_its_orbs_once()
    {
        var receipt = new Receipt("order-1", "velda.orb.030").ToText(m_client.Seal);
        TestAnswer Send(string text) =>
            m_client.Ask(FUNCTIONS.SHOP_BUY_BILLING,
            new RecvShopBuyBilling { shop_id = 1, shop_lineup_id = 1002, buy_amount = 1, receipt_data = text });
        var before = Orbs(Profile);
        // The order number is changed after sealing, so the text no longer fits its seal and is
        // refused.
        Assert.Equal(RESULT_CODE.ERROR_RECEIPT, Send(receipt.Replace("order-1", "order-2")).Result);
        // A repeated receipt is answered with success, but the orbs come once: three sendings add
        // 32, not 96.
        for (var i = 0; i < 3; i++) Send(receipt).Check();
        Assert.Equal(before + 32, Orbs(Profile));
    }

    [Theory]
    [InlineData(1, "tomoribi", RESULT_CODE.SUCCESS)]
    [InlineData(1, "wrong", RESULT_CODE.ERROR_MISMATCH_SERIAL_CODE)]
    [InlineData(2, "TOMORIBI", RESULT_CODE.ERROR_NOT_SERIAL_CODE_CAMPAIGN)]
    public void A_code_brings_its_present_once(uint campaign, string code, RESULT_CODE result)
    {
        RESULT_CODE Send(string text) =>
            m_client.Ask(FUNCTIONS.INPUT_SERIAL_CODE, new RecvInputSerialCode { serial_id = campaign, serial_code = text }).Result;
        int Presents() => m_client.Ask(FUNCTIONS.GET_PRESENT_BOX_LIST).Check()
            .Get<RecvPresentBoxDataListNotify>(FUNCTIONS.PRESENT_BOX_DATA_LIST_NOTIFY).present_data_list.Length;
        var before = Presents();
        Assert.Equal(result, Send(code));
        // The second try is in capitals and counts as the same code, so "tomoribi" is then
        // reported as used. A refused code gives the same error again and no present.
        Assert.Equal(result == RESULT_CODE.SUCCESS ? RESULT_CODE.ERROR_ALREADY_USE : result, Send(code.ToUpperInvariant()));
        Assert.Equal(before + (result == RESULT_CODE.SUCCESS ? 1 : 0), Presents());
    }

    [Fact]
    public void A_special_mission_is_new_on_the_missions_own_screen_once()
    {
        // Visiting the home screen twice must not mark the mission as read.
        for (var visit = 0; visit < 2; visit++) m_client.Ask(FUNCTIONS.GET_MYPAGE_SCENE_DATA).Check();
        // The list itself does that: the first request still shows NONE, the second READ.
        Assert.Equal([IS_READ_FLAG.NONE, IS_READ_FLAG.READ], Enumerable.Range(0, 2).Select(_ =>
            (IS_READ_FLAG)m_client.Ask(FUNCTIONS.GET_PLAYER_MISSION_LIST)
                .Get<RecvPlayerMissionInfoNotify>(FUNCTIONS.PLAYER_MISSION_INFO_NOTIFY).mission_data
                .Single(static mission => mission.mission_id == 105).is_read_flag));
    }

    [Fact]
    public void The_home_screen_hears_of_new_things_once()
    {
        NotificationData Hear() => m_client.Ask(FUNCTIONS.GET_MYPAGE_SCENE_DATA).Check()
            .Get<RecvGetNotificationNotify>(FUNCTIONS.GET_NOTIFICATION_NOTIFY).notification_data;
        Assert.True(Hear() is { new_mission_flag: 1, new_mission: 1 });
        // The flag for news goes back to 0 once it has been told, while the number of new missions
        // stays at 1.
        Assert.True(Hear() is { new_mission_flag: 0, new_mission: 1 });

        // 2440 yen are worth 244 points: enough for the second status, not for the third.
        m_client.Ask(FUNCTIONS.SHOP_BUY_BILLING, new RecvShopBuyBilling
        {
            shop_id = 1,
            shop_lineup_id = 1004,
            buy_amount = 1,
            is_resume = 1,
            receipt_data = new Receipt("order-1", "velda.orb.140").ToText(m_client.Seal),
        }).Check();
        // The new status is told on the next visit and is gone on the one after.
        Assert.Equal([2u], Hear().new_q3id_status_list);
        Assert.Empty(Hear().new_q3id_status_list);
    }

    [Fact]
    public void Each_day_brings_its_bonus_once()
    {
        LoginBonusData[] Pending() =>
            m_client.Ask(FUNCTIONS.GET_MYPAGE_SCENE_DATA).Check()
            .Get<RecvLoginBonusListNotify>(FUNCTIONS.LOGIN_BONUS_LIST_NOTIFY).login_bonus_list;
        RESULT_CODE Take() => m_client.Ask(FUNCTIONS.GET_LOGIN_BONUS, new RecvGetLoginBonus { login_bonus_id = 1 }).Result;
        for (var day = 0u; day < 30; day++)
        {
            // The count starts at 0 and begins again after 28 days: day 27 shows 27, and day 28
            // shows 0.
            Assert.Equal(day % 28, Pending().Single(bonus => bonus.login_bonus_id == 1).login_count);
            // The pair is worked out from left to right, so the first try takes the bonus and the
            // second finds it taken.
            Assert.Equal((RESULT_CODE.SUCCESS, RESULT_CODE.ERROR_ALREADY_RECV), (Take(), Take()));
            Assert.DoesNotContain(Pending(), bonus => bonus.login_bonus_id == 1);
            // Setting the clock back three days must not make the bonus available again. Four days
            // forward then leave a net step of one day for the next round.
            m_client.Clock.Now -= TimeSpan.FromDays(3);
            Assert.Equal(RESULT_CODE.ERROR_ALREADY_RECV, Take());
            m_client.Clock.Now += TimeSpan.FromDays(4);
        }
    }

    [Fact]
    public void Presents_that_find_no_room_stay_in_the_box()
    {
        PresentBox[] Presents() => m_client.Ask(FUNCTIONS.GET_PRESENT_BOX_LIST).Check()
            .Get<RecvPresentBoxDataListNotify>(FUNCTIONS.PRESENT_BOX_DATA_LIST_NOTIFY).present_data_list;
        RESULT_CODE Accept(params ulong[] ids) =>
            m_client.Ask(FUNCTIONS.ACCEPT_PRESENT_LIST, new RecvAcceptPresentList { present_incid_list = ids }).Result;

        var card = Cards[0].card_id;
        // Gives three cards more than fit below the limit of 200. With 10 cards that is 193: 190
        // go to the player and 3 stay over as a present.
        m_client.Give(REWARD_TYPE.CARD, card, (uint)(200 - Cards.Length + 3));
        var (money, before) = (Profile.money, Presents());
        // The surplus is the newest present and stands last in the box.
        var tooMany = before[^1];
        Assert.Equal((card, 3u), (tooMany.detail_id, tooMany.amount));
        Assert.Equal(RESULT_CODE.ERROR_OVER_CARD_INVENTORY,
            m_client.Ask(FUNCTIONS.ACCEPT_PRESENT, new RecvAcceptPresent { present_id = tooMany.present_incid }).Result);

        var gold = before.Single(present => present.reward_type == (byte)REWARD_TYPE.MONEY);
        // A list is accepted as far as it can be: the cards find no room and stay, while the money
        // is taken. Its id is named twice but pays once.
        Assert.Equal(RESULT_CODE.SUCCESS, Accept(tooMany.present_incid, gold.present_incid, gold.present_incid));
        Assert.Equal((money + gold.amount, 200), (Profile.money, Cards.Length));
        // All other presents are still there in the same order.
        Assert.Equal(before.Where(present => present.present_incid != gold.present_incid).Select(present => present.present_incid),
            Presents().Select(present => present.present_incid));
        Assert.Equal(RESULT_CODE.ERROR_PRESENT_NOT_FOUND, Accept(gold.present_incid));

        // After 31 days the other presents have run out, and only the surplus cards are still in
        // the box.
        m_client.Clock.Now += TimeSpan.FromDays(31);
        Assert.Equal(RESULT_CODE.ERROR_PRESENT_NOT_FOUND, Accept(before[0].present_incid));
        Assert.Equal(tooMany.present_incid, Assert.Single(Presents()).present_incid);
    }

    [Fact]
    public void Teams_hold_each_character_once()
    {
        // Places are numbered from 1 in the order given, and the first team is replaced.
        RESULT_CODE Set(params uint[] members) => m_client.Ask(FUNCTIONS.UPDATE_CHARA_TEAM, new RecvUpdateCharaTeam
        {
            chara_team_data = [new(1, 1, [.. members.Select((id, i) => new CharaPostionData((uint)i + 1, id))])],
        }).Result;
        // A character named twice, an empty team and a character the player does not own are
        // refused. Only the last set is stored, in its given order.
        Assert.Equal(RESULT_CODE.ERROR_SETTING_TEAM, Set(10000001, 10000001));
        Assert.Equal(RESULT_CODE.ERROR_SETTING_TEAM, Set());
        Assert.Equal(RESULT_CODE.ERROR_CHARA_NOT_FOUND, Set(10000001, 10000024));
        Assert.Equal(RESULT_CODE.SUCCESS, Set(10000002, 10000001));
        Assert.Equal([10000002u, 10000001u], Load()
            .Get<RecvCharaTeamNotify>(FUNCTIONS.CHARA_TEAM_NOTIFY).chara_team_data[0].chara_postion_data.Select(place => place.chara_id));
    }

    [Fact]
    public void Missions_count_and_reward_once()
    {
        StartRace(FirstCourse).Check();
        EndRace(FirstCourse).Check();
        MissionData[] Daily() =>
            m_client.Ask(FUNCTIONS.GET_PLAYER_MISSION_LIST).Check()
            .Get<RecvPlayerMissionInfoNotify>(FUNCTIONS.PLAYER_MISSION_INFO_NOTIFY).daily_mission_data;
        var cleared = Daily().Single(mission => mission.mission_id == 1);
        Assert.Equal(1, cleared.is_clear_flag);
        // A daily mission is named together with its date, so the request keeps pointing at today
        // even after the clock has moved on.
        var request = new RecvAcceptMissionReward { mission_id_data = new(1, cleared.mission_date) };
        Assert.Equal(RESULT_CODE.SUCCESS, m_client.Ask(FUNCTIONS.ACCEPT_MISSION_REWARD, request).Result);
        // Once taken, the reward is no longer there to claim, and the answer is the same as for a
        // mission that is not cleared.
        Assert.Equal(RESULT_CODE.ERROR_NOT_CLEAR_MISSION, m_client.Ask(FUNCTIONS.ACCEPT_MISSION_REWARD, request).Result);
        m_client.Clock.Now += TimeSpan.FromDays(1);
        // The next day starts the mission afresh, while yesterday's reward can no longer be
        // claimed.
        Assert.Equal(0, Daily().Single(mission => mission.mission_id == 1).is_clear_flag);
        Assert.Equal(RESULT_CODE.ERROR_OUT_OF_PERIOD_MISSION_REWARD, m_client.Ask(FUNCTIONS.ACCEPT_MISSION_REWARD, request).Result);
    }

    [Fact]
    public void Days_count_once_and_what_follows_comes_after_the_reward()
    {
        const uint Today = 7, ThreeDays = 106, SevenDays = 107, FestiveDays = 201;
        // Opens the home screen first and then reads the missions, joining the three lists so that
        // a mission can be found by id wherever it stands.
        MissionData[] Visit()
        {
            m_client.Ask(FUNCTIONS.GET_MYPAGE_SCENE_DATA).Check();
            var told = m_client.Ask(FUNCTIONS.GET_PLAYER_MISSION_LIST).Check()
                .Get<RecvPlayerMissionInfoNotify>(FUNCTIONS.PLAYER_MISSION_INFO_NOTIFY);
            return [.. told.mission_data, .. told.daily_mission_data, .. told.event_mission_data];
        }
        static uint CountOf(MissionData[] missions, uint id) => missions.Single(mission => mission.mission_id == id).now_count;

        for (var day = 1u; day <= 3; day++)
        {
            // Two visits on one day count as one: on day 2 the daily mission shows 1 and the one
            // over three days shows 2.
            Visit();
            var missions = Visit();
            Assert.Equal((1u, day), (CountOf(missions, Today), CountOf(missions, ThreeDays)));
            Assert.DoesNotContain(missions, mission => mission.mission_id == SevenDays);
            // The clock stops on the third day, so the reward is claimed on the day that completes
            // it.
            if (day < 3) m_client.Clock.Now += TimeSpan.FromDays(1);
        }
        var news = m_client.Ask(FUNCTIONS.ACCEPT_MISSION_REWARD, new RecvAcceptMissionReward { mission_id_data = new(ThreeDays, 0) })
            .Check()
            .Get<RecvPlayerMissionInfoNotify>(FUNCTIONS.PLAYER_MISSION_INFO_NOTIFY);
        // The mission that follows appears only now, unread, but with the days already counted: it
        // starts at 3, not at 0.
        Assert.Equal((3u, (byte)IS_READ_FLAG.NONE),
            news.mission_data.Where(mission => mission.mission_id == SevenDays)
                .Select(mission => (mission.now_count, mission.is_read_flag)).Single());

        // The event comes again in the next month, and its missions begin anew.
        m_client.Clock.Now += TimeSpan.FromDays(31);
        // One visit in the new month gives 1; had the earlier days been kept, it would be 4.
        Assert.Equal(1u, CountOf(Visit(), FestiveDays));
    }
}
