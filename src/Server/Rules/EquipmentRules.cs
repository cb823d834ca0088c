/*
 * Prices equipment and turns materials into growth for another piece. Each calculation starts from
 * the rank, which is not read from the piece but derived by EquipGrowth from its rarity and
 * experience. Combine adds up what the materials are worth, applies the success rate and stores
 * the new experience and stats together.
 */
namespace Velda.Server;

/// <summary>What equipment is worth, and how it grows.</summary>
static class EquipmentRules
{
    public const double GreatSuccess = 0.1;

    public static uint SellPrice(GameTables tables, CharaEquipData piece) =>
        tables.Equipment[piece.equip_id].SellPrice
        + Rank(tables, piece) * tables.EquipmentStatus[(RARITY)piece.equip_rarity].SellCorrectionValue;

    public static bool CanGrow(GameTables tables, CharaEquipData piece) => EquipGrowth.CanGrow(tables.Equipment[piece.equip_id])
        && Rank(tables, piece) < tables.EquipmentLevels.Max(level => level.EquipRank);

    /// <summary>
    /// The materials are only read here, not removed from the player.
    /// </summary>
    public static void Combine(GameTables tables, CharaEquipData piece, IEnumerable<CharaEquipData> materials, bool isGreat)
    {
        var row = tables.Equipment[piece.equip_id];
        var percent = isGreat ? CCombineEquipSuccess.GREAT : CCombineEquipSuccess.NORMAL;
        // The percentage applies to the whole sum, and the division drops the fraction only once:
        // 155 at 150 percent gives 232.
        var experience = materials.Sum(material => Experience(tables, row, material)) * percent / 100;
        (piece.equip_exp, piece.equip_hp, piece.equip_attack, piece.equip_defense) =
            EquipGrowth.Grow(row, piece.equip_exp + (uint)experience, tables.EquipmentLevels);
    }

    static long Experience(GameTables tables, EquipMst target, CharaEquipData material)
    {
        var row = tables.Equipment[material.equip_id];
        // The float divisor keeps the fraction: a table value of 150 becomes 1.5, not 1.
        var rankRate = tables.EquipmentLevels[Rank(tables, material)].CombineExpRankValue / 100f;
        return EquipGrowth.ExpFrom(row, tables.EquipmentStatus[row.Rarity].CombineExpRarityValue, rankRate, target);
    }

    static uint Rank(GameTables tables, CharaEquipData piece) =>
        EquipGrowth.RankOf((RARITY)piece.equip_rarity, piece.equip_exp, tables.EquipmentLevels);
}
