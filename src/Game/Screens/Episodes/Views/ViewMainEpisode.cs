namespace Velda;

/// <summary>The main story, as far as it has been told.</summary>
public class ViewMainEpisode : EpisodeView
{
    [SceneField] MenuTweenManager m_Pane = null!;
    [SceneField] EpisodeList m_List = null!;

    static EpisodeDetailDataWithMst[] Episodes =>
    [
        .. MngEpisodeData.List.Where(static group => group.EpisodeType == EPISODE_TYPE.MAIN)
            .SelectMany(static group => group.DetailData).OrderBy(static episode => episode.SubCategoryId),
    ];

    public override void Init() => Show(m_Pane, ended => m_List.Create(Episodes, Play, ended));
}
