using System.Numerics;

namespace DvkLibrary;

/// <summary>Interpolations and curves.</summary>
public static class MathfUtils
{
    /// <summary>Goes on beyond both ends.</summary>
    public static float Lerp(float start, float end, float value) => end * value + (1 - value) * start;

    /// <summary>Eases in and out.</summary>
    public static float Hermite(float start, float end, float value) => Between(start, end, value * value * (3 - 2 * value));

    /// <summary>Eases out.</summary>
    public static float Sinerp(float start, float end, float value) => Between(start, end, MathF.Sin(value * MathF.PI * 0.5f));

    /// <summary>Eases in.</summary>
    public static float Coserp(float start, float end, float value) => Between(start, end, 1 - MathF.Cos(value * MathF.PI * 0.5f));

    /// <summary>Overshoots the end like a spring, then settles on it.</summary>
    public static float Berp(float start, float end, float value)
    {
        value = Math.Clamp(value, 0, 1);
        var swing = MathF.Sin(value * MathF.PI * (0.2f + 2.5f * value * value * value));
        var share = (value + swing * MathF.Pow(1 - value, 2.2f)) * (1 + 1.2f * (1 - value));
        return start + (end - start) * share;
    }

    /// <summary>How far x is on the way from min to max, from 0 to 1, eased at both ends.</summary>
    public static float SmoothStep(float min, float max, float x)
    {
        var share = (MathF.Min(MathF.Max(x, min), max) - min) / (max - min);
        return 3 * share * share - 2 * share * share * share;
    }

    public static float Bounce(float x) => MathF.Abs(MathF.Sin(6.28f * (x + 1) * (x + 1)) * (1 - x));

    public static bool Approx(float val, float about, float range) => MathF.Abs(val - about) < range;

    public static bool Approx(Vector3 val, Vector3 about, float range) => (val - about).LengthSquared() < range * range;

    /// <summary>Between two angles in degrees, the shorter way round.</summary>
    public static float Clerp(float start, float end, float value)
    {
        var way = end - start;
        if (way < -180) way += 360;
        else if (way > 180) way -= 360;
        return start + way * value;
    }

    /// <summary>Into low to below high.</summary>
    public static int Wrap(int value, int low, int high)
    {
        var rest = (value - low) % (high - low);
        return rest < 0 ? rest + high : rest + low;
    }

    /// <summary>The cubic curve with two control points.</summary>
    public static float BezierCurve(float p1, float p2, float p3, float p4, float t)
    {
        var left = 1 - t;
        return left * left * left * p1 + 3 * left * left * t * p2 + 3 * left * t * t * p3 + t * t * t * p4;
    }

    public static Vector2 BezierCurve(Vector2 p1, Vector2 p2, Vector2 p3, Vector2 p4, float t) =>
        new(BezierCurve(p1.X, p2.X, p3.X, p4.X, t), BezierCurve(p1.Y, p2.Y, p3.Y, p4.Y, t));

    /// <summary>The quadratic curve with one control point.</summary>
    public static float B_SplineCurve(float p1, float p2, float p3, float t)
    {
        var left = 1 - t;
        return left * left * p1 + 2 * t * left * p2 + t * t * p3;
    }

    public static Vector2 B_SplineCurveY(Vector2 p1, Vector2 p2, Vector2 p3, float t) =>
        new(B_SplineCurve(p1.X, p2.X, p3.X, t), B_SplineCurve(p1.Y, p2.Y, p3.Y, t));

    /// <summary>The point of an endless line that is nearest to a point.</summary>
    public static Vector3 NearestPoint(Vector3 lineStart, Vector3 lineEnd, Vector3 point) =>
        lineStart + (lineEnd - lineStart) * ShareAlong(lineStart, lineEnd, point);

    /// <summary>The same, but not beyond the ends.</summary>
    public static Vector3 NearestPointStrict(Vector3 lineStart, Vector3 lineEnd, Vector3 point) =>
        Vector3.Lerp(lineStart, lineEnd, Math.Clamp(ShareAlong(lineStart, lineEnd, point), 0, 1));

    /// <summary>0 when the line has no length.</summary>
    static float ShareAlong(Vector3 start, Vector3 end, Vector3 point)
    {
        var way = end - start;
        var length = way.LengthSquared();
        return length > 1e-10f ? Vector3.Dot(point - start, way) / length : 0;
    }

    static float Between(float start, float end, float share) => start + (end - start) * Math.Clamp(share, 0, 1);
}

/// <summary>Responses to a ratio.</summary>
public class CInterpolation
{
    public static float exponential(float t, int e) => MathF.Pow(t, e);

    public static float exponential(float target, float now, int e) => exponential(now / target, e);

    /// <summary>1 at a ratio of 1, and 0 from a b-th of it down.</summary>
    public static float logarithm(float t, float b = 10) => t == 0 ? 0 : MathF.Max(0, (float)Math.Log(t, b) + 1);

    public static float logarithm(float target, float now, float b) => logarithm(now / target, b);
}
