using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens;

/// <summary>Plain plates for the stages of the map.</summary>
static class PlainMarkers
{
    public static IEnumerable<AtlasSprite> All =>
        from stage in Enumerable.Range(1, 9)
        from kind in (string[])["marker", "nameplate"]
        select new AtlasSprite("WorldMap", $"{kind}_{stage}", 64, 64, default, Plates.Pill(Material.Glass));
}
