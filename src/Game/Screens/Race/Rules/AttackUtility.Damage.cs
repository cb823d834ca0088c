/*
 * Works out how much health a blow takes and how much a heal restores. CalcFinalDamage is the full
 * path: CalcDamage gives the raw figure, then guard, safe hp and the configured limit cut it down.
 * CalcDamage either takes a fixed share of health or multiplies the attack by a chain of rates,
 * most of which have a small method of their own. Nothing here changes the fighter; the methods
 * only return numbers.
 */
namespace Velda.Race;

public static partial class AttackUtility
{
    /// <summary>What a landed blow takes, after guard, safe hp and the limit.</summary>
    public static int CalcFinalDamage(in AttackData data, BattleCharacter target, bool isCritical, bool isGuardForced, int safeHp)
    {
        // The order matters: safe hp has to judge the damage left after guarding, and the final
        // clamp also lifts a negative result to 0. Damage by share of health ignores guard but
        // still obeys safe hp and the limit.
        var damage = CalcDamage(data, target, isCritical);
        if (!data.IsRateDamage) damage = CalcGuardReductionDamage(damage, target, isGuardForced);
        damage = CalcSafeHpAdjustment(damage, safeHp, target);
        return Math.Clamp(damage, 0, ConfigKey.RACE_DAMAGE_LIMIT_VALUE.ToIntOrDefault(0));
    }

    public static int CalcDamage(in AttackData data, BattleCharacter? target, bool isCritical)
    {
        if (target == null) return 0;
        var param = target.BattleParam;
        // The first match wins: share of remaining health, share of full health, then death. A
        // share of 0.25 with 250 health left takes 62, as 62.5 is rounded down.
        if (data.DamageRate > 0f) return (int)MathF.Floor(data.DamageRate * param.Hp);
        if (data.MaxHpDamageRate > 0f) return (int)MathF.Floor(data.MaxHpDamageRate * param.MaxHp);
        if (data.AbnormalStatus == ABNORMAL_STATUS.DEATH) return param.MaxHp;

        var attribute = CalcAttributeCorrectionRate(data.AttributeType, target) * param.AttributeDamageRate;

        // Each product is rounded to single precision: the order is part of the rule.
        float damage = data.Atk;
        damage *= CalcDamageReductionRate(param);
        damage *= CalcDamageRandomRange();
        // A rate of 0 or less counts as 1, so it switches the attribute off instead of wiping out
        // the damage.
        damage *= attribute > 0f ? attribute : 1f;
        damage *= data.Power;
        damage *= CalcSpritBurstRate(data, target);
        damage *= CalcCriticalRate(isCritical);
        // This is a factor, not an addend. Left at 0, it makes an otherwise finite blow do
        // nothing, as Power does too.
        damage *= data.DamageBonus;

        // Against no defence at all the blow is endless; taking a share of that away would leave no number.
        if (float.IsPositiveInfinity(damage)) return int.MaxValue;
        // Resistance comes off last: 200 damage against 25 percent leaves 150.
        return (int)MathF.Floor(damage - CalcAttributeDamping(damage, data.AttributeType, target));
    }

    /// <summary>
    /// More defence means a smaller factor: a configured 1000 against Def 300 gives 3.33. Division
    /// by a Def of 0 is done in floating point, so it yields infinity instead of an exception, and
    /// CalcDamage handles that.
    /// </summary>
    public static float CalcDamageReductionRate(BattleParameter param) =>
        ToRoundDown((float)ConfigKey.RACE_DAMAGE_REDUCTION_VALUE.ToIntOrDefault(0) / param.Def, 2);

    /// <summary>
    /// Draws anew at each call, so the same blow calculated twice can give two results.
    /// </summary>
    public static float CalcDamageRandomRange() =>
        RandomUtils.Range(ConfigKey.RACE_RANDOM_RANGE_MIN.ToFloatOrDefault(0f), ConfigKey.RACE_RANDOM_RANGE_MAX.ToFloatOrDefault(0f));

    /// <summary>
    /// The attacker's attribute picks the row and the defender's picks the column. Players and
    /// enemies as targets have separate columns.
    /// </summary>
    public static float CalcAttributeCorrectionRate(ATTRIBUTE_TYPE attackerType, ATTRIBUTE_TYPE defenderType, bool isTargetSlayer)
    {
        var row = AttributeCorrelationMstTable.Require(attackerType);
        return defenderType switch
        {
            ATTRIBUTE_TYPE.NONE => isTargetSlayer ? row.SlayerCorrelationNone : row.EnemyCorrelationNone,
            ATTRIBUTE_TYPE.FIRE => isTargetSlayer ? row.SlayerCorrelationFire : row.EnemyCorrelationFire,
            ATTRIBUTE_TYPE.WATER => isTargetSlayer ? row.SlayerCorrelationWater : row.EnemyCorrelationWater,
            ATTRIBUTE_TYPE.TREE => isTargetSlayer ? row.SlayerCorrelationTree : row.EnemyCorrelationTree,
            ATTRIBUTE_TYPE.LIGHT => isTargetSlayer ? row.SlayerCorrelationLight : row.EnemyCorrelationLight,
            ATTRIBUTE_TYPE.DARK => isTargetSlayer ? row.SlayerCorrelationDark : row.EnemyCorrelationDark,
            _ => 1f,
        };
    }

    static float CalcAttributeCorrectionRate(ATTRIBUTE_TYPE attackerType, BattleCharacter target) =>
        CalcAttributeCorrectionRate(attackerType, target.BattleParam.BasicParam.DefenceAttributeType, target.IsPlayer);

    /// <summary>
    /// Only exactly 1 is neutral; 1.01 already counts as a weakness.
    /// </summary>
    public static DAMAGE_ADVANTAGE_TYPE CalcDamageAdvantageType(float attributeRate) => attributeRate switch
    {
        < 1f => DAMAGE_ADVANTAGE_TYPE.RESIST,
        > 1f => DAMAGE_ADVANTAGE_TYPE.WEAK,
        _ => DAMAGE_ADVANTAGE_TYPE.NONE,
    };

    public static float CalcAttributeDamping(float resultDamage, ATTRIBUTE_TYPE type, BattleCharacter target) =>
        target.BattleParam.GetResistAttributeValue(type) / 100f * resultDamage;

    /// <summary>
    /// A player as target uses their own defensive rate, and the rate carried by the blow is then
    /// ignored.
    /// </summary>
    public static float CalcSpritBurstRate(in AttackData data, BattleCharacter target) =>
        target.IsPlayer ? target.BattleParam.DefSpiritBurstRate : data.SpiritBurstRate;

    public static float CalcCriticalRate(bool isCritical) => isCritical ? ConfigKey.RACE_CRITICAL_RATE.ToFloatOrDefault(0f) : 1f;

    public static int CalcGuardReductionDamage(int damage, BattleCharacter target, bool isForce) =>
        isForce || target.IsGuarding ? (int)MathF.Floor(damage * target.BattleParam.DefGuardRate) : damage;

    /// <summary>
    /// With 100 health and a safe hp of 30, a blow of 90 is cut to 70. At exactly 30 nothing more
    /// is taken, but a fighter already below 30 is not protected. The health check also keeps the
    /// upper bound of the clamp from going negative.
    /// </summary>
    public static int CalcSafeHpAdjustment(int damage, int safeHp, BattleCharacter target) =>
        safeHp > 0 && target.BattleParam.Hp >= safeHp ? Math.Clamp(damage, 0, target.BattleParam.Hp - safeHp) : damage;

    /// <summary>
    /// Rounds up, unlike damage: 0.25 of 250 heals 63. The current health is not considered, so the
    /// result may exceed what is missing.
    /// </summary>
    public static int CalcHealHpValue(in AttackData data, int maxHp) => Math.Clamp((int)MathF.Ceiling(maxHp * data.Power), 0, maxHp);

    public static float CalcHealMpValue(in AttackData data, float maxTime) => Math.Clamp(data.Power * maxTime, 0f, maxTime);
}
