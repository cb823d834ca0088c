namespace Velda;

/// <summary>The order of the item lists: by rarity, and within a rarity always the same.</summary>
public static class ItemSortUtil
{
    /// <summary>A sorted copy. The other direction turns every key around.</summary>
    public static IItemData[] CreateSortedItemList(IEnumerable<IItemData> items, bool isAscendingOrder) =>
        isAscendingOrder ? [.. items.OrderBy(KeyOf)] : [.. items.OrderByDescending(KeyOf)];

    /// <summary>Voice quartz, the only material that lies among items, comes after those of its rarity.</summary>
    static (RARITY Rarity, int SortId, uint Id) KeyOf(IItemData item) => item switch
    {
        ItemDataWithMst held => (held.Rarity, held.SortId, held.ItemId),
        MaterialDataWithMst material => (material.Rarity, int.MaxValue, material.MaterialId),
        GiftDataWithMst gift => (gift.Rarity, 0, gift.ItemId),
        _ => default,
    };
}
