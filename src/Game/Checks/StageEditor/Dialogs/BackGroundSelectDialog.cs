namespace Velda.StageEditor;

/// <summary>Lets a background be chosen by its look.</summary>
public class BackGroundSelectDialog : OkCancelDialog
{
    [SceneField] ChoiceList mList = null!;
    [SceneField] BackGroundView mPreview = null!;
    string mChosen = "";

    /// <param name="onOk">Gets an empty name when none is chosen.</param>
    public void Open(string selectedId, Action<string> onOk)
    {
        var names = RaceStageEditorDataUtil.BackGroundIds;
        Open(onCancel: null, () => onOk(mChosen));
        mList.Show(names, Array.IndexOf(names, selectedId), index =>
        {
            mList.Select(index);
            SetImage(names[index]);
        });
        SetImage(names.Contains(selectedId) ? selectedId : "");
    }

    void SetImage(string name)
    {
        mPreview.SetBg(default);
        RaceStageEditorDataUtil.LoadBackGroundBlueprint(mChosen = name, templates =>
        {
            // Another one may have been chosen meanwhile.
            if (this != null && name == mChosen) mPreview.SetBg(templates);
        });
    }
}
