/*
 * Defines the "star" course: a sky, colours and four painters that Course receives as delegates.
 * Skyline sets domes on the horizon, Roadside fills the bays of an arcade, Floor lays causeways
 * over starry water, and Passing adds lamps and reeds near the lower edge. Glow is the one light
 * they share, used for stars, lamps and the hearts of the spheres.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>An arcade over still water, at whose bottom lie the stars that are gone from the sky.</summary>
static class StarTemple
{
    const float Road = Course.RoadTop;

    static readonly SKColor
        Stone = SKColor.Parse("#2E3C7A"), Light = SKColor.Parse("#BCD8FF"), Star = SKColor.Parse("#DCEBFF"),
        Deep = SKColor.Parse("#0A1440");

    /// <summary>
    /// Must stay below the colours: static fields are set in the order of the text, and Deep is
    /// read right here.
    /// </summary>
    public static readonly Course Course =
        new("star", new("#040622", "#10205E", "#2E4EA0", "#8EB4F0", "#0C1644", "#D8E6FF", new(256, 150), 56)
        {
            HorizonAt = 420,
            Clouds = .38f,
            Seed = 73
        },
        SKColor.Parse("#5A7ED0"), Floor, Deep, SKColor.Parse("#6A86C8"), Skyline, Roadside, Passing);

    /// <summary>The domes of observatories.</summary>
    static void Skyline(SKCanvas canvas)
    {
        var town = new Gothic(canvas, new("#2A3C84", "#5A7ED0", "#D0E2FF", "#FFE6A8", .4f), 256, 6);
        foreach (var (x, size) in new[] { (120f, 44f), (420, 60), (640, 40), (860, 70) })
        {
            town.Tower(x - size * 1.3f, 440, size * .4f, size * 2.5f, size);
            // The disc is drawn in units of its radius, with its centre 1.7 sizes above 440. The
            // rampart gets the same 1.7 and comes after it, hiding the lower half so that a dome
            // remains.
            canvas.At(x, 440 - size * 1.7f, size, 0, () =>
            {
                canvas.Dot(0, 0, 1, Ink.Between(new(-1, -.8f), new(1, .8f), (0, Light), (.3f, Stone.Lighten(.2f)), (1, Deep)));
                canvas.Fill(Figures.Polygon((.1f, -.1f), (.7f, -1.05f), (.86f, -.9f), (.4f, 0)), Palette.Gold);
            });
            town.Rampart(x - size, x + size, 440, size * 1.7f, size * .16f);
        }
    }

    static void Roadside(SKCanvas canvas)
    {
        Arcade.Paint(canvas, 84, Stone, Light);
        // Odd bays get a sphere, moved 128 to the left of the pillar's x, and even ones a hanging
        // light.
        foreach (var (bay, x) in Arcade.Pillars.Index())
            if (bay % 2 == 1) Sphere(canvas, x - 128, Road - 84);
            else Glow(canvas, x, 236, 20);
        // Comes last, so that the water covers the feet of the arcade and of the spheres.
        var water = new SKRect(0, Road - 26, Course.Block, Road);
        canvas.Fill(water, Ink.Down(water, Light.Fade(.9f), Stone.Lighten(.1f), Deep));
    }

    /// <summary>Rings that once followed the stars, on a foot of stone.</summary>
    static void Sphere(SKCanvas canvas, float x, float y)
    {
        canvas.Column(x, y + 50, Road + 6, 26, Stone, Light, 1);
        // Each ring is flattened first and tilted afterwards, because canvas transforms act on the
        // shape in reverse order of the calls. The stroke is squeezed too: at .34 the 5 wide line
        // thins to 1.7 where the ring is narrowest. Restore keeps one ring's tilt out of the next.
        foreach (var (turn, flat) in new[] { (-24f, .34f), (38, .5f), (86, .24f), (0, 1) })
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(turn);
            canvas.Scale(1, flat);
            canvas.Stroke(Figures.Circle(0, 0, 50), 5, Ink.Gold(new(-50, -50, 50, 50)));
            canvas.Restore();
        }
        Glow(canvas, x, y, 15);
    }

    static void Glow(SKCanvas canvas, float x, float y, float size)
    {
        canvas.Dot(x, y, size * 4, Ink.Around(new(x, y), size * 4, Star.Fade(.6f), Star.Fade(.15f), Star.Fade(0)), 0, SKBlendMode.Screen);
        canvas.Fill(Figures.Glint(x, y, size * 2.4f, size * 3.4f), SKColors.White);
    }

    /// <summary>Four causeways, and between them the water with its stars.</summary>
    static void Floor(SKCanvas canvas, Course course)
    {
        var water = new SKRect(0, Road, Course.Block, Course.Block);
        canvas.Fill(water, Ink.Down(water, SKColor.Parse("#2A4AA0"), SKColor.Parse("#14246C"), Deep));
        // The fixed seed gives the same stars at each painting. A draw added or removed anywhere
        // in the loops moves the stars that follow.
        var random = new Random(8);
        foreach (var y in Floors.Between.Append(790))
        {
            (float X, float Y)? before = null;
            for (var x = 26f; x < Course.Block - 20; x += 40 + random.NextSingle() * 60)
            {
                var star = (X: x, Y: y + (random.NextSingle() - .5f) * 26);
                // Three of four neighbours are joined. The first star of a row has none before it
                // and takes no draw here, and since before starts as null in each row, no line
                // leads from one row to another.
                if (before is { } last && random.Next(4) > 0) canvas.Line(last.X, last.Y, star.X, star.Y, 1.1f, Star.Fade(.4f));
                Glow(canvas, star.X, star.Y, 3 + random.NextSingle() * 4);
                before = star;
            }
        }
        foreach (var lane in Course.Lanes)
        {
            // Causeways widen towards the viewer: 200 units below Road the half width is 23 + 6 =
            // 29.
            var (half, width) = (23 + (lane - Road) * .03f, 128f);
            for (var x = 0f; x < Course.Block; x += width)
            {
                var slab = new SKRect(x + 2, lane - half, x + width - 2, lane + half);
                var color = Floors.Far(course, SKColor.Parse("#46589C").Lighten(Noise.At(x * .03f, lane, 2) * .08f), lane);
                // The front edge of the slab, painted first: the slab covers its upper 4 units and
                // 7 stay visible below.
                canvas.Fill(Figures.Box(slab with { Top = slab.Bottom - 4, Bottom = slab.Bottom + 7 }, 3), Deep.Fade(.85f));
                canvas.Fill(Figures.Box(slab, 3), Ink.Down(slab, color.Lighten(.22f), color, color.Darken(.12f)));
                canvas.Stroke(Figures.Box(slab.Inset(5), 2), 1, Light.Fade(.35f));
            }
        }
    }

    static void Passing(SKCanvas canvas)
    {
        foreach (var (x, size) in new[] { (160f, 26f), (300, 40), (470, 30), (620, 22) })
        {
            // The post ends 6 units below the centre of its light.
            canvas.Line(x, 1040, x, 980 - size, 5, Deep.Lighten(.1f));
            Glow(canvas, x, 974 - size, size * .6f);
        }
        // Remainders vary the reeds without a generator: reed 3 gets a length of 70 + 37 = 107 and
        // an angle of -90 + 11 - 25 = -104.
        for (var reed = 0; reed < 40; reed++)
            canvas.Leaf(120 + reed * 14, 1040, 70 + reed * 29 % 50, -90 + reed * 37 % 50 - 25, SKColor.Parse("#16285A"));
    }
}
