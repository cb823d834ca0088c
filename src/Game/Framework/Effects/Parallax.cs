namespace Velda;

/// <summary>Where the pointer is, seen from the middle of the screen.</summary>
public static class PointerLean
{
    /// <summary>From -1, -1 at the lower left to 1, 1 at the upper right; 0, 0 until the pointer moves.</summary>
    public static Vector2 Now => Input.MousePosition == default
        ? default
        : Vector2.Clamp(Input.MousePosition / new Vector2(Screen.Width, Screen.Height) * 2f - Vector2.One, -Vector2.One, Vector2.One);
}

/// <summary>A layer of a deep picture: it drifts by itself, and gives way to the pointer.</summary>
public class Parallax : SceneComponent
{
    const float Pace = 2.5f;

    /// <summary>Units by which the layer gives way when the pointer is at the edge of the screen; more for what is near.</summary>
    [SceneField] float m_Depth;

    [SceneField] Vector2 m_Drift;
    [SceneField] float m_DriftSeconds = 30f;

    Vector3 m_Home;
    Vector2 m_Lean;

    protected override void OnWake() => m_Home = Transform.LocalPosition;

    protected override void OnUpdate()
    {
        m_Lean += (PointerLean.Now - m_Lean) * MathF.Min(1f, Pace * Clock.Delta);
        var drift = m_Drift * (float)Math.Sin(Clock.Now * Math.Tau / m_DriftSeconds);
        Transform.LocalPosition = m_Home + new Vector3(drift - m_Lean * m_Depth, 0f);
    }
}
