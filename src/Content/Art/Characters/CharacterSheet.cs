using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>All characters side by side on one page, for looking at.</summary>
public static class CharacterSheet
{
    /// <param name="choice">
    /// The last digits of the ids to show, and what to show: "full", "bust", "faces", "icons", or a part of a picture's path.
    /// Everyone in full by default.
    /// </param>
    public static void Draw(string path, params string[] choice)
    {
        int[] ids = [.. choice.Where(c => int.TryParse(c, out _)).Select(int.Parse)];
        Character[] cast = [.. Roster.All.Where(c => ids.Length == 0 || ids.Contains(c.Id % 100))];
        string kind = choice.FirstOrDefault(c => !int.TryParse(c, out _)) ?? "full";
        var pictures = Choose(cast, kind).AsParallel().AsOrdered().Select(p => (p.Name, p.Draw())).ToList();
        using SKBitmap sheet = ContactSheet.Compose(pictures, (pictures[0].Item2.Width + 14) * Math.Min(kind == "faces" ? 12 : 8,
            pictures.Count) + 14, 2000);
        sheet.Save(path);
    }

    static IEnumerable<(string Name, Func<SKBitmap> Draw)> Choose(Character[] cast, string kind) => kind switch
    {
        "full" => cast.Select(c => Named(c, () => Studio.Paint(c, c.Mood, Studio.Standing(c)))),
        "bust" => cast.Select(c => Named(c, () => Studio.Paint(c, c.Mood, Studio.BustUp))),
        "icons" => cast.Select(c => Named(c, () => Baking.Bake(160, 160, 1, canvas => Studio.Icon(canvas, SKRect.Create(160, 160), c,
            c.Mood)))),
        "faces" => cast.SelectMany(c => Pictures($"Character/Individually/{c.Id}_")),
        _ => Pictures(kind),
    };

    static (string Name, Func<SKBitmap> Draw) Named(Character character, Func<SKBitmap> draw) =>
        ($"{character.Id} {character.Latin}", draw);

    static IEnumerable<(string Name, Func<SKBitmap> Draw)> Pictures(string part) =>
        ArtTables.All<CharacterPicture>().Where(p => p.Path.Contains(part)).Select(p => (p.Path[(p.Path.LastIndexOf('/') + 1)..], p.Draw));
}
