namespace Velda;

/// <summary>What holds for all rewards of a kind.</summary>
public static class RewardTypeExtensions
{
    const uint MostMoney = 999_999_999, MostOrbs = 999_999, MostOrbPieces = 99_999, MostOfAThing = 999;

    /// <summary>The largest that the boxes can become.</summary>
    const uint LargestCardBox = 300, LargestEquipBox = 150;

    public static bool IsMoney(this REWARD_TYPE type) => type is REWARD_TYPE.MONEY or REWARD_TYPE.BILLING_POINT
        or REWARD_TYPE.ORB_PIECES or REWARD_TYPE.CRIMSON_POINT or REWARD_TYPE.PHANTOM_POINT;

    /// <summary>There is more to say about it than its amount.</summary>
    public static bool HasDetail(this REWARD_TYPE type) => !type.IsMoney();

    /// <summary>What finds no room with the player waits in the present box.</summary>
    public static bool NeedsRoom(this REWARD_TYPE type) =>
        type is REWARD_TYPE.CARD or REWARD_TYPE.EQUIP or REWARD_TYPE.MATERIAL or REWARD_TYPE.ITEM or REWARD_TYPE.GIFT;

    /// <summary>How many the player may hold.</summary>
    public static uint InventoryLimit(this REWARD_TYPE type) => type switch
    {
        REWARD_TYPE.MONEY => MostMoney,
        REWARD_TYPE.BILLING_POINT => MostOrbs,
        REWARD_TYPE.ORB_PIECES => MostOrbPieces,
        REWARD_TYPE.CHARACTER => (uint)CharaMstTable.Instance.Count,
        REWARD_TYPE.CARD => MngInventoryData.MaxCardCount,
        REWARD_TYPE.EQUIP => MngInventoryData.MaxEquipCount,
        REWARD_TYPE.MATERIAL or REWARD_TYPE.ITEM or REWARD_TYPE.GIFT or REWARD_TYPE.COLLECTION => MostOfAThing,
        REWARD_TYPE.RECIPE => (uint)RecipeMstTable.Instance.Count,
        REWARD_TYPE.ICON => (uint)PlayerIconMstTable.Instance.Count,
        REWARD_TYPE.TITLE => (uint)PlayerTitleMstTable.Instance.Count,
        _ => 0,
    };

    /// <summary>The same once the player has bought all room that there is.</summary>
    public static uint InventoryMaxLimit(this REWARD_TYPE type) => type switch
    {
        REWARD_TYPE.CARD => LargestCardBox,
        REWARD_TYPE.EQUIP => LargestEquipBox,
        _ => type.InventoryLimit(),
    };
}
