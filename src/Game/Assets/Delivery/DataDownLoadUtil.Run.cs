/*
 * Carries out downloads and keeps the record of what arrived. DownLoadMnagerInitialize connects
 * the handlers and has to succeed before DownLoad, because the downloader ignores bundles until
 * then. DownLoad fetches bundles through DownloadManager and afterwards sounds and movies through
 * MwDownLoader. Each bundle that arrives enters m_DownLoadCompList, which
 * DownLoadCompleteListSaveAndClear writes to the save data. The two counters are fed by the
 * handlers and together give DownLoadCount.
 */
namespace Velda;

public static partial class DataDownLoadUtil
{
    /// <summary>Seconds from the begin of an attempt to the question whether to try again.</summary>
    const float ShortestAttempt = 5f;

    /// <summary>
    /// Keyed by name, so a bundle that is fetched twice before saving leaves one record, the later
    /// one.
    /// </summary>
    static readonly Dictionary<string, AssetBundleData> m_DownLoadCompList = [];
    static int m_MwDownLoadCount;
    static int m_AssetDownLoadCount;

    public static int DownLoadCount => m_MwDownLoadCount + m_AssetDownLoadCount;
    public static int DownLoadMax { get; private set; }

    /// <summary>Once a visit of the title: tells the downloader its servers, and reads what they offer.</summary>
    public static void DownLoadMnagerInitialize(Action onComplete) =>
        RoutineUtils.CallWaitForCondition(static () => DownloadManager.Instance?.Downloader != null, () =>
        {
            // Saves what a broken-off download left behind: when the player gives up after an
            // error, the completion that would save it never comes.
            DownLoadCompleteListSaveAndClear();
            var manager = DownloadManager.Instance!;
            // Addresses and handlers have to be in place before Initialize, which uses the
            // addresses at once and may report an error.
            manager.Downloader!.SetDownLoadURL();
            MwDownLoader.ServerUrl = Protocol.ResourcesUrl(isCachingUrl: true);
            DownLoadManagerRegisterHandle(manager);
            manager.Initialize(onComplete);
        });

    static void DownLoadManagerRegisterHandle(DownloadManager manager)
    {
        // The slots are assigned, not added to, so a repeated visit leaves no second handler. The
        // hash is written as 32 lower-case hex digits with leading zeros: 255 becomes thirty zeros
        // and ff.
        manager.mOnEachDownloaded = static name => m_DownLoadCompList[name] = new AssetBundleData(
            name, $"{AssetBundleManager.GetAssetBundleFileInfoHash(name):x32}",
            AssetBundleManager.GetAssetBundleFileInfoCrc(name), AssetBundleManager.GetAssetBundleFileInfoVersion(name));
        manager.mOnAppearedInitializationError = () =>
        {
            FadeManager.FadeIn();
            Dialog.CreateErrorDialog("", LocalTextKey.DlgDlError.ToText(), GiveUp, isFade: true)?.Open();
        };
        // A retry goes on with the same list after three seconds, so bundles already counted are
        // not fetched again.
        manager.mOnAppearedDownloadError = () => Dialog.CreateConnectErrorDialog(
            "", LocalTextKey.DlgDlErrorRetry.ToText(), GiveUp,
            () => manager.HandleError(HandingType.RETRY, 3f, null), isFade: true)?.Open();

        // The abort handler runs before GoToTitle and ends IsDownloading; otherwise the next list
        // would be refused.
        void GiveUp() => manager.HandleError(HandingType.ABORT, 0f, GoToTitle);
    }

    /// <summary>Only what is written here counts as downloaded the next time.</summary>
    static void DownLoadCompleteListSaveAndClear()
    {
        if (m_DownLoadCompList.Count == 0) return;
        var saved = SaveDataManager.Instance.AssetBundleSaveData;
        foreach (var data in m_DownLoadCompList.Values)
            saved.AddData(data.m_AssetBundleName, data.m_AssetBundleHash, data.m_AssetBundleCrc, data.m_AssetBundleVersion);
        saved.Save();
        // Cleared only after Save, so that records stay in memory if saving throws.
        m_DownLoadCompList.Clear();
    }

    public static void DataDownLoadCheckAndDownLoad(
        DL_TYPE type, string[]? dlMwList, bool onlyDlMwFiles, string[]? dlAssetList, bool onlyDlAssetFiles, bool isShowDlg,
        Action? onCheckComplete, Action? onDLComplete) =>
        DataDownLoadCheck(type, dlMwList, onlyDlMwFiles, dlAssetList, onlyDlAssetFiles, isShowDlg, (files, bundles) =>
        {
            // Starts before onCheckComplete, which can therefore rely on DownLoadMax. If nothing
            // is missing, onDLComplete comes first of the two.
            DownLoad([.. files], [.. bundles], onDLComplete);
            onCheckComplete.Call();
        });

    /// <summary>Bundles first, then sounds and movies. Errors are asked about on the way.</summary>
    public static void DownLoad(FilePathInfo[]? filePathInfo, string[]? dlList, Action? onComplete)
    {
        (m_MwDownLoadCount, m_AssetDownLoadCount) = (0, 0);
        DownLoadMax = (filePathInfo?.Length ?? 0) + (dlList?.Length ?? 0);
        if (DownLoadMax == 0)
        {
            onComplete.Call();
            return;
        }
        // The downloader reports a total, which replaces the bundle count; the installer below
        // only signals a step, which adds one.
        if (DownloadManager.Instance is { } manager) manager.mOnUpdateProgress = static (done, _, _) => m_AssetDownLoadCount = done;
        MwDownLoader.OnInstallProggress = static () => m_MwDownLoadCount++;
        DownLoadAssetBundle(dlList, () => Global.ResourcesUnload(true, () =>
            RoutineUtils.CallWaitForSeconds(1f, () => DownLoadMw(filePathInfo, onComplete))));
    }

    static void DownLoadAssetBundle(string[]? dlList, Action onComplete)
    {
        // Without bundles the downloader is not needed, and the files follow at once.
        if (dlList is not { Length: > 0 })
        {
            DownLoadCompleteListSaveAndClear();
            onComplete();
            return;
        }
        // The downloader still counts as busy while it tells its completion. Waiting a frame lets
        // that end, so that onComplete may start another list.
        DownloadManager.Instance!.DownloadBundles(dlList, isCache: false, () => RoutineUtils.CallWaitForOneFrame(() =>
        {
            DownLoadCompleteListSaveAndClear();
            onComplete();
        }));
    }

    static void DownLoadMw(FilePathInfo[]? filePathInfo, Action? onComplete)
    {
        var start = Clock.RealNow;
        DownLoadMw_Core(filePathInfo, failed =>
        {
            if (failed.Count == 0)
            {
                onComplete.Call();
                return;
            }
            // An attempt that failed after 2 seconds waits 3 more before the question; one that
            // took 7 waits only 0.01.
            var rest = MathF.Max(0.01f, ShortestAttempt - (float)(Clock.RealNow - start));
            // Only the failed files go into the next attempt. The counter is not reset, so
            // progress goes on from where it stood.
            RoutineUtils.CallWaitForSeconds(rest, () => Dialog.CreateConnectErrorDialog(
                "", LocalTextKey.DlgDlErrorRetry.ToText(), static () => SceneLoader.LoadScene(SceneName.Title, null),
                () => DownLoadMw([.. failed], onComplete), isFade: true)?.Open());
        });
    }

    static void DownLoadMw_Core(FilePathInfo[]? filePathInfo, Action<List<FilePathInfo>> onComplete)
    {
        var failed = new List<FilePathInfo>();
        // Without files or installer the list stays empty, which DownLoadMw takes as success.
        if (filePathInfo is not { Length: > 0 } || MwDownLoader.Instance is not { } installer) onComplete(failed);
        else installer.InstallFiles(filePathInfo, () => onComplete(failed), (error, file) =>
        {
            Log.Warning($"{file.fileName} could not be installed: {error}");
            // Failures are gathered, not thrown, so the caller gets them together at the end.
            failed.Add(file);
        });
    }

    /// <summary>What a new player needs before anything else: all tables, the pictures of the download screen, the prologue.</summary>
    public static void FirstDownLoad(Action<int> onDownloadStart, Action? onComplete)
    {
        // Table paths are cut at their last slash, which each must have, and tables of one folder
        // share a bundle. The numbers are ordered as text: 1, 10, 11 and so on to 19, then 2, 20.
        string[] bundles =
        [
            .. MasterDataLoader.AssetbundlePaths().Select(static path =>
                path[..path.LastIndexOf('/')].ToLowerInvariant() + AssetBundleConst.ASSETBUNDLE_EXTENSION).Distinct(),
            .. Enumerable.Range(1, 24).Select(static number => $"tutorial/texture/{number}.pack3d").Order(StringComparer.Ordinal),
            "tutorial/texture/dltextures_bg.pack3d", "scenes/prologue.pack3d", "ui/scenens/prologue.pack3d",
        ];
        var files = new List<FilePathInfo>();
        var wanted = new List<string>();
        var tasks = new MultiTask
        {
            ended => UpDateSoundList(["bgm_map1", "prologue"], true, Into(files, ended)),
            ended => UpDateMovieList(["Velda_Prologue"], true, Into(files, ended)),
            ended => UpDateAssetBundleNameList(bundles, true, Into(wanted, ended)),
        };
        tasks.Play(() =>
        {
            // Goes straight to DownLoad, without the size question. With nothing to fetch,
            // onComplete runs before onDownloadStart gets its 0.
            DownLoad([.. files], [.. wanted], onComplete);
            onDownloadStart(files.Count + wanted.Count);
        });
    }

    /// <summary>
    /// A missing installer or manager counts as done, which is why both are compared with the
    /// opposite value.
    /// </summary>
    public static bool IsCompleate() =>
        MwDownLoader.Instance?.IsInstallComplete != false && DownloadManager.Instance?.IsDownloading != true;
}
