using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Light around a figure whose spirit has woken.</summary>
static class Auras
{
    /// <summary>Great wings of light that open behind the shoulders.</summary>
    public static Garment Wings(SKColor colour) => f => f.Add(Depth.Aura, "wings", e =>
    {
        Vector2 root = f.Body.Neck + new Vector2(0, 90);
        SKColor bright = colour.Mix(SKColors.White, .75f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Feathers(e, root, side, 15, 1, colour, bright, .60f);
            Feathers(e, root, side, 11, .64f, colour, bright, .80f);
            Feathers(e, root, side, 8, .38f, bright, SKColors.White, .9f);
        }
    });

    static void Feathers(Easel e, Vector2 root, int side, int count, float size, SKColor colour, SKColor bright, float strength)
    {
        for (int i = 0; i < count; i++)
        {
            float t = i / (count - 1f), angle = (-74 + 118 * t) * MathF.PI / 180, length = size * (560 - 250 * t);
            Vector2 way = new(side * MathF.Cos(angle), MathF.Sin(angle)), from = root + new Vector2(side * (20 + 90 * size * (1 - t)),
                -40 * size * (1 - t));
            Dot[] spine = [from, from + way * length * .45f + new Vector2(0, -46 * size),
                from + way * length + new Vector2(side * -20, 30 * size)];
            var trace = new Trace(spine, 8);
            using SKPath feather = Shape.Stroke(trace, 62 * size + 12, s => MathF.Pow(Profile.Arc(MathF.Pow(s, .8f)), .7f) * (1 - .3f * s));
            e.Soft(feather, colour.Fade(.35f * strength), 9);
            e.Fill(feather, spine[0].At, spine[2].At, (0, bright.Fade(.25f * strength)), (.5f, colour.Fade(.45f * strength)),
                (1, bright.Fade(.85f * strength)));
            e.Line(trace, 2.4f, SKColors.White.Fade(.7f * strength));
        }
    }
}
