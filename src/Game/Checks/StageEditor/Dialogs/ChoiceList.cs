namespace Velda.StageEditor;

/// <summary>The list of the editor's dialogs: texts, of which one may be lit.</summary>
public class ChoiceList : SceneComponent
{
    [SceneField] UIScrollWrap mRows = null!;
    [SceneField] SceneNode mBar = null!;
    [SceneField] int mRowsInView = 8;

    /// <summary>The place of the lit row; -1 for none.</summary>
    public int Selected { get; private set; }

    /// <param name="onClick">Gets the place of a clicked row; without it, that row is lit.</param>
    public void Show(string[] texts, int selected, Action<int>? onClick = null)
    {
        Selected = selected;
        mBar.SetActive(texts.Length > mRowsInView);
        mRows.SetItem(texts.Length, (row, index) =>
            row.GetComponent<TextSelectListItem>()!.SetUI(texts[index], index == Selected, () => (onClick ?? Select)(index)));
    }

    public void Select(int index)
    {
        Selected = index;
        mRows.RePosition();
    }
}
