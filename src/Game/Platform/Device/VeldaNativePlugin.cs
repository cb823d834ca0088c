using System.Runtime.InteropServices;

namespace Velda;

/// <summary>What the game asks of the device it runs on.</summary>
public static class VeldaNativePlugin
{
    /// <summary>Not the machine's name, which may be a person's.</summary>
    public static string DeviceModel => $"Desktop {RuntimeInformation.OSArchitecture}";

    /// <summary>Bytes free for the game's files.</summary>
    public static ulong GetAvailableStorageSpace()
    {
        var folder = Directory.CreateDirectory(DataFolder.Path).FullName;
        return (ulong)new DriveInfo(folder).AvailableFreeSpace;
    }

    /// <summary>Without at least so much room nothing can be saved.</summary>
    const ulong LeastStorageSpace = 1 << 20;

    public static bool IsStorageFull => GetAvailableStorageSpace() < LeastStorageSpace;

    /// <summary>Whether the game may keep its files on the device.</summary>
    public static bool CanWriteStorage()
    {
        try
        {
            var trial = Path.Combine(Directory.CreateDirectory(DataFolder.Path).FullName, ".trial");
            File.WriteAllBytes(trial, []);
            File.Delete(trial);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Nothing can be saved in {DataFolder.Path}: {exception.Message}");
            return false;
        }
    }

    /// <summary>Hands a text on to other programs: here by way of the clipboard.</summary>
    public static void AndroidShara(string message) => Clipboard.Text = message;

    public static void ApplicationQuit() => Loop.Quit();

    /// <summary>Windows have no notch.</summary>
    public static bool IsIPhoneX() => false;
}
