using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Velda.Engine;

/// <summary>Turns the texts of scene files into values of the fields' types.</summary>
public static class FieldText
{
    static readonly ConcurrentDictionary<Type, Func<string, object>> s_parsers = new();

    /// <summary>Written as numbers with blanks between them, in the order of their members.</summary>
    static readonly Type[] s_numberTypes = [typeof(Vector2), typeof(Vector3), typeof(Vector4), typeof(Rect), typeof(Border)];

    /// <summary>
    /// Lists are separated by blanks, lists of texts by "|", lists of vectors by ",". Objects are left to the caller's look-up.
    /// </summary>
    public static object? Parse(Type type, string text, Func<Type, string, object?> findObject)
    {
        if (type == typeof(string)) return text;
        if (Nullable.GetUnderlyingType(type) is { } inner) return text.Length == 0 ? null : Parse(inner, text, findObject);
        if (ElementOf(type) is { } element)
            return MakeList(type, element, Split(element, text).Select(part => Parse(element, part, findObject)).ToList());
        if (type.IsEnum) return Enum.Parse(type, text);
        if (typeof(IConvertible).IsAssignableFrom(type)) return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        if (type == typeof(Color)) return Color.Parse(text);
        if (s_numberTypes.Contains(type)) return ParseNumbers(type, text);
        if (IsParsable(type)) return s_parsers.GetOrAdd(type, MakeParser)(text);
        return text.Length == 0 ? null : findObject(type, text);
    }

    /// <summary>Whether texts of the type name objects that have to be looked up.</summary>
    internal static bool IsReference(Type type) =>
        typeof(SceneObject).IsAssignableFrom(type) || type == typeof(Sprite) || type == typeof(Atlas);

    /// <summary>The type of a list's elements; null for anything that is not a list.</summary>
    public static Type? ElementOf(Type type)
    {
        if (type.IsArray) return type.GetElementType();
        return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;
    }

    public static object MakeList(Type type, Type element, List<object?> values)
    {
        var array = Array.CreateInstance(element, values.Count);
        for (var i = 0; i < values.Count; i++) array.SetValue(values[i], i);
        return type.IsArray ? array : Activator.CreateInstance(type, array)!;
    }

    internal static string[] Split(Type element, string text) =>
        text.Split(SeparatorOf(element), StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    static char SeparatorOf(Type element) => element == typeof(string) ? '|' : s_numberTypes.Contains(element) ? ',' : ' ';

    static object ParseNumbers(Type type, string text)
    {
        var numbers = Split(typeof(float), text).Select(part => float.Parse(part, CultureInfo.InvariantCulture)).ToArray();
        float At(int index) => index < numbers.Length ? numbers[index] : 0f;
        if (type == typeof(Vector2)) return new Vector2(At(0), At(1));
        if (type == typeof(Vector4)) return new Vector4(At(0), At(1), At(2), At(3));
        if (type == typeof(Rect)) return new Rect(At(0), At(1), At(2), At(3));
        if (type == typeof(Border)) return new Border(At(0), At(1), At(2), At(3));
        return new Vector3(At(0), At(1), At(2));
    }

    static bool IsParsable(Type type) =>
        type.GetInterfaces()
            .Any(i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IParsable<>) && i.GetGenericArguments()[0] == type);

    static Func<string, object> MakeParser(Type type) =>
        typeof(FieldText).GetMethod(nameof(ParseWith), BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(type).CreateDelegate<Func<string, object>>();

    static object ParseWith<T>(string text) where T : IParsable<T> => T.Parse(text, CultureInfo.InvariantCulture);
}
