/*
 * Numbers the shops and sizes what a purchase adds, as plain constants. The shop ids are a
 * different series from the line-up ids that key ShopOffers.All.
 */
namespace Velda;

/// <summary>The shops, by what they sell.</summary>
public static class CShopId
{
    public const uint SHOP_BILLING = 1;
    public const uint SHOP = 2;
    public const uint RECOVER_STAMINA = 3;
    public const uint ADD_INVENTORY_CARD = 4;
    public const uint ADD_INVENTORY_EQUIP = 5;
    public const uint TRADE_ORB_PIECES = 6;
    public const uint CONTINUE_RACE = 7;
    public const uint EXPEDITION = 8;
    public const uint TOUCH_SKINSHIP = 9;
    public const uint SPECIAL_SHOP = 10;
    public const uint PHANTOM_POINT_SHOP = 11;
    public const uint BUFF_ITEM_SHOP = 12;
}

/// <summary>What one purchase adds.</summary>
public static class CShopParameter
{
    /// <summary>
    /// Thirty card steps make up CMaxValue.ADD_CARD_INVENTORY_MAX (300) and fifteen equipment steps
    /// ADD_EQUIP_INVENTORY_MAX (150), both without remainder.
    /// </summary>
    public const uint ADD_INVENTORY_CARD = 10, ADD_INVENTORY_EQUIP = 10, ADD_TOWER_COUNT = 3;
}
