using System.Numerics;

namespace Velda.Engine;

public enum LoopKind
{
    Restart = 0,
    BackAndForth = 1,

    /// <summary>Each round begins where the last one ended.</summary>
    Incremental = 2,
}

/// <summary>Changes a value over time. It runs from its creation on, until it has ended, is killed or its owner is destroyed.</summary>
public class Tween
{
    static readonly List<Tween> s_running = [];

    readonly Action<float> m_apply;
    SceneObject? m_owner;
    bool m_hasOwner;
    Action? m_onStart;
    Action? m_onComplete;
    Action? m_onKill;
    int m_rounds = 1;
    bool m_hasBegun;

    static Tween() => Loop.On(FramePhase.Animation, StepAll);

    private protected Tween(float duration, Action<float> apply)
    {
        (Duration, m_apply) = (Math.Max(0f, duration), apply);
        s_running.Add(this);
    }

    /// <summary>Seconds of one round.</summary>
    public float Duration { get; private protected set; }

    public Ease Ease { get; set; } = Ease.OutQuad;
    public LoopKind LoopKind { get; private set; }
    public float Delay { get; set; }

    /// <summary>Its own speed, on top of the clock's.</summary>
    public float TimeScale { get; set; } = 1f;
    public bool IgnoresTimeScale { get; set; }
    public bool IsPaused { get; set; }

    /// <summary>False once it has ended or was killed.</summary>
    public bool IsActive { get; private set; } = true;

    /// <summary>Seconds since the delay was over.</summary>
    public float Elapsed { get; private protected set; }

    internal float WholeDuration => Delay + Duration * Math.Max(1, m_rounds);

    public static Tween Value(float from, float to, float duration, Action<float> onUpdate) =>
        new(duration, share => onUpdate(from + (to - from) * share)) { Ease = Ease.Linear };

    public static Tween Move(Transform target, Vector3 to, float duration, bool isLocal = true)
    {
        Vector3? start = null;
        return new Tween(duration, share =>
        {
            var from = start ??= isLocal ? target.LocalPosition : target.Position;
            if (isLocal) target.LocalPosition = Vector3.Lerp(from, to, share);
            else target.Position = Vector3.Lerp(from, to, share);
        }).OwnedBy(target);
    }

    public static Tween Scale(Transform target, Vector3 to, float duration)
    {
        Vector3? start = null;
        return new Tween(duration, share => target.LocalScale = Vector3.Lerp(start ??= target.LocalScale, to, share)).OwnedBy(target);
    }

    /// <summary>Throws the target about its place, ever less, and leaves it there.</summary>
    /// <param name="vibrations">Directions a second.</param>
    /// <param name="randomness">Degrees by which a direction may stray from the way back.</param>
    public static Tween Shake(Transform target, float duration, Vector3 strength, int vibrations = 10, float randomness = 90f)
    {
        Vector3? start = null;
        var (step, angle, from, to) = (-1, Chance.Range(0f, 360f), Vector3.Zero, Vector3.Zero);
        return new Tween(duration, share =>
        {
            var home = start ??= target.LocalPosition;
            var at = share * duration * vibrations;
            while (step < (int)at)
            {
                step++;
                from = to;
                angle += 180f + Chance.Range(-randomness, randomness);
                var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180f);
                to = new Vector3(cos, sin, cos) * strength * (1f - share);
            }
            target.LocalPosition = share >= 1f ? home : home + Vector3.Lerp(from, to, at - step);
        })
        { Ease = Ease.Linear }.OwnedBy(target);
    }

    /// <summary>Kills every tween of an object, and of the node when it is a component.</summary>
    public static void KillAll(SceneObject owner)
    {
        for (var i = s_running.Count - 1; i >= 0; i--)
            if (i < s_running.Count && s_running[i].BelongsTo(owner)) s_running[i].Kill();
    }

    bool BelongsTo(SceneObject owner) =>
        ReferenceEquals(m_owner, owner) || m_owner is Component component
            && (ReferenceEquals(component.Node, owner) || ReferenceEquals(component.Node, (owner as Component)?.Node));

    /// <summary>It ends with its owner, without completing.</summary>
    public Tween OwnedBy(SceneObject owner)
    {
        (m_owner, m_hasOwner) = (owner, true);
        return this;
    }

    public Tween With(Ease ease)
    {
        Ease = ease;
        return this;
    }

    public Tween After(float delay)
    {
        Delay = delay;
        return this;
    }

    /// <param name="rounds">-1 for no end.</param>
    public Tween Repeat(int rounds, LoopKind kind = LoopKind.Restart)
    {
        (m_rounds, LoopKind) = (rounds, kind);
        return this;
    }

    public Tween OnStart(Action action)
    {
        m_onStart += action;
        return this;
    }

    public Tween OnComplete(Action action)
    {
        m_onComplete += action;
        return this;
    }

    /// <summary>Called at every end, completed or not.</summary>
    public Tween OnKill(Action action)
    {
        m_onKill += action;
        return this;
    }

    /// <param name="complete">Goes to its end first, and says so.</param>
    public void Kill(bool complete = false)
    {
        if (!IsActive) return;
        if (complete)
        {
            Complete();
            return;
        }
        Remove();
        Stop();
        m_onKill?.Invoke();
    }

    private protected virtual void Complete()
    {
        ApplyAt(m_rounds < 0 ? 1f : m_rounds);
        End();
    }

    private protected virtual void Stop() { }

    private protected void End()
    {
        Remove();
        m_onComplete?.Invoke();
        m_onKill?.Invoke();
    }

    void Remove()
    {
        IsActive = false;
        s_running.Remove(this);
    }

    /// <summary>From now on a sequence steps it.</summary>
    internal void Detach() => s_running.Remove(this);

    static void StepAll()
    {
        // What starts in this frame moves from the next one on; what ends may end others.
        for (var i = s_running.Count - 1; i >= 0; i--)
        {
            if (i >= s_running.Count) continue;
            var tween = s_running[i];
            try
            {
                tween.Step((tween.IgnoresTimeScale ? Clock.RealDelta : Clock.Delta) * tween.TimeScale);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, tween.m_owner);
                tween.Remove();
            }
        }
    }

    internal void Step(float seconds)
    {
        if (m_hasOwner && m_owner == null)
        {
            Kill();
            return;
        }
        if (IsPaused) return;
        if (Delay > 0f)
        {
            Delay -= seconds;
            if (Delay > 0f) return;
            (seconds, Delay) = (-Delay, 0f);
        }
        if (!m_hasBegun)
        {
            m_hasBegun = true;
            m_onStart?.Invoke();
        }
        Advance(seconds);
    }

    private protected virtual void Advance(float seconds)
    {
        Elapsed += seconds;
        var rounds = Duration <= 0f ? float.PositiveInfinity : Elapsed / Duration;
        var isOver = m_rounds >= 0 && rounds >= m_rounds - 1e-5f;
        ApplyAt(isOver ? m_rounds : float.IsInfinity(rounds) ? 1f : rounds);
        if (isOver && IsActive) End();
    }

    /// <param name="rounds">How often the duration has passed.</param>
    void ApplyAt(float rounds)
    {
        var round = Math.Max(0f, MathF.Ceiling(rounds) - 1f);
        var share = rounds - round;
        var isBack = LoopKind == LoopKind.BackAndForth && (int)round % 2 == 1;
        var eased = Ease.Apply(isBack ? 1f - share : share);
        m_apply(LoopKind == LoopKind.Incremental ? round + eased : eased);
    }
}
