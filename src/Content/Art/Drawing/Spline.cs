/*
 * Computes smooth cubic curves through a list of dots. Runs cuts the list at sharp dots, and Fit
 * handles a run by measuring chords and turns, letting Angles settle the tangents and using Reach
 * for the handle lengths. Dots at a corner belong to both neighbouring runs, which are fitted
 * independently, so the direction may jump there.
 */
using System.Numerics;

namespace Velda.Content.Art.Drawing;

/// <summary>One cubic piece of a curve.</summary>
public readonly record struct Cubic(Vector2 A, Vector2 B, Vector2 C, Vector2 D)
{
    public Vector2 At(float t)
    {
        float u = 1 - t;
        return u * u * u * A + 3 * u * u * t * B + 3 * u * t * t * C + t * t * t * D;
    }
}

/// <summary>Round, calm curves through few dots, after John Hobby: the shape a practised hand would draw.</summary>
public static class Spline
{
    const int Rounds = 40;

    /// <summary>The pieces of the curve, split into runs at its corners.</summary>
    public static List<List<Cubic>> Runs(ReadOnlySpan<Dot> dots, bool closed)
    {
        var runs = new List<List<Cubic>>();
        // A closed curve with a corner starts at its first one, so that no run has to wrap past
        // the end of the list. Without a corner it is fitted as one loop.
        int corner = -1;
        for (int i = 0; closed && i < dots.Length && corner < 0; i++)
            corner = dots[i].Bend == Bend.Sharp ? i : -1;

        if (closed && corner < 0)
        {
            runs.Add(Fit(Points(dots), closed: true));
            return runs;
        }

        // An open curve needs at least one dot, and a single one yields no runs. A closed curve
        // takes one more step to return to its start: six dots with corners at 0 and 3 give the
        // runs 0-1-2-3 and 3-4-5-0.
        int start = Math.Max(0, corner), steps = closed ? dots.Length : dots.Length - 1;
        var run = new List<Vector2> { dots[start].At };
        for (int i = 1; i <= steps; i++)
        {
            Dot dot = dots[(start + i) % dots.Length];
            run.Add(dot.At);
            if (dot.Bend != Bend.Sharp && i != steps) continue;
            runs.Add(Fit([.. run], closed: false));
            run = [dot.At];
        }
        return runs;
    }

    static Vector2[] Points(ReadOnlySpan<Dot> dots)
    {
        var points = new Vector2[dots.Length];
        for (int i = 0; i < points.Length; i++) points[i] = dots[i].At;
        return points;
    }

    static List<Cubic> Fit(Vector2[] p, bool closed)
    {
        int n = p.Length, pieces = closed ? n : n - 1;
        // Two points make a straight piece with its handles at the thirds.
        if (!closed && n == 2) return [new Cubic(p[0], Vector2.Lerp(p[0], p[1], 1 / 3f), Vector2.Lerp(p[0], p[1], 2 / 3f), p[1])];

        var length = new double[pieces];
        // The lower limit keeps coinciding dots from causing a division by zero in Angles.
        for (int k = 0; k < pieces; k++) length[k] = Math.Max(1e-4, Vector2.Distance(p[k], p[(k + 1) % n]));

        var turn = new double[n];
        // The ends of an open run have no turn and keep zero.
        for (int k = closed ? 0 : 1; k < (closed ? n : n - 1); k++) turn[k] = Turn(p[k] - p[(k + n - 1) % n], p[(k + 1) % n] - p[k]);

        double[] leave = Angles(turn, length, closed);
        var cubics = new List<Cubic>(pieces);
        for (int k = 0; k < pieces; k++)
        {
            int next = (k + 1) % n;
            // Leaving angle, arriving angle and turn add up to zero at a dot, which gives the
            // pieces on both sides the same tangent.
            double arrive = -turn[next] - leave[next];
            Vector2 way = p[next] - p[k];
            cubics.Add(new Cubic(
                p[k],
                p[k] + Rotate(way, leave[k]) * Reach(leave[k], arrive),
                p[next] - Rotate(way, -arrive) * Reach(arrive, leave[k]),
                p[next]));
        }
        return cubics;
    }

    /// <summary>The angle between chord and tangent at each point, by relaxation.</summary>
    static double[] Angles(double[] turn, double[] length, bool closed)
    {
        int n = turn.Length;
        var angle = new double[n];
        for (int round = 0; round < Rounds; round++)
        {
            for (int k = 0; k < n; k++)
            {
                // At open ends the outermost piece gets equal leaving and arriving angles, so it
                // bends evenly.
                if (!closed && k == 0) angle[k] = -turn[1] - angle[1];
                else if (!closed && k == n - 1) angle[k] = -angle[k - 1];
                else
                {
                    int before = (k + n - 1) % n, after = (k + 1) % n;
                    double a = 1 / length[before % length.Length], b = 1 / length[k];
                    // Values are updated in place and used at once. Shorter chords weigh more.
                    // Four dots on a square, turning 90 degrees each, settle at -45, the tangents
                    // of a circle.
                    angle[k] = (-2 * a * turn[k] - b * turn[after] - a * angle[before] - b * angle[after]) / (2 * a + 2 * b);
                }
            }
        }
        return angle;
    }

    /// <summary>
    /// Signed, from -π to π; positive is clockwise on a canvas whose y points down, matching
    /// Rotate.
    /// </summary>
    static double Turn(Vector2 from, Vector2 to) =>
        Math.Atan2(from.X * to.Y - from.Y * to.X, Vector2.Dot(from, to));

    static Vector2 Rotate(Vector2 v, double angle)
    {
        var (sin, cos) = Math.SinCos(angle);
        return new Vector2((float)(v.X * cos - v.Y * sin), (float)(v.X * sin + v.Y * cos));
    }

    /// <summary>
    /// Returns the handle's length as a share of the chord: 1/3 when both angles are zero, about
    /// .39 when both are 45 degrees.
    /// </summary>
    static float Reach(double leave, double arrive)
    {
        double a = Math.Sqrt(2) * (Math.Sin(leave) - Math.Sin(arrive) / 16) * (Math.Sin(arrive) - Math.Sin(leave) / 16)
            * (Math.Cos(leave) - Math.Cos(arrive));
        return (float)((2 + a) / (3 * (1 + .5 * (Math.Sqrt(5) - 1) * Math.Cos(leave) + .5 * (3 - Math.Sqrt(5)) * Math.Cos(arrive))));
    }
}
