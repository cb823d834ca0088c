namespace Velda.StageEditor;

/// <summary>Asks for the id of a stage or a course, which is typed or picked from a list.</summary>
public class IdSelectDialog : OkCancelDialog
{
    [SceneField] TextField mId = null!;
    [SceneField] ChoiceList mList = null!;

    /// <param name="choices">Each an id, perhaps with ":" and a name behind it.</param>
    public void Open(string title, string[] choices, Action? onCancel, Action<string> onOk)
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
