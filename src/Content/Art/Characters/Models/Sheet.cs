using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>The picture of one layer of a model, cut as close as its paint allows.</summary>
/// <param name="Corner">Where its first pixel lies in the drawing.</param>
/// <param name="Fineness">Pixels for each unit of the drawing.</param>
sealed record Sheet(SKBitmap Pixels, Vector2 Corner, float Fineness)
{
    /// <summary>Empty pixels round the paint, so that its edge stays soft.</summary>
    const int Rim = 2;

    public Vector2 Size => new Vector2(Pixels.Width, Pixels.Height) / Fineness;

    /// <param name="finish">Makes the final picture of the whole area.</param>
    /// <param name="room">Empty units to its left and right, for a lattice that reaches beyond the paint.</param>
    /// <returns>None when nothing was painted within the area.</returns>
    public static Sheet? Paint(SKRect area, float fineness, Action<Easel> draw, Func<SKBitmap, SKBitmap>? finish = null, float room = 0)
    {
        using SKBitmap flat = Flat(area, fineness, finish is null ? 0 : Finish.Margin, draw);
        using SKBitmap? finished = finish?.Invoke(flat);
        SKBitmap whole = finished ?? flat;
        SKRectI used = PaintedPart(whole, whole.Info.Rect);
        if (used.IsEmpty) return null;
        used.Inflate(Rim + (int)(room * fineness), Rim);
        SKBitmap cut = Baking.Bake(used.Width, used.Height, 1, canvas =>
            canvas.DrawBitmap(whole, -used.Left, -used.Top, SKSamplingOptions.Default));
        return new(cut, new Vector2(area.Left, area.Top) + new Vector2(used.Left, used.Top) / fineness, fineness);
    }

    /// <summary>The whole area, and a margin of pixels round it.</summary>
    public static SKBitmap Flat(SKRect area, float fineness, int margin, Action<Easel> draw) =>
        Baking.Bake(area.Width * fineness + 2 * margin, area.Height * fineness + 2 * margin, 1, canvas =>
        {
            var easel = new Easel(canvas);
            easel.Placed(margin - area.Left * fineness, margin - area.Top * fineness, 0, fineness, fineness, () => draw(easel));
        });

    /// <summary>Whether there is any paint between two corners, given as shares of the sheet.</summary>
    public bool IsPainted(Vector2 from, Vector2 to)
    {
        var size = new Vector2(Pixels.Width, Pixels.Height);
        Vector2 first = from * size - new Vector2(Rim), last = to * size + new Vector2(Rim);
        return !PaintedPart(Pixels, SKRectI.Intersect(new((int)first.X, (int)first.Y, (int)last.X, (int)last.Y), Pixels.Info.Rect)).IsEmpty;
    }

    static SKRectI PaintedPart(SKBitmap bitmap, SKRectI within)
    {
        var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        SKRectI part = default;
        for (int y = within.Top; y < within.Bottom; y++)
        {
            var row = pixels.Slice(y * bitmap.Width + within.Left, within.Width);
            if (row.IndexOfAnyExcept(0u) is not (var first and >= 0)) continue;
            var line = new SKRectI(within.Left + first, y, within.Left + row.LastIndexOfAnyExcept(0u) + 1, y + 1);
            part = part.IsEmpty ? line : SKRectI.Union(part, line);
        }
        return part;
    }
}
