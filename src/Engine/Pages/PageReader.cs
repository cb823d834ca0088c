/*
 * Reads HTML in one pass into a tree of PageBox parts, which PageView hands to its layout. Read
 * goes from tag to tag and gives the text between to a PageTextWriter; Open and Close change
 * either the stack of open boxes or the spans in that writer. Text that waits there must be taken
 * before the stack or the parts change, or it would land in the wrong place. A reader serves one
 * page, as its stack isn't emptied at the end.
 */
using System.Globalization;
using System.Net;
using System.Text.RegularExpressions;

namespace Velda.Engine;

/// <summary>Reads the simple HTML of the game's own pages. Scripts, styles and whatever it doesn't know are left out.</summary>
/// <remarks>
/// What pages write instead of scripts:
/// <code>
/// &lt;meta name="message" content="news_ids:1:2"&gt;              sends a text to the game when the page opens
/// &lt;a href="message:news_top"&gt;                             sends one when it is clicked
/// &lt;output name="send_user_data"&gt;&lt;/output&gt;                  shows the game's answer;
/// with data-part="2" its second part, which begins after ";"
/// &lt;span class="new" data-unless="send_news_ids:1"&gt;       is left out when the answer's list, joined by ":", holds this entry
/// </code>
/// </remarks>
sealed partial class PageReader(IPageReading page)
{
    const string Body = "body";

    /// <summary>What lies deeper stands beside it: each level costs the page's layout some of the thread's stack.</summary>
    const int DeepestBox = 100;

    static readonly HashSet<string> s_skipped = ["script", "style", "title"];

    static readonly HashSet<string> s_blocks =
        ["h1", "h2", "h3", "h4", "p", "div", "center", "section", "blockquote", "ul", "ol", "li",
            "dl", "dt", "dd", "table", "tr", "td", "th"];

    /// <summary>Parts that end, without a word, where one of their kind begins.</summary>
    static readonly Dictionary<string, string[]> s_endedBy = new()
    {
        ["li"] = ["li"],
        ["dt"] = ["dt", "dd"],
        ["dd"] = ["dt", "dd"],
        ["tr"] = ["tr"],
        ["td"] = ["td", "th", "tr"],
        ["th"] = ["td", "th", "tr"],
    };

    /// <summary>
    /// The innermost box is on top and the body at the bottom. Items counts the "li" begun directly
    /// in a box.
    /// </summary>
    readonly Stack<(PageBox Box, int Items)> m_open = new();
    readonly PageTextWriter m_text = new();
    string m_html = "";
    int m_at;

    public PageBox Read(string html)
    {
        var body = new PageBox(Body);
        m_open.Push((body, 0));
        (m_html, m_at) = (html, 0);
        while (m_at < html.Length)
        {
            // Comments and declarations match with an empty name and are passed over. Without a
            // further tag the rest is text.
            var tag = Tag().Match(html, m_at);
            m_text.Add(tag.Success ? html[m_at..tag.Index] : html[m_at..]);
            if (!tag.Success) break;
            m_at = tag.Index + tag.Length;
            var name = tag.Groups["name"].Value.ToLowerInvariant();
            if (tag.Groups["end"].Length > 0) Close(name);
            else if (name != "") Open(name, AttributesIn(tag.Groups["attributes"].Value));
        }
        EndText();
        return body;
    }

    void Open(string name, Dictionary<string, string> attributes)
    {
        if (s_skipped.Contains(name) || IsLeftOut(attributes))
        {
            SkipTo(name);
            return;
        }
        var type = attributes.GetValueOrDefault("class", "");
        // A link with a class becomes a box that is clicked as a whole; one without stays a span
        // within the text.
        if (s_blocks.Contains(name) || name == "a" && type != "")
        {
            OpenBox(name, type, attributes);
            return;
        }
        switch (name)
        {
            case "meta" when attributes.GetValueOrDefault("name") == "message":
                // The game may answer before this returns. PageView doesn't build the page again
                // for such an answer, but tags further on find it.
                page.Send(attributes.GetValueOrDefault("content", ""));
                break;
            case "br": m_text.BreakLine(); break;
            case "hr": Add(new PageBox(name) { Class = type }); break;
            case "img": Add(PictureOf(attributes)); break;
            // The writer decodes what it gets, so the answer is encoded first: an answer "&amp;"
            // would otherwise show as "&".
            case "output": m_text.Add(WebUtility.HtmlEncode(AnswerFor(attributes))); break;
            case "b" or "strong": m_text.Open(name, "<b>", "</b>"); break;
            case "i" or "em": m_text.Open(name, "<i>", "</i>"); break;
            case "a" or "span" or "font" or "small": OpenSpan(name, type, attributes); break;
        }
    }

    void OpenSpan(string name, string type, Dictionary<string, string> attributes)
    {
        // For a class without a look the tag's own is not tried, unlike in PageView.LookOf.
        var look = page.FindLook(type != "" ? type : name);
        var (opening, closing) = ("", "");
        if ((ColorIn(attributes) ?? look?.TextColor) is { A: > 0f } color) Wrap($"[{color}]", "[-]");
        if (look is { FontSize: > 0f }) Wrap(string.Create(CultureInfo.InvariantCulture, $"<size={look.FontSize}>"), "</size>");
        if (look is { IsBold: true }) Wrap("<b>", "</b>");
        m_text.Open(name, opening, closing, attributes.GetValueOrDefault("href", ""), look);

        // Codes must close in reverse order: size 20 and bold give "<size=20><b>" and
        // "</b></size>".
        void Wrap(string before, string after) => (opening, closing) = (opening + before, after + closing);
    }

    void OpenBox(string name, string type, Dictionary<string, string> attributes)
    {
        EndText();
        // A new "tr" closes an open "td" and then its "tr", but stops at the "table". So a table
        // inside a cell leaves the outer cell open. Any block ends a "p".
        while (m_open.Peek().Box.Tag is var last && (last == "p" || s_endedBy.TryGetValue(last, out var ends) && ends.Contains(name)))
            CloseBox();
        // NextMark counts in the box on top, so the "li" before must be closed by now.
        var box = new PageBox(name)
        {
            Class = type,
            Address = attributes.GetValueOrDefault("href", ""),
            Id = attributes.GetValueOrDefault("id", ""),
            Mark = name == "li" ? NextMark() : "",
            IsCentered = name == "center" || attributes.GetValueOrDefault("align") == "center"
                || attributes.GetValueOrDefault("style", "").Contains("center"),
        };
        Add(box);
        // With 100 boxes open, the body among them, a new one is added but stays empty; its
        // content goes to the box around.
        if (m_open.Count < DeepestBox) m_open.Push((box, 0));
    }

    string NextMark()
    {
        // The stack holds values, so counting takes a pop and a push. The third "li" of an "ol"
        // finds 2 items and gets "3.".
        var (list, items) = m_open.Pop();
        m_open.Push((list, items + 1));
        return list.Tag == "ol" ? $"{items + 1}." : "・";
    }

    void Close(string name)
    {
        // A name that no open box has can only belong to a span; the writer ignores it if none is
        // open either.
        if (!m_open.Any(open => open.Box.Tag == name))
        {
            m_text.Close(name);
            return;
        }
        EndText();
        // Closes whatever is still open inside, too. The body always stays, so Peek finds a box
        // even for text after "</body>".
        while (m_open.Count > 1 && CloseBox() != name) { }
    }

    string CloseBox() => m_open.Pop().Box.Tag;

    void Add(PageBlock block)
    {
        EndText();
        m_open.Peek().Box.Parts.Add(block);
    }

    void EndText()
    {
        if (!m_text.IsEmpty) m_open.Peek().Box.Parts.Add(m_text.Take());
    }

    /// <summary>
    /// Entries are compared whole: "seen:3" leaves the tag out for the answer "1:3:7", but not for
    /// "13:7". A value without exactly two parts leaves nothing out.
    /// </summary>
    bool IsLeftOut(Dictionary<string, string> attributes) =>
        attributes.GetValueOrDefault("data-unless", "").Split(':') is [var name, var entry]
            && page.FindAnswer(name).Split(':').Contains(entry);

    string AnswerFor(Dictionary<string, string> attributes)
    {
        var answer = page.FindAnswer(attributes.GetValueOrDefault("name", ""));
        // Parts count from 1: of "ok;12;5" part 2 is "12". An unreadable number becomes index -1,
        // which finds no part, like one past the end.
        return attributes.TryGetValue("data-part", out var part) ? answer.Split(';').ElementAtOrDefault(NumberIn(part) - 1) ?? "" : answer;
    }

    void SkipTo(string name)
    {
        var end = m_html.IndexOf($"</{name}", m_at, StringComparison.OrdinalIgnoreCase);
        m_at = end < 0 ? m_html.Length : m_html.IndexOf('>', end) + 1;
        // IndexOf gives -1 for a tag that never ends, and so 0 here; reading would start over from
        // the top without end.
        if (m_at == 0) m_at = m_html.Length;
    }

    static PagePicture PictureOf(Dictionary<string, string> attributes) => new(
        attributes.GetValueOrDefault("src", ""), NumberIn(attributes.GetValueOrDefault("width")),
        NumberIn(attributes.GetValueOrDefault("height")),
        attributes.GetValueOrDefault("align") == "left");

    /// <summary>
    /// Missing or unreadable numbers, such as "50%", give 0. For a picture PageView takes that as
    /// an unknown size and builds the page again once it has loaded.
    /// </summary>
    static int NumberIn(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    static Color? ColorIn(Dictionary<string, string> attributes)
    {
        // The color attribute goes before the style. Null lets OpenSpan fall back on the look.
        var text = attributes.GetValueOrDefault("color")
            ?? TextColor().Match(attributes.GetValueOrDefault("style", "")).Groups["value"].Value;
        return Color.TryParse(text, out var color) ? color : null;
    }

    static Dictionary<string, string> AttributesIn(string text)
    {
        var attributes = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        // Of an attribute written twice the first counts. Values are decoded, so "&amp;" in a
        // link's address becomes "&".
        foreach (Match match in Attribute().Matches(text))
            attributes.TryAdd(match.Groups["name"].Value, WebUtility.HtmlDecode(match.Groups["value"].Value));
        return attributes;
    }

    /// <summary>A tag, a comment or a declaration.</summary>
    [GeneratedRegex("""<!--.*?-->|<![^>]*>|<(?<end>/?)(?<name>[a-zA-Z][a-zA-Z0-9]*)(?<attributes>("[^"]*"|'[^']*'|[^>"'])*)>""",
        RegexOptions.Singleline)]
    private static partial Regex Tag();

    [GeneratedRegex("""(?<name>[\w-]+)\s*=\s*("(?<value>[^"]*)"|'(?<value>[^']*)'|(?<value>[^\s>]+))""")]
    private static partial Regex Attribute();

    /// <summary>
    /// What stands before "color" is checked so that "background-color" doesn't count as the color
    /// of the text.
    /// </summary>
    [GeneratedRegex("""(?<![-\w])color\s*:\s*(?<value>#[0-9a-fA-F]{6})""")]
    private static partial Regex TextColor();
}

/// <summary>What a page needs to know while it is read.</summary>
interface IPageReading
{
    /// <summary>
    /// Null if no look has this name.
    /// </summary>
    PageLook? FindLook(string name);

    /// <summary>The page speaks to the game, which may answer at once.</summary>
    void Send(string message);

    /// <summary>"" as long as the game has said nothing by this name.</summary>
    string FindAnswer(string name);
}
