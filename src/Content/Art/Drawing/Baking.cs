/*
 * Bake runs a drawing callback in unscaled units on a new transparent bitmap, which the caller
 * then owns; Save encodes one to disk.
 */
using SkiaSharp;

namespace Velda.Content.Art.Drawing;

/// <summary>Turns drawings into pixels and files.</summary>
public static class Baking
{
    public static SKBitmap Bake(float width, float height, float scale, Action<SKCanvas> draw)
    {
        // Rounds up so no partial edge pixel is lost: 10.2 by 10 at scale 2 gives 21 by 20.
        var bitmap = new SKBitmap(new SKImageInfo((int)MathF.Ceiling(width * scale), (int)MathF.Ceiling(height * scale),
            SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(scale);
        draw(canvas);
        return bitmap;
    }

    public static void Save(this SKBitmap bitmap, string path)
    {
        using var file = File.Create(path);
        bitmap.Encode(file, path.EndsWith(".jpg") ? SKEncodedImageFormat.Jpeg : SKEncodedImageFormat.Png, 90);
    }
}
