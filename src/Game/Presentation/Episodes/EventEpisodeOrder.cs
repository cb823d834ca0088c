namespace Velda;

/// <summary>Which episodes of an event are listed, and in which order.</summary>
public static class EventEpisodeOrder
{
    const uint Common = 0;

    /// <summary>0 for a player without a team.</summary>
    public static uint TeamOf(uint eventId) => MngGiftEventData.GetEventGiftData(eventId)?.TeamId ?? 0;

    public static bool IsGiftEvent(uint eventId) => EventMstTable.FindRow(eventId)?.EventType == EVENT_TYPE.GIFT_EVENT;

    /// <summary>
    /// The open common ones. In a gift event all of the player's team follow, and then of each other team the open ones and the next.
    /// </summary>
    public static EpisodeDetailDataWithMst[] List(uint eventId, uint teamId)
    {
        if (MngEpisodeData.GetEventEpisodeData(eventId)?.DetailData is not [_, ..] sent) return [];
        if (!IsGiftEvent(eventId))
            return [.. sent.Where(static episode => episode is { IsOpen: true, SubTypeId: Common })
                .OrderBy(static episode => episode.SubCategoryId)];

        var own = teamId == Common
            ? []
            : EpisodeUtils.Unsent(EPISODE_TYPE.EVENT, eventId, sent).Where(episode => episode.SubTypeId == teamId);
        var heads = new HashSet<uint> { Common };
        return
        [
            .. sent.Concat(own)
                .OrderBy(episode => episode.SubTypeId == Common ? 0 : episode.SubTypeId == teamId ? 1 : 2)
                .ThenBy(static episode => episode.SubCategoryId)
                .Where(episode => episode.IsOpen || episode.SubTypeId == teamId || heads.Add(episode.SubTypeId)),
        ];
    }
}
