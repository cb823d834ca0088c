/*
 * Paints roses, leaves, loose petals and vines onto an SKCanvas as extension methods. The painters
 * open with At, which moves, turns and scales the canvas, so their shapes are plotted in fixed
 * local units; Vine instead works in the caller's units and places its leaves through Leaf. Within
 * a flower, later strokes cover earlier ones, so the order runs from shadow to body to highlight.
 * The one source of chance is the seed given to Vine.
 */
using SkiaSharp;

namespace Velda.Content.Art.Drawing;

/// <summary>Roses, leaves and petals: the flowers of this world.</summary>
public static class Flora
{
    static readonly SKColor Foliage = SKColor.Parse("#2C5A48");

    extension(SKCanvas canvas)
    {
        /// <summary>A rose in full bloom, built from rings of overlapping petals.</summary>
        public void Rose(float x, float y, float radius, SKColor color, float degrees = 0, SKColor? leaves = null, int leafCount = 3) =>
            canvas.At(x, y, radius / 40, degrees, () =>
        {
            // Leaves come first so that the bloom hides their bases. They start 20 units out and
            // reach 62, past the bloom's 40, at 200, 328 and 456 (that is, 96) degrees for the
            // default three.
            for (var i = 0; i < leafCount; i++)
                canvas.Leaf(0, 0, 62, 200 + i * 128, leaves ?? Foliage, start: 20);
            canvas.Dot(0, 3, 38, Palette.DeepNight.Fade(.5f), 5);
            // Rings run from the outside in, so inner petals lie over outer ones. The widest
            // reaches 21 + 22 * .86, about 40 units, which is why Rose scales by radius / 40.
            foreach (var (reach, size, count, turn) in new[] { (21f, 22f, 6, 0f), (15f, 18f, 5, 40f), (9f, 14f, 4, 10f),
                (4.5f, 9.5f, 3, 50f) })
                for (var i = 0; i < count; i++)
                    canvas.RosePetal(360f / count * i + turn, reach, size, color);
            canvas.Stroke(Shape.Open((-5, 2), (-2, -5), (4, -3), (3, 3), (-1, 2)), 1.8f, color.Darken(.62f));
        });

        void RosePetal(float degrees, float reach, float size, SKColor color) => canvas.At(0, 0, 1, degrees, () =>
        {
            var petal = Shape.Closed((reach - size * .7, -size * .78), (reach + size * .45, -size * .86), (reach + size * .86, -size * .1),
                (reach + size * .6, size * .8), (reach - size * .6, size * .8), (reach - size * .95, 0));
            canvas.Fill(petal, Palette.DeepNight.Fade(.45f), 1.7f);
            // The gradient is centred on the petal's inner end, so it darkens towards the heart of
            // the rose and lightens at the rim.
            canvas.Fill(petal, Ink.Around(new(reach - size * .95f, 0), size * 1.95f, (0, color.Darken(.62f)), (.45f, color.Darken(.2f)),
                (.78f, color), (1, color.Lighten(.3f))));
            canvas.Stroke(Shape.Open((reach + size * .42, -size * .8), (reach + size * .8, -size * .1), (reach + size * .55, size * .74)),
                size * .05f, color.Lighten(.55f).Fade(.8f));
        });

        /// <summary>A leaf that grows from (x, y) in the given direction.</summary>
        public void Leaf(float x, float y, float length, float degrees, SKColor color, float start = 0) => canvas.At(x, y, 1, degrees, () =>
        {
            // The length counts from (x, y), not from the blade's base: length 62 with start 20
            // gives a blade of 42.
            var (from, size) = (start, length - start);
            var leaf = Shape.Closed((from, 0, Bend.Sharp), (from + size * .3, -size * .24), (from + size * .68, -size * .2),
                (length, 0, Bend.Sharp), (from + size * .62, size * .25), (from + size * .26, size * .2));
            canvas.Fill(leaf, Palette.DeepNight.Fade(.4f), size * .04f);
            // The stops at .49 and .5 almost touch, which makes a hard edge along the middle of
            // the leaf, one half light and the other dark.
            canvas.Fill(leaf, Ink.Between(new(from, -size * .25f), new(from, size * .25f), (0, color.Lighten(.28f)), (.49f, color),
                (.5f, color.Darken(.3f)), (1, color.Darken(.55f))));
            canvas.Line(from, 0, length - size * .06f, 0, size * .025f, color.Lighten(.4f).Fade(.7f));
        });

        /// <summary>A loose petal on the wind.</summary>
        public void Petal(float x, float y, float size, float degrees, SKColor color, float blur = 0) =>
            canvas.At(x, y, size / 10, degrees, () =>
        {
            var petal = Shape.Closed((-9, 1, Bend.Sharp), (-4, -5.5), (4, -6), (9.5, -2), (8, 4), (1, 5.5));
            // Dividing by the scale, size / 10, keeps the blur in the caller's units: at size 20 a
            // blur of 4 becomes 2 here and is doubled again by the canvas.
            canvas.Fill(petal, Ink.Between(new(-9, 0), new(9, 0), (0, color.Mix(Palette.Crimson, .35f).Darken(.12f)), (.6f, color),
                (1, color.Lighten(.35f))), blur * 10 / size);
            if (blur == 0)
                canvas.Fill(Shape.Closed((-8, 1, Bend.Sharp), (-2, -1.5), (5, -3), (8, 3), (1, 4.6)), color.Mix(Palette.Crimson, .3f)
                    .Darken(.15f).Fade(.45f));
        });

        /// <summary>A stem with leaves along it.</summary>
        public void Vine(ReadOnlySpan<Dot> way, float width, SKColor color, int seed, float leaf = 26)
        {
            var (trace, random) = (new Trace(way, 3), new Random(seed));
            var stem = Shape.Stroke(trace, width, Profile.RunOut);
            canvas.Fill(stem, Palette.DeepNight.Fade(.5f), 2);
            canvas.Fill(stem, color.Darken(.25f));
            // Gaps are .55 to .85 of a leaf, so 14.3 to 22.1 for 26. The leaf size must be above
            // zero, or the loop would not advance.
            for (var along = leaf * .5f; along < trace.Length; along += leaf * (.55f + random.NextSingle() * .3f))
            {
                var t = along / trace.Length;
                var (at, normal) = (trace.At(t), trace.NormalAt(t));
                // Turns the normal by a quarter to get the stem's direction: a normal of (0, -1)
                // gives 0 degrees, along positive x.
                var heading = MathF.Atan2(normal.X, -normal.Y) * 180 / MathF.PI;
                // The random draws happen in the order length, side, angle, tone, then gap;
                // reordering them changes the vine a given seed yields.
                canvas.Leaf(at.X, at.Y, leaf * (.8f + random.NextSingle() * .5f),
                    heading + (random.Next(2) == 0 ? 1 : -1) * (35 + random.NextSingle() * 40),
                    color.Mix(color.Lighten(.2f), random.NextSingle()));
            }
        }
    }
}
