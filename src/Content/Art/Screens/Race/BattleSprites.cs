/*
 * Collects the small sprites of a race display in one table: gauges, plates, rings, icons, words
 * and the chart of the elements. Icons come straight from the shared Emblems; the rest is painted
 * by the methods below the table. Gauge and Ring return a painter for given colours, while the
 * others are painters themselves and run when their sprite is painted.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Race;

/// <summary>What the display of a race has of its own.</summary>
static class BattleSprites
{
    static readonly SKColor White = SKColors.White;

    /// <summary>
    /// Has to stay above All: static fields are initialised in the order of the text, and All reads
    /// this list while it is being built.
    /// </summary>
    static readonly (string Name, string Light, string Dark)[] Gauges =
    [
        ("green", "#9CF5B0", "#1FA064"), ("amber", "#FFE48A", "#E08A1E"), ("red", "#FF7A6A", "#B5122E"), ("blue", "#A8DCFF", "#2A6CD0"),
        ("violet", "#D8A8FF", "#7030C0"), ("burst", "#FFF0A0", "#FF4A28"), ("trail", "#FFFFFF", "#F0D8C0"),
    ];

    public static readonly SpriteTable All = new("Battle")
    {
        Gauges.Select(gauge => new AtlasSprite("Battle", $"gauge_{gauge.Name}", 120, 16, default, Gauge(gauge.Light, gauge.Dark))),
        { "shade", 16, 128, Bars.Fade(Palette.DeepNight.Fade(0), Palette.DeepNight.Fade(.88f)) },
        { "line", 250, 42, Bars.Fade(Palette.DeepNight.Fade(.25f), Palette.Wine.Fade(.92f), across: true) },
        { "band", 256, 96, (0, 14), Band },
        { "disc", 128, (canvas, box) => canvas.Dot(box.MidX, box.MidY, 62, White) },
        { "own_plate", 138, 50, (30, 16), OwnPlate },
        { "warning", 160, 32, Warning },
        { "button_menu", 56, Pause },
        { "button_bag", 78, Emblems.Medal(Glyphs.Bag, Material.Glass, .24f) },
        { "cursor", 54, Emblems.Cast(Glyphs.UpArrow, Material.Amber, degrees: 180) },
        { "sight", 96, Emblems.Cast(Glyphs.Target, Material.Crimson) },
        { "ring_own", 160, 60, Ring(Palette.Gold, Palette.PaleGold) },
        { "ring_foe", 160, 60, Ring(Palette.Crimson, SKColor.Parse("#FF6A5A")) },
        { "surprise", 70, Emblems.Medal(Glyphs.Exclamation, Material.Crimson, .22f) },
        { "goal", 30, Emblems.Cast(Glyphs.Flag, Material.Amber) },
        { "enemy", 20, Emblems.Cast(Glyphs.Pip, Material.Crimson) },
        { "boss", 34, Emblems.Medal(Glyphs.Horns, Material.Crimson, .2f) },
        { "item_frost", 88, Emblems.Cast(Glyphs.Potion, Material.Azure) },
        { "item_thunder", 88, Emblems.Cast(Glyphs.Bolt, Material.Amber) },
        { "item_cleansing", 88, Emblems.Cast(Glyphs.Drop, Material.Emerald) },
        { "item_star", 88, Emblems.Cast(Glyphs.FivePoint, Material.Azure) },
        { "item_tailwind", 88, Emblems.Cast(Glyphs.Wing, Material.Emerald) },
        { "attributes", 120, 68, Attributes },
        { "word_break", 280, 84, Words.Gold("今だ!", 64, 2) },
        { "word_burst", 560, 130,
            Words.Gold("SPIRIT BURST", 62, 1).On((canvas, box) => Bars.Ribbon(Palette.Wine)(canvas, box.Inset(0, 22))) },
    };

    /// <summary>Without ends, so that it looks alike at any length and any fill.</summary>
    static Painter Gauge(string light, string dark) => (canvas, box) =>
    {
        // Colour changes only from top to bottom; any change across would show when the piece is
        // stretched.
        canvas.Fill(box, Ink.Down(box, SKColor.Parse(light), SKColor.Parse(dark), SKColor.Parse(dark).Darken(.2f)));
        canvas.Fill(SKRect.Create(box.Left, box.Top + 2, box.Width, 3), White.Fade(.35f));
    };

    /// <summary>White, to be tinted: a body with two bright edges, fading towards both ends.</summary>
    static void Band(SKCanvas canvas, SKRect box)
    {
        // The body is grey, so that under a tint it comes out at about three quarters (190 / 255)
        // of the brightness of the white edges.
        Stripe(box.Inset(0, 7), new SKColor(190, 190, 190));
        Stripe(SKRect.Create(box.Left, box.Top + 2, box.Width, 2.5f), White);
        // Ends 2 above the bottom, as the upper edge starts 2 below the top.
        Stripe(SKRect.Create(box.Left, box.Bottom - 4.5f, box.Width, 2.5f), White);

        // The gradient spans the whole box: 256 wide, it has full colour from about 51 to 205. It
        // fades to the same colour without opacity, so the ends do not turn dark.
        void Stripe(SKRect stripe, SKColor color) => canvas.Fill(stripe,
            Ink.Between(new(box.Left, 0), new(box.Right, 0), (0, color.Fade(0)), (.2f, color), (.8f, color), (1, color.Fade(0))));
    }

    /// <summary>Lies on the road, which is seen from above.</summary>
    static Painter Ring(SKColor glow, SKColor line) => (canvas, box) =>
    {
        // The inset leaves room for the widest stroke, which reaches 5.5 beyond the oval.
        var ring = Figures.Oval(box.Inset(10, 8));
        canvas.Fill(ring, glow.Fade(.28f));
        canvas.Stroke(ring, 11, glow.Fade(.45f));
        canvas.Stroke(ring, 4.5f, line);
    };

    static void OwnPlate(SKCanvas canvas, SKRect box)
    {
        // Set in by 2, because half of the gilt stroke, 1, lies outside the plate.
        var plate = Figures.Box(box.Inset(2), 6);
        canvas.Fill(plate, Ink.Down(box, Palette.Crimson.Darken(.15f).Fade(.92f), Palette.Wine.Darken(.3f).Fade(.92f)));
        canvas.Stroke(plate, 2, Ink.Gilt(box));
    }

    static void Warning(SKCanvas canvas, SKRect box)
    {
        canvas.Fill(box.Inset(0, 2), Palette.Crimson);
        canvas.Label("WARNING", box.MidX, box.MidY + 7.5f, 20, SKColor.Parse("#FFE9C0"), SKColors.Transparent, Weight.Black, spacing: 2);
    }

    static void Pause(SKCanvas canvas, SKRect box)
    {
        Plates.Round(Material.Glass)(canvas, box);
        // The bars run from -9 to -3 and from 3 to 9 about the middle, so the gap is as wide as a
        // bar.
        foreach (var x in new[] { -9f, 3f })
            canvas.Fill(Figures.Box(SKRect.Create(box.MidX + x, box.MidY - 11, 6, 21), 1.5f), Palette.PaleGold);
    }

    /// <summary>Who beats whom: fire the wood, wood the water, water the fire; light and dark each other.</summary>
    static void Attributes(SKCanvas canvas, SKRect box)
    {
        Bars.Base(.92f)(canvas, box);
        // Places count from the box's upper left corner, which Around adds, and suit a sprite of
        // 120 by 68.
        SKPoint fire = new(39, 17), water = new(18, 51), tree = new(60, 51), light = new(98, 15), dark = new(98, 53);
        Arrow(fire, tree);
        Arrow(tree, water);
        Arrow(water, fire);
        // Both directions hold for this pair, so the arrows are moved apart by 6 each way: one
        // goes down at x = 104, the other up at x = 92.
        Arrow(light + new SKPoint(6, 0), dark + new SKPoint(6, 0));
        Arrow(dark - new SKPoint(6, 0), light - new SKPoint(6, 0));
        // Zip pairs by position, so the places must be listed in the order of Element.All.
        foreach (var (element, place) in Element.All.Zip([fire, water, tree, light, dark]))
            Emblems.Medal(element.Glyph, element.Material, .2f)(canvas, Around(place, 27));

        void Arrow(SKPoint from, SKPoint to)
        {
            // Degrees count clockwise from straight up, the way the glyph points. From light to
            // dark x stays and y grows by 38, so Atan2(0, -38) gives 180 and the arrow points
            // down.
            var (way, degrees) = (to - from, float.RadiansToDegrees(MathF.Atan2(to.X - from.X, from.Y - to.Y)));
            // Centred halfway between the two points: from fire to tree that is (49.5, 34).
            canvas.Fill(Emblems.Fit(Glyphs.UpArrow, Around(from + new SKPoint(way.X / 2, way.Y / 2), 11), 0, degrees), Palette.PaleGold);
        }

        SKRect Around(SKPoint middle, float size) =>
            SKRect.Create(box.Left + middle.X - size / 2, box.Top + middle.Y - size / 2, size, size);
    }
}
