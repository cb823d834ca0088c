using System.Text;

namespace Velda.Engine;

/// <summary>Finds assets by path, or by name alone, in all bundles that are open.</summary>
public static class Assets
{
    static readonly string[] s_extensions = [".blueprint", ".bytes", ".txt"];
    static readonly Dictionary<AssetKind, (Type Result, Func<BundleEntry, object> Read)> s_readers = [];
    static readonly Dictionary<Type, Func<string, object?>> s_finders = [];
    static readonly Dictionary<Type, Func<object>> s_placeholders = [];
    static readonly List<Bundle> s_bundles = [];

    static Assets()
    {
        Read(AssetKind.Bytes, static entry => entry.ReadBytes());
        Read(AssetKind.Scene, static entry => SceneDataFormat.ReadScene(entry.ReadBytes()));
        Read(AssetKind.Template, static entry => SceneBuilder.Build(SceneDataFormat.ReadScene(entry.ReadBytes()))[0]);
        Read(AssetKind.Picture, static entry => Texture.FromBytes(entry.ReadBytes(), entry.ShortName, isScaledDown: true));
        Read(AssetKind.Atlas, static entry => AtlasFile.Read(entry.ShortName, entry.ReadBytes()));
        Read(AssetKind.Animation,
            static entry => AnimatorXml.Read(Encoding.UTF8.GetString(entry.ReadBytes()), entry.ShortName, entry.Path));
        Read(AssetKind.Skeleton, static entry => SkeletonReader.Read(Encoding.UTF8.GetString(entry.ReadBytes()), entry.Path));
        Read(AssetKind.SkeletonSheet, static entry => SkeletonSheet.Read(entry.ShortName, entry.ReadBytes()));
        FindWith(FindSprite);
        FindWith(static path => Find<byte[]>(path) is { } bytes ? new TextAsset(bytes) : null);
        ReplaceMissing(static () => Texture.Missing);
        ReplaceMissing(static () => Sprite.Missing);
        Read(AssetKind.Data, static entry => SceneBuilder.Build(SceneDataFormat.ReadAsset(entry.ReadBytes()), entry.ShortName));
    }

    /// <summary>Says how assets of a kind become objects. Readers may run on any thread.</summary>
    public static void Read<T>(AssetKind kind, Func<BundleEntry, T> reader) where T : class => s_readers[kind] = (typeof(T), reader);

    /// <summary>Says how texts in files lead to objects that are parts of assets, such as a sprite of an atlas.</summary>
    public static void FindWith<T>(Func<string, T?> finder) where T : class => s_finders[typeof(T)] = finder;

    /// <summary>Says what stands in for a missing asset, so that the gap is seen and nothing breaks.</summary>
    public static void ReplaceMissing<T>(Func<T> placeholder) where T : class => s_placeholders[typeof(T)] = placeholder;

    public static void Mount(Bundle bundle)
    {
        lock (s_bundles) s_bundles.Add(bundle);
    }

    public static void Unmount(Bundle bundle)
    {
        lock (s_bundles) s_bundles.Remove(bundle);
    }

    /// <summary>
    /// Gives back the memory of all assets that nobody uses any more. Costs time: for changes of screens, not for frames.
    /// </summary>
    public static void ReleaseUnused()
    {
        lock (s_bundles)
        {
            foreach (var bundle in s_bundles)
                foreach (var entry in bundle.Entries) entry.Release();
        }
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    /// <summary>The asset, or null without a word.</summary>
    public static T? Find<T>(string path) where T : class => Find(typeof(T), path) as T;

    public static object? Find(Type type, string path) =>
        s_finders.TryGetValue(type, out var finder) ? finder(path) : FindEntry(type, path);

    /// <summary>The asset; when there is none, a warning and the type's placeholder, if it has one.</summary>
    public static T? Load<T>(string path) where T : class => Load(typeof(T), path) as T;

    public static object? Load(Type type, string path)
    {
        if (Find(type, path) is { } found) return found;
        Log.Warning($"There is no {type.Name} \"{path}\"");
        return s_placeholders.TryGetValue(type, out var placeholder) ? placeholder() : null;
    }

    /// <summary>The paths of all that the mounted bundles hold of a kind.</summary>
    public static string[] PathsOf(AssetKind kind)
    {
        lock (s_bundles) return [.. from bundle in s_bundles from entry in bundle.Entries where entry.Kind == kind select entry.Path];
    }

    /// <summary>The newest bundle wins.</summary>
    static object? FindEntry(Type type, string path)
    {
        Bundle[] bundles;
        lock (s_bundles) bundles = s_bundles.ToArray();
        for (var i = bundles.Length - 1; i >= 0; i--)
            if (bundles[i].Find(path, type)?.Load(type) is { } found) return found;
        return null;
    }

    /// <summary>Whether an asset of a kind can be had as an object of a type.</summary>
    public static bool CanBe(AssetKind kind, Type type) =>
        type == typeof(byte[]) || s_readers.TryGetValue(kind, out var reader)
            && (type.IsAssignableFrom(reader.Result) || reader.Result.IsAssignableFrom(type));

    internal static object Decode(BundleEntry entry) => s_readers[entry.Kind].Read(entry);

    /// <summary>"CommonUI:common_panel" is a sprite of an atlas.</summary>
    static Sprite? FindSprite(string text)
    {
        var cut = text.IndexOf(':');
        var sprite = cut < 0 ? null : Find<Atlas>(text[..cut])?.Find(text[(cut + 1)..]);
        if (!MainThread.IsCurrent) sprite?.Texture.Prepare();
        return sprite;
    }

    internal static string WithoutExtension(string path)
    {
        foreach (var extension in s_extensions)
            if (path.EndsWith(extension, StringComparison.Ordinal)) return path[..^extension.Length];
        return path;
    }
}
