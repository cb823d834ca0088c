/*
 * Draws the title from letter outlines held as path data. Paint sets the order from back to front:
 * glow, crescent, letters, gem, subtitle and glints. Name joins the outlines into one path and
 * Face gives such a path its metal look, so the two can also be used together without the rest.
 * Nothing is kept between calls.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface;

/// <summary>The name of the game: carved golden letters before a crescent of roses, and the subtitle below.</summary>
public static class Logo
{
    /// <summary>
    /// The offsets in Paint and its helpers are fixed units made for this size; another box moves
    /// the drawing but does not scale it.
    /// </summary>
    public const float Width = 576, Height = 330;

    // Capitals of our own, 100 units high; the first and last letters run out into blades.
    static readonly (string Outline, float Advance)[] Letters =
    [
        ("M-58 -16C-34 -6 -16 -2 4 0H42V5C33 6 31 9 34 17L58 76L79 18C82 9 79 6 70 5V0H104V5C96 6 92 10 88 19L55 104H48L13 17" +
            "C9 8 4 5 -8 4C-26 2 -42 -4 -58 -16Z", 99),
        ("M0 0H68L72 27H67C63 13 57 9 45 9H32V45H41C50 45 53 42 55 33H60V66H55C53 57 50 54 41 54H32V91H46C60 91 66 86 72 70H77L71 100H0" +
            "V95C8 94 10 92 10 86V14C10 8 8 6 0 5Z", 82),
        ("M0 0H43V5C34 6 32 8 32 14V91H46C60 91 66 84 71 66H76L70 100H0V95C8 94 10 92 10 86V14C10 8 8 6 0 5Z", 80),
        ("M0 0H44C82 0 100 22 100 50C100 78 82 100 44 100H0V95C8 94 10 92 10 86V14C10 8 8 6 0 5ZM32 9V91H44C66 91 76 74 76 50" +
            "C76 26 66 9 44 9Z", 100),
        ("M47 -6H53L92 86C97 97 112 106 166 118C124 116 96 112 84 100H60V96C68 95 70 92 67 86L61 72H28L22 86C19 93 22 95 31 96V100H-4V96" +
            "C5 95 8 92 12 84ZM32 63H57L45 31Z", 100),
    ];

    public static void Paint(SKCanvas canvas, SKRect box)
    {
        // Scaled by .925, the letters with their blades span about x 18 to 560 of the 576, so a
        // larger scale soon runs out of the box.
        using var name = Name().Moved(box.Left + 72, box.Top + 112, .925f);
        canvas.Fill(name.Outlined(20), Palette.Crimson.Fade(.8f), 9);
        Crescent(canvas, box.MidX - 4, box.Top + 146);
        Face(canvas, name);
        Plates.Gem(canvas, box.MidX + 1, box.Top + 226, 22, Material.Crimson);
        Subtitle(canvas, box);
        foreach (var (x, y, size) in new[] { (112f, 118f, 34f), (332f, 116f, 22f), (462f, 118f, 30f), (250f, 202f, 18f) })
            canvas.Fill(Glint(box.Left + x, box.Top + y, size, size * 1.3f), SKColors.White.Fade(.95f), .4f);
    }

    /// <summary>The letters alone, for small places.</summary>
    public static SKPath Name()
    {
        var (all, x) = (new SKPath(), 0f);
        foreach (var (outline, advance) in Letters)
        {
            // Each letter is placed before its own advance is added, so the letters start at 0,
            // 99, 181, 261 and 361. Even must come before the join, so that inner contours count
            // as holes.
            all = all.And(Outline(outline).Even().Moved(x, 0));
            x += advance;
        }
        return all;
    }

    public static void Face(SKCanvas canvas, SKPath name)
    {
        var bounds = name.Bounds;
        canvas.Shadow(name.Outlined(15), 4, 3.5f, Palette.DeepNight.Fade(.8f));
        // Strokes are centred on the outline and each covers part of the one before, so they must
        // go from wide to narrow. After the fill, 4.3 units of wine, 1.45 of gilt and 1.75 of dark
        // remain visible outside the letters. These widths do not follow the size of the path, so
        // small letters get a heavier rim.
        canvas.Stroke(name, 15, Palette.DeepNight);
        canvas.Stroke(name, 11.5f, Ink.Gilt(bounds));
        canvas.Stroke(name, 8.6f, Palette.Wine.Darken(.45f));
        // The abrupt step from gold to brown between .5 and .53 gives the hard horizon of polished
        // metal.
        canvas.Fill(name, Ink.Down(bounds,
            (0, SKColor.Parse("#FFFEF4")), (.3f, SKColor.Parse("#FBE7B2")), (.5f, SKColor.Parse("#E2B65A")),
                (.53f, SKColor.Parse("#8F5A1B")), (.72f, SKColor.Parse("#DCA84C")), (1, SKColor.Parse("#FFF0BE"))));
        canvas.EdgeShade(name, SKColor.Parse("#7A4512").Fade(.8f), 1.6f, -.9f, -1.2f);
        canvas.EdgeShade(name, SKColors.White.Fade(.95f), .7f, .8f, 1);
    }

    /// <summary>A thin golden moon behind the letters, with roses where it meets them.</summary>
    static void Crescent(SKCanvas canvas, float x, float y)
    {
        // The cut circle is 12 units smaller but shifted by about 28, so it breaks through the
        // upper right rim and leaves a crescent thickest at the lower left.
        var moon = Circle(x, y, 138).Without(Circle(x + 25, y - 12, 126));
        canvas.Fill(moon.Outlined(5).And(moon), Palette.DeepNight.Fade(.9f));
        canvas.Fill(moon, Ink.Metal(moon.Bounds, SKColor.Parse("#E3B660")));
        canvas.EdgeShade(moon, SKColors.White.Fade(.7f), .8f, .6f, .8f);
        canvas.Stroke(Circle(x, y, 126), .9f, Palette.Gold.Fade(.5f));
        foreach (var (at, away, size) in new[] { (207f, 128f, 19f), (227f, 130f, 27f), (250f, 133f, 18f) })
        {
            // Degrees run clockwise from the right because y grows downwards, so 207 to 250 lies
            // at the upper left.
            var angle = at * MathF.PI / 180;
            canvas.Rose(x + away * MathF.Cos(angle), y + away * MathF.Sin(angle), size, SKColor.Parse("#D0183C"), at);
        }
    }

    static void Subtitle(SKCanvas canvas, SKRect box)
    {
        // The band and its hairlines use gradients over the same width that fade to nothing at
        // both ends, so they vanish together.
        var band = new SKRect(box.Left + 60, box.Top + 252, box.Right - 60, box.Top + 292);
        canvas.Fill(band, Ink.Across(band, Palette.Wine.Fade(0), Palette.Wine.Fade(.95f), SKColor.Parse("#8E0E28"), Palette.Wine.Fade(.95f),
            Palette.Wine.Fade(0)));
        foreach (var y in new[] { band.Top, band.Bottom })
            canvas.Fill(SKRect.Create(band.Left, y - .6f, band.Width, 1.2f),
                Ink.Across(band, Palette.Gold.Fade(0), Palette.Gold, Palette.PaleGold, Palette.Gold, Palette.Gold.Fade(0)));
        canvas.Label("紅き月と誓いの刃", box.MidX, band.MidY + 8.4f, 23, SKColor.Parse("#FFF6E2"), Palette.Wine.Darken(.6f), spacing: 8);
    }
}
