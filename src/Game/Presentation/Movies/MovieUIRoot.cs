namespace Velda;

/// <summary>Plays one film over the present screen, in a scene of its own that goes again with the film.</summary>
/// <remarks>The screen is covered when the film has ended: who asked for it fades in.</remarks>
public partial class MovieUIRoot : SceneComponent
{
    /// <summary>Units of the interface.</summary>
    public const float MOVIE_BASE_WIDTH = 1024f, MOVIE_BASE_HEIGHT = 576f, SCREEN_WIDTH = 768f, SCREEN_HEIGHT = 1024f;

    /// <summary>Seconds between two looks at the player, and from the start until touches count.</summary>
    const float PollInterval = 0.5f, ControlsDelay = 1f;

    // One request at a time: the scene finds here what it is to do.
    static string mMovieFilePath = "";
    static bool mIsSkipEneble;
    static bool mIsFullScreeen = true;
    static bool mIsActiveBg;
    static bool mIsUIActive;
    static bool mIsWait;
    static Action<bool>? mChangeRotate;
    static Action? mOnEndMovie;
    static Action? mOnBeginMovie;

    /// <summary>A desktop's screen is not turned by hand: films begin upright.</summary>
    readonly ReactiveProperty<bool> mIsLandscape = new(false);
    [SceneField] BackButton mNextSceneBackKey = null!;
    [SceneField] UIButtonEvent mNextSceneButtonEvent = null!;
    [SceneField] MoviePlayer mMovie = null!;
    [SceneField] MovieSettings mSettings = new();
    [SceneField] SceneNode mFrontRotateRoot = null!;
    [SceneField] Widget mBg = null!;
    [SceneField] Anchor mFrontUIRootAnchor = null!;
    [SceneField] UIButtonEvent mSkipButtonEvent = null!;
    [SceneField] UIButtonEvent mChangeButtonEvent = null!;
    [SceneField] float mFrontUIVisibleTime = 2.5f;
    readonly SerialDisposable mUIDisposable = new();
    Vector2 mAnchorOffset;
    bool m_isLeaving;

    public static bool IsMovie { get; private set; }

    /// <summary>Whether the player may end the film, this one or the next.</summary>
    public static bool IsSkipEnable { get => mIsSkipEneble; set => mIsSkipEneble = value; }

    /// <summary>Whether a tap brings up the buttons.</summary>
    public static bool IsUIActive { get => mIsUIActive; set => mIsUIActive = value; }

    bool CanSkip => mIsSkipEneble && mMovie.Status is MovieStatus.Playing or MovieStatus.Ended;

    /// <param name="changeRotate">Told whenever the film turns; true when it lies on its side.</param>
    public static void Play(
        string fileName, bool canSkip, bool isFullScreen, bool isActiveBg, bool isUiActive, bool isWait,
        Action<bool>? changeRotate, Action? onEndMovie, Action? onBeginMovie = null)
    {
        (mMovieFilePath, mIsSkipEneble, mIsFullScreeen, mIsActiveBg, mIsUIActive, mIsWait) =
            (fileName, canSkip, isFullScreen, isActiveBg, isUiActive, isWait);
        (mChangeRotate, mOnEndMovie, mOnBeginMovie) = (changeRotate, onEndMovie, onBeginMovie);
        LevelLoader.LoadAdditiveAllowActivation(SceneName.Movie, null);
    }

    /// <summary>Full screen, and to the end.</summary>
    public static void Play(string fileName, Action? onEndMovie) =>
        Play(fileName, canSkip: false, isFullScreen: true, isActiveBg: true, isUiActive: false, isWait: true, null, onEndMovie);

    /// <summary>Where a downloaded film lies.</summary>
    public static string FileNameWithPath(string fileName) => $"{MwDownLoader.LocalUrl}/Movie/{fileName}";

    protected override void OnWake()
    {
        mFrontRotateRoot.SetActive(false);
        PlayMovie();
        EntryEvent();
    }

    void PlayMovie()
    {
        mNextSceneButtonEvent.mCanPlaySE = mIsSkipEneble;
        mAnchorOffset = mFrontUIRootAnchor.Offset;
        if (mIsFullScreeen) mMovie.Transform.LocalScale = new Vector3(-SCREEN_WIDTH, -SCREEN_HEIGHT, 1f);
        mBg.SetActive(mIsActiveBg);
        if (!mMovie.SetFile(mMovieFilePath))
        {
            ExitScene();
            return;
        }
        IsMovie = true;
        new SingleTask
        {
            mMovie.Prepare,
            ended => RoutineUtils.CallWaitForCondition(this, () => mMovie.Status is MovieStatus.Ready or MovieStatus.Error, ended),
            () =>
            {
                if (!mIsFullScreeen) mIsLandscape.Subscribe(OnRotateScreen).AddTo(this);
            },
            ended => FadeManager.FadeInForce(mSettings.FadeTime, ended),
            Rest,
        }.Play(() =>
        {
            if (this == null || m_isLeaving) return;
            mMovie.Volume = SaveDataManager.Instance.OptionSaveData.m_VolumeBGM;
            mMovie.Play();
            CallOnce(ref mOnBeginMovie);
        });
    }

    void Rest(Action ended) => RoutineUtils.CallWaitForSecondsSkipZero(mIsWait ? mSettings.WaitTime : 0f, ended);

    void EntryEvent()
    {
        Observable.Interval(TimeSpan.FromSeconds(PollInterval)).Where(_ => mMovie.Status is MovieStatus.Ended or MovieStatus.Error)
            .Take(1).Subscribe(_ => ExitScene()).AddTo(this);
        RoutineUtils.CallWaitForSeconds(this, ControlsDelay, () =>
        {
            mSkipButtonEvent.OnClick(OnTapSkipButton);
            mChangeButtonEvent.OnClick(OnTapRotateScreenButton);
            mNextSceneButtonEvent.OnClick(OnTapScreen);
            mNextSceneBackKey.OnClick(OnTapBackKey);
            mChangeButtonEvent.SetActive(!mIsFullScreeen);
        });
    }

    void ExitScene()
    {
        if (m_isLeaving) return;
        m_isLeaving = true;
        HideFrontUI();
        IsMovie = false;
        new SingleTask
        {
            ended => FadeManager.FadeOutForce(mSettings.FadeTime, ended),
            Rest,
        }.Play(() =>
        {
            if (this == null) return;
            if (!mIsFullScreeen) mIsLandscape.Value = false;
            mMovie.Stop();
            mMovie.FreePictures();
            CallOnce(ref mOnEndMovie);
            LevelLoader.UnLoad(SceneName.Movie, null);
        });
    }

    static void CallOnce(ref Action? callback)
    {
        var due = callback;
        callback = null;
        due.Call();
    }

    protected override void OnDestroyed()
    {
        mUIDisposable.Dispose();
        mChangeRotate = null;
        (mIsSkipEneble, IsMovie) = (true, false);
    }
}
