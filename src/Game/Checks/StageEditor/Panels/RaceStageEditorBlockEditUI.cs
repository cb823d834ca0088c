/*
 * Ties each button to a method of BlockOperations and hands the change to the edit callback
 * instead of touching the stage itself. Insert, remove and clear act on the selected block, the
 * last two after a question, while move, swap and copy ask for two block numbers.
 */
using Velda.Race;

namespace Velda.StageEditor;

/// <summary>The menu of what can be done to whole blocks.</summary>
public class RaceStageEditorBlockEditUI : RaceStageEditorMenu
{
    const string RemoveTitle = "ブロック削除";

    [SceneField] UIButtonEvent mOnInsertBlock = null!, mOnMoveBlock = null!, mOnSwapBlock = null!, mOnCopyBlock = null!;
    [SceneField] UIButtonEvent mOnRemoveBlock = null!, mOnClearBlock = null!;
    [SceneField] BlockIndexInputDialog mBlockInputDialog = null!;
    [SceneField] RaceStageEditorBlockMgr mBlockMgr = null!;

    /// <param name="edit">Applies a change to the stage, and shows it.</param>
    public void InitUI(Action<Action<RaceStageData>> edit)
    {
        mOnInsertBlock.OnClick(() => OnSelected(BlockOperations.InsertBlock));
        mOnRemoveBlock.OnClick(() => Ask(RemoveTitle, "選択中のブロックを削除します", () => OnSelected(BlockOperations.RemoveBlock)));
        mOnClearBlock.OnClick(() => Ask(RemoveTitle, "選択中のブロックをクリアします", () => OnSelected(BlockOperations.ClearBlock)));
        mOnMoveBlock.OnClick(() => OnTwo("ブロック移動", "移動するブロック", "移動先", BlockOperations.MoveBlock));
        mOnSwapBlock.OnClick(() => OnTwo("ブロック入れ替え", "入れ替え元ブロック", "入れ替え先ブロック", BlockOperations.SwapBlock));
        mOnCopyBlock.OnClick(() => OnTwo("ブロックコピー", "コピーするブロック", "上書きするブロック", BlockOperations.CopyBlock));

        // The selected block is read when the operation runs, not when the button is wired, so
        // later selections count.
        void OnSelected(Action<RaceStageData, int> operation) => edit(stage => operation(stage, mBlockMgr.SelectedBlock));

        // Both fields start with the selected block; if neither is changed the numbers are equal,
        // and the operation does nothing.
        void OnTwo(string title, string first, string second, Action<RaceStageData, int, int> operation) =>
            mBlockInputDialog.Open(title, first, second, mBlockMgr.SelectedBlock, (a, b) => edit(stage => operation(stage, a, b)));
    }
}
