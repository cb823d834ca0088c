/*
 * Paints the furnishings of indoor pictures from filled and stroked paths, as extension methods on
 * the Skia canvas. Positions are canvas units with y growing downwards, and a foot is the level on
 * which a piece stands. Larger pieces call smaller ones: Column sets five Shafts, Drape ends with
 * a Tassel, and Candelabra puts a Candle on its stem and arms. No state is kept between calls, so
 * later paint simply covers earlier paint and the order of steps within a method matters.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>The parts of halls: columns, tall windows, marble floors, drapes, candles and shafts of light.</summary>
public static class Interior
{
    extension(SKCanvas canvas)
    {
        /// <summary>A bundle of shafts between a base and a carved head.</summary>
        public void Column(float x, float top, float foot, float width, SKColor stone, SKColor light, int lightSide)
        {
            // The dark body reaches .56 of the width to each side and the shafts only .52 (.4 +
            // .24 / 2), so a thin shadow stays beside them.
            canvas.Fill(SKRect.Create(x - width * .56f, top, width * 1.12f, foot - top), stone.Darken(.45f));
            // Outer shafts come first and the wide middle one last, because each overlaps its
            // outer neighbour.
            foreach (var (at, share) in new[] { (-.4f, .24f), (.4f, .24f), (-.2f, .3f), (.2f, .3f), (0f, .38f) })
                canvas.Shaft(x + at * width, top, foot, share * width, stone, light, lightSide);
            // Offset, height and breadth are shares of the width. The base begins .4 above the
            // foot and is .4 high, so it ends exactly on it. Head and foot pieces together need
            // .96 of the width (.46 + .5) in height before they collide.
            foreach (var (y, high, wide) in new[] { (top, .34f, 1.5f), (top + width * .36f, .1f, 1.24f), (foot - width * .5f, .1f, 1.2f),
                (foot - width * .4f, .4f, 1.42f) })
            {
                var slab = Figures.Box(SKRect.Create(x - width * wide / 2, y, width * wide, width * high), width * .05f);
                canvas.Shadow(slab, width * .06f, width * .05f, Palette.DeepNight.Fade(.6f));
                canvas.Fill(slab, lightSide > 0
                    ? Ink.Across(slab.Bounds, stone.Darken(.35f), stone, stone.Mix(light, .45f))
                    : Ink.Across(slab.Bounds, stone.Mix(light, .45f), stone, stone.Darken(.35f)));
                canvas.EdgeShade(slab, light.Fade(.6f), width * .012f, 0, width * .02f);
            }
        }

        void Shaft(float x, float top, float foot, float width, SKColor stone, SKColor light, int lightSide)
        {
            var box = SKRect.Create(x - width / 2, top, width, foot - top);
            var (dark, lit) = (stone.Darken(.55f), stone.Mix(light, .42f));
            // The brightest band lies at .86 and falls back to plain stone at the rim, which makes
            // the flat box look round. The other case is its mirror image (.14 = 1 - .86), and a
            // lightSide of 0 counts as left.
            canvas.Fill(box, lightSide > 0 ? Ink.Across(box, (0, dark), (.5f, stone), (.86f, lit), (1, stone))
                : Ink.Across(box, (0, stone), (.14f, lit), (.5f, stone), (1, dark)));
        }

        /// <summary>A marble floor that runs to the horizon; the carpet lies in its middle.</summary>
        public void MarbleFloor(SKRect box, float horizon, SKColor dark, SKColor pale, SKColor carpet)
        {
            // Dividing by depth gives the perspective. One step across is 150 wide at depth 1 and
            // 75 at depth 2, while y nears the horizon. Depth 1 falls below the box and 1.15
            // exactly on its bottom, so no front edge shows; depth must never be 0.
            SKPoint On(float across, float depth) => new(box.MidX + across * 150 / depth, horizon + (box.Bottom - horizon) * 1.15f / depth);
            SKPath Slab(float left, float right, float near, float far) => Figures.Build(path =>
                path.AddPoly([On(left, near), On(right, near), On(right, far), On(left, far)], true));

            canvas.Fill(box, dark);
            // Only the pale slabs are painted, as the dark ones are the ground already laid. The
            // last row ends at depth 6.12, and distance mixes pale towards dark, up to .85, so the
            // pattern fades before the horizon.
            for (var row = 0; row < 16; row++)
                for (var column = -9; column < 9; column++)
                    if ((row + column) % 2 == 0)
                        canvas.Fill(Slab(column, column + 1, 1 + row * .32f, 1.32f + row * .32f),
                            pale.Mix(dark, Math.Min(.85f, row * .07f + .12f * Noise.At(row * 3.3f, column * 2.7f))));
            var runner = Slab(-1.35f, 1.35f, 1, 7);
            canvas.Fill(runner, Ink.Down(runner.Bounds, carpet.Darken(.5f), carpet, carpet.Darken(.15f)));
            // Both gold lines lie inside the carpet's half width of 1.35, so they must be painted
            // after it.
            foreach (var (inner, outer) in new[] { (1.12f, 1.2f), (1.24f, 1.27f) })
                foreach (var side in new[] { -1, 1 })
                    canvas.Fill(Slab(side * inner, side * outer, 1, 7), Ink.Down(runner.Bounds, Palette.Gold.Darken(.5f), Palette.Gold));
        }

        /// <summary>A heavy curtain, gathered to one side.</summary>
        public void Drape(SKRect box, bool left, SKColor cloth)
        {
            var edge = left ? box.Left : box.Right;
            var inward = left ? 1 : -1;
            // Share of the box width that the cloth covers at height t: 1 at the top, .38 at the
            // tie (t = .56), then about .58 at the foot. Both branches give .38 at the tie, so the
            // edge has no jump there.
            float Reach(float t) => box.Width * (t < .56f ? 1 - .62f * MathF.Pow(t / .56f, 1.7f) : .38f
                + .2f * MathF.Sin((t - .56f) / .44f * MathF.PI * .55f));
            const int folds = 9, steps = 44;
            // Folds run from the free edge back to the wall. Each is 1.25 folds wide, so the next
            // one covers its inner quarter and no gap opens; the outermost would reach 1.03 and is
            // cut to 1.
            for (var fold = folds - 1; fold >= 0; fold--)
            {
                var (from, to) = (fold / (float)folds, (fold + 1.25f) / folds);
                var strip = Figures.Build(path =>
                {
                    for (var i = 0; i <= steps; i++)
                    {
                        var t = i / (float)steps;
                        var point = new SKPoint(edge + inward * Reach(t) * Math.Min(1, to), box.Top + box.Height * t);
                        if (i == 0) path.MoveTo(point); else path.LineTo(point);
                    }
                    // The way back runs upwards along the inner edge, so the outline closes
                    // without crossing itself.
                    for (var i = steps; i >= 0; i--)
                    {
                        var t = i / (float)steps;
                        path.LineTo(edge + inward * Reach(t) * from, box.Top + box.Height * t);
                    }
                    path.Close();
                });
                var tone = cloth.Darken(.12f + .2f * Noise.At(fold * 1.7f, left ? 2 : 8));
                canvas.Fill(strip, Ink.Between(new(edge + inward * box.Width * from * .7f, 0), new(edge + inward * box.Width * to * .9f, 0),
                    (0, tone.Darken(.62f)), (.55f, tone), (.8f, tone.Lighten(.16f)), (1, tone.Darken(.3f))));
            }
            // The tie sits at the same .56 where Reach is narrowest; change both together. Its .4
            // is slightly more than the cloth's .38, so the band wraps right round it.
            var (tieY, tieReach) = (box.Top + box.Height * .56f, box.Width * .4f);
            var band = Shape.Stroke(new Trace([(edge - inward * 6, tieY - 26), (edge + inward * tieReach * .5f, tieY - 2),
                (edge + inward * tieReach, tieY - 10)], 2), 13, Profile.Even);
            canvas.Fill(band, Palette.DeepNight.Fade(.6f), 3);
            canvas.Fill(band, Ink.Gilt(band.Bounds));
            canvas.Stroke(band, 1.1f, Palette.DeepNight.Fade(.7f));
            canvas.Tassel(edge + inward * tieReach * .78f, tieY, 40);
        }

        void Tassel(float x, float top, float length)
        {
            var fringe = Figures.Polygon((x - length * .1f, top + length * .3f), (x + length * .1f, top + length * .3f),
                (x + length * .2f, top + length), (x - length * .2f, top + length));
            canvas.Line(x, top, x, top + length * .3f, 1.8f, Palette.Gold);
            canvas.Fill(fringe, Ink.Gilt(fringe.Bounds));
            for (var i = -3; i <= 3; i++)
                canvas.Line(x + i * length * .03f, top + length * .36f, x + i * length * .058f, top + length, .7f,
                    Palette.Bronze.Fade(.8f));
            // The gold box is fixed at 10 by 10 and suits the length of 40 that Drape passes,
            // where the knot has its centre at 10.4 and a radius of 5.2.
            canvas.Dot(x, top + length * .26f, length * .13f, Ink.Gold(SKRect.Create(x - 5, top + 5, 10, 10)));
        }

        /// <summary>A stand with burning candles.</summary>
        public void Candelabra(float x, float foot, float height, SKColor light)
        {
            var metal = SKRect.Create(x - height * .2f, foot - height, height * .4f, height);
            var arms = Figures.Build(path =>
            {
                path.MoveTo(x, foot); path.LineTo(x, foot - height * .82f);
                foreach (var reach in new[] { .17f, .31f })
                    foreach (var side in new[] { -1, 1 })
                    {
                        // Arms leave the stem at .86 - reach * .9 and end at .9 - reach * .5 of
                        // the height, so a reach of .17 ends at .815 and .31 at .745.
                        path.MoveTo(x, foot - height * (.86f - reach * .9f));
                        path.CubicTo(x + side * height * reach * .5f, foot - height * (.78f - reach * .9f), x + side * height * reach,
                            foot - height * (.8f - reach * .8f), x + side * height * reach, foot - height * (.9f - reach * .5f));
                    }
            });
            // The wider dark stroke goes first and is left showing as an outline on both sides of
            // the metal.
            canvas.Stroke(arms, height * .035f, Palette.DeepNight);
            canvas.Stroke(arms, height * .022f, Ink.Metal(metal, Palette.Gold.Darken(.12f)));
            canvas.Fill(Figures.Polygon((x - height * .12f, foot), (x - height * .02f, foot - height * .07f),
                (x + height * .02f, foot - height * .07f), (x + height * .12f, foot)), Ink.Gilt(metal));
            // These tops must match the ends of the stem and arms above, or the candles float or
            // sink.
            foreach (var (reach, top) in new[] { (0f, .82f), (-.17f, .815f), (.17f, .815f), (-.31f, .745f), (.31f, .745f) })
                canvas.Candle(x + height * reach, foot - height * top, height * .1f, light);
        }

        public void Candle(float x, float foot, float height, SKColor light)
        {
            var wax = SKRect.Create(x - height * .13f, foot - height, height * .26f, height);
            canvas.Fill(wax, Ink.Down(wax, SKColor.Parse("#FFF2D0"), SKColor.Parse("#C8A078")));
            canvas.Fill(SKRect.Create(x - height * .25f, foot - height * .08f, height * .5f, height * .1f), Ink.Gilt(wax));
            var flame = foot - height * 1.35f;
            // Screen only brightens, so the halo also lights the wax and whatever was painted
            // behind it.
            canvas.Dot(x, flame, height * 3.4f, Ink.Around(new(x, flame), height * 3.4f, light.Fade(.6f), light.Fade(.14f), light.Fade(0)),
                0, SKBlendMode.Screen);
            // The outline is 50 units tall, from -34 to 16, so at height / 75 the flame is two
            // thirds as tall as the candle.
            var drop = Figures.Outline("M0 -34C5 -18 12 -8 12 4A12 12 0 0 1 -12 4C-12 -8 -5 -18 0 -34Z").Moved(x, flame, height / 75);
            canvas.Fill(drop, light, height * .05f);
            // Scaling by .6 also pulls the centre to .6 of its position; adding .4 of x and flame
            // brings it back, and height * .04 sets the white core a little lower.
            canvas.Fill(drop.Moved(x * .4f, flame * .4f + height * .04f, .6f), SKColors.White);
        }

        /// <summary>A shaft of light between two edges.</summary>
        public void Beam(SKPoint topLeft, SKPoint topRight, SKPoint footRight, SKPoint footLeft, SKColor light, float blur) =>
            canvas.Fill(Figures.Build(path => path.AddPoly([topLeft, topRight, footRight, footLeft], true)),
                Ink.Between(topLeft, footLeft, (0, light), (.6f, light.Fade(.55f)), (1, light.Fade(0))), blur, SKBlendMode.Screen);
    }
}
