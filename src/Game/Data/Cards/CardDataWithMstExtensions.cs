/*
 * Answers questions about one card by asking other data: the characters, the support deck, the
 * character table and the event bonuses. Nothing is stored here, so each answer follows those
 * sources as they stand at the call. The icon methods build on ToWeaponType, which goes by the
 * card's main character and not by who wears it.
 */
namespace Common;

/// <summary>Where a card is in use, and the marks that it is shown with.</summary>
public static class CardDataWithMstExtensions
{
    public static bool IsEquipped(this CardDataWithMst card) => card.GetEquipCharaData() != null;

    public static bool IsSupport(this CardDataWithMst card) => MngSupportCardData.IsExist(card);

    /// <summary>Who wears the card, or else the character that it shows.</summary>
    public static CharaDataWithMst? ToCharaData(this CardDataWithMst card) =>
        card.GetEquipCharaData() ?? MngCharaData.FindAtCharaId(card.MainCharaId);

    public static WEAPON_TYPE ToWeaponType(this CardDataWithMst card) =>
        CharaMstTable.FindRow(card.MainCharaId)?.WeaponType ?? WEAPON_TYPE.NONE;

    public static bool IsActivatedEventBonus(this CardDataWithMst card, uint eventId, REWARD_TYPE rewardType, uint rewardTargetId) =>
        EventUtils.IsActivatedEventBonus(eventId, EVENT_BONUS_TYPE.CARD, card.CardId, rewardType, rewardTargetId);

    public static string ToAttributeIconSpriteName(this CardDataWithMst? card, ATTRIBUTE_TYPE attributeType)
    {
        // The order matters: a card with several characters gets the multi icon even if it is also
        // a material, and only a card past both checks uses attributeType.
        if (card == null) return "";
        if (card.CharaIds.Length > 1) return "icon_weapon_multi";
        if (card.CardMst.CombineMaterialFlag != 0) return WEAPON_TYPE.NONE.ToSmallWeaponIconSpriteName();
        return attributeType.ToWeaponMarkSpriteName(card.ToWeaponType());
    }

    public static string ToAttributeIconSpriteNameLarge(this CardDataWithMst? card)
    {
        if (card == null) return "";
        return card.CharaIds.Length > 1 ? "icon_weapon_multi_l" : card.ToWeaponType().ToLargeWeaponIconSpriteName();
    }
}
