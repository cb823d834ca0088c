/*
 * Pins down how TextLayout breaks, aligns, measures and shrinks text, and how TextMarkup turns
 * codes into letters. The layout tests build a text into the shared layout and read its letters,
 * counts or printed size. Size 10 makes a full-width letter 10 units wide, so the expected numbers
 * can be worked out by hand.
 */
using Xunit;

namespace Velda.Engine.Tests;

public class TextLayoutTests
{
    readonly TextLayout m_layout = new();
    readonly TextStyle m_style = new() { Size = 10, Align = TextAlign.Left, VerticalAlign = 0 };

    /// <summary>The lines as they are printed; the text has no codes.</summary>
    string Lines(string text, float width)
    {
        m_layout.Build(text, m_style, new(0, 0, width, 0));
        // A change of height between neighbours marks a new line. The layout has no letters for
        // line breaks, so these are taken out below to keep the indexes in step, and an empty line
        // shows as no more than one slash.
        var heights = m_layout.Letters.Select(letter => letter.Position.Y).ToArray();
        var printed = text.Replace("\n", "");
        return string.Concat(
            printed.Select((letter, i) => i > 0 && i < heights.Length && heights[i] != heights[i - 1] ? "/" + letter : $"{letter}"));
    }

    /// <summary>
    /// A width of 30 holds three full-width letters. A full stop may not begin a line, so in the
    /// second case it takes the letter before it down too. A word longer than a line moves to a new
    /// one and is then cut.
    /// </summary>
    [Theory]
    [InlineData("あいうえお", "あいう/えお")]
    [InlineData("あいう。え", "あい/う。え")]
    [InlineData("あい「うえ", "あい/「うえ")]
    [InlineData("あいうーえ", "あい/うーえ")]
    [InlineData("あいしゃしん", "あい/しゃし/ん")]
    [InlineData("ああ\n\nいい", "ああ/いい")]
    [InlineData("あabcdefghij", "あ/abcde/fghij")]
    public void BreaksLinesAsJapaneseDoes(string text, string expected) => Assert.Equal(expected, Lines(text, 30));

    /// <summary>
    /// Eight letters would fit, but the first case breaks after six, where a phrase ends. In the
    /// last case the comma after two letters is passed over and the line is filled.
    /// </summary>
    [Theory]
    [InlineData("声を聞けば、わかるだろう", "声を聞けば、/わかるだろう")]
    [InlineData("武器や防具に生まれ変わる", "武器や防具に/生まれ変わる")]
    [InlineData("遊ぶ前にお読みください", "遊ぶ前に/お読みください")]
    [InlineData("ヘルプをたしかめてね", "ヘルプを/たしかめてね")]
    [InlineData("客への負担となります", "客への/負担となります")]
    [InlineData("まとめて受け取りますか", "まとめて/受け取りますか")]
    [InlineData("織られた、この世の武器です", "織られた、/この世の武器です")]
    [InlineData("あ、いうえおかきくけこ", "あ、いうえおかき/くけこ")]
    public void CentredLinesEndWithAPhrase(string text, string expected)
    {
        m_style.Align = TextAlign.Center;
        Assert.Equal(expected, Lines(text, 80));
    }

    [Fact]
    public void WordsStayWholeAndSpacesHangOver()
    {
        Assert.Equal("one two /three", Lines("one two three", 45));
        m_style.Align = TextAlign.Right;
        // The space is letter 1 and hangs over the right edge without counting for the width, so
        // the first letter spans 5 to 15.
        m_layout.Build("あ b", m_style, new(0, 0, 15, 0));
        var b = m_layout.Letters[2];
        Assert.Equal(15, b.Position.X + b.Shape.Advance * b.Size, 0.01f);
        Assert.Equal(5, m_layout.Letters[0].Position.X, 0.01f);
    }

    [Fact]
    public void MeasuresWhatIsPrinted()
    {
        m_style.Spacing = new(2, 3);
        // Spacing counts only between letters and between lines: 3 * 10 + 2 * 2 = 34 wide, and a
        // line step of 12.5 + 3 on top of one line of 10.
        m_layout.Build("あいう\nえ", m_style, default);
        AssertPrinted(34, 10 + 12.5f + 3);
    }

    void AssertPrinted(float width, float height)
    {
        Assert.Equal(width, m_layout.PrintedSize.X, 0.01f);
        Assert.Equal(height, m_layout.PrintedSize.Y, 0.01f);
    }

    [Fact]
    public void ShrinksUntilEverythingFits()
    {
        m_style.Shrinks = true;
        m_style.MaxLines = 1;
        m_layout.Build("あいうえお", m_style, new(0, 0, 40, 20));
        AssertPrinted(40, 8);

        // With no limit on lines, two lines allow larger letters: one line in a width of 30 would
        // need size 6, while two fill the height of 20 at almost 9.
        m_style.MaxLines = 0;
        m_layout.Build("あいうえお", m_style, new(0, 0, 30, 20));
        Assert.Equal((5, 2), (m_layout.LetterCount, m_layout.LineCount));
        Assert.InRange(m_layout.PrintedSize.Y, 15, 20);

        // A line break at the end takes no room. A second line would need a height of 22.5 and so
        // shrink the text.
        m_layout.Build("あいうえお\n", m_style, new(0, 0, 60, 20));
        AssertPrinted(50, 10);
    }

    /// <summary>
    /// Two lines cannot meet a limit of one, so both sizes shrink to the floor of 6, and only the
    /// first line is printed.
    /// </summary>
    [Theory]
    [InlineData(20)]
    [InlineData(21)]
    public void WhatNeverFitsIsPrintedAtTheSmallestSize(float size)
    {
        (m_style.Size, m_style.Shrinks, m_style.MaxLines) = (size, true, 1);
        m_layout.Build("あ\nい", m_style, new(0, 0, 40, 20));
        AssertPrinted(6, 6);
    }

    [Fact]
    public void LinesBeyondTheLastAreLeftOut()
    {
        m_style.MaxLines = 2;
        m_layout.Build("あいうえおか", m_style, new(0, 0, 20, 0));
        Assert.Equal(4, m_layout.LetterCount);
    }

    /// <summary>
    /// The expected items give letter, colour, size and style, with nothing for what is unset. [-]
    /// returns to the colour before, six digits mean full opacity, and what is no code is printed
    /// as it stands.
    /// </summary>
    [Theory]
    [InlineData("[FF0000]あ[-]い", "あ:FF0000FF い:")]
    [InlineData("[ff000080]あ[00FF00]い[-]う", "あ:FF000080 い:00FF00FF う:FF000080")]
    [InlineData("<color=#0000FF>あ</color>い", "あ:0000FFFF い:")]
    [InlineData("<color=red>あ", "あ:FF0000FF")]
    [InlineData("<size=20>あ</size>い", "あ:20 い:")]
    [InlineData("<b>あ</b><i>い</i>", "あ:b い:i")]
    [InlineData("[注]<a[", "[: 注: ]: <: a: [:")]
    [InlineData("𠮷", "𠮷:")]
    public void ReadsCodes(string text, string expected)
    {
        var letters = new List<Letter>();
        new TextMarkup().Read(text, hasMarkup: true, letters);
        Assert.Equal(expected, string.Join(" ", letters.Select(letter =>
            $"{char.ConvertFromUtf32(letter.Code)}:{letter.Color}{letter.Size}"
            + $"{(letter.IsBold ? "b" : "")}{(letter.IsSlanted ? "i" : "")}")));
    }

    [Fact]
    public void WhatPlayersTypedHasNoCodes()
    {
        m_style.HasMarkup = false;
        m_layout.Build("[-]", m_style, default);
        Assert.Equal(3, m_layout.LetterCount);
    }
}
