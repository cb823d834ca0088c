namespace Velda.StageEditor;

/// <summary>Asks for the id of a stage or a course, which is typed or picked from a list.</summary>
public abstract class IdSelectDialog : OkCancelDialog
{
    [SceneField] TextField mId = null!;
    [SceneField] ChoiceList mList = null!;

    /// <param name="choices">Each an id, perhaps with ":" and a name behind it.</param>
    protected void Open(string title, string[] choices, Action? onCancel, Action<string> onOk)
    {
        Title = title;
        Open(onCancel, () => onOk(mId.Value));
        mList.Show(choices, selected: -1, index => mId.Value = choices[index].Split(':')[0]);
    }

    protected override void SetUp()
    {
        base.SetUp();
        mOKButton.mAskIfCanClick = () => mId.Value != "";
    }
}

/// <summary>Asks for a stage to open or to save: any text may come back.</summary>
public class RaceStageDataSelectDialog : IdSelectDialog
{
    public void Open(string title, Action<string> onOk, Action onCancel) => Open(title, RaceStageEditorDataUtil.StageIds, onCancel, onOk);
}

/// <summary>Asks for a course; an id that no course has gives none.</summary>
public class CourseMstSelectDialog : IdSelectDialog
{
    public void Open(Action<CourseMst?> onOk)
    {
        var courses = CourseMstTable.Instance;
        Open("コースマスタ選択", [.. courses.Select(static course => $"{course.CourseId}:{course.CourseName}")], onCancel: null,
            id => onOk(courses.FirstOrDefault(course => $"{course.CourseId}" == id)));
    }
}
