/*
 * Shows keys and texts of the system or the local table in one list. Choosing a table and pressing
 * Search both lead to SetupTextListUI, which reads the current table and search field afresh.
 */
namespace Velda.DebugCheck;

/// <summary>Lists the texts of both tables with their keys, and searches the keys.</summary>
public class TextCheck : DeskScene
{
    [SceneField] CheckList mScrollUI = null!;
    [SceneField] TextField mGrepTextKeyInput = null!;
    MstType mMstType;

    public enum MstType { System, Local }

    protected override void SetUp()
    {
        Buttons.AddChoices(Enum.GetValues<MstType>(), static type => $"{type}", type =>
        {
            (mMstType, mGrepTextKeyInput.Value) = (type, "");
            SetupTextListUI();
        });
        // Changes the field alone; the list stays as it is until Search or a choice of table.
        Buttons.Add("Clear", () => mGrepTextKeyInput.Value = "");
        Buttons.Add("Search", SetupTextListUI);
        SetupTextListUI();
    }

    void SetupTextListUI()
    {
        var texts = mMstType == MstType.Local
            ? LocalTextMstTable.Instance!.Select(static row => (row.TextKey, row.Text))
            : SystemTextMstTable.Instance!.Select(static row => (row.TextKey, row.Text));
        // Case is ignored, so btn finds BTN_OK. The texts themselves aren't searched.
        mScrollUI.Show(texts.Where(row => row.TextKey.Contains(mGrepTextKeyInput.Value, StringComparison.OrdinalIgnoreCase)),
            static row => $"{row.TextKey}\n{row.Text}");
    }
}
