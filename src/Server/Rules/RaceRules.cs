namespace Velda.Server;

/// <summary>What waits on a course, and what a finished race brings.</summary>
static partial class RaceRules
{
    const uint FastTime = 90_000;
    const uint MoneyOfWinner = 600, ExperiencePerStamina = 12;

    public static uint StaminaCost(CourseMst course) => course.Rank switch { 1 => 5, 2 => 8, _ => 12 };

    /// <summary>Picks a place of a list by its weights: the lots of 100 that no place has bring nothing (-1).</summary>
    static int Draw(uint[] lots, Random random)
    {
        var lot = random.Next((int)Math.Max(100, lots.Sum(weight => weight)));
        return Array.FindIndex(lots, weight => (lot -= (int)weight) < 0);
    }

    /// <summary>The missions of the course that this run achieved, together with those from before.</summary>
    public static string Missions(CourseMst course, string before, RaceRunResultData run, bool hasUsedItems)
    {
        var (result, team) = (run.race_course_run_result_data, run.race_chara_run_result_data);
        return string.Concat(course.MissionIdList.Select((id, i) => before.ElementAtOrDefault(i) == '1' || id switch
        {
            1 => result.race_result == 1,
            2 => result.race_result <= 2,
            3 => Array.TrueForAll(team, member => member.chara_hp > 0),
            4 => result.course_record_time <= FastTime,
            5 => !hasUsedItems,
            // The boss is part of every finished run.
            _ => true,
        } ? '1' : '0'));
    }

    /// <summary>The rewards by where they come from, as the result screens show them.</summary>
    public static RaceRewardData[] Rewards(
        GameTables tables, CourseMst course, RaceStartData race, RaceRunResultData run, bool isFirst, Random random)
    {
        var place = run.race_course_run_result_data.race_result;
        var drops = race.course_enemy_data.Concat(race.boss_enemy_data)
            .Select(enemy => tables.Drops.TryGetValue(enemy.drop_item_data.drop_id, out var row) ? row : null).OfType<DropItemMst>()
            .GroupBy(row => row.DropId)
            .Select(same => new RewardData((byte)same.First().DropRewardType, same.First().DropDetailId, (uint)same.Count()));
        var found = race.course_enemy_data.Concat(race.boss_enemy_data).Sum(enemy => enemy.drop_money);
        var money = MoneyOfWinner / Math.Max(place, (byte)1) + (uint)found;
        var rewards = new List<RaceRewardData>
        {
            new((int)RACE_REWARD_TYPE.ENEMY_DROP, [.. drops]),
            new((int)RACE_REWARD_TYPE.RACE_RESULT, [new((byte)REWARD_TYPE.MONEY, 0, money)]),
        };
        if (isFirst && tables.CourseRewardGroups.TryGetValue(course.CourseClearReward, out var group)
            && Draw(group.DropLotList, random) is >= 0 and var index)
            rewards.Add(new((int)RACE_REWARD_TYPE.FIRST_FIX, [Reward(tables, group.CourseRewardList[index])]));
        if (run.race_course_run_result_data.escape_bonus != 0)
            rewards.Add(new((int)RACE_REWARD_TYPE.ESCAPE_BONUS, [new((byte)REWARD_TYPE.MONEY, 0, MoneyOfWinner)]));
        return [.. rewards];
    }

    /// <summary>What the missions bring that were not achieved before.</summary>
    public static IEnumerable<RewardData> MissionRewards(GameTables tables, CourseMst course, string before, string after) =>
        course.MissionClearReward.Where((_, i) => after.ElementAtOrDefault(i) == '1' && before.ElementAtOrDefault(i) != '1')
            .Select(id => Reward(tables, id));

    static RewardData Reward(GameTables tables, uint id)
    {
        var row = tables.CourseRewards.Find(row => row.CourseRewardId == id)!;
        return new((byte)row.CourseRewardType, row.CourseRewardDetailId, row.CourseRewardAmount);
    }

    public static uint Experience(CourseMst course) => StaminaCost(course) * ExperiencePerStamina;
}
