namespace Common;

/// <summary>How much of one kind the player can hold.</summary>
public sealed class InventoryDataWithMst(InventoryData data)
{
    public INVENTORY_TYPE InventoryType => data.getInventoryType();
    public uint MaxCount => data.max_num;
}
