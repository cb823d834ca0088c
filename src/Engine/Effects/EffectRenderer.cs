namespace Velda.Engine;

/// <summary>Base of what draws beside the widgets: particles, skeletons, models. It joins their order by sorting layer and order.</summary>
public abstract class EffectRenderer : SceneComponent, ILayerListener
{
    string m_sortingLayer = "Default";
    int m_sortingOrder;
    DrawItem? m_item;

    [SceneField] public string SortingLayer { get => m_sortingLayer; set => Sort(value, m_sortingOrder); }

    /// <summary>Compared with the sorting orders of panels.</summary>
    [SceneField] public int SortingOrder { get => m_sortingOrder; set => Sort(m_sortingLayer, value); }

    [SceneField] public Material? Material { get; set; }

    private protected DrawItem Item => m_item ??= new DrawItem { Owner = Transform, Layer = Node.Layer, Order = OrderOf(m_sortingLayer, m_sortingOrder) };

    static DrawOrder OrderOf(string layer, int order) => new(DrawLayers.OrderOf(layer), order);

    void Sort(string layer, int order)
    {
        (m_sortingLayer, m_sortingOrder) = (layer, order);
        if (m_item != null) m_item.Order = OrderOf(layer, order);
    }

    void ILayerListener.OnLayerChanged()
    {
        if (m_item != null) m_item.Layer = Node.Layer;
    }

    protected override void OnEnabled() => DrawList.Scene.Add(Item);

    protected override void OnDisabled() => DrawList.Scene.Remove(Item);
}
