namespace Velda.Engine;

/// <summary>
/// Lets drags on this node move a scroll view that is not above it. Nodes below a scroll view need none:
/// their drags reach it by themselves.
/// </summary>
public sealed class DragScroll : SceneComponent
{
    [SceneField] public ScrollView? ScrollView { get; set; }
}
