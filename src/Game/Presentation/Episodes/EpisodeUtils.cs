/*
 * Supplies what screens need for episodes that are still locked: records for those missing from
 * the server's list, and the sentence that tells which gifts open an entry of a profile. The
 * sentence is reached by way of the profile's episode, whose first open condition leads to the
 * gift row, and is then chosen by that row's condition type. Nothing is kept between calls, so
 * each one reads the master tables again.
 */
using Kind = Velda.PROFILE_EPISODE_OPEN_CONDITION_TYPE;

namespace Velda;

/// <summary>What screens say and show of episodes that are still locked.</summary>
public static class EpisodeUtils
{
    /// <summary>Locked records for those episodes of a group that the server hasn't sent.</summary>
    public static IEnumerable<EpisodeDetailDataWithMst> Unsent(EPISODE_TYPE type, uint categoryId, EpisodeDetailDataWithMst[] sent) =>
        EpisodeMstTable.Instance
            .Where(row => row.EpisodeType == type && row.CategoryId == categoryId && !Array.Exists(sent, known => known.Mst == row))
            .Select(static row => new EpisodeDetailDataWithMst(new(row.EpisodeId, (byte)IS_OPEN_FLAG.LOCK, (byte)IS_READ_FLAG.NONE)));

    /// <summary>The gifts that open an entry of a profile; none when it has no episode.</summary>
    public static ProfileOpenMst? ProfileOpenMst(uint profileId) =>
        CharaProfileMstTable.FindRow(profileId) is { } profile
        && EpisodeMstTable.FindRow(profile.EpisodeId) is { EpisodeType: EPISODE_TYPE.PROFILE, OpenCondition: [var id, ..] }
            ? ProfileOpenMstTable.FindRow(id)
            : null;

    /// <summary>
    /// Empty when any link from the profile to its gift row is missing, so a caller can show the
    /// result without a check of its own.
    /// </summary>
    public static string ProfileEpisodeOpenConditionText(uint profileId) =>
        ProfileOpenMst(profileId) is { } row ? ProfileEpisodeOpenConditionText(row.ConditionType, row) : "";

    public static string ProfileEpisodeOpenConditionText(PROFILE_EPISODE_OPEN_CONDITION_TYPE type, ProfileOpenMst row)
    {
        // The rarity is cast to a number because the texts take it as a figure, not as the name of
        // the enum value.
        var (amount, rarity, sort) = (row.NeedGiftAmount, (int)row.OpenItemRarity, CEnumGiftType.toComment(row.GiftType));
        // A sort of gift shares the sentence for a single item, with the name of the sort in place
        // of the item's. An unlisted type gives an empty text.
        return type switch
        {
            Kind.All => SystemTextKey.SlayerProfile_Condition_Anything.ToText(amount) + "\n",
            Kind.Item => SystemTextKey.SlayerProfile_Condition_Item.ToText(GiftMstTable.FindRow(row.OpenItemId)?.ItemName ?? "", amount),
            Kind.Rarity => SystemTextKey.SlayerProfile_Condition_Rarity.ToText(rarity, amount),
            Kind.TasteType => SystemTextKey.SlayerProfile_Condition_Taste.ToText(amount),
            Kind.GiftType => SystemTextKey.SlayerProfile_Condition_Item.ToText(sort, amount),
            Kind.Rarity_GiftType => SystemTextKey.SlayerProfile_Condition_Rarity_GiftType.ToText(rarity, sort, amount),
            Kind.TasteType_GiftType =>
                SystemTextKey.SlayerProfile_Condition_Taste_GiftType.ToText(CEnumTasteType.toComment(row.TasteType), sort, amount),
            _ => "",
        };
    }
}
