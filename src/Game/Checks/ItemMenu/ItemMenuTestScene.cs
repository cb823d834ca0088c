/*
 * Shows the player's items in a grid, one tab at a time. ClickTab keeps the tab and calls
 * SetScrollItem, which sorts that tab's list and builds the grid from it. The sort dialog changes
 * the player's option and then comes back to SetScrollItem with the kept tab. The option is
 * therefore the state that the scene and the dialog share, and it is noted in Show and put back
 * when the scene is destroyed.
 */
namespace Velda.Brindle.ItemMenuTest;

/// <summary>A trial of an item screen: the player's items in four tabs, by rarity, upwards or downwards.</summary>
public class ItemMenuTestScene : DeskScene
{
    [SceneField] ScrollUI m_scrollUI = new();
    [SceneField] ItemMenuTestSortDialog m_sortDialog = null!;
    [SceneField] UIButtonEvent m_sortButton = null!;
    [SceneField] Label m_posessionLabel = null!, m_noItemLabel = null!;
    Tab m_selectedTab;
    bool m_playersOrdering;

    public enum Tab { Consumable, Material, Awaken, Present }

    public class ScrollUI : MultilineScrollUI<ItemMenuTestItem>;

    protected override bool NeedsPlayer => true;

    static OptionSaveData Options => SaveDataManager.Instance.OptionSaveData;

    public void ClickTab(Tab tab)
    {
        SetTabButton(tab);
        SetScrollItem(tab);
    }

    public void SetTabButton(Tab tab) => m_selectedTab = tab;

    public void SetScrollItem(Tab tab)
    {
        // Sorts in place and returns nothing, so ListOf must give the same list again on the next
        // line.
        SortItemData(tab, Options.m_ItemOrdering);
        SetScrollUI(ListOf(tab));
    }

    /// <summary>
    /// Like rarities are ordered by SortId, and the direction turns both keys. Downwards, rarity
    /// and SortId of 1/5, 3/2 and 3/8 come out as 3/8, 3/2, 1/5.
    /// </summary>
    public static void SortItemData(Tab tab, bool isAscending) =>
        ItemMenuTestSort.Sort(ListOf(tab), ItemParamType.ITEM_RARITY, isAscending);

    public void ClickSort() => m_sortDialog.Open(() => SetScrollItem(m_selectedTab));

    protected override void Show(Action onCompleted)
    {
        // Noted before the dialog can be opened, as its OK button overwrites the option.
        m_playersOrdering = Options.m_ItemOrdering;
        Buttons.AddChoices(Enum.GetValues<Tab>(), static tab => $"{tab}", ClickTab);
        m_sortButton.OnClick(ClickSort);
        MngInventoryTestData.Register();
        MngInventoryTestData.SendGetItem(_ =>
        {
            // The scene may be gone when the answer comes, and then nothing of it is touched.
            if (this == null) return;
            ClickTab(Tab.Consumable);
            onCompleted();
        });
    }

    /// <summary>The game would save the order that was tried here with its next option.</summary>
    protected override void DoOnDestroy()
    {
        if (MngLoadInfo.IsLoaded) Options.m_ItemOrdering = m_playersOrdering;
    }

    /// <summary>
    /// Present has no arm of its own and falls to the last one, as would a tab added later.
    /// </summary>
    static List<IItemData> ListOf(Tab tab) => tab switch
    {
        Tab.Consumable => MngInventoryTestData.ItemDataList,
        Tab.Material => MngInventoryTestData.EquipMaterialDataList,
        Tab.Awaken => MngInventoryTestData.EvolveMaterialDataList,
        _ => MngInventoryTestData.GiftDataList,
    };

    void SetScrollUI(List<IItemData> items)
    {
        // Set before ClearAndCreate, so that the cells made there are filled from this list and
        // not from the former tab's. An index must stay below the count given there.
        m_scrollUI.mInitializedItem = data => data.mValue.SetIconUI(items[data.mIndex], ItemMenuTestUIItemIconBase.Display.All);
        m_scrollUI.ClearAndCreate(items.Count);
        m_posessionLabel.Text = $"{items.Count}";
        m_noItemLabel.SetActive(items.Count == 0);
    }
}
