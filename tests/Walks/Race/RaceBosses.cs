/*
 * Takes two kinds of boss fight from the start to the stored result. RaceBoss chooses a target by
 * touch, picks up a stone in the middle of the fight and goes on to the judgment that follows the
 * race. RaceGrandBoss enters the same course twice, at 40 to lose and at 80 to win, and expects
 * talk at different moments of each. Results are compared only after the race has been closed in
 * the store.
 */
using System.Numerics;
using Velda.Race;

namespace Velda.Walks;

/// <summary>A boss with two escorts, from its entrance to its fall.</summary>
sealed class RaceBoss : RaceWalk
{
    protected override void Prepare(Player player, Holdings holdings) => FormTeam(player, holdings);

    protected override void Play()
    {
        GrowTo(32);
        Start(BossWithEscorts);
        ChangeStored((player, _) => player.RaceCallsJudgment = true);
        Until("Telops/BossStart", 120, KeepTapping);
        LookAtMotion("entrance", 6);
        Until(() => Team.IsBossBattle && Runner.IsAliveBattleTarget && Director.IsInput);
        var boss = Cast.GetMainBossEnemy()!;
        // Looks for a living escort who is not yet the target, so that the tap has something to
        // change. If there is none, the main boss takes its place.
        var escort = Cast.GetBossEnemys().FirstOrDefault(enemy => enemy != boss && enemy != Runner.BattleTarget && !enemy.IsDead) ?? boss;
        // Aims half a unit above the fighter's position. The place is worked out once, and the
        // taps that follow all go there.
        var place = Director.GetWgtScreenPos(escort.Position + Vector3.UnitY * 0.5f);
        Until(() => Runner.BattleTarget == escort, 5, () => TapAt(place.X, place.Y));
        Look("chosen");
        TouchStone();
        // Whole-number division: with 1000 at most, the wait ends at 332 or less.
        Until(() => boss.BattleParam.Hp < boss.BattleParam.MaxHp / 3, 200, KeepTapping);
        Look("ranks");
        RunOut(KeepTapping);
        LookAtMotion("fall", 9);
        // The race leaves the store when its result is in; LastRace is read only after that.
        Until(() => Stored.Race == null);
        Assert.Equal(Team.RankNum, Stored.LastRace!.Result.course_update_data.race_result);

        Until("JudgmentCall/Telop");
        LookAtMotion("judgment", 4.5f, 6);
        Until(() => CanTap("Select/First"));
        Leave();
    }

    /// <summary>A large stone takes a touch, though the area for blows lies over it.</summary>
    void TouchStone()
    {
        DropObtainEvent? stone = null;
        // The condition also assigns the stone it finds, so the variable is set once the wait is
        // over. A stone counts only when its node is active and its area enabled, for before that
        // it could not take the tap.
        Until(() => (stone = Scene.FindComponents<DropObtainEvent>().FirstOrDefault(IsReady)) != null, 100, KeepTapping);
        var place = PlaceOf(stone!.Node);
        TapAt(place.X, place.Y);
        // Checked straight after one tap, without a wait: the touch must count at once.
        Assert.True(stone.IsObtain);

        static bool IsReady(DropObtainEvent stone) => stone.Node.ActiveInHierarchy && stone.GetComponent<BoxArea>()!.Enabled;
    }
}

/// <summary>The grand boss talks before the fight, in it, and over the one who has lost.</summary>
sealed class RaceGrandBoss : RaceWalk
{
    protected override void Play()
    {
        GrowTo(40);
        Enter(GrandBoss);
        Until("Hud/Talk");
        Look("before", 1);
        Assert.Empty(Cast.Rivals);
        // Nothing is tapped here, and the team is left to fall, since the talk over the loser
        // comes only after a defeat.
        Until(() => IsWipedOut, 200);
        Tap("Continue/Frame/Window/No");
        TapText("OK");
        Until("Hud/Talk");
        Look("defeat", 1);
        Finish();

        GrowTo(80);
        Start(GrandBoss);
        Look("fight", 2);
        Until("Hud/Talk", 120, KeepTapping);
        Look("during", 1);
        RunOut(KeepTapping);
        LookAtMotion("fall", 6, 6);
        Finish();
        Assert.Equal(1, Stored.LastRace!.Result.course_update_data.race_result);
    }
}
