using Velda.Engine;

namespace DvkLibrary;

/// <summary>Draws from the game's one random generator.</summary>
public static class RandomUtils
{
    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => Chance.Value;

    public static bool BoolValue => Range(2) == 0;

    /// <summary>From 0 to below max.</summary>
    public static int Range(int max) => Chance.Range(0, max);

    /// <summary>From min to below max.</summary>
    public static int Range(int min, int max) => Chance.Range(min, max);

    /// <summary>From min to max, both included.</summary>
    public static float Range(float min, float max) => Chance.Range(min, max);

    public static T Random<T>(params T[] values) => values[Range(values.Length)];
}
