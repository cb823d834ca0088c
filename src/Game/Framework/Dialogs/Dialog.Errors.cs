namespace Velda;

public static partial class Dialog
{
    /// <summary>Like <see cref="CreateDialog"/>, in the error dialog. While that is up, the new error waits until it has closed.</summary>
    public static CommonDialog? CreateErrorDialog(
        string? title, string message, string? btnLabel1, Action? onClickLeftBtn,
        string? btnLabel2, Action? onClickRightBtn, bool isFade) =>
        ErrorDialogManager.Instance.FillOrQueue(dialog =>
        {
            CloseWebPages();
            Fill(dialog, message, btnLabel1, onClickLeftBtn, btnLabel2, onClickRightBtn);
            SetTitle(dialog, title, isFade);
        });

    public static CommonDialog? CreateErrorDialog(string? title, string message, Action? onClickBtn, bool isFade) =>
        CreateErrorDialog(title, message, LocalTextKey.Close.ToText(), onClickBtn, null, null, isFade);

    public static CommonDialog? CreateErrorTitleDialog(string? title, string message, bool isFade) =>
        CreateErrorDialog(title, message, LocalTextKey.Common_Title.ToText(), LoadTitle, null, null, isFade);

    public static CommonDialog? CreateConnectErrorDialog(string? title, string message, Action? onClickTitleBtn,
        Action? onClickRetryBtn, bool isFade) =>
        CreateErrorDialog(title, message, LocalTextKey.Common_Title.ToText(), onClickTitleBtn,
            LocalTextKey.Retry.ToText(), onClickRetryBtn, isFade);

    public static CommonDialog? CreateConnectErrorRetryDialog(string? title, string message, Action? onClickRetryBtn, bool isFade) =>
        CreateConnectErrorDialog(title, message, LoadTitle, onClickRetryBtn, isFade);

    /// <summary>For what cannot be given up.</summary>
    public static CommonDialog? CreateConnectErrorForceRetryDialog(string? title, string message, Action? onClickRetryBtn, bool isFade) =>
        CreateErrorDialog(title, message, LocalTextKey.Retry.ToText(), onClickRetryBtn, null, null, isFade);

    // These three are told of lost connections: they have the shape of the protocol client's callback.

    public static void SetConnectErrorRetryDialog(int rpc, string error) =>
        CreateConnectErrorDialog(LocalTextKey.DlgTitleConnectError.ToText(), LocalTextKey.DlgConnectError.ToText(), () =>
        {
            Protocol.ClientProtocol.Cancel();
            LoadTitle();
        }, RetrySend, isFade: true)?.Open();

    public static void SetConnectErrorTitleRetryDialog(int rpc, string error) =>
        CreateConnectErrorForceRetryDialog(LocalTextKey.DlgTitleConnectError.ToText(),
            LocalTextKey.DlgConnectError.ToText(), RetrySend, isFade: true)?.Open();

    public static void SetConnectErrorTitleDialog(int rpc, string error) =>
        CreateErrorTitleDialog(LocalTextKey.DlgTitleConnectError.ToText(), LocalTextKey.DlgConnectErrorBackTitle.ToText(),
            isFade: true)?.Open();

    /// <summary>Tells the player why the server refused, and then does what the code asks for.</summary>
    public static void ResultCodeDialog(RESULT_CODE result, Action? success, Action? error, bool isUseIgnoreText = false)
    {
        if (result == RESULT_CODE.SUCCESS)
        {
            success.Call();
            return;
        }
        CreateErrorDialog(GetTitle(result), GetMessage(result, isUseIgnoreText), LocalTextKey.Ok.ToText(),
            () => Exec(result, error), null, null, isFade: true)?.Open();
    }

    /// <summary>For a request that the player has set off: blocks the screen until the answer has come, and tells of a refusal.</summary>
    public static Action<RESULT_CODE> Await(Action<bool> block, SystemTextKey refusal, Action? onSuccess, Action? onRefused = null)
    {
        block(true);
        return result =>
        {
            block(false);
            if (result == RESULT_CODE.SUCCESS) onSuccess.Call();
            else Tell(SystemTextKey.Dialog_Title_Error, refusal, onRefused);
        };
    }

    /// <summary>For requests that a screen can't do without: after a refusal the player tries again, or goes back to the title.</summary>
    /// <param name="send">Sends the request, and passes the answer's code on.</param>
    public static void SendUntilAccepted(Action<Action<RESULT_CODE>> send, Action onAccepted) => send(result =>
    {
        var data = result.ToResultCodeData();
        if (result == RESULT_CODE.SUCCESS || data.ReturnsToTitle)
        {
            ResultCodeDialog(result, onAccepted, null);
            return;
        }
        // A text that sends the player to the title would be wrong on a screen where he stays.
        var message = data.IsTitle ? LocalTextKey.DlgDlErrorRetry.ToText() : GetMessage(result, isUseIgnoreText: false);
        CreateConnectErrorRetryDialog(data.Title, message, () => SendUntilAccepted(send, onAccepted), isFade: true)?.Open();
    });

    public static string GetTitle(RESULT_CODE resultCode) => resultCode.ToResultCodeData().Title;

    /// <summary>What went wrong, and where it is known, what the player can do about it.</summary>
    public static string GetMessage(RESULT_CODE resultCode, bool isUseIgnoreText)
    {
        if (resultCode == RESULT_CODE.ERROR_GENERIC && VeldaNativePlugin.IsStorageFull) return LocalTextKey.NotStorageSpace.ToText();
        var data = resultCode.ToResultCodeData();
        return isUseIgnoreText ? data.IgnoreText : data.Text;
    }

    /// <summary>Back to the title, when the code says so and the screen allows it; else the given action.</summary>
    public static void Exec(RESULT_CODE resultCode, Action? defaultAction)
    {
        if (resultCode.ToResultCodeData().ReturnsToTitle) LoadTitle();
        else defaultAction.Call();
    }

    /// <summary>Something in the program went wrong: the only way is back to the title.</summary>
    internal static void ShowProgramError() =>
        CreateErrorTitleDialog(LocalTextKey.Common_Error_Title_0001.ToText(),
            LocalTextKey.Common_Error_Text_0001.ToText(), isFade: true)?.Open();

    static void LoadTitle() => SceneLoader.LoadScene(SceneName.Title);

    static void RetrySend() => Protocol.ClientProtocol.getEngine().retrySend();
}
