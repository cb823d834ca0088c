/*
 * Joins an event record from the server with its master row and answers whether the event is shown
 * or open at this moment. The four times are converted once, at construction, while the state
 * properties ask TimeManager on each read. One object can therefore go from hidden to open to
 * ended without new data.
 */
namespace Common;

/// <summary>An event that the server has announced. It is shown and open at times of their own.</summary>
public sealed class EventDataWithMst(EventData data)
{
    public EventMst Mst { get; } = EventMstTable.Require(data.event_id);

    public uint EventId => data.event_id;
    public DateTime DispStartTime { get; } = UNIXTime.ToDateTime(data.disp_start_time);
    public DateTime StartTime { get; } = UNIXTime.ToDateTime(data.start_time);
    public DateTime EndTime { get; } = UNIXTime.ToDateTime(data.end_time);
    public DateTime DispEndTime { get; } = UNIXTime.ToDateTime(data.disp_end_time);

    public bool IsDispEnd => TimeManager.IsOver(DispEndTime);
    /// <summary>
    /// Shown and open are judged separately. If shown 10:00 to 20:00 and open 12:00 to 18:00, then
    /// at 11:00 this is true while IsOpen is false, and at 19:00 IsEnd is true while this still
    /// holds.
    /// </summary>
    public bool IsDispOpen => TimeManager.IsOver(DispStartTime) && !IsDispEnd;
    public bool IsEnd => TimeManager.IsOver(EndTime);
    public bool IsOpen => TimeManager.IsOver(StartTime) && !IsEnd;

    public string EventName => Mst.EventName;
    public EVENT_TYPE EventType => Mst.EventType;
    public TRANSITION_TYPE TransitionType => Mst.TransitionType;
    public string HtmlFileName => Mst.HtmlFileName;
    public string BannerTextureName => Mst.BannerTextureName;
    public string RaceListTextureName => Mst.RaceListTextureName;
    public string TopTextureName => Mst.TopTextureName;
    public string CourseMenuTextureName => Mst.CourseMenuTextureName;
    public uint SortPriority => Mst.DispRank;
    public uint BannerSortPriority => Mst.BannerDispRank;

    /// <summary>The event has races of its own.</summary>
    public bool IsEventRace => RaceMstTable.ByEventId.First(EventId) != null;

    /// <summary>
    /// Looks only at master rows, so it can be true before any reward record has come from the
    /// server.
    /// </summary>
    public bool ExistsRewardItem => EventRewardMstTable.ByEventId.First(EventId) != null;
}
