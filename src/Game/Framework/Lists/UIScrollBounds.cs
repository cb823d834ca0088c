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
        var (before, after) = mUIScrollView.GetHidden();
        var tolerance = Math.Min((before + after) * AlmostAtEnd, Near);
        Show(mLeftArrow, before > tolerance);
        Show(mRightArrow, after > tolerance);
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

    /// <summary>How much of the contents lies before what shows, and after it: to the left and right, or above and below.</summary>
    public static (float Before, float After) GetHidden(this ScrollView self)
    {
        var (view, contents) = (self.Panel.LocalArea, self.Bounds);
        var (before, after) = self.Movement == ScrollMovement.Horizontal
            ? (view.Min.X - contents.Min.X, contents.Max.X - view.Max.X)
            : (contents.Max.Y - view.Max.Y, view.Min.Y - contents.Min.Y);
        return before + after > 0f ? (before, after) : default;
    }
}
