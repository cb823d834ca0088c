namespace Velda;

/// <summary>The first step of the tutorial: a film, with a performance of the scene's own that keeps in step with it.</summary>
/// <remarks>The title loads it beforehand and starts it later; on its own it plays as soon as it is there.</remarks>
public class PrologueMain : SceneBase
{
    const string MOVIE_NAME = "Velda_Prologue.usm";

    /// <summary>As good as at its end.</summary>
    const float AlmostOver = 0.999f;

    static PrologueMain? m_Instance;
    static bool m_IsAddScene;
    static Action? m_OnComplete;

    [SceneField] SceneNode mProductAnimObj = null!;

    /// <summary>Covers the stage when the performance is over.</summary>
    [SceneField] SceneNode mMask = null!;
    [SceneField] Animator mProductAnimation = null!;

    /// <summary>Nobody waits for the rest of the performance.</summary>
    public static bool IsSkip { get; set; }

    static UserSaveData SaveData => SaveDataManager.Instance.UserSaveData;

    /// <summary>Loads the prologue behind the present screen; it stays hidden.</summary>
    public static void LoadScene(Action? onComplete)
    {
        m_IsAddScene = true;
        LevelLoader.LoadAdditiveAllowActivation(SceneName.Prologue, () =>
        {
            if (m_Instance != null)
            {
                m_Instance.HidePerformance();
                m_Instance.mMask.SetActive(false);
                m_Instance.Node.SetActive(false);
            }
            onComplete.Call();
        });
    }

    /// <param name="onComplete">Told when the prologue has been seen and is gone.</param>
    public static void StartPrologue(Action? onComplete)
    {
        m_OnComplete = onComplete;
        if (m_Instance != null) m_Instance.StartPrologue();
        else LoadScene(static () => m_Instance!.StartPrologue());
    }

    protected override void DoAwake()
    {
        if (m_Instance == null) m_Instance = this;
        else Destroy(this);
    }

    protected override void DoLoadContent(Action onCompleted)
    {
        if (m_IsAddScene) return;
        new SingleTask
        {
            HidePerformance,
            static ended => DataDownLoadUIRoot.CallScene(DL_TYPE.FIRST, bShow: false, bUsebg: true, null, ended),
            static () => DataDownLoadUIRoot.isForceShowDownLoadBar(true),
            static () => MwSoundManager.StopBGM(),
            ended => Global.InitializeStream.Subscribe(_ => ended()).AddTo(this),
        }.Play(() =>
        {
            SceneLoader.LoadEndScene();
            onCompleted();
        });
    }

    protected override void DoStartTutorial(TUTORIAL_ID tutorialId)
    {
        if (!m_IsAddScene) PlayMovieAndAnim(OnEndPrologue);
    }

    void StartPrologue()
    {
        HidePerformance();
        Node.SetActive(true);
        if (DataDownLoadUIRoot.Instance != null && (!DataDownLoadUIRoot.isComplete || DataDownLoadUIRoot.isActive)) KeepDownloadInSight();
        SoundDataKey.BGM_MAP_ALT1.PlayBgm();
        PlayMovieAndAnim(OnEndPrologue);
    }

    static void KeepDownloadInSight()
    {
        DataDownLoadUIRoot.isForceShowDownLoadBar(true);
        DataDownLoadUIRoot.CallScene(
            DL_TYPE.FIRST, bShow: false, bUsebg: true,
            static () => MovieUIRoot.IsSkipEnable = MovieUIRoot.IsUIActive = SaveData.m_IsPrologueMovieEnd, null);
    }

    void PlayMovieAndAnim(Action onCompleted)
    {
        IsSkip = false;
        mProductAnimObj.SetActive(true);
        (mProductAnimation.Enabled, mProductAnimation.Speed) = (true, 0f);
        new MultiTask { PlayMovie, WaitForPerformance }.Play(onCompleted);
    }

    /// <summary>Who has seen it once may leave. A film that can't be played takes its performance with it.</summary>
    void PlayMovie(Action ended)
    {
        var isKnown = SaveData.m_IsPrologueMovieEnd;
        MovieUIRoot.Play(
            MovieUIRoot.FileNameWithPath(MOVIE_NAME), canSkip: isKnown, isFullScreen: true,
            isActiveBg: true, isUiActive: isKnown, isWait: false, null,
            () =>
            {
                IsSkip = isKnown || mProductAnimation.Speed == 0f;
                ended();
            },
            () => mProductAnimation.Speed = 1f);
    }

    void WaitForPerformance(Action ended) => RoutineUtils.CallWaitForCondition(
        this, () => IsSkip || mProductAnimation.GetCurrentState().NormalizedTime >= AlmostOver, () =>
        {
            mMask.SetActive(true);
            ended();
        });

    void OnEndPrologue()
    {
        SaveData.m_IsPrologueMovieEnd = true;
        SaveData.Save();
        MngTutorialData.SendUpdateTutorial(TUTORIAL_ID.PROLOGUE, () =>
        {
            MwSoundManager.StopAllVoice();
            HidePerformance();
            if (m_IsAddScene) LevelLoader.UnLoad(SceneName.Prologue, m_OnComplete);
            else MngTutorialData.StartNextTutorial();
        });
    }

    void HidePerformance()
    {
        mProductAnimObj.SetActive(false);
        mProductAnimation.Enabled = false;
    }

    protected override void DoOnDestroy()
    {
        if (m_Instance != null && m_Instance != this) return;
        (m_Instance, m_IsAddScene, m_OnComplete) = (null, false, null);
    }
}

/// <summary>Speaks the prologue's lines when the performance calls for them.</summary>
public class PrologueSoundPlayer : SceneComponent
{
    static readonly SoundDataKey[] VOICE_KEY_TABLE =
    [
        SoundDataKey.CV1001_EP00000000_0010, SoundDataKey.CV1001_EP00000000_0020,
        SoundDataKey.CV1001_EP00000000_0030, SoundDataKey.CV1001_EP00000000_0040,
        SoundDataKey.CV1001_EP00000000_0050, SoundDataKey.CV1001_EP00000000_0060, SoundDataKey.CV1001_EP00000000_0070,
    ];

    public void PlayVoice(int idx)
    {
        if (idx >= 0 && idx < VOICE_KEY_TABLE.Length) VOICE_KEY_TABLE[idx].Play();
    }
}
