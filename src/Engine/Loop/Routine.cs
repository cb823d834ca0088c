/*
 * Runs sequences of steps over many frames. RoutineRunner steps each running Routine once a frame;
 * the Routine asks its current Wait and, when that is over, advances its enumerators to the next
 * yield. A Routine is a Wait itself, so one can yield another and go on after its end.
 */
using System.Collections;

namespace Velda.Engine;

/// <summary>What a routine may yield instead of null, which waits one frame.</summary>
public abstract class Wait
{
    /// <summary>Scaled seconds.</summary>
    public static Wait Seconds(float seconds) => new Until(Clock.Now + seconds);

    public static Wait For(Func<bool> condition) => new Condition(condition);

    internal abstract bool IsOver { get; }

    sealed class Until(double time) : Wait
    {
        /// <summary>
        /// The tolerance absorbs rounding, so that a sum of frame times just short of the target
        /// doesn't cost another frame.
        /// </summary>
        internal override bool IsOver => Clock.Now >= time - 1e-6;
    }

    sealed class Condition(Func<bool> condition) : Wait
    {
        internal override bool IsOver => condition();
    }
}

/// <summary>A running sequence of steps, one a frame. It ends with the node of its component.</summary>
public sealed class Routine : Wait
{
    readonly SceneComponent m_owner;
    /// <summary>
    /// The innermost sequence is on top; those below wait for it to finish.
    /// </summary>
    readonly Stack<IEnumerator> m_steps = new();
    Wait? m_wait;

    internal Routine(SceneComponent owner, IEnumerator steps)
    {
        m_owner = owner;
        m_steps.Push(steps);
    }

    public bool IsEnded { get; private set; }

    internal override bool IsOver => IsEnded;

    public void Stop()
    {
        if (IsEnded) return;
        // Set before disposing, so that a finally block which calls Stop again returns at once.
        IsEnded = true;
        while (m_steps.TryPop(out var steps)) (steps as IDisposable)?.Dispose();
        m_owner.Forget(this);
    }

    internal void Step()
    {
        try
        {
            // A condition that throws is caught here too and ends the routine.
            if (m_wait is { IsOver: false }) return;
            m_wait = null;
            Advance();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, m_owner);
            Stop();
        }
    }

    void Advance()
    {
        while (!IsEnded && m_steps.TryPeek(out var steps))
        {
            if (!steps.MoveNext())
            {
                // The routine may have stopped itself, which empties the stack.
                if (!IsEnded) m_steps.Pop();
                continue;
            }
            // Entering a nested sequence, or returning from it, costs no frame: the loop goes on
            // until something else is yielded.
            if (steps.Current is IEnumerator inner)
            {
                m_steps.Push(inner);
                continue;
            }
            // Null, or a value that is no Wait, leaves no wait, so the next Step advances again.
            m_wait = steps.Current as Wait;
            return;
        }
        Stop();
    }
}

static class RoutineRunner
{
    static readonly List<Routine> s_routines = [];

    public static void Start(Routine routine)
    {
        s_routines.Add(routine);
        // The first steps run at once, up to the first yield.
        routine.Step();
    }

    public static void Step()
    {
        // Routines started during the pass already had their first step, so they wait for the next
        // frame.
        var count = s_routines.Count;
        for (var i = 0; i < count; i++)
            if (!s_routines[i].IsEnded) s_routines[i].Step();
        s_routines.RemoveAll(static routine => routine.IsEnded);
    }

    public static void Clear() => s_routines.Clear();
}
