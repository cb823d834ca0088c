/*
 * Derives the five colours of a surface from one base colour. Shade and Deep multiply its
 * channels, Light mixes it towards a pale colour or raises its lightness, and Line darkens it
 * strongly and mixes in ink. The matter picks the factors; the string overload parses its text and
 * hands on to the colour overload. The extension methods in Colours do the reckoning and keep no
 * state.
 */
using SkiaSharp;

namespace Velda.Content.Art.Drawing;

/// <summary>What a surface is made of; decides how its shadows and lights are coloured.</summary>
public enum Matter
{
    Cloth,
    Skin,
    Hair,
    Metal,
    Steel,
}

/// <summary>The colours of one surface, from light to the line around it.</summary>
public sealed record Tone(SKColor Base, SKColor Shade, SKColor Deep, SKColor Light, SKColor Line)
{
    static readonly SKColor Ink = SKColor.Parse("#2A1A24");

    public static Tone Of(string colour, Matter matter = Matter.Cloth) => Of(SKColor.Parse(colour), matter);

    public static Tone Of(SKColor c, Matter matter = Matter.Cloth)
    {
        // Only hair and cloth ask for this. Green weighs most in the luminance: pure red reaches
        // .3 and is not dark, pure blue reaches .11 and is.
        bool dark = c.Luminance() < .28f;
        return matter switch
        {
            Matter.Skin => new(c, c.Times(.955f, .80f, .79f), c.Times(.83f, .60f, .63f), c.Mix(SKColors.White, .5f),
                c.Times(.58f, .32f, .32f).Mix(Ink, .25f)),
            Matter.Hair => new(c, dark ? c.Times(.66f, .60f, .76f) : c.Times(.79f, .69f, .84f),
                dark ? c.Times(.42f, .38f, .54f) : c.Times(.56f, .46f, .68f),
                c.Lighter(dark ? .26f : .16f), c.Times(.34f, .26f, .36f).Mix(Ink, .45f)),
            Matter.Metal => new(c, c.Times(.76f, .62f, .56f), c.Times(.46f, .34f, .38f), c.Mix(SKColor.Parse("#FFFBE8"), .74f),
                c.Times(.3f, .2f, .2f).Mix(Ink, .4f)),
            Matter.Steel => new(c, c.Times(.70f, .69f, .83f), c.Times(.42f, .40f, .58f), c.Mix(SKColors.White, .78f),
                c.Times(.25f, .22f, .32f).Mix(Ink, .4f)),
            _ => new(c, dark ? c.Times(.66f, .60f, .74f) : c.Times(.77f, .66f, .80f),
                dark ? c.Times(.40f, .35f, .52f) : c.Times(.54f, .43f, .64f),
                c.Mix(SKColor.Parse("#FFF0E4"), dark ? .22f : .40f), c.Times(.34f, .26f, .36f).Mix(Ink, .5f)),
        };
    }

    public Tone Mix(Tone other, float t) =>
        new(Base.Mix(other.Base, t), Shade.Mix(other.Shade, t), Deep.Mix(other.Deep, t), Light.Mix(other.Light, t),
            Line.Mix(other.Line, t));
}

/// <summary>Reckoning with colours.</summary>
public static class Colours
{
    public static SKColor Mix(this SKColor a, SKColor b, float t) =>
        new(Part(a.Red, b.Red, t), Part(a.Green, b.Green, t), Part(a.Blue, b.Blue, t), Part(a.Alpha, b.Alpha, t));

    /// <summary>
    /// Fractions are cut off, so 200 times .77 gives 154. Factors above 1 stop at 255; they must
    /// not be negative.
    /// </summary>
    public static SKColor Times(this SKColor c, float r, float g, float b) =>
        new((byte)Math.Min(255, c.Red * r), (byte)Math.Min(255, c.Green * g), (byte)Math.Min(255, c.Blue * b), c.Alpha);

    public static SKColor Fade(this SKColor c, float alpha) => c.WithAlpha((byte)Math.Clamp(c.Alpha * alpha, 0, 255));

    public static SKColor Lighter(this SKColor c, float by)
    {
        c.ToHsl(out float h, out float s, out float l);
        // Lightness runs from 0 to 100, so .16 adds 16 points. The cap of 97 also lowers what was
        // lighter before: pure white comes out slightly grey.
        return SKColor.FromHsl(h, s, Math.Clamp(l + by * 100, 0, 97), c.Alpha);
    }

    public static float Luminance(this SKColor c) => (c.Red * .3f + c.Green * .59f + c.Blue * .11f) / 255;

    /// <summary>
    /// The difference may be negative: from 200 to 100 at .25 gives 175. A t outside 0 to 1
    /// overshoots until the clamp stops it.
    /// </summary>
    static byte Part(byte a, byte b, float t) => (byte)Math.Clamp(a + (b - a) * t, 0, 255);
}
