/*
 * Keeps the friend list, the last search result and the player's own user code, and sends the
 * requests that change friendships. Friends and pending requests share one list and are told apart
 * by friend_status. SetData fills that list and also refreshes two sets of marks, which tell the
 * player which rows are new. IsNew and MarkSeen read and clear those marks, choosing the set by
 * the status of the row.
 */
namespace Common;

/// <summary>The player's friends, those who ask to be one, and who was found by a search.</summary>
public static class MngFriendData
{
    static readonly RecordList<ulong, FriendData> mList = new(static friend => friend.user_id);
    static readonly List<FriendData> mSearchList = [];
    /// <summary>
    /// The marks live in lists of the options, apart from mList, so emptying the friend list
    /// doesn't lose them.
    /// </summary>
    static readonly MarkList<ulong> s_newFriends = new(static options => options.m_NewFriendList);
    static readonly MarkList<ulong> s_newRequests = new(static options => options.m_NewRequestFriendList);

    public static IReadOnlyList<FriendData> List => mList;
    public static IReadOnlyList<FriendData> SearchList => mSearchList;
    public static int Count => mList.Count;
    public static int SearchCount => mSearchList.Count;
    public static string PlayerUserCode { get; private set; } = "";

    /// <summary>Rankings bring the profiles of their players in the same message as the friends.</summary>
    static bool IsRanking => Protocol.ClientProtocol.getEngine().Current is
    {
        // While one of these calls is the current one, a friend list message holds ranked players
        // and not friends.
        rpc: (int)FUNCTIONS.GET_PERSON_RANKING or (int)FUNCTIONS.GET_GIFT_EVENT_PERSON_RANKING or (int)FUNCTIONS.GET_GIFT_EVENT_TOP_DATA
    };

    /// <summary>
    /// Leaves the marks and the user code as they are.
    /// </summary>
    public static void Init()
    {
        mList.Clear();
        mSearchList.Clear();
    }

    public static void RegisterNotify() => Protocol.ClientProtocol
        .Recv_friend_data_list_notify_completed(static notify =>
        {
            // Ranked players would otherwise enter mList as friends, and Mark would drop the marks
            // of the real friends missing from that message.
            if (!IsRanking) SetData(notify.friend_data_list);
        })
        .Recv_search_friend_data_list_notify_completed(static notify => SetSearchData(notify.friend_data_list))
        .Recv_user_code_notify_completed(static notify => SetUserCode(notify.user_code));

    /// <summary>A friend or a request whose row the player has not yet tapped.</summary>
    public static bool IsNew(FriendData data) => MarksOf(data)?.Contains(data.user_id) == true;

    /// <summary>
    /// Does nothing for a status that has no marks.
    /// </summary>
    public static void MarkSeen(FriendData data) => MarksOf(data)?.Remove([data.user_id]);

    public static void Remove(FriendData data) => mList.Remove(data);

    /// <summary>
    /// The mark of a removed friend stays until the next SetData.
    /// </summary>
    public static void Remove(ulong userId) => mList.RemoveAll(friend => friend.user_id == userId);

    public static void RemoveAll() => mList.Clear();

    public static void RemoveSearchData() => mSearchList.Clear();

    public static void SetData(FriendData[] datas)
    {
        // Put keeps rows that the message doesn't name, whereas the marks below follow the message
        // alone. An empty array thus leaves mList as it is but drops every mark.
        mList.Put(datas);
        Mark(s_newFriends, datas, FRIEND_STATUS.FRIEND);
        Mark(s_newRequests, datas, FRIEND_STATUS.PENDING);
    }

    public static void SetSearchData(FriendData[] datas)
    {
        // Each search replaces the one before, so an empty answer shows as no hits.
        mSearchList.Clear();
        mSearchList.AddRange(datas);
    }

    public static void SetUserCode(string userCode)
    {
        PlayerUserCode = userCode;
        var user = SaveDataManager.Instance.UserSaveData;
        // The code is written to the save data only when it differs, which spares a save each time
        // the server repeats it.
        if (user.m_UserCode == userCode) return;
        user.m_UserCode = userCode;
        user.Save();
    }

    /// <summary>The list is empty until the answer fills it.</summary>
    public static void SendGetFriendList(Action<RESULT_CODE>? onCompleted)
    {
        // Since SetData only adds and replaces rows, friends who have left would remain without
        // this.
        RemoveAll();
        Protocol.ClientProtocol.Recv_get_friend_list_r_completed_once(answer => onCompleted.Call(answer.ResultCode)).send_get_friend_list();
    }

    /// <summary>
    /// The people found come through the search notify into SearchList; the callback gets just the
    /// result code.
    /// </summary>
    public static void SendSearchFriend(string userCode, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_seach_friend_user_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_seach_friend_user(userCode);

    public static void SendRequestFriend(ulong userId, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_request_friend_user_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_request_friend_user(userId);

    public static void SendEntryFriend(ulong userId, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_entry_friend_user_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_entry_friend_user(userId);

    public static void SendRejectFriend(ulong userId, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_reject_friend_user_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_reject_friend_user(userId);

    public static void SendReleaseFriend(ulong userId, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_release_friend_user_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_release_friend_user(userId);

    /// <summary>
    /// Any other status has no marks, so IsNew is false for it.
    /// </summary>
    static MarkList<ulong>? MarksOf(FriendData data) => (FRIEND_STATUS)data.friend_status switch
    {
        FRIEND_STATUS.FRIEND => s_newFriends,
        FRIEND_STATUS.PENDING => s_newRequests,
        _ => null,
    };

    /// <summary>Marks those of that status whom the player hasn't seen, and forgets who isn't of it any more.</summary>
    static void Mark(MarkList<ulong> marks, FriendData[] datas, FRIEND_STATUS status)
    {
        // Only rows of the wanted status count below. A request that became a friendship thus
        // loses its request mark and can gain a friend mark in the same SetData.
        var friends = Array.FindAll(datas, friend => friend.friend_status == (byte)status);
        // Any flag value other than READ counts as unseen.
        marks.Add(friends.Where(static friend => friend.is_read_flag != (byte)IS_READ_FLAG.READ).Select(static friend => friend.user_id));
        // With marks for 7 and 9 and a message that holds 9 and 12, both unread, 12 has just been
        // added and 7 goes now, which leaves 9 and 12.
        marks.RemoveAll(id => !Array.Exists(friends, friend => friend.user_id == id));
    }
}
