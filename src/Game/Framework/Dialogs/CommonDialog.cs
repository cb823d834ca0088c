namespace Velda;

/// <summary>
/// The message box: a title, a message and no button, one or two. What a button does happens when the dialog has closed;
/// a closing that no button caused runs the default action.
/// </summary>
public class CommonDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_CenterButtonEvent = null!;
    [SceneField] UIButtonEvent m_LeftButtonEvent = null!;
    [SceneField] UIButtonEvent m_RightButtonEvent = null!;
    [SceneField] Label m_CenterButtonLabel = null!;
    [SceneField] Label m_LeftButtonLabel = null!;
    [SceneField] Label m_RightButtonLabel = null!;
    [SceneField] Label m_OneBtnMessageLabel = null!;
    [SceneField] Label m_TwoBtnMessageLabel = null!;

    /// <summary>What the centre button does.</summary>
    public Action? m_OnClickEvent1;

    /// <summary>What the left button does.</summary>
    public Action? m_OnClickEvent2;

    /// <summary>What the right button does.</summary>
    public Action? m_OnClickEvent3;

    /// <summary>What the back key does; taken when the dialog begins to open.</summary>
    public Action? m_OnClickEventDefault;

    Action? m_OnCloseComplete;
    bool m_enabledCenterButton;

    public bool IsNonButton { get; set; }

    public string OneBtnMessage { set => SetMessage(m_OneBtnMessageLabel, m_TwoBtnMessageLabel, value); }
    public string TwoBtnMessage { set => SetMessage(m_TwoBtnMessageLabel, m_OneBtnMessageLabel, value); }
    public string CenterLabel { set => m_CenterButtonLabel.SetText(value); }
    public string LeftLabel { set => m_LeftButtonLabel.SetText(value); }
    public string RightLabel { set => m_RightButtonLabel.SetText(value); }

    public void SetOneButton(bool isOne) => m_enabledCenterButton = isOne;

    /// <summary>Forgets all actions, so that none of an earlier screen can run.</summary>
    public void BtnActReset()
    {
        mOpenedOnce = mClosedOnce = null;
        m_OnClickEvent1 = m_OnClickEvent2 = m_OnClickEvent3 = m_OnClickEventDefault = m_OnCloseComplete = null;
    }

    protected override void SetUp()
    {
        m_CenterButtonEvent.OnClick(() => CloseWith(m_OnClickEvent1));
        m_LeftButtonEvent.OnClick(() => CloseWith(m_OnClickEvent2));
        m_RightButtonEvent.OnClick(() => CloseWith(m_OnClickEvent3));
    }

    protected override void OpenEvent()
    {
        m_OnCloseComplete = m_OnClickEventDefault;
        var hasTwoButtons = !IsNonButton && !m_enabledCenterButton;
        m_CenterButtonEvent.SetActive(false);
        m_LeftButtonEvent.SetActive(hasTwoButtons);
        m_RightButtonEvent.SetActive(hasTwoButtons);
    }

    protected override void OpenedEvent() => m_CenterButtonEvent.SetActive(!IsNonButton && m_enabledCenterButton);

    protected override void CloseEvent() => m_CenterButtonEvent.SetActive(false);

    protected override void ClosedEvent()
    {
        var due = m_OnCloseComplete;
        m_OnCloseComplete = null;
        due.Call();
    }

    protected override void DoDestroy() => BtnActReset();

    void CloseWith(Action? action)
    {
        m_OnCloseComplete = action;
        Close();
    }

    void SetMessage(Label shown, Label hidden, string message)
    {
        hidden.SetActive(false);
        shown.SetActive(true);
        shown.SetText(message);
        Frame!.FitTo(shown);
    }
}
