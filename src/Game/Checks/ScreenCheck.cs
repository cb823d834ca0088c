/*
 * Wires four buttons, for a scene change, a fade and two loading marks, and delays its own
 * completion so that the wait before a screen can be seen. The wiring is done in DoAwake, apart
 * from the timed wait in Show.
 */
namespace Velda;

/// <summary>A screen for developers, to try the way from one screen to the next, and what shows that something loads.</summary>
public class ScreenCheck : CheckScene
{
    [SceneField] string m_nextScene = "";
    [SceneField] float m_loadingSeconds;
    [SceneField] UIButtonEvent m_next = null!;
    [SceneField] UIButtonEvent m_fade = null!;
    [SceneField] UIButtonEvent m_mark = null!;
    [SceneField] UIButtonEvent m_tips = null!;

    protected override void DoAwake()
    {
        m_next.OnClick(() => SceneLoader.LoadScene(m_nextScene));
        m_fade.OnClick(static () => FadeManager.FadeOutAndIn(null, null));
        m_mark.OnClick(static () =>
        {
            LoadingManager.ActiveSmall();
            // Nothing is really loading, so a timer has to take the mark away; each press starts a
            // timer of its own.
            RoutineUtils.CallWaitForSeconds(3f, LoadingManager.DeactiveSmall);
        });
        m_tips.OnClick(static () =>
        {
            LoadingManager.ActiveLarge(SceneName.Home);
            RoutineUtils.CallWaitForSeconds(4f, LoadingManager.DeactiveLarge);
        });
    }

    protected override void Show(Action onCompleted) => RoutineUtils.CallWaitForSeconds(m_loadingSeconds, onCompleted);
}
