using SkiaSharp;

namespace Velda.Engine;

/// <summary>
/// Letters of one weight. What the main font lacks (some symbols and rare characters) comes from a second font of the same look.
/// </summary>
public sealed class Font
{
    static readonly Lazy<Font> s_regular = new(static () => new("Mplus1-Medium.otf", "migmix-1p-regular.ttf"));
    static readonly Lazy<Font> s_bold = new(static () => new("Mplus1-Bold.otf", "migmix-1p-bold.ttf"));
    static readonly Lazy<Font> s_heavy = new(static () => new("Mplus1-Black.otf", "migmix-1p-bold.ttf"));

    const float MeasuredSize = 1000;
    const int MissingLetter = '□';

    readonly SKFont[] m_faces;
    readonly Dictionary<int, GlyphShape> m_shapes = [];

    Font(params string[] files) => m_faces = Array.ConvertAll(files, Open);

    public static Font Regular => s_regular.Value;
    /// <summary>The font of most texts.</summary>
    public static Font Bold => s_bold.Value;
    public static Font Heavy => s_heavy.Value;

    public Font Bolder => this == Regular ? Bold : Heavy;

    /// <summary>False for a letter that would show as an empty box.</summary>
    public bool CanShow(int code) => code == MissingLetter || !ReferenceEquals(Shape(code), Shape(MissingLetter));

    internal GlyphShape Shape(int code)
    {
        if (!m_shapes.TryGetValue(code, out var shape)) m_shapes[code] = shape = Find(code);
        return shape;
    }

    /// <summary>Opens one of the files that lie beside every program: the fonts of the system are nobody's business.</summary>
    static SKFont Open(string file)
    {
        var path = Path.Combine(AppContext.BaseDirectory, "fonts", file);
        return new(SKTypeface.FromFile(path) ?? throw new FileNotFoundException($"There is no font {path}"), MeasuredSize);
    }

    GlyphShape Find(int code)
    {
        // The main font puts these dots on the line, as Latin wants them.
        var first = code == '…' ? 1 : 0;
        for (var i = 0; i < m_faces.Length; i++)
        {
            var face = m_faces[(first + i) % m_faces.Length];
            if (face.GetGlyph(code) is var glyph and not 0)
                return new(face.Typeface, glyph, IsKanji(code) ? 1 : Measure(face, glyph, joins: code == '―'));
        }
        return code == MissingLetter ? new(m_faces[0].Typeface, 0, 1) : Shape(MissingLetter);
    }

    /// <summary>All of these are as wide as they are high: measuring each one anew would take longer than painting it.</summary>
    static bool IsKanji(int code) => code is >= 0x4e00 and < 0xa000;

    /// <param name="joins">Two of these are one long stroke: the next begins where the first ends, without the usual gap.</param>
    static float Measure(SKFont face, ushort glyph, bool joins)
    {
        Span<float> width = stackalloc float[1];
        Span<SKRect> ink = stackalloc SKRect[1];
        face.GetGlyphWidths([glyph], width, ink);
        return MathF.Round(joins ? ink[0].Width : width[0]) / MeasuredSize;
    }
}

/// <summary>One letter of one font file, without a size.</summary>
/// <param name="Advance">From this letter to the next, as a share of the font size.</param>
sealed record GlyphShape(SKTypeface Face, ushort Glyph, float Advance)
{
    public bool Equals(GlyphShape? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
