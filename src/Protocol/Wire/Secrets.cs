using System.Text.RegularExpressions;

namespace Fibra;

/// <summary>The fields that the schema keeps out of logs.</summary>
public static partial class Secrets
{
    static readonly Regex s_values = new($"""(?<="({Names})"\s*:\s*")([^"\\]|\\.)+""");

    /// <summary>A JSON text with stars in place of their values.</summary>
    public static string Mask(string json) => s_values.Replace(json, "***");
}
