namespace Velda;

/// <summary>How far and how quickly face, eyes and body of a model turn after a finger. Times are seconds.</summary>
public class Puppet2DTapAngleInfo : DataAsset
{
    /// <summary>After a tap, the next one is passed over for so long.</summary>
    [SceneField] public float m_AngleLockTime = 1f;
    [SceneField] public float m_AngleResetTime = 2f;
    [SceneField] public float m_FaceAngle_x = 30f, m_FaceAngle_y = 30f, m_FaceAngleDelay = 0.5f, m_FaceAngleTime = 2f;
    [SceneField] public float m_EyeAngle_x = 1f, m_EyeAngle_y = 1f, m_EyeAngleDelay = 0.5f, m_EyeAngleTime = 2f;
    [SceneField] public float m_BodyAngle_x = 3f, m_BodyAngleDelay = 0.5f, m_BodyAngleTime = 1f;
}

/// <summary>A direction that moves to its target, after a delay.</summary>
public sealed class Puppet2DTouchAngle
{
    Vector2 m_Now, m_Target, m_OldTarget;
    float m_DelayTime = 1f, m_Time = 1f, m_CurrentTime;

    public float GetX() => m_Now.X;
    public float GetY() => m_Now.Y;

    public void Set(float x, float y, float delay, float time)
    {
        if (m_Target == new Vector2(x, y)) return;
        (m_Target, m_OldTarget, m_CurrentTime, m_DelayTime, m_Time) = (new(x, y), m_Now, 0f, delay, time);
    }

    public void Update()
    {
        m_DelayTime = Math.Max(m_DelayTime - Clock.Delta, 0f);
        if (m_DelayTime > 0f) return;
        m_CurrentTime = Math.Min(m_CurrentTime + Clock.Delta, m_Time);
        m_Now = m_CurrentTime >= m_Time ? m_Target : Vector2.Lerp(m_OldTarget, m_Target, m_CurrentTime / m_Time);
    }
}
