/*
 * Blends a widget's colour from From to To as the base class steps its factor and calls Apply;
 * without a widget, reads give white and writes do nothing.
 */
namespace Velda.Engine;

/// <summary>Changes the colour of the widget of its node, alpha included.</summary>
public sealed class ColorTween : WidgetTween
{
    Widget? m_widget;

    [SceneField] public Color From { get; set; } = Color.White;
    [SceneField] public Color To { get; set; } = Color.White;

    public Color Value
    {
        get => Widget is { } widget ? widget.Color : Color.White;
        set
        {
            if (Widget is { } widget) widget.Color = value;
        }
    }

    /// <summary>
    /// Searches again while nothing is held, so a widget added after the tween is still found.
    /// </summary>
    Widget? Widget => m_widget != null ? m_widget : m_widget = GetComponent<Widget>();

    /// <summary>From the present colour to another.</summary>
    public static ColorTween Begin(SceneNode node, float duration, Color color)
    {
        // Begin sets the factor but applies nothing, so Value still reads the colour on show.
        var tween = Begin<ColorTween>(node, duration);
        (tween.From, tween.To) = (tween.Value, color);
        if (duration <= 0f) tween.EndAtOnce();
        return tween;
    }

    protected override void Apply(float factor) => Value = Color.Lerp(From, To, factor);
}
