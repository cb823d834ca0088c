/*
 * Keeps one name for each layer number from 0 to 31 and turns layer numbers into bit masks.
 */
namespace Velda.Engine;

/// <summary>The 32 node layers and their names.</summary>
public static class Layers
{
    static readonly string[] s_names = new string[32];

    public static void SetName(int layer, string name) => s_names[layer] = name;

    public static string NameOf(int layer) => s_names[layer] ?? "";

    /// <summary>The layer's number, or -1.</summary>
    public static int Find(string name) => Array.IndexOf(s_names, name);

    /// <summary>
    /// Layers 0 and 3 give 1 | 8 = 9; no layers give 0.
    /// </summary>
    public static uint Mask(params ReadOnlySpan<int> layers)
    {
        var mask = 0u;
        foreach (var layer in layers) mask |= 1u << layer;
        return mask;
    }
}
