namespace Velda;

/// <summary>
/// The id service as its library offers it. A request only begins the work, and says whether it did; <see cref="IsEndRequest"/>
/// tells when the work is over, and the queries what came of it. As an index, -1 stands for the current device key and for its
/// first game key.
/// </summary>
public interface IIdService
{
    void Init(string authUrl, string apiUrl, string saveUrl, string apkey, string version);
    void NeedSignature(bool isNeeded);
    void NeedMultiResponse(bool isNeeded);
    void SetWebViewCloseButtonText(string text);
    void SetUdkey(string udkey);
    void SetEnableDebug(bool isEnabled);
    void Cancel();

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

    /// <summary>0 after a success.</summary>
    int GetLastStatusCode();
    int GetUdkeyCount();
    string GetUdkey(int index);
    string GetUdkeySignature(int index);
    string GetUdkeySignNonce(int index);
    long GetUdkeySignTimeStamp(int index);
    string[] GetGdkeys(int udkeyIndex);
    int GetGdkeysCount(int udkeyIndex);
    string GetGdkey(int index, int udkeyIndex);
    string GetGdkeySignature(int index, int udkeyIndex);
    string GetGdkeySignNonce(int index, int udkeyIndex);
    long GetGdkeySignTimeStamp(int index, int udkeyIndex);
    int GetMaxGdkeyNum();
    bool IsLinkedAccount();
    int GetQ3iDStatusCode();
    string GetQ3iDStatusName();
    int GetQ3iDStatusPoint();
    string GetCloudSaveData();
    string GetCloudSaveLastModified();
    string GetiOSRequestVersion();
    string GetAndroidRequestVersion();
}
