namespace Velda;

/// <summary>Asks for consent to the terms of service, which it can show.</summary>
public class TermsOfServiceDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_CenterButtonEvent = null!;
    [SceneField] UIButtonEvent m_LeftButtonEvent = null!;
    [SceneField] UIButtonEvent m_RightButtonEvent = null!;

    /// <summary>The answer; holds once the dialog has closed.</summary>
    public bool IsConsent { get; set; }

    protected override void SetUp()
    {
        m_CenterButtonEvent.OnClick(() => Dialog.OpenKiyaku(null));
        m_LeftButtonEvent.OnClick(() => Answer(false));
        m_RightButtonEvent.OnClick(() => Answer(true));
    }

    void Answer(bool isConsent)
    {
        IsConsent = isConsent;
        Close();
    }
}
