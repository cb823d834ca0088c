using System.Numerics;

namespace Velda.Engine;

public enum TextAlign
{
    Left,
    Center,
    Right,
}

public enum TextEffect
{
    None,
    Shadow,
    /// <summary>Round on all sides.</summary>
    Outline,
}

/// <summary>How a text is set and coloured. Lengths are in the units of the space that the text stands in.</summary>
public sealed class TextStyle
{
    public Font Font { get; set; } = Font.Bold;
    public float Size { get; set; } = 20;
    public Color Color { get; set; } = Color.White;

    /// <summary>Added between letters and between lines; may be negative.</summary>
    public Vector2 Spacing { get; set; }

    public TextAlign Align { get; set; } = TextAlign.Center;

    /// <summary>Where the lines stand when the area is higher than they are: 0 at its top, 1 at its bottom.</summary>
    public float VerticalAlign { get; set; } = 0.5f;

    public TextEffect Effect { get; set; }
    public Color EffectColor { get; set; } = Color.Black;

    /// <summary>Where the shadow falls, to the right and down; an outline is as wide as the larger of the two.</summary>
    public Vector2 EffectDistance { get; set; } = Vector2.One;

    /// <summary>Tints the letters from top to bottom.</summary>
    public (Color Top, Color Bottom)? Gradient { get; set; }

    /// <summary>Whether codes such as [FF0000] and &lt;b&gt; work; off for what players typed.</summary>
    public bool HasMarkup { get; set; } = true;

    /// <summary>0 means any number.</summary>
    public int MaxLines { get; set; }

    /// <summary>Makes the letters smaller until the text fits into its area.</summary>
    public bool Shrinks { get; set; }
}
