namespace Velda.Engine;

/// <summary>How a tween speeds up and slows down. Settings keep the numbers: in, out, and both, for each shape.</summary>
public enum Ease
{
    Unset,
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InQuint,
    OutQuint,
    InOutQuint,
    InExponential,
    OutExponential,
    InOutExponential,
    InCircle,
    OutCircle,
    InOutCircle,
    InElastic,
    OutElastic,
    InOutElastic,
    InBack,
    OutBack,
    InOutBack,
    InBounce,
    OutBounce,
    InOutBounce,
}

public static class Eases
{
    /// <summary>How far it overshoots when it swings back.</summary>
    const float Overshoot = 1.70158f;

    /// <summary>The share of the change that is made at a share of the time.</summary>
    public static float Apply(this Ease ease, float t)
    {
        if (ease <= Ease.Linear) return t;
        var shape = (ease - Ease.InSine) / 3;
        return ((ease - Ease.InSine) % 3) switch
        {
            0 => In(shape, t),
            1 => 1f - In(shape, 1f - t),
            _ => t < 0.5f ? In(shape, t * 2f) / 2f : 1f - In(shape, 2f - t * 2f) / 2f,
        };
    }

    static float In(int shape, float t) => shape switch
    {
        0 => 1f - MathF.Cos(t * MathF.PI / 2f),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => t <= 0f ? 0f : MathF.Pow(2f, 10f * (t - 1f)),
        6 => 1f - MathF.Sqrt(Math.Max(0f, 1f - t * t)),
        7 => t is <= 0f or >= 1f ? t : -MathF.Pow(2f, 10f * (t - 1f)) * MathF.Sin((t - 1.075f) * MathF.PI * 2f / 0.3f),
        8 => t * t * ((Overshoot + 1f) * t - Overshoot),
        _ => 1f - Bounce(1f - t),
    };

    static float Bounce(float t)
    {
        const float height = 7.5625f, width = 2.75f;
        if (t < 1f / width) return height * t * t;
        if (t < 2f / width) return height * (t -= 1.5f / width) * t + 0.75f;
        if (t < 2.5f / width) return height * (t -= 2.25f / width) * t + 0.9375f;
        return height * (t -= 2.625f / width) * t + 0.984375f;
    }
}
