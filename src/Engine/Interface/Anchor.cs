using System.Numerics;

namespace Velda.Engine;

/// <summary>Keeps its node at a side of the screen, or of another widget or panel, also when that changes.</summary>
public sealed class Anchor : SceneComponent, ITransformListener
{
    InterfaceElement? m_watched;
    bool m_isStale;

    [SceneField] public Pivot Side { get; set; } = Pivot.Center;

    /// <summary>None means the screen.</summary>
    [SceneField] public InterfaceElement? Container { get; set; }

    /// <summary>Added to the place, as shares of the container's size.</summary>
    [SceneField] public Vector2 RelativeOffset { get; set; }

    /// <summary>Added to the place, in units of the interface.</summary>
    [SceneField] public Vector2 Offset { get; set; }

    /// <summary>Places the node once, when it is first enabled, and then leaves it alone.</summary>
    [SceneField] public bool RunsOnce { get; set; }

    /// <summary>Places the node now.</summary>
    public void Place()
    {
        m_isStale = false;
        var space = Container != null ? Container.Transform : Node.GetComponentInParent<ScreenRoot>()?.Transform ?? Transform.Root;
        var area = Container != null ? Container.LocalArea : ScreenRoot.AreaFor(this);
        var place = area.Min + area.Size * (Side.Share() + RelativeOffset) + Offset;
        var world = space.ToWorld(new Vector3(place, 0f));
        Transform.Position = world with { Z = Transform.Position.Z };
    }

    protected override void OnEnabled()
    {
        Place();
        if (RunsOnce)
        {
            Enabled = false;
            return;
        }
        Screen.Resized += MarkStale;
        if (Container == null) return;
        m_watched = Container;
        m_watched.Transform.Listen(this);
        m_watched.Resized += MarkStale;
    }

    protected override void OnDisabled()
    {
        Screen.Resized -= MarkStale;
        if (m_watched is null) return;
        m_watched.Transform.Unlisten(this);
        m_watched.Resized -= MarkStale;
        m_watched = null;
    }

    protected override void OnLateUpdate()
    {
        if (m_isStale) Place();
    }

    void MarkStale() => m_isStale = true;

    void ITransformListener.OnMoved() => MarkStale();

    void ITransformListener.OnParentChanged() => MarkStale();
}
