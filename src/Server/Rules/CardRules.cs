/*
 * Creates spirit cards and works out their values when they are combined or awakened. The numbers
 * come from CardGrowth, which GrowthOf builds from the rows for the card and its rarity; the
 * methods here copy the results into the CardData that they are given. Attack and defense follow
 * from form and level, so they are set anew whenever either changes.
 */
namespace Velda.Server;

/// <summary>How spirit cards grow.</summary>
static class CardRules
{
    /// <summary>
    /// A new card starts at level 1 with the row's base values. A row that names no character gives
    /// chara_id 0, and rarity 4 gives a sell price of 400.
    /// </summary>
    public static CardData Create(GameTables tables, uint id, ulong uniqueId)
    {
        var row = tables.Cards[id];
        return new CardData
        {
            card_uniqid = uniqueId,
            card_id = id,
            chara_id = row.CharaId.FirstOrDefault(),
            card_rarity = (uint)row.Rarity,
            card_level = 1,
            card_attack = row.Attack,
            card_defense = row.Defense,
            card_luck = 1,
            sell_price = 100 * (uint)row.Rarity,
            view_evo_num = (byte)row.EvoNum,
            active_skill = row.ActiveSkill,
        };
    }

    /// <summary>
    /// Changes the card in place and leaves the materials alone: removing them is up to the caller.
    /// Level, experience, limit break and luck are worked out together, and the values are then
    /// read at the new level.
    /// </summary>
    public static void Combine(GameTables tables, CardData card, IEnumerable<CardData> materials, bool isGreat)
    {
        var growth = GrowthOf(tables, tables.Cards[card.card_id]);
        (card.card_level, card.card_exp, card.card_limit_break, card.card_luck) = growth.Combine(
            new(card.card_level, card.card_exp, card.card_limit_break, card.card_luck),
            [.. materials.Select(material => AsMaterial(tables, material, card))],
            tables.CardLevels, (uint)(isGreat ? CCombineCardSuccess.GREAT : CCombineCardSuccess.NORMAL));
        (card.card_attack, card.card_defense) = growth.ValuesAt(card.card_level);
    }

    /// <summary>
    /// The card keeps its unique id, level, experience, limit break and luck. Its values are those
    /// of the new form at the level it has.
    /// </summary>
    public static void Awaken(GameTables tables, CardData card, CardMst form)
    {
        (card.card_id, card.card_rarity, card.active_skill, card.view_evo_num) = (form.CardId, (uint)form.Rarity, form.ActiveSkill, 1);
        (card.card_attack, card.card_defense) = GrowthOf(tables, form).ValuesAt(card.card_level);
    }

    static CardGrowth GrowthOf(GameTables tables, CardMst row) => new(row, tables.CardStatus[row.Rarity], tables.CardLimits[row.Rarity]);

    static CardMaterial AsMaterial(GameTables tables, CardData material, CardData card)
    {
        var row = tables.Cards[material.card_id];
        // Material cards never count as the same weapon, and their chara_id is then not looked up
        // at all.
        var isSameWeapon = row.CombineMaterialFlag == 0
            && tables.Characters[card.chara_id].WeaponType == tables.Characters[material.chara_id].WeaponType;
        // SameCardId is compared, not card_id, so a plain card and its awakened form count as the
        // same card.
        return new(GrowthOf(tables, row).ExperienceAt(material.card_level, isSameWeapon),
            row.SameCardId == tables.Cards[card.card_id].SameCardId, material.card_luck);
    }

    /// <summary>The awakened form of a card, or null.</summary>
    public static CardMst? Awakened(GameTables tables, CardData card)
    {
        // A card that is awakened already has no further form. Otherwise both SameCardId and
        // LogoId must match, and null also means that the tables hold no such form.
        var row = tables.Cards[card.card_id];
        return row.EvoNum != 0
            ? null
            : tables.Cards.Find(other => other.SameCardId == row.SameCardId && other.LogoId == row.LogoId && other.EvoNum == 1);
    }
}
