/*
 * Holds the player's belongings in one list per kind and keeps them current from server messages.
 * RegisterNotify ties each message to a setter; item messages go through SetItemInventoryData,
 * which hands each tab to its own list, and the setters merge records in by key. Screens read the
 * public lists or look a record up with the Find methods, and the Send methods ask the server for
 * lists, sales and uses. Marks for unseen collections live apart from the records, so changes to
 * either must end in UpdateCollectionItemDataRead.
 */
namespace Common;

/// <summary>All that the player has of items, materials, gifts, quartz and collections, and how much of a kind there may be.</summary>
public static class MngInventoryData
{
    static readonly RecordList<INVENTORY_TYPE, InventoryDataWithMst> mList = new(static capacity => capacity.InventoryType);
    /// <summary>
    /// Item lists are keyed by the server's unique id, not by the item's kind; a lookup by kind
    /// goes through the indexes below.
    /// </summary>
    static readonly JoinedList<ulong, ItemData, ItemDataWithMst> mItemDataList =
        new(static data => data.item_uniqid, static data => new(data));
    static readonly JoinedList<ulong, ItemData, MaterialDataWithMst> mEquipMaterialDataList =
        new(static data => data.item_uniqid, static data => new(data));
    static readonly JoinedList<ulong, ItemData, MaterialDataWithMst> mEvolveMaterialDataList =
        new(static data => data.item_uniqid, static data => new(data));
    static readonly JoinedList<ulong, ItemData, GiftDataWithMst> mGiftDataList =
        new(static data => data.item_uniqid, static data => new(data));
    static readonly JoinedList<ulong, ItemData, EventItemDataWithMst> mEventItemDataList =
        new(static data => data.item_uniqid, static data => new(data));
    /// <summary>
    /// Quartz and collections have no unique id of their own here: the id of the kind is the key,
    /// so Find on the list is enough and no index is needed.
    /// </summary>
    static readonly JoinedList<uint, VoiceQuartzData, VoiceQuartzDataWithMst> mVoiceQuartzDataList =
        new(static data => data.material_id, static data => new(data));
    static readonly JoinedList<uint, CollectionData, CollectionDataWithMst> mCollectionItemDataList =
        new(static data => data.collection_id, static data => new(data));

    /// <summary>
    /// Finds a record by the id of its kind, which the list itself can't do because its key is
    /// item_uniqid.
    /// </summary>
    static readonly RecordIndex<uint, ItemDataWithMst> s_itemsById = new(mItemDataList, static item => item.ItemId);
    static readonly RecordIndex<uint, MaterialDataWithMst> s_equipMaterialsById =
        new(mEquipMaterialDataList, static material => material.MaterialId);
    static readonly RecordIndex<uint, MaterialDataWithMst> s_evolveMaterialsById =
        new(mEvolveMaterialDataList, static material => material.MaterialId);
    static readonly RecordIndex<uint, GiftDataWithMst> s_giftsById = new(mGiftDataList, static gift => gift.ItemId);
    /// <summary>
    /// Ids of collections that the player hasn't seen, held through the options'
    /// m_NewCollectionIdList. IsNew on a record is only a copy of this, set by
    /// UpdateCollectionItemDataRead.
    /// </summary>
    static readonly MarkList<uint> s_newCollections = new(static options => options.m_NewCollectionIdList);

    public static IReadOnlyList<ItemDataWithMst> ItemDataList => mItemDataList;
    public static IReadOnlyList<MaterialDataWithMst> EquipMaterialDataList => mEquipMaterialDataList;
    public static IReadOnlyList<MaterialDataWithMst> EvolveMaterialDataList => mEvolveMaterialDataList;
    public static IReadOnlyList<GiftDataWithMst> GiftDataList => mGiftDataList;
    public static IReadOnlyList<EventItemDataWithMst> EventItemDataList => mEventItemDataList;
    public static IReadOnlyList<VoiceQuartzDataWithMst> VoiceQuartzDataList => mVoiceQuartzDataList;
    public static IReadOnlyList<CollectionDataWithMst> CollectionItemDataList => mCollectionItemDataList;

    /// <summary>Items that the player had never had before the last message about it. The gift screen marks them.</summary>
    public static IReadOnlyList<uint> NewItemIds { get; private set; } = [];

    public static uint MaxCardCount => GetMaxCount(INVENTORY_TYPE.CARD);
    public static uint MaxEquipCount => GetMaxCount(INVENTORY_TYPE.EQUIP);

    /// <summary>
    /// Adds up amounts, but counts each collection as one because it has no amount. Three potions,
    /// two gifts and four collections make 9.
    /// </summary>
    public static long TotalCount =>
        Total(mItemDataList) + Total(mGiftDataList) + Total(mEventItemDataList)
        + Total(mEvolveMaterialDataList) + Total(mEquipMaterialDataList)
        + mVoiceQuartzDataList.Sum(static quartz => (long)quartz.Amount) + mCollectionItemDataList.Count;

    /// <summary>
    /// Amounts are widened to long before adding, since a sum of several uint values may go beyond
    /// the range of uint.
    /// </summary>
    static long Total(IEnumerable<ItemRecord> items) => items.Sum(static item => (long)item.Amount);

    /// <summary>
    /// Empties the lists before a load fills them anew. The marks for new collections are left
    /// alone; the next collection list puts them on the fresh records again.
    /// </summary>
    public static void Init()
    {
        mList.Clear();
        mItemDataList.Clear();
        mEquipMaterialDataList.Clear();
        mEvolveMaterialDataList.Clear();
        mGiftDataList.Clear();
        mEventItemDataList.Clear();
        mVoiceQuartzDataList.Clear();
        mCollectionItemDataList.Clear();
    }

    /// <summary>Lists bring things up to date like updates: what is used up stays, with its last amount.</summary>
    public static void RegisterNotify() => Protocol.ClientProtocol
        .Recv_inventory_notify_completed(static notify => SetInventoryData(notify.inventory_data))
        .Recv_item_list_notify_completed(static notify => SetItemInventoryData(notify.item_inventory_data))
        .Recv_item_update_notify_completed(static notify => SetItemInventoryData(notify.item_inventory_data))
        .Recv_new_item_list_notify_completed(static notify => NewItemIds = notify.new_item_id_list)
        .Recv_voice_quartz_list_notify_completed(static notify => SetVoiceQuartzData(notify.voice_quartz_data))
        .Recv_voice_quartz_update_notify_completed(static notify => SetVoiceQuartzData(notify.voice_quartz_data))
        .Recv_collection_data_list_notify_completed(static notify => SetCollectionItemData(notify.collection_data))
        .Recv_collection_data_update_notify_completed(static notify => UpdateCollectionItemData([notify.collection_data]));

    public static InventoryDataWithMst? FindInventoryData(INVENTORY_TYPE inventoryType) => mList.Find(inventoryType);
    /// <summary>
    /// 0 as long as no capacity of this type has come from the server, so a caller can't tell that
    /// from a true limit of 0.
    /// </summary>
    public static uint GetMaxCount(INVENTORY_TYPE inventoryType) => FindInventoryData(inventoryType)?.MaxCount ?? 0;
    public static ItemDataWithMst? FindItemData(uint itemId) => s_itemsById.First(itemId);
    public static GiftDataWithMst? FindGiftData(uint itemId) => s_giftsById.First(itemId);
    public static MaterialDataWithMst? FindEvolveMaterialData(uint materialId) => s_evolveMaterialsById.First(materialId);
    public static MaterialDataWithMst? FindEquipMaterialData(uint materialId) => s_equipMaterialsById.First(materialId);
    /// <summary>
    /// Looks among the awakening materials first and turns to those for equipment only when nothing
    /// is found there.
    /// </summary>
    public static MaterialDataWithMst? FindMaterialData(uint materialId) =>
        FindEvolveMaterialData(materialId) ?? FindEquipMaterialData(materialId);
    public static VoiceQuartzDataWithMst? FindVoiceQuartzData(uint voiceQuartzId) => mVoiceQuartzDataList.Find(voiceQuartzId);
    public static CollectionDataWithMst? FindCollectionItemData(uint collectionItemId) => mCollectionItemDataList.Find(collectionItemId);

    public static void ClearNewItemIds() => NewItemIds = [];

    /// <summary>For the gift screen, once the player has given the last one.</summary>
    public static void RemoveGiftData(GiftDataWithMst gift) => mGiftDataList.Remove(gift);

    /// <summary>The character has got the gift that is made for it: the episode that this gift opens is open.</summary>
    public static bool IsGaveBirthdayGift(uint charaId)
    {
        // Only the first character of a gift's list counts: a gift for characters 3 and 8 belongs
        // to 3 here. A row with an empty list doesn't match.
        var gift = GiftMstTable.FirstOrDefault(row => row.CharaId is [var first, ..] && first == charaId);
        // The link from gift to episode is the first entry of OpenCondition, compared with the
        // gift's item id; the episode must also be a special one of this character.
        var episode = gift == null ? null : EpisodeMstTable.FirstOrDefault(row =>
            row.EpisodeType == EPISODE_TYPE.SPECIAL && row.CategoryId == charaId
            && row.OpenCondition is [var item, ..] && item == gift.ItemId);
        // A missing gift, episode or record of the player's gives false, as the pattern doesn't
        // match null.
        return episode != null && MngEpisodeData.GetSpecialEpisodeData(charaId)?.FindDetail(episode.EpisodeId) is { IsOpen: true };
    }

    /// <summary>
    /// The one-time handler is registered before the request goes out, so that the answer finds it;
    /// the other Send methods keep the same order.
    /// </summary>
    public static void SendGetItem(Action<RecvGetItemListR> onComplete) => Protocol.ClientProtocol
        .Recv_get_item_list_r_completed_once(onComplete)
        .send_get_item_list();

    public static void SendSellItem(SellItemInventoryData data, Action<RecvSellItemR> onComplete) => Protocol.ClientProtocol
        .Recv_sell_item_r_completed_once(onComplete)
        .send_sell_item(data);

    /// <summary>
    /// Takes the unique id of the player's record (ItemUniqueId), not the ItemId that FindItemData
    /// takes.
    /// </summary>
    public static void SendUseItem(ulong itemUniqueId, uint usenum, Action<RecvUseItemByUserR> onComplete) => Protocol.ClientProtocol
        .Recv_use_item_by_user_r_completed_once(onComplete)
        .send_use_item_by_user(itemUniqueId, usenum);

    public static void SendRaceUseItem(uint[] charaIds, ulong itemUniqueId, uint usenum, Action<RecvUseItemByRaceR> onComplete) =>
        Protocol.ClientProtocol
            .Recv_use_item_by_race_r_completed_once(onComplete)
            .send_use_item_by_race(itemUniqueId, usenum, charaIds);

    public static void SetInventoryData(InventoryData[] datas) => mList.Put(datas.Select(static data => new InventoryDataWithMst(data)));

    /// <summary>
    /// Spreads the tabs of one message over the lists. Each tab touches only its own list, so a
    /// message with just a gift tab leaves the rest as it was.
    /// </summary>
    public static void SetItemInventoryData(ItemInventoryData[] tabs)
    {
        foreach (var tab in tabs)
        {
            // The tab type comes as a plain number; one without a case here is passed over without
            // an error.
            switch ((TAB_TYPE)tab.tab_type)
            {
                case TAB_TYPE.ITEM: SetItemData(tab.item_data); break;
                case TAB_TYPE.MATERIAL_EQUIP: SetEquipMaterialData(tab.item_data); break;
                case TAB_TYPE.MATERIAL_EVOLVE: SetEvolveMaterialData(tab.item_data); break;
                case TAB_TYPE.GIFT: SetGiftData(tab.item_data); break;
                case TAB_TYPE.EVENT: SetEventItemData(tab.item_data); break;
            }
        }
    }

    public static void SetItemData(ItemData[] datas) => mItemDataList.Merge(datas);
    public static void SetEquipMaterialData(ItemData[] datas) => mEquipMaterialDataList.Merge(datas);
    public static void SetEvolveMaterialData(ItemData[] datas) => mEvolveMaterialDataList.Merge(datas);
    public static void SetGiftData(ItemData[] datas) => mGiftDataList.Merge(datas);
    public static void SetEventItemData(ItemData[] datas) => mEventItemDataList.Merge(datas);
    public static void SetVoiceQuartzData(VoiceQuartzData[] datas) => mVoiceQuartzDataList.Merge(datas);

    /// <summary>
    /// The marks must be set after the merge, because a record made by it starts with IsNew false.
    /// </summary>
    public static void SetCollectionItemData(CollectionData[] datas)
    {
        mCollectionItemDataList.Merge(datas);
        UpdateCollectionItemDataRead();
    }

    /// <summary>What comes this way stands last, and is new to the player unless it was there.</summary>
    public static void UpdateCollectionItemData(CollectionData[] datas)
    {
        // A set, so that an id that comes twice in one message is looked up and marked once.
        var ids = datas.Select(static data => data.collection_id).ToHashSet();
        // Must come before the removal below: afterwards none of these ids would be found, and
        // known pieces would be marked as new too. With 5 and 7 held and 7 and 9 arriving, only 9
        // is marked. Ids without a design row get no mark.
        s_newCollections.Add(ids.Where(static id => FindCollectionItemData(id) == null && CollectionMstTable.FindRow(id) != null));
        // Takes known pieces out so that the merge adds them again at the end instead of changing
        // them in place: 7, 5 with an update of 7 becomes 5, 7.
        mCollectionItemDataList.RemoveAll(collection => ids.Contains(collection.CollectionItemId));
        SetCollectionItemData(datas);
    }

    /// <summary>Shows the marks on the collection, after the player has seen it too.</summary>
    public static void UpdateCollectionItemDataRead()
    {
        // Read once before the loop. Each record is set either way, so a mark that has been taken
        // away also disappears from its record.
        var marked = s_newCollections.ToSet();
        foreach (var collection in mCollectionItemDataList) collection.IsNew = marked.Contains(collection.CollectionItemId);
    }
}
