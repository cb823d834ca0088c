/*
 * Computes the lights of the card reveal and gathers them in a table for "Gacha". Some are
 * formulas: Round turns a place into distance and angle for Field, which uses the result, cut to
 * between 0 and 1, as the alpha of white. Others are drawn with lines and shapes, and the prism
 * brings its own colours. Fixed seeds keep the signs and cracks the same at each painting.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Screens.Gacha;

/// <summary>
/// The light of the reveal. It fills the screen, so it is finer than that of particles; white, so that each rarity can tint it.
/// </summary>
static class RevealLights
{
    static readonly SKColor White = SKColors.White;

    public static readonly SpriteTable All = new("Gacha")
    {
        { "gacha_glow", 96, Round(static (reach, _) => MathF.Exp(-reach * reach * 5.5f) * Noise.Step(1, .7f, reach)) },
        { "gacha_ring", 192,
            Round(static (reach, _) => Bell(reach - .86f, .014f) + Bell(reach - .8f, .1f) * .38f * Noise.Step(.98f, .86f, reach)) },
        { "gacha_rays", 320, Round(Rays) },
        { "gacha_prism", 160, Prism },
        { "gacha_circle", 440, (canvas, box) =>
            {
                canvas.Layer(.8f, () => Circle(canvas, box, 2.6f), blur: 3.5f);
                // The same lines again, thin and sharp over the wide blurred ones, which makes
                // them glow.
                Circle(canvas, box, 1);
            } },
        { "gacha_pillar", 96, 160, Field(static (u, v) =>
            (Bell(u, .36f) * (.45f + .55f * Noise.Cloud(u * 9 + 20, v * .25f + 3, 3, 4)) + Bell(u, .06f) * .5f)
            * Noise.Step(-1, .7f, v) * Noise.Step(1, .86f, v) * Noise.Step(1, .8f, MathF.Abs(u))) },
        { "gacha_shine", 64, 8, Field(static (u, _) => Bell(u + .1f, .3f) * .8f + Bell(u - .55f, .07f) * .6f) },
        { "gacha_shade", 8, 128, Field(static (_, v) => Noise.Step(-1, .25f, v) * .92f) },
        { "gacha_card_glow", 115, 140, (canvas, box) => canvas.Fill(Box(box.Inset(19), 4), White, 6.5f) },
        { "gacha_cracks", 400, 500, Cracks },
    };

    /// <summary>
    /// Gives 1 at distance 0, about .37 at one width and .02 at two. The width must not be 0.
    /// </summary>
    static float Bell(float distance, float width) => MathF.Exp(-distance * distance / (width * width));

    /// <summary>White, as strong as a function says of each place; both ways count from -1 to 1.</summary>
    static Painter Field(Func<float, float, float> strength) => (canvas, box) => canvas.Paint(box, 2, (x, y) =>
        new(1, 1, 1, Math.Clamp(strength((x - box.MidX) / box.Width * 2, (y - box.MidY) / box.Height * 2), 0, 1)));

    /// <summary>The same by the distance from the middle and the angle.</summary>
    static Painter Round(Func<float, float, float> strength) => Field((u, v) => strength(MathF.Sqrt(u * u + v * v), MathF.Atan2(v, u)));

    static float Rays(float reach, float angle)
    {
        // Noise is read on a circle instead of along the angle, so there is no seam where Atan2
        // jumps from pi to -pi. Distance plays no part in it, which makes the beams run straight
        // outwards.
        var (y, x) = MathF.SinCos(angle);
        var broad = Noise.Step(.46f, .8f, Noise.Cloud(x * 5 + 30, y * 5 + 30, 2, 7));
        var fine = Noise.Step(.55f, .95f, Noise.At(x * 26 + 60, y * 26 + 60, 3));
        // Reach goes up to 1.41 in the corners; without Max, the power of a negative number would
        // be NaN there.
        return (broad * .75f + fine * .45f) * MathF.Pow(Math.Max(0, 1 - reach), 1.3f) * Noise.Step(0, .1f, reach);
    }

    static void Prism(SKCanvas canvas, SKRect box) => canvas.Paint(box, 2, (x, y) =>
    {
        var place = new Vector2(x - box.MidX, y - box.MidY) / box.Width * 2;
        // The hue goes round twice per turn, so the two sides of the jump of Atan2 differ by a
        // whole 2 and meet in one colour. The + 2 keeps the sum positive, since % keeps the sign.
        var hue = (MathF.Atan2(place.Y, place.X) / MathF.Tau * 2 + place.Length() * 2 + 2) % 1;
        var colour = (SKColorF)SKColor.FromHsv(hue * 360, 62, 100);
        return new(colour.Red, colour.Green, colour.Blue,
            Math.Min(1, Bell(place.Length() - .74f, .1f) * .7f + Bell(place.Length() - .74f, .012f) * .5f));
    });

    /// <summary>Rings, a band of signs, and two squares with a moon at each corner.</summary>
    static void Circle(SKCanvas canvas, SKRect box, float weight) => canvas.At(box.MidX, box.MidY, 1, 0, () =>
    {
        foreach (var (radius, width) in new[] { (208f, 2f), (203, .7f), (180, .7f), (176, 1.6f), (124, 1.2f), (119, .6f) })
            canvas.Stroke(Figures.Circle(0, 0, radius), width * weight, White);

        // Made anew for each call, so the blurred and the sharp circle get the same signs.
        var random = new Random(5);
        for (var i = 0; i < 60; i++) canvas.At(0, 0, 1, i * 6, () => Sign(canvas, random, weight));

        for (var i = 0; i < 8; i++)
            canvas.At(0, 0, 1, i * 45, () =>
            {
                // Eight such quarter chords make two squares. The middle of a chord lies 176 /
                // 1.414 = 124.5 from the centre, so the sides rest on the ring of 124.
                canvas.Line(0, -176, 176, 0, 1.1f * weight, White);
                canvas.Fill(Glint(0, -150, 13, 26), White);
                canvas.At(0, 0, 1, 22.5f, () => canvas.Fill(Figures.Circle(0, -156, 11).Without(Figures.Circle(4, -159, 9.5f)), White));
            });
    });

    static void Sign(SKCanvas canvas, Random random, float weight)
    {
        canvas.Line(0, -198, 0, -185, weight, White);
        // Next leaves out its upper bound, so a sign gets one to three strokes, which join points
        // 0, 6.5 or 13 down from the top of its stem.
        for (var strokes = random.Next(1, 4); strokes > 0; strokes--)
            canvas.Line(0, -198 + random.Next(3) * 6.5f, random.Next(2) * 10 - 5, -198 + random.Next(3) * 6.5f, .9f * weight, White);
    }

    static void Cracks(SKCanvas canvas, SKRect box)
    {
        var random = new Random(11);
        canvas.Dot(box.MidX, box.MidY, 130, Ink.Around(new(box.MidX, box.MidY), 130, White, White.Fade(.3f), White.Fade(0)));
        for (var i = 0; i < 11; i++) Crack(new(box.MidX, box.MidY), i * MathF.Tau / 11, 4.5f, 7);

        void Crack(Vector2 from, float angle, float width, int steps)
        {
            for (; steps > 0; steps--, width *= .8f)
            {
                // Strays by up to .6 from the angle given at the start, not from the last piece,
                // so a crack wanders but keeps its course.
                var (sin, cos) = MathF.SinCos(angle + (random.NextSingle() - .5f) * 1.2f);
                var to = from + new Vector2(cos * .78f, sin) * random.Next(20, 38);
                canvas.Line(from.X, from.Y, to.X, to.Y, width * 3.4f, White.Fade(.55f), 5);
                canvas.Line(from.X, from.Y, to.X, to.Y, width, White);
                // One branch, after the third of seven pieces. A branch starts with 3 steps and
                // never meets 5, so the recursion ends there.
                if (steps == 5) Crack(to, angle + .7f, width * .7f, 3);
                from = to;
            }
        }
    }
}
