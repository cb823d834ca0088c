using System.Reflection;

namespace DvkLibrary;

/// <summary>Looks up members of types by name.</summary>
public static class TypeExtensions
{
    const BindingFlags PublicInstance = BindingFlags.Instance | BindingFlags.Public;

    /// <summary>The base type, its base type and so on.</summary>
    public static IEnumerable<Type> GetBaseTypes(this Type self)
    {
        for (var type = self.BaseType; type is not null; type = type.BaseType) yield return type;
    }

    /// <summary>Finds also what only a base type has and the type itself does not show, such as private methods.</summary>
    public static MethodInfo? GetMethodRecursively(this Type self, string name, BindingFlags bindingAttr = PublicInstance) =>
        self.GetBaseTypes().Prepend(self).Select(type => type.GetMethod(name, bindingAttr)).FirstOrDefault(method => method is not null);

    /// <summary>The value of a static field or property, or of one of the type object itself.</summary>
    public static object? GetFieldOrPropertyValue(this Type self, string name, BindingFlags bindingAttr = PublicInstance) =>
        self.GetField(name, bindingAttr) is { } field ? field.GetValue(self) : self.GetProperty(name, bindingAttr)?.GetValue(self);
}
