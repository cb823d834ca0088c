using Velda.Engine;

namespace DvkLibrary;

/// <summary>
/// Base of scene components that exist once: <see cref="Instance"/> finds the one in the loaded scenes or creates it.
/// Second copies are left alone; a class that must not have them, or must survive scene changes, sees to it when it wakes.
/// </summary>
public abstract class CSingletonSceneComponent<T> : SceneComponent where T : CSingletonSceneComponent<T>, new()
{
    static T? instance;

    /// <summary>Null only while the program is quitting and none is left.</summary>
    public static T Instance
    {
        get
        {
            if (instance == null) instance = Scene.FindComponent<T>();
            if (instance == null && !isApplicationQuit) instance = new SceneNode(typeof(T).FullName!).AddComponent<T>();
            return instance!;
        }
    }

    /// <summary>Neither searches nor creates: false until the instance has been asked for.</summary>
    public static bool IsInstanceExist => instance != null;

    protected static bool isApplicationQuit => Loop.IsQuitting;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }
}
