using Velda.Engine;

namespace Velda.Content.Build;

/// <summary>Keeps drawn pictures, so that each is drawn once for each state of the code that draws it.</summary>
public sealed class ArtCache(string folder)
{
    /// <param name="fingerprint">Of the drawing code and of what it was asked to draw.</param>
    public AssetSource Source(string path, AssetKind kind, string fingerprint, string place, Func<byte[]> draw) =>
        new(path, kind, fingerprint, place, () => new BuiltAsset(Get(Fingerprint.Of(path, fingerprint), draw), IsPacked: false));

    byte[] Get(string key, Func<byte[]> draw)
    {
        var file = Path.Combine(folder, key);
        if (File.Exists(file)) return File.ReadAllBytes(file);
        var bytes = draw();
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(file + ".new", bytes);
        File.Move(file + ".new", file, overwrite: true);
        return bytes;
    }
}
