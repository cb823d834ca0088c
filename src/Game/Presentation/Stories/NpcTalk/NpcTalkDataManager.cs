namespace Velda;

/// <summary>One spoken line of an episode.</summary>
public sealed record NpcTalkScriptContent(string Name, string Sex, string Serif)
{
    /// <summary>The speaker is none of the player's slayers.</summary>
    public bool IsNpc => Sex == "OTHER";
}

/// <summary>Takes the spoken lines out of an episode's script.</summary>
public class NpcTalkDataManager : SceneComponent
{
    [SceneField] ScriptController mScriptController = null!;

    public IReadOnlyList<NpcTalkScriptContent> ScriptContentList { get; private set; } = [];

    public static string ScriptPass(uint episodeId) => ScriptPaths.Of(EpisodeMstTable.Require(episodeId).ScriptName);

    public void LoadScript(uint episodeId, Action onCompleted) => mScriptController.Initialize(() =>
    {
        ScriptContentList = [.. mScriptController.CommandList.Select(Read).OfType<NpcTalkScriptContent>()];
        onCompleted();
    }, null, ScriptPass(episodeId));

    static NpcTalkScriptContent? Read(string line) => line.Split(CommandUtils.Separator) is ["Talk", var name, var sex, var text, ..]
        ? new(name, sex, VeldaUtils.ReplacePlayerName(text).Replace(CommandUtils.EndOfRow, "\n"))
        : null;
}
