using static Velda.Puppet2DBreathCurve;

namespace Velda;

// Breathing, and the change from one way of it to another.
public sealed partial class Puppet2DController
{
    const string PARAM_BREATH = "PARAM_BREATH";

    Puppet2DBreathCurve? mBreathCurve;
    BreathType m_CurrentBreathType, m_PrevBreathType;
    bool m_IsChangeBreath, m_IsEnableBreath = true;

    /// <summary>Seconds by which this model is ahead, so that no two breathe alike.</summary>
    int m_BreathStartRandom;

    /// <summary>When the change began. The curves are shared by all models and can't keep it.</summary>
    float? m_StartSec;

    public Puppet2DBreathCurve? GetBreathCurve() => mBreathCurve;
    public void SetBreathingCurve(Puppet2DBreathCurve? curve) => mBreathCurve = curve;
    public void SetEnableBreath(bool enable) => m_IsEnableBreath = enable;

    public void SetBreathingType(BreathType type)
    {
        if (type == m_CurrentBreathType) return;
        (m_PrevBreathType, m_CurrentBreathType, m_IsChangeBreath, m_StartSec) = (m_CurrentBreathType, type, true, null);
    }

    void UpdateBreath()
    {
        if (!m_IsEnableBreath || mBreathCurve == null) return;
        var sec = PuppetClock.Milliseconds * 0.001f + m_BreathStartRandom;
        var value = m_IsChangeBreath
            ? mBreathCurve.GetBreathFadeCycle(sec, m_StartSec ??= sec, m_CurrentBreathType, m_PrevBreathType, out m_IsChangeBreath)
            : mBreathCurve.GetBreathCycle(sec, m_CurrentBreathType);
        SetParameter(PARAM_BREATH, value, mBreathCurve.GetBreathWeight(m_CurrentBreathType));
    }
}
