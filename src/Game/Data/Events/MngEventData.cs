/*
 * Holds the announced events, the player's event rewards and the last person ranking, and sends
 * the requests about them. RegisterNotify connects the notifications that fill these lists, and
 * the getters only read what has arrived. Events and ranking rows are replaced whole by each
 * message, while reward records are merged one by one. SendGetEventTopData passes the request on
 * to the manager for that kind of event, after looking the event up in the list held here.
 */
namespace Common;

/// <summary>The events that the server has announced, their rewards, and the last ranking.</summary>
public static class MngEventData
{
    static readonly RecordList<uint, EventDataWithMst> mList = new(static held => held.EventId);
    static readonly List<EventRewardDataWithMst> mRewardDataList = [];
    /// <summary>
    /// Holds the rows of the last ranking notification only. The getters filter by event_id, so
    /// asking for an event that wasn't in that message gives an empty list or null.
    /// </summary>
    static readonly List<PersonRankingData> mPersonRankingDataList = [];

    /// <summary>The profiles of the players in each event's rankings.</summary>
    static readonly Dictionary<(uint EventId, EVENT_PERSON_RANK_GET_TYPE), FriendData[]> mRankerDataDictionary = [];

    public static IReadOnlyList<EventDataWithMst> List => mList;
    /// <summary>
    /// This is the live list under a read-only type, not a copy. A foreach over it throws if
    /// SetRewardData adds a reward during the loop, so copy it before doing anything that may let a
    /// notification in.
    /// </summary>
    public static IReadOnlyList<EventRewardDataWithMst> RewardDataList => mRewardDataList;
    public static IReadOnlyList<PersonRankingData> PersonRankingDataList => mPersonRankingDataList;
    /// <summary>
    /// Evaluated anew at each enumeration, so it follows later changes of the event list.
    /// </summary>
    public static IEnumerable<EventDataWithMst> EventRaceDatas => mList.Where(static held => held.IsEventRace);

    public static void Init()
    {
        mList.Clear();
        mRewardDataList.Clear();
        mPersonRankingDataList.Clear();
        mRankerDataDictionary.Clear();
    }

    public static void RegisterNotify() => Protocol.ClientProtocol
        .Recv_event_info_notify_completed(static notify => SetData(notify.event_data))
        .Recv_event_reward_receipt_notify_completed(static notify => SetRewardData(notify.event_reward_receipt_data))
        .Recv_event_reward_receipt_update_notify_completed(static notify => SetRewardData(notify.event_reward_receipt_data))
        .Recv_person_ranking_notify_completed(static notify =>
        {
            mPersonRankingDataList.Clear();
            mPersonRankingDataList.AddRange(notify.person_ranking_data);
        });

    public static void SetData(EventData[] datas)
    {
        // Each event gets a new object, even one that was held before. Code that keeps an
        // EventDataWithMst across this call goes on reading the old times; look it up again by its
        // id instead.
        mList.Clear();
        foreach (var held in datas.JoinAll(static data => new EventDataWithMst(data))) mList.Add(held);
    }

    public static void SetRewardData(EventRewardReceiptData[] datas)
    {
        foreach (var data in datas)
        {
            // A known reward is updated in place, so whoever holds the object sees the new state:
            // a record that goes from ACHIEVE to RECEIPT turns CanReceive off without adding an
            // entry. Records missing from the message are kept, and only Init removes any. A new
            // record for which Join gives null is skipped.
            if (mRewardDataList.Find(reward => reward.IsSameReward(data)) is { } held) held.Set(data);
            else if (JoinedRecords.Join(data, static data => new EventRewardDataWithMst(data)) is { } reward) mRewardDataList.Add(reward);
        }
    }

    public static EventDataWithMst? GetEventData(uint eventId) => mList.Find(eventId);

    /// <summary>
    /// Gives the first reward held for the event, in order of arrival, though an event can have
    /// many. To learn whether anything can be taken, use CanReceiveReward, which looks at them all.
    /// </summary>
    public static EventRewardDataWithMst? GetEventRewardData(uint eventId) => mRewardDataList.Find(reward => reward.EventId == eventId);

    public static bool CanReceiveReward(uint eventId) => mRewardDataList.Exists(reward => reward.EventId == eventId && reward.CanReceive);

    public static bool CanReceiveReward(uint eventId, EVENT_REWARD_ACHIEVE_TYPE achieveType) => mRewardDataList.Exists(
        reward => reward.EventId == eventId && reward.AchieveType == achieveType && reward.CanReceive);

    public static List<PersonRankingData> GetPersonRankingDatas(uint eventId) =>
        mPersonRankingDataList.FindAll(row => row.event_id == eventId);

    /// <summary>
    /// Null also when the player exists but wasn't among the rows of the last ranking notification.
    /// </summary>
    public static PersonRankingData? GetPersonRankingData(uint eventId, ulong userId) =>
        mPersonRankingDataList.Find(row => row.event_id == eventId && row.user_id == userId);

    public static PersonRankingData? GetMyPersonRankingData(uint eventId) =>
        GetPersonRankingData(eventId, MngUserData.GetPlayerData.user_id);

    /// <summary>
    /// Returns a new list, so callers may sort or change it without touching the stored profiles.
    /// It is empty until SendGetPersonRanking has stored some for the same event and rank type.
    /// </summary>
    public static List<FriendData> GetRankerDataList(uint eventId, int eventPersonRankGetType) =>
        [.. mRankerDataDictionary.GetValueOrDefault((eventId, (EVENT_PERSON_RANK_GET_TYPE)eventPersonRankGetType), [])];

    /// <summary>
    /// The callback carries no events: these come in through SetData, which the event notification
    /// calls.
    /// </summary>
    public static void SendGetEventLoad(Action? onCompleted) => Protocol.ClientProtocol
        .Recv_event_load_r_completed_once(answer => answer.ShowThen(onCompleted))
        .send_event_load();

    public static void SendGetEventReward(uint eventId, Action? onCompleted) => Protocol.ClientProtocol
        .Recv_get_event_reward_receipt_r_completed_once(answer => answer.ShowThen(onCompleted))
        .send_get_event_reward_receipt(eventId);

    /// <summary>Of every event that is still shown and gives rewards, one after another.</summary>
    public static void SendGetEventRewardAll(Action? onCompleted)
    {
        var task = new SingleTask();
        // The events are picked now, not when their turn comes. An event whose display hasn't
        // begun passes too, since only the end of the display is checked.
        foreach (var held in mList.Where(static held => !held.IsDispEnd && held.ExistsRewardItem))
            task.Add(ended => SendGetEventReward(held.EventId, ended));
        // Each step hands its ended callback to SendGetEventReward, so the next request waits
        // until that callback has been called.
        task.Play(onCompleted);
    }

    /// <param name="onReceived">Told whether something had no room and went to the present box.</param>
    public static void SendReceiveEventReward(EventRewardDataWithMst data, Action<bool> onReceived, Action? onRefused = null) =>
        Protocol.ClientProtocol
            .Recv_update_event_reward_receipt_r_completed_once(answer => Dialog.ResultCodeDialog(answer.ResultCode,
                () => onReceived(answer.goto_present_box.HasGoneToPresentBox()), onRefused))
            .send_update_event_reward_receipt(data.EventId, (uint)data.AchieveType, data.AchievePoint, data.PointItemId);

    /// <param name="onReceived">Told whether something had no room and went to the present box.</param>
    public static void SendReceiveEventRewardAll(
        uint eventId, EVENT_REWARD_ACHIEVE_TYPE achieveType, Action<bool> onReceived, Action? onRefused = null) =>
        Protocol.ClientProtocol
            .Recv_update_event_reward_receipt_bulk_r_completed_once(answer => Dialog.ResultCodeDialog(answer.ResultCode,
                () => onReceived(answer.goto_present_box.HasGoneToPresentBox()), onRefused))
            .send_update_event_reward_receipt_bulk(eventId, (uint)achieveType);

    /// <summary>
    /// The profiles are filed under this call's event and rank type, which the handler captures.
    /// The handlers must be in place before the request goes out. startRank is not part of the key,
    /// so asking for another page of the same ranking overwrites the profiles of the former one.
    /// The ranking rows themselves go to mPersonRankingDataList through RegisterNotify.
    /// </summary>
    public static void SendGetPersonRanking(uint eventId, uint startRank, int eventPersonRankGetType, Action? onComplete) =>
        Protocol.ClientProtocol
            .Recv_friend_data_list_notify_completed_once(notify =>
                mRankerDataDictionary[(eventId, (EVENT_PERSON_RANK_GET_TYPE)eventPersonRankGetType)] = notify.friend_data_list)
            .Recv_get_person_ranking_r_completed_once(answer => answer.ShowThen(onComplete))
            .send_get_person_ranking(eventId, startRank, eventPersonRankGetType);

    /// <summary>What the event's first screen shows, for the kinds of events that have one.</summary>
    public static void SendGetEventTopData(uint eventId, Action<RESULT_CODE>? onCompleted)
    {
        // The kind is known only for events in the list, so the events must have been loaded
        // first.
        switch (GetEventData(eventId)?.EventType)
        {
            case EVENT_TYPE.GIFT_EVENT: MngGiftEventData.SendGetGiftEventTopData(eventId, onCompleted); break;
            case EVENT_TYPE.TOWER_EVENT: MngTowerEventData.SendGetData(eventId, onCompleted); break;
            case EVENT_TYPE.RANKING_EVENT: MngRankingEventData.SendGetRankingEventTopData(eventId, onCompleted); break;
            // The event isn't in the list: the caller gets an error code and no request is sent.
            case null: onCompleted.Call(RESULT_CODE.ERROR_OUT_OF_PERIOD_EVENT); break;
            // Kinds without such a screen have nothing to fetch, so they report success without a
            // request and callers need no case of their own.
            default: onCompleted.Call(RESULT_CODE.SUCCESS); break;
        }
    }
}
