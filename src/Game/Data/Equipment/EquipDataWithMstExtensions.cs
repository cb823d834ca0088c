namespace Common;

/// <summary>The ranks that a piece of equipment reaches by experience.</summary>
public static class EquipDataWithMstExtensions
{
    /// <param name="expSum">The piece's own experience when not given.</param>
    public static uint GetRank(this EquipDataWithMst? equip, uint? expSum = null) =>
        equip == null ? 0 : EquipGrowth.RankOf(equip.Rarity, expSum ?? equip.Exp, LevelupEquipMstTable.Instance);

    public static uint GetRankLimit(this EquipDataWithMst? equip) => equip == null ? 0 : LevelupEquipMstTable.Highest;

    /// <summary>The total experience that a rank takes.</summary>
    /// <param name="rank">The piece's own rank when not given.</param>
    public static uint GetRankExpSum(this EquipDataWithMst? equip, uint? rank = null) =>
        equip == null ? 0 : LevelupEquipMstTable.FindRow(rank ?? equip.Rank)?.NeedExp(equip.Rarity) ?? 0;

    public static uint GetExpToNextRank(this EquipDataWithMst? equip)
    {
        if (equip == null) return 0;
        var need = equip.GetRankExpSum(equip.Rank + 1);
        return need < equip.Exp ? 0 : need - equip.Exp;
    }

    public static bool IsActivatedEventBonus(this EquipDataWithMst equip, uint eventId, REWARD_TYPE rewardType, uint rewardTargetId) =>
        EventUtils.IsActivatedEventBonus(eventId, EVENT_BONUS_TYPE.EQUIP, equip.EquipId, rewardType, rewardTargetId);
}
