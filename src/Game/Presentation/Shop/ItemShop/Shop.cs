namespace ItemShop;

/// <summary>The counters that the player can step up to.</summary>
public enum Shop
{
    PurchaseByMoney = 0,
    PurchaseByOrb = 1,
    PurchaseByOrbPieces = 2,
    PurchaseByPhantomPoint = 3,
    PurchaseSpecial = 4,
    Sell = 5,
    PurchaseRaceBuff = 6,
}

public enum ShopType
{
    Purchase = 0,
    Sell = 1,
}

/// <summary>Which of the server's line-ups a counter offers. Counters may share a shop and differ by the currency.</summary>
public sealed record ShopData(ShopType ShopType, uint ShopId, CONSUMPTION_TYPE ConsumptionType);

public static class ShopDataDictionary
{
    static readonly Dictionary<Shop, ShopData> s_shops = new()
    {
        [Shop.PurchaseByMoney] = new(ShopType.Purchase, CShopId.SHOP, CONSUMPTION_TYPE.MONEY),
        [Shop.PurchaseByOrb] = new(ShopType.Purchase, CShopId.SHOP, CONSUMPTION_TYPE.BILLING_POINT),
        [Shop.PurchaseByOrbPieces] = new(ShopType.Purchase, CShopId.TRADE_ORB_PIECES, CONSUMPTION_TYPE.ORB_PIECES),
        [Shop.PurchaseByPhantomPoint] = new(ShopType.Purchase, CShopId.PHANTOM_POINT_SHOP, CONSUMPTION_TYPE.PHANTOM_POINT),
        [Shop.PurchaseSpecial] = new(ShopType.Purchase, CShopId.SPECIAL_SHOP, CONSUMPTION_TYPE.MONEY),
        [Shop.Sell] = new(ShopType.Sell, 0, CONSUMPTION_TYPE.NONE),
    };

    /// <summary>Null for what is bought before a race: that has no screen here.</summary>
    public static ShopData? Get(Shop shop) => s_shops.GetValueOrDefault(shop);
}
