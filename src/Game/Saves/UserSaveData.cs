using System.Security.Cryptography;
using System.Text;

namespace Velda;

/// <summary>The keys of the player's account and what the device remembers of it. A backup stands in for a damaged file.</summary>
public class UserSaveData
{
    public const int FILE_VERSION = 1;
    const string FILE_NAME = "UserData.data";
    const string BACKUP_NAME = "UserData_bk.data";
    const string HASH_NAME = "UserData_hash.data";

    public int m_Version = FILE_VERSION;
    public string m_Uuid = "";

    /// <summary>The id service's key of this device.</summary>
    public string m_Udkey = "";

    /// <summary>The id service's key of the game account; empty as long as there is none.</summary>
    public string m_Gdkey = "";
    public string m_StatusName = "";
    public int m_StatusCode;
    public int m_GetRewardStatusCode;
    public bool m_Q3IDLinked;
    public string m_UserName = "";
    public string m_PlayerName = "";
    public string m_UserCode = "";
    public uint m_SelectedTeamId;
    public bool m_IsOpMovieEnd;
    public bool m_IsPrologueMovieEnd;

    public void ResetData() => m_SelectedTeamId = 1;

    public void Save()
    {
        SaveData.Save(this, FILE_NAME, isEncode: true, isEncrypt: true);
        Protect();
    }

    public static UserSaveData? Load()
    {
        var record = SaveData.Load<UserSaveData>(FILE_NAME, isEncode: true, isEncrypt: true);
        var hash = ReadHash();
        if (hash == null)
        {
            if (record != null) Protect();
            return record;
        }
        if (record != null && hash == HashOf(FILE_NAME)) return record;
        return Restore(hash, record);
    }

    /// <summary>A stop between the three files leaves them apart: then whatever two of them agree on counts.</summary>
    static UserSaveData? Restore(string hash, UserSaveData? record)
    {
        var backup = HashOf(BACKUP_NAME);
        if (record != null && backup == HashOf(FILE_NAME))
        {
            Protect();
            return record;
        }
        if (backup != hash)
        {
            SafeFile.SetAside(SaveData.FileOf(FILE_NAME));
            SafeFile.SetAside(SaveData.FileOf(BACKUP_NAME));
            return null;
        }
        Write(FILE_NAME, File.ReadAllBytes(SaveData.FileOf(BACKUP_NAME)), isSecret: true);
        return SaveData.Load<UserSaveData>(BACKUP_NAME, isEncode: true, isEncrypt: true);
    }

    static void Protect()
    {
        var file = SaveData.FileOf(FILE_NAME);
        if (!File.Exists(file)) return;
        Write(BACKUP_NAME, File.ReadAllBytes(file), isSecret: true);
        Write(HASH_NAME, Encoding.UTF8.GetBytes(HashOf(FILE_NAME)!), isSecret: false);
    }

    /// <summary>The game goes on when the disk is full.</summary>
    static void Write(string name, byte[] content, bool isSecret)
    {
        try
        {
            SafeFile.Write(SaveData.FileOf(name), content, isSecret);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The save file \"{name}\" could not be written: {exception.Message}");
        }
    }

    static string? ReadHash()
    {
        var file = SaveData.FileOf(HASH_NAME);
        return File.Exists(file) ? File.ReadAllText(file).Trim() : null;
    }

    static string? HashOf(string name)
    {
        var file = SaveData.FileOf(name);
        return File.Exists(file) ? Convert.ToHexStringLower(MD5.HashData(File.ReadAllBytes(file))) : null;
    }
}
