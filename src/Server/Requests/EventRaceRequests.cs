/*
 * Works out what a race brings on top when its course belongs to an event. RewardEvent picks the
 * way: RewardFloor for a tower floor, RewardPoints for a ranking event, RewardDrops for other
 * events. These three change the player at once, through Holdings, Player.EventRuns or both, and
 * return a record of it for the client. FailsFloor judges a tower run by the floor's status and
 * missions.
 */
namespace Velda.Server;

// What a race of an event brings beside that of every race.
partial class GameRequests
{
    const uint ClearPoints = 200, PointsOfWinner = 120, GoldAFloor = 1000;

    /// <summary>Each second that a runner stays below it is a point.</summary>
    const uint ParSeconds = 150;

    uint EventOf(CourseMst course) => Tables.Races[CourseMap.RaceOf(course.CourseId)].EventId;

    EventBonuses BonusesOn(CourseMst course) => new(Tables, Player, EventOf(course));

    EventCourseDetailMst? FloorOf(CourseMst course) => Tables.TowerFloors.Find(row => row.CourseId == course.CourseId);

    /// <summary>
    /// A '0' in the result is a mission not met; FailsFloor and RewardFloor take a single one as
    /// failure of the whole.
    /// </summary>
    string Achieved(IEnumerable<uint> missions, RaceRunResultData run) => RaceRules.Missions(missions, "", run, Player);

    /// <summary>
    /// A floor of the tower is cleared only by one run that meets all its conditions, and not when the tower has begun anew meanwhile.
    /// </summary>
    bool FailsFloor(CourseMst course, RaceRunResultData run) => FloorOf(course) != null && CourseMap.StatusOf(Tables, Player, course) switch
    {
        QUEST_STATUS.NO_OPEN => true,
        QUEST_STATUS.NEW_RACE => Achieved(course.MissionIdList, run).Contains('0'),
        _ => false,
    };

    /// <summary>None outside of events, nor for a race that has outlasted its event: a new month closes the tower's upper floors.</summary>
    EventRaceResultData? RewardEvent(CourseMst course, RaceRunResultData run, bool wasCleared)
    {
        var eventId = EventOf(course);
        if (eventId == 0) return null;
        // A tower floor goes by its own status, instead of the question whether the event is
        // running.
        if (FloorOf(course) is { } floor)
            return CourseMap.StatusOf(Tables, Player, course) == QUEST_STATUS.NO_OPEN ? null : RewardFloor(floor, run, wasCleared);
        if (!EventRules.IsRunning(Tables, eventId, ServerTime)) return null;
        var played = run.race_course_run_result_data;
        return Tables.Events[eventId].EventType == EVENT_TYPE.RANKING_EVENT ? RewardPoints(course, played) : RewardDrops(course, played);
    }

    EventRaceResultData RewardFloor(EventCourseDetailMst floor, RaceRunResultData run, bool wasCleared)
    {
        Holdings.Give(REWARD_TYPE.PHANTOM_POINT, 0, floor.PhantomPoint);
        if (!wasCleared) return new();
        // The floor's event must be in the schedule, as the ! takes it for granted; the time since
        // its start decides which challenge missions apply.
        var tower = Array.Find(EventRules.Schedule(Tables, ServerTime), held => held.event_id == floor.EventId)!;
        var sinceStart = TimeSpan.FromSeconds(Now - tower.start_time);
        var today = floor.ChallengeBonusIdList.Select(id => TowerDays.Find(Tables.TowerChallenges, id, sinceStart)!.MissionId);
        var marks = Achieved(today, run);
        // All or nothing: one unmet mission leaves the bonus empty, otherwise floor 7 brings 7000.
        RewardData[] bonus = marks.Contains('0') ? [] : [new((byte)REWARD_TYPE.MONEY, 0, GoldAFloor * floor.FloorNumber)];
        Holdings.Give(bonus);
        return new() { challenge_bonus = marks, race_reward_data = [new((int)RACE_REWARD_TYPE.CHALLENGE_BONUS, bonus)] };
    }

    EventRaceResultData RewardPoints(CourseMst course, RaceCourseRunResultData played)
    {
        var eventId = EventOf(course);
        // Read before the points are added, as the client is told the rank before and after.
        var before = StandingsIn(eventId).Own.rank;
        // With a DispRank of 3, second place, 120 seconds and 10 percent this makes 600 + 180 + 30
        // = 810 points and a bonus of 81, so 891. The place is a divisor and must not be 0.
        var clear = ClearPoints * course.DispRank;
        var place = PointsOfWinner * course.DispRank / played.race_result;
        // Math.Min keeps the unsigned subtraction from running below zero: 200 seconds count as
        // 150 and bring 0.
        var time = ParSeconds - Math.Min(ParSeconds, played.course_record_time / 1000);
        var bonus = (clear + place + time) * BonusesOn(course).PointPercent / 100;
        Player.EventRuns[eventId].Points += clear + place + time + bonus;
        return new()
        {
            event_point_detail_list = [clear, place, time, bonus],
            ranking_data_before = before,
            ranking_data_after = StandingsIn(eventId).Own.rank,
        };
    }

    /// <summary>The event's gifts, if it has any, and what the team's cards add.</summary>
    EventRaceResultData RewardDrops(CourseMst course, RaceCourseRunResultData played)
    {
        var gifts = EventRules.GiftsOf(Tables, EventOf(course));
        // A lookup answers a missing kind with an empty sequence, so a drop the cards add nothing
        // to shows up among the bonuses with amount 0.
        var added = BonusesOn(course).Drops.ToLookup(static drop => (drop.reward_type, drop.detail_id));
        RewardData[] drops =
        [
            .. EventRules.DrawGifts(gifts, course, played.race_result, Dice.Shared).Concat(added.SelectMany(static same => same))
                .GroupBy(static drop => (drop.reward_type, drop.detail_id)).Select(static same => Sum(same.Key, same)),
        ];
        Holdings.Give(drops);
        // Points count the drops with the cards' share in them: 3 drawn and 2 added of a gift
        // worth 10 make 50. A gift that didn't drop counts 0.
        Player.EventRuns[EventOf(course)].Points += (uint)gifts.Sum(gift =>
            EventRules.WorthOf(gift) * (Array.Find(drops, drop => drop.detail_id == gift.ItemId)?.amount ?? 0));
        var bonuses = drops.Select(static drop => (drop.reward_type, drop.detail_id)).Select(kind => Sum(kind, added[kind]));
        return new()
        {
            race_reward_data =
                [new((int)RACE_REWARD_TYPE.EVENT_ENEMY_DROP, drops), new((int)RACE_REWARD_TYPE.EVENT_ENEMY_DROP_BONUS, [.. bonuses])],
        };

        static RewardData Sum((byte Type, uint Id) kind, IEnumerable<RewardData> drops) =>
            new(kind.Type, kind.Id, (uint)drops.Sum(static drop => drop.amount));
    }
}
