using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Velda.Engine;

/// <summary>Which members of a record <see cref="Json"/> sees, in which order, and how records are made and told.</summary>
sealed class JsonFieldContract : DefaultJsonTypeInfoResolver
{
    [ThreadStatic] static object? _target;

    /// <summary>The next object of the target's type that is asked for on this thread is the target itself.</summary>
    public Filling Fill(object target)
    {
        _target = target;
        return default;
    }

    public readonly struct Filling : IDisposable
    {
        public void Dispose() => _target = null;
    }

    public override JsonTypeInfo GetTypeInfo(Type type, JsonSerializerOptions options)
    {
        var info = base.GetTypeInfo(type, options);
        if (info.Kind != JsonTypeInfoKind.Object) return info;

        KeepFields(info);
        if (info.CreateObject is { } create) info.CreateObject = () => TakeTarget(type) ?? create();
        if (typeof(IJsonCallbacks).IsAssignableFrom(type))
        {
            info.OnSerializing = static value => ((IJsonCallbacks)value).OnBeforeSerialize();
            info.OnDeserialized = static value => ((IJsonCallbacks)value).OnAfterDeserialize();
        }
        return info;
    }

    static void KeepFields(JsonTypeInfo info)
    {
        var fields = info.Properties
            .Where(property => property.AttributeProvider is FieldInfo { IsInitOnly: false } field
                && !typeof(Delegate).IsAssignableFrom(field.FieldType))
            .OrderBy(property => Depth(((FieldInfo)property.AttributeProvider!).DeclaringType!))
            .ThenBy(property => ((FieldInfo)property.AttributeProvider!).MetadataToken)
            .ToList();

        info.Properties.Clear();
        foreach (var field in fields)
        {
            // Only what comes in can be refused.
            if (!field.PropertyType.IsValueType) field.IsGetNullable = true;
            info.Properties.Add(field);
        }
    }

    static int Depth(Type type) => type.BaseType is { } parent ? Depth(parent) + 1 : 0;

    static object? TakeTarget(Type type)
    {
        if (_target?.GetType() != type) return null;
        var target = _target;
        _target = null;
        return target;
    }
}
