/*
 * Follows one race through the things a runner meets on the way, in the order in which they come:
 * tickets, coins, a box with an item, and the goal. Prepare gives the tickets that Enter then
 * uses. Afterwards Escapes runs the same course again until a long lead has brought its bonus.
 */
using Velda.Race;

namespace Velda.Walks;

/// <summary>A race with tickets, from the curtain to the rank: what falls on the way, a box, and a long lead.</summary>
sealed class RaceToGoal : RaceWalk
{
    const uint SpeedTicket = 4405001, RareTicket = 4405004;

    protected override void Prepare(Player player, Holdings holdings)
    {
        holdings.Give(REWARD_TYPE.ITEM, SpeedTicket, 1);
        holdings.Give(REWARD_TYPE.ITEM, RareTicket, 1);
    }

    protected override void Play()
    {
        GrowTo(40);
        Enter(FirstCourse, new(SpeedTicket, 1), new(RareTicket, 1));
        Until("Screen/Ticket");
        LookAtMotion("start", 6);
        // Held from the start, and asked again below until the coins have been counted in it.
        var gathered = ProductionManager.CollectionSystem.Data;
        Until(() => Scene.FindComponent<DropCoin>() is { IsRunning: true }, 30, KeepTapping);
        LookAtMotion("drops", 2.4f);
        Until(() => gathered.CoinNum > 0);

        Until("Guides/Box", 30, TapInFights);
        var box = Find<StageObject>();
        // Also true once the runner has passed the box, since the difference is then negative.
        Until(() => box.Transform.Position.X - Runner.Position.X < 2);
        Look("box", 0);
        Until(() => box.IsBreak, 2, () => TapAt(0, -150));
        LookAtMotion("box", 2, 6);
        Tap("Display/RaceItem");
        Until(() => !Find<RaceItemWindow>().IsHaveItem);

        RunOut(KeepTapping);
        LookAtMotion("goal", 2.5f, 6);
        Look("first", 0.6f);
        Assert.Equal(RaceConfigDataManager.Instance.MaxKillCount, Team.KillCount);
        Finish();
        Assert.Equal(1, Stored.Courses[FirstCourse].Place);

        // The range is lazy and the search stops at the first success, so this runs one race at
        // least and four at most.
        Assert.Contains(Enumerable.Range(0, 4), _ => Escapes());
    }

    /// <summary>A lead may bring the bonus, but need not.</summary>
    bool Escapes()
    {
        GrowTo(40);
        Start(FirstCourse);
        Until(() => Shows("Telops/Escape") || IsDecided, 90, TapInFights);
        // The wait ends at the telop or at the decision; a race still undecided must therefore
        // have shown the telop.
        var hasEscaped = !IsDecided;
        if (hasEscaped) Look("escape");
        RunOut(KeepTapping);
        Finish();
        // Works both ways: the bonus must be there after an escape, and must be missing without
        // one.
        Assert.Equal(
            hasEscaped, Stored.LastRace!.Result.race_reward_data.Any(kind => kind.race_reward_type == (int)RACE_REWARD_TYPE.ESCAPE_BONUS));
        return hasEscaped;
    }
}
