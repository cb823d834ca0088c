/*
 * Decides whether a gift counts towards a profile entry's condition. ConditionType derives the
 * kind from the fields that the row fills in, and Counts compares only the fields of that kind.
 */
using Kind = Velda.PROFILE_EPISODE_OPEN_CONDITION_TYPE;

namespace Velda;

public enum PROFILE_EPISODE_OPEN_CONDITION_TYPE
{
    All = 0,
    Item = 1,
    Rarity = 2,
    TasteType = 3,
    GiftType = 4,
    Rarity_GiftType = 5,
    TasteType_GiftType = 6,
}

partial class ProfileOpenMst
{
    /// <summary>Which gifts count. A row may fill in more than its kind asks for: the first kind that fits decides.</summary>
    public PROFILE_EPISODE_OPEN_CONDITION_TYPE ConditionType => this switch
    {
        { OpenItemRarity: not 0, GiftType: not 0 } => Kind.Rarity_GiftType,
        { TasteType: TASTE_TYPE.VERY_LIKE or TASTE_TYPE.VERY_HATE, GiftType: not 0 } => Kind.TasteType,
        { TasteType: not 0, GiftType: not 0 } => Kind.TasteType_GiftType,
        { OpenItemId: not 0 } => Kind.Item,
        { OpenItemRarity: not 0 } => Kind.Rarity,
        { GiftType: not 0 } => Kind.GiftType,
        _ => Kind.All,
    };

    /// <summary>
    /// A row with no rarity, a gift type and VERY_LIKE is of the kind TasteType, so its gift type
    /// is ignored; with a taste that is neither VERY_LIKE nor VERY_HATE, taste and gift type must
    /// both match. A row with nothing filled in accepts every gift.
    /// </summary>
    public bool Counts(GiftMst gift, TASTE_TYPE taste) => ConditionType switch
    {
        Kind.Item => gift.ItemId == OpenItemId,
        Kind.Rarity => gift.Rarity == OpenItemRarity,
        Kind.TasteType => taste == TasteType,
        Kind.GiftType => gift.GiftType == GiftType,
        Kind.Rarity_GiftType => gift.Rarity == OpenItemRarity && gift.GiftType == GiftType,
        Kind.TasteType_GiftType => taste == TasteType && gift.GiftType == GiftType,
        _ => true,
    };
}
