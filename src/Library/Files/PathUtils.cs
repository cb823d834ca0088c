namespace DvkLibrary;

/// <summary>Joins and takes apart paths with forward slashes.</summary>
public static class PathUtils
{
    static readonly string[] INVARID_VARIABLE_STRINGS =
    [
        " ", "!", "\"", "#", "$", "%", "&", "'", "(", ")", "-", "=", "^", "~", "\\", "|",
        "[", "{", "@", "`", "]", "}", ":", "*", ";", "+", "/", "?", ".", ">", ",", "<",
    ];

    /// <summary>What the name of a variable cannot hold.</summary>
    public static IReadOnlyList<string> InvalidVariableStrings => INVARID_VARIABLE_STRINGS;

    public static string RemoveInvalidVariableStrings(string str) => INVARID_VARIABLE_STRINGS.Aggregate(str, StringExtensions.ReplaceEmpty);

    public static string RelativeToAssetsPath(string path) => After(path, "Assets/");

    public static string RelativeToResourcesPath(string path) => GetPathWithoutExtension(After(path, "Resources/"));

    public static bool IsExistMetaFile(string path) => File.Exists(path + ".meta");

    /// <summary>Removes the extension wherever its text occurs.</summary>
    public static string GetPathWithoutExtension(string path) =>
        Path.GetExtension(path) is { Length: > 0 } extension ? path.ReplaceEmpty(extension) : path;

    /// <summary>
    /// Joins the parts. The result always lies below the first one: a later part that begins with a slash is joined
    /// all the same, and one that leads upwards is refused.
    /// </summary>
    public static string Combine(params IEnumerable<string> paths)
    {
        var combined = "";
        foreach (var part in paths.Select(StringExtensions.ToMacPath))
        {
            if (combined.Length > 0 && part.Split('/').Contains("..")) throw new ArgumentException($"The path \"{part}\" leads upwards.");
            combined = combined.Length == 0 ? part : Path.Join(combined, part.TrimStart('/')).ToMacPath();
        }
        return combined;
    }

    public static string? GetDirectoryName(string path) => Path.GetDirectoryName(path);

    static string After(string path, string folder)
    {
        var start = path.IndexOf(folder, StringComparison.Ordinal);
        return start < 0 ? "" : path[(start + folder.Length)..];
    }
}
