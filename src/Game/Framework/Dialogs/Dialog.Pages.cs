/*
 * Opens web pages in the game's web dialog and hands the caller's onClose on to it. Pages known by
 * file name get their address from PageUrl, which joins the resource server's address, a folder
 * and the name; news items bring their own address. OpenUrl takes a whole address and decides
 * between the dialog and the browser.
 */
using Fibra;

namespace Velda;

public static partial class Dialog
{
    /// <summary>One of the game's own pages; any other address opens in the player's browser.</summary>
    public static void OpenUrl(string url, Action? onClose)
    {
        // The order matters: new Uri throws on a malformed address, so IsPage has to turn such
        // text away first.
        if (WebAddress.IsPage(url) && WebViewPage.IsOwnPage(new Uri(url)))
        {
            WebViewDialogManager.OpenUrlDialog(url, isFade: true, onClose);
            return;
        }
        WebAddress.Open(url);
        // Runs at once, without waiting for the player to come back from the browser.
        onClose.Call();
    }

    public static void OpenLegal(string fileName, Action? onClose) =>
        WebViewDialogManager.OpenDialog(PageUrl(WebViewDialogManager.LEGAL_PATH, fileName), isFade: true, onClose);

    public static void OpenKiyaku(Action? onClose) => OpenLegal(WebViewDialogManager.KIYAKU, onClose);

    public static void OpenShikin(Action? onClose) => OpenLegal(WebViewDialogManager.SHIKIN, onClose);

    public static void OpenTokusho(Action? onClose) => OpenLegal(WebViewDialogManager.TOKUTEI, onClose);

    public static void OpenTitleNews(NewsData? newsData, Action? onClose) =>
        OpenNews(LocalTextKey.DlgNewsTitle.ToText(), newsData, onClose);

    public static void OpenHomeNews(NewsData? newsData, Action? onClose) =>
        OpenNews(SystemTextKey.DlgNewsTitle.ToText(), newsData, onClose);

    public static void OpenGachaLineup(string title, string fileName, Action? onClose) =>
        OpenPage(title, WebViewDialogManager.GACHA_LINEUP_PATH, fileName, onClose);

    public static void OpenHelp(string fileName, Action? onClose) =>
        OpenPage(SystemTextKey.Dlg_Help_Title.ToText(), WebViewDialogManager.HELP_PATH, fileName, onClose);

    public static void OpenCredit(string fileName, Action? onClose) =>
        OpenPage(SystemTextKey.Dlg_Credit_Title.ToText(), WebViewDialogManager.CREDIT_PATH, fileName, onClose);

    /// <summary>The page has a heading of its own.</summary>
    public static void OpenBillingHelp(string fileName, Action? onClose) => OpenLegal(fileName, onClose);

    /// <summary>
    /// Takes the name without its ending: "abc" becomes "abc.html". The other openers pass the name
    /// on as it is.
    /// </summary>
    public static void OpenEventDetail(string fileName, string title, Action? onClose) =>
        OpenPage(title, WebViewDialogManager.EVENT_PATH, fileName + ".html", onClose);

    public static void OpenEventDetail(uint eventId)
    {
        // An id without a row opens nothing.
        if (!EventMstTable.Instance.TryGetValue(eventId, out var row)) return;
        var title = row.EventType == EVENT_TYPE.TOWER_EVENT
            ? SystemTextKey.WebViewTowerEventDialog_Title
            : SystemTextKey.WebViewEventDialog_Title;
        OpenEventDetail(row.HtmlFileName, title.ToText(), onClose: null);
    }

    static void OpenNews(string title, NewsData? newsData, Action? onClose)
    {
        // Without news no dialog opens and onClose is not called, so a caller must not rely on it
        // to go on.
        if (newsData is not null) WebViewDialogManager.OpenDialog(title, newsData.ToNewsUrl(), isFade: true, onClose);
    }

    static void OpenPage(string title, string folder, string fileName, Action? onClose) =>
        WebViewDialogManager.OpenDialog(title, PageUrl(folder, fileName), isFade: true, onClose);

    /// <summary>
    /// Names come from tables and servers: one that leads out of the folder is refused, and the page says that there is nothing.
    /// </summary>
    internal static string PageUrl(string folder, string fileName)
    {
        // "a/b.html" passes, since a slash is refused only at the start; "../b.html", "/b.html"
        // and "b.html?x=1" do not. Refusing "%" also keeps out dots and slashes written as
        // escapes.
        var isName = !fileName.Contains("..") && !fileName.StartsWith('/') && fileName.AsSpan().IndexOfAny(":\\%?#") < 0;
        if (isName) return Protocol.ResourcesUrl(isCachingUrl: false) + folder + fileName;
        Log.Warning($"\"{fileName}\" is no page");
        // A refused name still yields an address, so the dialog opens as usual and the caller's
        // onClose stays attached to it.
        return PageView.Blank;
    }
}
