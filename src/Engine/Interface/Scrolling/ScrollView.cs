using System.Numerics;

namespace Velda.Engine;

public enum ScrollMovement
{
    Horizontal = 0,
    Vertical = 1,
    Unrestricted = 2,
    /// <summary>Along <see cref="ScrollView.CustomMovement"/>.</summary>
    Custom = 3,
}

public enum DragEffect
{
    /// <summary>Stands still when it is let go.</summary>
    None = 0,
    /// <summary>Runs on, and stops at the end of the contents.</summary>
    Momentum = 1,
    /// <summary>Runs on, over the end a little, and springs back.</summary>
    MomentumAndSpring = 2,
}

public enum ShowScrollBars
{
    Always = 0,
    OnlyIfNeeded = 1,
    WhenDragging = 2,
}

/// <summary>
/// Scrolls what its panel shows: the panel moves, and its clip area the other way. Drags that begin on anything below
/// move it, on buttons too.
/// </summary>
public partial class ScrollView : SceneComponent
{
    const float UsualMomentumAmount = 35f, UsualDampenStrength = 9f;

    /// <summary>How strongly it is pulled back into its bounds.</summary>
    const float ReturnStrength = 13f;

    static readonly List<ScrollView> s_live = [];

    Panel? m_panel;
    SpringMover? m_spring;
    Vector2? m_shownByBars;
    bool m_isSettingBars;

    /// <summary>All scroll views that are enabled on active nodes.</summary>
    public static IReadOnlyList<ScrollView> Live => s_live;

    [SceneField] public ScrollMovement Movement { get; set; } = ScrollMovement.Vertical;

    /// <summary>What a drag counts along each axis when the movement is custom.</summary>
    [SceneField] public Vector2 CustomMovement { get; set; } = Vector2.UnitX;
    [SceneField] public DragEffect DragEffect { get; set; } = DragEffect.MomentumAndSpring;

    /// <summary>Keeps the contents in the view after a drag.</summary>
    [SceneField] public bool RestrictsWithinPanel { get; set; } = true;

    /// <summary>Doesn't move at all while everything fits into the view.</summary>
    [SceneField] public bool StaysIfFits { get; set; }

    /// <summary>Units that a notch of the wheel scrolls; 0 leaves the wheel to others.</summary>
    [SceneField] public float WheelStep { get; set; } = 80f;

    /// <summary>How far a fling goes: momentum times a tenth of this is the way still to go.</summary>
    [SceneField] public float MomentumAmount { get; set; } = UsualMomentumAmount;

    /// <summary>How soon a fling ends: its rest shrinks to a third in 1 / strength seconds.</summary>
    [SceneField] public float DampenStrength { get; set; } = UsualDampenStrength;

    /// <summary>Where the contents lie after a reset, and while they fit into the view.</summary>
    [SceneField] public Pivot ContentPivot { get; set; } = Pivot.TopLeft;

    [SceneField] public ProgressBar? HorizontalBar { get; set; }
    [SceneField] public ProgressBar? VerticalBar { get; set; }
    [SceneField] public ShowScrollBars ShowBars { get; set; } = ShowScrollBars.OnlyIfNeeded;

    public Action? DragStarted { get; set; }

    /// <summary>Called with each movement of a drag.</summary>
    public Action? Dragged { get; set; }
    public Action? DragFinished { get; set; }

    /// <summary>Called in each frame in which it runs on by itself.</summary>
    public Action? MomentumMoved { get; set; }

    /// <summary>Called once after a drag, when it stands still.</summary>
    public Action? StoppedMoving { get; set; }

    /// <summary>Called when another part of the contents shows, or when the contents are new.</summary>
    public Action? Scrolled { get; set; }

    public Panel Panel => m_panel != null ? m_panel : m_panel = GetOrAddComponent<Panel>();

    /// <summary>From the first movement of a drag to its end.</summary>
    public bool IsDragging { get; private set; }

    /// <summary>The fling that is under way, in the world.</summary>
    public Vector3 CurrentMomentum { get; set; }

    public bool CanMoveHorizontally =>
        Movement is ScrollMovement.Horizontal or ScrollMovement.Unrestricted || Movement == ScrollMovement.Custom && CustomMovement.X != 0f;

    public bool CanMoveVertically =>
        Movement is ScrollMovement.Vertical or ScrollMovement.Unrestricted || Movement == ScrollMovement.Custom && CustomMovement.Y != 0f;

    /// <summary>Takes over where the contents come to rest after a drag.</summary>
    internal CenterOnChild? Centering { get; set; }

    /// <summary>Knows of rows that have no node at the moment.</summary>
    internal WrapContent? Wrapping { get; set; }

    /// <summary>The rectangle round the contents, in the panel's own space.</summary>
    public virtual Rect Bounds
    {
        get
        {
            var bounds = MeasureNodes();
            return Wrapping is { } wrapping ? wrapping.Extend(bounds) : bounds;
        }
    }

    ScrollExtent Extent => ExtentOf(Bounds);

    ScrollExtent ExtentOf(Rect bounds)
    {
        // What the fading edges cover doesn't count as seen.
        var (area, edge) = (Panel.LocalArea, Panel.Softness);
        var view = Rect.FromCorners(area.Min + edge, Vector2.Max(area.Min + edge, area.Max - edge));
        return new ScrollExtent(view, bounds, ContentPivot.Share());
    }

    Vector3 OnlyWhereItMoves(Vector2 way) => new(CanMoveHorizontally ? way.X : 0f, CanMoveVertically ? way.Y : 0f, 0f);

    bool StaysPut => StaysIfFits && OnlyWhereItMoves(Extent.Hidden) == Vector3.Zero;

    /// <summary>Shows the beginning of the contents, without momentum.</summary>
    public void ResetPosition()
    {
        var start = ContentPivot.Share();
        // An endless list begins where its rows stand.
        var bounds = Wrapping is { IsEndless: true } wrapping ? wrapping.Extend(MeasureNodes(), endlessly: false) : Bounds;
        Show(bounds, start.X, 1f - start.Y);
        UpdateScrollBars();
    }

    /// <summary>Keeps the place that the bars show after the contents have changed.</summary>
    public void UpdatePosition()
    {
        if (HorizontalBar == null && VerticalBar == null) RestrictWithinBounds(instantly: true);
        else FollowBars();
        UpdateScrollBars();
    }

    /// <summary>Shows a part of the contents: 0 is the left or top end, 1 the right or bottom one.</summary>
    public void SetDragAmount(float x, float y, bool updatesBars)
    {
        Show(Bounds, x, y);
        if (updatesBars) UpdateScrollBars();
    }

    void Show(Rect bounds, float x, float y) =>
        JumpRelative(OnlyWhereItMoves(ExtentOf(bounds).WayToShow(new Vector2(x, 1f - y))));

    /// <summary>Brings the contents back into the view; false when they lay in it.</summary>
    public bool RestrictWithinBounds(bool instantly) => RestrictWithinBounds(instantly, CanMoveHorizontally, CanMoveVertically);

    public bool RestrictWithinBounds(bool instantly, bool horizontally, bool vertically)
    {
        var way = WayBack();
        if (!horizontally) way.X = 0f;
        if (!vertically) way.Y = 0f;
        if (way.Length() < 0.1f) return false;
        CurrentMomentum = default;
        if (instantly) MoveRelative(way);
        else SpringRelative(way, ReturnStrength);
        return true;
    }

    /// <summary>From beyond the end of the contents back to the end, in the panel's own space.</summary>
    /// <param name="after">Counts as if the contents had moved so far already.</param>
    Vector3 WayBack(Vector3 after = default) => OnlyWhereItMoves(Extent.WayBack(new Vector2(after.X, after.Y)));

    /// <summary>Scrolls by a way in the panel's own space.</summary>
    public void MoveRelative(Vector3 way)
    {
        if (way == Vector3.Zero) return;
        Transform.LocalPosition += way;
        Panel.ClipOffset -= new Vector2(way.X, way.Y);
    }

    /// <summary>Ends what moves the view at the moment, and scrolls by a way in the panel's own space.</summary>
    internal void JumpRelative(Vector3 way)
    {
        StopMoving();
        MoveRelative(way);
    }

    /// <summary>Scrolls by a way in the world.</summary>
    public void MoveAbsolute(Vector3 way) => MoveRelative(Transform.ToLocalVector(way));

    /// <summary>Scrolls smoothly by a way in the panel's own space.</summary>
    public SpringMover SpringRelative(Vector3 way, float strength = 8f) =>
        SpringMover.Begin(Node, Transform.LocalPosition + way, strength);

    /// <summary>Scrolls as the wheel does, by notches: a positive one shows what is above, or to the left.</summary>
    public void Scroll(float notches)
    {
        if (StaysPut || notches == 0f) return;
        if (Centering is { } pages)
        {
            pages.TurnPage(notches > 0f ? -1 : 1);
            return;
        }
        var step = notches * WheelStep;
        var way = CanMoveVertically ? new Vector3(0f, -step, 0f) : new Vector3(step, 0f, 0f);
        if (Spring is { Enabled: true } spring) way += spring.Target - Transform.LocalPosition;
        if (RestrictsWithinPanel) way += WayBack(after: way);
        SpringRelative(way, ReturnStrength);
    }

    /// <summary>Begins to follow the current touch, or lets go of it.</summary>
    public void Press(bool isPressed)
    {
        if (!isPressed) LetGo();
        else if (Pointer.Current is { } contact) Follow(contact);
    }

    SpringMover? Spring => m_spring != null ? m_spring : m_spring = GetComponent<SpringMover>();

    /// <summary>Ends a fling, and the way to where the wheel or a spring has sent it.</summary>
    public void StopMoving()
    {
        CurrentMomentum = default;
        if (Spring is { } spring) spring.Enabled = false;
    }

    /// <summary>Brings the bars in line with the view.</summary>
    public void UpdateScrollBars()
    {
        m_shownByBars = Panel.ClipOffset;
        Scrolled?.Invoke();
        if (HorizontalBar == null && VerticalBar == null) return;
        var extent = Extent;
        m_isSettingBars = true;
        ShowIn(HorizontalBar, extent.Shown.X, extent.Part.X);
        ShowIn(VerticalBar, 1f - extent.Shown.Y, extent.Part.Y);
        m_isSettingBars = false;
    }

    void ShowIn(ProgressBar? bar, float value, float size)
    {
        if (bar == null) return;
        bar.Scrolls = this;
        if (bar is ScrollBar scrollBar) scrollBar.Size = size;
        bar.Value = size < 1f ? value : 0f;
        if (ShowBars == ShowScrollBars.OnlyIfNeeded) bar.Alpha = size < 1f ? 1f : 0f;
    }

    /// <summary>A bar's value was changed by the player or by a screen.</summary>
    internal void FollowBars()
    {
        if (m_isSettingBars) return;
        SetDragAmount(HorizontalBar == null ? 0f : HorizontalBar.Value, VerticalBar == null ? 0f : VerticalBar.Value, updatesBars: false);
        m_shownByBars = Panel.ClipOffset;
        Scrolled?.Invoke();
    }

    void FadeBars()
    {
        var way = (IsDragging || m_isMoving ? 6f : -3f) * Clock.RealDelta;
        if (HorizontalBar is { } horizontal && horizontal != null) horizontal.Alpha += way;
        if (VerticalBar is { } vertical && vertical != null) vertical.Alpha += way;
    }

    protected override void OnEnabled() => s_live.Add(this);

    protected override void OnDisabled()
    {
        s_live.Remove(this);
        m_contact = null;
        m_isMoving |= IsDragging;
        IsDragging = false;
    }

    protected override void OnLateUpdate()
    {
        if (m_contact is not null || m_dragged != default) TakeMomentum();
        else if (m_isMoving || CurrentMomentum != default) RunOn();
        if (m_shownByBars != Panel.ClipOffset) UpdateScrollBars();
        if (ShowBars == ShowScrollBars.WhenDragging) FadeBars();
    }

    Rect MeasureNodes()
    {
        // A list may be filled before its window opens.
        var found = Node.ActiveInHierarchy && Matrix3x2.Invert(Transform.FlatWorld, out var toPanel)
            ? Panel.MeasureBelow(toPanel, null)
            : MeasureHidden(Transform, null);
        return found ?? default;
    }

    /// <summary>What there would be to see below a node, in the panel's own space.</summary>
    Rect? MeasureHidden(Transform at, Rect? found)
    {
        foreach (var child in at.Children)
        {
            if (!child.Node.ActiveSelf) continue;
            InterfaceElement? element = child.GetComponent<Panel>() is { IsClipping: true } clip ? clip : child.GetComponent<Widget>();
            if (element is not null)
            {
                var area = element.LocalArea.Transform(child.FlatTo(Transform));
                found = found is { } known ? known.Union(area) : area;
            }
            if (element is not Velda.Engine.Panel) found = MeasureHidden(child, found);
        }
        return found;
    }
}
