/*
 * Joins the server's record of a quartz with its design row, which stands in the table of
 * materials.
 */
namespace Common;

/// <summary>Quartz of one kind, which opens characters' voices.</summary>
public sealed class VoiceQuartzDataWithMst(VoiceQuartzData data) : IJoinedRecord<VoiceQuartzData>
{
    /// <summary>
    /// Found once by the first record's material_id; Set doesn't look it up again, so the id must
    /// stay the same.
    /// </summary>
    readonly MaterialMst mMst = MaterialMstTable.Require(data.material_id);

    public VoiceQuartzData Data { get; private set; } = data;

    public void Set(VoiceQuartzData data) => Data = data;

    public uint VoiceQuartzId => Data.material_id;
    public uint Amount => Data.amount;
    public string Name => mMst.MaterialName;
    public string AtlasName => mMst.IconAtlasName;
    public string SpriteName => mMst.IconSpriteName;
}
