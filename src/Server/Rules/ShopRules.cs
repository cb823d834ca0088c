namespace Velda.Server;

/// <summary>What the shops sell. Names, currencies and prices of things stand in the tables; here is what a line-up brings.</summary>
static class ShopRules
{
    static readonly Dictionary<uint, (REWARD_TYPE Type, uint Id, uint Amount)> s_goods = new()
    {
        [2001] = (REWARD_TYPE.ITEM, 4201001, 1),
        [2002] = (REWARD_TYPE.ITEM, 4301001, 1),
        [2003] = (REWARD_TYPE.ITEM, 4301002, 1),
        [2004] = (REWARD_TYPE.ITEM, 4101001, 1),
        [2005] = (REWARD_TYPE.ITEM, 4101003, 1),
        [2006] = (REWARD_TYPE.ITEM, 4201002, 1),
        [2007] = (REWARD_TYPE.GIFT, 302003, 1),
        [6001] = (REWARD_TYPE.ITEM, 4404001, 1),
        [6002] = (REWARD_TYPE.CARD, 19903011, 1),
        [6003] = (REWARD_TYPE.MATERIAL, 203003, 1),
        [10001] = (REWARD_TYPE.ITEM, 4404004, 1),
        [10002] = (REWARD_TYPE.MATERIAL, 201004, 1),
        [10003] = (REWARD_TYPE.MATERIAL, 201007, 1),
        [10004] = (REWARD_TYPE.MATERIAL, 201008, 1),
        [10005] = (REWARD_TYPE.ITEM, 4404003, 1),
        [10006] = (REWARD_TYPE.MATERIAL, 201012, 1),
        [11001] = (REWARD_TYPE.MATERIAL, 201012, 1),
        [11002] = (REWARD_TYPE.MATERIAL, 203003, 1),
        [12001] = (REWARD_TYPE.ITEM, 4405001, 1),
        [12002] = (REWARD_TYPE.ITEM, 4405002, 1),
        [12003] = (REWARD_TYPE.ITEM, 4405003, 1),
        [12004] = (REWARD_TYPE.ITEM, 4405004, 1),
    };

    /// <summary>Prices in yen. Orbs that come on top count as free ones.</summary>
    static readonly Dictionary<string, (uint Price, uint Paid, uint Free)> s_orbs = new()
    {
        ["velda.orb.005"] = (120, 5, 0),
        ["velda.orb.030"] = (610, 30, 2),
        ["velda.orb.065"] = (1220, 65, 10),
        ["velda.orb.140"] = (2440, 140, 30),
        ["velda.orb.300"] = (4900, 300, 80),
        ["velda.orb.700"] = (10000, 700, 250),
    };

    public static IReadOnlyCollection<string> Products => s_orbs.Keys;
    public static uint PriceOf(string product) => s_orbs[product].Price;
    public static (uint Paid, uint Free) OrbsOf(string product) => (s_orbs[product].Paid, s_orbs[product].Free);
    public static (REWARD_TYPE Type, uint Id, uint Amount) GoodsOf(uint lineup) => s_goods[lineup];

    public static ShopLineupData[] Lineups(GameTables tables, uint shop) =>
        [.. tables.ShopLineups.Where(row => row.ShopId == shop).Select(row =>
    {
        var (type, id, amount) = GoodsOf(row.ShopLineupId);
        return Lineup(row.ShopLineupId, row.ConsumptionType, row.Price, new ShopRewardData((byte)type, id, amount));
    })];

    public static ShopLineupData[] OrbLineups(GameTables tables) => [.. tables.PaidLineups.Select(row =>
    {
        var (price, paid, free) = s_orbs[row.ProductId];
        return Lineup(row.ShopLineupId, CONSUMPTION_TYPE.REAL, price, new ShopRewardData((byte)REWARD_TYPE.BILLING_POINT, 0, paid + free));
    })];

    static ShopLineupData Lineup(uint id, CONSUMPTION_TYPE type, uint price, ShopRewardData goods) =>
        new() { shop_lineup_id = id, consumption_type = (int)type, price = price, shop_reward_data = [goods] };
}
