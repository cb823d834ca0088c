using MasterCreator;

namespace Velda;

/// <summary>Brings the design tables into memory: those of the application at once, the downloaded ones all together.</summary>
public static class MasterDataLoader
{
    static readonly MasterTableInfo[] s_packaged = [.. MasterTables.All.Where(static table => table.IsPackaged)];
    static readonly MasterTableInfo[] s_downloaded = [.. MasterTables.All.Where(static table => !table.IsPackaged)];

    /// <summary>The files of the downloaded tables, in the order of their loading.</summary>
    public static string[] AssetbundlePaths() => [.. s_downloaded.Select(static table => table.AssetPath)];

    public static void Load()
    {
        foreach (var table in s_packaged) table.LoadAssetBundle(null);
    }

    /// <summary>Loads every downloaded table anew, and reports once, when the last has replaced its predecessor.</summary>
    public static void LoadAssetbundle(Action? onCompleted)
    {
        var left = s_downloaded.Length;
        foreach (var table in s_downloaded)
            table.LoadAssetBundle(() =>
            {
                if (--left == 0) onCompleted?.Invoke();
            });
    }

    /// <summary>For programs without a frame loop: reads all tables at once, on as many threads as there are.</summary>
    public static void LoadAll(Func<string, byte[]> read) =>
        Parallel.ForEach(MasterTables.All, table => table.Deseriaize(read(table.AssetPath), null));
}
