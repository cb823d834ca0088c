namespace Velda;

/// <summary>The silent film behind most menus. It is loaded once, and hidden on the screens that don't want it.</summary>
public class BgMovie : SceneComponent
{
    public const int SCREEN_WIDTH = 768;
    public const int SCREEN_HEIGHT = 1024;
    public const string FILE_NAME = "Velda_Bg.usm";

    static BgMovie? mInstance;
    static Action? mOnBeginPlay;

    [SceneField] MoviePlayer mMovie = null!;
    [SceneField] SceneNode mRootObj = null!;

    /// <summary>There is no film, or none that can be shown.</summary>
    bool m_isMissing;

    /// <summary>It is shown and runs.</summary>
    public static bool IsPlaying { get; private set; }

    /// <summary>Its scene is on its way.</summary>
    public static bool IsLoading { get; private set; }

    public static string MoviePath => $"{MwDownLoader.LocalUrl}/Movie/{FILE_NAME}";

    /// <param name="onBeginPlay">Told when the film runs, or when there turns out to be none.</param>
    public static void Play(Action? onBeginPlay)
    {
        if (mInstance != null)
        {
            SetActive(true);
            onBeginPlay.Call();
            return;
        }
        mOnBeginPlay += onBeginPlay;
        if (IsLoading) return;
        IsLoading = true;
        LoadingManager.ActiveSmall();
        LevelLoader.LoadAdditiveAllowActivation(SceneName.Bg, EndLoading, _ => EndLoading());
    }

    /// <summary>Forgets who waits for it; for tests.</summary>
    public static void Reset() => (IsLoading, mOnBeginPlay) = (false, null);

    static void EndLoading()
    {
        IsLoading = false;
        LoadingManager.DeactiveSmall();
        // Without its scene there is no film, and nobody waits for it.
        if (mInstance == null) TellBegin();
    }

    /// <summary>Takes effect as soon as the film runs.</summary>
    public static void SetActive(bool isActive)
    {
        if (mInstance == null) return;
        var background = mInstance;
        RoutineUtils.CallWaitForCondition(background, () => background.m_isMissing || background.mMovie.Status == MovieStatus.Playing, () =>
        {
            if (background.m_isMissing) return;
            background.mMovie.Node.SetActive(isActive);
            background.mMovie.IsPaused = !isActive;
            IsPlaying = isActive;
        });
    }

    public static void End()
    {
        if (mInstance == null) return;
        mInstance.mMovie.Stop();
        LevelLoader.UnLoad(SceneName.Bg, null);
    }

    public static void Destroy()
    {
        if (mInstance != null) Destroy(mInstance.mRootObj);
    }

    protected override void OnWake()
    {
        mInstance = this;
        Node.SurviveSceneChange();
    }

    protected override void OnStart()
    {
        if (!mMovie.SetFile(MoviePath))
        {
            GiveUp();
            return;
        }
        IsPlaying = true;
        mMovie.Node.SetActive(true);
        (mMovie.Volume, mMovie.Loops) = (0f, true);
        mMovie.Prepare();
        RoutineUtils.CallWaitForCondition(this, () => mMovie.Status is MovieStatus.Ready or MovieStatus.Error, () =>
        {
            if (mMovie.Status != MovieStatus.Ready)
            {
                GiveUp();
                return;
            }
            mMovie.Play();
            TellBegin();
        });
    }

    void GiveUp()
    {
        m_isMissing = true;
        IsPlaying = false;
        TellBegin();
    }

    static void TellBegin()
    {
        var began = mOnBeginPlay;
        mOnBeginPlay = null;
        began.Call();
    }

    protected override void OnDestroyed()
    {
        End();
        (mInstance, mOnBeginPlay, IsPlaying) = (null, null, false);
    }
}
