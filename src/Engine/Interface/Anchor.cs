using System.Numerics;

namespace Velda.Engine;

/// <summary>Keeps its node at a side of the screen, or of another widget or panel.</summary>
public sealed class Anchor : SceneComponent
{
    [SceneField] public Pivot Side { get; set; } = Pivot.Center;

    /// <summary>None means the screen.</summary>
    [SceneField] public InterfaceElement? Container { get; set; }

    /// <summary>Added to the place, as shares of the container's size.</summary>
    [SceneField] public Vector2 RelativeOffset { get; set; }

    /// <summary>Added to the place, in units of the interface.</summary>
    [SceneField] public Vector2 Offset { get; set; }

    /// <summary>Places the node only when it is enabled, and leaves it alone when the screen changes.</summary>
    [SceneField] public bool RunsOnce { get; set; }

    public void Place() { }
}
