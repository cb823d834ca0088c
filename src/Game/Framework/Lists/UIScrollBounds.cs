namespace Velda;

/// <summary>Shows an arrow at each end of a list beyond which there is more.</summary>
public class UIScrollBounds : CachableSceneComponent
{
    const float AlmostAtEnd = 0.01f;

    /// <summary>Also the upper one.</summary>
    [SceneField] SceneNode? mLeftArrow;

    /// <summary>Also the lower one.</summary>
    [SceneField] SceneNode? mRightArrow;

    ScrollView? mUIScrollView;
    ScrollBar? mUIScrollBar;

    /// <summary>The list has been filled.</summary>
    public void CalcSize()
    {
        if (mUIScrollView != null) mUIScrollView.UpdateScrollBars();
    }

    protected override void OnWake()
    {
        mUIScrollView = Node.GetComponentInParent<ScrollView>();
        if (mUIScrollView != null) mUIScrollBar = mUIScrollView.GetScrollBar() ?? AddBar(mUIScrollView);
    }

    protected override void OnLateUpdate()
    {
        if (mUIScrollBar == null) return;
        var isLonger = mUIScrollBar.Size < 1f;
        Show(mLeftArrow, isLonger && mUIScrollBar.Value > AlmostAtEnd);
        Show(mRightArrow, isLonger && mUIScrollBar.Value < 1f - AlmostAtEnd);
    }

    static void Show(SceneNode? arrow, bool isShown)
    {
        if (arrow != null) arrow.SetActive(isShown);
    }

    /// <summary>A bar that nobody sees knows where the list is.</summary>
    ScrollBar AddBar(ScrollView view)
    {
        var bar = Node.AddComponent<ScrollBar>();
        if (view.Movement == ScrollMovement.Horizontal) view.HorizontalBar = bar;
        else view.VerticalBar = bar;
        return bar;
    }
}

public static class UIScrollViewExtensions
{
    /// <summary>The bar along which the view moves.</summary>
    public static ScrollBar? GetScrollBar(this ScrollView self) => self.Movement switch
    {
        ScrollMovement.Horizontal => self.HorizontalBar as ScrollBar,
        ScrollMovement.Vertical => self.VerticalBar as ScrollBar,
        _ => null,
    };
}
