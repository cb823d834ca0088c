namespace Common;

/// <summary>A player's place in the ranking of an event.</summary>
public sealed class EventPersonRankingDataWithMst(PersonRankingData data)
{
    PersonRankingData mData = data;

    public void Set(PersonRankingData data) => mData = data;

    public uint EventId => mData.event_id;
    public ulong UserId => mData.user_id;
    public uint RankId => mData.rank;
    public uint SumPointId => mData.sum_point;
}
