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
    public Font Font { get; set => Set(ref field, value); } = Font.Bold;
    public float Size { get; set => Set(ref field, value); } = 20;
    public Color Color { get; set => Set(ref field, value); } = Color.White;

    /// <summary>Added between letters and between lines; may be negative.</summary>
    public Vector2 Spacing { get; set => Set(ref field, value); }

    public TextAlign Align { get; set => Set(ref field, value); } = TextAlign.Center;

    /// <summary>Where the lines stand when the area is higher than they are: 0 at its top, 1 at its bottom.</summary>
    public float VerticalAlign { get; set => Set(ref field, value); } = 0.5f;

    public TextEffect Effect { get; set => Set(ref field, value); }
    public Color EffectColor { get; set => Set(ref field, value); } = Color.Black;

    /// <summary>Where the shadow falls, to the right and down; an outline is as wide as the larger of the two.</summary>
    public Vector2 EffectDistance { get; set => Set(ref field, value); } = Vector2.One;

    /// <summary>Tints the letters from top to bottom.</summary>
    public (Color Top, Color Bottom)? Gradient { get; set => Set(ref field, value); }

    /// <summary>Whether codes such as [FF0000] and &lt;b&gt; work; off for what players typed.</summary>
    public bool HasMarkup { get; set => Set(ref field, value); } = true;

    /// <summary>0 means any number.</summary>
    public int MaxLines { get; set => Set(ref field, value); }

    /// <summary>Makes the letters smaller until the text fits into its area.</summary>
    public bool Shrinks { get; set => Set(ref field, value); }

    /// <summary>Grows with every change.</summary>
    internal int Version { get; private set; }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Version++;
    }
}
