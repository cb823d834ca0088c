namespace Velda;

/// <summary>What a set adds to its pieces when they are worn by whom they were made for.</summary>
public static class EquipSetRules
{
    /// <summary>The skills of a full set raise attack on the weapon, defence on the armour, and all else on the accessory.</summary>
    public static bool ShowsOn(EQUIP_TYPE piece, TARGET_STATUS_TYPE type) => piece switch
    {
        EQUIP_TYPE.WEAPON => type == TARGET_STATUS_TYPE.ATTACK,
        EQUIP_TYPE.ARMOR => type == TARGET_STATUS_TYPE.DEFENSE,
        EQUIP_TYPE.ACCESSORY => type is not (TARGET_STATUS_TYPE.ATTACK or TARGET_STATUS_TYPE.DEFENSE),
        _ => false,
    };

    /// <param name="value">The piece's own.</param>
    public static uint OwnerBonus(EquipMst piece, TARGET_STATUS_TYPE type, uint value) => value * type switch
    {
        TARGET_STATUS_TYPE.HP => piece.EquipBonusHp,
        TARGET_STATUS_TYPE.ATTACK => piece.EquipBonusAttack,
        TARGET_STATUS_TYPE.DEFENSE => piece.EquipBonusDefense,
        _ => 0u,
    } / 100;

    public static uint FullSetBonus(EquipMst piece, TARGET_STATUS_TYPE type, uint value, IEnumerable<AutoSkillMst> skills) => (uint)skills
        .Where(skill => skill.TargetStatusType == type && ShowsOn(piece.EquipType, type))
        .Sum(skill => skill.CalcType switch
        {
            CALC_TYPE.PERCENT =>
            value * skill.SkillPower / 100,
            CALC_TYPE.PLUS => skill.SkillPower,
            _ => 0L
        });
}
