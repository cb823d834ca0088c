using System.Reflection;

namespace Velda.Content.Art;

/// <summary>Finds the drawings: every public static member that lists some is a table of them.</summary>
public static class ArtTables
{
    const BindingFlags Listed = BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>All drawings of a kind, each with the type whose table has it.</summary>
    public static IEnumerable<(Type Owner, T Drawing)> Of<T>() =>
        from type in typeof(ArtTables).Assembly.GetTypes().OrderBy(type => type.FullName, StringComparer.Ordinal)
        from table in TablesIn<T>(type)
        from drawing in table
        select (type, drawing);

    public static IEnumerable<T> All<T>() => Of<T>().Select(entry => entry.Drawing);

    static IEnumerable<IEnumerable<T>> TablesIn<T>(Type type) =>
        type.GetFields(Listed).Where(field => Lists<T>(field.FieldType)).Select(field => field.GetValue(null))
            .Concat(type.GetProperties(Listed).Where(property => Lists<T>(property.PropertyType))
                .Select(property => property.GetValue(null)))
            .Cast<IEnumerable<T>>();

    static bool Lists<T>(Type type) => type.IsAssignableTo(typeof(IEnumerable<T>));
}
