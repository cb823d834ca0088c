using SkiaSharp;

namespace Velda.Content.Art.Drawing;

/// <summary>Lighter and darker tones in the light of this world: shadows lean to violet.</summary>
public static class Shading
{
    static readonly SKColor Dusk = new(8, 2, 18);

    extension(SKColor color)
    {
        public SKColor Lighten(float amount) => color.Mix(SKColors.White.WithAlpha(color.Alpha), amount);

        public SKColor Darken(float amount) => color.Mix(Dusk.WithAlpha(color.Alpha), amount);
    }
}
