/*
 * Follows a burst of particles, and the second system that their ends set off, through fixed time
 * steps until both are over.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public class ParticleTests : EngineTest
{
    [Fact]
    public void BurstsLiveMoveAndEndWithTheirChildren()
    {
        var node = SceneNode.CreateDormant("fire");
        var system = node.AddComponent<ParticleSystem>();
        (system.Bursts, system.Duration, system.Lifetime, system.StartSpeed, system.Spread) =
            ([new(0, 5)], 0.1f, Vector2.One, new(10, 10), 0);
        var rest = new SceneNode("smoke", node.Transform).AddComponent<ParticleSystem>();
        (rest.PlaysOnEnable, rest.Bursts, system.AtEnd) = (false, [new(0, 2)], rest);
        node.Awaken();
        Loop.Step(0.25f);
        Assert.Equal(5, system.Count);
        var vertices = DrawList.Scene.Items.Single(item => item.Owner == system.Transform).Vertices;
        // At speed 10 a particle is 2.5 up after 0.25 s; the mean of two opposite corners gives
        // its centre.
        Assert.Equal(2.5f, (vertices[0].Position.Y + vertices[2].Position.Y) / 2f, 2);
        for (var i = 0; i < 4; i++) Loop.Step(0.25f);
        // By 1.25 s the five particles, which live for 1 s, have ended, and each has set off a
        // burst of 2, hence 10.
        Assert.Equal((0, 10), (system.Count, rest.Count));
        Assert.True(system.IsAlive());
        for (var i = 0; i < 5; i++) Loop.Step(0.25f);
        Assert.False(system.IsAlive());
    }
}
