namespace Velda;

// Out of the title: the player's whole state, and then the prologue, a step of the tutorial or the home screen.
public partial class TitleUIRoot
{
    void ExitScene() => FadeManager.FadeOut(() => m_SceneChangeWait.Value = true);

    void ChangeScene()
    {
        var isFirstRun = MngTutorialData.TutorialId == TUTORIAL_ID.PROLOGUE;
        var tasks = new SingleTask { ended => LoadPlayer(isFirstRun, ended) };
        tasks.Add(CheckPurchases);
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

    /// <summary>What was paid for and never arrived comes now.</summary>
    static void CheckPurchases(Action ended)
    {
        if (!MngTutorialData.IsEnd)
        {
            ended();
            return;
        }
        LoadingManager.ActiveSmall();
        MngShopData.SendGetShopList(answer =>
        {
            LoadingManager.DeactiveSmall();
            if (answer.ResultCode == RESULT_CODE.SUCCESS) PurchaseManager.PendingCheckTask(ended, ended);
            else ended();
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
        ScreenSleep.SetSleepMode(ScreenSleep.Never);
        RoutineUtils.CallWaitForCondition(static () => DataDownLoadUIRoot.isComplete, static () =>
        {
            ScreenSleep.SetSleepMode(ScreenSleep.AsTheSystemWants);
            DataDownLoadUIRoot.IsStartBtnActive = true;
        });
    }

    static void GoToNextScreen()
    {
        Protocol.ClientProtocol.mConnectErrorDialog = Dialog.SetConnectErrorRetryDialog;
        if (MngTutorialData.IsEnd)
        {
            DataDownLoadUIRoot.FetchUserFiles(DL_TYPE.NORMAL, static () => SceneLoader.LoadScene(SceneName.Home));
            return;
        }
        SaveData.m_IsOpMovieEnd = true;
        SaveData.Save();
        MngTutorialData.StartNextTutorial();
    }
}
