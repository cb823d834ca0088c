namespace Common;

/// <summary>What all kinds of items have in common.</summary>
public interface IItemData
{
    ulong ItemUniqueId { get; }
    void Set(ItemData data);
    uint Amount { get; }
    string Name { get; }
    string Detail { get; }

    /// <summary>0 for what nobody buys.</summary>
    uint SellPrice { get; }
    RARITY Rarity { get; }
    int SortId { get; }
    string AtlasName { get; }
    string SpriteName { get; }
}
