/*
 * Puts calls of the id service on buttons and shows its state after each. SetUp first keeps what
 * it takes to restore the device, then starts the service with values from the environment. A
 * button gives its result to Begin, which marks a request as running; DoUpdate polls for its end,
 * and Refresh redraws the captions, the buttons and the list of keys. Refresh also sets
 * m_selectedKey, which the delete button uses.
 */
namespace Velda.DebugCheck;

/// <summary>
/// Drives the id service directly, as another device: the one of the settings, or else a new one. The log shows only the beginnings of
/// keys and signatures. On leaving, the device is itself again.
/// </summary>
public class Q3iDSample : DeskScene
{
    /// <summary>The service's name for the current device key.</summary>
    const int Current = -1;

    [SceneField] CheckList m_list = null!;
    UIButtonEvent m_login = null!, m_cancel = null!;
    UIButtonEvent[] m_requests = [];
    Action? m_restore;
    /// <summary>
    /// True from a request's successful start until DoUpdate sees its end.
    /// </summary>
    bool request;
    string? m_selectedKey;

    protected override void SetUp()
    {
        // Read before Init and SetUdkey below, which replace this state.
        var (manager, wasLoggedIn, ownKey) = (Q3IDManager.Instance, Q3iD.IsLoggedIn(), Q3iD.GetUdkey(Current));
        // The order matters: the running request is stopped first, then the manager's own setup
        // and the device's key return, and only then can a login use them.
        m_restore = () =>
        {
            Q3iD.Cancel();
            manager.Init();
            Q3iD.SetUdkey(ownKey);
            if (wasLoggedIn) Q3iD.Login();
        };
        Q3iD.Init(Setting("AUTH_URL"), Setting("API_URL"), saveUrl: "", Setting("APKEY"), "1.0.0");
        Q3iD.SetUdkey(Setting("UDKEY"));
        Q3iD.NeedSignature(true);
        m_login = Buttons.Add("Login", () =>
        {
            // A tap while logged out starts a login; a tap while logged in writes the state to the
            // log.
            if (!request && !Q3iD.IsLoggedIn()) Begin(Q3iD.Login());
            if (Q3iD.IsLoggedIn()) Dump();
        });
        m_cancel = Buttons.Add("Cancel", Q3iD.Cancel);
        m_requests =
        [
            Buttons.Add("Create GDKEY", () => Begin(Q3iD.CreateGdkey(false))),
            Buttons.Add("Delete GDKEY", () => Begin(Q3iD.DeleteGdkey(m_selectedKey ?? ""))),
            Buttons.Add("Q3iDStatus", () => Begin(Q3iD.Q3iDStatus())),
            Buttons.Add("Link ACCOUNT", () => Begin(Q3iD.StartAutoLinkDevice())),
        ];
        Refresh();
    }

    protected override void DoUpdate()
    {
        if (!request || !Q3iD.IsEndRequest()) return;
        Log.Info("request end.");
        // Cleared before Refresh, which reads it to decide which buttons work.
        request = false;
        Refresh();
    }

    protected override void DoOnDestroy() => m_restore.Call();

    static string Setting(string name) => Environment.GetEnvironmentVariable($"VELDA_ID_SAMPLE_{name}") ?? "";

    /// <summary>
    /// Shows at most four characters and at most a quarter of the text: 4 of 40, 3 of 12, none of
    /// 3.
    /// </summary>
    static string Masked(string secret) => secret[..Math.Min(4, secret.Length / 4)] + "****";

    void Begin(Q3iDResult result)
    {
        // A request that failed to start is not waited for, and the buttons stay usable.
        request = result.IsSuccess;
        Refresh();
    }

    void Refresh()
    {
        var isLoggedIn = Q3iD.IsLoggedIn();
        CheckButtons.SetCaption(m_login, isLoggedIn ? "Logged-in" : "Login");
        // Cancel works only during a request, the others only between requests, and none of them
        // while logged out.
        m_cancel.SetGrayoutInChildren(!(isLoggedIn && request), isColliderEnable: isLoggedIn && request);
        foreach (var button in m_requests) button.SetGrayoutInChildren(!isLoggedIn || request, isColliderEnable: isLoggedIn && !request);
        var keys = (isLoggedIn ? Q3iD.GetGdkeys(Current) : null) ?? [];
        // The first key is the one lit in the list below, so the selection and the display agree.
        // It is null when there are no keys.
        m_selectedKey = keys.FirstOrDefault();
        m_list.Show(keys, Masked, key => m_selectedKey = key, chosen: 0);
    }

    static void Dump()
    {
        DumpKey("UDKEY", Q3iD.GetUdkey(Current), Q3iD.GetUdkeySignature(Current), Q3iD.GetUdkeySignNonce(Current),
            Q3iD.GetUdkeySignTimeStamp(Current));
        Log.Info($"GDKEY COUNT={Q3iD.GetGdkeyCount(Current)} MAX={Q3iD.GetMaxGdkeyNum()}");
        // The service counts keys from 0, the log from 1.
        for (var i = 0; i < Q3iD.GetGdkeyCount(Current); i++)
            DumpKey($"GDKEY[{i + 1}]", Q3iD.GetGdkey(i, Current), Q3iD.GetGdkeySignature(i, Current), Q3iD.GetGdkeysSignNonce(i, Current),
                Q3iD.GetGdkeysSignTimeStamp(i, Current));
        Log.Info($"IS_LINKED={Q3iD.IsLinkedAccount()}");
        Log.Info($"Q3iDSTATUS CODE={Q3iD.GetQ3iDStatusCode()}");
        Log.Info($"Q3iDSTATUS NAME={Q3iD.GetQ3iDStatusName()}");
        Log.Info($"Q3iDSTATUS POINT={Q3iD.GetQ3iDStatusPoint()}");
    }

    static void DumpKey(string name, string key, string signature, string nonce, long time)
    {
        Log.Info($"{name}={Masked(key)}");
        Log.Info($"{name} SIG={Masked(signature)}");
        Log.Info($"{name} SIGNONCE={Masked(nonce)}");
        Log.Info($"{name} SIGTIMES={time}");
    }
}
