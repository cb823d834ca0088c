using System.Numerics;

namespace Velda.Engine;

/// <summary>How a control of <see cref="Gui"/> looks.</summary>
public sealed record GuiStyle(string Name)
{
    static readonly TextLayout s_layout = new();

    public static GuiStyle Label { get; } = new("label") { Anchor = Pivot.Left };
    public static GuiStyle Button { get; } = new("button") { Fill = new(0.2f, 0.3f, 0.45f) };
    public static GuiStyle Box { get; } = new("box") { Fill = new(0.08f, 0.1f, 0.14f), Anchor = Pivot.Top };
    public static GuiStyle TextField { get; } = new("textfield") { Fill = new(0.16f, 0.18f, 0.22f), Anchor = Pivot.Left };
    public static GuiStyle TextArea { get; } = TextField with { Name = "textarea", Anchor = Pivot.TopLeft };
    public static GuiStyle HorizontalScrollbar { get; } = new("horizontalscrollbar") { Fill = new(0.3f, 0.32f, 0.36f) };
    public static GuiStyle VerticalScrollbar { get; } = HorizontalScrollbar with { Name = "verticalscrollbar" };

    static readonly GuiStyle[] s_all = [Label, Button, Box, TextField, TextArea, HorizontalScrollbar, VerticalScrollbar];

    public float FontSize { get; init; } = 20;
    public Color TextColor { get; init; } = Color.White;

    /// <summary>Behind the text; clear for none.</summary>
    public Color Fill { get; init; }

    /// <summary>Where in the control the text stands.</summary>
    public Pivot Anchor { get; init; } = Pivot.Center;

    /// <summary>Between the text and the control's edge.</summary>
    public Vector2 Padding { get; init; } = new(10, 6);

    /// <summary>Finds a style by its name in any case.</summary>
    public static GuiStyle? Find(string name) => Array.Find(s_all, style => style.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>The size that a control needs to show the text.</summary>
    public Vector2 Measure(string text)
    {
        s_layout.Build(text, new TextStyle { Size = FontSize, HasMarkup = false }, default);
        return s_layout.PrintedSize + 2 * Padding;
    }
}
