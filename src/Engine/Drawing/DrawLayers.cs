namespace Velda.Engine;

/// <summary>Named layers of the drawing order, from back to front. Whatever names none is in "Default".</summary>
public static class DrawLayers
{
    const string Default = "Default";

    static string[] s_names = [Default];

    /// <summary>Names all layers, back to front; "Default" is one of them.</summary>
    public static void Set(params string[] backToFront) =>
        s_names = backToFront.Contains(Default) ? backToFront : throw new ArgumentException($"'{Default}' is missing.");

    /// <summary>The layer's place, 0 for the default layer, negative behind it.</summary>
    public static int OrderOf(string name)
    {
        var index = Array.IndexOf(s_names, name);
        return index < 0 ? 0 : index - Array.IndexOf(s_names, Default);
    }
}
