namespace Common;

/// <summary>The part of an item that the server tells.</summary>
public abstract class ItemRecord(ItemData data) : IJoinedRecord<ItemData>
{
    public ItemData Data { get; private set; } = data;

    /// <summary>Another name of <see cref="Data"/>.</summary>
    public ItemData ItemData => Data;

    public ulong ItemUniqueId => Data.item_uniqid;
    public uint Amount => Data.amount;

    public void Set(ItemData data) => Data = data;
}
