namespace Common;

/// <summary>What all kinds of items have in common.</summary>
public interface IItemData
{
    ulong ItemUniqueId { get; }
    void Set(ItemData data);
    uint Amount { get; }
    RARITY Rarity { get; }
    int SortId { get; }
    string AtlasName { get; }
    string SpriteName { get; }
}
