namespace Velda.Race;

/// <summary>An item that the player holds in a race.</summary>
/// <param name="uniqueId">Of the stack in the bag; 0 for what was picked up on the way.</param>
public sealed class HaveItemData(ulong uniqueId, uint itemId, int num, ITEM_TYPE type)
{
    public ITEM_TYPE Type => type;
    public uint ItemId => itemId;
    public ulong UniqueId => uniqueId;
    public int Num { get; set; } = num;
}

/// <summary>The items that the player holds in one race.</summary>
public sealed class UseItemSystem
{
    readonly OrderedDictionary<uint, HaveItemData> mDataList = [];

    public void AddUseItem(HaveItemData? data)
    {
        if (data is { Num: > 0 }) mDataList[data.ItemId] = data;
    }

    public HaveItemData? GetHaveRaceItem() => mDataList.Values.FirstOrDefault(static data => data.Type == ITEM_TYPE.RACE);

    public HaveItemData[] GetHaveSupportItems() => [.. mDataList.Values.Where(static data => data.Type == ITEM_TYPE.SUPPORT)];

    public bool CheckUseItem(uint itemId) => mDataList.ContainsKey(itemId);

    public bool OnUseItem(uint itemId)
    {
        if (!mDataList.TryGetValue(itemId, out var data)) return false;
        if (--data.Num <= 0) mDataList.Remove(itemId);
        return true;
    }
}
