/*
 * Lends a walk a data folder that no other holds at the same time. Take tries numbered folders
 * until Claim opens a lock file exclusively, then clears the folder; the open lock is the claim,
 * and Dispose gives it up.
 */
namespace Velda.Walks;

/// <summary>A data folder for one walk at a time. It forgets its player, but keeps what it has downloaded.</summary>
sealed class Device(string folder, FileStream claim) : IDisposable
{
    static readonly string[] s_downloads = ["AbCache", "Sounds", "Movie", "Data/Ab", "save.key"];

    public string Folder => folder;

    public static Device Take(bool isEmpty)
    {
        var devices = Directory.CreateDirectory("build/devices").FullName;
        for (var number = 0; ; number++)
        {
            var folder = Directory.CreateDirectory(Path.Combine(devices, isEmpty ? $"empty-{number}" : $"{number}")).FullName;
            if (Claim(folder + ".lock") is not { } claim) continue;
            // Full paths, because Clear compares them as text with what the directory listing
            // returns.
            Clear(folder, isEmpty ? [] : Array.ConvertAll(s_downloads, path => Path.GetFullPath(path, folder)));
            return new Device(folder, claim);
        }
    }

    static FileStream? Claim(string file)
    {
        try
        {
            // While another holds the file open, this throws an IOException, which counts as
            // taken.
            return File.Open(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException)
        {
            return null;
        }
    }

    static void Clear(string folder, string[] kept)
    {
        foreach (var file in Directory.GetFiles(folder).Except(kept)) File.Delete(file);
        // A kept folder is skipped whole. "Data" itself isn't kept, so it is entered and loses all
        // files but those in "Ab".
        foreach (var below in Directory.GetDirectories(folder).Except(kept)) Clear(below, kept);
    }

    public void Dispose() => claim.Dispose();
}
