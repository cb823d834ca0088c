/*
 * Keeps the player's tower records by event id and remembers the course of the last tower race.
 * The getters take no event id: they go through TowerEventId, which picks the event from the
 * master table. The challenge count and phantom points are read from the player data and not
 * stored here.
 */
namespace Common;

/// <summary>How far the player has climbed in the tower event.</summary>
public static class MngTowerEventData
{
    static readonly RecordList<uint, EventTowerData> mList = new(static data => data.event_id);

    public static uint ChallengeCount => MngUserData.GetPlayerData.tower_count;
    public static uint PhantomPoint => MngUserData.GetPlayerData.phantom_point;

    /// <summary>The floor of the last race had been cleared before.</summary>
    public static bool IsPrevCourseCleared { get; set; }

    /// <summary>The course of the last race in the tower.</summary>
    public static uint PrevCourseId { get; set; }

    /// <summary>
    /// Takes the first tower row in the master table, open or not, and 0 when there is none.
    /// </summary>
    public static uint TowerEventId => EventMstTable.FirstOrDefault(static row => row.EventType == EVENT_TYPE.TOWER_EVENT)?.EventId ?? 0;

    public static void InitPrevCourseData() => (IsPrevCourseCleared, PrevCourseId) = (false, 0);

    public static void Init()
    {
        mList.Clear();
        InitPrevCourseData();
    }

    public static void RegisterNotify() =>
        Protocol.ClientProtocol.Recv_event_tower_data_notify_completed(static notify => SetEventData(notify.event_tower_data));

    public static void SetEventData(EventTowerData data) => mList.Put(data);

    /// <summary>
    /// Null until a record for TowerEventId has come; a record with another event id is stored but
    /// not found here.
    /// </summary>
    public static EventTowerData? GetEventData() => mList.Find(TowerEventId);

    /// <summary>
    /// 0 stands both for no floor cleared and for no record yet; use GetEventData to tell them
    /// apart.
    /// </summary>
    public static uint GetNowFloor() => GetEventData()?.cleared_floor ?? 0;

    public static void SendGetData(uint eventId, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_get_tower_event_top_data_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_get_tower_event_top_data(eventId);

    /// <summary>
    /// The result dialog is given both callbacks. ChallengeCount isn't changed here, since it reads
    /// the player data.
    /// </summary>
    public static void SendRecoveryChallengeCount(Action? onBought, Action? onRefused) =>
        MngBillingAction.SendTowerEventCountHeal(result => Dialog.ResultCodeDialog(result, onBought, onRefused));
}
