namespace Velda.Walks;

/// <summary>The menu's overlays, a check scene, and the way back into the game.</summary>
sealed class DevMenu : DevWalk
{
    protected override void Play()
    {
        Log.Warning("while the log is hidden");
        Tap("Dev");
        Look("menu");
        TapText("30 FPS");
        Assert.Equal(30, Clock.TargetFrameRate);
        TapText("Tutorial ids");
        Tap("Tutorials/Item1");
        Look("tutorial");
        foreach (var caption in (string[])["Tutorial ids", "60 FPS", "Status", "Profilers", "Log"]) TapText(caption);
        Assert.Equal(60, Clock.TargetFrameRate);
        UntilSays("Warning : while the log is hidden");
        UntilSays("FPS(ave) : 60.00", 3);
        ReadALongLog();
        TapText("Status: FPS");
        Until(() => !Says("FPS(ave)") && Says("1/2:VIEW_FPS"));
        Tap("Status/Page");
        UntilSays("KilnMemNow");
        UntilSays("VmxHeap :");
        Tap("Dev");
        Look("overlays");
        Tap("Dev");
        TapText("Status: memory");
        Until(() => !Says("KilnMemNow") && !Says("AB Count"));
        foreach (var caption in (string[])["Status", "Profilers", "Log"]) TapText(caption);
        Tap("Dev");
        Open("Accounts");
        GoHome();
        Look("back");
    }

    /// <summary>The last message shows, not only the end of its stack, and the first is still there.</summary>
    void ReadALongLog()
    {
        for (var i = 1; i <= 9; i++) Log.Warning($"number {i}");
        UntilSays("Warning : number 9");
        Look("long log");
        Assert.False(Says("while the log is hidden"));
        Until(() => Says("while the log is hidden"), meanwhile: () => Wheel(new(0, -300), 3));
    }
}

/// <summary>"Game" leads home from a request that keeps failing, and back into the tutorial from the midst of it.</summary>
sealed class DevMenuWayOut : DevWalk
{
    const FUNCTIONS Failing = FUNCTIONS.GET_PRESENT_BOX_LIST;

    protected override void Play()
    {
        Server.Mishaps.Asked += LoseAnswer;
        Tap("Upper/Present");
        UntilSays(LocalTextKey.DlgConnectError.ToText());
        Server.Mishaps.Asked -= LoseAnswer;
        Open("Accounts");
        GoHome();

        ChangeStored((player, _) => player.Profile.tutorial_id = (byte)TUTORIAL_ID.RACE2);
        MngLoadInfo.Send(static _ => { });
        Until(() => MngTutorialData.TutorialId == TUTORIAL_ID.RACE2);
        Open("Accounts");
        Tap("Dev");
        TapText("Game");
        UntilScreen(SceneName.Race);
        Look("the second race", 3);
        Assert.False(HeaderFooterManager.Instance.IsActive);
    }

    void LoseAnswer(FUNCTIONS request)
    {
        if (request == Failing) LoseNextAnswer(request);
    }
}

/// <summary>What needs a player says so, also when it is opened over another one that does.</summary>
sealed class DevWithoutPlayer : DevWalk
{
    const string Words = "プレイヤーが必要です";

    protected override string FirstScene => "MwDLTest";

    protected override void Play()
    {
        foreach (var next in (string[])["ItemMenuTestScene", "LoveVictimViewer"])
        {
            UntilSays(Words);
            Open(next);
            UntilSays(Words, 3);
            Look(next);
        }
    }
}

/// <summary>A player has no menu, and nothing is recorded.</summary>
sealed class DevMenuAbsent : Walk
{
    protected override void Play() => Assert.False(Shows("DebugMenuUI") || ProtocolJsonDataDataSheet.GetSendList().Count > 0);
}
