using System.Numerics;

namespace Velda.Engine;

public enum DragDirection
{
    Any,
    Horizontal,
    Vertical,
}

/// <summary>Makes its node something to pick up, carry and drop on a <see cref="DropArea"/>; dropped elsewhere it goes back.</summary>
public class DragItem : SceneComponent, IDragStartHandler, IDragHandler, IDragEndHandler
{
    Transform? m_home;
    int m_homeIndex;
    Vector3 m_homePosition;
    Panel? m_lift;

    /// <summary>Drags that begin in another direction scroll the list around it.</summary>
    [SceneField] public DragDirection Direction { get; set; }

    /// <summary>The sorting order while it is carried, in front of the screen's panels.</summary>
    [SceneField] public int CarriedOrder { get; set; } = 500;

    public bool IsCarried { get; private set; }

    void IDragStartHandler.OnDragStart()
    {
        if (Pointer.Current is not { } contact || !Fits(contact.TotalDelta)) return;
        if (contact.Scrolls is { } view) view.Press(false);
        IsCarried = true;
        OnPickedUp();
    }

    void IDragHandler.OnDrag(Vector2 delta)
    {
        if (IsCarried && Pointer.Current is { } contact) OnCarried(contact.WorldDelta);
    }

    void IDragEndHandler.OnDragEnd()
    {
        if (!IsCarried) return;
        IsCarried = false;
        OnDropped(Pointer.Current?.Over);
    }

    bool Fits(Vector2 way) => Direction switch
    {
        DragDirection.Horizontal => MathF.Abs(way.X) > MathF.Abs(way.Y),
        DragDirection.Vertical => MathF.Abs(way.Y) > MathF.Abs(way.X),
        _ => true,
    };

    /// <summary>Lifts the node out of its list, so that touches reach what lies under it.</summary>
    protected virtual void OnPickedUp()
    {
        (m_home, m_homeIndex, m_homePosition) = (Transform.Parent, Transform.SiblingIndex, Transform.LocalPosition);
        if (GetComponent<BoxArea>() is { } area) area.Enabled = false;
        if (Node.GetComponentInParent<ScreenRoot>() is { } root) Transform.SetParent(root.Transform);
        m_lift = Node.AddComponent<Panel>();
        m_lift.SortingOrder = CarriedOrder;
    }

    /// <param name="way">In the world.</param>
    protected virtual void OnCarried(Vector3 way) => Transform.Position += way;

    /// <param name="surface">The node under the touch.</param>
    protected virtual void OnDropped(SceneNode? surface)
    {
        if (m_lift != null) DestroyNow(m_lift);
        if (GetComponent<BoxArea>() is { } area) area.Enabled = true;
        var target = surface == null ? null : surface.GetComponentInParent<DropArea>();
        if (target is not null) Transform.SetParent(target.Parent != null ? target.Parent : target.Transform);
        else GoHome();
        Reposition(m_home);
        Reposition(Transform.Parent);
    }

    void GoHome()
    {
        if (m_home == null) return;
        Transform.SetParent(m_home, keepWorld: false);
        Transform.SiblingIndex = m_homeIndex;
        Transform.LocalPosition = m_homePosition;
    }

    static void Reposition(Transform? parent)
    {
        if (parent != null && parent.GetComponent<Grid>() is { } grid) grid.RequestReposition();
    }
}

/// <summary>Takes the items that are dropped on it, or on what is below it.</summary>
public sealed class DropArea : SceneComponent
{
    /// <summary>What becomes the parent of dropped nodes; none means this node.</summary>
    [SceneField] public Transform? Parent { get; set; }
}
