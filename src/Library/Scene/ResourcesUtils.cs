using Velda.Engine;

namespace DvkLibrary;

/// <summary>Loads assets by path, and finds everything that is loaded.</summary>
public static class ResourcesUtils
{
    static readonly List<ResourceRequestData> mLoadRequestList = [];

    /// <summary>Null, without a word, when there is no such asset.</summary>
    public static T? LoadWithLog<T>(string path) where T : class => Assets.Find<T>(path);

    /// <summary>Always null: only authoring tools load by the path in the project.</summary>
    public static T? LoadAssetAtPathWithLog<T>(string path) where T : class => null;

    /// <summary>Every node or component of the type in the loaded scenes, active or not.</summary>
    public static T[] FindObjectsOfTypeAll<T>() where T : class => FindObjects<T>(includeInactive: true).ToArray();

    /// <summary>Loads on another thread; the callback comes out of <see cref="UpdateAsyncLoadRequest"/>.</summary>
    public static void LoadAsyncWithLog<T>(string path, Action<T?> loadComplete) where T : class
    {
        var request = Task.Run(() => Assets.Find<T>(path));
        mLoadRequestList.Add(new ResourceRequestData(request, () => loadComplete(request.Result)));
    }

    /// <summary>Calls back for what has been loaded, the newest first. Its owner calls it once a frame.</summary>
    public static void UpdateAsyncLoadRequest()
    {
        for (var i = mLoadRequestList.Count - 1; i >= 0; i--)
        {
            var request = mLoadRequestList[i];
            if (!request.RequestData.IsCompleted) continue;
            mLoadRequestList.RemoveAt(i);
            request.LoadComplete.Call();
        }
    }

    public static Sprite? LoadSprite(string path, string spriteName) => Assets.Find<Atlas>(path)?.Find(spriteName);

    internal static IEnumerable<T> FindObjects<T>(bool includeInactive) where T : class =>
        Scene.AllNodes(includeInactive).SelectMany(node => node.Components.Prepend<SceneObject>(node)).OfType<T>();

    /// <summary>A load on its way.</summary>
    public record ResourceRequestData(Task RequestData, Action? LoadComplete);
}
