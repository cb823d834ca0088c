using System.Text.RegularExpressions;

namespace Velda;

/// <summary>Asks a new player for his name and for the name by which the characters call him.</summary>
public partial class PlayerNameDialog : StandardDialog
{
    public enum RESULT_TYPE
    {
        NONE = 0,
        OK = 1,
    }

    public const int LongestUserName = 10, LongestPlayerName = 8;

    static readonly string[] BanStrings = ["あれ", "これ", "それ", "どれ"];

    [SceneField] UIButtonEvent m_ButtonEvent = null!;
    [SceneField] TextInput m_NameInput = null!;
    [SceneField] TextInput m_NickNameInput = null!;

    /// <summary>Shows while the player types his name.</summary>
    [SceneField] SceneNode m_NameInputFocus = null!;
    [SceneField] SceneNode m_NickNameInputFocus = null!;
    string m_defaultNickName = "";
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
        m_defaultNickName = m_NickNameInput.Placeholder;
        m_NameInput.Placeholder = m_NickNameInput.Placeholder = "";
        m_NickNameInput.Value = m_defaultNickName;
        (m_NameInput.Limit, m_NickNameInput.Limit) = (LongestUserName * 2, LongestPlayerName * 2);
        m_NameInput.Changed = value => m_NameInput.Value = Typeable(value).TrimStart();
        m_NickNameInput.Changed = value => m_NickNameInput.Value = WithoutBlanks(value);
        m_NameInput.Submitted = value => m_NameInput.Value = Cut(Typeable(value).Trim(), LongestUserName).Trim();
        m_NickNameInput.Submitted = value => m_NickNameInput.Value = Cut(WithoutBlanks(value), LongestPlayerName);
        m_NameInputFocus.SetActive(false);
        m_NickNameInputFocus.SetActive(false);
    }

    protected override void OpenEvent() => SetEnableButton(HasNames);

    protected override void DoUpdate()
    {
        WatchFocus(m_NameInput, m_NameInputFocus, "");
        WatchFocus(m_NickNameInput, m_NickNameInputFocus, m_defaultNickName);
        if (m_ButtonEvent.IsGrayout == HasNames) SetEnableButton(HasNames);
    }

    protected override void ClosedEvent()
    {
        EnableInputs(true);
        m_CloseAct.Call();
    }

    protected override void DoDestroy() => m_CloseAct = null;

    bool HasNames => m_NameInput.Value != "" && m_NickNameInput.Value != "";

    /// <summary>An input that the player leaves takes its final form.</summary>
    static void WatchFocus(TextInput input, SceneNode focus, string valueWhenEmpty)
    {
        if (input.IsSelected == focus.ActiveSelf) return;
        focus.SetActive(input.IsSelected);
        if (input.IsSelected) return;
        if (input.Value == "") input.Value = valueWhenEmpty;
        input.Submit();
    }

    void onPushOK()
    {
        (UserName, PlayerName, Result) = (m_NameInput.Value, m_NickNameInput.Value, RESULT_TYPE.NONE);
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
        if (UserName.Length > LongestUserName) return (LocalTextKey.DialogPlayerNameEditErrorTitle, LocalTextKey.DialogPlayerNameEditLimitError);
        if (!StringUtils.IsString2Byte(PlayerName))
            return (LocalTextKey.DialogPlayerNickNameEditErrorTitle, LocalTextKey.DialogPlayerNickNameEditString2ByteError);
        if (PlayerName.Length > LongestPlayerName)
            return (LocalTextKey.DialogPlayerNickNameEditErrorTitle, LocalTextKey.DialogPlayerNickNameEditLimitError);
        return null;
    }

    void EnableInputs(bool enabled)
    {
        foreach (var input in new[] { m_NameInput, m_NickNameInput })
            if (input.GetComponent<BoxArea>() is { } area) area.Enabled = enabled;
    }

    /// <summary>Line ends and characters beyond the basic ones cannot be part of a name.</summary>
    static string Typeable(string text) => Untypeable().Replace(text, "");

    static string WithoutBlanks(string text) => Blanks().Replace(Typeable(text), "");

    static string Cut(string text, int length) => text.Length > length ? text[..length] : text;

    [GeneratedRegex(@"[\r\n\ud800-\udfff]")]
    private static partial Regex Untypeable();

    [GeneratedRegex(@"\s")]
    private static partial Regex Blanks();
}
