namespace Velda.Server;

/// <summary>How far a player has come in one run of an event. The next run begins with a new one.</summary>
sealed class EventRun
{
    public uint Start { get; set; }
    public uint End { get; set; }
    public uint Points { get; set; }
    public HashSet<EventStep> Received { get; set; } = [];

    /// <summary>The rewards of the player's final rank have gone to the present box.</summary>
    public bool IsSettled { get; set; }
}

/// <summary>A step of an event's rewards, as requests name it.</summary>
sealed record EventStep(EVENT_REWARD_ACHIEVE_TYPE Type, uint Points, uint ItemId)
{
    public static EventStep Of(EventPointRewardMst row) => new(row.AchieveType, row.SumPoint, row.EventItemId);
}
