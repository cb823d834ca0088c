namespace Velda;

/// <summary>Scrolls a view from one place of its panel to another, in a set time.</summary>
public class TweenScrollViewPosition : WidgetTween
{
    ScrollView? mScrollView;

    [SceneField] public Vector3 From { get; set; }
    [SceneField] public Vector3 To { get; set; }

    /// <summary>The places are in the world, not in the panel's parent.</summary>
    public bool WorldSpace { get; set; }

    /// <summary>The panel's place. What it shows moves, while its window stays.</summary>
    public Vector3 Value
    {
        get => WorldSpace ? Transform.Position : Transform.LocalPosition;
        set
        {
            var local = WorldSpace && Transform.Parent is { } parent ? parent.ToLocal(value) : value;
            if (mScrollView == null) mScrollView = GetComponent<ScrollView>();
            if (mScrollView != null) mScrollView.MoveRelative(local - Transform.LocalPosition);
        }
    }

    /// <summary>From the present place to another.</summary>
    public static TweenScrollViewPosition Begin(SceneNode node, float duration, Vector3 position, bool worldSpace = false)
    {
        var tween = Begin<TweenScrollViewPosition>(node, duration);
        (tween.WorldSpace, tween.To) = (worldSpace, position);
        tween.SetStartToCurrentValue();
        if (duration <= 0f) tween.EndAtOnce();
        return tween;
    }

    public void SetStartToCurrentValue() => From = Value;

    public void SetEndToCurrentValue() => To = Value;

    protected override void Apply(float factor) => Value = Vector3.Lerp(From, To, factor);
}
