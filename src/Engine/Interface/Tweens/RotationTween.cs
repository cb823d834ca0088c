using System.Numerics;

namespace Velda.Engine;

/// <summary>Turns its node, about the screen's axis or any other.</summary>
public sealed class RotationTween : WidgetTween
{
    /// <summary>Degrees about each axis.</summary>
    [SceneField] public Vector3 From { get; set; }
    [SceneField] public Vector3 To { get; set; }

    protected override void Apply(float factor) => Transform.LocalEulerAngles = From + (To - From) * factor;
}
