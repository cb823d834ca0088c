/*
 * Paints hills, trees, fences, lanterns, hedges and bats straight onto a Skia canvas, so whatever
 * is drawn later covers what was drawn before. y grows downwards, which is why heights are
 * subtracted from foot. Tree lets Branch grow the wood and gather the tips, then sets a Tuft
 * around chosen tips. Nothing is kept between calls: where a shape is irregular, its chance comes
 * from the seed passed in, through Noise or a Random created in the call.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>What grows and stands in front of the buildings: hills, cypresses, fences, lanterns, rose hedges.</summary>
public static class Garden
{
    extension(SKCanvas canvas)
    {
        /// <summary>Hills up to a height that may change along the way.</summary>
        public void Hills(SKRect box, Func<float, float> top, SKColor above, SKColor below, float rough, int seed)
        {
            var hills = Figures.Build(path =>
            {
                path.MoveTo(box.Left, box.Bottom);
                // The last sample may lie up to 1.5 past box.Right, so the ridge reaches the edge
                // even when the width is no multiple of the step; top must accept such an x. A
                // noise value of .5 leaves top(x) as it is, higher values raise the ridge.
                for (var x = box.Left; x <= box.Right + 1.5f; x += 1.5f)
                    path.LineTo(x, top(x) - rough * (Noise.Cloud(x / 90, seed, 6, seed) * 2 - 1));
                path.LineTo(box.Right, box.Bottom);
                path.Close();
            });
            // The gradient spans the bounds of the finished shape, so the upper tone starts at the
            // highest peak and not at box.Top.
            canvas.Fill(hills, Ink.Down(hills.Bounds, above, below));
        }

        /// <summary>A slim dark tree, lit on the side of the moon.</summary>
        public void Cypress(float x, float foot, float height, SKColor color, SKColor edge, int lightSide, int seed)
        {
            const int steps = 40;
            var half = height * (.11f + .03f * Noise.At(seed, 3));
            // Gives the x of the outline at share t of the height. The sine swells the tree in its
            // lower half and the falling factor slims it upwards: without noise, flame is about
            // .55 at the foot, 1.0 at t = .44 and .11 at t = .975. Noise gets side * 9 as an
            // input, so left and right differ.
            float Side(int side, float t)
            {
                var flame = MathF.Pow(MathF.Sin(MathF.PI * (.1f + .9f * t)), .7f) * (1.25f - t * .55f);
                return x + side * half * flame * (.72f + .56f * Noise.At(t * 15, side * 9, seed));
            }
            var tree = Figures.Build(path =>
            {
                path.MoveTo(x, foot);
                // t stops at 39/40. At t = 1 the sine is at zero, where rounding can turn it
                // negative, and a fractional power of a negative number is NaN. The tip is
                // therefore a point of its own.
                for (var i = 0; i < steps; i++)
                    path.LineTo(Side(-1, i / (float)steps), foot - height * i / steps);
                path.LineTo(x, foot - height * 1.04f);
                for (var i = steps - 1; i >= 0; i--)
                    path.LineTo(Side(1, i / (float)steps), foot - height * i / steps);
                path.Close();
            });
            // lightSide is 1 or -1 and swaps the two ends, so the gradient runs from the dark side
            // to the lit one.
            var (dark, lit) = (tree.Bounds.MidX - lightSide * half, tree.Bounds.MidX + lightSide * half);
            canvas.Fill(tree, Ink.Between(new(dark, foot), new(lit, foot), (0, color.Darken(.3f)), (.6f, color),
                (1, color.Mix(edge, .34f))));
        }

        /// <summary>An old tree with a wide crown.</summary>
        public void Tree(float x, float foot, float height, SKColor bark, SKColor leaves, SKColor edge, int lightSide, int seed)
        {
            // Branch and the crown draw from this one sequence, so any change in how many numbers
            // the branches take also changes the leaves.
            var random = new Random(seed);
            var tips = new List<SKPoint>();
            canvas.Branch(random, tips, x, foot, -90, height * .34f, height * .075f, bark, edge, lightSide);
            // Three layers from back to front, each smaller, brighter, higher and nearer to the
            // light than the last. They use every second, third and fourth tip: 16 tips give 8, 6
            // and 4 tufts.
            foreach (var layer in new[] { 0, 1, 2 })
                foreach (var tip in tips.Where((_, index) => index % (2 + layer) == 0))
                {
                    var size = height * (.1f - layer * .024f) * (.7f + random.NextSingle() * .6f);
                    var right = (random.NextSingle() - .5f) * size + lightSide * layer * size * .2f;
                    var down = (random.NextSingle() - .5f) * size - layer * size * .25f;
                    canvas.Tuft(tip.X + right, tip.Y + down, size,
                        leaves.Darken(.34f - layer * .17f).Mix(edge, layer * .09f), random.Next());
                }
        }

        // Draws one piece of wood, then calls itself for two thinner ones from its end. -90
        // degrees points up. The ends of the last twigs are added to tips, which Tree reads only
        // after the whole recursion has returned.
        void Branch(Random random, List<SKPoint> tips, float x, float y, float degrees, float length, float width, SKColor bark,
            SKColor edge, int lightSide)
        {
            var angle = degrees * MathF.PI / 180;
            var (endX, endY) = (x + length * MathF.Cos(angle), y + length * MathF.Sin(angle));
            canvas.Line(x, y, endX, endY, width, bark);
            canvas.Line(x + lightSide * width * .36f, y, endX + lightSide * width * .3f, endY, width * .12f, edge.Fade(.4f));
            // Length and width both shrink at each fork, so this limit is reached and ends the
            // recursion. A tree of height 100 starts at width 7.5 and goes 4.8, 3.07, 1.97, 1.26:
            // it stops after four forks with 16 tips.
            if (width < 1.6f || length < 9)
            {
                tips.Add(new(endX, endY));
                return;
            }
            // The random part stays within 13 degrees either way, so one branch turns 14 to 40
            // degrees to one side and the other 12 to 38 to the opposite side; they never grow
            // into the same direction.
            foreach (var turn in new[] { -27f, 25f })
                canvas.Branch(random, tips, endX, endY, degrees + turn + (random.NextSingle() - .5f) * 26,
                    length * (.68f + random.NextSingle() * .16f), width * .64f, bark, edge, lightSide);
        }

        /// <summary>A clump of leaves with a ragged rim.</summary>
        public void Tuft(float x, float y, float size, SKColor color, int seed)
        {
            const int lumps = 11;
            // Gives a point on the rim, flattened to .8 in height. The remainder of step by lumps
            // makes step 11 read the same noise as step 0, so the outline closes without a jump.
            SKPoint Rim(float step, float share)
            {
                var angle = step * MathF.Tau / lumps;
                var reach = size * share * (.82f + .36f * Noise.At(step % lumps * 1.3f, 3, seed % 1000));
                return new(x + reach * MathF.Cos(angle), y + reach * .8f * MathF.Sin(angle));
            }
            var tuft = Figures.Build(path =>
            {
                path.MoveTo(Rim(0, .84f));
                // Each curve runs between two rim points at .84 and is pulled outwards by a
                // control point at 1.3 halfway between them, which makes one round lump.
                for (var lump = 0; lump < lumps; lump++)
                    path.QuadTo(Rim(lump + .5f, 1.3f), Rim(lump + 1, .84f));
                path.Close();
            });
            canvas.Fill(tuft, Ink.Down(tuft.Bounds, color.Lighten(.06f), color.Darken(.3f)));
        }

        /// <summary>A wrought-iron fence with spear points.</summary>
        public void Fence(float left, float right, float foot, float height, SKColor iron, SKColor edge)
        {
            foreach (var rail in new[] { .2f, .74f })
            {
                canvas.Line(left, foot - height * rail, right, foot - height * rail, height * .03f, iron);
                canvas.Line(left, foot - height * rail - height * .014f, right, foot - height * rail - height * .014f, height * .006f,
                    edge.Fade(.5f));
            }
            // The spacing comes from height, which must be above zero or x would not advance. With
            // height 100 and a width of 100, posts stand at 0, 16, 32 and so on up to 96; the
            // rings sit halfway to the next post.
            for (var x = left; x <= right; x += height * .16f)
            {
                canvas.Line(x, foot, x, foot - height * .92f, height * .022f, iron);
                canvas.Line(x + height * .007f, foot, x + height * .007f, foot - height * .9f, height * .005f, edge.Fade(.45f));
                canvas.Fill(Figures.Diamond(x, foot - height * .95f, height * .07f, height * .15f), iron);
                canvas.Stroke(Figures.Circle(x + height * .08f, foot - height * .82f, height * .045f), height * .015f, iron);
            }
        }

        /// <summary>A street lantern with a warm light, or one that has gone out.</summary>
        public void Lantern(float x, float foot, float height, SKColor iron, SKColor light, bool isLit = true)
        {
            // height measures to the middle of the glass. Roof and knob rise about 1.5 sizes above
            // it, so the whole lantern is about 1.2 times height.
            var (head, size) = (foot - height, height * .13f);
            // The glow comes first, so that post, glass and roof stand in front of it.
            if (isLit)
                canvas.Dot(x, head, size * 5.5f, Ink.Around(new(x, head), size * 5.5f, light.Fade(.75f), light.Fade(.2f), light.Fade(0)), 0,
                    SKBlendMode.Screen);
            canvas.Line(x, foot, x, head + size * .8f, size * .26f, iron);
            canvas.Line(x + size * .08f, foot, x + size * .08f, head + size * .8f, size * .04f, light.Fade(.5f));
            foreach (var ring in new[] { .12f, .5f, .82f })
                canvas.Fill(Figures.Box(SKRect.Create(x - size * .3f, foot - height * ring, size * .6f, size * .16f), size * .06f), iron);
            var glass = Figures.Polygon((x - size * .58f, head - size * .6f), (x + size * .58f, head - size * .6f),
                (x + size * .38f, head + size * .7f), (x - size * .38f, head + size * .7f));
            canvas.Fill(glass, isLit ? Ink.Around(new(x, head + size * .1f), size, SKColors.White, light.Lighten(.4f), light)
                : Ink.Down(glass.Bounds, light.Fade(.3f), iron));
            canvas.Stroke(glass, size * .14f, iron);
            canvas.Line(x, head - size * .6f, x, head + size * .7f, size * .08f, iron);
            canvas.Fill(Figures.Polygon((x - size * .8f, head - size * .55f), (x, head - size * 1.3f),
                (x + size * .8f, head - size * .55f)), iron);
            canvas.Dot(x, head - size * 1.38f, size * .14f, iron);
        }

        /// <summary>A dense hedge with roses; its top follows the given height.</summary>
        public void RoseHedge(SKRect box, Func<float, float> top, SKColor leaf, SKColor rose, float size, int seed)
        {
            var random = new Random(seed);
            // Three layers from dark to bright. Each starts half a size lower and is set more
            // thinly than the one before, so dark leaves stay visible at the rim and in the gaps.
            // size must be above zero, as it sets the steps.
            for (var layer = 0; layer < 3; layer++)
            {
                var tone = leaf.Darken(.62f - layer * .24f);
                // Starts and ends one size outside the box so that the sides do not thin out; top
                // is asked for heights out there too.
                for (var x = box.Left - size; x < box.Right + size; x += size * .34f)
                    for (var y = top(x) + layer * size * .5f; y < box.Bottom; y += size * (.5f + layer * .25f))
                        canvas.Leaf(x + (random.NextSingle() - .5f) * size, y + (random.NextSingle() - .5f) * size,
                            size * (.8f + random.NextSingle() * .6f), random.NextSingle() * 360,
                            tone.Mix(tone.Lighten(.12f), random.NextSingle()));
            }
            // Roses come after all leaves and begin .5 to 1.5 sizes below the top, which leaves a
            // green rim. They continue the leaves' random sequence, so a change in the leaves
            // moves the roses.
            for (var x = box.Left; x < box.Right; x += size * (1.2f + random.NextSingle() * 1.2f))
                for (var y = top(x) + size * (.5f + random.NextSingle()); y < box.Bottom; y += size * (2 + random.NextSingle() * 1.6f))
                    canvas.Rose(x + (random.NextSingle() - .5f) * size, y, size * (.52f + random.NextSingle() * .34f),
                        rose.Darken(random.NextSingle() * .25f), random.NextSingle() * 360, leaf);
        }

        // The outline reaches from -30 to 30, so the scale size / 60 makes size the span of the
        // wings.
        public void Bat(float x, float y, float size, float degrees, SKColor color) => canvas.At(x, y, size / 60, degrees, () =>
            canvas.Fill(Figures.Outline("M0 0C-3 -5 -2 -8 -3 -10L0 -7L3 -10C2 -8 3 -5 0 0ZM-2 -4C-10 -14 -22 -12 -30 -6" +
                "C-24 -7 -21 -4 -20 0C-16 -4 -12 -2 -11 2C-8 -2 -4 -1 0 3C4 -1 8 -2 11 2C12 -2 16 -4 20 0C21 -4 24 -7 30 -6" +
                "C22 -12 10 -14 2 -4Z"), color));
    }
}
