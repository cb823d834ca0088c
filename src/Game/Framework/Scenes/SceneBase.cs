namespace Velda;

/// <summary>Base of every screen's root: the same hooks in the same order, from creation through loading to the end.</summary>
/// <remarks>A screen overrides the hooks that it needs, and never the engine's own.</remarks>
public abstract class SceneBase : CachableSceneComponent
{
    static readonly List<SceneBase> m_list = [];

    bool m_isLoaded;

    /// <summary>Whether no live screen is still loading.</summary>
    public static bool IsLoadedAll => m_list.TrueForAll(static root => root.m_isLoaded);

    /// <summary>Runs first, before anyone can find this root.</summary>
    protected virtual void DoPreAwake() { }

    protected virtual void DoAwake() { }

    /// <summary>Runs before the screen's first frame, and before its content loads.</summary>
    protected virtual void DoStart() { }

    /// <summary>Runs once, when the content has loaded.</summary>
    protected virtual void DoLateStart() { }

    /// <summary>Loads the screen's content. An override calls back once, when everything is ready to be seen.</summary>
    protected virtual void DoLoadContent(Action onCompleted) => onCompleted();

    /// <summary>Runs after the loading for as long as the player is in the tutorial.</summary>
    protected virtual void DoStartTutorial(TUTORIAL_ID tutorialId) { }

    protected virtual void DoPreOnDestroy() { }
    protected virtual void DoOnDestroy() { }

    /// <summary>Runs in every frame after the loading.</summary>
    protected virtual void DoUpdate() { }

    /// <summary>For screens that call it themselves.</summary>
    protected virtual void DoLateUpdate() { }

    /// <summary>Told after the loading only.</summary>
    protected virtual void DoApplicationPause(bool isPause) { }

    protected sealed override void OnWake()
    {
        DoPreAwake();
        m_list.Add(this);
        DoAwake();
    }

    protected sealed override void OnStart()
    {
        DoStart();
        var tasks = new SingleTask { DummyLoginManager.DummyLoginProcess, OnLoaded };
        // Before the log-in there is nobody to guide, and perhaps nothing was downloaded yet.
        if (MngTutorialData.IsSynchronized && MngTutorialData.TutorialId != TUTORIAL_ID.PROLOGUE) tasks.Add(OnCreateNavigationUI);
        tasks.Add(DoLoadContent);
        tasks.Play(OnContentLoaded);
    }

    public void OnLoaded(Action onCompleted)
    {
        if (Scene.FindComponent<HeaderFooterManager>() is { } headerFooter) headerFooter.Init();
        MwSoundManager.StopAllVoice(fadeout: false);
        onCompleted();
    }

    public void OnCreateNavigationUI(Action onCompleted) => NavigationUI.CreateInstance(onCompleted);

    void OnContentLoaded()
    {
        m_isLoaded = true;
        DoLateStart();
        if (!MngTutorialData.IsEnd) DoStartTutorial(MngTutorialData.TutorialId);
    }

    protected sealed override void OnUpdate()
    {
        if (m_isLoaded) DoUpdate();
    }

    protected sealed override void OnPause(bool isPaused)
    {
        if (m_isLoaded) DoApplicationPause(isPaused);
    }

    protected sealed override void OnDestroyed()
    {
        DoPreOnDestroy();
        DoOnDestroy();
        // A screen that is left while it moves can no longer give the buttons back.
        if (SceneLoader.IsChanging) UIButtonEvent.AlwaysInputEnable = true;
        m_list.Remove(this);
    }
}
