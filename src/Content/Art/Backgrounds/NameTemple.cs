/*
 * Defines a race course through a field of gravestones and supplies the methods that paint it. The
 * Course object receives the colours and the sky settings, and takes Floor, Skyline, Roadside and
 * Passing as callbacks. Slab draws the stones of the skyline, the roadside and the foreground,
 * while Letters fills the roadside stones and the floor with made-up writing. Noise and seeded
 * random numbers stand in for stored layouts, so the same inputs give the same picture.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>Stone upon stone with lost names, and the fires that are kept for them.</summary>
static class NameTemple
{
    const float Road = Course.RoadTop;

    /// <summary>
    /// Static fields are set in the order of the text, so these colours are ready before Course is
    /// built with the methods that use them.
    /// </summary>
    static readonly SKColor
        Stone = SKColor.Parse("#6A4A5E"), Light = SKColor.Parse("#FFD0C0"), Glow = SKColor.Parse("#FF8A9A"),
        Flame = SKColor.Parse("#FFB45E");

    public static readonly Course Course =
        new("name", new("#12061E", "#3E1840", "#8E3E62", "#FFB090", "#261030", "#FFD8C8", new(760, 150), 60)
        {
            HorizonAt = 410,
            Clouds = .5f,
            Seed = 84
        },
        SKColor.Parse("#C4788A"), Floor, SKColor.Parse("#24121E"), SKColor.Parse("#7A5A62"), Skyline, Roadside, Passing);

    /// <summary>A field of stones up to the horizon.</summary>
    static void Skyline(SKCanvas canvas)
    {
        // The cosine makes two full waves over one block, so the ridge has the same height, 366,
        // at both ends and the picture can repeat without a step.
        canvas.Hills(new(0, 300, Course.Block, 620), x => 392 - 26 * MathF.Cos(x / Course.Block * MathF.Tau * 2), SKColor.Parse("#6A3450"),
            SKColor.Parse("#A8607A"), 0, 4);
        for (var row = 0; row < 4; row++)
            for (var stone = 0; stone < 14; stone++)
            {
                // The row shifts its stones by .27 of a place so that they do not line up. With
                // noise up to 1 the last one stands at 14.31 of 14.5 places, still within the
                // block.
                var x = (stone + .2f + row * .27f + Noise.At(stone, row, 5) * .3f) * Course.Block / 14.5f;
                // Repeats the wave of the hills above, 14 lower for each row; change both together
                // or the stones leave the ground.
                var foot = 392 + row * 14 - 26 * MathF.Cos(x / Course.Block * MathF.Tau * 2);
                // Later rows are nearer: width grows from 13 to 22, and the haze colour drops from
                // .6 to .15.
                Slab(canvas, x, foot, 13 + row * 3, 30 + row * 7 + Noise.At(stone, row, 8) * 20,
                    Stone.Mix(SKColor.Parse("#A8607A"), .6f - row * .15f));
            }
    }

    static void Roadside(SKCanvas canvas)
    {
        foreach (var (x, width, height) in new[] { (70f, 74f, 196f), (236, 62, 150), (316, 70, 176), (488, 74, 204), (652, 62, 156),
            (736, 70, 184), (900, 76, 198) })
        {
            Slab(canvas, x, Road + 2, width, height, Stone);
            // The box leaves out the pointed head and the lowest 26 of the stone. Its x serves as
            // the seed, so each stone keeps its own text.
            Letters(canvas, new(x - width * .32f, Road - height * .72f, x + width * .32f, Road - 26), 15, (int)x);
        }
        // Altars stand in the gaps between stones: 156, for example, lies between the edges at 107
        // and 205.
        foreach (var x in new[] { 156f, 402, 570, 818, 986 }) Altar(canvas, x, Road + 4);
        for (var x = 20f; x < Course.Block; x += 29)
            if (Noise.At(x, 2, 6) > .4f) canvas.Candle(x, Road + 2, 13 + Noise.At(x, 5, 6) * 9, Flame);
        canvas.Sparks(new(0, 130, Course.Block, Road), 50, Glow, 4);
    }

    static void Slab(SKCanvas canvas, float x, float foot, float width, float height, SKColor stone)
    {
        var slab = Figures.Lancet(new(x - width / 2, foot - height, x + width / 2, foot));
        canvas.Fill(slab, Ink.Across(slab.Bounds, stone.Darken(.4f), stone, stone.Mix(Light, .25f)));
        canvas.EdgeShade(slab, Light.Fade(.5f), width * .02f, -width * .02f, width * .02f);
        // The stones of the skyline are at most 22 wide and get no outline, which would swamp
        // them.
        if (width > 30) canvas.Stroke(slab, 1.6f, Palette.DeepNight.Fade(.6f));
    }

    /// <summary>A bowl of fire on a foot.</summary>
    static void Altar(SKCanvas canvas, float x, float foot)
    {
        canvas.Column(x, foot - 62, foot, 26, Stone, Light, 1);
        var glow = Ink.Around(new(x, foot - 92), 110, Flame.Fade(.6f), Flame.Fade(.16f), Flame.Fade(0));
        canvas.Dot(x, foot - 92, 110, glow, 0, SKBlendMode.Screen);
        // The three flames shrink around one point, so the largest must come first. The bowl is
        // painted after them because they reach down to foot - 60, below its rim at foot - 78.
        foreach (var (size, color) in new[] { (1f, SKColor.Parse("#F0603A")), (.72f, Flame), (.4f, SKColors.White) })
            canvas.Fill(Figures.Outline("M0 -44C7 -24 20 -14 20 2A20 18 0 0 1 -20 2C-20 -10 -8 -16 -9 -28C-5 -26 -2 -34 0 -44Z")
                .Moved(x, foot - 80, size), color, 1);
        var bowl = Figures.Polygon((x - 30, foot - 78), (x + 30, foot - 78), (x + 15, foot - 58), (x - 15, foot - 58));
        canvas.Fill(bowl, Ink.Gilt(bowl.Bounds));
    }

    /// <summary>Names in the old letters, which nobody can read any more.</summary>
    static void Letters(SKCanvas canvas, SKRect box, float size, int seed, float depth = .75f)
    {
        var random = new Random(seed);
        // A line is written only if it fits. A box 115 high at size 15 takes 8 lines, the last at
        // 105; a box that is too low stays empty.
        for (var y = box.Top; y + size * .6f < box.Bottom; y += size)
        {
            // About one line in four glows. The order of the random calls is part of the pattern,
            // so a new call changes every later letter.
            var color = (random.Next(4) == 0 ? Glow.Lighten(.4f) : Palette.DeepNight).Fade(depth);
            var inset = random.NextSingle() * box.Width * .2f;
            for (var x = box.Left + inset; x < box.Right - inset; x += size * .62f)
            {
                canvas.Line(x, y, x, y + size * .55f, 1.5f, color);
                // The slanted cross stroke is .36 of the size wide and letters are .62 apart, so
                // they never touch.
                var (from, to) = (random.NextSingle() * size * .5f, random.NextSingle() * size * .5f);
                canvas.Line(x, y + from, x + size * .36f, y + to, 1.3f, color);
            }
        }
    }

    /// <summary>Each slab of the way bears a name.</summary>
    static void Floor(SKCanvas canvas, Course course)
    {
        foreach (var (row, y, height) in Floors.Rows(30, 1.16f))
        {
            // Every two rows lose one slab, so slabs widen towards the viewer: rows 0 and 1 have
            // 8, rows 2 and 3 have 7. From row 16 on none would be drawn.
            var count = 8 - row / 2;
            for (var column = 0; column < count; column++)
            {
                var width = Course.Block / count;
                // Odd rows shift by half a slab like brickwork, and the 1 left free on each side
                // forms the joints.
                var slab = SKRect.Create((column + row % 2 * .5f) * width + 1, y + 1, width - 2, height - 2);
                var tone = Noise.At(column * 4.7f, row * 2.9f, 3);
                var color = Floors.Far(course, SKColor.Parse("#4E3448").Mix(SKColor.Parse("#6A4858"), tone), y);
                canvas.Fill(Figures.Box(slab, 3), Ink.Down(slab, color.Lighten(.12f), color, color.Darken(.2f)));
                // The factor 16 keeps seeds apart, as a row has at most 8 slabs.
                Letters(canvas, slab.Inset(width * .22f, height * .3f), height * .44f, row * 16 + column, .38f);
            }
        }
    }

    static void Passing(SKCanvas canvas)
    {
        foreach (var (x, height) in new[] { (170f, 90f), (270, 120), (390, 80) })
            Slab(canvas, x, 1050, 80, height, SKColor.Parse("#2A1A28"));
        // Candles come after the stones and stand beside them: 222 lies between the edges at 210
        // and 230.
        foreach (var (x, height) in new[] { (222f, 44f), (330, 56), (456, 40), (500, 52) }) canvas.Candle(x, 1010, height, Flame);
    }
}
