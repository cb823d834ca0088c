namespace Velda.Engine;

/// <summary>Fades the widget or the panel of its node.</summary>
public sealed class AlphaTween : WidgetTween
{
    InterfaceElement? m_element;

    [SceneField] public float From { get; set; } = 1f;
    [SceneField] public float To { get; set; } = 1f;

    public float Value
    {
        get => Element is { } element ? element.Alpha : 1f;
        set
        {
            if (Element is { } element) element.Alpha = value;
        }
    }

    InterfaceElement? Element => m_element != null ? m_element : m_element = GetComponent<Widget>() ?? GetComponent<InterfaceElement>();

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
