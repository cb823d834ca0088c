namespace Velda.Engine;

/// <summary>The one random generator of the game. Tests seed it to repeat a course of events.</summary>
public static class GlobalRandom
{
    static Random _random = new();

    public static void Seed(int seed) => _random = new Random(seed);

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => (float)(_random.Next(1 << 24) / (double)((1 << 24) - 1));

    /// <summary>The upper bound is excluded. An empty range gives its lower bound.</summary>
    public static int Range(int min, int max) => max > min ? _random.Next(min, max) : min;

    /// <summary>Both bounds are included.</summary>
    public static float Range(float min, float max) => min + (max - min) * Value;
}
