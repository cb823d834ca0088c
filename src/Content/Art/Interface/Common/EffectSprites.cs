/*
 * Lists the sprites of the Effect atlas, each with its size and a painter that runs only when the
 * sprite is baked. Simple shapes are painted in the table itself or by Lights; smoke, flame,
 * slash, claw and bolt have methods below. Petals, leaf and rose bring their own colours, so a
 * tint would mix with these. Slash, Claw and Bolt draw in fixed coordinates and ignore their box,
 * so a new size in the table needs new outlines as well.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface.Common;

/// <summary>The grains of particle effects. Most are white, so that an effect can give them any colour.</summary>
static class EffectSprites
{
    /// <summary>
    /// Has to stand above All: static fields are set in the order of the text, and All hands this
    /// value to Lights while it is being built.
    /// </summary>
    static readonly SKColor White = SKColors.White;

    /// <summary>
    /// The shape of an entry picks the Add overload: one number makes a square, two give width and
    /// height, and a sequence is added whole. Sprites in a sequence keep the atlas they name
    /// themselves, so the petals must repeat "Effect".
    /// </summary>
    public static readonly SpriteTable All = new("Effect")
    {
        { "effect_glow", 64, Lights.Glow(White) },
        { "effect_spark", 64, Lights.Spark(White) },
        { "effect_ring", 128, Lights.Ring(White) },
        { "effect_rays", 128, Lights.Rays(White, 18) },
        { "effect_streak", 128, 32, Lights.Streak(White) },
        { "effect_dot", 16, (canvas, box) => canvas.Dot(box.MidX, box.MidY, 5, White, 1) },
        { "effect_smoke", 96, Smoke(White, 5) },
        { "effect_cloud", 96, Smoke(White, 12) },
        { "effect_flame", 64, Flame },
        { "effect_slash", 128, Slash },
        { "effect_claw", 128, Claw },
        { "effect_impact", 128, (canvas, box) =>
            canvas.Fill(Star(box.MidX, box.MidY, 60, 17, 11), Ink.Around(new(box.MidX, box.MidY), 60, White, White, White.Fade(.2f)),
            .6f) },
        { "effect_bolt", 64, 128, Bolt },
        { "effect_circle", 256, (canvas, box) =>
            { canvas.Layer(.7f, () => canvas.RoseHalo(box.MidX, box.MidY, 116, White, 1, 12, 4), blur: 4); canvas.RoseHalo(box.MidX,
            box.MidY, 116, White, 1, 12, 1.8f); } },
        { "effect_star", 32, (canvas, box) => canvas.Fill(Star(box.MidX, box.MidY + 1, 14, 6, 5), White) },
        { "effect_heart", 32, (canvas, box) => canvas.Fill(Emblems.Fit(Glyphs.Heart, box, .08f), White) },
        { "effect_snow", 32, (canvas, box) => canvas.Fill(Emblems.Fit(Glyphs.Snowflake, box, .06f), White) },
        { "effect_drop", 32, (canvas, box) => canvas.Fill(Emblems.Fit(Glyphs.Drop, box, .08f), White) },
        { "effect_feather", 48, (canvas, box) =>
            canvas.Fill(Emblems.Fit(Glyphs.Feather, box, .05f), Ink.Down(box, White, SKColor.Parse("#D8DCF0"))) },
        Enumerable.Range(1, 3).Select(shape =>
            new AtlasSprite("Effect", $"effect_petal_{shape}", 32, 32, default, (canvas, box) =>
            canvas.Petal(box.MidX, box.MidY, 12.5f, shape * 67, SKColor.Parse("#E0284C")))),
        { "effect_leaf", 32, (canvas, box) => canvas.Leaf(2, 28, 36, -45, SKColor.Parse("#3E8A62")) },
        { "effect_rose", 64, (canvas, box) => canvas.Rose(box.MidX, box.MidY, 27, SKColor.Parse("#D0183C"), leafCount: 0) },
    };

    /// <summary>
    /// Reckons the colour of each pixel by itself. The seed shifts the noise, so the two smoke
    /// sprites get different shapes from the same formula.
    /// </summary>
    static Painter Smoke(SKColor color, int seed) => (canvas, box) => canvas.Paint(box, 1, (x, y) =>
    {
        // Both run from -1 to 1 across the box, with 0 in its middle.
        var (u, v) = ((x - box.MidX) / box.Width * 2, (y - box.MidY) / box.Height * 2);
        // The distance from the middle, made ragged by noise: a noise of .5 changes nothing, one
        // of .7 counts the pixel as .18 further out.
        var edge = MathF.Sqrt(u * u + v * v) + (Noise.Cloud(u * 1.6f + seed, v * 1.6f, 4, seed) - .5f) * .9f;
        // Noise from 0 to 1 gives a grey from .72 to 1. All three channels share it, so the smoke
        // takes on a tint evenly.
        var shade = .72f + .28f * Noise.Cloud(u * 2 + 9, v * 2 - .5f, 4, seed);
        return new(shade, shade, shade, Noise.Step(.92f, .25f, edge) * .9f);
    });

    static void Flame(SKCanvas canvas, SKRect box)
    {
        var flame = Outline("M50 2C56 28 84 44 80 70C78 88 66 97 50 97C34 97 22 88 20 70C18 50 34 44 36 26C44 34 48 38 50 44" +
            "C54 30 52 16 50 2Z");
        canvas.Fill(Emblems.Fit(flame, box, .1f), Ink.Down(box, White.Fade(.2f), White.Fade(.8f), White), 2.4f);
        // The same outline in a smaller box makes a bright core inside the fainter flame.
        canvas.Fill(Emblems.Fit(flame, box.Inset(9, 6), .1f), White, 2.4f);
    }

    static void Slash(SKCanvas canvas, SKRect box)
    {
        var arc = Outline("M8 84C20 34 62 8 122 10C74 22 40 46 8 84Z");
        // The blurred copy comes first and forms a glow; the sharp one goes on top, or its edge
        // would be washed out.
        canvas.Fill(arc, White.Fade(.6f), 5);
        canvas.Fill(arc, Ink.Between(new(8, 84), new(122, 10), (0, White.Fade(.1f)), (.45f, White), (1, White.Fade(.4f))), .5f);
    }

    static void Claw(SKCanvas canvas, SKRect box)
    {
        // Three scratches side by side. The outer ones also move down by 30 times .16, which is
        // 4.8 units, so that the middle one leads.
        foreach (var shift in new[] { -30f, 0, 30 })
            foreach (var (blur, opacity) in new[] { (4f, .6f), (.5f, 1f) })
                canvas.Fill(Outline("M96 10C74 40 54 72 34 118C44 70 64 36 96 10Z").Moved(shift, Math.Abs(shift) * .16f),
                    White.Fade(opacity), blur);
    }

    static void Bolt(SKCanvas canvas, SKRect box)
    {
        // The outline keeps at least 12 units from the sides of the 64 wide sprite, which leaves
        // room for the glow.
        var bolt = Outline("M36 2L14 50H30L18 84H32L20 126L52 74H36L50 40H34L46 2Z");
        canvas.Fill(bolt, White.Fade(.7f), 5);
        canvas.Fill(bolt, White, .4f);
    }
}
