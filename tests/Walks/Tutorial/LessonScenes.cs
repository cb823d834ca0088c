/*
 * Brings about one moment of a race after another and takes a picture of each, up to the duel.
 * Health, bursts and dropped stones are forced, not waited for, and the fighters are healed in
 * between so that the fight lasts until the last picture.
 */
using Velda.Race;

namespace Velda.Walks;

/// <summary>A team runs into the moments of a race that the lessons' pictures show.</summary>
sealed class LessonScenes : BattleWalk
{
    public override bool IsLong => true;

    protected override void Prepare(Player player, Holdings holdings)
    {
        FormTeam(player, holdings);
        holdings.Give(REWARD_TYPE.PROOF, BurstGauge.ProofId, 1);
    }

    protected override void Play()
    {
        GrowTo(20);
        Start(FirstCourse);
        Look("running", 1.2f);
        Meet();
        // The rivals run on, and leave the stage to the two.
        Look("full gauge", 15);
        ShowBlow("blow");
        for (var drops = 0; drops < 2; drops++) Enemy.DropSkillBall();
        Look("stones", 0.18f);
        Wait(5);

        Runner.BattleParam.SetCurHp(Runner.BattleParam.MaxHp / 3);
        Runner.ForceExecuteSpiritBurst();
        Wait(3.6f);
        ShowBlow("burst");
        Heal(Runner);
        Runner.ForceEndSpiritBurst();
        Wait(2);
        Heal(Enemy);

        Enemy.EnableSystemImmortality(false, 0);
        Find("Hud/Duel").GetComponent<CloseCombatSystem>()!.StartCloseCombat(Runner, Enemy);
        Until("Duel/Count");
        for (var tap = 0; tap < 2; tap++) TapAt(0, -150);
        Look("duel", 0.2f);
    }

    void ShowBlow(string stop)
    {
        // Starting from full health, anything below the maximum means that a blow has just landed,
        // which is the moment for the picture.
        Heal(Enemy);
        TapAt(0, -150);
        Until(() => Enemy.BattleParam.Hp < Enemy.BattleParam.MaxHp, meanwhile: () => TapAt(0, -150));
        Look(stop, 0.08f);
        // Lets the blow play out before the next moment is set up.
        Until(() => IsCalm);
    }
}
