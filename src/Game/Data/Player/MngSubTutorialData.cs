namespace Common;

/// <summary>How far the player has come in each of the short lessons about single features.</summary>
public static class MngSubTutorialData
{
    /// <summary>A digit for each lesson, its <see cref="SUB_TUTORIAL_STATUS"/>.</summary>
    public static string SubTutorialFlgs { get; private set; } = "";

    public static bool IsAllUnlock => !string.IsNullOrWhiteSpace(SubTutorialFlgs) && !SubTutorialFlgs.AsSpan().ContainsAny('1', '2');

    public static void Init() => SubTutorialFlgs = "";

    public static void RegisterNotify() => Protocol.ClientProtocol.Recv_player_info_notify_completed(static notify =>
    {
        SubTutorialFlgs = notify.player_data.sub_tutorial_id;
        if (IsAllUnlock) ReportEnd(notify.player_data.user_id);
    });

    public static SUB_TUTORIAL_STATUS GetStatus(SUB_TUTORIAL_ID id) =>
        SubTutorialFlgs.ElementAtOrDefault((int)id) is >= '0' and <= '2' and var digit
            ? (SUB_TUTORIAL_STATUS)(digit - '0')
            : SUB_TUTORIAL_STATUS.LOCK;

    /// <summary>Tells the server that the lesson is finished.</summary>
    public static void SendUpdateSubTutorialId(SUB_TUTORIAL_ID id, Action? onCompleted)
    {
        if (GetStatus(id) == SUB_TUTORIAL_STATUS.UNLOCK)
        {
            onCompleted.Call();
            return;
        }
        Protocol.ClientProtocol
            .Recv_update_sub_tutorial_r_completed_once(answer => answer.ShowThen(onCompleted))
            .send_update_sub_tutorial((int)id, (int)SUB_TUTORIAL_STATUS.UNLOCK);
    }

    /// <summary>Once for a player: the mark goes along to another device.</summary>
    static void ReportEnd(ulong userId)
    {
        var tutorial = SaveDataManager.Instance.TutorialSaveData;
        if (tutorial.m_CloudData!.m_IsSubTutorialEnd) return;
        tutorial.m_CloudData.m_IsSubTutorialEnd = true;
        tutorial.Save();
        TallyManager.Instance.TrackEvent(userId, TallyManager.LTV_TYPE.SUB_TUTORIAL_END);
    }
}
