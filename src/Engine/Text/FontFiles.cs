namespace Velda.Engine;

/// <summary>
/// Finds font files in the folder that the environment variable VELDA_FONTS names, in those that the program gives, and in
/// those of the system.
/// </summary>
public static class FontFiles
{
    static readonly List<string> s_folders =
    [
        Environment.GetEnvironmentVariable("VELDA_FONTS") ?? "",
        "/usr/share/fonts", "/usr/local/share/fonts", "/Library/Fonts", "/System/Library/Fonts",
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".fonts"),
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "fonts"),
    ];

    static Dictionary<string, string>? s_paths;

    /// <summary>Looks in this folder and those below it before those of the system. Fonts that are already in use stay.</summary>
    public static void SearchFirst(string folder)
    {
        s_folders.Insert(1, folder);
        s_paths = null;
    }

    /// <summary>The path of the first file that exists, by names without folder and extension.</summary>
    public static string? Find(params ReadOnlySpan<string> names)
    {
        s_paths ??= List();
        foreach (var name in names)
            if (s_paths.TryGetValue(name, out var path)) return path;
        return null;
    }

    public static bool IsFont(string path) => Path.GetExtension(path).ToLowerInvariant() is ".otf" or ".ttf" or ".ttc" or ".otc";

    static Dictionary<string, string> List()
    {
        var paths = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        foreach (var folder in s_folders.Where(Directory.Exists))
            foreach (var path in Directory.EnumerateFiles(folder, "*", options).Where(IsFont))
                paths.TryAdd(Path.GetFileNameWithoutExtension(path), path);
        return paths;
    }
}
