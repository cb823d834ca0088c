using System.Reflection;

namespace Velda.Engine;

/// <summary>Finds the component and settings classes that files name, by short name or with namespace.</summary>
public static class ClassCatalog
{
    static readonly Dictionary<string, Type?> s_types = [];
    static readonly HashSet<Assembly> s_assemblies = [];

    static ClassCatalog() => Add(typeof(ClassCatalog).Assembly);

    public static void Add(Assembly assembly)
    {
        lock (s_types)
        {
            if (!s_assemblies.Add(assembly)) return;
            foreach (var type in assembly.GetTypes())
            {
                if (type.IsAbstract || type.ContainsGenericParameters || !typeof(SceneObject).IsAssignableFrom(type)) continue;
                var fullName = type.FullName!.Replace('+', '.');
                s_types[fullName] = type;
                // Two classes of one short name have to be told apart by their namespaces.
                if (type.Name != fullName) s_types[type.Name] = s_types.ContainsKey(type.Name) ? null : type;
            }
        }
    }

    public static Type? Find(string name)
    {
        lock (s_types) return s_types.GetValueOrDefault(name);
    }

    public static Type Get(string name, SourcePlace place) =>
        Find(name) ?? throw new SceneFileException(place, $"there is no component \"{name}\", or more than one: then give its namespace");
}
