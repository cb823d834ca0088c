using System.Runtime.CompilerServices;

namespace Velda.Engine;

/// <summary>Ties subscriptions and other disposables to the life of a component.</summary>
public static class Lifetimes
{
    static readonly ConditionalWeakTable<SceneComponent, List<IDisposable>> s_owned = [];

    /// <summary>Disposes the subscription when the component is destroyed; at once when it already is.</summary>
    public static T AddTo<T>(this T disposable, SceneComponent owner) where T : IDisposable
    {
        if (owner == null) disposable.Dispose();
        else s_owned.GetOrCreateValue(owner).Add(disposable);
        return disposable;
    }

    internal static void End(SceneComponent owner)
    {
        if (!s_owned.TryGetValue(owner, out var owned)) return;
        s_owned.Remove(owner);
        foreach (var disposable in owned) Guard.Call(disposable.Dispose);
    }
}
