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

    public void Dispose() => m_database.Dispose();

    public void Init(string authUrl, string apiUrl, string saveUrl, string apkey, string version) { }
    public void NeedSignature(bool isNeeded) { }
    public void SetUdkey(string udkey) => (m_udkey, m_isLoggedIn) = (udkey, false);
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

    /// <summary>The player stays with the game server; it is only no longer this device's.</summary>
    public bool DeleteGdkey(string gdkey)
    {
        if (!m_gdkeys.Contains(gdkey)) return false;
        m_database.MoveAccount(gdkey, deviceKey: "");
        return Login();
    }

    public bool StartAutoLinkDevice()
    {
        m_database.Link(m_udkey);
        return true;
    }

    public bool Q3iDStatus() => true;

    public bool IsEndRequest() => true;
    public bool IsLoggedIn() => m_isLoggedIn;
    public int GetLastStatusCode() => 0;

    // There is one device key at a time, so its index says nothing.
    public string GetUdkey(int index) => m_udkey;
    public string GetUdkeySignature(int index) => Sign(m_udkey);
    public string GetUdkeySignNonce(int index) => m_nonce;
    public long GetUdkeySignTimeStamp(int index) => m_time;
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

    string Sign(string key) => key == "" || !m_isLoggedIn ? "" : m_seal.Sign(key, m_nonce, m_time.ToString(CultureInfo.InvariantCulture));
}
