/*
 * Holds the missions of three categories in one list and answers counts and selections from it.
 * Each mission notify rebuilds the list from its three arrays, tagging every mission with its
 * category, and the queries filter it anew at each call. The Send methods ask for the list or for
 * rewards and hand the server's messages straight to the caller.
 */
namespace Common;

/// <summary>The player's missions: the lasting ones, those of the day and those of events.</summary>
public static class MngPlayerMissionData
{
    static readonly List<PlayerMissionDataWithMst> m_List = [];

    /// <summary>
    /// A live view that the next notify refills, whereas the methods that return arrays give
    /// snapshots.
    /// </summary>
    public static IReadOnlyList<PlayerMissionDataWithMst> List => m_List;
    public static int Count => m_List.Count;

    public static void Init() => m_List.Clear();

    public static void RegisterNotify() => Protocol.ClientProtocol.Recv_player_mission_info_notify_completed(SetPlayerMissionData);

    public static void SetPlayerMissionData(RecvPlayerMissionInfoNotify notify)
    {
        // The notify is the whole state, so old entries go first. Objects taken from the list
        // earlier are no longer part of it afterwards.
        m_List.Clear();
        // The order of these calls is the order of List: lasting missions, then daily ones, then
        // those of events.
        Add(MISSION_CATEGORY.NONE, notify.mission_data);
        Add(MISSION_CATEGORY.DAILY, notify.daily_mission_data);
        Add(MISSION_CATEGORY.EVENT, notify.event_mission_data);
    }

    public static int CategoryCount(MISSION_CATEGORY category) => m_List.Count(mission => mission.MissionCategory == category);

    public static PlayerMissionDataWithMst[] GetPlayerMissionList(MISSION_CATEGORY category) =>
        [.. m_List.Where(mission => mission.MissionCategory == category)];

    /// <summary>
    /// Counts cleared missions of one category; GetClearCount does so across all three.
    /// </summary>
    public static int GetClearCategoryCount(MISSION_CATEGORY category) =>
        m_List.Count(mission => mission.MissionCategory == category && mission.IsClear);

    public static int GetClearCount() => m_List.Count(static mission => mission.IsClear);

    public static PlayerMissionDataWithMst[] GetClearMissionList() => [.. m_List.Where(static mission => mission.IsClear)];

    /// <summary>Missions that the player was never told of.</summary>
    public static int GetNewAddCount() => m_List.Count(static mission => mission.ReadFlag == 0);

    public static PlayerMissionDataWithMst[] GetNewAddMissionList() => [.. m_List.Where(static mission => mission.ReadFlag == 0)];

    /// <summary>
    /// Goes by IsRead, while GetNewAddCount tests for a ReadFlag of 0; the two counts answer
    /// different questions and can't stand in for each other.
    /// </summary>
    public static int GetNewCount() => m_List.Count(static mission => !mission.IsRead);

    public static void SendGetPlayerMissionList(Action<RecvGetPlayerMissionListR> onComplete) => Protocol.ClientProtocol
        .Recv_get_player_mission_list_r_completed_once(onComplete)
        .send_get_player_mission_list();

    /// <summary>
    /// The rewards come in a notify apart from the answer, so there are two callbacks. Both are
    /// registered before the request is sent, so that neither message is missed.
    /// </summary>
    public static void SendAcceptMissionReward(
        PlayerMissionDataWithMst sendData,
        Action<RecvPlayerMissionRewardNotify> onRecvReward, Action<RecvAcceptMissionRewardR> onComplete) =>
        Protocol.ClientProtocol
            .Recv_player_mission_reward_notify_completed_once(onRecvReward)
            .Recv_accept_mission_reward_r_completed_once(onComplete)
            .send_accept_mission_reward(sendData.MissionIdData);

    /// <summary>
    /// Names no mission, as the request covers them all; the callbacks work as for a single one.
    /// </summary>
    public static void SendAcceptMissionRewardAll(
        Action<RecvPlayerMissionRewardNotify> onRecvReward, Action<RecvAcceptMissionRewardAllR> onComplete) => Protocol.ClientProtocol
        .Recv_player_mission_reward_notify_completed_once(onRecvReward)
        .Recv_accept_mission_reward_all_r_completed_once(onComplete)
        .send_accept_mission_reward_all();

    /// <summary>
    /// Joins each server record with its design data and appends it, so the caller must have
    /// emptied the list.
    /// </summary>
    static void Add(MISSION_CATEGORY category, MissionData[] datas) =>
        m_List.AddRange(datas.JoinAll(data => new PlayerMissionDataWithMst(category, data)));
}
