using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Velda.Engine;

/// <summary>Reads the simple HTML of the game's own pages. Scripts, styles and whatever it doesn't know are left out.</summary>
sealed partial class PageReader
{
    static readonly string[] s_skipped = ["script", "style", "title", "head"];

    readonly string m_linkColor;
    readonly List<PageBlock> m_blocks = [];
    readonly List<Span> m_spans = [];
    readonly Stack<int?> m_lists = new();
    readonly StringBuilder m_text = new();
    readonly List<PageLink> m_links = [];
    List<List<PageText>>? m_table;
    PageTextKind m_kind;
    string m_mark = "";
    bool m_isCentered;
    bool m_isInCell;
    int m_letters;

    PageReader(Color linkColor) => m_linkColor = linkColor.ToString()[..6];

    public static IReadOnlyList<PageBlock> Read(string html, Color linkColor)
    {
        var reader = new PageReader(linkColor);
        reader.Read(html);
        return reader.m_blocks;
    }

    void Read(string html)
    {
        for (var at = 0; at < html.Length;)
        {
            var tag = Tag().Match(html, at);
            AddText(tag.Success ? html[at..tag.Index] : html[at..]);
            if (!tag.Success) break;
            at = tag.Index + tag.Length;
            var name = tag.Groups["name"].Value.ToLowerInvariant();
            if (name == "" || name == "head" && tag.Groups["end"].Length > 0) continue;
            if (tag.Groups["end"].Length > 0) Close(name);
            else if (s_skipped.Contains(name)) at = EndOf(name, html, at);
            else Open(name, tag.Groups["attributes"].Value);
        }
        EndText();
    }

    static int EndOf(string name, string html, int from)
    {
        var end = html.IndexOf($"</{name}", from, StringComparison.OrdinalIgnoreCase);
        return end < 0 ? html.Length : end;
    }

    void Open(string name, string attributes)
    {
        switch (name)
        {
            case "br": BreakLine(); break;
            case "hr":
                EndText();
                m_blocks.Add(new PageLine());
                break;
            case "img":
                EndText();
                _ = int.TryParse(Attribute(attributes, "width"), out var width);
                m_blocks.Add(new PagePicture(Attribute(attributes, "src"), width));
                break;
            case "h1" or "h2" or "h3" or "h4": Begin(PageTextKind.Heading1 + Math.Min(name[1] - '1', 2), attributes); break;
            case "p" or "div" or "center": Begin(PageTextKind.Paragraph, attributes, isCentered: name == "center"); break;
            case "ul" or "ol":
                EndText();
                m_lists.Push(name == "ol" ? 0 : null);
                break;
            case "li":
                Begin(PageTextKind.ListItem, attributes);
                if (m_lists.TryPop(out var number)) m_lists.Push(++number);
                m_mark = number is null ? "・" : $"{number}.";
                break;
            case "table":
                EndText();
                m_table = [];
                break;
            case "tr": m_table?.Add([]); break;
            case "td" or "th":
                if (m_table is null) break;
                if (m_table.Count == 0) m_table.Add([]);
                m_isInCell = true;
                if (name == "th") OpenSpan(name, "<b>", "</b>");
                break;
            case "b" or "strong": OpenSpan(name, "<b>", "</b>"); break;
            case "i" or "em": OpenSpan(name, "<i>", "</i>"); break;
            case "a": OpenSpan(name, $"[{m_linkColor}]", "[-]", Attribute(attributes, "href")); break;
            case "font" or "span": OpenSpan(name, ColorIn(attributes) is { } color ? $"[{color}]" : "", ColorIn(attributes) is null ? "" : "[-]"); break;
        }
    }

    void Close(string name)
    {
        switch (name)
        {
            case "h1" or "h2" or "h3" or "h4" or "p" or "div" or "center" or "li": EndBlock(); break;
            case "ul" or "ol":
                EndText();
                m_lists.TryPop(out _);
                break;
            case "td" or "th": EndCell(name); break;
            case "table":
                if (m_table is { } rows) m_blocks.Add(new PageTable(rows.Where(row => row.Count > 0).ToList()));
                m_table = null;
                break;
            default: CloseSpan(name); break;
        }
    }

    void Begin(PageTextKind kind, string attributes, bool isCentered = false)
    {
        EndBlock();
        if (m_isInCell) return;
        (m_kind, m_isCentered) = (kind, isCentered || attributes.Contains("center", StringComparison.OrdinalIgnoreCase));
    }

    void EndBlock()
    {
        if (!m_isInCell) EndText();
        else if (m_letters > 0 && m_text[^1] != '\n') BreakLine();
    }

    void EndText()
    {
        if (m_letters > 0) m_blocks.Add(TakeText());
        (m_kind, m_mark, m_isCentered) = (PageTextKind.Paragraph, "", false);
    }

    void EndCell(string name)
    {
        if (!m_isInCell) return;
        m_table![^1].Add(TakeText());
        m_isInCell = false;
        CloseSpan(name);
        m_text.Clear();
    }

    PageText TakeText()
    {
        foreach (var span in m_spans) AddLink(span);
        var text = new PageText(m_kind, m_text.ToString().TrimEnd(), m_mark, m_lists.Count, m_isCentered, m_links.ToArray());
        m_text.Clear();
        m_links.Clear();
        m_letters = 0;
        return text;
    }

    void AddText(string raw)
    {
        // Lines that people broke in the source go on without a gap, as Japanese is written.
        var text = Blank().Replace(BrokenLine().Replace(WebUtility.HtmlDecode(raw), ""), " ");
        if (m_letters == 0 || m_text[^1] is '\n' or > '\u2e80') text = text.TrimStart(' ');
        if (text.Length == 0) return;
        if (m_text.Length == 0)
            foreach (var span in m_spans)
            {
                m_text.Append(span.Opening);
                span.Start = 0;
            }
        m_text.Append(text);
        m_letters += text.EnumerateRunes().Count();
    }

    void BreakLine()
    {
        if (m_letters > 0) m_text.Append('\n');
    }

    void OpenSpan(string name, string opening, string closing, string address = "")
    {
        m_spans.Add(new Span(name, opening, closing, address) { Start = m_letters });
        if (m_text.Length > 0) m_text.Append(opening);
    }

    void CloseSpan(string name)
    {
        var index = m_spans.FindLastIndex(span => span.Name == name);
        if (index < 0) return;
        AddLink(m_spans[index]);
        if (m_text.Length > 0) m_text.Append(m_spans[index].Closing);
        m_spans.RemoveAt(index);
    }

    void AddLink(Span span)
    {
        if (span.Address != "" && m_letters > span.Start) m_links.Add(new PageLink(span.Start, m_letters, span.Address));
    }

    static string? ColorIn(string attributes)
    {
        var found = TextColor().Match(attributes);
        return found.Success ? found.Groups[1].Value : null;
    }

    static string Attribute(string attributes, string name)
    {
        var found = Regex.Match(attributes, $"""\b{name}\s*=\s*("(?<value>[^"]*)"|'(?<value>[^']*)'|(?<value>[^\s>]+))""", RegexOptions.IgnoreCase);
        return WebUtility.HtmlDecode(found.Groups["value"].Value);
    }

    /// <summary>A tag, a comment or a declaration.</summary>
    [GeneratedRegex("""<!--.*?-->|<![^>]*>|<(?<end>/?)(?<name>[a-zA-Z][a-zA-Z0-9]*)(?<attributes>("[^"]*"|'[^']*'|[^>"'])*)>""", RegexOptions.Singleline)]
    private static partial Regex Tag();

    [GeneratedRegex(@"(?<=[\u2e80-\uffff])[ \t\r]*\n[ \t\r\n]*")]
    private static partial Regex BrokenLine();

    [GeneratedRegex(@"[ \t\r\n]+")]
    private static partial Regex Blank();

    [GeneratedRegex("""(?<!-)\bcolor\s*[=:]\s*["']?#([0-9a-fA-F]{6})""", RegexOptions.IgnoreCase)]
    private static partial Regex TextColor();

    /// <summary>A part of the text with a look of its own, still open.</summary>
    sealed class Span(string name, string opening, string closing, string address)
    {
        public string Name => name;
        public string Opening => opening;
        public string Closing => closing;
        public string Address => address;
        public int Start { get; set; }
    }
}
