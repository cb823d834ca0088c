namespace Velda.Walks;

/// <summary>The menu's overlays, a check scene, and the way back into the game.</summary>
sealed class DevMenu : Walk
{
    protected override bool IsDeveloper => true;

    protected override void Play()
    {
        Log.Warning("while the log is hidden");
        Tap("Dev");
        Look("menu");
        foreach (var caption in (string[])["60 FPS", "Status", "Profilers", "Log"]) TapText(caption);
        Assert.Equal(60, Clock.TargetFrameRate);
        UntilSays("Warning : while the log is hidden\nstackTrace");
        UntilSays("1/2:VIEW_FPS");
        Tap("Status/Page");
        UntilSays("KilnMemNow");
        UntilSays("VmxHeap :");
        Tap("Dev");
        Look("overlays");
        Tap("Dev");
        foreach (var caption in (string[])["Status", "Profilers", "Log", "Accounts"]) TapText(caption);
        Find<AccountsCheck>();
        Look("a check", after: 2);
        Tap("Dev");
        TapText("Game");
        UntilScreen(SceneName.Home);
        Look("back");
    }
}
