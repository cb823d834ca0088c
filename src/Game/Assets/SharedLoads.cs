namespace Velda;

/// <summary>
/// Loads each path once, however many ask for it meanwhile: all of them hear when it is there, in the order in which they asked.
/// </summary>
public sealed class SharedLoads<T> where T : class
{
    readonly Dictionary<string, (IDisposable Load, List<Action<T?>> Waiting)> m_running = [];

    /// <param name="onLoaded">Gets null, after a warning, where the bundle has no such asset.</param>
    public void Load(string path, Action<T?> onLoaded)
    {
        if (m_running.TryGetValue(path, out var running))
        {
            running.Waiting.Add(onLoaded);
            return;
        }
        var (load, waiting) = (new SingleAssignmentDisposable(), new List<Action<T?>> { onLoaded });
        m_running[path] = (load, waiting);
        load.Disposable = Loader.Load<T>(path, asset =>
        {
            m_running.Remove(path);
            if (asset == null) Log.Warning($"There is no {typeof(T).Name} \"{path}\"");
            foreach (var tell in waiting) Guard.Call(() => tell(asset));
        });
    }

    /// <summary>Nobody hears of the running loads any more.</summary>
    public void Cancel()
    {
        foreach (var (load, _) in m_running.Values) load.Dispose();
        m_running.Clear();
    }
}
