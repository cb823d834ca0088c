namespace Velda.StageEditor;

/// <summary>Asks for the two blocks of a move, a swap or a copy.</summary>
public class BlockIndexInputDialog : OkCancelDialog
{
    [SceneField] Label mItemTextA = null!, mItemTextB = null!;
    [SceneField] NumberField mInput_BlockIndexA = null!, mInput_BlockIndexB = null!;

    public void Open(string title, string captionA, string captionB, int defaultIndex, Action<int, int> onOk)
    {
        (Title, mItemTextA.Text, mItemTextB.Text) = (title, captionA, captionB);
        Open(onCancel: null, () => onOk(mInput_BlockIndexA.Number, mInput_BlockIndexB.Number));
        mInput_BlockIndexA.Number = mInput_BlockIndexB.Number = defaultIndex;
    }
}
