namespace Velda;

/// <summary>A flying heart. Its way has two legs, to where it leaps and on to its destination, which blend into each other.</summary>
public class TouchSkinshipEffectObject : CachableSceneComponent
{
    public enum HeartType
    {
        Red = 0,
        Pink = 1,
        Orange = 2,
        Yellow = 3,
        Green = 4,
        LightGreen = 5,
        Blue = 6,
        Purple = 7,
        Circle = 8,
    }

    const string End = "End";
    const float FadeSeconds = 0.3f;

    /// <summary>Shares of a leg: when the second one sets in, and when the heart begins to vanish on its last.</summary>
    const float SecondLegFrom = 0.5f, EndFrom = 0.7f;

    [SceneField] Animator m_Animator = null!;
    [SceneField] SpriteWidget m_HeartSpr = null!;

    /// <summary>The light behind it, and its colours by <see cref="HeartType"/>.</summary>
    [SceneField] SpriteWidget m_HeartSpr2 = null!;
    [SceneField] Color[] m_GlowColors = [];

    Vector3 m_FromPos, m_TargetPos, m_TargetPos2;
    float m_Timer = 1f, m_TimerCount;
    bool m_isFailure, m_isEnding;
    Action? m_MoveEnd;

    public void SetHeartType(TOUCH_SKINSHIP_DECISION_TYPE decision, HeartType type, Vector3 pop, Vector3 destination, Action? onArrived)
    {
        (m_FromPos, m_TargetPos, m_TargetPos2, m_MoveEnd) = (Transform.Position, pop, destination, onArrived);
        (m_Timer, m_TimerCount) = (RandomUtils.Range(1f, 1.5f), 0f);
        (m_isFailure, m_isEnding) = (decision == TOUCH_SKINSHIP_DECISION_TYPE.FAILURE, false);
        m_Animator.SetBool(End, false);
        m_HeartSpr.SpriteName = $"slayer_skinship_heart_{(int)type + 1}";
        m_HeartSpr2.Color = m_GlowColors[(int)type];
        AlphaTween.Begin(Node, 0f, 1f);
        if (m_isFailure) Arrive();
    }

    public void FadeOut() => AlphaTween.Begin(Node, FadeSeconds, 0f);

    protected override void OnUpdate()
    {
        var first = MathF.Min(1f, m_TimerCount / m_Timer);
        var second = m_isFailure ? 0f : Math.Clamp(m_TimerCount / m_Timer - SecondLegFrom, 0f, 1f);
        m_TimerCount += Clock.Delta;

        // Both legs bend towards the middle of the screen.
        Transform.Position = Vector3.Lerp(
            BezierCurve.Calculate(m_FromPos, Vector3.Zero, m_TargetPos, first),
            BezierCurve.Calculate(m_TargetPos, Vector3.Zero, m_TargetPos2, second), (first + second) / 2f);

        var last = m_isFailure ? first : second;
        if (last > EndFrom && !m_isEnding) m_Animator.SetBool(End, m_isEnding = true);
        if (last < 1f) return;

        Node.SetActive(false);
        Arrive();
    }

    void Arrive()
    {
        var due = m_MoveEnd;
        m_MoveEnd = null;
        due.Call();
    }
}
