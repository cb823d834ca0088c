/*
 * Finds the members marked with SceneFieldAttribute by reflection and wraps each in a
 * SceneFieldInfo, which reads and writes fields and properties alike. SceneFields.Of collects them
 * when a type is first asked for and caches the array. Collect asks Of for the base type first, so
 * the classes above are cached as well.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Velda.Engine;

/// <summary>One member of a class that scene files may set.</summary>
public sealed class SceneFieldInfo
{
    internal SceneFieldInfo(MemberInfo member)
    {
        Member = member;
        Type = member is PropertyInfo property ? property.PropertyType : ((FieldInfo)member).FieldType;
        Name = member.GetCustomAttribute<SceneFieldAttribute>()!.Name ?? SceneNameOf(member.Name);
    }

    public MemberInfo Member { get; }
    public string Name { get; }
    public Type Type { get; }

    /// <summary>
    /// An exception from the property's own getter comes out as it is, not wrapped in a
    /// TargetInvocationException.
    /// </summary>
    public object? Get(object target) => Member is PropertyInfo property
        ? property.GetValue(target, BindingFlags.DoNotWrapExceptions, binder: null, index: null, culture: null)
        : ((FieldInfo)Member).GetValue(target);

    public void Set(object target, object? value)
    {
        if (Member is PropertyInfo property)
            property.SetValue(target, value, BindingFlags.DoNotWrapExceptions, binder: null, index: null, culture: null);
        else ((FieldInfo)Member).SetValue(target, value);
    }

    static string SceneNameOf(string member)
    {
        // "m_speed" and "mSpeed" both become "speed", while "mass" stays whole because its second
        // letter is small.
        if (member.StartsWith("m_", StringComparison.Ordinal)) member = member[2..];
        else if (member.Length > 1 && member[0] == 'm' && char.IsUpper(member[1])) member = member[1..];
        return char.ToLowerInvariant(member[0]) + member[1..];
    }
}

/// <summary>The members that scene files may set, for each class; base classes first.</summary>
public static class SceneFields
{
    static readonly ConcurrentDictionary<Type, SceneFieldInfo[]> s_known = new();

    /// <summary>
    /// Callers share the cached array, so they must not change it.
    /// </summary>
    public static SceneFieldInfo[] Of(Type type) => s_known.GetOrAdd(type, Collect);

    public static SceneFieldInfo? Find(Type type, string name) => Array.Find(Of(type), field => field.Name == name);

    static SceneFieldInfo[] Collect(Type type)
    {
        var fields = new List<SceneFieldInfo>();
        if (type.BaseType is { } above) fields.AddRange(Of(above));
        // DeclaredOnly keeps inherited members from being listed twice, as the base's are already
        // there.
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // GetMembers promises no order; the metadata token gives a steady one.
        foreach (var member in type.GetMembers(own).Where(m => m.IsDefined(typeof(SceneFieldAttribute), inherit: false))
            .OrderBy(m => m.MetadataToken))
            fields.Add(new SceneFieldInfo(member));
        return fields.ToArray();
    }
}
