namespace Velda;

/// <summary>The ways in which models breathe.</summary>
public class Puppet2DBreathCurve : DataAsset
{
    public enum BreathType
    {
        Normal,
        Angry,
        Dokidoki,
        Damage,
        NoBreath,
    }

    /// <summary>Seconds in which one way turns into another.</summary>
    [SceneField] float m_FadeTime = 1f;

    /// <summary>One for each type, in their order.</summary>
    [SceneField("breathCurve")] public List<BreathCurveInfo> BreathCurveList { get; set; } = [];

    public Curve GetCurve(BreathType type) => BreathCurveList[(int)type].m_BreathCurve;
    public float GetBreathCycleDivisionValue(BreathType type) => BreathCurveList[(int)type].m_BreathCycleDivisionValue;
    public float GetBreathWeight(BreathType type) => BreathCurveList[(int)type].m_BreathWeight;

    public float GetBreathCycle(float sec, BreathType type) =>
        GetCurve(type) is { Length: > 0f } curve
            ? curve.Evaluate(sec / GetBreathCycleDivisionValue(type) % curve.Length)
            : GetCurve(type).Evaluate(0f);

    public float GetBreathFadeCycle(float sec, float startSec, BreathType current, BreathType previous, out bool goesOn)
    {
        // A clock that was set back ends the change.
        var share = sec < startSec || m_FadeTime <= 0f ? 1f : Math.Min((sec - startSec) / m_FadeTime, 1f);
        goesOn = share < 1f;
        return float.Lerp(GetBreathCycle(sec, previous), GetBreathCycle(sec, current), share);
    }

    public class BreathCurveInfo
    {
        [SceneField] public BreathType m_BreathType;
        [SceneField] public Curve m_BreathCurve = new();

        /// <summary>The seconds that the curve takes from 0 to 1.</summary>
        [SceneField] public float m_BreathCycleDivisionValue = Puppet2DUtils.BreathingInfo.CycleDivisionValue;
        [SceneField] public float m_BreathWeight = Puppet2DUtils.BreathingInfo.Weight;
    }
}
