/*
 * Paints three full-screen pictures for the opening film: a white moon among stars, a town under
 * that moon, and three shadowy figures. The sky called White is the base of the first two, and
 * Town only alters its moon, horizon and seed. Shadows places the figures, and Shadow draws a
 * single one around its own origin.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens;

/// <summary>What only the first film shows: the world under its white moon, and what walks there since.</summary>
static class PrologueFilm
{
    const string Folder = "Textures/Film";

    /// <summary>
    /// Has to stand above Town, which copies it during initialisation.
    /// </summary>
    static readonly Sky White =
        new("#050A24", "#122458", "#3A5C9C", "#A8BCE4", "#101C48", "#EAF2FF", new(330, 300), 150) { HasWhiteMoon = true, Clouds = .36f };

    static readonly Course Town =
        Courses.LitTown with { Sky = White with { Moon = new(520, 100), MoonSize = 44, HorizonAt = 400, Seed = 23 } };

    public static IEnumerable<Picture> All =>
    [
        Picture.Screen(Folder, "film_white_moon", (canvas, box) =>
        {
            White.Paint(canvas, box);
            // Sparks are kept out of a circle 14 wider than the moon, here 164, so that none lies
            // on its disc or close to its rim.
            canvas.Inside(Figures.Box(box).Without(Figures.Circle(White.Moon.X, White.Moon.Y, White.MoonSize + 14)), () =>
                canvas.Sparks(new(box.Left, box.Top, box.Right, 620), 130, SKColor.Parse("#DCEBFF"), 12));
        }),
        Picture.Screen(Folder, "film_town", (canvas, box) => Places.Paint(canvas, box, Town, Town.Vista)),
        Picture.Screen(Folder, "film_shadows", Shadows),
    ];

    /// <summary>Three of those who eat names, each taller than the last.</summary>
    static void Shadows(SKCanvas canvas, SKRect box)
    {
        // Listed from back to front: the largest stands lowest and is painted last. The cloak
        // rises 318 above its foot, which gives heights of about 210, 273 and 413.
        foreach (var (x, foot, size) in new[] { (110f, 640f, .66f), (470, 690, .86f), (280, 800, 1.3f) })
            canvas.At(x, foot, size, 0, () => Shadow(canvas));
    }

    static void Shadow(SKCanvas canvas)
    {
        var (dark, eyes) = (SKColor.Parse("#05020C"), SKColor.Parse("#FF5A5A"));
        var cloak = Figures.Polygon((0, -318), (22, -308), (36, -284), (40, -242), (74, -208), (86, -130), (122, -14), (96, -40), (100, 44),
            (72, 0), (54, 66), (28, 4), (6, 58), (-18, 2), (-46, 68), (-62, 0), (-96, 42), (-90, -40), (-120, -10), (-84, -130),
            (-72, -206), (-38, -240), (-36, -284), (-22, -308));
        canvas.Fill(Figures.Oval(new(-120, 20, 120, 66)), dark.Fade(.6f), 12);
        canvas.Fill(cloak, dark.Fade(.7f), 12);
        // Laid over a fainter pass of the same outline, whose soft rim stays visible around it.
        // The lower end fades to .2, so the figure dissolves towards the ground.
        canvas.Fill(cloak, Ink.Down(cloak.Bounds, (0, SKColor.Parse("#221440")), (.35f, dark), (.8f, dark), (1, dark.Fade(.2f))), 3);
        // The eyes tilt by opposite angles, and each halo is painted before the eye that lies on
        // it.
        foreach (var (x, turn) in new[] { (-17f, 20f), (13, -20) })
        {
            canvas.Dot(x, -254, 12, Palette.Crimson.Fade(.8f), 6, SKBlendMode.Screen);
            canvas.At(x, -254, 1, turn, () => canvas.Fill(Figures.Oval(new(-8, -3, 8, 3)), eyes, .8f));
        }
    }
}
