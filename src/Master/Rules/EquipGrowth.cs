namespace Velda;

/// <summary>
/// How a piece of equipment grows by taking in others. The preview and the server both count by this, in single precision.
/// </summary>
public static class EquipGrowth
{
    const float SameKind = CCombineEquipSameEquipCombineValue.NORMAL / 100f;
    const float SameAttribute = CCombineEquipAttributeCombineValue.NORMAL / 100f;
    const float SameWeapon = CCombineEquipWeaponTypeCombineValue.NORMAL / 100f;

    public static bool CanGrow(EquipMst piece) => piece.HasRank && piece.CombineMaterialFlag == 0;

    public static uint Price(EquipMst piece, int materialCount) => piece.CombineCost * (uint)materialCount;

    /// <param name="rarityExp">What any piece of the material's rarity gives.</param>
    /// <param name="rankRate">The factor of the material's rank.</param>
    public static uint ExpFrom(EquipMst material, uint rarityExp, float rankRate, EquipMst target)
    {
        var factor = 1f;
        if (material.EquipId == target.EquipId) factor += SameKind;
        if (material.AttributeType == target.AttributeType && material.AttributeType != ATTRIBUTE_TYPE.NONE) factor += SameAttribute;
        if (material.WeaponType == target.WeaponType && material.WeaponType != WEAPON_TYPE.NONE) factor += SameWeapon;
        return (uint)(material.CombineExp + rarityExp * rankRate * factor);
    }

    /// <summary>Values rise evenly from the first rank to the highest.</summary>
    public static uint ValueAt(EquipMst piece, TARGET_STATUS_TYPE type, uint rank, uint highestRank)
    {
        var (first, last) = type switch
        {
            TARGET_STATUS_TYPE.HP => (piece.EquipHp, piece.EquipHpMax),
            TARGET_STATUS_TYPE.ATTACK => (piece.EquipAttack, piece.EquipAttackMax),
            TARGET_STATUS_TYPE.DEFENSE => (piece.EquipDefense, piece.EquipDefenseMax),
            _ => (0u, 0u),
        };
        return rank <= 1 || highestRank <= 1 ? first : first + (uint)((rank - 1f) / (highestRank - 1f) * (last - first));
    }

    /// <summary>What a piece is with that much experience in all. What goes beyond the highest rank is lost.</summary>
    public static (uint Exp, uint Hp, uint Attack, uint Defense) Grow(EquipMst piece, uint exp, LevelupEquipMstTable levels)
    {
        var highest = levels.MaxBy(static level => level.EquipRank)!;
        var rank = RankOf(piece.Rarity, exp, levels);
        return (Math.Min(exp, highest.NeedExp(piece.Rarity)), At(TARGET_STATUS_TYPE.HP),
            At(TARGET_STATUS_TYPE.ATTACK), At(TARGET_STATUS_TYPE.DEFENSE));

        uint At(TARGET_STATUS_TYPE type) => ValueAt(piece, type, rank, highest.EquipRank);
    }

    /// <summary>0 for a rarity without ranks.</summary>
    public static uint RankOf(RARITY rarity, uint exp, LevelupEquipMstTable levels)
    {
        if (rarity is < RARITY.RARE1 or > RARITY.RARE4) return 0;
        var reached = 0u;
        foreach (var level in levels)
        {
            if (level.NeedExp(rarity) > exp) break;
            reached = level.EquipRank;
        }
        return reached;
    }
}
