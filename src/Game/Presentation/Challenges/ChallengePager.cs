/*
 * Shows characters from a circular array of ids, on three pages when endless and on one otherwise.
 * Create adds, wires and fills the pages, and sets m_isReady last, so that OnCenter ignores any
 * centering before that. From then on a swipe or a button centers a neighbour, and MoveItem shifts
 * the index and refills the page farthest away. The order in m_pages must match the places on
 * screen, because Page looks pages up by direction. Create appends to the list, so Clear has to
 * come between two calls.
 */
namespace Velda;

/// <summary>Pages through characters without end: of three pages, the one that leaves the view comes in again on the other side.</summary>
public class ChallengePager : SceneComponent
{
    public enum DIRECTION
    {
        LEFT = 0,
        CENTER = 1,
        RIGHT = 2,
    }

    const int PAGE_MAX = 3;
    const float PagePitch = 700f;

    /// <summary>The archivist, who congratulates on the last group.</summary>
    const uint HeraldId = 20000008;

    [SceneField] SlayerRoomChallengeUI m_Template = null!;
    [SceneField] CharacterBustupImage m_MaxCharaBustUp = null!;
    [SceneField] UIButtonEvent m_LeftButton = null!;
    [SceneField] UIButtonEvent m_RightButton = null!;
    [SceneField] ScrollView m_ScrollView = null!;
    [SceneField] CenterOnChild m_CenterOnChild = null!;

    /// <summary>From left to right.</summary>
    readonly List<SlayerRoomChallengeUI> m_pages = [];
    uint[] m_charaIds = [];
    int m_index;
    bool m_isReady;

    public bool HasPages => m_pages.Count > 0;

    /// <summary>
    /// Still answers after Clear, which keeps the ids and the index. Before the first Create the
    /// array is empty and the modulo throws.
    /// </summary>
    public uint CurrentCharaId => CharaIdAt(0);

    /// <param name="current">Who isn't listed gives way to the first.</param>
    /// <param name="wire">Called with each new page.</param>
    public void Create(uint[] charaIds, uint current, bool isEndless, Action<SlayerRoomChallengeUI> wire, Action? onComp)
    {
        (m_charaIds, m_index) = (charaIds, Math.Max(0, Array.IndexOf(charaIds, current)));
        Node.SetActive(true);
        m_LeftButton.Node.SetActive(isEndless);
        m_RightButton.Node.SetActive(isEndless);
        m_ScrollView.Enabled = isEndless;
        int[] places = isEndless ? [-1, 0, 1] : [0];
        m_pages.AddRange(places.Select(AddPage));
        m_pages.ForEach(wire);
        new SingleTask
        {
            // Comes before the pages are filled: each copies this picture in SetUI, and copying
            // one that isn't loaded yet leaves the page without it.
            LoadHerald,
            ended => MultiTask.Play(places.Select((place, i) => (Action<Action>)(done => Fill(m_pages[i], place, done))), ended),
            () => m_CenterOnChild.CenterOn(m_pages[m_pages.Count / 2].Transform, isSmooth: false),
            () => m_isReady = true,
        }.Play(onComp);
    }

    public void Clear()
    {
        m_isReady = false;
        foreach (var page in m_pages) page.Node.Destroy();
        m_pages.Clear();
        Node.SetActive(false);
    }

    protected override void OnWake()
    {
        m_CenterOnChild.NextPageThreshold = ScreenSize.DEFAULT_WIDTH * ScrollPageSnapSettings.Load().SnapNextThreshold;
        m_CenterOnChild.Centered += OnCenter;
        // The page is looked up at the click, since MoveItem changes which one is on the left. The
        // buttons show only when endless, when all three pages exist.
        m_LeftButton.OnClick(() => m_CenterOnChild.CenterOn(Page(DIRECTION.LEFT).Transform));
        m_RightButton.OnClick(() => m_CenterOnChild.CenterOn(Page(DIRECTION.RIGHT).Transform));
    }

    SlayerRoomChallengeUI Page(DIRECTION direction) => m_pages[(int)direction];

    /// <summary>
    /// Adding the length keeps the place before the first from going negative: of 5 ids, index 0
    /// and place -1 give (0 - 1 + 5) % 5 = 4. A single id comes up at all three places.
    /// </summary>
    uint CharaIdAt(int place) => m_charaIds[(m_index + place + m_charaIds.Length) % m_charaIds.Length];

    SlayerRoomChallengeUI AddPage(int place)
    {
        var page = SceneNodeUtils.InstantiateWithoutCloneFitParent<SlayerRoomChallengeUI>(m_Template.Node, m_CenterOnChild.Transform)!;
        page.Transform.LocalPosition = new Vector3(place * PagePitch, 0f, 0f);
        return page;
    }

    void Fill(SlayerRoomChallengeUI page, int place, Action? onComp) => page.SetUI(CharaIdAt(place), m_MaxCharaBustUp, onComp);

    void LoadHerald(Action ended)
    {
        if (!m_MaxCharaBustUp.IsImage && m_charaIds.Any(SlayerRoomChallengeUI.IsInLastGroup))
            m_MaxCharaBustUp.SetCharaImage(HeraldId, ended);
        else ended();
    }

    void OnCenter(SceneNode? node)
    {
        if (!m_isReady || m_pages.Count < PAGE_MAX) return;
        if (node == Page(DIRECTION.LEFT).Node) MoveItem(DIRECTION.RIGHT, DIRECTION.LEFT);
        else if (node == Page(DIRECTION.RIGHT).Node) MoveItem(DIRECTION.LEFT, DIRECTION.RIGHT);
    }

    void MoveItem(DIRECTION from, DIRECTION to)
    {
        // With the right page centered, the left one moves and step is 1, so of 5 ids index 4
        // becomes 0.
        var (page, step) = (Page(from), to - DIRECTION.CENTER);
        m_index = (m_index + step + m_charaIds.Length) % m_charaIds.Length;
        // Must come before the list changes, while Page(to) is still the centered page. The others
        // stay put, so positions run on: 700 is followed by 1400.
        page.Transform.LocalPosition = Page(to).Transform.LocalPosition + new Vector3(step * PagePitch, 0f, 0f);
        m_pages.Remove(page);
        m_pages.Insert((int)to, page);
        // The index has already moved, so step now counts from the new center.
        Fill(page, step, null);
    }
}
