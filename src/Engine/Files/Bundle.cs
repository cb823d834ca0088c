using System.IO.Compression;

namespace Velda.Engine;

/// <summary>What a bundle's asset is, and so which reader turns its bytes into an object.</summary>
public enum AssetKind : byte
{
    Bytes,
    Scene,
    Template,
    Data,
    Picture,
    Atlas,
    Animation,
    Particles,
    Skeleton,
    SkeletonSheet,
    Model,
}

/// <summary>A file of named assets that are read when they are asked for.</summary>
public sealed class Bundle : IDisposable
{
    const uint Mark = 0x314C4456;
    readonly Stream m_stream;

    /// <summary>They keep the file open.</summary>
    int m_runningLoads;
    bool m_isClosed;
    readonly Dictionary<string, List<BundleEntry>> m_byName = new(StringComparer.OrdinalIgnoreCase);

    Bundle(string name, Stream stream, List<BundleEntry> entries)
    {
        Name = name;
        m_stream = stream;
        Entries = entries;
        foreach (var entry in entries)
        {
            entry.Bundle = this;
            Index(entry.Path, entry);
            if (entry.ShortName != entry.Path) Index(entry.ShortName, entry);
        }
    }

    void Index(string name, BundleEntry entry)
    {
        if (!m_byName.TryGetValue(name, out var entries)) m_byName[name] = entries = [];
        entries.Add(entry);
    }

    public string Name { get; }
    public IReadOnlyList<BundleEntry> Entries { get; }

    public static Bundle Open(string file, string? name = null) => Open(File.OpenRead(file), name ?? Path.GetFileName(file));

    /// <summary>Throws <see cref="InvalidDataException"/> when the stream holds no bundle.</summary>
    public static Bundle Open(Stream stream, string name)
    {
        try
        {
            stream.Position = 0;
            var reader = new BinaryReader(stream);
            if (reader.ReadUInt32() != Mark) throw new InvalidDataException($"{name} is no bundle");
            var entries = new List<BundleEntry>(reader.ReadInt32());
            for (var left = entries.Capacity; left > 0; left--)
                entries.Add(new BundleEntry(reader.ReadString(), (AssetKind)reader.ReadByte(),
                    reader.ReadBoolean(), reader.ReadInt64(), reader.ReadInt32()));
            return new Bundle(name, stream, entries);
        }
        catch (Exception exception) when (exception is EndOfStreamException or ArgumentException or FormatException)
        {
            throw new InvalidDataException($"{name} is damaged", exception);
        }
    }

    public static void Write(Stream stream, IReadOnlyCollection<BundleContent> contents)
    {
        var packed = contents.Select(content => (content, Bytes: content.IsPacked ? Pack(content.Bytes) : content.Bytes)).ToList();
        using var index = new MemoryStream();
        // The index is written twice: its length decides where the first asset begins.
        WriteIndex(index, packed, 0);
        var start = index.Length;
        index.SetLength(0);
        WriteIndex(index, packed, start);
        index.WriteTo(stream);
        foreach (var (_, bytes) in packed) stream.Write(bytes);
    }

    static void WriteIndex(MemoryStream stream, List<(BundleContent, byte[] Bytes)> packed, long offset)
    {
        var writer = new BinaryWriter(stream);
        writer.Write(Mark);
        writer.Write(packed.Count);
        foreach (var (content, bytes) in packed)
        {
            writer.Write(content.Path);
            writer.Write((byte)content.Kind);
            writer.Write(content.IsPacked);
            writer.Write(offset);
            writer.Write(bytes.Length);
            offset += bytes.Length;
        }
    }

    static byte[] Pack(byte[] bytes)
    {
        using var packed = new MemoryStream();
        using (var stream = new DeflateStream(packed, CompressionLevel.Optimal)) stream.Write(bytes);
        return packed.ToArray();
    }

    /// <summary>For measurements. It is raised on the thread that reads.</summary>
    public static event Action<BundleEntry>? EntryRead;

    /// <summary>Finds the asset that can be had as a type, by its path or by the last part of it.</summary>
    public BundleEntry? Find(string name, Type type)
    {
        if (!m_byName.TryGetValue(Assets.WithoutExtension(name), out var entries)) return null;
        foreach (var entry in entries)
            if (Assets.CanBe(entry.Kind, type)) return entry;
        return null;
    }

    public T? Load<T>(string name) where T : class => Find(name, typeof(T))?.Load(typeof(T)) as T;

    /// <summary>
    /// Reads and decodes on another thread; the result arrives on the main thread, also when the bundle is closed meanwhile.
    /// </summary>
    public void LoadAsync<T>(string name, Action<T?> onLoaded) where T : class
    {
        m_runningLoads++;
        MainThread.RunAside(() => Load<T>(name), End, exception =>
        {
            Log.Exception(exception);
            End(null);
        });

        void End(T? loaded)
        {
            if (--m_runningLoads == 0 && m_isClosed) m_stream.Dispose();
            onLoaded(loaded);
        }
    }

    internal byte[] Read(BundleEntry entry)
    {
        EntryRead?.Invoke(entry);
        var bytes = new byte[entry.Length];
        lock (m_stream)
        {
            m_stream.Position = entry.Offset;
            m_stream.ReadExactly(bytes);
        }
        if (!entry.IsPacked) return bytes;
        using var unpacked = new MemoryStream();
        using var stream = new DeflateStream(new MemoryStream(bytes), CompressionMode.Decompress);
        // Every thread that has ever read keeps its buffer, and the usual one has 128 kilobytes.
        stream.CopyTo(unpacked, bufferSize: 8192);
        return unpacked.ToArray();
    }

    /// <summary>Closes the file. Objects loaded from it stay usable for whoever holds them.</summary>
    public void Dispose()
    {
        Assets.Unmount(this);
        m_isClosed = true;
        if (m_runningLoads == 0) m_stream.Dispose();
    }
}

/// <summary>An asset to be written into a bundle. Pictures and sounds are compressed already: they stay unpacked.</summary>
public sealed record BundleContent(string Path, AssetKind Kind, byte[] Bytes, bool IsPacked = true);

/// <summary>One asset of an open bundle.</summary>
public sealed class BundleEntry(string path, AssetKind kind, bool isPacked, long offset, int length)
{
    readonly Lock m_gate = new();
    object? m_loaded;
    WeakReference? m_released;

    public string Path { get; } = path;
    public string ShortName { get; } = path[(path.LastIndexOf('/') + 1)..];
    public AssetKind Kind { get; } = kind;
    public Bundle Bundle { get; internal set; } = null!;
    internal bool IsPacked { get; } = isPacked;
    internal long Offset { get; } = offset;
    internal int Length { get; } = length;

    public byte[] ReadBytes() => Bundle.Read(this);

    /// <summary>The asset as an object of a type; the same object at every call. Null when it is of another kind.</summary>
    public object? Load(Type type)
    {
        if (type == typeof(byte[])) return ReadBytes();
        lock (m_gate)
        {
            m_loaded ??= m_released?.Target;
            if (m_loaded is SceneObject { IsDestroyed: true }) m_loaded = null;
            m_loaded ??= Assets.Decode(this);
            return type.IsInstanceOfType(m_loaded) ? m_loaded : null;
        }
    }

    /// <summary>Keeps the asset only as long as somebody else does.</summary>
    internal void Release()
    {
        // What another thread is reading right now is wanted; waiting for it could go on for ever, as it may look for other assets.
        if (!m_gate.TryEnter()) return;
        try
        {
            if (m_loaded is null) return;
            m_released = new WeakReference(m_loaded);
            m_loaded = null;
        }
        finally
        {
            m_gate.Exit();
        }
    }
}
