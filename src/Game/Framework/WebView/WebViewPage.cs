using System.Net;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Velda;

/// <summary>The web view of the desktop: the game draws the pages itself, and only its own ones.</summary>
public partial class WebViewPage : WebViewBase<PageView>
{
    [SceneField] Widget m_ScrollBar = null!;
    [SceneField] Widget m_ScrollGrip = null!;

    /// <summary>Whether an address leads to one of the servers that the game is set up for.</summary>
    public static bool IsOwnPage(Uri url) =>
        IsBelow(url, Protocol.ResourcesUrl(isCachingUrl: false)) || IsBelow(url, Protocol.ResourcesUrl(isCachingUrl: true));

    protected override void OnWake()
    {
        mWebView.Allows = IsOwnPage;
        mWebView.ErrorPage = MakeErrorPage;
        mWebView.Messaged += CallFromJS;
        mWebView.Failed += () => CallFromJS(WebViewUI.ERROR);
        mWebView.Loaded += TellLoaded;
        mWebView.Followed += static () => LocalSoundDataKey.SE0002.Play();
    }

    void TellLoaded()
    {
        CallFromJS(WebViewUI.LOADED_PAGE);
        CallFromJS(mWebView.CanGoBack ? WebViewUI.CAN_GO_BACK_TRUE : WebViewUI.CAN_GO_BACK_FALSE);
        CallFromJS(mWebView.CanGoForward ? WebViewUI.CAN_GO_FORWARD_TRUE : WebViewUI.CAN_GO_FORWARD_FALSE);
    }

    /// <summary>The node stands in the middle of the screen, from where the page's place is counted.</summary>
    public override void SetMargins(Rect rect)
    {
        var (scale, corner) = (Screen.Scale, ScreenSize.DEFAULT_SIZE / 2f);
        var area = Rect.FromCorners(new Vector2(rect.X, rect.Height) / scale - corner, corner - new Vector2(rect.Width, rect.Y) / scale);
        var panel = mWebView.GetComponent<Panel>()!;
        if (panel.BaseClip == area) return;
        panel.BaseClip = area;
        m_ScrollBar.SetSize(m_ScrollBar.Width, area.Height);
        m_ScrollGrip.SetSize(m_ScrollGrip.Width, area.Height - 4f);
    }

    public override void LoadURL(string url) => mWebView.Load(url);

    public override void SetVisibility(bool v) => Node.SetActive(v);

    public override void GoBack() => mWebView.GoBack();

    public override void GoForward() => mWebView.GoForward();

    public override void ClearHistory() => mWebView.ClearHistory();

    public override void StopLoading() => mWebView.StopLoading();

    public override void Reload() => mWebView.Reload();

    /// <summary>Pages have no scripts, but they show what the game answers: a call that hands over one text.</summary>
    public override void EvaluateJS(string js)
    {
        var call = Call().Match(js);
        if (call.Success)
            mWebView.Answer(call.Groups["name"].Value, JsonSerializer.Deserialize<string>($"\"{call.Groups["text"].Value}\"")!);
        else Log.Warning($"A page understands no \"{js}\"", this);
    }

    /// <summary>Tells what is wrong and offers to try again.</summary>
    string MakeErrorPage(string url) => $"""
        <div class="error">
        <div class="sign"></div>
        <p>{WebUtility.HtmlEncode(NetworkErrorText)}</p>
        <a class="button" href="{WebUtility.HtmlEncode(url)}">{LocalTextKey.Retry.ToText()}</a>
        </div>
        """;

    static bool IsBelow(Uri url, string server) => Uri.TryCreate(server, UriKind.Absolute, out var root) && root.IsBaseOf(url);

    [GeneratedRegex(@"^(?<name>\w+)\('(?<text>[^'""]*)'\);?$")]
    private static partial Regex Call();
}
