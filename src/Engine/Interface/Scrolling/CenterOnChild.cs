using System.Numerics;

namespace Velda.Engine;

/// <summary>Told of the node that comes to the middle, or null when there is none.</summary>
public delegate void OnCenterCallback(SceneNode? node);

/// <summary>After each drag, brings the child that is nearest to the middle of the scroll view into the middle.</summary>
public class CenterOnChild : SceneComponent
{
    ScrollView? m_view;

    [SceneField] public float SpringStrength { get; set; } = 8f;

    /// <summary>A drag longer than this goes on to the next child, or back to the previous one; 0 switches that off.</summary>
    [SceneField] public float NextPageThreshold { get; set; }

    public SceneNode? CenteredNode { get; private set; }

    /// <summary>Called when the panel has arrived.</summary>
    public Action? Finished { get; set; }

    /// <summary>Called with each chosen child as its way to the middle begins.</summary>
    public OnCenterCallback? Centered { get; set; }

    /// <summary>Known before the list shows, so that it can begin at any child.</summary>
    ScrollView? View => m_view != null ? m_view : m_view = Node.GetComponentInParent<ScrollView>();

    public void Recenter()
    {
        if (View is not { } view) return;
        // A fling ends at the child that it would have reached.
        var way = view.Transform.ToLocalVector(view.CurrentMomentum) * (view.MomentumAmount * 0.1f);
        view.CurrentMomentum = default;
        if (FindNearest(view, view.Panel.LocalArea.Center - new Vector2(way.X, way.Y)) is not { } nearest) return;
        CenterOn(nearest.Node == CenteredNode ? TurnPage(nearest, view) : nearest);
    }

    public void CenterOn(Transform? target) => CenterOn(target, isSmooth: true);

    /// <param name="isSmooth">Otherwise it is there at once.</param>
    public void CenterOn(Transform? target, bool isSmooth)
    {
        if (View is not { } view) return;
        CenteredNode = target == null ? null : target.Node;
        var arrives = target != null && !isSmooth;
        if (target != null)
        {
            var way = view.Panel.LocalArea.Center - PlaceOf(target, view);
            var allowed = new Vector3(view.CanMoveHorizontally ? way.X : 0f, view.CanMoveVertically ? way.Y : 0f, 0f);
            if (isSmooth) view.SpringRelative(allowed, SpringStrength).Finished = Finished;
            else view.JumpRelative(allowed);
        }
        Centered?.Invoke(CenteredNode);
        if (arrives) Finished?.Invoke();
    }

    static Vector2 PlaceOf(Transform child, ScrollView view) => child.FlatTo(view.Transform).Translation;

    Transform? FindNearest(ScrollView view, Vector2 aim)
    {
        Transform? nearest = null;
        var least = float.MaxValue;
        foreach (var child in Transform.Children)
        {
            if (!child.Node.ActiveSelf) continue;
            var distance = Vector2.DistanceSquared(PlaceOf(child, view), aim);
            if (distance >= least) continue;
            (nearest, least) = (child, distance);
        }
        return nearest;
    }

    /// <summary>After a long drag that didn't reach the next child.</summary>
    Transform TurnPage(Transform nearest, ScrollView view)
    {
        if (NextPageThreshold <= 0f || Pointer.Current is not { } contact) return nearest;
        var way = view.Movement switch
        {
            ScrollMovement.Horizontal => contact.TotalDelta.X,
            ScrollMovement.Vertical => -contact.TotalDelta.Y,
            _ => contact.TotalDelta.Length(),
        };
        return MathF.Abs(way) <= NextPageThreshold ? nearest : FindNext(nearest, way > 0f ? -1 : 1, view);
    }

    /// <summary>Brings the next child into the middle, or the previous one: the wheel turns pages.</summary>
    internal void TurnPage(int step)
    {
        if (View is { } view && FindNearest(view, view.Panel.LocalArea.Center) is { } nearest) CenterOn(FindNext(nearest, step, view));
    }

    /// <summary>Children may stand in any order in the tree: what counts is where they are.</summary>
    Transform FindNext(Transform child, int step, ScrollView view)
    {
        var children = Transform.Children.Where(static child => child.Node.ActiveInHierarchy).ToList();
        if (view.Movement == ScrollMovement.Vertical) children.Sort(static (a, b) => b.LocalPosition.Y.CompareTo(a.LocalPosition.Y));
        else children.Sort(static (a, b) => a.LocalPosition.X.CompareTo(b.LocalPosition.X));
        var index = Turn(children.IndexOf(child) + step, children.Count);
        return index >= 0 && index < children.Count ? children[index] : child;
    }

    /// <summary>Where a turn leads that may go past an end; by default there is nothing.</summary>
    protected virtual int Turn(int index, int count) => index;

    protected override void OnEnabled()
    {
        m_view = Node.GetComponentInParent<ScrollView>();
        if (m_view is null) return;
        m_view.Centering = this;
        Recenter();
    }

    protected override void OnDisabled()
    {
        if (m_view is { } view && ReferenceEquals(view.Centering, this)) view.Centering = null;
    }
}
