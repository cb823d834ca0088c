/*
 * Paints the medals, tabs, ribbons and gift flowers of the events' screens and gathers them in one
 * table for the atlas "Events". Plain entries take ready painters from the interface helpers;
 * ranks are built by number, and an event's rank sets a crown on the same badge that friendship
 * uses. Silver and Bronze must stay above Places in the text, because static fields get their
 * values in that order and Places reads them.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Events;

/// <summary>The marks, tabs and gifts of the events' screens.</summary>
static class EventSprites
{
    const string Atlas = "Events";

    static readonly Material Silver = Material.Steel with { Top = SKColor.Parse("#F4F7FF"), Middle = SKColor.Parse("#A4AEC8") };
    static readonly Material Bronze = Material.Amber with
    {
        Top = SKColor.Parse("#F0B48A"),
        Middle = SKColor.Parse("#B4673A"),
        Bottom = Palette.Wine
    };
    /// <summary>
    /// Indexed by rank - 1: rank 1 takes Amber, 2 Silver, 3 Bronze, 4 Glass. The events' ranks use
    /// the first three, friendship all four, and a rank outside 1 to 4 throws.
    /// </summary>
    static readonly Material[] Places = [Material.Amber, Silver, Bronze, Material.Glass];
    static readonly SKColor Stem = SKColor.Parse("#3E8A56");

    public static readonly SpriteTable All = new(Atlas)
    {
        { "event_base_ranking_1", 96, 96, 26, Plates.Slot(Material.Shadow) },
        { "event_base_ranking_2", 96, 96, 26, Plates.Slot(Material.Crimson) },
        { "event_achieved", 40, Emblems.Medal(Glyphs.Check, Material.Emerald) },
        { "event_achieved_non", 40, Emblems.Medal(null, Material.Shadow) },
        { "event_received", 110, 40, Words.Gold("受取済", 24, 2) },
        { "event_ribbon", 576, 110, Bars.Ribbon(Palette.DeepNight, .8f) },
        { "event_tab_1", 150, 50, (24, 18), Bars.Tab(chosen: false) },
        { "event_tab_2", 150, 50, (24, 18), Bars.Tab(chosen: true) },
        { "event_arrow", 64, Emblems.Medal(Glyphs.UpArrow, Material.Glass) },
        { "gift_wildflower", 88, Wildflowers },
        { "gift_red_rose", 88, Rose },
        { "gift_moon_bouquet", 88, Bouquet },
        Enumerable.Range(1, 3).Select(rank => new AtlasSprite(Atlas, $"event_rank_{rank}", 80, 96, default, Crowned(rank))),
        Enumerable.Range(1, 4).Select(rank => new AtlasSprite(Atlas, $"spirit_icon_friendship_rank_{rank}", 64, 64, default, Badge(rank))),
    };

    /// <summary>Five petals around a heart.</summary>
    public static void Blossom(SKCanvas canvas, float x, float y, float radius, SKColor color, float degrees = 0) =>
        canvas.At(x, y, 1, degrees, () =>
    {
        for (var petal = 0; petal < 5; petal++)
            canvas.At(0, 0, 1, petal * 72, () =>
            {
                // The oval ends at the origin, about which At turns it, so five turns of 72
                // degrees close the circle with the petals joined at the heart.
                var shape = Figures.Oval(new(-radius * .38f, -radius, radius * .38f, 0));
                // The bounds are those before turning, so a petal is light at its tip and dark at
                // the heart whichever way it points.
                canvas.Fill(shape, Ink.Down(shape.Bounds, color.Lighten(.3f), color.Darken(.2f)));
                canvas.Stroke(shape, radius * .06f, color.Darken(.6f));
            });
        canvas.Dot(0, 0, radius * .22f, SKColor.Parse("#FFC83A"));
    });

    static Painter Badge(int rank) => Words.White($"{rank}", 32).On(Emblems.Medal(null, Places[rank - 1]));

    static Painter Crowned(int rank) => (canvas, box) =>
    {
        // In the box of 80 by 96 the crown covers heights 0 to 46 and the badge 32 to 96. The
        // badge comes second, so it lies over the lower 14 units of the crown.
        Emblems.Cast(Glyphs.Crown, Places[rank - 1])(canvas, SKRect.Create(box.MidX - 23, box.Top, 46, 46));
        Badge(rank)(canvas, SKRect.Create(box.MidX - 32, box.Bottom - 64, 64, 64));
    };

    static void Wildflowers(SKCanvas canvas, SKRect box) => canvas.At(box.MidX, box.MidY, 1, 0, () =>
    {
        canvas.Leaf(0, 30, 26, -30, Stem);
        foreach (var (x, y, color) in new[] { (-19f, -4f, "#FFF6E0"), (19, 0, "#FFE070"), (0, -21, "#FFC0D4") })
        {
            // The stems share one foot at (0, 38). Here x serves twice, as the place of the
            // blossom and as its tilt in degrees.
            canvas.Line(0, 38, x, y, 3, Stem);
            Blossom(canvas, x, y, 17, SKColor.Parse(color), x);
        }
    });

    static void Rose(SKCanvas canvas, SKRect box)
    {
        canvas.Line(box.MidX - 20, box.Bottom - 6, box.MidX + 2, box.MidY, 4, Stem);
        canvas.Rose(box.MidX + 3, box.MidY - 7, 24, SKColor.Parse("#D8203E"), 20, Stem);
    }

    static void Bouquet(SKCanvas canvas, SKRect box) => canvas.At(box.MidX, box.MidY, 1, 14, () =>
    {
        var paper = Figures.Polygon((-32, -8), (32, -8), (5, 40), (-5, 40));
        canvas.Fill(paper, Ink.Across(paper.Bounds, Palette.Violet, SKColor.Parse("#8C7BE0"), Palette.Violet));
        canvas.Stroke(paper, 1.5f, Palette.Gold);
        // Painted back to front after the paper, so the roses overlap its upper rim and the one at
        // (0, -7) lies over its neighbours.
        foreach (var (x, y) in new[] { (-10f, -24f), (12, -23), (-21, -9), (21, -8), (0, -7) })
            canvas.Rose(x, y, 13, Palette.Moonlight, x * 9);
        Plates.Gem(canvas, 0, 23, 7, Material.Amber);
    });
}
