namespace Velda.Server;

/// <summary>When the events of the tables take place.</summary>
static class EventRules
{
    const uint TowerRunsADay = 3;

    /// <summary>Every event runs for a calendar month, and comes again in the next.</summary>
    public static EventData[] Schedule(GameTables tables, DateTimeOffset now)
    {
        var start = new DateTimeOffset(now.Year, now.Month, 1, 0, 0, 0, now.Offset);
        var (first, last) = ((uint)start.ToUnixTimeSeconds(), (uint)start.AddMonths(1).ToUnixTimeSeconds() - 1);
        return [.. tables.Events.Select(row => new EventData(row.EventId, first, first, last, last))];
    }

    public static bool IsRunning(GameTables tables, uint eventId, DateTimeOffset now) => Array.Exists(Schedule(tables, now),
        held => held.event_id == eventId && held.start_time <= now.ToUnixTimeSeconds() && now.ToUnixTimeSeconds() < held.end_time);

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
