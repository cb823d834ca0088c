using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Velda.Engine;

/// <summary>
/// Letters as pixels, drawn when a text first needs them at the size that the screen shows. One frame draws only so many:
/// the rest follows in the next ones. A full page is left to the texts that use it, and a new one is begun.
/// </summary>
static class GlyphAtlas
{
    /// <summary>The part of a frame that new letters may take, and the seconds that they always get.</summary>
    const float Share = 0.1f, LeastTime = 0.0025f;

    static readonly Dictionary<GlyphKey, Glyph> s_glyphs = [];
    static readonly Dictionary<GlyphKey, Glyph> s_unpainted = [];
    static readonly GlyphPainter s_painter = new();
    static TimeSpan s_left = TimeSpan.FromSeconds(LeastTime);

    // A slow machine has few frames, and would show texts full of holes for seconds.
    static GlyphAtlas() => Loop.On(FramePhase.Input, static () =>
        s_left = TimeSpan.FromSeconds(MathF.Max(Clock.RealDelta * Share, LeastTime)));

    /// <summary>No letter is left for a later frame.</summary>
    public static bool IsPatient { get; set; }

    public static GlyphPage Page { get; private set; } = new();

    /// <summary>Null when this frame's time for new letters is used up.</summary>
    public static Glyph? Get(in GlyphKey key)
    {
        if (!Gpu.IsReady) return GetUnpainted(key);
        if (s_glyphs.TryGetValue(key, out var glyph)) return glyph;
        if (s_left <= TimeSpan.Zero && !IsPatient) return null;

        var start = Stopwatch.GetTimestamp();
        glyph = s_painter.Paint(key, Page) ?? s_painter.Paint(key, BeginPage())!;
        s_left -= Stopwatch.GetElapsedTime(start);
        return s_glyphs[key] = glyph;
    }

    static Glyph GetUnpainted(in GlyphKey key) =>
        s_unpainted.TryGetValue(key, out var glyph) ? glyph : s_unpainted[key] = Glyph.Unpainted(key);

    static GlyphPage BeginPage()
    {
        s_glyphs.Clear();
        return Page = new GlyphPage();
    }

    /// <summary>A new window knows nothing of the old one's textures.</summary>
    internal static void Reset() => BeginPage();
}

/// <param name="Size">In pixels.</param>
/// <param name="Outline">How far the letter is widened on all sides, in pixels.</param>
readonly record struct GlyphKey(GlyphShape Shape, float Size, float Outline, bool IsSlanted);

/// <summary>A painted letter.</summary>
/// <param name="Area">In pixels from the letter's origin on the line, y up.</param>
/// <param name="Uv">Its place on the page.</param>
sealed record Glyph(Rect Area, Rect Uv)
{
    public static Glyph Unpainted(in GlyphKey key) => new(new(0, 0, key.Size * key.Shape.Advance, key.Size), default);
}

/// <summary>A texture that is filled with letters, row by row.</summary>
sealed class GlyphPage() : Texture("letters", Side, Side, gpuId: 0)
{
    const int Side = 2048;

    int m_x;
    int m_y;
    int m_rowHeight;

    /// <summary>A free place, or null when the page is full.</summary>
    public SKPointI? Reserve(int width, int height)
    {
        if (m_x + width > Side) (m_x, m_y, m_rowHeight) = (0, m_y + m_rowHeight, 0);
        if (m_y + height > Side) return null;
        var place = new SKPointI(m_x, m_y);
        m_x += width;
        m_rowHeight = Math.Max(m_rowHeight, height);
        return place;
    }

    internal override uint Bind()
    {
        if (GpuId == 0) GpuId = Gpu.LoadTexture(0, Side, Side, Raylib_cs.PixelFormat.UncompressedGrayAlpha);
        return GpuId;
    }

    /// <param name="pixels">White and alpha, premultiplied: two equal bytes a pixel.</param>
    public void Write(SKPointI place, int width, int height, ReadOnlySpan<byte> pixels) =>
        Gpu.UpdateTexture(Bind(), place.X, place.Y, width, height, Raylib_cs.PixelFormat.UncompressedGrayAlpha, pixels);

    public Rect Uv(SKPointI place, int width, int height) =>
        new((float)place.X / Side, (float)place.Y / Side, (float)width / Side, (float)height / Side);
}

/// <summary>Turns a letter's shape into pixels.</summary>
sealed class GlyphPainter
{
    /// <summary>Empty pixels around each letter, so that neighbours on the page don't shine in.</summary>
    const int Margin = 1;

    readonly SKPaint m_paint = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
    SKBitmap m_bitmap = new(new SKImageInfo(64, 64, SKColorType.Alpha8, SKAlphaType.Premul));
    byte[] m_pixels = [];

    /// <summary>Null when the page has no room left.</summary>
    public Glyph? Paint(in GlyphKey key, GlyphPage page)
    {
        using var font = new SKFont(key.Shape.Face, key.Size) { Hinting = SKFontHinting.None, SkewX = key.IsSlanted ? -0.2f : 0 };
        using var path = font.GetGlyphPath(key.Shape.Glyph);
        if (path is null || path.IsEmpty) return new Glyph(default, default);

        var bounds = path.Bounds;
        bounds.Inflate(key.Outline + Margin, key.Outline + Margin);
        var area = SKRectI.Ceiling(bounds, outwards: true);
        if (page.Reserve(area.Width, area.Height) is not { } place) return null;

        Draw(path, key.Outline, area);
        page.Write(place, area.Width, area.Height, m_pixels.AsSpan(0, area.Width * area.Height * 2));
        return new Glyph(new(area.Left, -area.Bottom, area.Width, area.Height), page.Uv(place, area.Width, area.Height));
    }

    void Draw(SKPath path, float outline, SKRectI area)
    {
        if (area.Width > m_bitmap.Width || area.Height > m_bitmap.Height)
        {
            m_bitmap.Dispose();
            m_bitmap = new(new SKImageInfo(area.Width * 3 / 2, area.Height * 3 / 2, SKColorType.Alpha8, SKAlphaType.Premul));
        }
        m_bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(m_bitmap);
        canvas.Translate(-area.Left, -area.Top);
        m_paint.Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        m_paint.StrokeWidth = outline * 2;
        canvas.DrawPath(path, m_paint);
        Copy(area.Width, area.Height);
    }

    void Copy(int width, int height)
    {
        if (m_pixels.Length < width * height * 2) m_pixels = new byte[width * height * 4];
        var source = m_bitmap.GetPixelSpan();
        for (var (y, to) = (0, 0); y < height; y++)
        {
            foreach (var alpha in source.Slice(y * m_bitmap.RowBytes, width))
            {
                m_pixels[to++] = alpha;
                m_pixels[to++] = alpha;
            }
        }
    }
}
