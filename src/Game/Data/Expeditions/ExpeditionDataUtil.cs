using Common;

namespace Velda;

/// <summary>What the screens work out about expeditions from the stores.</summary>
public static class ExpeditionDataUtil
{
    const int RecommendedRate = 80;

    /// <summary>From 0 to 100; 0 for ids that name nothing.</summary>
    /// <param name="friendUserId">0 without a partner.</param>
    public static int GetSuccessRate(uint expeditionId, uint slayerId, ulong friendUserId)
    {
        if (ExpeditionMstTable.FindRow(expeditionId) is not { } mission || MngCharaData.FindAtCharaId(slayerId) is not { } chara) return 0;
        var partner = MngExpeditionData.FindFriend(friendUserId) ?? new();
        var power = chara.Attack + chara.Defense + partner.chara_attack + partner.chara_defense;
        return ExpeditionChance.Of(mission, chara.SlayerRank + partner.slayer_rank, power, hasPartner: friendUserId != 0);
    }

    public static bool IsRecommend(uint expeditionId, uint slayerId, ulong friendUserId) =>
        GetSuccessRate(expeditionId, slayerId, friendUserId) >= RecommendedRate;

    /// <summary>A minute that has begun counts as a whole one; both are 0 when the time is up or nothing runs.</summary>
    public static void GetRemainTime(ExpeditionData? data, out int hour, out int minute)
    {
        var left = data != null && ExpeditionMstTable.FindRow(data.expedition_id) is { } row
            ? MngUserData.GetRemainTime(data.expedition_start_time, row.ExpeditionTime)
            : TimeSpan.Zero;
        (hour, minute) = Math.DivRem((int)Math.Ceiling(Math.Max(left.TotalMinutes, 0)), 60);
    }

    public static uint GetUnlockCost() => MngBillingAction.FindMst(BILLING_ACTION_TYPE.ADD_EXPEDITION)?.BillingCost ?? 0;
}
