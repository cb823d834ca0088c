/*
 * UpdateReloadTime reads the remaining time afresh when the gauge is enabled and about once a
 * second while it counts, so the frame times added up in m_SinceUpdate set only the rhythm, not
 * the time shown.
 */
namespace Velda;

/// <summary>Counts down to the next spirit burst. Hidden from players who can't call one yet.</summary>
public class SpiritBustGauge : SceneComponent
{
    [SceneField] SceneNode m_Root = null!;
    [SceneField] SpriteWidget m_Gauge = null!;
    [SceneField] Label m_ReloadTimeValue = null!;
    [SceneField] SceneNode m_ReadyMark = null!;

    bool m_IsCounting;
    float m_SinceUpdate;

    /// <summary>
    /// Shows the two largest units and cuts off the rest: 3725 gives 01時間02分, and 125 gives 02分05秒.
    /// </summary>
    public static string ToText(int seconds) => seconds switch
    {
        >= 3600 => $"{seconds / 3600:00}時間{seconds / 60 % 60:00}分",
        >= 60 => $"{seconds / 60:00}分{seconds % 60:00}秒",
        _ => $"{seconds:00}秒",
    };

    protected override void OnEnabled() => UpdateReloadTime();

    protected override void OnUpdate()
    {
        if (m_IsCounting && (m_SinceUpdate += Clock.Delta) >= 1f) UpdateReloadTime();
    }

    void UpdateReloadTime()
    {
        var hasBurst = MngProofData.HasSpiritBurstProofData();
        var remaining = hasBurst ? (float)MngProofData.GetSpiritBurstProofTime().TotalSeconds : 0f;
        var cycle = ConfigKey.SRPIRIT_BURST_CYCLE_TIME.ToFloatOrDefault(0f);
        (m_IsCounting, m_SinceUpdate) = (remaining >= 1f, 0f);
        m_Root.SetActive(hasBurst);
        // Less than one second left already counts as ready, and the counting stops.
        m_ReadyMark.SetActive(!m_IsCounting);
        m_ReloadTimeValue.SetActive(m_IsCounting);
        m_ReloadTimeValue.SetText(ToText((int)remaining));
        // With 900 of 3600 seconds left the gauge stands at 0.75. Without a cycle time it is full,
        // which also avoids dividing by zero.
        m_Gauge.SetFillAmount(cycle > 0f ? 1f - remaining / cycle : 1f);
    }
}
