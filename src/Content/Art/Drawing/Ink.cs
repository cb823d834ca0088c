/*
 * Wraps either a plain colour or a Skia shader in one value, so that drawing methods need a single
 * parameter for both. Colours and shaders convert implicitly, and the gradient factories rely on
 * that conversion for their return value. Apply finally copies the choice onto a paint.
 */
using SkiaSharp;

namespace Velda.Content.Art.Drawing;

/// <summary>What a shape is filled or outlined with: a plain colour or a gradient.</summary>
public readonly struct Ink
{
    /// <summary>
    /// A default Ink has a transparent colour and no shader, so it paints nothing visible.
    /// </summary>
    readonly SKColor color;
    readonly SKShader? shader;

    Ink(SKColor color, SKShader? shader) => (this.color, this.shader) = (color, shader);

    public static implicit operator Ink(SKColor color) => new(color, null);

    /// <summary>
    /// Skia multiplies a shader by the paint's opacity, so the colour beside it must be opaque; its
    /// black does not show.
    /// </summary>
    public static implicit operator Ink(SKShader shader) => new(SKColors.Black, shader);

    /// <summary>Runs from the top of the box to its bottom through evenly spaced colours.</summary>
    public static Ink Down(SKRect box, params SKColor[] colors) =>
        SKShader.CreateLinearGradient(new(box.MidX, box.Top), new(box.MidX, box.Bottom), colors, SKShaderTileMode.Clamp);

    /// <summary>
    /// Stops should rise from 0 to 1; outside that range of the gradient, Clamp repeats the nearest
    /// end colour.
    /// </summary>
    public static Ink Down(SKRect box, params (float At, SKColor Color)[] stops) =>
        Between(new(box.MidX, box.Top), new(box.MidX, box.Bottom), stops);

    public static Ink Across(SKRect box, params SKColor[] colors) =>
        SKShader.CreateLinearGradient(new(box.Left, box.MidY), new(box.Right, box.MidY), colors, SKShaderTileMode.Clamp);

    public static Ink Across(SKRect box, params (float At, SKColor Color)[] stops) =>
        Between(new(box.Left, box.MidY), new(box.Right, box.MidY), stops);

    public static Ink Between(SKPoint from, SKPoint to, params (float At, SKColor Color)[] stops) =>
        SKShader.CreateLinearGradient(from, to, Colors(stops), Places(stops), SKShaderTileMode.Clamp);

    public static Ink Around(SKPoint center, float radius, params (float At, SKColor Color)[] stops) =>
        SKShader.CreateRadialGradient(center, radius, Colors(stops), Places(stops), SKShaderTileMode.Clamp);

    /// <summary>
    /// Without places, Skia spreads the colours evenly from the centre to the radius.
    /// </summary>
    public static Ink Around(SKPoint center, float radius, params SKColor[] colors) =>
        SKShader.CreateRadialGradient(center, radius, colors, SKShaderTileMode.Clamp);

    /// <summary>Polished metal that catches the light from the upper left.</summary>
    public static Ink Metal(SKRect box, SKColor tone) => Between(
        new(box.Left, box.Top), new(box.Left + box.Width * .35f, box.Bottom),
        (0, tone.Lighten(.45f)), (.2f, tone.Lighten(.72f)), (.42f, tone), (.58f, tone.Darken(.42f)),
        (.74f, tone.Darken(.05f)), (.88f, tone.Lighten(.38f)), (1, tone.Darken(.25f)));

    /// <summary>
    /// The slanted run of Metal suits compact boxes. In a box of 100 by 40 it goes from (0, 0) to
    /// (35, 40), so along the top edge the last tone is reached at about x = 81 and stays flat from
    /// there.
    /// </summary>
    public static Ink Gold(SKRect box) => Metal(box, Palette.Gold);

    /// <summary>Gold for long rims: it changes only downwards, so it can be stretched.</summary>
    public static Ink Gilt(SKRect box) => Down(box,
        (0, Palette.PaleGold), (.12f, Palette.Gold.Lighten(.2f)), (.5f, Palette.Gold.Darken(.12f)), (.88f, Palette.Gold.Darken(.3f)),
            (1, Palette.Gold.Lighten(.3f)));

    /// <summary>
    /// Sets both properties, so a plain colour also clears a shader left on the paint.
    /// </summary>
    internal void Apply(SKPaint paint)
    {
        paint.Color = color;
        paint.Shader = shader;
    }

    static SKColor[] Colors((float At, SKColor Color)[] stops) => [.. stops.Select(stop => stop.Color)];

    /// <summary>
    /// Keeps the order of Colors, since Skia pairs the two arrays by index.
    /// </summary>
    static float[] Places((float At, SKColor Color)[] stops) => [.. stops.Select(stop => stop.At)];
}
