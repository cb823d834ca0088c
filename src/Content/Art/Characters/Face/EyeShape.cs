using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>The cut of an eye, in units of the face; x runs outwards.</summary>
/// <param name="Slant">How much higher the outer corner lies than the inner one; negative for a drooping eye.</param>
/// <param name="Lash">Weight of the upper lashes.</param>
/// <param name="Wing">Length of the lashes' tail.</param>
sealed record EyeShape(float Width, float Top, float Bottom, float Slant, float IrisWidth, float IrisHeight, float Lash, float Wing)
{
    public float Apart { get; init; } = 43;

    /// <summary>Moves the highest point of the upper lid outwards.</summary>
    public float Peak { get; init; }
    public float BrowHeight { get; init; } = 19;
    public float BrowWeight { get; init; } = 3.6f;
    public float BrowArch { get; init; } = 5;

    public static readonly EyeShape Gentle = new(26, 16, 14.5f, 1, 15.5f, 19, 6.2f, .8f) { Peak = .1f };
    public static readonly EyeShape Round = new(25, 20, 16.5f, 0, 16.5f, 21.5f, 5.8f, .6f) { Peak = .15f, BrowArch = 6.5f };
    public static readonly EyeShape Cat = new(26.5f, 16, 13, 8, 14.5f, 18.5f, 6, 1.3f) { BrowHeight = 16 };
    public static readonly EyeShape Drowsy =
        new(26.5f, 13, 14.5f, -5, 15.5f, 18.5f, 6.8f, .6f) { BrowHeight = 22, Peak = -.08f, BrowArch = 3.5f };
    public static readonly EyeShape Proud = new(27, 13, 12, 6, 14, 17, 6.4f, 1.4f) { BrowWeight = 3.2f, BrowArch = 7, BrowHeight = 17 };
    public static readonly EyeShape Keen =
        new(26, 12, 10, 5, 12.6f, 14.6f, 5, .5f) { BrowHeight = 12, BrowWeight = 5.6f, BrowArch = 4, Peak = -.06f };
    public static readonly EyeShape Open = new(25, 15, 12, 1, 13.6f, 16.6f, 4.6f, .4f) { BrowHeight = 14, BrowWeight = 5.8f, Peak = .08f };
    public static readonly EyeShape Narrow =
        new(26.5f, 9, 8, 5, 11.4f, 12.6f, 4.8f, .7f) { BrowHeight = 12, BrowWeight = 4.8f, BrowArch = 3 };
    public static readonly EyeShape Soft =
        new(26, 12, 11.5f, -3, 13, 15.4f, 4.8f, .4f) { BrowHeight = 16, BrowWeight = 4.4f, BrowArch = 3.5f };
}

/// <summary>The colours within an iris, from the dark under the lid to the glow at its foot.</summary>
sealed record EyeTone(SKColor Dark, SKColor Deep, SKColor Middle, SKColor Bright, SKColor Glow)
{
    /// <param name="glow">A second hue that shines at the foot; by default a neighbour of the first.</param>
    public static EyeTone Of(string colour, string? glow = null)
    {
        SKColor c = SKColor.Parse(colour);
        c.ToHsl(out float h, out float s, out float l);
        SKColor bright = SKColor.FromHsl((h + 8) % 360, Math.Min(100, s * 1.1f), Math.Min(78, l + 20));
        return new(c.Times(.22f, .15f, .28f), c.Times(.50f, .40f, .58f), c, bright,
            glow is null ? SKColor.FromHsl((h + 22) % 360, Math.Min(100, s * 1.15f), Math.Min(88, l + 33)) : SKColor.Parse(glow));
    }
}
