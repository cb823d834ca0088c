namespace Velda;

/// <summary>The player of stories. Screens start one through its static entries; commands find the stage through its properties.</summary>
public partial class AdvManager : SceneBase
{
    static AdvManager? mInstance;
    static Action? s_addStartAct, s_addEndAct;

    [SceneField] ScriptController mScriptController = null!;
    [SceneField] AdvUIController mUIController = null!;
    [SceneField] AdvUIManager mUIManager = null!;
    [SceneField] AdvCharacterManager mCharacterManager = null!;
    [SceneField] AdvSoundManager mSoundManager = null!;
    [SceneField] AdvCameraController mCameraController = null!;
    [SceneField] Puppet2DTimeManager mPuppet2DTimeManager = null!;

    /// <summary>A story has faded in and is about to run; developers' panels join it here.</summary>
    public static event Action<AdvManager>? Began;

    /// <summary>From the story's scene being there until it is gone.</summary>
    public static bool IsPlaying => mInstance != null;

    public static ScriptController ScriptController => mInstance!.mScriptController;
    public static AdvUIController UIController => mInstance!.mUIController;
    public static AdvUIManager UIManager => mInstance!.mUIManager;
    public static AdvUIInputManager UIInputManager => UIManager.InputManager;
    public static AdvCharacterManager CharacterManager => mInstance!.mCharacterManager;
    public static AdvSoundManager SoundManager => mInstance!.mSoundManager;
    public static AdvCameraController CameraController => mInstance!.mCameraController;
    public static Puppet2DTimeManager Puppet2DTimeManager => mInstance!.mPuppet2DTimeManager;

    /// <summary>The paths of the story's scripts, and which of them plays.</summary>
    public static IReadOnlyList<string> ScriptNameList { get; private set; } = [];
    public static int CurrentScriptIndex { get; set; }

    /// <summary>Despite its name: the music goes on after the story.</summary>
    public static bool IsInvokeStopBGM { get; private set; }

    /// <summary>Plays scripts as one story in place of the present screen.</summary>
    /// <param name="onStart">Told when the story's scene is there, before it fades in.</param>
    /// <param name="onEnd">Told in the dark; it leads to the next screen.</param>
    /// <param name="isInvokeStopBgm">True lets the music play on.</param>
    public static void LoadScene(string[] scriptName, Action? onStart, Action? onEnd, bool isInvokeStopBgm = false)
    {
        Request(scriptName, onStart, onEnd, isInvokeStopBgm);
        if (SceneLoader.CurrentScenePath != SceneName.AdvMain) SceneLoader.LoadScene(SceneName.AdvMain);
        // No screen is loaded over itself: a story that follows a story begins on the same stage.
        else if (mInstance != null) RoutineUtils.CallWaitForOneFrame(mInstance.BeginAnew);
    }

    public static void LoadScene(string scriptName, Action? onStart, Action? onEnd, bool isInvokeStopBgm = false) =>
        LoadScene([scriptName], onStart, onEnd, isInvokeStopBgm);

    /// <summary>Plays scripts as one story over the present screen.</summary>
    /// <param name="onEnd">It unloads <see cref="SceneName.AdvMain"/> and brings the screen and its music back.</param>
    public static void AddScene(string[] scriptName, Action? onStart, Action? onEnd, bool isInvokeStopBgm = false)
    {
        SceneLoader.Set60FPS();
        Request(scriptName, onStart, () =>
        {
            SceneLoader.ChangevSyncMode(SceneLoader.CurrentSceneName);
            onEnd.Call();
        }, isInvokeStopBgm);
        LoadingManager.ActiveSmall();
        LoadStage();
    }

    public static void AddScene(string scriptName, Action? onStart, Action? onEnd, bool isInvokeStopBgm = false) =>
        AddScene([scriptName], onStart, onEnd, isInvokeStopBgm);

    /// <summary>The player sees only darkness: when the stage doesn't come, he tries again, or goes back to the title.</summary>
    static void LoadStage() => LevelLoader.LoadAdditiveAllowActivation(SceneName.AdvMain, LoadingManager.DeactiveSmall, error =>
    {
        Log.Warning($"The stage of the stories could not be loaded: {error.Message}");
        Dialog.CreateConnectErrorRetryDialog("", LocalTextKey.DlgDlErrorRetry.ToText(), LoadStage, isFade: true)?.Open();
    });

    /// <summary>
    /// Fades to a story over the present screen and back; header, footer and the film behind the menus return as they were.
    /// </summary>
    /// <param name="showScreen">Hides the screen, and shows it again.</param>
    public static void PlayOver(string[] scriptName, Action<bool> showScreen, Action? onEnd, bool keepsMusic = false)
    {
        var bars = HeaderFooterManager.Instance;
        var (hasBars, hasHeader, hasFooter, hasFilm) = (bars.IsActive, bars.IsHeaderActive, bars.IsFootetrActive, BgMovie.IsPlaying);
        // The back key would still reach the screen, and close what comes back after the story.
        UIButtonEvent.AlwaysInputEnable = false;
        FadeManager.FadeOut(() => AddScene(scriptName, () =>
        {
            UIButtonEvent.AlwaysInputEnable = true;
            showScreen(false);
        }, () =>
        {
            LevelLoader.UnLoad(SceneName.AdvMain, null);
            HeaderFooterManager.Instance.SetActive(hasBars, hasHeader, hasFooter);
            BgMovie.SetActive(hasFilm);
            showScreen(true);
            onEnd.Call();
        }, keepsMusic));
    }

    /// <summary>Halts the script, and the models, or lets them go on.</summary>
    public static void SetActive(bool isActiveScript, bool isActivePuppet2D)
    {
        ScriptController.Node.SetActive(isActiveScript);
        Puppet2DTimeManager.IsUpdate = isActivePuppet2D;
    }

    static void Request(string[] scriptName, Action? onStart, Action? onEnd, bool keepsMusic)
    {
        ScriptNameList = [.. scriptName.Where(static name => !string.IsNullOrEmpty(name)).Select(ScriptPaths.Of)];
        (CurrentScriptIndex, s_addStartAct, s_addEndAct, IsInvokeStopBGM) = (0, onStart, onEnd, keepsMusic);
    }

    protected override void DoAwake()
    {
        mInstance = this;
        mUIManager.UITopController.MenuInfo.SkipInfo.mOnOpenCheckUI += Skip;
        mScriptController.CommandController.mEnded += EndStory;
        // For as long as the story is there: the key must never reach the hidden screen.
        AndroidBackKey.Instance.PushBackButtonEvent(OnBackKey);
    }

    protected override void DoLoadContent(Action onCompleted)
    {
        onCompleted();
        mSoundManager.Initialize();
        mUIController.Initialize(mUIManager);
        Begin();
    }

    void BeginAnew()
    {
        mUIController.ClearLog();
        Begin();
    }

    void Begin()
    {
        MwSoundManager.StopAllVoice();
        Take(ref s_addStartAct).Call();
        HeaderFooterManager.Instance.SetActive(false);
        BgMovie.SetActive(false);
        SceneLoader.LoadEndScene(onFadeWaitEnd: SceneLoader.Set60FPS);
        new SingleTask
        {
            static ended => Download([], [.. ScriptNameList], ended),
            ended => mScriptController.Initialize(ended, null, ScriptNameList),
            DownloadWhatTheLinesName,
            mCharacterManager.Initialize,
            static ended => FadeManager.FadeIn(ended),
        }.Play(Run);
    }

    void DownloadWhatTheLinesName(Action ended) => Download(
        ScriptPaths.GetPreSoundDLFile(mScriptController.CommandList), ScriptPaths.GetPreDLFile(mScriptController.CommandList), ended);

    static void Download(string[] files, string[] assets, Action ended)
    {
        // Developers' scenes run without the title's downloader: their bundles come as they are asked for.
        if (DownloadManager.Instance is not { IsInitialized: true })
        {
            ended();
            return;
        }
        var bundles = DataDownLoadUtil.DownLoadAssetBundleNamePrepare(assets);
        DataDownLoadUtil.DataDownLoadCheck(DL_TYPE.SIMPLE, files, true, bundles, true, isShowDlg: false, (missingFiles, missingBundles) =>
        {
            if (missingFiles.Count + missingBundles.Count == 0) ended();
            else new MultiTask
            {
                done => DataDownLoadUtil.DownLoad([.. missingFiles], [.. missingBundles], done),
                static done => DataDownLoadUIRoot.CallSceneSimple(bUsebg: true, done, static () => FadeManager.FadeIn()),
            }.Play(ended);
        });
    }

    void Run()
    {
        m_isBetweenScripts = false;
        if (mScriptController.CommandList.Length == 0)
        {
            EndStory();
            return;
        }
        mScriptController.SetController();
        mScriptController.StarScript();
        Began?.Invoke(this);
    }

    protected override void DoOnDestroy()
    {
        if (AndroidBackKey.IsInstanceExist) AndroidBackKey.Instance.PopBackButtonEvent(OnBackKey);
        if (ReferenceEquals(mInstance, this)) mInstance = null;
    }

    static Action? Take(ref Action? callback)
    {
        var taken = callback;
        callback = null;
        return taken;
    }
}
