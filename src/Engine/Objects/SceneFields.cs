using System.Collections.Concurrent;
using System.Linq.Expressions;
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
        var target = Expression.Parameter(typeof(object));
        var value = Expression.Parameter(typeof(object));
        var access = Expression.MakeMemberAccess(Expression.Convert(target, member.DeclaringType!), member);
        Get = Expression.Lambda<Func<object, object?>>(Expression.Convert(access, typeof(object)), target)
            .Compile(preferInterpretation: true);
        Set = Expression.Lambda<Action<object, object?>>(
            Expression.Assign(access, Expression.Convert(value, Type)), target, value).Compile(preferInterpretation: true);
    }

    public MemberInfo Member { get; }
    public string Name { get; }
    public Type Type { get; }
    public Func<object, object?> Get { get; }
    public Action<object, object?> Set { get; }

    static string SceneNameOf(string member)
    {
        if (member.StartsWith("m_", StringComparison.Ordinal)) member = member[2..];
        else if (member.Length > 1 && member[0] == 'm' && char.IsUpper(member[1])) member = member[1..];
        return char.ToLowerInvariant(member[0]) + member[1..];
    }
}

/// <summary>The members that scene files may set, for each class; base classes first.</summary>
public static class SceneFields
{
    static readonly ConcurrentDictionary<Type, SceneFieldInfo[]> s_known = new();

    public static SceneFieldInfo[] Of(Type type) => s_known.GetOrAdd(type, Collect);

    public static SceneFieldInfo? Find(Type type, string name) => Array.Find(Of(type), field => field.Name == name);

    static SceneFieldInfo[] Collect(Type type)
    {
        var fields = new List<SceneFieldInfo>();
        if (type.BaseType is { } above) fields.AddRange(Of(above));
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var member in type.GetMembers(own).Where(m => m.IsDefined(typeof(SceneFieldAttribute), inherit: false))
            .OrderBy(m => m.MetadataToken))
            fields.Add(new SceneFieldInfo(member));
        return fields.ToArray();
    }
}
