namespace Velda.Server;

/// <summary>What each player can buy now, and what orbs cost.</summary>
static class ShopRules
{
    /// <summary>The one with a period has more for the same price.</summary>
    static readonly Dictionary<string, OrbPack> s_orbs = new()
    {
        ["velda.orb.005"] = new(120, 5, 0),
        ["velda.orb.030"] = new(610, 30, 2),
        ["velda.orb.065"] = new(1220, 65, 10),
        ["velda.orb.100"] = new(1220, 65, 35) { Days = (1, 7) },
        ["velda.orb.140"] = new(2440, 140, 30),
        ["velda.orb.300"] = new(4900, 300, 80),
        ["velda.orb.700"] = new(10000, 700, 250),
    };

    public static IReadOnlyCollection<string> Products => s_orbs.Keys;
    public static OrbPack PackOf(string product) => s_orbs[product];
    public static Offer OfferOf(uint lineup) => ShopOffers.All[lineup];

    /// <summary>What a minor may spend is counted by the month, and so is what is sold on some of its days.</summary>
    public static void BeginMonth(Player player, DateTimeOffset now)
    {
        var month = (uint)(now.Year * 12 + now.Month);
        if (player.PaymentMonth == month) return;
        (player.PaymentMonth, player.MonthlyPayment) = (month, 0);
        foreach (var lineup in player.Purchases.Keys)
            if (ShopOffers.All.GetValueOrDefault(lineup)?.Days != null) player.Purchases.Remove(lineup);
    }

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

    public static ShopLineupData[] OrbLineups(GameTables tables, DateTimeOffset now) =>
    [
        .. from row in tables.PaidLineups
           let pack = PackOf(row.ProductId)
           where pack.IsOpen(now)
           select new ShopLineupData
           {
               shop_lineup_id = row.ShopLineupId, consumption_type = (int)CONSUMPTION_TYPE.REAL, price = pack.Price,
               shop_reward_data = pack.Goods, end_date = pack.EndOf(now),
           },
    ];
}

/// <summary>Orbs that are sold for money.</summary>
/// <param name="Price">In yen.</param>
/// <param name="Free">They come on top, and count as free ones.</param>
sealed record OrbPack(uint Price, uint Paid, uint Free)
    : Offer(new ShopRewardData((byte)REWARD_TYPE.BILLING_POINT, 0, Paid + Free));
