namespace Velda;

/// <summary>Loads assets by path for every screen: finds the bundle, counts, and lets the player retry what failed.</summary>
public static class Loader
{
    public const string ATLAS_PATH_FORMAT = "Atlases/{0}/{0}";

    const string BundleExtension = ".pack3d";

    static readonly Dictionary<string, int> m_LoadedList = [];
    static Action? mOnDownloadError;
    static int mLoadingCount;
    static bool s_isAsking;

    public static bool IsLoading => mLoadingCount > 0;

    public static void Init()
    {
        mLoadingCount = 0;
        m_LoadedList.Clear();
    }

    /// <summary>Loads "folder/asset". A failure is put to the player, and the callback waits for a retry that works.</summary>
    /// <returns>Ends the callback, not the load.</returns>
    public static IDisposable Load<T>(string _path, Action<T?> onLoaded) where T : class
    {
        var (bundle, asset) = Split(_path);
        return Load<T>(bundle, asset, true, (_, _, loaded) => onLoaded(loaded));
    }

    /// <param name="_isError">Handed on to the retries.</param>
    /// <param name="onLoaded">Takes the names under which the asset was found, and the asset.</param>
    public static IDisposable Load<T>(string _assetBundleName, string _assetName, bool _isError, Action<string, string, T?> onLoaded)
        where T : class
    {
        var (bundle, asset) = (_assetBundleName, _assetName);
        GetAssetBundleNameAndAssetName(ref bundle, ref asset);
        var subscription = new SerialDisposable();
        subscription.Disposable = LoadCore<T>(bundle, asset).Subscribe(
            loaded => Guard.Call(() => onLoaded(bundle, asset, loaded)),
            _ => OnFailed(() => subscription.Disposable = Load(_assetBundleName, _assetName, _isError, onLoaded)));
        return subscription;
    }

    public static Observable<T?> Load<T>(string _path) where T : class
    {
        var (bundle, asset) = Split(_path);
        return Load<T>(bundle, asset);
    }

    public static Observable<T?> Load<T>(string _assetBundleName, string _assetName) where T : class
    {
        GetAssetBundleNameAndAssetName(ref _assetBundleName, ref _assetName);
        return LoadCore<T>(_assetBundleName, _assetName);
    }

    /// <summary>Starts at once, whether or not anyone listens.</summary>
    public static Observable<T?> LoadCore<T>(string assetBundleName, string assetName) where T : class
    {
        mLoadingCount++;
        AddLoadedCount(assetBundleName);
        var result = AssetBundleManager.LoadAsset<T>(assetBundleName, assetName);
        result.Subscribe(static _ => mLoadingCount--, _ =>
        {
            mLoadingCount--;
            SubLoadedCount(assetBundleName);
        });
        return result;
    }

    /// <summary>Out of a bundle that is loaded already.</summary>
    public static T? LoadSync<T>(string _path) where T : class
    {
        var (bundle, asset) = Split(_path);
        return LoadSync<T>(bundle, asset);
    }

    public static T? LoadSync<T>(string _assetBundleName, string _assetName) where T : class =>
        AssetBundleManager.LoadAssetSync<T>(AssetBundleNameAddExtension(_assetBundleName), AssetNameRemoveExtension(_assetName));

    public static IDisposable LoadUIAtlas(string atlasName, Action<Atlas?> onLoaded) =>
        Load(string.Format(ATLAS_PATH_FORMAT, atlasName), onLoaded);

    public static void LoadAssetBundleOnMemory(string _assetBundleName, Action<Bundle> _loadedAct) =>
        LoadAssetBundleOnMemory(_assetBundleName, progress: null)
            .Subscribe(_loadedAct, error => Log.Error($"Failed Load {_assetBundleName}\n{error.Message}"));

    public static Observable<Bundle> LoadAssetBundleOnMemory(string _assetBundleName, IProgress<float>? progress) =>
        AssetBundleManager.LoadAssetBundle(AssetBundleNameAddExtension(_assetBundleName), progress);

    public static void UnLoadAssetBundleOnMemory(string _assetBundleName) =>
        AssetBundleManager.UnLoadAssetBundle(AssetBundleNameAddExtension(_assetBundleName));

    public static string AssetBundleNameAddExtension(string _assetBundleName) =>
        (Path.GetExtension(_assetBundleName) == BundleExtension ? _assetBundleName : _assetBundleName + BundleExtension).ToLowerInvariant();

    public static string AssetNameRemoveExtension(string _assetName) =>
        Path.GetExtension(_assetName) is { Length: > 0 } extension ? _assetName.Replace(extension, "") : _assetName;

    /// <summary>From the folder and name of an asset to the bundle that holds it. Rules gather whole folder trees in one bundle.</summary>
    public static void GetAssetBundleNameAndAssetName(ref string _assetBundleName, ref string _assetName)
    {
        var path = $"{_assetBundleName}/{_assetName}";
        var rules = AssetbundleBuildMstTable.Instance.DefaultIfNull().Where(static rule => rule.Enebled == 1);
        var folder = AssetbundleBuildMst.Collect(rules.Select(static rule => rule.AssetbundleCollectPath), path);
        _assetBundleName = AssetBundleNameAddExtension(folder ?? _assetBundleName);
    }

    static (string Bundle, string Asset) Split(string path)
    {
        var cut = path.LastIndexOf('/');
        return (path[..Math.Max(cut, 0)], path[(cut + 1)..]);
    }

    public static void RegisterErrorHandling(Action retry) => mOnDownloadError += retry;

    /// <summary>Repeats everything that failed. What fails again at once waits for the next time.</summary>
    public static void ErrorHandling()
    {
        LoadingManager.HoldSmall(false);
        var retries = mOnDownloadError;
        mOnDownloadError = null;
        retries.Call();
    }

    /// <summary>One dialog asks for everything that has failed, as soon as no other dialog is in its way.</summary>
    static void OnFailed(Action retry)
    {
        RegisterErrorHandling(retry);
        // Whoever waits for the asset may have put up the loading mark. It would lie over the question, and over the dialog before it.
        LoadingManager.HoldSmall(true);
        if (s_isAsking) return;
        s_isAsking = true;
        RoutineUtils.CallWaitForCondition(static () => !DialogBehaviour.ExistsActiveDialog, Ask);
    }

    static void Ask()
    {
        s_isAsking = false;
        if (mOnDownloadError == null) return;
        Dialog.CreateConnectErrorDialog("", LocalTextKey.DlgDlErrorRetry.ToText(), GoToTitle, ErrorHandling, isFade: true)?.Open();
    }

    static void GoToTitle()
    {
        mOnDownloadError = null;
        LoadingManager.SmallLoadingForceHide();
        SceneLoader.LoadScene(SceneName.Title);
    }

    public static void AddLoadedCount(string assetBundleName) =>
        m_LoadedList[assetBundleName] = m_LoadedList.GetValueOrDefault(assetBundleName) + 1;

    public static void SubLoadedCount(string assetBundleName) =>
        m_LoadedList[assetBundleName] = Math.Max(m_LoadedList.GetValueOrDefault(assetBundleName) - 1, 0);

    /// <summary>Releases a bundle as often as something was loaded from it.</summary>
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
}
