/*
 * Gives each button one kind of guidance from NavigationUI. DoAwake wires the buttons, while Show
 * has the NavigationUI instance created and passes on the callback for its completion. Some
 * buttons are also targets: m_focus points at m_finger, and m_drag leads from itself to m_message.
 */
namespace Velda;

/// <summary>A screen for developers, to try everything that guides the player.</summary>
public class NavigationCheck : CheckScene
{
    [SceneField] UIButtonEvent m_message = null!;
    [SceneField] UIButtonEvent m_focus = null!;
    [SceneField] UIButtonEvent m_pictures = null!;
    [SceneField] UIButtonEvent m_finger = null!;
    [SceneField] UIButtonEvent m_drag = null!;

    NaviCursorUI.Anime m_gesture = NaviCursorUI.Anime.NONE;

    protected override void DoAwake()
    {
        NaviTextKey[] messages = [NaviTextKey.Home0001, NaviTextKey.Quest0001];
        m_message.OnClick(() => NavigationUI.BeginMessage(messages, static () => NavigationUI.End()));
        m_focus.OnClick(() => NavigationUI.Begin(m_finger, static () => NavigationUI.SkipEnd(), NaviTextKey.Home0002));
        m_pictures.OnClick(static () => NavigationUI.SetDispTexture(NaviTextureKey.TutorialRace0001, null));
        m_finger.OnClick(ShowNextGesture);
        m_drag.OnClick(() => NavigationUI.BeginCursor(m_drag.Transform.Position, m_message.Transform.Position));
    }

    protected override void Show(Action onCompleted) => NavigationUI.CreateInstance(onCompleted);

    void ShowNextGesture()
    {
        var isLast = m_gesture == NaviCursorUI.Anime.TUTORIAL_CRIMSONRUSH__ATTACK;
        // The first click shows the value after NONE and later ones the next, until the last leads
        // back to TUTORIAL_TOUCHSKINSHIP__TAP. Adding 1 relies on the enum having no gaps in
        // between.
        m_gesture = isLast ? NaviCursorUI.Anime.TUTORIAL_TOUCHSKINSHIP__TAP : m_gesture + 1;
        NavigationUI.BeginCursor(m_gesture, isLoop: true, null);
    }
}
