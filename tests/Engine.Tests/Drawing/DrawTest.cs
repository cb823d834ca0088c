/*
 * Gives drawing tests quads in the scene's draw list and takes them out again afterwards. `Add`
 * remembers each item for `Dispose`, because the list is shared and leftovers would show up in
 * later tests.
 */
using System.Numerics;

namespace Velda.Engine.Tests;

/// <summary>Puts quads straight into the scene's draw list.</summary>
public abstract class DrawTest : EngineTest
{
    readonly List<DrawItem> m_items = [];

    /// <summary>
    /// Reaches 512 up and down from the middle of a 576 by 1024 area, so one unit is one pixel and
    /// x runs from -288 to 288.
    /// </summary>
    protected static readonly View Reference = new(Vector2.Zero, 512, 0, new(0, 0, 576, 1024));

    protected DrawItem Add(Rect area, Texture? texture = null, DrawOrder order = default, Color? color = null)
    {
        var item = new DrawItem { Texture = texture, Order = order };
        SetQuad(item, area, color ?? Color.White);
        DrawList.Scene.Add(item);
        m_items.Add(item);
        return item;
    }

    protected static void SetQuad(DrawItem item, Rect area, Color color)
    {
        var quad = item.SetQuads(1);
        // Corners go round from the top left. Positions count y upwards but the texture's v
        // downwards, so `Max.Y` goes with 0.
        quad[0] = new(new(area.X, area.Max.Y), new(0, 0), color.ToBytes());
        quad[1] = new(area.Max, new(1, 0), color.ToBytes());
        quad[2] = new(new(area.Max.X, area.Y), new(1, 1), color.ToBytes());
        quad[3] = new(area.Min, new(0, 1), color.ToBytes());
    }

    protected static Texture Dot(Color color)
    {
        var bytes = color.ToBytes();
        // The packed colour is taken apart from its lowest byte up.
        return Texture.FromPixels("dot", 1, 1, [(byte)bytes, (byte)(bytes >> 8), (byte)(bytes >> 16), (byte)(bytes >> 24)]);
    }

    public override void Dispose()
    {
        foreach (var item in m_items) DrawList.Scene.Remove(item);
        base.Dispose();
    }
}
