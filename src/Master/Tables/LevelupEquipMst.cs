namespace Velda;

public sealed partial class LevelupEquipMst
{
    /// <summary>The total experience at which a piece of that rarity reaches this rank.</summary>
    public uint NeedExp(RARITY rarity) => rarity switch
    {
        RARITY.RARE1 => EquipRare1NeedExp,
        RARITY.RARE2 => EquipRare2NeedExp,
        RARITY.RARE3 => EquipRare3NeedExp,
        RARITY.RARE4 => EquipRare4NeedExp,
        _ => 0,
    };
}

public sealed partial class LevelupEquipMstTable
{
    uint? m_highest;

    public static uint Highest => Instance.m_highest ??= Instance.Max(static row => row.EquipRank);
}
