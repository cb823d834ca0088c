namespace Velda;

// The very first time, the opening film shortens the wait for the download.
public partial class TitleUIRoot
{
    void AddFirstRun(SyncTaskList tasks, LoadingRun run)
    {
        tasks.AddTask(ended =>
        {
            LoadingManager.ActiveSmall();
            FirstLoadData(DL_TYPE.SIMPLE, run.LaterCount, count =>
            {
                run.firstDlCount = count;
                LoadingManager.DeactiveSmall();
                ended();
            }, () => PreparePrologue(run));
        });
        tasks.AddTask(FadeManager.FadeOut);
        tasks.AddFunc(static () => MwSoundManager.StopBGM());
        tasks.AddTask(ended => PlayMovie(SaveData.m_IsOpMovieEnd, ended));
    }

    /// <summary>While the film runs, the prologue gets ready behind it and the rest of the download goes on.</summary>
    void PreparePrologue(LoadingRun run) => PrologueMain.LoadScene(() =>
    {
        m_DowonLoadEnd.Value = true;
        DataDownLoad(isSimple: true, useBg: false, run, static () => MovieUIRoot.IsSkipEnable = SaveData.m_IsOpMovieEnd);
    });

    static void PlayMovie(bool canSkip, Action ended)
    {
        SceneLoader.Set30FPS();
        MovieUIRoot.Play(MOVIE_NAME, canSkip, isFullScreen: false, isActiveBg: true, isUiActive: true, isWait: false, TurnBar, () =>
        {
            SceneLoader.Set60FPS();
            ended();
        });

        static void TurnBar(bool isLandscape) => DataDownLoadUIRoot.Instance?.SimpleLoadingRotate(isLandscape);
    }
}
