namespace Velda;

/// <summary>Shows the logo, which a tap cuts short, and goes on to the title.</summary>
public class StartUpUIRoot : SceneComponent
{
    const string Click = "OnClick";

    /// <summary>The logo's main state: when the animator leaves it, the showing is over.</summary>
    const int MainState = 1;

    [SceneField] UIButtonEvent mNextSceneButtonEvent = null!;
    [SceneField] Animator mStartUpAnimotor = null!;

    protected override void OnWake()
    {
        mStartUpAnimotor.GetBehaviours<AnimatorCallbackBehaviour>().First(static state => state.StateId == MainState)
            .OnStateExitObservable.Take(1).Subscribe(_ => EndAnimation()).AddTo(this);
    }

    protected override void OnStart() => Global.InitializeStream.Subscribe(_ => EntryEvent()).AddTo(this);

    void EntryEvent()
    {
        TallyManager.Instance.TrackInstall();
        // While the logo shows, the title gets ready behind it.
        Scenes.Prepare(SceneName.Title);
        mNextSceneButtonEvent.OnClick(() => mStartUpAnimotor.SetTrigger(Click));
        SceneLoader.LoadEndScene();
    }

    /// <summary>The picture freezes and fades.</summary>
    void EndAnimation()
    {
        mStartUpAnimotor.Speed = 0f;
        FadeManager.FadeOut(static () => SceneLoader.LoadScene(SceneName.Title));
    }
}
