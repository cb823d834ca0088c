namespace Velda.Walks;

/// <summary>The loop of play: from the map through a real race and its result back to the courses.</summary>
sealed class ResultLoop : ResultWalk
{
    protected override void Prepare(Player player, Holdings holdings) => ClearUpTo(player, 1010101, Tables);

    protected override void Play()
    {
        ChooseCourse("城門前", "城門前・満ちる月");
        UntilStep(StageSelectProc.TeamName);
        Tap("TeamMenu/Start");
        UntilScreen(SceneName.QuestResult, 200, () =>
        {
            if (!IsAt(SceneName.QuestResult)) TapAt(0, -150);
            Wait(0.15f);
        });
        LookAtMotion("arrival", 2.4f);

        var start = Clock.RealNow;
        Until(() => !IsAt(SceneName.QuestResult), meanwhile: Hurry);
        Assert.InRange(Clock.RealNow - start, 0, 8);
        UntilMap();
        Look("back");
        Assert.Equal(StageSelectProc.CourseName, Find<StageSelectScene>().TopProc!.Name);
        Assert.True(Says("城門前・紅い風"));
    }
}

/// <summary>After a race of the tutorial its next step follows, not the map.</summary>
sealed class ResultInTutorial : ResultWalk
{
    protected override void Play()
    {
        ChangeStored((player, _) => player.Profile.tutorial_id = (byte)TUTORIAL_ID.RACE1);
        Race(Tables.TutorialRaces[TUTORIAL_ID.RACE1].CourseId);
        Assert.True(MngTutorialData.TutorialId is > TUTORIAL_ID.RACE1 and not TUTORIAL_ID.END);
        // The back key goes on here too.
        Until(() => SceneLoader.CurrentScenePath != SceneName.QuestResult, 60, () =>
        {
            Back();
            Wait(0.2f);
        });
        Assert.NotEqual(SceneName.StageSelect, SceneLoader.CurrentScenePath);
    }
}

/// <summary>The result while it waits for a tap.</summary>
sealed class ResultBench : ScreenBench
{
    protected override string FirstScene => "Checks/SampleResult";

    protected override void Play()
    {
        UntilScreen(SceneName.QuestResult);
        Until("Screen/Hint", 60, () =>
        {
            if (DialogBehaviour.ExistsActiveDialog) CloseDialog();
        });
        Until("Screen/Course");
        Measure(60);
        var cost = Measure(300);
        ReportFrame("result: a frame", cost, 4);
        Report("result: bytes allocated in ten steady seconds", cost.Allocated, 0);
    }
}

/// <summary>Somebody who hits the screen and the back key at random, in any frame, always gets through.</summary>
sealed class ResultMashing : ResultWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        FormTrio(player, holdings);
        player.Courses[1010101] = new("000", 4, 1);
    }

    protected override void Play()
    {
        var whim = new Random(Seed);
        for (var race = 0; race < 8; race++)
        {
            Race(1010101, (byte)(4 - race % 4));
            Until(() => SceneLoader.CurrentScenePath != SceneName.QuestResult, 200, () =>
            {
                if (whim.Next(5) == 0) Back();
                else TapAt(whim.Next(-280, 280), whim.Next(-500, 500));
                Wait(whim.Next(race) / 30f);
            });
            UntilMap();
        }
    }
}
