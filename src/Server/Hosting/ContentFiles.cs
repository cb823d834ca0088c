using System.Collections.Concurrent;
using System.Text.Json;
using Velda.Engine;

namespace Velda.Server;

/// <summary>What the content build wrote: the files that clients download, and the design tables.</summary>
class ContentFiles
{
    const string Platform = "Android";

    const string Sheets = "cdn/Sounds/Android/";
    const string Movies = "cdn/Movie/";

    /// <summary>What the build noted down of the files that belong together.</summary>
    sealed record MediaStamp(MediaFile[] Files);
    sealed record MediaFile(string Path, long Size, string Md5)
    {
        public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);
    }

    readonly string m_folder;
    readonly ConcurrentDictionary<string, Bundle?> m_bundles = [];
    readonly Lazy<List<MediaFile[]>> m_media;
    readonly Lazy<GameTables> m_tables;

    public ContentFiles(string folder)
    {
        m_folder = folder;
        m_media = new(() => ReadMedia(Path.Combine(folder, "media.json")));
        m_tables = new(() => new GameTables(ReadTable));
    }

    public virtual GameTables Tables => m_tables.Value;

    /// <summary>The cue sheets that clients download.</summary>
    public SoundData[] ListSounds() => [.. MediaIn(Sheets).Select(files => new SoundData
    {
        sound_file = files[0].Name, with_awb = (byte)(files.Length - 1), version = 1, file_size = Kilobytes(files.Sum(file => file.Size)),
        acb_file_md5 = files[0].Md5, awb_file_md5 = files.Length > 1 ? files[1].Md5 : "", ignore_dl = IsForAll(files[0].Name),
    })];

    /// <summary>The movies that clients download.</summary>
    public MovieData[] ListMovies() => [.. MediaIn(Movies).Select(files => new MovieData
    {
        movie_file = files[0].Name, version = 1, file_size = Kilobytes(files[0].Size),
        file_md5 = files[0].Md5, ignore_dl = IsForAll(files[0].Name),
    })];

    /// <summary>Nonzero for what every client needs. The voices of an episode are fetched by whoever reads it.</summary>
    static uint IsForAll(string name) => name.StartsWith("ep", StringComparison.Ordinal) ? 0u : 1u;

    IEnumerable<MediaFile[]> MediaIn(string place) =>
        m_media.Value.Where(files => files[0].Path.StartsWith(place, StringComparison.Ordinal));

    static uint Kilobytes(long size) => (uint)((size + 1023) / 1024);

    static List<MediaFile[]> ReadMedia(string file) => File.Exists(file)
        ? [.. JsonSerializer.Deserialize<Dictionary<string, MediaStamp>>(File.ReadAllBytes(file))!.Values.Select(stamp => stamp.Files)]
        : [];

    /// <summary>The file of a design table, whether it ships with the program or is downloaded.</summary>
    byte[] ReadTable(string path)
    {
        var bundle = path[..path.LastIndexOf('/')].ToLowerInvariant() + AssetBundleConst.ASSETBUNDLE_EXTENSION;
        try
        {
            return Open(Path.Combine("cdn", Platform, bundle))?.Load<byte[]>(path)
                ?? Open(Path.Combine("app", "builtin.bundle"))?.Load<byte[]>(path)
                ?? throw new FileNotFoundException($"The content has no {path}.");
        }
        catch (InvalidDataException damage)
        {
            // Not to be taken for a request that can't be read.
            throw new IOException($"{path} is damaged: the content has to be built anew.", damage);
        }
    }

    Bundle? Open(string file) =>
        m_bundles.GetOrAdd(file, _ => File.Exists(Path.Combine(m_folder, file)) ? Bundle.Open(Path.Combine(m_folder, file)) : null);
}
