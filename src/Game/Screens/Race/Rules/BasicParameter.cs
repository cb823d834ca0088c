namespace Velda.Race;

/// <summary>The stats with which a fighter enters a race.</summary>
public sealed class BasicParameter
{
    readonly Dictionary<ATTRIBUTE_TYPE, int> mResistAttributeValue = [];
    readonly Dictionary<ABNORMAL_STATUS, int> mResistAbnormalTable = [];

    public BasicParameter() => ResetParam();

    /// <summary>Where the live hp begins, and what it never exceeds.</summary>
    public int LimitHp { get; set; }

    /// <summary>What rates and thresholds are counted of.</summary>
    public int MaxHp { get; set; }
    public int Hp { get; set; }
    public int Atk { get; set; }
    public int Def { get; set; }
    public int Dexterity { get; set; }
    public int Critical { get; set; }
    public float MoveSpeed { get; set; }

    /// <summary>Like the two ranges below, a full width in world units.</summary>
    public float SearchRange { get; set; }
    public float HitRange { get; set; }
    public float TargetRange { get; set; }
    public float ActionWaitTime { get; set; }
    public ATTRIBUTE_TYPE AttackAttributeType { get; set; }
    public ATTRIBUTE_TYPE DefenceAttributeType { get; set; }

    /// <summary>0 or less: attributes make no difference to this fighter.</summary>
    public float AttributeDamageRate { get; set; } = 1f;
    public bool IsHurt { get; set; }
    public uint WeaponSubCategoryId { get; set; }

    /// <summary>Percent of the damage that is absorbed.</summary>
    public IReadOnlyDictionary<ATTRIBUTE_TYPE, int> ResistAttributeValue => mResistAttributeValue;

    /// <summary>Percent of the attempts that fail.</summary>
    public IReadOnlyDictionary<ABNORMAL_STATUS, int> ResistAbormalTable => mResistAbnormalTable;

    /// <summary>The resistances are shared.</summary>
    public BasicParameter Copy() => (BasicParameter)MemberwiseClone();

    public void ResetParam()
    {
        LimitHp = MaxHp = 1;
        Atk = Def = Dexterity = Critical = 0;
        MoveSpeed = HitRange = TargetRange = 1f;
        AttackAttributeType = DefenceAttributeType = ATTRIBUTE_TYPE.NONE;
        WeaponSubCategoryId = 0;
        mResistAttributeValue.Clear();
        mResistAbnormalTable.Clear();
    }

    public void AddResistAttribute(ATTRIBUTE_TYPE type, int val) =>
        mResistAttributeValue[type] = mResistAttributeValue.GetValueOrDefault(type) + val;

    public void AddResistAbnormal(ABNORMAL_STATUS type, int val) => mResistAbnormalTable[type] = val;
}
