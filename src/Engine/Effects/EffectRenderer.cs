namespace Velda.Engine;

/// <summary>
/// Base of what draws beside the widgets: particles, sprites, skeletons, models. It joins their order by sorting layer and order,
/// and fades with the panels and widgets above it.
/// </summary>
public abstract class EffectRenderer : SceneComponent, ILayerListener, ITransformListener
{
    static readonly List<EffectRenderer> s_running = [];

    readonly List<DrawItem> m_items = [];
    string m_sortingLayer = "Default";
    int m_sortingOrder;
    bool m_isVisible = true;
    InterfaceElement? m_fader;
    EffectTint? m_tint;

    // By then everything has moved, also what follows something else.
    static EffectRenderer() => Loop.On(FramePhase.Layout, DrawAll);

    [SceneField] public string SortingLayer { get => m_sortingLayer; set => Sort(value, m_sortingOrder); }

    /// <summary>Compared with the sorting orders of panels.</summary>
    [SceneField] public int SortingOrder { get => m_sortingOrder; set => Sort(m_sortingLayer, value); }

    [SceneField] public Material? Material { get; set; }

    /// <summary>What is hidden goes on all the same: particles fly, motions play.</summary>
    [SceneField]
    public bool IsVisible
    {
        get => m_isVisible;
        set
        {
            m_isVisible = value;
            foreach (var item in m_items) item.IsVisible = value;
        }
    }

    protected DrawItem Item => ItemAt(0);

    protected int ItemCount => m_items.Count;

    /// <summary>What the nodes above do to the colours: the nearest tint, and the alpha of the interface.</summary>
    protected Color Shade => (m_tint is null ? Color.White : m_tint.Color).Fade(m_fader is null ? 1f : m_fader.FinalAlpha);

    /// <summary>For those that draw from several textures: higher numbers lie in front.</summary>
    protected DrawItem ItemAt(int index)
    {
        while (m_items.Count <= index)
        {
            m_items.Add(new DrawItem { Owner = Transform, Layer = Node.Layer, Order = Order, IsVisible = m_isVisible });
            if (IsRunning) DrawList.Scene.Add(m_items[^1]);
        }
        return m_items[index];
    }

    /// <summary>Writes the vertices, once a frame while it is visible.</summary>
    protected virtual void Draw() { }

    DrawOrder Order => new(DrawLayers.OrderOf(m_sortingLayer), m_sortingOrder);

    void Sort(string layer, int order)
    {
        if (layer == m_sortingLayer && order == m_sortingOrder) return;
        (m_sortingLayer, m_sortingOrder) = (layer, order);
        foreach (var item in m_items) item.Order = Order;
    }

    void ILayerListener.OnLayerChanged()
    {
        foreach (var item in m_items) item.Layer = Node.Layer;
    }

    void ITransformListener.OnMoved() { }

    void ITransformListener.OnParentChanged() => LookAbove();

    void LookAbove() => (m_fader, m_tint) = (Node.GetComponentInParent<InterfaceElement>(), Node.GetComponentInParent<EffectTint>());

    internal override void EnterActive()
    {
        if (!HasWoken) Transform.Listen(this);
        base.EnterActive();
    }

    internal override void Release()
    {
        base.Release();
        Transform.Unlisten(this);
    }

    protected override void OnEnabled()
    {
        LookAbove();
        s_running.Add(this);
        foreach (var item in m_items) DrawList.Scene.Add(item);
    }

    protected override void OnDisabled()
    {
        s_running.Remove(this);
        foreach (var item in m_items) DrawList.Scene.Remove(item);
    }

    static void DrawAll()
    {
        for (var i = 0; i < s_running.Count; i++)
            if (s_running[i].m_isVisible) Guard.Call(s_running[i], static renderer => renderer.Draw());
    }
}

/// <summary>Colours the renderers on and below its node, down to the next tint: one template serves for fire and for water.</summary>
public sealed class EffectTint : SceneComponent
{
    [SceneField] public Color Color { get; set; } = Color.White;
}
