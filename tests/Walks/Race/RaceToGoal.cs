using Velda.Race;

namespace Velda.Walks;

/// <summary>A new team on the first course.</summary>
sealed class RaceToGoal : RaceWalk
{
    protected override void Play()
    {
        Enter(FirstCourse);
        LookAtMotion("start", 4, 8);
        Until(() => Director.IsInput);
        foreach (var m in Team.GetPlayerList()) Console.WriteLine($"{m.BattleParam.MaxHp} {m.BattleParam.BasicParam.Atk} {m.BattleParam.BasicParam.Def}");
        var next = Clock.RealNow;
        RunOut(() =>
        {
            KeepTapping();
            if (Clock.RealNow < next) return;
            next += 3.3;
            Console.WriteLine($"{Runner.Position.X} {Runner.ActionMode} {Runner.ActionState} hp {Runner.BattleParam.Hp} rank {Team.RankNum} rivals {string.Join(" ", Cast.Rivals.Select(r => r.Position.X))}");
            Look("run", 0);
        }, 100);
        LookAtMotion("goal", 3.5f, 6);
        Assert.Equal(1, Stored.Courses[FirstCourse].Place);
    }
}
