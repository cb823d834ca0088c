namespace Velda.Server;

/// <summary>How spirit cards grow.</summary>
static class CardRules
{
    /// <summary>What the client reckons a combination to cost, for each material.</summary>
    public static uint CombinePrice(CardData card, int materials) => (uint)materials * (card.card_level * 25 + 50);

    public static CardData Create(GameTables tables, uint id, ulong uniqueId)
    {
        var row = tables.Cards[id];
        return new CardData
        {
            card_uniqid = uniqueId,
            card_id = id,
            chara_id = row.CharaId[0],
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

    /// <summary>The experience of all materials; those of the same kind also raise the limit and bring their luck.</summary>
    public static void Combine(GameTables tables, CardData card, IReadOnlyList<CardData> materials, bool isGreat)
    {
        var row = tables.Cards[card.card_id];
        var same = materials.Where(material => tables.Cards[material.card_id].SameCardId == row.SameCardId).ToList();
        var rarity = (RARITY)card.card_rarity;
        card.card_limit_break = Math.Min(card.card_limit_break + (uint)same.Count, tables.CardLimits[rarity].MaxLimitBreak);
        card.card_luck = Math.Min(card.card_luck + (uint)same.Sum(material => material.card_luck), tables.CardStatus[rarity].MaxLuck);
        var experience = (uint)materials.Sum(material => Experience(tables, card, material));
        card.card_exp += isGreat ? experience * 3 / 2 : experience;
        Grow(tables, card);
    }

    /// <summary>Half as much again from a card whose character fights with the same kind of weapon.</summary>
    static long Experience(GameTables tables, CardData card, CardData material)
    {
        var row = tables.Cards[material.card_id];
        var experience = row.CombineExp + material.card_level * tables.CardStatus[row.Rarity].ExpCorrectionValue / 100f;
        var isSameWeapon = tables.Characters[card.chara_id].WeaponType == tables.Characters[material.chara_id].WeaponType;
        return (long)(isSameWeapon ? experience * 1.5f : experience);
    }

    /// <summary>Brings level, attack and defense in line with the card's experience. Experience beyond the limit is lost.</summary>
    static void Grow(GameTables tables, CardData card)
    {
        var row = tables.Cards[card.card_id];
        var rarity = (RARITY)card.card_rarity;
        var limit = row.CombineMaterialFlag != 0 ? 1 : LevelLimit(tables, rarity, card.card_limit_break);
        card.card_exp = Math.Min(card.card_exp, Need(tables.CardLevels[limit], rarity));
        card.card_level = tables.CardLevels
            .Where(level => level.CardLevel <= limit && Need(level, rarity) <= card.card_exp).Max(level => level.CardLevel);
        var highest = LevelLimit(tables, rarity, tables.CardLimits[rarity].MaxLimitBreak);
        card.card_attack = At(card.card_level, row.Attack, row.AttackMax, highest);
        card.card_defense = At(card.card_level, row.Defense, row.DefenseMax, highest);
    }

    static uint LevelLimit(GameTables tables, RARITY rarity, uint limitBreaks) =>
        tables.CardStatus[rarity].MaxLevel + limitBreaks * tables.CardLimits[rarity].UpLevel;

    static uint At(uint level, uint first, uint last, uint highest) => (uint)(first + (ulong)(level - 1) * (last - first) / (highest - 1));

    static uint Need(LevelupCardMst level, RARITY rarity) => rarity switch
    {
        RARITY.RARE1 => level.CardRare1NeedExp,
        RARITY.RARE2 => level.CardRare2NeedExp,
        RARITY.RARE3 => level.CardRare3NeedExp,
        _ => level.CardRare4NeedExp,
    };

    /// <summary>The awakened form of a card, or null.</summary>
    public static CardMst? Awakened(GameTables tables, CardData card)
    {
        var row = tables.Cards[card.card_id];
        return row.EvoNum != 0
            ? null
            : tables.Cards.Find(other => other.SameCardId == row.SameCardId && other.LogoId == row.LogoId && other.EvoNum == 1);
    }

    public static void Awaken(GameTables tables, CardData card, CardMst form)
    {
        (card.card_id, card.card_rarity, card.active_skill, card.view_evo_num) = (form.CardId, (uint)form.Rarity, form.ActiveSkill, 1);
        Grow(tables, card);
    }
}
