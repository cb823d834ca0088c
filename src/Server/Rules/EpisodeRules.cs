namespace Velda.Server;

/// <summary>The episodes of a player, in the groups in which the client keeps them.</summary>
static class EpisodeRules
{
    const uint Bookmark = 4404006;

    /// <summary>The sub type of an episode that belongs to no route and no team.</summary>
    const uint Common = 0;

    /// <summary>An orb. Bookmarks are found in the stories of the kingdoms, and in a slayer's ending: enough for the other one.</summary>
    public static RewardData ReadReward(EpisodeMst row) => row switch
    {
        { EpisodeType: EPISODE_TYPE.KINGDOM } => new((byte)REWARD_TYPE.ITEM, Bookmark, 1),
        { EpisodeType: EPISODE_TYPE.PRIVATE, SubCategoryId: CCharaTitle.LAST_CHAPTER } => new((byte)REWARD_TYPE.ITEM, Bookmark, 3),
        _ => new((byte)REWARD_TYPE.BILLING_POINT, 0, 1),
    };

    /// <param name="only">None for all that the player may know of, with the fame that has yet to open its first story.</param>
    public static EpisodeData[] Groups(GameTables tables, Player player, uint[]? only = null)
    {
        return
        [
            .. tables.Episodes.GroupBy(row => (row.EpisodeType, row.CategoryId))
                .Select(group => Group(player, group.Key.EpisodeType, group.Key.CategoryId,
                    [.. group.Where(IsTold).Select(row => Detail(player, row))]))
                .Where(group => group.episode_detail_data.Length > 0 || only == null && group.episode_exp > 0),
        ];

        bool IsTold(EpisodeMst row) => only?.Contains(row.EpisodeId) ?? (IsOpen(player, row) || IsOffered(tables, player, row));
    }

    /// <summary>That of a kingdom carries the stage's fame.</summary>
    public static EpisodeData Group(Player player, EPISODE_TYPE type, uint category, EpisodeDetailData[] episodes) =>
        new((int)type, category, episodes, type == EPISODE_TYPE.KINGDOM ? player.Fame.GetValueOrDefault(category) : 0);

    static EpisodeDetailData Detail(Player player, EpisodeMst row) => new(row.EpisodeId,
        (byte)(IsOpen(player, row) ? IS_OPEN_FLAG.OPEN : IS_OPEN_FLAG.LOCK), IsRead(player, row) ? (byte)1 : (byte)0);

    public static bool IsRead(Player player, EpisodeMst row) => player.Episodes.GetValueOrDefault(row.EpisodeId);

    /// <summary>
    /// Gifts, bookmarks, challenges and the start of some races open an episode themselves; others wait for courses, fame or a card.
    /// </summary>
    public static bool IsOpen(Player player, EpisodeMst row) => player.Episodes.ContainsKey(row.EpisodeId) || row.EpisodeType switch
    {
        EPISODE_TYPE.MAIN or EPISODE_TYPE.SUB or EPISODE_TYPE.NPC => HasCleared(player, row),
        EPISODE_TYPE.EVENT => (row.SubTypeId == Common || row.SubTypeId == TeamIn(player, row)) && HasCleared(player, row),
        EPISODE_TYPE.KINGDOM => player.Fame.GetValueOrDefault(row.CategoryId) >= row.OpenCondition[0],
        EPISODE_TYPE.SPECIAL =>
            player.Details.Exists(details => details.card_album_data.Any(seen => row.OpenCondition.Contains(seen.card_id))),
        _ => false,
    };

    /// <summary>Locked, and listed all the same: the route that a slayer didn't take, and the stories of the teams.</summary>
    public static bool IsOffered(GameTables tables, Player player, EpisodeMst row) =>
        row.SubTypeId != Common && !IsOpen(player, row) && row.EpisodeType switch
        {
            EPISODE_TYPE.PRIVATE => GroupOf(tables, row).Any(other => other.SubCategoryId == row.SubCategoryId && IsOpen(player, other)),
            EPISODE_TYPE.EVENT => true,
            _ => false,
        };

    /// <summary>The stories of other teams are sold in their order, and only to who has a team.</summary>
    public static bool IsForSale(GameTables tables, Player player, EpisodeMst row) =>
        IsOffered(tables, player, row) && (row.EpisodeType != EPISODE_TYPE.EVENT || IsNextOfOtherTeam(tables, player, row));

    /// <summary>
    /// Opens the episode of a group of challenges: the common one, or that of the character's mind. An even mind counts as light.
    /// </summary>
    public static void OpenPrivate(GameTables tables, Player player, CharaData character, uint challengeGroup)
    {
        var mind = Math.Max(character.mind_scale_type, (byte)MIND_SCALE_TYPE.LIGHT);
        foreach (var row in tables.Episodes.Where(row => row.EpisodeType == EPISODE_TYPE.PRIVATE && row.CategoryId == character.chara_id))
            if (IsReached(row.SubCategoryId) && (row.SubTypeId == 0 || row.SubTypeId == mind))
                player.Episodes.TryAdd(row.EpisodeId, false);

        bool IsReached(uint chapter) =>
            chapter == CCharaTitle.LAST_CHAPTER ? character.title_id >= CCharaTitle.GRAND_SLAYER_ID : chapter == challengeGroup;
    }

    /// <summary>Some stories open when their course is first set out on: they play before that race.</summary>
    public static void OpenBefore(GameTables tables, Player player, CourseMst course)
    {
        foreach (var row in tables.Episodes.Where(row => row.RelationCourse.Contains(course.CourseId)))
            player.Episodes.TryAdd(row.EpisodeId, false);
    }

    /// <summary>Stories that have been written since a character passed their group.</summary>
    public static void CompletePrivate(GameTables tables, Player player)
    {
        foreach (var character in player.Characters)
            foreach (var row in tables.Episodes)
                if (row is { EpisodeType: EPISODE_TYPE.PRIVATE, SubTypeId: Common } && row.CategoryId == character.chara_id
                    && row.SubCategoryId < character.challenge_group_id)
                    player.Episodes.TryAdd(row.EpisodeId, false);
    }

    static bool IsNextOfOtherTeam(GameTables tables, Player player, EpisodeMst row) =>
        TeamIn(player, row) is not 0 and var team && team != row.SubTypeId && GroupOf(tables, row)
            .Where(other => other.SubTypeId == row.SubTypeId && other.SubCategoryId < row.SubCategoryId)
            .All(other => IsOpen(player, other));

    static uint TeamIn(Player player, EpisodeMst row) => player.EventTeams.GetValueOrDefault(row.CategoryId);

    static bool HasCleared(Player player, EpisodeMst row) => Array.TrueForAll(row.OpenCondition, player.Courses.ContainsKey);

    static IEnumerable<EpisodeMst> GroupOf(GameTables tables, EpisodeMst row) =>
        tables.Episodes.Where(other => other.EpisodeType == row.EpisodeType && other.CategoryId == row.CategoryId);
}
