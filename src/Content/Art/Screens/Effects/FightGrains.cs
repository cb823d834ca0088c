/*
 * Draws the small shapes that a fight's effects are built from, nearly all in white. Field
 * computes the opacity of each place from a formula, Light lays a sharp outline over its own
 * blurred copy, and Solid gives a sign a dark rim and a shaded foot. Field fits its formula to the
 * box, while Light and Solid take their outlines as they stand, so those coordinates must match
 * the sprite's size in the table.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;
using Velda.Content.Art.Interface.Common;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Screens.Effects;

/// <summary>What the effects of a fight are made of, with the common grains on the same page: all of them are drawn in one go.</summary>
public static class FightGrains
{
    static readonly SKColor White = SKColors.White, Gray = new(150, 150, 165), Rim = new(40, 30, 60);

    /// <summary>
    /// The common grains come in as altered copies: they move to this atlas and lose "effect_" from
    /// their names, so "effect_x" would be listed as "x".
    /// </summary>
    public static readonly SpriteTable All = new("Fight", page: "grains")
    {
        EffectSprites.All.Select(sprite => sprite with { Atlas = "Fight", Name = sprite.Name.Replace("effect_", ""), Page = null }),
        { "crescent", 192, Field(Crescent) },
        { "shock", 160, Field((u, v) => MathF.Pow(Noise.Step(.5f, .93f, Length(u, v)), 2) * Noise.Step(.98f, .93f, Length(u, v))) },
        { "hoop", 160, Field((u, v) => Noise.Step(.06f, .025f, MathF.Abs(Length(u, v) - .9f))) },
        { "pillar", 64, 128, Field((u, v) => Noise.Step(1, 0, MathF.Abs(u)) * Noise.Step(-1, .7f, v) * Noise.Step(1, .82f, v)) },
        { "band", 64, Field((u, v) => Noise.Step(1, .6f, MathF.Abs(u)) * Noise.Step(1, .92f, MathF.Abs(v)) * (.3f + .7f * v * v * v * v)) },
        { "needle", 128, 32, Light("M2 16L98 9L126 16L98 23Z", 2) },
        { "arrow", 128, 32, Light("M2 16L96 13L90 4L126 16L90 28L96 19Z", 1.5f) },
        { "burst", 128, Light("M64 2L72 46L104 18L82 54L126 60L84 72L110 108L73 83L62 126L54 84L20 106L45 73L2 66L46 55L24 22L56 46Z", 2) },
        { "fangs", 128, 64, Solid("M4 22C36 0 92 0 124 22L114 58L100 26L88 46L76 22L64 42L52 22L40 46L28 26L14 58Z") },
        { "chevron", 48, Solid("M24 4L44 26L44 42L24 22L4 42L4 26Z") },
        { "cross", 32, Light("M13 4H19V13H28V19H19V28H13V19H4V13H13Z", 1.5f) },
        { "shard", 32, Solid("M2 16L20 7L30 16L20 25Z") },
        { "rock", 32, Solid("M4 12L15 3L28 9L29 22L17 29L5 24Z") },
        { "sleep", 32, Solid("M6 4H27V10L15 22H27V28H5V22L17 10H6Z") },
        { "skull", 48, Solid("M24 3C36 3 43 11 43 21C43 28 39 31 35 33V43H13V33C9 31 5 28 5 21C5 11 12 3 24 3ZM11 20L13 27L21 26L20 19Z" +
            "M37 20L28 19L27 26L35 27ZM24 28L21 34H27Z") },
        { "blade", 48, Solid("M24 2L30 10L28 30H37V35H27V45H21V35H11V30H20L18 10Z") },
        { "shield", 48, Solid("M24 3C30 7 36 8 42 8C42 26 38 38 24 45C10 38 6 26 6 8C12 8 18 7 24 3Z") },
        { "wing", 48, Solid("M5 42C4 20 20 8 45 5C43 13 38 16 32 18L41 19C38 26 32 28 26 28L33 31C28 38 16 36 5 42Z") },
        { "bubble", 32, (canvas, box) =>
        {
            canvas.Dot(16, 16, 13, Ink.Around(new(16, 16), 13, White.Fade(.25f), White.Fade(.4f), White));
            canvas.Dot(11, 11, 3, White, .5f);
        } },
    };

    /// <summary>
    /// Field passes places from -1 to 1, so this is 1 at the middle of each side and about 1.41 in
    /// a corner.
    /// </summary>
    static float Length(float u, float v) => MathF.Sqrt(u * u + v * v);

    /// <summary>The air behind a blade that has come down on the right: thick and sharp there, thinning out over the top.</summary>
    static float Crescent(float u, float v)
    {
        // Runs from 0 at 1.1 radians, below the right side, over the top to 1 at -2.5 radians, at
        // the upper left. Straight right gives about .31.
        var behind = (1.1f - MathF.Atan2(v, u)) / 3.6f;
        // Beyond the arc there is nothing to draw, and a negative value would make the power below
        // NaN.
        if (behind is <= 0 or >= 1) return 0;
        // The power shifts the widest place from the middle of the arc to about .31, which is
        // almost straight right.
        var width = .42f * MathF.Sin(MathF.PI * MathF.Pow(behind, .6f));
        // 0 at the outer edge and 1 at the inner one. The lower bound keeps the division from
        // blowing up at the tips, where the width goes to 0.
        var depth = (.96f - Length(u, v)) / MathF.Max(width, .001f);
        var grain = .75f + .25f * MathF.Sin(Length(u, v) * 70);
        var edge = Noise.Step(.98f, .955f, Length(u, v));
        // The grain is left out of the outer third, so the edge of the cut stays smooth.
        return edge * Noise.Step(1, .25f, depth) * (depth < .35f ? 1 : grain) * Noise.Step(1, .55f, behind);
    }

    /// <param name="alpha">Of a place between -1 and 1, y down.</param>
    static Painter Field(Func<float, float, float> alpha) => (canvas, box) =>
        canvas.Paint(box, Artwork.PixelsPerUnit, (x, y) =>
            new(1, 1, 1, alpha((x - box.MidX) / box.Width * 2, (y - box.MidY) / box.Height * 2)));

    static Painter Light(string outline, float blur) => (canvas, _) =>
    {
        canvas.Fill(Outline(outline), White.Fade(.7f), blur);
        canvas.Fill(Outline(outline), White);
    };

    /// <summary>A sign that is read before any ground.</summary>
    static Painter Solid(string outline) => (canvas, box) =>
    {
        var shape = Outline(outline);
        // Makes the inner contours, such as the skull's eyes and nose, into holes whichever way
        // round they are drawn.
        shape.FillType = SKPathFillType.EvenOdd;
        // The fill then covers the inner half of this line and leaves a rim of 1.5.
        canvas.Stroke(shape, 3, Rim);
        canvas.Fill(shape, Ink.Down(box, White, White, Gray));
    };
}
