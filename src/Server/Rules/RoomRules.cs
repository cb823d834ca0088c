namespace Velda.Server;

/// <summary>What gifts open, and what the touch game costs and gives.</summary>
static class RoomRules
{
    /// <summary>The client shows the game as free a second early, by a clock that is only nearly the server's.</summary>
    const uint Leeway = 5;

    const uint WhiteQuartz = 203001, SilverQuartz = 203002, GoldenQuartz = 203003;
    const int GoldenPercent = 30;

    /// <summary>The tutorial goes on with a gift: the guide's favourite one.</summary>
    public static RewardData[] TutorialRewards => [new((byte)REWARD_TYPE.GIFT, 302003, 1)];

    public static bool IsTouchFree(GameTables tables, PlayerData profile, uint now) =>
        profile.last_skinship_time + tables.Number(ConfigKey.TOUCH_SKINSHIP_CYCLE_TIME) <= now + Leeway;

    /// <summary>The longer the visit went on, the better the character's thanks.</summary>
    /// <param name="percent">Of the usual thanks.</param>
    public static RewardData[] TouchRewards(TOUCH_SKINSHIP_MODE mode, uint percent, Random dice)
    {
        RewardData[] thanks = mode switch
        {
            TOUCH_SKINSHIP_MODE.FEVER when dice.Next(100) < GoldenPercent => [Quartz(SilverQuartz), Quartz(GoldenQuartz)],
            TOUCH_SKINSHIP_MODE.FEVER => [Quartz(SilverQuartz)],
            TOUCH_SKINSHIP_MODE.APPROACH => [Quartz(WhiteQuartz)],
            _ => [new((byte)REWARD_TYPE.MONEY, 0, 500)],
        };
        foreach (var thing in thanks) thing.amount = thing.amount * percent / 100;
        return thanks;
    }

    public static TASTE_TYPE TasteFor(GameTables tables, uint character, GiftMst gift) =>
        tables.Tastes.Find(row => row.CharaId == character && row.ItemId == gift.ItemId)?.TasteType ?? TASTE_TYPE.USUALLY;

    /// <summary>Counts the gifts towards the closed entries of a profile, and opens what they earn.</summary>
    public static void CountGifts(GameTables tables, Player player, CharaDetailData details, GiftMst gift, uint amount)
    {
        var taste = TasteFor(tables, details.chara_id, gift);
        foreach (var entry in details.chara_profile_data.Where(static entry => entry.is_open_flag == 0))
        {
            if (!tables.Profiles.TryGetValue(entry.profile_id, out var row)) continue;
            var episode = tables.Episodes[row.EpisodeId];
            var condition = tables.ProfileConditions[episode.OpenCondition[0]];
            if (!condition.Counts(gift, taste)) continue;

            entry.now_count = Math.Min(entry.now_count + amount, condition.NeedGiftAmount);
            if (entry.now_count < condition.NeedGiftAmount) continue;

            (entry.is_open_flag, entry.is_read_flag) = (1, 0);
            player.Episodes.TryAdd(episode.EpisodeId, false);
        }
        foreach (var episode in tables.Episodes.Where(row => row.EpisodeType == EPISODE_TYPE.SPECIAL && row.CategoryId == details.chara_id))
            if (episode.OpenCondition.Contains(gift.ItemId)) player.Episodes.TryAdd(episode.EpisodeId, false);
    }

    static RewardData Quartz(uint id) => new((byte)REWARD_TYPE.MATERIAL, id, 1);
}
