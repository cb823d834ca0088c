/*
 * Offers one button for each way to guide the player: focus, message, both together, picture and
 * cursor. The calls go to the static NavigationUI, whose instance is created last and completes
 * the scene's start. Longer guides are chains in which each step gets a callback to end it, and a
 * final call takes the guide away.
 */
namespace Velda.NaviTest;

/// <summary>Tries everything that guides the player. The numbered buttons are only there to be pointed at.</summary>
public class NaviTestScene : DeskScene
{
    const NaviTextKey Words = NaviTextKey.CharaDeck0001;

    NaviCursorUI.Anime m_gesture = NaviCursorUI.Anime.NONE;

    protected override void Show(Action onCompleted)
    {
        // Their taps do nothing. The array counts from 0, so targets[0] is the button "1".
        UIButtonEvent[] targets = [.. Enumerable.Range(1, 3).Select(number => Buttons.Add($"{number}", static () => { }))];
        Buttons.Add("Focus", () => new SingleTask
        {
            ended => NavigationUI.BeginFocus(targets[0], ended),
            ended => NavigationUI.BeginFocus(targets[1], ended, 0f, 0f, null),
        }.Play(static () => NavigationUI.EndFocus()));
        Buttons.Add("Message", static () => NavigationUI.BeginMessage(Words, static () => NavigationUI.EndMessage()));
        Buttons.Add("Guided", () => new SingleTask
        {
            ended => NavigationUI.Begin(targets[2], ended, Words),
            ended => NavigationUI.PlayMessage(Words, ended),
        }.Play(static () => NavigationUI.End()));
        Buttons.Add("Picture", static () => NavigationUI.SetDispTexture(NaviTextureKey.TutorialRace0001, null));
        Buttons.Add("話す", static () =>
            NavigationUI.BeginMessage([NaviTextKey.Home0001, NaviTextKey.Quest0001], static () => NavigationUI.End()));
        Buttons.Add("案内する", () => NavigationUI.Begin(targets[0], static () => NavigationUI.SkipEnd(), NaviTextKey.Home0002));
        Buttons.Add("しぐさ", ShowNextGesture);
        // The positions are read at the tap, not while the menu is being built.
        Buttons.Add("なぞる", () => NavigationUI.BeginCursor(Transform.Position, targets[0].Transform.Position));
        NavigationUI.CreateInstance(onCompleted);
    }

    /// <summary>
    /// Steps through the enum by its numeric order, starting after NONE. After
    /// TUTORIAL_CRIMSONRUSH__ATTACK it goes back to TUTORIAL_TOUCHSKINSHIP__TAP, so NONE itself is
    /// never shown.
    /// </summary>
    void ShowNextGesture()
    {
        var isLast = m_gesture == NaviCursorUI.Anime.TUTORIAL_CRIMSONRUSH__ATTACK;
        m_gesture = isLast ? NaviCursorUI.Anime.TUTORIAL_TOUCHSKINSHIP__TAP : m_gesture + 1;
        NavigationUI.BeginCursor(m_gesture, isLoop: true, null);
    }
}
