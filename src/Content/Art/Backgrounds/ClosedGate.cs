/*
 * Paints the waste before a chained gate and offers it as two Courses, which keep the painters as
 * delegates and repeat them block by block. Skyline has the gate far off, Roadside the bare trees
 * and swords along the way, Passing larger swords and a chain close by. Beyond shares the floor,
 * roadside and passing layer with Course but takes sky, haze and skyline from NightsEnd, so a
 * change to the shared painters shows in both.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Backgrounds;

/// <summary>The waste before the gate that opens from within, and the swords of those who came too early.</summary>
static class ClosedGate
{
    const float Road = Course.RoadTop;

    static readonly SKColor
        Ash = SKColor.Parse("#4A4058"), Light = SKColor.Parse("#FFB49A"), Ember = SKColor.Parse("#FF6A3A"), Iron = SKColor.Parse("#241A30");

    /// <summary>
    /// Has to stand above Beyond, which copies it: static fields are set in the order of the text,
    /// and Course would still be null there.
    /// </summary>
    public static readonly Course Course =
        new("gate", new("#0A0816", "#2A2238", "#6A4658", "#F09A6A", "#18121E", "#F0C0A8", new(230, 140), 50)
        {
            HorizonAt = 420,
            Clouds = .62f,
            Seed = 95
        },
        SKColor.Parse("#8A6A78"), Floor, SKColor.Parse("#1A1018"), SKColor.Parse("#54485E"), Skyline, Roadside, Passing);

    /// <summary>The same waste behind the gate, where the broken stair to the moon comes into sight.</summary>
    public static readonly Course Beyond = Course with
    {
        Name = "beyond",
        Sky = NightsEnd.Course.Sky,
        Haze = NightsEnd.Course.Haze,
        Skyline = NightsEnd.Course.Skyline,
    };

    static void Skyline(SKCanvas canvas)
    {
        // One full wave of the cosine spans the block, so the ridge is at 390 on both edges and
        // meets its copy.
        canvas.Hills(new(0, 200, Course.Block, 620), x => 350 + 40 * MathF.Cos(x / Course.Block * MathF.Tau), SKColor.Parse("#3A2E44"),
            SKColor.Parse("#7A5A68"), 0, 4);
        var wall = new Gothic(canvas, new("#2E2438", "#8A6A78", "#FFB49A", "#FF6A3A", .25f), 230, 8);
        foreach (var side in new[] { -1, 1 })
        {
            // Towers, frame, doors, chains and lock are all placed around x = 600; to move the
            // gate, change them together.
            wall.Tower(600 + side * 176, 450, 50, 190, 90);
            wall.Tower(600 + side * 112, 450, 62, 300, 110);
        }
        var frame = Figures.Lancet(new(500, 104, 700, 450));
        var doors = Figures.Lancet(new(520, 138, 680, 450));
        canvas.Fill(frame, Ink.Across(frame.Bounds, Ash.Mix(Light, .3f), Ash, Ash.Darken(.4f)));
        // The blurred glow comes first, so that the doors cover its middle and only a rim of light
        // is left around them.
        canvas.Fill(doors, Ember.Fade(.8f), 9);
        canvas.Fill(doors, Ink.Across(doors.Bounds, Iron, Iron.Lighten(.12f), Iron));
        canvas.Inside(doors, () =>
        {
            canvas.Line(600, 130, 600, 450, 4, Ember.Lighten(.3f), 1.2f);
            for (var y = 200; y < 450; y += 44) canvas.Line(520, y, 680, y, 3, Palette.Bronze);
            // Two chains of 19 links cross at 600, 290, under the lock. They run from 515 to 685,
            // a little wider than the doors, so the clip cuts their ends as if they went on behind
            // the frame.
            foreach (var side in new[] { -1, 1 })
                for (var link = -9; link <= 9; link++)
                    canvas.Stroke(Figures.Circle(600 + link * 9.4f, 290 + side * link * 7, 6), 2.6f, Palette.Silver.Darken(.25f));
        });
        canvas.Stroke(doors, 6, Ink.Gilt(doors.Bounds));
        canvas.Dot(600, 290, 21, Ink.Gold(new(579, 269, 621, 311)));
        canvas.Fill(Figures.Diamond(600, 290, 10, 20), Palette.Wine);
    }

    static void Roadside(SKCanvas canvas)
    {
        canvas.Hills(new(0, 250, Course.Block, Road + 4), x => Road - 20 - 12 * MathF.Cos(x / Course.Block * MathF.Tau * 3),
            Ash.Darken(.2f), Ash.Darken(.55f), 0, 9);
        // Each call makes its Random anew from a fixed seed, so that a tree grows alike in every
        // copy of the block. An angle of -90 points up.
        foreach (var (x, height, seed) in new[] { (150f, 176f, 5), (640, 210, 12), (930, 150, 8) })
            BareTree(canvas, new(seed), x, Road, -90, height * .36f, height * .07f);
        foreach (var (x, size, turn) in new[] { (60f, 84f, 8f), (250, 104, -14), (330, 76, 20), (450, 112, 5), (540, 84, -24),
            (752, 100, 12), (830, 80, -8) })
            Sword(canvas, x, Road + 2, size, turn);
        canvas.Sparks(new(0, 130, Course.Block, Road), 80, Ember, 3);
    }

    /// <summary>Its point is in the ground.</summary>
    static void Sword(SKCanvas canvas, float x, float foot, float height, float turn) => canvas.At(x, foot, height / 84, 180 + turn, () =>
    {
        // Makes the sword slimmer and longer than the glyph.
        canvas.Scale(.68f, 1.2f);
        // Brings the glyph's point to the origin, which At has put at the foot. The half turn
        // stands it on its head there, and the turn leans it without lifting the point out of the
        // ground.
        var sword = Glyphs.Sword.Moved(-50, -8);
        canvas.Fill(sword, Ink.Across(new(-14, 0, 14, 1), Iron.Darken(.2f), SKColor.Parse("#8A8098"), Iron.Lighten(.2f)));
        canvas.Stroke(sword, .8f, Light.Fade(.5f));
    });

    static void BareTree(SKCanvas canvas, Random random, float x, float y, float degrees, float length, float width)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var (endX, endY) = (x + length * cos, y + length * sin);
        canvas.Line(x, y, endX, endY, width, Iron);
        canvas.Line(x - width * .3f, y, endX - width * .2f, endY, width * .16f, Light.Fade(.4f));
        // This ends the recursion, as each fork has .6 of the width. The tree 176 high starts at
        // 12.3 and stops at the sixth level with .96, after 63 limbs.
        if (width < 1.4f) return;
        // The branches draw from one Random in turn, so one more draw anywhere reshapes all that
        // grows after it.
        foreach (var turn in new[] { -30f, 26f })
            BareTree(canvas, random, endX, endY, degrees + turn + (random.NextSingle() - .5f) * 34,
                length * (.66f + random.NextSingle() * .2f), width * .6f);
    }

    /// <summary>Scorched earth that has burst, and still glows below.</summary>
    static void Floor(SKCanvas canvas, Course course) =>
        Floors.Plates(canvas, course, SKColor.Parse("#4A4258"), ["#4A1C28", "#C8502E"], SKColor.Parse("#7A3A3A"));

    static void Passing(SKCanvas canvas)
    {
        // Course.Front lifts this layer by 170, which puts the points at 880, in the dark that it
        // lays over the bottom.
        foreach (var (x, size, turn) in new[] { (200f, 150f, -16f), (330, 190, 9), (520, 140, 26) }) Sword(canvas, x, 1050, size, turn);
        // Links are 30 wide but 24 apart, so they overlap by 6 and hang together. The chain ends
        // at 644 and passes once in a block.
        for (var link = 0; link < 22; link++)
            canvas.Stroke(Figures.Oval(SKRect.Create(110 + link * 24, 996 - 26 * MathF.Sin(link * .5f), 30, 19)), 6,
                SKColor.Parse("#2A2234"));
    }
}
