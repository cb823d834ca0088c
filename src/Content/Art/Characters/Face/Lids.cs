using System.Numerics;

namespace Velda.Content.Art.Characters;

/// <summary>Where the lids of an eye stand in a mood. x runs outwards from the eye's middle.</summary>
/// <param name="Merry">From 0 to 1: shut lids curve up instead of down.</param>
readonly record struct Lids(EyeShape Eye, float Open = 1, float Cheek = 0, float Brow = 0, float Merry = 0)
{
    /// <summary>Lashes lie flatter on a shut eye.</summary>
    public float Squash => .62f + .38f * Math.Min(1, Open);

    /// <summary>Anger presses the inner half down, grief the outer one.</summary>
    public float Upper(float x)
    {
        float t = Along(x), pressed = Brow < 0 ? -Brow / 13 * .50f * (1 - t) : Brow / 13 * .36f * t;
        return float.Lerp(Shut(t), Corners(t) - (Eye.Top + 2) * Arch(t, .92f + Eye.Peak, .56f) * (1 - pressed), Open);
    }

    public float Lower(float x)
    {
        float t = Along(x);
        return float.Lerp(Shut(t), Corners(t) + (Eye.Bottom - 1) * (1 - Cheek) * Arch(t, 1.12f, .52f), Math.Min(1, Open));
    }

    /// <summary>From the inner corner, 0, to the outer one; closer together where the lids are steep.</summary>
    public float Across(float share) => -Eye.Width * MathF.Cos(MathF.PI * share);

    public Vector2[] Line(Func<float, float> lid, float from = 0, float to = 1)
    {
        const int steps = 28;
        var line = new Vector2[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            float x = Across(float.Lerp(from, to, i / (float)steps));
            line[i] = new(x, lid(x));
        }
        return line;
    }

    float Along(float x) => Math.Clamp((x / Eye.Width + 1) / 2, 0, 1);

    float Corners(float t) => float.Lerp(3 + Eye.Slant * .4f, 1 - Eye.Slant * .6f, t);

    float Shut(float t) => Corners(t) + float.Lerp(Eye.Bottom * .55f, -Eye.Top * .50f, Merry) * Arch(t, 1, 1);

    static float Arch(float t, float lean, float fullness) => MathF.Pow(Math.Max(0, MathF.Sin(MathF.PI * MathF.Pow(t, lean))), fullness);
}
