/*
 * Joins a condition's table row with the time stored for the room's current slayer, or 0 when that
 * slayer isn't found.
 */
namespace Velda;

/// <summary>What ails the room's slayer, and since when.</summary>
public sealed record ConditionData(uint ConditionId, string Name, uint SickPeriod, uint LastConditionTime)
{
    public static ConditionData Of(uint conditionId)
    {
        var row = CharaConditionMstTable.Require(conditionId);
        return new(conditionId, row.ConditionName, row.SickPeriod,
            MngCharaData.FindAtCharaId(SlayerRoomDataManager.CurrentCharaID)?.LastConditionTime ?? 0);
    }
}
