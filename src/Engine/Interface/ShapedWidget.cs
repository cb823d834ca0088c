using System.Numerics;

namespace Velda.Engine;

public enum PictureStyle
{
    /// <summary>Keeps its borders and stretches the rest; without borders all of it.</summary>
    Sliced,
    Stretched,
    /// <summary>Repeats the picture at its own size.</summary>
    Tiled,
    /// <summary>Shows only a part, see <see cref="ShapedWidget.FillAmount"/>. Borders keep their size here too.</summary>
    Filled,
}

public enum FillDirection
{
    /// <summary>From the left.</summary>
    Horizontal,
    /// <summary>From the bottom.</summary>
    Vertical,
    /// <summary>Round the middle with the clock, from the top.</summary>
    Radial,
}

[Flags]
public enum Flip
{
    None = 0,
    Horizontally = 1,
    Vertically = 2,
    Both = Horizontally | Vertically,
}

/// <summary>
/// A widget with a picture that can be stretched by its borders, tiled, partly filled, flipped and tinted from top to bottom.
/// </summary>
public abstract class ShapedWidget : DrawnWidget
{
    PictureStyle m_style;
    FillDirection m_fillDirection;
    float m_fillAmount = 1f;
    bool m_fillsInverted;
    Flip m_flip;
    bool m_hasGradient;
    Color m_gradientTop = Color.White;
    Color m_gradientBottom = Color.White;
    float m_softSides;
    Rect m_part = new(0, 0, 1, 1);

    [SceneField] public PictureStyle Style { get => m_style; set => Set(ref m_style, value); }
    [SceneField] public FillDirection FillDirection { get => m_fillDirection; set => Set(ref m_fillDirection, value); }

    /// <summary>0 to 1; counts with the style <see cref="PictureStyle.Filled"/>. The share of nothing, which is no number, is 0.</summary>
    [SceneField] public float FillAmount { get => m_fillAmount; set => Set(ref m_fillAmount, value > 0f ? MathF.Min(value, 1f) : 0f); }

    /// <summary>Fills from the opposite side, or against the clock.</summary>
    [SceneField] public bool FillsInverted { get => m_fillsInverted; set => Set(ref m_fillsInverted, value); }
    [SceneField] public Flip Flip { get => m_flip; set => Set(ref m_flip, value); }
    [SceneField] public bool HasGradient { get => m_hasGradient; set => Set(ref m_hasGradient, value); }
    [SceneField] public Color GradientTop { get => m_gradientTop; set => Set(ref m_gradientTop, value); }
    [SceneField] public Color GradientBottom { get => m_gradientBottom; set => Set(ref m_gradientBottom, value); }

    /// <summary>The share of its width over which a plain picture fades out to the left and to the right.</summary>
    [SceneField] public float SoftSides { get => m_softSides; set => Set(ref m_softSides, Math.Clamp(value, 0f, 0.5f)); }

    /// <summary>The part of the widget that the picture fills, as shares from its bottom left; for bars.</summary>
    internal Rect Part { get => m_part; set => Set(ref m_part, value); }

    /// <summary>Below this size the picture's borders would be squeezed.</summary>
    internal virtual Vector2 SmallestSize => Vector2.Zero;

    private protected PictureShape Shape(Rect uv, Vector2 pictureSize, Border border) => new()
    {
        Area = AreaOf(m_part),
        Uv = uv,
        PictureSize = pictureSize,
        Border = border,
        Style = m_style,
        FillDirection = m_fillDirection,
        FillAmount = m_fillAmount,
        FillsInverted = m_fillsInverted,
        Flip = m_flip,
        Top = m_hasGradient ? m_gradientTop : Color.White,
        Bottom = m_hasGradient ? m_gradientBottom : Color.White,
        SoftSides = m_softSides,
    };

    Rect AreaOf(Rect part)
    {
        var area = LocalArea;
        return new Rect(area.X + part.X * area.Width, area.Y + part.Y * area.Height, part.Width * area.Width, part.Height * area.Height);
    }
}
