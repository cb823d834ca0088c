namespace Velda.DebugCheck;

/// <summary>Chains of the guide's steps: one focus after another, and a guided tap with a message after it.</summary>
public class NaviTestScene : DeskScene
{
    const NaviTextKey Words = NaviTextKey.CharaDeck0001;

    protected override void Show(Action onCompleted)
    {
        var (first, second) = (Buttons.Add("1", static () => { }), Buttons.Add("2", static () => { }));
        Buttons.Add("Focus", () => new SingleTask
        {
            ended => NavigationUI.BeginFocus(first, ended),
            ended => NavigationUI.BeginFocus(second, ended, 0f, 0f, null),
        }.Play(static () => NavigationUI.EndFocus()));
        Buttons.Add("Message", static () => NavigationUI.BeginMessage(Words, static () => NavigationUI.EndMessage()));
        Buttons.Add("Guided", () => new SingleTask
        {
            ended => NavigationUI.Begin(first, ended, Words),
            ended => NavigationUI.PlayMessage(Words, ended),
        }.Play(static () => NavigationUI.End()));
        Buttons.Add("Picture", static () => NavigationUI.SetDispTexture(NaviTextureKey.TutorialRace0001, null));
        NavigationUI.CreateInstance(onCompleted);
    }
}
