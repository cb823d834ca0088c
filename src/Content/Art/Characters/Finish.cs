using SkiaSharp;

namespace Velda.Content.Art.Characters;

/// <summary>The last light on a finished figure: warmth from above, dusk from below, and a rim where the moon touches it.</summary>
static class Finish
{
    static readonly SKColor Warm = SKColor.Parse("#FFE2B8"), Dusk = SKColor.Parse("#2A1048");

    /// <summary>The moon stands behind the figure on the right; from the left comes the blue of the night.</summary>
    static readonly SKColor Moon = SKColor.Parse("#B8FFC890"), Night = SKColor.Parse("#784060E0");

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
        using SKImage own = SKImage.FromBitmap(figure), image = SKImage.FromBitmap(whole ?? figure);
        canvas.Clear();
        canvas.Translate(-Margin, -Margin);
        canvas.DrawBitmap(figure, 0, 0, SKSamplingOptions.Default);
        Tint(canvas, top + Margin, foot + Margin);
        Rim(canvas, own, image, Moon, new(-MathF.Round(rim * 2.2f), MathF.Round(rim * 1.4f)), rim * .5f);
        Rim(canvas, own, image, Night, new(MathF.Round(rim * 1.8f), 0), rim * .6f);
        return lit;
    }

    /// <summary>Sets a figure before a light, which shines out round it; its own colours glow softly.</summary>
    public static void Against(SKCanvas canvas, SKRect box, SKBitmap figure, SKColor light)
    {
        using SKBitmap small = figure.Resize(new SKSizeI(96, 128), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var shine = SKColorFilter.CreateBlendMode(light, SKBlendMode.SrcIn);
        using var halo = new SKPaint { ColorFilter = shine, ImageFilter = SKImageFilter.CreateBlur(box.Width / 50, box.Width / 50) };
        using var bloom = new SKPaint { BlendMode = SKBlendMode.SoftLight, Color = SKColors.White.WithAlpha(70) };
        var smooth = new SKSamplingOptions(SKFilterMode.Linear);
        canvas.DrawBitmap(small, box, smooth, halo);
        canvas.DrawBitmap(figure, box, smooth);
        canvas.DrawBitmap(small, box, smooth, bloom);
    }

    public static void Tint(SKCanvas canvas, float top, float foot)
    {
        using var shader = SKShader.CreateLinearGradient(new(0, top), new(0, foot),
            [Warm.WithAlpha(30), Warm.WithAlpha(0), Dusk.WithAlpha(0), Dusk.WithAlpha(90)], [0, .26f, .5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.SrcATop };
        canvas.DrawPaint(paint);
    }

    /// <summary>Brightens what lies at one edge of the figure. Colours flare up in it, and the ink stays dark.</summary>
    /// <param name="away">From the lit edge into the figure.</param>
    static void Rim(SKCanvas canvas, SKImage figure, SKImage whole, SKColor light, SKPoint away, float blur)
    {
        float r = light.Red / 255f, g = light.Green / 255f, b = light.Blue / 255f;
        using var flare = SKColorFilter.CreateColorMatrix(
        [
            1 + r, r * .6f, r * .6f, 0, r * .1f,
            g * .6f, 1 + g, g * .6f, 0, g * .1f,
            b * .6f, b * .6f, 1 + b, 0, b * .1f,
            0, 0, 0, 1, 0,
        ]);
        using var layer = new SKPaint { BlendMode = SKBlendMode.SrcATop, Color = SKColors.White.WithAlpha(light.Alpha) };
        using var lit = new SKPaint { ColorFilter = flare };
        using var soft = SKImageFilter.CreateBlur(blur, blur);
        using var inside = new SKPaint { BlendMode = SKBlendMode.DstOut, ImageFilter = soft };
        canvas.SaveLayer(layer);
        canvas.DrawImage(figure, 0, 0, SKSamplingOptions.Default, lit);
        canvas.DrawImage(whole, away, SKSamplingOptions.Default, inside);
        canvas.Restore();
    }
}
