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

    /// <summary>The assets that a bundle referred to when it was last written.</summary>
    public string[] NeedsOf(string bundle) => ReadRecord().GetValueOrDefault(bundle)?.Needs ?? [];

    /// <summary>A bundle to be written.</summary>
    sealed record Plan(string Name, string Fingerprint, List<AssetSource> Assets);

    public SortedDictionary<string, Stamp> Write(IEnumerable<IGrouping<string, AssetSource>> bundles)
    {
        var known = ReadRecord();
        var plans = bundles.Select(PlanOf).ToList();
        var changed = plans.Where(plan => known.GetValueOrDefault(plan.Name)?.Fingerprint != plan.Fingerprint
            || !File.Exists(FileOf(plan.Name))).ToList();
        var built = Build([.. changed.SelectMany(plan => plan.Assets)]);
        // Broken off from here on, they are written anew, even when their sources are by then as they were before.
        WriteRecord(known.ExceptBy(changed.Select(plan => plan.Name), static stamp => stamp.Key));
        var written =
            new ConcurrentDictionary<string, Stamp>(plans.Except(changed).Select(plan => KeyValuePair.Create(plan.Name, known[plan.Name])));
        Parallel.ForEach(changed, plan =>
        {
            if (plan.Assets.TrueForAll(built.ContainsKey)) written[plan.Name] = Write(plan, built);
        });
        foreach (var gone in known.Keys.Except(written.Keys)) File.Delete(FileOf(gone));
        var stamps = new SortedDictionary<string, Stamp>(written, StringComparer.Ordinal);
        WriteRecord(stamps);
        return stamps;
    }

    string FileOf(string name) => Path.Combine(folder, name);

    static Plan PlanOf(IGrouping<string, AssetSource> bundle)
    {
        var assets = bundle.OrderBy(asset => asset.Path, StringComparer.Ordinal).ToList();
        return new Plan(bundle.Key,
            Fingerprint.Of(assets.SelectMany(asset => new[] { asset.Path, asset.Kind.ToString(), asset.Fingerprint }).ToArray()), assets);
    }

    /// <summary>The cores share assets, not bundles: one bundle may hold most of the work.</summary>
    ConcurrentDictionary<AssetSource, BuiltAsset> Build(List<AssetSource> assets)
    {
        var built = new ConcurrentDictionary<AssetSource, BuiltAsset>();
        using var progress = new Progress("pictures and scenes", assets.Count);
        Parallel.ForEach(Partitioner.Create(assets, EnumerablePartitionerOptions.NoBuffering), asset =>
        {
            if (Build(asset) is { } made) built[asset] = made;
            progress.Step();
        });
        return built;
    }

    Stamp Write(Plan plan, ConcurrentDictionary<AssetSource, BuiltAsset> built)
    {
        using var stream = new MemoryStream();
        Bundle.Write(stream,
            plan.Assets.ConvertAll(asset => new BundleContent(asset.Path, asset.Kind, built[asset].Bytes, built[asset].IsPacked)));
        var bytes = stream.ToArray();
        Write(plan.Name, bytes);
        var needs = plan.Assets.SelectMany(asset => built[asset].Needs ?? []).Distinct().Order(StringComparer.Ordinal);
        return new Stamp(plan.Fingerprint, bytes.Length, Crc32.HashToUInt32(bytes),
            Convert.ToHexStringLower(SHA256.HashData(bytes).AsSpan(0, 16)), [.. needs]);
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
            faults.Add(asset.Place, exception);
        }
        return null;
    }

    Dictionary<string, Stamp> ReadRecord()
    {
        var file = FileOf(RecordFile);
        return File.Exists(file) ? JsonSerializer.Deserialize<Dictionary<string, Stamp>>(File.ReadAllBytes(file)) ?? [] : [];
    }

    void WriteRecord(IEnumerable<KeyValuePair<string, Stamp>> stamps) =>
        Write(RecordFile, JsonSerializer.SerializeToUtf8Bytes(new Dictionary<string, Stamp>(stamps)));

    void Write(string name, byte[] bytes) => SafeFile.Write(FileOf(name), bytes, outlastsPowerCuts: false);
}
