using SkiaSharp;

namespace Velda.Content.Art.Characters;

/// <summary>The last light on a finished figure: warmth from above, dusk from below, and a rim where the moon touches it.</summary>
static class Finish
{
    static readonly SKColor Warm = SKColor.Parse("#FFE2B8"), Dusk = SKColor.Parse("#2A1048"), Moon = SKColor.Parse("#FFE9C4");

    /// <summary>Round a drawing there must be this much room, so that no light falls on its cut edges.</summary>
    public const int Margin = 16;

    /// <summary>In the figure's own units: where the warmth begins, and where the dusk is deepest.</summary>
    public const float Top = -200, Foot = 1250;

    /// <param name="top">Where the figure's head begins, seen from this picture.</param>
    /// <param name="foot">Where its dusk is deepest.</param>
    /// <param name="whole">When the picture is one layer of a figure: all of it, in the same place. Only its outline is lit.</param>
    public static SKBitmap Lit(SKBitmap figure, float rim, float top, float foot, SKBitmap? whole = null)
    {
        var lit = new SKBitmap(figure.Info.WithSize(figure.Width - 2 * Margin, figure.Height - 2 * Margin));
        using var canvas = new SKCanvas(lit);
        using SKImage image = SKImage.FromBitmap(whole ?? figure);
        canvas.Clear();
        canvas.Translate(-Margin, -Margin);
        canvas.DrawBitmap(figure, 0, 0, SKSamplingOptions.Default);
        Tint(canvas, top + Margin, foot + Margin);
        Rim(canvas, image, rim);
        Glow(canvas, image, rim * 3);
        return lit;
    }

    public static void Tint(SKCanvas canvas, float top, float foot)
    {
        using var shader = SKShader.CreateLinearGradient(new(0, top), new(0, foot),
            [Warm.WithAlpha(30), Warm.WithAlpha(0), Dusk.WithAlpha(0), Dusk.WithAlpha(90)], [0, .26f, .5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.SrcATop };
        canvas.DrawPaint(paint);
    }

    /// <summary>A fine bright line on the side of the moon.</summary>
    static void Rim(SKCanvas canvas, SKImage image, float width)
    {
        using var layer = new SKPaint { BlendMode = SKBlendMode.SrcATop, Color = SKColors.White.WithAlpha(184) };
        canvas.SaveLayer(layer);
        Crescent(canvas, image, width, 0);
        canvas.Restore();
    }

    /// <summary>A soft light behind the line, reckoned on a small copy: it looks the same and takes a tenth of the time.</summary>
    static void Glow(SKCanvas canvas, SKImage image, float width)
    {
        const int less = 4;
        var info = new SKImageInfo(image.Width / less, image.Height / less, SKColorType.Rgba8888, SKAlphaType.Premul);
        using SKSurface copy = SKSurface.Create(info), light = SKSurface.Create(info);
        copy.Canvas.DrawImage(image, SKRect.Create(info.Width, info.Height), new SKSamplingOptions(SKFilterMode.Linear), null);
        using (SKImage small = copy.Snapshot()) Crescent(light.Canvas, small, width / less, width * .5f / less);
        using SKImage glow = light.Snapshot();
        using var paint = new SKPaint { BlendMode = SKBlendMode.SrcATop, Color = SKColors.White.WithAlpha(56) };
        canvas.DrawImage(glow, SKRect.Create(image.Width, image.Height), new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    /// <summary>What a figure moved to the lower left no longer covers, in the colour of the moon.</summary>
    static void Crescent(SKCanvas canvas, SKImage image, float width, float blur)
    {
        using var moon = SKColorFilter.CreateBlendMode(Moon, SKBlendMode.SrcIn);
        using var whole = new SKPaint { ColorFilter = moon };
        using var soft = blur > 0 ? SKImageFilter.CreateBlur(blur, blur) : null;
        using var moved = new SKPaint { BlendMode = SKBlendMode.DstOut, ImageFilter = soft };
        canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default, whole);
        canvas.DrawImage(image, -width, width * .7f, SKSamplingOptions.Default, moved);
    }
}
