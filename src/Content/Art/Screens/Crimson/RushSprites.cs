/*
 * Gathers the lettering, signs and two larger drawings of this mode, along with a soft light for a
 * trail. Most sprites come from shared painters given a word or a glyph; only Core and Bomb are
 * drawn by hand here. Both lay a blurred stroke first and the sharp shapes over it, which leaves a
 * glow around the outline.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Crimson;

/// <summary>What the crimson rush has of its own.</summary>
static class RushSprites
{
    /// <summary>
    /// The digits run from 0 to 9 but the large counts only from 1 to 3, since the second number of
    /// Range is a count, not an end.
    /// </summary>
    public static readonly SpriteTable All = new("CrimsonRush")
    {
        Enumerable.Range(0, 10)
            .Select(digit => new AtlasSprite("CrimsonRush", $"crimsonrush_text_{digit}", 64, 84, default, Words.Gold($"{digit}", 72))),
        Enumerable.Range(1, 3)
            .Select(digit => new AtlasSprite("CrimsonRush", $"count_{digit}", 200, 240, default, Words.White($"{digit}", 210))),
        { "word_wave", 250, 84, Words.Gold("WAVE", 64, 3) },
        { "word_combo", 130, 36, Words.White("COMBO", 26, 1) },
        { "word_title", 420, 60, Words.Gold("CRIMSON RUSH", 40, 2) },
        { "drop", 56, Emblems.Cast(Glyphs.Drop, Material.Crimson) },
        { "blade", 64, Emblems.Medal(Glyphs.Sword, Material.Crimson, .2f) },
        { "horns", 56, Emblems.Medal(Glyphs.Horns, Material.Crimson, .2f) },
        { "moon", 56, Emblems.Medal(Glyphs.Moon, Material.Crimson, .22f) },
        { "core", 128, Core },
        { "bomb", 128, Bomb },
    };

    /// <summary>The trail is stretched from the middle of this light; its halves are the two ends.</summary>
    public static readonly Picture[] Pictures = [Picture.Alone("Textures/Scenens/CrimsonRush", "rush_trail", 32, 32, (canvas, box) =>
        canvas.Fill(box,
            Ink.Around(new(box.MidX, box.MidY), 15, (0, SKColors.White), (.45f, SKColors.White), (1, SKColors.White.Fade(0)))))];

    static void Core(SKCanvas canvas, SKRect box)
    {
        var ring = Figures.Circle(box.MidX, box.MidY, 42);
        canvas.Stroke(ring, 9, SKColor.Parse("#FF3048"), blur: 5);
        canvas.Stroke(ring, 2.5f, Palette.PaleGold);
        // One diamond above the middle, turned by 0, 90, 180 and 270 degrees, marks four points of
        // the ring.
        for (var turn = 0; turn < 4; turn++)
            canvas.At(box.MidX, box.MidY, 1, turn * 90, () => canvas.Fill(Figures.Diamond(0, -45, 7, 17), SKColors.White));
    }

    static void Bomb(SKCanvas canvas, SKRect box)
    {
        // These numbers are places in a box of 128 by 128 that starts at 0, 0; the bomb does not
        // move or grow with its box.
        var ball = Figures.Circle(62, 76, 44);
        canvas.Stroke(ball, 10, SKColor.Parse("#FFB040"), blur: 4);
        canvas.Stroke(Figures.Outline("M74 32 C78 14 92 26 100 14"), 4, Palette.Parchment);
        canvas.At(72, 34, 1, 16, () => canvas.Fill(Figures.Box(new(-12, -8, 12, 8), 3), Palette.Gold));
        // The ball comes after the fuse and the cap because it must hide the cap's lower edge.
        canvas.Fill(ball, Ink.Around(new(46, 58), 70, SKColor.Parse("#6A5C94"), Palette.Night, Palette.DeepNight));
        canvas.Stroke(ball, 3, Ink.Gilt(box));
        // This square has its middle at 62, 76, the same as the ball.
        Emblems.Cast(Glyphs.Flame, Material.Amber)(canvas, SKRect.Create(36, 50, 52, 52));
        canvas.Fill(Figures.Star(102, 14, 13, 5, 7), Palette.PaleGold);
    }
}
