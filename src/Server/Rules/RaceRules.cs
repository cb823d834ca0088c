namespace Velda.Server;

/// <summary>What waits on a course, and what a finished race brings.</summary>
static class RaceRules
{
    const int Enemies = 12, Rivals = 3, ItemBoxes = 3;
    const uint FirstBoxDrop = 101;
    const uint FastTime = 90_000;
    const uint MoneyOfWinner = 600, ExperiencePerStamina = 12;

    public static uint StaminaCost(CourseMst course) => course.Rank switch { 1 => 5, 2 => 8, _ => 12 };

    public static RaceStartData Start(GameTables tables, CourseMst course, uint[] team, Random random) => new()
    {
        course_id = course.CourseId,
        course_enemy_data = course.CourseEnemyIdList.Length == 0 ? [] : [.. Enumerable.Range(0, Enemies).Select(i =>
            Enemy(tables, course.CourseEnemyIdList[i % course.CourseEnemyIdList.Length], course.CourseEnemyLevel[0],
                course.CourseEnemyDropLot, strength: 1, random))],
        boss_enemy_data = [.. course.BossEnemyIdList
            .Select(id => Enemy(tables, id, course.BossEnemyLevel[0], course.BossEnemyDropLot, strength: 8, random))],
        course_rival_data = course.SoloFlag != 0 ? [] : MakeRivals(tables, course, team, random),
        item_box_data = [.. random.GetItems(tables.Drops.Where(row => row.DropId >= FirstBoxDrop).ToArray(), ItemBoxes)
            .Select(row => new ItemBoxData(row.DropId, 1, 0))],
    };

    static CourseEnemyData Enemy(GameTables tables, uint id, uint level, uint[] lots, uint strength, Random random)
    {
        var row = tables.CourseEnemies[id];
        var drop = Draw(lots, random);
        return new CourseEnemyData
        {
            enemy_id = row.EnemyId,
            enemy_level = level,
            enemy_hp = strength * (200 + 40 * level),
            enemy_attack = 60 + 8 * level,
            enemy_defense = 40 + 5 * level,
            drop_money = strength * (5 + level),
            s_burst_value = 1,
            drop_item_data = new(row.DropIdList.ElementAtOrDefault(drop), 1, 0),
        };
    }

    /// <summary>Picks a place of a list by its weights: the lots of 100 that no place has bring nothing (-1).</summary>
    static int Draw(uint[] lots, Random random)
    {
        var lot = random.Next((int)Math.Max(100, lots.Sum(weight => weight)));
        return Array.FindIndex(lots, weight => (lot -= (int)weight) < 0);
    }

    static CourseRivalData[] MakeRivals(GameTables tables, CourseMst course, uint[] team, Random random)
    {
        var others = tables.Characters.Where(row => row.CharaType == CHARA_TYPE.MAIN && !team.Contains(row.CharaId))
            .Select(row => row.CharaId).ToArray();
        random.Shuffle(others);
        var level = Math.Max(course.CourseEnemyLevel.FirstOrDefault(), 1);
        return [.. others.Take(Rivals).Select((id, i) =>
        {
            var rival = CharacterRules.Create(id, 0);
            CharacterRules.SetRank(rival, level);
            return new CourseRivalData
            {
                chara_id = id, chara_level = level, chara_hp = rival.chara_hp, chara_hp_max = rival.chara_hp_max,
                chara_attack = 300 + rival.chara_attack,
                chara_defense = 200 + rival.chara_defense, chara_speed = rival.chara_speed, chara_agility = rival.chara_agility,
                chara_dexterity = rival.chara_dexterity, chara_critical = rival.chara_critical, lane_num = (uint)i + 1,
            };
        })];
    }

    /// <summary>The missions of the course that this run achieved, together with those from before.</summary>
    public static string Missions(CourseMst course, string before, RaceRunResultData run)
    {
        var (result, team) = (run.race_course_run_result_data, run.race_chara_run_result_data);
        return string.Concat(course.MissionIdList.Select((id, i) => before.ElementAtOrDefault(i) == '1' || id switch
        {
            1 => result.race_result == 1,
            3 => Array.TrueForAll(team, member => member.chara_hp > 0),
            4 => result.course_record_time <= FastTime,
            // The enemies on the way, the techniques and the boss are part of every finished run.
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
