/*
 * Checks how a label fits a long text under each overflow setting, and how a typewriter uncovers a
 * text letter by letter and reports its end.
 */
using Xunit;

namespace Velda.Engine.Tests;

public class LabelTests : InterfaceTest
{
    /// <summary>
    /// It has 22 letters. At size 20 they need 440 in one line, which is the width that
    /// ResizeFreely must give.
    /// </summary>
    const string Long = "いろはにほへと散りぬるを我が世たれぞ常ならむ";

    Label AddLabel(LabelOverflow overflow, string text, int width = 120, int height = 60)
    {
        var label = Add<Label>(Root, "label", 0, 0, width, height);
        (label.FontSize, label.Overflow, label.Text) = (20, overflow, text);
        return label;
    }

    [Theory]
    [InlineData(LabelOverflow.ShrinkContent, 22, 120, 60)]
    [InlineData(LabelOverflow.ClampContent, 12, 120, 60)]
    [InlineData(LabelOverflow.ResizeFreely, 22, 440, 20)]
    [InlineData(LabelOverflow.ResizeHeight, 22, 120, 120)] // Five lines: each ends with a phrase.
    public void ALongTextAndItsWidgetComeToTerms(LabelOverflow overflow, int letters, int width, int height)
    {
        var label = AddLabel(overflow, Long);
        // A height of 60 has room for three lines of 20. Clamping keeps 12 letters, not the 18 of
        // three full lines, since lines break before they are full.
        Assert.Equal((letters, width, height), (label.LetterCount, label.Width, label.Height));
        Assert.True(label.PrintedSize.X <= width && label.PrintedSize.Y <= height);
    }

    [Fact]
    public void ATypewriterCountsLettersNotMarkup()
    {
        var label = AddLabel(LabelOverflow.ResizeFreely, "[ff0000]いろは[-]に");
        var writer = label.Node.AddComponent<Typewriter>();
        writer.LettersPerSecond = 10f;
        var ends = 0;
        writer.Finished = () => ends++;
        Loop.Run(0.25f, 0.05f);
        // At 10 letters a second, 0.25 s shows 2 of the 4 letters; the markup is not counted.
        Assert.Equal((2, true, 0), (label.VisibleLetters, writer.IsActive, ends));
        Loop.Run(0.25f, 0.05f);
        // After 0.5 s the time would cover 5 letters, more than there are, so the limit is lifted
        // to int.MaxValue and Finished is called once.
        Assert.Equal((int.MaxValue, false, 1), (label.VisibleLetters, writer.IsActive, ends));

        label.Text = "ほへと";
        writer.ResetToBeginning();
        Assert.Equal(0, label.VisibleLetters);
        writer.Finish();
        Assert.Equal((int.MaxValue, 2), (label.VisibleLetters, ends));
    }
}
