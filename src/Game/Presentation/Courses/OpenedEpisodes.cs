namespace Velda;

/// <summary>The stories that play by themselves when the start or the end of a race has opened them.</summary>
public static class OpenedEpisodes
{
    /// <summary>In the order in which they play. The store forgets them: each is told once.</summary>
    public static List<string> TakeScriptNames(CourseDataWithMst? course)
    {
        List<string> names = [.. MngEpisodeData.UpdateDataList.SelectMany(static group => group.DetailData)
            .Where(episode => PlaysAround(course, episode))
            .OrderByDescending(static episode => episode.Mst.PlayOrder)
            .Select(static episode => episode.ScriptName)];
        MngEpisodeData.ClearUpdateData();
        return names;
    }

    /// <summary>The map tells its own stories, and the step before a grand boss that of the course.</summary>
    static bool PlaysAround(CourseDataWithMst? course, EpisodeDetailDataWithMst episode) =>
        episode.EpisodeSubType != EPISODE_SUB_TYPE.WORLD_MAP && episode.EpisodeId != course?.SpecialEpisodeId && episode.EpisodeType switch
        {
            EPISODE_TYPE.MAIN or EPISODE_TYPE.SUB => true,
            EPISODE_TYPE.EVENT => episode.IsOpen,
            EPISODE_TYPE.PRIVATE => course is { GrandBoss: true },
            _ => false,
        };
}
