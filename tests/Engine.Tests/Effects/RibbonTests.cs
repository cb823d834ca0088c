/*
 * Checks the vertices that mesh and trail renderers leave in the scene's draw list after the loop
 * has stepped. Both tests change a node, step, and find its entry by its owner through ItemOf.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public class RibbonTests : EngineTest
{
    static DrawItem ItemOf(EffectRenderer renderer) => DrawList.Scene.Items.Single(item => item.Owner == renderer.Transform);

    [Fact]
    public void A_mesh_goes_with_its_node_and_fades_with_the_panel_above()
    {
        var panel = new SceneNode().AddComponent<Panel>();
        var mesh = new SceneNode("mesh", panel.Transform).AddComponent<MeshRenderer>();
        var red = new Color(1, 0, 0).ToBytes();
        mesh.SetMesh([new(new(0, 0), default, red), new(new(2, 0), default, red), new(new(0, 3), default, red)], [0, 1, 2]);
        (mesh.Transform.LocalPosition, panel.Alpha) = (new(10, 0, 0), 0.5f);
        Loop.Step(0.1f);

        Assert.Equal(new Rect(10, 0, 2, 3), ItemOf(mesh).Bounds);
        // Half of the panel's alpha comes out as 0x7f in the top byte, while red stays whole in
        // the lowest.
        Assert.Equal(0x7f0000ffu, ItemOf(mesh).Vertices[2].Color);

        mesh.SetMesh([], []);
        Loop.Step(0.1f);
        Assert.Equal(0, ItemOf(mesh).VertexCount);
    }

    [Fact]
    public void A_trail_thins_towards_its_end_and_is_gone_when_its_node_rests()
    {
        var trail = new SceneNode().AddComponent<TrailRenderer>();
        (trail.Seconds, trail.Width) = (0.25f, 2f);
        // Points are laid at x = 0 to 5, 0.1 s apart. With 0.25 s to live, only those aged 0.2,
        // 0.1 and 0 remain, at x = 3, 4 and 5.
        for (var x = 0; x <= 5; x++)
        {
            trail.Transform.LocalPosition = new(x, 0, 0);
            Loop.Step(0.1f);
        }

        var corners = ItemOf(trail).Vertices.ToArray();
        Assert.Equal((3f, 5f), (corners[0].Position.X, corners[^1].Position.X));
        // The oldest point has used 0.2 / 0.25 = 0.8 of its time, which leaves a fifth of the
        // width: 0.4.
        Assert.Equal(0.4f, Vector2.Distance(corners[0].Position, corners[1].Position), 0.001f);
        Assert.Equal(2f, Vector2.Distance(corners[^2].Position, corners[^1].Position), 0.001f);

        Loop.Run(0.4f);
        Assert.Equal(0, ItemOf(trail).VertexCount);
    }
}
