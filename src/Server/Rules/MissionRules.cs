namespace Velda.Server;

/// <summary>Which missions there are now, and how far the player is with them.</summary>
/// <param name="now">In the server's zone, whose midnight ends a day.</param>
sealed class MissionRules(GameTables tables, Player player, DateTimeOffset now)
{
    const uint VisitToday = 7;

    /// <summary>These come when the reward of another mission has been collected.</summary>
    static readonly Dictionary<uint, uint> s_previous = new()
    {
        [103] = 102,
        [107] = 106,
        [109] = 108,
        [151] = 104,
        [152] = 151,
        [153] = 152,
        [154] = 101,
        [155] = 154,
        [156] = 155,
        [158] = 157,
        [159] = 158,
    };

    readonly EventData[] m_events = EventRules.Schedule(tables, now);

    public static MISSION_CATEGORY CategoryOf(PlayerMissionMst row)
    {
        if (row.EventId != 0) return MISSION_CATEGORY.EVENT;
        return row.MissionId < 100 ? MISSION_CATEGORY.DAILY : MISSION_CATEGORY.NONE;
    }

    public void Count(Deed deed, uint times)
    {
        foreach (var row in tables.Missions)
            if (Deeds.OfMission(row.MissionId) == deed) Change(row, record => record with { Count = record.Count + times });
    }

    /// <summary>How often the player has done it in all: the missions that stay go on counting beyond their goals.</summary>
    public static uint TimesOf(Player player, Deed deed) => player.Missions.Where(entry => Deeds.OfMission(entry.Key) == deed)
        .Select(static entry => entry.Value.Count).DefaultIfEmpty().Max();

    /// <summary>However often the player comes, a day counts once.</summary>
    public void CountDay()
    {
        if (tables.Missions.TryGetValue(VisitToday, out var visit) && RecordOf(visit).Count == 0) Count(Deed.SpendDay, 1);
    }

    /// <summary>The missions whose rewards the player hasn't collected yet.</summary>
    public IEnumerable<MissionData> Open()
    {
        foreach (var row in tables.Missions)
        {
            var (record, term) = (RecordOf(row), TermOf(row));
            if (record.IsRewarded || !IsReached(row)) continue;
            var count = Deeds.OfMission(row.MissionId) == Deed.ReachRank ? player.Profile.user_rank : record.Count;
            yield return new MissionData
            {
                mission_id = row.MissionId,
                mission_date = ToSeconds(term?.Start),
                is_read_flag = (byte)(record.IsRead ? IS_READ_FLAG.READ : record.IsTold ? IS_READ_FLAG.NOTICE : IS_READ_FLAG.NONE),
                is_clear_flag = count >= row.GoalCount ? (byte)1 : (byte)0,
                now_count = count,
                goal_count = row.GoalCount,
                limit_mission_time = ToSeconds(term?.End),
                limit_reward_time = ToSeconds(term?.End),
            };
        }
    }

    public IEnumerable<PlayerMissionMst> Cleared() =>
        Open().Where(static mission => mission.is_clear_flag == 1).Select(mission => tables.Missions[mission.mission_id]);

    /// <summary>The client means a mission of a day, or of an event's run, that has passed.</summary>
    public bool IsOver(MissionIdData asked) =>
        tables.Missions.TryGetValue(asked.mission_id, out var row) && asked.mission_date != ToSeconds(TermOf(row)?.Start);

    public void Close(PlayerMissionMst row) => Change(row, static record => record with { IsRewarded = true });

    /// <summary>Home has no word for the special ones: they stay new until the missions' own screen announces them.</summary>
    public void MarkTold(bool isAtHome) =>
        ChangeOpen(row => !isAtHome || row.SpecialNotifyFlag == 0, static record => record with { IsTold = true });

    public void MarkRead() => ChangeOpen(static _ => true, static record => record with { IsRead = true });

    void ChangeOpen(Func<PlayerMissionMst, bool> isMeant, Func<MissionRecord, MissionRecord> change)
    {
        foreach (var row in Open().Select(mission => tables.Missions[mission.mission_id]).Where(isMeant).ToList()) Change(row, change);
    }

    void Change(PlayerMissionMst row, Func<MissionRecord, MissionRecord> change) => player.Missions[row.MissionId] = change(RecordOf(row));

    /// <summary>
    /// Each day, and each event, begins anew; what the player has heard and read stays. A clock that is set back brings no day again.
    /// </summary>
    MissionRecord RecordOf(PlayerMissionMst row)
    {
        var day = TermOf(row) is { } term ? (int)(term.Start.DateTime - DateTime.UnixEpoch).TotalDays : 0;
        return player.Missions.TryGetValue(row.MissionId, out var record) && (day == 0 ? record.Day == 0 : record.Day >= day)
            ? record
            : new(0, day, false, record?.IsRead ?? false, record?.IsTold ?? false);
    }

    bool IsReached(PlayerMissionMst row) =>
        !s_previous.TryGetValue(row.MissionId, out var previous) || player.Missions.GetValueOrDefault(previous) is { IsRewarded: true };

    /// <summary>None for missions that stay.</summary>
    (DateTimeOffset Start, DateTimeOffset End)? TermOf(PlayerMissionMst row)
    {
        var today = new DateTimeOffset(now.Date, now.Offset);
        return CategoryOf(row) switch
        {
            MISSION_CATEGORY.DAILY => (today, today.AddDays(1)),
            MISSION_CATEGORY.EVENT when Array.Find(m_events, data => data.event_id == row.EventId) is { } held =>
                (ToTime(held.start_time), ToTime(held.end_time)),
            _ => null,
        };
    }

    DateTimeOffset ToTime(uint seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds).ToOffset(now.Offset);

    static uint ToSeconds(DateTimeOffset? time) => (uint)(time?.ToUnixTimeSeconds() ?? 0);
}
