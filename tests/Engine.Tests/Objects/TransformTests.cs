/*
 * Builds small chains of scene nodes and checks where their transforms end up in the world.
 * Positions and directions are compared through AssertNear, which allows for rounding in float
 * arithmetic.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public class TransformTests : EngineTest
{
    [Fact]
    public void WorldFollowsEveryAncestor()
    {
        var a = new SceneNode("a").Transform;
        var b = new SceneNode("b", a).Transform;
        var c = new SceneNode("c", b).Transform;
        c.LocalPosition = new Vector3(1, 0, 0);
        Assert.Equal(new Vector3(1, 0, 0), c.Position);
        // c.Position has just been read, so changes to the ancestors must still reach it. The
        // offset (1, 0, 0) is turned by b to (0, 1, 0), doubled by a to (0, 2, 0) and moved to
        // (10, 2, 0).
        a.LocalScale = new Vector3(2, 2, 2);
        b.LocalEulerAngles = new Vector3(0, 0, 90);
        a.LocalPosition = new Vector3(10, 0, 0);
        AssertNear(new Vector3(10, 2, 0), c.Position);
    }

    [Fact]
    public void ReparentingKeepsEitherThePlaceOrTheLocalValues()
    {
        var parent = new SceneNode("p").Transform;
        parent.LocalPosition = new Vector3(5, 5, 0);
        parent.LocalScale = new Vector3(2, 2, 1);
        var child = new SceneNode("c").Transform;
        child.LocalPosition = new Vector3(1, 1, 0);
        child.SetParent(parent);
        AssertNear(new Vector3(1, 1, 0), child.Position);
        AssertNear(new Vector3(0.5f, 0.5f, 1), child.LocalScale);
        // Leaving the parent keeps the world place, so the local position is (1, 1, 0) again;
        // taken over unchanged it gives 5 + 2 * 1 = 7.
        child.SetParent(null);
        child.SetParent(parent, keepWorld: false);
        AssertNear(new Vector3(7, 7, 0), child.Position);
    }

    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(300, 200, 100)]
    [InlineData(0, 180, 0)]
    [InlineData(0, 0, 270)]
    public void EulerAnglesDescribeTheSameRotationWhenReadBack(float x, float y, float z)
    {
        var rotation = Angles.ToRotation(new Vector3(x, y, z));
        var again = Angles.ToRotation(Angles.FromRotation(rotation));
        // A quaternion and its negative are the same rotation, hence the absolute value.
        Assert.True(MathF.Abs(Quaternion.Dot(rotation, again)) > 0.99999f);
    }

    [Fact]
    public void LookAtPointsForward()
    {
        var node = new SceneNode("n").Transform;
        node.LookAt(new Vector3(10, 0, 0));
        AssertNear(Vector3.UnitX, node.ToWorldVector(Vector3.UnitZ));
    }

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"expected {expected}, got {actual}");
}
