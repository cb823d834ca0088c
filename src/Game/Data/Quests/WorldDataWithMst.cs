/*
 * Joins a world's server record with its design row; Set swaps only the record, the row found at
 * construction stays.
 */
namespace Common;

/// <summary>A world of the world map.</summary>
public sealed class WorldDataWithMst(WorldData data) : IJoinedRecord<WorldData>
{
    readonly WorldMst mMst = WorldMstTable.Require(data.world_id);

    public WorldData Data { get; private set; } = data;

    public void Set(WorldData data) => Data = data;

    public uint WorldId => mMst.WorldId;
    public string WorldName => mMst.WorldName;
    public bool IsEvent => Data.event_flag != 0;
}
