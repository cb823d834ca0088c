/*
 * Joins the server's record of a collection piece with its design row, so that screens read both
 * from one object; MngInventoryData keeps these and sets their new marks.
 */
namespace Common;

/// <summary>A piece of a character's collection.</summary>
public sealed class CollectionDataWithMst(CollectionData data) : IJoinedRecord<CollectionData>
{
    public CollectionData Data { get; private set; } = data;
    /// <summary>
    /// Looked up once, from the first record's id; Set swaps only Data, so a later record must
    /// carry the same collection_id.
    /// </summary>
    public CollectionMst Mst { get; } = CollectionMstTable.Require(data.collection_id);

    /// <summary>The player hasn't seen it yet.</summary>
    public bool IsNew { get; set; }

    public void Set(CollectionData data) => Data = data;

    public uint CollectionItemId => Data.collection_id;
    public uint CharaId => Data.chara_id;
    public string CollectionName => Mst.CollectionName;
    public string CollectionDetail => Mst.CollectionDetail;
    public string IconAtlasName => Mst.IconAtlasName;
    public string IconSpriteName => Mst.IconSpriteName;
}
