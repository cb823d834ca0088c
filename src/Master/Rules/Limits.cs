/*
 * Fixes the bounds of play as compile-time constants: the starting state, the ceilings, and the
 * size of one request. Nothing is enforced here; the code that reads a number has to apply it, and
 * an assembly that uses one must be rebuilt when it changes.
 */
namespace Velda;

/// <summary>What a new player begins with.</summary>
public static class CInitValue
{
    public const int USER_CODE = 8, SERIAL_CODE = 16;
    public const int CHARA = 10000001;
    public const int MONEY = 0;
    public const int LEVEL = 1;
    /// <summary>
    /// Lies between the 90 and 110 of CMindScaleInterval, so a new mind is in neither shadow nor
    /// light.
    /// </summary>
    public const int MIND_SCALE = 100;
    public const int ITEM_INVENTORY_MAX = 500, MATERIAL_INVENTORY_MAX = 500;
    public const int CARD_INVENTORY_MAX = 200, EQUIP_INVENTORY_MAX = 80;
    public const int CHARA_FRIENDSHIP_LEVEL = 3;
    public const int GACHA_DEFAULT_LOT = 100;
}

/// <summary>The most that there can be of each thing.</summary>
public static class CMaxValue
{
    public const int PROTOCOL_SEQ_ID = 1000;
    public const int NAME_MAX = 10, NICKNAME_MAX = 8, COMMENT_MAX = 20;
    public const int MONEY = 999_999_999, ORB = 999_999, ORB_PIECES = 99_999;
    public const int CRIMSON_POINT = 9_999_999, FRIEND_POINT = 9_999_999;
    public const int TOWER_COUNT_MAX = 3;
    public const int ITEM_MAX = 999, MATERIAL_MAX = 999;
    public const int ADD_CARD_INVENTORY_MAX = 300, ADD_EQUIP_INVENTORY_MAX = 150;
    public const int IN_TEAM_CHARA_MAX = 3, CHARA_TEAM_MAX = 5;
    /// <summary>
    /// SupportDeckRules derives its place weights from SUPPORT_CARD_MAX, three of their own and the
    /// rest alike, so it must not fall below 3. Its shares cover 0 to 10 matching cards; a larger
    /// deck needs more of them.
    /// </summary>
    public const int SUPPORT_CARD_MAX = 10, EQUIP_DECK_MAX = 3;
    public const int EXPEDITION_MAX = 5;
    public const int MIND_SCALE_MAX = 200;
    public const int CHALLENGE_COUNT_MAX = 999_999_999;
    public const int NPC_EPISODE_COUNT = 2;
    public const int SPIRIT_BURST_MAX = 10_000;
    public const int RARITY_MAX = 4;
}

/// <summary>How many things one request may name.</summary>
public static class CProtocolSendLimit
{
    public const int CARD_SELL = 10, CARD_COMBINE_MATERIALS = 10;
    public const int EQUIP_MAKE_MATERIAL = 5, EQUIP_MAKE_MATERIAL_QUANTITY = 99;
    public const int EQUIP_COMBINE_MATERIAL = 5, EQUIP_SELL = 10;
}
