/*
 * Keeps the enabled areas in s_areas and compares them once a frame, when Loop runs Step. Step
 * measures them, tells the pairs that have parted, then tells overlapping pairs that they entered
 * or stay. s_touching carries the pairs from frame to frame, which is how an enter is told from a
 * stay. The queries go through s_areas themselves and measure anew, so they don't wait for Step.
 */
using System.Numerics;

namespace Velda.Engine;

/// <summary>Tells areas of each other once a frame, and answers what lies where.</summary>
public static class Triggers
{
    static readonly List<TriggerArea> s_areas = [];
    static readonly List<(AreaShape Shape, TriggerArea Area)> s_shapes = [];
    static readonly HashSet<(TriggerArea, TriggerArea)> s_touching = [];
    static readonly List<(TriggerArea, TriggerArea)> s_left = [];

    static Triggers() => Loop.On(FramePhase.Triggers, Step);

    internal static void Add(TriggerArea area) => s_areas.Add(area);

    internal static void Remove(TriggerArea area)
    {
        s_areas.Remove(area);
        // Copied out first because TellLeft takes pairs from s_touching, which must not change
        // while it is being enumerated.
        s_left.AddRange(s_touching.Where(pair => pair.Item1 == area || pair.Item2 == area));
        TellLeft();
    }

    public static List<TriggerArea> AtPoint(Vector2 point, uint layers = uint.MaxValue) => Find(AreaShape.Circle(point, 0f), layers);

    public static List<TriggerArea> InCircle(Vector2 middle, float radius, uint layers = uint.MaxValue) =>
        Find(AreaShape.Circle(middle, radius), layers);

    /// <summary>Everything that the line meets, nearest to its beginning first.</summary>
    public static List<TriggerArea> OnLine(Vector2 from, Vector2 to, uint layers = uint.MaxValue)
    {
        var found = Find(AreaShape.Line(from, to), layers);
        // Goes by the middles, not by where the line enters: seen from x = 0, a circle at 5 with
        // radius 1 comes before one at 10 with radius 9.
        found.Sort((a, b) => Vector2.DistanceSquared(a.Round.Middle, from).CompareTo(Vector2.DistanceSquared(b.Round.Middle, from)));
        return found;
    }

    static List<TriggerArea> Find(in AreaShape shape, uint layers)
    {
        var found = new List<TriggerArea>();
        foreach (var area in s_areas)
            if ((layers >> area.Node.Layer & 1) != 0 && AreaShape.Touch(shape, area.Measure())) found.Add(area);
        return found;
    }

    static void Step()
    {
        s_shapes.Clear();
        if (s_areas.Count < 2) return;
        foreach (var area in s_areas) s_shapes.Add((area.Measure(), area));
        s_shapes.Sort(static (a, b) => (a.Shape.Middle.X - a.Shape.Radius).CompareTo(b.Shape.Middle.X - b.Shape.Radius));
        foreach (var pair in s_touching)
            if (!AreaShape.Touch(pair.Item1.Measure(), pair.Item2.Measure())) s_left.Add(pair);
        TellLeft();
        for (var i = 0; i < s_shapes.Count; i++)
        {
            var end = s_shapes[i].Shape.Middle.X + s_shapes[i].Shape.Radius;
            // The shapes are sorted by left edge, so the first one beyond this right edge ends the
            // search: for a shape from 0 to 2, one that starts at 2.1 and those after it are
            // skipped.
            for (var j = i + 1; j < s_shapes.Count && s_shapes[j].Shape.Middle.X - s_shapes[j].Shape.Radius <= end; j++)
                if (AreaShape.Touch(s_shapes[i].Shape, s_shapes[j].Shape)) TellTouching(s_shapes[i].Area, s_shapes[j].Area);
        }
    }

    static void TellTouching(TriggerArea a, TriggerArea b)
    {
        // Whoever was told before may have switched one of them off.
        if (!a.IsRunning || !b.IsRunning) return;
        // The lower Id goes first, so the same pair is found again whichever way the sort puts the
        // two.
        var pair = a.Id < b.Id ? (a, b) : (b, a);
        if (s_touching.Add(pair)) Tell(pair, static (handler, other) => handler.OnTriggerEnter(other));
        else Tell(pair, static (handler, other) => handler.OnTriggerStay(other));
    }

    static void TellLeft()
    {
        // A handler may switch an area off, which leads through Remove back into here; taking the
        // last entry afresh and checking s_touching keeps an exit from being told twice.
        while (s_left.Count > 0)
        {
            var pair = s_left[^1];
            s_left.RemoveAt(s_left.Count - 1);
            if (s_touching.Remove(pair)) Tell(pair, static (handler, other) => handler.OnTriggerExit(other));
        }
    }

    static void Tell((TriggerArea A, TriggerArea B) pair, Action<ITriggerHandler, TriggerArea> message)
    {
        Tell(pair.A, pair.B, message);
        Tell(pair.B, pair.A, message);
    }

    static void Tell(TriggerArea area, TriggerArea other, Action<ITriggerHandler, TriggerArea> message)
    {
        var components = area.Node.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ITriggerHandler handler && components[i] is SceneComponent component)
                Guard.Call(component, (handler, other, message), static (_, call) => call.message(call.handler, call.other));
    }
}
