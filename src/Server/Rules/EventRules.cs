namespace Velda.Server;

/// <summary>When the events of the tables take place.</summary>
static class EventRules
{
    /// <summary>Every event runs for a calendar month, and comes again in the next.</summary>
    public static EventData[] Schedule(GameTables tables, DateTimeOffset now)
    {
        var start = new DateTimeOffset(now.Year, now.Month, 1, 0, 0, 0, now.Offset);
        var (first, last) = ((uint)start.ToUnixTimeSeconds(), (uint)start.AddMonths(1).ToUnixTimeSeconds() - 1);
        return [.. tables.Events.Select(row => new EventData(row.EventId, first, first, last, last))];
    }
}
