using System.Numerics;

namespace Velda.Engine;

/// <summary>Hands what its node hears of touches to whoever subscribes, for code that is no component of the node.</summary>
public sealed class PointerListener : SceneComponent,
    IHoverHandler, IPressHandler, IClickHandler, IDragStartHandler, IDragHandler, IDragEndHandler
{
    public Action<bool>? Hovered { get; set; }
    public Action<bool>? Pressed { get; set; }
    public Action? Clicked { get; set; }
    public Action? DragStarted { get; set; }
    public Action<Vector2>? Dragged { get; set; }
    public Action? DragEnded { get; set; }

    /// <summary>The node's listener; the first call adds it.</summary>
    public static PointerListener Of(SceneNode node) => node.GetOrAddComponent<PointerListener>();

    void IHoverHandler.OnHover(bool isOver) => Hovered?.Invoke(isOver);
    void IPressHandler.OnPress(bool isPressed) => Pressed?.Invoke(isPressed);
    void IClickHandler.OnClick() => Clicked?.Invoke();
    void IDragStartHandler.OnDragStart() => DragStarted?.Invoke();
    void IDragHandler.OnDrag(Vector2 delta) => Dragged?.Invoke(delta);
    void IDragEndHandler.OnDragEnd() => DragEnded?.Invoke();
}
