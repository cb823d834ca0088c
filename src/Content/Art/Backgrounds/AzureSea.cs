/*
 * Paints a harbour as the scenery of a race and offers it as one Course, which keeps the painters
 * as delegates and calls them when it is drawn itself. Skyline, Roadside and Passing are the far,
 * middle and near layers, and Planks fills the road between. Course draws each of them again one
 * block to the left and to the right, so what crosses an edge has to meet its own copy there. The
 * widths of the waves and the spacing of piles and boards follow from that.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>A jetty between the waves, with ships at anchor.</summary>
static class AzureSea
{
    const float Road = Course.RoadTop;

    static readonly SKColor
        Water = SKColor.Parse("#1E6E9E"), Foam = SKColor.Parse("#E4FAFF"), Wood = SKColor.Parse("#5A4A5A"), Sail = SKColor.Parse("#D8E0F4"),
        Lamp = SKColor.Parse("#FFC070");

    public static readonly Course Course =
        new("sea", new("#04142E", "#0E3A66", "#2E7EA8", "#A8E4E8", "#123A5A", "#E4FAFF", new(700, 140), 58)
        {
            HorizonAt = 300,
            Clouds = .56f,
            Seed = 106
        },
        SKColor.Parse("#4E9CC0"), Planks, SKColor.Parse("#14202E"), SKColor.Parse("#4A5666"), Skyline, Roadside, Passing)
        {
            // Both stand on piles of the roadside, at 42 + 128 and 42 + 5 * 128. They are half a
            // block apart, so the distance stays even from block to block.
            Lamps = [170, 682],
            Vista = 500
        };

    static void Skyline(SKCanvas canvas)
    {
        // The hulls stay inside the block: the last reaches 890 + 104 * .9 = 984. The ships come
        // before the waves, whose first row then hides the bottoms of the hulls.
        foreach (var (x, size) in new[] { (150f, 1f), (470, .7f), (890, .9f) }) Ship(canvas, x, 282, size);
        for (var wave = 0; wave < 3; wave++)
            Waves(canvas, 278 + wave * 26, 9 + wave * 4, 32 + wave * 16, Water.Lighten(.25f - wave * .1f), wave);
    }

    static void Ship(SKCanvas canvas, float x, float water, float size) => canvas.At(x, water, size, 0, () =>
    {
        // Coordinates are the ship's own, with 0, 0 amidships on the water and negative values
        // upwards.
        foreach (var (mast, height) in new[] { (-46f, 150f), (4, 190), (50, 140) })
        {
            canvas.Line(mast, 0, mast, -height, 3.4f, Wood.Darken(.4f));
            for (var sail = 0; sail < 3; sail++)
            {
                // Sails start a quarter of the mast's height apart and are .22 of it high, which
                // leaves a narrow gap. On the mast of 190 the first runs from -178 to -136.2, and
                // the next starts at -130.5.
                var (top, half) = (-height + 12 + sail * height * .25f, 16f + sail * 5);
                var (belly, foot) = (top + height * .11f, top + height * .22f);
                // The right edge bulges to 1.25 of the half width while the left one draws in to
                // .7, so the wind seems to come from the left.
                var cloth = Shape.Closed((mast - half * .8f, top, Bend.Sharp), (mast + half * .8f, top, Bend.Sharp),
                    (mast + half * 1.25f, belly), (mast + half, foot, Bend.Sharp), (mast - half, foot, Bend.Sharp),
                    (mast - half * .7f, belly));
                canvas.Fill(cloth, Ink.Across(cloth.Bounds, Sail.Darken(.5f), Sail.Darken(.15f), Sail));
            }
            canvas.Fill(Figures.Polygon((mast, -height), (mast + 22, -height + 5), (mast, -height + 10)), Palette.Crimson);
        }
        var hull = Shape.Closed((-92, -30, Bend.Sharp), (-60, -18), (60, -18), (104, -40, Bend.Sharp), (80, 14, Bend.Sharp),
            (-74, 14, Bend.Sharp));
        canvas.Fill(hull, Ink.Down(hull.Bounds, Wood, Wood.Darken(.6f)));
        canvas.Stroke(hull, 2, Ink.Gilt(hull.Bounds));
        for (var port = -60; port <= 60; port += 24) canvas.Dot(port, -4, 3, Lamp);
    });

    /// <summary>Crests that curl to the left. Their width divides the block.</summary>
    static void Waves(SKCanvas canvas, float y, float height, float width, SKColor color, int shift)
    {
        // A whole number of crests has to fit, or the copies would not join. A width of 48 becomes
        // 1024 / 21 = 48.76.
        width = Course.Block / MathF.Round(Course.Block / width);
        var sea = Figures.Build(path =>
        {
            // The shift sets the rows out of step by .37 of a crest. Up to a shift of 5 the row
            // still starts left of the block; 6 would leave a gap at the edge.
            var left = (shift * .37f - 2) * width;
            path.MoveTo(left, y + 360);
            path.LineTo(left, y);
            for (var x = left; x < Course.Block + width; x += width)
            {
                // Each crest starts and ends at y, so that neighbours join, and has its tip at .52
                // of the width.
                path.CubicTo(x + width * .3f, y, x + width * .5f, y - height * .4f, x + width * .52f, y - height);
                path.CubicTo(x + width * .7f, y - height * .8f, x + width * .8f, y, x + width, y);
            }
            path.LineTo(Course.Block + width, y + 360);
            path.Close();
        });
        canvas.Fill(sea, Ink.Down(new(0, y - height, 1, y + 60), color.Lighten(.15f), color.Darken(.35f)));
        canvas.Stroke(sea, height * .14f, Ink.Down(new(0, y - height, 1, y), Foam, Foam.Fade(.15f)));
    }

    static void Roadside(SKCanvas canvas)
    {
        // The water goes down 360 below each row, far past the top of the road, but Course.Ground
        // paves after the roadside and covers that.
        for (var wave = 0; wave < 4; wave++)
            Waves(canvas, Road - 60 + wave * 18, 10 + wave * 3, 64 + wave * 22, Water.Darken(wave * .12f), wave);
        // The first pile stands before the block, but its rope reaches into it.
        for (var x = 42f - 128; x < Course.Block; x += 128)
        {
            // Eight steps of 128 fill the block: the rope from the pile at 938 ends at 1066, where
            // the next block has its pile at 42. Each pile is drawn after its rope and hides the
            // knot.
            var pile = new SKRect(x - 11, Road - 62, x + 11, Road + 4);
            canvas.Stroke(Shape.Open((x, Road - 48), (x + 64, Road - 26), (x + 128, Road - 48)), 5, SKColor.Parse("#B8A078"));
            canvas.Fill(Figures.Box(pile, 4), Ink.Across(pile, Wood.Darken(.4f), Wood.Lighten(.2f), Wood.Darken(.5f)));
            canvas.Fill(Figures.Box(SKRect.Create(x - 13, Road - 54, 26, 9), 3), SKColor.Parse("#B8A078"));
        }
        canvas.Sparks(new(0, 200, Course.Block, Road), 60, Foam, 5);
    }

    /// <summary>Wet boards along the way; through the gaps between the lanes the water shines.</summary>
    static void Planks(SKCanvas canvas, Course course)
    {
        foreach (var (row, y, height) in Floors.Rows(17, 1.07f))
            for (var board = 0; board < 4; board++)
            {
                // The remainder staggers the joints: row 1 starts at 97, row 3 at 291 - 256 = 35.
                // What is then open on the left is filled by the copy of the block before. Boards
                // are 3 shorter than their step, and the seam colour laid by Course.Pave shows
                // between them.
                var plank = SKRect.Create(board * 256 + row * 97 % 256, y + 1, 253, height - 2);
                // Board and row alone decide the tone, so a plank cut by the edge has the same
                // colour in both copies.
                var tone = Noise.At(board * 5.3f, row * 3.1f, 4);
                var color = Floors.Far(course, SKColor.Parse("#4A5870").Mix(SKColor.Parse("#6A6A80"), tone), y);
                canvas.Fill(Figures.Box(plank, 2), Ink.Down(plank, (0, color.Lighten(.2f)), (.2f, color), (1, color.Darken(.22f))));
                canvas.Line(plank.Left + 30, plank.MidY, plank.Right - 60, plank.MidY + 1, 1, color.Darken(.4f).Fade(.6f));
                foreach (var nail in new[] { plank.Left + 8, plank.Right - 8 }) canvas.Dot(nail, plank.MidY, 1.7f, course.Seam);
            }
        foreach (var y in Floors.Between)
        {
            var gap = SKRect.Create(0, y - 6, Course.Block, 12);
            canvas.Fill(gap, Ink.Down(gap, course.Seam, Water, Water.Lighten(.3f)));
            for (var x = 10f; x < Course.Block - 60; x += 70)
                canvas.Line(x, y + 2, x + 20 + Noise.At(x, y, 3) * 30, y + 2, 2, Foam.Fade(.8f));
        }
    }

    static void Passing(SKCanvas canvas)
    {
        for (var wave = 0; wave < 3; wave++)
            for (var crest = 0; crest < 4; crest++)
            {
                // The crests take up only 90 to 722 of the block, so they pass in groups with a
                // free view between. Course.Front lifts them by 170 before it darkens the bottom.
                var (x, y) = (90 + crest * 130 + wave * 46, 1000 + wave * 18);
                var curl = Shape.Closed((x, 1060, Bend.Sharp), (x + 20, y), (x + 70, y - 46), (x + 112, y - 30),
                    (x + 84, y - 22), (x + 96, y + 10), (x + 150, 1060, Bend.Sharp));
                canvas.Fill(curl, Ink.Down(curl.Bounds, Water.Darken(.1f), Water.Darken(.65f)));
                canvas.Stroke(curl, 3, Foam.Fade(.7f));
            }
    }
}
