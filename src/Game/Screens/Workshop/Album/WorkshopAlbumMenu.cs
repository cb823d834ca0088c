/*
 * Lists the equipment of one type at a time and masks what the player has never obtained. Opening
 * the menu or changing the tab leads to UpdateList, which rebuilds m_DataList and then has the
 * scroll create its items. Each item finds its row in that array by index, so the array has to be
 * replaced before the scroll is filled. Whether a piece is obtained or read is asked of
 * MngEquipAlbumData when its item is set up.
 */
using UI;

namespace Workshop;

/// <summary>The pages of the album, one for each kind of equipment.</summary>
public class WorkshopAlbumMenu : WorkshopMenu
{
    public class Scroll : MultilineScrollUI<WorkshopAlbumMenuItem>;

    [SceneField] Scroll m_Scroll = new();
    [SceneField] WorkshopEquipMenuTab m_Tab = null!;

    EquipMst[] m_DataList = [];
    /// <summary>
    /// Kept between calls of Show, so the menu opens again on the page that was left.
    /// </summary>
    EQUIP_TYPE m_EquipType = EQUIP_TYPE.WEAPON;
    Action<IEnumerable<uint>>? m_onSeen;

    /// <param name="onSeen">Told the obtained pieces of each page that is opened.</param>
    public void Show(Action<IEnumerable<uint>> onSeen, Action onComplete) => Appear(isForward: true, ended =>
    {
        m_onSeen = onSeen;
        m_Tab.Setup(m_EquipType, WEAPON_TYPE.NONE, WorkshopEquipMenuTab.TabGroup.WAA, (equipType, _) => UpdateList(equipType, null));
        UpdateList(m_EquipType, ended);
    }, onComplete);

    protected override void OnWake() => m_Scroll.mInitializedItem = data => data.mValue.Setup(m_DataList[data.mIndex]);

    void UpdateList(EQUIP_TYPE equipType, Action? onComplete)
    {
        m_EquipType = equipType;
        m_DataList = [.. EquipMstTable.Instance.Where(row => row.EquipType == equipType && row.CombineMaterialFlag == 0)];
        // Reports the ids that are both on this page and in the album: a page of 10, 11 and 12
        // with an album of 11 and 40 gives 11.
        m_onSeen.Call(m_DataList.Select(static row => row.EquipId).Intersect(MngEquipAlbumData.List));
        m_Scroll.ClearAndCreate(m_DataList.Length, onComplete);
    }
}

/// <summary>A piece in the album; masked until it has been obtained.</summary>
public class WorkshopAlbumMenuItem : ScrollItemBehaviour
{
    [SceneField] UIEquipIconBehaviour m_EquipIcon = null!;
    [SceneField] SceneNode m_InvalidMask = null!;
    [SceneField] SceneNode m_NewMark = null!;

    public void Setup(EquipMst mst)
    {
        var isObtained = MngEquipAlbumData.List.Contains(mst.EquipId);
        // A piece not yet obtained gets neither data nor a click action, so its details can't be
        // opened.
        m_EquipIcon.Setup(isObtained ? mst : null, onClick: isObtained ? () => OpenDetail(mst) : null);
        m_InvalidMask.SetActive(!isObtained);
        m_NewMark.SetActive(isObtained && !MngEquipAlbumData.IsRead(mst.EquipId));
    }

    void OpenDetail(EquipMst mst)
    {
        MngEquipAlbumData.ProcessRead([mst.EquipId]);
        // Setup doesn't run again for an item that stays in place, so the mark is taken off here.
        m_NewMark.SetActive(false);
        DetailDialog.Open(mst);
    }
}
