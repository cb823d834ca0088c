namespace Velda;

/// <summary>Shows a web page. The page appears when the dialog has popped in and goes as soon as it begins to close.</summary>
public class WebViewDialog : StandardDialog
{
    [SceneField] protected WebViewWidget m_WebView = null!;
    [SceneField] protected UIButtonEvent m_CloseButtonEvent = null!;

    /// <summary>The page that the next opening loads.</summary>
    public string URL { get; set; } = "";

    protected override void SetUp() => m_CloseButtonEvent.OnClick(() => Close());

    protected override void OpenEvent() => m_WebView.SetActive(false);

    protected override void OpenedEvent()
    {
        m_WebView.SetActive(true);
        m_WebView.LoadURL(URL);
    }

    protected override void CloseEvent()
    {
        m_WebView.LoadAboutBlank();
        m_WebView.SetActive(false);
    }
}
