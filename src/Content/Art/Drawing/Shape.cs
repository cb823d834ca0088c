/*
 * Builds SKPath outlines from smooth curves, simple figures, rows of points and brush strokes.
 * Closed and Open hand their dots to Spline and string the cubics together, while Stroke widens a
 * Trace into two edges that Around joins. Methods assemble in a disposable SKPathBuilder and
 * detach the finished path, which then belongs to the caller.
 */
using System.Numerics;
using SkiaSharp;

namespace Velda.Content.Art.Drawing;

/// <summary>Makes paths from dots, traces and brush strokes.</summary>
public static class Shape
{
    public static SKPath Closed(params ReadOnlySpan<Dot> dots) => Of(dots, closed: true);
    public static SKPath Open(params ReadOnlySpan<Dot> dots) => Of(dots, closed: false);

    static SKPath Of(ReadOnlySpan<Dot> dots, bool closed)
    {
        using var path = new SKPathBuilder();
        bool first = true;
        foreach (var run in Spline.Runs(dots, closed))
        {
            foreach (Cubic c in run)
            {
                // Only the first cubic needs a move: runs follow on from one another, so a second
                // move would break the contour and spoil the filling.
                if (first) path.MoveTo(c.A.X, c.A.Y);
                first = false;
                path.CubicTo(c.B.X, c.B.Y, c.C.X, c.C.Y, c.D.X, c.D.Y);
            }
        }
        if (closed) path.Close();
        return path.Detach();
    }

    public static SKPath Ellipse(float x, float y, float rx, float ry)
    {
        using var path = new SKPathBuilder();
        // The radii are half the width and height: x = 10 with rx = 4 spans 6 to 14.
        path.AddOval(new SKRect(x - rx, y - ry, x + rx, y + ry));
        return path.Detach();
    }

    public static SKPath Box(float left, float top, float right, float bottom)
    {
        using var path = new SKPathBuilder();
        path.AddRect(new SKRect(left, top, right, bottom));
        return path.Detach();
    }

    /// <summary>The area within rows of points that follow one another.</summary>
    public static SKPath Around(params ReadOnlySpan<Vector2[]> rows)
    {
        using var path = new SKPathBuilder();
        bool first = true;
        foreach (Vector2[] row in rows)
        {
            foreach (Vector2 p in row)
            {
                // The flag spans the rows, so they form a single contour and an empty row is
                // simply passed over.
                if (first) path.MoveTo(p.X, p.Y);
                else path.LineTo(p.X, p.Y);
                first = false;
            }
        }
        path.Close();
        return path.Detach();
    }

    /// <summary>A brush stroke: <paramref name="width"/> times the profile, along the curve.</summary>
    public static SKPath Stroke(Trace trace, float width, Func<float, float> profile)
    {
        // The trace needs at least two points, since the profile's fraction divides by last.
        int last = trace.Points.Length - 1;
        var left = new Vector2[last + 1];
        var right = new Vector2[last + 1];
        for (int i = 0; i <= last; i++)
        {
            Vector2 half = trace.Normals[i] * (width / 2 * profile(i / (float)last));
            left[i] = trace.Points[i] + half;
            // The right edge is stored backwards, so the outline runs out along the left and
            // returns along the right without crossing itself at the end.
            right[last - i] = trace.Points[i] - half;
        }
        return Around(left, right);
    }

    public static SKPath Join(params ReadOnlySpan<SKPath> paths)
    {
        using var all = new SKPathBuilder();
        // Contours are only collected, not merged; the source paths stay with the caller.
        foreach (SKPath path in paths) all.AddPath(path);
        return all.Detach();
    }
}
