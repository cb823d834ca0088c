/*
 * Holds the shared base colours as opaque constants parsed once; drawing code derives tints from
 * them by fading, mixing, lightening or darkening, so changing one shifts its derived tones too.
 */
using SkiaSharp;

namespace Velda.Content.Art.Drawing;

/// <summary>The colours everything in the game is drawn from.</summary>
public static class Palette
{
    public static readonly SKColor Night = SKColor.Parse("#1B1430");
    public static readonly SKColor DeepNight = SKColor.Parse("#0E0819");
    public static readonly SKColor Violet = SKColor.Parse("#3A2A62");
    public static readonly SKColor Crimson = SKColor.Parse("#B5122E");
    public static readonly SKColor Wine = SKColor.Parse("#5A0A1E");
    public static readonly SKColor Gold = SKColor.Parse("#D9B45B");
    public static readonly SKColor PaleGold = SKColor.Parse("#FFF1C4");
    public static readonly SKColor Bronze = SKColor.Parse("#7A4E1C");
    public static readonly SKColor Parchment = SKColor.Parse("#F3E9D2");
    /// <summary>
    /// A plain colour, not to be confused with the struct Ink, which describes a fill.
    /// </summary>
    public static readonly SKColor Ink = SKColor.Parse("#32281E");
    public static readonly SKColor Moonlight = SKColor.Parse("#CFE0FF");
    public static readonly SKColor Silver = SKColor.Parse("#C9D2E6");
}
