namespace Velda;

/// <summary>
/// Logs the device in to the id service, explains failures to the player, and keeps what the service says of the account.
/// </summary>
public partial class Q3IDManager : SingletonTemplate<Q3IDManager>
{
    public enum REQUEST_RESULT
    {
        RESULT_OK = 0,
        RESULT_UNKNOWN_ERROR = 1,
        RESULT_CAN_NOT_ACCESS = 2,
        RESULT_MAINTENANCE = 3,
        RESULT_TIME_OUT = 4,

        /// <summary>Three more attempts did not help, but the device has a game account to start with.</summary>
        RESULT_RETRY_3TIMES = 5,
    }

    const int MostRetries = 3;

    /// <summary>The library's name for the current device key, and for the first game key.</summary>
    const int Current = -1, First = 0;

    static readonly string Q3_API_KEY = InternalConfigKey.Q3_APKEY.GetValue();
    const string Q3_CLOUD_SAVE_URL = "";

    static string Q3_AUTH_URL => AddressOf(InternalConfigKey.Q3_AUTH_URL);
    static string Q3_API_URL => AddressOf(InternalConfigKey.Q3_API_URL);
    public static string Q3_USER_CREATE_URL => Q3_AUTH_URL + InternalConfigKey.Q3_USER_CREATE_URL.GetValue();
    public static string Q3_LOGIN_URL => Q3_AUTH_URL + InternalConfigKey.Q3_LOGIN_URL.GetValue();

    /// <summary>Shows a message with one button, and calls back when it is closed. A screen may put its own here.</summary>
    public static Action<string, string, Action>? funcMessageDialog { get; set; }

    public Q3IDManager() => Init();

    static UserSaveData SaveData => SaveDataManager.Instance.UserSaveData;
    static bool HasGameKey => !string.IsNullOrEmpty(SaveData.m_Gdkey);

    public bool IsLoggedIn => Q3iD.IsLoggedIn();
    public string UdKey => Q3iD.GetUdkey(Current);
    public string UdKeySignature => Q3iD.GetUdkeySignature(Current);
    public string UdkeySignNonce => Q3iD.GetUdkeySignNonce(Current);
    public ulong UdkeySignTimeStamp => (ulong)Q3iD.GetUdkeySignTimeStamp(Current);
    public string GdKey => Q3iD.GetGdkey(First, Current);
    public string GdkeySignature => Q3iD.GetGdkeySignature(First, Current);
    public string GdkeySignNonce => Q3iD.GetGdkeysSignNonce(First, Current);
    public ulong GdkeySignTimeStamp => (ulong)Q3iD.GetGdkeysSignTimeStamp(First, Current);
    public int GdkeyCount => Q3iD.GetGdkeyCount(Current);
    public int GdkeyMaxNum => Q3iD.GetMaxGdkeyNum();
    public string[] GdKeys => [.. Enumerable.Range(0, GdkeyCount).Select(static index => Q3iD.GetGdkey(index, Current))];
    public string StatusName => Q3iD.GetQ3iDStatusName();
    public int StatusPoint => Q3iD.GetQ3iDStatusPoint();
    public int StatusCode => Q3iD.GetQ3iDStatusCode();
    public bool IsLinkedAccount => Q3iD.IsLinkedAccount();

    /// <summary>An id service without an address of its own is part of the game's server.</summary>
    static string AddressOf(InternalConfigKey key)
    {
        var address = key.GetValue();
        return WebAddress.IsPage(address) ? address : ServerConfig.Address + address;
    }

    public void Init()
    {
        Q3iD.Init(Q3_AUTH_URL, Q3_API_URL, Q3_CLOUD_SAVE_URL, Q3_API_KEY, MngLogInInfo.GetApplicationVersion);
        Q3iD.NeedSignature(true);
    }

    public bool CheckGDKeyNumOver() => GdkeyCount > GdkeyMaxNum;

    /// <summary>Logs in, and asks the player whether to go on when that fails.</summary>
    /// <param name="onComplete">Told whether the player gave up, and whether the game starts without the id service.</param>
    /// <param name="onFailed">Told before each message.</param>
    public void Login(Action<bool, bool>? onComplete, Action? onFailed)
    {
        if (SaveData.m_Udkey != "") Q3iD.SetUdkey(SaveData.m_Udkey);
        RetryConnect(MostRetries, tryLogin, result =>
        {
            if (result == REQUEST_RESULT.RESULT_OK)
            {
                KeepLogin();
                onComplete.Call(false, false);
                return;
            }
            onFailed.Call();
            Explain(result, () => Login(onComplete, onFailed), onComplete);
        });
    }

    void KeepLogin()
    {
        var data = SaveData;
        if (data.m_Udkey != "" && data.m_Q3IDLinked == IsLinkedAccount) return;
        if (data.m_Udkey == "") data.m_Udkey = UdKey;
        data.m_Q3IDLinked = IsLinkedAccount;
        data.Save();
    }

    static void Explain(REQUEST_RESULT result, Action retry, Action<bool, bool>? onComplete)
    {
        switch (result)
        {
            case REQUEST_RESULT.RESULT_RETRY_3TIMES:
                ShowErrorMessage(LocalTextKey.Q3_Retry_For_3_Times, LocalTextKey.Q3_ResultDialogButton_Startup, StartWithout);
                break;
            case REQUEST_RESULT.RESULT_MAINTENANCE when HasGameKey:
                ShowErrorMessage(LocalTextKey.Q3_ResultMaintenance_ExsistKey, LocalTextKey.Q3_ResultDialogButton_Startup, StartWithout);
                break;
            case REQUEST_RESULT.RESULT_MAINTENANCE:
                ShowErrorMessage(LocalTextKey.Q3_ResultMaintenance_NotExsistKey,
                    LocalTextKey.Q3_ResultDialogButton_ReturnTitle, () => onComplete.Call(true, false));
                break;
            default:
                ShowErrorMessage(MessageFor(result), LocalTextKey.Retry, retry);
                break;
        }

        void StartWithout() => onComplete.Call(false, true);
    }

    static LocalTextKey MessageFor(REQUEST_RESULT result) => result switch
    {
        REQUEST_RESULT.RESULT_CAN_NOT_ACCESS => LocalTextKey.Q3_CannotAccess,
        _ when VeldaNativePlugin.IsStorageFull => LocalTextKey.NotStorageSpace,
        _ => LocalTextKey.Q3_ResultGenericError,
    };

    /// <summary>Tries again, after asking the player, as long as the service cannot be reached.</summary>
    static void RetryConnect(int count, Action<Action<REQUEST_RESULT>> tryAction, Action<REQUEST_RESULT> onComplete)
    {
        var start = Clock.RealNow;
        tryAction(result =>
        {
            if (result is not (REQUEST_RESULT.RESULT_CAN_NOT_ACCESS or REQUEST_RESULT.RESULT_TIME_OUT)) onComplete(result);
            else if (count <= 0) onComplete(HasGameKey ? REQUEST_RESULT.RESULT_RETRY_3TIMES : result);
            else RoutineUtils.CallWaitForSeconds(RestAfter(result, start), () =>
                ShowErrorMessage(MessageFor(result), LocalTextKey.Retry, () => RetryConnect(count - 1, tryAction, onComplete)));
        });
    }

    /// <summary>Seconds. A quick refusal is shown no sooner than a time-out would have been.</summary>
    static float RestAfter(REQUEST_RESULT result, double start)
    {
        const float shortest = 0.01f;
        if (result == REQUEST_RESULT.RESULT_TIME_OUT) return shortest;
        return MathF.Max(shortest, InternalConfigKey.Q3_TIME_OUT_SECOND.ToFloatOrDefault(0f) - (float)(Clock.RealNow - start));
    }

    /// <summary>Asks for the player's standing with the id service. A failure is no hindrance: the flag is always false.</summary>
    public void UpdateQ3Status(Action<bool>? onComplete) => tryUpdateStatus(result =>
    {
        if (result == REQUEST_RESULT.RESULT_OK)
        {
            (SaveData.m_StatusName, SaveData.m_StatusCode) = (StatusName, StatusCode);
            SaveData.Save();
        }
        else Log.Warning($"Q3iDStatus UpdateError: {result}");
        onComplete.Call(false);
    });

    /// <summary>Lets the player link this device to an id account, which may take as long as it likes.</summary>
    /// <param name="onComplete">Told whether it failed; then a second time when the player has closed the message.</param>
    public void LinkageID(Action<bool>? onComplete) => tryLinkage(result =>
    {
        onComplete.Call(result != REQUEST_RESULT.RESULT_OK);
        if (result == REQUEST_RESULT.RESULT_OK) return;
        var message = result switch
        {
            REQUEST_RESULT.RESULT_MAINTENANCE => LocalTextKey.Q3_DataCreate_ResultMaintenance,
            REQUEST_RESULT.RESULT_CAN_NOT_ACCESS => LocalTextKey.Q3_DataCreate_ResultCannotAccess,
            _ => LocalTextKey.Q3_DataCreate_ResultGenericError,
        };
        ShowErrorMessage(message, LocalTextKey.Q3_ResultDialogButton_ReturnTitle, () => onComplete.Call(true));
    });

    /// <param name="onComplete">Told whether it failed.</param>
    public void DeleteGDKey(Action<bool>? onComplete) => tryDeleteGDKey(result => onComplete.Call(result != REQUEST_RESULT.RESULT_OK));

    static void ShowErrorMessage(LocalTextKey message, LocalTextKey button, Action onClosed) =>
        ShowErrorMessage(message.ToText(), button.ToText(), onClosed);

    public static void ShowErrorMessage(string strMessage, string strButtonLabel, Action onComplete)
    {
        if (funcMessageDialog is { } show) show(strMessage, strButtonLabel, onComplete);
        else Dialog.CreateErrorDialog("", strMessage, onComplete, isFade: true)?.Open();
    }

    /// <summary>Logs in with a developer's keys, and tells whether that was given up. Then the device has its own key again.</summary>
    public void TestLogin(string udkey, string gdkey, Action<bool> onComplete)
    {
        Q3iD.SetUdkey(udkey);
        tryLogin(result =>
        {
            // Who logs in without having that player has mistaken a key.
            if (result == REQUEST_RESULT.RESULT_OK && !GdKeys.Contains(gdkey)) result = REQUEST_RESULT.RESULT_UNKNOWN_ERROR;
            if (result == REQUEST_RESULT.RESULT_OK)
            {
                onComplete(false);
                return;
            }
            Q3iD.SetUdkey(SaveData.m_Udkey);
            ShowErrorMessage($"{result}", LocalTextKey.Close.ToText(), () => onComplete(true));
        });
    }
}
