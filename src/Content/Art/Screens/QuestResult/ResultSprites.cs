/*
 * Holds the sprites of a result screen in one table, each entry a name, a size and a painter.
 * Place, Banner and similar functions take texts and colours and return the painter, so their
 * bodies run only when a sprite is painted. Heading, Place and Banner share Logo.Face for their
 * large letters; Gilt serves the two parts of the balance.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Screens.QuestResult;

/// <summary>Lettering, medals and lights of the result of a race.</summary>
static class ResultSprites
{
    public static readonly SpriteTable All = new("Result")
    {
        { "result_heading", 480, 84, Heading },
        { "result_place_0", 220, 170, Place("敗退", "", Material.Shadow, "#6E6890") },
        { "result_place_1", 220, 170, Place("1", "着", Material.Crimson, "#F0C860") },
        { "result_place_2", 220, 170, Place("2", "着", Material.Azure, "#D4DCEE") },
        { "result_place_3", 220, 170, Place("3", "着", Material.Emerald, "#D09458") },
        { "result_place_4", 220, 170, Place("4", "着", Material.Glass, "#8E88AE") },

        { "result_banner_rank", 560, 130, Banner("RANK UP!", "#8E0E2A") },
        { "result_banner_mission", 560, 130, Banner("MISSION CLEAR", "#1E4A8E") },
        { "result_banner_first", 560, 130, Banner("FIRST CLEAR", "#8E0E2A") },
        { "result_banner_floor", 560, 130, Banner("階層踏破", "#4A1470") },
        { "result_banner_trial", 560, 130, Banner("試練達成", "#14604A") },
        { "result_max", 96, 44, Words.Gold("MAX", 32, 1) },
        { "result_hint", 260, 44, Plates.Pill(Material.Shadow) },
        { "result_notice", 548, 56, Plates.Pill(Material.Emerald) },

        { "result_filling_player", 434, 14, Bars.Filling(Material.Azure) },
        { "result_filling_chara", 154, 12, Bars.Filling(Material.Rose) },
        { "result_filling_fame", 324, 14, Bars.Filling(Material.Amber) },

        { "result_rays", 320, Lights.Rays(SKColor.Parse("#FFD890"), 22) },
        { "result_halo", 400, (canvas, box) => canvas.RoseHalo(box.MidX, box.MidY, 184, Palette.Gold, .95f, 12, 1.4f) },
        { "result_book", 130, Emblems.Cast(Glyphs.Book, Material.Amber) },
        { "result_balance_stand", 100, 140, (canvas, box) =>
            Gilt(canvas, Polygon((50, 4), (56, 20), (54, 112), (86, 128), (86, 134), (14, 134), (14, 128), (46, 112), (44, 20))) },
        { "result_balance_arm", 250, 28, (canvas, box) =>
        {
            // The corners count from the sprite's own upper left, not from the box. The beam is
            // symmetrical about 125, half of the entry's width of 250, which is where the gem
            // sits; a new width needs new corners.
            Gilt(canvas, Polygon((6, 11), (125, 6), (244, 11), (244, 17), (125, 22), (6, 17)));
            Plates.Gem(canvas, box.MidX, box.MidY, 11, Material.Crimson);
        } },
    };

    static void Heading(SKCanvas canvas, SKRect box)
    {
        using var letters = Lettering.Outline("RESULT", box.MidX, 56, 54, Weight.Black, spacing: 10);
        Logo.Face(canvas, letters);
        // Fixed from 20 to 460, which is central only in a sprite 480 wide, whereas the letters
        // follow the box.
        Ornaments.Divider(canvas, SKRect.Create(20, 62, 440, 20));
    }

    /// <summary>A medal in a wreath.</summary>
    static Painter Place(string number, string unit, Material material, string leaves) => (canvas, box) =>
    {
        var (x, y, color) = (box.MidX, box.MidY - 2, SKColor.Parse(leaves));
        Lights.Glow(color.Fade(.5f))(canvas, box);
        // Eight steps on each side, at 14, 31 and so on up to 133 degrees. Leaves are placed below
        // the centre and then turned, so the wreath starts beside the bottom and stays open at the
        // top.
        foreach (var side in new[] { -1, 1 })
            for (var degrees = 14; degrees < 150; degrees += 17)
                canvas.At(x, y, 1, side * degrees, () =>
                {
                    // The darker leaf comes first so that the brighter one lies over it; side
                    // mirrors the tilt of both.
                    Leaf(canvas, 66, side * 62, color.Darken(.25f));
                    Leaf(canvas, 66, side * 108, color);
                });
        // Painted after the wreath, so that the medal covers whatever leaves reach inside it.
        Plates.Round(material)(canvas, SKRect.Create(x - 60, y - 60, 120, 120));
        // Without a unit the text is a word, set small and central. With one, the figure moves 14
        // to the left to make room for the unit at the right.
        using var letters = unit == ""
            ? Lettering.Outline(number, x, y + 15, 42, Weight.Black)
            : Lettering.Outline(number, x - 14, y + 28, 80, Weight.Black);
        Logo.Face(canvas, letters);
        if (unit != "") canvas.GoldLabel(unit, x + 26, y + 26, 26);
    };

    static void Leaf(SKCanvas canvas, float radius, float degrees, SKColor color) => canvas.At(0, radius, 1, degrees, () =>
    {
        // Two circles of radius 17 with centres 24 apart share a lens 10 wide and about 24 high.
        // It begins near y = 0, so the leaf turns about its stem.
        var leaf = Circle(-12, 12, 17).Op(Circle(12, 12, 17), SKPathOp.Intersect);
        canvas.Stroke(leaf, 1.5f, Palette.DeepNight);
        canvas.Fill(leaf, Ink.Down(leaf.Bounds, color.Darken(.3f), color.Lighten(.3f)));
    });

    static Painter Banner(string text, string color) => (canvas, box) =>
    {
        Bars.Ribbon(SKColor.Parse(color), 1)(canvas, new(box.Left, box.MidY - 42, box.Right, box.MidY + 42));
        // Each streak is 44 high and centred 42 from the middle, exactly on an edge of the ribbon.
        Lights.Streak(Palette.Gold)(canvas, new(box.Left, box.MidY - 64, box.Right, box.MidY - 20));
        Lights.Streak(Palette.Gold)(canvas, new(box.Left, box.MidY + 20, box.Right, box.MidY + 64));
        using var letters = Lettering.Outline(text, 0, 0, 58, Weight.Black, spacing: 4);
        // Long texts shrink to leave 130 of the width free, short ones are not enlarged: in a box
        // of 560, letters 500 wide are scaled by 430 / 500 = .86.
        var scale = Math.Min(1, (box.Width - 130) / letters.Bounds.Width);
        // The outline was made at 0, 0, so its own middle, scaled alike, is subtracted to centre
        // it in height.
        Logo.Face(canvas, letters.Moved(box.MidX, box.MidY - letters.Bounds.MidY * scale, scale));
    };

    static void Gilt(SKCanvas canvas, SKPath shape)
    {
        // The fill covers the inner half of this stroke, leaving a rim of 1.5.
        canvas.Stroke(shape, 3, Palette.DeepNight);
        canvas.Fill(shape, Ink.Gold(shape.Bounds));
    }
}
