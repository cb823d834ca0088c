/*
 * Paints the ground of one block, from the top of the road down to Block, which serves as both its
 * width and its lower limit. Marble, Cobbles and Plates take bands from Rows that deepen towards
 * the viewer, and Far mixes in the course's haze, from .36 at the top of the road to nothing 260
 * units lower. Lava only picks colours for Plates. Blocks are laid side by side, so counts, waves
 * and noise inputs are chosen to make the left and right edges agree; check that join after any
 * change.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>What the runners run on. Each is drawn for one block, and may reach over its edges into the next.</summary>
static class Floors
{
    const float Block = Course.Block, Top = Course.RoadTop;

    /// <summary>The lines between the lanes.</summary>
    public static IEnumerable<float> Between => Course.Lanes.Zip(Course.Lanes.Skip(1), static (upper, lower) => (upper + lower) / 2);

    /// <summary>A chequer of polished marble, with a crimson runner along the two middle lanes.</summary>
    public static void Marble(SKCanvas canvas, Course course)
    {
        // Eight columns are an even number, so the chequer goes on unbroken in the next block.
        foreach (var (row, y, height) in Rows(22, 1.2f))
            for (var column = 0; column < 8; column++)
            {
                // Each row starts where the slanted joints of the row above ended: after a first
                // row of 22, both give a shift of 7.7. The shift opens a gap at the right end,
                // which the next block fills by reaching over its left edge.
                var (x, lean) = (column * 128 - (y - Top) * .35f, height * .35f);
                var tile = Figures.Polygon((x, y), (x + 128, y), (x + 128 - lean, y + height), (x - lean, y + height));
                var color = Far(course, (row + column) % 2 == 0 ? SKColor.Parse("#8C7CB0") : SKColor.Parse("#3A2A5C"), y);
                canvas.Fill(tile, Ink.Across(tile.Bounds, color.Lighten(.1f), color.Darken(.12f)));
                canvas.Stroke(tile, 1.2f, course.Seam.Fade(.6f));
            }
        // Covers the tiles already drawn, and everything gold below is measured from this
        // rectangle, so it can be moved as one.
        var carpet = new SKRect(0, 461, Block, 666);
        canvas.Fill(new SKRect(0, carpet.Bottom, Block, carpet.Bottom + 7), Palette.DeepNight.Fade(.45f));
        canvas.Fill(carpet, Ink.Down(carpet, SKColor.Parse("#7A1834"), SKColor.Parse("#560E28")));
        foreach (var y in new[] { carpet.Top + 5, carpet.Top + 17, carpet.Bottom - 22, carpet.Bottom - 7 })
            canvas.Fill(SKRect.Create(0, y, Block, 2.2f), Palette.Gold.Fade(.7f));
        // Starting half a step in keeps the spacing at 32 across the edge of the block.
        for (var x = 16; x < Block; x += 32)
            foreach (var y in new[] { carpet.Top + 12, carpet.Bottom - 13 })
                canvas.Fill(Figures.Diamond(x, y, 9, 4), Palette.Gold.Fade(.6f));
        // The bar at x + 100 is 56 long and so centred at x + 128, halfway to the next medallion;
        // the last one crosses into the next block.
        for (var x = 128; x < Block; x += 256)
        {
            canvas.Stroke(Figures.Diamond(x, carpet.MidY, 96, 34), 2.4f, Palette.Gold.Fade(.4f));
            canvas.Fill(Figures.Glint(x, carpet.MidY, 44, 17), Palette.Gold.Fade(.4f));
            canvas.Fill(SKRect.Create(x + 100, carpet.MidY - 1, 56, 2), Palette.Gold.Fade(.3f));
        }
    }

    /// <summary>Four trodden paths in the moss, with grass, leaves and glowing mushrooms between them.</summary>
    public static void Moss(SKCanvas canvas, Course course)
    {
        // The fixed seed gives the same moss on each call. Pebbles, grass and mushrooms draw from
        // one sequence, so adding or moving a draw changes everything after it.
        var (random, field) = (new Random(3), new SKRect(0, Top, Block, Block));
        canvas.Fill(field, Ink.Down(field, SKColor.Parse("#4A8468"), SKColor.Parse("#245038"), SKColor.Parse("#12301F")));
        foreach (var lane in Course.Lanes)
        {
            // Nearer lanes get broader paths: a lane 200 below the top has a half width of 29.
            var half = 20 + (lane - Top) * .045f;
            // The lower edge is reversed so that the outline runs round the path instead of
            // crossing itself. The different seeds keep the two edges from being parallel.
            var path = Figures.Polygon([.. Edge(lane - half, lane), .. Edge(lane + half, lane + 7).Reverse()]);
            var earth = Far(course, SKColor.Parse("#6A5A40"), lane);
            canvas.Fill(path, Ink.Down(path.Bounds, earth.Darken(.3f), earth, earth.Darken(.1f)));
            for (var pebble = 0; pebble < 46; pebble++)
            {
                // A stone is less than 14 wide, since its size stays below 7, so a reach of 14
                // keeps it within the block. The vertical scatter is at most .7 of the half width.
                var (x, y, size) =
                    (Inside(14), lane + (random.NextSingle() - .5f) * half * 1.4f, 2 + random.NextSingle() * 5);
                var stone = SKRect.Create(x, y, size * 2, size);
                canvas.Fill(Figures.Oval(stone), Ink.Down(stone, earth.Lighten(.3f), earth.Darken(.35f)));
            }
        }
        // Goes from far to near, so nearer tufts cover the ones behind.
        for (var y = Top + 8; y < 900; y += 3)
        {
            // Keeps the paths bare. The band is centred 8 below the lane because blades grow
            // upwards from y; for a lane 200 below the top it runs from lane - 22 to lane + 38.
            if (Course.Lanes.Any(lane => MathF.Abs(y - lane - 8) < 22 + (lane - Top) * .04f)) continue;
            var size = 9 + (y - Top) * .035f;
            for (var tuft = 0; tuft < 7; tuft++)
            {
                // The reach allows for the outermost blade: 4 of offset, and .8 of the size
                // leaning 48 degrees, which is about .6 sideways.
                var (x, green) = (Inside(size * .6f + 4), Far(course, SKColor.Parse("#2E7048").Lighten(random.NextSingle() * .2f), y));
                for (var blade = -2; blade <= 2; blade++)
                    canvas.Leaf(x + blade * 2, y, size * (1.2f - Math.Abs(blade) * .2f), -90 + blade * 24, green);
            }
            // One row in six gets a mushroom on average. Its glow has a radius of 3.4 * .55, or
            // 1.87 times the tuft size, which a reach of twice the size contains.
            if (random.Next(6) == 0) Mushroom(canvas, Inside(size * 2), y, size * .55f);
        }

        // The moss of the next block would cut off what reaches over the edge.
        float Inside(float reach) => reach + random.NextSingle() * (Block - 2 * reach);

        // The 129 points include both ends, and the waves complete 3 and 11 whole turns, so the
        // path leaves the block at the height where it enters.
        static IEnumerable<(float, float)> Edge(float y, float seed) => Enumerable.Range(0, 129).Select(step => step / 128f)
            .Select(at => (at * Block, y + 5 * MathF.Sin(at * MathF.Tau * 3 + seed) + 2.5f * MathF.Sin(at * MathF.Tau * 11 + seed * 2)));
    }

    /// <summary>Round cobbles after rain, in which the lamps are mirrored, and the rails of a tram.</summary>
    public static void Cobbles(SKCanvas canvas, Course course)
    {
        foreach (var (row, y, height) in Rows(8, 1.036f))
        {
            // Rounded to a whole number so that the stones, widened or narrowed a little, fill the
            // block exactly and the pattern can repeat.
            var count = (int)MathF.Round(Block / (height * 2.3f));
            for (var stone = 0; stone < count; stone++)
            {
                var tone = Noise.At(stone * 3.7f, row * 5.3f, 7);
                // No row has a joint on the edge of the block.
                var box = SKRect.Create((stone + .25f + row % 2 * .5f) * Block / count, y + tone * 2, Block / count - 2, height - 1.5f);
                var color = Far(course, SKColor.Parse("#38446E").Mix(SKColor.Parse("#6A7498"), tone), y);
                canvas.Fill(Figures.Box(box, height * .42f), Ink.Down(box, (0, color.Lighten(.22f)), (.3f, color), (1, color.Darken(.3f))));
            }
        }
        foreach (var y in Between)
        {
            var rail = SKRect.Create(0, y - 4, Block, 9);
            canvas.Fill(rail, Ink.Down(rail, (0, SKColor.Parse("#C8D0EC")), (.35f, SKColor.Parse("#5A6084")), (1, Palette.DeepNight)));
            for (var x = 20; x < Block; x += 64) canvas.Dot(x, y + 1, 2, SKColor.Parse("#E0E4F8"));
        }
        // Uses the same Rows values as the stones, so each reflection lies on a row of cobbles.
        // TakeWhile may stop at 700 because y only grows, and there the fade reaches zero. Only
        // Lamps are read: a course that lists DeadLamps gets no light from them here.
        foreach (var x in course.Lamps)
            foreach (var (row, y, height) in Rows(8, 1.036f).TakeWhile(row => row.Y < 700))
            {
                var reach = 8 + Noise.At(x, row * 3.1f, 2) * 30;
                canvas.Fill(Figures.Oval(SKRect.Create(x - reach, y + 2, reach * 2, height * .3f)), SKColor.Parse("#FFC070")
                    .Fade((700 - y) / 620));
            }
    }

    /// <summary>Plates of black rock that float on fire.</summary>
    public static void Lava(SKCanvas canvas, Course course) =>
        Plates(canvas, course, SKColor.Parse("#2A1A24"), ["#A82412", "#FF9A30"], SKColor.Parse("#B02A14"));

    /// <param name="fire">The two colours that glow by turns between the plates.</param>
    /// <param name="heat">How the plates glow at their lower edge.</param>
    public static void Plates(SKCanvas canvas, Course course, SKColor stone, string[] fire, SKColor heat)
    {
        const int across = 10;
        var field = new SKRect(0, Top, Block, Block);
        // Seven stops begin and end with fire[0], so the glow matches at the block's edges. The
        // array needs two colours; further ones are ignored.
        canvas.Fill(field, Ink.Across(field, [.. Enumerable.Range(0, 7).Select(i => SKColor.Parse(fire[i % 2]))]));
        // The extra line below Block closes the last row of plates beyond the visible ground.
        var lines = Rows(20, 1.13f).Select(row => row.Y).Append(Block + 60).ToArray();
        for (var row = 0; row < lines.Length - 1; row++)
            for (var place = -2; place <= across; place++)
            {
                // Places -2 and 8 share column 8, so a plate cut by one edge returns with the same
                // shape and tone at the other. Odd rows move on by one step, half a plate.
                var (column, first) = ((place + across) % across, place * 2 + row % 2);
                (float X, float Y)[] corners =
                    [Corner(first, row), Corner(first + 1, row), Corner(first + 2, row), Corner(first + 2, row + 1),
                        Corner(first + 1, row + 1), Corner(first, row + 1)];
                var (x, y) = (corners.Average(corner => corner.X), corners.Average(corner => corner.Y));
                var tone = Noise.At(column * 7.3f, row * 3.9f, 5);
                // Pulls the corners towards the centre to open the cracks. Tone 0 makes the plate
                // slightly larger, tone 1 shrinks it to .95 across and .9 down; the same tone
                // heats its lower edge, so wider cracks glow more.
                var plate = Figures.Polygon([.. corners.Select(corner =>
                    (x + (corner.X - x) * (1.01f - tone * .06f), y + (corner.Y - y) * (1.02f - tone * .12f)))]);
                var rock = Far(course, stone.Lighten(Noise.At(column * 2.1f, row * 8.7f, 9) * .12f), y);
                canvas.Fill(plate,
                    Ink.Down(plate.Bounds, (0, rock.Lighten(.1f)), (.7f, rock), (1, rock.Mix(heat, tone * .7f))));
            }

        (float X, float Y) Corner(int step, int row)
        {
            // Steps run from -4 to 23. Adding 20 first keeps the remainder from going negative,
            // and the wrapped step feeds only the noise and zigzag, while the real one sets x.
            var (same, size) = ((step + across * 2) % (across * 2), 8 + row * 2.4f);
            var zigzag = (same + row) % 2 == 0 ? .3f : -.3f;
            // Row 0 is not displaced, so the top of the road stays straight. Neighbouring plates
            // ask for the same corners and therefore fit together before they are shrunk.
            return (step * Block / across / 2 + (Noise.At(same * 4.1f, row * 6.7f, 1) - .5f) * 56,
                lines[row] + (row == 0 ? 0 : (zigzag + Noise.At(same * 5.9f, row * 2.3f, 2) - .5f) * size));
        }
    }

    /// <summary>Bands that grow towards the viewer.</summary>
    public static IEnumerable<(int Row, float Y, float Height)> Rows(float height, float growth)
    {
        // y advances by the old height before it grows: 22 and 1.2 give offsets 0, 22 and 48.4.
        // The height must be positive and the growth at least 1, or y may never reach Block. The
        // last band can end below it.
        for (var (row, y) = (0, Top); y < Block; row++, y += height, height *= growth) yield return (row, y, height);
    }

    /// <summary>A colour as it is seen through the air.</summary>
    public static SKColor Far(Course course, SKColor color, float y) => color.Mix(course.Haze, .36f * (1 - Math.Min(1, (y - Top) / 260)));

    /// <summary>
    /// Stands on y. The cap reaches down to .75 of the size above the foot and so hides the top of
    /// the stalk, which is why it is drawn last.
    /// </summary>
    static void Mushroom(SKCanvas canvas, float x, float y, float size)
    {
        var glow = SKColor.Parse("#8AF4E8");
        canvas.Dot(x, y - size, size * 3.4f, Ink.Around(new(x, y - size), size * 3.4f, glow.Fade(.35f), glow.Fade(0)));
        canvas.Fill(SKRect.Create(x - size * .18f, y - size, size * .36f, size), SKColor.Parse("#D8F0E0"));
        var cap = SKRect.Create(x - size * .8f, y - size * 1.6f, size * 1.6f, size * .85f);
        canvas.Fill(Figures.Oval(cap), Ink.Down(cap, SKColors.White, glow, glow.Darken(.4f)));
    }
}
