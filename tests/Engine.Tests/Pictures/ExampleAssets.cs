/*
 * Supplies the example scenes with an atlas, a photo and a star that are painted by code, so no
 * picture files have to lie beside the tests. Each picture is painted once, when the static fields
 * are set up, and Find then hands the same objects to every scene. Draw does the common work of
 * making a bitmap, running a painter on it and turning the result into a texture. A change to any
 * shape or colour here can change how the example scenes look.
 */
using SkiaSharp;

namespace Velda.Engine.Tests;

/// <summary>Plain pictures for the example scenes, drawn on the spot.</summary>
static class ExampleAssets
{
    static readonly Atlas s_atlas = DrawAtlas();
    static readonly Texture s_photo = DrawPhoto();
    static readonly Texture s_star = Draw("star", 160, 160, static canvas => Star(canvas, new(80, 80), 80, SKColors.White));

    /// <summary>
    /// The photo answers for every texture path except "star", even a misspelt one; types other
    /// than Sprite and Texture get null.
    /// </summary>
    public static object? Find(Type type, string path)
    {
        if (type == typeof(Sprite)) return s_atlas.Find(path);
        if (type == typeof(Texture)) return path == "star" ? s_star : s_photo;
        return null;
    }

    static Atlas DrawAtlas()
    {
        // Shapes must stay inside the areas added below. SKRect takes left, top, right, bottom,
        // while the atlas areas are x, y, width, height: the track is drawn from 65 to 95 within
        // 64 to 96. The disc reaches 44 + 3 = 47 from its middle at 176, so 129 to 223 within 128
        // to 224.
        var atlas = new Atlas("examples", Draw("examples", 512, 128, static canvas =>
        {
            Box(canvas, new(1, 1, 63, 63), 16, new(0xFFF4F0E4), new(0xFFB8A888));
            Box(canvas, new(65, 1, 95, 31), 14, new(0xFF1A2030), new(0xFF404860));
            Box(canvas, new(97, 1, 127, 31), 13, SKColors.White, new(0xFFD0D0D0));
            using var white = new SKPaint { IsAntialias = true, Color = SKColors.White };
            using var rim = new SKPaint { IsAntialias = true, Color = new(0xFF607090), IsStroke = true, StrokeWidth = 6 };
            canvas.DrawCircle(176, 48, 44, white);
            canvas.DrawCircle(176, 48, 44, rim);
            Star(canvas, new(256, 32), 30, new(0xFFFFD050));
            Polygon(canvas, [new(292, 4), new(348, 16), new(308, 60)], white);
        }));
        // The borders hold the whole rounded corners: margin 1 plus radius 16, 14 and 13 makes 17,
        // 15 and 14, against borders of 20, 15 and 14.
        atlas.Add("panel", new(0, 0, 64, 64), new Border(20, 20, 20, 20));
        atlas.Add("track", new(64, 0, 32, 32), new Border(15, 15, 15, 15));
        atlas.Add("fill", new(96, 0, 32, 32), new Border(14, 14, 14, 14));
        atlas.Add("disc", new(128, 0, 96, 96));
        atlas.Add("star", new(224, 0, 64, 64));
        atlas.Add("arrow", new(288, 0, 64, 64));
        return atlas;
    }

    static Texture DrawPhoto() => Draw("photo", 256, 256, static canvas =>
    {
        using var sky = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 256), [new(0xFF4060C0), new(0xFFFFC890)], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, 256, 256, sky);
        using var sun = new SKPaint { IsAntialias = true, Color = new(0xFFFFF0C0) };
        canvas.DrawCircle(150, 120, 40, sun);
        using var hill = new SKPaint { IsAntialias = true, Color = new(0xFF405838) };
        // The middle lies below the picture, so just the top of the circle shows, from y = 330 -
        // 170 = 160 downwards.
        canvas.DrawCircle(60, 330, 170, hill);
    });

    static Texture Draw(string name, int width, int height, Action<SKCanvas> draw)
    {
        using var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(pixels))
        {
            canvas.Clear(SKColors.Transparent);
            draw(canvas);
        }
        using var encoded = pixels.Encode(SKEncodedImageFormat.Png, 100);
        return Texture.FromBytes(encoded.ToArray(), name);
    }

    static void Box(SKCanvas canvas, SKRect area, float radius, SKColor color, SKColor edge)
    {
        using var fill = new SKPaint { IsAntialias = true, Color = color };
        using var rim = new SKPaint { IsAntialias = true, Color = edge, IsStroke = true, StrokeWidth = 3 };
        canvas.DrawRoundRect(area, radius, radius, fill);
        // A stroke lies half on each side of its line, so the line moves in by half of 3 and the
        // rim ends at the edge of the box. SKRect is a struct, so the caller's area stays as it
        // was.
        area.Inflate(-1.5f, -1.5f);
        canvas.DrawRoundRect(area, radius - 1.5f, radius - 1.5f, rim);
    }

    static void Star(SKCanvas canvas, SKPoint middle, float radius, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        Polygon(canvas, Enumerable.Range(0, 10).Select(i =>
        {
            // Ten corners stand 36 degrees apart, outer and inner in turn. The first points
            // straight up, since y grows downwards and the cosine is subtracted; with radius 30
            // the inner ones reach 13.5.
            var (angle, reach) = (i * MathF.PI / 5, i % 2 == 0 ? radius : radius * 0.45f);
            return new SKPoint(middle.X + reach * MathF.Sin(angle), middle.Y - reach * MathF.Cos(angle));
        }).ToArray(), paint);
    }

    static void Polygon(SKCanvas canvas, SKPoint[] corners, SKPaint paint)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, true);
        using var path = builder.Detach();
        canvas.DrawPath(path, paint);
    }
}
