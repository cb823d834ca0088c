namespace Velda;

/// <summary>Changes from screen to screen: freezes the old one, shows that something loads, and waits until the new one is ready.</summary>
/// <remarks>Every screen that comes this way calls <see cref="LoadEndScene"/> once its content can be seen.</remarks>
public static class SceneLoader
{
    public enum LoadingType
    {
        NONE = 0,
        SMALL = 1,
        LARGE = 2,
    }

    public const int FPS_60 = 60;
    public const int FPS_30 = 30;

    static readonly string[] m_LargeLoading = [SceneName.Race];
    static readonly string[] m_SameSceneLoading = [SceneName.Title, SceneName.CharaDeck];

    /// <summary>Screens that are quiet enough for half the frames.</summary>
    static readonly string[] mvSyncTargetScenen =
    [
        SceneName.LoginBonus, SceneName.Home, SceneName.StageSelect, SceneName.CharaDeck, SceneName.SlayerRoom, SceneName.Gacha,
        SceneName.Workshop, SceneName.Episode, SceneName.CharaDetailScene, SceneName.QuestResult, SceneName.Expedition, SceneName.Menu,
    ];

    /// <summary>Screens with the film behind them.</summary>
    static readonly string[] ShowBgMovieScene =
    [
        SceneName.SlayerIntroduction, SceneName.Menu, SceneName.Friend, SceneName.PlayerMission, SceneName.Item, SceneName.Expedition,
        SceneName.CharaDeck, SceneName.SpiritSupport, SceneName.SpiritMenu, SceneName.CharaDetailScene, SceneName.SlayerRoom,
        SceneName.Gacha, SceneName.Episode, SceneName.EventEpisode, SceneName.QuestResult,
    ];

    /// <summary>Screens so large that the old one has to be gone before they load.</summary>
    static readonly string[] m_ForceEmptyScene = [SceneName.AdvMain, SceneName.CharaDetailScene, SceneName.Race, SceneName.QuestResult];

    static readonly Queue<(string Name, Action? OnLoaded)> m_Waiting = [];
    static LoadingType m_LoadingType;
    static string m_PrevSceneName = "";
    static bool m_IsEndLoad = true;
    static Action? m_LoadedAct;

    /// <summary>From the request until the new screen's scene is there.</summary>
    static bool m_IsChanging;

    public static string CurrentSceneName { get; private set; } = "";
    public static string CurrentScenePath { get; private set; } = "";

    /// <summary>How many sub-screens lie over the current screen.</summary>
    public static int DeepCount { get; private set; }

    /// <summary>The path of the screen before this one; empty before the first change.</summary>
    public static string PrevSceneName =>
        m_PrevSceneName == "" ? "" : Array.Find(SceneName.Names, static path => path.EndsWith(m_PrevSceneName)) ?? "";

    public static bool IsChanging => m_IsChanging;

    /// <summary>The title is on its way, and the screen that it replaces is still there.</summary>
    public static bool IsReturningToTitle => m_IsChanging && CurrentSceneName == SceneName.Title;

    public static string GetSceneName(string name) => LevelLoader.GetCutSceneName(name);

    /// <summary>Forgets changes that are on their way; for tests.</summary>
    public static void Reset()
    {
        LevelLoader.Reset();
        EmptyScene.Reset();
        BgMovie.Reset();
        m_Waiting.Clear();
        (m_LoadingType, m_IsEndLoad, m_IsChanging, m_LoadedAct, DeepCount) = (LoadingType.NONE, true, false, null, 0);
    }

    public static void AddDeepScene() => DeepCount++;

    public static void SubDeepScene() => DeepCount = Math.Max(DeepCount - 1, 0);

    /// <summary>Goes to another screen. While one is on its way, the next waits for it.</summary>
    /// <param name="onLoaded">Called when the new screen says that it is ready.</param>
    public static void LoadScene(string nextName, Action? onLoaded = null)
    {
        if (m_IsChanging)
        {
            m_Waiting.Enqueue((nextName, onLoaded));
            return;
        }
        if (IsAlreadyThere(nextName)) return;
        if (!m_IsEndLoad) LoadEndScene(0f, null, forceEnd: true);
        m_IsChanging = true;
        Set60FPS();
        m_PrevSceneName = LevelLoader.CurrentLevelName;
        EmptyScene.Init(() => Change(nextName, onLoaded));
    }

    /// <summary>Few screens can be loaded over themselves, and all but the title only from one of their sub-screens.</summary>
    static bool IsAlreadyThere(string nextName)
    {
        var current = LevelLoader.CurrentLevelName;
        if (GetSceneName(nextName) != current) return false;
        if (DeepCount == 0 && current != SceneName.Title) return true;
        return !HasScene(m_SameSceneLoading, current);
    }

    static void Change(string nextName, Action? onLoaded)
    {
        CommonDialogManager.Instance.SceneChangeResetBtnAct();
        ErrorDialogManager.Instance.SceneChangeResetBtnAct();
        DetailDialog.RequestReleaseResource(null);
        DialogBehaviour.ClearNullReferenceInActiveStack();
        ShowIndicator(IndicatorFor(nextName), nextName);
        (CurrentSceneName, CurrentScenePath) = (GetSceneName(nextName), nextName);
        AndroidBackKey.Instance.ClearBackKeyEvent();
        AndroidBackKey.Instance.ClearBackButtonEvent();
        EmptyScene.SetActive(true, -1f, () => EmptyScene.Caputure(() =>
        {
            HideScreenCameras();
            LeaveFor(nextName, onLoaded);
        }));
        if (ShowBgMovieScene.Contains(nextName) && !BgMovie.IsPlaying) BgMovie.Play(null);
    }

    static LoadingType IndicatorFor(string nextName)
    {
        if (m_LargeLoading.Contains(nextName) || nextName == SceneName.Home && m_PrevSceneName == SceneName.Title) return LoadingType.LARGE;
        return CurrentSceneName == "" ? LoadingType.NONE : LoadingType.SMALL;
    }

    static void HideScreenCameras()
    {
        foreach (var camera in Camera.All.ToArray())
            if (camera.Node.Layer == EmptyScene.InterfaceLayer && camera.Node.Tag != EmptyScene.CameraTag) camera.Enabled = false;
    }

    static void LeaveFor(string nextName, Action? onLoaded)
    {
        if (!m_ForceEmptyScene.Contains(nextName))
        {
            LoadTarget(nextName, onLoaded);
            return;
        }
        LevelLoader.LoadAllowActivation(SceneName.Empty, () =>
        {
            Global.ResourcesUnload(immediately: false, null);
            LoadTarget(nextName, onLoaded);
        });
    }

    /// <summary>The bundles of the old screen go. That of the film may not, while its scene is still being read from it.</summary>
    static void LoadTarget(string nextName, Action? onLoaded) => RoutineUtils.CallWaitForCondition(static () => !BgMovie.IsLoading, () =>
    {
        LevelLoader.UnloadAll();
        Loader.UnloadAll();
        LevelLoader.LoadAllowActivation(nextName, () =>
        {
            m_LoadedAct = onLoaded;
            (m_IsEndLoad, m_IsChanging, DeepCount) = (false, false, 0);
            LoadWaiting();
        }, _ => OnFailed(nextName, onLoaded));
    });

    static void LoadWaiting()
    {
        while (!m_IsChanging && m_Waiting.TryDequeue(out var next)) LoadScene(next.Name, next.OnLoaded);
    }

    /// <summary>The old screen is gone: the player tries again, or goes back to the title.</summary>
    static void OnFailed(string nextName, Action? onLoaded)
    {
        var indicator = m_LoadingType;
        HideIndicator(indicator);
        m_LoadingType = LoadingType.NONE;
        Dialog.CreateConnectErrorDialog("", LocalTextKey.DlgDlErrorRetry.ToText(), GoToTitle, Retry, isFade: true)?.Open();

        void Retry()
        {
            ShowIndicator(indicator, nextName);
            LoadTarget(nextName, onLoaded);
        }
    }

    static void GoToTitle()
    {
        m_IsChanging = false;
        m_Waiting.Clear();
        LoadScene(SceneName.Title);
    }

    /// <summary>
    /// Opens a scene over the present screen; <see cref="LevelLoader.UnLoad"/> takes it away again.
    /// Nothing reacts until it is there; when it doesn't come, the player tries again, or goes back to the title.
    /// </summary>
    public static void LoadOver(string path, Action onLoaded)
    {
        if (LevelLoader.IsLoadingAdditive(path)) return;
        LoadingManager.ActiveSmall();
        UIButtonEvent.AlwaysInputEnable = false;
        LevelLoader.LoadAdditiveAllowActivation(path, () =>
        {
            EndWaiting();
            onLoaded();
        }, error =>
        {
            EndWaiting();
            Log.Warning($"The scene {path} could not be loaded: {error.Message}");
            // The screen below has made room already: there is none to stay on.
            Dialog.CreateConnectErrorRetryDialog("", LocalTextKey.DlgDlErrorRetry.ToText(), Retry, isFade: true)?.Open();
        });

        void Retry() => LoadOver(path, onLoaded);

        static void EndWaiting()
        {
            UIButtonEvent.AlwaysInputEnable = true;
            LoadingManager.DeactiveSmall();
        }
    }

    /// <summary>Says that the new screen can be seen. The frozen picture fades, and who asked for the change is told.</summary>
    /// <param name="emptyFadeTime">Seconds; -1 for the usual time.</param>
    /// <param name="onFadeWaitEnd">Told after the fade.</param>
    /// <param name="forceEnd">Ends the change without a fade, because the next one begins.</param>
    public static void LoadEndScene(float emptyFadeTime = -1f, Action? onFadeWaitEnd = null,
        bool forceEnd = false, Action? onUnloadPrevSceneComplete = null)
    {
        if (CurrentSceneName == "")
        {
            onUnloadPrevSceneComplete.Call();
            EmptyScene.SetActive(false, emptyFadeTime, null);
            ShowAtItsRate(onFadeWaitEnd);
            return;
        }
        if (m_IsChanging)
        {
            // A screen that is being left already became ready after all.
            onUnloadPrevSceneComplete.Call();
            onFadeWaitEnd.Call();
            return;
        }
        m_IsEndLoad = true;
        var indicator = m_LoadingType;
        m_LoadingType = LoadingType.NONE;
        if (forceEnd)
        {
            HideIndicator(indicator);
            ShowAtItsRate(onFadeWaitEnd);
        }
        else
        {
            RoutineUtils.CallWaitForOneFrame(() =>
            {
                HideIndicator(indicator);
                if (m_IsChanging) onFadeWaitEnd.Call();
                // In the dark nobody would see the picture fade.
                else EmptyScene.SetActive(false, FadeManager.IsDark ? 0f : emptyFadeTime, () => ShowAtItsRate(onFadeWaitEnd));
            });
        }
        var loaded = m_LoadedAct;
        m_LoadedAct = null;
        loaded.Call();
        if (!ShowBgMovieScene.Contains(CurrentScenePath)) BgMovie.SetActive(false);
        onUnloadPrevSceneComplete.Call();
    }

    public static void LoadEndWait(Action? onEnded) => RoutineUtils.CallWaitForSeconds(0.5f, onEnded);

    static void ShowAtItsRate(Action? onFadeWaitEnd)
    {
        if (!m_IsChanging) ChangevSyncMode(CurrentSceneName);
        onFadeWaitEnd.Call();
    }

    static void ShowIndicator(LoadingType type, string nextName)
    {
        m_LoadingType = type;
        if (type == LoadingType.LARGE) LoadingManager.ActiveLarge(nextName);
        if (type == LoadingType.SMALL) LoadingManager.ActiveSmall();
    }

    static void HideIndicator(LoadingType type)
    {
        if (type == LoadingType.LARGE) LoadingManager.DeactiveLarge();
        if (type == LoadingType.SMALL) LoadingManager.DeactiveSmall();
    }

    public static void Set60FPS() => Clock.TargetFrameRate = FPS_60;

    public static void Set30FPS() => Clock.TargetFrameRate = FPS_30;

    public static void ResetvSyncMode() => Set60FPS();

    public static void ChangevSyncMode(string nextScene)
    {
        if (HasScene(mvSyncTargetScenen, nextScene)) Set30FPS();
        else Set60FPS();
    }

    static bool HasScene(string[] paths, string name) => Array.Exists(paths, path => GetSceneName(path) == name);
}
