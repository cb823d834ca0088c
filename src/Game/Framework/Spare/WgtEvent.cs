namespace WgtLibrary;

/// <summary>Tells whoever subscribes that the pointer is over its node, or presses it.</summary>
public class WgtEvent : SceneComponent, IHoverHandler, IPressHandler
{
    public event Action<bool>? OnHovered;
    public event Action<bool>? OnPressed;

    void IHoverHandler.OnHover(bool isOver) => OnHovered.Call(isOver);

    void IPressHandler.OnPress(bool isPressed) => OnPressed.Call(isPressed);
}
