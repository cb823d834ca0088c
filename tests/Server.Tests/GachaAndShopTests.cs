/*
 * Tests the gacha, the present box and the shops. Some tests compare the tables, pools and offers
 * with each other, without a server; the others give a player what is needed, send the request
 * through the TestClient and look at the result code, the notifies or the stored player. The
 * tables are shared by the tests of the class and only read, while xUnit gives every test its own
 * client and clock. What is for sale depends on that clock, so tests about dates set it before
 * they buy.
 */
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

    /// <summary>
    /// Asks the server at each reading, so a value from before a purchase has to be kept in a local
    /// to be compared.
    /// </summary>
    uint Gold => m_client.Ask(FUNCTIONS.LOAD).Get<RecvPlayerInfoNotify>(FUNCTIONS.PLAYER_INFO_NOTIFY).player_data.money;

    /// <summary>
    /// Loads the box anew at each reading; two readings around a draw show what the draw has added.
    /// </summary>
    PresentBox[] Presents => m_client.Ask(FUNCTIONS.GET_PRESENT_BOX_LIST)
        .Get<RecvPresentBoxDataListNotify>(FUNCTIONS.PRESENT_BOX_DATA_LIST_NOTIFY).present_data_list;

    [Fact]
    public void Every_pool_is_whole_and_keeps_its_promises()
    {
        var pools = new GachaPools(Tables.Cards, Tables.Equipment, Tables.Materials, Tables.Gifts, Tables.Items);
        // For each gacha the pool is built without a floor and with both of its minimum rarities.
        // A floor takes prizes away, so the shares of the rest have to be scaled up until they
        // make 100 again.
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
        // Take(10) keeps at most the first ten prizes of a draw, so that whatever follows them
        // does not count. That gives up to 20,000 prizes, and the fixed seed makes the result
        // repeatable.
        var ordinary = Enumerable.Range(0, 2000).SelectMany(_ => GachaRules.Draw(Tables, gacha, isChance: false, random).Take(10)).ToList();
        var told = new GachaPools(Tables.Cards, Tables.Equipment, Tables.Materials, Tables.Gifts, Tables.Items).PrizesOf(gacha);
        // Prizes are compared by type and rarity together, since a single prize would come too
        // seldom. A share of 50 percent scatters by about 0.35 points in 20,000 draws, so 0.8
        // points leave room for chance.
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
            // The counter runs from 1 to 9 and is back at 0 with the tenth draw, which is the sure
            // one; the twentieth shows that it starts over.
            Assert.Equal(run % 10, offered.Single(gacha => gacha.gacha_id == 1001).count);
            if (run % 10 != 0) continue;

            var card =
                Tables.Cards[answer.Get<RecvGachaResultListNotify>(
                    FUNCTIONS.GACHA_RESULT_LIST_NOTIFY).gacha_result_data.Single().detail_id];
            Assert.Equal(RARITY.RARE4, card.Rarity);
            // LOAD can send the notify for slayer details more than once, so the last one is read.
            var details = m_client.Ask(FUNCTIONS.LOAD)
                .Last<RecvCharaDetailListNotify>(FUNCTIONS.CHARA_DETAIL_LIST_NOTIFY).chara_detail_data;
            Assert.Contains(details.SelectMany(slayer => slayer.card_album_data), entry => entry.card_id == card.CardId);
        }
    }

    [Fact]
    public void A_limited_gacha_ends_and_its_bonuses_wait_in_the_present_box()
    {
        m_client.Give(REWARD_TYPE.ORB_PIECES, 0, 1000);
        // The limit is three draws. Each leaves one present whose message says おまけ, so three are
        // counted, and the refused fourth adds none.
        for (var run = 0; run < 3; run++) Draw(3001).Check();
        Assert.Equal(RESULT_CODE.ERROR_GACHA_LIMIT_OVER, Draw(3001).Result);
        Assert.Equal(3, Presents.Count(present => present.message.Contains("おまけ")));
    }

    [Fact]
    public void Items_without_room_wait_in_one_present_and_are_accepted_as_far_as_there_is_room()
    {
        const uint Item = 4101001;
        PresentBox Waiting() => Presents.Single(static present => present.detail_id == Item);
        RESULT_CODE Accept() =>
            m_client.Ask(FUNCTIONS.ACCEPT_PRESENT, new RecvAcceptPresent { present_id = Waiting().present_incid }).Result;

        // The stack holds 999, so 5 of the 1004 wait; 1 and 200 more join the same present, which
        // makes 206. With the stack full nothing can be accepted.
        foreach (var amount in (uint[])[1004, 1, 200]) m_client.Give(REWARD_TYPE.ITEM, Item, amount);
        Assert.Equal((206u, RESULT_CODE.ERROR_OVER_ITEM), (Waiting().amount, Accept()));
        // At 950 there is room for 49: the stack goes back to 999 and 206 - 49 = 157 stay in the
        // present. A part that fits is enough for SUCCESS.
        m_client.Change(static player => player.Items[TAB_TYPE.ITEM].Single(static item => item.item_id == Item).amount = 950);
        Assert.Equal((RESULT_CODE.SUCCESS, 157u), (Accept(), Waiting().amount));
        Assert.Equal(999u, m_client.Stored.Items[TAB_TYPE.ITEM].Single(static item => item.item_id == Item).amount);
    }

    [Theory]
    [InlineData(REWARD_TYPE.CRIMSON_POINT, 0u)]
    [InlineData(REWARD_TYPE.BILLING_POINT, 0u)]
    [InlineData(REWARD_TYPE.GIFT, 304001u)]
    public void A_great_number_is_kept_whole(REWARD_TYPE type, uint id)
    {
        uint Held()
        {
            var held = 0u;
            // Gifts lie in the EVENT tab and have no entry before the first one arrives, which
            // counts as 0.
            m_client.Change(player => held = type switch
            {
                REWARD_TYPE.CRIMSON_POINT => player.Profile.crimson_point,
                REWARD_TYPE.BILLING_POINT => player.Profile.billing_data.free_billing_point,
                _ => player.Items[TAB_TYPE.EVENT].Find(item => item.item_id == id)?.amount ?? 0,
            });
            return held;
        }
        var before = Held();
        // Two times 99,000 must add up to 198,000, so these kinds stop neither at the 999 of
        // ordinary items nor at what 16 bits can hold.
        for (var i = 0; i < 2; i++) m_client.Give(type, id, 99_000);
        Assert.Equal(before + 198_000, Held());
    }

    [Fact]
    public void A_box_from_the_stamp_card_widens_the_room_for_spirits()
    {
        ItemData box = null!;
        // Puts the player on card 11 with no day stamped, so that the next claim brings box
        // 4201011.
        m_client.Change(static player => player.LoginBonuses[1] = new(11, Day: 0));
        m_client.Ask(FUNCTIONS.GET_LOGIN_BONUS, new RecvGetLoginBonus { login_bonus_id = 1 }).Check();
        // The box is used by its item_uniqid, which exists only once the claim has put it into the
        // inventory.
        m_client.Change(player => box = player.Items[TAB_TYPE.ITEM].Single(item => item.item_id == 4201011));
        m_client.Ask(FUNCTIONS.USE_ITEM_BY_USER, new RecvUseItemByUser { item_uniqid = box.item_uniqid, use_num = 1 }).Check();
        // The box for cards holds 200 at first, as the next test shows, so this one adds 10.
        m_client.Change(static player => Assert.Equal(210u, player.Capacities[INVENTORY_TYPE.CARD]));
    }

    /// <summary>The drawn ones, not others in their place, and no more than the box holds.</summary>
    [Fact]
    public void Cards_beyond_the_box_wait_with_their_slayers_in_the_present_box()
    {
        // Fills the box to its 200 places, so that the cards of the draws have nowhere to go.
        m_client.Give(REWARD_TYPE.CARD, 19901011, 200);
        m_client.Give(REWARD_TYPE.BILLING_POINT, 0, 100);
        Draw(1002).Check();
        Player player = null!;
        m_client.Change(stored => player = stored);
        // Both are taken before the second draw: the count shows that no slayer joins by it, and
        // the ids tell its presents from older ones.
        var (slayers, presents) = (player.Characters.Count, Presents.Select(static present => present.present_incid).ToArray());
        // A draw can also bring things that are not cards, and those do not depend on the room in
        // this box.
        var drawn = Draw(1002).Check().Get<RecvGachaResultListNotify>(FUNCTIONS.GACHA_RESULT_LIST_NOTIFY).gacha_result_data
            .Where(prize => prize.reward_type == (byte)REWARD_TYPE.CARD).ToArray();
        m_client.Change(stored => player = stored);
        Assert.Equal((200, slayers), (player.Cards.Count, player.Characters.Count));
        var arrived = Presents.ExceptBy(presents, static present => present.present_incid).ToArray();
        var waiting = arrived.Where(present => present.reward_type == (byte)REWARD_TYPE.CARD);
        // Ids are sorted and compared as lists, so a card that was drawn twice has to wait twice.
        Assert.Equal(drawn.Select(prize => prize.detail_id).Order(), waiting.Select(present => present.detail_id).Order());
        Assert.All(Presents.Where(static present => present.limit_time == 0).Take(2),
            static present => Assert.Contains("おまけ", present.message));

        // Removing the filler cards makes room, so that every present of the draw can be accepted.
        m_client.Change(stored => stored.Cards.RemoveAll(card => card.card_id == 19901011));
        foreach (var present in arrived)
            m_client.Ask(FUNCTIONS.ACCEPT_PRESENT, new RecvAcceptPresent { present_id = present.present_incid }).Check();
        m_client.Change(stored => player = stored);
        // A slayer who was held back with the card has to join when it is accepted.
        Assert.All(drawn, prize =>
            Assert.Contains(player.Characters, slayer => slayer.chara_id == Tables.Cards[prize.detail_id].CharaId[0]));
    }

    [Fact]
    public void A_slayer_who_is_met_leaves_cards_in_support_alone()
    {
        const uint noemia = 10000006;
        m_client.Change(player =>
        {
            var holdings = new Holdings(player, Tables, 0);
            var lent = holdings.AddCard(10604011);
            // The card is put into the support deck before the slayer joins. Were she given the
            // same card, it would be in two places at once, so AddCharacter has to come up with
            // another.
            player.SupportDeck[0].card_uniqid = lent.card_uniqid;
            Assert.NotEqual(lent.card_uniqid, holdings.AddCharacter(noemia).card_uniqid);
        });
    }

    /// <summary>The client reckons with the sum that it is told.</summary>
    [Fact]
    public void What_a_minor_has_paid_counts_for_the_month()
    {
        uint Paid() => m_client.Ask(FUNCTIONS.GET_SHOP_LIST).Get<RecvBillingNotify>(FUNCTIONS.BILLING_NOTIFY).monthly_payment;
        // Noon UTC is 31 January in Japan too, so a day later it is February by either clock.
        m_client.Clock.Now = new(2027, 1, 31, 12, 0, 0, TimeSpan.Zero);
        m_client.Ask(FUNCTIONS.SHOP_BUY_BILLING, new RecvShopBuyBilling
        {
            shop_id = 1,
            shop_lineup_id = 1005,
            buy_amount = 1,
            receipt_data = new Receipt("order-1", "velda.orb.300").ToText(m_client.Seal),
        }).Check();
        Assert.Equal(4900u, Paid());
        // Only the month changes here, and the sum of 4900 has to fall back to 0 with it.
        m_client.Clock.Now += TimeSpan.FromDays(1);
        Assert.Equal(0u, Paid());
    }

    [Fact]
    public void Orbs_without_room_are_not_sold()
    {
        // This request comes before the payment, so a refusal here keeps the player from paying
        // for orbs that have no place.
        RESULT_CODE Ask() => m_client.Ask(FUNCTIONS.SHOP_BUY_BILLING_BEFORE,
            new RecvShopBuyBillingBefore { shop_id = 1, shop_lineup_id = 1006, buy_amount = 1, price = 10_000 }).Result;
        Assert.Equal(RESULT_CODE.SUCCESS, Ask());
        // Leaves room for 100 orbs at most, which is too little for this lineup.
        m_client.Change(player => player.Profile.billing_data.paid_billing_point = CMaxValue.ORB - 100);
        Assert.Equal(RESULT_CODE.ERROR_OVER_BILLING_POINT, Ask());
    }

    [Theory]
    [InlineData(7, 0, RESULT_CODE.SUCCESS)]
    [InlineData(8, 0, RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP)]
    [InlineData(8, 1, RESULT_CODE.SUCCESS)]
    public void A_pack_is_sold_on_its_days_and_delivered_on_any(int day, byte isResumed, RESULT_CODE result)
    {
        // Noon at nine hours ahead of UTC is the same date in both zones, so the row's day is not
        // in doubt.
        m_client.Clock.Now = new(2027, 3, day, 12, 0, 0, TimeSpan.FromHours(9));
        // On the 8th a new purchase is refused, but with is_resume set it goes through: one that
        // was begun on an open day can still be finished.
        var answer = m_client.Ask(FUNCTIONS.SHOP_BUY_BILLING_BEFORE,
            new RecvShopBuyBillingBefore { shop_id = 1, shop_lineup_id = 1007, buy_amount = 1, price = 1220, is_resume = isResumed });
        Assert.Equal(result, answer.Result);
    }

    [Theory]
    [InlineData(2, 2031, 100, RESULT_CODE.SUCCESS)]
    [InlineData(2, 2031, 101, RESULT_CODE.ERROR_SHOP_LIMIT_OVER)]
    [InlineData(2, 2013, 4, RESULT_CODE.ERROR_SHOP_LIMIT_OVER)]
    [InlineData(2, 2001, 10, RESULT_CODE.ERROR_OVER_ITEM)]
    [InlineData(10, 10001, 1, RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP)]
    [InlineData(2, 5001, 8, RESULT_CODE.ERROR_OVER_EQUIP_INVENTORY)]
    public void What_a_shop_refuses_costs_nothing(uint shop, uint lineup, uint amount, RESULT_CODE result)
    {
        // Enough gold for the purchases, so that a refusal comes from the limit, the room or the
        // period and not from a lack of money.
        m_client.Give(REWARD_TYPE.MONEY, 0, 200_000);
        // 990 pieces leave little room below the 999 of a full stack, which the row with
        // ERROR_OVER_ITEM needs.
        m_client.Give(REWARD_TYPE.ITEM, Drop, 990);
        var gold = Gold;
        Assert.Equal(result, Buy(shop, lineup, amount));
        // Checks both directions: gold has to fall when the purchase succeeds and must stay the
        // same when it is refused.
        Assert.Equal(result == RESULT_CODE.SUCCESS, Gold < gold);
    }

    [Theory]
    [InlineData(3, 2010, RESULT_CODE.SUCCESS)]
    [InlineData(3, 2011, RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP)]
    [InlineData(28, 2010, RESULT_CODE.ERROR_OUT_OF_PERIOD_SHOP)]
    public void Some_things_have_their_days(int day, uint lineup, RESULT_CODE result)
    {
        // Three o'clock UTC is noon in Japan, so the date is the same in both.
        m_client.Clock.Now = new(2027, 3, day, 3, 0, 0, TimeSpan.Zero);
        Assert.Equal(result, Buy(2, lineup, 1));
    }

    [Fact]
    public void A_monthly_sale_has_its_stock_each_month()
    {
        m_client.Give(REWARD_TYPE.MONEY, 0, 100_000);
        m_client.Clock.Now = new(2027, 3, 10, 3, 0, 0, TimeSpan.Zero);
        Assert.Equal((RESULT_CODE.SUCCESS, RESULT_CODE.ERROR_SHOP_LIMIT_OVER), (Buy(2, 2008, 3), Buy(2, 2008, 1)));
        // Three are allowed per month. AddMonths keeps the tenth and the hour, so it is the new
        // month that brings the stock back.
        m_client.Clock.Now = m_client.Clock.Now.AddMonths(1);
        Assert.Equal((RESULT_CODE.SUCCESS, RESULT_CODE.ERROR_SHOP_LIMIT_OVER), (Buy(2, 2008, 3), Buy(2, 2008, 1)));
    }

    /// <summary>In months that are long enough; otherwise on their last day.</summary>
    [Fact]
    public void A_birthday_parcel_is_sold_on_the_day_that_its_text_names()
    {
        foreach (var row in Tables.ShopLineups.FindAll(static row => row.LineupName.EndsWith("への祝いの包み")))
        {
            var offer = ShopOffers.All[row.ShopLineupId];
            var text = Tables.Gifts[offer.Goods[0].detail_id].ItemDetail;
            // March is used because it has 31 days, so every day of birth can occur; Assert.Single
            // then demands that the offer is open on exactly one.
            var days = Enumerable.Range(1, 31).Where(day => offer.IsOpen(new(2027, 3, day, 0, 0, 0, default)));
            // The signs for month and day enclose the number, because 三日 alone would also be found
            // in 十三日.
            Assert.Contains($"月{Written(Assert.Single(days))}日", text);
        }
        // February 2027 ends on the 28th, so a parcel whose day it lacks has to be on sale then.
        Assert.True(ShopOffers.All[2122].IsOpen(new(2027, 2, 28, 0, 0, 0, default)));
    }

    /// <summary>
    /// Writes a day from 1 to 31 in Japanese numerals. 21 gives 二十 for the tens and 一 for the rest;
    /// 10 gives only 十 and 30 only 三十, since a zero is not written.
    /// </summary>
    static string Written(int day)
    {
        const string digits = "一二三四五六七八九";
        var tens = day switch { < 10 => "", < 20 => "十", _ => $"{digits[day / 10 - 1]}十" };
        return day % 10 == 0 ? tens : tens + digits[day % 10 - 1];
    }

    /// <summary>She names what is limited before a sale, and a sale before what is new.</summary>
    [Fact]
    public void Each_month_has_days_for_the_shopkeepers_special_greetings()
    {
        var greetings = Enumerable.Range(1, 31).Select(day =>
        {
            var date = new DateTimeOffset(2027, 3, day, 0, 0, 0, default);
            // The or belongs to the pattern after is, so the date is checked for both shops.
            var offers = Tables.ShopLineups.FindAll(row =>
                row.ShopId is CShopId.SHOP or CShopId.SPECIAL_SHOP && ShopOffers.All[row.ShopLineupId].IsOpen(date));
            // The order of the cases is the order of precedence: a day with both a limited offer
            // and a sale counts as limited.
            return offers.Exists(row => row.TimeLimitFlag != 0) ? "limited" : offers.Exists(row => row.OnSale != 0) ? "sale"
                : offers.Exists(row => row.NewLineupFlag != 0) ? "new" : "normal";
        });
        // Within the month each of the three has to come first on at least one day; days with the
        // normal greeting are allowed but not required.
        Assert.Superset(new HashSet<string> { "limited", "sale", "new" }, greetings.ToHashSet());
    }
}
