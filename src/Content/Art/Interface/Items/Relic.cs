using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface.Items;

/// <summary>One part of a thing, in a square of 100, and what it is made of.</summary>
public readonly record struct Piece(SKPath Shape, Material Material);

/// <summary>A thing put together from parts: one dark outline around all, each part lit from the upper left.</summary>
public sealed class Relic(params Piece[] pieces)
{
    const float UsualReach = 62;

    static readonly SKColor Line = SKColor.Parse("#170C22");

    /// <summary>Light that the thing gives off; none for ordinary things.</summary>
    public SKColor? Aura { get; init; }
    public float Turn { get; init; }

    /// <summary>From the middle of the picture to its edge. All things are of one scale, but for those that would not fit.</summary>
    float Reach => Turn == 0 ? Math.Max(UsualReach, pieces.Max(static piece => ReachOf(piece.Shape.Bounds)) + 4) : UsualReach;

    static float ReachOf(SKRect shape) => new[] { 50 - shape.Left, shape.Right - 50, 50 - shape.Top, shape.Bottom - 50 }.Max();

    public void Paint(SKCanvas canvas, SKRect box)
    {
        if (Aura is { } aura)
            canvas.Fill(box, Ink.Around(new(box.MidX, box.MidY), box.Width * .52f, aura.Fade(.75f), aura.Fade(.3f), aura.Fade(0)));
        canvas.At(box.MidX, box.MidY, box.Width / 2 / Reach, Turn, () =>
        {
            canvas.Translate(-50, -50);
            foreach (var piece in pieces)
                canvas.Stroke(piece.Shape, 5.4f, Line);
            foreach (var piece in pieces)
                Fill(canvas, piece);
        });
        if (Aura is not { } light)
            return;
        canvas.Fill(Figures.Glint(box.Left + box.Width * .76f, box.Top + box.Height * .2f, box.Width * .22f, box.Width * .27f),
            SKColors.White);
        canvas.Fill(Figures.Glint(box.Left + box.Width * .2f, box.Top + box.Height * .68f, box.Width * .13f, box.Width * .16f),
            light.Lighten(.7f));
    }

    static void Fill(SKCanvas canvas, Piece piece)
    {
        var (shape, material) = (piece.Shape, piece.Material);
        var bounds = shape.Bounds;
        canvas.Stroke(shape, 1.4f, Line);
        canvas.Fill(shape, Ink.Between(new(bounds.Left, bounds.Top), new(bounds.Left + bounds.Width * .7f, bounds.Bottom),
            (0, material.Top.Lighten(.5f)), (.3f, material.Top), (.55f, material.Middle), (.8f, material.Middle.Lighten(.1f)),
                (1, material.Bottom)));
        canvas.EdgeShade(shape, material.Bottom.Darken(.2f).Fade(.75f), 2, -1.5f, -1.8f);
        canvas.EdgeShade(shape, SKColors.White.Fade(.8f), .6f, 1, 1.1f);
    }
}
