using Xunit;

namespace Velda.Engine.Tests;

public class PageReaderTests
{
    static IReadOnlyList<PageBlock> Read(string html) => PageReader.Read(html, Color.Parse("0000FF"));

    [Theory]
    [InlineData("<head><title>no</title></head><p>a\n  b</p><!-- no --><script>if (1 < 2) no();</script>", "a b")]
    [InlineData("<p>月\n夜</p>", "月夜")]
    [InlineData("<p>&lt;a&gt; &amp;<br>b</p>", "<a> &\nb")]
    [InlineData("<p><b>a</b><font color='#FF0000'>b</font></p>", "<b>a</b>[FF0000]b[-]")]
    [InlineData("<p style='background-color:#FFFFFF'><span style='color: #00ff00'>a</span>", "[00ff00]a[-]")]
    public void TextsBecomeWhatLabelsShow(string html, string expected) => Assert.Equal(expected, Assert.IsType<PageText>(Assert.Single(Read(html))).Text);

    [Fact]
    public void BlocksComeInOrderWithTheirMarks()
    {
        var blocks = Read("<h1>A</h1>b<ol><li>c<li>d</ol><hr><img width=30 src='e.png'><table><tr><th>f</th><td><p>g</p><p>h</p></td></tr></table>i");
        Assert.Equal(["Heading1  A", "Paragraph  b", "ListItem 1. c", "ListItem 2. d", "line", "e.png 30", "<b>f|g\nh", "Paragraph  i"], blocks.Select(Describe));
    }

    static string Describe(PageBlock block) => block switch
    {
        PageText text => $"{text.Kind} {text.Mark} {text.Text}",
        PagePicture picture => $"{picture.Address} {picture.Width}",
        PageTable table => string.Join('/', table.Rows.Select(row => string.Join('|', row.Select(cell => cell.Text)))),
        _ => "line",
    };

    [Fact]
    public void LinksKnowTheirLetters()
    {
        var text = Assert.IsType<PageText>(Assert.Single(Read("<p>ab<br><b>c</b><a href='x.html?a=1&amp;b=2'>de</a>f<a href=y>g</a></p>")));
        Assert.Equal([new PageLink(3, 5, "x.html?a=1&b=2"), new PageLink(6, 7, "y")], text.Links);
    }
}
