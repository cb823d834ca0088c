namespace Velda.Server;

/// <summary>What the shops sell. Names, currencies and prices of things stand in the tables; here is what a line-up brings.</summary>
static class ShopRules
{
    static readonly Dictionary<uint, Offer> s_offers = new()
    {
        [2001] = new(Item(4201001)),
        [2002] = new(Item(4301001)),
        [2003] = new(Item(4301002)),
        [2004] = new(Item(4101001)),
        [2005] = new(Item(4101003)),
        [2006] = new(Item(4201002)),
        [2007] = new(Gift(302003)),
        [2008] = new(Item(4201001, 5)) { Stock = 3 },
        [2009] = new(Item(4301001, 2), Item(4301002, 2), Item(4101001)),
        [2010] = new(Gift(302009)) { Days = (1, 15) },
        [2011] = new(Gift(302010)) { Days = (16, 31) },
        [2012] = new(Item(4404001), Item(4201002), Gift(301007)) { Stock = 1 },
        [2013] = new(Item(4404007)) { Stock = 3 },
        [2021] = new(Item(4101006)),
        [2022] = new(Item(4101007)),
        [2023] = new(Item(4101004)),
        [2024] = new(Item(4101005)),
        // These two widen a box at once. The client shows nothing without goods.
        [4001] = new(Item(4201011)),
        [5001] = new(Item(4201012)),
        [6001] = new(Item(4404001)),
        [6002] = new(new ShopRewardData((byte)REWARD_TYPE.CARD, 19903011, 1)),
        [6003] = new(Material(203003)),
        [6101] = new(new ShopRewardData((byte)REWARD_TYPE.CARD, 10604011, 1)) { Stock = 5 },
        [6111] = new(Material(202011)),
        [6112] = new(Material(202012)),
        [6113] = new(Material(202013)),
        [6121] = new(Material(202021)),
        [6122] = new(Material(202022)),
        [6123] = new(Material(202023)),
        [6131] = new(Material(202031)),
        [6132] = new(Material(202032)),
        [6133] = new(Material(202033)),
        [6141] = new(Material(202041)),
        [6142] = new(Material(202042)),
        [6143] = new(Material(202043)),
        [6151] = new(Material(202051)),
        [6152] = new(Material(202052)),
        [6153] = new(Material(202053)),
        [10001] = new(Item(4404004)),
        [10002] = new(Material(201004)),
        [10003] = new(Material(201007)),
        [10004] = new(Material(201008)),
        [10005] = new(Item(4404003)) { Stock = 1 },
        [10006] = new(Material(201012)),
        [11001] = new(Material(201012)),
        [11002] = new(Material(203003)),
        [12001] = new(Item(4405001)),
        [12002] = new(Item(4405002)),
        [12003] = new(Item(4405003)),
        [12004] = new(Item(4405004)),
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
    public static Offer OfferOf(uint lineup) => s_offers[lineup];

    public static uint StockLeft(uint lineup, Player player) =>
        (uint)Math.Max((long)OfferOf(lineup).Stock - player.Purchases.GetValueOrDefault(lineup), 0);

    public static ShopLineupData[] Lineups(GameTables tables, uint shop, Player player, DateTimeOffset now) =>
    [
        .. from row in tables.ShopLineups
           let offer = OfferOf(row.ShopLineupId)
           where row.ShopId == shop && offer.IsOpen(now)
           select new ShopLineupData
           {
               shop_lineup_id = row.ShopLineupId, consumption_type = (int)row.ConsumptionType, price = row.Price,
               shop_reward_data = offer.Goods, end_date = offer.EndOf(now),
               shop_limit_f = offer.Stock, shop_limit = StockLeft(row.ShopLineupId, player),
           },
    ];

    public static ShopLineupData[] OrbLineups(GameTables tables) => [.. tables.PaidLineups.Select(row =>
    {
        var (price, paid, free) = s_orbs[row.ProductId];
        return new ShopLineupData
        {
            shop_lineup_id = row.ShopLineupId, consumption_type = (int)CONSUMPTION_TYPE.REAL, price = price,
            shop_reward_data = [new((byte)REWARD_TYPE.BILLING_POINT, 0, paid + free)],
        };
    })];

    static ShopRewardData Item(uint id, uint amount = 1) => new((byte)REWARD_TYPE.ITEM, id, amount);

    static ShopRewardData Gift(uint id) => new((byte)REWARD_TYPE.GIFT, id, 1);

    static ShopRewardData Material(uint id) => new((byte)REWARD_TYPE.MATERIAL, id, 1);
}

/// <summary>What a line-up brings, and for how long it can be had.</summary>
sealed record Offer(params ShopRewardData[] Goods)
{
    /// <summary>How often each player may buy it; 0 for no end.</summary>
    public uint Stock { get; init; }

    /// <summary>The days of each month on which it is sold; none for always.</summary>
    public (int First, int Last)? Days { get; init; }

    public bool IsOpen(DateTimeOffset now) => Days is not var (first, last) || now.Day >= first && now.Day <= last;

    /// <summary>The last second of its present period; 0 when it has none.</summary>
    public uint EndOf(DateTimeOffset now)
    {
        if (Days is not var (_, last)) return 0;
        var day = Math.Min(last, DateTime.DaysInMonth(now.Year, now.Month));
        return (uint)new DateTimeOffset(now.Year, now.Month, day, 23, 59, 59, now.Offset).ToUnixTimeSeconds();
    }
}
