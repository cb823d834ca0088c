namespace Velda;

/// <summary>The page area of a dialog or screen, with buttons that lead back and forward when there is somewhere to go.</summary>
public class WebViewWidget : CachableSceneComponent
{
    [SceneField] Widget mUIWidget = null!;
    [SceneField] WebViewPage m_View = null!;
    [SceneField] UIButtonEvent? mBackBtn;
    [SceneField] UIButtonEvent? mForwardBtn;

    WebViewUI? mWebViewUI;

    WebViewUI UI => mWebViewUI ?? Init();

    /// <summary>Hidden until a screen asks for it, which it may have done before.</summary>
    protected override void OnWake()
    {
        if (mWebViewUI is null) SetActive(false);
    }

    WebViewUI Init()
    {
        var ui = mWebViewUI = new WebViewUI(mUIWidget, m_View)
        {
            onCanBackEvent = mBackBtn.SetActive,
            onCanForwardEvent = mForwardBtn.SetActive
        };
        mBackBtn.OnClick(ui.GoBack);
        mForwardBtn.OnClick(ui.GoForward);
        ButtonActive(false);
        return ui;
    }

    public void SetActive(bool isActive)
    {
        UI.SetVisibility(isActive);
        Node.SetActive(isActive);
    }

    public void LoadURL(string url)
    {
        ButtonActive(false);
        UI.StopLoading();
        UI.LoadAtUrl(url, topPage: true);
    }

    public void LoadAboutBlank()
    {
        ButtonActive(false);
        UI.StopLoading();
        UI.LoadAboutBlank();
    }

    public void ButtonActive(bool active)
    {
        mBackBtn.SetActive(active);
        mForwardBtn.SetActive(active);
    }
}
