/*
 * Builds a copy of the banner and marker templates for each event, then pages between them. Arrows
 * and the timer in OnUpdate both go through ChangeBannerIndex, which only asks m_CenterChild to
 * scroll. The current index changes in OnCentered, when a banner is reported in the middle, and a
 * drag ends there too. Markers follow from that index.
 */
namespace Velda;

/// <summary>The strip of event banners. It pages by a drag, by its arrows, and by itself.</summary>
public class HomeBanner : CachableSceneComponent
{
    const float CHANGE_BANNER_SEC = 5f;
    const int MAX_BANNER_NUM = 5;

    [SceneField] UIButtonEvent m_LeftArrow = null!;
    [SceneField] UIButtonEvent m_RightArrow = null!;

    // Copied for each banner.
    [SceneField] HomeBannerImage m_BannerImageObj = null!;
    [SceneField] HomeBannerPagerMarker m_MarkerObj = null!;
    [SceneField] Grid m_MarkerGrid = null!;
    [SceneField] ScrollView m_ScrollView = null!;
    [SceneField] WrapContent m_ScrollWrapRoot = null!;
    [SceneField] CenterOnChild m_CenterChild = null!;
    [SceneField] float m_BannerWidth = 256f;

    /// <summary>
    /// Filled together in Add, so marker i belongs to banner i.
    /// </summary>
    readonly List<HomeBannerPagerMarker> m_MarkerList = [];
    readonly List<HomeBannerImage> m_BannerList = [];
    NewsData[] m_NewsData = [];
    int m_CurrentIndex;

    /// <summary>Since the last banner came to the middle; stands still during a drag.</summary>
    float m_Elapsed;

    /// <param name="events">In the order of the strip; only the first ones have room.</param>
    public void InitBanner(IEnumerable<EventDataWithMst> events, NewsData[] newsData)
    {
        m_NewsData = newsData;
        foreach (var held in events.Take(MAX_BANNER_NUM)) Add(held);
        // The templates are hidden only after copying, because a copy takes over the active state
        // of its template.
        m_BannerImageObj.SetActive(false);
        m_MarkerObj.SetActive(false);
        m_MarkerGrid.Reposition();
        m_ScrollWrapRoot.SortByScrollMovement();
        // No banner has been reported as centred yet, so this lights the marker of index 0.
        ShowMarker();
        m_CenterChild.Centered = OnCentered;
        m_CenterChild.NextPageThreshold = ScreenSize.DEFAULT_WIDTH * ScrollPageSnapSettings.Load().SnapNextThreshold;
        m_LeftArrow.OnClick(() => ChangeBannerIndex(-1));
        m_RightArrow.OnClick(() => ChangeBannerIndex(1));
        m_LeftArrow.SetActive(m_BannerList.Count > 1);
        m_RightArrow.SetActive(m_BannerList.Count > 1);
    }

    /// <summary>Pages on, round the end.</summary>
    public void ChangeBannerIndex(int step)
    {
        // Reset even when there is nothing to page to; otherwise a lone banner would bring
        // OnUpdate here on each frame once five seconds are over.
        m_Elapsed = 0f;
        var count = m_BannerList.Count;
        // Adding count keeps the left step from going negative: with 3 banners, index 0 and step
        // -1 give (0 - 1 + 3) % 3 = 2, and index 2 with step 1 gives 6 % 3 = 0.
        if (count > 1) m_CenterChild.CenterOn(m_BannerList[(m_CurrentIndex + step + count) % count].Transform);
    }

    protected override void OnUpdate()
    {
        if (m_ScrollView.IsDragging) return;
        m_Elapsed += Clock.Delta;
        if (m_Elapsed >= CHANGE_BANNER_SEC) ChangeBannerIndex(1);
    }

    void Add(EventDataWithMst held)
    {
        // Taken before the banner is added, so it is both its place in the list and in the strip:
        // the third has index 2 and lies at 512 when the width is 256.
        var index = m_BannerList.Count;
        m_MarkerList.Add(Instantiate(m_MarkerObj.Node, m_MarkerGrid.Transform).GetComponent<HomeBannerPagerMarker>()!);
        var banner = Instantiate(m_BannerImageObj.Node, m_ScrollWrapRoot.Transform).GetComponent<HomeBannerImage>()!;
        banner.Transform.LocalPosition = new Vector3(index * m_BannerWidth, 0f, 0f);
        banner.SetBanner(index, held.BannerTextureName, () => OnClickBanner(held.EventId, held.TransitionType));
        m_BannerList.Add(banner);
    }

    void OnCentered(SceneNode? node)
    {
        // Anything centred that isn't a banner leaves index and timer as they are.
        if (node == null || node.GetComponent<HomeBannerImage>() is not { } banner) return;
        (m_CurrentIndex, m_Elapsed) = (banner.Index, 0f);
        ShowMarker();
    }

    void ShowMarker()
    {
        for (var i = 0; i < m_MarkerList.Count; i++) m_MarkerList[i].SetMarkerActive(i == m_CurrentIndex);
    }

    /// <summary>
    /// A transition type without a case leaves the click without effect.
    /// </summary>
    void OnClickBanner(uint eventId, TRANSITION_TYPE transitionType)
    {
        switch (transitionType)
        {
            case TRANSITION_TYPE.WORLD_MAP: SceneLoader.LoadScene(SceneName.StageSelect); break;
            case TRANSITION_TYPE.GACHA: SceneLoader.LoadScene(SceneName.Gacha); break;
            case TRANSITION_TYPE.EVENT: GoToEvent(eventId); break;
            case TRANSITION_TYPE.NEWS: Dialog.OpenHomeNews(Array.Find(m_NewsData, static news => news.IsMain), null); break;
            case TRANSITION_TYPE.SLAYER_ROOM: SceneLoader.LoadScene(SceneName.SlayerRoom); break;
            case TRANSITION_TYPE.WORK_SHOP: SceneLoader.LoadScene(SceneName.Workshop); break;
        }
    }

    static void GoToEvent(uint eventId)
    {
        // The order matters: a locked event feature explains itself first, an unknown event does
        // nothing, and one that is over shows an error and asks for fresh event data. Only an
        // event that passes all three is stored as the jump target, before the stage selection
        // loads.
        if (SUB_TUTORIAL_ID.EVENT.IsLock()) SUB_TUTORIAL_ID.EVENT.OpenDialog(null);
        else if (MngEventData.GetEventData(eventId) is not { } held) return;
        else if (held.IsDispEnd)
        {
            Dialog.ResultCodeDialog(RESULT_CODE.ERROR_OUT_OF_PERIOD_EVENT, null, null);
            // The next run may have begun while the screen was open.
            MngEventData.SendGetEventLoad(null);
        }
        else StageSelectSceneData.Instance.SetJumpsToEventTop(held, static () => SceneLoader.LoadScene(SceneName.StageSelect));
    }
}
