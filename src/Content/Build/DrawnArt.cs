namespace Velda.Content.Build;

/// <summary>Everything that our own code draws, as assets.</summary>
public static class DrawnArt
{
    public static IEnumerable<AssetSource> Find(ArtCache cache) => [];
}
