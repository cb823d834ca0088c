/*
 * Checks what trigger areas report as they meet and part, and which areas the point, circle and
 * line queries find. Make places an area on a node of its own; a Feeler beside it writes each call
 * into one static list, which a test must clear before it reads it.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public class TriggerTests : EngineTest
{
    static readonly List<string> s_told = [];

    public class Feeler : SceneComponent, ITriggerHandler
    {
        public void OnTriggerEnter(TriggerArea other) => s_told.Add($"enter {other.Name}");
        public void OnTriggerStay(TriggerArea other) => s_told.Add($"stay {other.Name}");
        public void OnTriggerExit(TriggerArea other) => s_told.Add($"exit {other.Name}");
    }

    static T Make<T>(string name, float x, float y, int layer = 0) where T : TriggerArea, new()
    {
        var node = new SceneNode(name) { Layer = layer };
        node.Transform.LocalPosition = new Vector3(x, y, 0);
        return node.AddComponent<T>();
    }

    [Fact]
    public void AreasNoticeComingStayingAndGoing()
    {
        s_told.Clear();
        var runner = Make<BoxTrigger>("runner", 0, 0);
        runner.Node.AddComponent<Feeler>();
        var goal = Make<CircleTrigger>("goal", 2, 0);
        Loop.Step(0.1f);
        runner.Transform.LocalPosition = new Vector3(1.2f, 0, 0);
        Loop.Step(0.1f);
        Loop.Step(0.1f);
        goal.Node.SetActive(false);
        Loop.Step(0.1f);
        // The move gives the enter, the next step without a move gives the stay, and switching the
        // goal off counts as leaving.
        Assert.Equal(["enter goal", "stay goal", "exit goal"], s_told);
    }

    [Fact]
    public void QueriesSeeShapesAsTheyAre()
    {
        var turned = Make<BoxTrigger>("turned", 0, 0, layer: 8);
        turned.Size = new Vector2(2, 2);
        turned.Transform.LocalEulerAngles = new Vector3(0, 0, 45);
        var ball = Make<CircleTrigger>("ball", 5, 0, layer: 9);

        // Turned by 45 degrees, the box reaches 1.41 along the x axis but only 1 along the
        // diagonal. So 1.3 on the axis is inside, while (0.9, 0.9), 1.27 out, is not.
        Assert.Same(turned, Assert.Single(Triggers.AtPoint(new Vector2(1.3f, 0))));
        Assert.Empty(Triggers.AtPoint(new Vector2(0.9f, 0.9f)));
        Assert.Empty(Triggers.InCircle(new Vector2(1.2f, 1.2f), 0.6f));
        // Hits come in order from the start of the line, so the ball at x = 5 is met first from x
        // = 9.
        Assert.Equal([ball, turned], Triggers.OnLine(new Vector2(9, 0), new Vector2(-9, 0)));
        Assert.Same(ball, Assert.Single(Triggers.OnLine(new Vector2(-9, 0), new Vector2(9, 0), Layers.Mask(9))));
    }
}
