namespace Common;

/// <summary>
/// The episodes of one kind about one thing: a character, an event or a stage. Those of a stage also tell the fame won there.
/// </summary>
public sealed class EpisodeDataWithMst(EpisodeData data)
{
    const uint FirstLevel = 1;
    const uint UsualMaxLevel = 5;

    EpisodeMst[]? m_levels;

    public EPISODE_TYPE EpisodeType => data.getEpisodeType();
    public uint CategoryId => data.category_id;
    public uint EpisodeExp { get; private set; } = data.episode_exp;
    public EpisodeDetailDataWithMst[] DetailData { get; private set; } =
        [.. data.episode_detail_data.JoinAll(static data => new EpisodeDetailDataWithMst(data))];

    public bool IsNew => Array.Exists(DetailData, static episode => !episode.IsReaded);

    public EpisodeDetailDataWithMst? FindDetail(uint episodeId) => Array.Find(DetailData, episode => episode.EpisodeId == episodeId);

    /// <summary>Takes what a later message tells of this group.</summary>
    public void UpdateData(EpisodeData recvData)
    {
        UpdateDetailDatas(recvData.episode_detail_data);
        if (IsKingdom && recvData.episode_exp != 0) EpisodeExp = recvData.episode_exp;
    }

    public void UpdateDetailDatas(EpisodeDetailData[] datas)
    {
        var episodes = new JoinedList<uint, EpisodeDetailData, EpisodeDetailDataWithMst>(
            static data => data.episode_id, static data => new(data));
        foreach (var episode in DetailData) episodes.Add(episode);
        episodes.Merge(datas);
        DetailData = [.. episodes.OrderBy(static episode => episode.EpisodeId)];
    }

    // Each level of a kingdom's fame is an episode's row, which names the total experience that completes the level.

    bool IsKingdom => EpisodeType == EPISODE_TYPE.KINGDOM;

    EpisodeMst[] Levels => m_levels ??= !IsKingdom ? [] :
        [.. EpisodeMstTable.Instance.Where(row => row.EpisodeType == EPISODE_TYPE.KINGDOM && row.CategoryId == CategoryId)];

    EpisodeMst? CurrentLevel => Array.Find(Levels, row => Threshold(row) > EpisodeExp) ?? Levels.LastOrDefault();

    public uint EpisodeLv => IsKingdom ? CurrentLevel?.SubCategoryId ?? EpisodeMaxLv : FirstLevel;
    public uint EpisodeMaxLv => Levels.LastOrDefault()?.SubCategoryId ?? UsualMaxLevel;
    public uint EpisodeBaseExp => GetTargetLvBaseExp(EpisodeLv);
    public uint EpisodeNeedExp => Threshold(CurrentLevel);

    public uint GetTargetLvNeedExp(uint targetLv) => Threshold(Array.Find(Levels, row => row.SubCategoryId == targetLv));

    public uint GetTargetLvBaseExp(uint targetLv) => Threshold(Array.Find(Levels, row => row.SubCategoryId + 1 == targetLv));

    static uint Threshold(EpisodeMst? level) => level?.OpenCondition.FirstOrDefault() ?? 0;
}
