/*
 * Paints the start-up logo from back to front: a light ground over the whole box, then halo,
 * crescent, rose, name and a fading underline. All but the ground use fixed sizes and offsets from
 * the box's centre, so a larger box adds space around the sign without enlarging it.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>The makers' sign, shown when the game starts.</summary>
public static class CompanyLogo
{
    public static void Paint(SKCanvas canvas, SKRect box)
    {
        canvas.Fill(box, Ink.Around(new(box.MidX, box.MidY - 40), 560, SKColor.Parse("#FFFDF8"), SKColor.Parse("#F6EEDD"),
            SKColor.Parse("#E2D2B4")));
        var (x, y) = (box.MidX, box.MidY - 50);
        canvas.RoseHalo(x, y, 128, SKColor.Parse("#B08A4A"), .7f, 12, 1.4f);
        // The cutting circle sits about 19 off centre, so it reaches 66 + 19 = 85, past the outer
        // radius of 76, and opens the ring into a crescent at the upper right.
        var moon = Figures.Circle(x, y, 76).Without(Figures.Circle(x + 17, y - 9, 66));
        canvas.Fill(moon, Ink.Metal(moon.Bounds, Palette.Gold.Darken(.1f)));
        canvas.Rose(x + 4, y + 4, 34, Palette.Crimson, 12);
        canvas.Label("VELDA WORKS", x, y + 190, 34, Palette.Ink, SKColors.Transparent, Weight.Medium, spacing: 9);
        canvas.Fill(SKRect.Create(x - 130, y + 208, 260, 1.2f),
            Ink.Across(new(x - 130, 0, x + 130, 1), Palette.Gold.Fade(0), Palette.Gold.Darken(.2f), Palette.Gold.Fade(0)));
    }
}
