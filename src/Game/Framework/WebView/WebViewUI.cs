using System.Runtime.InteropServices;
using System.Text.Encodings.Web;

namespace Velda;

/// <summary>
/// Leads a web view: what it loads, whether the player can go back and forward, and what pages are told that ask the game.
/// </summary>
/// <remarks>Pages hear secrets such as the user code, so the view must show none but the game's own.</remarks>
public class WebViewUI
{
    public const string HTML_EX = ".html";
    public const string ABOUT_BLANK = PageView.Blank;
    public const string CONNECT_ERROR = "通信に失敗しました。";

    // What the view reports.
    public const string LOADED_PAGE = "loadedPage";
    public const string ERROR = "error";
    public const string CAN_GO_BACK_TRUE = "canGoBack:true";
    public const string CAN_GO_BACK_FALSE = "canGoBack:false";
    public const string CAN_GO_FORWARD_TRUE = "canGoForward:true";
    public const string CAN_GO_FORWARD_FALSE = "canGoForward:false";

    // What pages ask for.
    public const string NEWS_TOP = "news_top";
    public const string GET_USER_DATA = "get_user_data";
    public const string GET_SERVER_URL = "get_server_url";

    // Beginnings of what pages ask for; parts joined by ":" follow.
    public const string PARAM_NOTIFY = "param_notify:";
    public const string CAN_GO_BACK_FORWARD = "canBackForward:";
    public const string NEWS_IDS = "news_ids:";

    static readonly string[] s_schemes = ["http://", "https://"];

    readonly Widget mUIWidget;
    readonly IWebView mWebView;
    int mHistoryIndex = -1;
    int m_HistoryCount;
    bool mIsRequest;
    bool mIsError;
    bool mIsBackOrForwardCall;
    bool mIsTopPage;
    bool m_IsBlank;

    /// <param name="widget">Where the pages show.</param>
    public WebViewUI(Widget widget, IWebView view)
    {
        (mUIWidget, mWebView) = (widget, view);
        mWebView.NetworkErrorText = CONNECT_ERROR;
        mWebView.AddCallbackEvent(MessageEvent);
        Resize();
    }

    public Action<bool>? onCanBackEvent { get; set; }
    public Action<bool>? onCanForwardEvent { get; set; }

    /// <summary>On the title screen nobody has logged in yet, but this device may know its player.</summary>
    static string UserCode => MngUserData.UserCode != "" ? MngUserData.UserCode : SaveDataManager.Instance.UserSaveData.m_UserCode;

    bool CanBack => mHistoryIndex > 0;
    bool CanForward => mHistoryIndex < m_HistoryCount - 1;

    public void Resize() => mWebView.SetMarginsFromWidget(mUIWidget, ScreenSize.DEFAULT_SIZE);

    public void SetVisibility(bool isVisible)
    {
        Resize();
        mWebView.SetVisibility(isVisible);
    }

    public void ClearHistory() => mWebView.ClearHistory();

    public void StopLoading() => mWebView.StopLoading();

    public void Reload() => mWebView.Reload();

    /// <param name="topPage">Begins a new history. Any other page waits for no one: while one is
    /// loading, the next is not loaded at all.</param>
    /// <param name="isBlank">The view stays hidden.</param>
    public void LoadAtUrl(string url, bool topPage, bool isBlank = false)
    {
        (mIsTopPage, mIsError, mIsBackOrForwardCall) = (topPage, false, false);
        if (!topPage && mIsRequest) return;
        (mIsRequest, m_IsBlank) = (!topPage, isBlank);
        Resize();
        if (topPage)
        {
            (mHistoryIndex, m_HistoryCount) = (0, 1);
            mWebView.ClearHistory();
            ShowWays(false, false);
        }
        mWebView.LoadURL(url.Contains(HTML_EX) ? url : ABOUT_BLANK);
    }

    public void LoadAboutBlank()
    {
        LoadAtUrl(ABOUT_BLANK, topPage: true, isBlank: true);
        SetVisibility(false);
    }

    public void GoBack()
    {
        mIsBackOrForwardCall = true;
        mHistoryIndex = Math.Max(0, mHistoryIndex - 1);
        mWebView.GoBack();
        onCanBackEvent.Call(false);
    }

    public void GoForward()
    {
        mIsBackOrForwardCall = true;
        mHistoryIndex = Math.Min(m_HistoryCount - 1, mHistoryIndex + 1);
        mWebView.GoForward();
        onCanForwardEvent.Call(false);
    }

    void ShowWays(bool canBack, bool canForward)
    {
        onCanBackEvent.Call(canBack);
        onCanForwardEvent.Call(canForward);
    }

    /// <summary>The page that tells of the error takes its place in the history, so that the player can leave it.</summary>
    void OnError()
    {
        CountPage();
        mIsError = true;
        ShowWays(false, false);
    }

    void CountPage()
    {
        if (!mIsBackOrForwardCall && !mIsTopPage)
        {
            mHistoryIndex++;
            m_HistoryCount++;
        }
        (mIsBackOrForwardCall, mIsRequest, mIsTopPage) = (false, false, false);
    }

    void OnLoaded()
    {
        if (mIsError)
        {
            mIsError = false;
            SetVisibility(true);
            return;
        }
        CountPage();
        SetVisibility(!m_IsBlank);
        ShowWays(CanBack, CanForward);
    }

    /// <summary>A message of the view or of the page in it.</summary>
    public void MessageEvent(string message)
    {
        switch (message)
        {
            case ERROR: OnError(); break;
            case LOADED_PAGE: OnLoaded(); break;
            case CAN_GO_BACK_TRUE: if (CanBack) onCanBackEvent.Call(true); break;
            case CAN_GO_BACK_FALSE: onCanBackEvent.Call(false); break;
            case CAN_GO_FORWARD_TRUE: if (CanForward) onCanForwardEvent.Call(true); break;
            case CAN_GO_FORWARD_FALSE: onCanForwardEvent.Call(false); break;
            case NEWS_TOP: if (MngNewsData.MainNewsData is { } news) LoadAtUrl(news.ToNewsUrl(), topPage: true); break;
            case GET_USER_DATA: Tell("send_user_data", $"{UserCode};{RuntimeInformation.OSDescription}"); break;
            case GET_SERVER_URL: Tell("send_server_data", Protocol.ServerUrl); break;
            case var _ when message.StartsWith(PARAM_NOTIFY, StringComparison.Ordinal): OpenNews(PartsAfter(PARAM_NOTIFY, message)); break;
            case var _ when message.StartsWith(CAN_GO_BACK_FORWARD, StringComparison.Ordinal): OpenPage(message); break;
            case var _ when message.StartsWith(NEWS_IDS, StringComparison.Ordinal): TellReadNews(PartsAfter(NEWS_IDS, message)); break;
            case var _ when Array.Exists(s_schemes, message.Contains): WebAddress.Open(message); break;
        }
    }

    static string[] PartsAfter(string beginning, string message) => message[beginning.Length..].Split(':');

    /// <summary>Marks an entry of the news as read, and opens its page if it has one.</summary>
    void OpenNews(string[] parts)
    {
        if (MngNewsData.MainNewsData is not { } news) return;
        SaveDataManager.Instance.SaveNewsData(news.news_filename, parts[0], is_read: true);
        if (parts.Length > 1) LoadAtUrl(Dialog.PageUrl(WebViewDialogManager.NEWS_PATH, parts[1]), topPage: false);
    }

    void OpenPage(string message)
    {
        if (Array.Find(s_schemes, message.Contains) is not { } scheme)
        {
            LoadAtUrl(Dialog.PageUrl("", PartsAfter(CAN_GO_BACK_FORWARD, message)[0]), topPage: false);
            return;
        }
        var url = message[message.IndexOf(scheme, StringComparison.Ordinal)..];
        if (Uri.TryCreate(url, UriKind.Absolute, out var page) && WebViewPage.IsOwnPage(page)) LoadAtUrl(url, topPage: false);
        else WebAddress.Open(url);
    }

    /// <summary>Forgets entries that the page no longer lists, and tells it which of the others were read.</summary>
    void TellReadNews(string[] ids)
    {
        if (MngNewsData.MainNewsData is not { } news) return;
        var saves = SaveDataManager.Instance;
        var marks = saves.DeleteNewsDataIds(news.news_filename, ids).ToList();
        foreach (var id in ids.Except(marks.Select(static mark => mark.Params))) saves.SaveNewsData(news.news_filename, id, is_read: false);
        Tell("send_news_ids", string.Join(':', marks.Where(static mark => mark.IsRead).Select(static mark => mark.Params)));
    }

    /// <summary>The text is data to the page, whatever it holds.</summary>
    void Tell(string function, string text) => mWebView.EvaluateJS($"{function}('{JavaScriptEncoder.Default.Encode(text)}');");
}
