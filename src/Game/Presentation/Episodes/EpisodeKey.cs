namespace Velda;

/// <summary>What a locked episode costs, and how much of it the player has.</summary>
public readonly record struct EpisodeKey(uint ItemId, uint Needed, uint Owned)
{
    public bool IsHeld => Owned >= Needed;

    public string ItemName => ItemMstTable.FindRow(ItemId)?.ItemName ?? "";

    /// <summary>None for an episode that cannot be bought.</summary>
    public static EpisodeKey? Of(uint episodeId) => UnlockEpisodeMstTable.FindRow(episodeId) is { } row
        ? new(row.OpenItemId, row.NeedAmount, MngInventoryData.FindItemData(row.OpenItemId)?.Amount ?? 0)
        : null;
}
