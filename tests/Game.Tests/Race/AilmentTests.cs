/*
 * Puts ailments and timed attack changes on a fighter and checks how they bite, replace each other
 * and run out. Afflict and Buff send them as blows without attack strength through the ordinary
 * Hit, Pass lets the race run, and the results are read from the fighter's BattleParam.
 */
using Velda.Race;
using Xunit;
using static ABNORMAL_STATUS;

namespace Velda.Game.Tests.Race;

public class AilmentTests : BattleTest
{
    static void Afflict(BattleCharacter target, ABNORMAL_STATUS ailment, float seconds) =>
        Hit(target, Blow(0) with { EffectType = EFFECT_TYPE.DEBUFF, AbnormalStatus = ailment, EffectTime = seconds, IsMotion = false });

    /// <summary>
    /// The rate travels as the power of the blow, and only a rate above 1 is sent as a buff.
    /// </summary>
    static void Buff(BattleCharacter target, float rate, float seconds) => Hit(target, Blow(0, rate) with
    {
        EffectType = rate > 1f ? EFFECT_TYPE.BUFF : EFFECT_TYPE.DEBUFF,
        TargetStatus = TARGET_STATUS_TYPE.ATTACK,
        EffectTime = seconds,
    });

    [Fact]
    public void PoisonBitesInRaceTimeAndNeverKills()
    {
        var (target, row) = (Fighter(), AbnormalMstTable.Require(POISON));
        Afflict(target, POISON, 100f);
        // A little more than two intervals, so exactly two bites have fallen. Each takes
        // CommonParam1 percent of the 1000 health, cut to a whole number.
        Pass(row.CommonParam2 * 2.1f);
        var left = 1000 - 2 * (int)(row.CommonParam1 * 10f);
        Assert.Equal(left, target.BattleParam.Hp);

        RaceTimeManager.Instance.Pause();
        Pass(10f);
        Assert.Equal(left, target.BattleParam.Hp);
        RaceTimeManager.Instance.Resume();
        Pass(100f);
        Assert.Equal((1, false), (target.BattleParam.Hp, target.BattleParam.GetAbnormalStatus()));
    }

    /// <summary>
    /// Within a category the graver ailment wins whichever comes first, while poison and darkness
    /// belong to different ones and stay together.
    /// </summary>
    [Theory]
    [InlineData(POISON, DEADLY_POISON, false, true)]
    [InlineData(DEADLY_POISON, POISON, true, false)]
    [InlineData(POISON, DARKNESS, true, true)]
    [InlineData(STUN, FATIGUE, false, true)]
    [InlineData(STUN, PETRIFICATION, true, false)]
    public void OfOneCategoryTheGraverStays(ABNORMAL_STATUS first, ABNORMAL_STATUS second, bool hasFirst, bool hasSecond)
    {
        var target = Fighter();
        Afflict(target, first, 5f);
        Afflict(target, second, 5f);
        Assert.Equal((hasFirst, hasSecond), (target.BattleParam.GetAbnormalStatus(first), target.BattleParam.GetAbnormalStatus(second)));
    }

    [Fact]
    public void AStunBreaksOffAnAttackAndCanBeTappedAwayUnlikeDarkness()
    {
        var target = Fighter();
        target.OrderAttack();
        Afflict(target, STUN, 5f);
        Afflict(target, DARKNESS, 5f);
        Assert.Equal((true, true, 40f), (target.IsIdle, target.IsBattleActionLimit, target.BattleParam.Hit));

        // Four of the five seconds are taken off the stun, which is gone after 1.1. Darkness
        // ignores the same call and lasts its full time, after which Hit returns from 40 to 81.
        target.AddReduceAbnormalTime(4f, STUN);
        target.AddReduceAbnormalTime(4f, DARKNESS);
        Pass(1.1f);
        Assert.Equal((false, 40f), (target.IsBattleActionLimit, target.BattleParam.Hit));
        Pass(4f);
        Assert.Equal(81f, target.BattleParam.Hit);
    }

    [Fact]
    public void TheStrongestBuffCountsAndADebuffUndoesAll()
    {
        var target = Fighter();
        var icons = Root.GetComponentInChildren<EnemyUI>(includeInactive: true)!;
        Buff(target, 1.25f, 10f);
        Buff(target, 1.5f, 1f);
        // Buffs don't multiply: 1.25 and 1.5 give 150, not 187. When the stronger ends, the weaker
        // still has time left and gives 125.
        Assert.Equal(150, target.BattleParam.Atk);
        Pass(1.1f);
        Assert.Equal((125, true), (target.BattleParam.Atk, icons.IsStatusView));

        Buff(target, 0.5f, 1f);
        Assert.Equal(50, target.BattleParam.Atk);
        Pass(1.1f);
        // The first buff would have run for ten seconds, but the debuff removed it, so the attack
        // returns to 100 and not to 125.
        Assert.Equal((100, false), (target.BattleParam.Atk, icons.IsStatusView));
    }
}
