/*
 * Joins what the server tells of one episode, whether it is open and read, with the episode's row
 * in the design table. The row is looked up once, at construction, while Set swaps only the
 * server's part.
 */
namespace Common;

/// <summary>An episode of the story.</summary>
public sealed class EpisodeDetailDataWithMst(EpisodeDetailData data) : IJoinedRecord<EpisodeDetailData>
{
    public EpisodeDetailData Data { get; private set; } = data;
    public EpisodeMst Mst { get; } = EpisodeMstTable.Require(data.episode_id);

    /// <summary>
    /// The new record must have the same episode_id, since Mst stays as it was and would otherwise
    /// describe another episode.
    /// </summary>
    public void Set(EpisodeDetailData data) => Data = data;

    public uint EpisodeId => Data.episode_id;
    public uint OpenState => Data.open_flag;
    public uint ReadState => Data.read_flag;
    public bool IsReaded => ReadState != 0;
    /// <summary>
    /// Any state other than OPEN counts as locked.
    /// </summary>
    public bool IsOpen => OpenState == (uint)IS_OPEN_FLAG.OPEN;
    public bool IsLock => !IsOpen;
    /// <summary>
    /// Stricter than IsNew of the group, which also counts unread episodes that are still locked.
    /// </summary>
    public bool IsNew => IsOpen && !IsReaded;

    public string EpisodeName => Mst.EpisodeName;
    public string EpisodeDetail => Mst.EpisodeDetail;
    public EPISODE_TYPE EpisodeType => Mst.EpisodeType;
    public EPISODE_SUB_TYPE EpisodeSubType => Mst.EpisodeSubType;
    public uint CategoryId => Mst.CategoryId;
    public uint SubCategoryId => Mst.SubCategoryId;
    public uint SubTypeId => Mst.SubTypeId;
    public string ScriptName => Mst.ScriptName;
    public string BgAtlasName => Mst.BgAtlasName;
    public string BgSpriteName => Mst.BgSpriteName;
    public string CharaAtlasName => Mst.CharaAtlasName;
    public string CharaSpriteName => Mst.CharaSpriteName;
    public bool IsExistOpenCondition => Array.Exists(Mst.OpenCondition, static condition => condition != 0);

    /// <summary>0 when the episode isn't about one character.</summary>
    public uint GetCharaId() =>
        EpisodeType is EPISODE_TYPE.PRIVATE or EPISODE_TYPE.PROFILE or EPISODE_TYPE.SPECIAL or EPISODE_TYPE.SUB ? CategoryId : 0;

    /// <summary>
    /// An episode that isn't about one character looks up id 0; without a row the name is empty,
    /// never null.
    /// </summary>
    public string GetCharaImageName() => CharaImageMstTable.FindRow(GetCharaId())?.RaceMainSpriteName ?? "";
}
