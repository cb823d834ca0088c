/*
 * Passes the game's calls on to the library object in OutsideServices.Id and keeps no state of its
 * own. Methods that begin a request go through Start, which first checks that no other request
 * runs and, except for Login, that the player is logged in. Start answers at once with a
 * Q3iDResult, which tells only whether the request began. The caller then polls IsEndRequest and,
 * once it is true, reads the status code and the getters before beginning the next request.
 */
namespace Velda;

/// <summary>How the start of a request to the id service went.</summary>
public readonly record struct Q3iDResult(Q3iDResult.ErrorCode Code = Q3iDResult.ErrorCode.None)
{
    /// <summary>
    /// None must stay zero, so that a default Q3iDResult counts as a success, as its constructor's
    /// default argument does.
    /// </summary>
    public enum ErrorCode
    {
        None = 0,

        /// <summary>Another request still runs, or the library refused this one.</summary>
        RequestRunning = 1,
        NotLoggedIn = 2,
    }

    /// <summary>
    /// Success means that the request was begun, not that the service granted it; the outcome is
    /// read after IsEndRequest turns true.
    /// </summary>
    public bool IsSuccess => Code == ErrorCode.None;
    public bool IsFailure => !IsSuccess;
}

/// <summary>A fault in the use of the id service.</summary>
public class Q3iDException(string? message = null) : Exception(message);

/// <summary>The game's only door to the id service: begins its requests, one at a time, and reads what they brought.</summary>
public static class Q3iD
{
    // Status codes of the library itself; the server's are in CQ3idErrorCode.
    public const int Q3iDERROR_NONE = 0;
    public const int Q3iDERROR_CONNECT_FAILURE = -1000;
    public const int Q3iDERROR_RETURN_PARAM_SHORTAGE = -1001;
    public const int Q3iDERROR_JSON_PARSE_ERROR = -1002;
    public const int Q3iDERROR_MISSING_PARAM = -1003;
    public const int Q3iDERROR_OTHER = -1999;

    /// <summary>
    /// Looked up anew on each use, so a service put into OutsideServices.Id later serves the very
    /// next call.
    /// </summary>
    static IIdService Q3iDClass => OutsideServices.Id;

    public static void Init(string authUrl, string apiUrl, string saveUrl, string apkey, string version) =>
        Q3iDClass.Init(authUrl, apiUrl, saveUrl, apkey, version);
    public static void NeedSignature(bool isNeeded) => Q3iDClass.NeedSignature(isNeeded);
    public static void NeedMultiResponse(bool isNeeded) => Q3iDClass.NeedMultiResponse(isNeeded);
    public static void SetWebViewCloseButtonText(string text) => Q3iDClass.SetWebViewCloseButtonText(text);
    public static void SetEnableDebug(bool isEnabled) => Q3iDClass.SetEnableDebug(isEnabled);

    /// <summary>The device key that the next log-in is for.</summary>
    public static void SetUdkey(string udkey) => Q3iDClass.SetUdkey(udkey);
    public static string AddTicket(string pageUrl) => Q3iDClass.AddTicket(pageUrl);
    public static void Cancel() => Q3iDClass.Cancel();

    /// <summary>
    /// The one request that Start lets through without a log-in, since it is what brings the log-in
    /// about.
    /// </summary>
    public static Q3iDResult Login() => Start(needsLogin: false, static library => library.Login());
    public static Q3iDResult CreateGdkey(bool createOnExistGdkey) =>
        Start(needsLogin: true, library => library.CreateGdkey(createOnExistGdkey));
    public static Q3iDResult SelectUdkey(string udkey) => Start(needsLogin: true, library => library.SelectUdkey(udkey));
    public static Q3iDResult DeleteGdkey(string gdkey) => Start(needsLogin: true, library => library.DeleteGdkey(gdkey));
    public static Q3iDResult StartAutoLinkDevice() => Start(needsLogin: true, static library => library.StartAutoLinkDevice());
    public static Q3iDResult Q3iDStatus() => Start(needsLogin: true, static library => library.Q3iDStatus());

    /// <param name="authCode">The library asks the player for it by itself.</param>
    public static Q3iDResult LinkDevice(string authCode) => Start(needsLogin: true, static library => library.LinkDevice());

    /// <summary>Keeps a text for the device key or, without one, for the game key.</summary>
    public static Q3iDResult UploadCloudSaveBase(string? udkey, string? gdkey, string data) => Start(needsLogin: true, library =>
        string.IsNullOrEmpty(udkey) ? library.UploadCloudSave(gdkey ?? "", data) : library.UploadCloudSaveUDKey(udkey, data));

    /// <summary>
    /// Chooses by udkey just as the upload does: null or empty leads to the game key's call, with a
    /// null gdkey passed as "". If both keys are given, the device key wins and gdkey is ignored.
    /// </summary>
    public static Q3iDResult DownloadCloudSaveBase(string? udkey, string? gdkey, bool onlyModifiedTime) =>
        Start(needsLogin: true, library => string.IsNullOrEmpty(udkey)
            ? library.DownloadCloudSaveBase(gdkey ?? "", onlyModifiedTime)
            : library.DownloadCloudSaveUDKeyBase(udkey, onlyModifiedTime));

    public static Q3iDResult UploadCloudSave(string gdkey, string data) => UploadCloudSaveBase(null, gdkey, data);
    /// <summary>
    /// The udkey must not be empty here: the base method would then take the game-key branch, with
    /// "" as the key.
    /// </summary>
    public static Q3iDResult UploadCloudSaveUdkey(string udkey, string data) => UploadCloudSaveBase(udkey, null, data);
    public static Q3iDResult DownloadCloudSave(string gdkey) => DownloadCloudSaveBase(null, gdkey, onlyModifiedTime: false);
    public static Q3iDResult DownloadCloudSaveUdkey(string udkey) => DownloadCloudSaveBase(udkey, null, onlyModifiedTime: false);
    /// <summary>
    /// Runs the same library call as a download, with the flag set that asks for the time of change
    /// alone.
    /// </summary>
    public static Q3iDResult RequestCloudLastModified(string gdkey) => DownloadCloudSaveBase(null, gdkey, onlyModifiedTime: true);
    public static Q3iDResult RequestCloudLastModifiedUdkey(string udkey) => DownloadCloudSaveBase(udkey, null, onlyModifiedTime: true);

    /// <summary>
    /// Start refuses new requests while this is false, so callers wait for it before they read
    /// results or begin another request.
    /// </summary>
    public static bool IsEndRequest() => Q3iDClass.IsEndRequest();
    public static bool IsLoggedIn() => Q3iDClass.IsLoggedIn();
    public static int GetLastStatusCode() => Q3iDClass.GetLastStatusCode();
    public static int GetUdkeyCount() => Q3iDClass.GetUdkeyCount();
    public static string GetUdkey(int index) => Q3iDClass.GetUdkey(index);
    public static string GetUdkeySignature(int index) => Q3iDClass.GetUdkeySignature(index);
    public static string GetUdkeySignNonce(int index) => Q3iDClass.GetUdkeySignNonce(index);
    public static long GetUdkeySignTimeStamp(int index) => Q3iDClass.GetUdkeySignTimeStamp(index);
    /// <summary>
    /// May be null, which callers have to allow for, as SearchUdkeyIncludeGdkey does.
    /// </summary>
    public static string[]? GetGdkeys(int udkeyIndex) => Q3iDClass.GetGdkeys(udkeyIndex);
    public static int GetGdkeyCount(int udkeyIndex) => Q3iDClass.GetGdkeysCount(udkeyIndex);
    /// <summary>
    /// The game key's index comes first and that of its device key second, the same order as in the
    /// other game-key getters; both are plain ints, so the compiler won't notice a swap.
    /// </summary>
    public static string GetGdkey(int index, int udkeyIndex) => Q3iDClass.GetGdkey(index, udkeyIndex);
    public static string GetGdkeySignature(int index, int udkeyIndex) => Q3iDClass.GetGdkeySignature(index, udkeyIndex);
    public static string GetGdkeysSignNonce(int index, int udkeyIndex) => Q3iDClass.GetGdkeySignNonce(index, udkeyIndex);
    public static long GetGdkeysSignTimeStamp(int index, int udkeyIndex) => Q3iDClass.GetGdkeySignTimeStamp(index, udkeyIndex);
    public static int GetMaxGdkeyNum() => Q3iDClass.GetMaxGdkeyNum();
    public static bool IsLinkedAccount() => Q3iDClass.IsLinkedAccount();
    public static int GetQ3iDStatusCode() => Q3iDClass.GetQ3iDStatusCode();
    public static string GetQ3iDStatusName() => Q3iDClass.GetQ3iDStatusName();
    public static int GetQ3iDStatusPoint() => Q3iDClass.GetQ3iDStatusPoint();
    public static string GetCloudSaveData() => Q3iDClass.GetCloudSaveData();
    public static string GetCloudSaveLastModified() => Q3iDClass.GetCloudSaveLastModified();
    public static string GetiOSRequestVersion() => Q3iDClass.GetiOSRequestVersion();
    public static string GetAndroidRequestVersion() => Q3iDClass.GetAndroidRequestVersion();

    /// <summary>The device key that a game key is listed under.</summary>
    public static string? SearchUdkeyIncludeGdkey(string gdkey) =>
        Enumerable.Range(0, GetUdkeyCount()).Where(index => GetGdkeys(index)?.Contains(gdkey) == true).Select(GetUdkey).FirstOrDefault();

    /// <summary>
    /// Common path of all requests; the request delegate runs only when both checks have passed,
    /// and its bool says whether the library accepted it.
    /// </summary>
    static Q3iDResult Start(bool needsLogin, Func<IIdService, bool> request)
    {
        // Comes before the log-in check, so a call made while Login still runs is answered with
        // RequestRunning, which invites another try, and not with NotLoggedIn.
        if (!IsEndRequest()) return new(Q3iDResult.ErrorCode.RequestRunning);
        if (needsLogin && !IsLoggedIn()) return new(Q3iDResult.ErrorCode.NotLoggedIn);
        // A refusal by the library shares its code with a running request, so callers can't tell
        // the two apart from the result.
        return new(request(Q3iDClass) ? Q3iDResult.ErrorCode.None : Q3iDResult.ErrorCode.RequestRunning);
    }
}
