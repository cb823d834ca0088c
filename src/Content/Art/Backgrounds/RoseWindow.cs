/*
 * Paints a round stained-glass window in a tiled wall as a backdrop. Paint lays down the wall, a
 * glow, the window and finally a dark veil, each over the last. Window works in its own units,
 * with the centre at 0 and the rim at 100, and Paint scales these to the box. Ring and At both
 * measure angles clockwise from the top in radians, which keeps panes, medallions and beads in
 * step. The glass array needs at least three colours.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Backgrounds;

/// <summary>Stained glass behind the figures of spirit cards: a round window in leaded wall, with the sign of an attribute.</summary>
public static class RoseWindow
{
    /// <summary>
    /// Changing this number changes every angle, but the medallion and bead sizes are fixed and fit
    /// twelve.
    /// </summary>
    const int Panes = 12;
    const float Turn = MathF.Tau / Panes;

    static readonly SKColor Lead = SKColor.Parse("#150A20");

    /// <param name="wall">The room around the window.</param>
    /// <param name="glass">The main colour of the panes, a second one between them, and that of the medallions.</param>
    public static void Paint(SKCanvas canvas, SKRect box, SKPath sign, SKColor wall, SKColor[] glass, SKColor light)
    {
        Wall(canvas, box, wall);
        // The radius is .56 of the width, so the window is wider than the box and runs past both
        // sides. For a width of 500 it is 280, and one window unit becomes 2.8.
        var (x, y, radius) = (box.MidX, box.Top + box.Height * .42f, box.Width * .56f);
        canvas.Dot(x, y, radius * 1.12f, light.Fade(.5f), radius * .14f);
        canvas.At(x, y, radius / 100, 0, () => Window(canvas, sign, glass, light));
        // The veil is clear at a quarter of the height and darkest at the foot.
        canvas.Fill(box,
            Ink.Down(box, (0, Palette.DeepNight.Fade(.35f)), (.25f, Palette.DeepNight.Fade(0)), (.72f, Palette.DeepNight.Fade(.1f)),
            (1, Palette.DeepNight.Fade(.8f))));
    }

    static void Window(SKCanvas canvas, SKPath sign, SKColor[] glass, SKColor light)
    {
        // The rim has 24 panes of 15 degrees each, alternating between the first two colours.
        for (var i = 0; i < Panes * 2; i++) Pane(canvas, Ring(90, 100, i * Turn / 2, Turn / 2), Vary(glass[i % 2], i));
        for (var i = 0; i < Panes; i++)
        {
            Pane(canvas, Ring(49, 90, i * Turn, Turn), Vary(glass[0], i));
            Pane(canvas, Ring(15, 49, i * Turn, Turn), Vary(glass[1], i + 1));
        }
        for (var i = 0; i < Panes; i++)
        {
            // 69.5 is midway between the rings at 49 and 90. Neighbouring centres are about 36
            // apart, so circles of radius 16.6 stay clear of each other.
            var middle = At(69.5f, (i + .5f) * Turn);
            Pane(canvas, Figures.Circle(middle.X, middle.Y, 16.6f), Vary(glass[2], i + 2), 1.3f);
            // The first move takes (50, 50) as the middle of the sign and brings it to 0, so that
            // it shrinks and turns about its own centre. Moved takes degrees, unlike At.
            Pane(canvas, sign.Moved(-50, -50).Moved(middle.X, middle.Y, .2f, (i + .5f) * 360f / Panes), light.Lighten(.25f), .5f);
            foreach (var (reach, size) in new[] { (84.5f, 3.6f), (54.5f, 3f) })
            {
                // Beads use i * Turn without the half step, so they sit on the joints between
                // medallions.
                var bead = At(reach, i * Turn);
                Pane(canvas, Figures.Circle(bead.X, bead.Y, size), light, .7f);
            }
            Pane(canvas, Figures.Outline("M0 -15L7 -30L8.5 -38L0 -47.5L-8.5 -38L-7 -30Z").Moved(0, 0, 1, (i + .5f) * 360f / Panes),
                light.Mix(glass[2], .35f), .9f);
        }
        canvas.Dot(0, 0, 15, Ink.Around(new(0, 0), 15, SKColors.White, light.Lighten(.5f), light));
        // The rings come last to cover the ragged joints where panes meet, with lead 1.8 times as
        // wide under the gold.
        foreach (var (reach, width) in new[] { (100f, 2.2f), (90f, 1.2f), (49f, 1.1f), (15f, 1.2f) })
        {
            var ring = Figures.Circle(0, 0, reach);
            canvas.Stroke(ring, width * 1.8f, Lead);
            canvas.Stroke(ring, width, Ink.Gold(new(-reach, -reach, reach, reach)));
        }
    }

    /// <summary>A piece of glass, lit from behind, in lead and gold.</summary>
    static void Pane(SKCanvas canvas, SKPath shape, SKColor color, float lead = 1)
    {
        var bounds = shape.Bounds;
        canvas.Fill(shape, Ink.Between(new(bounds.Left, bounds.Top), new(bounds.Right, bounds.Bottom),
            (0, color.Lighten(.42f)), (.5f, color), (1, color.Darken(.32f))));
        // Gold at .5 over lead at 1.25 leaves a dark line of .375 on each side; the order matters.
        canvas.Stroke(shape, 1.25f * lead, Lead);
        canvas.Stroke(shape, .5f * lead, Palette.Gold);
    }

    static void Wall(SKCanvas canvas, SKRect box, SKColor tone)
    {
        canvas.Fill(box, Ink.Down(box, tone, tone.Darken(.35f)));
        var (width, height) = (box.Width / 6, box.Width / 4.4f);
        // Rows advance by half a tile height and odd rows shift by half a width, so the lozenges
        // interlock. Starting at -1 covers the top and left edges.
        for (var row = -1; row * height / 2 < box.Height + height; row++)
            for (var column = -1; column < 8; column++)
            {
                var (x, y) = (box.Left + (column + row % 2 * .5f) * width, box.Top + row * height / 2);
                // The four tips are sharp. The points between them lie outside the straight edge
                // (.3 instead of .2 of the height at .3 of the width), so the sides bulge.
                var tile = Shape.Closed((x, y - height / 2, Bend.Sharp), (x + width * .3f, y - height * .3f),
                    (x + width / 2, y, Bend.Sharp), (x + width * .3f, y + height * .3f),
                    (x, y + height / 2, Bend.Sharp), (x - width * .3f, y + height * .3f),
                    (x - width / 2, y, Bend.Sharp), (x - width * .3f, y - height * .3f));
                // The index can be negative, down to -4 here; Vary adds 7 after the remainder, so
                // -4 gives 1 and still picks a shade.
                canvas.Fill(tile,
                    Ink.Down(tile.Bounds, Vary(tone, row + column * 3).Lighten(.1f), Vary(tone, row + column * 3).Darken(.25f)));
                canvas.Stroke(tile, box.Width * .003f, Palette.Gold.Fade(.4f));
            }
    }

    static SKPath Ring(float inner, float outer, float start, float sweep) => Figures.Build(path =>
    {
        // Skia counts arc angles from the right, so 90 degrees are taken off to start at the top:
        // a start of 30 degrees becomes -60.
        var (from, degrees) = (start * 180 / MathF.PI - 90, sweep * 180 / MathF.PI);
        path.ArcTo(new SKRect(-outer, -outer, outer, outer), from, degrees, true);
        // The inner arc runs backwards, and false joins it to the outer one by a line, so the
        // outline encloses just the ring segment.
        path.ArcTo(new SKRect(-inner, -inner, inner, inner), from + degrees, -degrees, false);
        path.Close();
    });

    /// <summary>
    /// Angle 0 points up and a quarter turn gives (reach, 0), as y grows downwards.
    /// </summary>
    static SKPoint At(float reach, float angle) => new(reach * MathF.Sin(angle), -reach * MathF.Cos(angle));

    /// <summary>No two neighbouring panes are of one melt.</summary>
    static SKColor Vary(SKColor color, int index) => (((index * 5 % 7) + 7) % 7) switch
    {
        0 or 4 => color.Lighten(.12f),
        1 or 5 => color.Darken(.14f),
        2 => color.Lighten(.2f),
        _ => color,
    };
}
