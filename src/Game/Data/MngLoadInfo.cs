namespace Common;

/// <summary>Brings the player's whole state from the server into the stores.</summary>
public static class MngLoadInfo
{
    /// <summary>In the order in which they hear a message. The news stay over a load.</summary>
    static readonly (Action RegisterNotify, Action? Init)[] s_stores =
    [
        (MngCardData.RegisterNotify, MngCardData.Init),
        (MngCharaData.RegisterNotify, MngCharaData.Init),
        (MngCharaRequestData.RegisterNotify, MngCharaRequestData.Init),
        (MngEpisodeData.RegisterNotify, MngEpisodeData.Init),
        (MngEquipData.RegisterNotify, MngEquipData.Init),
        (MngEquipAlbumData.RegisterNotify, MngEquipAlbumData.Init),
        (MngEventData.RegisterNotify, MngEventData.Init),
        (MngGiftEventData.RegisterNotify, MngGiftEventData.Init),
        (MngRankingEventData.RegisterNotify, MngRankingEventData.Init),
        (MngTowerEventData.RegisterNotify, MngTowerEventData.Init),
        (MngExpeditionData.RegisterNotify, MngExpeditionData.Init),
        (MngFriendData.RegisterNotify, MngFriendData.Init),
        (MngGachaData.RegisterNotify, MngGachaData.Init),
        (MngInventoryData.RegisterNotify, MngInventoryData.Init),
        (MngJudgmentData.RegisterNotify, MngJudgmentData.Init),
        (MngNewsData.RegisterNotify, null),
        (MngQuestData.RegisterNotify, MngQuestData.Init),
        (MngRecipeData.RegisterNotify, MngRecipeData.Init),
        (MngShopData.RegisterNotify, MngShopData.Init),
        (MngSupportCardData.RegisterNotify, MngSupportCardData.Init),
        (MngTeamData.RegisterNotify, MngTeamData.Init),
        (MngTutorialData.RegisterNotify, MngTutorialData.Init),
        (MngSubTutorialData.RegisterNotify, MngSubTutorialData.Init),
        (MngPlayerMissionData.RegisterNotify, MngPlayerMissionData.Init),
        (MngProofData.RegisterNotify, MngProofData.Init),
    ];

    static bool s_isRegistered;

    public static bool IsLoaded { get; private set; }

    /// <summary>Counts once for the whole process, after <see cref="MngUserData.Init"/>: a store must not hear a message twice.</summary>
    public static void RegisterNotify()
    {
        if (s_isRegistered) return;
        s_isRegistered = true;
        Protocol.ClientProtocol.Recv_load_r_completed(static answer => IsLoaded |= answer.ResultCode == RESULT_CODE.SUCCESS);
        foreach (var (registerNotify, _) in s_stores) registerNotify();
    }

    /// <summary>
    /// Empties the stores and fills them anew. A failure is shown to the player, who then tries again or goes back to the title.
    /// </summary>
    public static void Send(Action<RESULT_CODE>? onCompleted)
    {
        InitProtocolData();
        SendLoad(onCompleted);
    }

    public static void InitProtocolData()
    {
        IsLoaded = false;
        foreach (var (_, init) in s_stores) init.Call();
        ConfigKeyExtensions.Init();
    }

    public static void SendLoad(Action<RESULT_CODE>? onCompleted) => Dialog.SendUntilAccepted(
        static answered => Protocol.ClientProtocol.Recv_load_r_completed_once(answer => answered(answer.ResultCode)).send_load(),
        () => onCompleted.Call(RESULT_CODE.SUCCESS));
}
