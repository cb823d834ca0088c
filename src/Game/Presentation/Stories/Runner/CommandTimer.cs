namespace Velda;

/// <summary>The time of one command of a script. Its end is told once, at the first update that reaches the duration.</summary>
public sealed class CommandTimer(float duration, Action? onEnded)
{
    float m_duration = duration;
    Action? m_onEnded = onEnded;
    bool m_isTold;

    /// <summary>The speed of all scripts.</summary>
    public static float TimeScale { get; set; } = 1f;

    public float ElapsedTime { get; private set; }
    public bool IsEnd => ElapsedTime >= m_duration;

    /// <summary>The share of the duration that has passed.</summary>
    public float Amount => Progress.Of(ElapsedTime, m_duration);

    public static CommandTimer Create(float duration, Action? onEnded) => new(duration, onEnded);

    public void Update()
    {
        if (m_isTold) return;
        ElapsedTime += Clock.Delta * TimeScale;
        if (IsEnd) End(isOnEnded: true);
    }

    /// <summary>What was left of the last frame is not carried over.</summary>
    public void Restart(float duration) => (ElapsedTime, m_duration, m_isTold) = (0f, duration, false);

    public void Restart(float duration, Action? onEnded)
    {
        Restart(duration);
        SetOnEnded(onEnded);
    }

    public void SetOnEnded(Action? onEnded) => m_onEnded = onEnded;

    public void End(bool isOnEnded)
    {
        (ElapsedTime, m_isTold) = (m_duration, true);
        if (isOnEnded) m_onEnded.Call();
    }
}
