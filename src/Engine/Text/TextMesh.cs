using System.Numerics;

namespace Velda.Engine;

/// <summary>
/// Turns a layout into the quads of a draw item, with letters painted for the very size at which the screen shows them.
/// </summary>
public sealed class TextMesh
{
    static readonly List<Stamp> s_under = [];
    static readonly List<Stamp> s_over = [];

    /// <summary>Pixels for each unit of the text's space that the letters were painted for.</summary>
    float m_scale;
    float m_lastScale;

    /// <summary>
    /// False while letters are missing or have another size than they should: <see cref="Write"/> wants to be called again
    /// in the next frame.
    /// </summary>
    public bool IsFinal { get; private set; }

    /// <summary>How many letters show, from the first; for texts that appear letter by letter.</summary>
    public int VisibleLetters { get; set; } = int.MaxValue;

    /// <param name="toWorld">From the text's space to the world.</param>
    /// <param name="pixelsPerUnit">Of the camera that shows the item.</param>
    /// <param name="alpha">Multiplies the style's colours.</param>
    public void Write(DrawItem item, TextLayout layout, TextStyle style, in Matrix3x2 toWorld, float pixelsPerUnit, float alpha = 1)
    {
        var isSteady = FindScale(new Vector2(toWorld.M21, toWorld.M22).Length() * pixelsPerUnit);
        var page = GlyphAtlas.Page;
        var hasAll = Stamp(layout, style, alpha);
        // A page that was full has been changed for an empty one: all letters have to come from the same.
        if (GlyphAtlas.Page != page) hasAll = Stamp(layout, style, alpha);

        item.Texture = GlyphAtlas.Page;
        item.SnapsToPixels = isSteady && toWorld is { M12: 0, M21: 0, M11: > 0, M22: > 0 };
        var quads = item.SetQuads(s_under.Count + s_over.Count);
        var toPixels = Matrix3x2.CreateScale(1 / m_scale) * toWorld;
        Print(s_under, quads, toPixels);
        Print(s_over, quads[(s_under.Count * 4)..], toPixels);
        IsFinal = isSteady && hasAll;
    }

    /// <summary>While a text grows or shrinks it keeps the letters it has; they are painted anew once it stands still.</summary>
    bool FindScale(float scale)
    {
        scale = Even(scale);
        if (scale != m_scale && (scale == m_lastScale || m_scale == 0))
            m_scale = m_lastScale == 0 ? MathF.Max(scale, Even(Screen.Scale)) : scale;
        m_lastScale = scale;
        return m_scale == scale;

        // Scales that differ by rounding only are the same.
        static float Even(float value) => MathF.Round(value * 4096) / 4096;
    }

    bool Stamp(TextLayout layout, TextStyle style, float alpha)
    {
        s_under.Clear();
        s_over.Clear();
        var hasAll = true;
        var color = style.Color.Fade(alpha);
        // A letter that fades lets its outline shine through; the outline fades faster so that it doesn't show.
        var effectColor = style.EffectColor.Fade(color.A * color.A);
        var distance = style.EffectDistance * m_scale;
        var letters = layout.Letters;
        var count = Math.Min(letters.Count, VisibleLetters);
        for (var i = 0; i < count; i++)
        {
            var letter = letters[i];
            var size = MathF.Round(letter.Size * m_scale * 8) / 8;
            var place = new Vector2(MathF.Round(letter.Position.X * m_scale), MathF.Round(letter.Position.Y * m_scale));
            if (GlyphAtlas.Get(new(letter.Shape, size, 0, letter.IsSlanted)) is not { } glyph)
            {
                hasAll = false;
                continue;
            }
            if (glyph.Area.IsEmpty) continue;

            if (style.Effect == TextEffect.Shadow)
            {
                var fall = new Vector2(MathF.Round(distance.X), -MathF.Round(distance.Y));
                s_under.Add(new(glyph, place + fall, effectColor.ToBytes(), effectColor.ToBytes()));
            }
            if (style.Effect == TextEffect.Outline)
            {
                var width = MathF.Round(MathF.Max(distance.X, distance.Y) * 8) / 8;
                if (GlyphAtlas.Get(new(letter.Shape, size, width, letter.IsSlanted)) is { } outline)
                    s_under.Add(new(outline, place, effectColor.ToBytes(), effectColor.ToBytes()));
                else hasAll = false;
            }

            var own = letter.Color is { } marked ? marked.Fade(color.A) : color;
            s_over.Add(new(glyph, place, Tint(glyph.Area.Max.Y), Tint(glyph.Area.Y)));

            uint Tint(float height) => style.Gradient is { } gradient
                ? (own * Color.Lerp(gradient.Bottom, gradient.Top, height / size + 0.12f)).ToBytes()
                : own.ToBytes();
        }
        return hasAll;
    }

    static void Print(List<Stamp> stamps, Span<Vertex> quads, in Matrix3x2 toWorld)
    {
        for (var i = 0; i < stamps.Count; i++)
        {
            var stamp = stamps[i];
            var (min, max) = (stamp.Place + stamp.Glyph.Area.Min, stamp.Place + stamp.Glyph.Area.Max);
            var uv = stamp.Glyph.Uv;
            quads[i * 4] = new(Vector2.Transform(new(min.X, max.Y), toWorld), uv.Min, stamp.Top);
            quads[i * 4 + 1] = new(Vector2.Transform(max, toWorld), new(uv.Max.X, uv.Y), stamp.Top);
            quads[i * 4 + 2] = new(Vector2.Transform(new(max.X, min.Y), toWorld), uv.Max, stamp.Bottom);
            quads[i * 4 + 3] = new(Vector2.Transform(min, toWorld), new(uv.X, uv.Max.Y), stamp.Bottom);
        }
    }
}

/// <summary>A painted letter where it goes, in pixels from the origin of the text's space.</summary>
readonly record struct Stamp(Glyph Glyph, Vector2 Place, uint Top, uint Bottom);
