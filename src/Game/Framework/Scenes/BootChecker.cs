namespace Velda;

/// <summary>Loads the resident scenes, once, from whichever scene the game starts in.</summary>
public class BootChecker : SceneComponent
{
    static readonly string[] s_residentScenes =
    [
        SceneName.SystemUI, SceneName.Global, SceneName.SoundSystem,
        SceneName.CommonDialogUI, SceneName.ErrorDialogUI, SceneName.WebViewDialogUI,
    ];

    static bool mIsStartedLoad;
    static bool mIsCompletedLoad;
    static Action? mCompleted;

    /// <summary>Reads the resident scenes and the first screens ahead, while the window opens.</summary>
    public static void Prepare()
    {
        foreach (var scene in (ReadOnlySpan<string>)[.. s_residentScenes, SceneName.Empty, SceneName.Startup]) Scenes.Prepare(scene);
    }

    /// <summary>Calls back when the resident scenes are there.</summary>
    public static void CallOrAdd(Action onCompleted)
    {
        if (mIsCompletedLoad) onCompleted();
        else mCompleted += onCompleted;
    }

    public static void Init() => (mIsStartedLoad, mIsCompletedLoad, mCompleted) = (false, false, null);

    public static void LoadDebugScene(AsyncTaskList tasks) => tasks.AddLoadAdditiveAsyncTask(SceneName.DebugMenuUI, SceneName.DebugMenuUI);

    protected override void OnWake()
    {
        if (!mIsStartedLoad)
        {
            mIsStartedLoad = true;
            var tasks = new AsyncTaskList(OnLoaded);
            // The root node of a resident scene bears the scene's name.
            foreach (var scene in s_residentScenes) tasks.AddLoadAdditiveAsyncTask(rootName: scene, scene);
            tasks.Start();
        }
        Destroy(Node);
    }

    static void OnLoaded()
    {
        mIsCompletedLoad = true;
        var callbacks = mCompleted;
        mCompleted = null;
        callbacks.Call();
    }
}
