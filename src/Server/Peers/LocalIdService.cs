using System.Globalization;
using System.Security.Cryptography;

namespace Velda.Server;

/// <summary>
/// The id service of this machine. It answers at once, and knows the players of the game server with the same data folder.
/// Devices that are linked belong to one person: they can fetch each other's players.
/// </summary>
public sealed class LocalIdService(string dataFolder) : IIdService, IDisposable
{
    internal const int MostGameKeys = 3;
    const string StatusName = "エコノミー";

    readonly Database m_database = new(GameServer.DatabaseFile(dataFolder));
    readonly Seal m_seal = new(GameServer.SealFile(dataFolder));
    string m_udkey = "";
    string m_nonce = "";
    long m_time;
    bool m_isLoggedIn;
    string[] m_gdkeys = [];
    (string Data, string Modified) m_cloudSave = ("", "");

    public void Dispose() => m_database.Dispose();

    public void Init(string authUrl, string apiUrl, string saveUrl, string apkey, string version) { }
    public void NeedSignature(bool isNeeded) { }
    public void NeedMultiResponse(bool isNeeded) { }
    public void SetWebViewCloseButtonText(string text) { }
    public void SetUdkey(string udkey) => (m_udkey, m_isLoggedIn) = (udkey, false);
    public void SetEnableDebug(bool isEnabled) { }
    public void Cancel() { }

    /// <summary>A device without a key gets one.</summary>
    public bool Login()
    {
        if (m_udkey == "") m_udkey = RandomNumberGenerator.GetHexString(32, lowercase: true);
        m_nonce = RandomNumberGenerator.GetHexString(16, lowercase: true);
        m_time = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        m_gdkeys = [.. m_database.AccountsOf(m_udkey).Select(account => account.GameKey)];
        return m_isLoggedIn = true;
    }

    /// <summary>Game keys come from the game server, when a player is made.</summary>
    public bool CreateGdkey(bool createOnExistGdkey) => false;

    /// <summary>The player stays with the game server; it is only no longer this device's.</summary>
    public bool DeleteGdkey(string gdkey)
    {
        if (!m_gdkeys.Contains(gdkey)) return false;
        m_database.MoveAccount(gdkey, deviceKey: "");
        return Login();
    }

    public bool SelectUdkey(string udkey)
    {
        SetUdkey(udkey);
        return Login();
    }

    public bool LinkDevice() => StartAutoLinkDevice();

    public bool StartAutoLinkDevice()
    {
        m_database.Link(m_udkey);
        return true;
    }

    public bool Q3iDStatus() => true;

    public bool UploadCloudSave(string gdkey, string data)
    {
        m_database.SaveCloud(gdkey, data);
        return true;
    }

    public bool UploadCloudSaveUDKey(string udkey, string data) => UploadCloudSave(udkey, data);

    public bool DownloadCloudSaveBase(string gdkey, bool onlyModifiedTime)
    {
        var (data, time) = m_database.FindCloud(gdkey);
        m_cloudSave = (onlyModifiedTime ? "" : data, time == 0 ? "" : DateTimeOffset.FromUnixTimeSeconds(time).ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture));
        return true;
    }

    public bool DownloadCloudSaveUDKeyBase(string udkey, bool onlyModifiedTime) => DownloadCloudSaveBase(udkey, onlyModifiedTime);

    public bool IsEndRequest() => true;
    public bool IsLoggedIn() => m_isLoggedIn;
    public int GetLastStatusCode() => 0;

    // There is one device key at a time, so its index says nothing.
    public int GetUdkeyCount() => m_udkey == "" ? 0 : 1;
    public string GetUdkey(int index) => m_udkey;
    public string GetUdkeySignature(int index) => Sign(m_udkey);
    public string GetUdkeySignNonce(int index) => m_nonce;
    public long GetUdkeySignTimeStamp(int index) => m_time;
    public string[] GetGdkeys(int udkeyIndex) => m_gdkeys;
    public int GetGdkeysCount(int udkeyIndex) => m_gdkeys.Length;
    public string GetGdkey(int index, int udkeyIndex) => m_gdkeys.ElementAtOrDefault(Math.Max(index, 0)) ?? "";
    public string GetGdkeySignature(int index, int udkeyIndex) => Sign(GetGdkey(index, udkeyIndex));
    public string GetGdkeySignNonce(int index, int udkeyIndex) => m_nonce;
    public long GetGdkeySignTimeStamp(int index, int udkeyIndex) => m_time;
    public int GetMaxGdkeyNum() => MostGameKeys;
    public bool IsLinkedAccount() => m_database.IsLinked(m_udkey);
    public int GetQ3iDStatusCode() => 1;
    public string GetQ3iDStatusName() => StatusName;
    public int GetQ3iDStatusPoint() => 0;
    public string GetCloudSaveData() => m_cloudSave.Data;
    public string GetCloudSaveLastModified() => m_cloudSave.Modified;
    public string GetiOSRequestVersion() => "";
    public string GetAndroidRequestVersion() => "";

    string Sign(string key) => key == "" || !m_isLoggedIn ? "" : m_seal.Sign(key, m_nonce, m_time.ToString(CultureInfo.InvariantCulture));
}
