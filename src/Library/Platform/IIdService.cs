namespace Velda;

/// <summary>
/// The id service's own library. A request starts at once and runs by itself; what came of it is asked for once
/// <see cref="IsEndRequest"/> is true. Index -1 means the current device key.
/// </summary>
public interface IIdService
{
    void Init(string authUrl, string apiUrl, string saveUrl, string apkey, string version);
    void NeedSignature(bool isNeeded);
    void SetUdkey(string udkey);
    void Cancel();

    // Requests; false when the library refuses to begin.
    bool Login();
    bool DeleteGdkey(string gdkey);
    bool StartAutoLinkDevice();
    bool Q3iDStatus();

    bool IsEndRequest();
    bool IsLoggedIn();

    /// <summary>0 when the last request went well.</summary>
    int GetLastStatusCode();

    string GetUdkey(int index);
    string GetUdkeySignature(int index);
    string GetUdkeySignNonce(int index);
    long GetUdkeySignTimeStamp(int index);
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
}
