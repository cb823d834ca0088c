namespace Velda;

/// <summary>The keys of the player's account and what the device remembers of it. A backup stands in for a damaged file.</summary>
public class UserSaveData
{
    public const int FILE_VERSION = 1;
    const string FILE_NAME = "UserData.data";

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
        DuplicateSaveData.Duplicate(FILE_NAME);
    }

    /// <summary>A stop between the three files leaves them apart: then whatever two of them agree on counts.</summary>
    public static UserSaveData? Load()
    {
        var record = Read(FILE_NAME);
        var isProtected = DuplicateSaveData.IsExistsHashFile(FILE_NAME);
        if (record == null) return isProtected ? Restore() : null;
        if (DuplicateSaveData.IsCheckHashFile(FILE_NAME)) return record;
        if (isProtected && !DuplicateSaveData.IsSameAsBackup(FILE_NAME)) return Restore();
        DuplicateSaveData.Duplicate(FILE_NAME);
        return record;
    }

    static UserSaveData? Restore()
    {
        var backup = DuplicateSaveData.BackupOf(FILE_NAME);
        if (DuplicateSaveData.RecoveryFile(FILE_NAME)) return Read(backup);
        SafeFile.SetAside(SaveData.FileOf(FILE_NAME));
        SafeFile.SetAside(SaveData.FileOf(backup));
        return null;
    }

    static UserSaveData? Read(string path) => SaveData.Load<UserSaveData>(path, isEncode: true, isEncrypt: true);
}
