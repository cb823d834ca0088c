/*
 * Makes up to five banners from the bundles of the event banners and lays them out in a grid. Each
 * picture arrives on its own later, so the strip stands before its textures do. The two buttons
 * move the centre by one banner through MoveBanner.
 */
namespace Velda.DebugCheck;

/// <summary>A strip of banners that comes to rest page by page, with two arrows that go round its ends.</summary>
public class QuillonTestBanner : DeskScene
{
    const int MAX_BANNER_NUM = 5;

    readonly List<PictureWidget> m_banners = [];
    [SceneField] CenterOnChild m_center = null!;
    [SceneField] PictureWidget m_banner = null!;
    /// <summary>
    /// Only MoveBanner changes it, so a drag leaves it as it is.
    /// </summary>
    int m_currentIndex;

    public void InitBanner(IEnumerable<string> names)
    {
        foreach (var name in names.Take(MAX_BANNER_NUM))
        {
            var banner = Instantiate(m_banner, m_center.Transform);
            banner.SetActive(true);
            m_banners.Add(banner);
            TextureLoader.LoadBannerTexture(name, banner.SetTexture).AddTo(this);
        }
        m_center.GetComponent<Grid>()!.Reposition();
        m_center.NextPageThreshold = ScreenSize.WIDTH * ScrollPageSnapSettings.Load().SnapNextThreshold;
    }

    public void MoveBanner(int step)
    {
        // Also keeps the remainder below from dividing by zero when there are no banners.
        if (m_banners.Count <= 1) return;
        // The count is added so that a step back from the first stays positive: with five banners
        // (0 - 1 + 5) % 5 is 4, and (4 + 1 + 5) % 5 is 0.
        m_currentIndex = (m_currentIndex + step + m_banners.Count) % m_banners.Count;
        m_center.CenterOn(m_banners[m_currentIndex].Transform);
    }

    protected override void SetUp()
    {
        InitBanner(TextureViewer.BundlesIn("event/eventbanner/").Select(static bundle => Path.GetFileNameWithoutExtension(bundle)));
        Buttons.Add("<", () => MoveBanner(-1));
        Buttons.Add(">", () => MoveBanner(1));
    }
}
