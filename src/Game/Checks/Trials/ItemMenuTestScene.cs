/*
 * Asks the server for the player's items, keeps them by tab and lists one tab at a time. The
 * notification fills m_tabs, the answer to the request then draws the first tab, and each button
 * calls Fill with a new tab or a new direction.
 */
namespace Velda.DebugCheck;

/// <summary>The player's items in four tabs, by rarity, upwards or downwards.</summary>
public class ItemMenuTestScene : DeskScene
{
    readonly Dictionary<TAB_TYPE, ItemData[]> m_tabs = [];
    [SceneField] CheckList m_list = null!;
    TAB_TYPE m_selectedTab = TAB_TYPE.ITEM;
    bool m_isAscending;

    protected override bool NeedsPlayer => true;

    protected override void Show(Action onCompleted)
    {
        m_isAscending = SaveDataManager.Instance.OptionSaveData.m_ItemOrdering;
        foreach (var tab in (TAB_TYPE[])[TAB_TYPE.ITEM, TAB_TYPE.MATERIAL_EQUIP, TAB_TYPE.MATERIAL_EVOLVE, TAB_TYPE.GIFT])
            Buttons.Add($"{tab}", () => Fill(tab, m_isAscending));
        // The caption is a function, since it follows m_isAscending, which Fill changes.
        Buttons.Add(() => m_isAscending ? "昇順" : "降順", () => Fill(m_selectedTab, !m_isAscending));
        // Registered before the request goes out, so that the notification finds its handler.
        Protocol.ClientProtocol.Recv_item_list_notify_completed_once(notify =>
        {
            foreach (var block in notify.item_inventory_data) m_tabs[(TAB_TYPE)block.tab_type] = block.item_data;
        });
        MngInventoryData.SendGetItem(_ =>
        {
            Fill(m_selectedTab, m_isAscending);
            onCompleted();
        });
    }

    /// <summary>
    /// The tab must be stored before the items are joined, because Join reads m_selectedTab. A tab
    /// that the server sent no block for shows as empty.
    /// </summary>
    void Fill(TAB_TYPE tab, bool isAscending)
    {
        (m_selectedTab, m_isAscending) = (tab, isAscending);
        var items = m_tabs.GetValueOrDefault(tab, []).Select(Join).OrderBy(static item => (item.Rarity, item.SortId)).ToList();
        // Turns the whole order round, the sort id included: (3, 10), (3, 20), (4, 5) becomes (4,
        // 5), (3, 20), (3, 10).
        if (!isAscending) items.Reverse();
        m_list.Show(items, static item => $"{item.SpriteName}  {item.Rarity}  ×{item.Amount}");
        Log.Info($"{tab}: {items.Count}");
    }

    IItemData Join(ItemData data) => m_selectedTab switch
    {
        TAB_TYPE.ITEM => new ItemDataWithMst(data),
        TAB_TYPE.GIFT => new GiftDataWithMst(data),
        _ => new MaterialDataWithMst(data),
    };
}
