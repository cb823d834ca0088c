using System.Globalization;

namespace MasterCreator;

/// <summary>Turns the text of a design cell into a value; text that doesn't fit gives the type's zero.</summary>
public static class MasterCreatorUtility
{
    public static int ToInt(this string? text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public static uint ToUint(this string? text) =>
        uint.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public static float ToFloat(this string? text) =>
        float.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var value) ? value : 0f;

    /// <summary>The times of design tables are Japan time.</summary>
    public static DateTime ToDateTime(this string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : default;

    public static T ToEnum<T>(this string? text) where T : struct, Enum =>
        Enum.TryParse<T>(text, ignoreCase: true, out var value) ? value : default;

    /// <summary>The parts of "[1/2/3]"; the brackets may be missing.</summary>
    public static string[] ToParts(this string text) =>
        text.Replace("[", "").Replace("]", "").Split('/', StringSplitOptions.RemoveEmptyEntries);

    internal static T[] ToArray<T>(this string text, Converter<string, T> convert) => Array.ConvertAll(text.ToParts(), convert);
}
