namespace Velda.Server;

/// <summary>The episodes of a player, in the groups in which the client keeps them.</summary>
static class EpisodeRules
{
    public const uint ReadReward = 1;

    /// <param name="only">None for all episodes.</param>
    public static EpisodeData[] Groups(GameTables tables, Player player, uint[]? only = null) =>
        [.. tables.Episodes.Where(row => only?.Contains(row.EpisodeId) ?? true).GroupBy(row => (row.EpisodeType, row.CategoryId))
            .Select(group =>
                Group(player, group.Key.EpisodeType, group.Key.CategoryId, [.. group.Select(row => Detail(tables, player, row))]))];

    /// <summary>That of a kingdom carries the stage's fame.</summary>
    public static EpisodeData Group(Player player, EPISODE_TYPE type, uint category, EpisodeDetailData[] episodes) =>
        new((int)type, category, episodes, type == EPISODE_TYPE.KINGDOM ? player.Fame.GetValueOrDefault(category) : 0);

    static EpisodeDetailData Detail(GameTables tables, Player player, EpisodeMst row) => new(
        row.EpisodeId, (byte)(IsOpen(tables, player, row) ? IS_OPEN_FLAG.OPEN : IS_OPEN_FLAG.NONE),
        IsRead(player, row) ? (byte)1 : (byte)0);

    public static bool IsRead(Player player, EpisodeMst row) => player.Episodes.GetValueOrDefault(row.EpisodeId);

    /// <summary>A reward, a key or a cleared group of challenges opens an episode for good; others wait for courses or for fame.</summary>
    public static bool IsOpen(GameTables tables, Player player, EpisodeMst row) =>
        player.Episodes.ContainsKey(row.EpisodeId) || IsEarned(tables, player, row);

    static bool IsEarned(GameTables tables, Player player, EpisodeMst row) => row.EpisodeType switch
    {
        EPISODE_TYPE.MAIN => Array.TrueForAll(row.OpenCondition, player.Courses.ContainsKey),
        EPISODE_TYPE.KINGDOM => player.Fame.GetValueOrDefault(row.CategoryId) >= row.OpenCondition[0],
        EPISODE_TYPE.PRIVATE => false,
        _ => FollowsReadOne(tables, player, row),
    };

    /// <summary>
    /// Opens the episode of a group of challenges: the common one, or that of the character's mind. An even mind counts as light.
    /// </summary>
    public static void OpenPrivate(GameTables tables, Player player, CharaData character, uint challengeGroup)
    {
        var mind = Math.Max(character.mind_scale_type, (byte)MIND_SCALE_TYPE.LIGHT);
        foreach (var row in tables.Episodes.Where(row => row.EpisodeType == EPISODE_TYPE.PRIVATE && row.CategoryId == character.chara_id))
            if (row.SubCategoryId == challengeGroup && (row.SubTypeId == 0 || row.SubTypeId == mind))
                player.Episodes.TryAdd(row.EpisodeId, false);
    }

    /// <summary>Those of a character open only to who knows them.</summary>
    static bool FollowsReadOne(GameTables tables, Player player, EpisodeMst row)
    {
        if (row.EpisodeType is EPISODE_TYPE.PROFILE or EPISODE_TYPE.SPECIAL or EPISODE_TYPE.SUB
            && !player.Characters.Exists(character => character.chara_id == row.CategoryId)) return false;
        var before = tables.Episodes.Find(other =>
            other.EpisodeType == row.EpisodeType && other.CategoryId == row.CategoryId && other.SubCategoryId == row.SubCategoryId - 1);
        return before == null || IsRead(player, before);
    }
}
