/*
 * Follows the first touch in each frame and lets out two particles whenever enough time has passed
 * or enough way was covered since the last puff. Puff resets both measures.
 */
namespace Velda;

/// <summary>Puffs of light around the finger, for as long as it is down.</summary>
public class TouchSkinshipSwipeEffect : SceneComponent
{
    /// <summary>Its particles stay where they were let out.</summary>
    [SceneField] ParticleSystem m_Particle = null!;
    [SceneField] Camera m_Camera = null!;
    [SceneField] float m_SpawnIntervalTime = 0.05f, m_SpawnIntervalDistance = 64f;
    [SceneField] float m_SpawnRadiusMin, m_SpawnRadiusMax = 64f;
    [SceneField] float m_SpawnAngleDeltaMin = 30f, m_SpawnAngleDeltaMax = 180f;

    Vector3 m_PrevEffectPosition;
    float m_TimeCount, m_PrevEffectAngle;

    protected override void OnUpdate()
    {
        if (Input.Touches is not [var touch, ..]) return;

        var place = touch.Position.ScreenToTransformPoint(m_Camera, Transform);
        // A new touch starts from its own place, so the way from the previous touch doesn't count.
        if (touch.Phase == TouchPhase.Began) (m_TimeCount, m_PrevEffectPosition) = (0f, place);
        if (touch.Phase != TouchPhase.Held) return;

        m_TimeCount += Clock.Delta;
        // With the defaults a resting finger gives a puff about every 0.05 seconds, a fast one as
        // soon as it is 64 units away.
        if (m_TimeCount >= m_SpawnIntervalTime || Vector3.Distance(place, m_PrevEffectPosition) >= m_SpawnIntervalDistance) Puff(place);
    }

    void Puff(Vector3 place)
    {
        (m_TimeCount, m_PrevEffectPosition) = (0f, place);
        // With the defaults the angle turns by 30 to 180 degrees either way, so two puffs in a row
        // don't share a direction.
        m_PrevEffectAngle += (RandomUtils.BoolValue ? 1 : -1) * RandomUtils.Range(m_SpawnAngleDeltaMin, m_SpawnAngleDeltaMax);

        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(m_PrevEffectAngle));
        m_Particle.Transform.LocalPosition = place + new Vector3(cos, sin, 0f) * RandomUtils.Range(m_SpawnRadiusMin, m_SpawnRadiusMax);
        m_Particle.Emit(2);
    }
}
