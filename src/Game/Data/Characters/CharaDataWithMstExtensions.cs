/*
 * Puts a character together with what other lists hold for it: its card by CardUniqueId, its
 * equipment by CharaId. Each call looks these up afresh, so the results follow the lists and
 * nothing here has to be refreshed. The total methods add up the character's own values, its
 * equipment and UpStatus, and the equipment's part takes into account whether a full set is worn.
 * Where a card or piece is missing, the lookups give null, NONE or an empty string, and the totals
 * count it as 0.
 */
namespace Common;

/// <summary>What a character is together with its card, its equipment and its friends.</summary>
public static class CharaDataWithMstExtensions
{
    const int FullSetCount = 3;

    public static CharaDetailData? ToCharaDetailData(this CharaDataWithMst chara) => MngCharaData.FindCharaDetailData(chara.CharaId);

    /// <summary>The card that the character wears.</summary>
    public static CardDataWithMst? ToCardData(this CharaDataWithMst chara) => MngCardData.FindAtCardUniqueId(chara.CardUniqueId);

    public static IReadOnlyList<EquipDataWithMst> ToEquipDatas(this CharaDataWithMst chara) => MngEquipData.FindAllByCharaId(chara.CharaId);

    public static EquipDataWithMst? ToWeaponData(this CharaDataWithMst chara) => chara.FindEquip(EQUIP_TYPE.WEAPON);
    public static EquipDataWithMst? ToArmorData(this CharaDataWithMst chara) => chara.FindEquip(EQUIP_TYPE.ARMOR);
    public static EquipDataWithMst? ToAccessoryData(this CharaDataWithMst chara) => chara.FindEquip(EQUIP_TYPE.ACCESSORY);

    public static EquipDataWithMst? FindEquip(this CharaDataWithMst chara, EQUIP_TYPE type) =>
        chara.ToEquipDatas().FirstOrDefault(equip => equip.EquipType == type);

    /// <summary>The character wears three pieces of one set that is made for it.</summary>
    public static bool IsEquipFullSet(this CharaDataWithMst? chara) => chara != null && IsFullSet([.. chara.ToEquipDatas().ToSetIds()]);

    /// <summary>The same, once the character wears this piece in place of the one of its kind.</summary>
    public static bool IsEquipFullSet(this CharaDataWithMst? chara, EquipMst? equipMstToChange)
    {
        if (chara == null || equipMstToChange == null) return false;
        // The worn piece of the same type leaves and the new one's set joins. With a weapon and
        // armor of set 7 and an accessory of set 3, all made for the character, trying an
        // accessory of set 7 turns 7, 7, 3 into 7, 7, 7. Sets without a row in the table don't
        // count.
        var others = chara.ToEquipDatas().Where(equip => equip.EquipType != equipMstToChange.EquipType).ToSetIds();
        return IsFullSet([.. others.Append(equipMstToChange.SetId).Where(static id => EquipSetMstTable.FindRow(id) != null)]);
    }

    /// <summary>
    /// Pieces that don't match the character drop out here, so IsFullSet sees fewer than three ids
    /// and says no, even if the rest agree.
    /// </summary>
    static IEnumerable<uint> ToSetIds(this IEnumerable<EquipDataWithMst> equips) =>
        equips.Where(static equip => equip.MatchesSetChara()).Select(static equip => equip.SetId);

    static bool IsFullSet(uint[] setIds) => setIds.Length == FullSetCount && setIds.Distinct().Count() == 1;

    public static RARITY ToCardRarity(this CharaDataWithMst chara) => chara.ToCardData()?.Rarity ?? RARITY.NONE;

    public static string ToCardRaritySpriteName(this CharaDataWithMst chara) => chara.ToCardRarity().ToCardSpriteName();

    /// <summary>The character's picture on its card, in the look that the player has chosen.</summary>
    public static string ToThumbnailId(this CharaDataWithMst chara)
    {
        if (chara.ToCardData() is not { } card) return "";
        // A chosen look without a row falls back to the card's own.
        var shown = CardMstTable.FindRow(card.ViewEvoCardId) ?? card.CardMst;
        // The pictures are matched to the card's characters by position: with characters 4 and 9,
        // character 9 gets the second. IndexOf gives -1 for a character that isn't on the card,
        // which Math.Max turns into the first picture.
        return shown.ThumbnailId.ElementAtOrDefault(Math.Max(0, Array.IndexOf(shown.CharaId, chara.CharaId))) ?? "";
    }

    public static long GetTotalHp(this CharaDataWithMst chara) =>
        chara.GetEquipTotal(TARGET_STATUS_TYPE.HP) + chara.Hp
        + chara.UpStatus.equip_auto_skill_hp_max + chara.UpStatus.card_auto_skill_hp_max;

    /// <summary>
    /// The card's own attack counts here, or 0 without a card. GetTotalHp has no such term: there
    /// the card adds only through its auto skills.
    /// </summary>
    public static long GetTotalAttack(this CharaDataWithMst chara) =>
        chara.GetEquipTotal(TARGET_STATUS_TYPE.ATTACK) + chara.Attack + (chara.ToCardData()?.Attack ?? 0)
        + chara.UpStatus.equip_auto_skill_attack + chara.UpStatus.card_auto_skill_attack;

    public static long GetTotalDefense(this CharaDataWithMst chara) =>
        chara.GetEquipTotal(TARGET_STATUS_TYPE.DEFENSE) + chara.Defense + (chara.ToCardData()?.Defense ?? 0)
        + chara.UpStatus.equip_auto_skill_defense + chara.UpStatus.card_auto_skill_defense;

    static long GetEquipTotal(this CharaDataWithMst chara, TARGET_STATUS_TYPE type)
    {
        // Worked out once for the whole character, as it depends on all the pieces together, and
        // then handed to each piece.
        var isFullSet = chara.IsEquipFullSet();
        return chara.ToEquipDatas().Sum(equip => (long)equip.GetSumParam(type, isFullSet));
    }

    /// <param name="charas">The leader first.</param>
    public static IEnumerable<FriendshipAutoSkillMst> ToFriendshipSkillMsts(this IReadOnlyList<CharaDataWithMst>? charas)
    {
        // Null and an empty list both end here. The leader's id is left out of the others, even if
        // it comes up again further on.
        if (charas is not [var leader, ..]) return [];
        return leader.ToFriendshipSkillMsts([.. charas.Select(static chara => chara.CharaId).Where(id => id != leader.CharaId)]);
    }

    /// <summary>The skills that the leader's friendships with these characters bring: of each group the one that asks for most.</summary>
    public static IEnumerable<FriendshipAutoSkillMst> ToFriendshipSkillMsts(this CharaDataWithMst leader, uint[] subCharaIds) =>
        FriendshipRules.ActiveSkills(FriendshipAutoSkillMstTable.Instance, leader.CharaId, subCharaIds, leader.GetFriendshipRank);

    /// <summary>The bonuses that the character's equipment brings in an event; null without an event or equipment.</summary>
    public static IReadOnlyList<EventBonusMst>? GetEventBonus(this CharaDataWithMst chara, uint eventId)
    {
        var equips = chara.ToEquipDatas();
        // Null means that there was nothing to ask about; an empty list means that the equipment
        // was asked and brings no bonus.
        if (eventId == 0 || equips.Count == 0) return null;
        return [.. equips.SelectMany(equip =>
            EventUtils.GetActivatedEventBonus(eventId, EVENT_BONUS_TYPE.EQUIP, equip.EquipId, REWARD_TYPE.NONE, 0))];
    }

    public static ATTRIBUTE_TYPE GetWeaponAttributeType(this CharaDataWithMst? chara) =>
        chara?.ToWeaponData()?.AttributeType ?? ATTRIBUTE_TYPE.NONE;

    public static string GetAttributeIconSpriteName(this CharaDataWithMst? chara, bool containsAttributeType)
    {
        if (chara?.ToCardData() is not { } card) return "";
        // A material card shows the icon for no weapon, whatever the character wields. Other cards
        // go by the character's own weapon type, not the card's, and use the equipped weapon's
        // attribute only on request.
        if (card.IsConmbinMtl) return WEAPON_TYPE.NONE.ToSmallWeaponIconSpriteName();
        var attribute = containsAttributeType ? chara.GetWeaponAttributeType() : ATTRIBUTE_TYPE.NONE;
        return attribute.ToWeaponMarkSpriteName(chara.WeaponType);
    }

    /// <summary>
    /// Without a character the chain stops at once, while a missing card is passed on for the
    /// card's method to handle; both give an empty string.
    /// </summary>
    public static string GetAttirbuteIconSpriteNameLarge(this CharaDataWithMst? chara) =>
        chara?.ToCardData().ToAttributeIconSpriteNameLarge() ?? "";
}
