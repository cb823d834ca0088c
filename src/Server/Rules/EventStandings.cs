namespace Velda.Server;

/// <summary>Where a player stands among the residents in a run of an event. Their points follow from the clock.</summary>
sealed class EventStandings(GameTables tables, Player player, uint eventId, uint now)
{
    const int PageLength = 100;

    /// <summary>What the keenest resident can reach in a day, and what the idlest has at the start.</summary>
    const double MostADay = 1500, Least = 40;
    const double Day = 24 * 60 * 60;

    public EventRun Run { get; } = player.EventRuns[eventId];

    /// <summary>0 outside of gift events, and until the player has joined one.</summary>
    public uint Team { get; } = player.EventTeams.GetValueOrDefault(eventId);

    /// <summary>Of rank 0 until the player takes part.</summary>
    public PersonRankingData Own => Array.Find(Ranking, row => row.user_id == Me) ?? new(eventId, Me, 0, 0);

    public GiftTeamRankingData[] TeamRanking =>
    [
        .. Teams.Select(team => (Id: team, Points: PointsOf(team))).OrderByDescending(team => team.Points)
            .Select((team, index) => new GiftTeamRankingData(eventId, team.Id, (uint)index + 1, team.Points)),
    ];

    /// <summary>What the player's team has collected of each gift. Residents owe their points to all gifts alike.</summary>
    public EventGiftTeamData[] TeamGifts
    {
        get
        {
            var gifts = EventRules.GiftsOf(tables, eventId);
            return Array.ConvertAll(gifts, gift => new EventGiftTeamData(eventId, gift.ItemId,
                ResidentsPointsOf(Team) / (uint)gifts.Length / EventRules.WorthOf(gift) + AmountOf(gift.ItemId)));
        }
    }

    public IEnumerable<EventPointRewardMst> Steps => tables.EventSteps.Where(row => row.EventId == eventId);

    ulong Me => player.Profile.user_id;
    uint[] Teams => field ??= [.. tables.EventTeams.Where(row => row.EventId == eventId).Select(static row => row.TeamId)];
    uint[] ResidentsPoints => field ??= DrawResidentsPoints();

    PersonRankingData[] Ranking => field ??=
    [
        .. ResidentsPoints.Select(static (points, number) => (Id: Residents.IdOf(number), Points: points))
            .Concat(Team != 0 || Run.Points > 0 ? [(Id: Me, Run.Points)] : [])
            .OrderByDescending(static row => row.Points)
            .Select((row, index) => new PersonRankingData(eventId, row.Id, (uint)index + 1, row.Points)),
    ];

    public PersonRankingData[] From(uint rank) => [.. Ranking.SkipWhile(row => row.rank < rank).Take(PageLength)];

    /// <summary>Who has no rank yet stands below the last.</summary>
    public PersonRankingData[] Around()
    {
        var place = Own.rank == 0 ? Ranking.Length : (int)Own.rank;
        return From((uint)Math.Clamp(place - PageLength / 2, 1, Ranking.Length - PageLength + 1));
    }

    public PersonRankingData[] Among(HashSet<ulong> ids) => [.. Ranking.Where(row => row.user_id == Me || ids.Contains(row.user_id))];

    /// <summary>The residents are dealt to the teams in turn.</summary>
    public uint TeamOf(ulong userId) => userId == Me || Teams is [] ? Team : Teams[(userId - Residents.IdOf(0)) % (uint)Teams.Length];

    public EVENT_REWARD_RECEIPT_FLAG FlagOf(EventPointRewardMst step)
    {
        if (Run.Received.Contains(EventStep.Of(step))) return EVENT_REWARD_RECEIPT_FLAG.RECEIPT;
        var reached = step.AchieveType == EVENT_REWARD_ACHIEVE_TYPE.TEAM ? PointsOf(Team)
            : step.EventItemId != 0 ? AmountOf(step.EventItemId)
            : Run.Points;
        return reached >= step.SumPoint ? EVENT_REWARD_RECEIPT_FLAG.ACHIEVE : EVENT_REWARD_RECEIPT_FLAG.NONE;
    }

    public EventRewardReceiptData ReceiptOf(EventPointRewardMst step) =>
        new(eventId, (uint)step.AchieveType, step.SumPoint, step.EventItemId, (uint)FlagOf(step));

    uint AmountOf(uint gift) => player.Items[TAB_TYPE.EVENT].Find(item => item.item_id == gift)?.amount ?? 0;

    uint PointsOf(uint team) => ResidentsPointsOf(team) + (team != 0 && team == Team ? Run.Points : 0);

    uint ResidentsPointsOf(uint team) =>
        team == 0 ? 0 : (uint)ResidentsPoints.Where((_, number) => TeamOf(Residents.IdOf(number)) == team).Sum(static sum => sum);

    /// <summary>Few are keen and many idle, and in each run others.</summary>
    uint[] DrawResidentsPoints()
    {
        var random = new Random((int)(Run.Start ^ eventId));
        var days = 1 + (Math.Clamp(now, Run.Start, Run.End) - Run.Start) / Day;
        return [.. Enumerable.Range(0, Residents.Count).Select(_ => (uint)(Least + days * MostADay * Math.Pow(random.NextDouble(), 4)))];
    }
}
