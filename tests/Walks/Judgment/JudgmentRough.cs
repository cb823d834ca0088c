/*
 * Two judgments away from the smooth path. JudgmentCharge follows a script: it breaks a charge,
 * breaks another just as the time ends, pays with its last orbs and then has to give up.
 * JudgmentRough plays twelve rounds with random presses drawn from a seed, and asks of each that
 * the scene is left and no judgment stays stored.
 */
using Velda.Judgment;
using Velda.Race;
using static Velda.Judgment.JudgmentSceneState;

namespace Velda.Walks;

/// <summary>A charge is broken; and who has neither feather nor orbs can only give up.</summary>
sealed class JudgmentCharge : JudgmentWalk
{
    protected override void Play()
    {
        Summon();
        Send();
        UntilFight();
        // Keeps the slayer alive until the foe begins a charge, however long that takes.
        Slayer.SetImmortality(true);
        Until(() => Foe.BattleChara is EnemyCharacter { IsChargeBreak: true }, 55);
        Look("charge", 1);
        Until("ChargeBreak/Now");
        Look("now", 0);
        var hp = Foe.Hp;
        TapAt(0, 100);
        LookAtMotion("break", 3.6f);
        Assert.True(Foe.Hp < hp);

        // Leaves five orbs, the price of going on once: of 75 he pays 70. The next defeat then
        // finds him with nothing.
        ChangeStored((_, holdings) => holdings.PayOrbs(MngUserData.GetPlayerTotalBillingPoint - 5));
        BreakAtTheEnd((EnemyCharacter)Foe.BattleChara);
        Tap("OrbDialog/Frame/Window/Yes", within: 90);
        UntilFight();
        hp = Foe.Hp;
        Until(() => Foe.Hp < hp, 20, Strike);
        Slayer.SetImmortality(false);
        Wound(Slayer, 0);
        Until("OrbDialog/Frame", 60);
        Look("no orbs");
        Assert.False(CanTap("OrbDialog/Frame/Window/Yes"));
        Tap("OrbDialog/Frame/Window/No");
        UntilScreen(SceneName.QuestResult);
    }

    /// <summary>The time is over before the broken charge can be followed up.</summary>
    void BreakAtTheEnd(EnemyCharacter foe)
    {
        Until(() => foe.IsChargeBreak, 30, () =>
        {
            // Readies the foe's first skill whenever it is idle, instead of waiting for its own
            // choice.
            if (foe.IsIdle) foe.ReadyAutoSkill(foe.EnemyMst.ActionAiList[0]);
        });
        Until("ChargeBreak/Now");
        TapAt(0, 100);
        // Calls the timer's end directly, right after the tap that breaks the charge.
        Scene.FindComponent<BattleTimer>()!.mEnded!();
    }
}

/// <summary>Whatever is pressed when, a judgment comes to its end; ROUGH_SEED=n for other hands.</summary>
sealed class JudgmentRough : JudgmentWalk
{
    /// <summary>
    /// Window/Close stands here twice and so is picked twice as often as the others.
    /// </summary>
    static readonly string[] s_controls =
    [
        "Display/Skill1", "Display/Skill2", "Display/Skill3", "Display/Auto", "Player/Burst", "Display/Menu", "ChargeBreak/Touch",
        "Select/First", "Select/Second", "Select/Third", "Window/Yes", "Window/Close", "Window/Close", "Window/Skills",
    ];

    public override bool IsLong => true;
    protected override int Seed => int.Parse(Environment.GetEnvironmentVariable("ROUGH_SEED") ?? "1");
    /// <summary>
    /// Made at the first use and then kept. A new one at each use would start from the seed again
    /// and give the same number each time.
    /// </summary>
    Random Hand => field ??= new(Seed);

    protected override void Play()
    {
        for (var round = 0; round < 12; round++)
        {
            GrowTo((uint)Hand.Next(5, 30));
            ChangeStored((player, _) => player.Proofs = [BurstGauge.NewProof(BurstGauge.ProofId)]);
            // The client gets the same fresh proof as the store.
            MngProofData.SetData([.. Stored.Proofs]);
            // Rounds 3, 7 and 11 are fought for a victim.
            Summon(isVictim: round % 4 == 3);
            Until(() => !IsAt(SceneName.JudgmentScene), 600, Fidget);
            Assert.Null(Stored.LastRace!.Judgment);
            Wait(3);
            Leave();
        }
    }

    void Fidget()
    {
        // Of 40 whims, 0 goes back, 1 to 19 try a control, 20 to 38 tap somewhere, and 39 holds a
        // finger down. After a defeat 0 tries a control too, so that going back doesn't end the
        // round at once.
        var whim = Hand.Next(40);
        if (whim == 0 && State != BATTLE_LOSE) Back();
        else if (whim < 20) TryTap(s_controls[Hand.Next(s_controls.Length)]);
        else if (whim < 39) TapAt(Hand.Next(-280, 280), Hand.Next(-500, 500));
        else Drag(new System.Numerics.Vector2(0, 100), new(1, 100), 0.6f);
    }
}
