using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Velda.Engine;

/// <summary>
/// Pictures with all their smaller versions behind them, each half the size of the last, in one piece of memory: so the
/// graphics card takes them, and the thread that draws need not make them.
/// </summary>
static unsafe class Mipmaps
{
    const int BytesPerPixel = 4;

    public static int CountOf(int width, int height) => 1 + BitOperations.Log2((uint)Math.Max(width, height));

    /// <summary>A bitmap with room for its smaller versions.</summary>
    public static SKBitmap Allocate(SKImageInfo info)
    {
        var size = Sizes(info).Sum(static level => (long)level.Width * level.Height * BytesPerPixel);
        var memory = NativeMemory.Alloc((nuint)size);
        var bitmap = new SKBitmap();
        bitmap.InstallPixels(info, (nint)memory, info.RowBytes, static (address, _) => NativeMemory.Free((void*)address));
        return bitmap;
    }

    /// <summary>Draws the smaller versions of a bitmap that has room for them.</summary>
    public static void Fill(SKBitmap bitmap)
    {
        var last = new SKPixmap(bitmap.Info, bitmap.GetPixels());
        foreach (var size in Sizes(bitmap.Info).Skip(1))
        {
            var next = new SKPixmap(bitmap.Info.WithSize(size), last.GetPixels() + last.BytesSize);
            last.ScalePixels(next, new SKSamplingOptions(SKFilterMode.Linear));
            last.Dispose();
            last = next;
        }
        last.Dispose();
    }

    static IEnumerable<SKSizeI> Sizes(SKImageInfo info)
    {
        var (width, height) = (info.Width, info.Height);
        for (var left = CountOf(width, height); left > 0; left--)
        {
            yield return new SKSizeI(width, height);
            (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
        }
    }
}
