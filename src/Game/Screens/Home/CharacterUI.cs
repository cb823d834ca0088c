namespace Velda;

/// <summary>Lets the picture of a character give a little under the finger, and tells of taps.</summary>
public class CharacterUI : CachableSceneComponent, IPressHandler
{
    /// <summary>So near to its aim a movement ends.</summary>
    const float NearScale = 0.005f, NearAmplitude = 0.001f;

    [SceneField] float DefaultScale = 1f;
    [SceneField] float Friction = 0.1f;

    /// <summary>How much of its speed the movement keeps.</summary>
    [SceneField] float mScalingTime = 0.2f;
    [SceneField] float mPressedScale = 0.99f;

    float m_scale = 1f;
    float m_target = 1f;
    float m_amplitude;

    public event Action? mOnTap;

    /// <summary>Whether the picture gives; whole paintings stay still.</summary>
    public bool mCanScaleAnimation { get; set; }

    protected override void OnWake() => m_scale = m_target = DefaultScale;

    protected override void OnUpdate()
    {
        if (!mCanScaleAnimation || m_target == m_scale) return;
        var way = m_amplitude + m_target - m_scale;
        m_scale += way * Friction;
        m_amplitude = way * mScalingTime;
        if (MathF.Abs(m_target - m_scale) < NearScale && MathF.Abs(m_amplitude) < NearAmplitude) m_scale = m_target;
        Transform.LocalScale = new Vector3(m_scale);
    }

    protected override void OnDestroyed() => mOnTap = null;

    public void OnPress(bool isDown)
    {
        if (mCanScaleAnimation) m_target = isDown ? mPressedScale : DefaultScale;
        if (!isDown) mOnTap.Call();
    }
}
