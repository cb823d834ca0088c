using System.Collections;

namespace Velda.Race;

/// <summary>Keeps the score while the race runs, ranks the runners, and tells the server at the goal.</summary>
public class RaceResultCollectionSystem : CachableSceneComponent
{
    /// <summary>The player's controller, then the rivals'.</summary>
    [SceneField] CommonController[] mCtrlArray = [];
    [SceneField] float mMonitoringInterval = 0.5f;
    [SceneField] RaceTreasureUI mRaceTreasureUI = null!;
    [SceneField] RaceTimerUI mRaceTimerUI = null!;

    Routine? mMonitoringRutine;

    public CollectioData Data { get; private set; } = new();
    public bool IsTutorial { get; private set; }
    public bool IsRaceTimerRunning => mRaceTimerUI.IsCounting;

    static PlayerController Player => ProductionManager.CharacterManager.PlayerCtrl;

    public void Initilize()
    {
        Data = new();
        mRaceTreasureUI.Setup();
    }

    public void EnableTutorialMode(bool flg) => IsTutorial = flg;
    public bool IsDetaileTutorial(TUTORIAL_ID id) => MngTutorialData.TutorialId == id;

    public void FirstStartRaceTimer() => mRaceTimerUI.FirstTimerPlay();
    public void StartRaceTimer() => mRaceTimerUI.TimerPlay();
    public void StopRaceTimer() => mRaceTimerUI.TimerStop();
    public void StartSystemRaceTimer() => mRaceTimerUI.SystemTimerPlay();
    public void StopSystemRaceTimer() => mRaceTimerUI.SystemTimerStop();
    public void EndStartRaceTimer() => mRaceTimerUI.EndTimerPlay();

    public void SetRaceTimer(bool isRunning)
    {
        if (isRunning) StartRaceTimer();
        else StopRaceTimer();
    }

    public void SetSystemRaceTimer(bool isRunning)
    {
        if (isRunning) StartSystemRaceTimer();
        else StopSystemRaceTimer();
    }

    public void SetLastRankNum(int rank) => Data.RankNum = rank;
    public void SetKillCount(int count) => Data.KillCount = count;
    public void SetCrimsonOccurred(bool flg) => Data.IsCrimson = flg;
    public void SetCrimsonPoint(int point) => Data.CrimsonPoint = point;
    public void EnableEscapeBornus() => Data.EscapeBornus = 1;
    public void AddUseItemData(ulong uniqueId, uint itemId) =>
        Data.UseItemList.Add(new() { item_uniqid = uniqueId, item_id = itemId, amount = 1 });

    public void AddTreasureBox(int count = 1)
    {
        Data.TreasureBox += count;
        mRaceTreasureUI.SetTreasureBox(Data.TreasureBox);
        SoundDataKey.SE1054.Play();
    }

    public void AddCoinNum(int count)
    {
        Data.CoinNum += count;
        mRaceTreasureUI.SetCoin(Data.CoinNum);
        SoundDataKey.SE1059.Play();
    }

    public void AddCutinEvent(CUTIN_TYPE type, uint selfCharaId, uint helpCharaId)
    {
        if (type == CUTIN_TYPE.NONE) return;
        if (type == CUTIN_TYPE.RIVAL_GUARD) MngQuestData.SetCutinRivalGuardCharaId(selfCharaId);
        Data.CutinDataList.Add(new() { cutin_type = (int)type, chara_id_list = [selfCharaId, helpCharaId] });
    }

    public void AddAbnormalStatusData(int uniqueId, ABNORMAL_STATUS status, bool enable)
    {
        if (!Data.AbormalTable.TryGetValue(uniqueId, out var ailments)) Data.AbormalTable[uniqueId] = ailments = [];
        if (!enable) ailments.Remove((uint)status);
        else if (!ailments.Contains((uint)status)) ailments.Add((uint)status);
    }

    public void StartRunMonitoring() => mMonitoringRutine = StartRoutine(CheckRankingRoutine());
    public void StopRunMonitoring() => mMonitoringRutine?.Stop();

    /// <summary>Those at the goal keep their ranks; the others follow by how far they have come.</summary>
    public void UpdateRaceRank()
    {
        var rank = mCtrlArray.Count(static ctrl => ctrl.IsGoal);
        foreach (var ctrl in mCtrlArray.Where(static ctrl => ctrl.CurPlayer != null && !ctrl.IsGoal)
            .OrderByDescending(static ctrl => ctrl.Position.X))
        {
            ctrl.SetRankingNumber(++rank);
            if (ctrl == Player) Data.RankNum = rank;
        }
    }

    /// <summary>The rank of a runner that reaches the goal now.</summary>
    public int DecideRaceRanking(CHARACTER_TYPE type)
    {
        var rank = 1 + mCtrlArray.Count(static ctrl => ctrl.IsGoal);
        if (type == CHARACTER_TYPE.PLAYER) Data.RankNum = rank;
        return rank;
    }

    /// <summary>From now on ranks follow the damage done to the boss.</summary>
    public void StartContributionCount(int uniqueId, CHARACTER_TYPE type)
    {
        StopRunMonitoring();
        Data.Contributions.Start(uniqueId, type);
    }

    public void AddContribution(int uniqueId, int damage, CHARACTER_TYPE type)
    {
        if (!Data.Contributions.Add(uniqueId, damage, type)) return;
        foreach (var ctrl in mCtrlArray)
        {
            var share = ctrl == Player ? Data.Contributions.Player : Data.Contributions.FindRival(ctrl.UniqueId);
            if (share is { IsCount: true }) ctrl.SetRankingNumber(share.Num);
        }
    }

    public void UpdateBossSubjugationRank()
    {
        if (!Player.IsBossBattle) return;
        Data.RankNum = Data.Contributions.PlayerRank;
        var winnerId = Data.RankNum == CommonController.TOP_NUM ? Player.UniqueId : Data.Contributions.BestRivalId;
        foreach (var ctrl in mCtrlArray) ctrl.SetStateWin(ctrl.UniqueId == winnerId);
    }

    public void CalcStageClerResult() => Data.RaceTime = (uint)mRaceTimerUI.GetElapsedMilliseconds;

    /// <summary>After a refusal the player may try again.</summary>
    public void SendRaceResult(Action onAccepted)
    {
        var members = Array.ConvertAll(Player.GetPlayerList(), member => new RaceCharaRunResultData
        {
            chara_id = member.GetCharaID,
            chara_hp = (uint)member.BattleParam.Hp,
            chara_abnormal_status_list = [.. Data.AbormalTable.GetValueOrDefault(member.UniqueId) ?? []],
            spirit_burst_flag = (byte)(member.IsFinalSpiritBurstEnd ? 1 : 0),
        });
        Dialog.SendUntilAccepted(onAnswer => MngQuestData.SendRaceEnd(
            (byte)Data.RankNum, Data.RaceTime, Data.IsCrimson, (uint)Data.CrimsonPoint, Data.EscapeBornus,
            members, [.. Data.UseItemList], [.. Data.CutinDataList], onAnswer), onAccepted);
    }

    /// <param name="onCompleted">Told whether the server took the item; if not, the player has been told why.</param>
    public void SendUseSpportItem(uint[] charaIds, ulong uniqueId, uint count, Action<bool> onCompleted) =>
        MngInventoryData.SendRaceUseItem(charaIds, uniqueId, count, answer =>
            Dialog.ResultCodeDialog(answer.ResultCode, () => onCompleted(true), () => onCompleted(false)));

    IEnumerator CheckRankingRoutine()
    {
        yield return Wait.Seconds(RaceConfigDataManager.RaceSettings.RaceRankingStartTime);
        while (true)
        {
            if (RaceTimeManager.Instance.TimeScale > 0f && !ProductionManager.Instance.IsSpecialProduction && !Player.IsBossBattle)
                UpdateRaceRank();
            yield return Wait.Seconds(mMonitoringInterval);
        }
    }
}
