namespace Velda.Engine;

/// <summary>Where the program keeps its files: a folder of the user's own, unless the program sets another one.</summary>
public static class DataFolder
{
    /// <summary>What the system says of a file that another program keeps for itself.</summary>
    const int InUse = 11, InUseOnWindows = unchecked((int)0x80070020);

    /// <summary>Without a slash at the end; it need not exist yet.</summary>
    public static string Path { get; set; } = System.IO.Path.Join(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        AppDomain.CurrentDomain.FriendlyName);

    /// <summary>Where the data lies that ships with the program, and is only read. Without a slash at the end.</summary>
    public static string Shipped { get; set; } = "";

    /// <summary>Keeps the folder for this program alone until it ends: two would overwrite each other's files.</summary>
    /// <exception cref="IOException">Another program has it.</exception>
    public static IDisposable? Claim()
    {
        try
        {
            Directory.CreateDirectory(Path);
            return new FileStream(System.IO.Path.Join(Path, ".lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException exception) when (exception.HResult is InUse or InUseOnWindows)
        {
            throw new IOException($"The game is already running with the data in {Path}.", exception);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Nothing can be written here, and so nothing can be overwritten either.
            return null;
        }
    }
}
