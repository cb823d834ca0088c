using System.Numerics;

namespace Velda.Engine;

/// <summary>Moves its node.</summary>
public sealed class PositionTween : WidgetTween
{
    [SceneField] public Vector3 From { get; set; }
    [SceneField] public Vector3 To { get; set; }

    /// <summary>Whether the places are in the world, not in the parent's space.</summary>
    [SceneField] public bool InWorldSpace { get; set; }

    public Vector3 Value
    {
        get => InWorldSpace ? Transform.Position : Transform.LocalPosition;
        set
        {
            if (InWorldSpace) Transform.Position = value;
            else Transform.LocalPosition = value;
        }
    }

    /// <summary>From the present place to another.</summary>
    public static PositionTween Begin(SceneNode node, float duration, Vector3 position, bool inWorldSpace = false)
    {
        var tween = Begin<PositionTween>(node, duration);
        tween.InWorldSpace = inWorldSpace;
        (tween.From, tween.To) = (tween.Value, position);
        if (duration <= 0f) tween.EndAtOnce();
        return tween;
    }

    protected override void Apply(float factor) => Value = From + (To - From) * factor;
}
