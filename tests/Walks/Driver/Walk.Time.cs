using System.Runtime.CompilerServices;

namespace Velda.Walks;

abstract partial class Walk
{
    /// <summary>The length of a frame; null for the one that the game asks for.</summary>
    protected float? FrameSeconds { get; set; }

    float Frame => FrameSeconds ?? 1f / Clock.TargetFrameRate;

    /// <summary>Nothing loads and buttons answer.</summary>
    protected static bool IsSettled =>
        SceneBase.IsLoadedAll && !UIButtonEvent.AlwaysBlocksClick && Scene.FindComponent<EmptyScene>() == null;

    /// <summary>The server has answered all that it was asked, and the game has yet to hear it.</summary>
    protected virtual void BetweenFrames() { }

    protected void Step() => Step(Frame);

    /// <summary>Requests and files take no time on this clock: a busy machine plays the same game.</summary>
    void Step(float seconds)
    {
        MainThread.AwaitWorkAside(TimeSpan.FromSeconds(60));
        BetweenFrames();
        if (m_sights != null) Window.StepUnseen(seconds);
        else Loop.Step(seconds);
        if (m_errors.Count > 0) Assert.Fail($"The game logged: {m_errors[0]}");
    }

    protected void Wait(float seconds)
    {
        for (var end = Clock.RealNow + seconds - 1e-4; Clock.RealNow < end;) Step();
    }

    /// <summary>Hours pass in one frame, for the client and for the server.</summary>
    protected void Pass(TimeSpan time)
    {
        Step((float)time.TotalSeconds);
        Step();
    }

    /// <summary>The window is minimised for a time, as <see cref="Window.Run"/> does it.</summary>
    protected void Minimise(float seconds)
    {
        Loop.SetPaused(true);
        for (var i = 0; i < 30; i++) Step(0);
        Step(seconds);
        Loop.SetPaused(false);
    }

    /// <param name="meanwhile">What the player does between two looks; else a frame passes.</param>
    protected void Until(
        Func<bool> isSo, float seconds = 30, Action? meanwhile = null, [CallerArgumentExpression(nameof(isSo))] string what = "")
    {
        var end = Clock.RealNow + seconds;
        while (true)
        {
            var came = isSo();
            // A late one has failed too, however long the player was busy.
            if (Clock.RealNow > end + Frame) Assert.Fail($"Waited {seconds} s in vain for {what}");
            if (came) return;
            meanwhile?.Invoke();
            Step();
        }
    }

    /// <summary>Until a node is shown.</summary>
    protected void Until(string path, float seconds = 30, Action? meanwhile = null) =>
        Until(() => Shows(path), seconds, meanwhile, $"\"{path}\"");

    /// <summary>Until a screen of <see cref="SceneName"/> is there and answers.</summary>
    protected void UntilScreen(string scene, float seconds = 60, Action? meanwhile = null) =>
        Until(() => IsAt(scene) && IsSettled, seconds, meanwhile, $"the screen {scene}");

    protected static bool IsAt(string scene) => Scene.Loaded.Any(loaded => loaded.Name == SceneLoader.GetSceneName(scene));

    /// <summary>Until what has been begun is over: clicks, loads, dialogs and menus that move.</summary>
    protected void Settle()
    {
        var since = Clock.RealNow;
        Until(() => Clock.RealNow - (since = IsSettled ? since : Clock.RealNow) > 0.5, what: "the screen to stand still");
    }

    /// <summary>Answers the foremost dialog with the back key, and waits until it has gone.</summary>
    protected void CloseDialog()
    {
        Until(() => DialogBehaviour.ExistsActiveDialog && DialogBehaviour.ActiveStack.All(dialog => dialog.CanInput()), what: "a dialog");
        Wait(0.2f);
        Back();
        Wait(0.5f);
    }

    /// <summary>From the title or the login bonus to a home without notices.</summary>
    protected void EnterHome()
    {
        var since = Clock.RealNow;
        Until(HasBeenQuiet, seconds: 600, GoOn, "a quiet home");
        if (!KnowsGuides) return;
        foreach (var guide in Enum.GetValues<FirstNaviKey>()) NavigationUI.SaveReadFirstNavi(guide);
        SUB_TUTORIAL_ID.CHARA_CHALLENGE.SaveReadSubTutorial();

        bool HasBeenQuiet()
        {
            if (!IsAtHome() || !IsSettled || DialogBehaviour.ExistsActiveDialog || NavigationUI.IsPlaying) since = Clock.RealNow;
            return Clock.RealNow - since > 1.5;
        }
    }

    /// <summary>What a player does who only wants to get home: he closes what opens, and taps on what waits.</summary>
    protected void GoOn()
    {
        if (DialogBehaviour.ExistsActiveDialog) CloseDialog();
        else if (!IsAtHome() || NavigationUI.IsPlaying) TapAt(0, 0);
    }

    static bool IsAtHome() => IsAt(SceneName.Home) && !IsAt(SceneName.LoginBonus);
}
