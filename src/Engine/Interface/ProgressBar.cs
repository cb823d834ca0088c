namespace Velda.Engine;

public enum BarDirection
{
    LeftToRight = 0,
    RightToLeft = 1,
    BottomToTop = 2,
    TopToBottom = 3,
}

/// <summary>Shows a value from 0 to 1 by the part of its background that its foreground covers.</summary>
public class ProgressBar : SceneComponent
{
    float m_value = 1f;
    float m_alpha = 1f;
    BarDirection m_direction;

    [SceneField] public Widget? Background { get; set; }
    [SceneField] public Widget? Foreground { get; set; }

    /// <summary>A node that stands at the value, such as a knob.</summary>
    [SceneField] public Transform? Thumb { get; set; }

    /// <summary>0 means any value, else the number of values from 0 to 1.</summary>
    [SceneField] public int StepCount { get; set; }

    [SceneField] public BarDirection Direction { get => m_direction; set => Set(ref m_direction, value); }

    [SceneField]
    public float Value
    {
        get => StepCount > 1 ? MathF.Round(m_value * (StepCount - 1)) / (StepCount - 1) : m_value;
        set => SetValue(value, notifies: true);
    }

    /// <summary>That of both widgets.</summary>
    public float Alpha { get => m_alpha; set => Set(ref m_alpha, value); }

    public Action<float>? Changed { get; set; }

    /// <summary>The view that the bar belongs to.</summary>
    internal ScrollView? Scrolls { get; set; }

    public void SetValue(float value, bool notifies)
    {
        var before = Value;
        Set(ref m_value, Math.Clamp(value, 0f, 1f));
        if (!notifies || before == Value) return;
        if (Scrolls is { } view && view != null) view.FollowBars();
        Changed?.Invoke(Value);
    }

    /// <summary>Brings the widgets in line with the value.</summary>
    public virtual void Refresh() { }

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (IsRunning) Refresh();
    }

    protected override void OnEnabled() => Refresh();
}
