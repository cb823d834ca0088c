using System.Collections.Concurrent;

namespace Velda.Engine;

/// <summary>Replaces files so that whatever happens on the way, either the old or the new content is there.</summary>
public static class SafeFile
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>The files that have been set aside and of which the player has not been told, by their new names.</summary>
    public static ConcurrentQueue<string> Damaged { get; } = new();

    /// <summary>Keeps a file that can't be read under another name, so that nothing is written over it.</summary>
    public static void SetAside(string path)
    {
        if (!File.Exists(path)) return;
        var aside = path + ".damaged";
        for (var number = 2; File.Exists(aside); number++) aside = $"{path}.{number}.damaged";
        try
        {
            File.Move(path, aside);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Where it can't be moved it can't be replaced either.
            return;
        }
        Damaged.Enqueue(aside);
    }

    /// <summary>From now on only its owner can read the file. One that is missing is made, empty.</summary>
    public static void KeepToOwner(string path)
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnerOnly;
        try
        {
            // One that is there must not be opened: closing it would end the locks that this process has on it.
            if (!File.Exists(path)) File.Open(path, options).Dispose();
            else if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(path, OwnerOnly);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Others may be able to read {path}: {exception.Message}");
        }
    }

    /// <summary>Whether a name that comes from elsewhere stays inside the folder that it is put under.</summary>
    public static bool StaysInside(string name) =>
        !Path.IsPathRooted(name) && !name.Contains('\\') && !name.Split('/').Any(static part => part is "" or "." or "..");

    /// <summary>Makes missing folders. A secret file can be read by its owner only.</summary>
    /// <param name="outlastsPowerCuts">Waits for the disk, which takes a while.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, bool isSecret = false, bool outlastsPowerCuts = true)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        var draft = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (isSecret && !OperatingSystem.IsWindows())
        {
            // The mode counts only for a file that is made.
            File.Delete(draft);
            options.UnixCreateMode = OwnerOnly;
        }
        using (var file = new FileStream(draft, options))
        {
            file.Write(content);
            file.Flush(flushToDisk: outlastsPowerCuts);
        }
        File.Move(draft, path, overwrite: true);
    }
}
