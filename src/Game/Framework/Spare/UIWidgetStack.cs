namespace Velda;

/// <summary>Puts widgets one after another, from its node on, and keeps a frame round them.</summary>
public class UIWidgetStack : CachableSceneComponent
{
    [SceneField] Direction m_Direction;
    [SceneField] List<Widget> m_List = [];

    /// <summary>Makes a frame when there is none.</summary>
    [SceneField] bool m_AddsBorderWidget = true;

    public enum Direction
    {
        Top_Down = 0,
        Bottom_Up = 1,
        Center_Vertical = 2,
        Left_Right = 3,
        Right_Left = 4,
        Center_Horizontal = 5,
    }

    /// <summary>The frame.</summary>
    [SceneField("borderWidget")] public Widget? Widget { get; private set; }

    /// <summary>Appends a widget; it takes its place at the next <see cref="Reposition"/>.</summary>
    public void Push(Widget? widget)
    {
        if (widget != null) m_List.Add(widget);
    }

    /// <summary>Removes the widget that was pushed last, if it is there more than once.</summary>
    public void Pop(Widget widget)
    {
        var index = m_List.LastIndexOf(widget);
        if (index >= 0) m_List.RemoveAt(index);
    }

    public void Clear() => m_List.Clear();

    public void Reposition()
    {
        var way = m_Direction switch
        {
            Direction.Bottom_Up => Vector2.UnitY,
            Direction.Left_Right or Direction.Center_Horizontal => Vector2.UnitX,
            Direction.Right_Left => -Vector2.UnitX,
            _ => -Vector2.UnitY,
        };
        var widgets = m_List.Where(static widget => widget != null && widget.IsRunning).ToList();
        var isCentered = m_Direction is Direction.Center_Vertical or Direction.Center_Horizontal;
        var place = isCentered ? widgets.Aggregate(Vector2.Zero, (sum, widget) => sum - RoomOf(widget) * way * 0.5f) : Vector2.Zero;
        foreach (var widget in widgets)
        {
            var room = RoomOf(widget) * way;
            widget.Transform.Position += Transform.ToWorld(new Vector3(place + room * 0.5f, 0f)) - widget.WorldCenter;
            place += room;
        }
        ResizeBorderWidget();
    }

    public void ResizeBorderWidget()
    {
        if (Widget == null && m_AddsBorderWidget) Widget = new SceneNode("Border", Transform) { Layer = Node.Layer }.AddComponent<Widget>();
        if (Widget != null) Widget.FitAround(WgtUtils.GetWidgetBorderRect(m_List, includesInactive: false, includesChildren: false));
    }

    protected override void OnEnabled() => ResizeBorderWidget();

    static Vector2 RoomOf(Widget widget) => widget.Size * new Vector2(widget.Transform.LocalScale.X, widget.Transform.LocalScale.Y);
}
