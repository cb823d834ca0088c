/*
 * Checks how many times an offer can be bought, which offers a shop shows and in what order, and
 * whether the purse covers several race tickets at once. Each test puts player, inventory or shop
 * data into the static managers first, since the shop code reads its state from there. Offers are
 * built by Offer, priced in money.
 */
using Common;
using Fibra;
using ItemShop;
using Xunit;

namespace Velda.Game.Tests;

public class ItemShopTests : StoreTest
{
    const uint Drop = 4201001;

    /// <summary>
    /// A null stock means unlimited and leaves the limit flag at 0; a stock of 0 sets the flag and
    /// so means sold out.
    /// </summary>
    static ShopLineupData Offer(uint id, uint price = 100, uint amount = 1, uint? stock = null, uint item = Drop) => new()
    {
        shop_lineup_id = id,
        consumption_type = (int)CONSUMPTION_TYPE.MONEY,
        price = price,
        shop_reward_data = [new((byte)REWARD_TYPE.ITEM, item, amount)],
        shop_limit_f = stock == null ? 0u : 1,
        shop_limit = stock ?? 0,
    };

    /// <summary>
    /// At a price of 100, 250 gold pays for 2. Beside 990 held there is room for three bundles of
    /// 3, beside 998 for none, as a bundle must fit whole. Ample gold and room still end at 100,
    /// and lineup 4001 ends at 2.
    /// </summary>
    [Theory]
    [InlineData(2001, 1_000_000, 0, 1, null, 100)]
    [InlineData(2001, 250, 0, 1, null, 2)]
    [InlineData(2001, 1_000_000, 0, 1, 7u, 7)]
    [InlineData(2001, 1_000_000, 990, 3, null, 3)]
    [InlineData(2001, 1_000_000, 998, 3, null, 0)]
    [InlineData(4001, 1_000_000, 0, 1, null, 2)]
    public void TheSmallestOfStockRoomAndPurseIsTheLimit(uint lineup, uint gold, uint held, uint amount, uint? stock, int limit)
    {
        MngUserData.SetPlayerData(new PlayerData { money = gold });
        MngInventoryData.SetItemData([new ItemData { item_id = Drop, amount = held }]);
        MngInventoryData.SetInventoryData([new((int)INVENTORY_TYPE.CARD, 280)]);
        Assert.Equal(limit, Util.GetPurchaseLimit(new(Offer(lineup, amount: amount, stock: stock)), considersWallet: true));
    }

    [Fact]
    public void ALineupIsFilteredAndOrdered()
    {
        LoadTable("ShopLineup", "shop_lineup_id,shop_id,disp_rank,on_sale,time_limit_flag,hides_sold_out_flag,open_q3id_status",
            "1,2,10,0,0,0,0", "2,2,20,0,0,0,0", "3,2,1,1,0,0,0", "4,2,1,0,1,0,0", "5,2,99,1,1,0,0", "6,2,99,0,0,1,0", "7,2,99,0,0,0,3");
        MngShopData.SetShopData([new(2, [Offer(1), Offer(2), Offer(3), Offer(4), Offer(5, stock: 0), Offer(6, stock: 0), Offer(7)])]);
        // Offer 6 is sold out and hides itself, and 7 asks for status 3 while 2 is given. The
        // time-limited 4 leads, then 3 on sale, then 2 and 1 by falling rank. Being sold out puts
        // 5 last in spite of its flags and rank.
        Assert.Equal([4u, 3, 2, 1, 5], Lineup(Shop.PurchaseByMoney));
        Assert.Empty(Lineup(Shop.PurchaseByOrb));
        Assert.False(Util.IsOnSale(2, CONSUMPTION_TYPE.BILLING_POINT));

        static IEnumerable<uint> Lineup(Shop shop) =>
            ItemShopPurchase.LineupOf(ShopDataDictionary.Get(shop)!, status: 2).Select(static entry => entry.LineupId);
    }

    [Theory]
    [InlineData(599, false)]
    [InlineData(600, true)]
    public void TicketsForARaceArePaidTogether(uint gold, bool isEnough)
    {
        MngUserData.SetPlayerData(new PlayerData { money = gold });
        MngShopData.SetShopData([new(12, [Offer(12001, 300, item: 4405001), Offer(12002, 300, item: 4405002)])]);
        UseItemData[] tickets = [new() { use_item_id = 4405001 }, new() { use_item_id = 4405002 }];
        // The result names the currencies that fall short, so empty means enough. With 599 either
        // ticket could be paid alone, but not both at 300.
        Assert.Equal(isEnough ? [] : [CONSUMPTION_TYPE.MONEY], Util.CheckCanPurchaseRaceBuffItem(tickets));
    }
}
