namespace Velda.Server;

/// <summary>How equipment grows.</summary>
static class EquipmentRules
{
    const float SameKind = 0.5f, SameAttribute = 0.2f, SameWeapon = 0.2f;

    public static uint SellPrice(GameTables tables, CharaEquipData piece) =>
        tables.Equipment[piece.equip_id].SellPrice
        + Rank(tables, piece) * tables.EquipmentStatus[(RARITY)piece.equip_rarity].SellCorrectionValue;

    public static void Combine(GameTables tables, CharaEquipData piece, IEnumerable<CharaEquipData> materials, bool isGreat)
    {
        var row = tables.Equipment[piece.equip_id];
        var experience = (uint)materials.Sum(material => Experience(tables, row, material));
        var highest = tables.EquipmentLevels.Max(level => level.EquipRank);
        piece.equip_exp = Math.Min(piece.equip_exp + (isGreat ? experience * 3 / 2 : experience),
            Need(tables.EquipmentLevels[highest], row.Rarity));
        var growth = (Rank(tables, piece) - 1f) / (highest - 1f);
        piece.equip_hp = At(growth, row.EquipHp, row.EquipHpMax);
        piece.equip_attack = At(growth, row.EquipAttack, row.EquipAttackMax);
        piece.equip_defense = At(growth, row.EquipDefense, row.EquipDefenseMax);
    }

    static uint At(float growth, uint first, uint last) => first + (uint)(growth * (last - first));

    static long Experience(GameTables tables, EquipMst target, CharaEquipData material)
    {
        var row = tables.Equipment[material.equip_id];
        var factor = 1f;
        if (row.EquipId == target.EquipId) factor += SameKind;
        if (row.AttributeType == target.AttributeType && row.AttributeType != ATTRIBUTE_TYPE.NONE) factor += SameAttribute;
        if (row.WeaponType == target.WeaponType && row.WeaponType != WEAPON_TYPE.NONE) factor += SameWeapon;
        var rank = tables.EquipmentLevels[Rank(tables, material)].CombineExpRankValue / 100f;
        return (long)(row.CombineExp + tables.EquipmentStatus[row.Rarity].CombineExpRarityValue * rank * factor);
    }

    static uint Rank(GameTables tables, CharaEquipData piece) =>
        tables.EquipmentLevels.Where(level => Need(level, (RARITY)piece.equip_rarity) <= piece.equip_exp).Max(level => level.EquipRank);

    static uint Need(LevelupEquipMst level, RARITY rarity) => rarity switch
    {
        RARITY.RARE1 => level.EquipRare1NeedExp,
        RARITY.RARE2 => level.EquipRare2NeedExp,
        RARITY.RARE3 => level.EquipRare3NeedExp,
        _ => level.EquipRare4NeedExp,
    };
}
