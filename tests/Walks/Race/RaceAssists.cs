/*
 * Plays through the help that others can give a runner, in two races. The first waits for the
 * chain and the guard in whichever order chance brings them; the second sets up the rival's help,
 * then swaps the runner, spends the burst and leaves auto play. Accept handles each assist from
 * its explanation to the end of its cut-in. Throughout, the race timer must stand still during a
 * cut-in or swap and run again afterwards.
 */
using Velda.Race;

namespace Velda.Walks;

/// <summary>The three assists, each explained, offered and played; a swap, the burst gauge, and the end of auto play.</summary>
sealed class RaceAssists : RaceWalk
{
    protected override bool KnowsAssists => false;

    protected override void Prepare(Player player, Holdings holdings)
    {
        FormTeam(player, holdings);
        holdings.Give(REWARD_TYPE.PROOF, BurstGauge.ProofId, 1);
    }

    protected override void Play()
    {
        Start(FirstCourse);
        Team.EnableImmortality(true);
        Until(() => Runner.IsAliveBattleTarget);
        var enemy = Runner.BattleTarget!;
        // Both sides must last, since the waits for the two assists may take up to 200 and then
        // 400.
        enemy.EnableSystemImmortality(true, enemy.BattleParam.MaxHp / 2);

        // The chain follows an attack skill, and the guard a blow at one who is wounded: both by chance.
        Until(() => NavigationUI.IsPlaying && Shows("Assists/Chain") || Shows("Assists/Guard"), 200, UseSkill);
        // The wait above ends at a chain whose explanation is playing, or at any guard. Should
        // both be on the screen, the chain goes first, and the guard is then awaited as the
        // second.
        var first = Shows("Assists/Chain") ? "Chain" : "Guard";
        Accept(first);
        var second = first == "Chain" ? "Guard" : "Chain";
        // Skills are used only while the chain is wanted, as it follows one; the wait for the
        // guard does nothing but wait.
        Until($"Assists/{second}", 400, second == "Chain" ? UseSkill : null);
        Accept(second);
        Assert.Equal(2, ProductionManager.CollectionSystem.Data.CutinDataList.Count);
        Leave();

        Start(FirstCourse);
        Until("Assists/Rival", 60, () =>
        {
            // Chance alone would take many races.
            if (Runner.ActionMode == CHARACTER_MODE.RUN && Attacked() is { } rival)
                Cast.EnableFriendshipSystem(FRIEND_SHIP_MODE.RIVAL_HELP, rival, null);
            else if (Runner.IsAliveBattleTarget) TapAt(-200, -150);
        });
        Accept("Rival");
        Swap();
        Burst();
        Tap("Display/Auto");
        Assert.False(Runner.IsManualMode);
        Wait(1);
        // A skill button touched during auto play must bring manual mode back within 1.
        Tap("Display/Skill3");
        Until(() => Runner.IsManualMode, 1);
        RunOut(KeepTapping);
        Finish();
        Assert.Equal(0u, Stored.Proofs.Find(proof => proof.proof_id == BurstGauge.ProofId)!.gauge_counter);
    }

    /// <summary>
    /// The first rival who is fighting and whom the runner has passed by less than 3, or null. With
    /// the runner at 12, a rival at 10 counts, but one at 9 does not.
    /// </summary>
    static PlayerCharacter? Attacked() => Cast.Rivals.Select(rival => rival.CurPlayer!)
        .FirstOrDefault(rival => rival.IsAliveBattleTarget && Runner.Position.X - rival.Position.X is > 0 and < 3);

    void UseSkill()
    {
        // The recast is filled at every call, so that only a runner who is not idle can hold the
        // skill back.
        Runner.SkillMgr.AllRecastFull();
        if (Runner.IsIdle) TryTap("Display/Skill2");
    }

    void Accept(string kind)
    {
        Until(() => NavigationUI.IsPlaying, 1);
        Look($"{kind}-explained", 1.5f);
        // The explanation counts as a menu, and the assist can be tapped only after these taps
        // have led out of it.
        Until(() => !Director.IsMenu, 20, () => TapAt(-200, -400));
        Look(kind, 0.2f);
        Tap($"Assists/{kind}");
        Until("Assists/CutIn", 2);
        LookAtMotion(kind, 7);
        // The assertion runs as the action of the wait, so the timer is checked again and again
        // through the cut-in, not just at its end.
        Until(() => !Director.IsSpecialProduction, 15, () => Assert.False(ProductionManager.CollectionSystem.IsRaceTimerRunning));
        Assert.True(ProductionManager.CollectionSystem.IsRaceTimerRunning);
        if (kind != "Chain") return;
        Wait(2);
        // A missing target gives null, which fails the assertion just as a stunned one does.
        Assert.False(Runner.BattleTarget?.BattleParam.GetAbnormalStatus(ABNORMAL_STATUS.STUN));
    }

    void Swap()
    {
        var before = Runner;
        Until(() => Director.IsSpecialProduction && !ProductionManager.CollectionSystem.IsRaceTimerRunning, 10,
            () => TryTap("Display/Sub2"));
        LookAtMotion("swap", 1.5f, 6);
        // The runner must be another one and the production over; either alone would let the timer
        // be checked too early.
        Until(() => Runner != before && !Director.IsSpecialProduction);
        Assert.True(ProductionManager.CollectionSystem.IsRaceTimerRunning);
    }

    void Burst()
    {
        // Energy at 0 is the sign that a tap was taken; until then the button is tried again.
        Until(() => Team.SpiritBurstEnergy == 0, 10, () => TryTap("Display/Player/Burst"));
        Until("SpiritBurst/CutIn");
        Until(() => Director.IsInput);
        Assert.False(CanTap("Display/Player/Burst"));
    }
}
