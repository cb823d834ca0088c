using System.Numerics;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>Moves a value from a start to an end along a named curve.</summary>
public static class Easing
{
    /// <summary>After the first, each curve has three members: it speeds up, slows down, or does both.</summary>
    public enum TYPE
    {
        LINER,
        QUADRATIC_IN,
        QUADRATIC_OUT,
        QUADRATIC_IN_OUT,
        CUBIC_IN,
        CUBIC_OUT,
        CUBIC_IN_OUT,
        QUARTIC_IN,
        QUARTIC_OUT,
        QUARTIC_IN_OUT,
        QUINTIC_IN,
        QUINTIC_OUT,
        QUINTIC_IN_OUT,
        SINUSOIDAL_IN,
        SINUSOIDAL_OUT,
        SINUSOIDAL_IN_OUT,
        EXPONENTIAL_IN,
        EXPONENTIAL_OUT,
        EXPONENTIAL_IN_OUT,
        CIRCULAR_IN,
        CIRCULAR_OUT,
        CIRCULAR_IN_OUT,
    }

    public static float Func(float from, float to, float t, TYPE type = TYPE.LINER) => from + (to - from) * Progress(t, type);

    public static Vector3 Func(Vector3 from, Vector3 to, float t, TYPE type = TYPE.LINER) => from + (to - from) * Progress(t, type);

    public static Color Func(Color from, Color to, float t, TYPE type = TYPE.LINER)
    {
        var progress = Progress(t, type);
        return new Color(Move(from.R, to.R), Move(from.G, to.G), Move(from.B, to.B), Move(from.A, to.A));

        float Move(float start, float end) => start + (end - start) * progress;
    }

    /// <summary>The share of the way that is done; an unknown curve never leaves the start.</summary>
    static float Progress(float t, TYPE type)
    {
        if (type == TYPE.LINER) return t;
        if (type is < TYPE.LINER or > TYPE.CIRCULAR_IN_OUT) return 0;

        // A curve that slows down is the one that speeds up, seen from the end.
        var curve = type - ((int)type - 1) % 3;
        return (type - curve) switch
        {
            0 => SpeedUp(t, curve),
            1 => 1 - SpeedUp(1 - t, curve),
            _ when t < 0.5f => SpeedUp(2 * t, curve) / 2,
            _ => 1 - SpeedUp(2 - 2 * t, curve) / 2,
        };
    }

    static float SpeedUp(float t, TYPE curve) => curve switch
    {
        TYPE.QUADRATIC_IN => t * t,
        TYPE.CUBIC_IN => t * t * t,
        TYPE.QUARTIC_IN => t * t * t * t,
        TYPE.QUINTIC_IN => t * t * t * t * t,
        TYPE.SINUSOIDAL_IN => 1 - MathF.Cos(t * MathF.PI / 2),
        TYPE.EXPONENTIAL_IN => MathF.Pow(2, 10 * (t - 1)),
        _ => 1 - MathF.Sqrt(1 - t * t),
    };
}
