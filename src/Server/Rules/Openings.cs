namespace Velda.Server;

/// <summary>
/// Finds what a request has opened, whichever request it was, and tells the client once. The rules of each subject only say what is
/// open now: a new subject is a line in <see cref="s_subjects"/> and a method that tells its <see cref="News"/>.
/// </summary>
sealed class Openings
{
    sealed record Subject(string Name, Func<GameTables, Player, IEnumerable<uint>> Open);

    static readonly Subject s_episodes = new("Episodes", static (tables, player) =>
        tables.Episodes.Where(row => EpisodeRules.IsOpen(player, row)).Select(static row => row.EpisodeId));

    static readonly Subject s_offers = new("OfferedEpisodes", static (tables, player) =>
        tables.Episodes.Where(row => EpisodeRules.IsOffered(tables, player, row)).Select(static row => row.EpisodeId));

    static readonly Subject[] s_subjects = [s_episodes, s_offers];

    readonly GameTables m_tables;
    readonly Player m_player;
    readonly string m_lessonsBefore;

    /// <summary>Made before the request changes anything: what is open when a subject is first seen is no news.</summary>
    public Openings(GameTables tables, Player player)
    {
        (m_tables, m_player, m_lessonsBefore) = (tables, player, player.Profile.sub_tutorial_id);
        foreach (var subject in s_subjects)
            if (!player.Opened.ContainsKey(subject.Name)) player.Opened[subject.Name] = [.. subject.Open(tables, player)];
        // A story that has opened stays open, also when the event's next run takes away the team or the courses that opened it.
        foreach (var episode in player.Opened[s_episodes.Name]) player.Episodes.TryAdd(episode, false);
    }

    /// <summary>
    /// Episodes that were open before and have changed. The client keeps only the last list of an answer: there is one for all.
    /// </summary>
    public List<uint> ChangedEpisodes { get; } = [];

    /// <summary>The stage whose fame has grown. It is told in that list too, also when it has opened nothing.</summary>
    public uint? ChangedFame { get; set; }

    public void Tell(FUNCTIONS request, AnswerWriter answer)
    {
        TellLessons(answer);
        TellChallenges(answer);
        TellEpisodes(request, answer);
    }

    void TellLessons(AnswerWriter answer)
    {
        Lessons.Advance(m_player);
        if (m_player.Profile.sub_tutorial_id != m_lessonsBefore) answer.PlayerInfoNotify(m_player.Profile);
    }

    /// <summary>Nothing at the log-in, when the client has no tables yet: whoever enters is up to date.</summary>
    void TellChallenges(AnswerWriter answer)
    {
        foreach (var group in ChallengeRules.CountRanks(m_tables, m_player)) answer.CharaChallengeGroupInfoNotify(group);
    }

    /// <summary>Around a race the client plays the episodes that it heard of last: an empty list keeps it from playing old ones.</summary>
    void TellEpisodes(FUNCTIONS request, AnswerWriter answer)
    {
        uint[] changed = [.. ChangedEpisodes, .. News(s_episodes), .. News(s_offers)];
        // At the log-in the client has no tables yet; it hears of every episode when it loads.
        if (request == FUNCTIONS.LOGIN) return;

        var groups = EpisodeRules.Groups(m_tables, m_player, changed);
        if (ChangedFame is { } stage
            && !Array.Exists(groups, group => group.getEpisodeType() == EPISODE_TYPE.KINGDOM && group.category_id == stage))
            groups = [.. groups, EpisodeRules.Group(m_player, EPISODE_TYPE.KINGDOM, stage, [])];
        if (groups.Length > 0 || request is FUNCTIONS.GET_START_RACE or FUNCTIONS.SET_RACE_RESULT) answer.EpisodeDataUpdateNotify(groups);
    }

    uint[] News(Subject subject) => [.. subject.Open(m_tables, m_player).Where(m_player.Opened[subject.Name].Add)];
}
