/*
 * Describes objects as name:value pairs found by reflection, and offers number and name
 * conversions for values typed as object. The real work of formatting, joining and changing case
 * is left to the string extensions. Members come from the runtime type, not from the static type
 * T.
 */
using System.Reflection;

namespace DvkLibrary;

/// <summary>Objects as texts.</summary>
public static class ObjectExtensions
{
    const string SEPARATOR = ",";
    const string FORMAT = "{0}:{1}";

    /// <summary>The public fields with their values.</summary>
    public static string ToStringFields<T>(this T obj) where T : notnull =>
        obj.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Select(field => FORMAT.FormatWith(field.Name, field.GetValue(obj))).ConcatWith(SEPARATOR);

    /// <summary>The public properties with their values.</summary>
    public static string ToStringProperties<T>(this T obj) where T : notnull =>
        obj.GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public).Where(property => property.CanRead)
            .Select(property => FORMAT.FormatWith(property.Name, property.GetValue(obj))).ConcatWith(SEPARATOR);

    /// <summary>
    /// The separator is written even if one half is empty: an object with only a property X of 1
    /// gives ",X:1".
    /// </summary>
    public static string ToStringReflection<T>(this T obj) where T : notnull => obj.ToStringFields() + SEPARATOR + obj.ToStringProperties();

    /// <summary>A number in groups of three digits: 1,234,567.</summary>
    public static string FormatWithComma(this object? self) => "{0:#,##0}".FormatWith(self);

    /// <summary>
    /// Lowering first makes ICON_ID into IconId. The last call binds to the overload for string, so
    /// it does not come back here.
    /// </summary>
    public static string SnakeToUpperCamel(this object self) => self.ToString()!.ToLowerInvariant().SnakeToUpperCamel();

    public static string SnakeToLowerCamel(this object self) => self.ToString()!.ToLowerInvariant().SnakeToLowerCamel();
}
