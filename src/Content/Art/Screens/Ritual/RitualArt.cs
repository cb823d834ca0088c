/*
 * Provides the sprites and full-screen pictures of a ritual. Bed paints the ring of roses twice,
 * with other colours but the same layout, and Fall paints a red picture with petals instead. The
 * small painters below serve the sprite table.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Ritual;

/// <summary>The bed of roses on which a slayer is woken, by night and in the lamp's light, and the small things around it.</summary>
static class RitualArt
{
    const string Folder = "Textures/Scenens/Ritual";

    public static readonly SpriteTable Sprites = new("Ritual")
    {
        { "name_plate", 250, 46, (40, 20), Plates.Pointed(Material.Glass) },
        { "halo", 300, (canvas, box) => canvas.RoseHalo(box.MidX, box.MidY, 145, SKColors.White, 1) },
        { "petal", 32, (canvas, box) => canvas.Petal(box.MidX, box.MidY, 12, 0, SKColor.Parse("#FF9CB0")) },
        { "mark", 132, Mark },
        { "veil", 72, 128, Veil },
        { "band", 128, 32, Band },
        { "rise", 28, 22, (canvas, box) => canvas.Fill(Figures.Polygon((5, 2), (25, 11), (5, 20), (10, 11)), Ink.Gilt(box)) },
    };

    public static IEnumerable<Picture> Pictures =>
    [
        Picture.Screen(Folder, "ritual_night", (canvas, box) => Bed(canvas, box, "#4A5C9C", "#161A44", "#6C78B4", "#1E3050")),
        Picture.Screen(Folder, "ritual_morning", (canvas, box) => Bed(canvas, box, "#FFF0C8", "#C8606A", "#F8C4C8", "#5E7A4A")),
        Picture.Screen(Folder, "victim_night", Fall),
    ];

    /// <summary>Both lights show the same roses, so that one can turn into the other.</summary>
    static void Bed(SKCanvas canvas, SKRect box, string light, string shade, string rose, string leaf)
    {
        var (bright, deep, bloom) = (SKColor.Parse(light), SKColor.Parse(shade), SKColor.Parse(rose));
        // The halo, the rings of roses and both gradients share this centre, so they move
        // together.
        var middle = new SKPoint(box.MidX, 390);
        canvas.Fill(box, Ink.Around(middle, 700, (0, bright), (.34f, bright.Mix(deep, .4f)), (.7f, deep), (1, deep.Darken(.5f))));
        canvas.RoseHalo(middle.X, middle.Y, 262, bright.Lighten(.5f), .7f, 16, 1.6f);
        // The fixed seed gives both lights the same roses. Each rose takes three numbers in turn,
        // for angle, size and rotation; one more or one fewer would shift all that follow.
        var random = new Random(7);
        // Painted from the inside out, so that the larger outer roses overlap the inner ones.
        foreach (var (radius, count, size) in new[] { (318f, 26, 30f), (385, 26, 40), (470, 26, 50), (570, 28, 58), (680, 30, 64) })
            for (var i = 0; i < count; i++)
            {
                // A rose strays by less than half a step: with 26 in a ring a step is 13.8 degrees
                // and the shift stays below 6.9, so neighbours keep their order.
                var (sin, cos) = MathF.SinCos((i + random.NextSingle() * .5f) * MathF.Tau / count);
                // One rose in five, starting with the third, leans to crimson. All sink into the
                // shade with distance, from 0 in the inner ring to 362 / 900, about .4, in the
                // outer.
                var tone = (i % 5 == 2 ? bloom.Mix(Palette.Crimson.Mix(deep, .4f), .75f) : bloom).Mix(deep, (radius - 318) / 900);
                // The rings are narrower than high: the inner one reaches 286 to the side and 318
                // up and down.
                canvas.Rose(middle.X + cos * radius * .9f, middle.Y + sin * radius, size * (.85f + random.NextSingle() * .3f), tone,
                    random.Next(360), SKColor.Parse(leaf));
            }
        // Comes after the roses, to tint them too: light at the centre, nothing halfway, dark at
        // the rim.
        canvas.Fill(box, Ink.Around(middle, 720, (0, bright.Fade(.2f)), (.5f, deep.Fade(0)), (1, deep.Darken(.6f).Fade(.7f))));
        canvas.Sparks(box, 60, bright, 2);
    }

    static void Fall(SKCanvas canvas, SKRect box)
    {
        canvas.Fill(box, Ink.Around(new(box.MidX, 300), 760, (0, SKColor.Parse("#E8606A")), (.3f, Palette.Crimson), (.6f, Palette.Wine),
            (1, Palette.DeepNight)));
        // Screen can only brighten, so the glow lifts the red without covering it.
        canvas.Dot(box.MidX, 300, 210, SKColor.Parse("#FFD8C8").Fade(.5f), 30, SKBlendMode.Screen);
        canvas.RoseHalo(box.MidX, 300, 270, Palette.PaleGold, .6f, 16, 1.6f);
        canvas.PetalWind(box, 40, SKColor.Parse("#D8284A"), 3);
        canvas.Sparks(box, 50, Palette.PaleGold, 8);
    }

    static void Mark(SKCanvas canvas, SKRect box)
    {
        var ring = Figures.Circle(box.MidX, box.MidY, 50);
        // The blurred stroke goes below the thin one, which gives the ring a glow with a sharp
        // core.
        canvas.Stroke(ring, 7, SKColor.Parse("#FFB860").Fade(.8f), blur: 4);
        canvas.Stroke(ring, 2, Palette.PaleGold);
        // Each glint is drawn at the top of the ring, 50 above the centre, and the canvas is
        // turned by 0, 90, 180 and 270 degrees.
        for (var turn = 0; turn < 4; turn++)
            canvas.At(box.MidX, box.MidY, 1, turn * 90, () => canvas.Fill(Figures.Glint(0, -50, 16, 24), SKColors.White));
    }

    /// <summary>
    /// Thinnest at 42 percent of the height, about 54 of 128, and denser outwards from an opacity
    /// of .3 to .85.
    /// </summary>
    static void Veil(SKCanvas canvas, SKRect box) => canvas.Fill(box, Ink.Around(new(box.MidX, box.Height * .42f), box.Height * .6f,
        (0, SKColor.Parse("#28347C").Fade(.3f)), (.45f, SKColor.Parse("#182058").Fade(.5f)), (1, Palette.DeepNight.Fade(.85f))));

    /// <summary>
    /// Of 128 by 32 this fills the inner 100 by 20 and leaves a margin all round.
    /// </summary>
    static void Band(SKCanvas canvas, SKRect box) => canvas.Fill(box.Inset(14, 6), Palette.DeepNight.Fade(.7f), 3);
}
