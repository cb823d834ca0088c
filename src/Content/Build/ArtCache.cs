using Velda.Engine;

namespace Velda.Content.Build;

/// <summary>Keeps pictures, sounds and films, so that each is made once for each state of its sources, whatever checkout asks.</summary>
public sealed class ArtCache
{
    static readonly TimeSpan s_keptFor = TimeSpan.FromDays(3);

    readonly string m_folder = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "velda-art");

    public ArtCache()
    {
        foreach (var picture in new DirectoryInfo(Directory.CreateDirectory(m_folder).FullName).EnumerateFiles())
            if (DateTime.UtcNow - picture.LastWriteTimeUtc > s_keptFor) picture.Delete();
    }

    /// <param name="fingerprint">Of the drawing code and of what it was asked to draw.</param>
    public AssetSource Source(string path, AssetKind kind, string fingerprint, string place, Func<byte[]> draw) =>
        new(path, kind, fingerprint, place, () => new BuiltAsset(Get(Fingerprint.Of(path, fingerprint), draw), IsPacked: false));

    public byte[] Get(string key, Func<byte[]> make) => Find(key) ?? Keep(key, make());

    public byte[]? Find(string key)
    {
        var file = Path.Combine(m_folder, key);
        if (!File.Exists(file)) return null;
        File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
        return File.ReadAllBytes(file);
    }

    public byte[] Keep(string key, byte[] bytes)
    {
        var file = Path.Combine(m_folder, key);
        // Another checkout may be drawing the same picture at this moment.
        var draft = $"{file}.{Guid.NewGuid():N}";
        File.WriteAllBytes(draft, bytes);
        File.Move(draft, file, overwrite: true);
        return bytes;
    }
}
