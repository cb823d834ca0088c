using Velda.Judgment;

namespace Velda;

/// <summary>
/// The title: it makes the game ready, waits for the player's tap, logs in, loads what is missing and leaves for the game.
/// </summary>
/// <remarks>Every failure on the way ends with the title waiting for the next tap, or with the title loaded anew.</remarks>
public partial class TitleUIRoot : SceneComponent
{
    public const string MOVIE_NAME = "Velda_Movie.usm";

    readonly ReactiveProperty<bool> m_DowonLoadEnd = new(false);
    readonly ReactiveProperty<bool> m_SceneChangeWait = new(false);

    [SceneField] UIButtonEvent mNextSceneButtonEvent = null!;
    [SceneField] UIButtonEvent m_CacheClearButtonEvent = null!;
    [SceneField] UIButtonEvent m_NewsButtonEvent = null!;
    [SceneField] BackButton m_EndGameButton = null!;
    [SceneField] CachClearConfirmDialog m_CachClearConfirmDialog = null!;
    [SceneField] VersionUpDialog m_VersionUpDialog = null!;
    [SceneField] TermsOfServiceDialog m_TermsOfServiceDialog = null!;
    [SceneField] SimpleAnimator mAnimator = null!;
    [SceneField] UIButtonEvent mAnimatorSkipButton = null!;
    [SceneField] SceneNode mTapStartUI = null!;
    [SceneField] Label mVersionLabel = null!;
    [SceneField] LocalSoundDataKey[] mVoiceFileNames = [];
    [SceneField] LocalSoundDataKey mLogoVoiceFileNames;

    /// <summary>Shown once while the screen is dark, so that nothing has to be made ready when they are first needed.</summary>
    [SceneField] SceneNode[] m_AwakeSceneNodes = [];

    /// <summary>The player's touches count.</summary>
    bool mCanReleaseButton;

    /// <summary>The terms were accepted in this visit. From the first log-in on, the device key stands for that.</summary>
    bool m_ConsentTermsOfService;
    Action? mCompleted;

    /// <summary>Read anew each time: a deletion puts another record in its place.</summary>
    static UserSaveData SaveData => SaveDataManager.Instance.UserSaveData;

    /// <summary>The device had a key when the title began.</summary>
    bool ExistUdKey { get; set; }

    /// <summary>The device had a game account when the title began.</summary>
    bool ExistGdKey { get; set; }

    protected override void OnWake()
    {
        (ExistUdKey, ExistGdKey) = (!string.IsNullOrWhiteSpace(SaveData.m_Udkey), !string.IsNullOrWhiteSpace(SaveData.m_Gdkey));
        m_DowonLoadEnd.CombineLatest(m_SceneChangeWait, static (isLoaded, isDark) => isLoaded && isDark)
            .Where(static isReady => isReady).Take(1).Subscribe(_ => ChangeScene()).AddTo(this);
        mAnimatorSkipButton.OnClickOnce(SkipLogoAnimation);
        ActiveTitle(false);
        EndLastVisit();
        m_EndGameButton.OnClick(OpenQuitDialog);
    }

    /// <summary>Nothing of the game goes on while the title shows.</summary>
    static void EndLastVisit()
    {
        if (HeaderFooterManager.IsInitialized) HeaderFooterManager.Instance.Destroy();
        NavigationUI.Destroy();
        LocalNotificationBehaviour.Destroy();
        BgMovie.Destroy();
        DetailDialog.Destroy();
        BillingDialogManager.Destroy();
        StaminaCheck.Destroy();
        DataDownLoadUIRoot.DestroyScene();
        if (DownloadManager.Instance is { } downloads) downloads.Cancel();
        CommonDialogManager.Instance.CloseAll();
        ErrorDialogManager.Instance.CloseAll();
        WebViewDialogManager.Instance.CloseAll();
        LoadingManager.Reset();
        LoadingManager.SetLoadingDelayTime(0f);
    }

    protected override void OnStart()
    {
        var tasks = new SyncTaskList(static () => ScreenSleep.SetSleepMode(ScreenSleep.Never));
        tasks.AddTask(FadeManager.FadeOut);
        tasks.AddTask(ended => Global.InitializeStream.Subscribe(_ => ended()).AddTo(this));
        tasks.AddTask(ended => RoutineUtils.CallWaitForCondition(this, static () => MwSoundManager.Initialized, ended));
        tasks.AddFunc(SetUpSound);
        tasks.AddFunc(WakeNodes);
        tasks.AddFunc(SetUpProtocol);
        tasks.AddFunc(EntryEvent);
        tasks.AddFunc(PauseLogoAnimation);
        tasks.AddTask(static ended => SceneLoader.LoadEndScene(onFadeWaitEnd: ended));
        tasks.AddTask(FadeManager.FadeIn);
        tasks.AddTask(AskForStorage);
        tasks.AddTask(TellOfDamage);
        tasks.AddTask(AskServers);
        tasks.AddTask(AskIdService);
        tasks.AddTask(PlayLogoAnimation);
        if (!ExistUdKey) tasks.AddTask(ended => taskConsentTermsOfService(isConsent =>
        {
            m_ConsentTermsOfService = isConsent;
            ended();
        }));
        tasks.AddFunc(() =>
        {
            LoadingManager.ResetLoadingDelayTime();
            SetUserCodeDisp();
            ActiveTitle(true);
        });
        tasks.Start();
    }

    static void TellOfDamage(Action ended)
    {
        var files = SafeFile.Damaged.ToArray();
        SafeFile.Damaged.Clear();
        if (files.Length == 0)
        {
            ended();
            return;
        }
        var message = LocalTextKey.DamagedFiles_Message.ToText(files.Length, Path.GetDirectoryName(files[0])!);
        // The device no longer knows its player, but the id service may, unless its own records are among the damaged files.
        if (string.IsNullOrWhiteSpace(SaveData.m_Udkey) && !Array.Exists(files, IsOfPlayers))
            message += "\n" + LocalTextKey.DamagedFiles_Linked.ToText();
        Dialog.CreateConfirmDialog(LocalTextKey.DamagedFiles_Title.ToText(), message, ended, isFade: true)?.Open();

        static bool IsOfPlayers(string file) => Path.GetFileName(file).StartsWith("players.db.", StringComparison.Ordinal);
    }

    /// <summary>Nobody should play for hours and then find that nothing was saved.</summary>
    static void AskForStorage(Action ended)
    {
        if (VeldaNativePlugin.CanWriteStorage()) ended();
        else Dialog.CreateConfirmDialog(
            LocalTextKey.AndroidPermissionConfirm_Title.ToText(), LocalTextKey.AndroidPermissionConfirm.ToText(),
            () => AskForStorage(ended), isFade: true)?.Open();
    }

    void AskServers(Action ended) => SendGetServerUrl(ended, () => OnGetServerFailed(ended));

    /// <summary>Whatever comes of it, the title goes on.</summary>
    void AskIdService(Action ended)
    {
        if (ExistUdKey) taskLoginQ3IDServer((_, _) => UpdateQ3Status(ended));
        else ended();
    }

    static void SetUpSound()
    {
        MwSoundManager.ResetDefaultBgmFadeTime();
        ApplyVolumes();
        MwSoundManager.ResumeAll();
        MwSoundManager.RemoveAllCueSheet(ignore_bgm: false);
    }

    static void ApplyVolumes()
    {
        var options = SaveDataManager.Instance.OptionSaveData;
        MwSoundManager.SetVolume(MwSoundManager.SOUND_TYPE.BGM, options.m_VolumeBGM);
        MwSoundManager.SetVolume(MwSoundManager.SOUND_TYPE.SE, options.m_VolumeSE);
        MwSoundManager.SetVolume(MwSoundManager.SOUND_TYPE.JINGLE, options.m_VolumeSE);
        MwSoundManager.SetVolume(MwSoundManager.SOUND_TYPE.VOICE, options.m_VolumeVoice);
    }

    void WakeNodes()
    {
        foreach (var node in m_AwakeSceneNodes) node.SetActive(true);
        foreach (var node in m_AwakeSceneNodes) node.SetActive(false);
    }

    void SetUpProtocol()
    {
        Protocol.Init();
        Protocol.ClientProtocol.mConnectErrorDialog = Dialog.SetConnectErrorTitleRetryDialog;
        ShowRequests(true);
        mVersionLabel.SetText(LocalTextKey.Version, MngLogInInfo.GetApplicationVersion);
        Q3IDManager.funcMessageDialog = openRequestErrorDialog;
    }

    /// <summary>Whether requests bring up the loading mark.</summary>
    static void ShowRequests(bool isShown)
    {
        Protocol.ClientProtocol.mActiveLoading = isShown ? LoadingManager.ActiveSmall : static () => { };
        Protocol.ClientProtocol.mDeactiveLoading = isShown ? LoadingManager.DeactiveSmall : static () => { };
    }

    void EntryEvent()
    {
        Bind(mNextSceneButtonEvent, onTapToStart);
        Bind(m_CacheClearButtonEvent, ClearCach);
        Bind(m_NewsButtonEvent, ShowInfomation);
        Bind(m_LinkageButtonEvent, onPushLinkage);
        Bind(m_LinkedButtonEvent, onPushLinkedQ3ID);
        Bind(m_DataDeleteButtonEvent, onPushDelete);
        ShowAccount();
    }

    void Bind(UIButtonEvent button, Action action)
    {
        button.mAskIfCanClick = () => mCanReleaseButton;
        button.OnClick(action);
    }

    /// <summary>Whether the title waits for the player.</summary>
    void ActiveTitle(bool isActive)
    {
        SetStartMovieInterval(isActive);
        mCanReleaseButton = isActive;
        mTapStartUI.SetActive(isActive);
    }

    /// <summary>Back to waiting, after something on the way went wrong.</summary>
    void OnFailedLogin()
    {
        LoadingManager.DeactiveSmall();
        ActiveTitle(true);
    }

    void SendGetServerUrl(Action onSuccess, Action onError)
    {
        LoadingManager.ActiveSmall();
        MngLogInInfo.SendGetServerURL(() =>
        {
            DataDownLoadUtil.DownLoadMnagerInitialize(() =>
            {
                LoadingManager.DeactiveSmall();
                onSuccess();
            });
            if (!MngLogInInfo.GetFlag(IS_APP_TYPE.IS_Q3ID_ON)) m_LinkageButtonEvent.SetActive(false);
        }, () =>
        {
            LoadingManager.DeactiveSmall();
            Dialog.CreateErrorDialog(
                LocalTextKey.DlgTitleConnectError.ToText(), LocalTextKey.DlgConnectError.ToText(),
                LocalTextKey.Retry.ToText(), onError, null, null, isFade: true)?.Open();
        });
    }

    /// <summary>Tries until it works, each time when the player asks for it.</summary>
    void OnGetServerFailed(Action comp) => SendGetServerUrl(comp, () => OnGetServerFailed(comp));

    protected override void OnUpdate()
    {
        MngLogInInfo.Update();
        CheckUpdateAutoMoviePlay();
    }

    protected override void OnDestroyed()
    {
        mCompleted = null;
        MoviePlayer.Next = null;
        ScreenSleep.SetSleepMode(ScreenSleep.AsTheSystemWants);
    }
}
