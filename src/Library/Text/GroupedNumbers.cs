using System.Globalization;

namespace DvkLibrary;

/// <summary>How the game writes whole numbers for the player: in groups of three digits, unless a text asks for another form.</summary>
public sealed class GroupedNumbers : IFormatProvider, ICustomFormatter
{
    static readonly GroupedNumbers s_instance = new();

    public static string Format(string text, params ReadOnlySpan<object?> args) => string.Format(s_instance, text, args);

    /// <summary>Small numbers, which scrolling lists show all the time, come without a new string.</summary>
    public static string Of(decimal number) => number is >= 0 and < 1000
        ? ((int)number).ToString(CultureInfo.InvariantCulture)
        : number.ToString("#,0", CultureInfo.InvariantCulture);

    object? IFormatProvider.GetFormat(Type? type) => type == typeof(ICustomFormatter) ? this : null;

    string ICustomFormatter.Format(string? format, object? value, IFormatProvider? provider) => value switch
    {
        int or uint or long or ulong or ushort when string.IsNullOrEmpty(format) => Of(Convert.ToDecimal(value)),
        IFormattable other => other.ToString(format, CultureInfo.InvariantCulture),
        _ => value?.ToString() ?? "",
    };
}
