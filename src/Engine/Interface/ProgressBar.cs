using System.Numerics;

namespace Velda.Engine;

public enum BarDirection
{
    LeftToRight = 0,
    RightToLeft = 1,
    BottomToTop = 2,
    TopToBottom = 3,
}

/// <summary>Shows a value from 0 to 1 by the part of its foreground that is filled.</summary>
public class ProgressBar : SceneComponent
{
    float m_value = 1f;
    float m_alpha = 1f;
    BarDirection m_direction;

    [SceneField] public Widget? Background { get; set; }
    [SceneField] public Widget? Foreground { get; set; }

    /// <summary>A node that stands at the value, such as a knob.</summary>
    [SceneField] public Transform? Thumb { get; set; }

    /// <summary>The number of values from 0 to 1; 0 means any.</summary>
    [SceneField] public int StepCount { get; set; }

    [SceneField] public BarDirection Direction { get => m_direction; set => Set(ref m_direction, value); }

    [SceneField]
    public float Value
    {
        get => StepCount > 1 ? MathF.Round(m_value * (StepCount - 1)) / (StepCount - 1) : m_value;
        set => SetValue(value, notifies: true);
    }

    /// <summary>That of both widgets; at 0 the bar cannot be touched either.</summary>
    public float Alpha
    {
        get => m_alpha;
        set
        {
            if (value > 0f != m_alpha > 0f) SetTouchable(value > 0f);
            Set(ref m_alpha, Math.Clamp(value, 0f, 1f));
        }
    }

    public Action<float>? Changed { get; set; }

    /// <summary>The view that the bar belongs to.</summary>
    internal ScrollView? Scrolls { get; set; }

    private protected bool IsHorizontal => m_direction is BarDirection.LeftToRight or BarDirection.RightToLeft;
    private protected bool IsInverted => m_direction is BarDirection.RightToLeft or BarDirection.TopToBottom;

    public void SetValue(float value, bool notifies)
    {
        var before = Value;
        // The share of nothing is no number: that bar is empty.
        Set(ref m_value, value > 0f ? MathF.Min(value, 1f) : 0f);
        if (!notifies || before == Value) return;
        if (Scrolls is { } view && view != null) view.FollowBars();
        Changed?.Invoke(Value);
    }

    /// <summary>Brings the widgets in line with the value.</summary>
    public virtual void Refresh()
    {
        if (Foreground is { } front && front != null)
        {
            front.Alpha = m_alpha;
            if (front is ShapedWidget shape) Fill(shape);
        }
        if (Background is { } back && back != null) back.Alpha = m_alpha;
        if (Thumb is { } thumb && thumb != null) Place(thumb, IsInverted ? 1f - Value : Value);
    }

    /// <summary>Where the filled part begins, and its length.</summary>
    private protected virtual (float Start, float Length) FilledPart => (0f, Value);

    void SetTouchable(bool isTouchable)
    {
        foreach (var area in Node.GetComponentsInChildren<BoxArea>(includeInactive: true)) area.Enabled = isTouchable;
    }

    void Fill(ShapedWidget shape)
    {
        var (start, length) = FilledPart;
        // The least bit shows as a whole little shape.
        var size = IsHorizontal ? shape.SmallestSize.X / shape.Width : shape.SmallestSize.Y / shape.Height;
        if (length > 0f && length < size) (start, length) = (Math.Min(start, 1f - size), size);
        if (IsInverted) start = 1f - start - length;
        if (shape.Style == PictureStyle.Filled) shape.FillAmount = length;
        else shape.Part = IsHorizontal ? new Rect(start, 0, length, 1) : new Rect(0, start, 1, length);
    }

    void Place(Transform thumb, float share)
    {
        if ((Foreground ?? Background) is not { } track || track == null) return;
        var area = track.LocalArea;
        var place = IsHorizontal
            ? new Vector2(area.X + area.Width * share, area.Center.Y)
            : new Vector2(area.Center.X, area.Y + area.Height * share);
        thumb.Position = track.Transform.ToWorld(new Vector3(place, 0f));
    }

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (IsRunning) Refresh();
    }

    protected override void OnEnabled() => Refresh();
}
