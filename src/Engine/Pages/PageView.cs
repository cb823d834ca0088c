using System.Text;

namespace Velda.Engine;

/// <summary>
/// Shows web pages inside the interface: the simple HTML of the game's own pages, without scripts. It stands on a scroll
/// view, whose width the page takes. Links lead on within the allowed addresses; others open in the player's browser.
/// </summary>
public sealed class PageView : SceneComponent
{
    public const string Blank = "about:blank";

    /// <summary>Links with this scheme go to the game instead.</summary>
    const string MessageScheme = "message:";

    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(20);

    readonly List<string> m_history = [];
    int m_place = -1;
    int m_request;
    PageLayout? m_layout;

    [SceneField] public PageStyle[] Style { get; set; } = [new()];

    /// <summary>Shown in place of a page that cannot be had.</summary>
    [SceneField] public string ErrorText { get; set; } = "";

    /// <summary>Which addresses may be shown; none are until this is set.</summary>
    public Func<Uri, bool> Allows { get; set; } = static _ => false;

    /// <summary>A link sent a text to the game.</summary>
    public event Action<string>? Messaged;

    /// <summary>A page stands there, or the reason why it doesn't.</summary>
    public event Action? Loaded;

    public bool CanGoBack => m_place > 0;
    public bool CanGoForward => m_place < m_history.Count - 1;

    /// <summary>The address of the page that shows or is on its way.</summary>
    public string Address => m_place < 0 ? Blank : m_history[m_place];

    /// <summary>Begins a new history.</summary>
    public void Load(string url)
    {
        ClearHistory();
        GoTo(url);
    }

    public void LoadBlank()
    {
        StopLoading();
        ClearHistory();
        Show("");
    }

    public void GoBack()
    {
        if (CanGoBack) Fetch(m_history[--m_place]);
    }

    public void GoForward()
    {
        if (CanGoForward) Fetch(m_history[++m_place]);
    }

    public void Reload()
    {
        if (m_place >= 0) Fetch(m_history[m_place]);
    }

    public void StopLoading() => m_request++;

    void ClearHistory()
    {
        m_history.Clear();
        m_place = -1;
    }

    void GoTo(string url)
    {
        if (CanGoForward) m_history.RemoveRange(m_place + 1, m_history.Count - m_place - 1);
        m_history.Add(url);
        m_place++;
        Fetch(url);
    }

    void Fetch(string url)
    {
        var request = ++m_request;
        if (!IsAllowed(url))
        {
            Log.Warning($"The page {url} is none of the game's own", this);
            ShowError();
            return;
        }
        Download.Get(url, s_patience, null, data =>
        {
            if (this != null && request == m_request) Show(Encoding.UTF8.GetString(data));
        }, _ =>
        {
            if (this != null && request == m_request) ShowError();
        });
    }

    bool IsAllowed(string url) => WebAddress.IsPage(url) && Allows(new Uri(url));

    void ShowError() => Show($"<p align=center>{ErrorText}</p>");

    void Show(string html)
    {
        m_layout?.Clear();
        m_layout = new PageLayout(this, Style[0]);
        m_layout.Build(PageReader.Read(html, Style[0].LinkColor));
        Loaded?.Invoke();
    }

    /// <summary>The picture of a page, when it may be had.</summary>
    internal void LoadPicture(string address, Action<Texture> onLoaded)
    {
        var (url, request) = (Resolve(address), m_request);
        if (!IsAllowed(url)) return;
        Download.Get(url, s_patience, null, data =>
        {
            if (this != null && request == m_request) onLoaded(Texture.FromBytes(data, url));
        }, error => Log.Warning($"The picture {url} cannot be loaded: {error.Message}", this));
    }

    internal void Follow(string address)
    {
        if (address.StartsWith(MessageScheme, StringComparison.Ordinal))
        {
            Messaged?.Invoke(Uri.UnescapeDataString(address[MessageScheme.Length..]));
            return;
        }
        var url = Resolve(address);
        if (IsAllowed(url)) GoTo(url);
        else WebAddress.Open(url);
    }

    /// <summary>Addresses on a page may be relative to its own.</summary>
    string Resolve(string address) =>
        Uri.TryCreate(Address, UriKind.Absolute, out var page) && Uri.TryCreate(page, address, out var url) ? url.AbsoluteUri : address;
}

/// <summary>The look of pages.</summary>
public sealed class PageStyle
{
    [SceneField] public float FontSize { get; set; } = 20f;
    [SceneField] public Color TextColor { get; set; } = Color.Black;
    [SceneField] public Color HeadingColor { get; set; } = Color.Black;
    [SceneField] public Color LinkColor { get; set; } = new(0.1f, 0.3f, 0.7f);
    [SceneField] public Color LineColor { get; set; } = new(0f, 0f, 0f, 0.25f);

    /// <summary>Stands behind the headings within a page.</summary>
    [SceneField] public Sprite? HeadingSprite { get; set; }

    /// <summary>The colour of texts on <see cref="HeadingSprite"/>.</summary>
    [SceneField] public Color HeadingSpriteTextColor { get; set; } = Color.White;

    /// <summary>Between the page's edges and its contents.</summary>
    [SceneField] public float Margin { get; set; } = 16f;
}
