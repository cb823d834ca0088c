/*
 * Lets the player try costumes on the figure and keep one. Missing pictures are fetched first,
 * then the dialog opens with the figure raised above it. Each tap changes only the figure; the
 * server is told when the dialog begins to close.
 */
namespace Velda;

// Trying costumes on.
public partial class CharaDetailScene
{
    [SceneField] CharaCostumeSelectDialog mCostumeDialog = null!;

    /// <summary>
    /// Empty when the character has no detail data, so callers need no null check.
    /// </summary>
    static CharaCostumeData[] Costumes =>
        Array.FindAll(Chara.ToCharaDetailData()?.chara_costume_data ?? [], static owned => owned.chara_id == mCharaId);

    /// <summary>Fetches the pictures that this character's costumes still lack.</summary>
    void OnOpenCharaCostumeDlg()
    {
        var files = DataDownLoadUtil.GetCharaCostumDataNeedDLFile([.. Costumes.Select(static owned => owned.chara_costume_id)]);
        // Blocks touches during the download, until OnCompCostumeDL lifts the guard.
        mTouchGuard.SetActive(true);
        DataDownLoadUtil.DataDownLoadCheckAndDownLoad(DL_TYPE.SIMPLE, null, true, files, true, isShowDlg: false,
            () => DataDownLoadUIRoot.CallSceneSimple(bUsebg: false, OnCompCostumeDL, null), null);
    }

    /// <summary>The figure stands in front of the dialog's shade meanwhile.</summary>
    void OnCompCostumeDL()
    {
        // Remembered before the change so that closing can restore them. If the dialog's order is
        // 10, the figure gets 11.
        var (layer, order) = (mArmatRootUI.SortingLayer, mArmatRootUI.BaseSortOrder);
        var front = mCostumeDialog.GetComponent<Panel>()!;
        mTouchGuard.SetActive(false);
        mArmatRootUI.SetSortOrder(front.SortingLayer, front.SortingOrder + 1);
        mCostumeDialog.Open(Chara.CostumeId, Costumes, TryOn, Wear, onClosed: () => mArmatRootUI.SetSortOrder(layer, order));
    }

    void TryOn(CharaCostumeMst costume) => mArmatRootUI.ChangeCostume(costume, null);

    /// <summary>After a refusal the old one is put on again.</summary>
    void Wear(CharaCostumeMst? costume)
    {
        // No choice, or the one already worn, sends nothing.
        if (costume == null || costume.CharaCostumeId == Chara.CostumeId) return;
        MngCharaData.SetCharaCostumeId(mCharaId, costume.CharaCostumeId, result => Dialog.ResultCodeDialog(result, null, () =>
        {
            // The screen may be gone by the time this runs. The costume is read from the
            // character's data, not from what was last tried on.
            if (this != null && CharaCostumeMstTable.FindRow(Chara.CostumeId) is { } worn) TryOn(worn);
        }));
    }
}
