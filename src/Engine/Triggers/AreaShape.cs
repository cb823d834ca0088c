/*
 * Decides whether two flat shapes touch, for the pairs and the queries of Triggers alike. Touch
 * first compares the circles around both shapes, then looks for a direction in which their extents
 * leave a gap. Edges supply such directions for outlines, and the nearest corner supplies one for
 * a circle against an outline. A CornerCount of 0 marks a circle, whose Corners are not read.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Velda.Engine;

[InlineArray(4)]
struct FourPoints
{
    Vector2 m_first;
}

/// <summary>A circle, or a convex outline of up to four corners; two corners make a line.</summary>
struct AreaShape
{
    public FourPoints Corners;
    public int CornerCount;
    public Vector2 Middle;
    /// <summary>
    /// For an outline this is the circle around it, which only the early test in Touch uses; it has
    /// to reach every corner, or shapes that do touch are turned away.
    /// </summary>
    public float Radius;

    public static AreaShape Circle(Vector2 middle, float radius) => new() { Middle = middle, Radius = radius };

    public static AreaShape Line(Vector2 from, Vector2 to)
    {
        var line = new AreaShape { CornerCount = 2, Middle = (from + to) / 2f, Radius = Vector2.Distance(from, to) / 2f };
        (line.Corners[0], line.Corners[1]) = (from, to);
        return line;
    }

    /// <summary>Two convex shapes touch unless some direction separates them.</summary>
    public static bool Touch(in AreaShape a, in AreaShape b)
    {
        var reach = a.Radius + b.Radius;
        if (Vector2.DistanceSquared(a.Middle, b.Middle) > reach * reach) return false;
        if (a.CornerCount == 0 && b.CornerCount == 0) return true;
        return !SeparatedByEdges(a, a, b) && !SeparatedByEdges(b, a, b) && !SeparatedByCorner(a, b) && !SeparatedByCorner(b, a);
    }

    static bool SeparatedByEdges(in AreaShape of, in AreaShape a, in AreaShape b)
    {
        for (var i = 0; i < of.CornerCount; i++)
        {
            var edge = of.Corners[(i + 1) % of.CornerCount] - of.Corners[i];
            if (IsGap(new Vector2(-edge.Y, edge.X), a, b)) return true;
            // A line has no width: its own direction counts too.
            if (of.CornerCount == 2 && IsGap(edge, a, b)) return true;
        }
        return false;
    }

    /// <summary>A circle may lie off a corner, where no edge separates them.</summary>
    static bool SeparatedByCorner(in AreaShape circle, in AreaShape outline)
    {
        if (circle.CornerCount != 0 || outline.CornerCount == 0) return false;
        var nearest = outline.Corners[0];
        for (var i = 1; i < outline.CornerCount; i++)
            if (Vector2.DistanceSquared(outline.Corners[i], circle.Middle) < Vector2.DistanceSquared(nearest, circle.Middle))
                nearest = outline.Corners[i];
        return IsGap(nearest - circle.Middle, circle, outline);
    }

    static bool IsGap(Vector2 direction, in AreaShape a, in AreaShape b)
    {
        // Two equal corners, or a circle's middle right on a corner, give no direction, and
        // normalizing zero would yield NaN.
        if (direction == Vector2.Zero) return false;
        // Extent adds Radius in world units, so the direction needs length 1: at length 2 the dot
        // products would double but the radius would not.
        direction = Vector2.Normalize(direction);
        var (minA, maxA) = a.Extent(direction);
        var (minB, maxB) = b.Extent(direction);
        // Extents that share just an end point leave no gap.
        return maxA < minB || maxB < minA;
    }

    readonly (float Min, float Max) Extent(Vector2 direction)
    {
        if (CornerCount == 0) return (Vector2.Dot(Middle, direction) - Radius, Vector2.Dot(Middle, direction) + Radius);
        var (min, max) = (float.PositiveInfinity, float.NegativeInfinity);
        for (var i = 0; i < CornerCount; i++)
        {
            var at = Vector2.Dot(Corners[i], direction);
            (min, max) = (MathF.Min(min, at), MathF.Max(max, at));
        }
        return (min, max);
    }
}
