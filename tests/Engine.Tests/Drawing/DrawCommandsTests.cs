/*
 * Checks how the scene's draw list is sorted and how `DrawCommands` turns it into few draw calls.
 * Tests put quads into the shared `DrawList.Scene`, build the commands for the reference view and
 * compare textures, offsets or counts. Joining quads is allowed only as long as it does not change
 * what lies on top.
 */
using System.Numerics;
using Xunit;

namespace Velda.Engine.Tests;

public class DrawCommandsTests : DrawTest
{
    readonly Texture m_a = Dot(Color.White);
    readonly Texture m_b = Dot(Color.Black);
    readonly DrawCommands m_commands = new();

    /// <summary>
    /// Gives one texture for each command from the back to the front, so the expected arrays fix
    /// the number of commands as well.
    /// </summary>
    Texture[] DrawnTextures()
    {
        m_commands.Build(DrawList.Scene, Reference);
        return m_commands.Commands.ToArray().Select(command => command.Texture).ToArray();
    }

    [Fact]
    public void SortsByEveryPartOfTheOrderInTurn()
    {
        // Each entry sets one part against a contrary value in the next: `Layer` -1 with `Panel` 9
        // still lies behind `Panel` -1. Only the earlier part may decide.
        DrawOrder[] fromBack =
        [
            new(Layer: -1, Panel: 9), new(Panel: -1, PanelDepth: 9), new(PanelDepth: -1, Depth: 9), new(Depth: -1), new(), new(Depth: 1),
            new(PanelDepth: 1, Depth: -9), new(Panel: 1, PanelDepth: -9), new(Layer: 1, Panel: -9),
        ];
        // Added backwards, so that the order of adding cannot pass for sorting.
        foreach (var order in fromBack.Reverse()) Add(new(0, 0, 1, 1), order: order);

        Assert.Equal(fromBack, DrawList.Scene.Items.Select(item => item.Order));
    }

    [Fact]
    public void EqualOrdersFollowTheTree()
    {
        var (first, second) = (new SceneNode("first"), new SceneNode("second"));
        var child = new SceneNode("child", first.Transform);
        DrawItem[] items = [new() { Owner = second.Transform }, new() { Owner = child.Transform }, new() { Owner = first.Transform }];
        foreach (var item in items) DrawList.Scene.Add(item);

        Assert.Equal([items[2], items[1], items[0]], DrawList.Scene.Items);
        // The child now follows second instead of first, and the list must notice this without an
        // item being added again.
        child.Transform.SetParent(second.Transform);
        Assert.Equal([items[2], items[0], items[1]], DrawList.Scene.Items);

        // These items did not go through `Add`, so `Dispose` does not know them and they would
        // stay in the shared list.
        foreach (var item in items) DrawList.Scene.Remove(item);
    }

    [Fact]
    public void RowsOfAListNeedOneCommandForEachTexture()
    {
        // Rows are 70 high and 80 apart, so a quad of `m_b` overlaps only its own row. All of
        // `m_a` can go first, and 20 quads need two commands.
        for (var row = 0; row < 10; row++)
        {
            Add(new(-200, row * 80 - 400, 400, 70), m_a);
            Add(new(-190, row * 80 - 390, 50, 50), m_b);
        }
        Assert.Equal([m_a, m_b], DrawnTextures());
    }

    [Fact]
    public void WhatLiesAboveStaysAbove()
    {
        Add(new(0, 0, 100, 100), m_a);
        Add(new(50, 50, 100, 100), m_b);
        // This touches the quad of `m_b`, so joining it with the first would put it beneath.
        Add(new(100, 100, 100, 100), m_a);
        Assert.Equal([m_a, m_b, m_a], DrawnTextures());
    }

    [Fact]
    public void LeavesOutWhatCannotBeSeen()
    {
        // Each item is left out for a reason of its own: it is hidden, beyond the right edge at
        // 288, on a masked layer, outside its clip, or its texture is destroyed.
        Add(new(0, 0, 10, 10)).IsVisible = false;
        Add(new(300, 0, 10, 10));
        Add(new(0, 0, 10, 10)).Layer = 3;
        var clip = new Clip();
        clip.Set(Matrix3x2.Identity, new(100, 100, 50, 50));
        Add(new(0, 0, 10, 10)).Clip = clip;
        var lost = Dot(Color.White);
        Add(new(0, 0, 10, 10), lost);
        SceneObject.DestroyNow(lost);

        m_commands.Build(DrawList.Scene, Reference, ~Layers.Mask(3));
        Assert.Equal(0, m_commands.Commands.Length);
    }

    [Fact]
    public void ManyVerticesAreSplitWhereIndicesEnd()
    {
        for (var i = 0; i < 3; i++)
        {
            var item = Add(new(0, 0, 1, 1));
            var vertices = item.SetMesh(40_000, [0, 1, 39_999]);
            vertices.Fill(new(new(i, i), default, 0));
            // All vertices lie on one point until the last one is moved, which gives the mesh an
            // extent.
            vertices[^1].Position += Vector2.One;
        }
        m_commands.Build(DrawList.Scene, Reference);

        // Each mesh has its own command, and its indices count from `FirstVertex`, so they stay at
        // 0, 1 and 39,999.
        Assert.Equal([0, 40_000, 80_000], m_commands.Commands.ToArray().Select(command => command.FirstVertex));
        foreach (var command in m_commands.Commands)
            Assert.Equal([0, 1, 39_999],
                m_commands.Indices.Slice(command.FirstIndex, command.IndexCount).ToArray().Select(index => (int)index));
    }

    [Fact]
    public void SteadyFramesAllocateNothing()
    {
        var items = Enumerable.Range(0, 300).Select(i => Add(new(i % 20 * 10, i / 20 * 10, 15, 15), i % 2 == 0 ? m_a : m_b)).ToArray();
        // The first build may allocate its buffers. Only the second, with equally many quads, is
        // measured.
        m_commands.Build(DrawList.Scene, Reference);

        var before = GC.GetAllocatedBytesForCurrentThread();
        foreach (var item in items) SetQuad(item, item.Bounds, Color.White);
        m_commands.Build(DrawList.Scene, Reference);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
