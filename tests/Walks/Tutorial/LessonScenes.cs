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
        Look("full gauge");
        Find("Hud/Duel").GetComponent<CloseCombatSystem>()!.StartCloseCombat(Runner, Enemy);
        Enemy.EnableSystemImmortality(false, 0);
        Until("Duel/Count");
        for (var tap = 0; tap < 2; tap++) TapAt(0, -150);
        Look("duel", 0.2f);
        Until(() => Scene.FindComponent<DropSkillBall>() is { IsRunning: true }, 60, KeepTapping);
        Look("stones", 0.9f);
        RunOut(KeepTapping);
        Look("goal", 1.5f);
    }
}
