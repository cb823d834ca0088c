/*
 * Makes the painter for the frame over an icon, from a rarity of 1 to 5. It shades the inside of
 * the edge, lays the metal rim around it, adds gems or ornaments at the corners from rarity 3
 * upwards, and ends with the row of stars, so that these lie over the rim. Ranks supplies the
 * colours.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface.Items;

/// <summary>What lies over the icon of a thing: a rim that grows richer with the rarity, light in its colour, and its stars.</summary>
static class RarityFrames
{
    /// <summary>
    /// Looked up as rarity - 1, so the order matters. A rarity outside 1 to 5 throws when the
    /// painter runs, not when Of is called.
    /// </summary>
    static readonly (SKColor Metal, SKColor Light, Material Gem)[] Ranks =
    [
        (SKColor.Parse("#B07850"), SKColor.Parse("#C08A5C"), Material.Steel),
        (SKColor.Parse("#B4C0DA"), SKColor.Parse("#8CC8FF"), Material.Azure),
        (SKColor.Parse("#E2B650"), SKColor.Parse("#FFD060"), Material.Emerald),
        (SKColor.Parse("#F0C466"), SKColor.Parse("#FF5078"), Material.Crimson),
        (SKColor.Parse("#F8D684"), SKColor.Parse("#C070FF"), Element.All[4].Material),
    ];

    public static Painter Of(int rarity) => (canvas, box) =>
    {
        var (metal, light, gem) = Ranks[rarity - 1];
        var (outer, inner) = (Box(box.Inset(1.6f), 10), Box(box.Inset(6.4f), 6.5f));
        // The light grows from .56 and 5 at rarity 1 to .8 and 9 at rarity 5.
        canvas.EdgeShade(inner, light.Fade(.5f + rarity * .06f), 4 + rarity);
        canvas.EdgeShade(inner, Palette.DeepNight.Fade(.6f), 1.2f);

        // The ring between the two boxes, 6.4 - 1.6 = 4.8 thick; with the inside cut out, the
        // metal leaves the icon free.
        var rim = outer.Without(inner);
        canvas.Stroke(outer, 1.4f, Palette.DeepNight);
        canvas.Fill(rim, Ink.Between(new(box.Left, box.Top), new(box.Right, box.Bottom),
            (0, metal.Lighten(.65f)), (.18f, metal), (.32f, metal.Darken(.4f)), (.44f, metal.Lighten(.4f)), (.56f, metal),
            (.7f, metal.Darken(.42f)), (.84f, metal.Lighten(.35f)), (1, metal.Darken(.3f))));
        canvas.EdgeShade(rim, SKColors.White.Fade(.75f), .5f, .5f, .6f);
        canvas.EdgeShade(rim, metal.Darken(.6f).Fade(.7f), .8f, -.5f, -.6f);
        if (rarity >= 4) Ornaments.Corners(canvas, box.Inset(.5f), .5f, metal, gem);
        else if (rarity == 3) Corners(canvas, box.Inset(5), gem);
        if (rarity == 5) Plates.Gem(canvas, box.MidX, box.Top + 5, 13, gem);
        Stars(canvas, box, rarity);
    };

    static void Corners(SKCanvas canvas, SKRect box, Material gem)
    {
        foreach (var (x, y) in new[] { (box.Left, box.Top), (box.Right, box.Top), (box.Left, box.Bottom), (box.Right, box.Bottom) })
            Plates.Gem(canvas, x, y, 8, gem);
    }

    /// <summary>In the middle of the lower rim, on a dark ground.</summary>
    static void Stars(SKCanvas canvas, SKRect box, int count)
    {
        const float size = 15;
        var row = SKRect.Create(box.Left, box.Bottom - size - 1.5f, box.Width, size);
        // The ground is as wide as its stars need: 15 × (.82 × 3 + .7) = 47.4 for three, 72 for
        // five.
        canvas.Fill(Box(row.Inset((box.Width - size * (.82f * count + .7f)) / 2, 1.4f), 6), Palette.DeepNight.Fade(.82f), .8f);
        Emblems.Stars(count, count == 5 ? Material.Crimson : Material.Amber)(canvas, row);
    }
}
