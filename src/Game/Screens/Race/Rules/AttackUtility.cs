namespace Velda.Race;

/// <summary>The rules of a blow: here how it is put together, in the other parts what it is worth and what it does.</summary>
public static partial class AttackUtility
{
    public static AttackData CreateAttackData(
        int atk, float power, float hitRate, float criticalRate, int ownerId, bool isHitStop, ATTRIBUTE_TYPE attribute,
        CHARACTER_TYPE ownerType, float spiritBurstRate, float damageBonus, ABNORMAL_STATUS abnormal) => new()
        {
            Atk = atk,
            Power = power,
            ContributionRate = 1f,
            SpiritBurstRate = spiritBurstRate,
            RateCritical = criticalRate,
            RateHit = hitRate,
            AttributeType = attribute,
            AbnormalStatus = abnormal,
            EffectType = EFFECT_TYPE.ATTACK,
            IsMotion = true,
            OwnerId = ownerId,
            OwnerCharaType = ownerType,
            IsHitStop = isHitStop,
            DamageBonus = damageBonus,
        };

    public static AttackData CreateSkillData(
        float power, float criticalRate, float contributionRate, bool isPowerAttack, float spiritBurstRate, SkillEffectMst mst,
        BattleCharacter chara) => new()
        {
            Atk = mst.EffectType == EFFECT_TYPE.ATTACK ? chara.BattleParam.Atk : 0,
            Power = power,
            ContributionRate = contributionRate,
            SpiritBurstRate = spiritBurstRate,
            RateCritical = criticalRate,
            RateHit = BattleParameter.MAX_HIT,
            IsSkill = true,
            AttributeType = mst.Attribute.FirstOrDefault(),
            AbnormalStatus = mst.AbnormalStatus,
            AbnormalActiveteRate = mst.SkillEffectActivateRate,
            TargetStatus = mst.TargetStatusType,
            EffectType = mst.EffectType,
            EffectTime = mst.SkillEffectTime,
            IsMotion = true,
            IsPowerAttack = isPowerAttack,
            OwnerId = chara.UniqueId,
            OwnerCharaType = chara.CharaType,
            DamageBonus = chara.BattleParam.PermanenceRateDamageBonus,
        };

    /// <summary>The ailment that follows an enemy's ordinary blow.</summary>
    public static AttackData CreateNormalAbnormalData(ABNORMAL_STATUS st, float rate, float time, BattleCharacter chara, int targetId) =>
        new()
        {
            AbnormalStatus = st,
            AbnormalActiveteRate = rate,
            AbnormalExecuted = chara.BattleParam.GetTemporaryAttackAbnormalData(st, targetId),
            EffectType = EFFECT_TYPE.DEBUFF,
            EffectTime = time,
            IsMotion = true,
            OwnerId = chara.UniqueId,
            OwnerCharaType = chara.CharaType,
        };

    public static StatusAilmentData CreateStatusAilmentData(in AttackData data) =>
        new(data.AbnormalStatus, data.TargetStatus, data.EffectTime, data.Power, data.EffectType == EFFECT_TYPE.BUFF);

    public static bool JudgmentRate(float rate) => RandomUtils.Range(0f, 100f) <= rate;

    public static bool JudgmentHit(float hitRate) => JudgmentRate(hitRate);

    public static bool JudgmentCritical(bool isCritical, float criticalRate) => isCritical || JudgmentRate(criticalRate);

    public static float ToRoundDown(float dValue, int iDigits)
    {
        var power = MathF.Pow(10f, iDigits);
        return MathF.Floor(power * dValue) / power;
    }

    /// <summary>The share of health that every gauge and threshold goes by.</summary>
    public static float CalcHpRate(int curHp, int maxHp) => curHp <= 0 ? 0f : Math.Min(ToRoundDown((float)curHp / maxHp, 3), 1f);

    public static int ToRatioInt(int value, int percent) => (int)Math.Floor((long)value * percent / 100d);

    public static int ToRatioInt(int value, float percent) => (int)MathF.Floor(value * percent / 100f);

    public static float ToFloatPercent(float percent) => percent / 100f;
}
