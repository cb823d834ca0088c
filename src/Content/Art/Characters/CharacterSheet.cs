using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>All characters side by side on one page, for looking at.</summary>
public static class CharacterSheet
{
    static readonly Framing Close = new(760, 900, 380, 470, 2.3f);

    /// <param name="choice">
    /// The last digits of the ids to show (the shopkeepers are 101 and 102), and what to show: "full", "story", "bust", "close", "faces",
    /// "icons", or a part of a picture's path. Everyone in full by default.
    /// </param>
    public static void Draw(string path, params string[] choice)
    {
        string kind = choice.FirstOrDefault(c => !int.TryParse(c, out _)) ?? "full";
        var pictures = Choose(CastOf(choice), kind).AsParallel().AsOrdered().Select(p => (p.Name, Picture: p.Draw())).ToList();
        int columns = kind == "faces" ? 12 : Math.Min(pictures.Count, (int)Math.Ceiling(Math.Sqrt(pictures.Count * 2)));
        using SKBitmap sheet = ContactSheet.Compose(pictures, (pictures[0].Picture.Width + 14) * columns + 14, 2000);
        sheet.Save(path);
    }

    /// <summary>Those whom the numbers among the words name; without any, everyone.</summary>
    internal static Character[] CastOf(string[] choice)
    {
        int[] ids = [.. choice.Where(c => int.TryParse(c, out _)).Select(int.Parse)];
        return [.. Roster.All.Where(c => ids.Length == 0 || ids.Contains(c.Id % 100 + (c.Weapon is null ? 100 : 0)))];
    }

    static IEnumerable<(string Name, Func<SKBitmap> Draw)> Choose(Character[] cast, string kind) => kind switch
    {
        "full" => cast.Select(c => Named(c, () => Studio.Paint(c, c.Mood, Studio.Standing(c)))),
        "story" => cast.Select(c => Named(c, () => Studio.Paint(c.AtPeace, c.Mood, Studio.Story))),
        "close" => cast.Select(c => Named(c, () => Studio.Paint(c, c.Mood, Close))),
        "bust" => cast.Select(c => Named(c, () => Studio.Bust(c))),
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
