/*
 * Bakes each part of a figure to a bitmap, finds the rectangle that holds its paint, packs these
 * rectangles and draws them onto one picture. The cuts, places and size found in the constructor
 * are kept, and Parts and Dress rely on them. A costume therefore lands exactly where the figure's
 * own parts lie.
 */
using SkiaSharp;
using Velda.Content.Art;
using Velda.Content.Art.Drawing;
using Velda.Content.Build;
using Velda.Engine;

namespace Velda.Content.Skeletons;

/// <summary>Lays the parts of a figure out on one picture, each cut down to its paint.</summary>
sealed class FigureSheet
{
    /// <summary>Pixels round the paint, so that edges stay soft when a part turns.</summary>
    const int Margin = 2;
    /// <summary>
    /// The lowest alpha, of 255, that counts as paint when a part is cut down.
    /// </summary>
    const byte Faintest = 3;

    readonly FigureDrawing m_figure;
    readonly SKRectI[] m_cuts;
    readonly SKPointI[] m_places;
    readonly SKSizeI m_size;

    public FigureSheet(FigureDrawing figure)
    {
        m_figure = figure;
        var bitmaps = Bake(figure.Parts);
        // The order matters: packing needs the cuts, and Compose needs cuts, places and size, and
        // disposes the bitmaps when it has drawn them.
        m_cuts = Array.ConvertAll(bitmaps, PaintOn);
        (m_size, m_places) = AtlasPacker.Pack(Array.ConvertAll(m_cuts, cut => cut.Size));
        Picture = Compose(bitmaps);
    }

    public SKBitmap Picture { get; }

    public IReadOnlyCollection<SkeletonSheet.Part> Parts => [.. m_figure.Parts.Select((part, i) =>
    {
        // The first rectangle is a fraction of the sheet, the second is in the figure's units.
        // With Room.Left -10, cut.Left 6 and 2 pixels per unit, the part begins at -10 + 6 / 2 =
        // -7.
        var (cut, place, scale) = (m_cuts[i], m_places[i], m_figure.PixelsPerUnit);
        var (width, height) = ((float)m_size.Width, (float)m_size.Height);
        return new SkeletonSheet.Part(
            part.Name,
            new(place.X / width, place.Y / height, cut.Width / width, cut.Height / height),
            new(part.Room.Left + cut.Left / scale, part.Room.Top + cut.Top / scale, cut.Width / scale, cut.Height / scale));
    })];

    /// <summary>Other paint in the same places.</summary>
    public SKBitmap Dress(IReadOnlyList<FigurePart> costume) => Compose(Bake(costume));

    public static SKBitmap Bake(FigurePart part, float scale) => Baking.Bake(part.Room.Width, part.Room.Height, scale, canvas =>
    {
        canvas.Translate(-part.Room.Left, -part.Room.Top);
        part.Paint(canvas);
    });

    SKBitmap[] Bake(IReadOnlyList<FigurePart> parts) => [.. parts.Select(part => Bake(part, m_figure.PixelsPerUnit))];

    /// <summary>
    /// Matches bitmaps to cuts and places by index, so a costume must list its parts in the
    /// figure's order. Paint outside the figure's own cut is lost.
    /// </summary>
    SKBitmap Compose(SKBitmap[] bitmaps) => Baking.Bake(m_size.Width, m_size.Height, 1, canvas =>
    {
        for (var i = 0; i < bitmaps.Length; i++)
        {
            using var image = SKImage.FromBitmap(bitmaps[i]);
            canvas.DrawImage(image, m_cuts[i], SKRect.Create(m_places[i], m_cuts[i].Size), SKSamplingOptions.Default);
            bitmaps[i].Dispose();
        }
    });

    static SKRectI PaintOn(SKBitmap bitmap)
    {
        var (width, height) = (bitmap.Width, bitmap.Height);
        // Starts inside out, so that the first painted pixel sets all four edges. Right and bottom
        // lie one past the last painted pixel.
        var (left, top, right, bottom) = (width, height, 0, 0);
        var pixels = bitmap.GetPixelSpan();
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                if (pixels[(y * width + x) * 4 + 3] >= Faintest)
                    (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1), y + 1);
        // A part without paint keeps one pixel, so that its cut is never empty.
        if (bottom == 0) return new(0, 0, 1, 1);
        return SKRectI.Intersect(SKRectI.Inflate(new(left, top, right, bottom), Margin, Margin), SKRectI.Create(width, height));
    }
}
