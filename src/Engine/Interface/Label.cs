using System.Numerics;

namespace Velda.Engine;

/// <summary>Shows text. Player-typed texts switch <see cref="UsesMarkup"/> off.</summary>
public class Label : DrawnWidget
{
    string m_text = "";
    int m_fontSize = 24;
    LabelEffect m_effect;
    Color m_effectColor = Color.Black;
    Vector2 m_effectDistance = Vector2.One;
    Vector2 m_spacing;
    bool m_hasGradient;
    Color m_gradientTop = Color.White;
    Color m_gradientBottom = new(0.7f, 0.7f, 0.7f);
    LabelOverflow m_overflow;
    LabelAlignment m_alignment;
    int m_maxLines;
    bool m_usesMarkup = true;

    [SceneField] public string Text { get => m_text; set => Set(ref m_text, value ?? ""); }
    [SceneField] public int FontSize { get => m_fontSize; set => Set(ref m_fontSize, Math.Max(value, 1)); }
    [SceneField] public LabelEffect Effect { get => m_effect; set => Set(ref m_effect, value); }
    [SceneField] public Color EffectColor { get => m_effectColor; set => Set(ref m_effectColor, value); }
    [SceneField] public Vector2 EffectDistance { get => m_effectDistance; set => Set(ref m_effectDistance, value); }

    /// <summary>Extra room between characters (x) and lines (y).</summary>
    [SceneField] public Vector2 Spacing { get => m_spacing; set => Set(ref m_spacing, value); }
    [SceneField] public bool HasGradient { get => m_hasGradient; set => Set(ref m_hasGradient, value); }
    [SceneField] public Color GradientTop { get => m_gradientTop; set => Set(ref m_gradientTop, value); }
    [SceneField] public Color GradientBottom { get => m_gradientBottom; set => Set(ref m_gradientBottom, value); }
    [SceneField] public LabelOverflow Overflow { get => m_overflow; set => Set(ref m_overflow, value); }
    [SceneField] public LabelAlignment Alignment { get => m_alignment; set => Set(ref m_alignment, value); }

    /// <summary>0 means as many as fit.</summary>
    [SceneField] public int MaxLines { get => m_maxLines; set => Set(ref m_maxLines, value); }

    /// <summary>Whether "[RRGGBB]" and the like are read as colours and sizes.</summary>
    [SceneField] public bool UsesMarkup { get => m_usesMarkup; set => Set(ref m_usesMarkup, value); }

    /// <summary>The size that the text takes up.</summary>
    public Vector2 PrintedSize => Vector2.Zero;

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        OnChanged();
    }

    private protected override void Fill(DrawItem item, in Matrix3x2 toWorld, Color tint) => item.SetQuads(0);
}

public enum LabelEffect
{
    None,
    Shadow,
    Outline,
    /// <summary>A rounder outline, drawn in eight directions.</summary>
    Outline8,
}

public enum LabelOverflow
{
    /// <summary>Takes a smaller font until the text fits into the widget.</summary>
    ShrinkContent,
    /// <summary>Leaves out what doesn't fit.</summary>
    ClampContent,
    /// <summary>The widget takes the text's size; lines end only where the text says so.</summary>
    ResizeFreely,
    /// <summary>The widget keeps its width and takes the text's height.</summary>
    ResizeHeight,
}

public enum LabelAlignment
{
    /// <summary>As the pivot says.</summary>
    Automatic,
    Left,
    Center,
    Right,
}
