using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>Pointed arches on pillars along a race course, open to what lies behind.</summary>
static class Arcade
{
    const float Bay = Course.Block / 4;

    /// <summary>None stands on the edge of the block, where the next one would cut it.</summary>
    public static readonly float[] Pillars = [.. Enumerable.Range(0, 4).Select(static bay => (bay + .5f) * Bay)];

    public static void Paint(SKCanvas canvas, float top, SKColor stone, SKColor light)
    {
        foreach (var x in Pillars)
        {
            var arch = Figures.Lancet(new(x + 20, top, x + Bay - 20, Course.RoadTop + 40));
            canvas.Stroke(arch, 17, stone.Darken(.5f));
            canvas.Stroke(arch, 12, Ink.Down(arch.Bounds, stone.Mix(light, .3f), stone));
            canvas.Stroke(arch, 2, Ink.Gilt(arch.Bounds));
        }
        foreach (var x in Pillars)
        {
            canvas.RoseHalo(x, top + 34, 34, Palette.Gold, .9f, 8, 1.4f);
            canvas.Column(x, top + 66, Course.RoadTop + 8, 40, stone, light, x < Course.Block / 2 ? 1 : -1);
        }
    }
}
