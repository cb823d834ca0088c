/*
 * Looks up an owned keepsake by its id, shows its story and reuses the shelf's item component for
 * picture and name.
 */
using Common;

namespace Velda;

/// <summary>Tells the story of a keepsake that the player owns.</summary>
public class SubMenuCollectionDetailDlg : StandardDialog
{
    [SceneField] Label m_uiDetail = null!;
    [SceneField] UIButtonEvent m_onSelectCloseBtnEv = null!;
    [SceneField] SubMenuCollectionItem m_scpItem = null!;

    public void Begin(uint collectionId)
    {
        // The id must belong to an owned keepsake; a null result would fail on the next line.
        var owned = MngInventoryData.FindCollectionItemData(collectionId)!;
        m_uiDetail.SetText(owned.CollectionDetail);
        Open();
        // Without a select action the item hides its new mark and takes no taps.
        m_scpItem.Setup(owned, null);
    }

    protected override void SetUp() => m_onSelectCloseBtnEv.OnClick(() => Close());
}
