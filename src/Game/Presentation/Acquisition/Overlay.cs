namespace Velda;

/// <summary>
/// A presentation over the whole screen. It is made from its template when it is first needed, and stays until it is destroyed.
/// </summary>
public sealed class Overlay<T>(string path) where T : SceneComponent
{
    T? m_instance;

    /// <param name="onCompleted">Called at once when it is there already, and also when it can't be had.</param>
    public void Create(Action? onCompleted)
    {
        if (m_instance != null)
        {
            onCompleted.Call();
            return;
        }
        GoLoader.LoadOverlay<T>(path, loaded =>
        {
            // Whoever asked meanwhile has it already.
            if (m_instance == null) m_instance = loaded;
            else loaded.DestroySceneNodeIfExists();
            onCompleted.Call();
        });
    }

    /// <param name="onMissing">Called instead when it can't be had.</param>
    public void Use(Action<T> use, Action? onMissing) => Create(() =>
    {
        if (m_instance != null) use(m_instance);
        else onMissing.Call();
    });
}
