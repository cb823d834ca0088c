using System.Text;

namespace Velda;

/// <summary>Keeps a backup and a check sum beside a save file, and restores the file from them.</summary>
/// <remarks>Paths are those that <see cref="SaveData"/> takes, for files with encoded names.</remarks>
public static class DuplicateSaveData
{
    public static void Duplicate(string filePath)
    {
        CreateDuplicateFile(filePath);
        CreateHashFile(filePath);
    }

    public static void CreateDuplicateFile(string filePath)
    {
        if (Read(filePath) is { } content) Write(BackupOf(filePath), content, isSecret: true);
    }

    public static void CreateHashFile(string filePath)
    {
        if (HashOf(filePath) is { } hash) Write(HashFileOf(filePath), Encoding.UTF8.GetBytes(hash), isSecret: false);
    }

    public static bool IsExistsHashFile(string filePath) => KeptHash(filePath) != null;

    public static bool IsCheckHashFile(string filePath) => HashOf(filePath) is { } hash && hash == KeptHash(filePath);

    public static bool IsCheckHashRecoveryFile(string filePath) => HashOf(BackupOf(filePath)) is { } hash && hash == KeptHash(filePath);

    public static bool IsSameAsBackup(string filePath) => HashOf(filePath) is { } hash && hash == HashOf(BackupOf(filePath));

    /// <summary>False, and nothing changes, when the backup is damaged too.</summary>
    public static bool RecoveryFile(string filePath)
    {
        if (!IsCheckHashRecoveryFile(filePath)) return false;
        Write(filePath, Read(BackupOf(filePath))!, isSecret: true);
        return true;
    }

    public static string BackupOf(string filePath) => $"{Path.ChangeExtension(filePath, null)}_bk{Path.GetExtension(filePath)}";

    static string HashFileOf(string filePath) => $"{Path.ChangeExtension(filePath, null)}_hash.data";

    static string? KeptHash(string filePath) => Read(HashFileOf(filePath)) is { } text ? Encoding.UTF8.GetString(text).Trim() : null;

    static string? HashOf(string path) => Read(path) is { } content ? CheckSum.CheckSum_MD5(content) : null;

    static byte[]? Read(string path) => File.Exists(SaveData.FileOf(path)) ? File.ReadAllBytes(SaveData.FileOf(path)) : null;

    /// <summary>The game goes on when the disk is full.</summary>
    static void Write(string path, byte[] content, bool isSecret)
    {
        try
        {
            SafeFile.Write(SaveData.FileOf(path), content, isSecret);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The save file \"{path}\" could not be written: {exception.Message}");
        }
    }
}
