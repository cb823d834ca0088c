/*
 * Feeds the server's real answers into the game client's own protocol code and checks the stores
 * that it fills. Do sends a request through TestClient and dispatches the answer's text, which
 * updates the client's static Mng stores; State then writes those stores out as lines of text. The
 * main test compares that text with the one after a fresh load, so an answer that tells the client
 * too little shows up as a difference. The stores, the data folder and the log event are static,
 * so the constructor prepares them in a fixed order and Dispose unhooks and resets part of them.
 */
extern alias client;

using client::Common;
using client::Velda;
using DvkLibrary;
using Velda.Engine;
using Xunit;

namespace Velda.Server.Tests;

/// <summary>The client's stores with the server's own answers.</summary>
public sealed class ClientStateTests : IDisposable
{
    const uint World = 1, Stage = 1, Race = 101010, Course = 1010101, Chara = 10000001, Team = 1;

    readonly string m_folder = Directory.CreateTempSubdirectory("velda-client-").FullName;
    /// <summary>
    /// Field initialisers run before the constructor's body, so this still catches the folder in
    /// use before it is redirected.
    /// </summary>
    readonly string m_usualFolder = DataFolder.Path;
    readonly TestClient m_client;
    /// <summary>
    /// The texts of log entries above Info in weight, gathered by Listen from the first load on.
    /// Tests that care end by asserting that it is empty.
    /// </summary>
    readonly List<string> m_faults = [];

    /// <summary>
    /// The folder is redirected before anything of the client is touched, and tables, stores and
    /// notification handlers are ready before the first answer is dispatched.
    /// </summary>
    public ClientStateTests()
    {
        DataFolder.Path = m_folder;
        OutsideServices.Tracker = new LocalTracker(m_folder);
        SaveDataManager.Delete();
        TestContent.LoadTables();
        MngUserData.Init();
        MngLoadInfo.RegisterNotify();
        // Hooked in before the first load, so that complaints during that load are caught too.
        Log.Written += Listen;
        m_client = new TestClient().Enter();
        // The cards test uses up three spare cards: one to support, one as material and one to
        // sell. Four are given so that it doesn't run short.
        m_client.Give(REWARD_TYPE.CARD, CardMstTable.Instance.First(static card => card.CharaId[0] == Chara).CardId, 4);
        // One of each piece makes sure that there is an accessory to wear and something unworn to
        // sell.
        foreach (var equip in EquipMstTable.Instance) m_client.Give(REWARD_TYPE.EQUIP, equip.EquipId, 1);
        // Gifts change only the server's side, so the client learns of them through this load.
        Load();
    }

    public void Dispose()
    {
        // The event is static and would otherwise keep this instance alive and listening during
        // later tests.
        Log.Written -= Listen;
        m_client.Dispose();
        DataFolder.Path = m_usualFolder;
        SaveDataManager.Delete();
        Directory.Delete(m_folder, recursive: true);
    }

    void Listen(LogEntry entry)
    {
        if (entry.Kind != LogKind.Info) m_faults.Add(entry.Text);
    }

    /// <summary>
    /// Checks both sides: the server must accept the request, and the client must be able to
    /// dispatch the answer under the same request number.
    /// </summary>
    void Do(FUNCTIONS request, IProtocolRecord? fields = null) =>
        Assert.True(Protocol.ClientProtocol.dispatch(m_client.Ask(request, fields).Check().Text, (int)request, null));

    void Load()
    {
        // The client's load data is initialised anew before each load, including the repeated ones
        // in Check.
        MngLoadInfo.InitProtocolData();
        Do(FUNCTIONS.LOAD);
        Assert.True(MngLoadInfo.IsLoaded);
    }

    /// <summary>All that a load brings. What is used up stays in the client's lists, without a number.</summary>
    static string[] State() =>
    [
        $"{MngUserData.GetPlayerData}",
        .. MngCharaData.List.Select(static chara => $"{chara.Data}"),
        .. MngCharaData.DetailList.Select(static detail => $"{detail}"),
        .. MngCardData.List.Select(static card => $"{card.Data}").Order(),
        .. MngEquipData.List.Select(static equip => $"{equip.Data}").Order(),
        .. MngTeamData.List.Select(static team => $"{team.TeamData}").Order(),
        .. MngSupportCardData.List.Select(static slot => $"{slot}"),
        .. MngProofData.List.Select(static proof => $"{proof}"),
        .. new IEnumerable<ItemRecord>[]
            {
                MngInventoryData.ItemDataList, MngInventoryData.GiftDataList, MngInventoryData.EvolveMaterialDataList,
                MngInventoryData.EquipMaterialDataList,
            }
            .SelectMany(static items => items).Where(static item => item.Amount > 0).Select(static item => $"{item.Data}").Order(),
    ];

    /// <summary>
    /// Looks at the stores at the moment of the call. After one card has been set as supporter or
    /// used up, the next call therefore yields another one. It throws when no free card is left.
    /// </summary>
    static CardDataWithMst FreeCard() => MngCardData.List.First(static card => !card.IsEquipped() && !card.IsSupport());

    [Fact]
    public void AfterEachKindOfPlayTheStoresAreAsAfterALoad()
    {
        // Takes the state left by the play, loads everything anew and compares the two. The name
        // of the play is part of both tuples, so a failure says which step it was. Since it
        // reloads, the next step starts from a clean load and differences can't add up.
        void Check(string play)
        {
            var state = State();
            Load();
            Assert.Equal((play, string.Join('\n', State())), (play, string.Join('\n', state)));
        }

        Do(FUNCTIONS.GET_RACE_LIST, new RecvGetRaceList { world_id = World, stage_id = Stage, rank = 1 });
        Do(FUNCTIONS.GET_START_RACE, new RecvGetStartRace { stage_id = Stage, race_id = Race, course_id = Course, chara_team_id = Team });
        Do(FUNCTIONS.SET_RACE_RESULT, new RecvSetRaceResult
        {
            race_run_result_data = new()
            {
                race_course_run_result_data = new()
                {
                    stage_id = Stage,
                    race_id = Race,
                    course_id = Course,
                    race_result = 1,
                    course_record_time = 80_000,
                },
                race_chara_run_result_data = [new() { chara_id = Chara, chara_hp = 10 }],
            },
        });
        // The client's own record must show the course as cleared from the result's answer, before
        // any load.
        Assert.True(MngQuestData.GetCourseData(Course)!.IsClear);
        Check("race");
        Do(FUNCTIONS.RUN_GACHA, new RecvRunGacha { gacha_id = 1002, count = 1 });
        // One draw with a count of 1 brings eleven results.
        Assert.Equal(11, MngGachaData.ResultList.Count);
        Check("gacha");
        var worn = MngCharaData.FindAtCharaId(Chara)!.ToCardData()!;
        // The base card is now both worn and locked, and the server still lets it grow; those
        // states protect a card only from being used up.
        Do(FUNCTIONS.UPDATE_CARD_DETAIL, new RecvUpdateCardDetail { card_uniqid = worn.CardUniqueId, card_lock = 1 });
        // From here on this card no longer counts as free, so the material below is a different
        // one.
        Do(FUNCTIONS.UPDATE_SUPPORT_CARD, new RecvUpdateSupportCard { support_card_deck_data = [new(1, FreeCard().CardUniqueId)] });
        Do(FUNCTIONS.COMBINE_CARD,
            new RecvCombineCard { base_card_uniqid = worn.CardUniqueId, material_card_uniqid_list = [FreeCard().CardUniqueId] });
        Do(FUNCTIONS.SELL_CARD, new RecvSellCard { sell_card_uniqid_list = [FreeCard().CardUniqueId] });
        Check("cards");
        var piece = MngEquipData.List.First(static equip => equip.EquipType == EQUIP_TYPE.ACCESSORY);
        Do(FUNCTIONS.SET_EQUIP_DECK_LIST,
            new RecvSetEquipDeckList { chara_id = Chara, equip_deck_data_list = [new(1, piece.EquipUniqueId)] });
        // Demands the very same object and not an equal one: the character must lead to the entry
        // that the equipment list holds.
        Assert.Same(piece, MngCharaData.FindAtCharaId(Chara)!.ToAccessoryData());
        Do(FUNCTIONS.SELL_EQUIP, new RecvSellEquip { material_equip_uniqid_list = [MngEquipData.NotEquippedList[0].EquipUniqueId] });
        Check("equipment");
        Do(FUNCTIONS.UPDATE_GIFT_CHARA,
            new RecvUpdateGiftChara { chara_id = Chara, item_id = MngInventoryData.GiftDataList[0].ItemId, amount = 1 });
        Do(FUNCTIONS.UPDATE_FAVORITE_CHARA, new RecvUpdateFavoriteChara { favorite_chara_data = [new(Chara, 1)] });
        Do(FUNCTIONS.UPDATE_CHARA_TEAM, new RecvUpdateCharaTeam { chara_team_data = [new(Team, 1, [new(1, Chara)])] });
        Check("characters");
        // A mismatch that the client only logs, without failing to dispatch, is caught here.
        Assert.Empty(m_faults);
    }

    /// <summary>By the client's own look-ups, without a load in between.</summary>
    [Theory]
    [InlineData(2, 2004, TAB_TYPE.ITEM, 4101001)]
    [InlineData(2, 2007, TAB_TYPE.GIFT, 302003)]
    [InlineData(6, 6111, TAB_TYPE.MATERIAL_EVOLVE, 202011)]
    public void WhatIsUsedUpCountsWhenItComesAgain(uint shop, uint lineup, TAB_TYPE tab, uint id)
    {
        // Gives null as long as the client has no record of the item, which the start value below
        // turns into 0.
        ItemRecord? Held() => tab switch
        {
            TAB_TYPE.ITEM => MngInventoryData.FindItemData(id),
            TAB_TYPE.GIFT => MngInventoryData.FindGiftData(id),
            _ => MngInventoryData.FindMaterialData(id),
        };
        void Buy(uint amount) => Do(FUNCTIONS.SHOP_BUY, new RecvShopBuy { shop_id = shop, shop_lineup_id = lineup, buy_amount = amount });

        // This reaches the server's player only; the client's stores are not told, as no load
        // follows.
        m_client.Give(REWARD_TYPE.ORB_PIECES, 0, 10);
        var before = Held()?.Amount ?? 0;
        Buy(2);
        // Sells all there is. Starting from 0, the purchase makes 2 and the sale of 0 + 2 leaves
        // 0, but the record can still be found.
        Do(FUNCTIONS.SELL_ITEM, new RecvSellItem
        {
            sell_item_inventory_data = new((uint)tab, new SellItemData(Held()!.ItemUniqueId, before + 2)),
        });
        Assert.Equal(0u, Held()!.Amount);
        Buy(1);
        // The look-up must meet the record that holds the new piece. One that stopped at the
        // used-up record would give 0 here.
        Assert.Equal(1u, Held()!.Amount);
    }

    /// <summary>The client reads the rewards from its own tables.</summary>
    [Fact]
    public void EachDaysBonusIsWhatTheClientShows()
    {
        // Each round is one day: the home scene names the bonuses on offer, each is claimed, and
        // only then does the clock move on.
        for (var day = 0; day < 28; day++)
        {
            foreach (var bonus in m_client.Ask(FUNCTIONS.GET_MYPAGE_SCENE_DATA)
                .Get<RecvLoginBonusListNotify>(FUNCTIONS.LOGIN_BONUS_LIST_NOTIFY).login_bonus_list)
            {
                var given = m_client.Ask(FUNCTIONS.GET_LOGIN_BONUS, new RecvGetLoginBonus { login_bonus_id = bonus.login_bonus_id }).Check()
                    .Get<RecvLoginBonusRewardListNotify>(FUNCTIONS.LOGIN_BONUS_REWARD_LIST_NOTIFY).reward_data;
                // The left side comes from the client's tables and the right side from the
                // server's answer. Both become plain tuples with the type as a number, so order,
                // type, id and amount must agree.
                Assert.Equal(
                    new LoginBonusDataWithMst(bonus).GetNowRewardData().Select(row => ((int)row.RewardType, row.DetailId, row.Amount)),
                    given.Select(reward => ((int)reward.reward_type, reward.detail_id, reward.amount)));
            }
            m_client.Clock.Now += TimeSpan.FromDays(1);
        }
    }

    [Fact]
    public void EveryListOfTheServerFindsItsStore()
    {
        // Each call already fails if the client can't dispatch the answer. The assertions further
        // down add that the contents really arrived in the stores.
        Do(FUNCTIONS.GET_MYPAGE_SCENE_DATA);
        Do(FUNCTIONS.GET_NEWS_INFO);
        Do(FUNCTIONS.GET_STAGE_LIST, new RecvGetStageList { world_id = World });
        Do(FUNCTIONS.GET_RACE_LIST, new RecvGetRaceList { world_id = World, stage_id = Stage, rank = 1 });
        Do(FUNCTIONS.GET_EPISODE_LIST);
        Do(FUNCTIONS.GET_RECIPE_LIST);
        Do(FUNCTIONS.GET_EQUIP_ALBUM_LIST);
        Do(FUNCTIONS.GET_EXPEDITION_INFO);
        Do(FUNCTIONS.GET_FRIEND_LIST);
        Do(FUNCTIONS.GET_CHARA_REQUEST_LIST);
        Do(FUNCTIONS.GET_COLLECTION_LIST);
        Do(FUNCTIONS.GET_GACHA_LIST);
        Do(FUNCTIONS.GET_SHOP_LIST);
        Do(FUNCTIONS.GET_PLAYER_MISSION_LIST);
        Assert.NotNull(MngNewsData.MainNewsData);
        Assert.NotEmpty(MngQuestData.StageDataList);
        Assert.NotEmpty(MngQuestData.RaceDataList);
        Assert.NotEmpty(MngEpisodeData.List);
        Assert.NotEmpty(MngExpeditionData.List);
        Assert.NotEmpty(MngGachaData.GachaList);
        // A shop that the client doesn't know gives null; as an empty list it fails the assertion
        // in the ordinary way.
        Assert.NotEmpty(MngShopData.GetShopLineupList(2) ?? []);
        Assert.NotEmpty(MngShopData.GetShopLineupBillingList());
        Assert.NotEmpty(MngPlayerMissionData.List);
        Assert.NotEmpty(MngEventData.List);
        Assert.Empty(m_faults);
    }
}
