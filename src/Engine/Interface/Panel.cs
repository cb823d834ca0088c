using System.Numerics;

namespace Velda.Engine;

public enum PanelClipping
{
    None,
    /// <summary>Shows only what lies within the clip area.</summary>
    Area,
}

/// <summary>Orders, fades and clips the widgets below it as one.</summary>
public class Panel : InterfaceElement
{
    /// <summary>A panel that is fainter has been faded out: its buttons are gone too.</summary>
    const float FaintestTouchable = 0.001f;

    readonly Clip m_clip = new();
    float m_alpha = 1f;
    int m_depth;
    int m_sortingOrder;
    string m_sortingLayer = "";
    PanelClipping m_clipping;
    Rect m_baseClip = new(-100, -100, 200, 200);
    Vector2 m_clipOffset;
    Vector2 m_softness;
    Texture? m_clipPicture;

    /// <summary>The clip area was moved or resized.</summary>
    public event Action<Panel>? ClipMoved;

    [SceneField]
    public override float Alpha
    {
        get => m_alpha;
        set
        {
            if (m_alpha == value) return;
            m_alpha = value;
            MarkTreeStale();
        }
    }

    /// <summary>The order among panels of the same sorting order.</summary>
    [SceneField] public int Depth { get => m_depth; set => SetOrder(ref m_depth, value); }

    /// <summary>Stands above the depth; characters and effects beside the panels join in by it.</summary>
    [SceneField] public int SortingOrder { get => m_sortingOrder; set => SetOrder(ref m_sortingOrder, value); }

    [SceneField] public string SortingLayer { get => m_sortingLayer; set => SetOrder(ref m_sortingLayer, value); }

    [SceneField] public PanelClipping Clipping { get => m_clipping; set => SetClip(ref m_clipping, value); }

    /// <summary>The clip area in the panel's own space, before the offset.</summary>
    [SceneField("clip")] public Rect BaseClip { get => m_baseClip; set => SetClip(ref m_baseClip, value); }

    [SceneField] public Vector2 ClipOffset { get => m_clipOffset; set => SetClip(ref m_clipOffset, value); }

    /// <summary>The width of the edge over which the contents fade, within the clip area.</summary>
    [SceneField] public Vector2 Softness { get => m_softness; set => SetClip(ref m_softness, value); }

    /// <summary>A picture, stretched over the clip area, whose alpha decides what shows.</summary>
    [SceneField] public Texture? ClipPicture { get => m_clipPicture; set => SetClip(ref m_clipPicture, value); }

    /// <summary>The clip area with its offset.</summary>
    public Rect FinalClip => Moved(m_baseClip);

    public bool IsClipping => m_clipping != PanelClipping.None;

    /// <summary>The size of the clip area; without clipping, that of the whole screen.</summary>
    public Vector2 ViewSize => LocalArea.Size;

    public override Rect LocalArea => IsClipping ? FinalClip : Moved(ScreenRoot.AreaFor(this));

    /// <summary>What cuts off this panel's widgets: the own clip or the next one above.</summary>
    internal Clip? Clip => IsClipping ? m_clip : PanelAbove?.Clip;

    internal DrawOrder Order => new(DrawLayers.OrderOf(m_sortingLayer), m_sortingOrder, m_depth);

    /// <summary>Whether the panel shows anything, and doesn't cut off what is at a point of the world.</summary>
    public bool Shows(Vector2 world) => IsRunning && FinalAlpha > FaintestTouchable && IsInClip(world);

    bool IsInClip(Vector2 world)
    {
        if (!IsClipping) return PanelAbove is not { } above || above.IsInClip(world);
        UpdateClip();
        return m_clip.Contains(world);
    }

    protected override void OnEnabled() => MarkTreeStale();

    protected override void OnDisabled() => MarkTreeStale();

    internal override void Refresh() => UpdateClip();

    void UpdateClip()
    {
        var toWorld = Transform.FlatWorld;
        if (!IsClipping) return;
        m_clip.Outer = PanelAbove?.Clip;
        m_clip.Picture = m_clipPicture;
        m_clip.Set(toWorld, FinalClip, m_softness);
    }

    Rect Moved(Rect area) => area with { X = area.X + m_clipOffset.X, Y = area.Y + m_clipOffset.Y };

    void SetOrder<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkTreeStale();
    }

    void SetClip<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        var wasClipping = IsClipping;
        field = value;
        if (wasClipping != IsClipping) MarkTreeStale();
        else MarkStale();
        ClipMoved?.Invoke(this);
        TellResized();
    }
}
