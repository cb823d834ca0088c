/*
 * Steps tweens by hand and checks their values and callbacks at exact moments. The tweens write to
 * `m_value` or a node, and their callbacks add words to `m_told`, so that the order and number of
 * calls can be compared. `Loop.Step` is what moves them on.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public class TweenLibraryTests : EngineTest
{
    readonly List<string> m_told = [];
    float m_value;

    [Theory]
    [InlineData(LoopKind.Restart, 0.25f, 1f)]
    [InlineData(LoopKind.BackAndForth, 0.75f, 0f)]
    [InlineData(LoopKind.Incremental, 1.25f, 2f)]
    public void RoundsGoOnInTheirWay(LoopKind kind, float early, float end)
    {
        Tween.Value(0f, 1f, 1f, value => m_value = value).Repeat(2, kind).OnComplete(() => m_told.Add("done"));
        // Five quarters are a quarter into the second round: `Restart` stands at 0.25,
        // `BackAndForth` has come back to 0.75, and `Incremental` has gone on to 1.25.
        for (var i = 0; i < 5; i++) Loop.Step(0.25f);
        Assert.Equal(early, m_value, 3);
        for (var i = 0; i < 3; i++) Loop.Step(0.25f);
        Assert.Equal(end, m_value, 3);
        // Completion is told once for all rounds together, not after each.
        Assert.Equal(["done"], m_told);
    }

    [Fact]
    public void SequencePlaysInOrderAndSideBySide()
    {
        float other = 0f;
        // `Join` starts beside the tween appended before it. The steps thus end at 0.5, the pause
        // at 0.75, where the callback runs, and the last tween at 1.25.
        new Sequence()
            .Append(Tween.Value(0f, 1f, 0.5f, value => m_value = value).OnComplete(() => m_told.Add("first")))
            .Join(Tween.Value(0f, 2f, 0.25f, value => other = value))
            .AppendInterval(0.25f)
            .AppendCallback(() => m_told.Add("call"))
            .Append(Tween.Value(1f, 5f, 0.5f, value => m_value = value))
            .OnComplete(() => m_told.Add("done"));
        Loop.Step(0.25f);
        Assert.Equal((0.5f, 2f), (m_value, other));
        Loop.Step(0.25f);
        Assert.Equal(["first"], m_told);
        Loop.Step(0.25f);
        Assert.Equal(["first", "call"], m_told);
        Loop.Step(0.25f);
        // At 1.0 the last tween is halfway from 1 to 5.
        Assert.Equal(3f, m_value, 3);
        Loop.Step(0.25f);
        Assert.Equal(["first", "call", "done"], m_told);
    }

    [Fact]
    public void TweenEndsWithItsOwnerAndKillMayComplete()
    {
        var node = new SceneNode("n");
        var move = Tween.Move(node.Transform, new Vector3(10, 0, 0), 1f).With(Ease.Linear).OnComplete(() => m_told.Add("moved"));
        Loop.Step(0.25f);
        Loop.Step(0.25f);
        Assert.Equal(5f, node.Transform.LocalPosition.X, 3);
        // Completing jumps to the target and calls `OnComplete`.
        move.Kill(complete: true);
        Assert.Equal(10f, node.Transform.LocalPosition.X, 3);
        Assert.Equal(["moved"], m_told);
        Tween.Shake(node.Transform, 1f, Vector3.One * 5f).OnComplete(() => m_told.Add("shaken")).OnKill(() => m_told.Add("killed"));
        Loop.Step(0.3f);
        Assert.NotEqual(10f, node.Transform.LocalPosition.X);
        SceneObject.DestroyNow(node);
        // This would outlast the shake if it still ran. Its owner is gone, so it is killed without
        // completing.
        Loop.Step(1f);
        Assert.Equal(["moved", "killed"], m_told);
    }

    [Fact]
    public void EveryEaseLeadsFromStartToEnd()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0f, ease.Apply(0f), 2);
            Assert.Equal(1f, ease.Apply(1f), 2);
        }
    }
}
