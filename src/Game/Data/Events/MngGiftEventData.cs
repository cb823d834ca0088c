/*
 * Holds the player's part in each gift event, the team items, the team rankings and the person
 * rankings of the last event asked for. Lasting handlers from RegisterNotify keep the first three
 * up to date. The person rankings and profiles come only through SendGetGiftEventTopData, which
 * sorts its messages by their order of arrival. A screen must therefore wait for that request's
 * callback before it reads them.
 */
namespace Common;

/// <summary>The gift events, in which teams of players collect points for a character.</summary>
public static class MngGiftEventData
{
    /// <summary>
    /// Keyed by event, so a newer record for the same event takes the place of the old one.
    /// </summary>
    static readonly JoinedList<uint, EventGiftData, EventGiftDataWithMst> mList =
        new(static data => data.event_id, static data => new(data));
    static readonly List<EventGiftTeamData> mTeamItemDataList = [];
    static readonly List<GiftTeamRankingData> mTeamRankingDataList = [];
    /// <summary>
    /// Keyed by rank type alone, as is the profile dictionary below: asking for another event
    /// overwrites the rows, so these always belong to the event whose messages came last.
    /// </summary>
    static readonly Dictionary<EVENT_PERSON_RANK_GET_TYPE, PersonRankingData[]> mPersonRankingDataDictionary = [];
    static readonly Dictionary<EVENT_PERSON_RANK_GET_TYPE, FriendData[]> mRankerDataDictionary = [];
    static PersonRankingData? mUserRankingData;

    public static void Init()
    {
        mList.Clear();
        mTeamItemDataList.Clear();
        mTeamRankingDataList.Clear();
        mPersonRankingDataDictionary.Clear();
        mRankerDataDictionary.Clear();
    }

    public static void RegisterNotify() => Protocol.ClientProtocol
        .Recv_event_gift_data_notify_completed(static notify => SetEventGiftData([notify.event_gift_data]))
        .Recv_event_gift_team_data_notify_completed(static notify =>
        {
            // Each message replaces the items of all events, so the list reflects only the last
            // one.
            mTeamItemDataList.Clear();
            mTeamItemDataList.AddRange(notify.event_gift_team_data);
        })
        .Recv_team_ranking_notify_completed(static notify =>
        {
            mTeamRankingDataList.Clear();
            mTeamRankingDataList.AddRange(notify.gift_team_ranking_data);
        });

    /// <summary>
    /// Merges rather than resets because the notification brings a single event, and the others
    /// must stay.
    /// </summary>
    public static void SetEventGiftData(EventGiftData[] datas) => mList.Merge(datas);

    /// <summary>
    /// Its answer brings the player's own place, the places around it and the top ones in messages of one kind: only their order
    /// tells them apart.
    /// </summary>
    public static void SendGetGiftEventTopData(uint eventId, Action<RESULT_CODE>? onCompleted)
    {
        // Each message takes the next step: the first gives the player's own row, or null if it is
        // empty, the second the places around it, the third the top ones. Changing the order of
        // these entries would file rows under the wrong type. The queue is local, so each request
        // starts again from the first step.
        var rankings = new Queue<Action<PersonRankingData[]>>(
        [
            static rows => mUserRankingData = rows.FirstOrDefault(),
            static rows => mPersonRankingDataDictionary[EVENT_PERSON_RANK_GET_TYPE.MY_RANK] = rows,
            static rows => mPersonRankingDataDictionary[EVENT_PERSON_RANK_GET_TYPE.UPPER_RANK] = rows,
        ]);
        // Profiles come for the surrounding and top places but not for the player's own, so this
        // queue has one step fewer than the other and has to advance on its own.
        var rankers = new Queue<EVENT_PERSON_RANK_GET_TYPE>([EVENT_PERSON_RANK_GET_TYPE.MY_RANK, EVENT_PERSON_RANK_GET_TYPE.UPPER_RANK]);
        Protocol.ClientProtocol
            .Recv_person_ranking_notify_completed_once(notify =>
            {
                // Once the queue is empty, a further message is ignored instead of overwriting a
                // ranking already stored.
                if (rankings.TryDequeue(out var take)) take(notify.person_ranking_data);
            })
            .Recv_friend_data_list_notify_completed_once(notify =>
            {
                if (rankers.TryDequeue(out var type)) mRankerDataDictionary[type] = notify.friend_data_list;
            })
            .Recv_get_gift_event_top_data_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
            .send_get_gift_event_top_data(eventId);
    }

    public static void SendStartJoinGiftEvent(uint eventId, uint teamId, Action? onCompleted) => Protocol.ClientProtocol
        .Recv_start_join_gift_event_r_completed_once(answer => answer.ShowThen(onCompleted))
        .send_start_join_gift_event(eventId, teamId);

    /// <summary>
    /// Accepts null so that the result of an event lookup can be passed straight in.
    /// </summary>
    public static EventGiftDataWithMst? GetEventGiftData(EventDataWithMst? eventData) =>
        eventData == null ? null : GetEventGiftData(eventData.EventId);

    public static EventGiftDataWithMst? GetEventGiftData(uint eventId) => mList.Find(eventId);

    public static EventGiftTeamData? GetEventGiftTeamItemData(uint eventId, uint itemId) =>
        mTeamItemDataList.Find(item => item.event_id == eventId && item.item_id == itemId);

    /// <summary>By rank; the teams without one at the end.</summary>
    public static IEnumerable<GiftTeamRankingData> GetTeamRankingDatas(uint eventId) => mTeamRankingDataList
        .Where(team => team.event_id == eventId)
        .OrderBy(static team => team.rank == 0 ? (uint.MaxValue, team.team_id) : (team.rank, 0u));

    /// <summary>
    /// Null when the last team ranking has no row for the player's team, so callers need a fallback
    /// such as the 0 points in EventUtils.GetPointText.
    /// </summary>
    public static GiftTeamRankingData? GetTeamRankingData(EventGiftDataWithMst eventData) =>
        mTeamRankingDataList.Find(team => team.event_id == eventData.EventId && team.team_id == eventData.TeamId);

    /// <summary>
    /// Set only by the first ranking message after SendGetGiftEventTopData; null before that, or
    /// when that message had no rows.
    /// </summary>
    public static PersonRankingData? GetMyPersonRankingData() => mUserRankingData;

    /// <summary>
    /// Returns a copy, empty when nothing is stored for the type, so callers may reorder it freely.
    /// </summary>
    public static List<PersonRankingData> GetPersonRankingDatas(EVENT_PERSON_RANK_GET_TYPE eventPersonRankGetType) =>
        [.. mPersonRankingDataDictionary.GetValueOrDefault(eventPersonRankGetType, [])];

    /// <summary>
    /// Searches only the rows of the given type: a player in the top places is not found under
    /// MY_RANK unless that ranking lists them too. Each call copies the rows first, so for many
    /// lookups fetch the list once.
    /// </summary>
    public static PersonRankingData? GetPersonRankingData(ulong userId, EVENT_PERSON_RANK_GET_TYPE eventPersonRankGetType) =>
        GetPersonRankingDatas(eventPersonRankGetType).Find(row => row.user_id == userId);

    /// <summary>
    /// The profiles come in a message apart from the ranking rows, so match the two by user rather
    /// than by position, and expect that one may be there without the other.
    /// </summary>
    public static List<FriendData> GetRankerDataList(EVENT_PERSON_RANK_GET_TYPE eventPersonRankGetType) =>
        [.. mRankerDataDictionary.GetValueOrDefault(eventPersonRankGetType, [])];
}
