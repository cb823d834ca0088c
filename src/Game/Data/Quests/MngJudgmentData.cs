namespace Common;

/// <summary>The judgment that may follow a race.</summary>
public static class MngJudgmentData
{
    static readonly List<uint> mCharaIdList = [];
    static JudgmentBattleData? mData;

    public static IReadOnlyList<uint> CharaIdList => mCharaIdList;

    /// <summary>A judgment follows the race.</summary>
    public static bool IsAppeared { get; set; }

    /// <summary>The judged character becomes a victim of love.</summary>
    public static bool IsVictim { get; set; }

    /// <summary>The player fights by hand. It stays from judgment to judgment.</summary>
    public static bool IsManual { get; set; }

    // The judged character before and after, and the costume that it got.

    public static CharaDataWithMst? BeforeCharaData { get; set; }
    public static CharaDataWithMst? AfterCharaData { get; set; }
    public static CharaCostumeData? CharaCostumeData { get; set; }

    /// <summary>The world map plays the music of a victory next time.</summary>
    public static bool IsWorldMapWinBGM { get; set; }

    public static uint JudgmentWingItemId => JudgmentLotMstTable.FirstOrDefault(static row => row.ItemId != 0)?.ItemId ?? 0;

    public static uint TotalVictimCount => (uint)MngCharaData.List.Sum(static chara => chara.LoveVictimNum);

    public static void Init()
    {
        mData = null;
        mCharaIdList.Clear();
        (IsAppeared, IsVictim, IsWorldMapWinBGM) = (false, false, false);
        (BeforeCharaData, AfterCharaData, CharaCostumeData) = (null, null, null);
    }

    public static void RegisterNotify() => Protocol.ClientProtocol.Recv_judgment_battle_notify_completed(static notify =>
    {
        mData = notify.judgment_battle_data;
        (IsAppeared, IsVictim) = (mData.judgment_battle_flag == 1, mData.love_victim_flag == 1);
        mCharaIdList.Clear();
        mCharaIdList.AddRange(mData.judgment_enemy_data.Select(static enemy => enemy.chara_id));
    });

    public static JudgmentEnemyData? Find(uint charaId) => Array.Find(mData?.judgment_enemy_data ?? [], enemy => enemy.chara_id == charaId);

    public static void ResetWorldMapWinBGM() => IsWorldMapWinBGM = false;

    /// <summary>A refusal doesn't cost the player his win: he may send it again.</summary>
    public static void SendSetJudgmentResult(uint charaId, bool isWin, Action? onCompleted)
    {
        IsWorldMapWinBGM = isWin;
        BeforeCharaData = Copy(charaId);
        var costumes = GetCostumes(charaId);
        Dialog.SendUntilAccepted(Send, () =>
        {
            AfterCharaData = Copy(charaId);
            CharaCostumeData = GetCostumes(charaId).Except(costumes).FirstOrDefault();
            onCompleted.Call();
        });

        void Send(Action<RESULT_CODE> onAnswer) => Protocol.ClientProtocol
            .Recv_set_judgment_result_r_completed_once(answer => onAnswer(answer.ResultCode))
            .send_set_judgment_result(new RaceJudgmentResult(charaId, (byte)(isWin ? 1 : 0), [.. MngProofData.GetSpiritBurstProofData()]));
    }

    static CharaDataWithMst? Copy(uint charaId) => MngCharaData.FindAtCharaId(charaId) is { } chara ? new(chara) : null;

    static CharaCostumeData[] GetCostumes(uint charaId) => MngCharaData.FindCharaDetailData(charaId)?.chara_costume_data ?? [];
}
