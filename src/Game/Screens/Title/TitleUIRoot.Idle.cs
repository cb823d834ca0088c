/*
 * Counts the time without a player and starts the film after m_MovieInterval seconds; it also
 * handles news, cache clearing and quitting. SetStartMovieInterval switches the countdown and
 * resets it, and CheckUpdateAutoMoviePlay advances it by Clock.Delta, so it depends on being
 * called regularly. While m_IsPlayingMovie is set, ShowInfomation and ClearCach return at once.
 */
namespace Velda;

// What the waiting title offers besides the tap: news, an empty cache, the way out, and a film when nobody is there.
public partial class TitleUIRoot
{
    /// <summary>Seconds without a player until the film begins.</summary>
    [SceneField] float m_MovieInterval = 10f;
    float m_MovieIntervalCount;
    bool m_IsStartMovieInterval;
    bool m_IsPlayingMovie;

    /// <summary>
    /// Stopping and starting both reset the count: stopped at 7 of 10 seconds, the wait begins
    /// again at 0.
    /// </summary>
    void SetStartMovieInterval(bool active) => (m_IsStartMovieInterval, m_MovieIntervalCount) = (active, 0f);

    void ShowInfomation()
    {
        if (m_IsPlayingMovie) return;
        SetStartMovieInterval(false);
        SendGetNews(() =>
        {
            // With news the countdown starts only when its dialog has closed, without news at
            // once.
            if (MngNewsData.MainNewsData is { } news) Dialog.OpenTitleNews(news, () => SetStartMovieInterval(true));
            else SetStartMovieInterval(true);
        });
    }

    static void SendGetNews(Action onCompleted) => Protocol.ClientProtocol
        .Recv_get_news_info_notify_completed_once(MngNewsData.Keep)
        .Recv_get_news_info_r_completed_once(_ => onCompleted())
        .send_get_news_info();

    void ClearCach()
    {
        if (m_IsPlayingMovie) return;
        ActiveTitle(false);
        m_CachClearConfirmDialog.Open(DeleteDownloads, isCleared =>
        {
            // The title comes back on both paths, but after a clearing only once the message has
            // been closed.
            if (isCleared) Dialog.Tell("", LocalTextKey.CacheClearCompleted.ToText(), () => ActiveTitle(true));
            else ActiveTitle(true);
        });
    }

    static void DeleteDownloads(Action ended) => new SingleTask
    {
        RoutineUtils.CallWaitForOneFrame,
        MwDownLoader.DeleteMwDlFile,
        SaveDataManager.DeleteAssetBundleDLListSaveData,
        static () => AssetBundleManager.UnLoadAllAssetBundle(isForce: true),
        BundleCache.Clear,
        static () => Global.ResourcesUnload(immediately: true, null),
        // So short a message could not be read.
        static ended => RoutineUtils.CallWaitForSeconds(2f, ended),
    }.Play(ended);

    void OpenQuitDialog()
    {
        if (mCanReleaseButton) Dialog.Ask("", LocalTextKey.DlgAppQuiet.ToText(), Loop.Quit);
    }

    void CheckUpdateAutoMoviePlay()
    {
        // An open dialog holds the count without resetting it: at 4 seconds it stays at 4 and goes
        // on from there afterwards. A device without a game key, or whose opening film has not
        // been seen, gets no idle film.
        if (!m_IsStartMovieInterval || !ExistGdKey || !SaveData.m_IsOpMovieEnd || DialogBehaviour.ExistsActiveDialog) return;
        m_MovieIntervalCount += Clock.Delta;
        if (m_MovieIntervalCount >= m_MovieInterval) PlayIdleMovie();
    }

    void PlayIdleMovie()
    {
        // Set before the fade, so that a tap during it is already ignored, and cleared only when
        // the last step has ended.
        m_IsPlayingMovie = true;
        ActiveTitle(false);
        new SingleTask
        {
            FadeManager.FadeOut,
            static () => MwSoundManager.StopBGM(),
            static ended => PlayMovie(canSkip: true, ended),
            FadeManager.FadeIn,
        }.Play(() =>
        {
            m_IsPlayingMovie = false;
            LocalSoundDataKey.BGM_MAIN.PlayBgm();
            ActiveTitle(true);
        });
    }
}
