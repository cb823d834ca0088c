using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface;

/// <summary>Gilded flourishes that recur on windows, headings and cards.</summary>
public static class Ornaments
{
    // One corner, its tip at (0, 0), growing right and down.
    static readonly SKPath Scroll = Outline("M8 8C16 4 30 3 40 6C33 7 27 9 24 13C29 13 32 16 31 20C29 25 21 24 21 18C15 22 14 29 18 31C24 32 25 26 20 24C16 29 9 33 6 40C3 30 4 16 8 8Z");

    public static void Corner(SKCanvas canvas, float scale)
    {
        canvas.Save();
        canvas.Scale(scale);
        canvas.Fill(Scroll, Palette.DeepNight.Fade(.9f), 1);
        canvas.Stroke(Scroll, 2.2f, Palette.DeepNight);
        canvas.Fill(Scroll, Ink.Gold(SKRect.Create(0, 0, 40, 40)));
        Plates.Gem(canvas, 10, 10, 9, Material.Crimson);
        canvas.Restore();
    }

    public static void Corners(SKCanvas canvas, SKRect box, float scale)
    {
        foreach (var (x, y, turnX, turnY) in new[] { (box.Left, box.Top, 1, 1), (box.Right, box.Top, -1, 1), (box.Left, box.Bottom, 1, -1), (box.Right, box.Bottom, -1, -1) })
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(turnX, turnY);
            Corner(canvas, scale);
            canvas.Restore();
        }
    }

    /// <summary>A line that swells to a gem in its middle and fades out at the ends.</summary>
    public static void Divider(SKCanvas canvas, SKRect box)
    {
        var line = SKRect.Create(box.Left, box.MidY - .8f, box.Width, 1.6f);
        canvas.Fill(line, Ink.Across(box, (0, Palette.Gold.Fade(0)), (.25f, Palette.Gold), (.5f, Palette.PaleGold), (.75f, Palette.Gold), (1, Palette.Gold.Fade(0))));
        canvas.Fill(Diamond(box.MidX, box.MidY, 34, 3.4f), Palette.PaleGold);
        Plates.Gem(canvas, box.MidX, box.MidY, Math.Min(10, box.Height * .7f), Material.Crimson);
        canvas.Fill(Diamond(box.MidX - 24, box.MidY, 5, 5), Palette.Gold);
        canvas.Fill(Diamond(box.MidX + 24, box.MidY, 5, 5), Palette.Gold);
    }
}
