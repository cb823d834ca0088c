using System.Numerics;

namespace Velda.Engine;

/// <summary>A widget that shows something. Its vertices are made again only after it changed or moved.</summary>
public abstract class DrawnWidget : Widget
{
    /// <summary>Fainter than this, nothing reaches the screen.</summary>
    const float FaintestAlpha = 0.5f / 255f;

    DrawItem? m_item;
    Material? m_material;

    /// <summary>How it is drawn; none means plainly.</summary>
    [SceneField]
    public Material? Material
    {
        get => m_material;
        set
        {
            m_material = value;
            MarkStale();
        }
    }

    /// <summary>Puts the widget's vertices into the item, in the world.</summary>
    /// <param name="tint">The widget's colour with its final alpha.</param>
    private protected abstract void Fill(DrawItem item, in Matrix3x2 toWorld, Color tint);

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        OnChanged();
    }

    protected override void OnDisabled()
    {
        if (m_item is not null) DrawList.Scene.Remove(m_item);
    }

    internal override void Refresh()
    {
        var item = m_item ??= new DrawItem { Owner = Transform };
        DrawList.Scene.Add(item);
        // Asking for it also tells the transform that the last move has been seen.
        var toWorld = Transform.FlatWorld;
        var alpha = FinalAlpha;
        var panel = Panel;
        item.IsVisible = alpha > FaintestAlpha && (panel is null || panel.IsRunning);
        if (!item.IsVisible) return;
        item.Order = Order;
        item.Layer = Node.Layer;
        item.Clip = panel?.Clip;
        item.Material = m_material;
        Fill(item, toWorld, Color with { A = alpha });
    }
}
