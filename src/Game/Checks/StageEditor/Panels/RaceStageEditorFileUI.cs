/*
 * Turns clicks on the file buttons into calls of the callbacks given to InitUI. New and update
 * first ask for a yes, open and save for an id. While the id dialog is open this menu's node is
 * off, so both ways out of the dialog must call Show.
 */
namespace Velda.StageEditor;

/// <summary>The file menu: it asks for a yes or an id, and leaves the rest to the editor.</summary>
public class RaceStageEditorFileUI : RaceStageEditorMenu
{
    [SceneField] UIButtonEvent mOnCreateNewFile = null!, mOnLoadFile = null!, mOnUpdateFile = null!, mOnSaveFile = null!;
    [SceneField] RaceStageDataSelectDialog mRaceStageDataSelectDialog = null!;

    public static void AskToOverwrite(Action onYes) => Ask("上書き確認", "ファイルを上書きします\r\nよろしいですか？", onYes);

    public void InitUI(Action<string> onLoad, Action<string> onSave, Action onCreate, Action onUpdate)
    {
        mOnCreateNewFile.OnClick(() => Ask("新規作成", "編集中のデータは失われます\r\nよろしいですか？", onCreate));
        mOnUpdateFile.OnClick(() => AskToOverwrite(onUpdate));
        mOnLoadFile.OnClick(() => AskForId("ファイルを開く", onLoad));
        mOnSaveFile.OnClick(() => AskForId("ファイルを保存", onSave));
    }

    void AskForId(string title, Action<string> onId)
    {
        Node.SetActive(false);
        mRaceStageDataSelectDialog.Open(title, onCancel: Show, onOk: id =>
        {
            // After an id the menu comes back folded; after a cancel it comes back as it was left.
            Close();
            Show();
            onId(id);
        });
    }
}
