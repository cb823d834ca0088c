using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Velda.Engine;

/// <summary>Gathers the letters of one text, with the codes and spans of what is open around them.</summary>
sealed partial class PageTextWriter
{
    const char FixedSpace = '\u00a0';

    readonly List<OpenSpan> m_open = [];
    readonly List<PageSpan> m_spans = [];
    readonly StringBuilder m_text = new();
    int m_letters;
    int m_lineStart;
    int m_longestLine;

    public bool IsEmpty => m_letters == 0;

    /// <param name="raw">As it stands in the page.</param>
    public void Add(string raw)
    {
        // Lines that people broke in the source go on without a gap, as Japanese is written.
        var text = Blank().Replace(BrokenLine().Replace(WebUtility.HtmlDecode(raw), ""), " ");
        if (m_letters == 0 || m_text[^1] is '\n' or > '\u2e80') text = text.TrimStart(' ');
        if (text.Length > 0) Append(text);
    }

    void Append(string text)
    {
        if (m_text.Length == 0)
            foreach (var span in m_open)
            {
                m_text.Append(span.Opening);
                span.Start = 0;
            }
        m_text.Append(WithoutCodes(text));
        m_letters += text.EnumerateRunes().Count();
    }

    /// <summary>Labels skip a carriage return, and a bracket that one follows begins no code.</summary>
    static string WithoutCodes(string text) => text.Replace("[", "[\r").Replace("<", "<\r");

    public void BreakLine()
    {
        if (m_letters == 0) return;
        m_text.Append('\n');
        EndLine();
    }

    void EndLine()
    {
        m_longestLine = Math.Max(m_longestLine, m_letters - m_lineStart);
        m_lineStart = m_letters;
    }

    public void Open(string tag, string opening = "", string closing = "", string address = "", PageLook? look = null)
    {
        if (look?.Ground is null) look = null;
        m_open.Add(new OpenSpan(tag, opening, closing, address, look) { Start = m_letters });
        if (m_text.Length > 0) m_text.Append(opening);
        if (look is not null) Append(FixedSpace.ToString());
    }

    public void Close(string tag)
    {
        var index = m_open.FindLastIndex(span => span.Tag == tag);
        if (index < 0) return;
        var span = m_open[index];
        if (span.Look is not null) Append(FixedSpace.ToString());
        End(span);
        if (m_text.Length > 0) m_text.Append(span.Closing);
        m_open.RemoveAt(index);
    }

    /// <summary>The text so far; what is open goes on in the next one.</summary>
    public PageText Take()
    {
        m_open.ForEach(End);
        EndLine();
        var text = new PageText(m_text.ToString().TrimEnd(' ', '\n'), m_longestLine, m_spans.ToArray());
        m_text.Clear();
        m_spans.Clear();
        (m_letters, m_lineStart, m_longestLine) = (0, 0, 0);
        return text;
    }

    void End(OpenSpan span)
    {
        if (m_letters > span.Start && (span.Address != "" || span.Look is not null))
            m_spans.Add(new PageSpan(span.Start, m_letters, span.Address, span.Look));
    }

    [GeneratedRegex(@"(?<=[\u2e80-\uffff])[ \t\r]*\n[ \t\r\n]*")]
    private static partial Regex BrokenLine();

    [GeneratedRegex(@"[ \t\r\n]+")]
    private static partial Regex Blank();

    /// <summary>A part of the text with a look of its own, still open.</summary>
    sealed class OpenSpan(string tag, string opening, string closing, string address, PageLook? look)
    {
        public string Tag => tag;
        public string Opening => opening;
        public string Closing => closing;
        public string Address => address;
        public PageLook? Look => look;
        public int Start { get; set; }
    }
}
