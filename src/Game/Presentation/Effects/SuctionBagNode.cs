/*
 * Moves a node to the mouth of the bag on a quadratic Bézier curve while shrinking it. Move stores
 * a Flight, OnUpdate advances it by the frame time, and SkipMove ends it, switches the node off
 * and reports the arrival. Both callbacks are cleared before they are called, so a flight runs
 * each at most once.
 */
namespace Velda;

/// <summary>Something that can fly into a <see cref="SuctionBag"/>, on an arc and getting smaller.</summary>
public class SuctionBagNode : SceneComponent
{
    const float EndScale = 0.75f;

    static readonly Curve s_easeInOut = Curve.Parse("0 0, 1 1");

    /// <summary>The mouth of the bag, in its space.</summary>
    static readonly Vector3 s_mouth = new(0f, 32f, 0f);

    Flight? m_flight;
    Action<SuctionBagNode>? m_OnMoveBegin;
    Action? m_OnMoveComplete;

    /// <summary>Where a flight leads from, and how far it is.</summary>
    sealed class Flight(Transform start, Curve curve, float delay, float duration)
    {
        readonly Vector3 m_from = start.LocalPosition;
        /// <summary>
        /// The control point of the arc: a start at (100, -200) bends at (0, -226), and halfway, at
        /// t = 0.5, the node is at (25, -155).
        /// </summary>
        readonly Vector3 m_bend = new(s_mouth.X, 1.25f * start.LocalPosition.Y + 0.75f * s_mouth.Y, 0f);
        readonly Vector3 m_scale = start.LocalScale;
        /// <summary>
        /// Counts up from minus the delay: with a delay of 0.4 and a duration of 0.5, the flight
        /// ends after 0.9 seconds.
        /// </summary>
        float m_time = -delay;

        public bool HasBegun => m_time > 0f;
        public bool HasEnded => m_time >= duration;
        public bool TakesTime => duration > 0f;

        public void Step(float seconds) => m_time += seconds;

        public void Place(Transform target)
        {
            // Divides by the duration, so OnUpdate calls this only when TakesTime holds.
            var t = curve.Evaluate(Math.Clamp(m_time / duration, 0f, 1f));
            target.LocalPosition = Vector3.Lerp(Vector3.Lerp(m_from, m_bend, t), Vector3.Lerp(m_bend, s_mouth, t), t);
            target.LocalScale = Vector3.Lerp(m_scale, m_scale * EndScale, Math.Clamp(t, 0f, 1f));
        }
    }

    /// <summary>Starts from where the node is now, in the bag's space.</summary>
    public void Move(Curve? moveCurve, float delayTime, float duration, Action<SuctionBagNode>? onBegin, Action? onComplete)
    {
        // Reads position and scale right now, so the node must already be a child of the bag.
        m_flight = new Flight(Transform, moveCurve ?? s_easeInOut, delayTime, duration);
        (m_OnMoveBegin, m_OnMoveComplete) = (onBegin, onComplete);
    }

    /// <summary>Arrives at once.</summary>
    public void SkipMove()
    {
        m_flight = null;
        Node.SetActive(false);
        var completed = m_OnMoveComplete;
        m_OnMoveComplete = null;
        completed.Call();
    }

    protected override void OnUpdate()
    {
        if (m_flight is not { } flight) return;
        flight.Step(Clock.Delta);
        if (!flight.HasBegun) return;
        if (flight.TakesTime)
        {
            Begin();
            flight.Place(Transform);
        }
        if (flight.HasEnded) SkipMove();
    }

    protected override void OnDestroyed()
    {
        m_flight = null;
        m_OnMoveBegin = null;
        m_OnMoveComplete = null;
    }

    void Begin()
    {
        var begin = m_OnMoveBegin;
        m_OnMoveBegin = null;
        begin?.Invoke(this);
    }
}
