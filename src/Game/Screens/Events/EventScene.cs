namespace Velda;

/// <summary>The screen of an event. It lies over the stage selection, which opens and closes it.</summary>
public class EventScene : SceneBase
{
    const float FadeSeconds = 0.2f;

    /// <param name="RequestClose">With true the player goes on to a race, with false back.</param>
    /// <param name="Camera">That of the screen below; a story switches it off.</param>
    public sealed record Settings(EventDataWithMst EventData, Action<bool> RequestClose, Camera? Camera);

    static EventScene? ms_Instance;

    [SceneField] EventTopUI m_Top = null!;
    [SceneField] Panel m_Panel = null!;

    public static void CreateScene(Action<EventScene> onComplete)
    {
        if (ms_Instance != null) onComplete(ms_Instance);
        else SceneLoader.LoadOver(SceneName.Event, () => onComplete(ms_Instance!));
    }

    public static void DestroyScene()
    {
        if (ms_Instance != null) LevelLoader.UnLoad(SceneName.Event, null);
    }

    /// <summary>The way back of the event's top is closed while the steps below it change.</summary>
    public static void EnableBackButton(bool isEnable)
    {
        if (ms_Instance != null) ms_Instance.m_Top.EnableBackButton(isEnable);
    }

    /// <summary>Builds the event's top, unseen.</summary>
    public void Create(Settings settings, Action onComplete)
    {
        m_Panel.Node.SetActive(true);
        m_Panel.Alpha = 0f;
        m_Top.Create(settings, onComplete);
    }

    public void Open(Action? onComplete)
    {
        m_Top.Show();
        Fade(1f, onComplete);
    }

    public void Close(Action onComplete) => Fade(0f, () =>
    {
        m_Panel.Node.SetActive(false);
        onComplete();
    });

    protected override void DoAwake() => ms_Instance = this;

    protected override void DoOnDestroy() => ms_Instance = null;

    void Fade(float alpha, Action? onComplete)
    {
        AlphaTween.Begin(m_Panel.Node, FadeSeconds, alpha);
        RoutineUtils.CallWaitForSeconds(this, FadeSeconds, () => onComplete.Call());
    }
}
