namespace Velda;

/// <summary>A scrolling text that grows by paragraphs, and forgets the oldest ones. It takes them while it is hidden too.</summary>
public class TextList : SceneComponent
{
    const int MostLetters = 6000;

    readonly Queue<string> m_paragraphs = [];
    [SceneField] ScrollView m_view = null!;
    [SceneField] Label m_text = null!;

    /// <summary>Else it shows its beginning after each change.</summary>
    [SceneField] bool m_followsEnd = true;
    int m_letters;
    bool m_hasChanged;

    public void Add(string paragraph)
    {
        m_paragraphs.Enqueue(paragraph);
        m_letters += paragraph.Length;
        while (m_letters > MostLetters && m_paragraphs.Count > 1) m_letters -= m_paragraphs.Dequeue().Length;
        m_hasChanged = true;
    }

    public void Clear()
    {
        m_paragraphs.Clear();
        (m_letters, m_hasChanged) = (0, true);
    }

    protected override void OnUpdate()
    {
        if (!m_hasChanged) return;
        m_hasChanged = false;
        var text = string.Join('\n', m_paragraphs);
        m_text.Text = text[Math.Max(0, text.Length - MostLetters)..];
        m_view.SetDragAmount(0f, m_followsEnd && m_text.PrintedSize.Y > m_view.Panel.ViewSize.Y ? 1f : 0f, updatesBars: false);
    }
}
