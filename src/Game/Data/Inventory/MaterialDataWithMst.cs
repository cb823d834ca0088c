/*
 * Joins the server's record of a material with its design row; MngInventoryData uses it in two
 * separate lists, one for equipment and one for awakening.
 */
namespace Common;

/// <summary>Materials of one kind, for equipment or for the awakening of cards.</summary>
public sealed class MaterialDataWithMst(ItemData data) : ItemRecord(data), IItemData
{
    public MaterialMst Mst { get; } = MaterialMstTable.Require(data.item_id);

    public uint MaterialId => Mst.MaterialId;
    public string MaterialName => Mst.MaterialName;
    public string MaterialDetail => Mst.MaterialDetail;
    public MATERIAL_TYPE MaterialType => Mst.MaterialType;
    public uint SellPrice => Mst.SellPrice;
    public RARITY Rarity => Mst.Rarity;
    /// <summary>
    /// Materials take no sort order from their row, so sorting by SortId alone leaves them equal.
    /// </summary>
    public int SortId => 0;
    public string AtlasName => Mst.IconAtlasName;
    public string SpriteName => Mst.IconSpriteName;

    string IItemData.Name => MaterialName;
    string IItemData.Detail => MaterialDetail;
}
