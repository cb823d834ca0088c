/*
 * Defines the "song" course: a sky, a few colours and four painters, handed to Course as delegates
 * for it to call. Skyline draws the distance, Roadside what stands along the road, Floor the
 * ground from RoadTop down, and Passing dark shapes near the lower edge. Stave and Note are
 * shared, so the beam and the floor carry the same kind of tune. Placement comes from fixed
 * numbers, remainders and seeded noise, not from a random generator.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>Where humans and night folk sang together: organ pipes between white pillars, and the tune in the floor.</summary>
static class SongTemple
{
    const float Road = Course.RoadTop;

    static readonly SKColor
        Marble = SKColor.Parse("#8FB4AC"), Light = SKColor.Parse("#EFFFE8"), Jade = SKColor.Parse("#5FE0A8"),
        Brass = SKColor.Parse("#D8B060");

    /// <summary>
    /// The field bears the name of its type, yet Course.Block and Course.RoadTop still reach the
    /// type's static members. HorizonAt 410 makes the clouds end at about 443, just where the
    /// skyline stands on 440.
    /// </summary>
    public static readonly Course Course =
        new("song", new("#041820", "#0E4448", "#3E8A78", "#F0E0A0", "#0C3038", "#F8F4D0", new(512, 176), 70)
        {
            HorizonAt = 410,
            Clouds = .46f,
            Seed = 61
        },
        SKColor.Parse("#7ABCA0"), Floor, SKColor.Parse("#1A3A3C"), SKColor.Parse("#6E9088"), Skyline, Roadside, Passing);

    static void Skyline(SKCanvas canvas)
    {
        // Remainders stand in for chance: tree 3 stands at 141 + 10 = 151 and is 90 + 23 = 113
        // high. The sign turns at tree 11, the first one past the moon's x of 512, so both halves
        // of the row face the moon.
        for (var tree = 0; tree < 22; tree++)
            canvas.Cypress(tree * 47 + tree * 11 % 23, 440, 90 + tree * 31 % 70, SKColor.Parse("#2E6A60"), Light, tree < 11 ? 1 : -1, tree);
        var choir = new Gothic(canvas, new("#4A8078", "#8AC4A8", "#F4FFE8", "#FFE8A0", .7f), 512, 4);
        choir.Hall(256, 440, 96, 110);
        choir.Hall(768, 440, 96, 110);
        foreach (var x in new[] { 190f, 322, 702, 834 }) choir.Tower(x, 440, 26, 150, 70);
    }

    static void Roadside(SKCanvas canvas)
    {
        // The organs get a loop of their own before the columns, so that no organ is painted over
        // a column.
        foreach (var x in Arcade.Pillars) Organ(canvas, x);
        foreach (var x in Arcade.Pillars)
            canvas.Column(x - 128 + (x < 200 ? 28 : 0), 120, Road + 8, 42, Marble, Light, x < 512 ? 1 : -1);
        // Reaches 2 units below the tops of the columns at 120 and is painted after them, which
        // hides the joint. The stave must follow it, its lines running from 94.2 to 111.8 within
        // the beam.
        var beam = new SKRect(0, 84, Course.Block, 122);
        canvas.Fill(beam, Ink.Down(beam, (0, Light), (.16f, Marble), (.84f, Marble.Darken(.2f)), (1, Marble.Darken(.5f))));
        Stave(canvas, 103, 4.4f, Palette.Gold, 3);
        canvas.Sparks(new(0, 130, Course.Block, Road), 60, Jade, 6);
        foreach (var (x, y, size) in new[] { (70f, 214f, 9f), (212, 176, 7), (318, 236, 8), (470, 190, 9), (586, 228, 7), (724, 180, 8),
            (842, 240, 9), (960, 196, 7) })
            Note(canvas, x, y, size, Jade.Lighten(.5f), Jade);
    }

    /// <summary>Nine pipes, tallest in the middle, on a case of wood.</summary>
    static void Organ(SKCanvas canvas, float x)
    {
        for (var pipe = -4; pipe <= 4; pipe++)
        {
            // Heights fall from 168 in the middle to 92 at the ends. Pipes are 14 wide at a step
            // of 17, which leaves gaps of 3.
            var (middle, height) = (x + pipe * 17f, 168 - Math.Abs(pipe) * 19f);
            var body = new SKRect(middle - 7, Road - 34 - height, middle + 7, Road - 30);
            canvas.Fill(Figures.Box(body, 3), Ink.Across(body, Brass.Darken(.55f), Brass, Brass.Lighten(.6f), Brass, Brass.Darken(.6f)));
            canvas.Fill(Figures.Oval(SKRect.Create(middle - 7, body.Top - 2, 14, 5)), Brass.Darken(.65f));
            canvas.Fill(Figures.Lancet(new(middle - 4, Road - 66, middle + 4, Road - 48)), SKColor.Parse("#2A1A10"));
        }
        // Painted after the pipes and 6 units over their feet, so they seem to stand in it. Its
        // half width of 84 must stay above the 75 that the outermost pipes reach.
        var chest = new SKRect(x - 84, Road - 36, x + 84, Road + 2);
        canvas.Fill(chest, Ink.Down(chest, SKColor.Parse("#8A5A3A"), SKColor.Parse("#3A2018")));
        canvas.Stroke(Figures.Box(chest.Inset(5), 3), 1.6f, Palette.Gold.Fade(.8f));
    }

    /// <summary>Pale slabs, and between the lanes a tune in golden lines.</summary>
    static void Floor(SKCanvas canvas, Course course)
    {
        foreach (var (row, y, height) in Floors.Rows(26, 1.2f))
            for (var column = 0; column < 6; column++)
            {
                var width = Course.Block / 6;
                // Odd rows shift by half a slab, so that the seams do not line up: their first
                // slab starts at .75 of a width and their last ends at 6.75, past the block.
                var slab = SKRect.Create((column + .25f + row % 2 * .5f) * width, y, width, height);
                var stone = SKColor.Parse(column % 2 == 0 ? "#5E9088" : "#3A6E70").Lighten(Noise.At(column * 2.3f, row * 4.1f, 8) * .08f);
                var color = Floors.Far(course, stone, y);
                canvas.Fill(slab,
                    Ink.Between(new(slab.Left, y), new(slab.Right, y + height), (0, color.Lighten(.12f)), (1, color.Darken(.15f))));
                canvas.Stroke(Figures.Box(slab), 1.4f, course.Seam.Fade(.6f));
            }
        // The staves go over the finished slabs. The line's index serves as the tune, which gives
        // each stave other notes.
        foreach (var (line, y) in Floors.Between.Index()) Stave(canvas, y, 6, Palette.PaleGold.Fade(.75f), line);
    }

    /// <summary>Five lines along the whole block, with notes on them.</summary>
    static void Stave(SKCanvas canvas, float middle, float gap, SKColor color, int tune)
    {
        for (var line = -2; line <= 2; line++)
            canvas.Fill(SKRect.Create(0, middle + line * gap - .6f, Course.Block, 1.2f), color);
        // Pitch moves in half gaps, so notes sit on lines or between them: a noise of .5 gives 3 -
        // 2 = 1, half a gap below the middle line. The last noise argument differs, so that pitch
        // does not follow the sideways shift.
        for (var note = 0; note < 16; note++)
            Note(canvas, note * 64 + 20 + Noise.At(note, tune, 3) * 24, middle + (MathF.Round(Noise.At(note, tune, 5) * 6) - 2) * gap / 2,
                gap * .62f, color, null);
    }

    static void Note(SKCanvas canvas, float x, float y, float size, SKColor color, SKColor? glow)
    {
        // A null glow leaves out the halo, as for the notes of a stave.
        if (glow is { } light) canvas.Dot(x, y - size, size * 3.4f, light.Fade(.5f), size * 1.2f, SKBlendMode.Screen);
        canvas.At(x, y, size, -18, () => canvas.Fill(Figures.Oval(new(-1.3f, -.9f, 1.3f, .9f)), color));
        canvas.Line(x + size * 1.1f, y - size * .3f, x + size * 1.1f, y - size * 5, size * .32f, color);
        // The flag starts at the top of the stem, so both points must move together.
        canvas.Stroke(Figures.Build(path =>
        {
            path.MoveTo(x + size * 1.1f, y - size * 5);
            path.QuadTo(x + size * 1.4f, y - size * 3.8f, x + size * 2.7f, y - size * 3);
        }), size * .5f, color);
    }

    static void Passing(SKCanvas canvas)
    {
        foreach (var (x, height) in new[] { (140f, 90f), (176, 112), (212, 132), (248, 112), (284, 90) })
        {
            var pipe = new SKRect(x, 1040 - height, x + 28, 1050);
            canvas.Fill(Figures.Box(pipe, 6), Ink.Across(pipe, Brass.Darken(.8f), Brass.Darken(.3f), Brass.Darken(.8f)));
        }
        // The hedge's top arches from 984 at both ends to 964 at x 515, its middle.
        canvas.RoseHedge(new(330, 960, 700, 1040), x => 984 - 20 * MathF.Sin((x - 330) / 370 * MathF.PI), SKColor.Parse("#1E4A40"), Light,
            34, 9);
    }
}
