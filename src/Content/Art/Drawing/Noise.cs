namespace Velda.Content.Art.Drawing;

/// <summary>Smooth randomness for clouds, mist, stone and paper. Values lie between 0 and 1; the same place gives the same value.</summary>
public static class Noise
{
    public static float At(float x, float y, int seed = 0)
    {
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (u, v) = (Ease(x - column), Ease(y - row));
        var top = Mix(Grain(column, row, seed), Grain(column + 1, row, seed), u);
        var bottom = Mix(Grain(column, row + 1, seed), Grain(column + 1, row + 1, seed), u);
        return Mix(top, bottom, v);
    }

    /// <summary>Several layers of noise, each finer and fainter, turned against each other so that no grid shows.</summary>
    public static float Cloud(float x, float y, int layers = 5, int seed = 0)
    {
        float sum = 0, share = .5f;
        for (var i = 0; i < layers; i++)
        {
            sum += share * At(x, y, seed + i);
            (x, y) = (1.6f * x - 1.2f * y + 7.3f, 1.2f * x + 1.6f * y + 3.1f);
            share *= .5f;
        }
        return sum / (1 - 2 * share);
    }

    public static float Step(float from, float to, float value)
    {
        var t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    static float Grain(int x, int y, int seed)
    {
        var hash = (uint)(x * 374761393 + y * 668265263 + seed * 974634777);
        hash = (hash ^ (hash >> 13)) * 1274126177;
        hash = (hash ^ (hash >> 16)) * 2246822519;
        return ((hash ^ (hash >> 15)) & 0xFFFFFF) / 16777216f;
    }

    static float Ease(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    static float Mix(float a, float b, float t) => a + (b - a) * t;
}
