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
        var pictures = cast.AsParallel().AsOrdered().Select(c => ($"{c.Id} {c.Latin}", CharacterArt.Draw(c.Id, picture))).ToList();
        using SKBitmap sheet = ContactSheet.Compose(pictures, pictures[0].Item2.Width * Math.Min(8, cast.Length) + 150, 2000);
        sheet.Save(path);
    }
}
