/*
 * Works out which journeys are open to a player, how long and how likely to succeed one is, and
 * what it yields. Fields and AddPlaces settle where and from how many places characters can be
 * sent, while IsBack, SecondsSaved and Chance judge a single journey. Result rolls the outcome
 * against a chance that the caller passes in, scales money and love experience by it, and has Find
 * draw the goods. It only returns the rewards; handing them over is left to the caller.
 */
namespace Velda.Server;

/// <summary>Where characters can be sent, and what they bring home.</summary>
static class ExpeditionRules
{
    /// <summary>The percent of the successes that are great, and how much luck of the card adds one.</summary>
    const double GreatSuccess = 15, LuckForOne = 4;

    /// <summary>The journeys whose course the player has finished. They begin with the end of the workshop's lesson.</summary>
    public static ExpeditionField[] Fields(GameTables tables, Player player) => Lessons.IsOver(player, SUB_TUTORIAL_ID.WORK_SHOP)
        ? [.. tables.Expeditions.Where(row => player.Courses.ContainsKey(row.CourseId))
            .Select(row => new ExpeditionField(row.ExpeditionId, 1))]
        : [];

    /// <summary>
    /// Places are only added: should the limit sink, those that exist remain.
    /// </summary>
    public static void AddPlaces(Player player)
    {
        // Ids follow the count, so they run from 1 without gaps: with two places held, the next
        // gets id 3.
        while (player.Expeditions.Count < Math.Min(player.Profile.expedition_max, CMaxValue.EXPEDITION_MAX))
            player.Expeditions.Add(new ExpeditionData { position_id = (uint)player.Expeditions.Count + 1 });
    }

    /// <summary>
    /// The full length counts here; time saved by speed matters only if the start time was set back
    /// by it.
    /// </summary>
    public static bool IsBack(ExpeditionData place, ExpeditionMst row, uint now) => now >= place.expedition_start_time + row.ExpeditionTime;

    /// <summary>Each point of speed saves one percent of the way.</summary>
    public static uint SecondsSaved(GameTables tables, Player player, CharaData character, ExpeditionMst row) => row.ExpeditionTime
        * (uint)TeamRules.PiecesOf(player, character).Sum(piece => tables.Equipment[piece.equip_id].EquipSpeed) / 100;

    public static int Chance(ExpeditionMst row, CharaData character, FriendExpeditionData? partner)
    {
        // Love adds to attack and defense, and a partner lends attack, defense and rank but no
        // love.
        var power = character.chara_attack + character.love_victim_attack + character.chara_defense + character.love_victim_defense;
        var lent = partner ?? new();
        return ExpeditionChance.Of(
            row, character.slayer_rank + lent.slayer_rank, power + lent.chara_attack + lent.chara_defense, hasPartner: partner != null);
    }

    /// <param name="chance">In percent.</param>
    public static ExpeditionResult Result(GameTables tables, ExpeditionData place, int chance, Random random)
    {
        // The first roll is 0 to 99, so a chance of 100 can't miss and one of 0 can't succeed.
        // Only a success rolls again: luck 20 makes it great in 15 + 20 / 4 = 20 percent of cases.
        var row = tables.Expeditions[place.expedition_id];
        var (outcome, percent, finds) = random.Next(100) >= chance ? (EXPEDITION_RESULT.MISS, 30u, 1)
            : 100 * random.NextDouble() < GreatSuccess + place.luck / LuckForOne ? (EXPEDITION_RESULT.GREAT, 200u, 6)
            : (EXPEDITION_RESULT.SUCCESS, 100u, 3);
        // Only the first entry is looked at, and a missing or empty list counts as no friend. The
        // bonus isn't scaled by the outcome.
        var isWithFriend = place.friend_expedition_data is [{ friend_status: (int)FRIEND_STATUS.FRIEND }, ..];
        return new ExpeditionResult
        {
            position_id = place.position_id,
            expedition_id = row.ExpeditionId,
            expedition_result = (int)outcome,
            reward_money = row.GetMoney * percent / 100,
            reward_friend_bonus_money = isWithFriend ? tables.Number(ConfigKey.EXPEDITION_FRIEND_BONUS) : 0,
            reward_love_exp = row.GetExp * percent / 100,
            reward_data = [.. Find(tables, row, finds, random).GroupBy(
                static find => (find.reward_type, find.detail_id), static find => find.amount)
                .Select(static same => new RewardData(same.Key.reward_type, same.Key.detail_id, (uint)same.Sum(static amount => amount)))],
        };
    }

    static IEnumerable<RewardData> Find(GameTables tables, ExpeditionMst row, int finds, Random random)
    {
        // A drawn reward stays in the list, so it can come up again; Result adds up such repeats.
        var rewards = tables.ExpeditionRewards.Where(reward => reward.ExpeditionId == row.ExpeditionId).ToList();
        for (; finds > 0 && rewards.Count > 0; finds--)
        {
            // Lots are relative weights. With lots 30 and 70, a roll of 29 falls below 0 at the
            // first reward, while 30 reaches 0 there and falls below at the second.
            var lot = random.Next(rewards.Sum(reward => (int)reward.Lot));
            var reward = rewards.First(reward => (lot -= (int)reward.Lot) < 0);
            yield return new((byte)reward.RewardType, reward.DetailId, (uint)random.Next((int)reward.MinAmount, (int)reward.MaxAmount + 1));
        }
    }
}
