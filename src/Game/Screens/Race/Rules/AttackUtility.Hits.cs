namespace Velda.Race;

public static partial class AttackUtility
{
    public static bool CommonHit(AttackData data, BattleCharacter? target, bool isShowDamage, bool canDead, Action? targetDeadFunc) =>
        CommonHit(ref data, target, isShowDamage, canDead, targetDeadFunc);

    /// <summary>The one way in which anything acts on a fighter. A record does one thing: the first that it asks for.</summary>
    /// <param name="canDead">False while a production holds the target: it falls when that is over.</param>
    /// <returns>Whether the record was used up or landed.</returns>
    public static bool CommonHit(ref AttackData data, BattleCharacter? target, bool isShowDamage, bool canDead, Action? targetDeadFunc)
    {
        if (RaceConfigDataManager.Instance is not { IsAllInvincible: false } || target == null || target.IsDead && canDead) return false;

        return HelpGuardSeq(target, data)
            || BornusDamageSeq(data, target)
            || BuffSeq(data, target)
            || AbnormalSeq(ref data, target)
            || HealSeq(data, target, isShowDamage)
            || DamageSeq(data, target, isShowDamage || target.IsShowDamage, canDead, targetDeadFunc);
    }

    public static bool HelpGuardSeq(BattleCharacter target, in AttackData data)
    {
        if (!target.BattleParam.IsHelpGuard) return false;
        if (data.AbnormalStatus != ABNORMAL_STATUS.NONE) return true;

        PlayHitAttributeSE(data.AttributeType, isCritical: false);
        PlayHelpGuardEffect(target);
        if (target is PlayerCharacter player) player.CallHelperDamageCallback(data);
        return true;
    }

    /// <summary>A blow as the friend takes it who stepped in: guarded, and never deadly.</summary>
    public static bool HelpGuardDamage(BattleCharacter target, AttackData data)
    {
        PlayHitAttributeSE(data.AttributeType, isCritical: false);
        var damage = CalcFinalDamage(data, target, isCritical: false, isGuardForced: true, safeHp: 1);
        ShowSideDamage(target, damage);
        target.BattleParam.OnDamage(damage, null);
        return true;
    }

    public static bool BornusDamageSeq(in AttackData data, BattleCharacter target)
    {
        if (data.TargetStatus != TARGET_STATUS_TYPE.DAMAGE_UP) return false;
        target.BattleParam.PermanenceRateDamageBonus = data.Power;
        return true;
    }

    public static bool BuffSeq(in AttackData data, BattleCharacter target)
    {
        if (data.TargetStatus == TARGET_STATUS_TYPE.NONE || data.EffectType is not (EFFECT_TYPE.BUFF or EFFECT_TYPE.DEBUFF)) return false;
        if (!target.IsDead) target.AddBuffStatus(CreateStatusAilmentData(data));
        return true;
    }

    public static bool AbnormalSeq(ref AttackData data, BattleCharacter target)
    {
        if (data.AbnormalStatus is ABNORMAL_STATUS.NONE or ABNORMAL_STATUS.DEATH) return false;
        if (target.IsDead || data.AbnormalExecuted || target.BattleParam.IsResistAbormalStatus(data.AbnormalStatus)) return true;

        var chance = data.AbnormalActiveteRate;
        var guard = chance <= 100f && target.IsGuarding ? ConfigKey.RACE_GUARD_ABNORMAL_RATE.ToFloatOrDefault(0f) : 1f;
        if (chance > 0f && !JudgmentRate(chance * guard)) return true;

        data.AbnormalExecuted = true;
        target.AddAbnormalStatus(CreateStatusAilmentData(data));
        if (data.IsMotion) target.OrderDamage(consecutive: false, mode: 1, isPowerAttack: false);
        return true;
    }

    public static bool HealSeq(in AttackData data, BattleCharacter target, bool isShowDamage)
    {
        if (data.EffectType != EFFECT_TYPE.HEAL) return false;
        if (target.IsDead) return true;

        PlayHealSE(isLarge: false);
        PlayHitEffect(target, data.AttributeType, data.EffectType, data.TargetStatus, isRandom: false);
        switch (data.TargetStatus)
        {
            case TARGET_STATUS_TYPE.HP:
                var heal = CalcHealHpValue(data, target.BattleParam.MaxHp);
                if (isShowDamage) target.ShowBattleDamageUI(new DamageNumber(DamageKind.Heal, heal));
                target.BattleParam.OnHeal(heal);
                break;
            case TARGET_STATUS_TYPE.MP:
                foreach (var slot in target.SkillMgr.GetSkillSlotObjectList())
                    slot.RecoverTime(CalcHealMpValue(data, slot.Mst.SkillRecastTime));
                break;
            case TARGET_STATUS_TYPE.ABNORMAL_STATUS:
                target.CancelAllAbnormalStatus();
                break;
        }
        return true;
    }

    /// <summary>One bite of poison or fire; it leaves the last point of health.</summary>
    public static bool CommonContinueDamage(BattleCharacter target, float percent)
    {
        var param = target.BattleParam;
        if (param.Hp < 2) return false;

        var damage = Math.Clamp(ToRatioInt(param.MaxHp, percent), 0, param.Hp - 1);
        if (target.IsShowDamage) ShowSideDamage(target, damage);
        param.OnDamage(damage, null);
        return true;
    }

    /// <summary>Against a boss, ranks go by the damage dealt.</summary>
    public static void CalcAddContributionCount(in AttackData data, BattleCharacter target, int damageVal)
    {
        if (target.CharaType != CHARACTER_TYPE.ENEMY || !target.IsBossMode) return;
        if (ProductionManager.Instance is not { } director || RaceConfigDataManager.Instance is not { IsBossRace: true }) return;

        var amount = Math.Min(damageVal, target.BattleParam.Hp);
        director.CheckTutorialContribution(target);
        ProductionManager.CollectionSystem.AddContribution(data.OwnerId, amount, data.OwnerCharaType);
    }

    /// <summary>Takes damage without flinching.</summary>
    public static bool IsSuperArmor(BattleCharacter chara) =>
        chara.ActionState is BATTLE_ACTION_STATE.DOWN or BATTLE_ACTION_STATE.SKILL_1 or BATTLE_ACTION_STATE.SKILL_2;

    static bool DamageSeq(in AttackData data, BattleCharacter target, bool isShown, bool canDead, Action? targetDeadFunc)
    {
        var param = target.BattleParam;
        if (param.IsInvincibleMode) return false;
        if (!JudgmentHit(data.RateHit))
        {
            if (isShown) target.ShowBattleDamageUI(new DamageNumber(DamageKind.Miss, 0));
            return false;
        }

        PlayHitEffect(target, data.AttributeType, data.EffectType, data.TargetStatus, isRandom: true);
        var isCritical = JudgmentCritical(data.RateCritical >= BattleParameter.MAX_CRITICAL, data.RateCritical);
        if (isShown) PlayHitAttributeSE(data.AttributeType, isCritical);
        target.OnDamageEvent(isDamage: true, isHit: true, isCritical, isHeal: false, isShown);

        var damage = CalcFinalDamage(data, target, isCritical, isGuardForced: false, param.SafeHp);
        CalcAddContributionCount(data, target, damage);
        if (isShown) ShowDamage(target, damage, data.AttributeType, isCritical);

        if (param.OnDamage(damage, null))
        {
            if (canDead) target.OrderDead(isDeadProduction: true);
            else target.OrderDamage(consecutive: true, mode: 0, isPowerAttack: data.IsLast);
            targetDeadFunc.Call();
        }
        else if (data.IsMotion && !IsSuperArmor(target) && !target.IsGuarding)
        {
            target.OrderDamage(consecutive: !canDead, mode: 0, data.IsPowerAttack);
        }
        return true;
    }
}
