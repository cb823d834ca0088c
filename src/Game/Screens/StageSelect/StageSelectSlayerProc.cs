using static Common.SlayerRoomDataManager;

namespace Velda;

/// <summary>The last step before a grand boss, whom one grand slayer faces alone: finds out who goes, and starts the race.</summary>
public class StageSelectSlayerProc : StageSelectProc
{
    readonly OnDemand<SlayerSelectMain> m_SlayerSelectUI = new("UI/SlayerSelect/SlayerSelect.blueprint");

    public Action<Action, Action> RequestSendRaceStart { get; set; } = null!;
    public Action<IEnumerable<string>> RequestStartRaceWithEpisode { get; set; } = null!;

    public override string Name => SlayerName;
    public override bool HasBg => true;

    public override void Load(Action onComplete) => SynchronizeCourse(onComplete);

    public override void Launch(bool isForward, Action? onComplete)
    {
        RequestDisplayBackButton(false);
        RequestDisplaySpiritBust(false);
        HeaderFooterManager.Instance.SetActive(false);
        var chosenInRoom = PrevSceneType == PREV_SCENE_TYPE.StageSelectVsGrandBoss ? CurrentCharaID : 0;
        PrevSceneType = PREV_SCENE_TYPE.None;
        if (GrandBoss.FindEligible() is [var only]) LaunchWithoutSlayerSelect(only.CharaId, onComplete);
        else if (chosenInRoom != 0) LaunchWithoutSlayerSelect(chosenInRoom, onComplete);
        else LaunchWithSlayerSelect(onComplete);
    }

    public override void Terminate(bool isForward, Action onComplete)
    {
        if (m_SlayerSelectUI.Value is { } choice) choice.Hide(onComplete);
        else onComplete();
    }

    /// <summary>The course's own story, as long as the course is new; else none.</summary>
    static string[] GetEpisodeScriptNameBeforeSlayerSelect() =>
        Selection.CourseData is { QuestStatus: QUEST_STATUS.NEW_RACE } course
        && EpisodeMstTable.FindRow(course.SpecialEpisodeId) is { } episode
            ? [episode.ScriptName]
            : [];

    /// <summary>The screen stays dark, from the step before to the race.</summary>
    void LaunchWithoutSlayerSelect(uint charaId, Action? onComplete)
    {
        onComplete.Call();
        SendStartRace(charaId, GetEpisodeScriptNameBeforeSlayerSelect());
    }

    void LaunchWithSlayerSelect(Action? onComplete) => m_SlayerSelectUI.Get(Stage, choice =>
    {
        var tasks = new SingleTask();
        foreach (var script in GetEpisodeScriptNameBeforeSlayerSelect()) tasks.Add(ended => PlayStoryOver(this, script, ended));
        tasks.Add(ended => choice.Setup(SlayerSelectMain.MODE.VsGrandBoss, OnDecideChara, null, ended));
        tasks.Add(static () => SoundDataKey.BGM_MAP_ALT1.PlayBgm());
        tasks.Add(ended => choice.Show(ended, isCompFade: true));
        tasks.Add(() => RequestEnableInput(true));
        tasks.Play(onComplete);
    });

    /// <summary>The story has been told before the choice.</summary>
    void OnDecideChara(uint charaId) => SendStartRace(charaId, []);

    /// <summary>After a refusal the player is back at the courses.</summary>
    void SendStartRace(uint charaId, string[] stories)
    {
        RequestEnableInput(false);
        Selection.TeamId = charaId;
        RequestSendRaceStart(() => RequestStartRaceWithEpisode(stories), () =>
        {
            RequestBackward();
            FadeManager.FadeIn();
        });
    }
}
