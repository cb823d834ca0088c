namespace Common;

/// <summary>The player's teams. The choice of one is kept on the device.</summary>
public static class MngTeamData
{
    static readonly RecordList<uint, TeamDataWithMst> mList = new(static team => team.TeamId);

    /// <summary>0 as long as nobody has asked since the last load.</summary>
    static uint mSelectedTeamId;

    public static IReadOnlyList<TeamDataWithMst> List => mList;

    /// <summary>The teams may have been changed here since they were last sent.</summary>
    public static bool IsDirty { get; private set; }

    /// <summary>The saved choice, or the first team when there is no such team any more.</summary>
    public static uint SelectedTeamId
    {
        get
        {
            if (mSelectedTeamId != 0 || mList.Count == 0) return mSelectedTeamId;
            var saved = SaveDataManager.Instance.UserSaveData.m_SelectedTeamId;
            SaveSelectedTeamId(FindAtTeamId(saved) != null ? saved : mList[0].TeamId);
            return mSelectedTeamId;
        }
    }

    public static TeamDataWithMst? SelectedTeamData => FindAtTeamId(SelectedTeamId);
    public static TeamDataWithMst? HeadTeamData => mList.MinBy(static team => team.TeamId);

    public static TeamDataWithMst? FindAtTeamId(uint teamId) => mList.Find(teamId);

    public static void SetDirty() => IsDirty = true;

    public static void SetSelectedTeamId(uint teamId) => mSelectedTeamId = teamId;

    public static void SaveSelectedTeamId(uint teamId)
    {
        SetSelectedTeamId(teamId);
        SaveSelectedTeamId();
    }

    public static void SaveSelectedTeamId()
    {
        var user = SaveDataManager.Instance.UserSaveData;
        if (user.m_SelectedTeamId == mSelectedTeamId) return;
        user.m_SelectedTeamId = mSelectedTeamId;
        user.Save();
    }

    public static void Init()
    {
        (IsDirty, mSelectedTeamId) = (false, 0);
        mList.Clear();
    }

    public static void RegisterNotify() => Protocol.ClientProtocol
        .Recv_chara_team_notify_completed(static notify => SetTeamData(notify.chara_team_data))
        .Recv_team_up_status_list_notify_completed(static notify => SetTeamFriendUpStatusData(notify.chara_team_friendship_up_data))
        .Recv_team_up_status_update_notify_completed(static notify => SetTeamFriendUpStatusData(notify.chara_team_friendship_up_data));

    /// <summary>A team that comes again moves to the end, and its friendship gains must come again too.</summary>
    public static void SetTeamData(CharaTeamData[] teamDatas)
    {
        foreach (var data in teamDatas)
        {
            mList.RemoveAll(team => team.TeamId == data.team_id);
            mList.Add(new(data));
        }
    }

    public static void SetTeamFriendUpStatusData(CharaTeamFriendshipUpData[] upStatusData)
    {
        foreach (var data in upStatusData) FindAtTeamId(data.team_id)?.SetFrienUpStatus(data);
    }

    /// <summary>After a refusal the player goes on without the change, but not in the tutorial: there it is the only way on.</summary>
    public static void SendUpdateCharaTeam(CharaTeamData[] teamDatas, Action? onCompleted)
    {
        if (MngTutorialData.IsEnd) Send(result => Dialog.ResultCodeDialog(result, onCompleted, onCompleted));
        else Dialog.SendUntilAccepted(Send, () => onCompleted.Call());

        void Send(Action<RESULT_CODE> onAnswered) => Protocol.ClientProtocol
            .Recv_update_chara_team_r_completed_once(answer =>
            {
                IsDirty = false;
                onAnswered(answer.ResultCode);
            })
            .send_update_chara_team(teamDatas);
    }

    public static void SendUpdateRecommendTeam(RecommendTeamData param, Action<RESULT_CODE>? onCompleted) => Protocol.ClientProtocol
        .Recv_update_recommend_team_r_completed_once(answer => onCompleted.Call(answer.ResultCode))
        .send_update_recommend_team([param]);
}
