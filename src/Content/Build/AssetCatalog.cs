/*
 * Indexes assets under both path and bare name, ignoring case, and reports paths that occur twice
 * within one kind without leaving them out.
 */
using Velda.Engine;

namespace Velda.Content.Build;

/// <summary>All assets by path and by name, as files refer to them.</summary>
public sealed class AssetCatalog
{
    readonly ILookup<string, AssetSource> m_assets;

    public AssetCatalog(IReadOnlyCollection<AssetSource> assets, Faults faults)
    {
        foreach (var twins in assets.GroupBy(asset => (asset.Path.ToLowerInvariant(), asset.Kind)).Where(group => group.Count() > 1))
            faults.Add(string.Join(", ", twins.Select(twin => twin.Place)), $"\"{twins.First().Path}\" exists more than once");
        // A path without a slash equals its name and would otherwise be entered twice.
        m_assets = assets.SelectMany(asset => new[] { (asset.Path, asset), (asset.Name, asset) }.DistinctBy(entry => entry.Item1))
            .ToLookup(entry => entry.Item1, entry => entry.asset, StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>
    /// The lookup also answers to names and other casings, hence the exact comparison.
    /// </summary>
    public IEnumerable<AssetSource> ByPath(string path) => m_assets[path].Where(asset => asset.Path == path);

    /// <summary>The asset that a reference such as "CommonUI:common_panel" or "UI/Common/Button" means.</summary>
    public AssetSource? Find(Type type, string reference)
    {
        // Sprites need the part before the first colon as atlas and the rest as picture; without a
        // colon the answer is null.
        if (type != typeof(Sprite)) return m_assets[reference].FirstOrDefault(asset => Assets.CanBe(asset.Kind, type));
        var cut = reference.IndexOf(':');
        return cut < 0 ? null : m_assets[reference[..cut]].FirstOrDefault(asset => asset.Sprites?.Contains(reference[(cut + 1)..]) == true);
    }
}
