namespace Velda;

/// <summary>Loads scenes by path, out of the application or out of bundles, alone or beside the loaded ones.</summary>
/// <remarks>
/// A scene waits behind a gate until its caller lets it appear; the operations with "AllowActivation" open it at once.
/// What a load takes from a bundle is counted, so that the bundle can go with the scenes.
/// </remarks>
public static class LevelLoader
{
    static readonly Dictionary<string, int> m_LoadedList = [];
    static readonly Dictionary<string, ActivationGate> mAdditiveOperations = [];
    static ActivationGate? mLoadLevelOperation;

    /// <summary>A scene has replaced the others.</summary>
    public static event Action<string>? mLoaded;

    /// <summary>A scene has joined the others.</summary>
    public static event Action<string>? mLoadedAdditive;

    /// <summary>The scene that was there when the last one was asked for.</summary>
    public static string BeforeLevelName { get; private set; } = "";

    public static string CurrentLevelName => Scene.Current.Name;

    /// <summary>The scene's own name, without its bundle.</summary>
    public static string GetCutSceneName(string _path) => _path[(_path.LastIndexOf('/') + 1)..];

    public static bool IsContatinsScene(string _path) => FindScene(_path) is not null;

    /// <summary>The scene is on its way to join the others.</summary>
    public static bool IsLoadingAdditive(string _path) => mAdditiveOperations.ContainsKey(_path);

    /// <summary>Forgets the scenes that are on their way; for tests.</summary>
    public static void Reset()
    {
        mAdditiveOperations.Clear();
        mLoadLevelOperation = null;
    }

    /// <summary>Loads a scene in place of all others. It appears after <see cref="AllowActivation"/>.</summary>
    /// <param name="onFailed">Told instead of <paramref name="onLoaded"/> when the scene can't be had.</param>
    public static void Load(string path, Action? onLoaded, Action<Exception>? onFailed = null)
    {
        BeforeLevelName = CurrentLevelName;
        var gate = mLoadLevelOperation = new ActivationGate();
        Begin(path, isAdditive: false, gate, () =>
        {
            mLoaded.Call(path);
            onLoaded.Call();
        }, onFailed);
    }

    public static void AllowActivation()
    {
        mLoadLevelOperation?.Open();
        mLoadLevelOperation = null;
    }

    public static void LoadAllowActivation(string _path, Action? onLoaded, Action<Exception>? onFailed = null)
    {
        Load(_path, onLoaded, onFailed);
        AllowActivation();
    }

    public static void LoadBeforeLevelAsync(Action? onLoaded) => Load(BeforeLevelName, onLoaded);

    public static void LoadBeforeLevelAsyncAutoAllowActivation(Action? onLoaded) => LoadAllowActivation(BeforeLevelName, onLoaded);

    /// <summary>
    /// Loads a scene beside the others. It appears after <see cref="AdditiveAllowActivation"/>. Ignored while the same one is on its way.
    /// </summary>
    public static void LoadAdditive(string _path, Action? _onLoaded, Action<Exception>? onFailed = null)
    {
        if (IsLoadingAdditive(_path)) return;
        var gate = mAdditiveOperations[_path] = new ActivationGate();
        Begin(_path, isAdditive: true, gate, () =>
        {
            mAdditiveOperations.Remove(_path);
            mLoadedAdditive.Call(_path);
            _onLoaded.Call();
        }, error =>
        {
            mAdditiveOperations.Remove(_path);
            Fail(_path, error, onFailed);
        });
    }

    public static void AdditiveAllowActivation(string _path) => mAdditiveOperations.GetValueOrDefault(_path)?.Open();

    public static void LoadAdditiveAllowActivation(string _path, Action? _onLoaded, Action<Exception>? onFailed = null)
    {
        LoadAdditive(_path, _onLoaded, onFailed);
        AdditiveAllowActivation(_path);
    }

    static void Begin(string path, bool isAdditive, ActivationGate gate, Action onLoaded, Action<Exception>? onFailed)
    {
        if (IsBuiltIn(path))
        {
            Await(Scenes.LoadAsync(path, isAdditive));
            return;
        }
        var bundle = GetBundleName(path);
        m_LoadedList[bundle] = m_LoadedList.GetValueOrDefault(bundle) + 1;
        AssetBundleManager.LoadLevel(bundle, GetCutSceneName(path), isAdditive).Subscribe(Await, error =>
        {
            m_LoadedList[bundle] = Math.Max(m_LoadedList.GetValueOrDefault(bundle) - 1, 0);
            Fail(path, error, onFailed);
        });

        void Await(SceneLoad load)
        {
            load.Completed += done =>
            {
                if (done.Error == null) onLoaded();
                else Fail(path, done.Error, onFailed);
            };
            gate.Hold(load);
        }
    }

    /// <summary>An error in the log brings up the error dialog: nobody waits for a scene that never comes.</summary>
    static void Fail(string path, Exception error, Action<Exception>? onFailed)
    {
        if (onFailed != null) onFailed(error);
        else Log.Error($"The scene {path} could not be loaded: {error.Message}");
    }

    /// <summary>Takes a scene that was loaded beside the others away again, with its bundle.</summary>
    /// <param name="onUnloadResourcesComplete">Told when its memory has been given back too.</param>
    public static void UnLoad(string _path, Action? onUnloadResourcesComplete)
    {
        if (FindScene(_path) is not { } scene)
        {
            onUnloadResourcesComplete.Call();
            return;
        }
        Scenes.Unload(scene);
        Unload(GetBundleName(_path));
        Global.ResourcesUnload(immediately: false, onUnloadResourcesComplete);
    }

    /// <summary>Releases a bundle as often as scenes were loaded from it.</summary>
    public static void Unload(string assetBundleName)
    {
        for (var left = m_LoadedList.GetValueOrDefault(assetBundleName); left > 0; left--)
            AssetBundleManager.SafeUnLoadAllAssetBundle(assetBundleName);
    }

    public static void UnloadAll()
    {
        foreach (var bundle in m_LoadedList.Keys) Unload(bundle);
        m_LoadedList.Clear();
    }

    /// <summary>New nodes join this scene from now on.</summary>
    public static void SceneActive(string _path)
    {
        if (FindScene(_path) is { } scene) Scene.Current = scene;
    }

    /// <summary>It comes with the application, not in a bundle.</summary>
    static bool IsBuiltIn(string path) => !path.StartsWith(SceneName.BundleFolder, StringComparison.Ordinal);

    /// <summary>Empty for a scene of the application.</summary>
    static string GetBundleName(string path) => path[..Math.Max(path.LastIndexOf('/'), 0)];

    static Scene? FindScene(string path)
    {
        var name = GetCutSceneName(path);
        return Scene.Loaded.FirstOrDefault(scene => scene.Name == name);
    }
}
