/*
 * Draws the icon on a transparent bitmap and returns it as the bytes of a PNG; the disc goes
 * first, then the rim and the letter over it.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>The red moon with the game's initial, as desktops show it beside the window's title.</summary>
static class WindowIcon
{
    const int Size = 128;

    public static byte[] Draw()
    {
        using var bitmap = new SKBitmap(Size, Size);
        using var canvas = new SKCanvas(bitmap);
        using var moon = new SKPaint { IsAntialias = true, Color = Palette.Crimson };
        using var rim = new SKPaint { IsAntialias = true, Color = Palette.Gold, IsStroke = true, StrokeWidth = 7 };
        canvas.Clear(SKColors.Transparent);
        canvas.DrawCircle(Size / 2, Size / 2, Size / 2 - 4, moon);
        // The line runs from 55.5 to 62.5 around the middle, so it covers the disc's edge at 60
        // and still fits within 64.
        canvas.DrawCircle(Size / 2, Size / 2, Size / 2 - 5, rim);
        canvas.GoldLabel("V", Size / 2, 99, 96, Weight.Black);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
