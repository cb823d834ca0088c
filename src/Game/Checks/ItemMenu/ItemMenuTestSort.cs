namespace Velda.Brindle.ItemMenuTest;

/// <summary>What items can be sorted by.</summary>
public enum ItemParamType { UNIQUE_ID, ITEM_ID, ITEM_NAME, ITEM_TYPE, ITEM_AMOUNT, ITEM_DESCRIPTION, ITEM_SORT_ID, ITEM_RARITY }

/// <summary>Sorts items by one of their values, and like ones by their place in the tables.</summary>
public static class ItemMenuTestSort
{
    public static void Sort<T>(List<T> items, ItemParamType paramType, bool sortOrder) where T : IItemData =>
        items.Sort(item => GetItemParam(item, paramType), static item => item.SortId, sortOrder);

    /// <summary>0 for a value that is no key.</summary>
    public static ulong GetItemParam(IItemData item, ItemParamType type) => type switch
    {
        ItemParamType.ITEM_RARITY => (ulong)item.Rarity,
        ItemParamType.ITEM_SORT_ID => unchecked((ulong)item.SortId),
        ItemParamType.UNIQUE_ID => item.ItemUniqueId,
        _ => 0,
    };
}

/// <summary>Sorts lists in place, by keys.</summary>
public static class ItemMenuTestListExtensions
{
    public static void Sort<T, TKey>(this List<T> list, Func<T, TKey> key, bool isAscending)
    {
        var direction = isAscending ? 1 : -1;
        list.Sort((a, b) => direction * Comparer<TKey>.Default.Compare(key(a), key(b)));
    }

    public static void Sort<T, TFirst, TSecond>(this List<T> list, Func<T, TFirst> first, Func<T, TSecond> second, bool isAscending) =>
        list.Sort(item => (first(item), second(item)), isAscending);
}
