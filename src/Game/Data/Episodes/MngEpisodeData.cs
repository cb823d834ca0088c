/*
 * Holds the player's episodes in groups, one for each kind and subject, and keeps apart what the
 * latest update message brought. A list notice only merges into the groups; an update notice does
 * the same and then rebuilds the update list and the queue for the world map. Rewards for reading
 * gather separately until they are cleared. The send methods change no episodes themselves, as new
 * states come in by the notices that RegisterNotify subscribes to.
 */
namespace Common;

/// <summary>The player's episodes, and which of them the last message has opened.</summary>
public static class MngEpisodeData
{
    /// <summary>
    /// The key needs both parts, because category ids of different kinds can coincide: character 5
    /// and stage 5 are two groups.
    /// </summary>
    static readonly RecordList<(EPISODE_TYPE, uint), EpisodeDataWithMst> mList = new(static group => (group.EpisodeType, group.CategoryId));
    /// <summary>
    /// These groups are built anew from the message and are not the objects in mList, so a later
    /// merge into mList doesn't show here.
    /// </summary>
    static readonly List<EpisodeDataWithMst> mUpdateDataList = [];
    static readonly List<uint> mWorldMapEpisodeIdList = [];
    static readonly List<RewardData> mReadRewardData = [];

    public static IReadOnlyList<EpisodeDataWithMst> List => mList;

    /// <summary>The groups of the last update alone, with the episodes that it named.</summary>
    public static IReadOnlyList<EpisodeDataWithMst> UpdateDataList => mUpdateDataList;

    /// <summary>The episodes of the last update that play on the world map, in their order.</summary>
    public static IReadOnlyList<uint> WorldMapEpisodeIdList => mWorldMapEpisodeIdList;

    /// <summary>Rewards for reading that were not shown yet.</summary>
    public static IReadOnlyList<RewardData> ReadRewardDataList => mReadRewardData;

    /// <summary>The list was fetched since the last load.</summary>
    public static bool LoadEpisodeList { get; private set; }

    /// <summary>
    /// The flag has to fall with the list, or SynchronizeEpisodeList would take the empty list for
    /// a fetched one.
    /// </summary>
    public static void Init()
    {
        mList.Clear();
        ClearUpdateData();
        ClearWorldMapEpisodeList();
        ClearReadRewardData();
        LoadEpisodeList = false;
    }

    public static void ClearUpdateData() => mUpdateDataList.Clear();
    public static void ClearWorldMapEpisodeList() => mWorldMapEpisodeIdList.Clear();
    public static void ClearReadRewardData() => mReadRewardData.Clear();

    public static void RegisterNotify() => Protocol.ClientProtocol
        .Recv_episode_data_list_notify_completed(static notify =>
        {
            Report(nameof(CGameClientProtocol.Recv_episode_data_list_notify_completed), notify.episode_data);
            SetEpisodeDatas(notify.episode_data);
        })
        .Recv_episode_data_update_notify_completed(static notify =>
        {
            Report(nameof(CGameClientProtocol.Recv_episode_data_update_notify_completed), notify.episode_data);
            UpdateEpisodeDatas(notify.episode_data);
        })
        .Recv_episode_read_reward_notify_completed(static notify => SetReadRewardData(notify.reward_data));

    /// <summary>
    /// Counts episodes and not groups: two groups with 3 and 2 episodes are logged as 5.
    /// </summary>
    static void Report(string message, EpisodeData[] groups) =>
        Log.Info($"{message} @ {nameof(MngEpisodeData)}. Length = {groups.Sum(static group => group.episode_detail_data.Length)}");

    /// <summary>
    /// This lookup and those below give null until a message has brought a group of that kind for
    /// the id.
    /// </summary>
    public static EpisodeDataWithMst? GetPrivateEpisodeData(uint charaId) => mList.Find((EPISODE_TYPE.PRIVATE, charaId));
    public static EpisodeDataWithMst? GetProfileEpisodeData(uint charaId) => mList.Find((EPISODE_TYPE.PROFILE, charaId));
    public static EpisodeDataWithMst? GetSpecialEpisodeData(uint charaId) => mList.Find((EPISODE_TYPE.SPECIAL, charaId));
    public static EpisodeDataWithMst? GetSubEpisodeData(uint charaId) => mList.Find((EPISODE_TYPE.SUB, charaId));
    public static EpisodeDataWithMst? GetEventEpisodeData(uint eventId) => mList.Find((EPISODE_TYPE.EVENT, eventId));
    public static EpisodeDataWithMst? GetKingdomEpisodeData(uint stageId) => mList.Find((EPISODE_TYPE.KINGDOM, stageId));

    public static void SendGetEpisodeList(Action? onCompleted) => Protocol.ClientProtocol
        .Recv_get_episode_list_r_completed_once(answer =>
        {
            // Once true it stays so until Init, even if a later forced fetch fails. It is set
            // before the callback can run, so that the callback already sees it.
            LoadEpisodeList |= answer.IsSuccess();
            answer.ShowThen(onCompleted);
        })
        .send_get_episode_list();

    /// <summary>Asks the server only while the list wasn't fetched.</summary>
    public static void SynchronizeEpisodeList(bool forcesSync, Action? onCompleted)
    {
        // The callback runs at once when the list is there, before this method returns.
        if (LoadEpisodeList && !forcesSync) onCompleted.Call();
        else SendGetEpisodeList(onCompleted);
    }

    /// <param name="onCompleted">Told whether rewards went to the present box.</param>
    public static void SendUpdateReadEpisode(EpisodeDetailData data, Action<bool>? onCompleted) => Protocol.ClientProtocol
        .Recv_update_read_episode_r_completed_once(answer =>
            answer.ShowThen(() => onCompleted.Call(answer.goto_present_box.HasGoneToPresentBox())))
        .send_update_read_episode(data);

    /// <param name="onUnlocked">Not called after a refusal, of which the player is told.</param>
    public static void SendUnlockEpisode(EpisodeDetailData data, Action? onUnlocked) => Protocol.ClientProtocol
        .Recv_unlock_episode_r_completed_once(answer => Dialog.ResultCodeDialog(answer.ResultCode, onUnlocked, null))
        .send_unlock_episode(data);

    public static void SetEpisodeDatas(EpisodeData[] datas)
    {
        foreach (var data in datas) SetEpisodeData(data);
    }

    /// <summary>
    /// A known group takes the record in and keeps the episodes that the record doesn't name; an
    /// unknown one is added as a new group.
    /// </summary>
    public static void SetEpisodeData(EpisodeData recvData)
    {
        if (mList.Find((recvData.getEpisodeType(), recvData.category_id)) is { } group) group.UpdateData(recvData);
        else mList.Add(new(recvData));
    }

    /// <summary>
    /// Replaces the results of the previous update, so whoever needs them must read them before the
    /// next message. An empty message leaves both lists empty.
    /// </summary>
    public static void UpdateEpisodeDatas(EpisodeData[] datas)
    {
        SetEpisodeDatas(datas);
        ClearUpdateData();
        mUpdateDataList.AddRange(datas.Select(static data => new EpisodeDataWithMst(data)));
        ClearWorldMapEpisodeList();
        // Built from the update's own groups, so older episodes don't come in again. The highest
        // PlayOrder comes first: 10, 30, 20 becomes 30, 20, 10, and equal values keep the order of
        // the message.
        mWorldMapEpisodeIdList.AddRange(mUpdateDataList.SelectMany(static group => group.DetailData)
            .Where(static episode => episode.EpisodeSubType == EPISODE_SUB_TYPE.WORLD_MAP)
            .OrderByDescending(static episode => episode.Mst.PlayOrder)
            .Select(static episode => episode.EpisodeId));
    }

    public static void SetReadRewardData(RewardData[] datas)
    {
        // A reward with the same type and detail id as one already waiting is dropped, not added
        // up; the first one stays until ClearReadRewardData.
        foreach (var data in datas)
            if (!mReadRewardData.Exists(held => held.reward_type == data.reward_type && held.detail_id == data.detail_id))
                mReadRewardData.Add(data);
    }
}
