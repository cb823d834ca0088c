using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>Pages of pictures for looking at.</summary>
public static class InterfaceSheets
{
    /// <summary>All drawings whose names contain the filter, on one page.</summary>
    public static void Draw(string file, string filter)
    {
        var pictures = ArtTables.All<Artwork>().Where(artwork => Label(artwork).Contains(filter)).AsParallel().AsOrdered()
            .Select(artwork => (artwork.Name, artwork.Bake())).ToList();
        using var sheet = pictures.Count <= 4 ? ContactSheet.Compose(pictures, 28 + pictures.Sum(picture => picture.Item2.Width + 14), 2048)
            : ContactSheet.Compose(pictures, 1500, 480);
        sheet.Save(file);
    }

    static string Label(Artwork artwork) => artwork is Picture picture ? picture.Path : $"{((AtlasSprite)artwork).Atlas}:{artwork.Name}";
}
