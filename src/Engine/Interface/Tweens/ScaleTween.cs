/*
 * Scales a node between two sizes, with the base class supplying the timing and calling Apply with
 * the bent factor.
 */
using System.Numerics;

namespace Velda.Engine;

/// <summary>Scales its node.</summary>
public sealed class ScaleTween : WidgetTween
{
    [SceneField] public Vector3 From { get; set; } = Vector3.One;
    [SceneField] public Vector3 To { get; set; } = Vector3.One;

    public Vector3 Value { get => Transform.LocalScale; set => Transform.LocalScale = value; }

    /// <summary>From the present scale to another.</summary>
    public static ScaleTween Begin(SceneNode node, float duration, Vector3 scale)
    {
        var tween = Begin<ScaleTween>(node, duration);
        (tween.From, tween.To) = (tween.Value, scale);
        // Puts the scale at its end now instead of at the next update; Finished isn't called on
        // this path.
        if (duration <= 0f) tween.EndAtOnce();
        return tween;
    }

    protected override void Apply(float factor) => Value = From + (To - From) * factor;
}
