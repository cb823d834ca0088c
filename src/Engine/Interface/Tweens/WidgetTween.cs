namespace Velda.Engine;

public enum TweenMethod
{
    Linear = 0,
    EaseIn = 1,
    EaseOut = 2,
    EaseInOut = 3,
    BounceIn = 4,
    BounceOut = 5,
}

public enum TweenStyle
{
    Once = 0,
    Loop = 1,
    BackAndForth = 2,
}

/// <summary>Changes something of its node over time, while it is enabled on an active node. A node has one of each kind.</summary>
public abstract class WidgetTween : SceneComponent
{
    float m_factor;
    float m_waited;
    bool m_isForward = true;
    bool m_isReset;

    /// <summary>Seconds from one end to the other.</summary>
    [SceneField] public float Duration { get; set; } = 1f;

    /// <summary>Seconds before it starts to move.</summary>
    [SceneField] public float Delay { get; set; }
    [SceneField] public TweenMethod Method { get; set; }
    [SceneField] public TweenStyle Style { get; set; }

    /// <summary>Bends the way from 0 to 1 after the method has; none leaves it as it is.</summary>
    [SceneField] public Curve? Curve { get; set; }
    [SceneField] public bool IgnoresTimeScale { get; set; }

    /// <summary>How far it is, 0 to 1. At an end it reports in its next step.</summary>
    public float Factor { get => m_factor; set => m_factor = Math.Clamp(value, 0f, 1f); }

    public bool IsForward => m_isForward;

    /// <summary>Called at the end, each time; a callback may clear or fill the list.</summary>
    public List<Action> Finished { get; } = [];

    public void PlayForward() => Play(forward: true);

    public void PlayReverse() => Play(forward: false);

    /// <summary>Goes on from where it is; after a reset, from the end at which the direction begins.</summary>
    public void Play(bool forward)
    {
        var turns = m_isForward != forward;
        m_isForward = forward;
        if (m_isReset && turns) ResetToBeginning();
        m_isReset = false;
        Enabled = true;
    }

    /// <summary>Back to the end from which it plays, delay included.</summary>
    public void ResetToBeginning()
    {
        (m_isReset, m_waited) = (true, 0f);
        m_factor = m_isForward ? 0f : 1f;
        Sample();
    }

    /// <summary>Shows the present factor without a step of time.</summary>
    public void Sample()
    {
        var factor = Bend(Method, m_factor);
        Apply(Curve is null ? factor : Curve.Evaluate(factor));
    }

    /// <summary>Puts the changed value where a factor says; a curve may lead beyond 0 and 1.</summary>
    protected abstract void Apply(float factor);

    /// <summary>Takes the node's tween of a kind, or adds one, and starts it anew. Callbacks stay.</summary>
    protected static T Begin<T>(SceneNode node, float duration) where T : WidgetTween, new()
    {
        var tween = node.GetOrAddComponent<T>();
        (tween.Duration, tween.Delay, tween.Style, tween.Method, tween.Curve) = (duration, 0f, TweenStyle.Once, TweenMethod.Linear, null);
        (tween.m_factor, tween.m_waited, tween.m_isForward) = (0f, 0f, true);
        tween.Enabled = true;
        return tween;
    }

    /// <summary>For a tween that was begun with no duration: everything is at its end already.</summary>
    protected void EndAtOnce()
    {
        m_factor = 1f;
        Sample();
        Enabled = false;
    }

    protected override void OnUpdate()
    {
        var delta = IgnoresTimeScale ? Clock.RealDelta : Clock.Delta;
        if (m_waited < Delay)
        {
            m_waited += delta;
            if (m_waited < Delay) return;
            delta = m_waited - Delay;
        }
        var way = Duration > 0f ? delta / Duration : 1f;
        m_factor += m_isForward ? way : -way;
        if (m_isForward ? m_factor < 1f : m_factor > 0f) Sample();
        else ReachEnd();
    }

    void ReachEnd()
    {
        if (Style == TweenStyle.Once)
        {
            Factor = m_factor;
            Sample();
            Enabled = false;
            foreach (var finished in Finished.ToArray()) finished();
            return;
        }
        var beyond = Math.Min(m_isForward ? m_factor - 1f : -m_factor, 1f);
        if (Style == TweenStyle.BackAndForth) m_isForward = !m_isForward;
        m_factor = m_isForward ? beyond : 1f - beyond;
        Sample();
    }

    static float Bend(TweenMethod method, float factor) => method switch
    {
        TweenMethod.EaseIn => 1f - MathF.Cos(factor * MathF.PI / 2f),
        TweenMethod.EaseOut => MathF.Sin(factor * MathF.PI / 2f),
        TweenMethod.EaseInOut => (1f - MathF.Cos(factor * MathF.PI)) / 2f,
        TweenMethod.BounceIn => 1f - Bounce(1f - factor),
        TweenMethod.BounceOut => Bounce(factor),
        _ => factor,
    };

    /// <summary>Falls to 1 and bounces there, each time half as long and a quarter as high.</summary>
    static float Bounce(float factor)
    {
        const float fall = 4f / 11f;
        if (factor < fall) return factor * factor / (fall * fall);
        var (start, length) = (fall, fall);
        while (length > 0.05f && factor > start + length)
        {
            start += length;
            length /= 2f;
        }
        var fromMiddle = factor - (start + length / 2f);
        return 1f - (length * length / 4f - fromMiddle * fromMiddle) / (fall * fall);
    }
}
