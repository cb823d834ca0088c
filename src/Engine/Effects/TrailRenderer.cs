using System.Numerics;

namespace Velda.Engine;

/// <summary>A ribbon along the way that its node has lately come, thinning and fading towards its end.</summary>
public sealed class TrailRenderer : EffectRenderer
{
    readonly List<(Vector2 Place, double Time)> m_way = [];

    /// <summary>Its middle column is stretched along the ribbon.</summary>
    [SceneField] public Sprite? Sprite { get; set; }
    [SceneField] public float Seconds { get; set; } = 0.25f;

    /// <summary>In the world.</summary>
    [SceneField] public float Width { get; set; } = 0.2f;
    [SceneField] public Color Color { get; set; } = Color.White;

    /// <summary>Forgets the way, so that a jump leaves no trail.</summary>
    public void Clear() => m_way.Clear();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Clear();
    }

    protected override void Draw()
    {
        var place = Transform.FlatWorld.Translation;
        while (m_way.Count > 0 && Clock.Now - m_way[0].Time > Seconds) m_way.RemoveAt(0);
        if (m_way.Count == 0 || m_way[^1].Place != place) m_way.Add((place, Clock.Now));

        (Item.Material, Item.Texture) = (Material, Sprite?.Texture);
        var vertices = Item.SetQuads(m_way.Count - 1);
        for (var i = 0; i < m_way.Count - 1; i++)
        {
            (vertices[i * 4], vertices[i * 4 + 1]) = EdgesAt(i);
            (vertices[i * 4 + 3], vertices[i * 4 + 2]) = EdgesAt(i + 1);
        }
    }

    (Vertex Right, Vertex Left) EdgesAt(int index)
    {
        var (place, time) = m_way[index];
        var youth = 1f - (float)(Clock.Now - time) / Seconds;
        var along = m_way[Math.Min(index + 1, m_way.Count - 1)].Place - m_way[Math.Max(index - 1, 0)].Place;
        var side = new Vector2(-along.Y, along.X) * (Width * youth / 2f / MathF.Max(along.Length(), 1e-6f));
        var (uv, color) = (Sprite?.Uv ?? new Rect(0, 0, 1, 1), (Color * Shade).Fade(youth).ToBytes());
        return (new(place - side, new(uv.Center.X, uv.Max.Y), color), new(place + side, new(uv.Center.X, uv.Y), color));
    }
}
