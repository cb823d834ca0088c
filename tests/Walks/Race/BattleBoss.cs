/*
 * Leads one team to a boss with escorts and then to the grand boss, and another through falls and
 * changes of member. Enemy is whoever is the target now, so boss and escorts are held in locals
 * and compared with it after a tap. Wound, Fell and Charge work by repetition: Until runs a step
 * again and again until the wanted state is there or the time is up. BattleBoss keeps its team
 * immortal except where it is meant to fall, while BattleBossTeam heals its runner on the road
 * instead.
 */
using System.Numerics;
using Velda.Race;

namespace Velda.Walks;

/// <summary>A boss with two escorts: its entrance, the choice of a target, charges, its bars. Then the words of the grand boss.</summary>
sealed class BattleBoss : BattleWalk
{
    protected override void Play()
    {
        Start(BossWithEscorts);
        Team.EnableImmortality(true);
        Until("Telops/BossStart", 120, () =>
        {
            if (Runner.IsAliveBattleTarget && IsCalm) Runner.OnCloseCombatHitEvent(Enemy);
            KeepTapping();
        });
        LookAtMotion("entrance", 3.6f);
        Until(() => Team.IsBossBattle && Runner.IsAliveBattleTarget);
        Wait(1);
        Look("line");

        var boss = Cast.GetMainBossEnemy()!;
        EnemyCharacter[] escorts = [.. Cast.GetBossEnemys().Where(enemy => enemy.IsEscort)];
        Choose(escorts[^1]);
        Look("escort chosen");
        BreakAll(escorts);
        ThreatenAll(boss);
        FallAndRise(boss);
        // The target chosen before the fall must still be the target after the continue.
        Assert.Same(escorts[^1], Enemy);
        Choose(boss);
        TapOnMenuBefore(escorts[^1]);
        UseSlot(1);
        Assert.True(Loss(boss, () => LookAtMotion("special skill", 4.8f)) > 0);

        var gauge = Find<MultipleHpGaugeUI>();
        Assert.True(gauge.NumGauge > 1);
        Until(() => gauge.CurrentNumGauge == 1, 60, Wound);
        Look("last bar", 0.2f);
        FallDuringCharge(boss, escorts[^1]);
        Leave();

        Start(GrandBoss);
        Team.EnableImmortality(true);
        Until(() => Runner.IsAliveBattleTarget && !Cast.EnemyCtrl.IsBattleEventAction);
        // The wounding stops just under 0.68, a little above the first talk at 0.66. The next
        // wounds fall only once a charge has begun, so the talk has to break into that charge.
        Until(() => Enemy.BattleParam.HpRate < 0.68f, 120, Wound);
        Until(() => Enemy.IsChargeBreak && !Director.IsSpecialProduction, 120);
        Until(() => Cast.EnemyCtrl.IsBattleEventAction, 5, Wound);
        Look("talk", 1.2f);
        // Whoever waits long for a charge meets the second talk: the boss keeps the health at which it speaks.
        Assert.Contains([0.66f, 0.33f], rate => MathF.Abs(rate - Enemy.BattleParam.HpRate) < 0.002f);
        // Time and health are read as a pair and again 0.3 seconds later. Both must stand still
        // during the talk, and the last wait shows that the clock moves on after it.
        var (time, hp) = (Text("Timer/Value"), Enemy.BattleParam.Hp);
        Wait(0.3f);
        Assert.Equal((time, hp), (Text("Timer/Value"), Enemy.BattleParam.Hp));
        Until(() => !Cast.EnemyCtrl.IsBattleEventAction && Text("Timer/Value") != time);
    }

    /// <summary>The charge of each escort can be broken. Then the camera shows the whole boss again.</summary>
    void BreakAll(EnemyCharacter[] escorts)
    {
        // The view is taken before the first charge, since this is the place to which the camera
        // has to return after each break.
        var (camera, view) = (ProductionManager.VeldaRaceCamera, ProductionManager.VeldaRaceCamera.Position);
        foreach (var escort in escorts)
        {
            escort.EnableSystemImmortality(true, escort.BattleParam.MaxHp / 2);
            Charge(escort);
        }
        // There is one round for each escort, but none is named: the tap answers whichever charge
        // is due.
        foreach (var _ in escorts)
        {
            Until("ChargeBreak/Now");
            TapAt(0, -150);
            Until(() => Director.IsSpecialProduction, 1);
            Until(() => !Director.IsSpecialProduction);
            // The next round may only begin once the camera is back within 0.01 of the first view,
            // and it gets one second for that.
            Until(() => Vector3.Distance(view, camera.Position) < 0.01f, 1);
        }
    }

    void Charge(EnemyCharacter escort) => Until(() => escort.IsChargeBreak && !Director.IsSpecialProduction, 30, () =>
    {
        // The escort is sent back to idle and given the first action of its own list until it
        // charges. If it charges already, or a special production runs, it gets no new order.
        if (escort.IsChargeBreak || Director.IsSpecialProduction) return;
        escort.SafeOrderIdle();
        escort.ReadyAutoSkill(escort.EnemyMst.ActionAiList[0]);
    });

    /// <summary>With the boss its escorts have lost: nobody has to answer their charges any more.</summary>
    void FallDuringCharge(EnemyCharacter boss, EnemyCharacter escort)
    {
        // Nothing hurts a boss who uses a skill himself.
        Until(() => boss.IsIdle);
        boss.EndBossBattleMode();
        Charge(escort);
        Until("ChargeBreak/Now");
        // A single blow with an attack of 99,999 is meant to fell the boss while the escort still
        // charges. The race must then be decided within a second and the sign of the charge gone,
        // though nobody tapped.
        var blow = Runner.CreateNormalAttackData() with { Atk = 99_999, RateHit = 100 };
        AttackUtility.CommonHit(blow, boss, isShowDamage: true, canDead: true, null);
        Until(() => IsDecided, 1);
        Assert.False(Shows("ChargeBreak/Now"));
    }

    void ThreatenAll(EnemyCharacter boss)
    {
        // The targets are counted before the boss acts. Half a second into his skill there must be
        // just as many marks on the screen.
        var threatened = Cast.EnemyCtrl.GetEnemyBossTargets().Length;
        boss.SafeOrderIdle();
        Assert.True(boss.ReadyAutoSkill(boss.EnemyMst.ActionAiList[0]));
        Wait(0.5f);
        Assert.Equal(threatened, FindAll("Threatened/Body").Count());
    }

    void FallAndRise(EnemyCharacter boss)
    {
        // The team has to be mortal to fall, and Fell is repeated until nobody is left standing.
        // Immortality returns after the continue, because the rest of the race counts on it.
        Team.EnableImmortality(false);
        Until(() => IsWipedOut, 30, () => Fell(boss));
        Tap("Continue/Frame/Window/Yes");
        Until(() => !Runner.IsDead && IsCalm);
        Team.EnableImmortality(true);
    }

    void Wound()
    {
        var (def, hp) = (Enemy.BattleParam.Def, Enemy.BattleParam.MaxHp);
        // The attack equals the target's defence, and Power grows with its MaxHp, so that large
        // and small targets are both worn down in steps: a MaxHp of 20,000 gives a Power of 10,
        // one of 100,000 gives 50. During a special production no blow falls, but the wait still
        // passes.
        var blow = Runner.CreateNormalAttackData() with { Atk = def, Power = hp / 2000f, RateHit = 100 };
        if (!Director.IsSpecialProduction) AttackUtility.CommonHit(blow, Enemy, isShowDamage: true, canDead: true, null);
        Wait(0.3f);
    }

    void Choose(EnemyCharacter enemy)
    {
        Until(() => IsCalm);
        TapOn(enemy);
        Assert.Same(enemy, Enemy);
    }

    /// <summary>What lies over the course keeps its taps.</summary>
    void TapOnMenuBefore(EnemyCharacter other)
    {
        // A tap on the other fighter's place must leave the target as it was. The end of the menu
        // is awaited so that the next tap reaches the course again.
        var chosen = Enemy;
        Tap("Display/Menu");
        Until("MenuDialog/Frame/Window");
        TapOn(other);
        Assert.Same(chosen, Enemy);
        Tap("MenuDialog/Frame/Window/Close");
        Until(() => !Director.IsMenu);
    }

    void TapOn(EnemyCharacter enemy)
    {
        // The point is raised before it is turned into a place on the screen, by 1.8 for a stage
        // boss and by 0.4 for others, so that the tap lands higher on a stage boss.
        var place = Director.GetWgtPlace(enemy.Position + new Vector3(0f, enemy.IsStageBoss ? 1.8f : 0.4f, 0f));
        TapAt(place.X, place.Y);
    }
}

/// <summary>One member falls on the road and the others before the boss; after a continue each can take the fight up.</summary>
sealed class BattleBossTeam : BattleWalk
{
    protected override void Prepare(Player player, Holdings holdings) => FormTeam(player, holdings);

    protected override void Play()
    {
        Start(FirstBoss);
        Meet();
        // Both are kept because Runner and Enemy change later. The fall of the first member is
        // noticed by Runner being somebody else.
        var (first, enemy) = (Runner, Enemy);
        Fell(enemy);
        Until(() => Runner != first && IsCalm);
        enemy.EnableSystemImmortality(false, 0);
        Until(() => Team.IsBossBattle && Runner.IsAliveBattleTarget && IsCalm, 200, () =>
        {
            if (Runner.IsAliveBattleTarget && IsCalm) Runner.OnCloseCombatHitEvent(Enemy);
            // Healing in each round keeps the second member on his feet, so that only the first
            // one falls on the road.
            Heal(Runner);
            KeepTapping();
        });

        var boss = Cast.GetMainBossEnemy()!;
        boss.EnableSystemImmortality(true, boss.BattleParam.MaxHp / 2);
        boss.EndBossBattleMode();
        HealOnBench();
        FallInAutoPlay(boss);
        Until(() => IsWipedOut, 60, () => Fell(boss));
        Tap("Continue/Frame/Window/Yes");
        Until(() => !first.IsDead && !Runner.IsDead && IsCalm);

        var risen = Runner;
        // The boss is turned to whoever runs now. A swap must pass his attention on to the
        // newcomer, who has to be in boss mode as well, and after the way back the earlier runner
        // must be among the targets again.
        boss.ChangeBattleTarget(risen);
        SwapTo(first);
        Assert.Same(first, boss.BattleTarget);
        Assert.True(first.IsBossMode);
        SwapTo(risen);
        Assert.Contains(risen, Cast.EnemyCtrl.GetEnemyBossTargets());
        Leave();
    }

    void SwapTo(PlayerCharacter member)
    {
        // Single throws unless exactly one button belongs to the member. Its place is read once,
        // and the taps on it are repeated for up to 10 seconds until the change has happened.
        var button = Scene.FindComponents<SubPlayerButtonUI>().Single(button => button.IsCheckUniqueId(member.UniqueId));
        var place = PlaceOf(button.Node);
        Until(() => Runner == member, 10, () => TapAt(place.X, place.Y));
    }

    /// <summary>Who waits has no place on the course for a bar.</summary>
    static void HealOnBench()
    {
        // First throws if nobody alive is waiting, so this has to run before the others fall.
        var waiting = Team.AliveOtherPlayers.First();
        Heal(waiting);
        Assert.Null(waiting.UITrans.Node.GetComponentInChildren<EnemyUI>());
    }

    /// <summary>A button whose skill was of no use against the boss doesn't stay grey for the next member.</summary>
    void FallInAutoPlay(EnemyCharacter boss)
    {
        var (fallen, button) = (Runner, Find("Display/Skill1").GetComponent<SkillButtonUI>()!);
        // The button is turned off by hand while the old member runs. It must be free of grey and
        // open to taps again when the next one has taken over.
        button.SetUseEnable(false);
        Tap("Display/Auto");
        Until(() => !Runner.IsManualMode);
        Until(() => Runner != fallen, 30, () =>
        {
            // Runner is asked once more right before the blow, so that it can't hit the member who
            // has just stepped in.
            if (Runner == fallen) Fell(boss);
        });
        Until(() => Runner.IsManualMode, 30, KeepTapping);
        Until(() => IsCalm && !Shows("Display/Skill1/Grey") && CanTap("Display/Skill1"), 10);
    }
}
