using Velda.Engine;

namespace Velda.Content.Build;

/// <summary>Keeps drawn pictures, so that each is drawn once for each state of the code that draws it, whatever checkout asks.</summary>
public sealed class ArtCache
{
    static readonly TimeSpan s_keptFor = TimeSpan.FromDays(3);

    readonly string m_folder = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "velda-art");

    public ArtCache()
    {
        foreach (var picture in new DirectoryInfo(Directory.CreateDirectory(m_folder).FullName).EnumerateFiles())
            if (DateTime.UtcNow - picture.LastWriteTimeUtc > s_keptFor) picture.Delete();
    }

    /// <param name="fingerprint">Of the drawing code and of what it was asked to draw.</param>
    public AssetSource Source(string path, AssetKind kind, string fingerprint, string place, Func<byte[]> draw) =>
        new(path, kind, fingerprint, place, () => new BuiltAsset(Get(Fingerprint.Of(path, fingerprint), draw), IsPacked: false));

    byte[] Get(string key, Func<byte[]> draw)
    {
        var file = Path.Combine(m_folder, key);
        if (File.Exists(file))
        {
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
            return File.ReadAllBytes(file);
        }
        var bytes = draw();
        // Another checkout may be drawing the same picture at this moment.
        var draft = $"{file}.{Environment.ProcessId}";
        File.WriteAllBytes(draft, bytes);
        File.Move(draft, file, overwrite: true);
        return bytes;
    }
}
