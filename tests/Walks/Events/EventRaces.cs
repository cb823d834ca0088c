/*
 * Runs real races for the festival and for the tower, two in each walk. The first race counts, and
 * its gain is kept or read from the screen; during the second the callback given to RunRace lets
 * the event's time run out, and the walk checks that nothing was gained or that the tower starts
 * from the bottom again.
 */
namespace Velda.Walks;

/// <summary>A real race brings gifts; the festival ends during the next, which brings none.</summary>
sealed class EventGiftRaces : EventWalk
{
    const uint Festival = 100000, Opening = 10710601;

    protected override void Play()
    {
        // The team is written to the store directly, so the top offers the start without the steps
        // of joining.
        ChangeStored((player, _) => player.EventTeams[Festival] = 1);
        KnowOpening(Opening);
        EnterEvent(Festival);
        UntilTop();
        Tap("Own/Start");
        ChooseCourse();
        RunRace(() => Look("race", 11));
        HurryTo("Items");
        Look("gifts", 3);
        HurryOut();
        // Kept for the second race, which must leave the stored points exactly as they are.
        var points = Stored.EventRuns[Festival].Points;
        Assert.True(points > 0);

        ChooseCourse();
        RunRace(() => Pass(TimeSpan.FromDays(24)));
        HurryOut();
        Look("after the end", 1);
        Assert.Equal(points, Stored.EventRuns[Festival].Points);
        // The result may lead back to the course list or straight to the top; only the list needs
        // a step back.
        if (Find<StageSelectScene>().TopProc!.Name == StageSelectProc.CourseName) Back();
        UntilTop();
        Until("Own/Ended");
        Tap("Own/Rewards");
        Wait(1);
        Look("rewards after the end");
    }

    void ChooseCourse()
    {
        UntilStep(StageSelectProc.CourseName);
        TapText("つぼみの小径");
    }
}

/// <summary>A real race clears a floor. The month ends during the next race, and the following one under the tower's own screen.</summary>
sealed class EventTowerRaces : EventWalk
{
    const uint Tower = 107, Opening = 10710701, FirstFloor = 100500401;

    protected override void Prepare(Player player, Holdings holdings)
    {
        base.Prepare(player, holdings);
        // Raises all slayers far enough to win, since the floor must really be cleared. The base
        // method runs first for the stamina and the uncleared event courses.
        foreach (var slayer in player.Characters) (slayer.chara_attack, slayer.chara_hp, slayer.chara_hp_max) = (3000, 9000, 9000);
    }

    protected override void Play()
    {
        KnowOpening(Opening);
        EnterEvent(Tower);
        UntilTop();
        Tap("Front/Start");
        RunRace(() =>
        {
            Look("race", 11);
            Assert.True(TowerEventUtil.IsLostByFall(MngQuestData.GetSelectCourseData()!));
        });
        HurryTo("Items");
        Look("floor", 3);
        HurryOut();
        UntilTop();
        Look("climbed");
        Assert.True(TowerEventUtil.IsLostByFall(MngQuestData.GetCourseData(FirstFloor)!));
        // One cleared floor moves the choice from 1F to 2F, and one of three challenges is used,
        // which leaves 2/3.
        Assert.Equal(("2F", "挑む（2/3）"), (Text("FloorInfo/Floor"), Text("Front/Start")));

        Tap("Front/Start");
        RunRace(() => Pass(TimeSpan.FromDays(26)));
        Assert.DoesNotContain("MissionReward", HurryOut());
        // With the month gone the way back ends at the list of events, not at the top. Entering
        // again can bring the opening story, hence ReadOpening.
        UntilStep(StageSelectProc.EventName);
        Look("a new month", 1);
        TapText("試練の塔");
        ReadOpening();
        UntilTop();
        Assert.Equal("1F", Text("FloorInfo/Floor"));

        Pass(TimeSpan.FromDays(28));
        Tap("Front/Start");
        Look("refused");
        CloseDialog();
        Until("Front/Ended");
        Look("ended");
        Tap("Top/Buttons/BackButton");
        UntilStep(StageSelectProc.EventName);
    }
}
