/*
 * Shows the current mode on the gauge's heart through its colour and the length of its scale
 * tween, and plays particle effects on request.
 */
namespace Velda;

/// <summary>The heart on the gauge: deeper in colour and faster with each mode.</summary>
public class TouchSkinshipGaugeHeart : SceneComponent
{
    [SceneField] SpriteWidget m_Body = null!;
    [SceneField] ScaleTween m_TweenScale = null!;

    /// <summary>By mode.</summary>
    [SceneField] Color[] m_Colors = [];
    /// <summary>
    /// Indexed by mode like the colours; SetMode throws if either array is too short.
    /// </summary>
    [SceneField] float[] m_TweenScaleDuration = [];
    [SceneField] ParticleSystem m_AbsortHeartEffect = null!, m_GaugeMaxEffect = null!;

    public void SetMode(TOUCH_SKINSHIP_MODE mode) =>
        (m_Body.Color, m_TweenScale.Duration) = (m_Colors[(int)mode], m_TweenScaleDuration[(int)mode]);

    public void PlayAbsorbHeartEffect() => m_AbsortHeartEffect.Play();

    public void DisableAbsorbHeartEffect() => m_AbsortHeartEffect.Clear();

    public void PlayGaugeMaxEffect() => m_GaugeMaxEffect.Play();
}
