using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>The cut of an eye, in units of the face; x runs outwards.</summary>
/// <param name="Slant">How much higher the outer corner lies than the inner one; negative for a drooping eye.</param>
/// <param name="Lash">Weight of the upper lashes.</param>
/// <param name="Wing">Length of the lashes' tail.</param>
sealed record EyeShape(float Width, float Top, float Bottom, float Slant, float IrisWidth, float IrisHeight, float Lash, float Wing)
{
    public float Apart { get; init; } = 41.5f;
    public float Peak { get; init; }
    public float BrowHeight { get; init; } = 20;
    public float BrowWeight { get; init; } = 4.6f;

    public static readonly EyeShape Gentle = new(29.5f, 22, 17.5f, 2, 20.5f, 25.5f, 8.4f, .8f);
    public static readonly EyeShape Round = new(28, 27, 21.5f, -1, 21.5f, 29.5f, 7.6f, .6f);
    public static readonly EyeShape Cat = new(29.5f, 22, 16.5f, 8, 19.5f, 24.5f, 8, 1.2f);
    public static readonly EyeShape Drowsy = new(29, 18.5f, 19, -5, 20, 25, 8.8f, .7f) { BrowHeight = 24 };
    public static readonly EyeShape Proud = new(29.5f, 20, 15, 5, 18.5f, 23, 8.6f, 1.2f) { BrowWeight = 4 };
    public static readonly EyeShape Keen = new(27, 16.5f, 12, 5, 16, 19.5f, 6.6f, .6f) { BrowHeight = 14, BrowWeight = 7 };
    public static readonly EyeShape Open = new(26.5f, 20, 15, 1, 17.5f, 22, 6, .5f) { BrowHeight = 16, BrowWeight = 7 };
    public static readonly EyeShape Narrow = new(28, 13, 9.5f, 6, 14.8f, 16.5f, 6.2f, .8f) { BrowHeight = 13, BrowWeight = 5.6f };
    public static readonly EyeShape Soft = new(27.5f, 17, 14, -3, 16.5f, 20, 6, .5f) { BrowHeight = 17, BrowWeight = 5.4f };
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
