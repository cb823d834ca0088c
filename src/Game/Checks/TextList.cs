namespace Velda;

/// <summary>A scrolling text that grows by paragraphs, and keeps them all. It takes them while it is hidden too.</summary>
public class TextList : SceneComponent
{
    readonly Queue<string> m_new = [];
    readonly List<string> m_lines = [];
    [SceneField] ScrollView m_view = null!;
    [SceneField] UIScrollWrap m_rows = null!;

    /// <summary>Copied for each line that shows, and breaks the paragraphs into lines.</summary>
    [SceneField] Label m_line = null!;

    /// <summary>Else it shows its beginning after each change.</summary>
    [SceneField] bool m_followsEnd = true;
    bool m_isCleared;

    public void Add(string paragraph) => m_new.Enqueue(paragraph);

    public void Clear()
    {
        m_new.Clear();
        m_lines.Clear();
        m_isCleared = true;
    }

    protected override void OnUpdate()
    {
        if (m_new.Count == 0 && !m_isCleared) return;
        m_isCleared = false;
        var newest = m_lines.Count;
        while (m_new.TryDequeue(out var paragraph))
        {
            newest = m_lines.Count;
            m_line.Text = paragraph;
            m_lines.AddRange(m_line.Lines);
        }
        m_rows.SetItem(m_lines.Count, (row, index) => row.GetComponent<Label>()!.Text = m_lines[index]);
        if (m_followsEnd) ShowFrom(newest);
    }

    /// <summary>At the top, unless the view then had room left: of a long paragraph the beginning shows, not the end.</summary>
    void ShowFrom(int line)
    {
        m_view.MoveRelative(new(0f, line * m_rows.GetComponent<WrapContent>()!.ItemSize, 0f));
        m_view.RestrictWithinBounds(instantly: true);
    }
}
