namespace Velda.Engine;

/// <summary>The one random generator of the game; seeded, it repeats itself.</summary>
public static class Chance
{
    static Random s_random = new();

    public static void Seed(int seed) => s_random = new Random(seed);

    /// <summary>0 to 1, both included.</summary>
    public static float Value => s_random.Next(1 << 24) / (float)((1 << 24) - 1);

    /// <summary>The upper bound is excluded.</summary>
    public static int Range(int from, int to) => to <= from ? from : s_random.Next(from, to);

    /// <summary>Both bounds are included.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;
}
