using System.Globalization;

namespace Velda;

/// <summary>
/// A screen that downloads every bundle there is, keeps them loaded, and goes to the title.
/// Developers open it by itself, to see all bundles load.
/// </summary>
public class DownloadRoot : SceneComponent
{
    const string CountFormat = "バンドル数 : {0}";

    [SceneField] Label mPercentageLabel = null!;
    [SceneField] string mLabelFormat = "DL率 : {0, 4} %";
    [SceneField] Label mBundleCountLabel = null!;

    /// <summary>Which of the two messages an error brings.</summary>
    [SceneField] bool mIsRetry = true;
    int m_shownCount = -1;

    protected override void OnStart() => BootChecker.CallOrAdd(() =>
    {
        var manager = DownloadManager.Instance!;
        manager.mOnAppearedInitializationError = manager.mOnAppearedDownloadError = OpenErrorDialog;
        if (manager.IsInitialized) Download();
        else Initialize(manager);
        SceneLoader.LoadEndScene();
    });

    /// <summary>Nobody has been here before, where the program starts with this screen.</summary>
    void Initialize(DownloadManager manager)
    {
        AppRootUI.Use(AppRootUI.Release);
        manager.Downloader!.SetDownLoadURL();
        manager.Initialize(Download);
    }

    void Download()
    {
        var manager = DownloadManager.Instance!;
        manager.DownloadBundles(AssetBundleManager.GetAllAssetBundles(), isCache: true,
            static () => RoutineUtils.CallWaitForSeconds(1f, GoToTitle));
        manager.mOnUpdateProgress = (_, _, percent) =>
            mPercentageLabel.SetText(string.Format(CultureInfo.InvariantCulture, mLabelFormat, MathF.Round(percent)));
    }

    void OpenErrorDialog()
    {
        var message = "エラーが発生しました。\n" + (mIsRetry ? "再度読み込みなおします。" : "タイトルへ戻ります。");
        var dialog = Dialog.CreateConnectErrorDialog("", message,
            static () => DownloadManager.Instance!.HandleError(HandingType.ABORT, 0f, GoToTitle),
            static () => DownloadManager.Instance!.HandleError(HandingType.RETRY, 0.5f, null), isFade: true);
        if (dialog != null) dialog.Open();
    }

    static void GoToTitle() => FadeManager.FadeOut(static () => SceneLoader.LoadScene(SceneName.Title));

    protected override void OnUpdate()
    {
        if (m_shownCount == AssetBundleManager.LoadedCount) return;
        m_shownCount = AssetBundleManager.LoadedCount;
        mBundleCountLabel.SetText(CountFormat, m_shownCount);
    }
}
