/*
 * Paints the workshop in layers from back to front, all from Paint: wall, windows and racks,
 * floor, hood, hearth, columns and barrels, then glow, anvil, sparks and a final darkening. The
 * furnishings have fixed coordinates mirrored about x 288, while the box sets only the extent of
 * the wall, floor and overlays. Masonry and Flagstones pass their stone colours through Firelit,
 * which warms them by their distance from Heart. Nothing is kept between calls, and noise and a
 * fixed seed stand in for chance, so the order of drawing is what must be preserved.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>The workshop: a hearth under a carved hood, blades on the wall, moonlight from above and sparks in the air.</summary>
public static class Forge
{
    static readonly SKColor Stone = SKColor.Parse("#3C2C4C"), Fire = SKColor.Parse("#FF8A34"), Iron = SKColor.Parse("#140C1C"),
        Wood = SKColor.Parse("#4A2824"), Steel = SKColor.Parse("#8C88B0"), Moon = SKColor.Parse("#8C9CF0");

    /// <summary>
    /// Both the glow laid over the room and the tint of single stones start here, so moving it
    /// shifts the two together.
    /// </summary>
    static readonly SKPoint Heart = new(288, 660);
    /// <summary>
    /// The hearth lies between these two heights. Mantel is also written into a path string, where
    /// a whole number avoids a decimal mark that would depend on the culture.
    /// </summary>
    const float FloorLine = 760, Mantel = 432;

    public static void Paint(SKCanvas canvas, SKRect box)
    {
        canvas.Fill(box, Iron);
        // The last row of blocks may hang below FloorLine; the floor painted later covers it.
        Masonry(canvas, new(box.Left, box.Top, box.Right, FloorLine), 58, 28, Stone.Darken(.25f));
        foreach (var side in new[] { -1, 1 })
        {
            Window(canvas, 288 + side * 172);
            Rack(canvas, 288 + side * 208);
        }
        Flagstones(canvas, new(box.Left, FloorLine, box.Right, box.Bottom));
        // The hood has to come first, because it also lays the masonry into which the hearth then
        // cuts its mouth.
        Hood(canvas);
        Hearth(canvas);
        foreach (var side in new[] { -1, 1 })
        {
            // Passing -side turns the lit edge inwards: the left column gets 1, the right one -1.
            // This pair, at x 150 and 426, stands on the edges of the masonry around the hearth.
            canvas.Column(288 + side * 138, Mantel + 22, FloorLine + 14, 32, Stone, Fire, -side);
            canvas.Column(288 + side * 284, -30, FloorLine + 44, 46, Stone.Darken(.3f), Fire.Darken(.2f), -side);
            // Moonlight from each window widens from 44 to 124 on its way down and drifts inwards,
            // on the left from x 116 to 198.
            canvas.Beam(new(266 + side * 172, 200), new(310 + side * 172, 200), new(350 + side * 90, 900), new(226 + side * 90, 900),
                Moon.Fade(.13f), 10);
            Barrel(canvas, 288 + side * 216, 900);
        }
        // Screen can only lighten, so the glow leaves dark things in place. It is laid before the
        // anvil, which stays a dark shape in front of the fire.
        canvas.Fill(box, Ink.Around(Heart, 400, (0, Fire.Fade(.36f)), (.45f, Fire.Darken(.2f).Fade(.13f)), (1, Fire.Fade(0))), 0,
            SKBlendMode.Screen);
        Anvil(canvas, 288, 870);
        canvas.Sparks(new(60, 300, 516, 900), 110, Fire, 7);
        // Comes last so that it darkens the sparks and the anvil too: strong at the top, nearly
        // gone by a quarter of the height, and back again below .82.
        canvas.Fill(box, Ink.Down(box, (0, Palette.DeepNight.Fade(.8f)), (.24f, Palette.DeepNight.Fade(.1f)),
            (.82f, Palette.DeepNight.Fade(0)), (1, Palette.DeepNight.Fade(.8f))));
    }

    /// <summary>Hewn blocks, no two alike, whose lower edges catch the fire.</summary>
    static void Masonry(SKCanvas canvas, SKRect wall, float width, float height, SKColor stone)
    {
        // This dark ground is the mortar that shows between the blocks.
        canvas.Fill(wall, stone.Darken(.7f));
        // Each row starts a different distance left of the wall, so the joints do not line up. The
        // inner loop has no step of its own; the body moves x.
        for (var (row, y) = (0, wall.Top); y < wall.Bottom; row++, y += height)
            for (var x = wall.Left - width * Noise.At(row * 7.3f, 1); x < wall.Right;)
            {
                var chance = Noise.At(x * .37f, row * 5.7f, 3);
                // A chance of .5 makes a block 1.05 times the given width. The last block of a row
                // may pass the wall's right edge, so callers that need a sharp outline clip.
                var block = SKRect.Create(x, y, width * (.65f + chance * .8f), height).Inset(.9f);
                var tone = Firelit(stone.Darken(Noise.At(row * 3.1f, x * .53f, 8) * .4f), block.MidX, block.MidY);
                canvas.Fill(Figures.Box(block, 3), Ink.Down(block, (0, tone.Darken(.2f)), (.85f, tone), (1, tone.Lighten(.12f))));
                // Undoes the inset, so the next block begins at this one's full edge and the joint
                // is .9 from either side.
                x = block.Right + .9f;
            }
        // Cloud noise drives only the opacity, at up to .4, which leaves irregular stains over
        // blocks and mortar alike.
        canvas.Paint(wall, 1, (x, y) => new(.04f, .02f, .08f, Noise.Step(.35f, .9f, Noise.Cloud(x / 34, y / 46, 5, 2)) * .4f));
    }

    /// <summary>
    /// The share of fire is .5 at Heart and falls off exponentially: about .18 at a distance of 150
    /// and .07 at 300.
    /// </summary>
    static SKColor Firelit(SKColor color, float x, float y) => color.Mix(Fire, .5f * MathF.Exp(-SKPoint.Distance(new(x, y), Heart) / 150));

    static void Window(SKCanvas canvas, float x)
    {
        var opening = Figures.Lancet(new(x - 34, 130, x + 34, 350));
        // The narrower second stroke leaves a dark rim of 2.5 on the frame. The glass, filled
        // afterwards, hides the inner half of both strokes.
        canvas.Stroke(opening, 20, Stone.Darken(.65f));
        canvas.Stroke(opening, 15, Ink.Down(opening.Bounds, Stone.Mix(Moon, .2f), Stone.Darken(.2f)));
        canvas.Fill(opening, Ink.Down(opening.Bounds, SKColor.Parse("#161A4C"), SKColor.Parse("#34388C"), SKColor.Parse("#6A5CB0")));
        canvas.Inside(opening, () =>
        {
            // The crossing lines fall 88 over the width of the window, so they begin well above
            // its top to fill the arch as well. The clip removes what lies outside.
            for (var y = 60; y < 420; y += 22)
                foreach (var side in new[] { -1, 1 })
                    canvas.Line(x - side * 34, y, x + side * 34, y + 88, 1.1f, Iron.Fade(.8f));
        });
        canvas.Line(x, 134, x, 350, 4, Stone.Darken(.55f));
        canvas.EdgeShade(opening, Iron, 4);
    }

    /// <summary>Three finished swords, hung by their guards.</summary>
    static void Rack(SKCanvas canvas, float x)
    {
        var rail = SKRect.Create(x - 50, 508, 100, 12);
        canvas.Shadow(Figures.Box(rail), 4, 4, Iron);
        canvas.Fill(rail, Ink.Down(rail, Wood.Darken(.4f), Wood.Mix(Fire, .25f)));
        // Hung at 504, each guard's tips come down to 508, exactly the top of the rail. The long
        // middle blade ends at 700, clear of the floor.
        foreach (var (offset, length) in new[] { (-27f, 150f), (0, 196), (27, 150) })
            canvas.At(x + offset, 504, 1, 0, () => Sword(canvas, length));
    }

    /// <summary>
    /// Drawn around the guard as origin, with the blade pointing down and the grip above; the
    /// caller moves it into place. The length includes the 18 units of the point.
    /// </summary>
    static void Sword(SKCanvas canvas, float length)
    {
        var blade = Figures.Polygon((-5.5f, 0), (5.5f, 0), (4.5f, length - 18), (0, length), (-4.5f, length - 18));
        canvas.Shadow(blade, 3, 4, Iron);
        canvas.Fill(blade, Ink.Down(blade.Bounds, Steel, Steel.Lighten(.3f), Steel.Mix(Fire, .55f)));
        // Darkens one half of the blade, which gives it a ridge down the middle.
        canvas.Fill(Figures.Polygon((0, 0), (5.5f, 0), (4.5f, length - 18), (0, length)), Iron.Fade(.45f));
        canvas.Line(0, -30, 0, 0, 5, Palette.Wine);
        // Guard and pommel are joined into one shape so that a single gold gradient runs over
        // both.
        var guard = Figures.Outline("M-14 4Q-13 -4 0 -5Q13 -4 14 4Q8 0 0 4Q-8 0 -14 4Z").And(Figures.Diamond(0, -33, 9, 11));
        canvas.Fill(guard, Ink.Gold(guard.Bounds));
    }

    static void Flagstones(SKCanvas canvas, SKRect floor)
    {
        // All joints between columns aim at the point (288, 600). One unit across is 67 wide at y
        // 760 and 126 at y 900, so the floor has to lie below 600.
        SKPoint On(float across, float y) => new(288 + across * (y - 600) * .42f, y);

        canvas.Fill(floor, Iron);
        // Six units to either side reach 403 from the centre even at the back edge, enough for a
        // room 576 wide. Odd rows are shifted by half a slab.
        for (var (row, y, height) = (0, floor.Top, 13f); y < floor.Bottom; row++, y += height, height *= 1.24f)
            for (var left = -6 + row % 2 * .5f; left < 6; left++)
            {
                // Slabs stop short of their neighbours, and the iron ground shows through as
                // joints that widen towards the viewer.
                var (right, foot) = (left + .975f, y + height * .93f);
                var slab = Figures.Build(path => path.AddPoly([On(left, y), On(right, y), On(right, foot), On(left, foot)], true));
                // Measures the light from 50 higher than the slab, which brings the back rows
                // closer to Heart and warms the floor in front of the fire.
                var tone = Firelit(Stone.Darken(.2f + Noise.At(left * 3.3f, row * 4.7f) * .4f), slab.Bounds.MidX, y - 50);
                canvas.Fill(slab, Ink.Down(slab.Bounds, (0, tone.Lighten(.12f)), (.15f, tone), (1, tone.Darken(.25f))));
            }
        canvas.Fill(floor, Ink.Down(floor, (0, Iron.Fade(.7f)), (.12f, Iron.Fade(0))));
    }

    /// <summary>The chimney, which bears the sign of the world, and the mantel on which it rests.</summary>
    static void Hood(SKCanvas canvas)
    {
        var hood = Figures.Outline($"M222 0V170C220 290 180 370 138 {Mantel}H438C396 370 356 290 354 170V0Z");
        canvas.Shadow(hood, 0, 16, Iron);
        // Masonry fills the whole bounding box, so it must be clipped to the curved hood.
        canvas.Inside(hood, () => Masonry(canvas, hood.Bounds, 40, 20, Stone.Lighten(.05f)));
        canvas.EdgeShade(hood, Iron.Fade(.9f), 14);
        canvas.Stroke(hood, 2, Stone.Mix(Moon, .3f));
        canvas.Dot(288, 328, 62, Stone.Darken(.7f));
        canvas.Stroke(Figures.Circle(288, 328, 62), 4, Ink.Metal(new(226, 266, 350, 390), Palette.Gold.Darken(.3f)));
        canvas.RoseHalo(288, 328, 52, Palette.Gold.Mix(Fire, .4f), .85f);
        Masonry(canvas, new(150, Mantel, 426, FloorLine), 40, 24, Stone);
        // The lower slab, from 438 to 456, comes first; the broader upper one ends exactly on its
        // top and casts a shadow over it. The candles stand at Mantel - 8, the top of the upper
        // slab.
        foreach (var (y, high, half) in new[] { (Mantel + 6, 18f, 160f), (Mantel - 8, 14, 172) })
        {
            var slab = SKRect.Create(288 - half, y, half * 2, high);
            canvas.Shadow(Figures.Box(slab), 5, 5, Iron);
            canvas.Fill(Figures.Box(slab, 3), Ink.Down(slab, Stone.Lighten(.14f), Stone.Darken(.2f), Stone.Mix(Fire, .3f)));
        }
        // Seventeen studs centred about x 288, at half the height of the lower slab.
        for (var x = 144; x <= 432; x += 18) canvas.Fill(Figures.Diamond(x, Mantel + 15, 7, 8), Palette.Gold.Fade(.6f));
        foreach (var (x, height) in new[] { (132f, 24f), (150, 16), (428, 18), (445, 26) }) canvas.Candle(x, Mantel - 8, height, Fire);
    }

    static void Hearth(SKCanvas canvas)
    {
        var mouth = Figures.Lancet(new(194, 490, 382, FloorLine - 4));
        // Widest first, so each narrower moulding lies on the one before and the arch brightens
        // towards the fire. The clip keeps the strokes off the floor.
        foreach (var (width, tone) in new[] { (46f, Stone.Darken(.1f)), (28, Stone.Mix(Fire, .16f)), (12, Stone.Mix(Fire, .36f)) })
            canvas.Inside(Shape.Box(0, 0, 576, FloorLine), () =>
            {
                canvas.Stroke(mouth, width, Iron);
                canvas.Stroke(mouth, width - 3, Ink.Down(mouth.Bounds, tone.Darken(.3f), tone, tone.Mix(Fire, .2f)));
            });
        // The order builds depth: sooty bricks, shade, flames, and the coals in front. The clip
        // cuts off coals and bricks that overrun the arch.
        canvas.Inside(mouth, () =>
        {
            Masonry(canvas, mouth.Bounds, 28, 14, Palette.Wine);
            canvas.Fill(mouth, Ink.Down(mouth.Bounds, Iron, Iron.Fade(.6f), Fire.Fade(.3f)));
            canvas.EdgeShade(mouth, Iron, 14);
            canvas.Paint(mouth.Bounds, 2, Flames);
            Coals(canvas);
        });
        var step = SKRect.Create(160, FloorLine - 6, 256, 20);
        canvas.Shadow(Figures.Box(step), 6, 5, Iron);
        canvas.Fill(Figures.Box(step, 3), Ink.Down(step, (0, Stone.Mix(Fire, .75f)), (.3f, Stone.Mix(Fire, .2f)), (1, Stone.Darken(.5f))));
    }

    /// <summary>
    /// Called for points of the hearth to give colour and opacity. Height is 0 at the floor and 1
    /// at y 530; it widens the sway and lowers the tongue, so flames stay rooted and thin out
    /// upwards. The square term holds them to the middle, taking about .37 at the sides of the
    /// arch. Cubing the heat in the third component lets only the hottest parts turn pale.
    /// </summary>
    static Vector4 Flames(float x, float y)
    {
        var height = (FloorLine - y) / 230;
        var sway = (Noise.Cloud(x / 60, y / 44, 3, 4) - .5f) * 70 * height;
        var tongue = Noise.Cloud((x + sway) / 20, y / 84 + 4, 3, 6) - height * .72f + .24f - MathF.Pow(MathF.Abs(x - 288) / 130, 2) * .7f;
        var heat = Noise.Step(.05f, .62f, tongue);
        return new(.86f + heat * .3f, .18f + heat * .7f, .08f + heat * heat * heat * .5f, Noise.Step(.02f, .16f, tongue));
    }

    static void Coals(SKCanvas canvas)
    {
        var random = new Random(3);
        // Four rows, from far to near. The term with .12 lowers the coals by up to about 11 at the
        // sides, which heaps them in the middle.
        for (var y = FloorLine - 26; y < FloorLine; y += 7)
            for (var x = 196f; x < 384; x += 11 + random.Next(8))
            {
                var coal = Figures.Star(x, y + MathF.Abs(x - 288) * .12f + random.Next(5), 10, 8, 3, random.Next(120));
                canvas.Fill(coal, Palette.Wine.Mix(Iron, random.NextSingle()));
                canvas.EdgeShade(coal, Fire, 1.4f, 0, 1.5f);
            }
    }

    /// <summary>
    /// Works in its own coordinates with the foot at 0, but x still decides which side is lit: a
    /// barrel left of 288 gets its light on the right.
    /// </summary>
    static void Barrel(SKCanvas canvas, float x, float foot) => canvas.At(x, foot, 1, 0, () =>
    {
        var body = Figures.Outline("M-40 -112Q-54 -56 -40 0Q0 14 40 0Q54 -56 40 -112Z");
        var (lit, dark) = (Wood.Mix(Fire, .3f), Wood.Darken(.75f));
        canvas.Fill(Shape.Ellipse(0, 4, 60, 14), Iron, 6);
        canvas.Fill(body, Ink.Across(body.Bounds, x < 288 ? dark : lit, Wood.Darken(.4f), x < 288 ? lit : dark));
        canvas.Inside(body, () =>
        {
            // Staves bow outwards by a third at the middle: stave 15 bends towards 20, stave 30
            // towards 40. The division is between integers and exact for these steps.
            for (var stave = -30; stave <= 30; stave += 15)
                canvas.Stroke(Figures.Outline($"M{stave} -112Q{stave * 4 / 3} -56 {stave} 10"), 1.2f, Iron.Fade(.7f));
            foreach (var y in new[] { -90, -26 })
            {
                var hoop = Figures.Outline($"M-52 {y}Q0 {y + 18} 52 {y}");
                canvas.Stroke(hoop, 8, Iron);
                canvas.Stroke(hoop.Moved(0, -3), 1, Steel.Fade(.5f));
            }
        });
        var water = Shape.Ellipse(0, -112, 40, 9);
        canvas.Fill(water, Ink.Down(water.Bounds, Stone.Mix(Fire, .4f), Iron));
        canvas.Stroke(water, 3.5f, lit);
    });

    /// <summary>
    /// Builds upwards from the ground shadow: block, iron band, the block's top, then the anvil
    /// standing on it. The face goes last, and its lower edge matches the body's top from -54 to 92
    /// at -78, so change both outlines together.
    /// </summary>
    static void Anvil(SKCanvas canvas, float x, float y)
    {
        var block = Figures.Outline("M-60 0H60L68 78Q0 96 -68 78Z").Moved(x, y + 14);
        canvas.Fill(Shape.Ellipse(x, y + 104, 120, 26), Iron.Fade(.85f), 10);
        canvas.Fill(block, Ink.Across(block.Bounds, Wood.Mix(Fire, .2f), Wood.Darken(.6f), Wood.Darken(.4f), Wood.Darken(.7f),
            Wood.Mix(Fire, .2f)));
        canvas.Inside(block, () => canvas.Stroke(Figures.Outline("M-70 0Q0 18 70 0").Moved(x, y + 62), 10, Iron));
        canvas.Fill(Shape.Ellipse(x, y + 14, 60, 11), Wood.Mix(Fire, .28f));
        var anvil = Figures.Outline("M-112 -66Q-80 -72 -54 -70V-78H92V-58Q50 -52 34 -34Q26 -10 50 4V18H22Q0 6 -22 18H-50V4Q-26 -10 -34 -34"
            + "Q-84 -38 -112 -66Z").Moved(x, y);
        canvas.Fill(anvil, Ink.Down(anvil.Bounds, (0, Steel.Darken(.2f)), (.22f, Steel.Darken(.6f)), (.55f, Iron), (1, Stone.Darken(.4f))));
        // Light along the edges, moved slightly down and blended with Screen, sets the dark body
        // off from the room.
        canvas.EdgeShade(anvil, Fire.Lighten(.2f), 1.6f, 0, 2.5f, SKBlendMode.Screen);
        canvas.Stroke(anvil, 1.2f, Iron);
        var face = Figures.Polygon((-54, -78), (-46, -88), (84, -88), (92, -78)).Moved(x, y);
        canvas.Fill(face, Ink.Across(face.Bounds, Steel.Mix(Fire, .4f), Palette.PaleGold.Mix(Fire, .4f), Steel.Mix(Fire, .3f)));
    }
}
