/*
 * Keeps the expedition slots, the friends who can help, the results and the open fields as the
 * server's notifies bring them, and sends the requests that start, retire and finish an
 * expedition. RegisterNotify connects the notifies to the Set methods, which fill the record lists
 * behind the public views. The Send methods pass on only the result code, so callers read the new
 * state from the lists. Design rows come from the Mst tables by expedition id.
 */
namespace Common;

/// <summary>The expeditions that characters are on, where they can go, and with whose friends.</summary>
public static class MngExpeditionData
{
    /// <summary>
    /// Keyed by slot, so a slot holds one expedition at a time.
    /// </summary>
    static readonly RecordList<uint, ExpeditionData> mList = new(static slot => slot.position_id);
    /// <summary>
    /// A second way into mList, by character. It is built over that list, so no code here updates
    /// it by hand.
    /// </summary>
    static readonly RecordIndex<uint, ExpeditionData> s_byChara = new(mList, static slot => slot.chara_id);
    static readonly RecordList<ulong, FriendExpeditionData> mFriend = new(static friend => friend.user_id);
    /// <summary>
    /// One result for each slot. Only Init empties this list, so a result stays after it has been
    /// shown.
    /// </summary>
    static readonly RecordList<uint, ExpeditionResult> mResult = new(static result => result.position_id);
    static readonly RecordList<uint, ExpeditionField> mField = new(static field => field.expedition_id);

    /// <summary>
    /// These views show the live lists: a later notify changes what a holder of them sees.
    /// </summary>
    public static IReadOnlyList<ExpeditionData> List => mList;
    public static IReadOnlyList<FriendExpeditionData> FriendList => mFriend;
    public static IReadOnlyList<ExpeditionResult> ResultList => mResult;
    public static IReadOnlyList<ExpeditionField> FieldList => mField;
    public static int Count => mList.Count;
    public static int FriendCount => mFriend.Count;
    public static int ResultCount => mResult.Count;
    public static int FieldCount => mField.Count;

    /// <summary>Rewards of the last result went to the present box.</summary>
    public static bool IsResultRewardOverflow { get; private set; }

    /// <summary>
    /// Empties the four lists but leaves the notify handlers in place, so the next notifies fill
    /// them again.
    /// </summary>
    public static void Init()
    {
        mList.Clear();
        mFriend.Clear();
        mResult.Clear();
        mField.Clear();
    }

    /// <summary>
    /// These handlers stay registered, unlike the ones that each request adds for its own answer.
    /// The last one therefore sets the overflow flag for a normal finish and for a forced one
    /// alike.
    /// </summary>
    public static void RegisterNotify() => Protocol.ClientProtocol
        .Recv_expedition_field_list_notify_completed(static notify => SetFieldData(notify.expedition_field))
        .Recv_expedition_list_notify_completed(static notify => SetData(notify.expedition_data))
        .Recv_expedition_friend_notify_completed(static notify => SetFriendData(notify.friend_expedition_list))
        .Recv_expedition_result_notify_completed(static notify => SetResultData(notify.expedition_result))
        .Recv_result_expedition_r_completed(static answer => IsResultRewardOverflow = answer.goto_present_box.HasGoneToPresentBox());

    /// <summary>Slots that aren't named stay as they are.</summary>
    public static void SetData(ExpeditionData[] datas) => mList.Put(datas);

    public static void SetFriendData(FriendExpeditionData[] datas)
    {
        // Put alone would keep friends whom the new message doesn't name, so the list is emptied
        // first. An empty array leaves no friends.
        mFriend.Clear();
        mFriend.Put(datas);
    }

    public static void SetResultData(ExpeditionResult data) => mResult.Put(data);

    public static void SetFieldData(ExpeditionField[] datas)
    {
        // The message is the whole set of fields: one that it leaves out is no longer found by
        // ContainsField.
        mField.Clear();
        foreach (var data in datas) mField.Add(data);
    }

    public static FriendExpeditionData? FindFriend(ulong userId) => mFriend.Find(userId);

    /// <summary>
    /// True only for a field that the server has named, whatever the design table holds.
    /// </summary>
    public static bool ContainsField(uint expeditionId) => GetExpeditionFieldData(expeditionId) != null;

    public static ExpeditionField? GetExpeditionFieldData(uint expeditionId) => mField.Find(expeditionId);

    /// <summary>By where it goes, not by its slot.</summary>
    public static ExpeditionData? GetExpeditionData(uint expeditionId) => mList.FirstOrDefault(slot => slot.expedition_id == expeditionId);

    /// <summary>The character is away, or back with a result that nobody has collected.</summary>
    public static bool IsExpedition(uint charaId) => FindAtCharaId(charaId) != null;

    /// <summary>
    /// Goes from the character to its slot and from there to the design row. If character 15 is in
    /// slot 2 on expedition 3, the result is row 3. It is null if the character has no slot or the
    /// expedition has no row.
    /// </summary>
    public static ExpeditionMst? GetExpeditionDataMstToCharaId(uint charaId) =>
        FindAtCharaId(charaId) is { } slot ? GetExpeditionDataMst(slot.expedition_id) : null;

    public static ExpeditionMst? GetExpeditionDataMst(uint expeditionId) => ExpeditionMstTable.FindRow(expeditionId);

    /// <summary>
    /// Empty if the expedition has no reward rows.
    /// </summary>
    public static ExpeditionRewardMst[] GetExpeditionRewardDataMst(uint expeditionId) =>
        [.. ExpeditionRewardMstTable.ByExpeditionId.All(expeditionId)];

    /// <summary>
    /// The answer gives only the result code here; the data itself enters through the handlers of
    /// RegisterNotify.
    /// </summary>
    public static void SendGetExpeditionInfo(Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_get_expedition_info_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_get_expedition_info();

    public static void SendGetExpeditionFriendData(Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_get_expedition_friend_list_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_get_expedition_friend_list();

    /// <summary>
    /// The listener is added before the request goes out, so that the answer can't come before
    /// somebody waits for it. The slot isn't changed here: mList changes when the server sends the
    /// expedition list.
    /// </summary>
    public static void SendStartExpedition(
        uint positionId, uint charaId, uint expeditionId, ulong friendUserId, Action<RESULT_CODE>? onCompleted) =>
        Protocol.ClientProtocol
            .Recv_set_start_expedition_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
            .send_set_start_expedition(positionId, charaId, expeditionId, friendUserId);

    public static void SendRetireExpedition(uint positionId, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_retire_expedition_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_retire_expedition(positionId);

    /// <summary>
    /// Without force the server is asked for an ordinary finish, with no payment named.
    /// </summary>
    public static void SendResultExpedition(uint positionId, Action<RESULT_CODE>? onCompleted) =>
        SendResult(positionId, FORCE_FLAG.NONE, onCompleted);

    /// <summary>Ends it at once, for orbs.</summary>
    public static void SendResultExpeditionForce(uint positionId, Action<RESULT_CODE>? onCompleted) =>
        SendResult(positionId, FORCE_FLAG.BILLING_POINT, onCompleted);

    /// <summary>
    /// Both ways of finishing use the same request and differ only in the flag, so a change here
    /// affects the free and the paid one.
    /// </summary>
    static void SendResult(uint positionId, FORCE_FLAG forceFlag, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_result_expedition_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_result_expedition(positionId, (int)forceFlag);

    /// <summary>
    /// Null if no slot holds the character; IsExpedition rests on that.
    /// </summary>
    static ExpeditionData? FindAtCharaId(uint charaId) => s_byChara.First(charaId);
}
