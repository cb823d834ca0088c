/*
 * Checks which page names and addresses the game's dialogs show, and which go to the browser
 * instead. The constructor sets the server addresses and loads the dialog's scene before each
 * case, since the expected addresses build on them. Names go through Dialog, while WebViewPage is
 * asked directly.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class PageDialogTests : ScreenTest
{
    public PageDialogTests()
    {
        Protocol.SetResourcesEntryPoint("http://127.0.0.1:9/cdn/", "http://127.0.0.1:9/res/");
        LoadScene("WebViewDialogUI");
    }

    [Theory]
    [InlineData("help.html", "http://127.0.0.1:9/res/Editor/html/help/help.html")]
    [InlineData("../../secret.html", PageView.Blank)]
    [InlineData("%2e%2e/secret.html", PageView.Blank)]
    [InlineData("http://elsewhere/help.html", PageView.Blank)]
    [InlineData("//elsewhere/help.html", PageView.Blank)]
    public void PageNamesStayInTheirFolder(string name, string address)
    {
        Dialog.OpenHelp(name, null);
        Assert.Equal(address, WebViewDialogManager.Instance.GetDialog(WebViewDialogManager.DialogType.Dialog1)!.URL);
    }

    /// <summary>
    /// Uri folds "/res/../a.html" into "/a.html", which is outside /res/. In the fourth address the
    /// text before the @ is user info, so the host is "elsewhere".
    /// </summary>
    [Theory]
    [InlineData("http://127.0.0.1:9/res/a.html", true)]
    [InlineData("http://127.0.0.1:9/other/a.html", false)]
    [InlineData("http://127.0.0.1:9/res/../a.html", false)]
    [InlineData("http://127.0.0.1:9@elsewhere/res/a.html", false)]
    [InlineData("file:///res/a.html", false)]
    public void OnlyPagesOfTheGamesServersShow(string url, bool isOwn) => Assert.Equal(isOwn, WebViewPage.IsOwnPage(new Uri(url)));

    [Fact]
    public void OtherAddressesOpenInTheBrowserWhenTheyAreWebPages()
    {
        var opened = new List<string>();
        // The opener is shared by the whole process, so it is put back before the assert can
        // throw.
        var browser = WebAddress.Browser;
        WebAddress.Browser = opened.Add;
        foreach (var url in new[] { "https://example.com/a b", "file:///bin/true", "-x", "javascript:x()" }) Dialog.OpenUrl(url, null);
        WebAddress.Browser = browser;
        Assert.Equal(["https://example.com/a%20b"], opened);
    }
}
