/*
 * Decides what an enemy does on its turn, in one way for ordinary fights and in another for
 * bosses. Both wait for the action timer, then start a charge, carry a running one on, or make a
 * normal attack; a boss must first have a target locked. mLesson runs across this:
 * CheckTutorialImmortality sets it and makes the enemy immortal, and EndLesson lifts both once the
 * lesson's event has happened.
 */
namespace Velda.Race;

// What an enemy does when its turn comes, and how the enemies of lessons wait for theirs to be learnt.
partial class EnemyCharacter
{
    Action<BattleCharacter?, bool>? OnSelectBossTargetCallback;

    /// <summary>Whom a boss will strike next.</summary>
    BattleCharacter? mLockTarget;

    /// <summary>The lesson that this enemy has still to give; until then it cannot fall.</summary>
    ENEMY_SPECIAL_TYPE mLesson;

    /// <summary>The rows that start a skill after a number of actions.</summary>
    public EnemyAiMst[] CountedActions => field ??=
        [.. EnemyMst.ActionAiList.Select(EnemyAiMstTable.Require)
            .Where(static row => row.ActionCondition == ENEMY_ACTION_CONDITION.ACTION_COUNT)];

    static bool IsTutorial => ProductionManager.Exists && ProductionManager.CollectionSystem.IsTutorial;

    /// <param name="onSelected">Gets whom the boss aims at, or none, and whether it will hit all.</param>
    public void SetBossTargetSelect(Action<BattleCharacter?, bool>? onSelected) => OnSelectBossTargetCallback = onSelected;

    public void DisableTutorialImmortality() => EnableSystemImmortality(false, 0);

    protected override bool OnMyNormalBattleCommand(IAISystem ai)
    {
        if (!IsActiveTimerEnd || IsBattleActionLimit) return false;
        // With the close combat lesson pending, this block and the attack below are both barred,
        // so the enemy does nothing on its turn until MyStartCloseCombat ends the lesson.
        if (IsUserBattle && mLesson != ENEMY_SPECIAL_TYPE.TUTORIAL_CLOSE_COMBAT)
        {
            if (TryCharge(ai)) return false;
            if (mIsNotAttackTiming)
            {
                OnSkillChargeAction();
                return true;
            }
        }
        return mLesson != ENEMY_SPECIAL_TYPE.TUTORIAL_CLOSE_COMBAT && ai.OnNormalAttack(this);
    }

    protected override bool OnMyBossBattleCommand(IAISystem ai)
    {
        // A target is picked only while idle or charging, and only if there is none yet, so the
        // lock does not jump about during an attack.
        if (mLockTarget == null && (IsIdle || mIsNotAttackTiming) && GetBossTargetsFunc?.Invoke() is { Count: > 0 })
            AutoSelectBossTargets();
        if (!IsActiveTimerEnd) return false;
        // A target that died or stopped running is let go, and a later turn picks another.
        if (mLockTarget is not { IsDead: false, IsRunning: true } target)
        {
            mLockTarget = null;
            return false;
        }
        ChangeBattleTarget(target);
        // A cancelled charge is not wound up again: its remembered skill is fired as soon as no
        // special production is on.
        if (mIsReActSkill)
        {
            if (!IsSpecialProduction) FireChargedSkill();
            return false;
        }

        ai.CheckActionCount(this);
        // In boss mode ReadyAutoSkill accepts only a living player as opponent, so without one no
        // charge is tried.
        if (FindPlayerTarget() != null && TryCharge(ai)) return false;
        if (mIsNotAttackTiming) OnSkillChargeAction();
        if (mIsNotAttackTiming || !ai.OnNormalAttack(this)) return false;
        OnSelectBossTargetCallback.Call(target, false);
        mLockTarget = null;
        return true;
    }

    protected override void MyAutoSelectBossTarget(BattleCharacter[] targets)
    {
        // A lock already held is kept. While charging the first target is taken, the same place
        // FindPlayerTarget looks at; when idle the choice is random.
        if (targets.Length == 0 || mLockTarget != null) return;
        if (mIsNotAttackTiming) mLockTarget = targets[0];
        else if (IsIdle) mLockTarget = RandomUtils.Random(targets);
    }

    protected override void ProcesssNormalAttackData(ref AttackData data) => EndLesson(ENEMY_SPECIAL_TYPE.TUTORIAL_NORMAL_ATTACK);

    /// <summary>The tutorial's boss wounds the runner just enough for a burst.</summary>
    protected override void ProcesssSkillAttackData(ref AttackData data)
    {
        // A CalcSpiritBurstRate of 0.3, for example, sets the rate to 0.7, whatever it was before.
        if (IsStageBoss && IsTutorial) data.DamageRate = 1f - Settings.CalcSpiritBurstRate;
    }

    protected override void MyStartCloseCombat() => EndLesson(ENEMY_SPECIAL_TYPE.TUTORIAL_CLOSE_COMBAT);

    bool TryCharge(IAISystem ai)
    {
        if (IsSpecialProduction || !ai.CheckSkillAction(this)) return false;
        ActionConsume();
        return true;
    }

    /// <summary>
    /// Looks at the first target only: null if the list is missing or empty, or if its first entry
    /// is dead or no player.
    /// </summary>
    BattleCharacter? FindPlayerTarget() => GetBossTargetsFunc?.Invoke() is [{ IsPlayer: true, IsDead: false } player, ..] ? player : null;

    void CheckTutorialImmortality()
    {
        var config = RaceConfigDataManager.Instance;
        // Lessons are given only in the player's lane and never by a stage boss. The switch binds
        // before &&, so its result is the last of three conditions.
        var isDue = !IsStageBoss && BelongLane == config.PlayerBelongLane && EnemyMst.SpecialType switch
        {
            ENEMY_SPECIAL_TYPE.TUTORIAL_CLOSE_COMBAT => config.IsSubTutorial(SUB_TUTORIAL_ID.RACE_1),
            ENEMY_SPECIAL_TYPE.TUTORIAL_CHARGE_BREAK => config.IsSubTutorial(SUB_TUTORIAL_ID.RACE_2),
            ENEMY_SPECIAL_TYPE.TUTORIAL_NORMAL_ATTACK => IsTutorial,
            _ => false,
        };
        // An enemy with no lesson due is reset here as well, so nothing is left over from an
        // earlier use.
        mLesson = isDue ? EnemyMst.SpecialType : ENEMY_SPECIAL_TYPE.NONE;
        EnableSystemImmortality(isDue, 0);
    }

    void EndLesson(ENEMY_SPECIAL_TYPE lesson)
    {
        // Only the pending lesson can be ended, and only once, so callers report their event
        // without asking first.
        if (mLesson != lesson) return;
        mLesson = ENEMY_SPECIAL_TYPE.NONE;
        DisableTutorialImmortality();
        // The normal attack lesson depends on IsTutorial and not on a sub tutorial, so it has no
        // such mode to revert.
        if (lesson != ENEMY_SPECIAL_TYPE.TUTORIAL_NORMAL_ATTACK) ProductionManager.Instance.RevertSubTutorialMode();
    }
}
