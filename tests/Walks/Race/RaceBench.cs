using Velda.Race;

namespace Velda.Walks;

/// <summary>Ten races in a row, with three rivals, skills and a boss.</summary>
sealed class RaceBench() : RacingBench("race", course: 1020303, races: 10)
{
    protected override void Ready(Player player)
    {
        player.RacesSinceJudgment = 0;
        player.Characters.ForEach(character => character.chara_condition = 0);
        RaceWalk.Grow(player, 36);
    }

    protected override void ReachStart() => Until(() => RaceWalk.IsIn(RACE_STATE.RUN));

    protected override bool IsOver() => ProductionManager.IsGameEndCondition;

    protected override void ReachEnd() => Until("Screen/Curtain", 60);
}
