using Velda.Engine;

namespace Velda.Content.Build;

/// <summary>An asset before it is built. As long as its fingerprint stays, what was built from it stays.</summary>
/// <param name="Path">"directory/name" without extension; the directory decides the bundle.</param>
/// <param name="Place">The file that people edit, for messages.</param>
/// <param name="Sprites">The names of an atlas's pictures.</param>
public sealed record AssetSource(string Path, AssetKind Kind, string Fingerprint, string Place, Func<BuiltAsset> Build)
{
    public IReadOnlySet<string>? Sprites { get; init; }

    public string Name => Path[(Path.LastIndexOf('/') + 1)..];
}

/// <param name="Needs">The paths of other assets that this one refers to.</param>
public sealed record BuiltAsset(byte[] Bytes, IReadOnlyCollection<string>? Needs = null, bool IsPacked = true);
