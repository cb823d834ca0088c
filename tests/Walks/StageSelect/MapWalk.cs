namespace Velda.Walks;

/// <summary>What the walks over the world map share.</summary>
abstract class MapWalk : StoryWalk
{
    protected static StageSelectSceneData Selection => StageSelectSceneData.Instance;

    protected WorldMapUIMap Map => Find<WorldMapUIMap>();

    /// <summary>Wins the normal courses of the country up to this one.</summary>
    protected static void ClearUpTo(Player player, uint lastCourse, GameTables tables)
    {
        foreach (var course in tables.Courses.Where(row => row.Rank == 1 && row.CourseId <= lastCourse))
            player.Courses[course.CourseId] = new(course.CourseId < 1020000 ? "111" : "101", (byte)(course.CourseId % 3 + 1), 60_000);
    }

    protected void EnterMap()
    {
        Tap("Home/Race");
        UntilScreen(SceneName.StageSelect);
    }

    /// <summary>Until a step stands and takes touches. Notices on the way are closed.</summary>
    protected void UntilStep(string name) => Until(
        () => Find<StageSelectScene>().TopProc?.Name == name && !Shows("StageSelect/Screen/Guard") && !DialogBehaviour.ExistsActiveDialog,
        120, CloseNotice, $"the step {name}");

    protected void TapStage(string name, uint stageId)
    {
        Map.Focus(stageId, 0f, null);
        Tap($"Stages/{name}/Button");
        UntilStep(StageSelectProc.RaceName);
    }

    /// <summary>From home to the team of one of the first castle's courses.</summary>
    protected void ChooseCourse(string race, string course)
    {
        EnterMap();
        UntilStep(StageSelectProc.WorldMapName);
        TapStage("Castle", 1);
        TapText(race);
        UntilStep(StageSelectProc.CourseName);
        TapText(course);
    }

    protected void ReadAnyStory()
    {
        if (AdvManager.IsPlaying) Read();
    }

    void CloseNotice()
    {
        if (DialogBehaviour.ActiveStack is [.., { IsOpening: true }]) CloseDialog();
        else ReadAnyStory();
    }
}
