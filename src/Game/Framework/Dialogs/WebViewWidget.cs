namespace Velda;

/// <summary>The page area of a dialog or screen, with buttons that lead back and forward when there is somewhere to go.</summary>
public class WebViewWidget : CachableSceneComponent
{
    [SceneField] PageView m_PageView = null!;
    [SceneField] UIButtonEvent? mBackBtn;
    [SceneField] UIButtonEvent? mForwardBtn;

    protected override void OnWake()
    {
        m_PageView.Allows = IsOwnPage;
        m_PageView.ErrorText = LocalTextKey.DlgConnectError.ToText().Replace("\n", "<br>");
        m_PageView.Loaded += ShowButtons;
        mBackBtn.OnClick(m_PageView.GoBack);
        mForwardBtn.OnClick(m_PageView.GoForward);
        ButtonActive(false);
    }

    /// <summary>Whether an address leads to one of the servers that the game is set up for.</summary>
    public static bool IsOwnPage(Uri url) =>
        IsBelow(url, Protocol.ResourcesUrl(isCachingUrl: false)) || IsBelow(url, Protocol.ResourcesUrl(isCachingUrl: true));

    public void SetActive(bool isActive) => Node.SetActive(isActive);

    public void LoadURL(string url)
    {
        ButtonActive(false);
        m_PageView.Load(url);
    }

    public void LoadAboutBlank()
    {
        ButtonActive(false);
        m_PageView.LoadBlank();
    }

    public void ButtonActive(bool active)
    {
        mBackBtn.SetActive(active);
        mForwardBtn.SetActive(active);
    }

    void ShowButtons()
    {
        mBackBtn.SetActive(m_PageView.CanGoBack);
        mForwardBtn.SetActive(m_PageView.CanGoForward);
    }

    static bool IsBelow(Uri url, string server) => Uri.TryCreate(server, UriKind.Absolute, out var root) && root.IsBaseOf(url);
}
