/*
 * Sends a single slayer to the grand boss twice through SendSomebody: the first start is refused
 * and must lead back to the course step, the second reaches the race. Prepare clears the courses
 * up to 1090103 and sets title 10 on the slayers, so that there is somebody to choose.
 */
namespace Velda.Walks;

/// <summary>One of two grand slayers goes alone, after the course's story; a refused start leads back to the courses.</summary>
sealed class MapGrandBoss : MapWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        ClearUpTo(player, 1090103, Tables);
        foreach (var slayer in player.Characters) slayer.title_id = 10;
    }

    protected override void Play()
    {
        EnterMap();
        UntilStep(StageSelectProc.WorldMapName);
        TapStage("NightsEnd", 9);
        TapText("紅月の玉座");
        UntilStep(StageSelectProc.CourseName);
        Look("the last course");

        RefuseNext(FUNCTIONS.GET_START_RACE, RESULT_CODE.ERROR_CHARA_BUSY);
        SendSomebody();
        UntilStep(StageSelectProc.CourseName);
        // The fade must be gone as well, or the courses would stand there unseen.
        Assert.False(FadeManager.IsDark);

        SendSomebody();
        LookAtMotion("the cover", 1.2f);
        UntilScreen(SceneName.Race, meanwhile: ReadAnyStory);
        Assert.Equal([Selection.TeamId], Stored.RaceTeam);
    }

    void SendSomebody()
    {
        Tap("CourseMenu/Picture");
        UntilSays("たったひとりの戦いです");
        TapText("はい");
        Until(() => CanTap("SlayerSelect/Decide"), 120, ReadAnyStory);
        Look("who goes");
        Tap("SlayerSelect/Decide");
    }
}
