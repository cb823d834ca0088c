/*
 * Plays one animation clip on the node tree of one animator. The constructor looks up the field
 * behind each track once and sorts the tracks into curves, which are evaluated anew at every Show,
 * and steps, which are set only when the step changes. A LayerPlayer calls Restart and Show when
 * it enters a state, then CallEvents and Show as time moves on. Events are found by method name
 * through reflection, with a cache that all players share. FindFaults runs the same lookups
 * without playing, and gives its findings as text.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Velda.Engine;

/// <summary>A clip bound to the nodes of one animator.</summary>
sealed class ClipPlayer
{
    const BindingFlags AnyMethod = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Misses are kept as null too, so a component type without the method is searched only once
    /// per name.
    /// </summary>
    static readonly ConcurrentDictionary<(Type, string), MethodInfo?> s_methods = new();

    readonly Animator m_animator;
    readonly AnimationClip m_clip;
    readonly (Curve Curve, Action<float> Set)[] m_curves;
    readonly StepPlayer[] m_steps;

    public ClipPlayer(Animator animator, AnimationClip clip)
    {
        (m_animator, m_clip) = (animator, clip);
        var curves = new List<(Curve, Action<float>)>();
        var steps = new List<StepPlayer>();
        foreach (var track in clip.Tracks)
        {
            // A track without its node or field is logged and left out; the others still play.
            if (AnimatedField.Find(animator.Transform, track.Node, track.Field) is not { } field)
                Log.Warning($"{track.Place}: {animator.Name} has no \"{track.Node}\" with \"{track.Field}\"", animator);
            else if (track.Curve is { } curve) curves.Add((curve, field.BindNumber()));
            else steps.Add(new StepPlayer(field, track.Steps!));
        }
        (m_curves, m_steps) = (curves.ToArray(), steps.ToArray());
    }

    /// <summary>Others may have changed what its steps had set.</summary>
    public void Restart()
    {
        // Without this, a step equal to the one last shown would be skipped, even if the field has
        // changed since.
        foreach (var steps in m_steps) steps.Forget();
    }

    public void Show(float time)
    {
        time = TimeInClip(time);
        foreach (var (curve, set) in m_curves) set(curve.Evaluate(time));
        foreach (var steps in m_steps) steps.Show(time);
    }

    float TimeInClip(float time)
    {
        // The early return also keeps the division below from dividing by zero.
        if (m_clip.Length <= 0f) return 0f;
        // With a length of 2, a looping clip turns 5 into 1 and -0.5 into 1.5, as Floor rounds
        // down; without looping they become 2 and 0.
        return m_clip.IsLooping ? time - MathF.Floor(time / m_clip.Length) * m_clip.Length : Math.Clamp(time, 0f, m_clip.Length);
    }

    /// <summary>Makes the calls after one time and up to another; with a new state those at its very beginning too.</summary>
    public void CallEvents(float from, float to, bool isNew)
    {
        if (m_clip.Events.Count == 0 || to < from) return;
        var rounds = m_clip.IsLooping && m_clip.Length > 0f ? (int)(to / m_clip.Length) : 0;
        // Goes through every round that the span touches. With a length of 2, going from 1.5 to
        // 4.5 covers rounds 0 to 2, so an event at 0.5 is tried at 0.5, 2.5 and 4.5 and called for
        // the last two.
        for (var round = m_clip.IsLooping && m_clip.Length > 0f ? (int)(from / m_clip.Length) : 0; round <= rounds; round++)
            for (var i = 0; i < m_clip.Events.Count; i++)
            {
                var call = m_clip.Events[i];
                var time = call.Time + round * m_clip.Length;
                // The start is left out and the end included, so an event on the border of two
                // steps is called once. Only a new state has no earlier step to cover its start.
                if ((time > from || isNew && time == from) && time <= to) Call(call);
            }
    }

    void Call(AnimationEvent call)
    {
        if (FindMethod(m_animator, call.Method) is not var (component, method))
        {
            Log.Warning($"{call.Place}: no component of {m_animator.Name} has a method \"{call.Method}\"", m_animator);
            return;
        }
        var parameters = method.GetParameters();
        // The text is converted to the type of the single parameter, with a point as decimal
        // separator whatever the system's language.
        object?[] values = parameters.Length == 0
            ? []
            : [Convert.ChangeType(call.Value.Length == 0 ? "0" : call.Value, parameters[0].ParameterType, CultureInfo.InvariantCulture)];
        // Reflection wraps what the method throws; the inner exception is logged, and the
        // remaining events still get their calls.
        try
        {
            method.Invoke(component, values);
        }
        catch (TargetInvocationException exception)
        {
            Log.Exception(exception.InnerException!, component);
        }
    }

    static (Component, MethodInfo)? FindMethod(Animator animator, string name)
    {
        // The first component in the node's order that has the method gets the call, and no other.
        foreach (var component in animator.Node.Components)
            if (s_methods.GetOrAdd((component.GetType(), name), static key => FindMethod(key.Item1, key.Item2)) is { } method)
                return (component, method);
        return null;
    }

    static MethodInfo? FindMethod(Type? type, string name)
    {
        if (type == null || type == typeof(Component)) return null;
        // Private methods of a base class are not listed for a derived type, so each type is asked
        // for its own, from the most derived up to, but without, Component.
        var own = type.GetMethods(AnyMethod | BindingFlags.DeclaredOnly);
        return own.FirstOrDefault(method => method.Name == name && Takes(method.GetParameters())) ?? FindMethod(type.BaseType, name);
    }

    static bool Takes(ParameterInfo[] parameters) =>
        parameters.Length == 0 || parameters is [{ ParameterType: var type }]
            && (type == typeof(int) || type == typeof(float) || type == typeof(string) || type == typeof(bool));

    public static IEnumerable<string> FindFaults(Animator animator, AnimationClip clip)
    {
        foreach (var track in clip.Tracks)
            if (AnimatedField.Find(animator.Transform, track.Node, track.Field) == null)
                yield return $"{track.Place}: {animator.Name} has no \"{track.Node}\" with \"{track.Field}\"";
        foreach (var call in clip.Events)
            if (FindMethod(animator, call.Method) == null)
                yield return $"{call.Place}: no component of {animator.Name} has a method \"{call.Method}\"";
    }

    /// <summary>Sets a value only when its time has come, since it may cost.</summary>
    sealed class StepPlayer(AnimatedField field, IReadOnlyList<(float Time, string Value, Sprite? Sprite)> steps)
    {
        readonly object?[] m_values = steps.Select(step => field.Parse(step.Value, step.Sprite)).ToArray();
        /// <summary>
        /// The index of the step last set, or -1 when the next Show must set one.
        /// </summary>
        int m_shown = -1;

        public void Forget() => m_shown = -1;

        public void Show(float time)
        {
            // Searches from the end for the last step whose time has come: with steps at 0, 0.5
            // and 1, a time of 0.7 gives index 1. The first step also counts before its own time.
            var step = steps.Count - 1;
            while (step > 0 && steps[step].Time > time) step--;
            // Without any steps both are -1, so m_values is not touched.
            if (step == m_shown) return;
            m_shown = step;
            field.Set(m_values[step]);
        }
    }
}
