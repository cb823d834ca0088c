/*
 * Holds the items for the menu's trial, split by tab, and keeps them current from the server's
 * notices. Register subscribes to the full list notice and the update notice; both lead to
 * SetItemInventoryData, which picks the list for each block and merges through SetData.
 * SendGetItem only passes the request on, so what the lists hold comes from the notices and not
 * from its callback.
 */
namespace Velda.Brindle.ItemMenuTest;

/// <summary>The trial's own store of items, a list for each tab. An entry stays when its amount is 0.</summary>
public static class MngInventoryTestData
{
    static bool s_isRegistered;

    public static List<IItemData> ItemDataList { get; } = [];
    public static List<IItemData> EquipMaterialDataList { get; } = [];
    public static List<IItemData> EvolveMaterialDataList { get; } = [];
    public static List<IItemData> GiftDataList { get; } = [];

    public static void Register()
    {
        // Subscribing twice would merge each notice twice, so later calls do nothing.
        if (s_isRegistered) return;
        s_isRegistered = true;
        Protocol.ClientProtocol
            .Recv_item_list_notify_completed(static notify => SetItemInventoryData(notify.item_inventory_data))
            .Recv_item_update_notify_completed(static notify => SetItemInventoryData(notify.item_inventory_data));
    }

    public static void SendGetItem(Action<RecvGetItemListR> onComplete) => MngInventoryData.SendGetItem(onComplete);

    public static void SetItemInventoryData(ItemInventoryData[] blocks)
    {
        foreach (var block in blocks)
        {
            var items = block.item_data;
            // A block with a tab type not named here is skipped.
            switch ((TAB_TYPE)block.tab_type)
            {
                case TAB_TYPE.ITEM: SetData(items, ItemDataList, static data => new ItemDataWithMst(data)); break;
                case TAB_TYPE.MATERIAL_EQUIP: SetData(items, EquipMaterialDataList, static data => new MaterialDataWithMst(data)); break;
                case TAB_TYPE.MATERIAL_EVOLVE: SetData(items, EvolveMaterialDataList, static data => new MaterialDataWithMst(data)); break;
                case TAB_TYPE.GIFT: SetData(items, GiftDataList, static data => new GiftDataWithMst(data)); break;
            }
        }
    }

    public static void SetData(ItemData[] received, List<IItemData> list, Func<ItemData, IItemData> create)
    {
        foreach (var data in received)
        {
            // With entries 7 and 9, receiving 9 and 12 updates 9 in place and appends 12; 7 stays
            // untouched.
            if (list.Find(entry => entry.ItemUniqueId == data.item_uniqid) is { } known) known.Set(data);
            else list.Add(create(data));
        }
    }
}
