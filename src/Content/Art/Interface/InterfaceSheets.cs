using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>Pages of pictures for looking at.</summary>
public static class InterfaceSheets
{
    /// <summary>All sprites whose names contain the filter, on one page.</summary>
    public static void Draw(string file, string filter)
    {
        var pictures = InterfaceArt.All.Where(artwork => artwork.Name.Contains(filter)).AsParallel().AsOrdered()
            .Select(artwork => (artwork.Name, artwork.Bake())).ToList();
        using var sheet = ContactSheet.Compose(pictures, 1500, 480);
        sheet.Save(file);
    }
}
