using System.Collections.Concurrent;
using System.Reflection;

namespace Velda.Engine;

/// <summary>Which frame steps a component class overrides, so that the others are never called.</summary>
sealed record LifeCycle(bool Starts, bool Updates, bool LateUpdates)
{
    static readonly ConcurrentDictionary<Type, LifeCycle> s_known = new();

    public static LifeCycle Of(Type type) => s_known.GetOrAdd(type, static t => new LifeCycle(
        Overrides(t, "OnStart"),
        Overrides(t, "OnUpdate"),
        Overrides(t, "OnLateUpdate")));

    static bool Overrides(Type type, string step) =>
        type.GetMethod(step, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, Type.EmptyTypes)!
            .DeclaringType != typeof(SceneComponent);
}
