/*
 * Maps each currency to its name, unit, owned amount and shop icon through separate switches. A
 * currency missing from a switch yields an empty text or zero instead of an error, so a new one
 * has to be added to each switch that should know it.
 */
using static Velda.AtlasConst.CommonUI;

namespace Velda;

/// <summary>How the currencies are named, counted and marked.</summary>
public static class ConsumptionTypeExtensions
{
    public static string ToName(this CONSUMPTION_TYPE type) => type switch
    {
        CONSUMPTION_TYPE.MONEY => SystemTextKey.Common_Money.ToText(),
        CONSUMPTION_TYPE.BILLING_POINT => SystemTextKey.Common_BillingPoint.ToText(),
        CONSUMPTION_TYPE.ORB_PIECES => SystemTextKey.Common_OrbPieces.ToText(),
        CONSUMPTION_TYPE.CRIMSON_POINT => SystemTextKey.Common_CrimsonPoint.ToText(),
        CONSUMPTION_TYPE.PHANTOM_POINT => "ファントムポイント",
        _ => "",
    };

    /// <summary>
    /// The counting text is given an empty number, which leaves the unit alone. Crimson and phantom
    /// points have no unit here.
    /// </summary>
    public static string ToUnit(this CONSUMPTION_TYPE type) => type switch
    {
        CONSUMPTION_TYPE.MONEY => SystemTextKey.Common_MoneyNum.ToText(""),
        CONSUMPTION_TYPE.BILLING_POINT or CONSUMPTION_TYPE.ORB_PIECES => SystemTextKey.Common_ItemNum.ToText(""),
        _ => "",
    };

    /// <summary>
    /// Billing points come from a total of their own, the others from fields of the player data.
    /// Zero can also mean that the type is not listed.
    /// </summary>
    public static uint GetOwnAmount(this CONSUMPTION_TYPE type) => type switch
    {
        CONSUMPTION_TYPE.MONEY => MngUserData.GetPlayerData.money,
        CONSUMPTION_TYPE.BILLING_POINT => MngUserData.GetPlayerTotalBillingPoint,
        CONSUMPTION_TYPE.ORB_PIECES => MngUserData.GetPlayerData.orb_pieces,
        CONSUMPTION_TYPE.CRIMSON_POINT => MngUserData.GetPlayerData.crimson_point,
        CONSUMPTION_TYPE.PHANTOM_POINT => MngUserData.GetPlayerData.phantom_point,
        _ => 0,
    };

    public static void SetShopIcon(this SpriteWidget sprite, CONSUMPTION_TYPE type) =>
        sprite.SetAtlasSprite(type.ToShopIconAtlasName(), type.ToShopIconSpriteName(), snap: false, null);

    /// <summary>
    /// The type is ignored, since the icons share one atlas; an icon from another atlas would need
    /// a switch here.
    /// </summary>
    public static string ToShopIconAtlasName(this CONSUMPTION_TYPE _) => ATLAS_NAME;

    public static string ToShopIconSpriteName(this CONSUMPTION_TYPE type) => type switch
    {
        CONSUMPTION_TYPE.MONEY => shop_icon_gold,
        CONSUMPTION_TYPE.BILLING_POINT => shop_icon_orb,
        CONSUMPTION_TYPE.ORB_PIECES => shop_icon_orb_fragment,
        CONSUMPTION_TYPE.CRIMSON_POINT => result_icon_crimson_point,
        CONSUMPTION_TYPE.PHANTOM_POINT => shop_icon_phantom_point,
        _ => "",
    };
}
