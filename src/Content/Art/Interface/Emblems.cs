using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface;

/// <summary>Icons of one family: glyphs cast in metal, alone or set into plates.</summary>
public static class Emblems
{
    /// <summary>The glyph itself, cast and polished.</summary>
    public static Painter Cast(SKPath glyph, Material material, float margin = .09f, float degrees = 0) => (canvas, box) =>
        Cast(canvas, Fit(glyph, box, margin, degrees), material, Math.Min(box.Width, box.Height));

    /// <summary>A round gem in a golden ring with the glyph on it.</summary>
    public static Painter Medal(SKPath? glyph, Material material, float margin = .27f, float degrees = 0) => (canvas, box) =>
    {
        Plates.Round(material)(canvas, box);
        if (glyph != null)
            Engrave(canvas, Fit(glyph, Seat(box), margin, degrees), material, box.Width);
    };

    /// <summary>A notched square plate with the glyph on it.</summary>
    public static Painter Tile(SKPath? glyph, Material material, float margin = .2f, float degrees = 0) => (canvas, box) =>
    {
        Plates.Button(material, gems: false)(canvas, box);
        if (glyph != null)
            Engrave(canvas, Fit(glyph, Seat(box), margin, degrees), material, box.Width);
    };

    /// <summary>A plate with a glyph and a small arrow in its corner: something rises or falls.</summary>
    public static Painter Trend(SKPath glyph, Material material, bool up) => (canvas, box) =>
    {
        Tile(glyph, material)(canvas, box);
        var corner = SKRect.Create(box.MidX + box.Width * .04f, box.MidY + box.Height * .02f, box.Width * .46f, box.Height * .46f);
        Cast(Glyphs.UpArrow, up ? Material.Amber : Material.Azure, 0, up ? 0 : 180)(canvas, corner);
    };

    /// <summary>A row of small stars in the middle of the box.</summary>
    public static Painter Stars(int count, Material material) => (canvas, box) =>
    {
        var (size, step) = (box.Height, box.Height * .82f);
        var left = box.MidX - (step * (count - 1) + size) / 2;
        for (var i = 0; i < count; i++)
            Cast(Glyphs.FivePoint, material, .04f)(canvas, SKRect.Create(left + i * step, box.Top, size, size));
    };

    public static void Cast(SKCanvas canvas, SKPath shape, Material material, float size)
    {
        var line = Math.Clamp(size * .07f, 1.4f, 4);
        canvas.Shadow(shape, line * .4f, line * .5f, Palette.DeepNight.Fade(.6f));
        canvas.Stroke(shape, line, Palette.DeepNight);
        canvas.Fill(shape, Ink.Down(shape.Bounds,
            (0, material.Top.Lighten(.7f)), (.4f, material.Top.Lighten(.15f)), (.52f, material.Middle),
                (.78f, material.Middle.Lighten(.22f)), (1, material.Bottom.Lighten(.2f))));
        canvas.EdgeShade(shape, SKColors.White.Fade(.75f), line * .12f, 0, line * .3f);
        canvas.EdgeShade(shape, material.Bottom.Darken(.3f).Fade(.6f), line * .25f, 0, -line * .35f);
    }

    static void Engrave(SKCanvas canvas, SKPath shape, Material ground, float size)
    {
        var line = Math.Clamp(size * .05f, 1.2f, 3);
        canvas.Stroke(shape, line, ground.Bottom.Darken(.55f).Fade(.9f), line * .2f);
        canvas.Fill(shape, Ink.Down(shape.Bounds, SKColors.White, SKColor.Parse("#FFF6DA"), SKColor.Parse("#F0D59A")));
    }

    /// <summary>Moves a glyph into the middle of the box.</summary>
    public static SKPath Fit(SKPath glyph, SKRect box, float margin, float degrees = 0)
    {
        var size = Math.Min(box.Width, box.Height) * (1 - 2 * margin);
        return glyph.Moved(-50, -50).Moved(box.MidX, box.MidY, size / 100, degrees);
    }

    static SKRect Seat(SKRect box) => new(box.Left + 2.5f, box.Top + 1.5f, box.Right - 2.5f, box.Bottom - 4);
}
