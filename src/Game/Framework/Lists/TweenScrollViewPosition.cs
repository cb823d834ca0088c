namespace Velda;

/// <summary>Scrolls a view from one place of its panel to another, in a set time.</summary>
public class TweenScrollViewPosition : WidgetTween
{
    ScrollView? mScrollView;

    [SceneField] public Vector3 From { get; set; }
    [SceneField] public Vector3 To { get; set; }

    /// <summary>From the present place to another.</summary>
    public static TweenScrollViewPosition Begin(SceneNode node, float duration, Vector3 position)
    {
        var tween = Begin<TweenScrollViewPosition>(node, duration);
        (tween.From, tween.To) = (node.Transform.LocalPosition, position);
        if (duration <= 0f) tween.EndAtOnce();
        return tween;
    }

    protected override void Apply(float factor)
    {
        if (mScrollView == null) mScrollView = GetComponent<ScrollView>();
        if (mScrollView != null) mScrollView.MoveRelative(Vector3.Lerp(From, To, factor) - Transform.LocalPosition);
    }
}
