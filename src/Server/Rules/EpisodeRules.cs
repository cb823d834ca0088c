namespace Velda.Server;

/// <summary>The episodes of a player, in the groups in which the client keeps them.</summary>
static class EpisodeRules
{
    public const uint ReadReward = 1;

    /// <param name="only">None for all episodes.</param>
    public static EpisodeData[] Groups(GameTables tables, Player player, uint[]? only = null) =>
        [.. tables.Episodes.Where(row => only?.Contains(row.EpisodeId) ?? true).GroupBy(row => (row.EpisodeType, row.CategoryId)).Select(group =>
            new EpisodeData((int)group.Key.EpisodeType, group.Key.CategoryId, [.. group.Select(row => Detail(tables, player, row))], 0))];

    static EpisodeDetailData Detail(GameTables tables, Player player, EpisodeMst row) => new(
        row.EpisodeId, (byte)(IsOpen(tables, player, row) ? IS_OPEN_FLAG.OPEN : IS_OPEN_FLAG.NONE),
        IsRead(player, row) ? (byte)1 : (byte)0);

    public static bool IsRead(Player player, EpisodeMst row) => player.Episodes.GetValueOrDefault(row.EpisodeId);

    /// <summary>An episode opens when the one before it has been read, those of a character only to who knows them; a reward can open one early.</summary>
    public static bool IsOpen(GameTables tables, Player player, EpisodeMst row)
    {
        if (player.Episodes.ContainsKey(row.EpisodeId)) return true;
        if (row.EpisodeType is EPISODE_TYPE.PRIVATE or EPISODE_TYPE.PROFILE or EPISODE_TYPE.SPECIAL or EPISODE_TYPE.SUB
            && !player.Characters.Exists(character => character.chara_id == row.CategoryId)) return false;
        var before = tables.Episodes.Find(other =>
            other.EpisodeType == row.EpisodeType && other.CategoryId == row.CategoryId && other.SubCategoryId == row.SubCategoryId - 1);
        return before == null || IsRead(player, before);
    }
}
