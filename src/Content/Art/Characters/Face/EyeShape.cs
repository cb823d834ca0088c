using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>The cut of an eye, in units of the face; x runs outwards.</summary>
/// <param name="Slant">How much higher the outer corner lies than the inner one; negative for a drooping eye.</param>
/// <param name="Lash">Weight of the upper lashes.</param>
/// <param name="Wing">Length of the lashes' tail.</param>
sealed record EyeShape(float Width, float Top, float Bottom, float Slant, float IrisWidth, float IrisHeight, float Lash, float Wing)
{
    public float Apart { get; init; } = 42;

    /// <summary>Moves the highest point of the upper lid outwards.</summary>
    public float Peak { get; init; }
    public float BrowHeight { get; init; } = 19;
    public float BrowWeight { get; init; } = 3.6f;
    public float BrowArch { get; init; } = 5;

    public static readonly EyeShape Gentle = new(24.5f, 16, 16, 0, 15, 20, 6.4f, .8f) { Peak = .1f };
    public static readonly EyeShape Round = new(23.5f, 19, 17.5f, 0, 15.5f, 21.5f, 5.8f, .6f) { Peak = .15f, BrowArch = 6.5f };
    public static readonly EyeShape Cat = new(25, 15, 14.5f, 8, 14, 19, 6.2f, 1.3f) { BrowHeight = 16 };
    public static readonly EyeShape Drowsy =
        new(25, 12, 16, -5, 15, 19.5f, 7, .6f) { BrowHeight = 22, Peak = -.08f, BrowArch = 3.5f };
    public static readonly EyeShape Proud =
        new(25.5f, 12, 13.5f, 6, 13.6f, 17.5f, 6.6f, 1.4f) { BrowWeight = 3.2f, BrowArch = 6, BrowHeight = 17 };
    public static readonly EyeShape Keen =
        new(25, 11, 11.5f, 5, 12.4f, 15.2f, 5.2f, .5f) { BrowHeight = 13, BrowWeight = 5, BrowArch = 3, Peak = -.06f };
    public static readonly EyeShape Open =
        new(24, 14, 13, 1, 13, 16.8f, 4.8f, .4f) { BrowHeight = 14, BrowWeight = 5.2f, Peak = .08f };
    public static readonly EyeShape Narrow =
        new(25, 8, 9, 5, 11.2f, 13, 4.8f, .7f) { BrowHeight = 12, BrowWeight = 4.8f, BrowArch = 3 };
    public static readonly EyeShape Soft =
        new(25, 11, 12.5f, -3, 12.6f, 16, 5, .4f) { BrowHeight = 16, BrowWeight = 4.2f, BrowArch = 3.5f };
}

/// <summary>The colours within an iris, from the dark under the lid to the glow at its foot.</summary>
sealed record EyeTone(SKColor Dark, SKColor Deep, SKColor Middle, SKColor Bright, SKColor Glow)
{
    /// <param name="glow">A second hue that shines at the foot; by default a neighbour of the first.</param>
    public static EyeTone Of(string colour, string? glow = null)
    {
        SKColor c = SKColor.Parse(colour);
        c.ToHsl(out float h, out float s, out float l);
        SKColor bright = SKColor.FromHsl((h + 8) % 360, Math.Min(100, s * 1.1f), Math.Min(70, l + 13));
        return new(c.Times(.22f, .15f, .28f), c.Times(.50f, .40f, .58f), c, bright,
            glow is null ? SKColor.FromHsl((h + 22) % 360, Math.Min(100, s * 1.15f), Math.Min(84, l + 28)) : SKColor.Parse(glow));
    }
}
