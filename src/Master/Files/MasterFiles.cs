using Velda.Engine;

namespace MasterCreator;

/// <summary>Where table files come from. The program says it once, before the first table is loaded.</summary>
public static class MasterFiles
{
    /// <summary>Reads a file that ships with the application.</summary>
    public static Func<string, byte[]> ReadPackaged { get; set; } =
        static path => Assets.Find<byte[]>(path) ?? throw new FileNotFoundException($"The application lacks {path}.");

    /// <summary>Fetches a downloaded file, and hands it over on the main thread.</summary>
    public static Action<string, Action<byte[]>> LoadDownloaded { get; set; } =
        static (path, _) => throw new InvalidOperationException($"Nobody can load {path} yet.");
}
