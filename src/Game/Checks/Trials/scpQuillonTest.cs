namespace UI.QuillonTest;

/// <summary>A strip of banners above a grid of a hundred items.</summary>
public class scpQuillonTest : DeskScene
{
    [SceneField] QuillonTestBanner m_banner = null!;
    [SceneField] string[] m_bannerNames = [];

    protected override void SetUp() => m_banner.InitBanner(m_bannerNames);
}

/// <summary>A strip of banners that comes to rest page by page, with two arrows that go round its ends.</summary>
public class QuillonTestBanner : SceneComponent
{
    public const int MAX_BANNER_NUM = 5;

    readonly List<QuillonTestBannerImage> mBannerImageList = [];
    [SceneField] UIButtonEvent mLeftArrow = null!, mRightArrow = null!;
    [SceneField] CenterOnChild mCenterChild = null!;
    [SceneField] Grid mBannerImageGrid = null!;
    [SceneField] QuillonTestBannerImage mBannerImageObj = null!;

    /// <summary>Follows the arrows only, not a drag.</summary>
    int mCurrentIndex;

    public void InitBanner(IEnumerable<string> names)
    {
        foreach (var (index, name) in names.Take(MAX_BANNER_NUM).Index())
        {
            var banner = Instantiate(mBannerImageObj, mBannerImageGrid.Transform);
            banner.Node.Name += $"_{index}";
            banner.SetActive(true);
            banner.SetBanner(index, name);
            mBannerImageList.Add(banner);
        }
        mBannerImageGrid.Reposition();
        mLeftArrow.OnClick(() => MoveBanner(-1));
        mRightArrow.OnClick(() => MoveBanner(1));
        mCenterChild.NextPageThreshold = ScreenSize.WIDTH * ScrollPageSnapSettings.Load().SnapNextThreshold;
    }

    public void MoveBanner(int step)
    {
        var count = mBannerImageList.Count;
        if (count <= 1) return;
        mCurrentIndex = (mCurrentIndex + step + count) % count;
        mCenterChild.CenterOn(mBannerImageList[mCurrentIndex].Transform);
    }
}

/// <summary>A banner, which shows once its picture has come.</summary>
public class QuillonTestBannerImage : SceneComponent
{
    [SceneField] PictureWidget mBannerTex = null!;

    public int Index { get; private set; }

    public void SetBanner(int index, string textureName)
    {
        Index = index;
        mBannerTex.SetActive(false);
        TextureLoader.LoadBannerTexture(textureName, texture =>
        {
            mBannerTex.SetActive(true);
            mBannerTex.SetTextureAndSnap(texture);
        }).AddTo(this);
    }
}

/// <summary>Fills a grid with copies of an icon.</summary>
public class scpQuillonTestSelector : SceneComponent
{
    const uint Count = 100;

    [SceneField] scpQuillonTestItem m_objItemIcon = null!;
    [SceneField] Grid m_uiGrid = null!;

    protected override void OnStart()
    {
        for (var i = 0u; i < Count; i++)
        {
            var item = Instantiate(m_objItemIcon, m_uiGrid.Transform);
            (item.Node.Name, item.ItemID) = ($"Item{i}", i);
            item.SetActive(true);
        }
        m_uiGrid.Reposition();
        Destroy(m_objItemIcon.Node);
    }
}

/// <summary>An icon of the selector, which shows its id.</summary>
public class scpQuillonTestItem : SceneComponent
{
    [SceneField] Label m_number = null!;

    public uint ItemID { get; set => m_number.Text = $"{field = value}"; }
}

/// <summary>Tells the log of each press on its node.</summary>
public class scpQuillonTestUI : SceneComponent, IPressHandler
{
    public void OnPress(bool isPressed)
    {
        if (isPressed) Log.Info("touch trigger.");
    }
}
