namespace Velda.Server;

/// <summary>When the events of the tables take place, and what becomes of a player's part in them.</summary>
static class EventRules
{
    public const uint TowerRunsADay = 3;

    /// <summary>The days at the end of a month on which an event with rewards only shows how it has ended.</summary>
    const int DaysOfResults = 2;

    /// <summary>The ranking event that is over after a month's first days.</summary>
    public const uint Sprint = 10000001;
    const int DaysOfSprint = 3;

    const int DaysOfATurn = 3, InvitationsADay = 3;

    /// <summary>Every event is on show for a calendar month, and comes again in the next.</summary>
    public static EventData[] Schedule(GameTables tables, DateTimeOffset now)
    {
        var start = new DateTimeOffset(now.Year, now.Month, 1, 0, 0, 0, now.Offset);
        var (first, next) = ((uint)start.ToUnixTimeSeconds(), start.AddMonths(1));
        return [.. tables.Events.Select(row => new EventData(row.EventId, first, first, Before(EndOf(row)), Before(next)))];

        DateTimeOffset EndOf(EventMst row) => row.EventId == Sprint ? start.AddDays(DaysOfSprint)
            : row.EventType is EVENT_TYPE.GIFT_EVENT or EVENT_TYPE.RANKING_EVENT ? next.AddDays(-DaysOfResults)
            : next;

        static uint Before(DateTimeOffset time) => (uint)time.ToUnixTimeSeconds() - 1;
    }

    /// <summary>
    /// The schedule as it is told to a player. Home has five places for banners: those that lead elsewhere than to an event take turns, and
    /// leave every third day to the events. Who can't take part in events yet sees them each day, but none to a workshop that is closed.
    /// </summary>
    public static EventData[] ScheduleFor(GameTables tables, Player player, DateTimeOffset now)
    {
        var schedule = Schedule(tables, now);
        var yesterday = (uint)new DateTimeOffset(now.Date, now.Offset).ToUnixTimeSeconds() - 1;
        var invitations = tables.Events.Where(static row => row.TransitionType != TRANSITION_TYPE.EVENT)
            .OrderBy(static row => row.BannerDispRank).ToList();
        var invited = Lessons.IsOver(player, SUB_TUTORIAL_ID.EVENT)
            ? invitations.Skip(now.Day % DaysOfATurn * InvitationsADay).Take(InvitationsADay)
            : invitations;
        foreach (var row in invitations.Except(invited.Where(IsOpen)))
            Array.Find(schedule, data => data.event_id == row.EventId)!.disp_end_time = yesterday;
        return schedule;

        bool IsOpen(EventMst row) => row.TransitionType != TRANSITION_TYPE.WORK_SHOP || Lessons.IsOver(player, SUB_TUTORIAL_ID.WORK_SHOP);
    }

    /// <summary>Pays the ranks of the runs that have ended, and begins those that are new to the player.</summary>
    public static void CatchUp(GameTables tables, Player player, DateTimeOffset now)
    {
        var seconds = (uint)now.ToUnixTimeSeconds();
        player.Items.TryAdd(TAB_TYPE.EVENT, []);
        foreach (var held in Schedule(tables, now))
        {
            if (player.EventRuns.TryGetValue(held.event_id, out var run))
            {
                if (seconds >= run.End && !run.IsSettled) PayRank(tables, player, held.event_id, seconds);
                if (run.Start >= held.start_time) continue;
                Forget(tables, player, held.event_id);
            }
            player.EventRuns[held.event_id] = new() { Start = held.start_time, End = held.end_time };
        }
    }

    static void PayRank(GameTables tables, Player player, uint eventId, uint now)
    {
        var standings = new EventStandings(tables, player, eventId, now);
        standings.Run.IsSettled = true;
        var rank = standings.Own.rank;
        var band = tables.EventBands.Find(row => row.EventId == eventId && row.RankingMin <= rank && rank <= row.RankingMax);
        foreach (var reward in band?.RankingRewardIdList.Select(id => tables.EventRewards[id]) ?? [])
            new Holdings(player, tables, now).AddPresent(reward.EventRewardType, reward.EventRewardDetailId, reward.EventRewardAmount,
                $"「{tables.Events[eventId].EventName}」{rank}位の報酬です。");
    }

    /// <summary>The gifts stay at an amount of 0, so that a client that still counts them can be told.</summary>
    static void Forget(GameTables tables, Player player, uint eventId)
    {
        player.EventTeams.Remove(eventId);
        foreach (var item in player.Items[TAB_TYPE.EVENT].Where(item => tables.Gifts[item.item_id].EventId == eventId)) item.amount = 0;
        foreach (var floor in tables.TowerFloors.Where(floor => floor.EventId == eventId)) player.Courses.Remove(floor.CourseId);
    }

    public static GiftMst[] GiftsOf(GameTables tables, uint eventId) => [.. tables.Gifts.Where(row => row.EventId == eventId)];

    /// <summary>The points that one such gift brings in.</summary>
    public static uint WorthOf(GiftMst gift) => gift.Rarity switch { RARITY.RARE1 => 10, RARITY.RARE2 => 30, _ => 100 };

    /// <summary>Each kind comes to about the same points: more on a harder course, and for a better place.</summary>
    public static IEnumerable<RewardData> DrawGifts(GiftMst[] gifts, CourseMst course, byte place, Random random) =>
        from gift in gifts
        let points = 40 * course.DispRank + 60 / place
        let amount = (uint)(points + random.Next((int)WorthOf(gift))) / WorthOf(gift)
        where amount > 0
        select new RewardData((byte)REWARD_TYPE.GIFT, gift.ItemId, amount);

    public static bool IsRunning(GameTables tables, uint eventId, DateTimeOffset now) => Array.Exists(Schedule(tables, now),
        held => held.event_id == eventId && held.start_time <= now.ToUnixTimeSeconds() && now.ToUnixTimeSeconds() < held.end_time);

    /// <summary>What a campaign raises, in percent of the usual: 100 while none is on.</summary>
    public static uint PercentOf(GameTables tables, EVENT_TYPE campaign, DateTimeOffset now) =>
        tables.Events.Any(row => row.EventType == campaign && IsRunning(tables, row.EventId, now)) ? Campaigns.PercentOf(campaign) : 100;

    /// <summary>Each day begins with the day's runs in the tower; more that were bought stay.</summary>
    public static void RefillTowerRuns(PlayerData profile, DateTimeOffset now)
    {
        var midnight = (uint)new DateTimeOffset(now.Date, now.Offset).ToUnixTimeSeconds();
        if (profile.tower_recover_time < midnight)
            (profile.tower_count, profile.tower_recover_time) = (Math.Max(profile.tower_count, TowerRunsADay), midnight);
    }

    /// <summary>The highest one; 0 below the first.</summary>
    public static uint ClearedFloor(GameTables tables, Player player, uint eventId) => tables.TowerFloors
        .Where(floor => floor.EventId == eventId && player.Courses.ContainsKey(floor.CourseId)).Select(floor => floor.FloorNumber)
            .DefaultIfEmpty().Max();
}
