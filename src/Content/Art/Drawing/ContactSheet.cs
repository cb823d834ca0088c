/*
 * Lays pictures out in rows first and draws them second, because the page height that Bake needs
 * is known only after the last row.
 */
using SkiaSharp;

namespace Velda.Content.Art.Drawing;

/// <summary>Many pictures with their names on one page, for looking at.</summary>
public static class ContactSheet
{
    const float Gap = 14, LabelHeight = 16;

    public static SKBitmap Compose(IReadOnlyList<(string Name, SKBitmap Picture)> pictures, float pageWidth, float largest)
    {
        var cells = new List<(SKRect Box, string Name, SKBitmap Picture)>();
        float x = Gap, y = Gap, rowHeight = 0;
        foreach (var (name, picture) in pictures)
        {
            // Shrinks but never enlarges: with largest at 100, a picture of 200 by 50 becomes 100
            // by 25.
            var scale = Math.Min(1, largest / Math.Max(picture.Width, picture.Height));
            var (width, height) = (picture.Width * scale, picture.Height * scale);
            var cellWidth = Math.Max(width, 70);
            // The second test keeps a picture too wide for the page from leaving an empty row
            // above itself.
            if (x + cellWidth + Gap > pageWidth && x > Gap)
                (x, y, rowHeight) = (Gap, y + rowHeight + LabelHeight + Gap, 0);
            cells.Add((SKRect.Create(x, y, width, height), name, picture));
            x += cellWidth + Gap;
            rowHeight = Math.Max(rowHeight, height);
        }

        return Baking.Bake(pageWidth, y + rowHeight + LabelHeight + Gap, 1, canvas =>
        {
            canvas.Clear(SKColor.Parse("#6E6880"));
            foreach (var (box, name, picture) in cells)
            {
                using var image = SKImage.FromBitmap(picture);
                canvas.DrawImage(image, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
                // In a cell 70 wide, 8 letters give 14.9, cut to 11, and 20 letters give 5.95,
                // raised to 6.
                var size = Math.Clamp(Math.Max(box.Width, 70) / Math.Max(name.Length, 1) * 1.7f, 6, 11);
                canvas.Label(name, box.Left, box.Bottom + 12, size, outline: SKColors.Transparent, weight: Weight.Medium,
                    align: SKTextAlign.Left);
            }
        });
    }
}
