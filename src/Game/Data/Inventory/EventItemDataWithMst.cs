namespace Common;

/// <summary>Items of an event, which no design table describes.</summary>
public sealed class EventItemDataWithMst(ItemData data) : ItemRecord(data), IItemData
{
    public uint ItemId => Data.item_id;
    public string Name => "";
    public string Detail => "";
    public uint SellPrice => 0;
    public RARITY Rarity => RARITY.NONE;
    public int SortId => 0;
    public string AtlasName => "";
    public string SpriteName => "";
}
