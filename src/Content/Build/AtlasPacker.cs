using SkiaSharp;

namespace Velda.Content.Build;

/// <summary>Finds places for many pictures on one: rows of falling height, on the smallest square-like sheet that holds them.</summary>
static class AtlasPacker
{
    /// <summary>Keeps neighbours from shining through when pictures are shown smaller.</summary>
    const int Gap = 4;
    const int LargestSide = 8192;

    public static (SKSizeI Sheet, SKPointI[] Places) Pack(IReadOnlyList<SKSizeI> sizes)
    {
        var order = Enumerable.Range(0, sizes.Count).OrderByDescending(i => sizes[i].Height)
            .ThenByDescending(i => sizes[i].Width).ToArray();
        for (var width = 256; width <= LargestSide; width *= 2)
        {
            if (sizes.Any(size => size.Width + Gap > width)) continue;
            var (height, places) = Arrange(sizes, order, width);
            if (height <= width) return (new SKSizeI(width, height), places);
        }
        throw new InvalidOperationException($"{sizes.Count} pictures do not fit on one sheet of {LargestSide} pixels: split the atlas");
    }

    static (int Height, SKPointI[] Places) Arrange(IReadOnlyList<SKSizeI> sizes, int[] order, int width)
    {
        var places = new SKPointI[sizes.Count];
        int x = 0, y = 0, row = 0;
        foreach (var i in order)
        {
            if (x + sizes[i].Width + Gap > width) (x, y, row) = (0, y + row, 0);
            places[i] = new SKPointI(x + Gap / 2, y + Gap / 2);
            x += sizes[i].Width + Gap;
            row = Math.Max(row, sizes[i].Height + Gap);
        }
        return (y + row, places);
    }
}
