using System.Numerics;

namespace Velda.Engine;

/// <summary>
/// Turns a layout into the quads of a draw item, with letters painted for the very size at which the screen shows them.
/// A text that only moves keeps its letters.
/// </summary>
public sealed class TextMesh
{
    static readonly List<Stamp> s_under = [];
    static readonly List<Stamp> s_over = [];

    /// <summary>The quads in pixels from the origin of the text's space.</summary>
    Vertex[] m_quads = [];
    int m_count;
    GlyphPage? m_page;
    bool m_hasAllLetters;

    /// <summary>Pixels for each unit of the text's space that the letters were painted for.</summary>
    float m_scale;
    float m_lastScale;
    Matrix3x2 m_lastPlace;

    (TextLayout, int, TextStyle, int, float Scale, float Alpha, int VisibleLetters) m_stamped;

    /// <summary>
    /// False while letters are missing and while the text moves or changes its size: <see cref="Write"/> wants to be called
    /// again in the next frame.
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
        var wanted = (layout, layout.Version, style, style.Version, m_scale, alpha, VisibleLetters);
        if (!m_hasAllLetters || m_stamped != wanted)
        {
            Stamp(layout, style, alpha);
            m_stamped = wanted;
        }
        // A text that moves glides with what is around it; at rest its letters lie on whole pixels.
        var isResting = isSteady && (toWorld == m_lastPlace || m_lastPlace == default);
        m_lastPlace = toWorld;
        IsFinal = isResting && m_hasAllLetters;

        item.Texture = m_page;
        item.SnapsToPixels = isResting && toWorld is { M12: 0, M21: 0, M11: > 0, M22: > 0 };
        var quads = item.SetQuads(m_count / 4);
        var toPixels = Matrix3x2.CreateScale(1 / m_scale) * toWorld;
        for (var i = 0; i < quads.Length; i++)
        {
            ref readonly var vertex = ref m_quads[i];
            quads[i] = new(Vector2.Transform(vertex.Position, toPixels), vertex.Uv, vertex.Color);
        }
    }

    /// <summary>
    /// While a text grows or shrinks it keeps the letters it has; they are painted anew once it stands still. One that never does
    /// gets new ones when the old have become blots, as after a window that was small.
    /// </summary>
    bool FindScale(float scale)
    {
        const float mostStretch = 1.5f;
        scale = Even(scale);
        var isResting = scale == m_lastScale;
        if (scale != m_scale && (isResting || scale > m_scale * mostStretch))
            m_scale = isResting ? scale : MathF.Max(scale, Even(Screen.Scale));
        m_lastScale = scale;
        return m_scale == scale;

        // Scales that differ by rounding only are the same.
        static float Even(float value) => MathF.Round(value * 4096) / 4096;
    }

    void Stamp(TextLayout layout, TextStyle style, float alpha)
    {
        m_page = GlyphAtlas.Page;
        m_hasAllLetters = FindStamps(layout, style, alpha);
        if (m_page != GlyphAtlas.Page)
        {
            // The page was full and a new one was begun: all letters have to come from the same.
            m_page = GlyphAtlas.Page;
            m_hasAllLetters = FindStamps(layout, style, alpha);
        }
        m_count = (s_under.Count + s_over.Count) * 4;
        if (m_quads.Length < m_count) m_quads = new Vertex[m_count];
        Print(s_under, m_quads);
        Print(s_over, m_quads.AsSpan(s_under.Count * 4));
    }

    /// <summary>False when letters are missing.</summary>
    bool FindStamps(TextLayout layout, TextStyle style, float alpha)
    {
        s_under.Clear();
        s_over.Clear();
        var hasAll = true;
        var color = style.Color.Fade(alpha);
        // A letter that fades lets its outline shine through; the outline fades faster so that it doesn't show.
        var effectColor = style.EffectColor.Fade(color.A * color.A).ToBytes();
        var distance = style.EffectDistance * m_scale;
        var letters = layout.Letters;
        var count = Math.Min(letters.Count, VisibleLetters);
        for (var i = 0; i < count; i++)
        {
            var letter = letters[i];
            var size = Eighths(letter.Size * m_scale);
            var place = Whole(letter.Position * m_scale);
            if (GlyphAtlas.Get(new(letter.Shape, size, 0, letter.IsSlanted)) is not { } glyph)
            {
                hasAll = false;
                continue;
            }
            if (glyph.Area.IsEmpty) continue;

            if (style.Effect == TextEffect.Shadow)
                s_under.Add(new(glyph, place + Whole(distance * new Vector2(1, -1)), effectColor, effectColor));
            if (style.Effect == TextEffect.Outline)
            {
                var outline = GlyphAtlas.Get(new(letter.Shape, size, Eighths(MathF.Max(distance.X, distance.Y)), letter.IsSlanted));
                if (outline is null) hasAll = false;
                else s_under.Add(new(outline, place, effectColor, effectColor));
            }

            var own = letter.Color is { } marked ? marked.Fade(color.A) : color;
            s_over.Add(style.Gradient is { } gradient
                ? new(glyph, place, Tint(own, gradient, glyph.Area.Max.Y / size), Tint(own, gradient, glyph.Area.Y / size))
                : new(glyph, place, own.ToBytes(), own.ToBytes()));
        }
        return hasAll;

        static float Eighths(float value) => MathF.Round(value * 8) / 8;

        static Vector2 Whole(Vector2 value) => new(MathF.Round(value.X), MathF.Round(value.Y));
    }

    /// <param name="height">Above the line, as a share of the font size.</param>
    static uint Tint(Color color, (Color Top, Color Bottom) gradient, float height) =>
        (color * Color.Lerp(gradient.Bottom, gradient.Top, height + TextLayout.Descent)).ToBytes();

    static void Print(List<Stamp> stamps, Span<Vertex> quads)
    {
        for (var i = 0; i < stamps.Count; i++)
        {
            var stamp = stamps[i];
            var (min, max) = (stamp.Place + stamp.Glyph.Area.Min, stamp.Place + stamp.Glyph.Area.Max);
            var uv = stamp.Glyph.Uv;
            quads[i * 4] = new(new(min.X, max.Y), uv.Min, stamp.Top);
            quads[i * 4 + 1] = new(max, new(uv.Max.X, uv.Y), stamp.Top);
            quads[i * 4 + 2] = new(new(max.X, min.Y), uv.Max, stamp.Bottom);
            quads[i * 4 + 3] = new(min, new(uv.X, uv.Max.Y), stamp.Bottom);
        }
    }
}

/// <summary>A painted letter where it goes, in pixels from the origin of the text's space.</summary>
readonly record struct Stamp(Glyph Glyph, Vector2 Place, uint Top, uint Bottom);
