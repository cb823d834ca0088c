/*
 * Plans a download: it finds what is missing, adds up the size, checks the free storage and asks
 * the player where needed. DataDownLoadCheck gathers bundles, sounds and movies as tasks that fill
 * two shared lists through Into, and then hands these to OpenDownLoadSizeDialog. That method
 * passes StorageSpaceCheck first and goes on at once, asks, or ends at the title. The remaining
 * methods turn asset paths and sound names into what the download needs.
 */
namespace Velda;

/// <summary>Which words ask the player before a download.</summary>
public enum DL_TYPE
{
    FIRST = 0,
    NORMAL = 1,
    SIMPLE = 2,
}

/// <summary>Checks what is missing on the device, asks before much is fetched, and fetches it.</summary>
public static partial class DataDownLoadUtil
{
    /// <summary>Mebibytes that stay free.</summary>
    const ulong DL_SPACE_MARGIN = 200;

    /// <summary>Mebibytes; less is fetched without asking.</summary>
    const uint DL_THRESHOLD_SIZE = 5;

    const ulong Mebibyte = 1024 * 1024;

    /// <summary>Plans a download. Without enough room the way leads back to the title, and the callback never comes.</summary>
    public static void DataDownLoadCheck(
        DL_TYPE type, string[]? dlMwList, bool onlyDlMwFiles, string[]? dlAssetList, bool onlyDlAssetFiles, bool isShowDlg,
        Action<List<FilePathInfo>, List<string>> onCheckComplete)
    {
        // Both lists are captured by the tasks and are complete only when the callback of Play
        // runs. Sounds and movies get the same names and write into the same list.
        var files = new List<FilePathInfo>();
        var bundles = new List<string>();
        var tasks = new MultiTask
        {
            static () => LoadingManager.ActiveSmall(),
            ended => UpDateAssetBundleNameList(dlAssetList, onlyDlAssetFiles, Into(bundles, ended)),
            ended => UpDateSoundList(dlMwList, onlyDlMwFiles, Into(files, ended)),
            ended => UpDateMovieList(dlMwList, onlyDlMwFiles, Into(files, ended)),
        };
        tasks.Play(() =>
        {
            LoadingManager.DeactiveSmall();
            OpenDownLoadSizeDialog(files, bundles, isShowDlg, type, () => onCheckComplete(files, bundles));
        });
    }

    static Action<List<T>> Into<T>(List<T> all, Action ended) => found =>
    {
        // Added before ended is called, since that call may let the plan go on and read the list.
        all.AddRange(found);
        ended();
    };

    public static void UpDateAssetBundleNameList(string[]? specifyList, bool onlyFiles, Action<List<string>> onComplete) =>
        DownloadPlan.FindBundles(specifyList, onlyFiles, onComplete);

    public static void UpDateSoundList(string[]? specifyList, bool onlyFiles, Action<List<FilePathInfo>> onComplete) =>
        DownloadPlan.FindFiles(specifyList, onlyFiles, MngSoundData.GetSoundInfo(), MngSoundData.GetIgnoreSoundFileList(), onComplete);

    public static void UpDateMovieList(string[]? specifyList, bool onlyFiles, Action<List<FilePathInfo>> onComplete) =>
        DownloadPlan.FindFiles(specifyList, onlyFiles, MngSoundData.GetMovieInfo(), MngSoundData.GetIgnoreMovieFileList(), onComplete);

    /// <summary>Whole mebibytes.</summary>
    public static uint GetUpdateFileSize(List<FilePathInfo> mwList, List<string> assetbundleList)
    {
        // An empty list counts as 0 without a lookup. Files are looked up by their name without
        // extension.
        var files = mwList.Count == 0 ? 0 : MngSoundData.GetAllMwFileSize(mwList.Select(file => file.fileNameWithoutExtension).ToArray());
        return files + (assetbundleList.Count == 0 ? 0 : AssetBundleManager.GetAllAssetBundleFileSize([.. assetbundleList]));
    }

    public static bool StorageSpaceCheck(uint dl_size)
    {
        var free = VeldaNativePlugin.GetAvailableStorageSpace() / Mebibyte;
        // Compared before subtracting, because the numbers are unsigned and 150 minus 200 would
        // wrap round to a huge value. With 260 free, a download of 60 passes and one of 61 does
        // not; with exactly 200 free even a size of 0 is refused.
        if (free > DL_SPACE_MARGIN && free - DL_SPACE_MARGIN >= dl_size) return true;
        LoadingManager.SmallLoadingForceHide();
        // The screen may be dark, where only errors can be seen.
        Dialog.CreateErrorDialog("", LocalTextKey.NotStorageSpace.ToText(), GoToTitle, isFade: true)?.Open();
        return false;
    }

    public static void OpenDownLoadSizeDialog(List<FilePathInfo> filePathInfos, List<string> assetbundles,
        bool isDlgShow, DL_TYPE type, Action ended)
    {
        var size = GetUpdateFileSize(filePathInfos, assetbundles);
        // Comes before the threshold, so small downloads need the room too. On false the way to
        // the title is already offered, and ended must not run.
        if (!StorageSpaceCheck(size)) return;
        // A size of 4 goes on silently, 5 is asked about. With isDlgShow false no size is asked
        // about.
        if (!isDlgShow || size < DL_THRESHOLD_SIZE)
        {
            ended();
            return;
        }
        LoadingManager.SmallLoadingForceHide();
        // Of the types only SIMPLE makes a difference here; FIRST and NORMAL lead to the same
        // question.
        Dialog.VersionupResourcesConfirmDialog(type == DL_TYPE.SIMPLE, size, ended);
    }

    /// <summary>
    /// The scene is loaded from the callback of the fade, not beside it.
    /// </summary>
    static void GoToTitle() => FadeManager.FadeOut(static () => SceneLoader.LoadScene(SceneName.Title, null));

    /// <summary>The bundles that hold assets, each once.</summary>
    public static string[]? DownLoadAssetBundleNamePrepare(string[]? dlAssetList) =>
        dlAssetList?.Select(path => path.Replace(AssetBundleConst.mIndividuallyFolderName + "/", "").ToLowerInvariant())
            .Select(path => path[..Math.Max(0, path.LastIndexOf('/'))] + AssetBundleConst.ASSETBUNDLE_EXTENSION).Distinct().ToArray();

    /// <summary>
    /// Names must match in case and come without extension; one that the sound list lacks is
    /// dropped silently.
    /// </summary>
    public static FilePathInfo[] DownLoadSoundNamePrepare(string[] dlSoundList) =>
        MngSoundData.GetSoundInfo().Where(file => dlSoundList.Contains(file.fileNameWithoutExtension)).ToArray();
}
