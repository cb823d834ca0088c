namespace Velda.Server;

/// <summary>What challenges count of a race. The client reports no kills: who finishes has beaten the road and the boss.</summary>
sealed record FinishedRace(CourseMst Course, RaceStartData Start, RaceResultData Result)
{
    /// <summary>The escorts, who stand behind the boss, may be left alive.</summary>
    public IEnumerable<CourseEnemyData> Beaten => Start.course_enemy_data.Concat(Start.boss_enemy_data.Take(1));
}

/// <summary>Each character climbs a ladder of groups of challenges. Races count for them; the last group has none.</summary>
static class ChallengeRules
{
    public const uint FirstGroup = 1;

    /// <summary>Puts the character on a rung, with nothing counted yet but the rank that they have.</summary>
    public static CharaChallengeGroupData Begin(GameTables tables, CharaData character, uint group)
    {
        var begun = new CharaChallengeGroupData(character.chara_id, character.challenge_group_id = group, 0, 0,
        [
            .. tables.Challenges.Where(row => row.CharaId == character.chara_id && row.ChallengeGroupId == group).Select(row =>
                new CharaChallengeData { chara_id = row.CharaId, challenge_id = row.ChallengeId, goal_count = row.GoalCount }),
        ]);
        CountRank(tables, character, begun);
        return begun;
    }

    /// <summary>
    /// Whoever was stored before there were challenges begins with the first, and whose challenges were all exchanged with the new ones.
    /// Ranks won before they counted do count.
    /// </summary>
    public static void Complete(GameTables tables, Player player)
    {
        foreach (var character in player.Characters.Where(character => GroupOf(player, character).chara_challenge_data is []))
            DetailsOf(player, character).chara_challenge_group_data =
                Begin(tables, character, Math.Max(character.challenge_group_id, FirstGroup));
        CountRanks(tables, player);
    }

    /// <summary>
    /// Gifts, visits and expeditions raise ranks too. Gives the groups that this has changed. Who has cleared all moves on with the next
    /// race: its result tells of the new title, the next challenges and the story.
    /// </summary>
    public static List<CharaChallengeGroupData> CountRanks(GameTables tables, Player player) =>
        [.. player.Characters.Where(character => CountRank(tables, character, GroupOf(player, character)))
            .Select(character => GroupOf(player, character))];

    /// <summary>The next race's result still tells of a challenge that is cleared here: it stays unread.</summary>
    static bool CountRank(GameTables tables, CharaData character, CharaChallengeGroupData group)
    {
        var open = Array.Find(group.chara_challenge_data, challenge =>
            challenge.is_clear_flag == 0 && tables.Challenges[challenge.challenge_id].ChallengeType == CHALLENGE_TYPE.SLAYER_RANK);
        if (open == null || open.now_count == character.slayer_rank) return false;
        Advance(open, character.slayer_rank);
        return true;
    }

    static void Advance(CharaChallengeData challenge, uint count)
    {
        challenge.now_count = Math.Min(count, challenge.goal_count);
        if (challenge.now_count == challenge.goal_count) challenge.is_clear_flag = 1;
    }

    static bool IsCleared(CharaChallengeGroupData group) =>
        group.chara_challenge_data is [_, ..] all && Array.TrueForAll(all, static challenge => challenge.is_clear_flag != 0);

    /// <summary>
    /// Gives the group as the race leaves it, with what it has cleared unread. When all is cleared, the character moves on.
    /// </summary>
    public static CharaChallengeGroupData Count(GameTables tables, Player player, CharaData character, FinishedRace race)
    {
        var group = GroupOf(player, character);
        foreach (var challenge in group.chara_challenge_data.Where(challenge => challenge.is_clear_flag == 0))
            Advance(challenge, Progress(tables.Challenges[challenge.challenge_id], challenge.now_count, character, race));
        var raced = new CharaChallengeGroupData(group);
        foreach (var challenge in group.chara_challenge_data) challenge.is_read_flag = challenge.is_clear_flag;
        if (IsCleared(group)) Climb(tables, player, character, raced);
        return raced;
    }

    static uint Progress(CharaChallengeMst row, uint count, CharaData character, FinishedRace race) => row.ChallengeType switch
    {
        CHALLENGE_TYPE.DO_RACE => count + 1,
        CHALLENGE_TYPE.GET_RACE_MONEY => count + race.Result.player_update_data.money,
        CHALLENGE_TYPE.ATTACK_ENEMY => count + (uint)race.Beaten.Count(enemy => enemy.enemy_id == row.Condition1),
        CHALLENGE_TYPE.COURSE_TOP when race.Course.CourseId == row.Condition1 && race.Result.course_update_data.race_result == 1 =>
            count + 1,
        CHALLENGE_TYPE.SLAYER_RANK => character.slayer_rank,
        _ => count,
    };

    static void Climb(GameTables tables, Player player, CharaData character, CharaChallengeGroupData cleared)
    {
        cleared.is_clear_flag = 1;
        if (tables.ChallengeGroups[cleared.challenge_group_id].TitleUpFlag == 1)
        {
            cleared.is_chara_title_update = 1;
            character.title_id++;
        }
        EpisodeRules.OpenPrivate(tables, player, character, cleared.challenge_group_id);
        DetailsOf(player, character).chara_challenge_group_data = Begin(tables, character, cleared.challenge_group_id + 1);
    }

    static CharaChallengeGroupData GroupOf(Player player, CharaData character) => DetailsOf(player, character).chara_challenge_group_data;

    static CharaDetailData DetailsOf(Player player, CharaData character) =>
        player.Details.Find(details => details.chara_id == character.chara_id)!;
}
