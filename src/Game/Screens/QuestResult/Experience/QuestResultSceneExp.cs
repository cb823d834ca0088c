/*
 * Runs the experience page of the result. Init fills the panels and reports when all of them are
 * ready; Run then builds one queue from the race data and plays it. The queue goes through the
 * player's gauge, the members by position, the conditions and a final tap, and dialogs join it
 * only where something happened.
 */
namespace Velda;

/// <summary>The first page of the result: place and time, then the ranks of the player and of each member, and what befell them.</summary>
public class QuestResultSceneExp : QuestResultSubScene
{
    const float RankNumberSeconds = 0.6f;

    /// <summary>
    /// Indexed by the race result, so 0, a defeat, has a suffix of its own.
    /// </summary>
    static readonly string[] s_places = ["0", "1", "2", "3", "4"];

    [SceneField] SpriteWidget m_RaceRanking = null!;
    [SceneField] Label m_RaceClearTime = null!;
    [SceneField] QuestResultUIExp m_PlayerRank = null!;

    /// <summary>In the order of the team's positions.</summary>
    [SceneField] QuestResultUIChara[] m_CharaUIArray = [];
    [SceneField] QuestResultEffectRankupPlayer m_PlayerRankupProduction = new();
    [SceneField] QuestResultEffectRankupChara m_SlayerRankupProduction = new();
    [SceneField] QuestResultDialogChangeMind m_ChangeMindDialog = null!;
    [SceneField] InjureAndSickDialog m_InjureAndSickDialog = null!;

    public void Init(Action onComplete)
    {
        ConvertUtils.ChangeSuffixName(m_RaceRanking, s_places, Data.GetRaceResult());
        m_RaceClearTime.SetText(Data.GetRaceResult() == 0 ? "--:--.--" : ConvertUtils.CnvRecodeToString(Data.GetRecordTime()));
        m_PlayerRank.Init(Data.PlayerUpdateData);
        Tweens.WaitToShow();
        // Panel 0 shows position 1, panel 1 position 2 and so on. The panels load side by side,
        // and the page is ready when the last has called back.
        MultiTask.Play(m_CharaUIArray.Select(static (panel, i) => (Action<Action>)(ended => panel.Init((uint)i + 1, ended))), onComplete);
    }

    public void Run(Action onCompleted)
    {
        // Nothing plays while the queue is being built; the steps start with Play at the end.
        var tasks = new SingleTask { ended => ShowSet(0, ended) };
        AddPlayer(tasks);
        foreach (var update in Data.CharaUpdateDataList.OrderBy(static update => update.PositionId)) AddMember(tasks, update);
        AddConditions(tasks);
        tasks.Add(WaitForTap);
        tasks.Play(onCompleted);
    }

    void AddPlayer(SingleTask tasks)
    {
        AddGauge(tasks, m_PlayerRank, Data.PlayerUpdateData);
        if (Data.PlayerUpdateData.RankupCount > 0) tasks.Add(m_PlayerRankupProduction.Run);
        // This return skips only the recipe notice, so any step added below it would be skipped as
        // well.
        if (Data.GetRecipeDataSetList().Length == 0 || !SUB_TUTORIAL_ID.WORK_SHOP.IsUnlock()) return;
        tasks.Add(static ended => Dialog.Tell(
            SystemTextKey.QuestResult_GetRecipeDialog_Title, SystemTextKey.QuestResult_GetRecipeDialog_Message, ended));
    }

    void AddMember(SingleTask tasks, ExpUpdateData update)
    {
        tasks.Add(static () => MwSoundManager.StopSe());
        // Positions count from 1 and panels from 0: position 3 uses panel 2. A position of 0 would
        // be out of range.
        AddGauge(tasks, m_CharaUIArray[update.PositionId - 1].GainExpData, update);
        if (update.RankupCount > 0) tasks.Add(ended => m_SlayerRankupProduction.Run(update.PositionId, ended));
        // The list of updates was built from the race's own member updates, so this lookup expects
        // to find one.
        var mind = Data.GetCharaUpdate(update.CharaId)!.getMindScaleType();
        if (mind != MIND_SCALE_TYPE.NONE) tasks.Add(ended => m_ChangeMindDialog.Open(mind, update.CharaId, ended));
    }

    void AddGauge(SingleTask tasks, QuestResultUIExp gauge, ExpUpdateData update)
    {
        tasks.Add(ended => Charge(gauge, ended));
        // Keeps the new rank number in view for a moment before the next step, which is a dialog.
        if (update.RankupCount > 0) tasks.Add(ended => Linger(RankNumberSeconds, ended));
        tasks.Add(EndPhase);
    }

    void AddConditions(SingleTask tasks)
    {
        // Members without an update drop out, and conditions without a row gather under a null key
        // that is not asked for below.
        var ailing = Data.TeamCharaIds.Select(Data.GetCharaUpdate).NotNull()
            .ToLookup(static update => CharaConditionMstTable.FindRow(update.chara_condition)?.CharaConditionType);
        // The array fixes the order, injuries before illnesses. Two injured members and one ill
        // give two dialogs, then a single hint.
        var types = Array.FindAll([CHARA_CONDITION_TYPE.INJURY, CHARA_CONDITION_TYPE.ILL], type => ailing.Contains(type));
        foreach (var type in types) tasks.Add(ended => m_InjureAndSickDialog.Open(type, [.. ailing[type]], ended));
        if (types.Length > 0) tasks.Add(static ended => NavigationUI.PlayFirstNavi(FirstNaviKey.Condition, ended));
    }
}
