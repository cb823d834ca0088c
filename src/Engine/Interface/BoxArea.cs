using System.Numerics;

namespace Velda.Engine;

/// <summary>
/// Where a node can be touched. Disabled, it lets touches through to what lies behind.
/// Without a size of its own it is as large as the widget on its node. On a panel it covers all that the panel shows, behind it,
/// so that a list can be dragged between its rows too.
/// </summary>
public sealed class BoxArea : SceneComponent
{
    Widget? m_widget;
    Panel? m_ownPanel;

    [SceneField("size")] Vector2 m_ownSize;
    [SceneField("center")] Vector2 m_ownCenter;

    /// <summary>Setting a size ends following the widget; zero takes it up again.</summary>
    public Vector2 Size
    {
        get => LocalArea.Size;
        set => m_ownSize = value;
    }

    public Vector2 Center
    {
        get => LocalArea.Center;
        set => m_ownCenter = value;
    }

    public bool FollowsWidget => m_ownSize == Vector2.Zero;

    public Widget? Widget => m_widget != null ? m_widget : m_widget = GetComponent<Widget>();

    public Rect LocalArea
    {
        get
        {
            if (FollowsWidget && Widget is { } widget) return widget.LocalArea;
            if (FollowsWidget && OwnPanel is { } panel) return panel.LocalArea;
            var corner = m_ownCenter - m_ownSize / 2;
            return new Rect(corner.X, corner.Y, m_ownSize.X, m_ownSize.Y);
        }
    }

    /// <summary>The upright rectangle around it in the world.</summary>
    public Rect Bounds => LocalArea.Transform(Transform.FlatWorld);

    /// <summary>Whether it covers a point of the world and no panel cuts it off there.</summary>
    public bool Contains(Vector2 world)
    {
        var toWorld = Transform.FlatWorld;
        if (!LocalArea.Transform(toWorld).Contains(world) || !Matrix3x2.Invert(toWorld, out var toLocal)) return false;
        return LocalArea.Contains(Vector2.Transform(world, toLocal)) && (Panel is not { } panel || panel.Shows(world));
    }

    Panel? OwnPanel => m_ownPanel != null ? m_ownPanel : m_ownPanel = GetComponent<Panel>();

    Panel? Panel => Widget is { } widget ? widget.Panel : Node.GetComponentInParent<Panel>();

    /// <summary>That of the widget on its node, else that of the foremost one below; behind all others on a panel.</summary>
    internal DrawOrder Order
    {
        get
        {
            TreeOrder.Refresh();
            var order = Widget is { } widget ? widget.Order : OrderOfContents();
            return order with { Tree = Transform.TreeNumber };
        }
    }

    DrawOrder OrderOfContents()
    {
        var panel = Panel;
        if (FollowsWidget && OwnPanel is { } own) return own.Order with { Depth = int.MinValue };
        var depth = int.MinValue;
        FindFrontmost(Transform, panel, ref depth);
        var order = panel is null ? default : panel.Order;
        return order with { Depth = depth == int.MinValue ? 0 : depth };
    }

    static void FindFrontmost(Transform at, Panel? panel, ref int depth)
    {
        for (var i = 0; i < at.ChildCount; i++)
        {
            var child = at.GetChild(i);
            if (!child.Node.ActiveInHierarchy) continue;
            if (child.GetComponent<Widget>() is { } widget && ReferenceEquals(widget.Panel, panel)) depth = Math.Max(depth, widget.Depth);
            FindFrontmost(child, panel, ref depth);
        }
    }

    /// <summary>The place in the pointer's list.</summary>
    internal int Slot { get; set; }

    protected override void OnEnabled() => Pointer.Add(this);

    protected override void OnDisabled() => Pointer.Remove(this);
}
