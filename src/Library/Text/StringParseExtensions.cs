using System.Globalization;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>
/// Reads a value from a text. For each type: <c>ToInt</c> fails on a text that holds none, <c>ToIntOrNull</c> and
/// <c>ToIntOrDefault</c> give something else, <c>IsInt</c> only tells. Numbers and dates are read in the program's
/// fixed culture.
/// </summary>
[RepeatFor("Int int", "SByte sbyte", "Byte byte", "Short short", "UShort ushort", "UInt uint", "Long long", "ULong ulong",
    "Float float", "Double double", "Decimal decimal", "Char char", "DateTime DateTime", "Boolean bool")]
public static partial class StringParseExtensions
{
    public static int ToInt(this string? self) => Values<int>.Parse(self!);

    public static int? ToIntOrNull(this string? self) => Values<int>.TryParse(self, out var value) ? value : null;

    public static int ToIntOrDefault(this string? self, int defaultValue) =>
        Values<int>.TryParse(self, out var value) ? value : defaultValue;

    public static bool IsInt(this string? self) => Values<int>.TryParse(self, out _);

    public static T ToEnum<T>(this string self) where T : struct, Enum => EnumUtils.Parse<T>(self);

    public static T? ToEnumOrNull<T>(this string? self) where T : struct, Enum => Enum.TryParse(self, out T value) ? value : null;

    public static T ToEnumOrDefault<T>(this string? self, T defaultValue) where T : struct, Enum =>
        Enum.TryParse(self, out T value) ? value : defaultValue;

    static class Values<T> where T : IParsable<T>
    {
        public static T Parse(string text) => T.Parse(text, FixedCulture.Value);

        public static bool TryParse(string? text, out T value) => T.TryParse(text, FixedCulture.Value, out value!);
    }
}
