using System.Numerics;

namespace Velda.Engine;

/// <summary>The widgets behind a control of <see cref="Gui"/>; each frame they serve the control at the same place of the order.</summary>
sealed class GuiControl : SceneComponent, IClickHandler
{
    PictureWidget m_fill = null!;
    Label m_label = null!;
    BoxArea m_area = null!;
    TextInput? m_input;
    string? m_clicked;

    public static GuiControl Create(Transform parent, bool isField)
    {
        var node = new SceneNode("control", parent) { Layer = parent.Node.Layer };
        var control = node.AddComponent<GuiControl>();
        control.m_fill = node.AddComponent<PictureWidget>();
        control.m_fill.Texture = Texture.White;
        control.m_label = new SceneNode("text", node.Transform) { Layer = node.Layer }.AddComponent<Label>();
        control.m_label.UsesMarkup = false;
        if (isField) control.m_input = node.AddComponent<TextInput>();
        control.m_area = node.AddComponent<BoxArea>();
        return control;
    }

    /// <param name="area">In pixels from the top left.</param>
    public void Show(Rect area, string text, GuiStyle style, int depth, bool isTouchable)
    {
        Node.SetActive(true);
        Transform.LocalPosition = new Vector3(area.Center.X - Screen.Width / 2f, Screen.Height / 2f - area.Center.Y, 0);
        // A line between neighbours. Text would fade with a background that is clear.
        m_fill.SetSize((int)area.Width, (int)area.Height - 1);
        m_fill.Enabled = style.Fill.A > 0;
        m_fill.Color = m_fill.Enabled ? style.Fill : Color.White;
        m_fill.Depth = depth;
        PlaceLabel((int)(area.Width - 2 * style.Padding.X), (int)(area.Height - 2 * style.Padding.Y), style.Anchor);
        m_label.FontSize = style.FontSize;
        m_label.Depth = depth + 1;
        m_area.Enabled = isTouchable;
        if (m_input is not null) return;
        m_label.Color = style.TextColor;
        m_label.Text = text;
    }

    /// <summary>Whether the control was clicked while it showed this text.</summary>
    public bool TakeClick(string text)
    {
        var isClicked = m_clicked == text;
        m_clicked = null;
        return isClicked;
    }

    /// <summary>What the player has typed; while nobody types, the given text.</summary>
    public string Edit(string text)
    {
        if (!m_input!.IsSelected) m_input.Value = text;
        return m_input.Value;
    }

    public void Leave() => m_input!.IsSelected = false;

    void PlaceLabel(int width, int height, Pivot anchor)
    {
        if (m_label.Width == width && m_label.Height == height && m_label.Pivot == anchor) return;
        m_label.Pivot = Pivot.Center;
        m_label.Transform.LocalPosition = Vector3.Zero;
        m_label.SetSize(width, height);
        m_label.Pivot = anchor;
    }

    void IClickHandler.OnClick() => m_clicked = m_label.Text;
}
