/*
 * Fetches a list of bundles through at most two lanes that draw names from one shared index.
 * DownloadBundles starts the lanes, and each goes from DownloadNextBundle through DownloadBundle
 * and Fetch to Finish, which takes the next name, or to Fail, which stops the lane. Failures leave
 * their follow-up work in mErrorHandingList, and HandleError later runs the part that was chosen.
 * Completion is not told by the lanes but by OnUpdate, once the count of finished bundles reaches
 * the length of the list. Initialize has to succeed before a list is accepted.
 */
namespace Velda;

/// <summary>What becomes of a download that went wrong.</summary>
public enum HandingType
{
    RETRY = 0,
    ABORT = 1,
}

/// <summary>Fetches lists of bundles in two lanes. After an error both stand still until somebody decides how to go on.</summary>
public class AssetBundleDownloader : SceneComponent
{
    const int PARALLEL_PROCESS_COUNT = 2;

    /// <summary>
    /// What each decision will run. Filled while lanes fail, emptied when a decision is carried out
    /// or a list is reset.
    /// </summary>
    readonly Dictionary<HandingType, Action> mErrorHandingList = [];
    string[] mBundleNames = [];
    Action? mOnInitialized;
    Action? mOnDownloaded;
    string m_CachingDownLoadUrl = "";
    string m_NoneCachingDownLoadUrl = "";
    /// <summary>
    /// The next name to hand out. It runs ahead of mDownloadCompletedCount by the bundles that are
    /// being fetched or have failed.
    /// </summary>
    int mBundleIndex;
    int mDownloadCompletedCount;
    int mBusyLanes;
    bool mExistsDownloadError;
    bool m_isCache;

    /// <summary>Counts the lists, so that what arrives late for an abandoned one is not taken for the next.</summary>
    int m_list;

    [SceneField] DownloadInfo? mDownloadInfo;

    public event Action? mOnAppearedInitializationError;
    public event Action<string>? mOnEachDownloaded;
    public event Action? mOnAppearedDownloadError;

    /// <summary>Finished, in all, and the share in percent.</summary>
    public event Action<int, int, float>? mOnUpdateProgress;

    /// <summary>
    /// Stays true while an error waits for its decision, so no other list can slip in between.
    /// </summary>
    public bool IsDownloading { get; private set; }
    public bool IsInitialized { get; private set; }

    DownloadInfo Info => mDownloadInfo ??= new DownloadInfo();

    public void SetDownLoadURL() =>
        (m_CachingDownLoadUrl, m_NoneCachingDownLoadUrl) =
            (Protocol.ResourcesUrl(isCachingUrl: true), Protocol.ResourcesUrl(isCachingUrl: false));

    public void AddOnInitialized(Action onInitialized) => mOnInitialized += onInitialized;

    public void ResetInitialize() => IsInitialized = false;

    public void Initialize()
    {
        // Does nothing once initialised, and callbacks then keep waiting; ResetInitialize has to
        // come first to read the listing anew.
        if (!IsInitialized) Initialize(Info.InitializaionRetryCount);
    }

    void Initialize(int attempts) =>
        AssetBundleManager.Initialize(BaseOf(m_CachingDownLoadUrl), BaseOf(m_NoneCachingDownLoadUrl),
            true, Info.InitializationTimeoutSecond).Subscribe(_ =>
        {
            IsInitialized = true;
            // Emptied before the call, so that each callback runs once and one added meanwhile is
            // kept for the next initialisation.
            var waiting = mOnInitialized;
            mOnInitialized = null;
            waiting.Call();
        }, error =>
        {
            Log.Warning($"The list of bundles could not be fetched: {error.Message}");
            // Counts the running attempt too: 3 gives attempts with 3, 2 and 1, and only the last
            // one reports the error.
            if (attempts > 1)
            {
                Initialize(attempts - 1);
                return;
            }
            // A retry starts over with the full number of attempts.
            RegisterErrorHandling(HandingType.RETRY, Initialize);
            RegisterErrorHandling(HandingType.ABORT, static () => { });
            mOnAppearedInitializationError.Call();
        });

    string BaseOf(string url) => AssetBundleConst.GetDownloadURL(url.Length > 0 ? url : Info.Url);

    /// <summary>
    /// Adds to what is registered instead of replacing it, so one retry revives both lanes when
    /// both have failed.
    /// </summary>
    public void RegisterErrorHandling(HandingType type, Action onHandle) =>
        mErrorHandingList[type] = mErrorHandingList.TryGetValue(type, out var present) ? present + onHandle : onHandle;

    /// <param name="isCache">Keeps the bundles loaded instead of only storing them.</param>
    public void DownloadBundles(string[] bundleNames, bool isCache, Action? onCompleted)
    {
        // A call that comes too early or during another list is dropped, and its onCompleted never
        // runs.
        if (!IsInitialized || IsDownloading) return;
        ResetList(bundleNames);
        (IsDownloading, m_isCache, mOnDownloaded) = (true, isCache, onCompleted);
        // Set in full before the first lane starts, since a fetch that ends at once may already
        // lower it; the loop therefore counts with its own variable. An empty list starts no lane
        // and is completed by the next OnUpdate.
        mBusyLanes = Math.Min(bundleNames.Length, PARALLEL_PROCESS_COUNT);
        for (var lane = mBusyLanes; lane > 0; lane--) DownloadNextBundle();
    }

    /// <summary>Downloads part by part; a separator stands between the parts.</summary>
    public void DownloadBundlesByAnyDivision(string[] dividedBundleNames, bool isCache, string separator,
        Action? onCompleted, Action? onCompletedSegment)
    {
        if (!IsInitialized || IsDownloading) return;
        // With "|" as separator, a, b, |, |, c gives the segment a, b and the rest c; separators
        // in a row count as one.
        var segment = dividedBundleNames.TakeWhile(name => name != separator).ToArray();
        var rest = dividedBundleNames[segment.Length..].SkipWhile(name => name == separator).ToArray();
        DownloadBundles(segment, isCache, () =>
        {
            onCompletedSegment.Call();
            // The list counts as running until its completion has been told.
            IsDownloading = false;
            // The next part raises m_list, by which OnUpdate sees that IsDownloading now belongs
            // to a newer list.
            if (rest.Length == 0) onCompleted.Call();
            else DownloadBundlesByAnyDivision(rest, isCache, separator, onCompleted, onCompletedSegment);
        });
    }

    void ResetList(string[] bundleNames)
    {
        m_list++;
        (mBundleNames, mBundleIndex, mDownloadCompletedCount, mBusyLanes, mExistsDownloadError) = (bundleNames, 0, 0, 0, false);
        mErrorHandingList.Clear();
    }

    void DownloadNextBundle()
    {
        if (mBundleIndex < mBundleNames.Length) DownloadBundle(mBundleNames[mBundleIndex++], Info.RetryCount);
        else StopLane();
    }

    void DownloadBundle(string name, int attempts)
    {
        // Remembered for the callbacks: if the list was reset meanwhile, their result must not
        // touch the new counters and lanes.
        var list = m_list;
        Fetch(name, () => IfCurrent(() => Finish(name)), error => IfCurrent(() =>
        {
            Log.Warning($"The bundle {name} could not be fetched: {error.Message}");
            if (attempts > 1) DownloadBundle(name, attempts - 1);
            else Fail(name);
        }));

        void IfCurrent(Action action)
        {
            if (list == m_list) action();
        }
    }

    void Fetch(string name, Action onDone, Action<Exception> onFailed)
    {
        if (m_isCache) Loader.LoadAssetBundleOnMemory(name, progress: null).Subscribe(_ => onDone(), onFailed);
        else AssetBundleManager.DownLoadAssetBundle(name).Subscribe(_ => onDone(), onFailed);
    }

    void Finish(string name)
    {
        // Not counted yet. The retry calls Finish again, which then passes because HandleError has
        // lowered the flag.
        if (mExistsDownloadError)
        {
            // What arrives after an error waits for the decision too.
            RegisterErrorHandling(HandingType.RETRY, () => Resume(() => Finish(name)));
            StopLane();
            return;
        }
        mDownloadCompletedCount++;
        mOnEachDownloaded?.Invoke(name);
        DownloadNextBundle();
    }

    void Fail(string name)
    {
        RegisterErrorHandling(HandingType.RETRY, () => Resume(() => DownloadBundle(name, Info.RetryCount)));
        // Once is enough, as giving up ends the whole list, while every failed bundle needs its
        // own retry.
        if (!mExistsDownloadError) RegisterErrorHandling(HandingType.ABORT, () => IsDownloading = false);
        mExistsDownloadError = true;
        StopLane();
    }

    void Resume(Action work)
    {
        // Gives back the lane that StopLane took, and does so before the work, which may stop the
        // lane again at once.
        mBusyLanes++;
        work();
    }

    void StopLane()
    {
        mBusyLanes--;
        // Only the last lane to stop reports, so two failures raise one event. If one lane fails
        // while the other still fetches, the count goes from 2 to 1 and nothing is told until the
        // second stops too.
        if (mBusyLanes == 0 && mExistsDownloadError) mOnAppearedDownloadError.Call();
    }

    protected override void OnUpdate()
    {
        if (!IsDownloading) return;
        var (done, all) = (mDownloadCompletedCount, mBundleNames.Length);
        // 3 of 8 gives 37.5; an empty list gives 0 instead of a division by zero.
        mOnUpdateProgress?.Invoke(done, all, all == 0 ? 0f : done * 100f / all);
        if (done < all) return;
        var list = m_list;
        var completed = mOnDownloaded;
        mOnDownloaded = null;
        completed.Call();
        // Left alone if the callback started another part or cancelled, as either changes m_list.
        if (list == m_list) IsDownloading = false;
    }

    /// <summary>Goes on, or gives up, after some seconds.</summary>
    public void HandleError(HandingType type, float standbySeconds, Action? onComplated) =>
        RoutineUtils.CallWaitForSeconds(standbySeconds, () =>
    {
        // Handlers are taken out and the flag is lowered before the work runs, because that work
        // may fail again and register anew.
        mErrorHandingList.Remove(type, out var handle);
        mErrorHandingList.Clear();
        mExistsDownloadError = false;
        handle.Call();
        onComplated.Call();
    });

    /// <summary>Forgets the list and the initialisation. What is on its way still reaches the cache.</summary>
    public void Cancel()
    {
        // Raises m_list, so that fetches still running are ignored when they end.
        ResetList([]);
        (IsDownloading, IsInitialized, mOnInitialized, mOnDownloaded) = (false, false, null, null);
    }
}
