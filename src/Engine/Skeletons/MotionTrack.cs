namespace Velda.Engine;

/// <summary>One playing of a motion. It falls silent when another takes its place.</summary>
public sealed class MotionTrack
{
    int m_nextEvent;
    float m_time;
    bool m_isOver;

    internal MotionTrack(Motion motion, bool isLooping) => (Motion, IsLooping) = (motion, isLooping);

    public event Action<MotionEvent>? Event;

    /// <summary>At the end of the motion; of a loop, at the end of each round.</summary>
    public event Action? Completed;

    public Motion Motion { get; }
    public bool IsLooping { get; }

    /// <summary>Seconds into the motion, or into its present round. Setting it passes over the events on the way.</summary>
    public float Time
    {
        get => m_time;
        set
        {
            m_time = IsLooping ? MathF.Max(0f, value) % Motion.Length : Math.Clamp(value, 0f, Motion.Length);
            m_nextEvent = 0;
            while (m_nextEvent < Motion.Events.Count && Motion.Events[m_nextEvent].Time < m_time) m_nextEvent++;
        }
    }

    internal void Drop() => m_isOver = true;

    /// <summary>Moves on and tells of everything on the way, in order, until a listener ends this motion.</summary>
    internal void Advance(float seconds, SkeletonAnimation owner)
    {
        while (!m_isOver)
        {
            var isEvent = m_nextEvent < Motion.Events.Count;
            var next = isEvent ? Motion.Events[m_nextEvent].Time : Motion.Length;
            if (m_time + seconds < next)
            {
                m_time += seconds;
                return;
            }
            seconds -= next - m_time;
            m_time = next;
            if (isEvent) Raise(Motion.Events[m_nextEvent++], owner);
            else Complete(owner);
            // A listener that stops the figure wants it held at this very moment.
            if (!owner.IsAdvancing) return;
        }
    }

    void Raise(MotionEvent happening, SkeletonAnimation owner)
    {
        Event?.Invoke(happening);
        owner.TellEvent(happening);
    }

    void Complete(SkeletonAnimation owner)
    {
        if (IsLooping) (m_time, m_nextEvent) = (0f, 0);
        else m_isOver = true;
        owner.TellCompleted(this);
        Completed?.Invoke();
    }
}
