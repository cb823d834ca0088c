namespace Velda;

/// <summary>The courses of the chosen race. They lead to the team, that of a grand boss to the one who goes alone.</summary>
public class StageSelectCourseProc() : StageSelectListProc(StageSelectCourseMenu.DefaultBlueprintPath)
{
    public override string Name => CourseName;

    protected override PageTitleKey Title =>
        Selection.EventData != null ? PageTitleKey.StageSelect_EventCourse : PageTitleKey.StageSelect_Course;

    public override void Terminate(bool isForward, Action onComplete)
    {
        if (!isForward || Selection.CourseData is not { GrandBoss: true })
        {
            base.Terminate(isForward, onComplete);
            return;
        }
        FadeManager.FadeOut(() =>
        {
            Menu.SetActive(false);
            onComplete();
        });
    }

    protected override uint EntryOf(TutorialRaceMst race) => race.CourseId;

    protected override void OnSelect(uint id)
    {
        if (RefusesEndedEvent()) return;
        Selection.CourseId = id;
        if (Selection.CourseData is { GrandBoss: true } course) GrandBoss.Confirm(course, () => RequestForward(SlayerName));
        else RequestForward(TeamName);
    }
}
