using SkiaSharp;

namespace Velda.Content.Art.Characters;

/// <summary>The last light on a finished figure: warmth from above, dusk from below, and a rim where the moon touches it.</summary>
static class Finish
{
    static readonly SKColor Warm = SKColor.Parse("#FFE2B8"), Dusk = SKColor.Parse("#2A1048"), Moon = SKColor.Parse("#FFE9C4");

    /// <summary>Round a drawing there must be this much room, so that no light falls on its cut edges.</summary>
    public const int Margin = 16;

    /// <param name="top">Where the figure's head begins, seen from this picture.</param>
    /// <param name="foot">Where its dusk is deepest.</param>
    public static SKBitmap Lit(SKBitmap figure, float rim, float top, float foot)
    {
        var lit = new SKBitmap(figure.Info.WithSize(figure.Width - 2 * Margin, figure.Height - 2 * Margin));
        using var canvas = new SKCanvas(lit);
        using SKImage image = SKImage.FromBitmap(figure);
        canvas.Clear();
        canvas.Translate(-Margin, -Margin);
        canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default, null);
        Tint(canvas, top + Margin, foot + Margin);
        Rim(canvas, image, rim, -rim * .7f, .72f, 0);
        Rim(canvas, image, rim * 3, -rim * 2, .22f, rim * 1.5f);
        return lit;
    }

    static void Tint(SKCanvas canvas, float top, float foot)
    {
        using var shader = SKShader.CreateLinearGradient(new(0, top), new(0, foot),
            [Warm.WithAlpha(30), Warm.WithAlpha(0), Dusk.WithAlpha(0), Dusk.WithAlpha(90)], [0, .26f, .5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.SrcATop };
        canvas.DrawPaint(paint);
    }

    /// <summary>Lights what a figure moved to the left no longer covers.</summary>
    static void Rim(SKCanvas canvas, SKImage image, float dx, float dy, float strength, float blur)
    {
        using var layer = new SKPaint { BlendMode = SKBlendMode.SrcATop, Color = SKColors.White.WithAlpha((byte)(strength * 255)) };
        using var moon = SKColorFilter.CreateBlendMode(Moon, SKBlendMode.SrcIn);
        using var whole = new SKPaint { ColorFilter = moon };
        using var soft = blur > 0 ? SKImageFilter.CreateBlur(blur, blur) : null;
        using var moved = new SKPaint { BlendMode = SKBlendMode.DstOut, ImageFilter = soft };
        canvas.SaveLayer(layer);
        canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default, whole);
        canvas.DrawImage(image, -dx, -dy, SKSamplingOptions.Default, moved);
        canvas.Restore();
    }
}
