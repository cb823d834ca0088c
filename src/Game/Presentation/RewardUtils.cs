/*
 * Answers questions about a reward by switching on its kind; the detail id is a row id in the
 * table of that kind, so it means nothing without the kind. Names and rarities come from master
 * tables, owned amounts from the player's data. The overloads that take RewardData only unpack it
 * and forward. A missing row is no error: it ends in no rarity, the unknown name or a plain false.
 */
namespace Velda;

/// <summary>What a reward is called, how rare it is, and how much of it the player has.</summary>
public static class RewardUtils
{
    /// <summary>
    /// Stands for a kind without a name as well as for an id without a row. REWARD_TYPE.NONE gives
    /// an empty text instead.
    /// </summary>
    public const string UnknownName = "unknown";

    /// <summary>The owned amount of what isn't counted.</summary>
    const int NotCounted = -1;

    /// <summary>
    /// NONE has three causes: no reward, a kind that has no rarity, such as money, and an id that
    /// its table doesn't know.
    /// </summary>
    public static RARITY GetRarity(RewardData? rewardData)
    {
        if (rewardData == null) return RARITY.NONE;
        var id = rewardData.detail_id;
        return (REWARD_TYPE)rewardData.reward_type switch
        {
            REWARD_TYPE.CARD => CardMstTable.FindRow(id)?.Rarity,
            REWARD_TYPE.EQUIP => EquipMstTable.FindRow(id)?.Rarity,
            REWARD_TYPE.MATERIAL => MaterialMstTable.FindRow(id)?.Rarity,
            REWARD_TYPE.ITEM => ItemMstTable.FindRow(id)?.Rarity,
            REWARD_TYPE.RECIPE => RecipeMstTable.FindRow(id)?.Rarity,
            REWARD_TYPE.GIFT => GiftMstTable.FindRow(id)?.Rarity,
            _ => null,
        } ?? RARITY.NONE;
    }

    /// <param name="isSupplement">Says of materials, recipes and gifts what they are.</param>
    public static string GetRewardName(REWARD_TYPE rewardType, uint detailId, bool isSupplement) => rewardType switch
    {
        REWARD_TYPE.NONE => "",
        REWARD_TYPE.MONEY => SystemTextKey.Common_Money.ToText(),
        REWARD_TYPE.BILLING_POINT => SystemTextKey.Common_BillingPoint.ToText(),
        REWARD_TYPE.ORB_PIECES => SystemTextKey.Common_OrbPieces.ToText(),
        REWARD_TYPE.CHARACTER => CharaMstTable.FindRow(detailId)?.CharaName,
        REWARD_TYPE.CARD => CardMstTable.FindRow(detailId)?.CardName,
        REWARD_TYPE.EQUIP => EquipMstTable.FindRow(detailId)?.EquipName,
        REWARD_TYPE.MATERIAL => GetMaterialName(MaterialMstTable.FindRow(detailId), isSupplement),
        REWARD_TYPE.ITEM => ItemMstTable.FindRow(detailId)?.ItemName,
        REWARD_TYPE.RECIPE =>
            Supplement(RecipeMstTable.FindRow(detailId)?.RecipeName, isSupplement, SystemTextKey.Reward_Supplement_Recipe),
        REWARD_TYPE.VOICE => VoiceMstTable.FindRow(detailId)?.VoiceTitle,
        REWARD_TYPE.GIFT => Supplement(GiftMstTable.FindRow(detailId)?.ItemName, isSupplement, SystemTextKey.Reward_Supplement_Gift),
        REWARD_TYPE.COLLECTION => CollectionMstTable.FindRow(detailId)?.CollectionName,
        REWARD_TYPE.ICON => PlayerIconMstTable.FindRow(detailId)?.TitleName,
        REWARD_TYPE.TITLE => PlayerTitleMstTable.FindRow(detailId)?.TitleName,
        REWARD_TYPE.PROOF => ProofMstTable.FindRow(detailId)?.ProofName,
        _ => null,
    } ?? UnknownName;

    /// <summary>
    /// Only materials of the type EQUIP get the supplement; others keep their bare name even when
    /// it is asked for.
    /// </summary>
    static string? GetMaterialName(MaterialMst? row, bool isSupplement) =>
        Supplement(row?.MaterialName, isSupplement && row?.MaterialType == MATERIAL_TYPE.EQUIP, SystemTextKey.Reward_Supplement_Material);

    /// <summary>
    /// A missing name must pass through as null, or the supplement would wrap it into a text and
    /// the caller's fallback to UnknownName would not take hold.
    /// </summary>
    static string? Supplement(string? name, bool isSupplement, SystemTextKey key) => name != null && isSupplement ? key.ToText(name) : name;

    public static string GetRewardNameAmount(RewardData rewardData) =>
        GetRewardNameAmount((REWARD_TYPE)rewardData.reward_type, rewardData.detail_id, rewardData.amount);

    /// <summary>
    /// Money puts the number before its name, all others after it: 1500 becomes "1,500" and the
    /// name, or the name and "×1,500". The separators follow the current culture.
    /// </summary>
    public static string GetRewardNameAmount(REWARD_TYPE rewardType, uint detailId, uint amount)
    {
        var name = GetRewardName(rewardType, detailId, isSupplement: false);
        return rewardType == REWARD_TYPE.MONEY ? $"{amount:N0}{name}" : $"{name}×{amount:N0}";
    }

    /// <summary>
    /// No reward counts as 0 owned, not as NotCounted.
    /// </summary>
    public static int GetOwnsAmount(RewardData? rewardData) =>
        rewardData == null ? 0 : GetOwnsAmount((REWARD_TYPE)rewardData.reward_type, rewardData.detail_id);

    /// <summary>
    /// Cards, equipment and recipes are counted by their entries in the player's lists, while items
    /// and gifts carry an amount in one entry. Characters and collections give only 0 or 1. Icons
    /// and titles give -1, so a caller must test for it before it shows or adds the result. Kinds
    /// not named here give 0.
    /// </summary>
    public static int GetOwnsAmount(REWARD_TYPE rewardType, uint detailId) => rewardType switch
    {
        REWARD_TYPE.MONEY => (int)MngUserData.GetPlayerData.money,
        REWARD_TYPE.BILLING_POINT => (int)MngUserData.GetPlayerTotalBillingPoint,
        REWARD_TYPE.ORB_PIECES => (int)MngUserData.GetPlayerData.orb_pieces,
        REWARD_TYPE.CHARACTER => MngCharaData.GetCharaReleaseFlag(detailId) == IS_RELEASE_FLAG.CLOSE ? 0 : 1,
        REWARD_TYPE.CARD => MngCardData.List.Count(card => card.CardId == detailId),
        REWARD_TYPE.EQUIP => MngEquipData.List.Count(equip => equip.EquipId == detailId),
        REWARD_TYPE.MATERIAL => (int)(MngInventoryData.FindMaterialData(detailId)?.Amount ?? GetQuartzAmount(detailId)),
        REWARD_TYPE.ITEM => (int)(MngInventoryData.FindItemData(detailId)?.Amount ?? 0),
        REWARD_TYPE.RECIPE => MngRecipeData.List.Count(recipe => recipe.RecipeId == detailId),
        REWARD_TYPE.VOICE => (int)GetQuartzAmount(detailId),
        REWARD_TYPE.GIFT => (int)(MngInventoryData.FindGiftData(detailId)?.Amount ?? 0),
        REWARD_TYPE.COLLECTION => MngInventoryData.FindCollectionItemData(detailId) == null ? 0 : 1,
        REWARD_TYPE.ICON or REWARD_TYPE.TITLE => NotCounted,
        _ => 0,
    };

    /// <summary>
    /// Serves voices, and also materials: a material id without an entry of its own is looked up
    /// here under the same id. 0 when there is none here either.
    /// </summary>
    static uint GetQuartzAmount(uint id) => MngInventoryData.FindVoiceQuartzData(id)?.Amount ?? 0;

    public static bool IsEquipSetRecipe(RewardData? rewardData) =>
        rewardData != null && IsEquipSetRecipe((REWARD_TYPE)rewardData.reward_type, rewardData.detail_id);

    /// <summary>
    /// An unknown recipe is no set, so false doesn't prove that the recipe exists.
    /// </summary>
    public static bool IsEquipSetRecipe(REWARD_TYPE rewardType, uint detailId) =>
        rewardType == REWARD_TYPE.RECIPE && RecipeMstTable.FindRow(detailId) is { IsEquipSet: true };

    public static bool IsProof(RewardData? rewardData) =>
        rewardData != null && IsProof((REWARD_TYPE)rewardData.reward_type, rewardData.detail_id);

    /// <summary>
    /// The kind alone is not enough: a proof whose id has no row gives false.
    /// </summary>
    public static bool IsProof(REWARD_TYPE rewardType, uint detailId) =>
        rewardType == REWARD_TYPE.PROOF && ProofMstTable.FindRow(detailId) != null;
}
