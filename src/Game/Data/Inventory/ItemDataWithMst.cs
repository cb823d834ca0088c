/*
 * Puts the server's record of an item next to its design row: amount and unique id come from
 * ItemRecord, names, types and price from Mst.
 */
namespace Common;

/// <summary>Items of one kind that the player has to use.</summary>
public sealed class ItemDataWithMst(ItemData data) : ItemRecord(data), IItemData
{
    public ItemMst Mst { get; } = ItemMstTable.Require(data.item_id);

    public uint ItemId => Data.item_id;
    public string ItemName => Mst.ItemName;
    public string ItemDescription => Mst.ItemDetail;
    public ITEM_TYPE ItemType => Mst.ItemType;
    public EFFECT_TYPE ItemEffectType => Mst.EffectType;
    public RACE_BUFF_ITEM_TYPE RaceBuffItemType => Mst.RaceBuffItemType;
    public int ItemPrice => Mst.SellPrice;
    public RARITY Rarity => Mst.Rarity;
    public RARITY ItemRarity => Rarity;
    public int SortId => Mst.SortId;
    public int ItemSortId => SortId;
    public string AtlasName => Mst.IconAtlasName;
    public string SpriteName => Mst.IconSpriteName;

    string IItemData.Name => ItemName;
    string IItemData.Detail => ItemDescription;
    /// <summary>
    /// The design price is signed; without the floor at 0, a price of -1 would turn into 4294967295
    /// in the cast.
    /// </summary>
    uint IItemData.SellPrice => (uint)Math.Max(ItemPrice, 0);
}
