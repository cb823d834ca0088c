/*
 * Walks from the map down to the team step and takes two side trips from there, to a slayer's
 * detail and to team editing, before it goes back up step by step. The choice of course and team
 * lives in Selection and MngTeamData, outside the screen, and has to outlast the scene changes.
 */
namespace Velda.Walks;

/// <summary>Before the start the player pages through his teams, looks closer, and comes back from editing them.</summary>
sealed class MapTeams : MapWalk
{
    protected override Who Player => Who.Veteran;

    protected override void Play()
    {
        EnterMap();
        UntilStep(StageSelectProc.WorldMapName);
        Look("all cleared");
        TapStage("Ruin", 4);
        Look("races");
        TapText("炎の宮殿");
        UntilStep(StageSelectProc.CourseName);
        Look("courses");
        TapText("炎の宮殿・紅い風");
        UntilStep(StageSelectProc.TeamName);
        Look("team");

        Tap("TeamMenu/Friendship");
        Until("FriendSkillInfoDialog");
        CloseDialog();
        Tap(Find<FormationTeamView>().GetDeckUI(1)!.GetDeckCharaObject(1)!);
        UntilScreen(SceneName.CharaDetailScene);
        Back();
        Until(() => CanTap("TeamMenu/Start"));
        Look("after the detail");

        Tap("Arrows/Right");
        Until(() => MngTeamData.SelectedTeamId == 2);
        Tap("TeamMenu/Edit");
        UntilScreen(SceneName.CharaDeck);
        Until(() => CanTap("BackButton"));
        Back();
        UntilScreen(SceneName.StageSelect);
        UntilStep(StageSelectProc.TeamName);
        Look("after editing");
        // Arrows/Right chose team 2 before the trip to CharaDeck; course and team must both be as
        // they were.
        Assert.Equal((1040303u, 2u), (Selection.CourseId, MngTeamData.SelectedTeamId));
        Back();
        UntilStep(StageSelectProc.CourseName);
        Back();
        UntilStep(StageSelectProc.RaceName);
        Back();
        UntilStep(StageSelectProc.WorldMapName);
        Look("the map again");
    }
}
