/*
 * Follows a player who has just opened the third stage: the opening is shown, Travel tries zoom
 * and fling, SwitchDifficulty goes to hard and back, ChooseCourse goes down the lists to the team,
 * and ComeAgain returns and enters once more. The parts run on one map in this order, so a part
 * has to leave it fit for the next, as Travel does by restoring scale and focus.
 */
using System.Numerics;

namespace Velda.Walks;

/// <summary>A player in the third stage looks around on the map, and goes through the lists to his team.</summary>
sealed class MapToTeam : MapWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        ClearUpTo(player, 1030202, Tables);
        holdings.Give(REWARD_TYPE.PROOF, 1000001, 1);
        player.Wishes.AddRange([Wish(10000001, 1030202, 201001, age: 600), Wish(10000002, 1030201, 201010, age: 1800)]);
    }

    protected override void Play()
    {
        EnterMap();
        LookAtMotion("opening", 5.5f);
        UntilSays("「灯なき街」への道がひらきました");
        Look("notice");
        UntilStep(StageSelectProc.WorldMapName);
        Look("map");
        Travel();
        SwitchDifficulty();
        Tap("Town/Wish");
        UntilSays("時計塔広場・満ちる月");
        Look("wishes");
        CloseDialog();
        ChooseCourse();
        ComeAgain();
    }

    /// <summary>
    /// The request starts age seconds before the walk's beginning: 600 means a wish made ten
    /// minutes ago.
    /// </summary>
    static CharaRequestData Wish(uint slayer, uint course, uint material, uint age) => new()
    {
        chara_id = slayer,
        stage_id = CourseMap.StageOf(course),
        race_id = CourseMap.RaceOf(course),
        course_id = course,
        request_start_time = (uint)WalkClock.Beginning.ToUnixTimeSeconds() - age,
        reward_type = (byte)REWARD_TYPE.MATERIAL,
        detail_id = material,
        amount = 1,
    };

    void Travel()
    {
        Wheel(new(0, -100), 1);
        Wait(0.3f);
        Assert.InRange(Map.Scale, 0.45f, 0.55f);
        Wheel(new(0, -100), 6);
        Wait(0.3f);
        // Twelve notches outward are meant to run into the limit, where the scale must equal
        // MapScaleMin and the nameplate's own scale must be one.
        for (var notch = 0; notch < 12; notch++) Wheel(new(0, -100), -1);
        Look("from above");
        Assert.Equal(Map.Setting.MapScaleMin, Map.Scale);
        Assert.Equal(Vector3.One, Find("Town/Nameplate").Transform.LocalScale);

        for (var fling = 0; fling < 2; fling++) Drag(new Vector2(150, 250), new Vector2(-150, -250), 0.15f);
        Look("the edge", after: 2);
        // The flings push against the edge, where the map has to stop: the centre's X must lie
        // between 1472 - 864 - 4 = 604 and 1536 - 864 + 1 = 673.
        Assert.InRange(Map.Center.X, 1472 - 288 * 3 - 4, 1536 - 288 * 3 + 1);

        // Later steps tap the town, which has to be back in view.
        Map.ZoomTo(Map.Setting.MapScaleDefault, null, 0f, null);
        Map.Focus(3, 0f, null);
    }

    void SwitchDifficulty()
    {
        Tap("Buttons/Rank");
        Look("hard");
        Assert.True(Shows("Forest/New") && !CanTap("Town/Button") && !Shows("Town/Wish"));
        Tap("Buttons/Rank");
        Until("Town/New");
    }

    void ChooseCourse()
    {
        Tap("Town/Button");
        LookAtMotion("a new race", 2.4f);
        UntilStep(StageSelectProc.RaceName);
        Look("races");
        Assert.False(Says("大聖堂"));
        TapText("時計塔広場");
        UntilStep(StageSelectProc.CourseName);
        Look("courses");

        Tap("CourseMenu/Detail");
        UntilSays("1着で走りぬく");
        Look("course");
        Tap("Enemies/Enemy");
        UntilSays("使ってくる技");
        Look("enemy");
        CloseDialog();
        Tap("Rewards/Reward");
        Until("RewardDetailDialog");
        CloseDialog();
        // The second close is for the course's detail, which lay beneath the reward's.
        CloseDialog();

        TapText("時計塔広場・紅い風");
        UntilStep(StageSelectProc.TeamName);
        Look("team");
        // Courses up to 1030202 were cleared, so this is the next one.
        Assert.Equal(1030203u, Selection.CourseId);
    }

    /// <summary>Nothing is announced twice, and the map opens where the player was.</summary>
    void ComeAgain()
    {
        foreach (var step in new[] { StageSelectProc.CourseName, StageSelectProc.RaceName, StageSelectProc.WorldMapName })
        {
            Back();
            UntilStep(step);
        }
        Back();
        UntilScreen(SceneName.Home);
        EnterMap();
        // The short limit leaves no time for the opening to be shown again.
        Until(() => CanTap("Town/Button"), 2);
        Assert.Equal(new Vector2(-416, -832), Map.Center);
    }
}
