using System.Numerics;
using SkiaSharp;

namespace Velda.Content.Art.Drawing;

/// <summary>A canvas with the brushes of an illustrator: flat and graded fills, swelling lines, soft shadows, glows.</summary>
public sealed class Easel(SKCanvas canvas)
{
    public SKCanvas Canvas => canvas;

    public void Fill(SKPath path, SKColor colour) => canvas.Fill(path, colour);

    public void Fill(SKPath path, SKShader shader) => canvas.Fill(path, shader);

    /// <summary>Fills with colours that change from one point to another.</summary>
    public void Fill(SKPath path, Vector2 from, Vector2 to, params ReadOnlySpan<(float At, SKColor Colour)> stops) =>
        canvas.Fill(path, Ink.Between(new(from.X, from.Y), new(to.X, to.Y), stops.ToArray()));

    /// <summary>Fills with colours that change from a centre outwards.</summary>
    public void Glow(SKPath path, Vector2 centre, float radius, params ReadOnlySpan<(float At, SKColor Colour)> stops) =>
        canvas.Fill(path, Ink.Around(new(centre.X, centre.Y), radius, stops.ToArray()));

    /// <summary>Fills with soft edges.</summary>
    public void Soft(SKPath path, SKColor colour, float blur, SKBlendMode mode = SKBlendMode.SrcOver) =>
        canvas.Fill(path, colour, blur, mode);

    /// <summary>A soft shadow that falls only on what is already painted, never on the empty ground.</summary>
    public void Cast(SKPath path, float dx, float dy, float blur, SKColor colour)
    {
        canvas.Save();
        canvas.Translate(dx, dy);
        Soft(path, colour, blur, SKBlendMode.SrcATop);
        canvas.Restore();
    }

    /// <summary>A swelling line.</summary>
    public void Line(Trace trace, float width, SKColor colour, Func<float, float>? profile = null)
    {
        using SKPath path = Shape.Stroke(trace, width, profile ?? Profile.Swell);
        Fill(path, colour);
    }

    public void Line(float width, SKColor colour, params ReadOnlySpan<Dot> dots) => Line(new Trace(dots, 4), width, colour);

    /// <summary>The ink around a shape: heavier on the side away from the light, thin at corners.</summary>
    public void Outline(ReadOnlySpan<Dot> dots, float width, SKColor colour, bool closed = true)
    {
        float side = closed ? Winding(dots) : 1;
        foreach (var run in Spline.Runs(dots, closed))
        {
            var trace = new Trace(Walk(run));
            int last = trace.Points.Length - 1;
            bool loop = closed && Vector2.DistanceSquared(trace.Points[0], trace.Points[last]) < .01f;
            Line(trace, width, colour, t =>
            {
                float away = -Vector2.Dot(trace.Normals[(int)(t * last)] * side, Light.Direction);
                float ends = loop ? 1 : .4f + .6f * Math.Min(1, MathF.Sin(MathF.PI * t) * 2.4f);
                return (.72f + .28f * away) * ends;
            });
        }
    }

    /// <summary>Draws only within the shape.</summary>
    public void Within(SKPath path, Action draw) => canvas.Inside(path, draw);

    /// <summary>Draws moved, turned and scaled.</summary>
    public void Placed(float x, float y, float degrees, float scaleX, float scaleY, Action draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        canvas.Scale(scaleX, scaleY);
        draw();
        canvas.Restore();
    }

    /// <summary>Draws on a sheet of its own, laid down as a whole: shadows cast inside stay inside.</summary>
    public void Apart(Action draw, float opacity = 1, SKBlendMode mode = SKBlendMode.SrcOver) => canvas.Layer(opacity, draw, mode);

    static Vector2[] Walk(List<Cubic> run)
    {
        const int steps = 14;
        var points = new Vector2[run.Count * steps + 1];
        points[0] = run[0].A;
        for (int i = 1; i < points.Length; i++) points[i] = run[(i - 1) / steps].At(((i - 1) % steps + 1) / (float)steps);
        return points;
    }

    /// <summary>1 when the left of the way is the outside.</summary>
    static float Winding(ReadOnlySpan<Dot> dots)
    {
        float area = 0;
        for (int i = 0; i < dots.Length; i++)
        {
            Dot a = dots[(i + dots.Length - 1) % dots.Length], b = dots[i];
            area += a.X * b.Y - b.X * a.Y;
        }
        return area > 0 ? 1 : -1;
    }
}

/// <summary>Where the light of every picture comes from: above, a little to the left.</summary>
public static class Light
{
    public static readonly Vector2 Direction = Vector2.Normalize(new Vector2(-.55f, -.83f));
}
