namespace Velda;

/// <summary>Shows an arrow at each end of a list beyond which there is more. It stands on the node of the list's rows.</summary>
public class UIScrollBounds : CachableSceneComponent
{
    /// <summary>So near to its end a list counts as being there: a share of what is hidden, but no more than a few units.</summary>
    const float AlmostAtEnd = 0.01f, Near = 8f;

    /// <summary>Also the upper one.</summary>
    [SceneField] SceneNode? mLeftArrow;

    /// <summary>Also the lower one.</summary>
    [SceneField] SceneNode? mRightArrow;

    ScrollView? mUIScrollView;

    /// <summary>Has another look at the list. It does so by itself whenever the list scrolls or is filled.</summary>
    public void CalcSize()
    {
        if (mUIScrollView == null) return;
        var (view, contents) = (mUIScrollView.Panel.LocalArea, mUIScrollView.Bounds);
        var (hidden, before) = mUIScrollView.Movement == ScrollMovement.Horizontal
            ? (contents.Width - view.Width, view.Min.X - contents.Min.X)
            : (contents.Height - view.Height, contents.Max.Y - view.Max.Y);
        var tolerance = Math.Min(hidden * AlmostAtEnd, Near);
        Show(mLeftArrow, hidden > 0f && before > tolerance);
        Show(mRightArrow, hidden > 0f && before < hidden - tolerance);
    }

    protected override void OnEnabled()
    {
        mUIScrollView = Node.GetComponentInParent<ScrollView>();
        if (mUIScrollView == null) return;
        mUIScrollView.Scrolled += CalcSize;
        CalcSize();
    }

    protected override void OnDisabled()
    {
        if (mUIScrollView != null) mUIScrollView.Scrolled -= CalcSize;
    }

    static void Show(SceneNode? arrow, bool isShown)
    {
        if (arrow != null) arrow.SetActive(isShown);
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
