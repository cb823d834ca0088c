/*
 * Keeps the characters' wishes that the server's notices bring, and sends the requests that fetch
 * the list or grant one wish. RegisterNotify ties the notices to the setters, so it has to run
 * before any data can arrive. The send methods store nothing from their answers: the list, the
 * newest wish and the response are filled by the notices alone. SynchronizeCharaRequestList is the
 * entry for callers that only need the list to be there, and Init empties everything for a fresh
 * start.
 */
namespace Common;

/// <summary>The characters' wishes, one of each character at most.</summary>
public static class MngCharaRequestData
{
    static readonly JoinedList<uint, CharaRequestData, CharaRequestDataWithMst> mCharaRequestDataList =
        new(static data => data.chara_id, static data => new(data));
    /// <summary>
    /// Set by the list notice and not by the answer to the request; an update of a single wish
    /// leaves it false, because the rest of the list may still be missing.
    /// </summary>
    static bool mIsSynchronized;

    /// <summary>Those that can still be granted.</summary>
    public static List<CharaRequestDataWithMst> CharaRequestDataList => [.. mCharaRequestDataList.Where(static request => request.isExist)];

    /// <summary>The last one that the server has named.</summary>
    public static CharaRequestDataWithMst? NewRequestData { get; private set; }

    /// <summary>What the last granted wish has brought.</summary>
    public static CharaResponseData? CharaResponseData { get; private set; }

    public static void Init()
    {
        mCharaRequestDataList.Clear();
        (NewRequestData, CharaResponseData, mIsSynchronized) = (null, null, false);
    }

    public static void RegisterNotify() => Protocol.ClientProtocol
        .Recv_chara_request_data_list_notify_completed(static notify =>
        {
            SetCharaRequestData(notify.chara_request_data);
            mIsSynchronized = true;
        })
        .Recv_chara_request_data_update_notify_completed(static notify => SetCharaRequestData([notify.chara_request_data]))
        .Recv_chara_response_data_notify_completed(static notify => SetCharaResponseData(notify.chara_response_data));

    public static void ResetNewRequestFlag() => NewRequestData = null;

    public static void SetCharaRequestData(CharaRequestData[] datas)
    {
        mCharaRequestDataList.Merge(datas);
        // Only the last element counts: for wishes of characters 3 and 7 it becomes the wish of 7.
        // An empty array sets null, which also drops a wish named earlier. The merge has to come
        // first, since the record is looked up in the list.
        NewRequestData = datas is [.., var last] ? mCharaRequestDataList.Find(last.chara_id) : null;
    }

    public static void SetCharaResponseData(CharaResponseData data) => CharaResponseData = data;

    public static void SendGetCharaRequestList(Action? onComplete) => Protocol.ClientProtocol
        .Recv_get_chara_request_list_r_completed_once(answer => answer.ShowThen(onComplete))
        .send_get_chara_request_list();

    public static void SendUpdateCharaRequestData(CharaRequestDataWithMst requestData, Action? onComplete)
    {
        // A refusal brings no gift.
        CharaResponseData = null;
        Protocol.ClientProtocol
            .Recv_update_chara_request_data_r_completed_once(answer => answer.ShowThen(onComplete))
            .send_update_chara_request_data(requestData.CharaId, requestData.CourseId);
    }

    /// <summary>Asks the server only while the list hasn't come yet.</summary>
    public static void SynchronizeCharaRequestList(bool forcesSync, Action? onComplete)
    {
        // With the list at hand the callback runs at once, before this method returns; otherwise
        // it waits for the server's answer.
        if (mIsSynchronized && !forcesSync) onComplete.Call();
        else SendGetCharaRequestList(onComplete);
    }
}
