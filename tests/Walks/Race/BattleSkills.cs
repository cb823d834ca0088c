/*
 * Uses the runner's skills, lets him suffer those of the enemy and ends with the spirit burst.
 * Suffer repeats an enemy skill until its effect is seen, then Watch waits for the effect to pass,
 * so that one state is over before the next begins. Comparisons are made between two measured
 * values, such as blows before and during the burst.
 */
using Velda.Race;

namespace Velda.Walks;

/// <summary>Skills, what they leave behind, and the spirit burst.</summary>
sealed class BattleSkills : BattleWalk
{
    const uint Poison = 62001, Stun = 62003, Darkness = 62005, AttackUp = 3001, DefenseDown = 63002;

    protected override void Play()
    {
        Start(FirstCourse);
        Meet();
        UseSlot(2);
        Assert.True(Loss(Enemy, () => LookAtMotion("common skill", 1.2f, 6)) > 0);
        // UseSlot counts from 1 and GetSkillSlotObject from 0, so this is the skill that was just
        // used.
        Assert.False(Runner.SkillMgr.GetSkillSlotObject(1)!.CanExecute);
        Look("refilling", 4);
        Until(() => Runner.SkillMgr.GetSkillSlotObject(1)!.CanExecute);
        Look("ready", 0.15f);

        Heal(Enemy);
        UseSlot(1);
        Assert.True(Loss(Enemy, () => LookAtMotion("special skill", 6, 18)) > 0);
        Until(() => IsCalm);

        Suffer(Poison, () => Runner.BattleParam.GetAbnormalStatus(ABNORMAL_STATUS.POISON));
        Suffer(Stun, () => Runner.IsBattleActionLimit);
        Suffer(Darkness, () => Runner.BattleParam.RateHit < 1f);
        Suffer(DefenseDown, () => Runner.BattleParam.RateDef < 1f);
        Use(Runner, AttackUp);
        Watch(() => Runner.BattleParam.RateAtk > 1f);
        // Ten taps must shorten the stun by about 2 seconds, or 0.2 for each tap. Both times
        // include the same small delays, which the subtraction largely removes.
        Assert.InRange(SecondsStunned(taps: 0) - SecondsStunned(taps: 10), 1.8, 2.2);
        OrderUnknownSkill();
        Burst();
    }

    /// <summary>Whoever gave the order goes on, and the enemy can still be hurt.</summary>
    void OrderUnknownSkill()
    {
        Until(() => IsCalm && Enemy.IsIdle);
        Heal(Enemy);
        var isOver = false;
        // The callback only sets a flag. It is checked after the blow, which gives the order time
        // to end.
        Enemy.OnEnemySkill(AttackUp, () => isOver = true);
        Assert.True(Strike(Runner, Enemy) > 0);
        Assert.True(isOver);
    }

    double SecondsStunned(int taps)
    {
        Until(() => IsCalm);
        var start = Clock.Now;
        Runner.AddAbnormalStatus(new StatusAilmentData(ABNORMAL_STATUS.STUN, TARGET_STATUS_TYPE.NONE, 8f, 0f, false));
        Until(() => Runner.IsBattleActionLimit);
        for (var i = 0; i < taps; i++) KeepTapping();
        Until(() => !Runner.IsBattleActionLimit);
        return Clock.Now - start;
    }

    void Suffer(uint skillId, Func<bool> isActing)
    {
        Until(isActing, 60, () =>
        {
            Until(() => Enemy.IsIdle);
            Heal(Runner);
            Use(Enemy, skillId);
            // The wait also ends when the enemy is idle again, so a skill without effect leads to
            // another attempt.
            Until(() => isActing() || Enemy.IsIdle);
        });
        Watch(isActing);
    }

    void Watch(Func<bool> isActing)
    {
        Until(isActing);
        LookAtMotion("under a spell", 1.8f, 3);
        Until(() => !isActing() && IsCalm);
    }

    void Burst()
    {
        Heal(Enemy);
        // The plain blow has to be measured before the burst starts. If it took 100, a blow in the
        // burst must take 175 to 225.
        var plain = Strike(Runner, Enemy);
        Runner.ForceExecuteSpiritBurst();
        LookAtMotion("burst", 3.6f);
        Until(() => IsCalm);
        Heal(Enemy);
        Assert.InRange(Strike(Runner, Enemy), plain * 1.75f, plain * 2.25f);
        Look("in a burst", 0.2f);
    }
}
