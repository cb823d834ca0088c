/*
 * Gives a figure a pair of wings at the aura depth, built from one bone that is mirrored for the
 * second side. Wings calls Feathers three times per side, from the longest row to the shortest, so
 * that the shorter, brighter rows cover the roots of the longer ones. Feathers places a row from
 * the bone and the count it is given and keeps no state between calls.
 */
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
            e.Placed(root.X, root.Y, 0, side, 1, () =>
            {
                var bone = new Trace([(30, 10), (140, -50), (158, -190), (196, -310), (250, -370)], 6);
                Feathers(e, bone, 15, 290, colour, bright);
                Feathers(e, bone, 19, 160, colour.Mix(bright, .4f), bright);
                Feathers(e, bone, 26, 76, bright, SKColors.White);
            });
        }
    });

    /// <summary>A row along the bone: at the shoulder they hang, at its end they point the way it goes.</summary>
    static void Feathers(Easel e, Trace bone, int count, float length, SKColor root, SKColor tip)
    {
        for (int i = 0; i < count; i++)
        {
            // t runs from 0 to 1 along the bone, so count must be above 1, or 0 / 0 gives NaN.
            // With y pointing down, the angle turns from 74 degrees, nearly straight down, to -30,
            // outwards and up.
            float t = i / (count - 1f), angle = float.DegreesToRadians(74 - 104 * t * MathF.Sqrt(t));
            Vector2 from = bone.At(t), way = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * length * (.8f + .2f * t);
            var spine = new Trace([from, from + way * .5f + new Vector2(-way.Y, way.X) * .07f, from + way], 4);
            using SKPath feather = Shape.Stroke(spine, 20 + length * .1f, s => MathF.Pow(Profile.Arc(MathF.Pow(s, 1.2f)), .5f));
            e.Soft(feather, root.Times(.7f, .55f, .8f).Fade(.4f), 5);
            e.Fill(feather, from, from + way, (0, root.Fade(.85f)), (1, tip.Fade(.85f)));
            e.Canvas.Stroke(feather, 1.2f, SKColors.White.Fade(.55f));
            e.Line(spine, 1.8f, SKColors.White.Fade(.8f));
        }
    }
}
