/*
 * Checks that the speech box keeps the last three lines and tells its end once per speech, with
 * the box built from scene text and its label linked by id.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class TalkTests : ScreenTest
{
    [Fact]
    public void TheFourthLineScrollsTheSpeechUp()
    {
        var box = Build("""
            <scene>
              <node name="Talk"><TalkUIMultiple label="@text"/><node name="Text" id="text"><Label width="200" height="90"/></node></node>
            </scene>
            """).GetComponent<TalkUIMultiple>()!;
        var label = box.Node.GetComponentInChildren<Label>()!;
        var ends = 0;
        box.OnEndSerif = () => ends++;
        box.Talk("A\nB\nC\nD", "");
        Loop.Run(1.5f);
        Assert.Equal(("B\nC\nD", 1), (label.Text, ends));
        box.Talk("A\nB\nC\nD\nE", "");
        Loop.Run(0.1f);
        // Cuts the second speech short: the end is told at once, which makes two in all.
        box.ShowAllText();
        Assert.Equal(("C\nD\nE", 2, true), (label.Text, ends, box.IsComplete));
    }
}
