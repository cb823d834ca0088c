using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>All characters side by side on one page, for looking at.</summary>
public static class CharacterSheet
{
    /// <param name="choice">The last two digits of the ids to show, and "bust" for a close view; everyone in full by default.</param>
    public static void Draw(string path, params string[] choice)
    {
        int[] ids = [.. choice.Where(c => int.TryParse(c, out _)).Select(int.Parse)];
        Character[] cast = [.. Roster.All.Where(c => ids.Length == 0 || ids.Contains(c.Id % 100))];
        CharacterPicture picture = choice.Contains("bust") ? CharacterPicture.BustUp : CharacterPicture.FullBody;
        int columns = Math.Min(8, cast.Length);
        SKBitmap[] pictures = [.. cast.AsParallel().AsOrdered().Select(c => CharacterArt.Draw(c.Id, picture))];
        int width = pictures[0].Width, height = pictures[0].Height;
        using SKBitmap sheet = CharacterArt.Paint(width * columns, height * ((cast.Length + columns - 1) / columns), easel =>
        {
            easel.Canvas.Clear(SKColor.Parse("#4A3A60"));
            for (int i = 0; i < pictures.Length; i++) easel.Canvas.DrawBitmap(pictures[i], i % columns * width, i / columns * height, SKSamplingOptions.Default, null);
        });
        using SKData data = sheet.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(path, data.ToArray());
    }
}
