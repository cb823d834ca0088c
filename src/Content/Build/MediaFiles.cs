using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text.Json;
using Velda.Engine;

namespace Velda.Content.Build;

/// <summary>Sound and movie files that belong together, before they are made.</summary>
/// <param name="Paths">Below the output: in "app" what ships with the application, in "cdn" what is downloaded.</param>
/// <param name="Write">Writes them; it gets their full paths in the same order.</param>
public sealed record MediaSource(string Fingerprint, string[] Paths, Action<string[]> Write)
{
    /// <summary>Long work is begun first, so that no core is left alone with it at the end.</summary>
    public bool IsLong { get; init; }

    /// <summary>Worth keeping for other checkouts.</summary>
    public bool IsKept { get; init; }
}

/// <summary>Writes sounds and movies, and only those whose sources changed since the last time.</summary>
public sealed class MediaFiles(string output, ArtCache cache, Faults faults)
{
    /// <summary>For the next build, and for the server, which tells clients what there is to download.</summary>
    public const string RecordFile = "media.json";

    public sealed record Written(string Path, long Size, string Md5);

    public sealed record Stamp(string Fingerprint, Written[] Files);

    public void Write(IReadOnlyList<MediaSource> sources)
    {
        var recordFile = Path.Combine(output, RecordFile);
        var known = File.Exists(recordFile) ? JsonSerializer.Deserialize<Dictionary<string, Stamp>>(File.ReadAllBytes(recordFile))! : [];
        var changed = sources.Where(source => known.GetValueOrDefault(source.Paths[0])?.Fingerprint != source.Fingerprint
            || !source.Paths.All(path => File.Exists(FullPath(path)))).OrderByDescending(source => source.IsLong).ToList();
        var stamps = new ConcurrentDictionary<string, Stamp>(
            sources.Except(changed).Select(source => KeyValuePair.Create(source.Paths[0], known[source.Paths[0]])));
        // Broken off from here on, they are made anew, even when their sources are by then as they were before.
        WriteRecord();
        using var progress = new Progress("sounds and films", changed.Count);
        Parallel.ForEach(Partitioner.Create(changed, EnumerablePartitionerOptions.NoBuffering), source =>
        {
            if (Write(source) is { } made) stamps[source.Paths[0]] = made;
            progress.Step();
        });
        DeleteStrangers(sources.SelectMany(source => source.Paths).Select(FullPath).ToHashSet());
        WriteRecord();

        void WriteRecord() => SafeFile.Write(recordFile,
            JsonSerializer.SerializeToUtf8Bytes(new SortedDictionary<string, Stamp>(stamps, StringComparer.Ordinal)),
            outlastsPowerCuts: false);
    }

    Stamp? Write(MediaSource source)
    {
        var files = Array.ConvertAll(source.Paths, FullPath);
        foreach (var file in files) Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        try
        {
            Make(source, files);
            return new Stamp(source.Fingerprint,
                Array.ConvertAll(source.Paths, path => new Written(path, new FileInfo(FullPath(path)).Length, Md5(FullPath(path)))));
        }
        catch (FormatException fault)
        {
            faults.Add(fault.Message);
            return null;
        }
    }

    void Make(MediaSource source, string[] files)
    {
        var keys = Array.ConvertAll(source.Paths, path => Fingerprint.Of(path, source.Fingerprint));
        var kept = source.IsKept ? Array.ConvertAll(keys, cache.Find) : [null];
        if (kept.All(bytes => bytes != null))
        {
            foreach (var (file, bytes) in files.Zip(kept)) File.WriteAllBytes(file, bytes!);
            return;
        }
        source.Write(files);
        if (source.IsKept)
            foreach (var (file, key) in files.Zip(keys)) cache.Keep(key, File.ReadAllBytes(file));
    }

    /// <summary>What no source makes any more must not be delivered.</summary>
    static void DeleteStrangers(HashSet<string> files)
    {
        foreach (var folder in files.Select(Path.GetDirectoryName).Distinct().ToList())
            foreach (var file in Directory.EnumerateFiles(folder!))
                if (!files.Contains(file)) File.Delete(file);
    }

    /// <summary>As the system writes it, so that it can be compared with what is found in a folder.</summary>
    string FullPath(string path) => Path.GetFullPath(path, Path.GetFullPath(output));

    static string Md5(string file)
    {
        using var stream = File.OpenRead(file);
        return Convert.ToHexStringLower(MD5.HashData(stream));
    }
}
