namespace Velda.Content.Art.Drawing;

/// <summary>How the width of a stroke changes along its way (0 to 1).</summary>
public static class Profile
{
    public static readonly Func<float, float> Even = _ => 1;

    /// <summary>Swells in the middle, pointed at both ends.</summary>
    public static readonly Func<float, float> Swell = Taper(.4f, .4f);

    /// <summary>Half a wave: nothing at both ends, full in the middle.</summary>
    public static float Arc(float t) => Math.Max(0, MathF.Sin(MathF.PI * t));

    /// <summary>Starts full and runs out.</summary>
    public static readonly Func<float, float> RunOut = Taper(.06f, .9f);

    /// <summary>Rises over the first part, falls over the last.</summary>
    public static Func<float, float> Taper(float rise, float fall, float least = 0) => t =>
    {
        float k = 1;
        if (t < rise) k = MathF.Sin(MathF.PI / 2 * t / rise);
        if (t > 1 - fall) k = Math.Min(k, MathF.Sin(MathF.PI / 2 * (1 - t) / fall));
        return least + (1 - least) * k;
    };

    /// <summary>0 below 0, 1 above 1, a soft step between.</summary>
    public static float Ease(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }
}
