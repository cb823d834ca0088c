namespace Common;

/// <summary>Gifts of one kind that the player has for the characters.</summary>
public sealed class GiftDataWithMst(ItemData data) : ItemRecord(data), IItemData
{
    public GiftMst Mst { get; } = GiftMstTable.Require(data.item_id);

    /// <summary>The gift screen counts down by itself while the player gives.</summary>
    public new uint Amount
    {
        get => Data.amount;
        set => Data.amount = value;
    }

    public uint ItemId => Mst.ItemId;
    public string ItemName => Mst.ItemName;
    public string ItemDetail => Mst.ItemDetail;
    public GIFT_TYPE GiftType => Mst.GiftType;
    public MIND_SCALE_TYPE MindScaleType => Mst.MindScaleType;
    public int ItemEffectNum => Mst.ItemEffectNum;
    public uint[] CharaId => Mst.CharaId;
    public int ItemPrice => Mst.SellPrice;
    public RARITY Rarity => Mst.Rarity;
    public int SortId => Mst.SortId;
    public string AtlasName => Mst.IconAtlasName;
    public string SpriteName => Mst.IconSpriteName;

    string IItemData.Name => ItemName;
    string IItemData.Detail => ItemDetail;
    uint IItemData.SellPrice => (uint)Math.Max(ItemPrice, 0);
}
