using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>All characters side by side on one page, for looking at.</summary>
public static class CharacterSheet
{
    /// <param name="choice">The last digits of the ids to show, "bust" for a close view, "faces" for all expressions; everyone in full by default.</param>
    public static void Draw(string path, params string[] choice)
    {
        int[] ids = [.. choice.Where(c => int.TryParse(c, out _)).Select(int.Parse)];
        Character[] cast = [.. Roster.All.Where(c => ids.Length == 0 || ids.Contains(c.Id % 100))];
        string kind = choice.FirstOrDefault(c => !int.TryParse(c, out _)) ?? "full";
        var pictures = cast.SelectMany(c => PicturesOf(c, kind)).AsParallel().AsOrdered().Select(p => (p.Name, p.Draw())).ToList();
        using SKBitmap sheet = ContactSheet.Compose(pictures, (pictures[0].Item2.Width + 14) * Math.Min(kind == "faces" ? 12 : 8, pictures.Count) + 14, 2000);
        sheet.Save(path);
    }

    static IEnumerable<(string Name, Func<SKBitmap> Draw)> PicturesOf(Character c, string kind) => kind switch
    {
        "bust" => [($"{c.Id} {c.Latin}", () => Studio.Paint(c, c.Mood, Studio.BustUp))],
        "full" => [($"{c.Id} {c.Latin}", () => Studio.Paint(c, c.Mood, Studio.Standing(c)))],
        "icons" => [($"{c.Id} {c.Latin}", () => Baking.Bake(160, 160, 1, canvas => Studio.Icon(canvas, SKRect.Create(160, 160), c, c.Mood))), ("logo", () => Studio.NameLogo(c))],
        _ => CharacterArt.Pictures.Where(p => p.Path.Contains(kind == "faces" ? $"Character/Individually/{c.Id}_" : $"{c.Id}")).Select(p => (p.Path[(p.Path.LastIndexOf('/') + 1)..], p.Draw)),
    };
}
