namespace Velda.Server;

/// <summary>The episodes of a player, in the groups in which the client keeps them.</summary>
static class EpisodeRules
{
    public static EpisodeData[] Groups(GameTables tables, Player player) =>
        [.. tables.Episodes.GroupBy(row => (row.EpisodeType, row.CategoryId)).Select(group =>
            new EpisodeData((int)group.Key.EpisodeType, group.Key.CategoryId, [.. group.Select(row => Detail(player, row.EpisodeId))], 0))];

    static EpisodeDetailData Detail(Player player, uint id)
    {
        var isOpen = player.Episodes.TryGetValue(id, out var isRead);
        return new(id, (byte)(isOpen ? IS_OPEN_FLAG.OPEN : IS_OPEN_FLAG.NONE), isRead ? (byte)1 : (byte)0);
    }
}
