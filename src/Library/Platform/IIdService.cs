namespace Velda;

/// <summary>
/// The id service's own library. A request starts at once and runs by itself; what came of it is asked for once
/// <see cref="IsEndRequest"/> is true. Index -1 means the current device key.
/// </summary>
public interface IIdService
{
    void Init(string authUrl, string apiUrl, string saveUrl, string apkey, string version);
    void NeedSignature(bool isNeeded);
    void NeedMultiResponse(bool isNeeded);
    void SetWebViewCloseButtonText(string text);
    void SetEnableDebug(bool isEnabled);
    void SetUdkey(string udkey);

    /// <summary>The address of one of the service's own pages, with what shows the page that the player himself has opened it.</summary>
    string AddTicket(string pageUrl);
    void Cancel();

    // Requests; false when the library refuses to begin.
    bool Login();
    bool CreateGdkey(bool createOnExistGdkey);
    bool DeleteGdkey(string gdkey);
    bool SelectUdkey(string udkey);
    bool LinkDevice();
    bool StartAutoLinkDevice();
    bool Q3iDStatus();
    bool UploadCloudSave(string gdkey, string data);
    bool UploadCloudSaveUDKey(string udkey, string data);
    bool DownloadCloudSaveBase(string gdkey, bool onlyModifiedTime);
    bool DownloadCloudSaveUDKeyBase(string udkey, bool onlyModifiedTime);

    bool IsEndRequest();
    bool IsLoggedIn();

    /// <summary>0 when the last request went well.</summary>
    int GetLastStatusCode();

    int GetUdkeyCount();
    string GetUdkey(int index);
    string GetUdkeySignature(int index);
    string GetUdkeySignNonce(int index);
    long GetUdkeySignTimeStamp(int index);
    string[]? GetGdkeys(int udkeyIndex);
    int GetGdkeysCount(int udkeyIndex);
    string GetGdkey(int index, int udkeyIndex);
    string GetGdkeySignature(int index, int udkeyIndex);
    string GetGdkeySignNonce(int index, int udkeyIndex);
    long GetGdkeySignTimeStamp(int index, int udkeyIndex);

    /// <summary>The most game keys that a device key may have.</summary>
    int GetMaxGdkeyNum();
    bool IsLinkedAccount();
    int GetQ3iDStatusCode();
    string GetQ3iDStatusName();
    int GetQ3iDStatusPoint();
    string GetCloudSaveData();
    string GetCloudSaveLastModified();

    // The oldest versions of the game that the service accepts.
    string GetiOSRequestVersion();
    string GetAndroidRequestVersion();
}

/// <summary>What the id server says when it refuses a request.</summary>
public static class CQ3idErrorCode
{
    public const int DATABASE_ERROR = 1005;
    public const int MISSING_REQURED_PARAMETERS = 2003;
    public const int DISABLED_APKEY = 3001;
    public const int TOO_MANY_GDKEYS = 3008;
    public const int UNKNOWN_APKEY = 4007;
    public const int UNKNOWN_UDKEY = 4009;
    public const int DISABLED_UDKEY = 4017;
    public const int UNKNOWN_GDKEY = 4018;
    public const int REMOVED_GDKEY = 4019;
    public const int AUTHENTICATE_ACCOUNT_ALREADY_LINKED = 4020;
    public const int COULD_NOT_DELETE_GDKEYS = 4023;
}
