/*
 * Gives the game one lasting access point to the AssetBundleDownloader on the same node. OnWake
 * keeps the first manager across scenes, and Downloader finds and connects the component on first
 * use. Its events are passed on to the public slots, and the other methods hand their calls
 * through. Without a downloader those calls do nothing, and their callbacks never come.
 */
namespace Velda;

/// <summary>The one way to the bundle downloader, with a slot for each of its events.</summary>
public class DownloadManager : SceneComponent
{
    static DownloadManager? s_instance;
    AssetBundleDownloader? mDownloader;

    public static DownloadManager? Instance => s_instance != null ? s_instance : null;

    /// <summary>
    /// Plain slots, not events: assigning one replaces the handler before it, so each has one owner
    /// at a time.
    /// </summary>
    public Action? mOnAppearedInitializationError;
    public Action<string>? mOnEachDownloaded;
    public Action? mOnAppearedDownloadError;
    public Action<int, int, float>? mOnUpdateProgress;

    public bool IsDownloading => Downloader?.IsDownloading == true;
    public bool IsInitialized => Downloader?.IsInitialized == true;

    /// <summary>
    /// A failed search is not remembered, so the next access tries again. Once found, the
    /// downloader is kept, and Bind subscribes to it only once.
    /// </summary>
    public AssetBundleDownloader? Downloader => mDownloader ??= Bind();

    protected override void OnWake()
    {
        // A later manager, such as one from a scene loaded again, removes its own node and leaves
        // the first in charge.
        if (Instance != null)
        {
            SceneObject.Destroy(Node);
            return;
        }
        s_instance = this;
        Node.SurviveSceneChange();
    }

    AssetBundleDownloader? Bind()
    {
        if (GetComponent<AssetBundleDownloader>() is not { } downloader) return null;
        // Each handler reads its slot when the event comes, so slots may be filled or changed
        // after binding.
        downloader.mOnAppearedInitializationError += () => mOnAppearedInitializationError.Call();
        downloader.mOnEachDownloaded += name => mOnEachDownloaded?.Invoke(name);
        downloader.mOnAppearedDownloadError += () => mOnAppearedDownloadError.Call();
        downloader.mOnUpdateProgress += (count, all, percent) => mOnUpdateProgress?.Invoke(count, all, percent);
        return downloader;
    }

    public void Initialize(Action onsuccess)
    {
        if (Downloader is not { } downloader) return;
        // Needed because Initialize skips a downloader that is already initialised. The callback
        // is added before the start, since success takes only those waiting at that moment.
        downloader.ResetInitialize();
        downloader.AddOnInitialized(onsuccess);
        downloader.Initialize();
    }

    public void AddOnInitialized(Action onInitialized, bool isCallIfCompleted)
    {
        if (isCallIfCompleted && IsInitialized) onInitialized();
        Downloader?.AddOnInitialized(onInitialized);
    }

    /// <summary>
    /// Also ignored while the downloader is not initialised or is busy; onCompleted then never
    /// runs.
    /// </summary>
    public void DownloadBundles(string[] bundleNames, bool isCache, Action? onCompleted) =>
        Downloader?.DownloadBundles(bundleNames, isCache, onCompleted);

    public void DownloadBundle(string bundleName, bool isCache, Action? onCompleted) => DownloadBundles([bundleName], isCache, onCompleted);

    public void DownloadBundlesByAnyDivision(string[] dividedBundleNames, bool isCache, string separator,
        Action? onCompleted, Action? onCompletedSegment) =>
        Downloader?.DownloadBundlesByAnyDivision(dividedBundleNames, isCache, separator, onCompleted, onCompletedSegment);

    public void UnloadBundles(string[] bundleNames)
    {
        foreach (var name in bundleNames) UnloadBundle(name);
    }

    public void UnloadBundle(string bundleName) => AssetBundleManager.UnLoadAssetBundle(bundleName);

    public void HandleError(HandingType type, float standbySeconds, Action? onComplated) =>
        Downloader?.HandleError(type, standbySeconds, onComplated);

    /// <summary>
    /// Takes back the initialisation as well, so Initialize has to succeed again before the next
    /// download.
    /// </summary>
    public void Cancel() => Downloader?.Cancel();
}
