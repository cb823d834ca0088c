/*
 * Checks tweens that move, fade or scale a node, by stepping the loop in tenths of a second and
 * comparing the node with the value expected at that time. Begin starts a tween from the node's
 * present state, and the loop then advances its Factor between 0 and 1. Tolerances and rounding
 * absorb the error that adds up over the float steps.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public class TweenTests : InterfaceTest
{
    [Fact]
    public void ATweenRunsReportsAndPlaysBack()
    {
        var node = Add<Widget>(Root, "a", 0, 0).Node;
        var ends = 0;
        var tween = PositionTween.Begin(node, 1f, new Vector3(100, 0, 0));
        tween.Finished.Add(() => ends++);
        // Set after Begin, the delay still counts: of the first second half is waiting, so the
        // node is at 50 of 100.
        tween.Delay = 0.5f;
        Loop.Run(1f, 0.1f);
        Assert.Equal((50f, 0), (MathF.Round(node.Transform.LocalPosition.X), ends));
        Loop.Run(1f, 0.1f);
        Assert.Equal((100f, 1, false), (node.Transform.LocalPosition.X, ends, tween.Enabled));

        tween.PlayReverse();
        Loop.Run(0.3f, 0.1f);
        // Played back from 100 for 0.3 of its one second, it has 70 left.
        Assert.Equal(70f, node.Transform.LocalPosition.X, 0.1f);
        // It stands still with its node.
        node.SetActive(false);
        Loop.Run(1f, 0.1f);
        node.SetActive(true);
        Assert.Equal(0.7f, tween.Factor, 0.001f);
        // Sent to its end, it reports in its next step.
        tween.Factor = 0f;
        Assert.Equal(1, ends);
        Loop.Step(0.1f);
        Assert.Equal((0f, 2), (node.Transform.LocalPosition.X, ends));
    }

    [Fact]
    public void AfterAResetItPlaysTheWholeWayInEitherDirection()
    {
        var tween = PositionTween.Begin(new SceneNode("a"), 1f, Vector3.UnitX);
        tween.ResetToBeginning();
        tween.PlayReverse();
        // The reset leaves the starting end to the direction: played in reverse the tween stands
        // at 1 before a step has run, and 0.3 seconds later at 0.7.
        Assert.Equal(1f, tween.Value.X);
        Loop.Run(0.3f, 0.1f);
        Assert.Equal(0.7f, tween.Value.X, 0.01f);
    }

    [Fact]
    public void ANodeHasOneTweenOfAKind()
    {
        var widget = Add<Widget>(Root, "a", 0, 0);
        var first = AlphaTween.Begin(widget.Node, 1f, 0f);
        Loop.Run(0.5f, 0.1f);
        var second = AlphaTween.Begin(widget.Node, 1f, 1f);
        Assert.Same(first, second);
        // The second Begin takes over halfway, so it starts from the alpha reached, 0.5, and
        // counts its way from 0 again.
        Assert.Equal((0.5f, 0f), (MathF.Round(second.From, 2), second.Factor));
        // Without a duration the target is set inside Begin, and the tween is left disabled.
        AlphaTween.Begin(widget.Node, 0f, 0.25f);
        Assert.Equal((0.25f, false), (widget.Alpha, second.Enabled));
    }

    [Fact]
    public void CurvesAndMethodsBendTheWay()
    {
        var node = new SceneNode("a");
        var tween = ScaleTween.Begin(node, 1f, new Vector3(2f));
        tween.Curve = Curve.Parse("0 0, 0.5 2, 1 1");
        Loop.Run(0.5f, 0.1f);
        // The curve gives 2 at half time and is not clamped: 1 + 2 * (2 - 1) = 3, beyond the
        // target of 2.
        Assert.Equal(3f, node.Transform.LocalScale.X, 0.01f);
        Loop.Run(1f, 0.1f);
        Assert.Equal(2f, node.Transform.LocalScale.X);
        foreach (var method in Enum.GetValues<TweenMethod>())
        {
            tween.Curve = null;
            tween.Method = method;
            tween.Factor = 0f;
            // Sample applies the factor without a step of the loop. Whatever a method does on the
            // way, it has to meet both ends.
            tween.Sample();
            Assert.Equal(1f, node.Transform.LocalScale.X, 0.001f);
            tween.Factor = 1f;
            tween.Sample();
            Assert.Equal(2f, node.Transform.LocalScale.X, 0.001f);
        }
    }

    [Fact]
    public void StylesRepeat()
    {
        var node = new SceneNode("a");
        var tween = PositionTween.Begin(node, 1f, Vector3.UnitX);
        tween.Style = TweenStyle.BackAndForth;
        Loop.Run(1.3f, 0.1f);
        // One second out and 0.3 back: 1 - 0.3 = 0.7.
        Assert.Equal(0.7f, node.Transform.LocalPosition.X, 0.01f);
        tween.Style = TweenStyle.Loop;
        // The tween was on its way back. Sent forward from 0.7 for 0.5 seconds it passes 1 and
        // wraps: 1.2 - 1 = 0.2.
        tween.PlayForward();
        Loop.Run(0.5f, 0.1f);
        Assert.Equal(0.2f, node.Transform.LocalPosition.X, 0.01f);
    }
}
