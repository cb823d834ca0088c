using System.Numerics;

namespace Velda.Engine;

// Components implement these to hear of touches on the BoxArea of their node.

public interface IHoverHandler
{
    /// <summary>The pointer came over the node, or left it.</summary>
    void OnHover(bool isOver);
}

public interface IPressHandler
{
    /// <summary>A touch began on the node; or it ended, wherever it is by then.</summary>
    void OnPress(bool isPressed);
}

public interface IClickHandler
{
    /// <summary>A touch began and ended on the node without a drag; comes right after the release.</summary>
    void OnClick();
}

public interface IDragStartHandler
{
    void OnDragStart();
}

public interface IDragHandler
{
    /// <param name="delta">The way since the last call, in units of the interface.</param>
    void OnDrag(Vector2 delta);
}

public interface IDragEndHandler
{
    void OnDragEnd();
}

public interface IDropHandler
{
    /// <summary>A drag that began on another node ended over this one.</summary>
    void OnDrop(SceneNode dragged);
}

public interface IDragOverHandler
{
    /// <summary>A drag that began on another node came over this one, or left it.</summary>
    void OnDragOver(SceneNode dragged, bool isOver);
}

public interface IWheelHandler
{
    /// <param name="notches">Positive away from the player.</param>
    void OnWheel(float notches);
}

/// <summary>Told when its node becomes the selected one by a press, or stops being it.</summary>
public interface ISelectHandler
{
    void OnSelect(bool isSelected);
}

/// <summary>Marks components whose drags are their own affair: a scroll view around them stays still.</summary>
public interface IKeepsDrag;

/// <summary>Marks components that typing goes to while their node is selected: Escape leaves them then, and doesn't go back.</summary>
public interface ITakesKeys;
