namespace Velda;

/// <summary>How the start of a request to the id service went.</summary>
public readonly record struct Q3iDResult(Q3iDResult.ErrorCode Code = Q3iDResult.ErrorCode.None)
{
    public enum ErrorCode
    {
        None = 0,

        /// <summary>Another request still runs, or the library refused this one.</summary>
        RequestRunning = 1,
        NotLoggedIn = 2,
    }

    public bool IsSuccess => Code == ErrorCode.None;
    public bool IsFailure => !IsSuccess;
}

/// <summary>The game's only door to the id service: begins its requests, one at a time, and reads what they brought.</summary>
public static class Q3iD
{
    static IIdService Q3iDClass => OutsideServices.Id;

    public static void Init(string authUrl, string apiUrl, string saveUrl, string apkey, string version) =>
        Q3iDClass.Init(authUrl, apiUrl, saveUrl, apkey, version);
    public static void NeedSignature(bool isNeeded) => Q3iDClass.NeedSignature(isNeeded);

    /// <summary>The device key that the next log-in is for.</summary>
    public static void SetUdkey(string udkey) => Q3iDClass.SetUdkey(udkey);
    public static void Cancel() => Q3iDClass.Cancel();

    public static Q3iDResult Login() => Start(needsLogin: false, static library => library.Login());
    public static Q3iDResult DeleteGdkey(string gdkey) => Start(needsLogin: true, library => library.DeleteGdkey(gdkey));
    public static Q3iDResult StartAutoLinkDevice() => Start(needsLogin: true, static library => library.StartAutoLinkDevice());
    public static Q3iDResult Q3iDStatus() => Start(needsLogin: true, static library => library.Q3iDStatus());

    public static bool IsEndRequest() => Q3iDClass.IsEndRequest();
    public static bool IsLoggedIn() => Q3iDClass.IsLoggedIn();
    public static int GetLastStatusCode() => Q3iDClass.GetLastStatusCode();
    public static string GetUdkey(int index) => Q3iDClass.GetUdkey(index);
    public static string GetUdkeySignature(int index) => Q3iDClass.GetUdkeySignature(index);
    public static string GetUdkeySignNonce(int index) => Q3iDClass.GetUdkeySignNonce(index);
    public static long GetUdkeySignTimeStamp(int index) => Q3iDClass.GetUdkeySignTimeStamp(index);
    public static int GetGdkeyCount(int udkeyIndex) => Q3iDClass.GetGdkeysCount(udkeyIndex);
    public static string GetGdkey(int index, int udkeyIndex) => Q3iDClass.GetGdkey(index, udkeyIndex);
    public static string GetGdkeySignature(int index, int udkeyIndex) => Q3iDClass.GetGdkeySignature(index, udkeyIndex);
    public static string GetGdkeysSignNonce(int index, int udkeyIndex) => Q3iDClass.GetGdkeySignNonce(index, udkeyIndex);
    public static long GetGdkeysSignTimeStamp(int index, int udkeyIndex) => Q3iDClass.GetGdkeySignTimeStamp(index, udkeyIndex);
    public static int GetMaxGdkeyNum() => Q3iDClass.GetMaxGdkeyNum();
    public static bool IsLinkedAccount() => Q3iDClass.IsLinkedAccount();
    public static int GetQ3iDStatusCode() => Q3iDClass.GetQ3iDStatusCode();
    public static string GetQ3iDStatusName() => Q3iDClass.GetQ3iDStatusName();
    public static int GetQ3iDStatusPoint() => Q3iDClass.GetQ3iDStatusPoint();

    static Q3iDResult Start(bool needsLogin, Func<IIdService, bool> request)
    {
        if (!IsEndRequest()) return new(Q3iDResult.ErrorCode.RequestRunning);
        if (needsLogin && !IsLoggedIn()) return new(Q3iDResult.ErrorCode.NotLoggedIn);
        return new(request(Q3iDClass) ? Q3iDResult.ErrorCode.None : Q3iDResult.ErrorCode.RequestRunning);
    }
}
