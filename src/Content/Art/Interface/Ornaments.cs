/*
 * Draws gilded corner curls and a dividing line for windows, frames and cards. The curl shape is
 * built once for the upper left corner, and Corners mirrors it into the other three through the
 * canvas transform. The gems come from Plates.Gem, while the windows in Plates call Corners in
 * turn.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface;

/// <summary>Gilded flourishes that recur on windows, headings and cards.</summary>
public static class Ornaments
{
    // One corner, its tip at (0, 0): a pair of curls that grow from the gem, and a leaf between them.
    static readonly SKPath Curls = Shape.Join(
        Curl((6, 8), (20, 5), (34, 6), (44, 11), (42, 18), (35, 17), (36, 12)),
        Curl((8, 6), (5, 20), (6, 34), (11, 44), (18, 42), (17, 35), (12, 36)),
        Curl((9, 9), (17, 13), (22, 20), (21, 27), (15, 27), (16, 22)),
        Curl((9, 9), (13, 17), (20, 22), (27, 21), (27, 15), (22, 16)));

    /// <summary>
    /// Yields a closed outline of varying width, not a bare line, so Corner can both edge it and
    /// fill it with metal.
    /// </summary>
    static SKPath Curl(params ReadOnlySpan<Dot> dots) => Shape.Stroke(new Trace(dots, 1), 4.2f, Profile.Taper(.25f, .8f, .22f));

    /// <summary>
    /// Works in local units with the tip at the origin, so the caller must first move the origin to
    /// the corner. Scale shrinks curls, dark edging and gem together.
    /// </summary>
    static void Corner(SKCanvas canvas, float scale, SKColor metal, Material gem)
    {
        canvas.Save();
        canvas.Scale(scale);
        // Stroked before the fill, which covers the inner half and leaves about 1.2 of dark edge
        // outside the metal.
        canvas.Stroke(Curls, 2.4f, Palette.DeepNight);
        canvas.Fill(Curls, Ink.Metal(SKRect.Create(0, 0, 46, 46), metal));
        Plates.Gem(canvas, 9, 9, 11, gem);
        canvas.Restore();
    }

    public static void Corners(SKCanvas canvas, SKRect box, float scale) => Corners(canvas, box, scale, Palette.Gold, Material.Crimson);

    public static void Corners(SKCanvas canvas, SKRect box, float scale, SKColor metal, Material gem)
    {
        // The signs point each corner into the box: with -1 and 1 at the upper right, a curl point
        // at (20, 5) lands 20 left of and 5 below that corner when scale is 1.
        foreach (var (x, y, turnX, turnY) in new[] { (box.Left, box.Top, 1, 1), (box.Right, box.Top, -1, 1), (box.Left, box.Bottom, 1, -1),
            (box.Right, box.Bottom, -1, -1) })
        {
            canvas.Save();
            // Must come before the mirroring, or x and y would be mirrored too and the corner
            // would land elsewhere.
            canvas.Translate(x, y);
            canvas.Scale(turnX, turnY);
            Corner(canvas, scale, metal, gem);
            canvas.Restore();
        }
    }

    /// <summary>A line that swells to a gem in its middle and fades out at the ends.</summary>
    public static void Divider(SKCanvas canvas, SKRect box)
    {
        var line = SKRect.Create(box.Left, box.MidY - .8f, box.Width, 1.6f);
        canvas.Fill(line, Ink.Across(box, (0, Palette.Gold.Fade(0)), (.25f, Palette.Gold), (.5f, Palette.PaleGold), (.75f, Palette.Gold),
            (1, Palette.Gold.Fade(0))));
        canvas.Fill(Diamond(box.MidX, box.MidY, 34, 3.4f), Palette.PaleGold);
        // The gem follows the height up to a limit: a box 10 high gets 7, and from about 14.3 on
        // it stays 10.
        Plates.Gem(canvas, box.MidX, box.MidY, Math.Min(10, box.Height * .7f), Material.Crimson);
        // These stand at a fixed 24 from the middle, so a box narrower than 48 has their centres
        // outside.
        canvas.Fill(Diamond(box.MidX - 24, box.MidY, 5, 5), Palette.Gold);
        canvas.Fill(Diamond(box.MidX + 24, box.MidY, 5, 5), Palette.Gold);
    }
}
