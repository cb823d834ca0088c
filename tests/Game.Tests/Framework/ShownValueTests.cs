/*
 * Checks components that show a value over time or as pictures: a gauge, a counting number, digit
 * sprites and a speech box. Each test adds the components in code, fills their private fields with
 * Set as a scene file would, then changes the value and looks at the result after measured times.
 */
using System.Reflection;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class ShownValueTests : ScreenTest
{
    /// <summary>
    /// Each component gets a node of its own below the root.
    /// </summary>
    T Add<T>(string name) where T : Component, new() => new SceneNode(name, Root.Transform).AddComponent<T>();

    /// <summary>Sets what a scene file would.</summary>
    static void Set(Component component, string field, object value) =>
        component.GetType().GetField(field, BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(component, value);

    [Fact]
    public void ALossIsShownBehindTheBarAndThenRunsOut()
    {
        var (gauge, bar, behind) = (Add<UIGauge>("gauge"), Add<SpriteWidget>("bar"), Add<SpriteWidget>("behind"));
        // Fields are found by name, so renaming one in the component makes Set throw at run time
        // and not at compile time.
        Set(gauge, "m_ForeGauge", bar);
        Set(gauge, "m_BackGaugeDecrease", behind);
        var ends = 0;
        gauge.NotifyProductionComplete = () => ends++;
        gauge.Change(0.25f);
        // The front bar drops at once, while the one behind keeps the old value to show the loss.
        Assert.Equal((0.25f, 1f), (bar.FillAmount, behind.FillAmount));
        Loop.Run(0.4f);
        // Nothing moves for the first 0.4 seconds; by 0.75 the bar is on its way, and by 1.15 it
        // has arrived and the end is reported.
        Assert.Equal(1f, behind.FillAmount);
        Loop.Run(0.35f);
        Assert.InRange(behind.FillAmount, 0.5f, 0.75f);
        Loop.Run(0.4f);
        Assert.Equal((0.25f, 1), (behind.FillAmount, ends));
        // No change in value means nothing to play, so the end is reported within the call,
        // without a frame.
        gauge.Change(0.25f);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void ANumberIsCountedToItsEnd()
    {
        var (roller, label) = (Add<UINumberRoller>("roller"), Add<Label>("label"));
        Set(roller, "m_NumberLabel", label);
        roller.Set(10);
        roller.Change(20);
        Loop.Step(0.25f);
        // 15 is halfway from 10 to 20 after a quarter of a second; the next step goes past the end
        // and must stop at 20.
        Assert.Equal("15", label.Text);
        Loop.Step(0.3f);
        Assert.Equal("20", label.Text);
        Assert.False(roller.IsProducing);
    }

    /// <summary>
    /// Digits stand 18 apart, the width of 20 less the spacing of 2. Right puts the ones at 0, Left
    /// the hundreds, and Center the middle of the number.
    /// </summary>
    [Theory]
    [InlineData(UISpriteNumber.Anchor.Right, 0, -18, -36)]
    [InlineData(UISpriteNumber.Anchor.Left, 36, 18, 0)]
    [InlineData(UISpriteNumber.Anchor.Center, 18, 0, -18)]
    public void DigitsStandWhereTheAnchorSays(UISpriteNumber.Anchor anchor, float ones, float tens, float hundreds)
    {
        var (number, digit) = (Add<UISpriteNumber>("number"), Add<SpriteWidget>("digit"));
        digit.SpriteName = "luck_0";
        digit.SetSize(20, 20);
        Set(number, "m_BaseSprite", digit);
        Set(number, "m_Spacing", 2f);
        Set(number, "m_Anchor", anchor);
        number.SetNumber(507, isGrayout: false);
        var digits = number.Node.GetComponentsInChildren<SpriteWidget>();
        // Sprites come ones first, so 507 reads 7, 0, 5.
        Assert.Equal(["luck_7", "luck_0", "luck_5"], digits.Select(static sprite => sprite.SpriteName));
        Assert.Equal([ones, tens, hundreds], digits.Select(static sprite => sprite.Transform.LocalPosition.X));
        // From three digits to one, the two spare sprites must no longer be found.
        number.SetNumber(9, isGrayout: false);
        Assert.Equal("luck_9", Assert.Single(number.Node.GetComponentsInChildren<SpriteWidget>()).SpriteName);
    }

    [Fact]
    public void TheFourthLineScrollsTheSpeechUp()
    {
        var (talk, label) = (new SceneNode("talk"), Add<Label>("label"));
        label.SetSize(200, 90);
        // Kept inactive until the label is set, so that the box does not start without it.
        talk.SetActive(false);
        var box = talk.AddComponent<TalkUIMultiple>();
        Set(box, "mLabel", label);
        talk.SetActive(true);
        var ends = 0;
        box.OnEndSerif = () => ends++;
        box.Talk("A\nB\nC\nD", "");
        Loop.Run(1.5f);
        // The label holds three lines, so D pushes A out, and the end is told once.
        Assert.Equal(("B\nC\nD", 1), (label.Text, ends));
        box.Talk("A\nB\nC\nD\nE", "");
        Loop.Run(0.1f);
        // Skipping after 0.1 seconds must give the same last three lines and tell the end within
        // the call.
        box.ShowAllText();
        Assert.Equal(("C\nD\nE", 2, true), (label.Text, ends, box.IsComplete));
    }
}
