/*
 * Counts the gain up over m_Time seconds. Open draws the start and locks the closing, OpenedEvent
 * starts the counting once the dialog is there, and DoUpdate carries it on and unlocks the closing
 * at the end. A subclass that overrides DoUpdate must call the base, or the dialog stays locked.
 */
namespace Velda;

/// <summary>
/// Counts a gain of love up, against the total at which the next rank is reached. It can't be closed before it has arrived.
/// </summary>
public abstract class LoveGaugeDialog : StandardDialog
{
    [SceneField] Label m_ExpLabel = null!;
    [SceneField] Label m_ExpGainLabel = null!;
    [SceneField] SpriteWidget m_Gauge = null!;
    [SceneField] AlphaTween m_ExpGaugeEffect = null!;
    [SceneField] UIButtonEvent m_OkButton = null!;
    [SceneField] float m_Time = 1.2f;

    uint m_from, m_max, m_gain;
    float m_elapsed;

    protected bool IsCounting { get; private set; }

    protected bool IsFull => m_from + m_gain >= m_max;

    protected void Open(uint from, uint max, uint gain)
    {
        (m_from, m_max, m_gain, m_elapsed) = (from, max, gain, 0f);
        m_ExpGaugeEffect.SetActive(false);
        EnableInput(false);
        Draw(0f);
        Open();
    }

    /// <summary>
    /// Moves the clock to the end; the next counting update draws the result and unlocks.
    /// </summary>
    protected void Skip() => m_elapsed = m_Time;

    /// <summary>Tells that love can grow no further.</summary>
    protected static void SayFull(SystemTextKey message, Action onEnded) =>
        Dialog.Tell(SystemTextKey.TouchSkinship_Dialog_LoveMaxTitle, message, onEnded);

    protected override void SetUp() => m_OkButton.OnClick(() => Close());

    protected override void OpenedEvent() => IsCounting = true;

    protected override void DoUpdate()
    {
        if (!IsCounting) return;

        m_elapsed += Clock.Delta;
        IsCounting = m_elapsed < m_Time;
        // The last frame draws exactly 1, so the full gain is shown however far the clock has
        // overshot.
        Draw(IsCounting ? m_elapsed / m_Time : 1f);
        if (IsCounting) return;

        EnableInput(true);
        // The effect is for a gain that reaches the limit, not for love that was already there.
        if (!IsFull || m_from >= m_max) return;

        m_ExpGaugeEffect.SetActive(true);
        m_ExpGaugeEffect.Restart();
    }

    void Draw(float share)
    {
        // From 90 of 100 with a gain of 30, half the time shows +15 and a total held at 100; the
        // gain still counts on to +30.
        var gained = (uint)(m_gain * (double)share);
        var total = Math.Min(m_from + gained, m_max);
        m_Gauge.FillAmount = (float)total / m_max;
        m_ExpGainLabel.Text = $"+{gained}";
        m_ExpLabel.Text = total < m_max ? $"{total:N0}/{m_max:N0}" : SystemTextKey.Color_Plus.ToText($"{total:N0}/{m_max:N0}");
    }

    void EnableInput(bool isEnabled)
    {
        m_OkButton.SetGrayoutInChildren(!isEnabled, isEnabled);
        CannotCloseByAndroidBackKey = !isEnabled;
    }
}
