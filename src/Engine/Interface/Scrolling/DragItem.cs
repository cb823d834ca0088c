namespace Velda.Engine;

/// <summary>Makes its node something to pick up and to drop on a <see cref="DropArea"/>.</summary>
public class DragItem : SceneComponent;

/// <summary>Takes the nodes that are dropped on it.</summary>
public sealed class DropArea : SceneComponent
{
    /// <summary>What becomes the parent of dropped nodes; none means this node.</summary>
    [SceneField] public Transform? Parent { get; set; }
}
