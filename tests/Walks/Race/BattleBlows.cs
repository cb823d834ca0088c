/*
 * Plays one fight from the first blows to a deadly duel and checks each step by the health that is
 * lost and the words on the screen. Play fixes the order, since the steps act on the same
 * fighters: BreakCharges teaches the enemy the charge that Charge then calls up, and Duel comes
 * last because it leaves the enemy dead. Many steps wait for IsCalm first, so that an earlier
 * motion doesn't spoil what they measure.
 */
using Velda.Race;

namespace Velda.Walks;

/// <summary>Blows and their numbers, the guard, a charge and a duel.</summary>
sealed class BattleBlows : BattleWalk
{
    const uint SureCharge = 110000221;

    protected override void Play()
    {
        Start(FirstCourse);
        Meet();
        Look("meeting");
        Combine();
        ShowNumbers();
        Guard();
        BreakCharges();
        Duel();
    }

    void Combine()
    {
        var (blows, hp) = (0, Enemy.BattleParam.Hp);
        for (var tap = 0; tap < 12; tap++)
        {
            TapAt(0, -150);
            if (tap % 2 == 0) Look("combination", 0.05f);
            else Wait(0.1f);
            // Health is set back after each tap, so each comparison starts from the same amount
            // and a tap counts once at most. Of twelve taps only three or four may land a blow.
            if (Enemy.BattleParam.Hp < hp) blows++;
            Enemy.BattleParam.SetCurHp(hp);
        }
        Assert.InRange(blows, 3, 4);
        Until(() => IsCalm);
    }

    void ShowNumbers()
    {
        Enemy.BattleParam.BasicParam.DefenceAttributeType = ATTRIBUTE_TYPE.TREE;
        Show("CRITICAL", () => Strike(Runner, Enemy, critical: 100));
        Show("WEAK", () => Strike(Runner, Enemy, ATTRIBUTE_TYPE.FIRE));
        Show("RESIST", () => Strike(Runner, Enemy, ATTRIBUTE_TYPE.WATER));
        Show("MISS", () => Strike(Runner, Enemy, hit: -1));

        void Show(string word, Action strike)
        {
            Heal(Enemy);
            Wait(0.8f);
            strike();
            Look(word, 0.2f);
            Assert.True(Says(word));
        }
    }

    void Guard()
    {
        Until(() => IsCalm);
        var open = Strike(Enemy, Runner);
        LookAtMotion("hurt", 1.5f, 6);
        Until(() => IsCalm);
        // A drag over a single unit is in effect a held finger, and the blow falls while it is
        // down. If the open blow took 100, the guarded one must take 40 to 60.
        Drag(new(0, -150), new(0, -149), 0.6f, () =>
        {
            Assert.InRange(Strike(Enemy, Runner), open * 0.4f, open * 0.6f);
            Look("guard", 0.1f);
        });

        Runner.BattleParam.SetCurHp(Runner.BattleParam.MaxHp / 3);
        Strike(Enemy, Runner);
        Look("low health", 15);
        Assert.Equal(2, FindAll("Fighters/Bar/Body").Count());
        Heal(Runner);
        Look("healed", 0.3f);
    }

    void BreakCharges()
    {
        Teach(Enemy, EnemyAiMstTable.Require(SureCharge).ExecutionSkillId);
        Charge();
        Look("charge", 1);
        Until("ChargeBreak/Now");
        Look("the moment", 0);
        Assert.False(CanTap("Display/Skill1"));
        TapAt(0, -150);
        Assert.True(Loss(Enemy, () => LookAtMotion("rush", 4)) > 0);

        Charge();
        // The same tap, made while the sign still shows Touch, is too early: now the runner loses
        // health and not the enemy.
        Until("ChargeBreak/Touch");
        Assert.True(CanTap("Display/Skill1"));
        TapAt(0, -150);
        Assert.True(Loss(Runner, () => LookAtMotion("too early", 3, 6)) > 0);
    }

    void Charge()
    {
        Until(() => IsCalm && Enemy.IsIdle && !Enemy.IsBattleActionLimit);
        Enemy.RestartBossBattleMode();
        Assert.True(Enemy.ReadyAutoSkill(SureCharge));
    }

    void Duel()
    {
        var (duel, enemy) = (Find("Hud/Duel").GetComponent<CloseCombatSystem>()!, Enemy);
        // A charge that was stopped would never end.
        Until(() => IsCalm && enemy.IsIdle && !Runner.IsBattleActionLimit);
        enemy.EndBossBattleMode();
        enemy.EnableSystemImmortality(false, 0);
        Heal(enemy);
        duel.StartCloseCombat(Runner, enemy);
        Until("Duel/Count");
        // One tap is too few to win. The enemy has to survive this duel, because the second one,
        // won with five taps, is fought against the same fighter.
        TapAt(0, -150);
        LookAtMotion("duel lost", 3.5f, 6);
        Assert.False(enemy.IsDead);

        Until(() => IsCalm && enemy.IsIdle);
        duel.StartCloseCombat(Runner, enemy);
        Until("Duel/Count");
        for (var tap = 0; tap < 5; tap++) TapAt(0, -150);
        LookAtMotion("duel won", 1.8f, 6);
        Assert.True(enemy.IsDead);
    }
}
