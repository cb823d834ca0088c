using System.Numerics;
using System.Reflection;
using Velda.Engine;

namespace Velda.Bench;

/// <summary>
/// Runs the game as a player who comes back and taps all the time, so that he sees each screen as early as the game lets him.
/// </summary>
static class EagerPlayer
{
    /// <summary>The argument that makes this program the game with such a player before it.</summary>
    public const string Argument = "eager-player";

    /// <summary>What he tells: the title takes his tap; the home screen lies open.</summary>
    public const string AtTitle = "at the title", AtHome = "at home";

    static SceneNode? s_invitation;
    static SceneNode? s_curtain;
    static bool s_isAtTitle;
    static bool s_isFingerDown;

    public static int Play(string[] options)
    {
        Scenes.Loaded += Notice;
        DialogBehaviour.Ready += static dialog => dialog.CloseByAndroidBackKey();
        Loop.On(FramePhase.Input, Step);
        return (int)Assembly.Load("Velda.App").EntryPoint!.Invoke(null, [options])!;
    }

    static void Notice(Scene scene)
    {
        if (scene.Name == SceneName.Title) s_invitation = scene.Roots[0].Transform.Find("Screen/Waiting/Tap")!.Node;
        else if (scene.Name == "Home") s_curtain = Scene.FindComponent<EmptyScene>(includeInactive: true)!.Node;
    }

    static void Step()
    {
        if (!s_isAtTitle && s_invitation != null && s_invitation.ActiveInHierarchy)
        {
            s_isAtTitle = true;
            Console.WriteLine(AtTitle);
        }
        if (s_curtain != null && !s_curtain.ActiveSelf) Console.WriteLine(AtHome);
        else Tap();
    }

    static void Tap()
    {
        var place = new Vector2(Screen.Width / 2f, Screen.Height / 2f);
        if (s_isFingerDown) Input.EndTouch(place);
        else Input.BeginTouch(place);
        s_isFingerDown = !s_isFingerDown;
    }
}
