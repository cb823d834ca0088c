using System.Collections.Concurrent;
using System.IO.Hashing;
using System.Security.Cryptography;
using System.Text.Json;
using Velda.Engine;

namespace Velda.Content.Build;

/// <summary>Writes bundles, and only those whose assets changed since the last time.</summary>
/// <param name="folder">Where the bundles go, with a record of what they were made from.</param>
public sealed class BundleBuild(string folder, Faults faults)
{
    const string RecordFile = "bundles.json";

    /// <summary>What a written bundle was made from, and what it is.</summary>
    public sealed record Stamp(string Fingerprint, long Size, uint Crc, string Hash, string[] Needs);

    public SortedDictionary<string, Stamp> Write(IEnumerable<IGrouping<string, AssetSource>> bundles)
    {
        var known = ReadRecord();
        var written = new ConcurrentDictionary<string, Stamp>();
        Parallel.ForEach(bundles, bundle =>
        {
            var assets = bundle.OrderBy(asset => asset.Path, StringComparer.Ordinal).ToList();
            var fingerprint = Fingerprint.Of(assets.SelectMany(asset => new[] { asset.Path, asset.Kind.ToString(), asset.Fingerprint }).ToArray());
            var file = Path.Combine(folder, bundle.Key);
            if (known.TryGetValue(bundle.Key, out var stamp) && stamp.Fingerprint == fingerprint && File.Exists(file)) written[bundle.Key] = stamp;
            else if (Write(file, fingerprint, assets) is { } made) written[bundle.Key] = made;
        });
        foreach (var gone in known.Keys.Except(written.Keys)) File.Delete(Path.Combine(folder, gone));
        var stamps = new SortedDictionary<string, Stamp>(written, StringComparer.Ordinal);
        WriteAtOnce(Path.Combine(folder, RecordFile), JsonSerializer.SerializeToUtf8Bytes(stamps));
        return stamps;
    }

    Stamp? Write(string file, string fingerprint, List<AssetSource> assets)
    {
        var contents = new List<BundleContent>();
        var needs = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var asset in assets)
        {
            if (Build(asset) is not { } built) return null;
            contents.Add(new BundleContent(asset.Path, asset.Kind, built.Bytes, built.IsPacked));
            needs.UnionWith(built.Needs ?? []);
        }
        using var stream = new MemoryStream();
        Bundle.Write(stream, contents);
        var bytes = stream.ToArray();
        WriteAtOnce(file, bytes);
        return new Stamp(fingerprint, bytes.Length, Crc32.HashToUInt32(bytes), Convert.ToHexStringLower(SHA256.HashData(bytes).AsSpan(0, 16)), [.. needs]);
    }

    BuiltAsset? Build(AssetSource asset)
    {
        try
        {
            return asset.Build();
        }
        catch (SceneFileException fault)
        {
            faults.Add(fault.Message);
        }
        catch (Exception exception)
        {
            faults.Add(asset.Place, exception.Message);
        }
        return null;
    }

    Dictionary<string, Stamp> ReadRecord()
    {
        var file = Path.Combine(folder, RecordFile);
        return File.Exists(file) ? JsonSerializer.Deserialize<Dictionary<string, Stamp>>(File.ReadAllBytes(file)) ?? [] : [];
    }

    /// <summary>A build that is broken off leaves either the old file or the new one.</summary>
    static void WriteAtOnce(string file, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file + ".new", bytes);
        File.Move(file + ".new", file, overwrite: true);
    }
}
