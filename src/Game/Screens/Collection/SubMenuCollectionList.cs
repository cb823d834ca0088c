/*
 * Turns the collection table into a flat array of shelves, character by character, and lets a
 * scroll list show one row per shelf. Each row receives its shelf by index and looks up what the
 * player owns for each place, so unowned keepsakes still take up room.
 */
using Common;

namespace Velda;

/// <summary>The shelves of all the player's characters, one below the other.</summary>
public class SubMenuCollectionList : SceneComponent
{
    const int SHELF_STRAGE_MAX = 3;

    /// <param name="Stage">0 for a character's first shelf.</param>
    public sealed record ShelfData(CharaDataWithMst Chara, int Stage, CollectionMst[] Items);

    public class ScrollUI : MultilineScrollUI<SubMenuCollectionItemMng>;

    [SceneField] ScrollUI m_scrollUI = new();

    public void Setup(Action onComp, Action<uint> onSelect)
    {
        var shelves = MngCharaData.List.SelectMany(ShelvesOf).ToArray();
        m_scrollUI.mInitializedItem = data => data.mValue.Setup(shelves[data.mIndex], onSelect);
        m_scrollUI.ClearAndCreate(shelves.Length, onComp);
    }

    /// <summary>
    /// Seven rows for one character give stages 0, 1 and 2 with 3, 3 and 1 items. A character
    /// without rows gets no shelf, and so no face or name in the list.
    /// </summary>
    static IEnumerable<ShelfData> ShelvesOf(CharaDataWithMst chara) => CollectionMstTable.Instance
        .Where(row => row.CharaId == chara.CharaId).Chunk(SHELF_STRAGE_MAX).Select((items, stage) => new ShelfData(chara, stage, items));
}

/// <summary>One shelf. A character's first has the face and the name above it.</summary>
public class SubMenuCollectionItemMng : ScrollItemBehaviour
{
    [SceneField] SceneNode m_objCharaIconParent = null!;
    [SceneField] SpriteWidget m_uiCharaIcon = null!;
    [SceneField] Label m_uiCharaName = null!;
    [SceneField] SubMenuCollectionItem[] m_scpCollections = [];

    public void Setup(SubMenuCollectionList.ShelfData shelf, Action<uint> onSelect)
    {
        m_objCharaIconParent.SetActive(shelf.Stage == 0);
        m_uiCharaIcon.SetAtlasSprite(shelf.Chara.RaceSubImageIconAtlasName, shelf.Chara.RaceSubImageIconSpriteName, snap: false, null);
        m_uiCharaName.SetText(shelf.Chara.CharaName);
        foreach (var (place, slot) in m_scpCollections.Index())
        {
            // Places beyond the shelf's items are hidden, and the same test below keeps the index
            // inside the array. For an item that isn't owned the lookup gives null, which the slot
            // shows as an unknown name without a button.
            slot.SetActive(place < shelf.Items.Length);
            if (place < shelf.Items.Length) slot.Setup(MngInventoryData.FindCollectionItemData(shelf.Items[place].CollectionId), onSelect);
        }
    }
}
