/*
 * Joins the player's receipt record for one event reward with the master row for that number of
 * points, and reads from the receipt flag how far the reward has got. The master row is looked up
 * once, at construction, whereas Set replaces only the record. Set must therefore be given a
 * record of the same reward, which IsSameReward checks.
 */
using MasterCreator;

namespace Common;

/// <summary>What an event gives for a number of points, and whether the player has reached and taken it.</summary>
public sealed class EventRewardDataWithMst(EventRewardReceiptData data)
{
    EventRewardReceiptData mData = data;

    /// <summary>
    /// Event, item and points must all match a row; otherwise construction throws, so PointMst is
    /// never null.
    /// </summary>
    public EventPointRewardMst PointMst { get; } =
        EventPointRewardMstTable.ByEventId.All(data.event_id)
            .FirstOrDefault(row => row.EventItemId == data.item_id && row.SumPoint == data.achieve_point)
        ?? throw new MissingRowException(typeof(EventPointRewardMstTable), (data.event_id, data.item_id, data.achieve_point));

    /// <summary>The gift whose points count.</summary>
    public GiftMst? PointItemMst => GiftMstTable.FindRow(PointItemId);

    /// <summary>
    /// Built on first read and then kept, which stays right after Set because PointMst doesn't
    /// change. Ids without a row are dropped, so the list can be shorter than PointRewardIdList.
    /// </summary>
    public IReadOnlyList<EventRewardMst> RewardMstList =>
        field ??= [.. PointMst.PointRewardIdList.Select(EventRewardMstTable.FindRow).NotNull()];

    /// <summary>Takes a newer record of the same reward.</summary>
    public void Set(EventRewardReceiptData data) => mData = data;

    public uint EventId => mData.event_id;
    public uint PointItemId => mData.item_id;
    public uint AchievePoint => mData.achieve_point;
    public EVENT_REWARD_ACHIEVE_TYPE AchieveType => (EVENT_REWARD_ACHIEVE_TYPE)mData.achieve_type;
    public EVENT_REWARD_RECEIPT_FLAG ReceiptFlg => (EVENT_REWARD_RECEIPT_FLAG)mData.receipt_flag;
    /// <summary>
    /// Stays true once the reward is taken: with RECEIPT, IsAchieved and IsReceived are true and
    /// CanReceive is false.
    /// </summary>
    public bool IsAchieved => ReceiptFlg != EVENT_REWARD_RECEIPT_FLAG.NONE;
    public bool CanReceive => ReceiptFlg == EVENT_REWARD_RECEIPT_FLAG.ACHIEVE;
    public bool IsReceived => ReceiptFlg == EVENT_REWARD_RECEIPT_FLAG.RECEIPT;

    public bool IsSameReward(EventRewardReceiptData other) => KeyOf(other) == KeyOf(mData);
    public bool IsSameReward(EventRewardDataWithMst other) => IsSameReward(other.mData);
    /// <summary>
    /// The master row is compared without an achieve type, so two records that differ only in
    /// achieve_type are different rewards to the other overloads, yet both match the same row here.
    /// </summary>
    public bool IsSameReward(EventPointRewardMst row) =>
        (row.EventId, row.EventItemId, row.SumPoint) == (EventId, PointItemId, AchievePoint);

    static (uint, uint, uint, uint) KeyOf(EventRewardReceiptData data) =>
        (data.event_id, data.item_id, data.achieve_point, data.achieve_type);
}
