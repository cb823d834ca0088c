namespace Velda;

/// <summary>The events, past ones too, and the stories of one of them.</summary>
public class ViewEventEpisode : PickerEpisodeView
{
    public class EventScrollUI : MultilineScrollUI<EventSelectListItem>;

    [SceneField] EventScrollUI mEventScrollUI = new();
    [SceneField] Label mNotExistEvText = null!;
    [SceneField] EventEpisodeShelf m_Shelf = null!;

    readonly HashSet<uint> mRecvGiftEventDataIds = [];

    /// <summary>A gift event comes into the library when its first common story has been read.</summary>
    public static IEnumerable<EpisodeDataWithMst> ListedEvents => MngEpisodeData.List.Where(static group =>
        group is { EpisodeType: EPISODE_TYPE.EVENT, DetailData: [_, ..] } && EventMstTable.FindRow(group.CategoryId) is { } row
        && (row.EventType != EVENT_TYPE.GIFT_EVENT
            || Array.Find(group.DetailData, static episode => episode.SubTypeId == 0) is { IsReaded: true }));

    protected override void OnWake() => m_Shelf.OnPlay = episode => OnSelectEpisode?.Invoke(episode, null);

    protected override void FillPicker(Action onComp)
    {
        EventSelectData[] events = [.. ListedEvents.Select(static group => new EventSelectData(group))];
        mNotExistEvText.SetActive(events.Length == 0);
        mEventScrollUI.mInitializedItem = data => data.mValue.Setup(events[data.mIndex], OnSelectEvent);
        mEventScrollUI.ClearAndCreate(events.Length, onComp);
    }

    void OnSelectEvent(uint eventId) => ShowEpisodes(ended => RecvGiftEventData(eventId, () => m_Shelf.Setup(eventId, ended)));

    /// <summary>It tells the player's team, by which the episodes are listed.</summary>
    void RecvGiftEventData(uint eventId, Action onComp)
    {
        if (EventEpisodeOrder.IsGiftEvent(eventId) && mRecvGiftEventDataIds.Add(eventId))
            MngGiftEventData.SendGetGiftEventTopData(eventId, _ => onComp());
        else onComp();
    }
}
