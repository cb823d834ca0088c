/*
 * Opens web pages in one of two resident dialogs, of which the first gets a title and the second
 * none. The public static methods pick the dialog, and the private Open hands it the address, the
 * dimming and the closing action before it opens.
 */
namespace Velda;

/// <summary>Holds the dialogs that show web pages.</summary>
public class WebViewDialogManager : ResidentDialogManager<WebViewDialogManager, WebViewDialog>
{
    public enum DialogType
    {
        /// <summary>With a title bar.</summary>
        Dialog1 = 0,
        Dialog2 = 1,
    }

    // Places of the pages on the resource server.
    public const string LEGAL_PATH = "Editor/html/legal/";
    public const string NEWS_PATH = "Editor/html/news/";
    public const string GACHA_LINEUP_PATH = "Editor/html/gacha_lineup/";
    public const string HELP_PATH = "Editor/html/help/";
    public const string CREDIT_PATH = "Editor/html/help/";
    public const string EVENT_PATH = "Editor/html/event/";
    public const string KIYAKU = "kiyaku.html";
    public const string TOKUTEI = "tokutei.html";
    public const string SHIKIN = "shikin.html";

    public WebViewDialog? GetDialog(DialogType type) => At((int)type);

    /// <summary>With a title.</summary>
    public static void OpenDialog(string title, string path, bool isFade, Action? onClose)
    {
        // Without a dialog nothing opens and onClose doesn't run, so a caller can't count on being
        // called back.
        if (Instance.GetDialog(DialogType.Dialog1) is not { } dialog) return;
        dialog.Title = title;
        Open(dialog, path, isFade, onClose);
    }

    public static void OpenDialog(string path, bool isFade, Action? onClose)
    {
        if (Instance.GetDialog(DialogType.Dialog2) is { } dialog) Open(dialog, path, isFade, onClose);
    }

    /// <summary>
    /// Ends in the dialog without a title; the address is passed on unchanged, just as a path is.
    /// </summary>
    public static void OpenUrlDialog(string url, bool isFade, Action? onClose) => OpenDialog(url, isFade, onClose);

    static void Open(WebViewDialog dialog, string url, bool isFade, Action? onClose)
    {
        (dialog.IsFadeBg, dialog.URL, dialog.mClosedOnce) = (isFade, url, onClose);
        // Comes last: the opening reads IsFadeBg, and the page is loaded from URL once the dialog
        // has opened.
        dialog.Open();
    }
}
