/*
 * Tells which events are held and how the player stands in them, and gives out the rewards for
 * points. The handlers for points and ranks build an EventStandings with StandingsIn and read
 * teams, rankings, steps and receipts off it. StandingsIn asks only that the event exists, while
 * RequireRunning, used for the tower screen and for joining a team, wants it to be going on. Both
 * requests that claim rewards end in GiveSteps, which marks the steps as received so that they are
 * given once.
 */
namespace Velda.Server;

// Which events are held, how a player stands in those that have a screen of their own, and their rewards.
partial class GameRequests
{
    protected override void EventLoad(RecvEventLoad request, AnswerWriter answer)
    {
        TellEvents(answer);
        // The list marks the events whose rewards wait.
        answer.EventRewardReceiptNotify([.. Tables.Events.SelectMany(row => ReceiptsOf(StandingsIn(row.EventId)))]);
        answer.EventLoadR();
    }

    /// <summary>A new month may have begun since the game was started: its events begin anew, without last month's gifts.</summary>
    void TellEvents(AnswerWriter answer)
    {
        // Comes before the items are read, so that whatever ScheduleFor changes on the player is
        // already in the list that follows.
        answer.EventInfoNotify(EventRules.ScheduleFor(Tables, Player, ServerTime));
        answer.ItemUpdateNotify([new((uint)TAB_TYPE.EVENT, [.. Player.Items[TAB_TYPE.EVENT]])]);
    }

    void RequireRunning(uint eventId) => Require(EventRules.IsRunning(Tables, eventId, ServerTime), RESULT_CODE.ERROR_OUT_OF_PERIOD_EVENT);

    /// <summary>Also after the end: an event is on show until its next run begins.</summary>
    EventStandings StandingsIn(uint eventId) =>
        Tables.Events.ContainsKey(eventId) ? new(Tables, Player, eventId, Now) : throw Refuse(RESULT_CODE.ERROR_OUT_OF_PERIOD_EVENT);

    protected override void GetTowerEventTopData(RecvGetTowerEventTopData request, AnswerWriter answer)
    {
        RequireRunning(request.event_id);
        answer.EventTowerDataNotify(new(request.event_id, EventRules.ClearedFloor(Tables, Player, request.event_id)));
        answer.PlayerInfoNotify(Player.Profile);
        answer.GetTowerEventTopDataR();
    }

    /// <summary>The client tells the rankings apart by their order alone.</summary>
    protected override void GetGiftEventTopData(RecvGetGiftEventTopData request, AnswerWriter answer)
    {
        var standings = StandingsIn(request.event_id);
        var (around, top) = (standings.Around(), standings.From(1));
        TellGifts(request.event_id, standings, answer);
        answer.TeamRankingNotify(standings.TeamRanking);
        // The own row, the rows around it, then the top; the two lists of profiles below keep this
        // order, with none for the own row.
        answer.PersonRankingNotify([standings.Own]);
        answer.PersonRankingNotify(around);
        answer.PersonRankingNotify(top);
        answer.FriendDataListNotify(ProfilesOf(around));
        answer.FriendDataListNotify(ProfilesOf(top));
        answer.ItemUpdateNotify([new((uint)TAB_TYPE.EVENT, [.. Player.Items[TAB_TYPE.EVENT]])]);
        answer.GetGiftEventTopDataR();
    }

    protected override void StartJoinGiftEvent(RecvStartJoinGiftEvent request, AnswerWriter answer)
    {
        RequireRunning(request.event_id);
        // Event and team have to match as a pair: a team that takes part only in another event is
        // refused.
        Require(Tables.EventTeams.Any(row => row.EventId == request.event_id && row.TeamId == request.team_id),
            RESULT_CODE.ERROR_DATA_MISMATCH);
        // TryAdd fails when a team was chosen before, so a player can't change sides while that
        // entry lasts.
        Require(Player.EventTeams.TryAdd(request.event_id, request.team_id), RESULT_CODE.ERROR_DATA_MISMATCH);
        answer.EventGiftDataNotify(new(request.event_id, request.team_id, 0));
        // The standings are made only after the team is entered, as they are built from Player.
        TellSteps(StandingsIn(request.event_id), answer);
        answer.StartJoinGiftEventR();
    }

    protected override void GetRankingEventTopData(RecvGetRankingEventTopData request, AnswerWriter answer)
    {
        var standings = StandingsIn(request.event_id);
        answer.EventRankingDataNotify(new(request.event_id, standings.Run.Points));
        answer.PersonRankingNotify([standings.Own]);
        answer.GetRankingEventTopDataR();
    }

    protected override void GetEventGiftData(RecvGetEventGiftData request, AnswerWriter answer)
    {
        TellGifts(request.event_id, StandingsIn(request.event_id), answer);
        answer.GetEventGiftDataR();
    }

    static void TellGifts(uint eventId, EventStandings standings, AnswerWriter answer)
    {
        answer.EventGiftDataNotify(new(eventId, standings.Team, standings.Run.Points));
        answer.EventGiftTeamDataNotify(standings.TeamGifts);
    }

    protected override void GetEventItemList(RecvGetEventItemList request, AnswerWriter answer)
    {
        // The tab may hold gifts of several events, so they are sifted by event. Each item in it
        // must have a row in Tables.Gifts, since the lookup has no fallback.
        var held = Player.Items[TAB_TYPE.EVENT].Where(item => Tables.Gifts[item.item_id].EventId == request.event_id);
        answer.EventItemListNotify(request.event_id, [new((uint)TAB_TYPE.EVENT, [.. held])]);
        answer.GetEventItemListR();
    }

    /// <summary>Gifts count as soon as a race has brought them: there is never one left to hand in.</summary>
    protected override void UpdateEventGiftData(RecvUpdateEventGiftData request, AnswerWriter answer) =>
        throw Refuse(RESULT_CODE.ERROR_DATA_MISMATCH);

    protected override void GetGiftEventTeamRanking(RecvGetGiftEventTeamRanking request, AnswerWriter answer)
    {
        answer.TeamRankingNotify(StandingsIn(request.event_id).TeamRanking);
        answer.GetGiftEventTeamRankingR();
    }

    protected override void GetGiftEventPersonRanking(RecvGetGiftEventPersonRanking request, AnswerWriter answer)
    {
        var standings = StandingsIn(request.event_id);
        // Rows are picked first and sifted by team after, so fewer may be left than were picked,
        // and the ranks remain those among all teams; team_id 0 keeps every row.
        var rows = RanksOf(standings, (EVENT_PERSON_RANK_GET_TYPE)request.event_person_rank_get_type, request.start_rank);
        TellRanks(Array.FindAll(rows, row => request.team_id == 0 || standings.TeamOf(row.user_id) == request.team_id), answer);
        answer.GetGiftEventPersonRankingR();
    }

    protected override void GetPersonRanking(RecvGetPersonRanking request, AnswerWriter answer)
    {
        var type = (EVENT_PERSON_RANK_GET_TYPE)request.event_person_rank_get_type;
        TellRanks(RanksOf(StandingsIn(request.event_id), type, request.start_rank), answer);
        answer.GetPersonRankingR();
    }

    /// <summary>
    /// Only UPPER_RANK uses startRank; a value outside these three kinds is refused.
    /// </summary>
    PersonRankingData[] RanksOf(EventStandings standings, EVENT_PERSON_RANK_GET_TYPE type, uint startRank) => type switch
    {
        EVENT_PERSON_RANK_GET_TYPE.MY_RANK => standings.Around(),
        EVENT_PERSON_RANK_GET_TYPE.UPPER_RANK => standings.From(startRank),
        EVENT_PERSON_RANK_GET_TYPE.FRIEND_RANK => standings.Among([.. Friends.Ids]),
        _ => throw Refuse(RESULT_CODE.ERROR_DATA_MISMATCH),
    };

    void TellRanks(PersonRankingData[] rows, AnswerWriter answer)
    {
        answer.PersonRankingNotify(rows);
        answer.FriendDataListNotify(ProfilesOf(rows));
    }

    /// <summary>
    /// A row whose user Residents doesn't know is taken for the player's own and marked MYSELF. The
    /// ! relies on OtherPlayer.Of finding something for the account that is entered.
    /// </summary>
    FriendData[] ProfilesOf(PersonRankingData[] rows) => Array.ConvertAll(rows, row =>
        Residents.Find(row.user_id)?.ToFriend(FRIEND_STATUS.NONE) ?? OtherPlayer.Of(Tables, Account)!.ToFriend(FRIEND_STATUS.MYSELF));

    protected override void GetEventRewardReceipt(RecvGetEventRewardReceipt request, AnswerWriter answer)
    {
        TellSteps(StandingsIn(request.event_id), answer);
        answer.GetEventRewardReceiptR();
    }

    static void TellSteps(EventStandings standings, AnswerWriter answer) =>
        answer.EventRewardReceiptNotify([.. ReceiptsOf(standings)]);

    /// <summary>
    /// Evaluated only as it is gone through; both callers spread it into an array at once, so the
    /// receipts show the state at that moment.
    /// </summary>
    static IEnumerable<EventRewardReceiptData> ReceiptsOf(EventStandings standings) => standings.Steps.Select(standings.ReceiptOf);

    protected override void UpdateEventRewardReceipt(RecvUpdateEventRewardReceipt request, AnswerWriter answer)
    {
        // One step is named by three values that must all agree with a row; if none fits,
        // GiveSteps is left with nothing and refuses.
        var step = new EventStep((EVENT_REWARD_ACHIEVE_TYPE)request.achieve_type, request.achieve_point, request.item_id);
        GiveSteps(request.event_id, row => EventStep.Of(row) == step, answer);
        answer.UpdateEventRewardReceiptR(Holdings.ToPresentBox);
    }

    protected override void UpdateEventRewardReceiptBulk(RecvUpdateEventRewardReceiptBulk request, AnswerWriter answer)
    {
        // Asks for each step of the type, whatever its points or item; GiveSteps then passes over
        // those that aren't in the state ACHIEVE.
        GiveSteps(request.event_id, row => (uint)row.AchieveType == request.achieve_type, answer);
        answer.UpdateEventRewardReceiptBulkR(Holdings.ToPresentBox);
    }

    void GiveSteps(uint eventId, Func<EventPointRewardMst, bool> isAskedFor, AnswerWriter answer)
    {
        var standings = StandingsIn(eventId);
        // ToArray fixes the choice before the steps are marked as received. A lazy query would ask
        // FlagOf again afterwards, could find them no longer in the state ACHIEVE, and would then
        // give nothing.
        var steps = standings.Steps.Where(row => isAskedFor(row) && standings.FlagOf(row) == EVENT_REWARD_RECEIPT_FLAG.ACHIEVE).ToArray();
        // What the client's list still offers was reached in the last run.
        Require(steps.Length > 0, RESULT_CODE.ERROR_OUT_OF_PERIOD_EVENT);
        standings.Run.Received.UnionWith(steps.Select(EventStep.Of));
        // A step can carry several reward ids, and each is given on its own.
        foreach (var reward in steps.SelectMany(static step => step.PointRewardIdList).Select(id => Tables.EventRewards[id]))
            Holdings.Give(reward.EventRewardType, reward.EventRewardDetailId, reward.EventRewardAmount);
        Holdings.Tell(answer);
        // Built only now, after the marking, so the client learns the new state of each step.
        answer.EventRewardReceiptUpdateNotify([.. steps.Select(standings.ReceiptOf)]);
    }
}
