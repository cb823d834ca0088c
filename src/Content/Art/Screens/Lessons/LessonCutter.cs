/*
 * Makes one WebP photograph for each chosen lesson row from a screenshot in the folder of its
 * walk. The public Cut finds and loads the screenshot, the private one lays the row's strips onto
 * a black ground and encodes the result.
 */
using SkiaSharp;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Lessons;

/// <summary>Cuts the lessons' photographs out of the screens that walks have left.</summary>
static class LessonCutter
{
    const int Quality = 76;

    /// <param name="album">Has a folder for each walk.</param>
    /// <param name="names">Of the pictures; none for all.</param>
    public static void Cut(string album, string output, string[] names)
    {
        foreach (var page in LessonPage.All.Where(page => names.Length == 0 || names.Contains(page.Name)))
        {
            // Three characters and a hyphen precede the stop in the file name; if several files
            // match, the one that sorts first is taken.
            using var screen = SKImage.FromEncodedData(Directory.GetFiles(Path.Combine(album, page.Walk), $"???-{page.Stop}.png").Min());
            File.WriteAllBytes(Path.Combine(output, $"{page.Name}.webp"), Cut(screen, page));
        }
    }

    static byte[] Cut(SKImage screen, LessonPage page)
    {
        // Crops are in screen units: a screenshot twice as wide as the reference gives 2, so an
        // edge at 10 is read at pixel 20.
        var fineness = (float)screen.Width / Engine.Screen.ReferenceWidth;
        var toPixels = SKMatrix.CreateScale(fineness, fineness);
        using var photo = Drawing.Baking.Bake(LessonPage.PhotoSize.Width, LessonPage.PhotoSize.Height, Artwork.PixelsPerUnit, canvas =>
        {
            canvas.Clear(SKColors.Black);
            foreach (var (crop, place) in page.Strips)
                canvas.DrawImage(screen, toPixels.MapRect(crop), place, new SKSamplingOptions(SKCubicResampler.CatmullRom));
        });
        return photo.Encode(SKEncodedImageFormat.Webp, Quality).ToArray();
    }
}
