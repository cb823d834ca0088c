using System.Numerics;

namespace Velda.Engine;

/// <summary>A rectangle of the interface. By itself it shows nothing: it gives size, colour and order to what does.</summary>
public class Widget : InterfaceElement
{
    int m_width = 100;
    int m_height = 100;
    int m_depth;
    Color m_color = Color.White;
    // Scene files and copies set the pivot without moving the widget.
    [SceneField] Pivot m_pivot = Pivot.Center;

    [SceneField]
    public int Width { get => m_width; set => SetSize(value, m_height); }

    [SceneField]
    public int Height { get => m_height; set => SetSize(m_width, value); }

    public Vector2 Size => new(m_width, m_height);

    /// <summary>Changing it keeps the widget's place on the screen and moves its node instead.</summary>
    public Pivot Pivot
    {
        get => m_pivot;
        set
        {
            if (m_pivot == value) return;
            var shift = (value.Share() - m_pivot.Share()) * Size;
            m_pivot = value;
            var moved = Vector3.Transform(new Vector3(shift, 0) * Transform.LocalScale, Transform.LocalRotation);
            Transform.LocalPosition += moved;
            OnChanged();
        }
    }

    /// <summary>Its alpha is the widget's.</summary>
    [SceneField]
    public Color Color
    {
        get => m_color;
        set
        {
            if (m_color == value) return;
            var fades = m_color.A != value.A;
            m_color = value;
            if (fades) MarkTreeStale();
            else MarkStale();
        }
    }

    [SceneField]
    public override float Alpha { get => m_color.A; set => Color = m_color with { A = value }; }

    /// <summary>The order within the panel; larger ones lie in front, for drawing and for touches.</summary>
    [SceneField]
    public int Depth
    {
        get => m_depth;
        set
        {
            if (m_depth == value) return;
            m_depth = value;
            MarkStale();
        }
    }

    public override Rect LocalArea => m_pivot.Place(Size);

    internal DrawOrder Order
    {
        get
        {
            var order = Panel is { } panel ? panel.Order : default;
            return order with { Depth = m_depth };
        }
    }

    public void SetSize(int width, int height)
    {
        (width, height) = (Math.Max(width, 0), Math.Max(height, 0));
        if ((m_width, m_height) == (width, height)) return;
        (m_width, m_height) = (width, height);
        OnChanged();
        TellResized();
    }

    /// <summary>Takes the size of the picture that it shows, when it shows one.</summary>
    public virtual void SnapToPicture() { }

    /// <summary>The shape has changed: whatever was computed from it no longer holds.</summary>
    private protected virtual void OnChanged() => MarkStale();

    internal override void Refresh() { }
}
