/*
 * Turns a curve into a row of points with a normal at each and a total length, so that other code
 * can ask for places along it or beside it. Dots go through Sample, which spaces the points
 * evenly; a ready array is taken as it is, and then t counts points, not distance. At and NormalAt
 * both read through Between, which needs at least two points. Part and Offset build a new Trace
 * and leave this one unchanged.
 */
using System.Numerics;

namespace Velda.Content.Art.Drawing;

/// <summary>A curve as evenly spaced points, to walk along: t runs from 0 to 1. The normal points left of the way.</summary>
public sealed class Trace
{
    public readonly Vector2[] Points;
    public readonly Vector2[] Normals;
    public readonly float Length;

    public Trace(ReadOnlySpan<Dot> dots, float step = 6, bool closed = false) : this(Sample(dots, step, closed)) { }

    public Trace(Vector2[] points)
    {
        // The array itself is kept, not a copy. Changing it later would leave Normals and Length
        // out of step.
        Points = points;
        Normals = new Vector2[points.Length];
        for (int i = 0; i < points.Length; i++)
        {
            // The direction runs from the point before to the point after; the two ends have only
            // one neighbour and use themselves instead. A way of (1, 0) gives the normal (0, -1).
            Vector2 way = points[Math.Min(points.Length - 1, i + 1)] - points[Math.Max(0, i - 1)];
            float length = way.Length();
            Normals[i] = length < 1e-6f ? new Vector2(0, -1) : new Vector2(way.Y, -way.X) / length;
            if (i > 0) Length += Vector2.Distance(points[i - 1], points[i]);
        }
    }

    public Vector2 At(float t) => Between(Points, t);
    public Vector2 NormalAt(float t) => Between(Normals, t);

    /// <summary>The point beside the curve, to the left for a positive offset.</summary>
    public Vector2 Beside(float t, float offset) => At(t) + NormalAt(t) * offset;

    /// <summary>A part of the curve.</summary>
    public Trace Part(float from, float to) => Offset(from, to, _ => 0);

    /// <summary>A part of the curve, moved sideways by a changing distance.</summary>
    public Trace Offset(float from, float to, Func<float, float> offset)
    {
        // One step for about 5 units: half of a curve 300 long gets 30 steps, thus 31 points. When
        // from is greater than to, the part runs backwards.
        int points = Math.Clamp((int)(Length * Math.Abs(to - from) / 5), 16, 200);
        var moved = new Vector2[points + 1];
        for (int i = 0; i <= points; i++)
        {
            float t = from + (to - from) * i / points;
            moved[i] = Beside(t, offset(t));
        }
        return new Trace(moved);
    }

    static Vector2 Between(Vector2[] values, float t)
    {
        float x = Math.Clamp(t, 0, 1) * (values.Length - 1);
        // At t = 1 the index would be the last point, which has no successor; held one lower, the
        // blend reaches that point with a weight of 1.
        int i = Math.Min((int)x, values.Length - 2);
        Vector2 value = Vector2.Lerp(values[i], values[i + 1], x - i);
        // Beyond 1 the last segment is carried on straight: with 11 points, t = 1.1 adds it once
        // more. Below 0 the first value stays.
        return t <= 1 ? value : value + (values[^1] - values[^2]) * (t - 1) * (values.Length - 1);
    }

    static Vector2[] Sample(ReadOnlySpan<Dot> dots, float step, bool closed)
    {
        const int fine = 24;
        var points = new List<Vector2>();
        foreach (var run in Spline.Runs(dots, closed))
            foreach (Cubic piece in run)
                for (int i = points.Count == 0 ? 0 : 1; i <= fine; i++) points.Add(piece.At(i / (float)fine));

        var reached = new float[points.Count];
        for (int i = 1; i < reached.Length; i++) reached[i] = reached[i - 1] + Vector2.Distance(points[i - 1], points[i]);

        // The limits outweigh the step: a length of 30 at step 6 would give 5 parts, but gets 10
        // of 3 units each.
        int count = Math.Clamp((int)(reached[^1] / step), 10, 240);
        var even = new Vector2[count + 1];
        // The goals only grow, so j never has to go back and one pass over the fine points is
        // enough.
        for (int i = 0, j = 0; i <= count; i++)
        {
            float goal = reached[^1] * i / count;
            while (j < reached.Length - 2 && reached[j + 1] < goal) j++;
            float gap = reached[j + 1] - reached[j];
            even[i] = Vector2.Lerp(points[j], points[j + 1], gap < 1e-6f ? 0 : Math.Clamp((goal - reached[j]) / gap, 0, 1));
        }
        return even;
    }
}
