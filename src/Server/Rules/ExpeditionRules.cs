namespace Velda.Server;

/// <summary>Where characters can be sent, and what they bring home.</summary>
static class ExpeditionRules
{
    public const int MostPlaces = 10;
    const double GreatSuccess = 0.15;

    /// <summary>The journeys whose course the player has finished.</summary>
    public static ExpeditionField[] Fields(GameTables tables, Player player) =>
        [.. tables.Expeditions.Where(row => player.Courses.ContainsKey(row.CourseId))
            .Select(row => new ExpeditionField(row.ExpeditionId, 1))];

    public static void AddPlaces(Player player)
    {
        while (player.Expeditions.Count < Math.Min(player.Profile.expedition_max, MostPlaces))
            player.Expeditions.Add(new ExpeditionData { position_id = (uint)player.Expeditions.Count + 1 });
    }

    public static bool IsBack(ExpeditionData place, ExpeditionMst row, uint now) => now >= place.expedition_start_time + row.ExpeditionTime;

    public static ExpeditionResult Result(GameTables tables, ExpeditionData place, ExpeditionMst row, Random random)
    {
        var isGreat = random.NextDouble() < GreatSuccess;
        var factor = isGreat ? 2u : 1u;
        return new ExpeditionResult
        {
            position_id = place.position_id,
            expedition_id = row.ExpeditionId,
            expedition_result = (int)(isGreat ? EXPEDITION_RESULT.GREAT : EXPEDITION_RESULT.SUCCESS),
            reward_money = row.GetMoney * factor,
            reward_love_exp = row.GetExp * factor,
            reward_data = [.. Rewards(tables, row, factor, random)],
        };
    }

    static IEnumerable<RewardData> Rewards(GameTables tables, ExpeditionMst row, uint draws, Random random)
    {
        var rewards = tables.ExpeditionRewards.Where(reward => reward.ExpeditionId == row.ExpeditionId).ToList();
        for (; draws > 0 && rewards.Count > 0; draws--)
        {
            var lot = random.Next(rewards.Sum(reward => (int)reward.Lot));
            var reward = rewards.First(reward => (lot -= (int)reward.Lot) < 0);
            yield return new((byte)reward.RewardType, reward.DetailId, (uint)random.Next((int)reward.MinAmount, (int)reward.MaxAmount + 1));
        }
    }
}
