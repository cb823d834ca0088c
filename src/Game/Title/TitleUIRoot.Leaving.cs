namespace Velda;

// Out of the title: the player's whole state, and then the prologue, a step of the tutorial or the home screen.
public partial class TitleUIRoot
{
    void ExitScene() => FadeManager.FadeOut(() => m_SceneChangeWait.Value = true);

    void ChangeScene()
    {
        var isFirstRun = MngTutorialData.TutorialId == TUTORIAL_ID.PROLOGUE;
        var tasks = new SingleTask { ended => LoadPlayer(isFirstRun, ended) };
        if (isFirstRun)
        {
            tasks.Add(StartPrologue);
            tasks.Add(WaitForDownload);
        }
        tasks.Play(GoToNextScreen);
    }

    /// <summary>Nothing covers the prologue while the player's data come in.</summary>
    static void LoadPlayer(bool isFirstRun, Action ended)
    {
        if (isFirstRun) ShowRequests(false);
        else LoadingManager.ActiveSmall();
        MngLoadInfo.Send(_ =>
        {
            if (!isFirstRun) LoadingManager.DeactiveSmall();
            ended();
        });
    }

    static void StartPrologue(Action ended)
    {
        ShowRequests(true);
        PrologueMain.StartPrologue(ended);
    }

    /// <summary>A player who has seen the prologue before all files were there waits at the download screen.</summary>
    static void WaitForDownload(Action ended)
    {
        if (DataDownLoadUIRoot.Instance == null || DataDownLoadUIRoot.isComplete && !DataDownLoadUIRoot.isActive)
        {
            ended();
            return;
        }
        SoundDataKey.BGM_MAP_ALT1.PlayBgm();
        DataDownLoadUIRoot.ShowScreen(() => FadeManager.FadeOut(ended));
        RoutineUtils.CallWaitForCondition(static () => DataDownLoadUIRoot.isComplete, static () => DataDownLoadUIRoot.IsStartBtnActive = true);
    }

    static void GoToNextScreen()
    {
        Protocol.ClientProtocol.mConnectErrorDialog = Dialog.SetConnectErrorRetryDialog;
        if (MngTutorialData.IsEnd)
        {
            SceneLoader.LoadScene(SceneName.Home);
            return;
        }
        SaveData.m_IsOpMovieEnd = true;
        SaveData.Save();
        MngTutorialData.StartNextTutorial();
    }
}
