namespace Velda.Engine;

/// <summary>Fades the widget of its node, else the panel, or whatever else can fade.</summary>
public sealed class AlphaTween : WidgetTween
{
    IFading? m_target;

    [SceneField] public float From { get; set; } = 1f;
    [SceneField] public float To { get; set; } = 1f;

    public float Value
    {
        get => Target is { } target ? target.Alpha : 1f;
        set
        {
            if (Target is { } target) target.Alpha = value;
        }
    }

    IFading? Target =>
        m_target is SceneObject known && known != null ? m_target : m_target = GetComponent<Widget>() ?? GetComponent<IFading>();

    /// <summary>From the present alpha to another.</summary>
    public static AlphaTween Begin(SceneNode node, float duration, float alpha)
    {
        var tween = Begin<AlphaTween>(node, duration);
        (tween.From, tween.To) = (tween.Value, alpha);
        if (duration <= 0f) tween.EndAtOnce();
        return tween;
    }

    protected override void Apply(float factor) => Value = From + (To - From) * factor;
}
