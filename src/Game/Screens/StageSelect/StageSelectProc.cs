namespace Velda;

/// <summary>
/// A step on the way into a race. The steps stand on a stack; the scene shows the topmost, and switches when one asks for it.
/// </summary>
public abstract class StageSelectProc : SceneComponent
{
    public const string WorldMapName = "WorldMap", RaceName = "Race", EventName = "Event", EventContentName = "EventContent";
    public const string CourseName = "Course", TeamName = "Team", SlayerName = "Slayer";

    public Action<string> RequestForward { get; set; } = null!;
    public Action RequestBackward { get; set; } = null!;
    public Action<string> RequestBackTo { get; set; } = null!;
    public Action<bool> RequestEnableInput { get; set; } = null!;
    public Action<bool> RequestDisplayBackButton { get; set; } = null!;
    public Action<bool> RequestDisplaySpiritBust { get; set; } = null!;
    public Action<bool> RequestDisplayStageBgFilter { get; set; } = null!;
    public Action RequestPlayBGM { get; set; } = null!;
    public Action<Action> RequestLoadStageBg { get; set; } = null!;

    /// <summary>The key under which the step stands on the stack.</summary>
    public new abstract string Name { get; }

    /// <summary>It fills the screen by itself, and does without the stage's picture.</summary>
    public virtual bool HasBg => false;

    protected static StageSelectSceneData Selection => StageSelectSceneData.Instance;

    /// <summary>Where a step puts what it shows.</summary>
    protected Transform Stage => Transform.Parent!;

    /// <summary>Runs while the step before still shows.</summary>
    public virtual void Load(Action onComplete) => onComplete();

    /// <param name="isForward">False when the player comes back to it.</param>
    public abstract void Launch(bool isForward, Action? onComplete);

    public abstract void Terminate(bool isForward, Action onComplete);

    /// <summary>Header, footer and way back, which nearly all steps show.</summary>
    protected void ShowFrame(PageTitleKey title, bool showsSpiritBust = true)
    {
        RequestDisplayBackButton(true);
        RequestDisplaySpiritBust(showsSpiritBust);
        HeaderFooterManager.Instance.SetPageTitle(title);
        HeaderFooterManager.Instance.SetActive(true);
    }

    /// <summary>A player who comes from another screen with a course has not passed the lists that lead to it.</summary>
    protected static void SynchronizeCourse(Action onComplete)
    {
        if (Selection.CourseData is not { } course)
        {
            onComplete();
            return;
        }
        new MultiTask
        {
            ended => MngQuestData.SynchronizeStageList(course.WorldId, forcesSync: false, ended),
            ended => MngQuestData.SynchronizeRaceList(course.WorldId, course.StageId, course.QuestRank, forcesSync: false, ended),
        }.Play(onComplete);
    }

    /// <summary>The whole screen waits, hidden, for the story's end, and comes back behind the fade.</summary>
    public static void PlayStoryOver(Component part, string scriptName, Action? onEnd, bool keepsMusic = false) =>
        AdvManager.PlayOver([scriptName], part.GetRoot().SetActive, onEnd, keepsMusic);

    /// <summary>True, with a word to the player, when the chosen event is over.</summary>
    protected static bool RefusesEndedEvent()
    {
        if (Selection.EventData is not { IsEnd: true }) return false;
        SayEventIsOver();
        return true;
    }

    protected static void SayEventIsOver() => Dialog.ResultCodeDialog(RESULT_CODE.ERROR_OUT_OF_PERIOD_EVENT, null, null);

    /// <summary>In the tutorial, leaves only this button to tap. Calls back when the guide stands, or at once without a button.</summary>
    protected static void PointAt(UIButtonEvent? button, Action onTapped, Action onComplete)
    {
        if (button == null)
        {
            onComplete();
            return;
        }
        button.SetEnableCollider(false);
        NavigationUI.BeginFocus(button, onTapped, () =>
        {
            button.SetEnableCollider(true);
            onComplete();
        });
    }
}
