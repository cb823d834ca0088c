namespace Velda;

/// <summary>Pictures as pages side by side: swiped, or turned by the arrows, with a row of marks that shows where the player is.</summary>
public class PagingUI : CachableSceneComponent
{
    readonly List<PagingItem> m_pageItem = [];

    [SceneField] CenterOnChild m_centerOnChild = null!;
    [SceneField] Grid m_pageItemGrid = null!;
    [SceneField] SceneNode m_pageItemSrc = null!;
    [SceneField] ScrollView m_pageScrollView = null!;
    [SceneField] PagingMarker m_marker = null!;
    [SceneField] Grid m_markerGrid = null!;
    [SceneField] UIButtonEvent m_allowLeftButton = null!;
    [SceneField] UIButtonEvent m_allowRightButton = null!;

    ScrollPageSnapSettings? m_PageSnapSettings;
    Action<int>? onChangeIndex;

    public int CurrentIndex { get; private set; }

    /// <summary>Sounds when the player swipes to another page.</summary>
    [SceneField] public SoundDataKey PageFlipSound { get; set; }

    bool isValidArrowLeft => CurrentIndex > 0;
    bool isValidArrowRight => CurrentIndex + 1 < m_pageItem.Count;

    /// <summary>Shows the first of the pictures. What was shown before has to be cleared.</summary>
    public void Init(Texture?[] pictures)
    {
        SetUp();
        var hasPages = pictures.Length > 1;
        m_marker.SetActive(hasPages);
        m_pageScrollView.Enabled = hasPages;
        for (var i = 0; i < pictures.Length; i++)
        {
            CreatePageItem(i, pictures[i]);
            if (hasPages) m_marker.CreateMarker(i);
        }
        Adjust();
        PageReset();
        OnCenter(0);
    }

    /// <summary>Goes so many pages on, or back.</summary>
    public void PageTurnOver(int addIndex)
    {
        if (m_pageItem.Count == 0) return;
        CurrentIndex = Math.Clamp(CurrentIndex + addIndex, 0, m_pageItem.Count - 1);
        m_centerOnChild.CenterOn(m_pageItem[CurrentIndex].Transform);
    }

    /// <summary>Tells of each page that comes to the middle.</summary>
    public void OnChangeIndex(Action<int>? callback) => onChangeIndex = callback;

    public void Clear()
    {
        onChangeIndex = null;
        m_marker.Clear();
        foreach (var page in m_pageItem) DestroyNow(page.Node);
        m_pageItem.Clear();
    }

    /// <summary>Gives back the memory of pictures that no longer show.</summary>
    public void UnLoadTexture() => Global.ResourcesUnload(immediately: false, null);

    /// <summary>Lays out the pages and the marks.</summary>
    public void Adjust()
    {
        m_pageItemGrid.Reposition();
        m_markerGrid.Reposition();
    }

    /// <summary>Back to the first page at once.</summary>
    public void PageReset()
    {
        CurrentIndex = 0;
        m_pageScrollView.MoveRelative(-m_pageScrollView.Transform.LocalPosition);
        if (m_pageItem.Count > 0) m_centerOnChild.CenterOnImmediate(m_pageItem[0].Transform);
    }

    protected override void OnDestroyed() => onChangeIndex = null;

    void SetUp()
    {
        if (m_PageSnapSettings != null) return;
        m_PageSnapSettings = ScrollPageSnapSettings.Load();
        m_centerOnChild.NextPageThreshold = ScreenSize.DEFAULT_WIDTH * m_PageSnapSettings.SnapNextThreshold;
        m_centerOnChild.Centered += node => OnCenter(m_pageItem.FindIndex(page => page.Node == node));
        m_allowLeftButton.OnClick(() => PageTurnOver(-1));
        m_allowRightButton.OnClick(() => PageTurnOver(1));
    }

    void CreatePageItem(int index, Texture? picture)
    {
        var node = Instantiate(m_pageItemSrc, m_centerOnChild.Transform);
        node.Name = $"{m_pageItemSrc.Name}_{index}";
        node.SetActive(true);
        var page = node.GetComponent<PagingItem>()!;
        page.SetItem(picture);
        m_pageItem.Add(page);
    }

    void OnCenter(int index)
    {
        // A page that is about to go.
        if (index < 0) return;
        if (index != CurrentIndex && PageFlipSound != SoundDataKey.NONE) PageFlipSound.Play();
        CurrentIndex = index;
        m_marker.OnOff(index);
        m_allowLeftButton.SetActive(isValidArrowLeft);
        m_allowRightButton.SetActive(isValidArrowRight);
        onChangeIndex?.Invoke(index);
    }
}

/// <summary>One page.</summary>
public class PagingItem : CachableSceneComponent
{
    [SceneField] PictureWidget m_texture = null!;

    public void SetItem(Texture? picture) => m_texture.SetTexture(picture);
}

/// <summary>The marks below the pages.</summary>
public class PagingMarker : CachableSceneComponent
{
    const string On = "home_banner_pager_on", Off = "home_banner_pager_off";

    readonly List<SpriteWidget> m_marker = [];

    [SceneField] SpriteWidget m_markerSrc = null!;

    public void CreateMarker(int index)
    {
        var marker = Instantiate(m_markerSrc, Transform);
        marker.Name = $"{m_markerSrc.Name}_{index}";
        marker.SetActive(true);
        m_marker.Add(marker);
    }

    public void OnOff(int activeIndex)
    {
        for (var i = 0; i < m_marker.Count; i++) m_marker[i].SetSpriteName(i == activeIndex ? On : Off);
    }

    public void Clear()
    {
        foreach (var marker in m_marker) DestroyNow(marker.Node);
        m_marker.Clear();
    }
}
