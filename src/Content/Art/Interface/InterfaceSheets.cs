using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>Pages of pictures for looking at.</summary>
public static class InterfaceSheets
{
    /// <summary>All drawings whose names contain the filter, on one page.</summary>
    public static void Draw(string file, string filter)
    {
        var pictures = InterfaceArt.All.Where(artwork => Label(artwork).Contains(filter)).AsParallel().AsOrdered()
            .Select(artwork => (artwork.Name, artwork.Bake())).ToList();
        using var sheet = pictures.Count <= 4 ? ContactSheet.Compose(pictures, 28 + pictures.Sum(picture => picture.Item2.Width + 14), 2048)
            : ContactSheet.Compose(pictures, 1500, 480);
        sheet.Save(file);
    }

    static string Label(Artwork artwork) => artwork is Picture picture ? picture.Path : artwork.Name;

    /// <summary>Screens put together from the drawings, side by side.</summary>
    public static void DrawMockups(string file, string filter)
    {
        var screens = Mockups.All.Where(screen => screen.Name.Contains(filter)).AsParallel().AsOrdered()
            .Select(screen => (screen.Name, Baking.Bake(576, 1024, Artwork.PixelsPerUnit, screen.Draw))).ToList();
        using var sheet = ContactSheet.Compose(screens, 20 + screens.Count * 1166, 2048);
        sheet.Save(file);
    }
}
