namespace Velda;

/// <summary>The last step before a grand boss, whom one grand slayer faces alone: finds out who goes, and starts the race.</summary>
public class StageSelectSlayerProc : StageSelectProc
{
    public Action<Action, Action> RequestSendRaceStart { get; set; } = null!;
    public Action<IEnumerable<string>> RequestStartRaceWithEpisode { get; set; } = null!;

    public override string Name => SlayerName;
    public override bool HasBg => true;

    /// <summary>The grand slayers who are at home.</summary>
    public static List<CharaDataWithMst> FindEligible() =>
        [.. MngCharaData.List.Where(static chara => chara.IsGrandSlayer && !MngExpeditionData.IsExpedition(chara.CharaId))];

    public override void Load(Action onComplete) => SynchronizeCourse(onComplete);

    public override void Launch(bool isForward, Action? onComplete)
    {
        RequestDisplayBackButton(false);
        RequestDisplaySpiritBust(false);
        HeaderFooterManager.Instance.SetActive(false);
        var charaId = FindKnownSlayer();
        SlayerRoomDataManager.PrevSceneType = PREV_SCENE_TYPE.None;
        LaunchWithoutSlayerSelect(charaId, onComplete);
    }

    public override void Terminate(bool isForward, Action onComplete) => onComplete();

    /// <summary>The one whom the player chose in the slayer room, or else the strongest.</summary>
    static uint FindKnownSlayer()
    {
        var eligible = FindEligible();
        var wasChosen = SlayerRoomDataManager.PrevSceneType == PREV_SCENE_TYPE.StageSelectVsGrandBoss && SlayerRoomDataManager.CurrentCharaID != 0;
        return eligible.Count != 1 && wasChosen ? SlayerRoomDataManager.CurrentCharaID : eligible.MaxBy(static chara => chara.Data.slayer_rank)?.CharaId ?? 0;
    }

    /// <summary>The screen stays dark, from the step before to the race.</summary>
    void LaunchWithoutSlayerSelect(uint charaId, Action? onComplete)
    {
        var script = GetEpisodeScriptNameBeforeSlayerSelect();
        SendStartRace(charaId, () =>
        {
            RequestStartRaceWithEpisode(script == "" ? [] : [script]);
            onComplete.Call();
        }, () =>
        {
            onComplete.Call();
            GoBack();
        });
    }

    /// <summary>The course's own story, as long as the course is new.</summary>
    static string GetEpisodeScriptNameBeforeSlayerSelect() =>
        Selection.CourseData is { QuestStatus: QUEST_STATUS.NEW_RACE } course ? EpisodeMstTable.FindRow(course.SpecialEpisodeId)?.ScriptName ?? "" : "";

    void SendStartRace(uint charaId, Action onComplete, Action onFailed)
    {
        Selection.TeamId = charaId;
        RequestSendRaceStart(onComplete, onFailed);
    }

    void GoBack()
    {
        RequestBackward();
        FadeManager.FadeIn();
    }
}
