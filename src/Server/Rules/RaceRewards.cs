namespace Velda.Server;

/// <summary>
/// The things that a race brings, by where they come from, as its result shows them. Equal things of one origin are added up.
/// </summary>
sealed class RaceRewards
{
    const uint MoneyOfWinner = 600;
    static readonly RewardData s_firstClear = new((byte)REWARD_TYPE.BILLING_POINT, 0, 1);
    static readonly RewardData s_escapeBonus = new((byte)REWARD_TYPE.MONEY, 0, MoneyOfWinner);

    readonly List<(RACE_REWARD_TYPE Origin, RewardData Reward)> m_rewards = [];

    public IEnumerable<RewardData> All => m_rewards.Select(entry => entry.Reward);

    public static RaceRewards Of(
        GameTables tables, CourseMst course, RaceStartData race, RaceRunResultData run, bool isFirst, Random random)
    {
        var played = run.race_course_run_result_data;
        var rewards = new RaceRewards();
        rewards.Add(RACE_REWARD_TYPE.ENEMY_DROP, Drops(tables, race));
        // The winner draws twice.
        for (var draws = played.race_result == 1 ? 2 : 1; draws > 0; draws--)
            rewards.Add(RACE_REWARD_TYPE.RACE_RESULT, DrawPrize(tables, course, random));
        if (isFirst) rewards.Add(RACE_REWARD_TYPE.FIRST_FIX, [s_firstClear]);
        if (played.escape_bonus != 0) rewards.Add(RACE_REWARD_TYPE.ESCAPE_BONUS, [s_escapeBonus]);
        if (Array.Exists(run.cutin_data, cutin => cutin.cutin_type == (int)CUTIN_TYPE.RIVAL_GUARD))
            rewards.Add(RACE_REWARD_TYPE.CUTIN_RIVAL_GUARD, DrawPrize(tables, course, random));
        return rewards;
    }

    /// <summary>
    /// The prize of the place, greater on hard courses, and the coins of the enemies. The result rolls it up as a number: it is in none of
    /// the lists.
    /// </summary>
    public static uint Money(CourseMst course, RaceStartData race, byte place) =>
        MoneyOfWinner * course.Rank / place + (uint)race.course_enemy_data.Concat(race.boss_enemy_data).Sum(enemy => enemy.drop_money);

    /// <param name="missions">A 1 for each mission to be rewarded.</param>
    public static IEnumerable<RewardData> OfMissions(GameTables tables, CourseMst course, string missions) =>
        course.MissionClearReward.Where((_, i) => missions.ElementAtOrDefault(i) == '1').Select(id => Find(tables, id));

    /// <summary>Each recipe of the course comes by its own chance, in percent.</summary>
    public static IEnumerable<uint> DrawRecipes(GameTables tables, CourseMst course, Random random) =>
        tables.CourseRecipes.TryGetValue(course.CourseId, out var row)
            ? row.RecipeIdList.Where((_, i) => random.Next(100) < row.DropLot[i])
            : [];

    public void Add(RACE_REWARD_TYPE origin, IEnumerable<RewardData> rewards) =>
        m_rewards.AddRange(rewards.Select(reward => (origin, reward)));

    public RaceRewardData[] ToRecords() =>
    [
        .. m_rewards.GroupBy(entry => entry.Origin, entry => entry.Reward).Select(origin => new RaceRewardData((int)origin.Key,
        [
            .. origin.GroupBy(reward => (reward.reward_type, reward.detail_id))
                .Select(same => new RewardData(same.Key.reward_type, same.Key.detail_id, (uint)same.Sum(reward => reward.amount))),
        ])),
    ];

    static IEnumerable<RewardData> Drops(GameTables tables, RaceStartData race) =>
        from enemy in race.course_enemy_data.Concat(race.boss_enemy_data)
        where tables.Drops.ContainsKey(enemy.drop_item_data.drop_id)
        let row = tables.Drops[enemy.drop_item_data.drop_id]
        select new RewardData((byte)row.DropRewardType, row.DropDetailId, 1);

    static RewardData[] DrawPrize(GameTables tables, CourseMst course, Random random) =>
        tables.CourseRewardGroups.TryGetValue(course.CourseClearReward, out var group)
            && RaceRules.Draw(group.DropLotList, random) is >= 0 and var index
            ? [Find(tables, group.CourseRewardList[index])]
            : [];

    static RewardData Find(GameTables tables, uint id)
    {
        var row = tables.CourseRewards.Find(row => row.CourseRewardId == id)!;
        return new((byte)row.CourseRewardType, row.CourseRewardDetailId, row.CourseRewardAmount);
    }
}
