/*
 * Checks that a ticket picked for one race is gone when another is prepared. The walk leaves the
 * tower's team step for home, picks a ticket for a different course, backs out to the world map
 * and enters the tower from there.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>What was chosen on the way to one race doesn't follow the player to the next.</summary>
sealed class EventDetours : EventWalk
{
    const uint Tower = 107, Opening = 10710701;

    protected override void Play()
    {
        KnowOpening(Opening);
        EnterEvent(Tower);
        UntilTop();
        Tap("Front/Start");
        UntilStep(StageSelectProc.TeamName);
        Tap("Foot/Edit");
        UntilScreen(SceneName.CharaDeck);
        Tap("Footer/Home");
        UntilScreen(SceneName.Home);

        ChooseCourse("玉座への階段", "玉座への階段・紅い風");
        UntilStep(StageSelectProc.TeamName);
        Tap("TeamMenu/Tickets");
        Tap("Feather/Button");
        CloseDialog();
        Assert.Single(Selection.RaceBuffItemList);
        // Each step is awaited before the next Back, so that no Back comes while the screen is
        // still changing.
        foreach (var step in (string[])[StageSelectProc.CourseName, StageSelectProc.RaceName, StageSelectProc.WorldMapName])
        {
            Back();
            UntilStep(step);
        }

        Map.Focus(new Vector2(760, -830), 0f, null);
        Tap("Tower/Button");
        UntilTop();
        Tap("Front/Start");
        UntilStep(StageSelectProc.TeamName);
        Assert.Empty(Selection.RaceBuffItemList);
    }
}
