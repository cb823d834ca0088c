/*
 * Bundles the text keys that a purchase needs and picks the bundle by the kind of entry.
 * ItemShopPurchaseDialog takes its title, question and success message from it, and Util the
 * reasons for refusing. It holds keys rather than finished texts, so callers turn them into words
 * with ToText when they show them.
 */
using static Velda.SystemTextKey;

namespace ItemShop;

/// <summary>What a shop says. The two exchanges have words of their own.</summary>
sealed record ShopTexts(
    SystemTextKey Title, SystemTextKey Confirm, SystemTextKey Success,
    SystemTextKey NotEnoughTitle, SystemTextKey NotEnough, SystemTextKey NoRoomTitle, SystemTextKey NoRoom)
{
    /// <summary>
    /// The arguments must follow the order of the record's parameters: all have the same type, so
    /// the compiler wouldn't notice two that are swapped.
    /// </summary>
    static readonly ShopTexts s_shop = new(
        ItemShop_Dialog_PurchaseSuccess_Title, ItemShop_Dialog_Confirm_Message, ItemShop_Dialog_PurchaseSuccess_Message,
        ItemShop_Dialog_NotEnoughPt_Title, ItemShop_Dialog_NotEnoughPt_Message,
        ItemShop_Dialog_NotEnoughCapacity_Title, ItemShop_Dialog_NotEnoughCapacity_Message);

    static readonly ShopTexts s_orbPieces = new(
        ItemShopOrbPieces_Dialog_ExchangeSuccess_Title, ItemShopOrbPieces_Dialog_Confirm_Message,
        ItemShopOrbPieces_Dialog_ExchangeSuccess_Message,
        ItemShopOrbPieces_Dialog_NotEnough_Title, ItemShopOrbPieces_Dialog_NotEnough_Message,
        ItemShopOrbPieces_Dialog_NotEnoughCapacity_Title, ItemShopOrbPieces_Dialog_NotEnoughCapacity_Message);

    static readonly ShopTexts s_phantomPoints = new(
        ItemShopPhantomPoint_Dialog_ExchangeSuccess_Title, ItemShopPhantomPoint_Dialog_Confirm_Message,
        ItemShopPhantomPoint_Dialog_ExchangeSuccess_Message,
        ItemShopPhantomPoint_Dialog_NotEnough_Title, ItemShopPhantomPoint_Dialog_NotEnough_Message,
        ItemShopPhantomPoint_Dialog_NotEnoughCapacity_Title, ItemShopPhantomPoint_Dialog_NotEnoughCapacity_Message);

    /// <summary>
    /// Whatever is neither exchange gets the words of the ordinary shop.
    /// </summary>
    public static ShopTexts Of(ShopLineupDataWithMst entry) =>
        entry.IsOrbPiecesExchange ? s_orbPieces : entry.IsPhantomPointExchange ? s_phantomPoints : s_shop;
}
