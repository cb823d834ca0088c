using Velda.Race;

namespace Velda.Walks;

/// <summary>Base of the walks that stay in one fight, and try there what a player may meet in many.</summary>
abstract class BattleWalk : RaceWalk
{
    protected static EnemyCharacter Enemy => (EnemyCharacter)Runner.BattleTarget!;
    protected static bool IsCalm => Runner.IsIdle && !Director.IsSpecialProduction;

    /// <summary>Runs up to the next enemy, which then neither falls nor acts by itself.</summary>
    protected void Meet()
    {
        Until(() => Runner.ActionMode == CHARACTER_MODE.BATTLE && Runner.IsAliveBattleTarget && IsCalm, 60);
        Enemy.EnableSystemImmortality(true, Enemy.BattleParam.MaxHp / 4);
        Enemy.BattleData.CanCloseCombat = false;
        Enemy.EndBossBattleMode();
    }

    protected static void Heal(BattleCharacter fighter) => fighter.BattleParam.OnHeal(fighter.BattleParam.MaxHp);

    /// <summary>The health that somebody loses meanwhile.</summary>
    protected static int Loss(BattleCharacter fighter, Action meanwhile)
    {
        var before = fighter.BattleParam.Hp;
        meanwhile();
        return before - fighter.BattleParam.Hp;
    }

    protected static int Strike(
        BattleCharacter striker, BattleCharacter target, ATTRIBUTE_TYPE attribute = default, float hit = 100, float critical = -1)
    {
        var blow = striker.CreateNormalAttackData() with { AttributeType = attribute, RateHit = hit, RateCritical = critical };
        return Loss(target, () => AttackUtility.CommonHit(blow, target, isShowDamage: true, canDead: false, null));
    }

    /// <summary>Strikes the runner down, as soon as he can be struck.</summary>
    protected void Fell(BattleCharacter striker)
    {
        var blow = striker.CreateNormalAttackData() with { Atk = 99_999, RateHit = 100 };
        Runner.EnableSpiritBurst(false);
        if (!Runner.IsDead && !Director.IsSpecialProduction) AttackUtility.CommonHit(blow, Runner, false, canDead: true, null);
        Wait(0.3f);
    }

    /// <summary>Any skill, whether it is the user's own or not.</summary>
    protected static void Use(BattleCharacter user, uint skillId)
    {
        Teach(user, skillId);
        Assert.True(user.OrderSkill(skillId, null));
    }

    protected static void Teach(BattleCharacter user, uint skillId)
    {
        if (user.SkillMgr.GetSkillData(skillId) == null) user.SkillMgr.AddSkill(ActiveSkillMstTable.Require(skillId));
    }

    /// <summary>Presses again where a blow has come between.</summary>
    protected void UseSlot(int number) => Until(() => Runner.SkillMgr.IsExecute, 30, () =>
    {
        Until(() => IsCalm);
        Runner.SkillMgr.AllRecastFull();
        Tap($"Display/Skill{number}");
        Wait(Team.IsBossBattle ? 0.4f : 0f);
    });
}
