/*
 * Plays a new player's first visit to the map, then a second one. On the first, the notices and
 * the tower's rising must come by themselves, and the event list leads to a course's team step and
 * its bonuses. On the second nothing may be announced again, and the tower's button plays its
 * story and opens its floors.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>The tower rises once, and the list of events leads to courses and to what the team's cards add there.</summary>
sealed class MapEvents : MapWalk
{
    protected override void Play()
    {
        EnterMap();
        UntilSays("への道がひらきました");
        CloseDialog();
        LookAtMotion("tower", 4.6f);
        UntilSays("試練の塔があらわれました");
        UntilStep(StageSelectProc.WorldMapName);
        Look("a new player's map");

        Tap("Buttons/Challenge");
        Until("CharaSelectDialog");
        Look("challenge");
        CloseDialog();

        Tap("Buttons/Events");
        UntilStep(StageSelectProc.EventName);
        Look("events");
        Drag(new(0, -300), new Vector2(0, 300));
        Wait(1);
        TapText("紅月の宴");
        UntilStep(StageSelectProc.CourseName);
        Look("an event's courses");
        Assert.False(Says("真夜中の舞踏"));
        TapText("宵の広間");
        UntilStep(StageSelectProc.TeamName);
        Tap("TeamMenu/Bonus");
        UntilSays("攻撃力 1.5倍");
        Look("bonuses");
        CloseDialog();

        Tap("Footer/Home");
        UntilScreen(SceneName.Home);
        EnterMap();
        // UntilStep would close a repeated notice unseen, so the button itself is awaited, with a
        // short limit, and then no dialog may be open.
        Until(() => CanTap("Buttons/Events"), 2);
        Assert.False(DialogBehaviour.ExistsActiveDialog);

        Map.Focus(new Vector2(760, -830), 0f, null);
        Look("the tower");
        Tap("Tower/Button");
        ReadTo("試練の塔です");
        UntilOver(Read);
        UntilSays("1F");
        Assert.True(Stored.Episodes[10710701]);

        UntilStep(StageSelectProc.EventContentName);
        Tap("Buttons/BackButton");
        UntilStep(StageSelectProc.WorldMapName);
        // Leaving the tower must also clear the chosen event.
        Assert.Null(Selection.EventData);
    }
}
