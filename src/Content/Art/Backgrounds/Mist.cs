using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>Banks of mist that lie between the layers of a picture.</summary>
public static class Mist
{
    /// <summary>Thickest towards the foot of the box; billows with light upper edges, torn at the top.</summary>
    public static void Paint(SKCanvas canvas, SKRect box, SKColor color, SKColor light, float thickness, int seed, float span = 0)
    {
        var (shade, bright) = (Tone(color), Tone(light));
        canvas.Paint(box, .7f, span > 0 ? Pixels.Seamless(span, Bank) : Bank);

        Vector4 Bank(float x, float y)
        {
            var height = (y - box.Top) / box.Height;
            var (u, v) = (x / 170 + seed * 3.7f, y / 60);
            var bend = (Noise.Cloud(u * .7f, v * .7f, 3, seed + 9) - .5f) * 1.3f;
            var depth = Noise.Cloud(u + bend, v + bend * .6f, 5, seed);
            var above = Noise.Cloud(u + bend, v + bend * .6f - .22f, 4, seed);
            var cover = Noise.Step(.62f, 1.05f, depth + height * .62f) * Noise.Step(1, .8f, height);
            var lit = Math.Clamp((depth - above) * 3.2f + .3f, 0, 1) * (1 - height * .5f);
            return Vector4.Lerp(shade, bright, lit) with { W = cover * thickness };
        }
    }

    static Vector4 Tone(SKColor color) => new(color.Red / 255f, color.Green / 255f, color.Blue / 255f, 1);
}
