/*
 * Reads short HTML pages and compares the blocks they become with a compact text form. The class
 * plays the game's part itself: it is handed to the reader as IPageReading, supplies two looks,
 * and records what a page sends so that later questions can be answered from it. Describe turns
 * each block into text and calls itself for the parts of a box.
 */
using System.Text;
using Xunit;

namespace Velda.Engine.Tests;

public class PageReaderTests : IPageReading
{
    readonly List<string> m_messages = [];
    readonly PageLook[] m_looks =
        [new() { Name = "a", TextColor = Color.Parse("0000FF") }, new() { Name = "new", Ground = Sprite.Missing }];

    PageLook? IPageReading.FindLook(string name) => Array.Find(m_looks, look => look.Name == name);

    void IPageReading.Send(string message) => m_messages.Add(message);

    /// <summary>The game answers only what the page has asked before.</summary>
    string IPageReading.FindAnswer(string name) => m_messages.Contains(name) ? "1:30;[b]" : "";

    /// <summary>
    /// The reader is new for each call but m_messages is not, so an earlier page's messages still
    /// count unless they are cleared.
    /// </summary>
    string Read(string html) => string.Join(' ', new PageReader(this).Read(html).Parts.Select(Describe));

    /// <summary>
    /// A box is written as class or tag, mark, address, then its parts in braces: li1.{c} is an li
    /// with the mark "1.". Carriage returns are dropped, so a case can't show whether the reader
    /// put any in.
    /// </summary>
    static string Describe(PageBlock block) => block switch
    {
        PageText text => text.Text.Replace("\r", "") + string.Concat(text.Spans.Select(span => $"({span.Start}-{span.End}{span.Address})")),
        PagePicture picture => $"{picture.Address} {picture.Width}x{picture.Height}{(picture.IsBeside ? " beside" : "")}",
        PageBox box =>
            $"{(box.Class != "" ? box.Class : box.Tag)}{box.Mark}{box.Address}{{{string.Join('|', box.Parts.Select(Describe))}}}",
        _ => "",
    };

    /// <summary>
    /// Spans count visible letters, without markup or line breaks, and their end is exclusive: in
    /// the link case a, b, c are 0 to 2, so "de" is 3-5.
    /// </summary>
    [Theory]
    [InlineData("<head><title>no</title></head>a\n  b<!-- no --><script>if (1 < 2) no();</script>", "a b")]
    [InlineData("月\n夜", "月夜")]
    [InlineData("&amp;<br>b<br>", "&\nb")]
    [InlineData("<b>a</b><font color='#FF0000'>b</font><span style='background-color:#FFFFFF;color: #00ff00'>c",
        "<b>a</b>[FF0000FF]b[-][00FF00FF]c")]
    [InlineData("<h1>A</h1>b<ol><li>c<li>d</ol><hr><img width=30 height=20 src='e.png'>", "h1{A} b ol{li1.{c}|li2.{d}} hr{} e.png 30x20")]
    [InlineData("<table><tr><th>f<td><p>g<p>h<tr><td>i</table>j", "table{tr{th{f}|td{p{g}|p{h}}}|tr{td{i}}} j")]
    [InlineData("<a class=entry href='x.html?a=1&amp;b=2'><img align=left src=y><h3>z</h3></a>", "entryx.html?a=1&b=2{y 0x0 beside|h3{z}}")]
    [InlineData("ab<br><b>c</b><a href=y>de</a>f", "ab\n<b>c</b>[0000FFFF]de[-]f(3-5y)")]
    [InlineData("a<span class=new>b</span>", "a\u00a0b\u00a0(1-4)")]
    public void PagesBecomeParts(string html, string expected) => Assert.Equal(expected, Read(html));

    /// <summary>
    /// Describe recurses into boxes, and a stack overflow would end the test process, so the depth
    /// of the result must stay far below that of the page.
    /// </summary>
    [Fact]
    public void APageMayBeNestedWithoutEnd() => Assert.Contains('a', Read(new StringBuilder().Insert(0, "<div>", 100_000) + "a"));

    [Fact]
    public void TextsOfPagesAreNoCodesForLabels()
    {
        var label = new TextLayout();
        label.Build(((PageText)new PageReader(this).Read("&lt;b&gt;[FF0000]").Parts[0]).Text, new TextStyle { HasMarkup = true }, default);
        Assert.Equal("<b>[FF0000]".Length, label.LetterCount);
    }

    [Fact]
    public void PagesAskTheGameAndShowWhatItAnswers()
    {
        const string question = "<meta name=message content=ids>",
            answer = "<output name=ids data-part=2></output><i data-unless=ids:1>new</i><i data-unless=ids:3>old</i>";
        // The page sends "ids" first, so the answer is "1:30;[b]": part 2 is "[b]", entry 1 hides
        // "new", and "old" stays because there is no entry 3. Without the question nothing is
        // answered and both show.
        Assert.Equal("[b]<i>old</i>", Read(question + answer));
        m_messages.Clear();
        Assert.Equal("<i>new</i><i>old</i>", Read(answer));
    }
}
