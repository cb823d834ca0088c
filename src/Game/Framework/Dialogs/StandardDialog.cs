namespace Velda;

/// <summary>
/// The shape of nearly all dialogs: a frame with the dimmed screen and the title, and buttons. A dialog binds its buttons in
/// <see cref="SetUp"/> and overrides those of the four handlers that it needs.
/// </summary>
public abstract class StandardDialog : DialogBehaviour
{
    DialogFrame? m_frame;

    /// <summary>None for a dialog of its own shape.</summary>
    protected DialogFrame? Frame
    {
        get
        {
            if (m_frame == null) m_frame = Node.GetComponentInChildren<DialogFrame>(includeInactive: true);
            return m_frame;
        }
    }

    /// <summary>Whether the screen behind is dimmed.</summary>
    public bool IsFadeBg { get; set; } = true;

    public Color FadeColor
    {
        get => Frame is { } frame ? frame.Fade.Color : default;
        set
        {
            if (Frame is { } frame) frame.Fade.Color = value;
        }
    }

    public string Title
    {
        get => Frame is { } frame ? frame.Title.Text : "";
        set
        {
            if (Frame is { } frame) frame.Title.Text = value;
        }
    }

    protected override void OnWake()
    {
        base.OnWake();
        SetUp();
        mOnOpen += ShowFade;
        mOnOpen += OpenEvent;
        mOnOpened += OpenedEvent;
        mOnClose += CloseEvent;
        mOnClosed += ClosedEvent;
        Node.SetActive(false);
    }

    /// <summary>Runs once, before the first opening.</summary>
    protected virtual void SetUp() { }

    /// <summary>The opening starts: the texts are filled in here.</summary>
    protected virtual void OpenEvent() { }

    protected virtual void OpenedEvent() { }

    protected virtual void CloseEvent() { }

    /// <summary>The closing has ended and the dialog is hidden: what the player chose happens here.</summary>
    protected virtual void ClosedEvent() { }

    void ShowFade()
    {
        if (Frame is { } frame) frame.Fade.SetActive(IsFadeBg);
    }
}
