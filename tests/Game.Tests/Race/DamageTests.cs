/*
 * Checks how much health a blow takes under defence, attributes, guard and spirit burst, and what
 * happens at the edge of death. The first test calls the damage formula directly; the others
 * strike fighters and read health, state and callbacks. The expected numbers rest on the Config
 * table and the fighter values of the base class.
 */
using Velda.Race;
using Xunit;
using static ATTRIBUTE_TYPE;

namespace Velda.Game.Tests.Race;

public class DamageTests : BattleTest
{
    /// <summary>
    /// The defence rate is 100 / 300, cut to 0.33, so 1000 * 1.2 * 0.33 = 396; a defence of 295 is
    /// cut to the same rate. Tree takes 1.5 times as much and water 0.75. A resistance of 50 halves
    /// the 594, one above 100 stops at 0, and without defence the damage limit applies.
    /// </summary>
    [Theory]
    [InlineData(300, NONE, 0, 396)]
    [InlineData(295, NONE, 0, 396)]
    [InlineData(300, TREE, 0, 594)]
    [InlineData(300, WATER, 0, 297)]
    [InlineData(300, TREE, 50, 297)]
    [InlineData(300, TREE, 150, 0)]
    [InlineData(0, NONE, 0, 999999)]
    public void ABlowOfFireIsWorth(int defense, ATTRIBUTE_TYPE against, int resistance, int expected)
    {
        var target = Fighter(defense: defense, attribute: against);
        target.BattleParam.BasicParam.AddResistAttribute(FIRE, resistance);
        Assert.Equal(
            expected, AttackUtility.CalcFinalDamage(Blow(1000, 1.2f, FIRE), target, isCritical: false, isGuardForced: false, safeHp: 0));
    }

    [Fact]
    public void AGuardHalvesABlowButNotAShareOfHealth()
    {
        var target = Fighter(CHARACTER_TYPE.PLAYER);
        target.ChangeState(BATTLE_ACTION_STATE.GUARD_1);
        target.BattleParam.ExecuteActionGuardRate();
        Hit(target, Blow(200));
        Assert.Equal(900, target.BattleParam.Hp);
        // A quarter of the 1000 maximum goes in full, from 900 to 650. Halved by the guard it
        // would have left 775.
        Hit(target, Blow(0) with { MaxHpDamageRate = 0.25f });
        Assert.Equal((650, true), (target.BattleParam.Hp, target.IsGuarding));
    }

    [Fact]
    public void ASpiritBurstDoublesBlowsAndHalvesWounds()
    {
        var (runner, enemy) = (Fighter(CHARACTER_TYPE.PLAYER), Fighter());
        runner.BattleParam.ExecuteSpiritBurstRate();
        // The hit rate is raised to 100 so that the runner's own attack can't miss by chance.
        Hit(enemy, runner.CreateNormalAttackData() with { RateHit = 100f });
        Hit(runner, Blow(100));
        Assert.Equal((800, 950), (enemy.BattleParam.Hp, runner.BattleParam.Hp));
    }

    [Fact]
    public void SafeHealthHoldsUntilItIsLiftedAndTheDeadAreLeftAlone()
    {
        var boss = Fighter();
        // The safe health is a percentage: 40 of 1000 keeps 400, however often the boss is struck.
        boss.BattleParam.SetSafeHp(40);
        Hit(boss, Blow(5000));
        Hit(boss, Blow(5000));
        Assert.Equal(400, boss.BattleParam.Hp);

        var deaths = 0;
        boss.BattleParam.SetSafeHp(0);
        Assert.True(AttackUtility.CommonHit(Blow(5000), boss, false, canDead: true, () => deaths++));
        // A blow on the dead reports false and must not run the callback a second time.
        Assert.False(AttackUtility.CommonHit(Blow(5000), boss, false, canDead: true, () => deaths++));
        Assert.Equal((1, BATTLE_ACTION_STATE.DEAD), (deaths, boss.ActionState));
    }

    [Fact]
    public void WhomASpecialSkillKillsFallsWhenItIsOver()
    {
        var enemy = Fighter();
        // During the wait a deadly blow leaves the enemy in its damage state; only ProductionEnd
        // turns that into death.
        enemy.DoProductionWait();
        AttackUtility.CommonHit(Blow(5000), enemy, false, canDead: false, null);
        Assert.Equal(BATTLE_ACTION_STATE.DAMAGE, enemy.ActionState);
        enemy.ProductionEnd();
        Assert.Equal(BATTLE_ACTION_STATE.DEAD, enemy.ActionState);
    }

    [Fact]
    public void TheImmortalKeepATenthAndAHealRoundsUp()
    {
        var rival = Fighter(CHARACTER_TYPE.NPC, hp: 101);
        rival.EnableSystemImmortality(true, 0);
        Hit(rival, Blow(5000));
        // A tenth of 101 is cut to 10, while the heal of 30.3 is rounded up to 31, which makes 41.
        Assert.Equal(10, rival.BattleParam.Hp);
        Hit(rival, Blow(0, 0.3f) with { EffectType = EFFECT_TYPE.HEAL, TargetStatus = TARGET_STATUS_TYPE.HP });
        Assert.Equal(41, rival.BattleParam.Hp);
    }
}
