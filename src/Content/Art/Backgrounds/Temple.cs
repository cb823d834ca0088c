/*
 * Paints the whole temple in one pass from back to front, and each layer relies on those below it.
 * The window, columns, circle and beams have fixed places around x 288, while box bounds only the
 * backdrop, the floor, the sparks, the petals and the closing shade; another box therefore does
 * not move the architecture.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>The temple where spirits are called: columns, a circle on the floor and the light that rises from it.</summary>
public static class Temple
{
    public static void Paint(SKCanvas canvas, SKRect box, bool premium)
    {
        // Premium changes the colours here and the floor's third colour, and adds petals; the
        // layout stays the same.
        var (stone, light, deep) = premium
            ? (SKColor.Parse("#5A2440"), SKColor.Parse("#FFC46A"), SKColor.Parse("#1A0614"))
            : (SKColor.Parse("#2E3560"), SKColor.Parse("#8EC8FF"), SKColor.Parse("#070A20"));
        const float horizon = 600, middle = 288;

        canvas.Fill(box, Ink.Around(new(middle, 430), 640, (0, stone.Mix(light, .55f)), (.3f, stone), (.7f, stone.Mix(deep, .7f)),
            (1, deep)));
        var window = Figures.Circle(middle, 300, 172);
        canvas.Fill(window, light.Fade(.8f), 40, SKBlendMode.Screen);
        canvas.Fill(window, Ink.Around(new(middle, 300), 172, SKColors.White, light.Lighten(.35f), light, stone.Mix(light, .4f)));
        // The same rose twice: the broad dark one leaves a rim around the thin gold one painted
        // over it.
        canvas.RoseHalo(middle, 300, 172, stone.Darken(.55f), 1, 12, 6);
        canvas.RoseHalo(middle, 300, 172, Palette.Gold.Lighten(.2f), 1, 12, 1.6f);

        canvas.MarbleFloor(new(box.Left, horizon, box.Right, box.Bottom), horizon - 30, stone.Darken(.65f), stone.Lighten(.06f),
            premium ? SKColor.Parse("#8E102C") : SKColor.Parse("#24408A"));
        // Pairs run from far to near, each wider and with a lower foot, so that nearer columns
        // overlap farther ones. The sign -side turns with the side, which mirrors the lighting
        // about the window.
        foreach (var (reach, top, foot, width) in new[] { (96f, 168f, 622f, 26f), (152, 100, 668, 40), (236, -20, 770, 66) })
            foreach (var side in new[] { -1, 1 })
                canvas.Column(middle + side * reach, top, foot, width, stone.Darken(.1f), light, -side);

        canvas.Save();
        canvas.Translate(middle, 800);
        // Lays the circle flat on the floor: a radius of 218 stays 218 across but becomes about 74
        // in depth. Restore must come before the beams, which use plain coordinates.
        canvas.Scale(1, .34f);
        canvas.Dot(0, 0, 250, Ink.Around(new(0, 0), 250, light.Lighten(.5f).Fade(.85f), light.Fade(.4f), light.Fade(0)), 0,
            SKBlendMode.Screen);
        canvas.Layer(.8f, () => canvas.RoseHalo(0, 0, 218, light, 1, 12, 6), blur: 4);
        canvas.RoseHalo(0, 0, 218, light.Lighten(.7f), 1, 12, 2.4f);
        canvas.Restore();

        // From wide and faint to narrow and strong, so the light gathers in the middle. The beams
        // rise from y 800, the centre of the circle.
        foreach (var (half, opacity) in new[] { (120f, .22f), (70, .3f), (26, .5f) })
            canvas.Beam(new(middle - half, 800), new(middle + half, 800), new(middle + half * .8f, 120), new(middle - half * .8f, 120),
                light.Lighten(.5f).Fade(opacity), half * .25f);
        canvas.Sparks(box, 170, light, 5);
        if (premium)
            canvas.PetalWind(box, 46, SKColor.Parse("#D8284A"), 9);
        // Last, so that it darkens sparks and petals too; between .24 and .78 of the height it is
        // clear.
        canvas.Fill(box, Ink.Down(box, (0, deep.Fade(.7f)), (.24f, deep.Fade(0)), (.78f, deep.Fade(0)), (1, deep.Fade(.9f))));
    }
}
