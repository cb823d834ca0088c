/*
 * Collects two names and leaves them in UserName and PlayerName, with Result telling whether they
 * were accepted. DoUpdate keeps the button grey until both fields hold text. A click locks the
 * fields, then onPushOK copies their values and has FindFault check them. A fault opens an error
 * dialog, which is handed the unlocking as its action; without one Result becomes OK and the
 * dialog closes. ClosedEvent then runs the action given to Open.
 */
namespace Velda;

/// <summary>Asks a new player for his name and for the name by which the characters call him.</summary>
public class PlayerNameDialog : StandardDialog
{
    public enum RESULT_TYPE
    {
        NONE = 0,
        OK = 1,
    }

    static readonly string[] BanStrings = ["あれ", "これ", "それ", "どれ"];

    [SceneField] UIButtonEvent m_ButtonEvent = null!;
    [SceneField] TextField m_NameInput = null!;
    [SceneField] TextField m_NickNameInput = null!;
    Action? m_CloseAct;

    public string UserName { get; set; } = "";
    public string PlayerName { get; set; } = "";
    public RESULT_TYPE Result { get; set; }

    public void Open(Action? closeAct)
    {
        (m_CloseAct, Result) = (closeAct, RESULT_TYPE.NONE);
        Open();
    }

    public void SetEnableButton(bool bEnable)
    {
        m_ButtonEvent.mCanScaleAnimation = bEnable;
        m_ButtonEvent.SetGrayoutInChildren(!bEnable, bEnable);
    }

    /// <summary>Whether a name contains a forbidden word.</summary>
    public static bool CheckName(string name) => BanStrings.Any(name.Contains);

    public static void openWarningNameDialog(string TargetName)
    {
        var message = TargetName + "\nに禁止文言が使われています。\n名前を変更してください。";
        Dialog.CreateConfirmDialog("Infomation", message, null, isFade: true)?.Open();
    }

    protected override void SetUp()
    {
        // From the click to its answer no input takes the touch.
        m_ButtonEvent.OnBeginClick(() => EnableInputs(false));
        m_ButtonEvent.OnClick(onPushOK);
        m_NameInput.SetRule(PlayerTextRule.UserName);
        m_NickNameInput.SetRule(PlayerTextRule.Nickname);
        // Whoever thinks of none keeps the usual name.
        var usual = m_NickNameInput.Value = m_NickNameInput.Input.Placeholder;
        // Cleared only after its text went into usual; the other way round there would be no name
        // to fall back on.
        m_NickNameInput.Input.Placeholder = "";
        m_NickNameInput.Input.Submitted += value =>
        {
            if (value == "") m_NickNameInput.Value = usual;
        };
    }

    protected override void OpenEvent() => SetEnableButton(HasNames);

    protected override void DoUpdate()
    {
        // The two are equal only when the button is out of step: grey with both names there, or
        // lit with one missing. So it is set on a change, not at every update.
        if (m_ButtonEvent.IsGrayout == HasNames) SetEnableButton(HasNames);
    }

    protected override void ClosedEvent()
    {
        // Accepted names leave the fields locked by the click, so they are unlocked here for the
        // next opening.
        EnableInputs(true);
        m_CloseAct.Call();
    }

    protected override void DoDestroy() => m_CloseAct = null;

    bool HasNames => m_NameInput.Value != "" && m_NickNameInput.Value != "";

    void onPushOK()
    {
        (UserName, PlayerName, Result) = (m_NameInput.Value, m_NickNameInput.Value, RESULT_TYPE.NONE);
        // In spite of var, this pattern doesn't match null, so the block runs only for a fault.
        if (FindFault() is var (title, message))
        {
            Dialog.CreateErrorDialog(title.ToText(), message.ToText(), () => EnableInputs(true), isFade: true)?.Open();
            return;
        }
        Result = RESULT_TYPE.OK;
        Close();
    }

    (LocalTextKey Title, LocalTextKey Message)? FindFault()
    {
        // The first fault wins: a user name of 11 characters, against a limit of 10, is reported
        // even when the nickname is wrong too.
        if (UserName.Length > PlayerTextRule.UserName.Length)
            return (LocalTextKey.DialogPlayerNameEditErrorTitle, LocalTextKey.DialogPlayerNameEditLimitError);
        if (!StringUtils.IsString2Byte(PlayerName))
            return (LocalTextKey.DialogPlayerNickNameEditErrorTitle, LocalTextKey.DialogPlayerNickNameEditString2ByteError);
        if (PlayerName.Length > PlayerTextRule.Nickname.Length)
            return (LocalTextKey.DialogPlayerNickNameEditErrorTitle, LocalTextKey.DialogPlayerNickNameEditLimitError);
        return null;
    }

    void EnableInputs(bool enabled) => m_NameInput.IsTouchable = m_NickNameInput.IsTouchable = enabled;
}
