namespace Velda;

/// <summary>The main story, as far as it has been told. Its list is filled once, so that it stays where it was scrolled to.</summary>
public class ViewMainEpisode : EpisodeView
{
    [SceneField] MenuTweenManager m_Pane = null!;
    [SceneField] EpisodeList m_List = null!;

    static EpisodeDetailDataWithMst[] Episodes =>
    [
        .. MngEpisodeData.List.Where(static group => group.EpisodeType == EPISODE_TYPE.MAIN)
            .SelectMany(static group => group.DetailData).OrderBy(static episode => episode.SubCategoryId),
    ];

    public override void Init() => Show(m_Pane, ended =>
    {
        if (m_List.HasEpisodes) ended();
        else m_List.Create(Episodes, Play, ended);
    });
}
