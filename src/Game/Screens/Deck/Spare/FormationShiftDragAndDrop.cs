namespace Velda;

/// <summary>
/// Lets a card's own node be carried, where no copy is to follow the finger. Waiting cards are pulled up, all others down.
/// </summary>
public class FormationShiftDragAndDrop : SceneComponent
{
    const int CarriedOrder = 650;

    [SceneField] Panel m_Panel = null!;
    [SceneField] UIButtonEvent m_ButtonEvent = null!;
    [SceneField] Vector3 m_DragPositionOffset;
    [SceneField] float m_DragPanelAlpha = 1f;
    MemberDrag? m_drag;
    int m_PanelDefSortOrder;
    Vector3 m_home;

    public bool CanDrag { get; set; } = true;

    /// <summary>Called while the node is still where it was dropped; it goes home afterwards.</summary>
    public Action<SceneNode>? OnDroped { get; set; }
    public Action<SceneNode>? OnTaped { get; set; }
    public Action<SceneNode>? OnLongPressed { get; set; }

    public void CancelDrag() => m_drag?.Cancel();

    protected override void OnWake()
    {
        var direction = Node.GetComponentInParent<FormationShiftWaitChara>() != null ? Vector2.UnitY : -Vector2.UnitY;
        m_drag = new MemberDrag(m_ButtonEvent, direction, () => CanDrag) { Began = Lift, Moved = Carry, Ended = Drop };
        m_ButtonEvent.OnClick(() => OnTaped?.Invoke(Node));
        if (MngTutorialData.IsEnd) m_ButtonEvent.OnLongPress(() => OnLongPressed?.Invoke(Node));
    }

    protected override void OnPause(bool isPaused)
    {
        if (isPaused) CancelDrag();
    }

    void Lift()
    {
        (m_home, m_PanelDefSortOrder) = (Transform.LocalPosition, m_Panel.SortingOrder);
        (m_Panel.SortingOrder, m_Panel.Alpha) = (CarriedOrder, m_DragPanelAlpha);
    }

    void Carry(Vector3 position)
    {
        Transform.Position = position;
        Transform.LocalPosition += m_DragPositionOffset;
    }

    void Drop(Vector3? place)
    {
        if (place != null) OnDroped?.Invoke(Node);
        (Transform.LocalPosition, m_Panel.SortingOrder, m_Panel.Alpha) = (m_home, m_PanelDefSortOrder, 1f);
    }
}
