namespace Velda.Engine;

/// <summary>
/// A slider whose foreground is as long as the part of the whole that shows. Without a background, it lies on the widget of its node.
/// </summary>
public sealed class ScrollBar : Slider
{
    /// <summary>The foreground never gets too short to be seen.</summary>
    const float Shortest = 0.05f;

    float m_size = 1f;
    float m_grip;

    /// <summary>The part that shows, 0 to 1.</summary>
    [SceneField] public float Size { get => m_size; set => Set(ref m_size, Math.Clamp(value, 0f, 1f)); }

    private protected override (float Start, float Length) FilledPart
    {
        get
        {
            var length = Math.Max(m_size, Shortest);
            return (Value * (1f - length), length);
        }
    }

    public override void Refresh()
    {
        if (Background == null) Background = GetComponent<Widget>();
        FitForeground();
        base.Refresh();
    }

    /// <summary>Along the bar the foreground leaves the same edge free as across it.</summary>
    void FitForeground()
    {
        if (Background is not { } track || Foreground is not { } front || track == front) return;
        if (IsHorizontal) front.Width = track.Width - track.Height + front.Height;
        else front.Height = track.Height - track.Width + front.Width;
    }

    /// <summary>The foreground is dragged by the point that was pressed; a press beside it brings its middle there.</summary>
    private protected override void Grab(float share)
    {
        var (start, length) = FilledPart;
        m_grip = share >= start && share <= start + length ? share - start : length / 2f;
    }

    private protected override float ValueAt(float share)
    {
        var free = 1f - FilledPart.Length;
        return free > 0f ? (share - m_grip) / free : 0f;
    }
}
