using System.Numerics;
using SkiaSharp;

namespace Velda.Content.Art.Drawing;

/// <summary>Surfaces that are reckoned point by point, such as skies and mist.</summary>
public static class Pixels
{
    extension(SKCanvas canvas)
    {
        /// <summary>Fills the box with what the brush says for each place in it; the colour is red, green, blue and opacity.</summary>
        /// <param name="fineness">Points for each unit: soft things need few.</param>
        public void Paint(SKRect box, float fineness, Func<float, float, Vector4> brush, SKBlendMode blend = SKBlendMode.SrcOver)
        {
            using var bitmap = Reckon(box, fineness, brush);
            using var image = SKImage.FromBitmap(bitmap);
            using var paint = new SKPaint { BlendMode = blend };
            canvas.DrawImage(image, box, new SKSamplingOptions(SKCubicResampler.Mitchell), paint);
        }
    }

    /// <summary>Makes a surface repeat: towards its end it turns into what lies before its start.</summary>
    public static Func<float, float, Vector4> Seamless(float span, Func<float, float, Vector4> brush) => (x, y) =>
    {
        var share = Noise.Step(span * .74f, span, x);
        if (share <= 0)
            return brush(x, y);
        var (end, start) = (brush(x, y), brush(x - span, y));
        var opacity = end.W + (start.W - end.W) * share;
        return opacity <= 0 ? default : ((end * end.W * (1 - share) + start * start.W * share) / opacity) with { W = opacity };
    };

    static SKBitmap Reckon(SKRect box, float fineness, Func<float, float, Vector4> brush)
    {
        var (columns, rows) = ((int)MathF.Ceiling(box.Width * fineness), (int)MathF.Ceiling(box.Height * fineness));
        var bitmap = new SKBitmap(new SKImageInfo(columns, rows, SKColorType.Rgba8888, SKAlphaType.Premul));
        var pixels = new uint[columns * rows];
        Parallel.For(0, rows, row =>
        {
            for (var column = 0; column < columns; column++)
            {
                var color = brush(box.Left + (column + .5f) / fineness, box.Top + (row + .5f) / fineness);
                pixels[row * columns + column] = Pack(color, Grain(column, row));
            }
        });
        System.Runtime.InteropServices.MemoryMarshal.AsBytes<uint>(pixels).CopyTo(bitmap.GetPixelSpan());
        return bitmap;
    }

    static uint Pack(Vector4 color, float grain)
    {
        var opacity = Math.Clamp(color.W, 0, 1);
        var alpha = (uint)(opacity * 255 + .5f);
        return Part(color.X, opacity, alpha, grain) | Part(color.Y, opacity, alpha, grain) << 8 | Part(color.Z, opacity, alpha,
            grain) << 16 | alpha << 24;
    }

    static uint Part(float value, float opacity, uint alpha, float grain) =>
        Math.Min(alpha, (uint)Math.Max(0, Math.Clamp(value, 0, 1) * opacity * 255 + grain));

    /// <summary>A little unevenness keeps dark gradients from showing steps.</summary>
    static float Grain(int column, int row)
    {
        var hash = (uint)(column * 1973 + row * 9277);
        hash = (hash ^ (hash >> 9)) * 2654435761;
        return (hash >> 16) / 65536f;
    }
}
