/*
 * Keeps one folder for each walk and numbers its pictures in the order they are taken. NextFile
 * only names a file, which the caller has to write before asking for the next. Bind then gathers
 * the pictures into sheets by Compose, which also lays out the strips of a motion, and reports
 * each sheet and strip.
 */
using SkiaSharp;

namespace Velda.Walks;

/// <summary>The pictures that a walk leaves in build/walk, and sheets that show them side by side.</summary>
static class Album
{
    const int Columns = 4, Rows = 2, Width = 450, Height = 800, Caption = 22;

    static string FolderOf(string walk) => Directory.CreateDirectory(Path.Combine("build/walk", walk)).FullName;

    /// <summary>
    /// FolderOf creates the folder first, so a walk without one doesn't make Delete throw.
    /// </summary>
    public static void Empty(string walk) => Directory.Delete(FolderOf(walk), recursive: true);

    /// <summary>
    /// The number comes from the count of files, strips included: after seven files the next begins
    /// with 008.
    /// </summary>
    public static string NextFile(string walk, string name) =>
        Path.Combine(FolderOf(walk), $"{Directory.GetFiles(FolderOf(walk)).Length + 1:000}-{name}.png");

    public static bool Has(string walk, string name) => Directory.EnumerateFiles(FolderOf(walk), $"???-{name}.png").Any();

    public static void Bind(string walk, Action<string> say)
    {
        // The list is complete before the first sheet is written, so no sheet shows another made
        // in this run.
        var files = Directory.GetFiles(FolderOf(walk)).Order(StringComparer.Ordinal).Where(file => !file.EndsWith(".strip.png"));
        foreach (var (index, page) in files.Chunk(Columns * Rows).Index())
        {
            var sheet = Path.Combine(FolderOf(walk), $"sheet-{index + 1}.png");
            Compose(sheet, [.. page.Select(file => (Path.GetFileNameWithoutExtension(file), SKImage.FromEncodedData(file)))],
                Columns, Width);
            say(sheet);
        }
        foreach (var strip in Directory.GetFiles(FolderOf(walk), "*.strip.png")) say(strip);
    }

    public static void Compose(string file, List<(string Name, SKImage Picture)> pictures, int columns, int width)
    {
        // Keeps the shape of 450 × 800 in whole pixels: a width of 300 gives 533.
        var height = width * Height / Width;
        // The rows are rounded up: 12 pictures in 6 columns, 300 wide, need 6 × 302 by 2 × 555
        // pixels.
        var size =
            new SKImageInfo(Math.Min(columns, pictures.Count) * (width + 2), (pictures.Count + columns - 1) / columns * (height + Caption));
        using var sheet = SKSurface.Create(size);
        using var font = new SKFont(SKTypeface.FromFile(Directory.GetFiles("content/fonts", "*.otf").Min()), 16);
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        sheet.Canvas.Clear(SKColors.DimGray);
        foreach (var (index, (name, picture)) in pictures.Index())
        {
            var (x, y) = (index % columns * (width + 2), index / columns * (height + Caption) + Caption);
            sheet.Canvas.DrawText(name, x + 4, y - 5, SKTextAlign.Left, font, white);
            sheet.Canvas.DrawImage(picture, SKRect.Create(x, y, width, height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        File.WriteAllBytes(file, sheet.Snapshot().Encode().ToArray());
    }
}
