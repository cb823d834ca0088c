using Xunit;

namespace Velda.Server.Tests;

public sealed class GachaAndShopTests : IDisposable
{
    const uint Drop = 4201001;

    static readonly GameTables Tables = new TestContent().Tables;

    readonly TestClient m_client = new TestClient().Enter();

    public void Dispose() => m_client.Dispose();

    TestAnswer Draw(uint gacha) => m_client.Ask(FUNCTIONS.RUN_GACHA, new RecvRunGacha { gacha_id = gacha, count = 1 });

    RESULT_CODE Buy(uint shop, uint lineup, uint amount) =>
        m_client.Ask(FUNCTIONS.SHOP_BUY, new RecvShopBuy { shop_id = shop, shop_lineup_id = lineup, buy_amount = amount }).Result;

    uint Gold => m_client.Ask(FUNCTIONS.LOAD).Get<RecvPlayerInfoNotify>(FUNCTIONS.PLAYER_INFO_NOTIFY).player_data.money;

    PresentBox[] Presents => m_client.Ask(FUNCTIONS.GET_PRESENT_BOX_LIST)
        .Get<RecvPresentBoxDataListNotify>(FUNCTIONS.PRESENT_BOX_DATA_LIST_NOTIFY).present_data_list;

    [Fact]
    public void Every_pool_is_whole_and_keeps_its_promises()
    {
        var pools = new GachaPools(Tables.Cards, Tables.Equipment, Tables.Materials, Tables.Gifts, Tables.Items);
        foreach (var gacha in Tables.Gachas)
            foreach (var least in (RARITY[])[RARITY.NONE, gacha.MinRarity, gacha.ChanceMinRarity])
            {
                var prizes = pools.PrizesOf(gacha, least);
                Assert.Equal(100, prizes.Sum(prize => prize.Percent), precision: 6);
                Assert.DoesNotContain(prizes, prize => prize.Rarity < least);
            }
    }

    [Fact]
    public void Draws_come_as_often_as_the_page_says()
    {
        var (gacha, random) = (Tables.Gachas[1002], new Random(1));
        var ordinary = Enumerable.Range(0, 2000).SelectMany(_ => GachaRules.Draw(Tables, gacha, isChance: false, random).Take(10)).ToList();
        var told = new GachaPools(Tables.Cards, Tables.Equipment, Tables.Materials, Tables.Gifts, Tables.Items).PrizesOf(gacha);
        foreach (var lot in told.GroupBy(prize => (prize.Type, prize.Rarity)))
            Assert.Equal(lot.Sum(prize => prize.Percent),
                100.0 * ordinary.Count(prize => (prize.Type, prize.Rarity) == lot.Key) / ordinary.Count, 0.8);
    }

    [Fact]
    public void Each_tenth_single_draw_is_sure_and_its_slayer_has_it_in_the_album()
    {
        m_client.Give(REWARD_TYPE.BILLING_POINT, 0, 100);
        for (var run = 1u; run <= 20; run++)
        {
            var answer = Draw(1001).Check();
            var offered = answer.Get<RecvGachaInfoNotify>(FUNCTIONS.GACHA_INFO_NOTIFY).gacha_data;
            Assert.Equal(run % 10, offered.Single(gacha => gacha.gacha_id == 1001).count);
            if (run % 10 != 0) continue;

            var card =
                Tables.Cards[answer.Get<RecvGachaResultListNotify>(
                    FUNCTIONS.GACHA_RESULT_LIST_NOTIFY).gacha_result_data.Single().detail_id];
            Assert.Equal(RARITY.RARE4, card.Rarity);
            var details = m_client.Ask(FUNCTIONS.LOAD)
                .Last<RecvCharaDetailListNotify>(FUNCTIONS.CHARA_DETAIL_LIST_NOTIFY).chara_detail_data;
            Assert.Contains(details.SelectMany(slayer => slayer.card_album_data), entry => entry.card_id == card.CardId);
        }
    }

    [Fact]
    public void A_limited_gacha_ends_and_its_bonuses_wait_in_the_present_box()
    {
        m_client.Give(REWARD_TYPE.ORB_PIECES, 0, 1000);
        for (var run = 0; run < 3; run++) Draw(3001).Check();
        Assert.Equal(RESULT_CODE.ERROR_GACHA_LIMIT_OVER, Draw(3001).Result);
        Assert.Equal(3, Presents.Count(present => present.message.Contains("おまけ")));
    }

    [Fact]
    public void Items_without_room_wait_in_the_present_box()
    {
        m_client.Give(REWARD_TYPE.ITEM, 4301001, 1004);
        Assert.Equal(5u, Presents.Single(present => present.detail_id == 4301001).amount);
    }

    [Theory]
    [InlineData(2, 2002, 100, RESULT_CODE.SUCCESS)]
    [InlineData(2, 2002, 101, RESULT_CODE.ERROR_SHOP_LIMIT_OVER)]
    [InlineData(2, 2008, 4, RESULT_CODE.ERROR_SHOP_LIMIT_OVER)]
    [InlineData(2, 2001, 10, RESULT_CODE.ERROR_OVER_ITEM)]
    [InlineData(10, 10001, 1, RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP)]
    [InlineData(2, 5001, 8, RESULT_CODE.ERROR_OVER_EQUIP_INVENTORY)]
    public void What_a_shop_refuses_costs_nothing(uint shop, uint lineup, uint amount, RESULT_CODE result)
    {
        m_client.Give(REWARD_TYPE.MONEY, 0, 100_000);
        m_client.Give(REWARD_TYPE.ITEM, Drop, 990);
        var gold = Gold;
        Assert.Equal(result, Buy(shop, lineup, amount));
        Assert.Equal(result == RESULT_CODE.SUCCESS, Gold < gold);
    }

    [Fact]
    public void Of_the_two_sweets_one_is_in_season() =>
        Assert.Equal([RESULT_CODE.SUCCESS, RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP], new[] { Buy(2, 2010, 1), Buy(2, 2011, 1) }.Order());
}
