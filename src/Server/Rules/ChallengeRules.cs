namespace Velda.Server;

/// <summary>What challenges count of a race. The client reports no kills: who finishes has beaten all that the start had named.</summary>
sealed record FinishedRace(CourseMst Course, RaceStartData Start, RaceResultData Result);

/// <summary>Each character climbs a ladder of groups of challenges. Races count for them; the last group has none.</summary>
static class ChallengeRules
{
    public const uint FirstGroup = 1;

    /// <summary>Puts the character on a rung, with nothing counted yet.</summary>
    public static CharaChallengeGroupData Begin(GameTables tables, CharaData character, uint group) =>
        new(character.chara_id, character.challenge_group_id = group, 0, 0,
        [
            .. tables.Challenges.Where(row => row.CharaId == character.chara_id && row.ChallengeGroupId == group).Select(row =>
                new CharaChallengeData { chara_id = row.CharaId, challenge_id = row.ChallengeId, goal_count = row.GoalCount }),
        ]);

    /// <summary>Whoever was stored before there were challenges begins with the first.</summary>
    public static void Complete(GameTables tables, Player player)
    {
        foreach (var character in player.Characters.Where(character => character.challenge_group_id == 0))
            DetailsOf(player, character).chara_challenge_group_data = Begin(tables, character, FirstGroup);
    }

    /// <summary>
    /// Gives the group as the race leaves it, with what it has cleared unread. When all is cleared, the character moves on.
    /// </summary>
    public static CharaChallengeGroupData Count(GameTables tables, Player player, CharaData character, FinishedRace race)
    {
        var group = DetailsOf(player, character).chara_challenge_group_data;
        foreach (var challenge in group.chara_challenge_data.Where(challenge => challenge.is_clear_flag == 0))
        {
            challenge.now_count = Math.Min(
                Progress(tables.Challenges[challenge.challenge_id], challenge.now_count, character, race), challenge.goal_count);
            if (challenge.now_count == challenge.goal_count) challenge.is_clear_flag = 1;
        }
        var raced = new CharaChallengeGroupData(group);
        foreach (var challenge in group.chara_challenge_data) challenge.is_read_flag = challenge.is_clear_flag;
        if (group.chara_challenge_data is [_, ..] all && Array.TrueForAll(all, challenge => challenge.is_clear_flag != 0))
            Climb(tables, player, character, raced);
        return raced;
    }

    static uint Progress(CharaChallengeMst row, uint count, CharaData character, FinishedRace race) => row.ChallengeType switch
    {
        CHALLENGE_TYPE.DO_RACE => count + 1,
        CHALLENGE_TYPE.GET_RACE_MONEY => count + race.Result.player_update_data.money,
        CHALLENGE_TYPE.ATTACK_ENEMY when race.Course.ChallengeBoolean == 1 =>
            count + (uint)race.Start.course_enemy_data.Concat(race.Start.boss_enemy_data).Count(enemy => enemy.enemy_id == row.Condition1),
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

    static CharaDetailData DetailsOf(Player player, CharaData character) =>
        player.Details.Find(details => details.chara_id == character.chara_id)!;
}
