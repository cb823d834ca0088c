/*
 * Takes one player through three points of the story and watches what the map shows at each.
 * Prepare clears the courses up to 1040303 for the temples; ComeBackAfter then raises that to
 * 1070103 for the gate and 1080203 for the night's end, and enters the map anew.
 */
namespace Velda.Walks;

/// <summary>The temples open, the gate rises and later opens, and the night ends: each is shown once.</summary>
sealed class MapOpenings : MapWalk
{
    protected override void Prepare(Player player, Holdings holdings) => ClearUpTo(player, 1040303, Tables);

    protected override void Play()
    {
        EnterMap();
        Wait(1);
        UntilOver(Read);
        LookAtMotion("temples", 14, pictures: 24);
        UntilSays("三つの神殿への道がひらきました");
        UntilStep(StageSelectProc.WorldMapName);
        Assert.All(new[] { "SongTemple", "StarTemple", "NameTemple" }, temple => Assert.True(Shows($"{temple}/New")));
        Map.Focus(8, 0f, null);
        Look("the locked gate");
        Tap("Gate/Button");
        UntilSays("門は固く閉ざされています");
        CloseDialog();

        ComeBackAfter(1070103);
        LookAtMotion("gate", 8.5f, pictures: 18);
        UntilSays("「閉ざされた門」への道がひらきました");
        // The temples were announced on the last visit and must not be again.
        Assert.False(Says("三つの神殿"));
        UntilStep(StageSelectProc.WorldMapName);
        Look("the open gate");

        ComeBackAfter(1080203);
        LookAtMotion("night's end", 6.5f);
        UntilStep(StageSelectProc.WorldMapName);
        TapStage("NightsEnd", 9);
        Assert.True(Says("紅月の大階段"));
    }

    void ComeBackAfter(uint lastCourse)
    {
        Back();
        Until(() => IsAt(SceneName.Home));
        EnterHome();
        // Changed at home, and the sync data cleared before the map is entered, so that it takes
        // in the new clears.
        ChangeStored((player, _) => ClearUpTo(player, lastCourse, Tables));
        MngQuestData.ClearSyncCheckData();
        EnterMap();
    }
}
