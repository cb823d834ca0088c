/*
 * Shows a message and a button label that the caller sets before opening, since OpenEvent copies
 * them then.
 */
namespace Velda;

/// <summary>Tells that a request has failed.</summary>
public class RequestErrorDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_ButtonEvent = null!;
    [SceneField] Label m_ButtonLabel = null!;
    [SceneField] Label m_MessageLabel = null!;

    public string ButtonLabel { get; set; } = "";
    public string Message { get; set; } = "";

    protected override void SetUp() => m_ButtonEvent.OnClick(() => Close());

    protected override void OpenEvent()
    {
        m_ButtonLabel.SetText(ButtonLabel);
        m_MessageLabel.SetText(Message);
        // Comes after the text is set, because the window's height is worked out from the printed
        // message.
        Frame!.FitTo(m_MessageLabel);
    }
}
