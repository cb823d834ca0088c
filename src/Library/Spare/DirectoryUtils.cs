namespace DvkLibrary;

/// <summary>Makes and removes folders.</summary>
public static class DirectoryUtils
{
    public static string CurrentDirectory => Environment.CurrentDirectory;

    /// <summary>Null when there is nothing to make.</summary>
    public static DirectoryInfo? SafeCreateDirectory(string path) =>
        path.Length == 0 || Directory.Exists(path) ? null : Directory.CreateDirectory(path);

    /// <summary>Removes a folder with everything in it. Links are removed, what they lead to stays.</summary>
    public static void Delete(string path)
    {
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
    }
}
