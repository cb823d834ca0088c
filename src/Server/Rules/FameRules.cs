namespace Velda.Server;

/// <summary>The fame that races win in a stage. Each of its levels is a kingdom episode, which names the total that completes it.</summary>
static class FameRules
{
    const uint OfFinisher = 10, OfWinner = 15;

    public static uint Of(CourseMst course, byte place) => course.Rank * (place == 1 ? OfWinner : OfFinisher);

    /// <summary>Gives what has been gained: fame stops when the last level is full, and a stage without levels has none.</summary>
    public static (uint Levels, uint Fame) Add(GameTables tables, Player player, uint stage, uint fame)
    {
        uint[] totals = [.. tables.Episodes.Where(row => row.EpisodeType == EPISODE_TYPE.KINGDOM && row.CategoryId == stage)
            .Select(row => row.OpenCondition[0])];
        if (totals.Length == 0) return default;
        var before = player.Fame.GetValueOrDefault(stage);
        var after = player.Fame[stage] = Math.Min(before + fame, totals[^1]);
        // Completing the last level leads to no further one.
        return ((uint)totals[..^1].Count(total => before < total && total <= after), after - before);
    }
}
