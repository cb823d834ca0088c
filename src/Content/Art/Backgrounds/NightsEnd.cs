/*
 * Defines a race course through a ruined hall under the moon and supplies the methods that paint
 * it. The Course object holds the colours and sky settings and takes Floor, Skyline, Roadside and
 * Passing as callbacks for its parts. Roadside takes its pillar positions from Arcade and hangs a
 * Banner or sets a candelabrum at each. The spires, the broken stair and the glow on the floor all
 * use x = 512, the same as the point given to the sky, so these have to move together.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>The hall at the top of the last stair, open to the moon from which the night began.</summary>
static class NightsEnd
{
    const float Road = Course.RoadTop;

    static readonly SKColor
        Stone = SKColor.Parse("#3A1430"), Light = SKColor.Parse("#FF9C86"), Cloth = SKColor.Parse("#B0142E"),
        Flame = SKColor.Parse("#FFB45E");

    public static readonly Course Course =
        new("night", new("#0C0214", "#340722", "#8E1232", "#FF8460", "#22041A", "#FFB49A", new(512, 212), 142)
        {
            HorizonAt = 420,
            Clouds = .4f,
            Seed = 52
        },
        SKColor.Parse("#A62440"), Floor, SKColor.Parse("#16040F"), SKColor.Parse("#8A6230"), Skyline, Roadside, Passing)
        { Races = 2 };

    /// <summary>Black spires, and the pieces of a stair that once reached the moon.</summary>
    static void Skyline(SKCanvas canvas)
    {
        var spires = new Gothic(canvas, new("#2A0A22", "#A62440", "#FFA890", "#FF6A4A", .5f), 512, 7);
        // Roofs are 2.8 times as high as the tower is wide. The list leaves x from 198 to 836
        // empty, which keeps the view to the stair open.
        foreach (var (x, width, height) in new[] { (40f, 26f, 150f), (92, 34, 230), (140, 22, 170), (198, 26, 120), (836, 26, 130),
            (884, 24, 190), (934, 36, 250), (984, 26, 170) })
            spires.Tower(x, 440, width, height, width * 2.8f);
        // Fifteen treads climb from y = 424 to 214 while their half width shrinks from 120 to 22,
        // so the stair ends just below the sky's point at 212 and seems to recede.
        for (var step = 0; step < 15; step++)
        {
            var (y, half) = (424 - step * 15f, 120 - step * 7f);
            // Treads are 11 to 13 high but 15 apart, so sky shows between them, and the uneven
            // lower corners make them look broken.
            var tread = Figures.Polygon((512 - half, y), (512 + half, y), (512 + half * .9f, y + 11), (512 - half * .86f, y + 13));
            canvas.Fill(tread, Ink.Down(tread.Bounds, (0, Light.Lighten(.3f)), (.25f, SKColor.Parse("#8A2038")), (1, Stone.Darken(.4f))));
        }
    }

    static void Roadside(SKCanvas canvas)
    {
        // The arcade is laid down first, as the railing, banners and candles all stand in front of
        // it.
        Arcade.Paint(canvas, 84, Stone, Light);
        // Each post is 14 wide with 9 free on both sides, which makes up the step of 32 and keeps
        // the spacing even.
        for (var x = 0f; x < Course.Block; x += 32)
            canvas.Fill(Figures.Lancet(new(x + 9, Road - 40, x + 23, Road)),
                Ink.Across(new(x + 9, 0, x + 23, 1), Stone.Darken(.3f), Stone.Mix(Light, .35f)));
        // The rail reaches down to Road - 37 and the posts up to Road - 40, so it must be painted
        // after them to cover their tips.
        var rail = new SKRect(0, Road - 48, Course.Block, Road - 37);
        canvas.Fill(rail, Ink.Down(rail, Stone.Mix(Light, .6f), Stone.Darken(.4f)));
        // Index pairs each pillar with its number: even ones carry a banner, odd ones a
        // candelabrum.
        foreach (var (bay, x) in Arcade.Pillars.Index())
            if (bay % 2 == 0) Banner(canvas, x, 196);
            else canvas.Candelabra(x, Road + 10, 128, Flame);
    }

    /// <summary>The queen's colours, with her crown, which is broken.</summary>
    static void Banner(SKCanvas canvas, float x, float top)
    {
        // The lower points end between 104 and 128 below the top, which gives a torn hem.
        var cloth = Figures.Polygon((x - 30, top), (x + 30, top), (x + 30, top + 118), (x + 14, top + 104), (x, top + 128),
            (x - 16, top + 106), (x - 30, top + 120));
        canvas.Shadow(cloth, 5, 5, Palette.DeepNight.Fade(.7f));
        canvas.Fill(cloth, Ink.Across(cloth.Bounds, Cloth.Darken(.5f), Cloth, Cloth.Darken(.35f), Cloth, Cloth.Darken(.5f)));
        canvas.Stroke(cloth, 2.4f, Ink.Gilt(cloth.Bounds));
        // Side mirrors one half of the crown. The halves are set 3 off the middle and turned by -9
        // and 14 degrees, so they gape apart.
        foreach (var (side, turn) in new[] { (-1, -9f), (1, 14f) })
            canvas.At(x + side * 3, top + 62, 1, turn, () => canvas.Fill(
                Figures.Polygon((0, 12), (side * 18, 12), (side * 20, -12), (side * 10, 0), (side * 3, -16), (side * -2, -2)),
                Ink.Gold(SKRect.Create(-20, -16, 40, 30))));
    }

    /// <summary>Dark marble, in which the moon is mirrored, with golden rings.</summary>
    static void Floor(SKCanvas canvas, Course course)
    {
        foreach (var (row, y, height) in Floors.Rows(24, 1.22f))
            for (var column = 0; column < 8; column++)
            {
                // Joints lean left by a fifth of the way down. A tile 20 high leans 4, and a row
                // that starts 20 lower is shifted by the same 4, so the slant runs on from row to
                // row; odd rows are also offset by half a tile.
                var (x, lean) = (column * 128 + row % 2 * 64 - (y - Road) * .2f, height * .2f);
                var tile = Figures.Polygon((x, y), (x + 128, y), (x + 128 - lean, y + height), (x - lean, y + height));
                var tone = Noise.At(column * 3.1f, row * 5.7f, 4);
                var color = Floors.Far(course, SKColor.Parse("#34143A").Mix(SKColor.Parse("#56244E"), tone), y);
                canvas.Fill(tile, Ink.Between(new(x, y), new(x + 128, y + height), (0, color.Lighten(.08f)), (1, color.Darken(.2f))));
                canvas.Stroke(tile, 1.3f, course.Seam.Fade(.7f));
            }
        // Screen adds the reflection on top of the finished tiles without hiding their seams.
        canvas.Dot(512, 440, 330, Ink.Around(new(512, 440), 330, Light.Fade(.5f), Light.Fade(.2f), Light.Fade(0)), 0, SKBlendMode.Screen);
        for (var half = 0; half < 2; half++)
        {
            // The ring is drawn as a circle and squashed to .4 of its height to lie flat on the
            // floor. Translate comes before Scale so that the centre stays at 564, and Restore
            // keeps the squash from reaching the next ring and the gold lines.
            canvas.Save();
            canvas.Translate(256 + half * 512, 564);
            canvas.Scale(1, .4f);
            canvas.RoseHalo(0, 0, 236, Palette.Gold, .6f, 12, 3.4f);
            canvas.Restore();
        }
        foreach (var y in Floors.Between)
            canvas.Fill(SKRect.Create(0, y - 1.3f, Course.Block, 2.6f), Palette.Gold.Fade(.55f));
    }

    static void Passing(SKCanvas canvas)
    {
        canvas.Vine([(60, 1034), (220, 950), (380, 1004), (520, 940), (680, 1034)], 15, SKColor.Parse("#2A0A1C"), 6, 48);
        // The roses sit close to the inner points of the vine, such as (214, 958) by (220, 950),
        // and are painted over it; move them together.
        foreach (var (x, y, size) in new[] { (214f, 958f, 30f), (372, 1000, 38), (516, 950, 34) })
            canvas.Rose(x, y, size, Cloth, x, SKColor.Parse("#34101E"));
    }
}
