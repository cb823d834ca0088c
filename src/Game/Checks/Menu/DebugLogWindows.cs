namespace Velda.DebugMenu;

/// <summary>Writes the log into a text list, hidden or not, for as long as it lives.</summary>
public class DebugLogWindow : SceneComponent
{
    [SceneField] TextList mLogArea = null!;
    [SceneField] bool m_showsStacks = true;

    protected override void OnWake() => Log.Written += Add;

    protected override void OnDestroyed() => Log.Written -= Add;

    void Add(LogEntry entry) =>
        mLogArea.Add(entry.Kind == LogKind.Info || !m_showsStacks ? entry.Text : $"{entry.Kind} : {entry.Text}\nstackTrace{entry.Stack}");
}

/// <summary>Shows the recorded answers of the server page by page, saves them, or deletes them.</summary>
public class DebugProtocolLogWindow : SceneComponent
{
    const int LettersPerPage = 4000;

    [SceneField] TextList mLogArea = null!;
    [SceneField] CheckButtons m_buttons = null!;
    [SceneField] Label m_pageNumber = null!;
    string[] m_pages = [""];
    int m_page;

    /// <summary>Opens at the last page.</summary>
    public void Read()
    {
        var log = string.Concat(ProtocolJsonDataDataSheet.LogData());
        m_pages = [.. log.Chunk(LettersPerPage).Select(static letters => new string(letters)).DefaultIfEmpty("")];
        Turn(m_pages.Length);
    }

    protected override void OnWake()
    {
        m_buttons.Add("←", () => Turn(-1));
        m_buttons.Add("→", () => Turn(1));
        m_buttons.Add("Save", ProtocolJsonDataDataSheet.SaveFileData);
        m_buttons.Add("Delete", () =>
        {
            ProtocolJsonDataDataSheet.Clear();
            ProtocolJsonDataDataSheet.DeleteFileData();
            Read();
        });
    }

    void Turn(int step)
    {
        m_page = Math.Clamp(m_page + step, 0, m_pages.Length - 1);
        m_pageNumber.Text = $"{m_page + 1} / {m_pages.Length}";
        mLogArea.Clear();
        mLogArea.Add(m_pages[m_page]);
    }
}
