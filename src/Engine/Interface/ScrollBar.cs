namespace Velda.Engine;

/// <summary>A slider whose foreground is as long as the part of the whole that shows.</summary>
public sealed class ScrollBar : Slider
{
    float m_size = 1f;

    /// <summary>The part that shows, 0 to 1.</summary>
    [SceneField] public float Size { get => m_size; set => Set(ref m_size, Math.Clamp(value, 0f, 1f)); }
}
