using System.Numerics;
using System.Text;

namespace Velda.Engine;

/// <summary>
/// Shows web pages inside the interface: the simple HTML of the game's own pages, without scripts. It stands on a scroll
/// view, whose width the page takes. Links lead on within the allowed addresses; others open in the player's browser.
/// </summary>
public sealed class PageView : SceneComponent, IPageReading
{
    public const string Blank = "about:blank";

    /// <summary>Links with this scheme go to the game instead.</summary>
    const string MessageScheme = "message:";

    const float FadeSeconds = 0.15f, SecondsBeforeWaitingShows = 0.4f, AlphaWhileWaiting = 0.25f;

    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(20);

    readonly List<Visit> m_visits = [];
    readonly Dictionary<string, string> m_answers = [];
    readonly Dictionary<string, Texture?> m_pictures = [];
    int m_place = -1;
    int m_request;
    double? m_waitsSince;
    string m_html = "";
    bool m_isReading;
    PageLayout? m_layout;
    SceneNode? m_page;

    [SceneField] public PageLook[] Looks { get; set; } = [];

    /// <summary>Shows while a page takes its time.</summary>
    [SceneField] public SceneNode? Waiting { get; set; }

    /// <summary>Which addresses may be shown; none are until this is set.</summary>
    public Func<Uri, bool> Allows { get; set; } = static _ => false;

    /// <summary>Makes the page that stands in for one that cannot be had, from its address.</summary>
    public Func<string, string> ErrorPage { get; set; } = static _ => "";

    /// <summary>The page sent a text to the game.</summary>
    public event Action<string>? Messaged;

    /// <summary>A page stands there; after a failure it is the error page.</summary>
    public event Action? Loaded;

    public event Action? Failed;

    /// <summary>A link was clicked.</summary>
    public event Action? Followed;

    public bool CanGoBack => m_place > 0;
    public bool CanGoForward => m_place < m_visits.Count - 1;

    /// <summary>The address of the page that shows.</summary>
    public string Address => m_place < 0 ? Blank : m_visits[m_place].Address;

    internal Panel Panel => Scroll.Panel;

    ScrollView Scroll => field != null ? field : field = GetOrAddComponent<ScrollView>();

    public void Load(string url)
    {
        if (url != Blank) Fetch(url, m_place + 1, isNew: true);
        else
        {
            StopLoading();
            Arrive(url, "", m_place + 1, isNew: true);
        }
    }

    public void GoBack()
    {
        if (CanGoBack) Fetch(m_visits[m_place - 1].Address, m_place - 1, isNew: false);
    }

    public void GoForward()
    {
        if (CanGoForward) Fetch(m_visits[m_place + 1].Address, m_place + 1, isNew: false);
    }

    public void Reload()
    {
        if (m_place >= 0) Fetch(Address, m_place, isNew: false);
    }

    public void StopLoading()
    {
        m_request++;
        ShowWaiting(false);
    }

    /// <summary>Forgets all pages, also one that is on its way.</summary>
    public void ClearHistory()
    {
        StopLoading();
        m_visits.Clear();
        m_place = -1;
    }

    /// <summary>The game's answer to a page that asked for it, see <see cref="PageReader"/>.</summary>
    public void Answer(string name, string text)
    {
        m_answers[name] = text;
        if (!m_isReading) Refresh();
    }

    /// <summary>The page joins the history when it is there: whoever changes his mind while it loads has never been on it.</summary>
    void Fetch(string url, int place, bool isNew)
    {
        StopLoading();
        var request = m_request;
        if (!IsAllowed(url))
        {
            ShowError($"The page {url} is none of the game's own");
            return;
        }
        m_waitsSince = Clock.RealNow;
        Download.Get(url, s_patience, null, data =>
        {
            if (this != null && request == m_request) Arrive(url, Encoding.UTF8.GetString(data), place, isNew);
        }, error =>
        {
            if (this != null && request == m_request) ShowError($"The page {url} cannot be loaded: {error.Message}");
        });

        void ShowError(string reason)
        {
            Log.Warning(reason, this);
            Failed?.Invoke();
            Arrive(url, ErrorPage(url), place, isNew);
        }
    }

    void Arrive(string url, string html, int place, bool isNew)
    {
        StopLoading();
        if (m_place >= 0) m_visits[m_place] = m_visits[m_place] with { Scrolled = -Panel.ClipOffset.Y };
        if (isNew)
        {
            m_visits.RemoveRange(place, m_visits.Count - place);
            m_visits.Add(new Visit(url, 0f));
        }
        m_place = place;
        Show(html, m_visits[place].Scrolled);
        if (isNew) ShowPart(url);
        Loaded?.Invoke();
    }

    void Show(string html, float scrolled)
    {
        m_html = html;
        m_answers.Clear();
        foreach (var picture in m_pictures.Values)
            if (picture != null) DestroyNow(picture);
        m_pictures.Clear();
        Build(scrolled);
        m_page!.GetComponent<Widget>()!.Alpha = 0f;
        FadePage(1f);
    }

    void Refresh() => Build(-Panel.ClipOffset.Y);

    void FadePage(float alpha)
    {
        if (m_page != null) AlphaTween.Begin(m_page, FadeSeconds, alpha);
    }

    void Build(float scrolled)
    {
        m_isReading = true;
        var contents = new PageReader(this).Read(m_html);
        m_isReading = false;
        m_layout ??= new PageLayout(this);
        m_layout.Clear();
        // The page is laid out where an unmoved view shows it.
        Scroll.MoveRelative(new Vector3(0f, Panel.ClipOffset.Y, 0f));
        m_page = m_layout.Build(contents);
        Scroll.ResetPosition();
        if (scrolled > 0f)
        {
            Scroll.MoveRelative(new Vector3(0f, scrolled + Panel.ClipOffset.Y, 0f));
            Scroll.RestrictWithinBounds(instantly: true);
        }
    }

    /// <summary>The name behind a number sign means a part of the page.</summary>
    void ShowPart(string url)
    {
        if (m_layout!.FindPlace(url[(url.IndexOf('#') + 1)..]) is not { } place) return;
        var way = place - Panel.Softness.Y + Panel.ClipOffset.Y;
        Scroll.Scroll(-way / Scroll.WheelStep);
    }

    internal PageLook? FindLook(string name) => Array.Find(Looks, look => look.Name == name);

    internal PageLook? LookOf(PageBox box) => box.Class != "" && FindLook(box.Class) is { } chosen ? chosen : FindLook(box.Tag);

    PageLook? IPageReading.FindLook(string name) => FindLook(name);

    void IPageReading.Send(string message) => Messaged?.Invoke(message);

    string IPageReading.FindAnswer(string name) => m_answers.GetValueOrDefault(name, "");

    /// <summary>The picture, if it is there. Otherwise it is loaded; a page that doesn't tell its size is then laid out anew.</summary>
    internal Texture? FindPicture(PagePicture picture)
    {
        var (url, request) = (Resolve(picture.Address), m_request);
        if (!m_pictures.TryAdd(url, null)) return m_pictures[url];
        if (!IsAllowed(url)) return null;
        Download.Get(url, s_patience, null, data => Texture.FromBytes(data, url, isScaledDown: true), texture =>
        {
            if (this == null || request != m_request) return;
            m_pictures[url] = texture;
            if (picture is { Width: > 0, Height: > 0 }) m_layout!.ShowPicture(picture.Address, texture);
            else Refresh();
        }, error => Log.Warning($"The picture {url} cannot be loaded: {error.Message}", this));
        return null;
    }

    internal void Follow(string address)
    {
        Followed?.Invoke();
        if (address.StartsWith(MessageScheme, StringComparison.Ordinal))
        {
            Messaged?.Invoke(Uri.UnescapeDataString(address[MessageScheme.Length..]));
            return;
        }
        if (address.StartsWith('#'))
        {
            ShowPart(address);
            return;
        }
        var url = Resolve(address);
        if (!IsAllowed(url)) WebAddress.Open(url);
        else if (url == Address) Reload();
        else Load(url);
    }

    void ShowWaiting(bool isActive)
    {
        m_waitsSince = null;
        if (Waiting == null || Waiting.ActiveSelf == isActive) return;
        Waiting.SetActive(isActive);
        FadePage(isActive ? AlphaWhileWaiting : 1f);
    }

    bool IsAllowed(string url) => WebAddress.IsPage(url) && Allows(new Uri(url));

    /// <summary>Addresses on a page may be relative to its own.</summary>
    string Resolve(string address) =>
        Uri.TryCreate(Address, UriKind.Absolute, out var page) && Uri.TryCreate(page, address, out var url) ? url.AbsoluteUri : address;

    protected override void OnUpdate()
    {
        if (m_waitsSince is { } start && Clock.RealNow - start >= SecondsBeforeWaitingShows) ShowWaiting(true);
    }

    protected override void OnDisabled() => StopLoading();

    /// <param name="Scrolled">How far down the player had read.</param>
    readonly record struct Visit(string Address, float Scrolled);
}
