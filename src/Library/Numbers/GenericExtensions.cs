/*
 * Tests one value against many, or wraps it in an array.
 */
namespace DvkLibrary;

/// <summary>Operations on a value of any type.</summary>
public static class GenericExtensions
{
    public static bool ContainsAny<T>(this T self, params T[] values) => Array.IndexOf(values, self) >= 0;

    /// <summary>
    /// A collection's own Contains decides, so a set's comparer counts.
    /// </summary>
    public static bool ContainsAny<T>(this T self, IEnumerable<T> values) => values.Contains(self);

    public static T[] ToOneArray<T>(this T self) => [self];
}
