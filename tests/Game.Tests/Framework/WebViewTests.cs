/*
 * Tests the web view dialog against a small HTTP server on the loopback address, and the message
 * handling and margins with a view that only records. The constructor points the data folder, the
 * resource addresses and the news at test values before it loads the scene; Dispose puts the
 * folder back. A test fills m_pages, opens a dialog and waits with UntilShown until the joined
 * labels read as expected. Serve looks pages up at each request, so entries added after the start
 * count too.
 */
using System.Net;
using System.Net.Sockets;
using System.Numerics;
using Common;
using Fibra;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public sealed class WebViewTests : ScreenTest
{
    const string News = "res/Editor/html/news/";

    readonly string m_folder = Directory.CreateTempSubdirectory().FullName;
    readonly string m_usualFolder = DataFolder.Path;
    /// <summary>
    /// The port is picked once per test, so a server started a second time answers at the address
    /// that the game already knows.
    /// </summary>
    readonly string m_server = $"http://127.0.0.1:{FreePort()}/";
    /// <summary>
    /// Keys are request paths without the leading slash, such as "res/Editor/html/news/top.html". A
    /// path that is not here is answered with 404 and an empty body.
    /// </summary>
    readonly Dictionary<string, string> m_pages = [];
    readonly SceneNode m_scene;
    HttpListener m_listener = null!;

    public WebViewTests()
    {
        DataFolder.Path = m_folder;
        SaveDataManager.Delete();
        StartServer();
        Protocol.SetResourcesEntryPoint(m_server + "cdn/", m_server + "res/");
        MngNewsData.Keep(new RecvGetNewsInfoNotify { news_data = [new NewsData("top.html", 1)] });
        m_scene = LoadScene("WebViewDialogUI");
    }

    public override void Dispose()
    {
        m_listener.Close();
        DataFolder.Path = m_usualFolder;
        SaveDataManager.Delete();
        Directory.Delete(m_folder, recursive: true);
        // This comes last, so that nothing it throws can keep the listener open or the folder in
        // use.
        base.Dispose();
    }

    static int FreePort()
    {
        // Port 0 lets the system choose a free port. Disposing the listener on return gives the
        // port up, so that the HTTP listener can take it.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    void StartServer()
    {
        m_listener = new HttpListener { Prefixes = { m_server } };
        m_listener.Start();
        // Serve runs until its first await and then goes on beside the test. Its task is dropped,
        // so the exception that ends the loop when the listener closes does not reach the test.
        _ = Serve(m_listener);
    }

    async System.Threading.Tasks.Task Serve(HttpListener listener)
    {
        while (listener.IsListening)
        {
            var context = await listener.GetContextAsync();
            var isThere = m_pages.TryGetValue(context.Request.Url!.AbsolutePath[1..], out var page);
            context.Response.StatusCode = isThere ? 200 : 404;
            context.Response.Close(System.Text.Encoding.UTF8.GetBytes(page ?? ""), willBlock: false);
        }
    }

    string Text =>
        string.Concat(m_scene.GetComponentsInChildren<PageView>()
            .SelectMany(static view => view.Node.GetComponentsInChildren<Label>()).Select(static label => label.Text));

    /// <summary>
    /// The message is built after the loop has given up, so it quotes the text that stood there at
    /// the end.
    /// </summary>
    void UntilShown(string text) => Assert.True(Loop.RunUntil(() => Text == text, 10f), $"\"{Text}\" shows, not \"{text}\"");

    /// <summary>
    /// Hidden buttons are searched as well, because the tests also check that Back is not active.
    /// </summary>
    SceneNode ButtonNamed(string name) =>
        m_scene.GetComponentsInChildren<UIButtonEvent>(true).First(button => button.Node.Name == name).Node;

    [Fact]
    public void PlayersReadTheNewsAndComeBackToTheList()
    {
        // Each entry has a marker that stays until its news is read. Opening entry 1 turns
        // "a<b>!</b>b<b>!</b>" into "ab<b>!</b>" on return, and news 2 stays unread.
        m_pages[News + "top.html"] =
            "<meta name=message content=news_ids:1:2><a class=entry href=message:param_notify:1:one.html>"
            + "a<b data-unless=send_news_ids:1>!</b></a>b<b data-unless=send_news_ids:2>!</b>";
        m_pages[News + "one.html"] = "one";
        Dialog.OpenTitleNews(MngNewsData.MainNewsData, null);
        UntilShown("a<b>!</b>b<b>!</b>");
        Assert.False(ButtonNamed("Back").ActiveInHierarchy);

        Tap(0, 340);
        UntilShown("one");
        Assert.True(ButtonNamed("Back").ActiveInHierarchy);

        ButtonNamed("Back").GetComponent<UIButtonEvent>()!.ForceOnClickWithoutAnimation();
        UntilShown("ab<b>!</b>");
        Assert.Equal((false, true), (ButtonNamed("Back").ActiveInHierarchy, ButtonNamed("Forward").ActiveInHierarchy));
        Assert.False(SaveDataManager.Instance.IsAllReadNewsData());
    }

    [Fact]
    public void APageThatCannotBeHadSaysSoAndIsTriedAgain()
    {
        m_pages["res/Editor/html/help/a.html"] = "<a class=entry href=missing.html>help</a>";
        // With the listener closed the connection itself fails. The link to missing.html further
        // down covers the other case, a server that answers 404, and both must show the same text.
        m_listener.Close();
        Dialog.OpenHelp("a.html", null);
        UntilShown(WebViewUI.CONNECT_ERROR + LocalTextKey.Retry.ToText());

        // A closed HttpListener cannot be started again, so this makes a new one at the same
        // address.
        StartServer();
        var button = m_scene.GetComponentsInChildren<PageView>()[0].Node.GetComponentsInChildren<BoxArea>().Last().Bounds.Center * 512f;
        Tap(button.X, button.Y);
        UntilShown("help");
        // The failed first attempt must not count as a page to go back to.
        Assert.False(ButtonNamed("Back").ActiveInHierarchy);

        Tap(0, 340);
        UntilShown(WebViewUI.CONNECT_ERROR + LocalTextKey.Retry.ToText());
        ButtonNamed("Back").GetComponent<UIButtonEvent>()!.ForceOnClickWithoutAnimation();
        UntilShown("help");
    }

    [Theory]
    [InlineData("get_server_url", @"send_server_data('http://game/\u0027;x();//');")]
    [InlineData("canBackForward:https://elsewhere/a.html", "browser https://elsewhere/a.html")]
    [InlineData("canBackForward:http://127.0.0.1:9/res/a.html", "load http://127.0.0.1:9/res/a.html")]
    [InlineData("canBackForward:Editor/a.html:b", "load http://127.0.0.1:9/res/Editor/a.html")]
    [InlineData("param_notify:1:../../secret.html", "load about:blank")]
    [InlineData("news_top", "load http://127.0.0.1:9/res/Editor/html/news/top.html")]
    [InlineData("https://elsewhere/", "browser https://elsewhere/")]
    [InlineData("run http://elsewhere/", null)]
    [InlineData("anything else", null)]
    public void PagesAskTheGame(string message, string? answer)
    {
        Protocol.SetResourcesEntryPoint("http://127.0.0.1:9/cdn/", "http://127.0.0.1:9/res/");
        Protocol.SetEntryPoint("http://game/';x();//");
        MngNewsData.Keep(new RecvGetNewsInfoNotify { news_data = [new NewsData("top.html", 1)] });
        var view = new RecordingView();
        var browser = WebAddress.Browser;
        // The browser hook is static. It is put back before the assertion, so a wrong answer does
        // not leave it replaced for later tests.
        WebAddress.Browser = url => view.Log.Add("browser " + url);
        new WebViewUI(Root.AddComponent<Widget>(), view).MessageEvent(message);
        WebAddress.Browser = browser;
        // SingleOrDefault throws on a second entry, so a message that causes two actions fails as
        // well.
        Assert.Equal(answer, view.Log.SingleOrDefault());
    }

    /// <summary>
    /// The margins are pixels. For the third row the scale is 1080 / 576 = 1.875 and the left edge
    /// lies at 44 - 244 = -200, which is 88 units from the screen's edge at -288, so 165 pixels. On
    /// the 2340 high screen, 112 units stay free above and below, 210 pixels each.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 0, 0, 576, 1024, "0 0 0 0")]
    [InlineData(1080, 2340, 0, 0, 576, 1024, "0 210 0 210")]
    [InlineData(1080, 1920, 44, 0, 488, 1024, "165 0 0 0")]
    [InlineData(576, 1024, -188, 0, 100, 1024, "50 0 426 0")]
    public void AWebViewLiesOverItsWidget(int width, int height, float x, float y, int widgetWidth, int widgetHeight, string margins)
    {
        var widget = new SceneNode("area", Root.Transform).AddComponent<Widget>();
        widget.SetSize(widgetWidth, widgetHeight);
        widget.Transform.LocalPosition = new Vector3(x, y, 0f);
        var found = new RecordingView().SetMarginsFromWidget(widget, ScreenSize.DEFAULT_SIZE, new Vector2(width, height));
        // Width and Height of this Rect hold the margins on the far sides, not a size.
        Assert.Equal(margins, $"{found.X} {found.Y} {found.Width} {found.Height}");
    }

    sealed class RecordingView : WebViewBase<object>
    {
        public List<string> Log { get; } = [];

        public override void LoadURL(string url) => Log.Add("load " + url);
        public override void EvaluateJS(string js) => Log.Add(js);
        public override void SetMargins(Rect rect) { }
        public override void SetVisibility(bool v) { }
        public override void GoBack() { }
        public override void GoForward() { }
        public override void ClearHistory() { }
        public override void StopLoading() { }
        public override void Reload() { }
    }
}
