namespace Velda;

/// <summary>
/// The shape of nearly all dialogs: a dimmed background, perhaps a title, and buttons. A dialog binds its buttons in
/// <see cref="SetUp"/> and overrides those of the four handlers that it needs.
/// </summary>
public abstract class StandardDialog : DialogBehaviour
{
    [SceneField] protected Widget? m_FadeBg;
    [SceneField] protected Label? m_TitleLabel;

    /// <summary>Whether the screen behind is dimmed.</summary>
    public bool IsFadeBg { get; set; } = true;

    public Color FadeColor
    {
        get => m_FadeBg != null ? m_FadeBg.Color : default;
        set
        {
            if (m_FadeBg != null) m_FadeBg.Color = value;
        }
    }

    public string Title
    {
        get => m_TitleLabel != null ? m_TitleLabel.Text : "";
        set => m_TitleLabel.SetText(value);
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

    void ShowFade() => m_FadeBg.SetActive(IsFadeBg);
}
