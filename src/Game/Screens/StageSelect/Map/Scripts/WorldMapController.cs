namespace Velda;

/// <summary>Plays the scripts with which stages open: all commands are loaded first, and then run one after another.</summary>
public class WorldMapController : SceneComponent
{
    const string EndsUnlessCleared = "IF_STAGE_CLEAR";

    [SceneField] WorldMapUIMap m_Map = null!;
    [SceneField] SceneNode m_TouchGaurd = null!;

    public static bool ExistsScript(uint scriptId) => WorldMapScriptMstTable.ByScriptId.First(scriptId) != null;

    public void PlayScript(uint scriptId, Action? onBegin, Action? onComplete) =>
        PlayScript(WorldMapScriptMstTable.ByScriptId.All(scriptId), onBegin, onComplete);

    /// <param name="onBegin">Called when the commands that take no time have set the scene.</param>
    public void PlayScript(IEnumerable<WorldMapScriptMst> scriptList, Action? onBegin, Action? onComplete)
    {
        var commands = scriptList.TakeWhile(static row => !Ends(row)).SelectMany(row => WorldMapWords.CreateCommand(row, m_Map)).ToList();
        var tasks = new SingleTask();
        foreach (var command in commands) tasks.Add(ended => Execute(command, ended));
        tasks.Add(() => m_TouchGaurd.SetActive(false));
        MultiTask.Play(commands.SelectTask(static command => command.Load), () =>
        {
            // A script that takes no time at all would end before it has begun.
            tasks.Add(RoutineUtils.CallWaitForOneFrame);
            tasks.Play(onComplete);
            onBegin.Call();
        });
    }

    static bool Ends(WorldMapScriptMst row) => row.Command == EndsUnlessCleared
        && MngQuestData.GetStageData(row.Param1.ToUIntOrDefault(0))?.IsClear(StageSelectSceneData.Instance.QuestRank) == false;

    void Execute(WorldMapCommand command, Action onComplete)
    {
        if (command.EnableTouchGaurd is { } isGuarded) m_TouchGaurd.SetActive(isGuarded);
        command.Execute(m_Map, command.IsContinue ? null : onComplete);
        if (command.IsContinue) onComplete();
    }
}
