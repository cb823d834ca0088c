/*
 * Keeps the player's ranking event records by event id, as the server's notification brings them.
 * SendGetRankingEventTopData reports only a result code, so callers read the record afterwards
 * with GetRankingEventData.
 */
namespace Common;

/// <summary>The player's points in the ranking events.</summary>
public static class MngRankingEventData
{
    static readonly RecordList<uint, EventRankingData> mList = new(static data => data.event_id);

    public static void Init() => mList.Clear();

    public static void RegisterNotify() =>
        Protocol.ClientProtocol.Recv_event_ranking_data_notify_completed(static notify => SetEventGiftData([notify.event_ranking_data]));

    /// <summary>
    /// Nothing is cleared first, as a notification brings one event only.
    /// </summary>
    public static void SetEventGiftData(EventRankingData[] datas) => mList.Put(datas);

    public static EventRankingData? GetRankingEventData(uint eventId) => mList.Find(eventId);

    /// <summary>
    /// The result code is passed on as it came, with no dialog, so the caller has to deal with
    /// failures.
    /// </summary>
    public static void SendGetRankingEventTopData(uint eventId, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_get_ranking_event_top_data_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_get_ranking_event_top_data(eventId);
}
