namespace Velda.Race;

public enum DAMAGE_ADVANTAGE_TYPE { NONE, WEAK, RESIST }

/// <summary>One blow, heal, buff or ailment on its way to a fighter.</summary>
public struct AttackData
{
    public int Atk;

    /// <summary>The multiplier of a blow, the share that a heal restores, the new rate of a buff.</summary>
    public float Power;
    public float ContributionRate;
    public float SpiritBurstRate;

    /// <summary>Above 0: takes this share of the health that is left, whatever the stats.</summary>
    public float DamageRate;

    /// <summary>Above 0: takes this share of the full health, whatever the stats.</summary>
    public float MaxHpDamageRate;
    public float RateCritical;
    public float RateHit;
    public bool IsSkill;
    public ATTRIBUTE_TYPE AttributeType;
    public ABNORMAL_STATUS AbnormalStatus;

    /// <summary>Percent; 0 means always.</summary>
    public float AbnormalActiveteRate;
    public bool AbnormalExecuted;
    public TARGET_STATUS_TYPE TargetStatus;
    public EFFECT_TYPE EffectType;

    /// <summary>Seconds; 0 means until it is removed.</summary>
    public float EffectTime;

    /// <summary>The target flinches.</summary>
    public bool IsMotion;

    /// <summary>The target is knocked down.</summary>
    public bool IsPowerAttack;
    public int OwnerId;
    public CHARACTER_TYPE OwnerCharaType;
    public bool IsLast;
    public bool IsHitStop;
    public float DamageBonus;

    public readonly bool IsRateDamage => DamageRate > 0f || MaxHpDamageRate > 0f;
}
