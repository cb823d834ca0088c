namespace Velda;

/// <summary>A line of a story that names a character.</summary>
public readonly record struct ScriptDispCharaData(int Line, string CharaName);

/// <summary>Joins the scripts of a story into one list of lines, and knows what a skip passes over.</summary>
public class ScriptController : ScriptRunner
{
    const string ScriptChange = "ScriptChange|NULL|NULL|NULL|NULL|NULL|NULL";
    const string StopBGM = "StopBGM", ShowDialog = "ShowDialog";

    readonly List<int> m_ScriptChangeIndex = [];

    /// <summary>The lines of the dialogs that the player has yet to close.</summary>
    readonly List<int> m_DialogShowList = [];

    public IReadOnlyList<ScriptDispCharaData> CharaDispList { get; private set; } = [];

    /// <summary>Each character once, in the order in which they come.</summary>
    public IEnumerable<string> CharacterModelNameList => CharaDispList.Select(static entry => entry.CharaName).Distinct();

    public int DialogShowListCount => m_DialogShowList.Count;

    protected override Vocabulary Vocabulary => Vocabulary.Story;

    /// <param name="complete">Told when <see cref="ScriptRunner.CommandList"/> is ready.</param>
    /// <param name="onEnded">Told when the last line has ended.</param>
    public void Initialize(Action complete, Action? onEnded, params IReadOnlyList<string> scriptNames)
    {
        CommandController.mEnded += onEnded;
        StopScript();
        var scripts = new List<string[]>();
        var loads = new SingleTask();
        foreach (var path in scriptNames)
            loads.Add(ended => CommandUtils.Load(path, this, lines =>
            {
                scripts.Add(lines);
                ended();
            }));
        loads.Play(() =>
        {
            Join(scripts);
            complete();
        });
    }

    public void Join(IReadOnlyList<string[]> scripts)
    {
        var lines = new List<string>();
        m_ScriptChangeIndex.Clear();
        foreach (var (index, script) in scripts.Index())
        {
            // Whether the music outlasts the story is up to whoever plays it.
            lines.AddRange(script is [.. var rest, var last] && CommandOf(last) == StopBGM ? rest : script);
            if (index == scripts.Count - 1) break;
            m_ScriptChangeIndex.Add(lines.Count);
            lines.Add(ScriptChange);
        }
        CommandList = [.. lines];
        m_DialogShowList.Set(Enumerable.Range(0, lines.Count).Where(index => CommandOf(lines[index]) == ShowDialog).ToArray());
        CharaDispList =
        [
            .. from index in Enumerable.Range(0, lines.Count)
               from field in Vocabulary.Read(lines[index])
               where field.Kind == Field.Character
               select new ScriptDispCharaData(index, field.Value),
        ];
    }

    /// <summary>The line that closes a script which another follows.</summary>
    public int GetJumpIndex(int currentIndex) => m_ScriptChangeIndex[currentIndex];

    /// <summary>Gives up all lines that run, and goes on elsewhere.</summary>
    public void JumpScript(int jumpIndex)
    {
        SetMultipleScript(false);
        CommandController.JumpToIndex(jumpIndex);
        CommandController.ExeCommandForceEnd();
    }

    /// <summary>How many dialogs the player has yet to see, up to a line.</summary>
    public int DialogShowIndexListCount(int index) => m_DialogShowList.Count(line => line <= index);

    /// <summary>Opens the first dialog that the player has yet to see.</summary>
    public void ShowNextDialog(Action onClosed)
    {
        var args = new CommandArugments(CommandList[m_DialogShowList[0]].Split(CommandUtils.Separator));
        m_DialogShowList.RemoveAt(0);
        var message = VeldaUtils.ReplacePlayerName(args[2]).Replace(CommandUtils.EndOfRow, "\n");
        if (Dialog.CreateCloseDialog(args.IsNull(1) ? "" : args[1], message, onClosed, isFade: true) is { } dialog) dialog.Open();
        else onClosed();
    }

    static string CommandOf(string line) => line.Split(CommandUtils.Separator, 2)[0];
}
