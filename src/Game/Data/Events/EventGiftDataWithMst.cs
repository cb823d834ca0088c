namespace Common;

/// <summary>The player's part in a gift event: the team joined and the points brought in.</summary>
public sealed class EventGiftDataWithMst(EventGiftData data) : IJoinedRecord<EventGiftData>
{
    public EventGiftData Data { get; private set; } = data;

    public void Set(EventGiftData data) => Data = data;

    public uint EventId => Data.event_id;

    /// <summary>0 while the player has joined none.</summary>
    public uint TeamId => Data.team_id;
    public uint TotalPoint => Data.sum_point;
    public bool IsEntry => TeamId != 0;
    public string TeamName => Team?.TeamName ?? "";
    public uint FirstCharaId => Team?.TeamCharaIdList.FirstOrDefault() ?? 0;

    EventTeamMst? Team => EventTeamMstTable.ByEventId.All(EventId).FirstOrDefault(team => team.TeamId == TeamId);
}

/// <summary>What goes with the player's part in a gift event.</summary>
public static class EventGiftDataWithMstExtensions
{
    /// <summary>The gifts that count in the event.</summary>
    public static GiftMst[] ToGiftMsts(this EventGiftDataWithMst entry) =>
        [.. EventItemDetailMstTable.ByEventId.All(entry.EventId).Select(static item => GiftMstTable.Get(item.EventItemId)).NotNull()];
}
