namespace Velda;

/// <summary>What the game asks of the device it runs on.</summary>
public static class VeldaNativePlugin
{
    /// <summary>Bytes free for the game's files.</summary>
    public static ulong GetAvailableStorageSpace()
    {
        var folder = Directory.CreateDirectory(DataFolder.Path).FullName;
        return (ulong)new DriveInfo(folder).AvailableFreeSpace;
    }

    /// <summary>Hands a text on to other programs: here by way of the clipboard.</summary>
    public static void AndroidShara(string message) => Clipboard.Text = message;

    /// <summary>Windows have no notch.</summary>
    public static bool IsIPhoneX() => false;
}
