using Fibra;

namespace Velda;

/// <summary>The way of all game code to the game server: the one client and the servers' addresses.</summary>
public static class Protocol
{
    /// <summary>The session of a client that has no cookie yet.</summary>
    public const string DEFAULT_SESSION_ID = "1";

    static string m_ServerUrl = "";
    static string m_CachingResourcesUrl = "";
    static string m_NoneCachingResourcesUrl = "";
    static bool mIsRegisterNotify;

    public static GameClientProtocol ClientProtocol { get; } = new();

    /// <summary>What the protocol shows to the player. The game sets it before it connects.</summary>
    public static ProtocolScreens Screens { get; set; } = new();

    public static bool IsInitialize { get; private set; }

    /// <summary>Where the addresses of the game's servers are looked up.</summary>
    public static string GetServerURL { get; set; } = "";

    public static string ServerUrl => m_ServerUrl;
    public static string ResServerUrl => m_NoneCachingResourcesUrl;
    public static string CDNServerUrl => m_CachingResourcesUrl;
    public static string ResourcesUrl(bool isCachingUrl) => isCachingUrl ? m_CachingResourcesUrl : m_NoneCachingResourcesUrl;

    public static void Init() => Init(m_ServerUrl);

    public static void Init(string serverUrl)
    {
        if (IsInitialize) return;
        m_ServerUrl = serverUrl;
        ClientProtocol.Init(DEFAULT_SESSION_ID, serverUrl);
        ClientProtocol.IsDefaultSync = true;
        ClientProtocol.mSetCookie += SetCookie;
        RegisterNotify();
        IsInitialize = true;
    }

    public static void SetEntryPoint() => SetEntryPoint(m_ServerUrl);

    public static void SetEntryPoint(string serverUrl)
    {
        m_ServerUrl = serverUrl;
        ClientProtocol.setEntryPoint(serverUrl);
    }

    public static void SetResourcesEntryPoint(string caching_url, string none_caching_url) =>
        (m_CachingResourcesUrl, m_NoneCachingResourcesUrl) = (caching_url, none_caching_url);

    public static void SetCookie(string? cookie)
    {
        var sessionId = ProtocolUtility.GetSessionId(cookie);
        if (sessionId != "") SetSeesionId(sessionId);
    }

    public static void SetSeesionId(string sessionID)
    {
        ClientProtocol.setSessionID(sessionID);
        ClientProtocol.getEngine().SetSendQueueSessionID(sessionID);
    }

    /// <summary>Once for the whole process: handlers survive a reset.</summary>
    public static void RegisterNotify()
    {
        if (mIsRegisterNotify) return;
        mIsRegisterNotify = true;
        ClientProtocol.Recv_error_notify_completed(OnRecvErrorNotify);
        ClientProtocol.mConnectResultErrorDialog = (rpc, error) => Screens.ShowConnectionLost(rpc, error);
    }

    public static void OnRecvErrorNotify(RecvErrorNotify notify) => Screens.ShowResultCode(notify.ResultCode);

    public static void Clear() => Clear(m_ServerUrl);

    /// <summary>Drops all requests and the session, and begins anew.</summary>
    public static void Clear(string url)
    {
        IsInitialize = false;
        ClientProtocol.mSetCookie -= SetCookie;
        ClientProtocol.Cancel();
        Init(url);
    }
}
