/*
 * Draws the buildings of the map with plain shapes and the Gothic helper. The painters in OfStages
 * draw around the origin, with y growing downwards, so the caller first moves the canvas to the
 * place, as MapGround does, which also relies on their order. Gate, GateDoors and Tower fit
 * themselves to a box instead. Each painter works from back to front, since later shapes cover
 * earlier ones, and all the stage painters but Wasteland begin with Glow and Shade.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Screens;

/// <summary>What stands on the map where a stage lies. Each is drawn around the point where it meets the road.</summary>
static class Landmarks
{
    static readonly SKColor Lamplight = SKColor.Parse("#FFC070"), Fire = SKColor.Parse("#FF5A2A"), Marble = SKColor.Parse("#D8D4EC");

    /// <summary>In the order of the stages.</summary>
    public static readonly Action<SKCanvas>[] OfStages =
    [
        OldCastle, GreatTree, DarkTown, Ruins,
        canvas => Temple(canvas, SKColor.Parse("#5FE0A8")), canvas => Temple(canvas, SKColor.Parse("#6CB6FF")),
        canvas => Temple(canvas, SKColor.Parse("#FF7A9A")), Wasteland, NightsEnd,
    ];

    /// <summary>A pointed arch between two towers; the doors are a picture of their own.</summary>
    public static void Gate(SKCanvas canvas, SKRect box)
    {
        var gothic = new Gothic(canvas, new("#3A2448", "#4A2A50", "#FF9A8A", "#FF5A4A", .9f), box.Left - 300, 8);
        // Both foot and the bottom of the doorway lie 8 above the bottom of the box, so wall,
        // towers and arch stand on one line.
        var (foot, arch) = (box.Bottom - 8, Doorway(box));
        canvas.Fill(Figures.Oval(new(box.Left + 2, foot - 12, box.Right - 2, foot + 7)), Palette.DeepNight.Fade(.6f), 2);
        // The wall is 88 wide and the arch 60, which leaves 14 of wall on each side.
        var wall = Figures.Lancet(new(box.MidX - 44, box.Top + 30, box.MidX + 44, foot));
        canvas.Fill(wall, Ink.Down(box, SKColor.Parse("#6A4A78"), SKColor.Parse("#2A1838")));
        canvas.Stroke(wall, 1.6f, Palette.DeepNight);
        // Painted after the wall, the towers hide its edges at 44 from the middle.
        foreach (var side in Sides) gothic.Tower(box.MidX + side * 52, foot, 22, 88, 46);
        // The fire fills the same arch that GateDoors paints, so doors laid over the gate hide it.
        canvas.Fill(arch, Ink.Around(new(box.MidX, foot - 30), 80, Palette.PaleGold, Fire, Palette.Crimson, Palette.Wine));
        canvas.Stroke(arch, 4, Ink.Gilt(box));
    }

    public static void GateDoors(SKCanvas canvas, SKRect box)
    {
        var (arch, lockAt) = (Doorway(box), box.Bottom - 50);
        canvas.Fill(arch, Ink.Across(arch.Bounds, Palette.DeepNight, Palette.Violet, Palette.DeepNight));
        // Held inside the arch, the seam can simply run the full height of the box. The gilt edge
        // follows outside this block, so that it is not cut in half.
        canvas.Inside(arch, () =>
        {
            canvas.Line(box.MidX, box.Top, box.MidX, box.Bottom, 1.6f, Fire, .8f);
            // Two chains of eleven links cross at the lock. One step moves 6 across and 4.6 up or
            // down, about 7.6 in all, and a link with its stroke is 8.3 wide, so neighbours touch.
            foreach (var side in Sides)
                for (var link = -5; link <= 5; link++)
                    canvas.Stroke(Figures.Circle(box.MidX + link * 6, lockAt + side * link * 4.6f, 3.4f), 1.5f, Palette.Silver.Darken(.2f));
        });
        canvas.Stroke(arch, 4, Ink.Gilt(box));
        // Drawn after the chains to cover their crossing. The gold is given the square around the
        // disc, so its shading spans the disc and not the whole box.
        canvas.Dot(box.MidX, lockAt, 10, Ink.Gold(SKRect.Create(box.MidX - 10, lockAt - 10, 20, 20)));
        canvas.Fill(Figures.Diamond(box.MidX, lockAt, 4, 7), Palette.Wine);
    }

    /// <summary>Storey upon storey, on a rock of its own.</summary>
    public static void Tower(SKCanvas canvas, SKRect box)
    {
        // The rock reaches 20 below foot, which leaves 2 free at the bottom of the box.
        var (x, foot) = (box.MidX, box.Bottom - 22);
        canvas.Fill(Figures.Polygon((x - 54, foot + 12), (x - 38, foot - 10), (x + 34, foot - 12), (x + 56, foot + 12),
            (x + 20, foot + 20), (x - 26, foot + 20)),
            Ink.Down(new(0, foot - 12, 1, foot + 20), SKColor.Parse("#6A6A96"), SKColor.Parse("#221E44")));
        var gothic = new Gothic(canvas, new("#5A6AA8", "#7A8AC8", "#E0F4FF", "#9AF0FF", .95f), x - 300, 4);
        // Storeys go from the top down, each wider than the last: 20, 30, 42. Each wall reaches
        // past the foot of the one above, as in foot - 102 against foot - 96, so no gap shows.
        gothic.Tower(x, foot - 96, 20, 56, 50);
        gothic.Tower(x, foot - 46, 30, 56, 12);
        foreach (var side in Sides) gothic.Tower(x + side * 30, foot + 2, 13, 52, 30);
        gothic.Tower(x, foot + 4, 42, 58, 10);
    }

    /// <summary>
    /// Left and right as signs: callers multiply an offset by them to mirror a shape.
    /// </summary>
    static int[] Sides => [-1, 1];

    /// <summary>
    /// Shared by Gate and GateDoors, so that doors and opening match as long as both get boxes of
    /// the same size.
    /// </summary>
    static SKPath Doorway(SKRect box) => Figures.Lancet(new(box.MidX - 30, box.Top + 52, box.MidX + 30, box.Bottom - 8));

    /// <summary>
    /// Screen can only lighten what lies beneath, and the colour fades to nothing at the radius, so
    /// the light has no visible rim.
    /// </summary>
    static void Glow(SKCanvas canvas, SKColor color, float radius) =>
        canvas.Dot(0, -10, radius, Ink.Around(new(0, -10), radius, color.Fade(.5f), color.Fade(0)), 0, SKBlendMode.Screen);

    /// <summary>
    /// Reaches 10 farther to the right than to the left: a width of 66 gives -66 to 76.
    /// </summary>
    static void Shade(SKCanvas canvas, float width) =>
        canvas.Fill(Figures.Oval(new(-width, 2, width + 10, 28)), Palette.DeepNight.Fade(.5f), 5);

    static void OldCastle(SKCanvas canvas)
    {
        Glow(canvas, Palette.Moonlight.Fade(.7f), 110);
        Shade(canvas, 66);
        var gothic = new Gothic(canvas, new("#3C3A72", "#4A4A82", "#E6EEFF", "#FFCE7A", .8f), -400, 3);
        // The two rear towers stand at y 6 and the corner ones at 20. A lower foot means nearer,
        // so those come later.
        foreach (var (x, width, height, roof) in new[] { (-26f, 18f, 52f, 34f), (28, 17, 46, 30) }) gothic.Tower(x, 6, width, height, roof);
        gothic.Rampart(-56, 56, 18, 24, 7);
        foreach (var side in Sides) gothic.Tower(side * 56, 20, 17, 38, 26);
        gothic.Hall(0, 20, 36, 36);
    }

    static void GreatTree(SKCanvas canvas)
    {
        var (leaves, light) = (SKColor.Parse("#2E7A68"), SKColor.Parse("#B8FFD8"));
        Glow(canvas, SKColor.Parse("#5FE0A8"), 110);
        Shade(canvas, 56);
        canvas.Fill(Figures.Outline("M-34 20 Q-12 10 -12 -34 L12 -34 Q12 10 36 20 Q12 18 0 22 Q-14 17 -34 20Z"),
            Ink.Across(new(-30, 0, 30, 1), SKColor.Parse("#7A5A58"), SKColor.Parse("#2A1A30")));
        canvas.Fill(Figures.Lancet(new(-6, 0, 6, 19)), Lamplight);
        // A fixed seed keeps the leaves alike at each painting. MapGround paints a landmark once
        // for each map tile near it, and changing leaves would not meet at the seams.
        var random = new Random(2);
        // Three passes over the same six places, each smaller, lighter and farther up to the left.
        // The tufts shrink from 24 to 18 to 12, and the first moves from -44, -26 to -50, -34.
        foreach (var layer in Enumerable.Range(0, 3))
            foreach (var (x, y) in new[] { (-44f, -26f), (44, -26), (-22, -44), (22, -44), (0, -32), (0, -56) })
                canvas.Tuft(x - layer * 3, y - layer * 4, 24 - layer * 6, leaves.Darken(.4f - layer * .2f).Mix(light, layer * .12f),
                    random.Next());
        canvas.Sparks(new(-66, -70, 66, 10), 22, light, 5);
    }

    static void DarkTown(SKCanvas canvas)
    {
        Glow(canvas, Lamplight.Fade(.6f), 105);
        Shade(canvas, 68);
        var gothic = new Gothic(canvas, new("#33285A", "#40325E", "#FFDDB8", "#FFCE7A", .6f), -400, 5);
        gothic.Tower(-32, 2, 17, 58, 30);
        gothic.Hall(22, 4, 34, 36);
        // Sorted by y from 8 to 24, so nearer houses cover those behind.
        foreach (var (x, y) in new[] { (-58f, 8f), (56, 8), (-8, 10), (-42, 20), (40, 21), (-14, 24), (14, 24) })
            gothic.House(x, y, 25, 21);
        // Sits on the wall of the tower at x -32, which rises from 2 to -56; the two must move
        // together.
        canvas.Dot(-32, -40, 5.5f, Palette.Parchment);
    }

    static void Ruins(SKCanvas canvas)
    {
        Glow(canvas, Fire, 125);
        Shade(canvas, 66);
        // Flames come before the walls and so burn behind them. The numbers are written into the
        // path text, and these heights halve to whole numbers, so no decimal sign, which would
        // follow the current culture, is needed. Keep x whole and height even.
        foreach (var (x, height) in new[] { (-40f, 62f), (-4, 78), (36, 66), (58, 40), (-62, 36) })
            canvas.Fill(Figures.Outline($"M{x - 15} 8 Q{x - 20} {-height / 2} {x + 3} {-height} Q{x + 2} {-height / 2} {x + 16} 8Z"),
                Ink.Down(new(0, -height, 1, 8), Fire.Fade(.2f), Fire, Lamplight), 2);
        foreach (var (x, foot, width, height) in new[] { (-22f, 10f, 20f, 64f), (20, 10, 24, 48), (-52, 20, 22, 34), (50, 20, 18, 42),
            (0, 24, 34, 26) })
        {
            // The first wall gives left -32, right -12 and top -54. The window ends 25 below the
            // top, so a wall must be higher than that; the lowest here is 26.
            var (left, right, top) = (x - width / 2, x + width / 2, foot - height);
            var wall = Figures.Polygon((left, foot), (left, top), (x - 3, top + 7), (x + 2, top + 2), (right, top + 16), (right, foot));
            canvas.Fill(wall, Ink.Across(wall.Bounds, SKColor.Parse("#5A2A3A"), SKColor.Parse("#1E0E22")));
            canvas.Stroke(wall, .8f, Fire.Fade(.7f));
            canvas.Fill(Figures.Lancet(new(x - 3, top + 14, x + 3, top + 25)), Lamplight);
        }
        canvas.Sparks(new(-66, -84, 66, -10), 26, Lamplight, 7);
    }

    static void Temple(SKCanvas canvas, SKColor light)
    {
        Glow(canvas, light, 110);
        Shade(canvas, 60);
        var (lit, dark) = (Marble.Mix(light, .15f), Marble.Darken(.55f).Mix(light, .15f));
        // Dome first, as the hall and gable then cover its lower part.
        canvas.Dot(0, -38, 24, Ink.Across(new(-24, 0, 24, 1), light.Lighten(.3f), light.Darken(.55f)));
        // A glowing room, left visible between the columns that follow.
        canvas.Fill(new SKRect(-42, -26, 42, 12), Ink.Around(new(0, 6), 46, light, Palette.DeepNight));
        // Seven columns from -42 to 36. The last ends at 42, flush with the hall; another spacing
        // would break that.
        for (var x = -42; x <= 36; x += 13) canvas.Fill(new SKRect(x, -26, x + 6, 12), Ink.Across(new(x, 0, x + 6, 1), lit, dark));
        var gable = Figures.Polygon((-50, -24), (-50, -29), (0, -48), (50, -29), (50, -24));
        canvas.Fill(gable, Ink.Across(gable.Bounds, lit, dark));
        canvas.Stroke(gable, 1, Palette.Gold);
        canvas.Dot(0, -34, 4, light.Lighten(.4f));
        // Each step is 6 wider on both sides and 4 lower than the one before: the first spans -48
        // to 48, the last -60 to 60.
        foreach (var step in Enumerable.Range(0, 3))
        {
            var stone = new SKRect(-48 - step * 6, 11 + step * 4, 48 + step * 6, 15 + step * 4);
            canvas.Fill(stone, Ink.Down(stone, lit, dark));
        }
    }

    /// <summary>Only scorched earth, until the gate rises from it.</summary>
    static void Wasteland(SKCanvas canvas)
    {
        canvas.Fill(Figures.Oval(new(-92, -34, 92, 48)), SKColor.Parse("#1E0A20").Fade(.8f), 12);
        // All four cracks start from the same point, 0, 8.
        foreach (var crack in (string[])["M0 8 L-26 2 L-44 12 L-74 4", "M0 8 L22 18 L46 10 L76 22", "M0 8 L12 -8 L40 -16",
            "M0 8 L-14 24 L-42 32"])
            canvas.Stroke(Figures.Outline(crack), 1.6f, Fire.Fade(.75f), .8f);
    }

    static void NightsEnd(SKCanvas canvas)
    {
        Glow(canvas, Palette.Crimson.Lighten(.2f), 150);
        Shade(canvas, 76);
        var gothic = new Gothic(canvas, new("#3A1C44", "#5A2450", "#FFB0A8", "#FF6A5A", .9f), -400, 11);
        foreach (var (x, width, height, roof) in new[] { (-66f, 15f, 40f, 32f), (66, 15, 42, 32), (-44, 18, 66, 46), (44, 18, 70, 46),
            (-20, 19, 52, 36), (22, 19, 50, 36) })
            gothic.Tower(x, 12, width, height, roof);
        // Stands at 22, in front of the towers at 12, and so is painted last.
        gothic.Hall(0, 22, 44, 44);
    }
}
