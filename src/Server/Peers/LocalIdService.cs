using System.Globalization;
using System.Security.Cryptography;
using Velda.Engine;

namespace Velda.Server;

/// <summary>
/// The id service of this machine. It answers at once, and knows the players of the game server with the same data folder.
/// Devices that are linked belong to one person, who chooses a player for each of them, be it the same one.
/// </summary>
/// <remarks>For trying bad days: while there is a file "id-service.status", every request fails
/// with the number in it, 503 or 507 for example.</remarks>
public sealed class LocalIdService : IIdService, IDisposable
{
    internal const int MostGameKeys = 1;

    readonly Database m_database;
    readonly Seal m_seal;
    readonly PageTickets m_tickets;
    readonly TimeProvider m_clock;
    readonly string m_statusFile;
    string m_udkey = "";
    string m_nonce = "";
    long m_time;
    bool m_isLoggedIn;
    int m_status;
    Player? m_player;
    string[] m_gdkeys = [];
    string m_cloudData = "";
    string m_cloudTime = "";

    public LocalIdService(string dataFolder, TimeProvider? clock = null)
    {
        m_clock = clock ?? TimeProvider.System;
        m_database = new(GameServer.DatabaseFile(dataFolder));
        m_seal = new(GameServer.SealFile(dataFolder));
        m_tickets = new(m_seal, m_clock);
        m_statusFile = Path.Combine(dataFolder, "id-service.status");
    }

    long Now => m_clock.GetUtcNow().ToUnixTimeSeconds();

    internal static string NewKey() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    public void Dispose() => m_database.Dispose();

    // It has no address, no pages and no log of its own, and always signs.
    public void Init(string authUrl, string apiUrl, string saveUrl, string apkey, string version) { }
    public void NeedSignature(bool isNeeded) { }
    public void NeedMultiResponse(bool isNeeded) { }
    public void SetWebViewCloseButtonText(string text) { }
    public void SetEnableDebug(bool isEnabled) { }

    public string AddTicket(string pageUrl) => $"{pageUrl}?{m_tickets.Issue()}";

    public void SetUdkey(string udkey) => (m_udkey, m_isLoggedIn) = (udkey, false);
    public void Cancel() { }

    /// <summary>A device without a key gets one.</summary>
    public bool Login()
    {
        // Who cannot log in still has the signature of the last time.
        (m_isLoggedIn, m_gdkeys, (m_nonce, m_time)) = (false, [], m_database.FindLogin(m_udkey));
        return Answer(() =>
        {
            if (m_udkey == "") m_udkey = NewKey();
            m_nonce = RandomNumberGenerator.GetHexString(16, lowercase: true);
            m_time = Now;
            m_database.SaveLogin(m_udkey, m_nonce, m_time);
            ReadGameKeys();
            m_isLoggedIn = true;
        });
    }

    /// <summary>The key waits for the next player who is made on this device.</summary>
    public bool CreateGdkey(bool createOnExistGdkey) => Answer(() =>
    {
        ReadGameKeys();
        if (m_gdkeys.Length > 0 && !createOnExistGdkey) return;
        if (m_gdkeys.Length >= MostGameKeys) m_status = CQ3idErrorCode.TOO_MANY_GDKEYS;
        else m_database.SaveSpareKey(m_udkey, NewKey());
        ReadGameKeys();
    });

    public bool DeleteGdkey(string gdkey) => Answer(() =>
    {
        if (m_gdkeys.Contains(gdkey))
        {
            m_database.Release(gdkey);
            m_database.DeleteSpareKey(gdkey);
        }
        ReadGameKeys();
    });

    public bool SelectUdkey(string udkey) => AnswerForDevice(udkey, ReadGameKeys);

    public bool LinkDevice() => StartAutoLinkDevice();

    public bool StartAutoLinkDevice() => Answer(() => m_database.Link(m_udkey));

    public bool Q3iDStatus() =>
        Answer(() => m_player = m_database.AccountsOf(m_udkey) is [var account, ..] ? account.Read() : null);

    public bool UploadCloudSave(string gdkey, string data) => AnswerForGame(gdkey, () => m_database.SaveCloudSave(gdkey, data, Now));
    public bool UploadCloudSaveUDKey(string udkey, string data) => AnswerForDevice(udkey, () => m_database.SaveCloudSave(udkey, data, Now));
    public bool DownloadCloudSaveBase(string gdkey, bool onlyModifiedTime) => AnswerForGame(gdkey, () => Fetch(gdkey, onlyModifiedTime));
    public bool DownloadCloudSaveUDKeyBase(string udkey, bool onlyModifiedTime) =>
        AnswerForDevice(udkey, () => Fetch(udkey, onlyModifiedTime));

    void Fetch(string key, bool onlyModifiedTime)
    {
        var save = m_database.FindCloudSave(key);
        m_cloudTime = save?.Time.ToString(CultureInfo.InvariantCulture) ?? "";
        if (!onlyModifiedTime) m_cloudData = save?.Data ?? "";
    }

    // A device gets at nothing but its own.
    bool AnswerForDevice(string udkey, Action request) =>
        Answer(udkey == m_udkey ? request : () => m_status = CQ3idErrorCode.UNKNOWN_UDKEY);
    bool AnswerForGame(string gdkey, Action request) =>
        Answer(m_gdkeys.Contains(gdkey) ? request : () => m_status = CQ3idErrorCode.UNKNOWN_GDKEY);

    /// <summary>Requests end at once.</summary>
    bool Answer(Action request)
    {
        m_status = File.Exists(m_statusFile) && int.TryParse(File.ReadAllText(m_statusFile), out var status) ? status : 0;
        if (m_status != 0) return true;
        try
        {
            request();
        }
        catch (Exception fault)
        {
            // The disk is full, or the database damaged: who waits for the answer has to hear of it.
            Log.Handled(fault);
            m_status = CQ3idErrorCode.DATABASE_ERROR;
        }
        return true;
    }

    void ReadGameKeys()
    {
        m_gdkeys = [.. m_database.AccountsOf(m_udkey).Select(static account => account.GameKey)];
        if (m_gdkeys is [] && m_database.FindSpareKey(m_udkey) is { } spare) m_gdkeys = [spare];
    }

    public bool IsEndRequest() => true;
    public bool IsLoggedIn() => m_isLoggedIn;
    public int GetLastStatusCode() => m_status;

    // There is one device key at a time, so its index says nothing.
    public int GetUdkeyCount() => m_udkey == "" ? 0 : 1;
    public string GetUdkey(int index) => m_udkey;
    public string GetUdkeySignature(int index) => Sign(m_udkey);
    public string GetUdkeySignNonce(int index) => m_nonce;
    public long GetUdkeySignTimeStamp(int index) => m_time;
    public string[] GetGdkeys(int udkeyIndex) => [.. m_gdkeys];
    public int GetGdkeysCount(int udkeyIndex) => m_gdkeys.Length;
    public string GetGdkey(int index, int udkeyIndex) => m_gdkeys.ElementAtOrDefault(Math.Max(index, 0)) ?? "";
    public string GetGdkeySignature(int index, int udkeyIndex) => Sign(GetGdkey(index, udkeyIndex));
    public string GetGdkeySignNonce(int index, int udkeyIndex) => m_nonce;
    public long GetGdkeySignTimeStamp(int index, int udkeyIndex) => m_time;
    public int GetMaxGdkeyNum() => MostGameKeys;
    public bool IsLinkedAccount() => m_database.IsLinked(m_udkey);
    public int GetQ3iDStatusCode() => (int)(m_player?.Status ?? 1);

    /// <summary>The game has a table of the names.</summary>
    public string GetQ3iDStatusName() => "";
    public int GetQ3iDStatusPoint() => (int)(m_player?.StatusPoints ?? 0);
    public string GetCloudSaveData() => m_cloudData;

    /// <summary>Seconds since 1970; empty when nothing is kept.</summary>
    public string GetCloudSaveLastModified() => m_cloudTime;

    // Any version will do.
    public string GetiOSRequestVersion() => "";
    public string GetAndroidRequestVersion() => "";

    string Sign(string key) => key == "" || m_nonce == "" ? "" : m_seal.Sign(key, m_nonce, m_time.ToString(CultureInfo.InvariantCulture));
}
