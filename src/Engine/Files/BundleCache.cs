using System.Security.Cryptography;
using System.Text;

namespace Velda.Engine;

/// <summary>Keeps downloaded bundles by name and hash of their content. What is damaged, on the way or on disk, is fetched again.</summary>
public static class BundleCache
{
    /// <summary>When the files were written that have been read through.</summary>
    static readonly Dictionary<string, DateTime> s_verified = [];

    /// <summary>The hash of a bundle's content: the first half of its SHA-256.</summary>
    public static UInt128 HashOf(ReadOnlySpan<byte> content)
    {
        Span<byte> hash = stackalloc byte[32];
        SHA256.HashData(content, hash);
        return System.Buffers.Binary.BinaryPrimitives.ReadUInt128BigEndian(hash);
    }

    static string Folder => Path.Combine(DataFolder.Path, "AbCache");

    /// <summary>Opens the bundle out of the cache, or fetches it first. The result arrives on the main thread.</summary>
    /// <param name="hash">Null when the server named none: then whatever it sends is taken.</param>
    public static void Open(string url, string name, UInt128? hash, TimeSpan timeOut, IProgress<float>? progress,
        Action<Bundle> onOpened, Action<Exception> onFailed)
    {
        if (!SafeFile.StaysInside(name))
        {
            onFailed(new InvalidDataException($"\"{name}\" is no name of a bundle"));
            return;
        }
        var file = FileOf(name, hash);
        // Most bundles that are asked for are either all there or all missing: neither costs more than one frame.
        if (File.Exists(file)) MainThread.RunAside(() => OpenCached(file, name, hash), OnRead, onFailed);
        else OnRead(null);

        void OnRead(Bundle? bundle)
        {
            if (bundle != null) onOpened(bundle);
            else Download.Get(url, timeOut, progress, data => Keep(data, file, name, hash), onOpened, onFailed);
        }
    }

    /// <summary>For bundles that are known by their address and a version number, not by a hash.</summary>
    public static Bundle? OpenVersion(string url, int version) =>
        FileOf(url, version) is var file && File.Exists(file) ? OpenCached(file, NameOf(url), hash: null) : null;

    /// <summary>Takes the place of every other version.</summary>
    /// <exception cref="InvalidDataException">The data is no bundle.</exception>
    public static Bundle KeepVersion(string url, int version, byte[] data) => Keep(data, FileOf(url, version), NameOf(url), hash: null);

    public static void Clear()
    {
        lock (s_verified) s_verified.Clear();
        if (Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
    }

    static Bundle? OpenCached(string file, string name, UInt128? hash)
    {
        if (!IsSound(file, hash)) return null;
        try
        {
            return Bundle.Open(file, name);
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>A file is read through once in the life of the process; then it is trusted until somebody writes to it.</summary>
    static bool IsSound(string file, UInt128? hash)
    {
        lock (s_verified)
            if (s_verified.TryGetValue(file, out var written) && written == File.GetLastWriteTimeUtc(file)) return true;
        if (hash is { } expected && HashOf(File.ReadAllBytes(file)) != expected) return false;
        Trust(file);
        return true;
    }

    static void Trust(string file)
    {
        lock (s_verified) s_verified[file] = File.GetLastWriteTimeUtc(file);
    }

    static Bundle Keep(byte[] data, string file, string name, UInt128? hash)
    {
        if (hash is { } expected && HashOf(data) != expected) throw new InvalidDataException($"The bundle {name} arrived damaged");
        foreach (var old in OldVersions(file)) File.Delete(old);
        // It is checked before it is used again.
        SafeFile.Write(file, data, outlastsPowerCuts: false);
        Trust(file);
        return Bundle.Open(file, name);
    }

    static string[] OldVersions(string file)
    {
        var folder = Path.GetDirectoryName(file)!;
        var name = Path.GetFileNameWithoutExtension(file) + ".";
        return Directory.Exists(folder)
            ? Array.FindAll(Directory.GetFiles(folder), old => Path.GetFileName(old).StartsWith(name, StringComparison.Ordinal))
            : [];
    }

    static string FileOf(string name, UInt128? hash) => Path.Combine(Folder, $"{name}.{hash ?? 0:x32}");

    static string FileOf(string url, int version) => FileOf($"{HashOf(Encoding.UTF8.GetBytes(url)):x32}", (UInt128)(uint)version);

    static string NameOf(string url) => Path.GetFileName(new Uri(url).LocalPath);
}
